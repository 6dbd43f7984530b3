namespace Orvane.Practice;

// The bags. A worn item lies in its bag, and its slot in the clothes holds that same object.
sealed partial class Character
{
    public IEnumerable<TPlayerGameBag> Bags =>
        new[] { Record.gameBag, Record.avatarBag, Record.cabinetBag, State<Storage>().Bag }.OfType<TPlayerGameBag>();

    /// <summary>Equipment and costumes.</summary>
    public IEnumerable<TItem> Worn => WornSlot.All.Select(slot => slot.Get(Record.clothes!)).OfType<TItem>();

    /// <summary>Null for a number that is no bag.</summary>
    public TPlayerGameBag? Bag(int bagID) => Bags.FirstOrDefault(bag => bag.bag_id == bagID);

    public TPlayerGameBag BagFor(ResourceItem kind) =>
        Bag(kind.type is ResourceItemType.TICKET or ResourceItemType.FAME_TICKET
            ? ItemIDs.CABINET_BAG
            : ItemRule.GetBagID(kind))!;

    public TItem? ItemOf(long itemID, int bagID = ItemIDs.GAME_BAG) => Bag(bagID)?.items.Find(item => item.id == itemID);

    public bool Wears(TItem item) => Worn.Any(worn => worn.id == item.id);

    /// <summary>Of a worn slot only the id counts: it gets the bag's item of that id, or is emptied when there is none.</summary>
    public void LinkWornItems()
    {
        foreach (var slot in WornSlot.All)
        {
            if (slot.Get(Record.clothes!) is { } worn)
                slot.Set(Record.clothes!, ItemOf(worn.id) ?? ItemOf(worn.id, ItemIDs.AVATAR_BAG));
        }
    }
}
