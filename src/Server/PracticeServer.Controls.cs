using System.Diagnostics;

namespace Orvane.Practice;

// What tests and tools do to a running server, and what they may ask it.
public sealed partial class PracticeServer
{
    /// <summary>Real time. It is reached only when something is broken, so it is far above what a loaded machine needs.</summary>
    internal static readonly TimeSpan WaitLimit = TimeSpan.FromSeconds(30);

    readonly List<ScriptedClient> scriptedClients = [];

    /// <summary>Every message that a client sent, on the thread that ticks.</summary>
    public event Action<IExtensible>? Received;

    /// <summary>How many moves were refused so far. An honest client never raises it.</summary>
    public int RefusedMoves { get; internal set; }

    /// <summary>How many HTTP requests wait for a delay to pass or a silence to end.</summary>
    public int HeldWebRequests => Locked(() => connections.Count(connection => connection is HttpConnection { IsHeld: true }));

    /// <summary>Without the bots.</summary>
    public IReadOnlyList<string> PlayersOnline =>
        Locked(() => World.Players.Where(player => !player.Session.IsBot).Select(player => player.Character.Name).ToList());

    /// <summary>Puts a character with the starting gear into the account's first free slot, and gives that slot.</summary>
    /// <param name="edit">Changes its record: level, job, bags, a pending deletion.</param>
    public int AddCharacter(string account, string name, Action<TPlayer>? edit = null, int? mapID = null,
        Vector2? position = null) =>
        Locked(() =>
        {
            var owner = Accounts.Open(account);
            var signup = CharacterMaker.SampleSignup(Data, Characters.All.Count);
            signup.name = name;
            signup.slot = Array.IndexOf(owner.Slots, null);
            if (signup.slot < 0 || Characters.Find(name) != null)
                throw new InvalidOperationException($"Account {account} is full, or the name {name} is taken.");

            var character = Characters.Create(owner, signup);
            character.Record.location!.map_id = mapID ?? character.MapID;
            character.Position = position;
            edit?.Invoke(character.Record);
            character.RefreshStats();
            return signup.slot;
        });

    /// <summary>The unit of a character who is online, as the server has it.</summary>
    public TUnit UnitOf(string name) => Locked(() => Online(name).Describe());

    public int MapOf(string name) => Locked(() => Online(name).Field.Land.ID);

    /// <summary>Sends any message to a character who is online.</summary>
    public void Push(string name, IExtensible record) => Locked(() => Online(name).Send(record));

    /// <summary>Carries out a tester's command, such as "//level 20", for a player or a bot, and gives its answer.</summary>
    /// <exception cref="CommandException">It was refused.</exception>
    public string Command(string name, string line) => Locked(() => TesterCommand.Run(Online(name), line));

    /// <summary>Has a bot send a message, as if it had thought of it, and gives the reply.</summary>
    public IExtensible? SendAs(string bot, IExtensible request) =>
        Locked(() => (Online(bot).Bot ?? throw new ArgumentException($"{bot} is no bot.")).Send(request));

    /// <summary>Takes a character who is online to a position, or to the home of a map.</summary>
    public void Teleport(string name, int mapID, Vector2? position = null) => Locked(() =>
    {
        var player = Online(name);
        var land = Data.LandOf(mapID) ?? throw new ArgumentException($"There is no map {mapID}.");
        if (land == player.Field.Land)
            player.Place(position ?? land.Home);
        else if (World.Travel(player, land, position ?? land.Home) is var status and not StatusCode.SUCCESS)
            throw new InvalidOperationException($"{name} may not enter map {mapID}: status {status}.");
    });

    /// <summary>
    /// Ticks until the server, its scripted clients and the given connections have each received all that the others sent.
    /// The clock stands still meanwhile, so what a delay holds back stays held.
    /// </summary>
    /// <param name="others">What other clients have sent and received; null while one of them is still at work.</param>
    public void Settle(Func<IReadOnlyList<Traffic>?>? others = null)
    {
        long start = Stopwatch.GetTimestamp();
        for (var pause = new SpinWait(); !TickAndCompare(others); pause.SpinOnce())
        {
            if (Stopwatch.GetElapsedTime(start) > WaitLimit)
                throw new TimeoutException("The server and its clients did not come to rest.");
        }
    }

    /// <summary>Works on a player who is online as a handler would: under the lock, and with the server's data.</summary>
    internal T With<T>(string name, Func<Player, T> work) => Locked(() => work(Online(name)));

    internal void With(string name, Action<Player> work) => Locked(() => work(Online(name)));

    internal bool HasCharacter(string account) => Locked(() => Accounts.Find(account)?.Slots[0] != null);

    internal void Report(IExtensible record) => Received?.Invoke(record);

    internal void Attach(ScriptedClient scripted) => Locked(() => scriptedClients.Add(scripted));

    internal void Detach(ScriptedClient scripted) => Locked(() => scriptedClients.Remove(scripted));

    bool TickAndCompare(Func<IReadOnlyList<Traffic>?>? others)
    {
        // Counted before the tick: only then does a match prove that the tick saw everything and had nothing new to say.
        var traffic = others == null ? [] : others();
        using (Enter())
        {
            Tick();
            return traffic != null && traffic.All(IsLevelWith)
                && scriptedClients.TrueForAll(scripted => IsLevelWith(scripted.Traffic));
        }
    }

    bool IsLevelWith(Traffic client)
    {
        if (client.ServerPort != worldListener.Port && client.ServerPort != chatListener.Port)
            return true;

        foreach (var connection in connections)
        {
            var peer = connection.Peer;
            if (peer.RemotePort == client.OwnPort && peer.LocalPort == client.ServerPort)
            {
                return client.IsOpen && !peer.IsSendClosed
                    && peer.BytesRead == client.Sent && peer.BytesWritten == client.Received;
            }
        }
        return !client.IsOpen;
    }

    Player Online(string name) => World.Players.FirstOrDefault(player => player.Character.Name == name)
        ?? throw new InvalidOperationException($"{name} is not online.");

    T Locked<T>(Func<T> work)
    {
        using (Enter())
            return work();
    }

    void Locked(Action work)
    {
        using (Enter())
            work();
    }
}
