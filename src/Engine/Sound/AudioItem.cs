namespace Orvane.Engine;

/// <summary>How an item goes through its sub-items. The numbers are those of the sound table.</summary>
public enum AudioLoop
{
    /// <summary>One of them, picked by chance, once.</summary>
    None = 0,

    /// <summary>One of them, picked by chance, again and again.</summary>
    SubItem = 1,

    Sequence = 2,

    SequenceThenLast = 4,

    /// <summary>The first once, the middle ones again and again, and the last when the sound is stopped.</summary>
    IntroLoopOutro = 5,
}

/// <summary>A sound as the game names it: its clips, and the rules for playing it.</summary>
/// <param name="load">Gives the clips when they are first needed.</param>
public sealed class AudioItem(string name, Func<AudioSubItem[]> load)
{
    AudioSubItem[]? loaded;

    public AudioItem(string name, params AudioSubItem[] subItems) : this(name, () => subItems) { }

    public string Name => name;

    public IReadOnlyList<AudioSubItem> SubItems => loaded ??= load();

    public float Volume { get; init; } = 1;

    public float Delay { get; init; }

    /// <summary>Seconds in which it is not played a second time, unless that is louder.</summary>
    public float MinTimeBetweenPlayCalls { get; init; } = 0.1f;

    /// <summary>One more copy than this ends the oldest; 0 is no limit.</summary>
    public int MaxInstanceCount { get; init; }

    public bool DestroyOnSceneLoad { get; init; }

    public AudioLoop Loop { get; init; }

    public SideChain SideChain { get; init; } = new();

    internal double LastPlayed { get; set; } = double.NegativeInfinity;

    internal float LastLoudness { get; set; }

    /// <summary>Lets go of the clips until they are needed again. What is playing keeps its own.</summary>
    internal void Unload() => loaded = null;
}

/// <summary>One clip of an item. Times are seconds, pitches semitones, and each "random" is the spread to either side.</summary>
public sealed record AudioSubItem(AudioClip Clip)
{
    public float Volume { get; init; } = 1;

    public float Delay { get; init; }

    /// <summary>Its weight when one is picked.</summary>
    public float Probability { get; init; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan2D { get; init; }

    public float PitchShift { get; init; }

    public float RandomVolume { get; init; }

    public float RandomPitch { get; init; }

    public float RandomDelay { get; init; }

    public float FadeIn { get; init; }

    public float FadeOut { get; init; }

    public float ClipStartTime { get; init; }

    /// <summary>0 is the clip's end.</summary>
    public float ClipStopTime { get; init; }
}

/// <summary>Makes room for a sound: the target category drops to a volume, stays there, and comes back.</summary>
public sealed record SideChain(string Target = "", float Volume = 0, float Sustain = 0, float Release = 0)
{
    public override string ToString() => FormattableString.Invariant(
        $"Target: {(Target is null or "" ? "NULL" : Target)} / Sustain: {Sustain} / Volume: {Volume} / Release: {Release} / ");
}
