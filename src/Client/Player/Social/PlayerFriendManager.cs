namespace Orvane;

/// <summary>The player's friends and the open requests for friendship, as the server last reported them.</summary>
public sealed partial class PlayerFriendManager : PlayerManager
{
    readonly List<TPlayer> _friends = [], _requestsToMe = [], _requestsFromMe = [];

    public PlayerFriendManager(MyPlayer myPlayer) : base(myPlayer) => LoadRecentPlayers();

    /// <summary>To how many more friends the player may send friendship points today.</summary>
    public int gs_remainedSendCount { get; private set; }

    public int gs_totalSendCount { get; private set; }

    /// <summary>Like the other lists, it is refilled in place.</summary>
    public List<TPlayer> GetFriends() => _friends;

    public List<TPlayer> GetRequestsToMe() => _requestsToMe;

    public List<TPlayer> GetRequestsFromMe() => _requestsFromMe;

    public bool IsFriend(long playerId) => _friends.Exists(friend => friend.id == playerId);

    public bool CanRequestFriend(long playerId) =>
        !_friends.Concat(_requestsFromMe).Concat(_requestsToMe).Any(player => player.id == playerId);

    /// <summary>Asks for friendship. Every screen asks here, so that all know who has been asked.</summary>
    public void SendRequestFriend(TPlayer tplayer, Action? onSuccess, AskOptions options = AskOptions.None) =>
        Ask(
            new RequestFriend { playerID = tplayer.id }, _ => onSuccess?.Invoke(), options | AskOptions.Once,
            apply: _ => _requestsFromMe.Add(tplayer));

    /// <summary>The friend stays listed until the list is fetched again.</summary>
    public void SendRemoveFriend(long playerID, Action? onSuccess) =>
        Ask(new RemoveFriend { playerID = playerID }, _ => onSuccess?.Invoke());

    public void SendCancelRequestFriend(TPlayer tplayer, Action? onSuccess) =>
        Ask(
            new CancelRequestFriend { playerID = tplayer.id }, _ => onSuccess?.Invoke(),
            apply: _ => _requestsFromMe.RemoveAll(asked => asked.id == tplayer.id));

    /// <summary>A refusal leaves the list as it is.</summary>
    public void SendGetFriends(
        Action? onSuccess, bool excludePartyMember = false, AskOptions options = AskOptions.None, Action? onFailed = null) =>
        Ask(new GetFriends { excludePartyMember = excludePartyMember }, reply =>
        {
            _friends.Refill(reply.friends);
            _requestsFromMe.RemoveAll(asked => IsFriend(asked.id));
            gs_remainedSendCount = reply.remainingCount;
            gs_totalSendCount = reply.totalCount;
            onSuccess?.Invoke();
        }, options, onFailed);

    public void SendGetRequestFriends(Action? onSuccess, AskOptions options = AskOptions.None, Action? onFailed = null) =>
        Ask(new GetRequestFriends(), reply =>
        {
            _requestsFromMe.Refill(reply.gotRequestFromMe);
            _requestsToMe.Refill(reply.sentRequestToMe);
            onSuccess?.Invoke();
        }, options, onFailed);
}
