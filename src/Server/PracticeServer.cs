using System.Net;

namespace Orvane.Practice;

/// <summary>
/// Stands in for the game, chat and lobby servers on loopback. All its work, the sockets included, is done in
/// <see cref="Tick"/>, so the world needs no locks and a test can run it in step with a client. It listens as soon as it is made.
/// </summary>
public sealed partial class PracticeServer : IDisposable
{
    public const string GroupName = "Hearthside";

    /// <summary>The id of the one server group, of its one server and of that server's channel.</summary>
    public const int GroupID = 1;

    const int MaxConnections = 2000;

    static readonly TimeSpan TickInterval = TimeSpan.FromMilliseconds(15);

    readonly Lock gate = new();
    readonly List<Connection> connections = [];
    readonly List<Listener> listeners = [];
    readonly Listener lobbyListener, worldListener, chatListener, deadListener;
    readonly double startedAt;
    readonly long startTimestamp;
    readonly Thread? thread;
    volatile bool isDisposed;

    /// <exception cref="System.Net.Sockets.SocketException">A port that was asked for is taken.</exception>
    /// <exception cref="IOException">The save file cannot be read.</exception>
    public PracticeServer(ServerOptions? options = null, Switches? switches = null)
    {
        HandlerCheck.Run();
        Hook.CheckAll();
        Options = options ?? new ServerOptions();
        Switches = switches ?? new Switches();
        startedAt = DeviceTime;
        startTimestamp = Options.Clock.GetTimestamp();
        Random = new Random(Options.Seed);
        Accounts = new AccountStore(this);
        Characters = new CharacterDirectory(this);
        Timers = new Timers(this);
        Calendar = new Calendar(this);
        Luck = new Random(Options.Seed);
        World = new World(this);
        store = new WorldStore(this, Options.SaveFile is { } path ? new SaveFile(path, Options.Log) : null);
        using (Enter())
            store.Load();
        try
        {
            lobbyListener = AddListener(Options.Ports.Lobby, peer => new HttpConnection(this, peer));
            worldListener = AddListener(Options.Ports.World, peer => new FrameConnection(new WorldSession(this), peer));
            chatListener = AddListener(Options.Ports.Chat, peer => new FrameConnection(new ChatSession(this), peer));
            deadListener = AddListener(0, null);
            Start();
        }
        catch
        {
            listeners.ForEach(listener => listener.Dispose());
            throw;
        }

        if (!Options.IsDrivenByHand)
        {
            thread = new Thread(Run) { Name = "Practice server", IsBackground = true };
            thread.Start();
        }
    }

    public ServerOptions Options { get; }

    public Switches Switches { get; }

    public Ports Ports => new(lobbyListener.Port, worldListener.Port, chatListener.Port);

    public ServerAddresses Addresses => new(Ports);

    public string LobbyUrl => Addresses.LobbyUrl;

    public string UpdateUrl => Addresses.UpdateUrl;

    public string ReviewUrl => Addresses.ReviewUrl;

    public string WorldAddress => Addresses.World;

    internal WorldData Data => Options.Data;

    internal World World { get; }

    internal LoginTickets Tickets { get; } = new();

    /// <summary>
    /// For jitter. Each field has a source of its own, so that jitter does not steer the monsters.
    /// </summary>
    internal Random Random { get; }

    /// <summary>For the dice of the game: damage, loot, boxes.</summary>
    internal Random Luck { get; }

    /// <summary>An address at which connecting is refused.</summary>
    internal string DeadAddress => $"{IPAddress.Loopback}:{deadListener.Port}";

    /// <summary>
    /// Accepts, reads, answers, moves the world on to the clock's time, sends what is due, and saves. Never waits.
    /// </summary>
    public void Tick()
    {
        using (Enter())
        {
            if (isDisposed)
                return;

            double now = RealNow;
            MakeUpForSleep();
            scriptedClients.ForEach(scripted => scripted.Update());
            listeners.ForEach(AcceptFrom);
            connections.ForEach(connection => connection.Receive(now));
            Timers.Run(Now);
            Bots.Update(this);
            Guard("Advancing the world", () => World.Advance(Now));
            connections.ForEach(connection => connection.Flush(now));
            connections.RemoveAll(connection => connection.Peer.IsClosed);
            store.SaveIfDue();
        }
    }

    /// <summary>Drops every connection and refuses new ones. The ports stay reserved for <see cref="Start"/>.</summary>
    public void Stop()
    {
        using (Enter())
        {
            listeners.ForEach(listener => listener.Stop());
            DropConnections();
            store.SaveNow();
        }
    }

    /// <summary>As <see cref="Stop"/>, for the chat port alone.</summary>
    public void StopChat()
    {
        using (Enter())
        {
            chatListener.Stop();
            foreach (var player in World.Players.Where(player => !player.Session.IsBot))
                player.Chat?.End();
        }
    }

    /// <summary>Listens again after <see cref="Stop"/>, on the same ports and with the same characters.</summary>
    public void Start()
    {
        using (Enter())
            listeners.ForEach(listener => listener.Open());
    }

    /// <summary>Cuts every connection without a word, as a failing network would.</summary>
    public void DropConnections()
    {
        using (Enter())
        {
            connections.ForEach(connection => connection.Drop());
            connections.Clear();
        }
    }

    public void Dispose()
    {
        using (Enter())
        {
            if (isDisposed)
                return;

            isDisposed = true;
            listeners.ForEach(listener => listener.Dispose());
            DropConnections();
            scriptedClients.ToList().ForEach(scripted => scripted.Dispose());
            store.SaveNow();
        }
        thread?.Join();
    }

    Listener AddListener(int port, Func<Peer, Connection>? createConnection)
    {
        listeners.Add(new Listener(port, createConnection));
        return listeners[^1];
    }

    void AcceptFrom(Listener listener)
    {
        while (listener.Accept() is { } connection)
        {
            if (connections.Count < MaxConnections)
                connections.Add(connection);
            else
                connection.Drop();
        }
    }

    /// <summary>All work on the server is done under its lock, and with its own game data.</summary>
    WorkScope Enter() => new(gate.EnterScope(), Data.Enter());

    void Run()
    {
        // The first login should not have to wait for these.
        Task.Run(() =>
        {
            WireCodec.WarmUp();
            Data.WarmUp();
        });

        while (!isDisposed)
        {
            try
            {
                Tick();
            }
            catch (Exception error)
            {
                // The server may live inside somebody's game, which an exception on this thread would end.
                ReportFault("A tick", error);
            }
            Thread.Sleep(TickInterval);
        }
    }

    ref struct WorkScope(Lock.Scope locked, DataSet.Scope data)
    {
        readonly DataSet.Scope data = data;
        Lock.Scope locked = locked;

        public void Dispose()
        {
            data.Dispose();
            locked.Dispose();
        }
    }
}
