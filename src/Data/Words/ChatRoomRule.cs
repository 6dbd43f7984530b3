namespace Orvane;

/// <summary>The kinds and bounds of chat rooms.</summary>
public static class ChatRoomRule
{
    /// <summary>Values of <see cref="TChatRoom.type"/>.</summary>
    public const int Clan = 1, Public = 3, Normal = 4;

    /// <summary>The only role that can be handed over.</summary>
    public const int MasterRole = 1;

    public const int MinMembers = 2, MaxMembers = 50;
    public const int NoPassword = 0, HighestPassword = 10000;
    public const int TitleLimit = 24, DescriptionLimit = 80, NoticeLimit = 128, TagLimit = 10, NicknameLimit = 12;

    public static bool IsMemberLimit(int limit) => limit is >= MinMembers and <= MaxMembers;

    public static bool IsPassword(int number) => number is > NoPassword and <= HighestPassword;

    public static bool IsFull(TChatRoom room) => room.member_count >= room.max_member_count;

    /// <summary>How many rooms of that kind one player may be the master of.</summary>
    public static int MaxOwned(int type) =>
        type == Public ? GameData.PLAYER.PUBLIC_CHAT_ROOM_MAKE_MAX_COUNT : GameData.PLAYER.NORMAL_CHAT_ROOM_MAKE_MAX_COUNT;

    public static int MaxJoined(int type) =>
        type == Public ? GameData.PLAYER.CHAT_ROOM_PUBLIC_JOIN_COUNT : GameData.PLAYER.CHAT_ROOM_NORMAL_JOIN_COUNT;

    /// <param name="policy">A <see cref="ChatRoomAnonymousType"/>.</param>
    public static bool Allows(int policy, bool isAnonymous) =>
        policy != (isAnonymous ? ChatRoomAnonymousType.PUBLIC : ChatRoomAnonymousType.ANONYMOUS);
}
