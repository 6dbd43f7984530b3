/*
 * Fills an item grid from a supplied list or from a bag. ListItems copies the source, narrows it
 * by tab and sorts it; CountCells then settles the number of cells and the counter. suppliedCount
 * passes from the first to the second, so the list has to be built before the cells are counted.
 * Sort choices redraw at once, while player and item events go through RefreshSoon.
 */
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>One of the player's bags, or a list that the screen supplies, for use inside another screen.</summary>
public class Panel_Items_Bag_Simple : ItemGrid
{
    /// <summary>Says which items are greyed. They can still be clicked.</summary>
    public InteractItem? onShowingDisable;

    /// <summary>Whether the tab narrows the list.</summary>
    public bool filter = true;

    /// <summary>Without a bag, whether the counter counts the tab or all that was supplied.</summary>
    public bool filterCount = true;

    /// <summary>The number of cells of a grid without a counter; -1 for the bag's capacity.</summary>
    public int customPageCount = -1;

    public int sortType = SortType.SEQUENCE;
    public bool desc;

    readonly Button? btnAutoEquip = null;
    /// <summary>
    /// CountOwned of the list before the tab narrowed it.
    /// </summary>
    int suppliedCount;

    public void Select(int index) => SelectByItemID(GetItemBySlot(index)?.id ?? NoSelection);

    public void Select(TItem? titem) => SelectByItemID(titem?.id ?? NoSelection);

    /// <summary>
    /// Zero and negative IDs both clear the selection. With noSelectedIdx set, nothing changes, not
    /// even an earlier selection.
    /// </summary>
    public void SelectByItemID(long itemID)
    {
        if (!noSelectedIdx)
            SetSelection(itemID > 0 ? itemID : NoSelection);
    }

    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        // Passed on as enabled whatever the cell says, so that a greyed item still reacts.
        base.ClickItem(idx, isEnable: true, titem);
        Select(titem);
    }

    public override void StartOver()
    {
        base.StartOver();
        sortType = SortType.SEQUENCE;
        desc = false;
    }

    public void Sort_Sequence() => SortBy(SortType.SEQUENCE);

    public void Sort_Grade() => SortBy(SortType.GRADE);

    public void Sort_Name() => SortBy(SortType.NAME);

    public void Sort_Type() => SortBy(SortType.TYPE);

    public void OnClickDelete()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.OpenPopupDestroyBagItem(SelectedItem);
    }

    public void OnClickAutoEquip()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.AutoEquip();
    }

    protected override List<TItem> ListItems(MyPlayer player)
    {
        // A copy, so the supplier's own list is not the one that gets narrowed and sorted. The bag
        // is read only when no source gives a list.
        List<TItem> items = [.. itemDataSource?.Invoke() ?? player.GetBagItems(_bagItemID)];
        suppliedCount = CountOwned(items);
        if (filter)
            items = _filterCategory?.Invoke(items, CurrentTab) ?? ItemRule.FilterCategory(items, CurrentTab);
        return Sorted(items, sortType, desc);
    }

    protected override int CountCells(MyPlayer player)
    {
        // Stands before the early returns, so the button follows the bag in those cases too.
        btnAutoEquip?.SetActive(_bagItemID == ItemIDs.GAME_BAG);
        if (countPanel == null && customPageCount >= 0)
            return customPageCount;
        if (_bagItemID == ItemIDs.GAME_BAG)
            return ShowCapacity(player, _bagItemID);

        bool hasBag = _bagItemID > 0;
        // With a bag, the tab never affects the counter. Without one, 20 supplied and 5 shown
        // count as 5 when filterCount is set, else as 20, which then also makes 20 cells.
        int used = hasBag ? CountOwned(player.GetBagItems(_bagItemID)) : filterCount ? CountOwned(Shown) : suppliedCount;
        countPanel?.RefreshUnLimit(used);
        return Math.Max(Math.Max(used, Shown.Count), hasBag ? player.GetBagCapacity(_bagItemID) : 0);
    }

    protected override ItemCellOptions OptionsFor(TItem item)
    {
        var options = base.OptionsFor(item);
        // Greyed wins over selected: such an item loses its mark even if it was clicked or picked.
        if (onShowingDisable?.Invoke(item.id) == true)
            return options with { Disable = true, Selected = false };
        bool isPicked = visible && itemSelected?.Invoke().Exists(picked => picked.id == item.id) == true;
        return options with { Selected = options.Selected || isPicked };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Finds the first usable tab. Index 0 needs no move, and -1 means that none is usable.
        if (tabCategory?.buttons.FindIndex(static tab => tab.Object.ActiveSelf && tab.Enabled) is > 0 and var first)
            tabCategory.SetCurrentIndex(first);
        OfferChoices(sort,
            ("UI_Sort_Time", Sort_Sequence), ("UI_Sort_Grade", Sort_Grade), ("UI_Sort_Name", Sort_Name),
            ("UI_Sort_Type", Sort_Type));
    }

    /// <summary>Picking the same order again turns it round.</summary>
    void SortBy(int type)
    {
        // Grade picked twice gives ascending, then descending; picking name next starts with desc
        // false again.
        desc = type == sortType && !desc;
        sortType = type;
        Refresh();
    }

    [OnEvent(MY_PLAYER_UPDATED, MY_PET_UPDATED)]
    void FollowPlayer() => RefreshSoon();

    /// <summary>
    /// The bag ID is not compared, so a change in another bag asks for a refresh as well.
    /// </summary>
    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowItem(int bagID, long itemID) => RefreshSoon(itemID);
}
