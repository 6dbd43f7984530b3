using System.Runtime.InteropServices;
using Orvane.Content;

namespace Orvane.Tests;

public sealed class ScoreTests
{
    const int Rate = 24000;
    const int Header = 44;

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("Bb2", 116.5)]
    [InlineData("C#7", 2217.5)]
    [InlineData("slide=24 A3", 476)]
    public void ANoteSoundsAtItsPitch(string note, double hertz)
    {
        float[] samples = Render($"sound s\nsine {note}:1");

        // Each cycle rises through zero once, so over one second the count is the frequency. The
        // slide from 220 Hz up 24 semitones to 880 Hz averages 220 * 3 / ln 4 = 476.
        int rises = samples.Zip(samples.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0);
        Assert.InRange(rises, hertz - 2, hertz + 2);
    }

    [Fact]
    public void AShortVoiceRepeatsAndFollowsTheChords()
    {
        var score = Read("music m beats=2\nchords C Am\nsine octave=4 1:.5 3+12 -:1");

        // The voice lasts .5 + .5 + 1 = 2 beats, as long as a chord, so it starts again on Am at
        // beat 2.
        Assert.Equal([(0, 60), (0.5f, 64), (0.5f, 79), (2, 69), (2.5f, 72), (2.5f, 88)],
            score.Play(score.Voices[0]).Select(note => (note.Start, note.Key)));
    }

    [Fact]
    public void WhatRingsPastTheEndOfALoopSoundsAtItsStart()
    {
        float[] samples = Render("sound s loop=true\nsine release=.5 -:.5 A2:.5");

        // Appending the first sample also measures the step across the loop's joint.
        var steps = samples.Zip(samples.Skip(1).Append(samples[0]), (one, next) => Math.Abs(one - next));
        Assert.Equal(Rate, samples.Length);
        Assert.InRange(samples[..(Rate / 20)].Max(), 0.1, 1);
        Assert.InRange(steps.Max(), 0, 0.01);
    }

    /// <summary>
    /// A level of -20 dB is 0.1 as an effective value, and a sine peaks at the square root of 2
    /// times that, 0.141, whatever its gain. A level of 6 is held at 0.9.
    /// </summary>
    [Theory]
    [InlineData("level=-20\nsine gain=50 A4", 0.141)]
    [InlineData("level=-20\nsine gain=.01 A4", 0.141)]
    [InlineData("level=6\nsine A4", 0.9)]
    [InlineData("", 0)]
    public void TheLevelIsWhatTheScoreAsksAndNeverClips(string rest, double peak) =>
        Assert.Equal(peak, Render("sound s " + rest).Max(Math.Abs), tolerance: 0.003);

    [Theory]
    [InlineData("sine A4", "test(2): this line belongs")]
    [InlineData("sound s\ntuba A4", "test(3): there is no instrument")]
    [InlineData("sound s\nsine H4", "test(3): \"H4\"")]
    [InlineData("sound s\nsine loud=1 A4", "test(3): an instrument has no setting")]
    [InlineData("sound s\nsine A4:0", "test(3): \"0\" is not above 0")]
    [InlineData("sound s\nsound t s", "test(3): a sound needs a name")]
    [InlineData("music m\nsine\n| A4:4 | A4:3 |", "test(4): the bar line after beat 7")]
    public void AFaultNamesItsLine(string text, string expected) =>
        Assert.StartsWith(expected, Assert.Throws<DataException>(() => Read(text)).Message);

    static Score Read(string text)
    {
        var reader = new ScoreReader();
        reader.Read("instrument sine release=.001\n" + text, "test");
        return reader.Scores[0];
    }

    static float[] Render(string text) =>
        [.. MemoryMarshal.Cast<byte, short>(Mixdown.Render(Read(text)).AsSpan(Header)).ToArray()
            .Select(sample => sample / 32767f)];
}
