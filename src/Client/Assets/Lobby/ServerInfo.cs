using System.Text.Json;

namespace Orvane;

/// <summary>One server of the chosen group, which is one channel.</summary>
public sealed class ServerInfo(JsonElement entry) : LobbyEntry(entry);
