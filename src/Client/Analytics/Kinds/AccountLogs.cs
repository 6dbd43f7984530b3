/*
 * Defines the records about accounts, their characters, connections and option changes. A record
 * is filled through set-only properties, which store values under the property's name without the
 * underscore, and through insert_ methods, which add one list entry per call and return the result
 * of Insert. Fields shared by many records are not declared in the bodies but come with the base
 * class and the listed interfaces. AnalyticsLog builds Info_User and Char_GameOptionChange from
 * this group.
 */
namespace Orvane.vka;

// Accounts, their characters, and coming and going.

[Unused]
public sealed class Char_AccessConnect : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public string _accessip { set => Set(value); }
    /// <summary>
    /// Dates are plain strings in these records. The caller formats them, and nothing here checks
    /// the result.
    /// </summary>
    public string _charcreatedate { set => Set(value); }
    public double _combatpower { set => Set(value); }
    public long _exp { set => Set(value); }
    public string _lastlogindate { set => Set(value); }
    public string _lastlogoutdate { set => Set(value); }
    public Posxyz _posxyz { set => Set(value); }
    public string _appplayercode { set => Set(value); }

    public bool insert_assetarray(AssetarrayItem item) => Insert(item);
    public bool insert_charstat(CharstatItem item) => Insert(item);
    /// <summary>
    /// Called once per worn item; the entry's constructor has already fixed its values, so the
    /// record only collects it.
    /// </summary>
    public bool insert_itemequip(ItemequipItem item) => Insert(item);
    public bool insert_skillslotarray(SkillslotarrayItem item) => Insert(item);
}

/// <summary>
/// Lists IPlaceKeys, which Char_AccessConnect does not; that record declares its own _posxyz
/// instead.
/// </summary>
[Unused]
public sealed class Char_AccessDisconnect : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _accessip { set => Set(value); }
    public double _combatpower { set => Set(value); }
    /// <summary>
    /// A whole number whose unit is not stated by the type, so senders have to agree on one.
    /// </summary>
    public long _elapsedtime { set => Set(value); }
    public long _exp { set => Set(value); }
    public string _appplayercode { set => Set(value); }

    public bool insert_assetarray(AssetarrayItem item) => Insert(item);
    public bool insert_charstat(CharstatItem item) => Insert(item);
    public bool insert_itemequip(ItemequipItem item) => Insert(item);
    public bool insert_skillslotarray(SkillslotarrayItem item) => Insert(item);
}

/// <summary>
/// Holds one option type with two lists, the options before and after the change. AnalyticsLog
/// fills the character and place fields first, then the type and the lists.
/// </summary>
public sealed class Char_GameOptionChange : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _gameoptiontype { set => Set(value); }
    /// <summary>
    /// Declared here because the record does not list IOriginKeys. Adding that interface later
    /// means checking for an overlap with this property.
    /// </summary>
    public string _tribe { set => Set(value); }

    public bool insert_gameoptionaft(GameoptionaftItem item) => Insert(item);
    public bool insert_gameoptionbef(GameoptionbefItem item) => Insert(item);
}

/// <summary>
/// A snapshot and not an action, so it lists no IActionKey and AnalyticsLog gives it no action id.
/// It does not list the character, guild or place interfaces either, which is why the fields it
/// needs from those areas are declared in its own body.
/// </summary>
public sealed class Info_User : VkLogBase, IZodiacKey
{
    public string _accessip { set => Set(value); }
    /// <summary>
    /// Text, not a bool: AnalyticsLog passes the automatic-play state through Print first.
    /// </summary>
    public string _automodetype { set => Set(value); }
    public string _channelid { set => Set(value); }
    public long _charexp { set => Set(value); }
    public string _charid { set => Set(value); }
    public long _charlevel { set => Set(value); }
    public string _class { set => Set(value); }
    public double _combatpower { set => Set(value); }
    public string _fieldid { set => Set(value); }
    /// <summary>
    /// Left unset by AnalyticsLog when the character's clanID is not above zero. There is no
    /// matching guild level in this body.
    /// </summary>
    public string _guildid { set => Set(value); }
    public string _tribe { set => Set(value); }
    public string _tribe2 { set => Set(value); }

    public bool insert_assetarray(AssetarrayItem item) => Insert(item);
    public bool insert_itemequip(ItemequipItem item) => Insert(item);
}

/// <summary>
/// Describes an account and not one character, so it lists IDeviceKeys in place of the character
/// interfaces and names characters only through insert_chararray.
/// </summary>
[Unused]
public sealed class User_AccessConnect : VkLogBase, IActionKey, IDeviceKeys
{
    public string _appplayercode { set => Set(value); }
    public string _lastlogindate { set => Set(value); }
    public string _lastlogoutdate { set => Set(value); }
    public string _usercreatedate { set => Set(value); }

    public bool insert_chararray(ChararrayItem item) => Insert(item);
}

/// <summary>
/// Keeps the character list of the connect record but drops the dates, and adds the elapsed time.
/// </summary>
[Unused]
public sealed class User_AccessDisconnect : VkLogBase, IActionKey, IDeviceKeys
{
    public string _appplayercode { set => Set(value); }
    public long _elapsedtime { set => Set(value); }

    public bool insert_chararray(ChararrayItem item) => Insert(item);
}

[Unused]
public sealed class User_AccountSync : VkLogBase
{
    public string _accountsync { set => Set(value); }
}

/// <summary>
/// Does not list ICharacterKeys, so the new character's id and name are declared here. Its looks
/// are added one part at a time through insert_look.
/// </summary>
[Unused]
public sealed class User_CharacterCreate : VkLogBase, IActionKey, IOriginKeys
{
    public string _accessip { set => Set(value); }
    public string _charid { set => Set(value); }
    public string _charname { set => Set(value); }
    public string _tribe2 { set => Set(value); }

    public bool insert_look(LookItem item) => Insert(item);
}

/// <summary>
/// The final removal, which carries no _chardestroytime; the request and cancel records do.
/// </summary>
[Unused]
public sealed class User_CharacterDestroy : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public double _combatpower { set => Set(value); }
}

/// <summary>
/// Declares the same fields as User_CharacterDestroyRequest, so the record's type is what tells a
/// withdrawn removal from a requested one.
/// </summary>
[Unused]
public sealed class User_CharacterDestroyCancel : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey
{
    public string _chardestroytime { set => Set(value); }
    public double _combatpower { set => Set(value); }
    /// <summary>
    /// Declared directly because this record does not list IGuildKeys, unlike
    /// User_CharacterDestroy.
    /// </summary>
    public string _guildlevel { set => Set(value); }
}

[Unused]
public sealed class User_CharacterDestroyRequest : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey
{
    public string _chardestroytime { set => Set(value); }
    public double _combatpower { set => Set(value); }
    public string _guildlevel { set => Set(value); }
}

/// <summary>
/// Needs no body: what it can carry comes from the base class and the two interfaces.
/// </summary>
[Unused]
public sealed class User_Create : VkLogBase, IActionKey, IDeviceKeys;

/// <summary>
/// Does not list IActionKey, unlike User_Create.
/// </summary>
[Unused]
public sealed class User_Leave : VkLogBase, IDeviceKeys
{
    public string _usercreatedate { set => Set(value); }
    public string _userleavedate { set => Set(value); }
    public string _userleavetype { set => Set(value); }
}

[Unused]
public sealed class User_WorldJoin : VkLogBase, IActionKey, IDeviceKeys;
