namespace Orvane;

/// <summary>The player's friends.</summary>
public sealed partial class PlayerFriendManager
{
    // Not built yet: the friend list.
    public void SendGetFriends(Action? onCompleted, bool withLoading) { }
}
