/*
 * Builds the analytics records for guilds, parties, rooms and the rating of other characters. As
 * with the other kinds, a property's name without its underscore becomes the JSON key, and the
 * interfaces decide which shared keys a record can carry. The choice of interfaces varies here, so
 * some classes declare a single key of a group themselves instead of taking the whole group. Check
 * that choice before adding a key, since a class's own property takes precedence over a shared one
 * of the same name.
 */
namespace Orvane.vka;

// Clans, parties, rooms and opinions of others.

[Unused]
public sealed class Char_Evaluate : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    /// <summary>
    /// The score is a text and is written in quotes, while _targetcharlevel below is a number.
    /// </summary>
    public string _evaluatescore { set => Set(value); }
    public string _evaluatetype { set => Set(value); }
    public string _targetcharid { set => Set(value); }
    public long _targetcharlevel { set => Set(value); }
    public string _targetuserid { set => Set(value); }
}

/// <summary>
/// Leaves out IGuildKeys and declares _guildid itself, so a new guild is logged without a
/// guildlevel key.
/// </summary>
[Unused]
public sealed class Char_GuildCreate : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IPlaceKeys
{
    public string _guildid { set => Set(value); }
    public string _guildname { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_GuildDestroy : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _guilddestroytype { set => Set(value); }
    public string _masterid { set => Set(value); }
}

[Unused]
public sealed class Char_GuildEntrust : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _entrustid { set => Set(value); }
    public string _entrusttype { set => Set(value); }
    /// <summary>
    /// Both entrust values are texts, but _guildmemberaft is a count, and it has no matching "bef"
    /// key in this record.
    /// </summary>
    public string _guildentrustaft { set => Set(value); }
    public string _guildentrustbef { set => Set(value); }
    public long _guildmemberaft { set => Set(value); }
    public string _guildname { set => Set(value); }
    public string _masterid { set => Set(value); }
}

[Unused]
public sealed class Char_GuildLevelUp : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _guildchangeaft { set => Set(value); }
    public string _guildchangebef { set => Set(value); }
    public string _guildchangetype { set => Set(value); }
    public string _masterid { set => Set(value); }
}

[Unused]
public sealed class Char_PartyCreate : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public string _partygoaltype { set => Set(value); }
    public string _partyid { set => Set(value); }
    public string _partytype { set => Set(value); }
    /// <summary>
    /// A long cannot be null, so a party without a level condition is logged either by not setting
    /// this, which omits the key, or with a number that the caller picks.
    /// </summary>
    public long _partylevelcondition { set => Set(value); }
}

[Unused]
public sealed class Char_PartyDestroy : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public string _partydestroytype { set => Set(value); }
    public string _partygoaltype { set => Set(value); }
    public string _partyid { set => Set(value); }
    public string _partytype { set => Set(value); }
    public long _partylevelcondition { set => Set(value); }
}

[Unused]
public sealed class Char_RoomCreate : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey
{
    public string _roomid { set => Set(value); }
    public string _roommode { set => Set(value); }
}

/// <summary>
/// Takes only _gender from the origin group and _guildid from the guild group, so tribe and
/// guildlevel cannot be set on this record, though Char_RoomCreate has tribe.
/// </summary>
[Unused]
public sealed class Char_RoomDestroy : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey
{
    public string _gender { set => Set(value); }
    public string _guildid { set => Set(value); }
    public string _roomid { set => Set(value); }
    public string _roommode { set => Set(value); }
}

[Unused]
public sealed class Char_RoomJoin : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey
{
    public string _roomid { set => Set(value); }
    public string _roommode { set => Set(value); }
    /// <summary>
    /// The member count that goes with a join; the records for creating and destroying a room have
    /// no such key.
    /// </summary>
    public long _roommemberaft { set => Set(value); }
}

/// <summary>
/// Has neither IActionKey nor ICharacterKeys, so there is no actionid or charid. The people
/// involved are named by _pcid, _targetid and _masterid, and _tribe2 is declared here for the same
/// reason.
/// </summary>
[Unused]
public sealed class Guild_MemberFlow : VkLogBase, IZodiacKey, IGuildKeys
{
    public string _guildcreatedate { set => Set(value); }
    public long _guildmemberaft { set => Set(value); }
    public long _guildmemberbef { set => Set(value); }
    public string _guildmemberflowtype { set => Set(value); }
    public string _masterid { set => Set(value); }
    public string _pcid { set => Set(value); }
    public string _pctype { set => Set(value); }
    public string _targetid { set => Set(value); }
    public string _tribe2 { set => Set(value); }
}
