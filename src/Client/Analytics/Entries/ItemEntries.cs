/*
 * Defines the entries that describe items inside larger log records: stacks, equipment,
 * attributes, sockets, prices and changes in count. As in the character entries, a constructor
 * fills the object through set-only properties, and Set derives the key from the property's name,
 * so _itemuid is stored as itemuid. Families that end in bef, aft and array keep a separate type
 * for each list, which lets the compiler reject an entry meant for another one. Itemsubinfo is the
 * exception in use: records take it through a property, not through an insert_ method.
 */
namespace Orvane.vka;

// List entries and nested objects that describe items.

[Unused]
public sealed class InvenarrayItem : VkLogItem
{
    public InvenarrayItem(string _id, long _cnt) => (this._id, this._cnt) = (_id, _cnt);

    public string _id { set => Set(value); }
    public long _cnt { set => Set(value); }
}

/// <summary>
/// An attribute after an upgrade. Char_ItemUpgrade takes it through insert_itemattributeaft, apart
/// from the earlier values.
/// </summary>
[Unused]
public sealed class ItemattributeaftItem : VkLogItem
{
    public ItemattributeaftItem(string _type, string _value) => (this._type, this._value) = (_type, _value);

    public string _type { set => Set(value); }
    public string _value { set => Set(value); }
}

/// <summary>
/// Unlike the bef and aft entries it has a second value, which is a required argument; a caller
/// with only one value must still choose what to pass.
/// </summary>
[Unused]
public sealed class ItemattributearrayItem : VkLogItem
{
    public ItemattributearrayItem(string _type, string _value, string _value2) =>
        (this._type, this._value, this._value2) = (_type, _value, _value2);

    public string _type { set => Set(value); }
    public string _value { set => Set(value); }
    public string _value2 { set => Set(value); }
}

/// <summary>
/// An attribute before an upgrade. Its fields match those of ItemattributeaftItem, so the type
/// alone shows which side of the change it belongs to.
/// </summary>
[Unused]
public sealed class ItemattributebefItem : VkLogItem
{
    public ItemattributebefItem(string _type, string _value) => (this._type, this._value) = (_type, _value);

    public string _type { set => Set(value); }
    public string _value { set => Set(value); }
}

/// <summary>
/// One item change inside a larger record. Four strings are followed by three longs, in the order
/// change, before, after: passing 2, 3, 5 stores itemchangecnt 2, itemchangebef 3 and itemchangeaft
/// 5. Nothing checks that the three agree.
/// </summary>
[Unused]
public sealed class ItemchangearrayItem : VkLogItem
{
    public ItemchangearrayItem(string _itemflowtype, string _itemuid, string _itemidcategory, string _itemid,
        long _itemchangecnt, long _itemchangebef, long _itemchangeaft)
    {
        this._itemflowtype = _itemflowtype;
        this._itemuid = _itemuid;
        this._itemidcategory = _itemidcategory;
        this._itemid = _itemid;
        this._itemchangecnt = _itemchangecnt;
        this._itemchangebef = _itemchangebef;
        this._itemchangeaft = _itemchangeaft;
    }

    public string _itemflowtype { set => Set(value); }
    public string _itemuid { set => Set(value); }
    public string _itemidcategory { set => Set(value); }
    public string _itemid { set => Set(value); }
    public long _itemchangecnt { set => Set(value); }
    public long _itemchangebef { set => Set(value); }
    public long _itemchangeaft { set => Set(value); }
}

/// <summary>
/// One piece of worn equipment. AnalyticsLog passes the item's data_id as _id, its own id as _uid,
/// a count of 1, its level as _enchantlevel and its durability as _hp.
/// </summary>
public sealed class ItemequipItem : VkLogItem
{
    public ItemequipItem(string _id, string _uid, long _cnt, string? _slotid, string _grade, long _enchantlevel, long _hp)
    {
        this._id = _id;
        this._uid = _uid;
        this._cnt = _cnt;
        this._slotid = _slotid;
        this._grade = _grade;
        this._enchantlevel = _enchantlevel;
        this._hp = _hp;
    }

    public string _id { set => Set(value); }
    public string _uid { set => Set(value); }
    public long _cnt { set => Set(value); }
    /// <summary>
    /// The one nullable value among these entries. A null still goes to Set, whose parameter
    /// accepts it, so callers need no substitute text for an item without a slot.
    /// </summary>
    public string? _slotid { set => Set(value); }
    public string _grade { set => Set(value); }
    public long _enchantlevel { set => Set(value); }
    public long _hp { set => Set(value); }
}

/// <summary>
/// A socket after an upgrade. All four arguments are strings, so the compiler does not notice a
/// wrong order.
/// </summary>
[Unused]
public sealed class ItemsocketaftItem : VkLogItem
{
    public ItemsocketaftItem(string _socketid, string _itemid, string _itemgrade, string _itemoption) =>
        (this._socketid, this._itemid, this._itemgrade, this._itemoption) = (_socketid, _itemid, _itemgrade, _itemoption);

    public string _socketid { set => Set(value); }
    public string _itemid { set => Set(value); }
    public string _itemgrade { set => Set(value); }
    public string _itemoption { set => Set(value); }
}

/// <summary>
/// A socket as it stands, with no before or after. Both Char_ItemUpgrade and ItemFlow accept it, so
/// a change to its keys affects both records.
/// </summary>
[Unused]
public sealed class ItemsocketarrayItem : VkLogItem
{
    public ItemsocketarrayItem(string _socketid, string _itemid, string _itemgrade, string _itemoption) =>
        (this._socketid, this._itemid, this._itemgrade, this._itemoption) = (_socketid, _itemid, _itemgrade, _itemoption);

    public string _socketid { set => Set(value); }
    public string _itemid { set => Set(value); }
    public string _itemgrade { set => Set(value); }
    public string _itemoption { set => Set(value); }
}

/// <summary>
/// A socket before an upgrade, kept as its own type so that it fits insert_itemsocketbef and not
/// insert_itemsocketaft.
/// </summary>
[Unused]
public sealed class ItemsocketbefItem : VkLogItem
{
    public ItemsocketbefItem(string _socketid, string _itemid, string _itemgrade, string _itemoption) =>
        (this._socketid, this._itemid, this._itemgrade, this._itemoption) = (_socketid, _itemid, _itemgrade, _itemoption);

    public string _socketid { set => Set(value); }
    public string _itemid { set => Set(value); }
    public string _itemgrade { set => Set(value); }
    public string _itemoption { set => Set(value); }
}

/// <summary>
/// Further details of one item, nested as a whole under _itemsubinfo in the create, upgrade and
/// flow records. The constructor demands all fourteen values, so an instance cannot be made with
/// some of them left out.
/// </summary>
[Unused]
public sealed class Itemsubinfo : VkLogItem
{
    public Itemsubinfo(double _itemhp, long _itemmaxhp, long _itemenchanthp, long _itemenchantmaxhp, long _itemguaranteelevel,
        string _itemsetoptionid, string _itemoptionflag1, string _itemoptionflag2, string _itemoptionflag3,
        string _itemoptionflag4, string _itemoptionflag5, string _itemoptionflag6, string _itemoptionflag7,
        string _itemoptionflag8)
    {
        this._itemhp = _itemhp;
        this._itemmaxhp = _itemmaxhp;
        this._itemenchanthp = _itemenchanthp;
        this._itemenchantmaxhp = _itemenchantmaxhp;
        this._itemguaranteelevel = _itemguaranteelevel;
        this._itemsetoptionid = _itemsetoptionid;
        this._itemoptionflag1 = _itemoptionflag1;
        this._itemoptionflag2 = _itemoptionflag2;
        this._itemoptionflag3 = _itemoptionflag3;
        this._itemoptionflag4 = _itemoptionflag4;
        this._itemoptionflag5 = _itemoptionflag5;
        this._itemoptionflag6 = _itemoptionflag6;
        this._itemoptionflag7 = _itemoptionflag7;
        this._itemoptionflag8 = _itemoptionflag8;
    }

    /// <summary>
    /// A double, although the maximum and both enchant values are long, so current durability can
    /// have a fraction while its limit cannot.
    /// </summary>
    public double _itemhp { set => Set(value); }
    public long _itemmaxhp { set => Set(value); }
    public long _itemenchanthp { set => Set(value); }
    public long _itemenchantmaxhp { set => Set(value); }
    public long _itemguaranteelevel { set => Set(value); }
    public string _itemsetoptionid { set => Set(value); }
    /// <summary>
    /// The eight flags are free text under numbered keys, itemoptionflag1 to itemoptionflag8. The
    /// number is part of the key, so moving a flag to another position changes what is reported.
    /// </summary>
    public string _itemoptionflag1 { set => Set(value); }
    public string _itemoptionflag2 { set => Set(value); }
    public string _itemoptionflag3 { set => Set(value); }
    public string _itemoptionflag4 { set => Set(value); }
    public string _itemoptionflag5 { set => Set(value); }
    public string _itemoptionflag6 { set => Set(value); }
    public string _itemoptionflag7 { set => Set(value); }
    public string _itemoptionflag8 { set => Set(value); }
}

/// <summary>
/// Has the same fields as InvenarrayItem, but Char_Dead lists potions apart from the rest of the
/// inventory, and the two types keep those lists from being mixed.
/// </summary>
[Unused]
public sealed class PotionarrayItem : VkLogItem
{
    public PotionarrayItem(string _id, long _cnt) => (this._id, this._cnt) = (_id, _cnt);

    public string _id { set => Set(value); }
    public long _cnt { set => Set(value); }
}

/// <summary>
/// A price is given together with its asset category and type, so an item priced in two currencies
/// needs two entries.
/// </summary>
[Unused]
public sealed class SellpricearrayItem : VkLogItem
{
    public SellpricearrayItem(string _assetcategory, string _assettype, long _sellprice) =>
        (this._assetcategory, this._assettype, this._sellprice) = (_assetcategory, _assettype, _sellprice);

    public string _assetcategory { set => Set(value); }
    public string _assettype { set => Set(value); }
    public long _sellprice { set => Set(value); }
}
