/*
 * Turns items into the localized texts that screens show: names, kinds, job and gender limits, and
 * messages for received goods. Most methods choose a text key from the record and resolve it with
 * L(), and TypeKey makes that choice for GetItemTypeStr.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// How an item, its kind and its restrictions read on screen.
public static partial class ItemRule
{
    /// <summary>
    /// An unknown id is shown as the number itself, so the text is never empty for lack of a
    /// record.
    /// </summary>
    public static string GetName(long id) => ResourceManager.Get().GetItemByID(id)?.name ?? $"{id}";

    /// <summary>The name, marked when the player owns the item and cannot trade it.</summary>
    public static string GetNameByCanTrade(TItem? item)
    {
        if (item == null || item.GetData() is not { } data)
            return "";
        // An item with created_at below 1 counts as not owned and keeps its plain name without the
        // exchange check.
        return item.created_at < 1 || CanRegisterForExchange(item) ? data.name : $"{data.name} {"ItemName_Trade_UnAble".L()}";
    }

    public static string GetItemTypeStr(ResourceItem item) => TypeKey(item).L();

    /// <summary>
    /// A job below 1 means that any job may use the item.
    /// </summary>
    public static string GetJobTypeStr(ResourceItem item) => item.job < 1 ? "JobFree".L() : GameData.JOB.GetJobName(item.job);

    public static string GetSexTypeStr(ResourceItem item) => item.gender switch
    {
        Constants.Gender.MALE => "Male".L(),
        Constants.Gender.FEMALE => "Female".L(),
        null => "Unisex".L(),
    };

    /// <summary>The message for receiving this many of an item.</summary>
    public static string GetToastText(ResourceItem? item, long count) => item?.type switch
    {
        null => "",
        COIN => "Center_GotItem_Value".L(item.name, count),
        EXP => $"{count} EXP",
        EXP_RATIO => "Exp_Ratio_Percent".L(NotationRule.AsPercent(count)),
        _ => "Center_GotItem_Count".L(item.name, count),
    };

    public static string GetItemNameByType(ResourceItem item, long count) => NotationRule.ItemNotation(item.id, count);

    /// <summary>
    /// Order matters: the two-handed arm must precede the plain WEAPON arm, which would otherwise
    /// take every weapon. Some keys are built from the enum member's name, so renaming a member
    /// changes the key that is looked up. Types not named here, such as COUPLE_RING, read as
    /// Type_OTHER.
    /// </summary>
    static string TypeKey(ResourceItem item) => item.type switch
    {
        PET when item.petType == ItemPetType.PET => "Popup_Pet_Friendly_Tab_Pet",
        PET when item.petType == ItemPetType.RIDE => "Popup_Pet_Friendly_Tab_Ride",
        PET when item.petType == ItemPetType.TRANSFORM => "Popup_Pet_Friendly_Tab_Transform",
        HP_POTION or MP_POTION => "Type_POTION",
        WEAPON when item.ContainsTag(ResourceTag.TWO_HANDED) || item.ContainsTag(ResourceTag.SPEAR) => "Type_WEAPON_TWO_HANDED",
        WEAPON => "Type_WEAPON_ONE_HANDED",
        FOOD or HAT or SHIELD or SHIRT or SHOES or NECKLACE or FACE_DECORATION or CAPE or RING or SUB_ACC => $"Type_{item.type}",
        AVATAR_FACE_DECORATION => "SHOP_AVATAR_FACE",
        AVATAR_HAT or AVATAR_WEAPON or AVATAR_SHIELD or AVATAR_SHIRT or AVATAR_CAPE => $"SHOP_{item.type}",
        _ => "Type_OTHER",
    };
}
