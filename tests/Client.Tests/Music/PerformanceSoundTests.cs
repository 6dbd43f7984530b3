/*
 * Renders short MML texts to samples through Performance and the packaged sound bank, then
 * measures when the notes begin, how high they sound, how long the voices last and how loud the
 * peak is. Render plays the part of the game loop and returns one channel as a flat array, in
 * which the tests look for onsets by amplitude threshold. PitchOf turns a stretch of that array
 * into a frequency. The tests share the one static Bank.
 */
using MeltySynth;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>Listens to what the built bank makes of a text.</summary>
public sealed class PerformanceSoundTests
{
    /// <summary>Every note is heard so many seconds after its time.</summary>
    const double Delay = 0.132;

    static readonly SoundFont Bank = new(new MemoryStream(WorldData.ReadPackaged("Sounds", "bank.sf2")!));

    [Fact]
    public void EveryKeyOfAChromaticScaleSoundsAtItsPitchAndTime()
    {
        // Keys 12 to 107. A half note and a half rest take a second each, so the key at index 3 is
        // due at 6 seconds.
        int[] keys = [.. Enumerable.Range(12, 96)];
        float[] sound = Render(string.Concat(keys.Select(key => $"l2 n{key} r")));
        foreach (var (index, key) in keys.Index())
        {
            int due = index * 2 * Mixer.Rate;
            // The search starts a quarter second early, so that a note that comes too soon is
            // caught as well; Max keeps the first start from going negative.
            int begins = Array.FindIndex(sound, Math.Max(due - Mixer.Rate / 4, 0), sample => Math.Abs(sample) > 0.002f);
            double late = (double)(begins - due) / Mixer.Rate;
            // An octave is 1200 cents and key 69 is 440 Hz: 880 Hz gives 1200, and key 81 takes
            // off 12 * 100, which leaves 0.
            double cents = 1200 * Math.Log2(PitchOf(sound.AsSpan(begins, Mixer.Rate * 3 / 4)) / 440) - (key - 69) * 100;
            Assert.Equal(Delay, late, tolerance: 0.004);
            Assert.InRange(cents, -2, 2);
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(12)]
    public void FastNotesComeEvenlyThoughFramesAreSlower(int framesPerSecond)
    {
        // At tempo 150 a quarter takes 0.4 seconds. A frame lasts up to 83 ms here, so the 2 ms
        // tolerance holds only if notes begin inside a frame and not at its edge.
        const double Sixteenth = 0.1;
        float[] sound = Render("t150 l16 v15" + string.Concat(Enumerable.Repeat("o6c o5r", 40)), framesPerSecond);
        for (int note = 0; note < 40; note++)
        {
            int due = (int)((2 * note * Sixteenth + Delay) * Mixer.Rate);
            int begins = Array.FindIndex(sound, due - Mixer.Rate / 100, sample => Math.Abs(sample) > 0.02f);
            Assert.Equal(0, (double)(begins - due) / Mixer.Rate, tolerance: 0.002);
        }
    }

    [Fact]
    public void TheBardsTunesLastAsLongAsTheySayInEveryVoiceAndDoNotClip()
    {
        var tunes = XmlTable.ReadRecords(new MemoryStream(WorldData.ReadPackaged(Pack.Commons, "Units.xml")!), "Units", "Units")
            .SelectMany(unit => unit.GetChildren("Tune")).ToList();
        Assert.NotEmpty(tunes);
        foreach (var tune in tunes)
        {
            // Each voice is timed alone, so the leading tempo word is put before it; the first
            // voice then has it twice.
            string tempo = tune.text.Trim().Split(' ')[0];
            foreach (string voice in tune.text.Split(','))
            {
                var player = new PlayerMML(new StreamSynthesizer(null));
                player.Load(tempo + voice);
                Assert.Equal(tune.GetAttributeInt("Seconds"), player.Duration.TotalSeconds, tolerance: 0.05);
            }
            Assert.InRange(Render(tune.text).Max(Math.Abs), 0.2, 0.95);
        }
    }

    /// <summary>Plays frame by frame, until the stream ends by itself.</summary>
    static float[] Render(string text, int framesPerSecond = 30)
    {
        var performance = Performance.Prepare(Bank, text, 0)!;
        var frame = new Vector2[Mixer.Rate / framesPerSecond];
        List<float> sound = [];
        do
        {
            performance.Advance(1f / framesPerSecond, program: 0);
            // Reading goes on after the stop until a read fills less than a frame, so what the
            // stream still holds gets into the result.
            if (!performance.IsPlaying)
                performance.Stop();
            Assert.True(sound.Count < 300 * Mixer.Rate, "The stream does not end.");
        }
        while (Append(performance.Sound.Read(frame)));
        return [.. sound];

        bool Append(int count)
        {
            sound.AddRange(frame.Take(count).Select(sample => sample.X));
            return count == frame.Length;
        }
    }

    /// <summary>In hertz. The partials all start in phase, so the wave rises through its upper half once in a period.</summary>
    static double PitchOf(ReadOnlySpan<float> sound)
    {
        List<int> rises = [];
        float level = 0;
        bool isLow = false;
        for (int i = 0; i < sound.Length; i++)
        {
            // The level follows the peaks and fades slowly, to about 61% in 5000 samples, so the
            // thresholds shrink with a dying note.
            level = Math.Max(level * 0.9999f, Math.Abs(sound[i]));
            if (isLow && sound[i] > level / 2)
                rises.Add(i);
            // Once low, the wave stays low until it passes half the level, so ripples around zero
            // do not count as further periods.
            isLow = sound[i] < -level / 2 || (isLow && sound[i] <= level / 2);
        }
        // Rises at samples 10, 110 and 210 span two periods in 200 samples. At least two rises are
        // needed for a usable number.
        return (double)Mixer.Rate * (rises.Count - 1) / (rises[^1] - rises[0]);
    }
}
