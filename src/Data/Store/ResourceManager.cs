/*
 * Holds the game's records in two kinds of table: a LazyTable is handed a function that makes a
 * record from an entry, while an OrderedDictionary holds finished records under a long key. The
 * class keeps no static instance of its own; Get reads the store from DataSet.Current at each
 * call. A result that a caller keeps therefore remains the store of that moment, even if
 * DataSet.Current yields another one later.
 */
namespace Orvane;

/// <summary>
/// The game data: all tables, by id and in the order of their files. Records and the lists that come as read-only views
/// are shared by all callers; a <see cref="List{T}"/> is the caller's own.
/// </summary>
public sealed partial class ResourceManager
{
    /// <summary>
    /// The function fixes the concrete class behind the declared record type: callers see
    /// ResourceUnit, the table makes LazyResourceUnit. It captures nothing from this store, so a
    /// record can depend only on its entry and on static state.
    /// </summary>
    readonly LazyTable<ResourceUnit> units = new(e => new LazyResourceUnit(e));
    readonly LazyTable<ResourceOption> options = new(e => new LazyResourceOption(e));
    readonly LazyTable<ResourceItem> items = new(e => new LazyResourceItem(e));
    readonly LazyTable<ResourceItemSet> itemSets = new(e => new LazyResourceItemSet(e));
    readonly LazyTable<ResourceShopProduct> shopItems = new(e => new LazyResourceShopProduct(e));
    /// <summary>
    /// Same record type and function as shopItems, but a table of its own: an id found in one says
    /// nothing about the other.
    /// </summary>
    readonly LazyTable<ResourceShopProduct> clanItems = new(e => new LazyResourceShopProduct(e));
    readonly LazyTable<ResourceUnitCache> unitCaches = new(e => new LazyResourceUnitCache(e));
    readonly LazyTable<ResourceItemCache> itemCaches = new(e => new LazyResourceItemCache(e));
    readonly LazyTable<ResourceMap> maps = new(e => new LazyResourceMap(e));
    readonly LazyTable<ResourceSkill> skills = new(e => new LazyResourceSkill(e));
    readonly LazyTable<ResourceAchievement> achievements = new(e => new LazyResourceAchievement(e));
    readonly LazyTable<ResourceBuff> buffs = new(e => new LazyResourceBuff(e));
    readonly LazyTable<ResourceQuest> quests = new(e => new LazyResourceQuest(e));
    readonly LazyTable<ResourceCollection> collections = new(e => new LazyResourceCollection(e));
    /// <summary>
    /// Events differ in class by their type, so the type is read from the raw entry first and the
    /// factory picks the class by it.
    /// </summary>
    readonly LazyTable<ResourceEvent> events = new(e => LazyResourceEventFactory.Create(ResourceEvent.TypeOf(e), e));
    readonly LazyTable<ResourcePackage> packages = new(e => new LazyResourcePackage(e));

    /// <summary>
    /// From here on the tables keep the order of insertion as well as the lookup by key, so the
    /// order in which they are filled is the order in which they are walked. Readonly fixes the
    /// dictionary, not its contents.
    /// </summary>
    readonly OrderedDictionary<long, ResourceCastle> castles = [];
    readonly OrderedDictionary<long, ResourceSound> sounds = [];
    readonly OrderedDictionary<long, ResourceTile> tiles = [];
    readonly OrderedDictionary<long, ResourceCollectionReward> collectionRewards = [];
    readonly OrderedDictionary<long, ResourceCraft> crafts = [];
    readonly OrderedDictionary<long, ResourceUpgrade> upgrades = [];
    readonly OrderedDictionary<long, ResourceEnchant> enchants = [];
    readonly OrderedDictionary<long, ResourceHistory> histories = [];
    readonly OrderedDictionary<long, ResourceClanBenefit> clanBenefits = [];
    readonly OrderedDictionary<long, ResourceClanEmblem> clanEmblems = [];
    readonly OrderedDictionary<long, ResourceClanEmblemColor> clanEmblemColors = [];
    readonly OrderedDictionary<long, ResourceClanFlag> clanFlags = [];
    readonly OrderedDictionary<long, ResourceClanFlagColor> clanFlagColors = [];
    readonly OrderedDictionary<long, ResourceDefaultStat> defaultStats = [];
    readonly OrderedDictionary<long, ResourceDecompose> decomposes = [];
    readonly OrderedDictionary<long, ResourceArenaSeason> arenaSeasons = [];
    readonly OrderedDictionary<long, ResourceBossSpawn> bossSpawn = [];
    readonly OrderedDictionary<long, ResourceItemUpgradeDurability> itemUpDurabilities = [];
    readonly OrderedDictionary<long, ResourceAvatarOption> avatarOptions = [];
    readonly OrderedDictionary<long, ResourceSkillEffect> skillEffects = [];
    readonly OrderedDictionary<long, ResourceContentsGuide> contentsGuides = [];
    readonly OrderedDictionary<long, ResourceZodiacBattle> zodiacBattles = [];
    readonly OrderedDictionary<long, ResourceGroupCoolTime> groupCoolTimes = [];

    /// <summary>Never null: before the first load it is an empty store, in which nothing is found.</summary>
    public static ResourceManager Get() => DataSet.Current.Records;
}
