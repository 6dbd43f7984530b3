/*
 * Runs the bag's life cycle, contents, sorting and clicks. Show sets the visible state, slides the
 * panel and calls Opened or Closed, which redraw or clean up and tell others by events. A redraw
 * takes its items from ListItems and its cell count from CountCells, and OnRedrawn then updates
 * the pet rows. Clicks go through ClickItem, which refuses, unlocks or selects according to slot,
 * mode and tab. The sort type, unlocking mode and current tab are shared state that these steps
 * read.
 */
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The player's bag, which slides in over the world: four tabs of what is carried, then pets and costumes.</summary>
public sealed partial class Panel_Items_Bag_2 : ItemGrid
{
    /// <summary>
    /// A slide over 600 points takes 0.3 seconds.
    /// </summary>
    const float SlideSecondsPerPoint = 0.0005f, TooltipDrop = 15;

    /// <summary>Takes the place of the offer of more slots.</summary>
    public Action? onClickPlus;

    readonly UIHeaderComponent header = null!;
    int sortType = SortType.TYPE;
    bool _enableLocker;

    /// <summary>
    /// Changes together with visible in Show, before the slide ends, so it tells the wanted state
    /// and not whether the panel is still on screen.
    /// </summary>
    public bool isOpen { get; private set; }

    bool IsCostumeTab => CurrentTab == FilterCategoryType.EXTERIOR;

    bool IsPetTab => CurrentTab == FilterCategoryType.PET;

    bool IsGameBagTab => !IsCostumeTab && !IsPetTab;

    /// <summary>
    /// The pet tab also answers with the game bag, so callers that mean items must rule that tab
    /// out themselves.
    /// </summary>
    int ShownBagID => IsCostumeTab ? ItemIDs.AVATAR_BAG : ItemIDs.GAME_BAG;

    public static Panel_Items_Bag_2? Get() => Scene_Game.FindPanel<Panel_Items_Bag_2>();

    public static void Hide() => Get()?.Show(false);

    /// <summary>
    /// Asking for the state it already has does nothing, so the opening and closing events are not
    /// repeated.
    /// </summary>
    public override void Show(bool visible)
    {
        if (visible != isOpen)
            Show(visible, animated: true);
    }

    public void Show(bool visible, bool animated)
    {
        if (MyPlayer.Get() == null)
            return;
        // Compared before visible is overwritten, so the pet filter and selection are reset on
        // opening only, not when an open bag is shown again.
        if (visible && !this.visible)
            ShowAllPets();
        // Must be set before Slide, which takes its goal from it, and before the redraw in Opened,
        // whose OnRedrawn reports only a visible bag.
        isOpen = this.visible = visible;
        Slide(animated);
        if (visible)
            Opened();
        else
            Closed();
        HideTooltips();
        Panel_Items_QuickSlots.Get()?.allowDrag = visible;
    }

    /// <summary>Of the stacks that are in view.</summary>
    public int GetItemCountByDataID(long dataID) => Cells.Sum(cell => cell.titem?.data_id == dataID ? cell.titem.count : 0);

    /// <summary>The place of the first item with that data id, or -1.</summary>
    public int GetIndexByItemID(long id) => Shown.ToList().FindIndex(item => item.data_id == id);

    public void RefreshMoneyInfo() => header.RefreshCurrency();

    /// <summary>
    /// Worn items come first: if only a is worn, false compared to true gives -1. Two unworn items
    /// follow the chosen sort type.
    /// </summary>
    public int ComparisonEquipItems(TItem a, TItem b) =>
        CompareWornFirst(a, MyPlayer.Get()!.IsEquipped(a.id), b, MyPlayer.Get()!.IsEquipped(b.id));

    public int ComparisonAvatarItems(TItem a, TItem b) =>
        CompareWornFirst(a, MyPlayer.Get()!.IsEquippedAvatar(a.id), b, MyPlayer.Get()!.IsEquippedAvatar(b.id));

    public void Sort_Type() => SortBy(SortType.TYPE);

    public void Sort_Grade_Asc() => SortBy(SortType.GRADE_ASC);

    public void Sort_Grade_Desc() => SortBy(SortType.GRADE_DESC);

    public void Sort_Sequence() => SortBy(SortType.SEQUENCE);

    /// <summary>
    /// Only resets the order and the button; the items are sorted anew at the next redraw.
    /// </summary>
    public void CloseSort()
    {
        sortType = SortType.TYPE;
        sort!.CloseSort();
        sort.SetSelected(0);
    }

    /// <summary>While it is on, a tap takes an item's lock off instead of describing the item.</summary>
    public void ToggleLocker()
    {
        _enableLocker = !_enableLocker;
        if (_enableLocker)
            Shell.ShowCenterLabel("Toast_Locker_Enabled".L());
        // The foot depends on the mode, so it is updated along with the cells.
        UpdateUIButton();
        Refresh();
    }

    /// <summary>
    /// Only takes locks off. An item that has none gets a refusal, and nothing is sent.
    /// </summary>
    public void LockItem(TItem titem)
    {
        if (!titem.locked)
        {
            Shell.ShowRefusal("Center_NoLocker".L());
            return;
        }
        MyPlayer.Get()?.LockItemSend(titem.GetData(), titem, locked: false);
        Refresh(id => id == titem.id);
    }

    /// <summary>
    /// A click on an empty or unclickable cell, or while the bag is hidden, is ignored. Slots count
    /// from 0, so with a capacity of 40 the item at index 40 is beyond the limit and is refused
    /// even in unlocking mode.
    /// </summary>
    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        if (!visible || titem == null || MyPlayer.Get() is not { } player || GetCellBySlot(idx) is not { Clickable: true })
            return;
        if (IsGameBagTab && idx >= player.GetBagCapacity(ItemIDs.GAME_BAG))
            Shell.ShowRefusal("Center_Bag_Overflow".L());
        else if (_enableLocker)
            LockItem(titem);
        else
            Choose(player, titem);

        // The cell has marked itself, whether the click selects or not.
        RefreshItems(item => item.id == titem.id);
    }

    public override void DoubleClickItem(int idx, bool isEnable, TItem? titem)
    {
        if (titem == null)
            return;
        MyPlayerUnit.Get()?.UseItem(titem, showAlert: true, forced: false, isWithCenterMessage: true);
        HideTooltips();
    }

    /// <summary>
    /// Accepts drops on the weapon tab alone, from this bag, the quick slots or the storage.
    /// </summary>
    public override bool CanDropItem(DragObject.DraggingItem draggingItem, int index) => CurrentTab == FilterCategoryType.WEAPON
        && (draggingItem.sender == this || draggingItem.sender is Panel_Items_QuickSlots or Panel_Items_Storage);

    public override void OnDropItem(DragObject.DraggingItem draggingItem, int index)
    {
        if (draggingItem.sender is Panel_Items_QuickSlots)
        {
            // Dragging out of a quick slot empties it: an empty slot is sent for that index, and
            // the item itself is not touched.
            WorldClient.Get().SendPacket(new SetQuickSlot { index = draggingItem.index, quickSlot = new() });
        }
        else if (draggingItem.sender != this)
        {
            // Counts as a purchase if an NPC shop is the top popup; otherwise the drop has no
            // effect.
            if (draggingItem.titem is { } bought)
                (Shell.topPopup as Popup_NPCShop)?.ShowBuyItem(bought, index);
        }
        else if (draggingItem.index != index)
        {
            HideTooltips();
            Refresh(id => id == GetItemBySlot(index)?.id);
        }
    }

    /// <summary>
    /// Follows the pointer sideways but stays 15 below the panel's top edge.
    /// </summary>
    public override Vector2 GetTooltipPosition(int index) =>
        new(OnCanvas(Input.Current.MousePosition).X, OnCanvas(Rect.World.Max).Y - TooltipDrop);

    protected override List<TItem> ListItems(MyPlayer player)
    {
        if (IsPetTab)
            return ListPets();
        var items = ItemRule.FilterCategory(player.GetBagItems(ShownBagID), CurrentTab);
        items.Sort(IsCostumeTab ? ComparisonAvatarItems : ComparisonEquipItems);
        return items;
    }

    /// <summary>
    /// Also updates the count shown. Pets give 0 cells because they are drawn as rows. Costumes get
    /// at least one cell per piece owned: 130 owned with a capacity of 100 makes 130 cells.
    /// </summary>
    protected override int CountCells(MyPlayer player)
    {
        if (IsGameBagTab)
            return ShowCapacity(player, ItemIDs.GAME_BAG);
        int count = IsPetTab ? OwnedPets.Count : CountOwned(player.GetBagItems(ItemIDs.AVATAR_BAG));
        countPanel!.RefreshUnLimit(count);
        return IsPetTab ? 0 : Math.Max(count, player.GetBagCapacity(ItemIDs.AVATAR_BAG));
    }

    protected override void OnRedrawn()
    {
        RefreshPets();
        // The hidden redraw in WarmUp must not announce a bag that nobody sees.
        if (visible)
            Shell.DispatchEvent(MY_UI_BAG_UPDATED);
    }

    protected override void OnTabLeft()
    {
        HideTooltips();
        // Works on Shown, so it has to run while that still holds the items of the tab being left.
        ForgetNewMarks();
        petSort.CloseSort();
        petItems.ScrollsToTop();
        UpdateUIButton();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _bagItemID = ItemIDs.GAME_BAG;
        visible = false;
        OfferChoices(sort,
            ("UI_Sort_Type", Sort_Type), ("UI_Sort_Grade_T", Sort_Grade_Asc), ("UI_Sort_Grade_B", Sort_Grade_Desc),
            ("UI_Sort_Time", Sort_Sequence));
        SetUpPets();
        UpdateUIButton();
        // Put off by a frame, so WarmUp has to check again whether the panel still exists and is
        // still closed.
        CoroutineManager.WaitForFrame(WarmUp);
    }

    protected override void OnTabEntered() => Shell.DispatchEvent(GameEvent.Get(SHOW_ITEM_PANEL_TAB, CurrentTab));

    // Showing it is what draws it.
    protected override void OnFirstActivate() { }

    protected override void OnLateFrame()
    {
        // Cooling is redrawn only for tabs in the range from consumables to pets; the loop below
        // ends at the first index without a cell.
        if (!visible || CurrentTab is < FilterCategoryType.CONSUMABLE or > FilterCategoryType.PET)
            return;
        for (int i = 0; recyclingList.GetCellByIndex(i) is { } cell; i++)
            cell.Get<Panel_Items_Cell_2>()!.RefreshCooling();
    }

    /// <summary>Builds the cells, storage, workshop and exchange as the scene loads, so that none opens with a stutter.</summary>
    void WarmUp()
    {
        if (!this.Exists() || Object.ActiveSelf)
            return;
        // The panel is active only while its cells are built. As visible stays false, no opening
        // event is sent.
        SetActive(true);
        Refresh();
        recyclingList.ReloadData();
        SetActive(false);
        Popup_Storage.WarmUp(Object.Parent!);
        // Windows whose content is not open to the player yet are not built ahead.
        if (Panel_MainMenu.IsOpenedContents(ContentIDs.Craft))
            UIPopup.WarmUp<Popup_Craft>(Object.Parent!);
        if (Panel_MainMenu.IsOpenedContents(ContentIDs.Advance))
        {
            UIPopup.WarmUp<Popup_Advance>(Object.Parent!);
            UIPopup.WarmUp<Popup_Decompose>(Object.Parent!);
        }
        if (GameData.EXCHANGE != null && Panel_MainMenu.IsOpenedContents(ContentIDs.ItemExchange))
            UIPopup.WarmUp<Popup_ItemExchange>(Object.Parent!);
    }

    void Opened()
    {
        Refresh();
        Shell.DispatchEvent(SHOW_ITEM_PANEL);
        PlatformManager.Get().ShowPlacement("enterinventory", "_1", "_2");
    }

    void Closed()
    {
        // Ends the mode so that the next opening describes items on a tap again.
        if (_enableLocker)
            ToggleLocker();
        ForgetNewMarks();
        // The bag hears this event too and resets its sort order on it.
        Shell.DispatchEvent(HIDE_ITEM_PANEL);
    }

    /// <summary>It comes from the right, and in portrait from below. Turning back halfway starts from where it is.</summary>
    void Slide(bool animated)
    {
        // Read before the panel is activated below, since afterwards a fresh opening could not be
        // told from a turn halfway.
        bool wasHidden = !Object.ActiveSelf;
        var box = Object.Box;
        Tween.StopAll(this);
        // Even a closing panel is activated and laid out first, because the distance to slide is
        // taken from its current size.
        SetActive(true);
        Object.LayOutNow();
        var away = SuperLayoutElement.landscape ? new Vector2(Rect.Width + box.Margin.Right, 0) : new Vector2(0, -Rect.Height);
        var goal = visible ? Vector2.Zero : away;
        // A fresh opening starts fully outside, a reversed slide starts from its present offset,
        // and without animation the goal is set directly.
        box.Offset = !animated ? goal : wasHidden ? away : box.Offset;
        // The time comes from the full distance even when the slide starts halfway. The panel is
        // deactivated only on completion, so it stays in view while it leaves.
        if (animated)
            Tween.To(box.Offset, goal, away.Length() * SlideSecondsPerPoint, at => box.Offset = at)
                .Eased(Ease.OutCubic).On(this).OnComplete(() => SetActive(visible));
        else
            SetActive(visible);
    }

    /// <summary>
    /// Clears the item's new mark and selects it. Closing the description unselects it again, while
    /// the shop's path has no such callback.
    /// </summary>
    void Choose(MyPlayer player, TItem item)
    {
        player.RemoveNewItemID(item.id);
        SetSelection(item.id);

        // For a shop that leaves this bag in reach. Ours covers it with one of its own.
        if (Shell.topPopup is Popup_NPCShop shop)
            shop.ShowSellItem(item);
        else
            Describe(item, ToolTipButton.TYPE.ITEM, UnSelect);
        Scene_Game.Get()?.Refresh();
    }

    void Describe(TItem item, ToolTipButton.TYPE buttons, Action? onClose) =>
        Panel_ToolTip.Get()?.Show(item, mine: true, toolTipType: buttons, onClose: onClose, tooltipRectTransform: Rect);

    /// <summary>
    /// Clears the marks of all items now listed, not just those scrolled into view.
    /// </summary>
    void ForgetNewMarks() => MyPlayer.Get()?.RemoveNewItemIDs(Shown.Select(static item => item.id));

    /// <summary>What is worn goes by type, whatever the order of the rest.</summary>
    int CompareWornFirst(TItem a, bool isAWorn, TItem b, bool isBWorn) =>
        isAWorn != isBWorn ? isBWorn.CompareTo(isAWorn) : Compare(a, b, isAWorn ? SortType.TYPE : sortType);

    void SortBy(int type)
    {
        sortType = type;
        Refresh();
    }
}
