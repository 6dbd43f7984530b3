/*
 * Shows a season pass, where the event's day_counter is the level, play_counter the experience
 * within it and rewarded_keys the claimed rewards. RefreshPage fills the list with all rewards but
 * the last, which has a fixed cell of its own, and then lets MoveLadder decide whether to scroll.
 * An updated achievement redraws only the missions. A claim sends all due levels at once and shows
 * them when the reply comes.
 */
namespace Orvane;

/// <summary>A season pass: its level and missions, and a reward for each level, some only for those who hold the ticket.</summary>
[EventPage(Popup_Events.EventType.SEASONPASS_0)]
public sealed class Popup_Events_Page_SeasonPass : Popup_Events_Page
{
    /// <summary>A ladder with no more levels than these to go is shown from its end.</summary>
    const int LastLevelsInLandscape = 6, LastLevelsInPortrait = 4;

    readonly Label txtPeriod = null!, txtCurrentLevel = null!, txtCurrentExp = null!, txtDesc = null!,
        txtBuySeasonPass = null!;
    readonly Gauge gaugeExp = null!;
    readonly SceneObject imgNewCompleteMission = null!;
    readonly Button btBuySeasonPass = null!, btGetReward = null!;
    readonly Popup_Events_Page_SeasonPass_MissionInfo currentMissions = null!;
    readonly Popup_Events_Page_SeasonPass_Cell lastRewardCell2 = null!;
    readonly UITableView loopScroll = null!;

    /// <summary>What the ladder was last moved for. A change of experience alone leaves it where the player has put it.</summary>
    (long EventID, int Level, int Claimed, bool HasTicket) movedFor;

    public override bool ShowsPeriod => false;

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || DataAs<ResourceEventSeasonPass>() is not { } pass)
            return false;

        bool hasTicket = EventRule.HasSeasonPassTicket(e);
        // Zero when the level has no entry. The text is then left blank and the gauge full, which
        // also avoids dividing by zero. With 50 of 200 the gauge stands at 0.25.
        int need = pass.seasonPassNeedExp.GetValueOrDefault(e.day_counter);
        txtPeriod.Text = PeriodOf(e, pass);
        txtCurrentLevel.Text = "PlayerLevel_F".L(e.day_counter);
        txtCurrentExp.Text = need < 1 ? "" : $"{e.play_counter.ToMoneyNum()}/{need.ToMoneyNum()}";
        gaugeExp.Value = need < 1 ? 1 : (float)e.play_counter / need;
        // Rounding comes before the cast, because the cast cuts off decimals: a product of
        // 28.999999 would otherwise read as 28 percent instead of 29.
        txtDesc.Text = hasTicket
            ? "Popup_Event_SeasonPass_AddPercent".L((int)Math.Round(pass.seasonPassRatio * 100, 3))
            : "Popup_Event_SeasonPass_TicketInfo".L();
        btBuySeasonPass.Interactable = !hasTicket;
        txtBuySeasonPass.Text = (hasTicket ? "Popup_Event_SeasonPass_Ticket" : "Popup_Event_SeasonPass_BuyTicket").L();
        btGetReward.Interactable = EventRule.GetDueSeasonPassLevels(e).Any();
        RefreshMissions(e, pass);

        // The last reward is kept out of the list because lastRewardCell2 shows it; with it
        // included it would appear twice.
        int[] levels = [.. pass.seasonPassRewards.Keys.SkipLast(1)];
        loopScroll.Show(levels, (key, cell) =>
            RefreshRewardCell(key, cell.Get<Popup_Events_Page_SeasonPass_Cell>()!, pass, hasTicket));
        // A pass without rewards gives key 0 here, for which RefreshRewardCell finds nothing and
        // shows an empty list.
        RefreshRewardCell(pass.seasonPassRewards.Keys.DefaultIfEmpty().Last(), lastRewardCell2, pass, hasTicket);
        MoveLadder(e, pass, hasTicket);
        return true;
    }

    /// <summary>
    /// Forgets the last position, so the next refresh moves the ladder even if nothing else has
    /// changed.
    /// </summary>
    public override void StartOver() => movedFor = default;

    public override void RefreshOrientation()
    {
        // The two orientations have different limits for showing the end, so the ladder must be
        // placed anew; this has to precede the refresh that does it.
        StartOver();
        parentPopup.RefreshPage();
    }

    public override void RefreshByUpdatedAchievement()
    {
        if (_tevent is { } e && DataAs<ResourceEventSeasonPass>() is { } pass)
            RefreshMissions(e, pass);
    }

    /// <summary>The reward of a key is that of the level above it.</summary>
    public void RefreshRewardCell(int idx, Popup_Events_Page_SeasonPass_Cell cell, ResourceEventSeasonPass resEvent, bool hasTicket)
    {
        int level = _tevent!.day_counter;
        bool isPaid = resEvent.seasonPassAddRewardLevels.Contains(idx);
        bool isClaimed = _tevent.rewarded_keys.Contains(idx);
        // Key 4 belongs to level 5. At level 5 it is therefore open while key 5 is locked. A paid
        // reward without the ticket is locked at whatever level.
        bool isLocked = (isPaid && !hasTicket) || idx >= level;
        cell.Show(idx + 1, ResourceEvent.GetConditionalRewardItems(resEvent.seasonPassRewards.GetValueOrDefault(idx)) ?? [],
            isPaid, isClaimed, isLocked, passLevel: level);
    }

    public void OnMoveMissionPage()
    {
        Shell.PlayClick();
        parentPopup.Hide();
        Popup_Quests.Show(Popup_Quests.TAB_SEASONPASS);
    }

    public void OnBuySeasonPassTicket()
    {
        Shell.PlayClick();
        if (DataAs<ResourceEventSeasonPass>() is not { } pass)
            return;
        parentPopup.Hide();
        Popup_CashShop.Show(pass.seasonPassShopItemID);
    }

    public void OnGetReward()
    {
        PlayClaimSound();
        if (_tevent is not { } e || DataAs<ResourceEventSeasonPass>() is not { } pass)
            return;
        // Taken once, before the request, so that the result lists just the rewards asked for.
        // Read after the update, they might no longer be due.
        int[] due = [.. EventRule.GetDueSeasonPassLevels(e)];
        var request = new GetEventRewardAll { event_id = e.id };
        request.reward_keys.AddRange(due);
        parentPopup.Ask(request, _ =>
        {
            RequestUpdate();
            Shell.ShowPopup<Popup_UseBundleItemResult>().Initialize("MailItem_Read_Result".L(), "Check_Item_In_MailBox".L(),
                Popup_UseBundleItemResult.NoItem, "MailItem_Read_Info".L(), due.Length, due
                    .SelectMany(key => ResourceEvent.GetConditionalRewardItems(pass.seasonPassRewards[key]) ?? [])
                    .Select(static reward => reward.GetTItem()));
        }, AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    static string PeriodOf(TEvent e, ResourceEventSeasonPass pass)
    {
        var end = GameTime.FromSeconds(e.until_at);
        // Without a text of its own the pass uses the common notation for the end; otherwise its
        // text is given the year, month and day to place.
        return pass.periodString == ""
            ? "Popup_Event_SeasonPass_UntilAt".L(NotationRule.DateTimeNotation(end))
            : pass.periodString.L(end.Year, end.Month, end.Day);
    }

    void RefreshMissions(TEvent e, ResourceEventSeasonPass pass)
    {
        imgNewCompleteMission.SetActive(EventRule.CheckNewSeasonPassMissionComplete(e));
        currentMissions.Refresh(e, pass);
    }

    /// <summary>To the first level whose reward is still to be had.</summary>
    void MoveLadder(TEvent e, ResourceEventSeasonPass pass, bool hasTicket)
    {
        // A new level, a claim or the ticket changes this tuple, and experience is left out on
        // purpose, since it would pull the ladder away from where the player is reading.
        var reason = (e.id, e.day_counter, e.rewarded_keys.Count, hasTicket);
        if (reason == movedFor)
            return;
        movedFor = reason;
        int last = pass.seasonPassRewards.Keys.DefaultIfEmpty().Last();
        // Paid rewards are passed over without the ticket, as they cannot be had yet. When nothing
        // is left, the last key is used, which leads to the end of the ladder.
        int first = pass.seasonPassRewards.Keys
            .Where(key => !e.rewarded_keys.Contains(key) && (hasTicket || !pass.seasonPassAddRewardLevels.Contains(key)))
            .DefaultIfEmpty(last).First();
        // With a last key of 29 in landscape, a first of 20 leaves 9, more than 6, and scrolls to
        // its row; a first of 24 leaves 5 and shows the end. The row is the number of keys before
        // it, since keys need not start at zero.
        if (last - first > (SuperLayoutElement.landscape ? LastLevelsInLandscape : LastLevelsInPortrait))
            loopScroll.ScrollToRow(pass.seasonPassRewards.Keys.TakeWhile(key => key < first).Count());
        else
            loopScroll.ScrollsToBottom();
    }
}
