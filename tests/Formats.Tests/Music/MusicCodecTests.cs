/*
 * Encodes a made-up stereo tune once and checks what MusicDecoder gives back for it, whole or
 * damaged. Tune stays as the reference that LossOf compares with, so both must count frames in the
 * same way, starting again at 0 after Frames. The decoder goes on past the end into the next
 * round, which lets a test read across the seam.
 */
namespace Orvane.Tests;

public sealed class MusicCodecTests
{
    const int Rate = 24000, Frames = 40 * MusicEncoder.Stretch;

    /// <summary>A tone that ends as it began, and a burst of noise on the right.</summary>
    static readonly Vector2[] Tune = MakeTune();

    /// <summary>
    /// Must stay below Tune, since static fields are set in the order they are written and this one
    /// reads it.
    /// </summary>
    static readonly byte[] File =
        MusicEncoder.Encode([.. Tune.Select(frame => frame.X)], [.. Tune.Select(frame => frame.Y)], Rate);

    [Fact]
    public void ALoopComesBackAsItWasWrittenWithoutASeam()
    {
        var decoder = new MusicDecoder(File);
        Assert.Equal((Rate, Frames), (decoder.Rate, decoder.Frames));
        // Plain 16-bit stereo takes 4 bytes a frame, so one byte a frame is a quarter.
        Assert.True(File.Length < Frames, "It takes a quarter of the plain samples or more.");

        // The first round starts out of silence.
        decoder.Read(new Vector2[Frames - 500]);
        // Holds the last 500 frames of the first round and the first 500 of the second.
        var seam = new Vector2[1000];
        decoder.Read(seam);
        var rest = new Vector2[Frames];
        decoder.Read(rest);
        Assert.InRange(LossOf(seam, Frames - 500), 0, 0.005f);
        Assert.InRange(LossOf(rest, 500), 0, 0.005f);
    }

    [Fact]
    public void PlayingMakesNoGarbage()
    {
        var decoder = new MusicDecoder(File);
        var frames = new Vector2[512];
        // Whatever the decoder allocates on its first read is left out of the count.
        decoder.Read(frames);
        long before = GC.GetAllocatedBytesForCurrentThread();
        // Two rounds, so that the jump back to the start is measured too.
        for (int i = 0; i < 2 * Frames / frames.Length; i++)
            decoder.Read(frames);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void ADamagedFileIsRefusedOrSoundsWrongButNeverFails()
    {
        var frames = new Vector2[Frames];
        // The fixed seed makes a failing round repeatable.
        var random = new Random(1);
        for (int round = 0; round < 200; round++)
        {
            byte[] damaged = File[..random.Next(File.Length)];
            for (int i = 0; i < damaged.Length; i += random.Next(1, 200))
                damaged[i] = (byte)random.Next(256);
            try
            {
                // InvalidDataException is the only exception allowed; any other fails the test.
                new MusicDecoder(damaged).Read(frames);
            }
            catch (InvalidDataException)
            {
                continue;
            }
            // The sum is finite only if both sides are, so one check covers NaN and infinity in
            // either.
            Assert.All(frames, frame => Assert.True(float.IsFinite(frame.X + frame.Y)));
        }
    }

    static Vector2[] MakeTune()
    {
        var random = new Random(1);
        var frames = new Vector2[Frames];
        for (int i = 0; i < Frames; i++)
        {
            // The tone makes 200 whole turns in the loop, so its end runs smoothly into its start.
            float tone = 0.3f * MathF.Sin(MathF.Tau * 200 * i / Frames);
            float noise = i is > 5000 and < 7000 ? random.NextSingle() * 0.2f : 0;
            frames[i] = new Vector2(tone, tone / 2 + noise);
        }
        return frames;
    }

    /// <summary>What is wrong in a piece of the loop, as a share of its power.</summary>
    static float LossOf(Vector2[] heard, int start)
    {
        float wrong = 0, whole = 0;
        for (int i = 0; i < heard.Length; i++)
        {
            var written = Tune[(start + i) % Frames];
            wrong += (heard[i] - written).LengthSquared();
            whole += written.LengthSquared();
        }
        // A result of 0.005 means that the error has half a percent of the tune's power.
        return wrong / whole;
    }
}
