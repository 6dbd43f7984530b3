/*
 * Shows the clan's weekly or daily missions with a count of those done. Refresh reads the missions
 * from Popup_Clan and the kind from the current tab, and hands each one to a cell; activation and
 * tab changes also return the table to its top.
 */
namespace Orvane;

/// <summary>The clan window's weekly and daily missions.</summary>
public sealed class Scene_Clan_Tab_Achievements : EventBehaviour
{
    const int WeeklyTab = 0, DailyTab = 1;

    readonly UITabManager tab = null!;
    readonly UITableView table = null!;
    readonly Label txtStatus = null!, txtTip = null!;

    [OnEvent(GameEventType.MY_ACHIEVEMENT_UPDATED, GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        if (!IsActive)
            return;
        bool isDaily = tab.CurrentIndex == DailyTab;
        // Both badges are set whichever tab is open, so the other tab can show that something
        // waits there.
        tab.BadgeActive(WeeklyTab, Popup_Clan.IsNewWeeklyComplete);
        tab.BadgeActive(DailyTab, Popup_Clan.IsNewDailyComplete);
        txtTip.Text = (isDaily ? "UI_Reset_Day" : "UI_Reset_Week").L();
        // Missions with a negative state are left out of the table and of the count.
        var missions = Popup_Clan.GetMissions(isDaily ? ResourceTag.DAILY : ResourceTag.WEEKLY)
            .Where(mission => mission.state >= 0).ToList();
        // Only states beyond COMPLETED count: of five missions, two beyond it and one exactly at
        // it give "2/5".
        txtStatus.Text = $"{missions.Count(mission => mission.state > AchievementState.COMPLETED)}/{missions.Count}";
        table.Show(missions, static (mission, cell) => cell.Get<Scene_Clan_Tab_Achievements_Cell>()!.RefreshCell(mission));
    }

    public void ResetTableRowPosition() => table.ScrollsToTop();

    public void OnChangedTab()
    {
        Refresh();
        ResetTableRowPosition();
    }

    protected override void OnActivate() => OnChangedTab();
}
