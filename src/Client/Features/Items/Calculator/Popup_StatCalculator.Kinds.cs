/*
 * Holds the item types in tab order and tells whether an item may be shown: it must exist, have a
 * listed type, carry the show tag and lack the hidden tag.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// Which items the catalogue lists.
public sealed partial class Popup_StatCalculator
{
    /// <summary>In the order of the tabs.</summary>
    static readonly ResourceItemType[] _typeList =
        [HAT, WEAPON, SHIELD, SHIRT, SHOES, NECKLACE, CAPE, RING, SUB_ACC, CLAN_SUB_ACC, ZODIAC_SUB_ACC];

    public static bool CanShow(long itemDataID) => CanShow(ResourceItem.Get(itemDataID));

    public static bool CanShow(ResourceItem? resItem) => resItem != null && _typeList.Contains(resItem.type)
        && resItem.ContainsTag(ResourceTag.SHOW_ITEM_IN_WIKI) && !resItem.ContainsTag(ResourceTag.HIDDEN_ITEM_IN_WIKI);
}
