/*
 * Builds the analytics records for shop purchases and exchange sales. A caller sets properties and
 * calls insert_ methods; each hands its value to VkLogBase, which derives the JSON key from the
 * member's own name, so renaming a member renames the key in the log. Keys common to many kinds
 * come from the interfaces in a class's header, through the extension properties of SharedKeys. A
 * key that is never set is left out of the JSON. The text that getLog writes does not hold the
 * kind, which getTypeName takes from the class name.
 */
namespace Orvane.vka;

// Shops and the exchange.

[Unused]
public sealed class Char_CashShopBuy : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    /// <summary>
    /// This and _itemid are declared here because the class takes neither IPlaceKeys nor IItemKeys,
    /// which would also bring keys such as fieldid and itemuid.
    /// </summary>
    public string _channelid { set => Set(value); }
    public string _charcreatedate { set => Set(value); }
    public string _itemid { set => Set(value); }
    public string _itemname { set => Set(value); }
    /// <summary>
    /// A double is written with at most 15 significant digits, so 0.1 + 0.2 comes out as 0.3. NaN
    /// and the infinities come out as null.
    /// </summary>
    public double _listprice { set => Set(value); }
    public string _marketid { set => Set(value); }
    public string _paytype { set => Set(value); }
    public string _productid { set => Set(value); }
    public long _quantity { set => Set(value); }
    /// <summary>
    /// Stays a text even if it holds JSON: {"a":1} is written as the quoted string "{\"a\":1}", not
    /// as a nested object.
    /// </summary>
    public string _receipt { set => Set(value); }
    public string _receiptkey { set => Set(value); }
    public string _result { set => Set(value); }
    public string _usercreatedate { set => Set(value); }

    /// <summary>
    /// The first call creates the list under currencyusearray, and later calls append to it in call
    /// order. Without a call the key is absent; no empty list is written.
    /// </summary>
    public bool insert_currencyusearray(CurrencyusearrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_IngameShopBuy
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _itembuy { set => Set(value); }
    public string _purchasesn { set => Set(value); }
    public string _shopid { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_IngameShopSell
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _itemenchantlevel { set => Set(value); }
    public long _itemsell { set => Set(value); }
    public string _shopid { set => Set(value); }
    public double _itempower { set => Set(value); }
    /// <summary>
    /// Setting this again replaces the whole value, whereas the insert_ methods add to theirs. The
    /// key keeps the place of its first store.
    /// </summary>
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_MarketBuy
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _itembuy { set => Set(value); }
    public long _itemenchantlevel { set => Set(value); }
    /// <summary>
    /// All four exchange records write the key salesn, so a rename has to be made in each of them.
    /// </summary>
    public string _salesn { set => Set(value); }
    public string _sellerid { set => Set(value); }
    public string _trademarketid { set => Set(value); }
    /// <summary>
    /// A long is written as plain digits without a fraction, unlike the double _listprice of the
    /// cash shop.
    /// </summary>
    public long _unitprice { set => Set(value); }
    public string _charcreatedate { set => Set(value); }
    public double _itempower { set => Set(value); }
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_MarketSell
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public long _bottomprice { set => Set(value); }
    /// <summary>
    /// Goes out as the caller formatted it; nothing here parses or converts a date.
    /// </summary>
    public string _expiredate { set => Set(value); }
    public long _fee { set => Set(value); }
    public string _feemoneytype { set => Set(value); }
    public long _itemenchantlevel { set => Set(value); }
    public long _itemsell { set => Set(value); }
    public string _salesn { set => Set(value); }
    public long _topprice { set => Set(value); }
    public string _trademarketid { set => Set(value); }
    public long _unitprice { set => Set(value); }
    public string _charcreatedate { set => Set(value); }
    public double _itempower { set => Set(value); }
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_itemattributearray(ItemattributearrayItem item) => Insert(item);
    public bool insert_sellpricearray(SellpricearrayItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
}

/// <summary>
/// Has no unitprice or trademarketid key, though the buying and selling records have both.
/// </summary>
[Unused]
public sealed class Char_MarketSellComplete
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys, IItemKeys
{
    public string _buyerid { set => Set(value); }
    public long _fee { set => Set(value); }
    public string _feemoneytype { set => Set(value); }
    public long _itemenchantlevel { set => Set(value); }
    public long _itemsell { set => Set(value); }
    public string _salesn { set => Set(value); }
    public string _sellcompletetype { set => Set(value); }
    public string _charcreatedate { set => Set(value); }
    public double _itempower { set => Set(value); }
    public Itemsubinfo _itemsubinfo { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemsocketarray(ItemsocketarrayItem item) => Insert(item);
}

/// <summary>
/// Without ICharacterKeys there is no charid or charlevel here. _tribe2, which that group would
/// bring, is therefore declared below.
/// </summary>
[Unused]
public sealed class Char_MarketStatusChange : VkLogBase, IActionKey, IItemKeys
{
    public long _itemsell { set => Set(value); }
    public string _salesn { set => Set(value); }
    public string _trademarketid { set => Set(value); }
    public string _tribe2 { set => Set(value); }

    public bool insert_sellpricearray(SellpricearrayItem item) => Insert(item);
}
