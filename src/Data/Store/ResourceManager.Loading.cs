/*
 * Fills a ResourceManager from the XML tables. Reload waits for the old store's index build,
 * installs a new store, runs ReloadAll on it and then starts BuildIndexes through DataSet.Run.
 * Read turns a file into nodes and drops the excluded ones; one Load overload hands them to a
 * LazyTable, which builds records on demand, and the other builds each record at once. Along the
 * way, the small id indexes by tag, type, group and NPC are filled from the raw nodes, so they are
 * ready before any worker starts on the record indexes.
 */
using System.Text;

namespace Orvane;

// Reads the tables. The large ones are only parsed here; their records are built on demand and by the index build.
public sealed partial class ResourceManager : IFindMissingResourcesTarget
{
    /// <summary>
    /// Lists keep every row in file order, also where a repeated id makes the keyed table replace
    /// the earlier record.
    /// </summary>
    readonly List<ResourceTile> tileList = [];
    readonly List<ResourceCraft> craftList = [];
    readonly List<ResourceCollectionReward> collectionRewardList = [];
    readonly List<long> mapIDList = [];
    readonly ListIndex<int, long> mapsByGroupID = [];
    /// <summary>
    /// These hold ids and not records, so they can be filled while loading without building a map
    /// or an item.
    /// </summary>
    readonly ListIndex<ResourceTag, long> mapsByTag = [], itemsByTag = [];
    readonly ListIndex<ResourceItemType, long> itemsByType = [];
    readonly ListIndex<long, long> npcToMapIDs = [];

    /// <summary>The sheet of emoticons and speech balloons.</summary>
    public LazyResourceSprite resBalloon { get; } = new("Units/balloon.txt");

    /// <summary>
    /// Reads all tables into a new store, and starts its index build. The settings come first.
    /// </summary>
    /// <exception cref="DataException">A table cannot be used. Those before it stay loaded.</exception>
    public static void Reload()
    {
        // The old index build ends its own collector pause, so waiting for it here keeps that End
        // from cutting short the pause begun below.
        var data = DataSet.Current;
        data.Records.IndexBuild.Wait();

        // The index build ends the pause.
        CollectorPause.Begin(SizeOf("Items") + SizeOf("Skills") + SizeOf("Quests"));

        // Installed before it is filled, because records that are built while loading look up others.
        var store = data.Records = new ResourceManager();
        try
        {
            store.ReloadAll();
        }
        catch
        {
            // After a failed load BuildIndexes does not run, so the pause that it would have ended
            // must end here.
            CollectorPause.End();
            throw;
        }
        // Started after ReloadAll has returned, because the build enumerates tables that must no
        // longer change.
        store.IndexBuild = data.Run(store.BuildIndexes);
    }

    public void ResourceLoad() => Reload();

    /// <summary>
    /// Stays false while the index build runs, and for good when that build has failed.
    /// </summary>
    public bool IsAllLoad() => ReloadedAll;

    /// <summary>Lists the items whose template does not load.</summary>
    public string GetMissingPathLog()
    {
        var log = new StringBuilder("<itemList>");
        // Until the index build is done this loops over nothing, so the log is just its heading;
        // it also spares the caller from building every item here.
        foreach (var item in ReloadedAll ? allItems : [])
        {
            // An item without a template name is passed over; one is listed when it names a
            // template and Get still gives null.
            if (item.prefab.GetName() is { Length: > 0 } path && item.prefab.Get() == null)
                log.Append($"\n ID = {item.id}, Name = {item.name}, WrongPath = {path}");
        }
        return log.ToString();
    }

    void ReloadAll()
    {
        // The longest files are parsed side by side; they are still taken in, and fail, in their turn.
        var itemNodes = Prefetch("Items");
        var skillNodes = Prefetch("Skills");
        var questNodes = Prefetch("Quests");

        Load(units, Required("Units"));
        Load(options, Required("Options"));
        // Waits for the parse begun above. IndexItem sees each raw node, so the item records stay
        // unbuilt.
        Load(items, itemNodes(), IndexItem);
        Load(itemSets, Required("ItemSets"));
        // The root element's name differs from the file's here, so it is passed; otherwise Read
        // takes the table name for both.
        Load(shopItems, Required("ShopItemsV2", root: "ShopItems"));
        Load(clanItems, Required("ClanItemsV2", root: "ClanItems"));
        Load(castles, Optional("Castles"), e => new(e), key: castle => castle.id);
        Load(unitCaches, Required("UnitCaches"));
        Load(itemCaches, Required("ItemCaches"));
        // Sounds skip the exclusion filter, so every row is kept whatever its tags say.
        Load(sounds, Optional("Sounds", excluding: false), e => new(e), key: sound => sound.id);
        Load(tiles, Required("Tiles"), e => new(e), list: tileList);
        Load(maps, Required("Maps"), IndexMap);
        Load(skills, skillNodes());
        Load(achievements, Required("Achievements"));
        Load(buffs, Required("Buffs"));
        Load(quests, questNodes());
        Load(collections, Required("Collections"));
        Load(collectionRewards, Required("Collections_Reward"), e => new(e), list: collectionRewardList);
        // Must follow the maps, because it attaches its data to their lazy entries and skips ids
        // that it cannot find.
        LoadMapNavigations();
        Load(crafts, Optional("Crafts"), e => new(e), list: craftList);
        Load(upgrades, Optional("Upgrades"), e => new(e));
        Load(enchants, Optional("Enchants"), e => new(e));
        Load(histories, Optional("Histories"), e => new(e));
        LoadPartyNames();
        LoadUsefulTips();
        Load(clanBenefits, Optional("ClanBenefits"), e => new(e));
        Load(clanEmblems, Optional("ClanEmblems"), e => new(e));
        Load(clanEmblemColors, Optional("ClanEmblemColors"), e => new(e));
        Load(clanFlags, Optional("ClanFlags"), e => new(e));
        Load(clanFlagColors, Optional("ClanFlagColors"), e => new(e));
        Load(events, Required("Events"));
        Load(packages, Required("Packages"));
        Load(defaultStats, Required("DefaultStats", root: "LevelBasicStats"), e => new(e));
        Load(decomposes, Required("Decompose", root: "Decomposes"), e => new(e));
        Load(arenaSeasons, Required("ArenaSeasons"), e => new(e));
        Load(bossSpawn, Optional("BossSpawn"), e => new(e));
        // Keyed by the item that the row applies to and not by the row's own ID, which is how
        // GetItemUpDurabilityByItemDataId asks for it.
        Load(itemUpDurabilities, Optional("ItemUpgradeDurabilities"), e => new(e), key: repair => repair.targetItemDataId);
        Load(avatarOptions, Optional("AvatarOptions"), e => new(e), key: option => option.id);
        Load(skillEffects, Optional("SkillEffects"), e => new(e), key: effect => effect.id);
        Load(contentsGuides, Optional("ContentsGuides"), e => new(e), key: guide => guide.id);
        Load(zodiacBattles, Optional("ZodiacBattles", excluding: false), e => new(e), key: battle => battle.id);
        Load(groupCoolTimes, Optional("GroupCoolTimes", excluding: false), e => new(e), key: group => group.id);
    }

    /// <summary>
    /// The length in bytes, used to size the collector pause. A missing file counts as 0 here; the
    /// load itself reports it later.
    /// </summary>
    static long SizeOf(string table)
    {
        using var content = DataFiles.OpenRead(table + ".xml");
        return content?.Length ?? 0;
    }

    /// <summary>
    /// The parse starts during this call, since the task is made before its GetResult is turned
    /// into a delegate. Calling the delegate blocks until the nodes are ready and rethrows the
    /// parse's own exception, not an AggregateException.
    /// </summary>
    static Func<List<SmartXmlNode>> Prefetch(string table) => DataSet.Current.Run(() => Required(table)).GetAwaiter().GetResult;

    /// <summary>
    /// A missing file is an error, but one that is present with no records left gives an empty
    /// list.
    /// </summary>
    static List<SmartXmlNode> Required(string table, string? root = null) =>
        Read(table, root, excluding: true) ?? throw Missing(table + ".xml");

    static List<SmartXmlNode> Optional(string table, string? root = null, bool excluding = true) =>
        Read(table, root, excluding) ?? [];

    /// <summary>
    /// Null stands for a missing file alone, which lets Required throw and Optional carry on with
    /// an empty list.
    /// </summary>
    static List<SmartXmlNode>? Read(string table, string? root, bool excluding)
    {
        string file = table + ".xml";
        using var content = DataFiles.OpenRead(file);
        if (content == null)
            return null;

        var nodes = XmlTable.ReadRecords(content, file, root ?? table);
        if (excluding)
            nodes.RemoveAll(IsLeftOut);
        return nodes;
    }

    /// <summary>Excluded by the settings, or with tags too malformed to tell.</summary>
    static bool IsLeftOut(SmartXmlNode node)
    {
        try
        {
            // A node without tags is kept without asking the exclusion settings.
            return node.GetTags().Count > 0 && GameData.EXCLUDE.IsExclude(node);
        }
        catch (DataException error)
        {
            // One malformed row is logged and dropped, so the rest of its table still loads.
            Log.Error(error.Message);
            return true;
        }
    }

    static DataException Missing(string file) => new($"{file} is missing");

    static long IDOf(SmartXmlNode node) => node.Parse<long>("ID", node.id);

    /// <summary>
    /// No record is built here. A repeated id replaces the earlier entry but keeps its place in the
    /// order, and index runs for every node.
    /// </summary>
    static void Load<T>(LazyTable<T> table, List<SmartXmlNode> nodes, Action<long, SmartXmlNode>? index = null) where T : class
    {
        foreach (var node in nodes)
        {
            table.Add(IDOf(node), node);
            index?.Invoke(IDOf(node), node);
        }
    }

    /// <summary>
    /// Builds each record at once, so a bad row shows up during the load. The key comes from the
    /// record when key is given, and from the node's ID otherwise; with a repeated key the last
    /// record wins in the table, while list receives them all.
    /// </summary>
    static void Load<T>(
        OrderedDictionary<long, T> table, List<SmartXmlNode> nodes, Func<SmartXmlNode, T> build,
        Func<T, long>? key = null, List<T>? list = null)
    {
        foreach (var node in nodes)
        {
            var record = node.Build(build);
            table[key?.Invoke(record) ?? IDOf(node)] = record;
            list?.Add(record);
        }
    }

    void IndexItem(long id, SmartXmlNode node)
    {
        itemsByTag.AddToEach(node.GetTags(), id);
        // Items of unknown type are left out, so asking GetItemsByType for UNKNOWN finds nothing.
        if (ResourceItem.TypeOf(node) is var type and not ResourceItemType.UNKNOWN)
            itemsByType.Append(type, id);
    }

    void IndexMap(long id, SmartXmlNode node)
    {
        mapIDList.Add(id);
        mapsByTag.AddToEach(node.GetTags(), id);
        // A group of 0 or less means no group, and such a map is in no group list.
        if (node.GetChildInt("GroupID") is var group and > 0)
            mapsByGroupID.Append(group, id);
    }

    /// <summary>
    /// Null when the file is missing, which the callers treat as having no entries.
    /// </summary>
    static TXMLElement? Document(string file) =>
        DataFiles.ReadText(file) is { } text ? XmlTable.ReadDocument(text, file) : null;

    void LoadMapNavigations()
    {
        const string File = "MapNavigations.xml";
        string text = DataFiles.ReadText(File) ?? throw Missing(File);
        foreach (var entry in XmlTable.ReadDocument(text, File)?.children ?? [])
        {
            // Navigation for a map that is not in the table, for instance an excluded one, is
            // skipped.
            if (GetLazyMapByID(entry.GetAttributeLong("ID")) is not { } map)
                continue;

            var ways =
                entry.GetChildren("To", to => new LazyResourceMap.EnterableFieldData(to.GetAttributeLong("MapID"), to.text));
            // Ways other than the world map warp pass untested. A warp needs a target map whose
            // castleID, looked up as a map id, leads to a map tagged SHOW_IN_WORLD_MAP; this test
            // can build map records during the load.
            map.enterableFieldList.AddRange(ways.Where(IsPassable));
            // Recorded in both directions: the map knows its NPCs, and npcToMapIDs answers
            // FindMapIdByNpcID and GetMapsByNPCID.
            foreach (int npc in entry.GetChildren("NPC", npc => npc.GetAttributeInt("ID")))
            {
                map.npcList.Add(npc);
                npcToMapIDs.Append(npc, map.id);
            }
            foreach (var one in entry.GetChildren("Object"))
                map.objList.Add(new(one.GetAttributeText("Name", ""), one.GetAttributeInt("PosX"), one.GetAttributeInt("PosY")));
            map.mWidth = entry.GetChildInt("mWidth");
            map.mHeight = entry.GetChildInt("mHeight");
        }
    }

    /// <summary>The world map leads only to places that it shows.</summary>
    bool IsPassable(LazyResourceMap.EnterableFieldData way) =>
        way.warpObjectName != LazyResourceMap.EnterableFieldData.WorldMapWarp
        || (GetLazyMapByID(way.mapID)?.GetNode() is { } target
            && GetLazyMapByID(target.castleID)?.GetNode().ContainsTag(ResourceTag.SHOW_IN_WORLD_MAP) == true);
}
