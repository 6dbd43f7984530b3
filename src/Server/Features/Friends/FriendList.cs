using static Orvane.Constants.FriendType;

namespace Orvane.Practice;

/// <summary>A character's friends and open requests. Both sides of each are kept in step here.</summary>
sealed class FriendList() : CharacterState("friends")
{
    public const int Longest = 100;

    public List<long> Friends { get; } = [];

    public List<long> Asked { get; } = [];

    public List<long> AskedBy { get; } = [];

    /// <summary>When points last went to whom. It outlasts a friendship, so that making it again sends nothing twice.</summary>
    public Dictionary<long, double> SentAt { get; } = [];

    public static bool AreFriends(Character one, Character other) => one.State<FriendList>().Friends.Contains(other.ID);

    public static IEnumerable<Character> FriendsOf(Character character) =>
        character.State<FriendList>().Friends.Select(character.Server.Characters.Find).OfType<Character>();

    public static bool HasSentToday(Character sender, long receiverID) =>
        sender.State<FriendList>().SentAt.GetValueOrDefault(receiverID) >= sender.Server.Calendar.StartOf(Period.Day);

    public static int SendsLeft(Character sender) => GameData.PLAYER.MAX_FRIENDSHIP_POINT_SENDING_COUNT
        - sender.State<FriendList>().SentAt.Keys.Count(id => HasSentToday(sender, id));

    public static void Request(Character asker, Character asked)
    {
        asker.State<FriendList>().Asked.Add(asked.ID);
        asked.State<FriendList>().AskedBy.Add(asker.ID);
    }

    /// <returns>False if there was no such request.</returns>
    public static bool DropRequest(Character asker, Character asked)
    {
        asked.State<FriendList>().AskedBy.Remove(asker.ID);
        return asker.State<FriendList>().Asked.Remove(asked.ID);
    }

    public static void Join(Character one, Character other)
    {
        Part(one, other);
        one.State<FriendList>().Friends.Add(other.ID);
        other.State<FriendList>().Friends.Add(one.ID);
    }

    /// <summary>Ends the friendship, and any request between the two.</summary>
    public static void Part(Character one, Character other)
    {
        DropRequest(one, other);
        DropRequest(other, one);
        one.State<FriendList>().Friends.Remove(other.ID);
        other.State<FriendList>().Friends.Remove(one.ID);
    }

    /// <summary>The friend's record as the viewer's list shows it. A partner in marriage is the best friend.</summary>
    public static TPlayer Describe(Character friend, Player viewer)
    {
        bool hasSent = HasSentToday(viewer.Character, friend.ID);
        bool hasGot = HasSentToday(friend, viewer.Character.ID);
        var field = friend.Player?.Field;
        var record = friend.ToListRecord();
        record.friend = new()
        {
            status_text = field?.Land.Record.NameIn(viewer.Language) ?? FriendRule.Offline,
            last_connected_at = field == null ? friend.Public.lastConnectedAt * TimeSpan.MillisecondsPerSecond : -1,
            room_channel_id = field?.Channel ?? 0,
            server_channel_id = field == null ? 0 : PracticeServer.GroupID,
            both_friend = true,
            already_send_friendship_point_today = hasSent,
            have_to_send_back = hasGot && !hasSent,
            is_friend_point_exchanging_completed = hasGot && hasSent,
            friend_type = viewer.Character.Partner == friend ? BEST_FRIEND : NORMAL_FRIEND,
        };
        return record;
    }

    [OnLogin]
    static void MarkRequests(Player player, LoginResult login) =>
        login.badgeFriends = player.State<FriendList>().AskedBy.Count > 0;

    [OnCharacterDeleted]
    static void Forget(Character character)
    {
        var list = character.State<FriendList>();
        long[] known = [.. list.Friends, .. list.Asked, .. list.AskedBy];
        foreach (var other in known.Select(character.Server.Characters.Find).OfType<Character>())
            Part(character, other);
    }
}

/// <summary>Reported to each of the two who is online.</summary>
sealed record Befriended(Character Friend) : ProgressEvent;

/// <summary>Once for each receiver.</summary>
sealed record SentFriendship(Character Friend) : ProgressEvent;
