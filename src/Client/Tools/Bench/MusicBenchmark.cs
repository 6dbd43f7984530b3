/*
 * Plays six texts built to strain the sequencer and reports the slowest single frame of each. Fill
 * repeats a piece up to the length limit, and SlowestFrame prepares the text, advances it frame by
 * frame and times only the advance. The bank is loaded and warmed up first, so that this work is
 * not charged to the first text.
 */
using System.Diagnostics;

namespace Orvane;

/// <summary>What a performance costs the main thread when its text was written to be expensive.</summary>
public sealed class MusicBenchmark : IBenchmark
{
    const int Frames = 600, LongestText = 12_000;

    public string Name => "music";

    public IEnumerable<Figure> Measure()
    {
        using var stage = new Stage();
        GameContent.Load();
        var bank = StreamSynthesizer.LoadBank();
        Performance.WarmUp(bank);

        // A fixed seed, so that the random text is the same on each run.
        var random = new Random(1);
        (string Name, string Text)[] texts =
        [
            ("a note in each of 6,000 tracks", Fill("c,")),
            ("a tempo in each track", Fill("t255c64,")),
            ("empty tracks beside one long voice", new string(',', LongestText / 2) + new string('c', 200)),
            ("one chain of ties", "t255l64" + Fill("c&")),
            ("commands that take no time", Fill("<>") + "c"),
            ("random signs", random.GetString("abcdefgr<>&,.+-0123456789", LongestText)),
        ];
        return [.. texts.Select(text => new Figure($"slowest frame of {text.Name}", SlowestFrame(text.Text), "ms", 1))];

        double SlowestFrame(string text)
        {
            // A refused text must not pass as one that costs nothing, so it ends the benchmark.
            var performance = Performance.Prepare(bank, text, 0) ?? throw new InvalidOperationException("A text was refused.");
            var samples = new Vector2[Mixer.Rate / Stage.MaxFramesPerSecond];
            double slowest = 0;
            // A text may end before the 600 frames are over.
            for (int frame = 0; frame < Frames && performance.IsPlaying; frame++)
            {
                long start = Stopwatch.GetTimestamp();
                performance.Advance(1f / Stage.MaxFramesPerSecond, program: 0);
                slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                // Rendering the samples is left out of the time, which covers the main thread's
                // part alone.
                performance.Sound.Read(samples);
            }
            performance.Stop();
            return slowest;
        }
    }

    /// <summary>
    /// The division rounds down, so the result never exceeds the limit: the eight signs of
    /// "t255c64," fit 1,500 times.
    /// </summary>
    static string Fill(string piece) => string.Concat(Enumerable.Repeat(piece, LongestText / piece.Length));
}
