/*
 * Holds the strings under which preferences are kept. A changed value no longer finds what was
 * stored under the old one, so names may be altered more freely than values. Values with {0} or
 * {1} are patterns that have to be formatted before use.
 */
using Orvane.Engine;

namespace Orvane;

// The names under which things are stored.
public static partial class Constants
{
    /// <summary>The two sound categories and the keys of the preference store.</summary>
    public static class Key
    {
        public const string BGM = AudioController.Music;
        public const string FX = AudioController.Effects;
        public const string LOGIN_TYPE = "LOGIN_TYPE";
        public const string SNS_ID = "SNS_ID";
        public const string GUEST_SNS_ID = "GUEST_SNS_ID";
        public const string SELECTED_LANGUAGE = "SELECTED_LANGUAGE";
        public const string KEY_SETTINGS_ALIGN = "KEY_SETTINGS_ALIGN";
        public const string CHAT_FILTER = "CHAT_FILTER";
        public const string CHAT_ALRAM_FILTER = "CHAT_ALRAM_FILTER";
        public const string CHAT_SIMPLE_SIZE = "CHAT_SIMPLE_SIZE";
        public const string LAUNCHED = "LAUNCHED";
        public const string PANEL_FULL_CHAT_ALPHA = "PANEL_FULL_CHAT_ALPHA";
        public const string LAST_READ_LOG_ID = "LAST_READ_LOG_ID";
        public const string LAST_LOGGED_IN_YMD = "LAST_LOGGED_IN_YMD";
        /// <summary>
        /// The ending keeps the positions of the two orientations apart: "Bag" and 2 give
        /// "Bag_2_Landscape" here and "Bag_2_Portrait" below.
        /// </summary>
        public const string POPUP_MOVABLE_POS_LANDSCAPE_F = "{0}_{1}_Landscape";
        public const string POPUP_MOVABLE_POS_PORTRAIT_F = "{0}_{1}_Portrait";
        public const string CANNOT_ASK_TODAY_CONFIRM_DECODE_SCROLL = "CANNOT_ASK_TODAY_CONFIRM_DECODE_SCROLL";
        /// <summary>
        /// The value differs from the constant's name, so nameof would give another key.
        /// </summary>
        public const string NO_USE_POTION_IDS = "NoUsePotionIDs";
        /// <summary>
        /// Each argument has a key of its own: 7 gives "LAST_MAP_ID_RAID_7".
        /// </summary>
        public const string LAST_MAP_ID_RAID = "LAST_MAP_ID_RAID_{0}";
        public const string LAST_MAP_ID_CLAN_RAID = "LAST_MAP_ID_CLAN_RAID_{0}";
        public const string LAST_MAP_ID_DAILY_DUNGEON = "LAST_MAP_ID_DAILY_DUNGEON_{0}";
    }
}
