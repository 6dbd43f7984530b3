/*
 * Names the parts of an icon as single bits in FlagOption and joins them in FlagType into ready
 * sets. An icon holds one FlagType at a time and casts it back to FlagOption to test a part, so
 * the values of both enums have to agree bit by bit. For example, REWARD_SIMPLE is 1 | 2 | 256 =
 * 259: ground, border and value text.
 */
using static Orvane.Thumb.FlagOption;

namespace Orvane;

// The words in which screens tell an icon what it may show.
public sealed partial class Thumb
{
    public enum Power { UPPER, LOWER, NONE }

    /// <summary>
    /// The number itself is handed to GetThumbBack to find the skin, so the order matters: SLOT_BG
    /// is 0 and SLOT_CASH is 5.
    /// </summary>
    public enum BackType { NONE = -1, SLOT_BG, SLOT_GUARDIAN01, SLOT_GUARDIAN02, SLOT_GUARDIAN03, SLOT_GUARDIAN04, SLOT_CASH }

    /// <summary>One for each mark.</summary>
    [Flags]
    public enum FlagOption
    {
        BACK = 1 << 0,
        BORDER = 1 << 1,
        PETTYPE = 1 << 2,
        PETSPAWN = 1 << 3,
        LOCK = 1 << 4,
        GAUGE = 1 << 5,
        EQUIP = 1 << 6,
        TRADE = 1 << 7,
        TEXT_VALUE = 1 << 8,
        NEW = 1 << 9,
        PARTY_MASTER = 1 << 10,
        COOL_CHANNELING = 1 << 11,
        COOL_WAITING = 1 << 12,
        DISABLE = 1 << 13,
        SEALED = 1 << 14,
        COMPARE_POWER = 1 << 15,
        TEXT_INFO = 1 << 16,
        NO_USE = 1 << 17,
        CHECKED = 1 << 18,
        USE_ONLY_QUEST = 1 << 19,
        TEXT_LEVEL = 1 << 20,
        TIME_LIMITED = 1 << 21,
    }

    /// <summary>The sets of options that screens choose from.</summary>
    public enum FlagType
    {
        NONE = 0,
        BACK = FlagOption.BACK,
        BACK_BORDER = BACK | BORDER,
        BASIC = BACK_BORDER | PETTYPE | GAUGE | TIME_LIMITED,
        REWARD = BASIC | TEXT_VALUE | TEXT_INFO,
        REWARD_SIMPLE = BACK_BORDER | TEXT_VALUE,
        REWARD_SIMPLE_NONE_BACK = TEXT_VALUE,
        ITEM_COUNT = BACK_BORDER | TEXT_INFO,
        POPUP_SKILL = BACK_BORDER | NEW,
        TOOL_TIP = REWARD | LOCK | EQUIP | TRADE | SEALED | USE_ONLY_QUEST,
        PET_LIST = TOOL_TIP | NEW,
        DISABLE_TOOL_TIP = TOOL_TIP | DISABLE,
        TOOL_TIP_SETITEM = BACK_BORDER | DISABLE,
        QUICK_SLOT = ALL & ~EQUIP,
        USER_INFO = BACK_BORDER | TEXT_LEVEL,
        COLLECTION = BACK_BORDER | PETTYPE | GAUGE | TEXT_INFO,
        /// <summary>
        /// Despite its name it lacks TEXT_LEVEL and CHECKED. SetFlag lets CHECKED through under
        /// whatever set is chosen.
        /// </summary>
        ALL = PET_LIST | DISABLE | PETSPAWN | PARTY_MASTER | COOL_CHANNELING | COOL_WAITING | COMPARE_POWER | NO_USE,
    }
}
