/*
 * Holds the item and avatar settings as typed fields, with a few methods that pick an entry by
 * slot, grade or count. GetInstance builds a new object on each call and so reads all these
 * settings again; code that needs several values or runs in a loop should keep the object it got.
 * The type of each fallback decides how a number is read, so it matters as much as the type of the
 * field.
 */
namespace Orvane;

/// <summary>The materials, limits and prices of upgrading, repairing, enchanting and sealing items, and of avatars.</summary>
public sealed class GameDataItem(GameData loader)
{
    public readonly IReadOnlyList<int> UPGRADE_SCROLL_ID_BY_LEVEL_WEAPON =
        loader.GetIntArray("Item_Upgrade_Scroll_ID_By_Level_Weapon");
    public readonly IReadOnlyList<int> UPGRADE_SCROLL_ID_BY_LEVEL_ARMOR =
        loader.GetIntArray("Item_Upgrade_Scroll_ID_By_Level_Armor");
    public readonly IReadOnlyList<int> UPGRADE_SCROLL_ID_BY_LEVEL_ACCESSORY =
        loader.GetIntArray("Item_Upgrade_Scroll_ID_By_Level_Accessory");
    public readonly IReadOnlyList<int> UPGRADE_SCROLL_ID_BY_LEVEL_SUBACCESSORY =
        loader.GetIntArray("Item_Upgrade_Scroll_ID_By_Level_SubAccessory");
    /// <summary>
    /// The L suffix makes GetScalar read a long; with a plain 0 the id would be read as an int and
    /// only then widened.
    /// </summary>
    public readonly long SHOPITEM_TICKET_RAID = loader.GetScalar("ShopItem_Ticket_Raid", 0L);
    public readonly long SHOPITEM_TICKET_CLAN_RAID = loader.GetScalar("ShopItem_Ticket_ClanRaid", 0L);
    public readonly long SHOPITEM_TICKET_ABYSSTOWER = loader.GetScalar("ShopItem_Ticket_AbyssTower", 0L);
    /// <summary>
    /// Read as an int, because the fallback is one, and widened afterwards; the price in the
    /// settings therefore has to fit an int.
    /// </summary>
    public readonly long ENCHANT_DECODE_PRICE = loader.GetScalar("EnchantDecodePrice", 0);
    public readonly long UPGRADE_ACCELERATOR_ITEM_ID = loader.GetScalar("Upgrade_AcceleratorItemID", 400507L);
    public readonly long UPGRADE_STABILIZER_ITEM_ID = loader.GetScalar("Upgrade_StabilizerItemID", 400508L);
    public readonly long UPGRADE_DEFAULT_ADDPERCENT_ITEM_ID = loader.GetScalar("Upgrade_Default_AddPercentItemID", 0L);
    public readonly int UPGRADE_MAX_LEVEL = loader.GetScalar("Upgrade_MaxLevel", 20);
    public readonly float ITEM_UP_DURABILITY_REPAIR_MAX_PERCENT = loader.GetScalar("ItemUpDurabilityRepairMaxPercent", 70f);
    public readonly float ITEM_UP_DURABILITY_BONUS_VALUE_SAME_MAT = loader.GetScalar("ItemUpDurabilityBonusValueSameMat", 1.75f);
    public readonly int AVATAR_COMPOSE_COST = loader.GetScalar("AvatarCompose_Cost", 100);
    public readonly int AVATAR_COMPOSE_GACHA_ID = loader.GetScalar("AvatarComposeGachaID", 9000000);
    public readonly int AVATAR_OPTION_GACHA_TICKET_ID = loader.GetScalar("AvatarOptionGachaTicketID", 800020);
    /// <summary>
    /// Shares its fallback with AVATAR_OPTION_GACHA_TICKET_ID but comes from a setting of its own,
    /// so changing one ticket leaves the other as it is.
    /// </summary>
    public readonly int AVATAR_EXCHANGEABLE_TICKET_ID = loader.GetScalar("AvatarExchangeableTicketID", 800020);
    public readonly int[] AVATAR_SET_OPTION_IDS = loader.GetIntArray("AvatarSetOptionIDs");
    public readonly int[] ITEM_ENCHANT_GOLD_COUNTS = loader.GetIntArray("Item_Enchant_Gold_Count");
    public readonly float[] ITEM_ENCHANT_FIX_GOLD_RATIOS = loader.GetFloatArray("Item_Enchant_Fix_Gold_Ratio");
    public readonly float ITEM_ENCHANT_ITEM_POWER_RATIO = loader.GetScalar("ItemEnchantItemPowerRatio", 0f);
    /// <summary>
    /// IsLockPlayerInfoSlot searches this list for equipment slots and the next one for avatar
    /// slots; an empty list hides nothing.
    /// </summary>
    public readonly int[] PLAYER_INFO_LOCK_EQUIP_ITEMS = loader.GetIntArray("PlayerInfoLockEquipItems");
    public readonly int[] PLAYER_INFO_LOCK_AVATAR_ITEMS = loader.GetIntArray("PlayerInfoLockAvatarItems");
    public readonly int ITEM_SEAL_COEFFICIENT = loader.GetScalar("Item_Seal_Coefficient", 50);

    public static GameDataItem GetInstance() => new(GameData.Get());

    /// <summary>Whether the player information view hides this equipment or avatar slot.</summary>
    public bool IsLockPlayerInfoSlot(int target, bool isAvatar) =>
        (isAvatar ? PLAYER_INFO_LOCK_AVATAR_ITEMS : PLAYER_INFO_LOCK_EQUIP_ITEMS).Contains(target);

    /// <summary>
    /// The grade is the position in the list, counted from 0. GetClamp keeps it within the list, so
    /// a grade beyond the end uses the last entry, and 0 is left for an empty list.
    /// </summary>
    public int GetAvatarSetOptionID(int grade) => AVATAR_SET_OPTION_IDS.GetClamp(grade, 0);

    public int Get_ITEM_ENCHANT_GOLD_COUNTS(int grade) => ITEM_ENCHANT_GOLD_COUNTS.GetClamp(grade, 0);

    /// <summary>
    /// The index is the number of fixed options itself, so the first entry is the ratio for none
    /// fixed.
    /// </summary>
    public float Get_ITEM_ENCHANT_FIX_GOLD_RATIOS(int fixedCount) => ITEM_ENCHANT_FIX_GOLD_RATIOS.GetClamp(fixedCount, 0);
}
