namespace Orvane.Practice;

/// <summary>A session on the game port, with the account that it speaks for and the character that it plays.</summary>
sealed class WorldSession(PracticeServer server) : Session(server)
{
    Account? account;

    /// <summary>A session belongs to the first account that it names. Null when it names another one later.</summary>
    public Account? Claim(string accountID)
    {
        if (account == null && Account.IsWellFormed(accountID) && Account.IsBots(accountID) == IsBot)
            account = Server.Accounts.Open(accountID);
        return account?.ID == accountID ? account : null;
    }

    public void Kick(IExtensible lastMessage)
    {
        End();
        Send(lastMessage);
    }

    public override void LogOut()
    {
        if (Player is { } player)
            Server.World.Leave(player);
    }
}
