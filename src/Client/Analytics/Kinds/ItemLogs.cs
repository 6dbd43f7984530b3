/*
 * Defines the records for currencies and items that are gained, spent, created, upgraded or drawn.
 * AssetFlow and ItemFlow describe a single change in their own fields, while the other records
 * tell of an action and mostly attach its side effects as lists, through insert_ methods. Extra
 * details of one item travel as a nested Itemsubinfo. Keys come from property names, so similar
 * fields with different names, such as _assetchange here and _assetchangecnt in the list entry,
 * are reported under different keys.
 */
namespace Orvane.vka;

// Items and currencies that come, go or change.

[Unused]
public sealed class AssetFlow : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _assetcategory { set => Set(value); }
    /// <summary>
    /// The change and the balances before and after are set separately. Nothing here computes one
    /// from the others or checks that they add up.
    /// </summary>
    public long _assetchange { set => Set(value); }
    public long _assetchangeaft { set => Set(value); }
    public long _assetchangebef { set => Set(value); }
    public string _assetchangetype { set => Set(value); }
    public string _assetflowtype { set => Set(value); }
    public string _assettype { set => Set(value); }
    public string _pctype { set => Set(value); }
}

/// <summary>
/// Lists IItemKeys for the item in question; what was used up or moved along with it goes into the
/// asset and item change lists.
/// </summary>
[Unused]
public sealed class Char_ItemCreate
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _itemcreate { set => Set(value); }
    public string _itemcreateresult { set => Set(value); }
    public string _itemcreatetype { set => Set(value); }
    /// <summary>
    /// The type does not fix a scale, so a chance could be sent as 0.25 or as 25. Senders have to
    /// use the same one.
    /// </summary>
    public double _successprob { set => Set(value); }
    public double _itempower { set => Set(value); }
    /// <summary>
    /// A single nested object. It must be built complete, since Itemsubinfo has only a constructor
    /// that takes all its values.
    /// </summary>
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_itemchangearray(ItemchangearrayItem item) => Insert(item);
}

/// <summary>
/// Describes one upgrade attempt. Attributes and sockets each have three lists, for before, after
/// and a plain one, and each list has its own entry type, so the compiler rejects an entry offered
/// to the wrong method.
/// </summary>
[Unused]
public sealed class Char_ItemUpgrade
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _itemenchantlevel { set => Set(value); }
    /// <summary>
    /// The result and the more detailed _resultdetailtype are independent strings, which the caller
    /// has to keep consistent.
    /// </summary>
    public string _itemupgraderesult { set => Set(value); }
    public string _itemupgradetype { set => Set(value); }
    public string _resultdetailtype { set => Set(value); }
    public double _successprob { set => Set(value); }
    public double _itempower { set => Set(value); }
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemattributeaft(ItemattributeaftItem item) => Insert(item);
    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_itemattributebef(ItemattributebefItem item) => Insert(item);
    /// <summary>
    /// Separate from the attribute and socket lists: this one holds changes in item counts, not
    /// changes to the upgraded item itself.
    /// </summary>
    public bool insert_itemchangearray(ItemchangearrayItem item) => Insert(item);
    public bool insert_itemsocketaft(ItemsocketaftItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
    public bool insert_itemsocketbef(ItemsocketbefItem item) => Insert(item);
}

/// <summary>
/// Records the swap of one offered reward for another. It does not list IPlaceKeys, so map, room
/// and position are declared here.
/// </summary>
[Unused]
public sealed class Char_RewardChange : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys
{
    /// <summary>
    /// The two reward ids and the session id are long, whereas _itemid in the list entries is a
    /// string, so an id from there does not fit without conversion.
    /// </summary>
    public long _changeablerewarditemidaft { set => Set(value); }
    public long _changeablerewarditemidbef { set => Set(value); }
    public long _changeablerewardsessionid { set => Set(value); }
    public double _combatpower { set => Set(value); }
    public long _exp { set => Set(value); }
    public string _fieldid { set => Set(value); }
    public string _fielduid { set => Set(value); }
    public string _gender { set => Set(value); }
    public Posxyz _posxyz { set => Set(value); }
    public long _retrycnt { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

/// <summary>
/// Reports one drawn item. It does not list ICharacterKeys, so the character's fields are declared
/// in the body, and with no insert_ methods several items need several records.
/// </summary>
[Unused]
public sealed class GachaItemGet : VkLogBase, IActionKey, IItemKeys
{
    public string _bonusflag { set => Set(value); }
    public string _channelid { set => Set(value); }
    public string _charid { set => Set(value); }
    public long _charlevel { set => Set(value); }
    public string _charname { set => Set(value); }
    public string _class { set => Set(value); }
    /// <summary>
    /// Expiry can be given as a date in text and as a number of days; neither is derived from the
    /// other.
    /// </summary>
    public string _expiredate { set => Set(value); }
    public long _expiredaycnt { set => Set(value); }
    public string _gachagender { set => Set(value); }
    public string _gachagroup { set => Set(value); }
    public string _gender { set => Set(value); }
    public string _itemboxid { set => Set(value); }
    public string _itemboxtype { set => Set(value); }
    public string _itemboxtype2 { set => Set(value); }
    public string _itemboxuid { set => Set(value); }
    public long _itemgetcnt { set => Set(value); }
    public double _prob { set => Set(value); }
}

/// <summary>
/// The item counterpart of AssetFlow: one item and one change of its count, with lists only for
/// attributes and sockets.
/// </summary>
[Unused]
public sealed class ItemFlow : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public string _boxopenflag { set => Set(value); }
    /// <summary>
    /// These three end in cnt, so they are stored as itemchangeaftcnt, itemchangebefcnt and
    /// itemchangecnt. Only the last key matches one in ItemchangearrayItem, whose others are
    /// itemchangeaft and itemchangebef.
    /// </summary>
    public long _itemchangeaftcnt { set => Set(value); }
    public long _itemchangebefcnt { set => Set(value); }
    public long _itemchangecnt { set => Set(value); }
    public long _itemenchantlevel { set => Set(value); }
    public string _itemflowchangetype { set => Set(value); }
    public string _itemflowtype { set => Set(value); }
    public double _itempower { set => Set(value); }
    public string _openitemopentype { set => Set(value); }
    public string _openitemtype { set => Set(value); }
    public string _pctype { set => Set(value); }
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    /// <summary>
    /// Uses the plain attribute entry and not the bef and aft pair, because a flow changes how many
    /// there are and declares no earlier attributes.
    /// </summary>
    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
}
