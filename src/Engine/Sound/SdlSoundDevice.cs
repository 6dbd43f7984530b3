using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Orvane.Engine;

/// <summary>The desktop's default sound output. It moves along by itself when the player plugs in another.</summary>
public sealed unsafe class SdlSoundDevice : ISoundDevice, IDisposable
{
    /// <summary>How much the device asks for at once. Left to itself it takes twice that, and every blow is heard later.</summary>
    const string FramesAtATime = "512";

    readonly Vector2[] block = new Vector2[1024];
    GCHandle self;
    SDL_AudioStream* stream;
    volatile ISampleSource? source;

    SdlSoundDevice() => self = GCHandle.Alloc(this);

    /// <returns>Null on a machine that has no output; the game then plays in silence.</returns>
    public static SdlSoundDevice? Open()
    {
        SilenceAlsa();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, FramesAtATime);
        var speakers = new SdlSoundDevice();
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = Mixer.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            speakers.stream =
                SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(speakers.self));
        if (speakers.stream != null)
            return speakers;

        Log.Info($"There is no sound: {SDL_GetError()}");
        speakers.Dispose();
        return null;
    }

    public void Play(ISampleSource mixed)
    {
        source = mixed;
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        if (stream != null)
            SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated)
            self.Free();
    }

    /// <summary>
    /// Without a sound card Linux's sound library fills the terminal with complaints; the log's one line will do.
    /// </summary>
    static void SilenceAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
        {
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&Ignore);
        }

        [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
        static void Ignore()
        { }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint handle, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var speakers = (SdlSoundDevice)GCHandle.FromIntPtr(handle).Target!;
        try
        {
            for (int wanted = bytesWanted / sizeof(Vector2); wanted > 0; wanted -= speakers.block.Length)
            {
                int count = speakers.source!.Read(speakers.block.AsSpan(0, Math.Min(wanted, speakers.block.Length)));
                fixed (Vector2* frames = speakers.block)
                    SDL_PutAudioStreamData(stream, (nint)frames, count * sizeof(Vector2));
            }
        }
        catch (Exception error)
        {
            // An exception that left this callback would end the process.
            Log.Once(LogLevel.Error, $"Mixing sound failed: {error}");
        }
    }
}
