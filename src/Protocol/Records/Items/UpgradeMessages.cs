/*
 * Defines the messages for upgrading, promoting and repairing items, and for starting and
 * collecting recipe work. Requests name an item by id, and those that alter one item's level,
 * grade or upgrade durability return it as a TItem for the caller to take over. Crafting goes
 * through slots: StartCraft begins a recipe, GetCrafts or ReqCraftLoad lists the slots as
 * TCraftSlot, and GetCraftReward collects by slot_id.
 */
namespace Orvane.Wire;

/// <summary>Tries to raise an item's level.</summary>
[ProtoContract]
public sealed class UpgradeItem : Extensible, IRequest<UpgradeItem.Result>
{
    [ProtoMember(1)] public long item_id { get; set; }
    [ProtoMember(2)] public long use_add_percent_id { get; set; }
    [ProtoMember(3)] public bool use_accelerator { get; set; }
    [ProtoMember(4)] public bool use_stabilizer { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        /// <summary>
        /// Null if the reply carries no item, so check it before replacing the copy at hand.
        /// </summary>
        [ProtoMember(3)] public TItem? item { get; set; }
    }
}

/// <summary>Tries to raise an item's grade.</summary>
[ProtoContract]
public sealed class PromoteItem : Extensible, IRequest<PromoteItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    /// <summary>
    /// The kind of scroll, not one stack of it, while itemID above points at one particular item.
    /// </summary>
    [ProtoMember(2)] public long scrollDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TItem? item { get; set; }
    }
}

/// <summary>Spends materials to restore an item's upgrade durability.</summary>
[ProtoContract]
public sealed class RepairUpDurability : Extensible, IRequest<RepairUpDurability.Result>
{
    [ProtoMember(1)] public long repairItemID { get; set; }
    /// <summary>
    /// The wire keeps order and repeats: an id added twice arrives twice, so the caller must see to
    /// it that a material is listed as often as intended.
    /// </summary>
    [ProtoMember(2)] public List<long> repairMatIDs { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TItem? resultItem { get; set; }
    }
}

/// <summary>Repairs one item or many.</summary>
[ProtoContract]
public sealed class RepairItem : Extensible, IRequest<RepairItem.Result>
{
    [ProtoMember(1)] public long itemID { get; set; }
    [ProtoMember(2)] public int npcID { get; set; }
    [ProtoMember(3)] public bool only_equipped { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Asks which items need repair, and the prices.</summary>
[ProtoContract]
public sealed class GetRepairItems : Extensible, IRequest<GetRepairItems.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TRepairData> items { get; } = [];
    }
}

/// <summary>A worn item and the price of its repair.</summary>
[ProtoContract]
public sealed class TRepairData : Extensible
{
    [ProtoMember(1)] public TItem? item { get; set; }
    /// <summary>
    /// IsRequired sends a price of 0 too, as the bytes 10 00, so a free repair still states its
    /// price.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public int repair_price { get; set; }
}

/// <summary>Starts work on a recipe.</summary>
[ProtoContract]
public sealed class StartCraft : Extensible, IRequest<StartCraft.Result>
{
    /// <summary>
    /// Wider than TCraftSlot.craft_id, which is an int. Comparing the two is fine, but storing this
    /// one there needs a cast, and a value above 2,147,483,647 would not survive it.
    /// </summary>
    [ProtoMember(1)] public long craft_id { get; set; }
    [ProtoMember(2)] public int count { get; set; }
    [ProtoMember(3)] public long catalyst_id { get; set; }
    [ProtoMember(4)] public List<TCraftMaterial> materials { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The item chosen for one ingredient of a recipe.</summary>
[ProtoContract]
public sealed class TCraftMaterial : Extensible
{
    /// <summary>
    /// Index 0 is not written, yet it reads back as 0, so the first ingredient needs no special
    /// handling.
    /// </summary>
    [ProtoMember(1)] public int index { get; set; }
    [ProtoMember(2)] public long item_data_id { get; set; }
    [ProtoMember(3)] public long item_id { get; set; }
}

/// <summary>Collects the work of a crafting slot.</summary>
[ProtoContract]
public sealed class GetCraftReward : Extensible, IRequest<GetCraftReward.Result>
{
    [ProtoMember(1)] public int slot_id { get; set; }
    [ProtoMember(2)] public bool direct { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TCraftResult> results { get; } = [];
    }
}

/// <summary>How one piece of crafting turned out.</summary>
[ProtoContract]
public sealed class TCraftResult : Extensible
{
    /// <summary>
    /// The listed codes start at 1, so a 0 here means that the field did not arrive or was never
    /// set, not that the work failed.
    /// </summary>
    [ProtoMember(1)] public int type { get; set; } // 1 failed, 2 succeeded, 3 excelled
    [ProtoMember(2)] public TItem? item { get; set; }
}

/// <summary>Asks for the crafting slots.</summary>
[ProtoContract]
public sealed class GetCrafts : Extensible, IRequest<GetCrafts.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public List<TCraftSlot> slots { get; } = [];
    }
}

/// <summary>Asks for the crafting slots after the login.</summary>
[ProtoContract]
public sealed class ReqCraftLoad : Extensible, IRequest<ReqCraftLoad.Result>
{
    /// <summary>
    /// Has no status, unlike the reply to GetCrafts, which carries the same kind of slots. Code
    /// that handles replies through IHasStatus cannot treat this one that way.
    /// </summary>
    [ProtoContract]
    public sealed class Result : Extensible
    {
        [ProtoMember(1)] public List<TCraftSlot> craftSlots { get; } = [];
    }
}
