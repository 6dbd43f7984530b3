namespace Orvane;

/// <summary>A world that the player can choose at the start. One whose id is below 1 is for developers.</summary>
public sealed class ServerGroupInfo(LobbyReply entry) : LobbyEntry(entry)
{
    /// <summary>The most characters that may be created here; 0 for no limit.</summary>
    public readonly int limit_creation_players = entry.Number<int>("limit_creation_players");

    public readonly int created_players = entry.Number<int>("created_players");

    /// <summary>How many characters the account has here.</summary>
    public readonly int accountCounter = entry.Number<int>("accountCounter");
}
