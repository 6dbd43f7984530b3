/*
 * Shows a season pass level's missions as pages of three slots. Refresh takes the sorted list from
 * MissionsOf, creates pages until there are enough, and has Fill write each slot of those in use.
 * Pages that are not needed are hidden and kept in the pages list for later. _prevLevel and
 * _initDot carry over between calls whether the view must return to its first page.
 */
namespace Orvane;

/// <summary>The missions of the season pass's present level, three to a page.</summary>
public sealed class Popup_Events_Page_SeasonPass_MissionInfo : Widget
{
    const int MissionsPerPage = 3;

    readonly UIPageView scroll = null!;
    readonly Template page = null!;
    readonly SceneObject none = null!;

    readonly List<MultiPurposeCell> pages = [];
    (long EventID, int Level) _prevLevel;
    /// <summary>
    /// Raised by activation or by a change of event or level, and lowered at the end of Refresh, so
    /// a refresh that only brings progress leaves the player on the same page.
    /// </summary>
    bool _initDot = true;

    public void Refresh(TEvent tEvent, ResourceEventSeasonPass resEvent)
    {
        var level = (tEvent.id, tEvent.day_counter);
        // Adds to the flag instead of assigning it, or a request from OnActivate would be lost
        // when the level is unchanged.
        _initDot |= level != _prevLevel;
        _prevLevel = level;
        var missions = MissionsOf(resEvent, tEvent.day_counter);
        none.SetActive(missions.Count == 0);

        var groups = missions.Chunk(MissionsPerPage).ToList();
        // Must be counted before the loops below show and hide pages; the scroll view is refreshed
        // only if the number of visible pages differs.
        int before = pages.Count(static shown => shown.Object.ActiveSelf);
        while (pages.Count < groups.Count)
        {
            pages.Add(page.Create<MultiPurposeCell>(Object, active: false));
            scroll.AddGraphic(pages[^1].Object);
        }
        foreach (var (index, shown) in pages.Index())
        {
            shown.SetActive(index < groups.Count);
            // Seven missions make groups of 3, 3 and 1. The last page's slots 1 and 2 then get
            // null, which Fill turns into blanks, so a reused page keeps no old text.
            for (int slot = 0; slot < MissionsPerPage && index < groups.Count; slot++)
                Fill(shown, slot, groups[index].ElementAtOrDefault(slot));
        }

        if (before != groups.Count)
            scroll.Refresh();
        if (_initDot)
            scroll.selected = 0;
        _initDot = false;
    }

    protected override void OnActivate() => _initDot = true;

    /// <summary>What the player has not touched first, then what is under way, and what is done last.</summary>
    static List<ResourceAchievement> MissionsOf(ResourceEventSeasonPass pass, int level) =>
    [
        .. pass.seasonPassAchievementIdsByLevel.GetValueOrDefault(level, []).Select(ResourceManager.Get().GetAchievementByID)
            .OfType<ResourceAchievement>()
            .OrderBy(static mission => MyPlayer.Get()?.GetAchievement(mission.id)?.state switch
            {
                null => 0,
                < AchievementState.COMPLETED => 1,
                _ => 2,
            })
            .ThenBy(static mission => mission.order).ThenBy(static mission => mission.id),
    ];

    static void Fill(MultiPurposeCell shown, int slot, ResourceAchievement? mission)
    {
        bool isDone = mission != null && EventTexts.StateOf(mission.id) >= AchievementState.COMPLETED;
        shown.Get<Label>($"txtInfo{slot}")!.Text = mission == null ? "" : EventTexts.WithProgress(mission.name, mission);
        shown.Get<SceneObject>($"imgDot{slot}")!.SetActive(mission != null && !isDone);
        shown.Get<SceneObject>($"imgDone{slot}")!.SetActive(isDone);
    }
}
