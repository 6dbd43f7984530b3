/*
 * Shows the season pass's level, its experience and the missions of that level. SetEventData takes
 * the pass and finds its game data, RefreshMissionData builds the sorted list from both, and
 * RefreshPage or RefreshTable only draws what was built. After a change, the list must therefore
 * be rebuilt before it is drawn.
 */
using static Orvane.AchievementState;

namespace Orvane;

/// <summary>The quest book's tab with the missions of the season pass's present level.</summary>
public sealed class Popup_Quests_Page_SeasonPass : Component
{
    readonly Label txtCurLv = null!, txtCurExp = null!, txtEmptySeasonPass = null!;
    readonly UIGauge gaugeExp = null!;
    readonly UITableView loopMissionTable = null!;

    TEvent? _tEvent;
    ResourceEventSeasonPass? _resEvent;
    List<ResourceAchievement> _resAchievementsList = [];

    /// <param name="pass">Null if it has ended; the page then stays as it is.</param>
    public void SetEventData(TEvent? pass)
    {
        // Stored even when null, which makes the refresh methods below return early.
        _tEvent = pass;
        if (pass == null || ResourceEvent.Get<ResourceEventSeasonPass>(pass.param_1) is not { } data)
            return;
        _resEvent = data;
        RefreshMissionData();
    }

    public void RefreshMissionData()
    {
        if (MyPlayer.Get() is not { } player || _tEvent == null || _resEvent == null)
            return;
        // day_counter serves as the level, and a level without missions gives an empty list.
        // Missions without a record are kept and only disabled ones are dropped. Completed ones
        // come first, as their rewards can be claimed; the rest follow by state, order and id.
        _resAchievementsList =
        [
            .. _resEvent.seasonPassAchievementIdsByLevel.GetValueOrDefault(_tEvent.day_counter, [])
                .Select(ResourceManager.Get().GetAchievementByID).OfType<ResourceAchievement>()
                .Where(mission => player.GetAchievement(mission.id)?.state != DISABLE)
                .OrderByDescending(static mission => EventTexts.StateOf(mission.id) == COMPLETED)
                .ThenBy(static mission => EventTexts.StateOf(mission.id))
                .ThenBy(static mission => mission.order).ThenBy(static mission => mission.id),
        ];
    }

    public void RefreshPage()
    {
        if (_tEvent == null || _resEvent == null)
            return;
        // Gives 0 for a level without an entry; the text is then empty and the gauge full.
        // Otherwise 30 of 120 fills a quarter.
        int need = _resEvent.seasonPassNeedExp.GetValueOrDefault(_tEvent.day_counter);
        txtCurLv.Text = "PlayerLevel_F".L(_tEvent.day_counter);
        txtCurExp.Text = need >= 1 ? $"{_tEvent.play_counter}/{need}" : "";
        gaugeExp.fillAmount = need >= 1 ? (float)_tEvent.play_counter / need : 1;
        RefreshTable();
    }

    public void RefreshTable()
    {
        // Counts the list as last built by RefreshMissionData.
        txtEmptySeasonPass.SetActive(_resAchievementsList.Count == 0);
        loopMissionTable.Show(_resAchievementsList, RefreshCell);
    }

    public void OnGotoEvent()
    {
        if (_tEvent is not { } pass)
            return;
        Shell.PlayClick();
        Object.GetInParents<Popup_Quests>()?.Hide();
        Popup_Events.Show(eventID: pass.id);
    }

    public void OnGetReward(long achievementID) => this.AskForReward(achievementID, _ =>
    {
        // The same pass is set again to rebuild the list, because the claimed mission now has
        // another state and another place.
        SetEventData(_tEvent);
        RefreshPage();
    });

    void RefreshCell(ResourceAchievement mission, SceneObject cell)
    {
        var record = MyPlayer.Get()?.GetAchievement(mission.id);
        // A mission without a record counts as begun but untouched: DOING, and labelled as new.
        int state = record?.state ?? DOING;
        bool isFresh = record == null || (record.param1 <= 0 && record.param2 <= 0 && record.param3 <= 0 && record.param4 < 1);
        bool isOpen = state == DOING;
        // The client may have counted further than the server has told.
        bool isClaimable = state == COMPLETED || (isOpen && record != null && IsAtItsGoals(record, mission));

        var label = cell.Get<Label>("txtState")!;
        // Follows the recorded state alone, so a mission can read as in progress while its reward
        // can already be claimed.
        label.Text = (!isOpen ? "UI_Complete" : isFresh ? "UI_New" : "UI_Progress").L();
        label.Ink = !isOpen ? "good" : isFresh ? "link" : "quiet";
        cell.Get<Label>("txtName")!.Text = mission.name;
        cell.Get<Label>("txtDesc")!.Text = mission.desc;
        // Gauge and text follow the first count only, while a claim in state DOING needs all four
        // goals.
        long done = record?.param1 ?? 0;
        cell.Get<UIGauge>("gauge")!.fillAmount = AchievementTexts.Share(done, mission.completeParam1);
        cell.Get<Label>("txtProgress")!.Text = $"{done}/{mission.completeParam1}";
        cell.Get<RewardStrip>("rewards")!.Show(mission.GetConditionalRewardItems().Take(2));
        // The button gets COMPLETED as soon as the goals are met, even if the recorded state is
        // still DOING.
        cell.Get<ClaimButton>("btGetReward")!.Show(isClaimable ? COMPLETED : state, () => OnGetReward(mission.id),
            AchievementRule.GetAchievementShortcutAction(mission));
    }

    /// <summary>
    /// A goal of 0 is met by a count of 0, so unused goals do not stand in the way.
    /// </summary>
    static bool IsAtItsGoals(TAchievement record, ResourceAchievement mission) =>
        record.param1 >= mission.completeParam1 && record.param2 >= mission.completeParam2
        && record.param3 >= mission.completeParam3 && record.param4 >= mission.completeParam4;
}
