/*
 * Builds the analytics records for a character's progress: attendance, levels, skills, stats,
 * titles, event rewards and quests. Each class only names keys and their types; VkLogBase stores
 * the values in one ordered map, and Utility turns that map into JSON. Before and after values are
 * separate keys that the caller fills, and nothing here computes one from the other. Setting a
 * property twice keeps the last value, while each insert_ call adds an entry.
 */
namespace Orvane.vka;

// Levels, stats, skills, titles, quests and events.

[Unused]
public sealed class Char_Attend : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public long _attendcnt { set => Set(value); }
    public string _attendeventid { set => Set(value); }
    public string _attendtype { set => Set(value); }
    /// <summary>
    /// IMatchKeys also offers seasoncategory and seasontype, but taking it would bring matchid,
    /// teamid and the other match keys too.
    /// </summary>
    public string _seasoncategory { set => Set(value); }
    public string _seasontype { set => Set(value); }

    /// <summary>
    /// Attendance, event and quest records each keep their own list under rewardarray. Several
    /// rewards take one call each, and their order in the log is the order of the calls.
    /// </summary>
    public bool insert_rewardarray(RewardarrayItem item) => Insert(item);
}

/// <summary>
/// Takes _guildid alone instead of IGuildKeys, so this kind has no guildlevel key.
/// </summary>
[Unused]
public sealed class Char_CharacterUpgrade : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IPlaceKeys
{
    /// <summary>
    /// A text, so a value of 5 is logged as "5" with quotes, while the long _charlevelaft of a
    /// level-up is logged as 5 without them.
    /// </summary>
    public string _changeaft { set => Set(value); }
    public string _changebef { set => Set(value); }
    public string _charupgradetype { set => Set(value); }
    public string _guildid { set => Set(value); }
}

[Unused]
public sealed class Char_LevelUp : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IGuildKeys, IPlaceKeys
{
    /// <summary>
    /// Independent of _charlevel, which ICharacterKeys adds. A rise from 9 to 10 needs 10 stored
    /// here and 9 in _charlevelbef, and charlevel is set separately.
    /// </summary>
    public long _charlevelaft { set => Set(value); }
    public long _charlevelbef { set => Set(value); }
}

[Unused]
public sealed class Char_SkillGet : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IGuildKeys, IPlaceKeys
{
    public string _skillid { set => Set(value); }
    public string _skilltype { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_SkillUpgrade : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IGuildKeys, IPlaceKeys
{
    public string _skillchangeaft { set => Set(value); }
    public string _skillchangebef { set => Set(value); }
    public string _skillid { set => Set(value); }
    public string _skilltype { set => Set(value); }

    public bool insert_assetchangearray(AssetchangearrayItem item) => Insert(item);
}

[Unused]
public sealed class Char_StatPointGet : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public long _statpointaft { set => Set(value); }
    /// <summary>
    /// The points gained, next to the total in _statpointaft. Going from 3 points to 5 means 2 here
    /// and 5 there.
    /// </summary>
    public long _statpointget { set => Set(value); }
    public string _statpointgettype { set => Set(value); }
}

[Unused]
public sealed class Char_StatPointUse : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public long _statchangeaft { set => Set(value); }
    public long _statchangebef { set => Set(value); }
    public string _statid { set => Set(value); }
    /// <summary>
    /// The stat has a before and an after key, but the points have only the amount used and what
    /// remains.
    /// </summary>
    public long _statpointaft { set => Set(value); }
    public long _statpointuse { set => Set(value); }
    public string _statpointusetype { set => Set(value); }
    public string _stattype { set => Set(value); }
}

[Unused]
public sealed class Char_StatUpgrade : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public long _statchangeaft { set => Set(value); }
    public long _statchangebef { set => Set(value); }
    public string _statid { set => Set(value); }
    public string _stattype { set => Set(value); }
    public string _statupgradetype { set => Set(value); }
}

[Unused]
public sealed class Char_TitleEquip : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _titleid { set => Set(value); }
}

/// <summary>
/// Has exactly the keys of Char_TitleEquip, so only getTypeName tells the two records apart.
/// </summary>
[Unused]
public sealed class Char_TitleGet : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _titleid { set => Set(value); }
}

[Unused]
public sealed class IngameEventReward : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys
{
    public string _eventid { set => Set(value); }
    public string _eventresult { set => Set(value); }
    public string _eventtype { set => Set(value); }

    public bool insert_rewardarray(RewardarrayItem item) => Insert(item);
}

[Unused]
public sealed class QuestFlow : VkLogBase, IActionKey, ICharacterKeys, IOriginKeys, IZodiacKey, IGuildKeys, IPlaceKeys
{
    public string _pctype { set => Set(value); }
    public string _questcategory { set => Set(value); }
    public string _questflowtype { set => Set(value); }
    public string _questid { set => Set(value); }
    public string _questtype { set => Set(value); }
    public string _questuid { set => Set(value); }

    public bool insert_rewardarray(RewardarrayItem item) => Insert(item);
}
