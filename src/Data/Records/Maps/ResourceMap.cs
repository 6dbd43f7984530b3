/*
 * Turns one map node of the tables into a record whose fields are set once, in the constructor.
 * That constructor works through the node in the order in which the fields are grouped: picture
 * and file, position, entry rules, local rules, inhabitants and rewards. Some values fall back on
 * one read just before, so the order of those reads matters. The other constructor takes an id and
 * a file name and leaves the field initializers standing. The static lookups go through
 * ResourceManager, while GetAutoMoveMapID searches the moves stored here; MapIcon, Spawn, MoveMap
 * and NpcInfo each read one child element.
 */
namespace Orvane;

/// <summary>One map of the world: its file, who may enter it, what lives there and what it gives.</summary>
public sealed class ResourceMap : ResourceBase
{
    public readonly string? fileName, music, helpDesc;
    public readonly Vector4 tone;
    public readonly int tileWidth, tileHieght, sizeDown;
    /// <summary>
    /// The None values here and the empty collections below serve the constructor that reads no
    /// node: without them a record for a bare file would hold null in fields declared as non-null.
    /// </summary>
    public readonly LazyLoad<Sprite> sprite = LazyLoad<Sprite>.None;
    public readonly LazyLoad<Sprite> disableSprite = LazyLoad<Sprite>.None;
    public readonly LazyLoad<Sprite> mobSprite = LazyLoad<Sprite>.None;
    public readonly LazyLoad<Sprite> banner = LazyLoad<Sprite>.None;
    public readonly LazyLoad<Sprite> icon = LazyLoad<Sprite>.None;
    public readonly string? placementID, placementID_VH;

    // Where it lies
    public readonly int ingressMap, mapIndex, nextFloorID;
    public readonly int groupID, groupSort, groupID_Raid, orderByGroup;
    public readonly long entryMapID, castleID, collectionMapID, clearRaidMapIDForBossAuto;
    public readonly Vector2 worldMapPos;
    public readonly IReadOnlyList<MapIcon> mapIcons = [];
    public readonly IReadOnlyList<long> nearMapIDs = [];
    public readonly IReadOnlyList<MoveMap> moveMapList = [];

    // Who may enter
    public readonly int properLevel, properMinLevel, properMaxLevel;
    public readonly int minLevel, maxLevel, minClanLevel, minAttackPower, minPlayers, maxPlayers;
    public readonly long ticketID, freeTicketID;
    public readonly int ticketCount;
    public readonly bool checkEntryTicket;
    /// <summary>
    /// Starts without conditions and is replaced as a whole when a node is read, so a record for a
    /// bare file has an empty set.
    /// </summary>
    public readonly MapCheckCondition checkConditions = new();

    // What holds there
    public readonly bool allowItem = true, allowPet = true, allowRide = true, allowTransform = true;
    /// <summary>
    /// A set, so a buff that the node names twice is held once.
    /// </summary>
    public readonly HashSet<long> buffs = [];
    public readonly IReadOnlyList<long> noActivateSkills = [], noActivateBuffs = [];

    // Who lives there
    public readonly List<long> spawnMobList = [];
    /// <summary>
    /// Total count for each unit ID in spawnMobList, summed over all Spawn and QuestSpawn elements
    /// that name it. Units of naturalSpawn are not included.
    /// </summary>
    public readonly Dictionary<long, int> spawnMobCount = [];
    public readonly IReadOnlyList<Spawn> naturalSpawn = [];
    public readonly IReadOnlyList<NpcInfo> npcList = [];
    public readonly string questIDs = "", bossName = "";

    // What it gives
    public readonly IReadOnlyList<long> rewardPackIDs = [];
    public readonly long rewardPackID_Basic, rewardPackID_First, rewardPackID_Day;

    /// <summary>Sets of days: bit n stands for day n.</summary>
    public readonly int rewardDay, limitDay;

    /// <summary>A record for a bare map file that no table lists.</summary>
    public ResourceMap(int id, string fileName) : base(id, "", "", "", null) => this.fileName = fileName;

    public ResourceMap(SmartXmlNode node) : base(node, "Map")
    {
        fileName = node.GetChildText("File");
        music = node.GetChildText("Music");
        // The category and id come from the base class, whose constructor has already run by the
        // time this body starts.
        helpDesc = node.GetChildLocalizedText("HelpDesc", null, GetCategory(), id);
        tone = node.GetChildVector("Tone");
        tileWidth = node.GetChildInt("TileWidth", 1);
        tileHieght = node.GetChildInt("TileHeight", 1);
        sizeDown = node.GetChildInt("SizeDown", 4);
        sprite = node.GetSprite("Sprite");
        disableSprite = node.GetSprite("DisableSprite");
        mobSprite = node.GetSprite("MobSprite");
        banner = node.GetSprite("Banner");
        icon = node.GetSprite("Icon");
        placementID = node.GetChildText("PlacementID");
        placementID_VH = node.GetChildText("PlacementID_VH");

        ingressMap = node.GetChildInt("IngressMap", -1);
        mapIndex = node.GetChildInt("MapIndex", -1);
        nextFloorID = node.GetChildInt("NextFloorID");
        groupID = node.GetChildInt("GroupID");
        groupSort = node.GetChildInt("GroupSort", 100);
        groupID_Raid = node.GetChildInt("GroupID_Raid");
        orderByGroup = node.GetChildInt("OrderByGroup");
        entryMapID = node.GetChildLong("EntryMapID");
        castleID = node.GetChildLong("CastleID");
        // Falls back on castleID, which has to be read first; placed above that line, the fallback
        // would be 0.
        collectionMapID = node.GetChildLong("CollectionMapID", castleID);
        clearRaidMapIDForBossAuto = node.GetChildInt("ClearRaidMapIDForBossAuto");
        worldMapPos = new(node.GetChildFloat("WorldMapX"), node.GetChildFloat("WorldMapY"));
        mapIcons = node.GetChildren("MapIcon", e => new MapIcon(e));
        nearMapIDs = node.GetEachID("NearMap");
        moveMapList = node.GetChildren("AutoMoveMap", e => new MoveMap(e));

        properLevel = node.GetChildInt("ProperLevel", 1);
        properMinLevel = node.GetChildInt("ProperMinLevel");
        // Without a value of its own the upper bound equals the lower one, so properMinLevel must
        // be assigned before this line. A node that gives only ProperMinLevel 20 yields the range
        // 20 to 20.
        properMaxLevel = node.GetChildInt("ProperMaxLevel", properMinLevel);
        minLevel = node.GetChildInt("MinLevel", 1);
        // A missing upper bound is stored as -1, whereas the lower bound defaults to 1; code that
        // compares a level with both has to treat -1 separately.
        maxLevel = node.GetChildInt("MaxLevel", -1);
        minClanLevel = node.GetChildInt("MinClanLevel", 1);
        minAttackPower = node.GetChildInt("MinAttackPower");
        minPlayers = node.GetChildInt("MinPlayers", 1);
        maxPlayers = node.GetChildInt("MaxPlayers", 1);
        ticketID = node.GetChildLong("TicketID");
        freeTicketID = node.GetChildLong("FreeTicketID");
        ticketCount = node.GetChildInt("TicketCount", 1);
        checkEntryTicket = node.GetChildBoolean("CheckEntryTicket");
        checkConditions = new(node);

        allowItem = node.GetChildBoolean("AllowItem", true);
        allowPet = node.GetChildBoolean("AllowPet", true);
        allowRide = node.GetChildBoolean("AllowRide", true);
        allowTransform = node.GetChildBoolean("AllowTransform", true);
        buffs = [.. node.GetEach<long>("Buff")];
        noActivateSkills = CommaList.Readable<long>(node.GetChildText("NoActivateSkills"));
        noActivateBuffs = CommaList.Readable<long>(node.GetChildText("NoActivateBuffs"));

        // Ordinary spawns come first, then those for quests, and both feed the same list and
        // totals. Two elements for unit 7 with counts 3 and 2 leave 7 twice in spawnMobList and 5
        // under key 7 in spawnMobCount.
        foreach (var spawn in node.GetChildren("Spawn").Concat(node.GetChildren("QuestSpawn")))
        {
            // An element without UnitID is kept under -1 rather than skipped, so readers of the
            // list can meet that ID.
            long unitID = spawn.GetAttributeLong("UnitID", -1);
            spawnMobList.Add(unitID);
            spawnMobCount[unitID] = spawnMobCount.GetValueOrDefault(unitID) + spawn.GetAttributeInt("Count");
        }
        // Kept apart from the spawns above because each entry also carries the name of the object
        // at which the unit appears.
        naturalSpawn = node.GetChildren("NaturalSpawn", e => new Spawn(e));
        npcList = node.GetChildren("Npc", e => new NpcInfo(e));
        questIDs = node.GetChildText("QuestID", "");
        // The key itself depends on the language; if the node has no such child, the name is
        // empty, not null.
        bossName = node.GetChildText(node.InLanguage("BossName"), "");

        rewardPackIDs = node.GetEach<long>("RewardPackID");
        rewardPackID_Basic = node.GetChildLong("BasicRewardPackID");
        rewardPackID_First = node.GetChildLong("FirstRewardPackID");
        rewardPackID_Day = node.GetChildLong("DayRewardPackID");
        // Days 1 and 3 become 2 | 8 = 10. To test for day n, check the value against 1 << n.
        rewardDay = ReadDays(node, "RewardDay");
        limitDay = ReadDays(node, "LimitDay");
    }

    public static ResourceMap? Get(long id) => ResourceManager.Get().GetMapByID(id);

    /// <summary>
    /// An id without a record yields its own digits, so the caller has text to show in either case.
    /// </summary>
    public static string GetName(long id) => Get(id)?.name ?? $"{id}";

    /// <summary>The smithy or tavern that this map sends a nation to, or -1.</summary>
    public long GetAutoMoveMapID(MoveMap.Type type, long? nation) =>
        moveMapList.FirstOrDefault(move => move.type == type && move.nation == nation)?.mapID ?? -1;

    /// <summary>
    /// Starts from 0, the empty set, and sets one bit per day, so order and repeats make no
    /// difference. Days must lie between 0 and 31, because a shift of an int uses only the low five
    /// bits of its count: 32 would set the bit of day 0.
    /// </summary>
    static int ReadDays(SmartXmlNode node, string key) =>
        node.GetChildList<int>(key).Aggregate(0, (days, day) => days | (1 << day));

    /// <summary>Where another map's icon lies on this one's picture.</summary>
    public sealed class MapIcon(TXMLElement element)
    {
        public readonly long mapID = element.GetAttributeLong("MapID");
        public readonly float x = element.GetAttributeFloat("X");
        public readonly float y = element.GetAttributeFloat("Y");
    }

    /// <summary>A unit that appears at a named object of the map.</summary>
    public sealed class Spawn(TXMLElement element)
    {
        public readonly int unitID = element.GetAttributeInt("UnitID");
        public readonly string? at = element.GetAttributeText("At");
        /// <summary>
        /// One element can stand for several units; without the attribute it stands for one.
        /// </summary>
        public readonly int count = element.GetAttributeInt("Count", 1);
    }
}
