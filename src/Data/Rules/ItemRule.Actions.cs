/*
 * Judges what may be done with an item, from sealing and trading to improving, decomposing and
 * selling, without changing it. Enchanting, promoting and upgrading share the conditions of
 * CanCommonApply. Selling, decomposing and use as repair material share IsSpare, which also asks
 * the player whether the item is worn. Tags in the resource data then forbid single actions.
 */
using System.Diagnostics.CodeAnalysis;
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// What can be done with an item.
public static partial class ItemRule
{
    /// <summary>
    /// Keyed by grade. A grade that is not listed has no paper, which GetSealPaperDataId reports as
    /// -1.
    /// </summary>
    public static readonly IReadOnlyDictionary<int, int> SEAL_ITEM_BY_GRADE = new Dictionary<int, int>
    {
        [0] = ItemIDs.ITEM_SEAL_PAPER_NORMAL,
        [1] = ItemIDs.ITEM_SEAL_PAPER_NORMAL,
        [2] = ItemIDs.ITEM_SEAL_PAPER_NORMAL,
        [3] = ItemIDs.ITEM_SEAL_PAPER_LEGENDARY,
        [4] = ItemIDs.ITEM_SEAL_PAPER_LEGENDARY,
    };

    /// <summary>Equipment can be traded if it is sealed or can still be.</summary>
    public static bool CanTrade([NotNullWhen(true)] TItem? item) =>
        item.GetData() is { canTrade: true } data && (IsEquippable(data.type) ? CanSeal(item) : item!.tradable);

    /// <summary>
    /// A sealed item passes even with no seals left, so true does not mean that another seal can be
    /// applied; CanTrade relies on this.
    /// </summary>
    public static bool CanSeal([NotNullWhen(true)] TItem? item) => item is { @sealed: true } or { seal_available_count: > 0 }
        && item.GetData() is { canTrade: true } data && IsEquippable(data.type);

    /// <summary>
    /// Stricter than CanTrade: equipment must be sealed already, not merely sealable.
    /// </summary>
    public static bool CanRegisterForExchange([NotNullWhen(true)] TItem? item) =>
        item != null && item.GetData() is { canTrade: true } data && (IsEquippable(data.type) ? item.@sealed : item.tradable);

    /// <summary>
    /// The root is rounded up. With a coefficient of 10, a power of 250 needs 5 papers, and 260
    /// gives about 5.1 and needs 6.
    /// </summary>
    public static int GetSealPaperCount(ResourceItem data) =>
        (int)MathF.Ceiling(MathF.Sqrt((float)data.itemPower / GameData.ITEM.ITEM_SEAL_COEFFICIENT));

    /// <summary>-1 when no paper seals it.</summary>
    public static int GetSealPaperDataId(long dataId) => ResourceManager.Get().GetItemByID(dataId) switch
    {
        null => -1,
        var data when IsAvatarItem(data) => ItemIDs.ITEM_SEAL_PAPER_AVATAR,
        var data => SEAL_ITEM_BY_GRADE.GetValueOrDefault(GetGrade(data), -1),
    };

    /// <summary>
    /// The data may belong to something else than the item, as CanZodiacEnchant passes the scroll,
    /// so the item's own data is looked up separately.
    /// </summary>
    public static bool CanCommonApply([NotNullWhen(true)] TItem? item, [NotNullWhen(true)] ResourceItem? data) =>
        item is { @sealed: false, locked: false } && item.GetData() != null && data != null && !IsTimeLimitedItem(item);

    public static bool CanEnchant([NotNullWhen(true)] TItem? item, [NotNullWhen(true)] ResourceItem? data) =>
        CanCommonApply(item, data) && !data.ContainsTag(NO_ENCHANT);

    public static bool CanPromote(TItem? item, ResourceItem? data) => CanCommonApply(item, data) && !data.ContainsTag(NO_PROMOTE);

    /// <summary>
    /// Only an up_durability of exactly 0 blocks the upgrade. A grade without a listed maximum gets
    /// 0, which no level from 0 up is below.
    /// </summary>
    public static bool CanUpgrade(TItem? item, ResourceItem? data) =>
        CanCommonApply(item, data) && item.up_durability != 0
        && !data.ContainsTag(MATERIAL_UPGRADE) && !data.ContainsTag(NO_UPGRADE)
        && item.level < data.upgradeMaxLevels.GetSafe(GetGrade(item), 0) && ResourceUpgrade.Get(item) != null;

    /// <summary>
    /// CanEnchant has made sure of the item's data before it is read. A scroll for no slot gives
    /// null, which equals no item type.
    /// </summary>
    public static bool CanZodiacEnchant(TItem? item, ResourceItem? scroll) =>
        CanEnchant(item, scroll) && ZodiacSlotOf(scroll)?.Type == item.GetData()!.type;

    public static bool CanRepaiUpDurability(TItem item, ResourceItem data) => !data.ContainsTag(NO_REPAIR_UP_DURABILITY)
        && item is { up_durability_max: >= 1, @sealed: false, locked: false } && item.up_durability < item.up_durability_max;

    public static bool CanRepaiUpDurabilityMaterial(IPlayerState? player, TItem item, ResourceItem data) =>
        !data.ContainsTag(NO_REPAIR_UP_DURABILITY_MATERIAL) && IsSpare(player, item);

    /// <summary>
    /// The maximum is raised to at least 1, so that a setting of 0 does not make an item of level 0
    /// count as fully upgraded.
    /// </summary>
    public static bool IsItemMaxLevel(ResourceItem? data, int level, int grade) =>
        level >= Math.Max(1, GameData.ITEM.UPGRADE_MAX_LEVEL);

    /// <summary>
    /// Asks for a fully upgraded item with grades left to climb; locks and seals are tested in
    /// CanPromote, not here.
    /// </summary>
    public static bool CanPromoteItem(TItem? item) => item.GetData() is { } data && !data.ContainsTag(NO_PROMOTE)
        && data.minGrade < data.maxGrade && IsItemMaxLevel(data, item!.level, data.minGrade);

    public static List<long> GetHasCanPromoteItemIDs(IEnumerable<TItem> items) =>
        [.. items.Where(CanPromoteItem).Select(item => item.id)];

    /// <summary>
    /// The result must itself be a known item, so an entry that leads to nothing does not count.
    /// </summary>
    public static bool IsDecomposable(IPlayerState? player, [NotNullWhen(true)] TItem? item) =>
        item != null && item.GetData() is { } data && !data.ContainsTag(NO_DECOMPOSE)
        && ResourceDecompose.Get(data.decomposeID)?.GetData(item) is { } result
        && ResourceManager.Get().GetItemByID(result.id) != null && IsSpare(player, item);

    /// <summary>
    /// Without a player, the tests for worn items and chosen potions hold nothing back, because
    /// null is not true.
    /// </summary>
    public static bool IsSellable(IPlayerState? player, [NotNullWhen(true)] TItem? item) =>
        item != null && item.GetData() is { sellPrice: > 0 } data && !data.ContainsTag(NO_SALE)
        && IsSpare(player, item) && !IsTimeLimitedItem(item) && !(IsPotion(data) && player?.IsChosenPotion(data.id) == true);

    /// <summary>Neither locked, sealed nor worn.</summary>
    static bool IsSpare(IPlayerState? player, TItem item) =>
        item is { locked: false, @sealed: false } && player?.Wears(item) != true;
}
