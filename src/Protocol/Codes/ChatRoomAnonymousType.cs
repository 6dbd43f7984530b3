namespace Orvane.Wire;

/// <summary>Whether the members of a chat room go by their names, by nicknames, or as they choose.</summary>
public static class ChatRoomAnonymousType
{
    public const int PUBLIC = 0;
    public const int ANONYMOUS = 1;
    public const int PUBLIC_ANONYMOUS = 2;
}
