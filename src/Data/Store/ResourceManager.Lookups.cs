/*
 * Gives out records by id and whole tables, from two kinds of storage. Large tables are
 * LazyTables: Find builds the one record asked for, while All builds every record still missing
 * and keeps the list for later calls. The others are ordered dictionaries whose records were built
 * during the load, so a lookup there costs no building. Lookups of item caches and upgrade
 * durabilities first pass the id through OriginOf, and the clan emblem, flag and colour lookups
 * fall back on positions in the table.
 */
namespace Orvane;

// Records by id, and whole tables. An id that the data does not know gives null.
public sealed partial class ResourceManager
{
    /// <summary>
    /// Entries whose TryGetNode gives null are left out, so the list can be shorter than the table.
    /// The same holds for the other lists taken from All.
    /// </summary>
    public IReadOnlyList<ResourceUnit> allUnits => units.All;

    public IReadOnlyList<ResourceItem> allItems => items.All;

    public IReadOnlyList<ResourceShopProduct> allShopItems => shopItems.All;

    public IReadOnlyList<ResourceShopProduct> allClanItems => clanItems.All;

    public IReadOnlyList<ResourceMap> allMaps => maps.All;

    public IReadOnlyList<ResourceSkill> allSkills => skills.All;

    public IReadOnlyList<ResourceAchievement> allAchievements => achievements.All;

    public IReadOnlyList<ResourceBuff> allBuffs => buffs.All;

    public IReadOnlyList<ResourceQuest> allQuests => quests.All;

    public IReadOnlyList<ResourceCollection> allCollections => collections.All;

    public IReadOnlyList<ResourceEvent> allEvents => events.All;

    /// <summary>
    /// Ids in file order, straight from the load: reading them builds no map, and an id can be
    /// listed whose record turns out not to build.
    /// </summary>
    public IReadOnlyList<long> allMapIDs => mapIDList;

    /// <summary>
    /// Comes from the list and not from the keyed table, so rows that share an id all appear.
    /// </summary>
    public IReadOnlyList<ResourceTile> allTiles => tileList;

    public IReadOnlyList<ResourceCollectionReward> allCollectionRewards => collectionRewardList;

    public IReadOnlyList<ResourceCraft> AllCrafts => craftList;

    /// <summary>
    /// Builds the item's record if need be, and gives UNKNOWN for an id that is not in the table.
    /// </summary>
    public ResourceItemType GetItemTypeByID(long id) => GetItemByID(id)?.type ?? ResourceItemType.UNKNOWN;

    /// <summary>
    /// Gives 0 when the job has no row of default stats, so a caller cannot tell that from a stat
    /// that really is 0.
    /// </summary>
    public float GetDefaultStat(Stat stat, long job, int level) => GetDefaultStatByJob(job)?.GetStatValue(level, stat) ?? 0;

    public ResourceUnit? GetUnitByID(long id) => units.Find(id);

    public ResourceOption? GetOptionByID(long id) => options.Find(id);

    public ResourceItem? GetItemByID(long id) => items.Find(id);

    public ResourceItemSet? GetItemSetByID(long id) => itemSets.Find(id);

    public ResourceShopProduct? GetShopItemByID(long id) => shopItems.Find(id);

    public ResourceShopProduct? GetClanItemByID(long id) => clanItems.Find(id);

    public ResourceUnitCache? GetUnitCacheByID(long id) => unitCaches.Find(id);

    /// <summary>
    /// Promoted forms share the cache entry of their origin: if item 12 has originID 10, both 10
    /// and 12 find the entry of 10. An id that is no known item is looked up as it stands.
    /// </summary>
    public ResourceItemCache? GetItemCacheByID(long id) => itemCaches.Find(OriginOf(id));

    public ResourceMap? GetMapByID(long id) => maps.Find(id);

    public ResourceSkill? GetSkillByID(long id) => skills.Find(id);

    public ResourceAchievement? GetAchievementByID(long id) => achievements.Find(id);

    public ResourceBuff? GetBuffByID(long id) => buffs.Find(id);

    public ResourceQuest? GetQuestByID(long id) => quests.Find(id);

    public ResourceCollection? GetCollectionByID(long id) => collections.Find(id);

    public ResourceEvent? GetEventByID(long id) => events.Find(id);

    public ResourcePackage? GetPackageByID(long id) => packages.Find(id);

    /// <summary>Null also when the event is of another kind.</summary>
    public T? GetEventByID<T>(long id) where T : ResourceEvent => events.Find(id) as T;

    /// <summary>
    /// Gives the entry without building its record, which lets the load attach NPCs and ways to a
    /// map cheaply. The cast relies on the table's makeEntry producing this type; a missing entry
    /// passes through as null.
    /// </summary>
    public LazyResourceMap? GetLazyMapByID(long id) => (LazyResourceMap?)maps.FindEntry(id);

    public LazyResourceItem? GetLazyItemByID(long id) => (LazyResourceItem?)items.FindEntry(id);

    public LazyResourceShopProduct? GetLazyShopItemByID(long id) => (LazyResourceShopProduct?)shopItems.FindEntry(id);

    /// <summary>
    /// Found by the id in the castle's own record, which is the key chosen at load.
    /// </summary>
    public ResourceCastle? GetCastle(long castleID) => castles.GetValueOrDefault(castleID);

    public ResourceTile? GetTileByID(long id) => tiles.GetValueOrDefault(id);

    public ResourceCollectionReward? GetCollectionRewardByID(long id) => collectionRewards.GetValueOrDefault(id);

    public ResourceCraft? GetCraftByID(long id) => crafts.GetValueOrDefault(id);

    public ResourceUpgrade? GetUpgrade(long dataID) => upgrades.GetValueOrDefault(dataID);

    public ResourceEnchant? GetEnchant(long dataID) => enchants.GetValueOrDefault(dataID);

    public ResourceHistory? GetHistoryByID(long id) => histories.GetValueOrDefault(id);

    /// <summary>
    /// The row's ID serves as the clan level, so a level without a row gives null and not the
    /// nearest lower one.
    /// </summary>
    public ResourceClanBenefit? GetClanBenefit(long level) => clanBenefits.GetValueOrDefault(level);

    /// <summary>
    /// The row's ID is the job, so each job has one row, which covers its levels through
    /// GetStatValue.
    /// </summary>
    public ResourceDefaultStat? GetDefaultStatByJob(long job) => defaultStats.GetValueOrDefault(job);

    public ResourceDecompose? GetDecomposeByID(long id) => decomposes.GetValueOrDefault(id);

    public ResourceArenaSeason? GetArenaSeason(long seasonID) => arenaSeasons.GetValueOrDefault(seasonID);

    /// <summary>
    /// A view of the table in its order, not a copy.
    /// </summary>
    public IEnumerable<ResourceArenaSeason> GetArenaSeasons() => arenaSeasons.Values;

    /// <summary>
    /// The table is keyed by target item, and OriginOf lets a promoted item use the row of its
    /// origin.
    /// </summary>
    public ResourceItemUpgradeDurability? GetItemUpDurabilityByItemDataId(long itemDataId) =>
        itemUpDurabilities.GetValueOrDefault(OriginOf(itemDataId));

    public IEnumerable<ResourceAvatarOption> allAvatarOptions => avatarOptions.Values;

    public ResourceAvatarOption? GetAvatarOption(long optionID) => avatarOptions.GetValueOrDefault(optionID);

    public ResourceSkillEffect? GetSkillEffect(long dataID) => skillEffects.GetValueOrDefault(dataID);

    public ResourceContentsGuide? GetContentsGuide(long dataID) => contentsGuides.GetValueOrDefault(dataID);

    /// <summary>
    /// The key is the battle record's own id, so the argument has to be that id.
    /// </summary>
    public ResourceZodiacBattle? GetZodiacBattleByZodiacID(long zodiacID) => zodiacBattles.GetValueOrDefault(zodiacID);

    public ResourceGroupCoolTime? GetGroupCoolTime(long dataID) => groupCoolTimes.GetValueOrDefault(dataID);

    /// <summary>An unknown id gives the first emblem.</summary>
    public ResourceClanEmblem? GetClanEmblemByID(long id) => clanEmblems.GetValueOrDefault(id) ?? AtPosition(clanEmblems, 1);

    /// <summary>An unknown id gives the first flag.</summary>
    public ResourceClanFlag? GetClanFlagByID(long id) => clanFlags.GetValueOrDefault(id) ?? AtPosition(clanFlags, 1);

    /// <param name="id">The colour's place in the table, counted from 1, whatever its own id is.</param>
    public ResourceClanEmblemColor? GetClanEmblemColorByID(int id) => AtPosition(clanEmblemColors, id);

    /// <inheritdoc cref="GetClanEmblemColorByID"/>
    public ResourceClanFlagColor? GetClanFlagColorByID(int id) => AtPosition(clanFlagColors, id);

    /// <summary>
    /// The table's own values, without a copy; the index of an element is its place in the table,
    /// counted from 0.
    /// </summary>
    public IReadOnlyList<ResourceUpgrade> GetUpgrades() => upgrades.Values;

    public IReadOnlyList<ResourceEnchant> GetEnchants() => enchants.Values;

    public IReadOnlyList<ResourceSound> GetSounds() => sounds.Values;

    /// <summary>
    /// A new list on each call, so the caller may sort or trim it without touching the table; the
    /// emblem records themselves are shared.
    /// </summary>
    public List<ResourceClanEmblem> GetClanEmblems() => [.. clanEmblems.Values];

    public List<ResourceClanFlag> GetClanFlags() => [.. clanFlags.Values];

    /// <summary>
    /// In table order, so the colour that GetClanEmblemColorByID gives for 1 is element 0 here.
    /// </summary>
    public List<ResourceClanEmblemColor> GetClanEmblemColors() => [.. clanEmblemColors.Values];

    /// <summary>
    /// The same order applies: position 3 in GetClanFlagColorByID is element 2 of this list.
    /// </summary>
    public List<ResourceClanFlagColor> GetClanFlagColors() => [.. clanFlagColors.Values];

    /// <summary>
    /// Copied like the clan lists, in the order in which the castles were loaded.
    /// </summary>
    public List<ResourceCastle> GetCastles() => [.. castles.Values];

    // The positions come from the server's clan records, so one outside the table gives the nearest.
    static T? AtPosition<T>(OrderedDictionary<long, T> table, int position) where T : class =>
        table.Values.GetClamp(position - 1);
}
