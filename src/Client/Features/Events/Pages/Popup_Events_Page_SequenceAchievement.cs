/*
 * Pages through an event's missions and shows one of them in detail. RefreshPage has to succeed
 * first, since it sets resEvent, which the other methods read; RefreshCustom then draws the
 * header, the cells and the detail panel. Buttons and swipes go through ShowPage and taps through
 * OnSelectCell, and both redraw with RefreshCustom. Which mission is detailed is not stored: Shown
 * works it out from the page, the tap and the event's play_counter.
 */
namespace Orvane;

/// <summary>Missions that follow one another, in pages of a fixed number.</summary>
[EventPage(Popup_Events.EventType.SEQUENCE_ACHIEVEMENT)]
public sealed class Popup_Events_Page_SequenceAchievement : Popup_Events_Page, IDragHandler
{
    const int None = -1;
    const float ShortestSwipe = 24;

    readonly Label txtPageName = null!, txtPageIndex = null!;
    readonly Button btLeftPage = null!, btRightPage = null!;
    readonly PageDots dots = null!;
    readonly ObjectPoolManager cells = null!;
    readonly MissionPanel info = null!;

    ResourceEventSequenceAchievement resEvent = null!;
    long shownEventID;
    int pageIndex;

    /// <summary>The mission that the player has tapped. Without one, the page follows the current mission.</summary>
    int selectIndex = None;

    static int CellsPerPage => Math.Max(1, GameData.PLAYER.MAX_EVENT_SEQUENCE_ACHIEVEMENT_CELL_COUNT);

    /// <summary>
    /// Rounds up: 11 missions at 5 to a page give (11 + 4) / 5 = 3 pages. No missions still give
    /// one page, so pageIndex 0 stays valid.
    /// </summary>
    int PageCount => Math.Max(1, (resEvent.achievementIDs.Count + CellsPerPage - 1) / CellsPerPage);

    int PageStart => pageIndex * CellsPerPage;

    /// <summary>
    /// Exclusive. With 11 missions at 5 to a page, the last page runs from 10 to 11; with no
    /// missions it equals PageStart.
    /// </summary>
    int PageEnd => Math.Min(PageStart + CellsPerPage, resEvent.achievementIDs.Count);

    /// <summary>
    /// Without a tap, play_counter is held within the visible page: at 7, with 11 missions in
    /// fives, the three pages show 4, 7 and 10. An empty page returns selectIndex, because Clamp
    /// throws when its upper bound is below its lower one.
    /// </summary>
    int Shown => selectIndex != None || PageEnd <= PageStart
        ? selectIndex
        : Math.Clamp(_tevent?.play_counter ?? 0, PageStart, PageEnd - 1);

    public override bool RefreshPage()
    {
        if (_tevent is not { } e || DataAs<ResourceEventSequenceAchievement>() is not { } data)
            return false;
        resEvent = data;
        // Only a different event resets the page and the tap; new data for the same event keeps
        // both.
        if (shownEventID != e.id)
        {
            pageIndex = 0;
            selectIndex = None;
        }
        shownEventID = e.id;
        pageIndex = Math.Min(pageIndex, PageCount - 1);
        RefreshAchievementInfo();
        return true;
    }

    public override void RefreshCustom()
    {
        txtPageIndex.Text = $"{pageIndex + 1}/{PageCount}";
        txtPageName.ShowUnlessEmpty(resEvent.pageNames.GetValueOrDefault(pageIndex, ""));
        dots.Show(PageCount, pageIndex);
        btLeftPage.Interactable = pageIndex > 0;
        btRightPage.Interactable = pageIndex < PageCount - 1;

        // Index comes before Skip, so each entry carries its position in the whole list, and
        // dropping a mission without data does not renumber the rest.
        var missions = resEvent.achievementIDs.Index().Skip(PageStart).Take(CellsPerPage)
            .Select(static entry => (entry.Index, Data: ResourceManager.Get().GetAchievementByID(entry.Item)))
            .Where(static entry => entry.Data != null);
        cells.Show(missions, ((int Index, ResourceAchievement? Data) mission, EventRewardCell cell) =>
            cell.ShowMission(mission.Index + 1, mission.Data!, mission.Index == Shown, () => OnSelectCell(mission.Index)));
        RefreshAchievementInfo();
    }

    public override void RefreshByUpdatedAchievement() => RefreshCustom();

    public void RefreshAchievementInfo()
    {
        // Kept in a local, so the claim sends the position of the mission on display even if Shown
        // has moved on by then.
        int place = Shown;
        var mission = ResourceManager.Get().GetAchievementByID(resEvent.achievementIDs.ElementAtOrDefault(place));
        info.SetActive(mission != null);
        if (mission != null)
            info.Show(mission, () => Claim(place));
    }

    public void OnSelectCell(int index)
    {
        Shell.PlayClick();
        selectIndex = index;
        RefreshCustom();
    }

    public void OnChangePageLeft() => ShowPage(pageIndex - 1);

    public void OnChangePageRight() => ShowPage(pageIndex + 1);

    public void OnDrag(PointerEvent pointer) { }

    /// <summary>A swipe turns the page, wherever it began.</summary>
    public void OnEndDrag(PointerEvent pointer)
    {
        var way = pointer.In(Object) - Object.ToLocal(pointer.PressPosition);
        // Counts only if it is more sideways than upright and longer than ShortestSwipe. A move of
        // -60 across and 10 down has sign -1, so the page goes up by one.
        if (Math.Abs(way.X) > Math.Max(Math.Abs(way.Y), ShortestSwipe))
            ShowPage(pageIndex - Math.Sign(way.X));
    }

    void ShowPage(int page)
    {
        // A swipe on the first or last page can ask for one that does not exist; it is ignored and
        // the tapped mission stays selected.
        if (page < 0 || page >= PageCount)
            return;
        pageIndex = page;
        selectIndex = None;
        RefreshCustom();
    }

    /// <summary>The reward's key is the mission's position.</summary>
    void Claim(int place)
    {
        parentPopup.SetNeedRefreshByEventAchievement(true);
        OnGetEventReward(_tevent!.id, place);
        selectIndex = None;
    }
}
