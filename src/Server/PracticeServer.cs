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

    const int MostConnections = 2000;

    static readonly TimeSpan TickInterval = TimeSpan.FromMilliseconds(15);

    readonly Lock gate = new();
    readonly List<Connection> connections = [];
    readonly List<Door> doors = [];
    readonly Door lobbyDoor, worldDoor, chatDoor, deadDoor;
    readonly double startedAt;
    readonly long startTimestamp;
    readonly Thread? thread;
    volatile bool isDisposed;

    /// <exception cref="System.Net.Sockets.SocketException">A port that was asked for is taken.</exception>
    /// <exception cref="IOException">The save file cannot be read.</exception>
    public PracticeServer(ServerOptions? options = null, Switches? switches = null)
    {
        Options = options ?? new ServerOptions();
        Switches = switches ?? new Switches();
        startedAt = (Options.Clock.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds;
        startTimestamp = Options.Clock.GetTimestamp();
        Chance = new Random(Options.Seed);
        Accounts = new AccountBook(Options.SaveFile is { } path ? new SaveFile(path, Options.Log) : null);
        World = new World(this);
        try
        {
            lobbyDoor = AddDoor(Options.Ports.Lobby, peer => new WebVisit(this, peer));
            worldDoor = AddDoor(Options.Ports.World, peer => new WorldSession(this, peer));
            chatDoor = AddDoor(Options.Ports.Chat, peer => new ChatSession(this, peer));
            deadDoor = AddDoor(0, null);
            Start();
        }
        catch
        {
            doors.ForEach(door => door.Dispose());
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

    public Ports Ports => new(lobbyDoor.Port, worldDoor.Port, chatDoor.Port);

    public ServerAddresses Addresses => new(Ports);

    public string LobbyUrl => Addresses.LobbyUrl;

    public string UpdateUrl => Addresses.UpdateUrl;

    public string ReviewUrl => Addresses.ReviewUrl;

    public string WorldAddress => Addresses.World;

    /// <summary>Server time in Unix seconds. It never jumps, whatever is done to the computer's calendar.</summary>
    public double Now => startedAt + Options.Clock.GetElapsedTime(startTimestamp).TotalSeconds;

    internal WorldData Data => Options.Data;

    internal AccountBook Accounts { get; }

    internal World World { get; }

    internal TicketDesk Tickets { get; } = new();

    /// <summary>
    /// For the network's whims. Each field has a source of its own, so that jitter does not steer the monsters.
    /// </summary>
    internal Random Chance { get; }

    /// <summary>An address at which connecting is refused.</summary>
    internal string DeadAddress => $"{IPAddress.Loopback}:{deadDoor.Port}";

    /// <summary>
    /// Accepts, reads, answers, moves the world on to the clock's time, sends what is due, and saves. Never waits.
    /// </summary>
    public void Tick()
    {
        lock (gate)
        {
            if (isDisposed)
                return;

            double now = Now;
            guests.ForEach(guest => guest.Update());
            doors.ForEach(Admit);
            connections.ForEach(connection => connection.Hear(now));
            World.Advance(now);
            connections.ForEach(connection => connection.Speak(now));
            connections.RemoveAll(connection => connection.Peer.IsClosed);
            Accounts.Maintain(now);
        }
    }

    /// <summary>Drops every connection and refuses new ones. The ports stay reserved for <see cref="Start"/>.</summary>
    public void Stop()
    {
        lock (gate)
        {
            doors.ForEach(door => door.Shut());
            DropConnections();
            Accounts.Save();
        }
    }

    /// <summary>Listens again after <see cref="Stop"/>, on the same ports and with the same characters.</summary>
    public void Start()
    {
        lock (gate)
            doors.ForEach(door => door.Open());
    }

    /// <summary>Cuts every connection without a word, as a failing network would.</summary>
    public void DropConnections()
    {
        lock (gate)
        {
            connections.ForEach(connection => connection.Drop());
            connections.Clear();
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            if (isDisposed)
                return;

            isDisposed = true;
            doors.ForEach(door => door.Dispose());
            DropConnections();
            guests.ToList().ForEach(guest => guest.Dispose());
            Accounts.Save();
        }
        thread?.Join();
    }

    Door AddDoor(int port, Func<Peer, Connection>? welcome)
    {
        doors.Add(new Door(port, welcome));
        return doors[^1];
    }

    void Admit(Door door)
    {
        while (door.Accept() is { } connection)
        {
            if (connections.Count < MostConnections)
                connections.Add(connection);
            else
                connection.Drop();
        }
    }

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
                Options.Log($"A tick failed: {error}");
            }
            Thread.Sleep(TickInterval);
        }
    }
}
