/*
 * Asks the lobby by POST for its server groups, then for the servers of the group chosen in the
 * settings. Both requests run as routines through one shared fetch, which hands the parsed
 * entries, or null, to a lambda. That lambda stores the new list before it calls back, so the
 * caller can read the property at once.
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane;

// The lobby's two lists. A fetch replaces only an earlier one of its own kind, and a failed one leaves the list as it was.
public partial class AssetBundleManager
{
    const string ServerGroupsFailure = "FetchServers failed. Please check your internet connection..";

    Routine? fetchingGroups;
    Routine? fetchingServers;

    public List<ServerGroupInfo> serverGroups { get; private set; } = [];

    public List<ServerInfo> servers { get; private set; } = [];

    public void FetchServerGroups(Action<bool, string?> callback)
    {
        fetchingGroups?.Stop();
        fetchingGroups = StartRoutine(Fetch(Config.ServerGroupsPath, "snsId", Config.AccountID, entries =>
        {
            if (entries != null)
                serverGroups = Offered(entries.ConvertAll(entry => new ServerGroupInfo(entry)));
            callback(entries != null, entries == null ? ServerGroupsFailure : null);
        }));
    }

    /// <summary>Fetches the servers of the chosen group.</summary>
    public void FetchServers(Action? callback, Action? onFailure = null)
    {
        fetchingServers?.Stop();
        // The group is read here, once, so a later choice needs another call.
        string groupID = ValueGrammar.Print(GameSettings.GetServerGroupID());
        fetchingServers = StartRoutine(Fetch(Config.ServerGroupPath, "groupId", groupID, entries =>
        {
            if (entries == null)
            {
                onFailure?.Invoke();
                return;
            }
            servers = entries.ConvertAll(entry => new ServerInfo(entry));
            callback?.Invoke();
        }));
    }

    static List<ServerGroupInfo> Offered(List<ServerGroupInfo> groups)
    {
        // Groups with an id below 1 are for development only, where they stay listed and take the
        // configured host.
        if (!Config.IsDevelopment)
            return groups.FindAll(group => group.id >= 1);

        foreach (var group in groups.Where(group => group.id < 1))
            group.host = Config.fixHost ?? "";
        return groups;
    }

    /// <summary>Gives the objects of the reply's array "servers", or null after any failure.</summary>
    static IEnumerator Fetch(string path, string member, string value, Action<List<LobbyReply>?> onAnswer)
    {
        // Plain joining works because the base address ends in a slash.
        var request = HttpExchange.PostJson(Config.webURL + path, new JsonObject { [member] = value }.ToJsonString());
        yield return request.Wait();
        // A single entry that is no object makes the whole result null, while an empty array
        // counts as success and empties the list.
        var entries = LobbyReply.Of(request)?.Objects("servers");
        if (entries == null)
            Log.Warning($"The lobby's {path} failed: {request.Error ?? "The answer is no list of servers."}");
        onAnswer(entries);
    }
}
