namespace Orvane;

/// <summary>What client and server agree on about friends, guest books and proposals.</summary>
public static class FriendRule
{
    /// <summary>The status text of a friend who is not connected.</summary>
    public const string Offline = "OFFLINE";

    /// <summary>The most characters in an entry of a guest book, in a comment and in the greeting.</summary>
    public const int GuestBookLimit = 40;

    /// <summary>How long a proposal of marriage waits for its answer.</summary>
    public const int ProposalSeconds = 20;
}
