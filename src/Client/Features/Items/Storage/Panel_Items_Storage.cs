/*
 * Draws the contents of one bag as a sortable grid with tabs, and opens the take-out tooltip for a
 * clicked item. Initialize sets the sort choices and the bag; after that each Refresh reads the
 * items from the player's data through ListItems, using the current tab and the two sort fields.
 * Leaving a tab or starting over puts the order back.
 */
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The grid of what lies in the storage, as the server last sent it.</summary>
public sealed class Panel_Items_Storage : ItemGrid
{
    const string BagTag = "Bag";

    int _sortIndex = SortType.SEQUENCE;
    bool _sortDesc;

    public void Initialize(int bagItemID)
    {
        OfferChoices(sort,
            ("Sort_Latest", () => OnSort(SortType.SEQUENCE)), ("Sort_Grade", () => OnSort(SortType.GRADE)),
            ("Sort_Name", () => OnSort(SortType.NAME)), ("Sort_Type", () => OnSort(SortType.TYPE)));
        SetBagItemID(bagItemID);
        Refresh();
    }

    public override void StartOver()
    {
        base.StartOver();
        ResetOrder();
    }

    /// <summary>Every pick turns the direction round.</summary>
    public void OnSort(int index)
    {
        _sortIndex = index;
        // The direction turns even when the column changes: after a reset, Grade sorts with the
        // flag true and Name, picked next, with false.
        _sortDesc = !_sortDesc;
        Refresh();
    }

    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        // The base gets true whatever the caller passed, so a cell shown as disabled is handled
        // like any other.
        base.ClickItem(idx, isEnable: true, titem);
        if (titem == null)
            return;
        // The selection lasts as long as the tooltip, whose closing calls UnSelect.
        SetSelection(titem.id);
        Panel_ToolTip.Get()?.Show(
            titem, mine: true, toolTipType: ToolTipButton.TYPE.STORAGE_TAKE, onClose: UnSelect, showCompare: false);
    }

    public override bool CanDropItem(DragObject.DraggingItem draggingItem, int index) => draggingItem.sender?.tag == BagTag;

    protected override List<TItem> ListItems(MyPlayer player) =>
        Sorted(ItemRule.FilterCategory(player.GetBagItems(_bagItemID), CurrentTab), _sortIndex, _sortDesc);

    protected override int CountCells(MyPlayer player) => ShowCapacity(player, _bagItemID);

    protected override ItemCellOptions OptionsFor(TItem item) => base.OptionsFor(item) with { NotEquip = true };

    protected override void OnTabLeft() => ResetOrder();

    void ResetOrder()
    {
        _sortIndex = SortType.SEQUENCE;
        _sortDesc = false;
        // The first choice is the sequence order, so the control agrees with the two fields.
        sort?.SetSelected(0);
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowItem(int bagID, long itemID)
    {
        // The event names the bag that changed; other bags and a hidden grid are ignored.
        if (visible && bagID == ItemIDs.STORAGE)
            RefreshSoon(itemID);
    }
}
