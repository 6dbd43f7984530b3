namespace Orvane;

/// <summary>
/// What the lobby tells of a server group and of a server alike. A value that is missing or unreadable is 0 or empty.
/// </summary>
public abstract class LobbyEntry(LobbyReply entry)
{
    public readonly int id = entry.Number<int>("id");
    public readonly int channelID = entry.Number<int>("channelID");
    public readonly string name = entry.Text("name");

    /// <summary>The load, from 0 to 1.</summary>
    public readonly float popularity = entry.Number<float>("popularity");

    public readonly List<string> tags = entry.Text("tags") is { Length: > 0 } list ? [.. list.Split(',')] : [];

    /// <summary>"host:port".</summary>
    public string host { get; set; } = entry.Text("host");
}
