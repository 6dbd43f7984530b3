/*
 * Collects the options' values as readable texts in two dictionaries, one for the first value seen
 * and one for the latest. SetVKLog turns an index into a text through TextOf and writes to both,
 * and SendVKLog hands them over whole. OptionKey holds the keys that the pages pass in, and the
 * key decides how TextOf reads the index.
 */
using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

// The analytics record of what the player has changed: each option as it was found and as it was left.
public sealed partial class Popup_Settings
{
    /// <summary>
    /// Both get a new key in the same call, so they hold the same keys in the same order; assigning
    /// to an existing key keeps its place.
    /// </summary>
    readonly OrderedDictionary<string, string> vkLogOptionbef = [], vkLogOptionaft = [];

    /// <param name="index">The place of the choice, 0 for a switch that is on, or a slider's percentage.</param>
    public void SetVKLog(string key, int index)
    {
        string text = TextOf(key, index);
        // TryAdd leaves an existing entry alone, so the first call for a key fixes the text as
        // found, while later calls replace only the text as left. TAB_RANGE with 0 and then 1
        // gives Far before and Near after. The value found must therefore be recorded before the
        // first change.
        vkLogOptionbef.TryAdd(key, text);
        vkLogOptionaft[key] = text;
    }

    /// <summary>
    /// An option recorded without a change goes along too, with the same text on both sides.
    /// Neither dictionary is cleared.
    /// </summary>
    public void SendVKLog() => AnalyticsLog.SendOptionChange("GAME_SETTINGS", vkLogOptionbef, vkLogOptionaft);

    /// <summary>
    /// For SCREEN_SAVER, AUTO_RANGE and AUTO_COUNTER the index picks an entry from a table in the
    /// game data, and a negative entry means off or none. A wait of 600 seconds reads as 10
    /// minutes, 90 seconds are cut to 1, and a counter time of 0 is instant.
    /// </summary>
    static string TextOf(string key, int index)
    {
        // The order of the last two arms counts: unknown keys are caught first, and what remains
        // is taken for a switch, where 0 is on. A new option with several choices needs its own
        // arm above them, or it is recorded as on or off.
        return key switch
        {
            PERFORMANCE => OneOf("UI_Low", "UI_Medium", "UI_High", "UI_Custom"),
            FRAME_RATE => OneOf("UI_Slow", "UI_Medium", "UI_Fast"),
            AUTO_MANNER_MODE => OneOf("UI_Off", "UI_On", "Popup_Settings_AllowGroup"),
            AUTO_TARGET => OneOf("UI_All", "Popup_Settings_ExceptBoss"),
            TAB_RANGE => OneOf("Popup_Settings_Far", "Popup_Settings_Near"),
            SCREEN_SAVER => GameData.PLAYER.SCREEN_SAVER_WAIT_TIME.GetSafe(index, 0) is >= 0 and var seconds
                ? "UI_Time_Minutes_F".L((int)(seconds / TimeSpan.SecondsPerMinute))
                : "UI_Off".L(),
            AUTO_RANGE => GameData.PLAYER.AUTO_PLAY_RANGE.GetSafe(index, 0) is >= 0 and var tiles
                ? "UI_Distance_F".L(tiles)
                : "UI_None".L(),
            AUTO_COUNTER => GameData.PLAYER.AUTO_COUNT_TIME.GetSafe(index, 0) switch
            {
                < 0 => "UI_Off".L(),
                0 => "UI_Instant".L(),
                var delay => "Popup_Settings_Seconds_F".L(delay),
            },
            BGM or SFX or ZOOM or HP_POTION_CONDITION or MP_POTION_CONDITION or HP_SKILL_CONDITION or MP_SKILL_CONDITION =>
                ValueGrammar.Print(index) + "%",
            _ when typeof(OptionKey).GetField(key) == null => "",
            _ => (index == 0 ? "UI_On" : "UI_Off").L(),
        };

        // An index outside the list, negative ones included, gives an empty text instead of an
        // exception.
        string OneOf(params string[] texts) => texts.ElementAtOrDefault(index)?.L() ?? "";
    }

    /// <summary>The options' names in the record.</summary>
    public static class OptionKey
    {
        /// <summary>
        /// Name and value have to be equal, because TextOf looks a key up by reflection as a field
        /// name; nameof ensures that. They have to stay constants to serve as cases in its switch.
        /// Renaming one changes the key in the record.
        /// </summary>
        public const string ZOOM = nameof(ZOOM);
        public const string BGM = nameof(BGM);
        public const string SFX = nameof(SFX);
        public const string PERFORMANCE = nameof(PERFORMANCE);
        public const string FRAME_RATE = nameof(FRAME_RATE);
        public const string SCREEN_SAVER = nameof(SCREEN_SAVER);
        public const string WEATHER = nameof(WEATHER);
        public const string SHOW_NAME = nameof(SHOW_NAME);
        public const string SHOW_CLAN = nameof(SHOW_CLAN);
        public const string SHOW_TITLE = nameof(SHOW_TITLE);
        public const string SHOW_ITEM_NAME = nameof(SHOW_ITEM_NAME);
        public const string SHOW_PET_NAME = nameof(SHOW_PET_NAME);
        public const string SHOW_PET_TRANSFORM = nameof(SHOW_PET_TRANSFORM);
        public const string SHOW_HAT = nameof(SHOW_HAT);
        public const string AUTO_ORIENTATION = nameof(AUTO_ORIENTATION);
        public const string INVITE_FRIEND = nameof(INVITE_FRIEND);
        public const string INVITE_CHAT = nameof(INVITE_CHAT);
        public const string INVITE_GROUP = nameof(INVITE_GROUP);
        public const string WHISPER = nameof(WHISPER);
        public const string SHOW_SHADOW = nameof(SHOW_SHADOW);
        public const string IMPOSTER = nameof(IMPOSTER);
        public const string ENVIRONMENT = nameof(ENVIRONMENT);
        public const string HP_POTION_CONDITION = nameof(HP_POTION_CONDITION);
        public const string MP_POTION_CONDITION = nameof(MP_POTION_CONDITION);
        public const string HP_SKILL_CONDITION = nameof(HP_SKILL_CONDITION);
        public const string MP_SKILL_CONDITION = nameof(MP_SKILL_CONDITION);
        public const string MENUAL_MOVE_AT_AUTO = nameof(MENUAL_MOVE_AT_AUTO);
        public const string AUTO_RANGE = nameof(AUTO_RANGE);
        public const string AUTO_MANNER_MODE = nameof(AUTO_MANNER_MODE);
        public const string AUTO_TARGET = nameof(AUTO_TARGET);
        public const string AUTO_COUNTER = nameof(AUTO_COUNTER);
        public const string TAB_RANGE = nameof(TAB_RANGE);
        public const string SHAKE_CAMERA = nameof(SHAKE_CAMERA);
        public const string ENEMY_SELECTOR = nameof(ENEMY_SELECTOR);
        public const string ALLY_SELECTOR = nameof(ALLY_SELECTOR);
        public const string HP_WARNING = nameof(HP_WARNING);
        public const string ALLOW_NOTICE = nameof(ALLOW_NOTICE);
        public const string ALLOW_NOTICE_NIGHT_NOTICE = nameof(ALLOW_NOTICE_NIGHT_NOTICE);
        public const string ALLOW_NOTICE_GET_FRIENDLY_POINT = nameof(ALLOW_NOTICE_GET_FRIENDLY_POINT);
        public const string ALLOW_NOTICE_INVITE_FRIEND = nameof(ALLOW_NOTICE_INVITE_FRIEND);
        public const string ALLOW_NOTICE_KIVO_INQUIRY = nameof(ALLOW_NOTICE_KIVO_INQUIRY);
    }

    /// <summary>The groups of options.</summary>
    public static class OptionType
    {
        public const string ACCOUNT = nameof(ACCOUNT);
        public const string GAME = nameof(GAME);
        public const string BATTLE = nameof(BATTLE);
        public const string NOTICE = nameof(NOTICE);
    }
}
