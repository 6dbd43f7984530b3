namespace Orvane.Practice;

/// <summary>A connection to the game port, with the account that it speaks for and the character that it plays.</summary>
sealed class WorldSession(PracticeServer server, Peer peer) : Session(server, peer)
{
    Account? account;

    /// <summary>Null until a login, and after a logout.</summary>
    public Player? Player { get; set; }

    /// <summary>A connection belongs to the first account that it names. Null when it names another one later.</summary>
    public Account? Claim(string accountID)
    {
        if (account is null && Account.IsWellFormed(accountID))
            account = Server.Accounts.Open(accountID);
        return account?.ID == accountID ? account : null;
    }

    public void LeaveWorld()
    {
        if (Player is { } player)
            Server.World.Leave(player);
    }

    public void Kick(IExtensible lastMessage)
    {
        LeaveWorld();
        Send(lastMessage);
        IsEnding = true;
    }

    public override void Drop(string? reason = null)
    {
        LeaveWorld();
        base.Drop(reason);
    }
}
