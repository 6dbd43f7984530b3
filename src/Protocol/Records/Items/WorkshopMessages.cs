/*
 * Defines the crafting slot and the messages around it, together with direct crafting, enchanting,
 * breaking down and fusing items. CraftsUpdated brings slots without being a request, while
 * CancelCraft names one slot and gets only a status back. The requests that make or alter one item
 * return it in their Result as a TItem, which is null if it is absent.
 */
namespace Orvane.Wire;

/// <summary>Some crafting slots changed.</summary>
[ProtoContract]
public sealed class CraftsUpdated : Extensible
{
    /// <summary>
    /// Match entries by slot_id, not by their place, since the list may hold only some slots: a
    /// lone entry for slot 3 sits at index 0.
    /// </summary>
    [ProtoMember(1)] public List<TCraftSlot> crafts { get; } = [];
}

/// <summary>A crafting slot and the work in it.</summary>
[ProtoContract]
public sealed class TCraftSlot : Extensible
{
    [ProtoMember(1)] public int slot_id { get; set; }
    [ProtoMember(2)] public int craft_id { get; set; }
    [ProtoMember(3)] public int count { get; set; }
    [ProtoMember(4)] public int add_percent { get; set; }
    /// <summary>
    /// Test for the listed codes rather than for a range; 100 is the code for done, not the end of
    /// a count that climbs from 1.
    /// </summary>
    [ProtoMember(5)] public int state { get; set; } // 0 empty, 1 at work, 100 done
    [ProtoMember(6)] public int now_cost { get; set; }
    /// <summary>
    /// Milliseconds, while TItem.until_at counts seconds, so the two cannot be compared without
    /// scaling by 1000.
    /// </summary>
    [ProtoMember(7)] public long until_at { get; set; } // Unix milliseconds
    [ProtoMember(8)] public long slot_until_at { get; set; } // Unix milliseconds
}

/// <summary>Crafts directly from materials.</summary>
[ProtoContract]
public sealed class CraftItem : Extensible, IRequest<CraftItem.Result>
{
    /// <summary>
    /// Carries whole TItem records, where StartCraft sends only ids in TCraftMaterial. New members
    /// of TItem therefore travel in this request too.
    /// </summary>
    [ProtoMember(1)] public List<TItem> materials { get; } = [];
    [ProtoMember(2)] public int bagIdx { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TItem? item { get; set; }
    }
}

/// <summary>Stops the work in a crafting slot.</summary>
[ProtoContract]
public sealed class CancelCraft : Extensible, IRequest<CancelCraft.Result>
{
    [ProtoMember(1)] public int slotID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Enchants an item with a scroll.</summary>
[ProtoContract]
public sealed class EnchantItem : Extensible, IRequest<EnchantItem.Result>
{
    [ProtoMember(1)] public long titem_id { get; set; }
    [ProtoMember(2)] public int fix_flag { get; set; }
    [ProtoMember(3)] public int scroll_data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public TItem? item { get; set; }
    }
}

/// <summary>Breaks items down into materials.</summary>
[ProtoContract]
public sealed class DecomposeGameItem : Extensible, IRequest<DecomposeGameItem.Result>
{
    [ProtoMember(1)] public List<TDecomposeItem> items { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        /// <summary>
        /// The reply only gives a status; the materials gained are not in it, so the caller cannot
        /// read them from here.
        /// </summary>
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>An item to break down.</summary>
[ProtoContract]
public sealed class TDecomposeItem : Extensible
{
    [ProtoMember(1)] public int bag_id { get; set; }
    [ProtoMember(2)] public long item_id { get; set; }
    [ProtoMember(3)] public int count { get; set; }
}

/// <summary>Fuses costume items into a new one.</summary>
[ProtoContract]
public sealed class ComposeAvatarItem : Extensible, IRequest<ComposeAvatarItem.Result>
{
    [ProtoMember(1)] public bool use_ticket { get; set; }
    [ProtoMember(2)] public List<long> item_ids { get; } = [];

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public TItem? item { get; set; }
    }
}

/// <summary>Rolls a new option for a costume slot.</summary>
[ProtoContract]
public sealed class ChangeAvatarOption : Extensible, IRequest<ChangeAvatarOption.Result>
{
    /// <summary>
    /// Slot 0 is left off the wire and reads back as 0, so a forgotten index looks like a choice of
    /// slot 0.
    /// </summary>
    [ProtoMember(1)] public int slot_index { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(2)] public int option_id { get; set; }
    }
}
