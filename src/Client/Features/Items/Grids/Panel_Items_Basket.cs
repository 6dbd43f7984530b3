namespace Orvane;

/// <summary>
/// What the player has picked from the bag beside it, to sell or to take apart. An entry is a copy of its stack with the count
/// that was picked, and a tap takes it out again.
/// </summary>
public sealed class Panel_Items_Basket : Panel_Items_Bag_Simple
{
    public readonly List<TItem> items = [];

    /// <summary>After the entries have changed.</summary>
    public Action? changed;

    public bool IsFull => items.Count >= customPageCount;

    public bool Holds(long itemID) => items.Exists(entry => entry.id == itemID);

    public void Add(TItem item, int count)
    {
        if (TryAdd(item, count))
            Announce();
    }

    /// <summary>Adds whole stacks for as long as there is room, and tells the player if none went in.</summary>
    public bool AddAll(IEnumerable<TItem> offered)
    {
        var fresh = offered.Where(item => !Holds(item.id)).ToList();
        if (fresh is [] || IsFull)
        {
            Shell.ShowCenterLabel((fresh is [] ? "No_Item_Selected" : "Cannot_Add_More").L());
            return false;
        }
        fresh.ForEach(item => TryAdd(item, item.count));
        Announce();
        return true;
    }

    public void Clear()
    {
        items.Clear();
        Announce();
    }

    public override void StartOver()
    {
        base.StartOver();
        items.Clear();
    }

    public override void ClickItem(int idx, bool isEnable, TItem? titem)
    {
        HideTooltips();
        if (items.RemoveAll(entry => entry.id == titem?.id) > 0)
            Announce();
    }

    protected override List<TItem> ListItems(MyPlayer player) => [.. items];

    protected override ItemCellOptions OptionsFor(TItem item) =>
        new() { Flag = Thumb.FlagType.TOOL_TIP, ShowPowerChange = false, NotEquip = true };

    bool TryAdd(TItem item, int count)
    {
        if (count < 1 || IsFull || Holds(item.id))
            return false;
        var entry = WireCodec.Clone(item);
        entry.count = count;
        items.Add(entry);
        return true;
    }

    /// <summary>What has left the bag by another way leaves the basket too.</summary>
    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void FollowStack(int bagID, long itemID)
    {
        int index = items.FindIndex(entry => entry.id == itemID);
        int left = MyPlayer.Get()?.GetBagItem(bagID, itemID)?.count ?? 0;
        if (index < 0 || items[index].count <= left)
            return;
        var entry = items[index];
        items.RemoveAt(index);
        if (left > 0)
        {
            // A copy, since a request under way still tells of the old one.
            entry = WireCodec.Clone(entry);
            entry.count = left;
            items.Insert(index, entry);
        }
        Announce();
    }

    void Announce()
    {
        Refresh();
        changed?.Invoke();
    }
}
