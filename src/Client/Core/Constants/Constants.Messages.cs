/*
 * Names the numbers that server messages and chat settings carry, so that other code need not
 * write them bare. Alert, ToastType and VoiceChatTarget hold plain values of which one applies at
 * a time, while ChatFilterFlags holds bits that are combined.
 */
namespace Orvane;

public static partial class Constants
{
    /// <summary>The windows that the server can ask for.</summary>
    public static class Alert
    {
        /// <summary>
        /// The numbers are agreed with the server, so they must not be renumbered to close the
        /// gaps, such as 2, 4 and 5.
        /// </summary>
        public const int NORMAL = 0;
        public const int INVITE_CLAN = 1;
        public const int INVITE_ROOM = 3;
        public const int YES_NO = 6;
        public const int INPUT = 7;
        public const int NOTICE = 8;
        public const int REQUEST = 11;
        public const int BUY_ITEM = 12;
        public const int FOUND_ITEM = 13;
        public const int INACTIVE_REWARD = 14;
        public const int MINI_ALERT = 15;
        public const int CONNECT_SNS = 16;
        public const int DAY_CONTINUED_2 = 18;
        public const int INVITE_PARTY = 19;
        public const int BANNED = 22;
        public const int EVENT_DAY_CONTINUED = 23;
        public const int DEAD_RESPAWN = 24;
        public const int MAPALERT_BOSS = 25;
        public const int VOTE_KICK_PARTY = 26;
        public const int FAILED_QUEST_TIME = 27;
        public const int GET_ITEM = 28;
        public const int VOTE_PARTY_RETRY_GAME = 29;
        public const int VOTE_PARTY_SIMPLE = 30;
        public const int KILLED_MESSAGE = 31;
        public const int JOIN_QUEST_FIELD = 32;
        public const int JOIN_TO_PARTY_MASTER = 33;
        public const int REQUEST_JOIN_PARTY = 34;
        public const int VOTE_PARTY_ENTER_GAME = 35;
        public const int INVITE_HOUSING_FIELD = 36;
    }

    /// <summary>The kinds of toast that the server sends.</summary>
    public static class ToastType
    {
        public const int NORMAL = 0;
        public const int STAT = 1;
        public const int NPC = 2;
        public const int ACHIEVEMENT = 3;
        public const int BUFF_STAT = 4;
    }

    /// <summary>The channels that a chat filter lets through, one bit each.</summary>
    public static class ChatFilterFlags
    {
        /// <summary>
        /// The low sixteen bits, so it also lets through bits from 128 up that have no name here.
        /// LOCAL and PARTY together make 6, and 6 &amp; CLAN is 0, which shuts the clan out.
        /// </summary>
        public const int ALL = 65535;
        public const int MEGAPHONE = 1;
        public const int LOCAL = 2;
        public const int PARTY = 4;
        public const int CLAN = 8;
        public const int WHISPER = 16;
        public const int SYSTEM = 32;
        public const int PARTY_ADVERTISEMENT = 64;
    }

    /// <summary>Who hears the voice chat.</summary>
    public static class VoiceChatTarget
    {
        /// <summary>
        /// Plain values, not bits: CLAN is 2 here but 8 in the chat filter, so the two sets cannot
        /// be mixed.
        /// </summary>
        public const int NONE = 0;
        public const int PARTY = 1;
        public const int CLAN = 2;
    }
}
