/*
 * Measures how fast the client takes in unit moves that arrive over a real socket. Measure builds
 * the moves and has Flood send them in two forms. Flood encodes one burst in advance, connects
 * WorldClient to a listener of its own, and sends the burst again and again. Pumping the client
 * leads to HandleEvent, whose count tells Flood when a burst has been heard in full.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Orvane;

/// <summary>Floods the world connection with unit moves over loopback, singly and in batches, all threads on one core.</summary>
public sealed class WireBenchmark : IBenchmark, EventListener
{
    const int MovesPerBurst = 2000;
    const int MovesPerBatch = 100;
    const int WarmUpBursts = 200;
    const int MeasuredBursts = 300;
    const double MinMovesPerSecond = 500_000;

    int movesHeard;

    public string Name => "wire";

    public IEnumerable<Figure> Measure()
    {
        KeepToOneCore();
        // Units are numbered from 1, because HandleEvent passes over moves whose unitID is not
        // above 0.
        var moves = Enumerable.Range(1, MovesPerBurst).Select(Move).ToList();
        yield return Flood("each in a frame of its own", moves.Select(move => Packet.Of(move)));
        yield return Flood($"in batches of {MovesPerBatch}", moves.Chunk(MovesPerBatch).Select(Batch));
    }

    public void HandleEvent(GameEvent e)
    {
        if (e.args[0] is DeserializedPacket packet && packet.Get<UnitMove2>() is { unitID: > 0 })
            movesHeard++;
    }

    /// <summary>Threads that start later inherit the choice. Not every system offers it.</summary>
    static void KeepToOneCore()
    {
        // The mask has one bit for each core: on core 3 it is 8.
        if (OperatingSystem.IsLinux() || OperatingSystem.IsWindows())
            Process.GetCurrentProcess().ProcessorAffinity = (nint)1 << Thread.GetCurrentProcessorId();
    }

    static UnitMove2 Move(int unit) => new()
    {
        unitID = unit,
        state = UnitState.RUNNING,
        posX = 3000 + unit,
        posY = 5000 - unit,
        timestamp = 1.8e9 + unit,
        direction = 1,
        moveSpeed = 160,
    };

    static Packet Batch(UnitMove2[] moves)
    {
        var batch = new PacketGathering();
        batch.unitMoves2.AddRange(moves);
        return Packet.Of(batch);
    }

    Figure Flood(string how, IEnumerable<Packet> packets)
    {
        var writer = new FrameWriter(Client.KEY);
        // Encoded once, before the clock starts, so the rate leaves out the sender's encoding.
        byte[] burst = [.. packets.SelectMany(packet => writer.Encode(packet).ToArray())];

        using var stage = new Stage();
        // Port 0 lets the system choose a free one, which is read back for Connect below.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var world = WorldClient.Get();
        world.UnitMoves.AddListener(this);
        world.Connect(IPAddress.Loopback.ToString(), ((IPEndPoint)listener.LocalEndpoint).Port);
        using var server = listener.AcceptSocket();
        server.NoDelay = true;

        Run(WarmUpBursts);
        long started = Stopwatch.GetTimestamp();
        Run(MeasuredBursts);
        // 600,000 moves in all, so the lowest accepted rate allows them 1.2 seconds.
        double rate = MeasuredBursts * MovesPerBurst / Stopwatch.GetElapsedTime(started).TotalSeconds;
        string what = $"unit moves decoded and dispatched on one core, {how}";
        return new Figure(what, Math.Round(rate), "/s", MinMovesPerSecond, HigherIsBetter: true);

        void Run(int bursts)
        {
            for (int i = 0; i < bursts; i++)
            {
                // Set back before sending, or moves of this burst could be lost from the count.
                // The next burst waits until all 2,000 are heard.
                movesHeard = 0;
                server.Send(burst);
                while (movesHeard < MovesPerBurst)
                {
                    // With all threads on one core, this lets the others run before the client is
                    // pumped again.
                    Thread.Yield();
                    world.Pump();
                }
            }
        }
    }
}
