/*
 * Holds the condition kinds as string constants, each equal to its own identifier. Being
 * compile-time constants, they can serve as case labels in a switch over the text of a condition,
 * and no table of names has to be kept beside them.
 */
namespace Orvane;

/// <summary>The kinds of start conditions, as the quest table names them.</summary>
public static class QuestConditionType
{
    /// <summary>
    /// Because nameof supplies the value, renaming a constant also changes the string, and text in
    /// the quest table that uses the former name no longer matches it.
    /// </summary>
    public const string EXCLUDE_QUEST_ID = nameof(EXCLUDE_QUEST_ID);
    /// <summary>
    /// The spelling of the identifier is the spelling of the value, so the two can only change
    /// together with the table.
    /// </summary>
    public const string PROCEDING_QUEST_ID = nameof(PROCEDING_QUEST_ID);
    public const string DOING_QUEST_ID = nameof(DOING_QUEST_ID);
    public const string LEVEL = nameof(LEVEL);
    public const string JOB = nameof(JOB);
    public const string ZODIAC = nameof(ZODIAC);
    public const string NATION = nameof(NATION);
    public const string ATTACK = nameof(ATTACK);
    public const string AVATAR = nameof(AVATAR);
    public const string OWN_ITEM = nameof(OWN_ITEM);
    public const string TIME = nameof(TIME);
    public const string WEATHER = nameof(WEATHER);
    public const string BUY_ITEM = nameof(BUY_ITEM);
    public const string CLIENT_VERSION = nameof(CLIENT_VERSION);
    public const string HAVE_EMPTY_PET_SLOT = nameof(HAVE_EMPTY_PET_SLOT);
    public const string NOT_OWN_ITEM = nameof(NOT_OWN_ITEM);
    public const string OWN_ITEM_IN_MAIN_BAG = nameof(OWN_ITEM_IN_MAIN_BAG);
    public const string NOT_IN_TUTORIAL = nameof(NOT_IN_TUTORIAL);
    public const string DEAD = nameof(DEAD);
    public const string JOIN_CLAN = nameof(JOIN_CLAN);
    public const string HAS_PARTY = nameof(HAS_PARTY);
    public const string USE_ITEM = nameof(USE_ITEM);
    public const string ZODIAC_LEVEL = nameof(ZODIAC_LEVEL);
    public const string ZODIAC_TOTAL_LEVEL = nameof(ZODIAC_TOTAL_LEVEL);
    public const string PURE_HP = nameof(PURE_HP);
    public const string PURE_MP = nameof(PURE_MP);
    public const string JOB_LEVEL = nameof(JOB_LEVEL);
    public const string ON_MAP = nameof(ON_MAP);
    public const string OPEN_POPUP = nameof(OPEN_POPUP);
    public const string ACTIVE_PANEL = nameof(ACTIVE_PANEL);
    public const string DISPATCH_EVENT = nameof(DISPATCH_EVENT);
    public const string EMPTY_CELL_COUNT = nameof(EMPTY_CELL_COUNT);
}
