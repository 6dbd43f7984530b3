using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Who may wear what, where it goes and what it replaces. The client predicts with it, and the server decides.</summary>
public static class EquipRule
{
    static readonly WornSlot Weapon = WornSlot.Of(ResourceItemType.WEAPON)[0], Shield = WornSlot.Of(ResourceItemType.SHIELD)[0];

    /// <summary>Above 0 when the first item is the stronger; null when that cannot be told.</summary>
    public delegate int? Comparer(TItem first, TItem second);

    /// <summary>The status for the first demand of the item that the character does not meet.</summary>
    public static int CheckWearer(TPlayerPublic wearer, ResourceItem kind) =>
        !FitsGender(wearer, kind) ? NOT_ITEM_MATCH_GENDER
        : !FitsJob(wearer, kind) ? NOT_ITEM_MATCH_JOB
        : wearer.jobLevel < kind.jobLevel ? NOT_MATCHED_JOB_LEVEL
        : wearer.level < kind.minLevel ? NOT_ENOUGH_LEVEL
        : SUCCESS;

    public static bool FitsGender(TPlayerPublic wearer, ResourceItem kind) => (kind.gender ?? wearer.gender) == wearer.gender;

    public static bool FitsJob(TPlayerPublic wearer, ResourceItem kind) => kind.job < 1 || kind.job == wearer.job;

    /// <summary>Whether the character is strong, deft and clever enough for the item.</summary>
    public static bool HasStatsFor(TPlayer wearer, ResourceItem kind)
    {
        var own = wearer.@private ?? new();
        return own.stat_str >= kind.minStr && own.stat_dex >= kind.minDex && own.stat_int >= kind.minInt;
    }

    /// <summary>Whether the weapon leaves no hand for a shield.</summary>
    public static bool TakesBothHands(ResourceItem? weapon) =>
        weapon != null && (weapon.ContainsTag(ResourceTag.SPEAR) || weapon.ContainsTag(ResourceTag.TWO_HANDED));

    public static bool HoldsTwoHanded(TUnitClothes clothes) => TakesBothHands(Weapon.Get(clothes).GetData());

    /// <summary>A shield needs a hand that the weapon leaves free.</summary>
    public static bool HasHandFor(ResourceItem kind, TUnitClothes clothes) =>
        !ItemRule.IsShield(kind) || !HoldsTwoHanded(clothes);

    /// <summary>
    /// Two pieces of one type differ by the combat power that each gives alone; any piece beats what is no equipment.
    /// </summary>
    public static int? Compare(TItem? first, TItem? second, StatSources sources)
    {
        var one = first.GetData();
        var other = second.GetData();
        bool isOtherEquipment = other != null && ItemRule.IsEquipment(other);
        if (first == null || (one != null && !ItemRule.IsEquipment(one)))
            return isOtherEquipment ? -1 : null;
        if (one == null || (second != null && other == null))
            return null;
        if (!isOtherEquipment)
            return 1;
        return one.type == other!.type ? PowerAlone(first) - PowerAlone(second!) : null;

        int PowerAlone(TItem item)
        {
            var clothes = new TUnitClothes { equip_slot = new(), avatar_slot = new() };
            WornSlot.Of(one.type)[0].Set(clothes, item);
            return (int)MathF.Round(StatRule.calculate(clothes, sources)[(int)Stat.TOTAL_ATTACK_POWER], MidpointRounding.ToEven);
        }
    }

    /// <summary>Where an item of the type goes. Of two slots it is the free one, or else the weaker piece's.</summary>
    public static WornSlot? SlotFor(TUnitClothes clothes, ResourceItemType type, Comparer compare) => WornSlot.Of(type) switch
    {
        [var only] => only,
        [var first, var second] =>
            first.Get(clothes) is not { } one || (second.Get(clothes) is { } other && compare(one, other) <= 0) ? first : second,
        _ => null,
    };

    /// <summary>A weapon for both hands takes the shield off. What is worn already keeps its slot.</summary>
    public static void PutOn(TUnitClothes clothes, TItem item, Comparer compare)
    {
        if (item.GetData() is not { } kind)
            return;
        var own = item.id > 0 ? WornSlot.Holding(WornSlot.Of(kind.type), clothes, item.id) : null;
        (own ?? SlotFor(clothes, kind.type, compare))?.Set(clothes, item);
        if (ItemRule.IsWeapon(kind) && HoldsTwoHanded(clothes))
            Shield.Set(clothes, null);
    }

    /// <summary>Puts into the clothes every piece that the wearer may wear and that beats the one in its slot.</summary>
    public static void ChooseBest(TUnitClothes clothes, IEnumerable<TItem> items, TPlayer wearer, Comparer compare)
    {
        foreach (var item in items)
        {
            if (item.GetData() is not { } kind || !ItemRule.IsEquipment(kind) || ItemRule.IsCoupleRing(kind)
                || CheckWearer(wearer.@public ?? new(), kind) != SUCCESS || !HasStatsFor(wearer, kind)
                || WornSlot.Holding(WornSlot.Equipment, clothes, item.id) != null)
                continue;
            var slot = SlotFor(clothes, kind.type, compare)!;
            if (slot.Get(clothes) is not { } worn || compare(item, worn) > 0)
                slot.Set(clothes, item);
        }
    }

    /// <summary>The ids of what has to be put on to get from one set of equipment to another.</summary>
    public static List<long> GetNewPieces(TUnitClothes worn, TUnitClothes wanted) =>
    [
        .. WornSlot.Equipment.Where(slot => slot != Shield || !HoldsTwoHanded(wanted))
            .Select(slot => slot.Get(wanted)).OfType<TItem>()
            .Select(item => item.id).Where(id => WornSlot.Holding(WornSlot.Equipment, worn, id) == null),
    ];
}
