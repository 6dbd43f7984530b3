/*
 * Plays a signal whose frames are numbered through an SDL device that writes to a temporary file,
 * then compares the file with what was sent. The class is itself the sound source: the device
 * calls Read, which counts frames in played and sets isOver, and the test waits for that before it
 * closes the device and reads the file.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orvane.Tests;

public sealed class SdlSoundDeviceTests : ISampleSource, IDisposable
{
    /// <summary>More than the device asks for at once.</summary>
    const int Length = 5000;

    readonly string heard = Path.GetTempFileName();
    readonly ManualResetEventSlim isOver = new();
    int played;

    public void Dispose() => File.Delete(heard);

    /// <summary>Each frame has its number, and silence follows.</summary>
    int ISampleSource.Read(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
            frame = played++ < Length ? new Vector2(played, -played) / Length : Vector2.Zero;
        // A whole further Length of silence must be asked for before the test goes on.
        if (played > 2 * Length)
            isOver.Set();
        return frames.Length;
    }

    /// <summary>SDL has a sound card that writes to a file.</summary>
    [Fact]
    public void WhatIsPlayedReachesTheCardWhole()
    {
        // Both hints must be set before Open, which starts the driver they choose.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "disk", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using (var device = SdlSoundDevice.Open()!)
        {
            device.Play(this);
            Assert.True(isOver.Wait(TimeSpan.FromSeconds(20)), "The device asks for nothing.");
        }

        var frames = MemoryMarshal.Cast<byte, Vector2>(File.ReadAllBytes(heard)).ToArray();
        // Silence is dropped before comparing. No numbered frame is lost by that, as the first is
        // already (1, -1) / 5000.
        Assert.Equal(Enumerable.Range(1, Length).Select(number => new Vector2(number, -number) / Length),
            frames.Where(frame => frame != Vector2.Zero));
    }
}
