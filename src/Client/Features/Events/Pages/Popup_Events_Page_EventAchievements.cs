/*
 * Lists an event's missions with a claim button each, a claim-all button and a bonus for finishing
 * everything. RefreshPage picks and orders the rows through ArrangeAchieveData, has the table fill
 * its cells, then updates both shared buttons in RefreshClaims. A changed achievement redraws the
 * same rows with new states and does not arrange them again. States come from the player through
 * EventTexts, while rewarded_keys and the bonus state come from the event.
 */
using static Orvane.AchievementState;

namespace Orvane;

/// <summary>An event's missions as a list, and a bonus for those who finish them all.</summary>
[EventPage(Popup_Events.EventType.ACHIEVEMENTS, Popup_Events.EventType.ACHIEVEMENTS_SIMPLE)]
public sealed class Popup_Events_Page_EventAchievements : Popup_Events_Page
{
    /// <summary>
    /// Sent in place of a step's key when the bonus is claimed.
    /// </summary>
    const int BonusKey = -1;

    readonly UITableView loopScroll = null!;
    readonly EventBonusPanel bonus = null!;
    readonly SceneObject goCustom = null!;
    readonly Image imgCustom = null!;
    readonly Label txtCustomName = null!, txtCustom = null!;
    readonly Button btGetRewardAll = null!;

    List<ResourceAchievement> rows = [];

    /// <summary>The listed missions whose reward waits.</summary>
    IEnumerable<long> completedAchs =>
        rows.Select(static row => (long)row.id).Where(static id => EventTexts.StateOf(id) == COMPLETED);

    /// <summary>A counter takes the place of the period.</summary>
    public override bool ShowsPeriod => pageType == Popup_Events.EventType.ACHIEVEMENTS_SIMPLE
        || DataAs<ResourceEvent>() is not { } data
        || !(data.ContainsTag(ResourceTag.SHOW_CURRENT_ATTACKPOWER) || data.ContainsTag(ResourceTag.SHOW_CURRENT_EVENT_TICKET));

    /// <summary>
    /// One row for each chain that is not finished, and for each mission outside of one; rewards that wait come first.
    /// </summary>
    public static List<ResourceAchievement> ArrangeAchieveData(IEnumerable<ResourceAchievement> missions)
    {
        List<ResourceAchievement> rows = [];
        // GroupBy keeps this order inside each chain, so the first open step found below is the
        // most urgent. Say step 11 is claimed, 12 waits to be claimed and 13 has no record: the
        // ranks 3, 0 and 2 give 12, 13, 11, and 12 becomes the row. Once 12 is claimed, 13 comes
        // first.
        foreach (var chain in missions.OrderBy(RankOf).ThenBy(static mission => mission.id).GroupBy(static mission => mission.group))
        {
            // A group below 1 means no chain, so these missions all get rows.
            if (chain.Key < 1)
                rows.AddRange(chain);
            else if (chain.FirstOrDefault(static step => EventTexts.StateOf(step.id) is DOING or COMPLETED) is { } current)
                rows.Add(current);
            else if (EventTexts.StateOf(chain.Last().id) < GOT_REWARD)
                rows.Add(chain.First());
        }
        // The earlier sort served to choose steps; this one sets the order on screen, with the id
        // settling ties.
        return
        [
            .. rows.OrderBy(static row => AchievementRule.GetSortType(EventTexts.StateOf(row.id)))
                .ThenBy(static row => row.order).ThenBy(static row => row.id),
        ];
    }

    public override bool RefreshPage()
    {
        if (MyPlayer.Get() == null || _tevent is not { } e || DataAs<ResourceEvent>() is not { } data)
            return false;

        // OfType drops ids that have no resource, and missions of another type are left out as
        // well.
        rows = ArrangeAchieveData(data.achievementIDs.Select(ResourceManager.Get().GetAchievementByID)
            .OfType<ResourceAchievement>().Where(static mission => mission.type == AchievementType.EVENT));
        loopScroll.Show(rows, (row, cell) => Fill(row, cell.Get<Popup_Events_Page_EventAchievements_Cell>()!));
        RefreshClaims(e, data);
        return true;
    }

    public override void RefreshCustom()
    {
        var data = DataAs<ResourceEvent>();
        var ticket = data?.ContainsTag(ResourceTag.SHOW_CURRENT_EVENT_TICKET) == true
            ? ResourceItem.Get(data.itemIDs.FirstOrDefault())
            : null;
        // Attack power wins if the event carries both tags, and without a player either counter
        // shows 0.
        if (data?.ContainsTag(ResourceTag.SHOW_CURRENT_ATTACKPOWER) == true)
        {
            ShowCounter("Popup_Event_Achievement_NowPower", GlobalData.Get().spriteAttackPower,
                MyPlayer.Get()?.gs_tplayer?.@public?.totalAttackPower ?? 0);
        }
        else if (ticket != null)
        {
            ShowCounter("Popup_Event_Achievement_NowTicket", ticket.sprite.Get(),
                MyPlayer.Get()?.GetEventCurrencyCount(ticket.id) ?? 0);
        }
        else
        {
            goCustom.SetActive(false);
        }
    }

    /// <summary>The rows stay where they are.</summary>
    public override void RefreshByUpdatedAchievement()
    {
        // A mission claimed just now keeps its row until the next RefreshPage, so the list does
        // not jump under the player's finger.
        loopScroll.ReloadData();
        if (_tevent is { } e && DataAs<ResourceEvent>() is { } data)
            RefreshClaims(e, data);
    }

    public void OnGetRewardAll()
    {
        PlayClaimSound();
        var request = new GetAchievementRewardAll { type = GetAchievementRewardAll.AchievementType.EVENT };
        // completedAchs is evaluated anew on each use. Copying it here fixes the request to the
        // listed missions that wait at the moment of the tap.
        request.achievement_ids.AddRange(completedAchs);
        parentPopup.Ask(request, reply =>
        {
            // Success asks for fresh data; otherwise the popup is redrawn from what the player
            // already has.
            if (Shell.HandleCommonStatus(reply.status))
            {
                Shell.ShowCenterLabel("Popup_Event_Achievement_CenterLabel_GetAll".L());
                RequestUpdate();
            }
            else
            {
                parentPopup.RefreshPage();
            }
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);
    }

    public void OnLinkAccount() => PlatformManager.Get().LinkAccountKivo(null);

    /// <summary>Rewards that wait, then what is under way, what has no record, and what is done.</summary>
    static int RankOf(ResourceAchievement mission) => MyPlayer.Get()?.GetAchievement(mission.id)?.state switch
    {
        COMPLETED => 0,
        < COMPLETED => 1,
        null => 2,
        _ => 3,
    };

    void RefreshClaims(TEvent e, ResourceEvent data)
    {
        btGetRewardAll.Interactable = completedAchs.Any();

        // Every mission counts, also the steps of a chain that have no row.
        bool isDone = data.achievementIDs.All(static id => EventTexts.StateOf(id) >= COMPLETED);
        // Being taken outranks being due in StateOf, so a claimed bonus stays claimed even if a
        // mission is not done.
        bonus.Show("Popup_Events_Achievement_Bonus_Desc".L(), ResourceEvent.GetConditionalRewardItem(data.bonusReward),
            EventTexts.StateOf(isDone, e.state >= ResourceEvent.State.GOT_REWARD), () => OnGetEventReward(e.id, BonusKey));
    }

    void Fill(ResourceAchievement mission, Popup_Events_Page_EventAchievements_Cell cell)
    {
        cell.SetInfo(mission.name, EventTexts.WithProgress(mission.desc, mission)).SetThumbs(mission.GetConditionalRewardItems());
        cell.SetGetRewardButton(EventTexts.StateOf(mission.id), () => ClaimMission(mission.id),
            AchievementRule.GetAchievementShortcutAction(mission));
        // Must follow SetGetRewardButton: SetDimmed checks whether the button is active to decide
        // on the stamp.
        cell.SetDimmed(_tevent!.rewarded_keys.Contains(mission.id), showStamp: true);
    }

    void ShowCounter(string caption, Sprite? picture, long amount)
    {
        goCustom.SetActive(true);
        txtCustomName.Text = caption.L();
        imgCustom.Sprite = picture;
        txtCustom.Text = amount.ToMoneyNum();
    }
}
