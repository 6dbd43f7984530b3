/*
 * Tells by its tags what a scroll does and which equipment it suits, finds the scroll that an
 * upgrade or promotion takes, and works out costs and whether a player can pay. The GetEnchantType
 * overloads for an id and for an owned item look up the resource and pass it to the one that reads
 * the tags. A zodiac scroll is read further through Guardians and ZodiacSlots. Where nothing fits,
 * the lookups answer with UNKNOWN, an empty text, 0 or null instead of throwing.
 */
using static Orvane.Formats.ResourceTag;

namespace Orvane;

// The scrolls that improve an item, and what things cost.
public static partial class ItemRule
{
    /// <summary>
    /// The order decides when a scroll bears several of these tags: the first match wins, so
    /// ENCHANT_NORMAL goes before ENCHANT_ZODIAC.
    /// </summary>
    static readonly (ResourceTag Tag, EnchantType Type)[] EnchantTypes =
    [
        (ENCHANT_NORMAL, EnchantType.NORMAL), (ENCHANT_PREMIUM, EnchantType.PREMIUM),
        (ENCHANT_SPECIAL, EnchantType.YELLOWDRAGON), (ENCHANT_ZODIAC, EnchantType.ZODIAC),
    ];

    /// <summary>The tags of the guardians' scrolls, in the order of the base options that they change.</summary>
    internal static readonly ResourceTag[] Guardians =
        [ENCHANT_REDBIRD, ENCHANT_WHITETIGER, ENCHANT_BLUEDRAGON, ENCHANT_BLACKTURTLE];

    /// <summary>
    /// CanZodiacEnchant compares the type found here with the item's, so equipment missing from
    /// this table cannot take a zodiac scroll. The first tag that the scroll bears decides.
    /// </summary>
    static readonly ZodiacSlot[] ZodiacSlots =
    [
        new(ENCHANT_WEAPON, ResourceItemType.WEAPON), new(ENCHANT_SHIRT, ResourceItemType.SHIRT),
        new(ENCHANT_HAT, ResourceItemType.HAT), new(ENCHANT_SHOES, ResourceItemType.SHOES),
        new(ENCHANT_SHIELD, ResourceItemType.SHIELD), new(ENCHANT_CAPE, ResourceItemType.CAPE),
        new(ENCHANT_RING, ResourceItemType.RING), new(ENCHANT_NECKLACE, ResourceItemType.NECKLACE),
        new(ENCHANT_SUB_ACC, ResourceItemType.SUB_ACC), new(ENCHANT_CLAN_SUB_ACC, ResourceItemType.CLAN_SUB_ACC),
        new(ENCHANT_COUPLE_RING, ResourceItemType.COUPLE_RING),
    ];

    /// <summary>
    /// A null scroll matches no tag, because null is not true, and ends as UNKNOWN.
    /// </summary>
    public static EnchantType GetEnchantType(ResourceItem? scroll) =>
        EnchantTypes.Where(kind => scroll?.ContainsTag(kind.Tag) == true).Select(kind => kind.Type)
            .FirstOrDefault(EnchantType.UNKNOWN);

    public static EnchantType GetEnchantType(long scrollDataId) =>
        GetEnchantType(ResourceManager.Get().GetItemByID(scrollDataId));

    public static EnchantType GetEnchantType(TItem? scroll) => GetEnchantType(scroll.GetData());

    /// <summary>The guardian of a zodiac scroll.</summary>
    public static string GetZodiacEnchantString(ResourceItem scroll) =>
        scroll.ContainsTag(ENCHANT_ZODIAC) && Array.FindIndex(Guardians, scroll.ContainsTag) is >= 0 and var index
            ? $"Item_Enchant_{index}".L()
            : "";

    /// <summary>The kind of equipment that a zodiac scroll is for.</summary>
    public static string GetClothesZodiacEnchantString(ResourceItem scroll) => ZodiacSlotOf(scroll)?.Tag switch
    {
        null => "",
        ENCHANT_COUPLE_RING => "ENCHANT_COUPLERING".L(),
        var tag => $"{tag}".L(),
    };

    /// <summary>0 when there is none.</summary>
    public static int GetUpgradeScrollIDbyLevel(ResourceItemType type, int level) => (GetEquipType(type) switch
    {
        ItemEquipType.WEAPON => GameData.ITEM.UPGRADE_SCROLL_ID_BY_LEVEL_WEAPON,
        ItemEquipType.ARMOR => GameData.ITEM.UPGRADE_SCROLL_ID_BY_LEVEL_ARMOR,
        ItemEquipType.ACCESSORY when IsSubAcc(type) => GameData.ITEM.UPGRADE_SCROLL_ID_BY_LEVEL_SUBACCESSORY,
        ItemEquipType.ACCESSORY => GameData.ITEM.UPGRADE_SCROLL_ID_BY_LEVEL_ACCESSORY,
        _ => [],
    }).GetSafe(level, 0);

    /// <summary>0 when there is none.</summary>
    public static int GetPromoteScrollID(ResourceItemType type, int grade) => (GetEquipType(type) switch
    {
        ItemEquipType.WEAPON => GameData.Get().GetIntArray("Item_Promote_Scroll_ID_By_Grade_Weapon"),
        ItemEquipType.ARMOR => GameData.Get().GetIntArray("Item_Promote_Scroll_ID_By_Grade_Armor"),
        ItemEquipType.ACCESSORY => GameData.Get().GetIntArray("Item_Promote_Scroll_ID_By_Grade_Accessory"),
        _ => [],
    }).GetSafe(grade, 0);

    /// <summary>
    /// Dividing by 3f keeps the fraction until the end: a power of 50 at a cost of 1 gives 16.67
    /// and so 17, where whole division would give 16.
    /// </summary>
    public static int GetUpgradeGold(float cost, int itemPower) => Rounded(itemPower / 3f * cost);

    /// <summary>
    /// The count grows by its own amount for every 30 of power. A power of 45 and a count of 1 give
    /// 2.5, which becomes 3. Max keeps a small count, such as 0.2 at no power, from making the
    /// upgrade free.
    /// </summary>
    public static int GetUpgradeCostCount(float count, int itemPower) => Math.Max(1, Rounded((itemPower / 30f + 1) * count));

    /// <summary>The status of buying it. A price in rubies is the only one that counts.</summary>
    public static int CanPay(IPlayerState? player, ResourceItem data)
    {
        // A missing player or purse counts as having 0 of both currencies, so whatever has a price
        // is refused and an item without one still succeeds. Owning exactly the price is enough.
        var purse = player?.Record.currency;
        if (data.cashMoneyPrice > 0)
            return (purse?.ruby ?? 0) < data.cashMoneyPrice ? StatusCode.NOT_ENOUGH_CASH_MONEY : StatusCode.SUCCESS_NOTHING;
        return data.gameMoneyPrice > 0 && (purse?.gold ?? 0) < data.gameMoneyPrice
            ? StatusCode.NOT_ENOUGH_GAME_MONEY
            : StatusCode.SUCCESS_NOTHING;
    }

    public static string GetItemBuyLimitStr(
        ShopItemBuyLimit.Type limitType, ShopItemBuyLimit.ResetType resetType,
        string hexColorStr, int havingCount, int limitCount)
    {
        // Translated first, because the texts for a world or character limit take it as their
        // argument; other limits show it alone.
        string limit = (resetType switch
        {
            ShopItemBuyLimit.ResetType.MONTHLY => "PerMonthly",
            ShopItemBuyLimit.ResetType.WEEKLY => "PerWeekly",
            ShopItemBuyLimit.ResetType.DAILY => "PerDaily",
            _ => "BuyLimit",
        }).L();
        string words = limitType switch
        {
            ShopItemBuyLimit.Type.WORLD => "PerWorld".L(limit),
            ShopItemBuyLimit.Type.CHARACTER => "PerCharacter".L(limit),
            _ => limit,
        };
        // Only the count already reached is coloured; 3 of 10 ends in 3/10 with the 3 in the given
        // colour.
        return $"{words} <color={hexColorStr}>{havingCount}</color>/{limitCount}";
    }

    /// <summary>
    /// MathF.Round would by default take a half to the even neighbour, making 2.5 into 2; here it
    /// becomes 3.
    /// </summary>
    static int Rounded(float value) => (int)MathF.Round(value, MidpointRounding.AwayFromZero);

    /// <summary>
    /// An equipment tag counts only beside ENCHANT_ZODIAC. Null stands both for another kind of
    /// scroll and for a zodiac scroll without a listed slot, and callers treat the two alike.
    /// </summary>
    static ZodiacSlot? ZodiacSlotOf(ResourceItem scroll) =>
        scroll.ContainsTag(ENCHANT_ZODIAC) ? Array.Find(ZodiacSlots, slot => scroll.ContainsTag(slot.Tag)) : null;

    sealed record ZodiacSlot(ResourceTag Tag, ResourceItemType Type);
}
