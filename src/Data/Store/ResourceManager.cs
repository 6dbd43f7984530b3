namespace Orvane;

/// <summary>
/// The game data: all tables, by id and in the order of their files. Records and the lists that come as read-only views
/// are shared by all callers; a <see cref="List{T}"/> is the caller's own.
/// </summary>
public sealed partial class ResourceManager
{
    readonly LazyTable<ResourceUnit> units = new(e => new(e));
    readonly LazyTable<ResourceOption> options = new(e => new(e));
    readonly LazyTable<ResourceItem> items = new((e, id) => new LazyResourceItem(e) { id = id });
    readonly LazyTable<ResourceItemSet> itemSets = new(e => new(e));
    readonly LazyTable<ResourceShopProduct> shopItems = new((e, id) => new LazyResourceShopProduct(e) { id = id });
    readonly LazyTable<ResourceShopProduct> clanItems = new((e, id) => new LazyResourceShopProduct(e) { id = id });
    readonly LazyTable<ResourceUnitCache> unitCaches = new(e => new(e));
    readonly LazyTable<ResourceItemCache> itemCaches = new(e => new(e));
    readonly LazyTable<ResourceMap> maps = new((e, id) => new LazyResourceMap(e) { id = id });
    readonly LazyTable<ResourceSkill> skills = new(e => new(e));
    readonly LazyTable<ResourceAchievement> achievements = new(e => new(e));
    readonly LazyTable<ResourceBuff> buffs = new(e => new(e));
    readonly LazyTable<ResourceQuest> quests = new(e => new(e));
    readonly LazyTable<ResourceCollection> collections = new(e => new(e));
    readonly LazyTable<ResourceEvent> events = new(ResourceEvent.Create);
    readonly LazyTable<ResourcePackage> packages = new(e => new(e));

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
