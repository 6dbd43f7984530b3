namespace Orvane.Wire;

/// <summary>The channels of <see cref="Say.chat_message_type"/> and of the chat log.</summary>
public static class ChatMessageType
{
    public const int ALL = -1;
    public const int MEGAPHONE = 0;
    public const int LOCAL = 1;
    public const int PARTY = 2;
    public const int CLAN = 3;
    public const int WHISPER = 4;
    public const int SYSTEM = 5;
    public const int NON_CHAT_MESSAGE = 6;
    public const int PARTY_ADVERTISE = 7;
    public const int CHATROOM = 90;
    public const int DATE_DIVIDE = 100;
}
