/*
 * Lays missions out as a winding path, with details of one chosen step and the next gift beside
 * it. RefreshPage builds the steps, chooses the current one and scrolls to it when it is new; a
 * tap merely changes which step is shown. The list counts places down each column while steps run
 * along the rows, so StepAt and PlaceOf convert between the two. Both depend on the row count,
 * which follows the orientation.
 */
namespace Orvane;

/// <summary>An event's missions as a path that winds from row to row, and the gift that the next of them bring.</summary>
[EventPage(Popup_Events.EventType.ACHIEVEMENTS_LINEAR)]
public sealed class Popup_Events_Page_EventAchievements_Linear : Popup_Events_Page
{
    const int LandscapeRows = 2, PortraitRows = 3, NoKey = -1;

    readonly UIScrollList path = null!;
    readonly MissionPanel info = null!;
    readonly Label txtRepeatHeader = null!, txtBonusName = null!;
    readonly Thumb thumbBonus = null!;

    List<ResourceAchievement> steps = [];

    /// <summary>Of the step whose details are shown.</summary>
    int shown;

    (long EventID, int Step) lastCurrent;

    static int Rows => SuperLayoutElement.landscape ? LandscapeRows : PortraitRows;

    /// <summary>
    /// Rounds up: 7 steps in 2 rows give (7 + 1) / 2 = 4 per row, leaving one place empty.
    /// </summary>
    int StepsPerRow => (steps.Count + Rows - 1) / Rows;

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || DataAs<ResourceEvent>() is not { } data || e.play_counter < 0
            || ResourceManager.Get().GetAchievementByID(data.achievementIDs.ElementAtOrDefault(e.play_counter)) is not { } current)
            return false;

        steps = [.. data.achievementIDs.Select(ResourceManager.Get().GetAchievementByID).OfType<ResourceAchievement>()];
        // play_counter indexes the event's ids, but ids without a resource are missing from steps,
        // so the current mission is searched for again.
        RefreshAchieveInfo(steps.IndexOf(current));
        path.SetCallback(Fill);
        bool isNew = lastCurrent != (e.id, shown);
        lastCurrent = (e.id, shown);
        // The whole grid is passed, empty places included. It scrolls if the event or the current
        // step has changed; otherwise NoKey leaves the position alone.
        path.Refresh(StepsPerRow * Rows, isNew ? PlaceOf(shown) : NoKey);
        return true;
    }

    /// <summary>
    /// Forgets the last step, so the next RefreshPage scrolls to the current one again.
    /// </summary>
    public override void StartOver() => lastCurrent = default;

    public override void RefreshCustom()
    {
        if (_tevent is not { } e || DataAs<ResourceEventAchievement>() is not { } data)
            return;
        var (interval, repeated) = data.repeatReward;
        bool repeats = data.achievementRewards.Count == 0 && interval >= 1;
        // Takes the first gift past day_counter that is not taken: with keys 3, 5 and 10 and a
        // counter of 3, that is 5.
        int next = data.achievementRewards.Keys.Where(key => key > e.day_counter && !e.rewarded_keys.Contains(key))
            .FirstOrDefault(NoKey);
        var reward = ResourceEvent.GetConditionalRewardItem(
            repeats ? repeated : data.achievementRewards.GetValueOrDefault(next));

        txtRepeatHeader.Text = repeats ? "Popup_Event_Achievement_Reward_Repeat_F".L(interval)
            : next == NoKey ? "Popup_Event_Achievement_Reward_None".L()
            : "Popup_Event_Achievement_Reward_Once_F".L(next, e.day_counter);
        thumbBonus.SetActive(reward != null);
        thumbBonus.ShowEventReward(reward, isTaken: false);
        txtBonusName.Text = reward == null ? "" : ItemIDs.GetName(reward.id, reward.count);
        txtBonusName.SetActive(reward != null);
    }

    public override void RefreshOrientation() => parentPopup.RefreshPage();

    public override void RefreshByUpdatedAchievement()
    {
        // Keeps the step the player chose; before the first RefreshPage there is none to show.
        if (steps.Count > 0)
            RefreshAchieveInfo(shown);
        path.Refresh();
    }

    public void OnGetAchievementReward(long achID)
    {
        PlayClaimSound();
        parentPopup.AskForReward(achID, reply =>
        {
            if (!StatusCode.IsSuccess(reply.status))
                Shell.HandleCommonStatus(reply.status);
            // Fresh data is requested after a failure too, once the status has been reported.
            RequestUpdate();
        }, AskOptions.AnyStatus);
    }

    void RefreshAchieveInfo(int step)
    {
        shown = step;
        info.Show(steps[step], () => OnGetAchievementReward(steps[step].id));
    }

    /// <summary>The list fills column after column, and every second row runs backwards.</summary>
    int StepAt(int place)
    {
        // With 7 steps in 2 rows of 4, place 3 is column 1 of row 1, which runs backwards: 4 + (4
        // - 1 - 1) = step 6. Place 1 gives 7, past the last step, and stays empty.
        var (column, row) = Math.DivRem(place, Rows);
        return row * StepsPerRow + (row % 2 == 0 ? column : StepsPerRow - 1 - column);
    }

    int PlaceOf(int step)
    {
        // The inverse of StepAt: step 6 is row 1, 2 along, so (4 - 1 - 2) * 2 + 1 = place 3.
        var (row, along) = Math.DivRem(step, StepsPerRow);
        return (row % 2 == 0 ? along : StepsPerRow - 1 - along) * Rows + row;
    }

    void Fill(int place, SceneObject cell)
    {
        int step = StepAt(place);
        bool isStep = step < steps.Count;
        // The last step of a row points down instead of sideways; in rows of 4 that is step 3. The
        // final step has no arrow.
        bool turns = (step + 1) % StepsPerRow == 0;
        bool isBackwards = step / StepsPerRow % 2 == 1;
        cell.Find("step")!.SetActive(isStep);
        cell.Find("down")!.SetActive(step + 1 < steps.Count && turns);
        cell.Find("right")!.SetActive(step + 1 < steps.Count && !turns && !isBackwards);
        cell.Find("left")!.SetActive(step + 1 < steps.Count && !turns && isBackwards);
        if (!isStep)
            return;
        cell.Find("step")!.Get<EventRewardCell>()!.ShowMission(step + 1, steps[step], isChosen: step == shown, () =>
        {
            Shell.PlayClick();
            RefreshAchieveInfo(step);
            path.Refresh();
        });
    }
}
