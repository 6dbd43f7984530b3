namespace Orvane;

/// <summary>A grid to pick from: one item is pointed at, and several may be selected.</summary>
public class Panel_Items_Selector : ItemGrid
{
    public int count = 1;
    public int maxSelections = 1;

    /// <summary>What the owner, or a kind of selector, has listed.</summary>
    protected List<TItem> _items = [];

    readonly List<long> _multiSelectedIDs = [];

    /// <summary>The item that is pointed at; 0 or -1 for none.</summary>
    public long selectID { get => SelectedID; set => SelectedID = value; }

    /// <summary>In the order in which they were selected.</summary>
    public IReadOnlyList<long> multiSelectIDs => _multiSelectedIDs;

    public bool isMultiSelectionOn
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _multiSelectedIDs.Clear();
            if (recyclingList.Initialized)
                Refresh();
        }
    }

    public virtual List<TItem>? items => _items;

    public void SetPointID(long id, bool doRefresh)
    {
        selectID = id;
        if (doRefresh)
            Refresh();
    }

    public void SetPointIndex(int index, bool doRefresh)
    {
        if (items?.GetSafe(index) is { } item)
            SetPointID(item.id, doRefresh);
    }

    /// <summary>Adds the item to the selection, or takes it out again.</summary>
    /// <returns>1 when it was added, -1 when it was taken out, and 0 when nothing changed.</returns>
    public int SetMultiSelectID(long id, bool doRefreshTarget)
    {
        if (!isMultiSelectionOn || onCheckInteractable?.Invoke(id) == false)
            return 0;
        int change = _multiSelectedIDs.Remove(id) ? -1 : _multiSelectedIDs.Count < maxSelections ? 1 : 0;
        if (change > 0)
            _multiSelectedIDs.Add(id);
        if (doRefreshTarget)
            RefreshItems(item => item.id == id);
        return change;
    }

    /// <summary>Adds the first item that matches and is not selected yet.</summary>
    public int SetMultiSelectID(Predicate<TItem> p, bool doRefreshTarget) =>
        items?.Find(item => !_multiSelectedIDs.Contains(item.id) && p(item)) is { } next
            ? SetMultiSelectID(next.id, doRefreshTarget)
            : 0;

    public void ClearMultiSelects()
    {
        _multiSelectedIDs.Clear();
        Refresh();
    }

    public void SetCellCount(int count) => this.count = count;

    public void ClearOnSelected() => onSelect = null;

    public void ClearOnCheckSelected() => onCheckInteractable = null;

    public void SetScrollToTop() => ScrollToTop();

    public void RefreshScroll(int nCount) => recyclingList.RefreshByDataCount(nCount);

    public void RefreshScroll() => RefreshItems();

    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        base.ClickItem(idx, isEnable: true, titem: null);
        if (titem is not { id: not 0 })
            return;
        selectID = titem.id;
        int change = SetMultiSelectID(titem.id, doRefreshTarget: false);
        onSelect?.Invoke(titem.id, change > 0);
        Refresh();
    }

    public override void CellCallback(Panel_Items_Cell_2 cell, int index)
    {
        base.CellCallback(cell, index);
        if (cell.titem is { } item)
            cell.GetThumb().SetChecked(onCheck?.Invoke(item.id) == true);
    }

    /// <summary>Forgets what was selected and has gone.</summary>
    protected override List<TItem> ListItems(MyPlayer player)
    {
        List<TItem> listed = [.. items ?? []];
        if (items == null || (selectID > 0 && IsGone(selectID)))
            selectID = 0;
        _multiSelectedIDs.RemoveAll(IsGone);
        return listed;

        bool IsGone(long id) => !listed.Exists(item => item.id == id);
    }

    protected override int CountCells(MyPlayer player) => Math.Max(ShowCapacity(player, ItemIDs.GAME_BAG), Shown.Count);

    protected override ItemCellOptions OptionsFor(TItem item) => base.OptionsFor(item) with
    {
        Selected = isMultiSelectionOn
            ? _multiSelectedIDs.Contains(item.id) && _multiSelectedIDs.Count <= maxSelections
            : item.id == selectID,
        Disable = onDisable?.Invoke(item.id) == true,
    };

    protected override void OnCreated()
    {
        // The counter shows the main bag, and so its plus has to extend that.
        _bagItemID = ItemIDs.GAME_BAG;
        base.OnCreated();
    }
}
