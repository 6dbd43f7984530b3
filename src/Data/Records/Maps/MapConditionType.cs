namespace Orvane;

/// <summary>What the presence of a map object can depend on.</summary>
public enum MapConditionType
{
    NONE,
    JOB_LEVEL,
    PURE_HP,
    PURE_MP,
    ZODIAC_LEVEL,
    ZODIAC_TOTAL_LEVEL,
    LEVEL,
    NOT_STARTED_QUEST,
    DOING_QUEST,
    COMPLETE_QUEST,
    JOB,
    NATION,
    ZODIAC,
    HAVE_BAG_ITEM,
}
