/*
 * Reads one objective from its XML element and brings the differing attributes of the types into
 * one common shape. Read picks the branch for the type, small local functions fetch the attributes
 * with their defaults, and Make builds the object. Types that concern several things pass through
 * With, which fills the two lists.
 */
using static Orvane.QuestObjectiveType;

namespace Orvane;

/// <summary>One thing that a quest asks for. What the numbers mean depends on the type.</summary>
public sealed class QuestObjective(
    int index, QuestObjectiveType type, ResourceTag tag, long id, long param2, long param3, long param4,
    QuestProgressType progressType)
{
    public readonly int index = index;
    public readonly QuestObjectiveType type = type;
    public readonly ResourceTag tag = tag;

    /// <summary>The item, monster, map, NPC, room mode or zodiac sign concerned.</summary>
    public readonly long id = id;

    /// <summary>The count or level to reach.</summary>
    public readonly long param2 = param2;

    /// <summary>
    /// Its meaning varies by type: Grade for GIVE_ITEM_TO_NPC, a fixed 1 for moving, buying and
    /// selling, otherwise 0.
    /// </summary>
    public readonly long param3 = param3;

    /// <summary>The map on which it is done; below 1 for none.</summary>
    public readonly long param4 = param4;

    /// <summary>
    /// Filled for types that take lists, whose id is then -1; empty for the others.
    /// </summary>
    public readonly List<long> paramList1 = [];
    public readonly List<long> paramList2 = [];
    public readonly QuestProgressType progressType = progressType;

    public static QuestObjective Read(TXMLElement e, int index)
    {
        const QuestProgressType Counted = QuestProgressType.COUNT;
        var type = e.GetAttributeEnum("Type", UNKNOWN);
        var given = e.GetAttributeEnum("ProgressType", QuestProgressType.TURE_OR_FALSE);
        // HUNTING with ID 12, Count 5 and MapID 3 gives id 12, param2 5, param3 0 and param4 3.
        // Some types ignore the given progress type and set their own.
        return type switch
        {
            COLLECT_ITEM => Make(ID(), Goal(), QuestProgressType.PRECENT, param4: Map()),
            MOVE_TO_MAP => Make(ID(), 1, given, param3: 1),
            HUNTING or QUESTOBJECT_CLICKED or QUESTOBJECT_CAPTURE or QUESTOBJECT_AREA_POINT or GET_FIELD_DROP_ITEM =>
                Make(ID(), Goal(), Counted, param4: Map()),
            BUY_ITEM or SELL_ITEM => Make(ID(), Goal(), given, param3: 1),
            UPGRADE_ITEM or LEVEL_UP or JOB_LEVEL_UP or ZODIAC_TOTAL_LEVEL_UP => Make(ID(), Goal("Level"), Counted),
            UPGRADE_SKILL => Make(-1, 1, given).With(List("ID"), List("Level")),
            EQUIP_ITEM => Make(-1, Goal(), given).With(List("ID"), []),
            PLAY_MODE or START_MODE => Make(e.GetAttributeInt("Mode"), Goal(), Counted),
            START_MAP_ID or PLAY_MAP_ID => Make(-1, Goal(), Counted).With(List("MapID"), []),
            QUESTOBJECT_AREA_USE_ITEM => Make(ID("ItemID"), Goal(), Counted, param4: Map()),
            ALIVE_TIME => Make(ID(), Goal("Time"), Counted),
            ZODIAC_LEVEL_UP => Make((long)Zodiac.FromString(e.GetAttributeText("Zodiac")), Goal("Level"), Counted),
            PURE_HP or PURE_MP => Make(ID(), e.GetAttributeLong("Param2", 1), Counted),
            GIVE_ITEM_TO_NPC => Make(ID("ItemID"), Goal(), Counted, param3: e.GetAttributeInt("Grade", -1)),
            _ => Make(ID(), Goal(), given),
        };

        long ID(string key = "ID") => e.GetAttributeLong(key);
        int Goal(string key = "Count") => e.GetAttributeInt(key, 1);
        int Map() => e.GetAttributeInt("MapID", -1);
        // The attribute must be present, unlike those read with defaults. Its pieces are parsed
        // only when With adds them.
        IEnumerable<long> List(string key) => e.RequireAttribute(key).Split(',').Select(piece => e.Parse<long>(key, piece));

        QuestObjective Make(long id, long goal, QuestProgressType progress, long param3 = 0, long param4 = 0) =>
            new(index, type, e.GetAttributeEnum("Tag", ResourceTag.UNKNOWN), id, goal, param3, param4, progress);
    }

    /// <summary>
    /// Appends to the lists and returns the same object, so it can follow Make within a switch arm.
    /// </summary>
    QuestObjective With(IEnumerable<long> list1, IEnumerable<long> list2)
    {
        paramList1.AddRange(list1);
        paramList2.AddRange(list2);
        return this;
    }
}
