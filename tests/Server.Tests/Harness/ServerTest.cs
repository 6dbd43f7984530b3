/*
 * Gives each test a PracticeServer that moves only when driven: the test sends through a
 * ScriptedClient, Settle lets the server work, and Pass advances the shared clock in steps. Server
 * log lines gather in Logged, and Dispose fails the test if one of them still contains
 * "Exception". A test that expects a fault therefore has to call TakeFaults before it ends.
 */
using System.Net.Http.Json;
using System.Text.Json;

namespace Orvane.Tests;

/// <summary>A server in the starter world on a clock that the test moves. It fails the test if a handler threw.</summary>
public abstract class ServerTest : IDisposable
{
    protected const int Town = 1001, Village = 1002, Meadow = 1101, Barrow = 1301;

    static readonly HttpClient http = new();

    protected ServerTest() => Server = new PracticeServer(Options);

    protected ManualClock Clock { get; } = new();

    protected List<string> Logged { get; } = [];

    protected PracticeServer Server { get; private set; }

    protected Switches Switches => Server.Switches;

    /// <summary>
    /// Built anew on each read but over the same clock and log, so a server made by Replace goes on
    /// with the old time, and its predecessor's faults still count.
    /// </summary>
    protected ServerOptions Options => new() { Clock = Clock, IsDrivenByHand = true, Log = Logged.Add };

    public virtual void Dispose()
    {
        // Stopping the server first lets faults logged during its shutdown count as well.
        Server.Dispose();
        var faults = TakeFaults();
        Assert.True(faults is [], string.Join('\n', faults));
    }

    protected static Vector2 At(TUnit unit) => new(unit.posX, unit.posY);

    protected static Land LandOf(int mapID) => WorldData.Packaged.LandOf(mapID)!;

    protected void Replace(ServerOptions options)
    {
        Server.Dispose();
        Server = new PracticeServer(options);
    }

    /// <summary>The faults that the test expected, which then do not fail it.</summary>
    protected List<string> TakeFaults()
    {
        var faults = Logged.FindAll(line => line.Contains("Exception"));
        Logged.RemoveAll(faults.Contains);
        return faults;
    }

    protected ScriptedClient Connect(string account) => new(Server, account);

    protected ScriptedClient Enter(string name, int mapID = Town, Vector2? position = null) =>
        ScriptedClient.Enter(Server, name, mapID, position);

    protected int StatusOf(ScriptedClient client, IExtensible request)
    {
        client.Send(request, id: 1);
        Server.Settle();
        client.Update();
        var reply = MessageCatalogue.ReplyOf(request.GetType());
        // Older replies of the same type may still lie in the inbox, so the last one counts; a
        // reply type without a status fails at the cast.
        return ((IHasStatus)client.Inbox.Last(record => record.GetType() == reply)).status;
    }

    protected IEnumerable<string> NamesOf(string account) => Connect(account)
        .Request<GetAccounts.Result>(new GetAccounts { snsID = account }).players
        .Where(slot => slot.id > 0)
        .Select(slot => slot.@public!.name);

    protected void Pass(double seconds, double step = 0.1)
    {
        Server.Settle();
        // Rounding keeps a step that division would lose: 0.3 / 0.1 is slightly below 3 and would
        // be cut to 2.
        for (int left = (int)Math.Round(seconds / step); left > 0; left--)
        {
            Clock.Advance(step);
            Server.Settle();
        }
    }

    protected void Walk(ScriptedClient client, string objectName)
    {
        for (client.WalkTo(objectName); client.IsWalking;)
            Pass(0.1);
    }

    protected HttpResponseMessage Fetch(string path, object? body = null)
    {
        var reply = Begin(path, body);
        // The server is driven by hand, so the wait itself has to tick it; blocking on the task
        // would leave the request unanswered.
        Assert.True(SpinWait.SpinUntil(() => Ticked(reply.IsCompleted), PracticeServer.WaitLimit));
        return reply.Result;
    }

    protected Task<HttpResponseMessage> Begin(string path, object? body) => body == null
        ? http.GetAsync(Server.LobbyUrl + path)
        : http.PostAsync(Server.LobbyUrl + path, new StringContent(JsonSerializer.Serialize(body)));

    protected JsonElement Ask(string path, object body) => Fetch(path, body).Content.ReadFromJsonAsync<JsonElement>().Result;

    protected JsonElement TakeTicket(string account) =>
        Ask("api/issue_login_ticket", new { groupId = "1", snsId = account, vpToken = "" });

    protected bool Ticked(bool result)
    {
        // The argument was worked out before this tick, so a change made here is seen on the next
        // call.
        Server.Tick();
        return result;
    }
}
