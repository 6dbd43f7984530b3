using System.Collections.Concurrent;
using Category = Orvane.CollectionType.Category;
using DetailCategory = Orvane.CollectionType.DetailCategory;

namespace Orvane;

// Questions about the data as a whole. Those that lean on the index build find nothing until it has got that far.
public sealed partial class ResourceManager
{
    // Several servers may share a store, so each thread has its own lists to refill.
    [ThreadStatic]
    static List<ResourceMap>? mapsOfNpc;

    [ThreadStatic]
    static List<ResourceItem>? itemsOfTypes;

    readonly ConcurrentDictionary<int, List<ResourceSkill>> extraSkillsByJob = [];

    /// <summary>The quests that each NPC starts or completes.</summary>
    public IReadOnlyDictionary<long, List<ResourceQuest>> questNpcs => field ??= allQuests
        .Where(quest => quest.npcID > 0)
        .IndexBy(quest => new long[] { quest.npcID, quest.completeNpcID }.Distinct().Where(npc => npc > 0));

    /// <summary>The quests whose state decides whether an NPC is shown.</summary>
    public IReadOnlyDictionary<long, List<ResourceQuest>> showQuestNpcs =>
        field ??= allQuests.IndexBy(quest => quest.showQuestNPCIDs.Where(npc => npc > 0));

    public IReadOnlyList<ResourceQuest> cachedQuests_Tutorial =>
        field ??= [.. allQuests.Where(quest => quest.ContainsTag(ResourceTag.TUTORIAL_QUEST))];

    public IReadOnlyList<ResourceQuest> cachedQuest_HasStartPoint =>
        field ??= [.. allQuests.Where(quest => quest.startPointObject != null)];

    public IReadOnlyList<long>? FindMapIdByNpcID(long npcID) => npcToMapIDs.Find(npcID);

    /// <summary>The list is refilled by the next call: copy what you keep.</summary>
    public IReadOnlyList<ResourceMap> GetMapsByNPCID(long npcID)
    {
        mapsOfNpc ??= [];
        mapsOfNpc.Clear();
        return maps.FindAll(npcToMapIDs.FindOrEmpty(npcID), mapsOfNpc);
    }

    public List<ResourceMap> GetMapsByTag(ResourceTag tag) => maps.FindAll(mapsByTag.FindOrEmpty(tag), []);

    public List<ResourceMap> GetMapsByGroupID(int groupID) => maps.FindAll(mapsByGroupID.FindOrEmpty(groupID), []);

    public IReadOnlyList<long>? GetMapIDsByGroupID(int groupID) => mapsByGroupID.Find(groupID);

    public List<ResourceMap> GetAbyssTowerMap() => [.. allMaps.Where(map => map.ContainsTag(ResourceTag.ABYSS_TOWER))];

    public List<ResourceMap> GetPartyRaidNormal() => GetPartyRaids(ResourceTag.NORMAL_RAID);

    public List<ResourceMap> GetPartyRaidHard() => GetPartyRaids(ResourceTag.HARD_RAID);

    public List<ResourceMap> GetPartyRaidClan() => GetPartyRaids(ResourceTag.CLAN_RAID);

    /// <inheritdoc cref="GetMapsByNPCID"/>
    public IReadOnlyList<ResourceItem> GetItemsByType(params ReadOnlySpan<ResourceItemType> types)
    {
        if (types.IsEmpty)
            return [];

        itemsOfTypes ??= [];
        itemsOfTypes.Clear();
        foreach (var type in types)
            items.FindAll(itemsByType.FindOrEmpty(type), itemsOfTypes);
        return itemsOfTypes;
    }

    public IReadOnlyList<long> GetItemIDsByTag(ResourceTag tag) => itemsByTag.FindOrEmpty(tag);

    public List<ResourceItem> GetItemsByTag(ResourceTag tag) => items.FindAll(itemsByTag.FindOrEmpty(tag), []);

    /// <summary>The item's first set for that job and gender. A set that names no job is nobody's.</summary>
    public ResourceItemSet? GetItemSetbyItemDataID(long dataID, bool gender, int job) =>
        itemToItemSet.FindOrEmpty(OriginOf(dataID))
            .FirstOrDefault(set => set.job != Job.NOVICE && set.job == job && (set.gender ?? gender) == gender);

    public List<ResourceItemSet>? GetItemSetsbyItemDataID(long dataID) => itemToItemSet.Find(OriginOf(dataID))?.ToList();

    /// <summary>What the tables say of an item holds for its promoted forms too, so they are asked by this id.</summary>
    public long OriginOf(long dataID) => GetItemByID(dataID)?.originID ?? dataID;

    /// <summary>The units that drop the item.</summary>
    public IReadOnlyList<ResourceUnit> GetUnitsByHasDromItem(long itemID) => unitsByDropItem.FindOrEmpty(itemID);

    public IReadOnlyList<ResourceUnit> GetUnitsByTag(ResourceTag tag) => unitsByTag.FindOrEmpty(tag);

    public IReadOnlyList<ResourceSkill> GetSkillsByTag(ResourceTag tag) => skillsByTag.FindOrEmpty(tag);

    public List<ResourceSkill> GetSkillsByMatching(Func<ResourceSkill, bool>? predicate = null) =>
        [.. predicate == null ? allSkills : allSkills.Where(predicate)];

    /// <summary>The skills that the job can raise as extra skills.</summary>
    public IReadOnlyList<ResourceSkill> GetSkillsByExtraSkill(int job)
    {
        if (!extraSkillsByJob.TryGetValue(job, out var found))
        {
            found = GetSkillsByMatching(skill => skill.extraMaxLevel > 0 && Job.IsMatchingJob(job, skill.job));
            extraSkillsByJob[job] = found;
        }
        return found;
    }

    public List<ResourceTile> GetTilesByTile(TileType category) => tileList.FindAll(tile => tile.type == category);

    /// <param name="detailCategory"><c>None</c> gives the whole category.</param>
    public List<ResourceCollection> GetCollectionsByCategory(
        Category category, DetailCategory detailCategory, int job, bool gender) =>
    [
        .. collectionsByCategory.FindOrEmpty((category, detailCategory))
            .Where(one => (one.job <= Job.NOVICE || one.job == job) && (one.gender ?? gender) == gender),
    ];

    /// <summary>Grouped by detail category, in the order in which those first occur.</summary>
    public List<ResourceCollection> GetCollectionsByCategory(Category category, int job, bool gender) =>
    [
        .. collectionsByCategory.Keys
            .Where(key => key.Category == category && key.Detail != DetailCategory.None)
            .SelectMany(key => GetCollectionsByCategory(category, key.Detail, job, gender)),
    ];

    public List<ResourceCollection> GetCollectionsByGroup(
        Category category, DetailCategory detailCategory, int job, bool gender, int group, bool importLeader) =>
        GetCollectionsByCategory(category, detailCategory, job, gender)
            .FindAll(one => one.group == group && (importLeader || !one.groupLeader));

    public List<ResourceCollection> GetHuntCollectionsByGroup(DetailCategory detailCategory, int group, bool importLeader) =>
        GetCollectionsByGroup(Category.Exploration, detailCategory, Job.NOVICE, gender: true, group, importLeader);

    public ResourceCollection? GetCollectionByPlace(long mapID) => collectionsByPlace.Find(mapID)?[0];

    public IReadOnlyList<ResourceCollection>? GetCollectionsByPlace(long mapID) => collectionsByPlace.Find(mapID);

    public List<ResourceBossSpawn> GetBossSpawnByMapID(long mapID) => [.. bossSpawn.Values.Where(spawn => spawn.mapID == mapID)];

    public ResourceBossSpawn? GetBossSpawnByUnitID(long unitID) =>
        bossSpawn.Values.FirstOrDefault(spawn => spawn.unitID == unitID);

    List<ResourceMap> GetPartyRaids(ResourceTag grade) =>
        [.. allMaps.Where(map => map.ContainsTag(ResourceTag.PARTY_RAID) && map.ContainsTag(grade))];
}
