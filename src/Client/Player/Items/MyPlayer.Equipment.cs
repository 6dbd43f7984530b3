namespace Orvane;

// What the character wears. Worn items lie in their bag all the same.
public sealed partial class MyPlayer
{
    const int AvatarSlots = 6;

    readonly List<TItem> tempEquippedItems = [], tempItems = [];

    /// <summary>The chosen bonus of each costume slot; -1 for none.</summary>
    public long[] gs_avatarOptionIDs { get; set; } = new long[AvatarSlots];

    TUnitClothes? Clothes => gs_tplayer?.clothes;

    TPlayerPublic Wearer => gs_tplayer?.@public ?? new();

    public static bool EqualBagItem(TItem? findItem, TItem? bagItem) => findItem != null && findItem.id == bagItem?.id;

    public bool IsEquipped(long itemID) => WornSlot.Holding(WornSlot.Equipment, Clothes, itemID) != null;

    public bool IsEquippedAvatar(long itemID) => WornSlot.Holding(WornSlot.Costumes, Clothes, itemID) != null;

    /// <summary>As equipment or as a costume.</summary>
    public bool IsWorn(long itemID) => IsEquipped(itemID) || IsEquippedAvatar(itemID);

    /// <summary>What wearing the item would add to the combat power, in whole points; null while it cannot be told or worn.</summary>
    public float? GetPowerChange(TItem item)
    {
        const int Power = (int)Stat.TOTAL_ATTACK_POWER_ORIGIN;
        if (IsEquipped(item.id))
            return 0;
        return HasHandFor(item) && gs_tplayer?.stats?.stats is { Count: > Power } now
            && Shell.GetStatCalculatorCalcStat(item) is { Count: > Power } then
                ? MathF.Round(then[Power], MidpointRounding.ToEven) - MathF.Round(now[Power], MidpointRounding.ToEven)
                : null;
    }

    /// <summary>The bag's own entries of what is worn, in the bag's order. The list is reused; do not keep it.</summary>
    public List<TItem> GetEquippedItems()
    {
        tempEquippedItems.Clear();
        foreach (var item in GetBagItems(ItemIDs.GAME_BAG))
        {
            if (item.GetData() != null && IsEquipped(item.id))
                tempEquippedItems.Add(item);
        }
        return tempEquippedItems;
    }

    /// <summary>A worn item as it lies in its bag. Locks and wear are told for that entry only.</summary>
    public TItem? GetAsHeld(TItem? worn) =>
        worn.GetData() is { } data ? GetBagItem(ItemRule.GetBagID(data), worn!.id) ?? worn : worn;

    public TItem? GetEquippedCoupleRing() => Clothes?.equip_slot?.couple_ring;

    /// <summary>The piece that a new one of the type would replace: null while there is a free slot for it.</summary>
    public TItem? GetEquippedItemLowest(ResourceItemType type) => GetEquippedItemLowest(Clothes, type);

    public TItem? GetEquippedItemLowest(TUnitClothes? targetClothes, ResourceItemType type) =>
        targetClothes == null || !ItemRule.IsEquipment(type)
            ? null
            : EquipRule.SlotFor(targetClothes, type, CompareEquipItems)?.Get(targetClothes);

    /// <inheritdoc cref="EquipRule.Compare"/>
    public int? CompareEquipItems(TItem? titem_1, TItem? titem_2) => EquipRule.Compare(titem_1, titem_2, GetStatSources());

    public TItem? GetEquipedAvatarItem(int slot) => WornSlot.Costumes.GetSafe(slot)?.Get(Clothes);

    /// <summary>The list is reused; do not keep it.</summary>
    public List<TItem> GetEquipedAvatarItems()
    {
        tempItems.Clear();
        foreach (var slot in WornSlot.Costumes)
        {
            if (slot.Get(Clothes) is { } costume)
                tempItems.Add(costume);
        }
        return tempItems;
    }

    /// <summary>The bonus of the costumes in the cabinet. Each kind counts once.</summary>
    public EnumDictionary<Stat, float>? GetAvatarOptions()
    {
        if (gs_tplayer?.cabinetBag is not { } cabinet)
            return null;
        var sums = new EnumDictionary<Stat, float>();
        foreach (var kind in cabinet.items.Select(item => item.GetData()).OfType<ResourceItem>().Distinct())
        {
            if (!ItemRule.IsAvatarItem(kind))
                continue;
            foreach (var (stat, value) in ItemRule.GetOptions(kind, 0, kind.minGrade))
                sums[stat] = sums.GetValueOrDefault(stat) + value;
        }
        return sums;
    }

    public bool CheckGender(ResourceItem? kind) => kind != null && EquipRule.FitsGender(Wearer, kind);

    public bool CheckJob(ResourceItem? kind) => kind != null && EquipRule.FitsJob(Wearer, kind);

    public bool CanEquipItemGenderJobLevel(TItem item) =>
        item.id != 0 && item.GetData() is { } kind && EquipRule.CheckWearer(Wearer, kind) == StatusCode.SUCCESS;

    /// <summary>Whether nothing about the character forbids it.</summary>
    public bool CanWear(TItem item) => CanEquipItemGenderJobLevel(item) && CanEquipItemStats(item);

    /// <summary>False for a shield beside a weapon for both hands.</summary>
    public bool HasHandFor(TItem item) =>
        item.GetData() is { } kind && (Clothes == null || EquipRule.HasHandFor(kind, Clothes));

    public bool CanEquipItemStats(TItem item) =>
        item.id != 0 && item.GetData() is { } kind && gs_tplayer is { } own && EquipRule.HasStatsFor(own, kind);

    /// <summary>Asks to wear the best piece of the bag in every slot.</summary>
    public void AutoEquip()
    {
        if (Clothes == null || gs_tplayer is not { } wearer)
            return;
        var best = StatRule.CloneTUnitClothes(Clothes);
        ChangeEquipSlotDurability(best);
        EquipRule.ChooseBest(best, GetBagItems(ItemIDs.GAME_BAG), wearer, CompareEquipItems);
        ChangeTUnitClothes(best);
    }

    /// <summary>Wear is told for the bag's entries only. The slots get copies, since they may share their items.</summary>
    public void ChangeEquipSlotDurability(TUnitClothes clothes)
    {
        foreach (var slot in WornSlot.Equipment)
        {
            if (slot.Get(clothes) is not { } worn || GetBagItem(ItemIDs.GAME_BAG, worn.id) is not { } held)
                continue;
            var current = WireCodec.Clone(worn);
            current.durability = held.durability;
            slot.Set(clothes, current);
        }
    }

    /// <summary>Asks to wear whatever of these is not worn yet. The record changes when the server answers.</summary>
    public void ChangeTUnitClothes(TUnitClothes? newClothes)
    {
        if (newClothes == null || Clothes == null)
            return;
        if (EquipRule.GetNewPieces(Clothes, newClothes) is { Count: > 0 } ids)
            MyPlayerUnit.Get()?.EquipGameItems(ItemIDs.GAME_BAG, ids);
        else
            Shell.ShowRefusal("CenterLabel_Nothing_AutoEquip_Item".L());
    }

    void TakeAvatarOptions(GetAvatarOptionIDs.Result reply)
    {
        var ids = AcceptOrShowRefusal(reply) ? reply.option_ids : [];
        gs_avatarOptionIDs = [.. Enumerable.Range(0, AvatarSlots).Select(slot => (long)ids.GetSafe(slot, -1))];
        RefreshCachedCalcStat();
    }
}
