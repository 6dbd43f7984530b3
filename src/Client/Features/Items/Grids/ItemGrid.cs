namespace Orvane;

/// <summary>
/// The scrolling grid under the bag, the storage and all pickers. A kind of grid says which items it lists and how each is
/// drawn. The list and the cells always change together and the selection goes by id, so a click means the item that was seen.
/// </summary>
public abstract class ItemGrid : Panel_Items
{
    protected const long NoSelection = -1;

    const float EmptyAlpha = 0.5f;

    public readonly UIScrollList recyclingList = null!;
    public readonly UITabManager? tabCategory = null;
    public readonly BagItemCount? countPanel = null;
    public readonly SortButton? sort = null;

    /// <summary>Which items have a check box, and which of those are ticked. Only cells with a check box ask.</summary>
    public CheckableItem? onShowCheckbox, onShowChecked;

    /// <summary>Says what belongs here while the list is empty.</summary>
    protected readonly Label? txtEmpty = null;

    readonly HashSet<long> changedIDs = [];
    bool isAllChanged;
    int lastTab;

    public delegate bool CheckableItem(TItem titem);

    /// <summary>What is shown, in order: cell i holds entry i.</summary>
    public IReadOnlyList<TItem> Shown { get; private set; } = [];

    /// <summary>The number of cells, the empty ones included.</summary>
    public int pageCount { get; private set; }

    public long SelectedID { get; protected set; } = NoSelection;

    public TItem? SelectedItem => Shown.FirstOrDefault(item => item.id == SelectedID);

    protected int CurrentTab => tabCategory?.CurrentIndex ?? 0;

    /// <summary>The cells that are in view.</summary>
    protected IEnumerable<Panel_Items_Cell_2> Cells => recyclingList.GetCells().Select(CellOf);

    /// <summary>Lists the items again and redraws every cell.</summary>
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        isAllChanged = false;
        changedIDs.Clear();
        UpdateFilteredItems(player);
        recyclingList.RefreshByDataCount(pageCount);
        OnRedrawn();
    }

    /// <summary>Lists the items again, and redraws the cells whose item has changed, come, gone or moved.</summary>
    public void Refresh(Predicate<long> isTarget)
    {
        if (MyPlayer.Get() is not { } player)
            return;
        bool isConcerned = Shown.Any(item => isTarget(item.id));
        UpdateFilteredItems(player);
        if (pageCount != recyclingList.Count)
            recyclingList.RefreshByDataCount(pageCount);
        else
            RedrawCells(cell => cell.titem != GetItemBySlot(cell.index) || (cell.titem is { } item && isTarget(item.id)));
        if (isConcerned || Shown.Any(item => isTarget(item.id)))
            OnRedrawn();
    }

    /// <summary>Redraws the cells of these items, or all, from the list as it is.</summary>
    public void RefreshItems(Predicate<TItem>? isTarget = null) =>
        RedrawCells(cell => isTarget == null || (cell.titem is { } item && isTarget(item)));

    public void RefreshItemCell() => RefreshItems();

    public TItem? GetItemBySlot(int i) => i >= 0 && i < Shown.Count ? Shown[i] : null;

    public Panel_Items_Cell_2? GetCellBySlot(int idx) => recyclingList.GetObject(idx) is { } cell ? CellOf(cell) : null;

    public Panel_Items_Cell_2? GetCellByID(long id) => Cells.FirstOrDefault(cell => cell.titem?.id == id);

    public Panel_Items_Cell_2? GetCellByDataID(long dataID) => Cells.FirstOrDefault(cell => cell.titem?.data_id == dataID);

    public void ScrollToTop() => recyclingList.ScrollsToTop();

    /// <summary>For a screen that comes from its pool: the top of the first tab, with nothing selected.</summary>
    public virtual void StartOver()
    {
        SelectedID = NoSelection;
        lastTab = 0;
        tabCategory?.SetCurrentIndex(0, callBack: false);
        sort?.SetSelected(0);
        recyclingList.RefreshByStartIndex(0);
    }

    public override void UnSelect() => SetSelection(NoSelection);

    public virtual void CellCallback(Panel_Items_Cell_2 cell, int index)
    {
        cell.index = index;
        cell.panelItems = this;
        var item = GetItemBySlot(index);
        cell.Refresh(item, item == null ? new() : OptionsFor(item));
        cell.GetThumb().SetAlpha(item == null ? EmptyAlpha : 1);
        (cell as Panel_Items_Cell_Equip)?.RefreshCheck(Holds(onShowCheckbox), Holds(onShowChecked));

        bool Holds(CheckableItem? test) => item != null && test?.Invoke(item) == true;
    }

    /// <summary>A new list, filtered and in order.</summary>
    protected abstract List<TItem> ListItems(MyPlayer player);

    /// <summary>Updates the counter, too.</summary>
    /// <returns>The number of cells.</returns>
    protected abstract int CountCells(MyPlayer player);

    protected virtual ItemCellOptions OptionsFor(TItem item)
    {
        bool isClickable = onCheckInteractable?.Invoke(item.id) ?? true;
        return new()
        {
            Selected = visible && item.id == SelectedID,
            Disable = !isClickable,
            Clickable = isClickable,
        };
    }

    protected virtual void OnRedrawn() { }

    /// <summary>Another tab was chosen. The list is still the old tab's, and is refreshed after this.</summary>
    protected virtual void OnTabLeft() { }

    protected virtual void OnTabEntered() { }

    /// <summary>Several calls lead to one refresh, in the next frame.</summary>
    protected void RefreshSoon() => isAllChanged = true;

    /// <summary>A hidden grid does not collect ids, which could go on for hours: it refreshes all when it is shown.</summary>
    protected void RefreshSoon(long itemID)
    {
        if (Object.ActiveInTree)
            changedIDs.Add(itemID);
        else
            isAllChanged = true;
    }

    protected void SetSelection(long itemID)
    {
        long before = SelectedID;
        SelectedID = itemID;
        RefreshItems(item => item.id == before || item.id == itemID);
    }

    /// <summary>Shows how full a bag is, with the button for more slots.</summary>
    /// <returns>Its capacity.</returns>
    protected int ShowCapacity(MyPlayer player, int bagID)
    {
        int capacity = player.GetBagCapacity(bagID);
        countPanel?.RefreshLimit(CountOwned(player.GetBagItems(bagID)), capacity, showButton: true, OnClickPlus);
        return capacity;
    }

    protected static int CountOwned(IEnumerable<TItem> items) => items.Count(static item => item.id > 0);

    /// <summary>Equal items go by level and age, so that they do not change places whenever another comes.</summary>
    protected static int Compare(TItem a, TItem b, int sortType)
    {
        int order = ItemRule.ItemSort(a, b, sortType, isPet: false);
        return order != 0 ? order
            : a.level != b.level ? b.level.CompareTo(a.level)
            : a.id.CompareTo(b.id);
    }

    protected static List<TItem> Sorted(List<TItem> items, int sortType, bool desc)
    {
        items.Sort((a, b) => Compare(a, b, sortType));
        if (desc)
            items.Reverse();
        return items;
    }

    /// <summary>Fills a menu that unfolds upward. The first entry is the order that the list starts in.</summary>
    protected static void OfferChoices(SortButton? menu, params (string Key, Action Pick)[] choices) => menu?.Offer(
        choices.Select(static choice => choice.Key), index => choices[index].Pick(), SortButton.SortDirection.UP);

    protected override void OnCreated()
    {
        base.OnCreated();
        recyclingList.SetCallback((index, cell) => CellCallback(CellOf(cell), index));
        tabCategory?.isTabCallbackOnCreated = false;
        tabCategory?.onChanged += FollowTab;
    }

    protected override void OnFrame()
    {
        if (isAllChanged)
        {
            Refresh();
        }
        else if (changedIDs.Count > 0)
        {
            Refresh(changedIDs.Contains);
            changedIDs.Clear();
        }
    }

    static Panel_Items_Cell_2 CellOf(SceneObject cell) => cell.Get<Panel_Items_Cell_2>()!;

    void UpdateFilteredItems(MyPlayer player)
    {
        Shown = ListItems(player);
        pageCount = CountCells(player);
        txtEmpty?.SetActive(Shown.Count == 0);
    }

    void RedrawCells(Predicate<Panel_Items_Cell_2> isDue) => recyclingList.RefreshCells(cell => isDue(CellOf(cell.Object)));

    void FollowTab()
    {
        if (CurrentTab == lastTab)
            return;
        lastTab = CurrentTab;
        SelectedID = NoSelection;
        sort?.CloseSort();
        OnTabLeft();
        Refresh();
        recyclingList.RefreshByStartIndex(0);
        OnTabEntered();
    }

    [OnEvent(GameEventType.BAG_ITEM_TOOLTIP_ITEM_LOCKED_CHANGED)]
    void FollowLock(long itemID) => RefreshSoon(itemID);

    [OnEvent(GameEventType.MY_BAG_CAPACITY_UPDATED)]
    void FollowCapacity(int bagID)
    {
        if (bagID == _bagItemID)
            RefreshSoon();
    }
}
