namespace Orvane.Engine;

/// <summary>A sound that is playing, or waiting for its delay to pass.</summary>
public sealed class AudioObject
{
    /// <summary>Even "at once" takes this long, or the speaker would click.</summary>
    const float ShortestFade = 0.005f;

    readonly ISampleSource source;
    readonly Lock gate;
    long delayFrames;
    float fade = 1, fadeGoal = 1, fadeSpeed, duck = 1, duckHold, duckSpeed;
    bool isEnding, isPaused;
    Vector2? lastGain;

    internal AudioObject(AudioCategory category, ISampleSource source, Lock gate)
    {
        Category = category;
        this.source = source;
        this.gate = gate;
    }

    public string AudioID { get; private set; } = "";

    public AudioCategory Category { get; private set; }

    public float Volume { get; set; } = 1;

    /// <summary>In seconds; 0 for a stream.</summary>
    public float ClipLength => Clips?.ClipLength ?? 0;

    /// <summary>It has neither ended nor been told to.</summary>
    public bool IsPlaying => !isEnding && !IsOver;

    /// <summary>It ends by itself, and nobody misses the last of it; rain would not come back.</summary>
    internal bool IsShortEffect => Category.Name != AudioController.Music && Clips is { IsLooping: false };

    internal bool IsOver { get; private set; }

    internal bool EndsWithScene { get; set; }

    /// <summary>Nobody holds it, so once it is over it can be another sound.</summary>
    internal bool IsForgotten { get; set; }

    internal ClipSequence? Clips => source as ClipSequence;

    /// <summary>Where in the world it sounds from; it stays where that object was last.</summary>
    internal SceneObject? Emitter { get; set; }

    internal SoundRange Range { get; init; } = SoundRange.Usual;

    /// <summary>What distance and direction leave of it, left and right.</summary>
    internal Vector2 Reach { get; set; } = Vector2.One;

    /// <summary>A sound with an outro plays that instead of fading.</summary>
    public void Stop(float fadeOut = 0)
    {
        if (!isPaused && source is ClipSequence { HasOutro: true } sequence)
        {
            sequence.LeaveLoop();
            isEnding = true;
        }
        else
        {
            Cut(fadeOut);
        }
    }

    internal void Cut(float fadeOut)
    {
        isEnding = true;
        FadeTo(0, fadeOut);
    }

    /// <summary>Only while it is not being mixed.</summary>
    internal void Begin(string id, AudioCategory category, float delay, float fadeIn)
    {
        AudioID = id;
        Category = category;
        delayFrames = (long)(delay * Mixer.Rate);
        IsOver = false;
        IsForgotten = false;
        isEnding = false;
        isPaused = false;
        fade = fadeIn > 0 ? 0 : 1;
        duck = 1;
        duckHold = 0;
        lastGain = null;
        Reach = Vector2.One;
        FadeTo(1, fadeIn);
    }

    /// <summary>After <see cref="Begin"/>: nothing is heard of it before <see cref="Unpause"/>.</summary>
    internal void BeginPaused()
    {
        fade = 0;
        Pause(0);
    }

    /// <summary>Fades out, and then stands still.</summary>
    internal void Pause(float fadeOut)
    {
        isPaused = true;
        FadeTo(0, fadeOut);
    }

    internal void Unpause(float fadeIn)
    {
        isPaused = false;
        FadeTo(1, fadeIn);
    }

    internal void Duck(float volume, float sustain, float release)
    {
        if (isPaused)
            return;
        lock (gate)
        {
            duck = volume;
            duckHold = sustain;
            duckSpeed = (1 - volume) / Math.Max(release, ShortestFade);
        }
    }

    /// <summary>Adds the next stretch of the sound to the output, under the mixer's lock.</summary>
    internal void Mix(Span<Vector2> output, Span<Vector2> scratch)
    {
        IsOver |= isEnding && fadeGoal == 0 && (fade == 0 || delayFrames > 0);
        int waited = (int)Math.Clamp(delayFrames, 0, output.Length);
        delayFrames -= waited;
        output = output[waited..];
        if (IsOver || output.IsEmpty || (isPaused && fade == 0))
            return;

        // The gain glides over the stretch, so that no change of volume is heard as a step.
        var from = lastGain ?? Gain();
        Advance((float)output.Length / Mixer.Rate);
        var to = Gain();
        lastGain = to;
        var step = (to - from) / output.Length;
        int count = source.Read(scratch[..output.Length]);
        for (int i = 0; i < count; i++)
            output[i] += scratch[i] * (from + step * i);
        IsOver = count < output.Length;
    }

    Vector2 Gain() => Reach * (Volume * Category.Volume * fade * duck);

    void Advance(float seconds)
    {
        fade += Math.Clamp(fadeGoal - fade, -fadeSpeed * seconds, fadeSpeed * seconds);
        duckHold -= seconds;
        if (duckHold <= 0)
            duck = Math.Min(duck + duckSpeed * seconds, 1);
    }

    void FadeTo(float goal, float seconds)
    {
        lock (gate)
        {
            fadeGoal = goal;
            fadeSpeed = 1 / Math.Max(seconds, ShortestFade);
        }
    }
}
