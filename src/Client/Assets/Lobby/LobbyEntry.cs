using System.Text.Json;

namespace Orvane;

/// <summary>
/// What the lobby tells of a server group and of a server alike. A value that is missing or unreadable is 0 or empty.
/// </summary>
public abstract class LobbyEntry(JsonElement entry)
{
    public readonly int id = Number<int>(entry, "id");
    public readonly int channelID = Number<int>(entry, "channelID");
    public readonly string name = Text(entry, "name");

    /// <summary>The load, from 0 to 1.</summary>
    public readonly float popularity = Number<float>(entry, "popularity");

    public readonly List<string> tags = Text(entry, "tags") is { Length: > 0 } list ? [.. list.Split(',')] : [];

    /// <summary>"host:port".</summary>
    public string host { get; set; } = Text(entry, "host");

    protected static T Number<T>(JsonElement entry, string key) where T : struct => new LobbyReply(entry).Number<T>(key);

    static string Text(JsonElement entry, string key) => new LobbyReply(entry).Text(key);
}
