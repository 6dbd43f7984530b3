/*
 * Defines the small objects that log records carry as list entries or nested values. A constructor
 * takes the whole entry and passes its arguments to set-only properties, whose setters call Set;
 * that stores a value under the property's name without the underscore, so _assetcategory becomes
 * assetcategory. Renaming a property therefore changes the key that is reported. List entries go
 * to a record's insert_ method of the same name, while Posxyz is assigned to a _posxyz property.
 */
namespace Orvane.vka;

// List entries and nested objects that describe a character and what it has.

public sealed class AssetarrayItem : VkLogItem
{
    /// <summary>
    /// The parameters share the properties' names, so the left side needs "this."; without it the
    /// parameters would be assigned to themselves and nothing stored.
    /// </summary>
    public AssetarrayItem(string _assetcategory, string _assettype, long _cnt) =>
        (this._assetcategory, this._assettype, this._cnt) = (_assetcategory, _assettype, _cnt);

    public string _assetcategory { set => Set(value); }
    public string _assettype { set => Set(value); }
    public long _cnt { set => Set(value); }
}

/// <summary>
/// One currency change inside a larger record. The last three arguments are all long and the
/// compiler cannot tell them apart: passing 5, 10, 15 stores assetchangecnt 5, assetchangebef 10
/// and assetchangeaft 15.
/// </summary>
[Unused]
public sealed class AssetchangearrayItem : VkLogItem
{
    public AssetchangearrayItem(string _assetflowtype, string _assetcategory, string _assettype, long _assetchangecnt,
        long _assetchangebef, long _assetchangeaft)
    {
        this._assetflowtype = _assetflowtype;
        this._assetcategory = _assetcategory;
        this._assettype = _assettype;
        this._assetchangecnt = _assetchangecnt;
        this._assetchangebef = _assetchangebef;
        this._assetchangeaft = _assetchangeaft;
    }

    public string _assetflowtype { set => Set(value); }
    public string _assetcategory { set => Set(value); }
    public string _assettype { set => Set(value); }
    public long _assetchangecnt { set => Set(value); }
    public long _assetchangebef { set => Set(value); }
    public long _assetchangeaft { set => Set(value); }
}

/// <summary>
/// One character in an account's list. The two levels sit apart in the constructor, _lv second and
/// _lv2 last, after the fractional _power.
/// </summary>
[Unused]
public sealed class ChararrayItem : VkLogItem
{
    public ChararrayItem(string _id, long _lv, string _nm, string _class, string _tribe, string _gender, string _tribe2,
        double _power, long _lv2)
    {
        this._id = _id;
        this._lv = _lv;
        this._nm = _nm;
        this._class = _class;
        this._tribe = _tribe;
        this._gender = _gender;
        this._tribe2 = _tribe2;
        this._power = _power;
        this._lv2 = _lv2;
    }

    public string _id { set => Set(value); }
    public long _lv { set => Set(value); }
    public string _nm { set => Set(value); }
    public string _class { set => Set(value); }
    public string _tribe { set => Set(value); }
    public string _gender { set => Set(value); }
    public string _tribe2 { set => Set(value); }
    public double _power { set => Set(value); }
    public long _lv2 { set => Set(value); }
}

/// <summary>
/// The value is a long, so a fractional stat has to be converted by the caller before it fits.
/// </summary>
[Unused]
public sealed class CharstatItem : VkLogItem
{
    public CharstatItem(string _type, string _id, long _val) => (this._type, this._id, this._val) = (_type, _id, _val);

    public string _type { set => Set(value); }
    public string _id { set => Set(value); }
    public long _val { set => Set(value); }
}

/// <summary>
/// The amount is a double here, whereas the asset entries above count in whole numbers.
/// </summary>
[Unused]
public sealed class CurrencyusearrayItem : VkLogItem
{
    public CurrencyusearrayItem(string _currencycode, double _currencyuse) =>
        (this._currencycode, this._currencyuse) = (_currencycode, _currencyuse);

    public string _currencycode { set => Set(value); }
    public double _currencyuse { set => Set(value); }
}

/// <summary>
/// Has the same shape as GameoptionbefItem but is a separate type, so an entry built for the old
/// options cannot be passed to insert_gameoptionaft by mistake.
/// </summary>
public sealed class GameoptionaftItem : VkLogItem
{
    public GameoptionaftItem(string _type, string _value) => (this._type, this._value) = (_type, _value);

    public string _type { set => Set(value); }
    public string _value { set => Set(value); }
}

/// <summary>
/// Holds the state before the change. The value is text whatever the option's own type, so the
/// caller converts it first.
/// </summary>
public sealed class GameoptionbefItem : VkLogItem
{
    public GameoptionbefItem(string _type, string _value) => (this._type, this._value) = (_type, _value);

    public string _type { set => Set(value); }
    public string _value { set => Set(value); }
}

[Unused]
public sealed class LookItem : VkLogItem
{
    public LookItem(string _id, string _val) => (this._id, this._val) = (_id, _val);

    public string _id { set => Set(value); }
    public string _val { set => Set(value); }
}

/// <summary>
/// A nested object, not a list entry: a record holds one, and assigning _posxyz again is a new Set
/// under the same key.
/// </summary>
public sealed class Posxyz : VkLogItem
{
    public Posxyz(double _x, double _y, double _z) => (this._x, this._y, this._z) = (_x, _y, _z);

    public double _x { set => Set(value); }
    public double _y { set => Set(value); }
    public double _z { set => Set(value); }
}

/// <summary>
/// The first five arguments are strings, so a swapped pair still compiles. _uid comes third, ahead
/// of _idcategory and _id.
/// </summary>
public sealed class RewardarrayItem : VkLogItem
{
    public RewardarrayItem(string _category, string _type, string _uid, string _idcategory, string _id, long _cnt)
    {
        this._category = _category;
        this._type = _type;
        this._uid = _uid;
        this._idcategory = _idcategory;
        this._id = _id;
        this._cnt = _cnt;
    }

    public string _category { set => Set(value); }
    public string _type { set => Set(value); }
    public string _uid { set => Set(value); }
    public string _idcategory { set => Set(value); }
    public string _id { set => Set(value); }
    public long _cnt { set => Set(value); }
}

/// <summary>
/// _id comes before _slotid, and both are strings, so only their order keeps the skill and its slot
/// apart.
/// </summary>
[Unused]
public sealed class SkillslotarrayItem : VkLogItem
{
    public SkillslotarrayItem(string _id, string _slotid, long _lv, string _option) =>
        (this._id, this._slotid, this._lv, this._option) = (_id, _slotid, _lv, _option);

    public string _id { set => Set(value); }
    public string _slotid { set => Set(value); }
    public long _lv { set => Set(value); }
    public string _option { set => Set(value); }
}
