namespace Orvane;

/// <summary>What client and server agree on about friends.</summary>
public static class FriendRule
{
    /// <summary>The status text of a friend who is not connected.</summary>
    public const string Offline = "OFFLINE";
}
