using System.Diagnostics;

namespace Orvane.Tests;

/// <summary>The world connection, a server for it, and one diary of all that its listeners and the overlay get to see.</summary>
public abstract class ConnectionTest : StageTest, EventListener
{
    protected const string Connected = nameof(GameEventType.SOCKET_CONNECTED);
    protected const string Disconnected = nameof(GameEventType.SOCKET_DISCONNECTED);
    protected const string ConnectFailed = nameof(GameEventType.SOCKET_CONNECT_FAILED);

    protected ConnectionTest()
    {
        World.AddListener(this);
        RequestOverlay.Get().ShowWanted += type => Received.Add($"show {type}");
        RequestOverlay.Get().HideWanted += () => Received.Add("hide");
    }

    protected static WorldClient World => WorldClient.Get();

    protected List<string> Received { get; } = [];

    private protected LoopbackServer Server { get; } = new();

    public void HandleEvent(GameEvent e) => Received.Add(e.args[0] is DeserializedPacket packet ? $"{packet.type}" : $"{e.type}");

    public override void Dispose()
    {
        Server.Dispose();
        base.Dispose();
    }

    protected void Connect()
    {
        World.Connect(LoopbackServer.Host, Server.Port);
        Server.Accept();
        PumpUntil(() => World.Connected);
        Received.Clear();
    }

    /// <summary>The game's clock stands still meanwhile, so a slow machine times nothing out.</summary>
    protected void PumpUntil(Func<bool> isDone)
    {
        var waited = Stopwatch.StartNew();
        while (!isDone())
        {
            Assert.True(waited.Elapsed < LoopbackServer.WaitLimit, $"Still waiting, after: {string.Join(", ", Received)}");
            Thread.Sleep(1);
            World.Pump();
        }
    }

    protected void Expect(params string[] entries)
    {
        PumpUntil(() => Received.Count >= entries.Length);
        Assert.Equal(entries, Received);
        Received.Clear();
    }

    /// <summary>Lets the time pass in one long frame, which is not pumped yet.</summary>
    protected void Skip(double seconds)
    {
        ((ManualClock)Stage.Clock).Advance(seconds);
        Stage.Frame();
    }

    /// <summary>Lets the time pass in one long frame, pumps it, and stops the clock again.</summary>
    protected void Pass(double seconds)
    {
        Skip(seconds);
        World.Pump();
        Skip(0);
    }

    protected void Note(DeserializedPacket? reply) => Received.Add($"callback {reply?.type.ToString() ?? "null"}");
}
