namespace Orvane;

// The bags, what is in them, and which items the player has not looked at yet. A bag's id is the data id of the bag as an item.
public sealed partial class MyPlayer
{
    readonly Dictionary<long, TPlayerGameBag> _bags = [];

    public HashSet<long> gs_newBagItemIDs { get; set; } = [];

    public int TeleportTicketCount => this.CountHeld(ItemIDs.TELEPORT_TICKET);

    /// <summary>A bag that the server has not sent is empty and has no room.</summary>
    public TPlayerGameBag GetBag(int bagID) => _bags.ComputeIfAbsent(bagID, static _ => new());

    /// <summary>The live list, until the next record that brings this bag.</summary>
    public List<TItem> GetBagItems(int bagID) => GetBag(bagID).items;

    public int GetBagCapacity(int bagID) => GetBag(bagID).capacity;

    public int GetBagLevel(int bagID) => GetBag(bagID).level;

    /// <summary>Negative for a bag that holds more than it should.</summary>
    public int GetBagLeftCapacity(int bagID) => GetBagCapacity(bagID) - GetBagItems(bagID).Count;

    public bool HasBagItem(int bagID, long id) => GetBagItem(bagID, id) != null;

    public bool HasBagItemByDataID(int bagID, long dataID) =>
        bagID > 0 && GetBagItems(bagID).FindBy(dataID, static item => item.data_id) != null;

    public TItem? GetBagItem(int bagID, long id) =>
        bagID < 1 || id < 1 ? null : GetBagItems(bagID).FindBy(id, static item => item.id);

    public List<TItem> GetBagItemsByDataID(int bagID, long dataID) =>
        bagID < 1 || dataID < 1 ? [] : GetBagItems(bagID).FindAll(item => item.data_id == dataID);

    /// <returns>Null for an id below 1.</returns>
    public IReadOnlyList<TItem>? GetBagItemsByDataID(int bagID, long dataID, Predicate<TItem>? filter) =>
        bagID < 1 || dataID < 1 ? null : GetBagItemsByDataID(bagID, dataID).FindAll(filter ?? (_ => true));

    /// <summary>The stack to use first: one that cannot be traded, so that those of value are kept.</summary>
    public TItem? GetBagItemByDataID(int bagID, long dataID, bool withSealed)
    {
        var stacks = GetBagItemsByDataID(bagID, dataID);
        return stacks.Find(item => !item.tradable) ?? stacks.Find(item => withSealed || !item.@sealed);
    }

    public List<TItem> GetBagItemsByTag(int bagID, ResourceTag tag) =>
        bagID < 1 || tag == ResourceTag.UNKNOWN
            ? []
            : GetBagItems(bagID).FindAll(item => item.GetData()?.ContainsTag(tag) == true);

    public int GetCountBagItemsByTag(int bagID, ResourceTag tag) => GetBagItemsByTag(bagID, tag).Sum(item => item.count);

    /// <param name="checkUntilAt">Leaves out the stacks whose time has run out.</param>
    public int GetCountBagItemsByDataID(int bagID, long dataID, bool withEquiped, bool checkUntilAt)
    {
        long count = 0L;
        foreach (var item in GetBagItems(bagID))
        {
            if (item.data_id == dataID && (withEquiped || !IsEquipped(item.id))
                && !(checkUntilAt && ItemRule.IsExpired(item, GameTime.Get().NowSeconds)))
                count += item.count;
        }
        return int.CreateSaturating(count);
    }

    public bool IsEmpthyBagItemsByDataID(int bagID, long dataID, bool withEquiped, bool checkUntilAt) =>
        GetCountBagItemsByDataID(bagID, dataID, withEquiped, checkUntilAt) < 1;

    public List<TItem> SelectItemFromBag(uint categoryOption, uint gradeOption, ItemRule.ITEMFILTER eFilter, bool bTradable) =>
        ItemRule.SelectItemFilter(GetBagItems(ItemIDs.GAME_BAG), categoryOption, gradeOption, eFilter, bTradable);

    public void UpdateBag(long bagID, TPlayerGameBag? bag)
    {
        if (bag != null)
            _bags[bagID] = bag;
    }

    public void UpdateBagStat(int bagID, int level, int capacity)
    {
        var bag = GetBag(bagID);
        bag.level = level;
        bag.capacity = capacity;
        Publish(GameEventType.MY_BAG_CAPACITY_UPDATED, bagID);
    }

    /// <summary>Adds or replaces one item. A count of 0 removes it, and the record handed in loses its id.</summary>
    /// <returns>Whether the bag has changed.</returns>
    public bool UpdateBagItem(int bagID, TItem? item)
    {
        if (item is not { id: > 0 and var id })
            return false;
        var items = GetBagItems(bagID);
        var stored = items.FindBy(id, static held => held.id);
        var changed = item.count > 0 ? item : stored;
        if (bagID != ItemIDs.STORAGE)
            Mark(item, stored);
        if (item.count > 0)
        {
            items.ReplaceOrAdd(item, static held => held.id);
        }
        else if (stored != null)
        {
            items.Remove(stored);
            item.id = 0;
        }
        items.RemoveAll(static held => held.id < 1);
        CheckHasNewExtraSkill();
        if (changed != null)
            Shell.DispatchEvent(GameEvent.Get(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED, bagID, id, changed.data_id));
        return changed != null;
    }

    /// <summary>Puts an item from a reply into the bag, unless the server has taken it out meanwhile.</summary>
    public void ReturnToBag(TItem item)
    {
        if (GetBagItem(ItemIDs.GAME_BAG, item.id) is not { } before)
            return;
        if (!ItemRule.CanPromoteItem(item))
            Popup_Advance.RemoveCanPromoteItem(item.id);
        else if (!ItemRule.CanPromoteItem(before))
            Popup_Advance.AddCanPromoteItem(item.id);
        AddNewBagItemID(item.id);
        UpdateBagItem(ItemIDs.GAME_BAG, item);
    }

    public bool IsNewBagItemID(long id) => gs_newBagItemIDs.Contains(id);

    public void AddNewBagItemID(long id) => gs_newBagItemIDs.Add(id);

    public bool RemoveNewItemID(long id) => gs_newBagItemIDs.Remove(id);

    // These two make a new set, because the ids may be a walk over the old one.
    public void AddNewItemIDs(IEnumerable<long>? ids) =>
        gs_newBagItemIDs = ids == null ? gs_newBagItemIDs : [.. gs_newBagItemIDs, .. ids];

    public void RemoveNewItemIDs(IEnumerable<long>? ids) =>
        gs_newBagItemIDs = ids == null ? gs_newBagItemIDs : [.. gs_newBagItemIDs.Except(ids)];

    public void ClearNewItemIDs() => gs_newBagItemIDs.Clear();

    /// <summary>Notes what is new in a bag or can be promoted there. What lies in the storage is neither.</summary>
    void Mark(TItem item, TItem? stored)
    {
        if (item.count > (stored?.count ?? 0))
            AddNewBagItemID(item.id);
        if (item.count > 0 && stored == null && ItemRule.CanPromoteItem(item))
            Popup_Advance.AddCanPromoteItem(item.id);
        if (item.count < 1 && stored != null)
        {
            RemoveNewItemID(item.id);
            Popup_Advance.RemoveCanPromoteItem(item.id);
        }
    }

    [OnPacket]
    void HandlePacket_BagUpdated(BagUpdated update) => UpdateBagStat(update.bag_id, update.level, update.capacity);

    [OnPacket]
    void HandlePacket_UpdateBagItem(UpdateBagItem update) => UpdateBagItem(update.bag_id, update.item);
}
