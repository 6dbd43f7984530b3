namespace Orvane;

// The kinds of alerts, toasts and chat.
public static partial class Constants
{
    /// <summary>The windows that the server can ask for.</summary>
    public abstract class Alert : AlertType;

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
        public const int NONE = 0;
        public const int PARTY = 1;
        public const int CLAN = 2;
    }
}
