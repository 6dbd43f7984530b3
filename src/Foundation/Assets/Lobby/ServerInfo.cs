namespace Orvane;

/// <summary>One server of the chosen group, which is one channel.</summary>
public sealed class ServerInfo(LobbyReply entry) : LobbyEntry(entry);
