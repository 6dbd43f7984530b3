/*
 * Keeps the collection book's map ids as the texts they were read as, next to the display times of
 * several screens, and builds a new object on each GetInstance call.
 */
namespace Orvane;

/// <summary>The maps of the collection book's areas, and how long some start and result screens stay.</summary>
public sealed class GameDataMap(GameData loader)
{
    public readonly IReadOnlyDictionary<string, string?> COLLECTION_MAP_IDS = loader.GetDict("COLLECTION_MAP_IDS");
    public readonly float RAID_RESULT_REMAIN_TIME = loader.GetScalar("RaidResultRemainTime", 60f);
    public readonly float CLAN_RAID_RESULT_REMAIN_TIME = loader.GetScalar("ClanRaidResultRemainTime", 60f);
    public readonly float DAILY_DUNGEON_RESULT_REMAIN_TIME = loader.GetScalar("DailyDungeonResultRemainTime", 60f);
    public readonly float START_UI_SHOW_SECOND_ABYSS_TOWER = loader.GetScalar("StartUIShowSecond_AbyssTower", 2.5f);

    public static GameDataMap GetInstance() => new(GameData.Get());

    /// <summary>
    /// The text becomes a number only here; an unknown key gives null, which ParseOr turns into 0.
    /// </summary>
    public long GetCollectionMapID(string key) => ValueGrammar.ParseOr(COLLECTION_MAP_IDS.GetValueOrDefault(key), 0L);
}
