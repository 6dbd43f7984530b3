namespace Orvane;

/// <summary>The player's friends.</summary>
public sealed partial class PlayerFriendManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    // Not built yet: the friend list.
    public void SendGetFriends(Action? onCompleted, bool withLoading) { }

    public IReadOnlyList<TPlayer> GetFriends() => [];

    public IReadOnlyList<TPlayer> GetRecentPlayers() => [];

    public void AddRecentPlayer(TParty? tParty) { }

    public IReadOnlyList<TPlayer> GetRequestsToMe() => [];
}
