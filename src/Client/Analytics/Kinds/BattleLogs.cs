/*
 * Defines the records for deaths, revivals, dungeons, matchmaking and group battles. Three
 * prefixes mark three scopes: Char_ records describe a character in the world, InMatch_ records
 * describe one inside a match and list IMatchKeys in place of the origin and place interfaces, and
 * GroupBattle_ records describe a whole group with no character interface. Start and end, or
 * request and result, are separate records, so a reader has to join them by ids such as _partyid
 * or _groupbattleid. Values are write-only and are keyed by property name.
 */
namespace Orvane.vka;

// Fights, dungeons and matches.

[Unused]
public sealed class Char_Dead : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _deadtype { set => Set(value); }
    /// <summary>
    /// The id and the type of the last finished quest are two independent fields, so set both or
    /// neither to keep them consistent.
    /// </summary>
    public string _lastsuccessquestid { set => Set(value); }
    public string _lastsuccessquesttype { set => Set(value); }

    public bool insert_assetarray(AssetarrayItem item) => Insert(item);
    public bool insert_invenarray(InvenarrayItem item) => Insert(item);
    public bool insert_potionarray(PotionarrayItem item) => Insert(item);
}

/// <summary>
/// Closes what Char_DungeonStart opens. It repeats the dungeon, difficulty and party fields, which
/// lets it be read without the start record, and adds the outcome, the time and the rewards.
/// </summary>
[Unused]
public sealed class Char_DungeonEnd : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public double _combatpower { set => Set(value); }
    public string _difficulty { set => Set(value); }
    /// <summary>
    /// Clear, end type and result are three separate strings. Nothing here derives one from
    /// another, so the caller must keep them in agreement.
    /// </summary>
    public string _dungeonclear { set => Set(value); }
    public string _dungeonendtype { set => Set(value); }
    public string _dungeonresult { set => Set(value); }
    public string _dungeontype { set => Set(value); }
    public long _exp { set => Set(value); }
    public string _partyid { set => Set(value); }
    public long _partymembercnt { set => Set(value); }
    public double _recordtime { set => Set(value); }
    public string _appplayercode { set => Set(value); }
    public string _dungeontype2 { set => Set(value); }

    /// <summary>
    /// Currency changes, item changes and rewards are separate lists. An item put in one of them
    /// does not appear in the others by itself.
    /// </summary>
    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
    public bool insert_itemchangearray(ItemchangearrayItem item) => Insert(item);
    public bool insert_rewardarray(RewardarrayItem item) => Insert(item);
}

/// <summary>
/// Accepts item changes but no currency changes or rewards, which only the end record takes.
/// </summary>
[Unused]
public sealed class Char_DungeonStart : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public double _combatpower { set => Set(value); }
    public string _difficulty { set => Set(value); }
    public string _dungeonstarttype { set => Set(value); }
    public string _dungeontype { set => Set(value); }
    public string _partyid { set => Set(value); }
    /// <summary>
    /// A plain number supplied by the caller; it is not counted from any list in the record.
    /// </summary>
    public long _partymembercnt { set => Set(value); }
    public string _appplayercode { set => Set(value); }
    public string _dungeontype2 { set => Set(value); }

    public bool insert_itemchangearray(ItemchangearrayItem item) => Insert(item);
}

/// <summary>
/// The battle is identified by its id and type, and the season by a category and a type.
/// </summary>
[Unused]
public sealed class Char_GroupBattleRequest
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _groupbattleid { set => Set(value); }
    public string _groupbattletype { set => Set(value); }
    public string _seasoncategory { set => Set(value); }
    public string _seasontype { set => Set(value); }
}

/// <summary>
/// Same interfaces and fields as Char_GroupBattleRequest, so only the class tells a cancellation
/// from a request. A field added to one is usually wanted in the other.
/// </summary>
[Unused]
public sealed class Char_GroupBattleRequestCancel
    : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _groupbattleid { set => Set(value); }
    public string _groupbattletype { set => Set(value); }
    public string _seasoncategory { set => Set(value); }
    public string _seasontype { set => Set(value); }
}

/// <summary>
/// Sent with only the kind of matching, because the ids of the attempt and of the match are
/// declared on the result record.
/// </summary>
[Unused]
public sealed class Char_MatchingRequest : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _automatchtype { set => Set(value); }
}

[Unused]
public sealed class Char_MatchingResult : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    /// <summary>
    /// Distinct from _matchid below: the two are stored as automatchid and matchid, so mixing them
    /// up would compile and report the wrong value.
    /// </summary>
    public string _automatchid { set => Set(value); }
    public string _automatchresult { set => Set(value); }
    public long _elapsedtime { set => Set(value); }
    public string _matchid { set => Set(value); }
    public string _matchtype { set => Set(value); }
    public string _partyid { set => Set(value); }
    public string _teamid { set => Set(value); }
    public string _automatchtype { set => Set(value); }
}

/// <summary>
/// Lists fewer interfaces than the other Char_ records here, with no action, zodiac, guild or place
/// keys. The channel, map and position are therefore declared in the body.
/// </summary>
[Unused]
public sealed class Char_MonsterKill : VkLogBase, ICharacterKeys, IOriginKeys
{
    public string _channelid { set => Set(value); }
    public string _fieldid { set => Set(value); }
    public string _monsterid { set => Set(value); }
    public Posxyz _posxyz { set => Set(value); }
}

/// <summary>
/// Only currency changes can be attached, through insert_assetchangearray; there is no list for
/// items spent.
/// </summary>
[Unused]
public sealed class Char_Revive : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _revivetype { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

/// <summary>
/// Lists no interfaces, so it has no character fields of its own. _groupid names the group that the
/// result belongs to.
/// </summary>
[Unused]
public sealed class GroupBattle_End : VkLogBase
{
    public long _elapsedtime { set => Set(value); }
    public string _groupbattleid { set => Set(value); }
    public string _groupbattleresult { set => Set(value); }
    public string _groupbattletype { set => Set(value); }
    public string _groupid { set => Set(value); }
    public string _seasoncategory { set => Set(value); }
    public string _seasontype { set => Set(value); }
}

/// <summary>
/// Carries the same five identifying fields as GroupBattle_End, which lets the two be paired by
/// battle and group.
/// </summary>
[Unused]
public sealed class GroupBattle_Start : VkLogBase
{
    public string _groupbattleid { set => Set(value); }
    public string _groupbattletype { set => Set(value); }
    public string _groupid { set => Set(value); }
    public string _seasoncategory { set => Set(value); }
    public string _seasontype { set => Set(value); }
}

[Unused]
public sealed class InMatch_Dead : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys, IMatchKeys
{
    public string _deadtype { set => Set(value); }
    /// <summary>
    /// A long, while InMatch_End reports its _recordtime as a double. The keys differ as well:
    /// matchtime here, recordtime there.
    /// </summary>
    public long _matchtime { set => Set(value); }
}

/// <summary>
/// Adds the score, the final equipment and the rewards to the match fields. It declares no
/// _partyid, although the start record does.
/// </summary>
[Unused]
public sealed class InMatch_End : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys, IMatchKeys
{
    public string _matchendtype { set => Set(value); }
    public string _matchresult { set => Set(value); }
    public double _recordscore { set => Set(value); }
    public double _recordtime { set => Set(value); }

    public bool insert_itemequip(ItemequipItem item) => Insert(item);
    public bool insert_rewardarray(RewardarrayItem item) => Insert(item);
}

/// <summary>
/// Unlike InMatch_Dead it declares a _partyid, and it can list currency changes.
/// </summary>
[Unused]
public sealed class InMatch_Revive : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys, IMatchKeys
{
    public long _matchtime { set => Set(value); }
    public string _partyid { set => Set(value); }
    public string _revivetype { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

[Unused]
public sealed class InMatch_Start : VkLogBase, IActionKey, ICharacterKeys, IZodiacKey, IGuildKeys, IMatchKeys
{
    public string _matchstarttype { set => Set(value); }
    public string _partyid { set => Set(value); }

    /// <summary>
    /// Takes the same entry type as InMatch_End, so equipment at the start and at the end of a
    /// match can be compared field by field.
    /// </summary>
    public bool insert_itemequip(ItemequipItem item) => Insert(item);
}
