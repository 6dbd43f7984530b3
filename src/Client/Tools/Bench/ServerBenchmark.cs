/*
 * Runs a practice server and 200 walkers for a warm-up of three seconds and then for six measured
 * ones, and reports processor use, relayed moves and whether the walkers were served properly.
 * Walk drives the crowd in real time in both phases.
 */
using System.Diagnostics;
using Orvane.Practice;

namespace Orvane;

/// <summary>
/// Lets a crowd walk about one town in real time. The walkers run in this process, so their own work is counted too.
/// </summary>
public sealed class ServerBenchmark : IBenchmark
{
    const int Walkers = 200;
    const int MinReportsPerSecond = 5;

    static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(3), Measured = TimeSpan.FromSeconds(6);
    static readonly TimeSpan WalkerInterval = TimeSpan.FromMilliseconds(15);

    public string Name => "server";

    public IEnumerable<Figure> Measure()
    {
        using var server = new PracticeServer();
        using var crowd = new Crowd(server, Walkers);
        int moves = 0;
        Walk(crowd, WarmUp);

        // Attached after the warm-up, so that only moves of the measured phase are counted.
        server.Received += record => moves += record is UnitMove2 ? 1 : 0;
        var usedBefore = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        Walk(crowd, Measured);
        var used = Environment.CpuUsage.TotalTime - usedBefore;
        // Walk looks at the clock only between updates and overruns a little, so the figures
        // divide by the time that really passed.
        var passed = Stopwatch.GetElapsedTime(start);

        // Processor time over elapsed time: 3 seconds used in 6 make 0.5 cores.
        yield return new($"practice server and its {Walkers} walkers on one map", used / passed, "cores", 1);
        yield return new(
            "moves checked and relayed", moves / passed.TotalSeconds, "a second", Walkers * MinReportsPerSecond, true);
        yield return new("walkers still online", server.PlayersOnline.Count, "", Walkers, true);
        yield return new("honest moves refused", server.RefusedMoves, "", 0);
    }

    static void Walk(Crowd crowd, TimeSpan span)
    {
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < span)
        {
            crowd.Update();
            Thread.Sleep(WalkerInterval);
        }
    }
}
