namespace Orvane;

/// <summary>The instance of a map that the player is in.</summary>
public sealed partial class Room(JoinRoom joined)
{
    /// <summary>The channel that the player chose on another server, for the next login.</summary>
    public static int preferredRoomChannelID { get => Stage.Local<Choice>().ChannelID; set => Stage.Local<Choice>().ChannelID = value; }

    public TRoom? troom { get; } = joined.room;

    public int mode { get; } = joined.room?.mode ?? 0;

    public ResourceMap? GetResourceMap() => troom == null ? null : ResourceMap.Get(troom.mapID);

    // Not built yet: the room's state and timers.
    public void Destroy() { }

    /// <summary>The kinds of room.</summary>
    public static partial class Mode
    {
        public const int CASTLE_BATTLE = 10;
        public const int ARENA_FRIENDSHIP_1VS1 = 17;
        public const int ARENA_RANK_3VS3 = 20;
        public const int ABYSS_TOWER = 21;

        public static bool IsArena(int mode) => mode is >= ARENA_FRIENDSHIP_1VS1 and <= ARENA_RANK_3VS3;
    }

    sealed class Choice
    {
        public int ChannelID { get; set; }
    }
}
