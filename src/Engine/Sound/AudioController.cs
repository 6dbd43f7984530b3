namespace Orvane.Engine;

/// <summary>
/// The sounds of a stage: items by name in categories, effects within limits, and one channel of cross-faded music.
/// Without a sound device all goes the same way in silence.
/// </summary>
public sealed class AudioController
{
    public const string Music = "BGM", Effects = "FX";

    /// <summary>Beyond so many effects at once nobody hears another one, so the oldest gives way.</summary>
    const int MaxEffects = 32;

    /// <summary>Seconds. A track that broke off or began in the middle of a note would click.</summary>
    const float ShortestFadeOut = 0.3f, ShortestFadeIn = 0.05f;

    /// <summary>Seconds in which a sound without a beginning of its own, such as rain, comes up.</summary>
    const float LoopFadeIn = 0.3f;

    readonly Stage stage = Stage.Current;
    readonly Dictionary<string, AudioCategory> categories = new() { [Music] = new(Music), [Effects] = new(Effects) };
    readonly Dictionary<string, (AudioItem Item, AudioCategory Category)> items = [];
    readonly Vector2[] unheard = new Vector2[Mixer.Rate / 2];
    readonly Stack<AudioObject> spare = new();
    AudioObject? music;

    public AudioController()
    {
        stage.SoundDevice?.Play(Mixer);
        stage.Each(FramePhase.End, Update);
        stage.Scenes.Loaded += _ => Mixer.Sounds.FindAll(sound => sound.EndsWithScene).ForEach(sound => sound.Cut(0));
    }

    public static AudioController Current => Stage.Local<AudioController>();

    /// <summary>The listener for positioned sounds. Without any, they sound as if they had none.</summary>
    public SceneObject? Listener { get; set; }

    public AudioObject? CurrentMusic => music is { IsPlaying: true } ? music : null;

    public bool IsMusicPaused { get; private set; }

    Mixer Mixer { get; } = new();

    public AudioCategory? GetCategory(string name) => categories.GetValueOrDefault(name);

    public AudioItem? GetAudioItem(string id) => items.GetValueOrDefault(id).Item;

    public void RemoveAudioItem(string id) => items.Remove(id);

    /// <summary>Adds the item in place of any other of its name.</summary>
    public void AddToCategory(AudioCategory category, AudioItem item) => items[item.Name] = (item, category);

    public void AddToCategory(AudioCategory category, AudioClip clip, string id) =>
        AddToCategory(category, new AudioItem(id, new AudioSubItem(clip)));

    /// <returns>Null when there is no such item, or it was played a moment ago and as loud.</returns>
    public AudioObject? Play(string id, float volume = 1, float delay = 0, float startTime = 0, SceneObject? at = null)
    {
        if (GetAudioItem(id) is not { } item)
            return null;
        // In a crowd, a blow far away must not silence the player's own.
        var reach = ReachOf(at, SoundRange.Usual);
        float loudness = volume * Math.Max(reach.X, reach.Y);
        if (stage.Unscaled - item.LastPlayed < item.MinTimeBetweenPlayCalls && loudness <= item.LastLoudness)
            return null;
        item.LastPlayed = stage.Unscaled;
        item.LastLoudness = loudness;
        if (item.MaxInstanceCount > 0)
            MakeRoom(id, item.MaxInstanceCount);
        MakeRoom(null, MaxEffects);
        return Start(item, item.Loop, volume, delay, startTime, at,
            fadeIn: item.Loop == AudioLoop.SubItem ? LoopFadeIn : 0);
    }

    /// <summary>Plays an effect without handing it out, which makes no garbage.</summary>
    /// <returns>Its length in seconds; 0 when nothing is played.</returns>
    public float PlayAndForget(string id, float volume = 1, float delay = 0, SceneObject? at = null)
    {
        var sound = Play(id, volume, delay, at: at);
        sound?.IsForgotten = true;
        return sound?.ClipLength ?? 0;
    }

    /// <summary>Plays samples that are made as they are needed, until the source ends or the sound is stopped.</summary>
    public AudioObject PlayStream(ISampleSource source, AudioCategory category, SceneObject? at = null,
        SoundRange? range = null) =>
        Add(new AudioObject(category, source, Mixer.Gate) { Emitter = at, Range = range ?? SoundRange.Usual });

    public void Stop(string id, float fadeOut = 0) =>
        Mixer.Sounds.FindAll(sound => sound.AudioID == id).ForEach(sound => sound.Stop(fadeOut));

    public bool IsPlaying(string id) => Mixer.Sounds.Exists(sound => sound.AudioID == id && sound.IsPlaying);

    public void StopAll() => Mixer.Sounds.ForEach(sound => sound.Cut(0));

    /// <summary>Fades the music that is playing out and, after the delay, this one in. Music always loops.</summary>
    public AudioObject? PlayMusic(string id, float volume = 1, float delay = 0, float fadeOut = 0, float fadeIn = 0)
    {
        StopMusic(fadeOut);
        if (GetAudioItem(id) is not { } item)
        {
            music = null;
            return null;
        }

        var loop = item.Loop == AudioLoop.None ? AudioLoop.SubItem : item.Loop;
        music = Start(item, loop, volume, delay, 0, null, Math.Max(fadeIn, ShortestFadeIn), IsMusicPaused);
        // A track is large, and must not outlast its playing.
        item.Unload();
        return music;
    }

    public void StopMusic(float fadeOut = 0) => CurrentMusic?.Stop(Math.Max(fadeOut, ShortestFadeOut));

    /// <summary>Fades the music out and keeps its place. A track that is started during the pause waits as well.</summary>
    public void PauseMusic(float fadeOut = 0)
    {
        IsMusicPaused = true;
        CurrentMusic?.Pause(fadeOut);
    }

    public void UnpauseMusic(float fadeIn = 0)
    {
        IsMusicPaused = false;
        CurrentMusic?.Unpause(fadeIn);
    }

    public void RunSideChain(string soloAudioID, SideChain? sideChain)
    {
        if (sideChain is var (target, volume, sustain, release))
            RunSideChainWithCategory(soloAudioID, target, volume, sustain, release);
    }

    /// <summary>Ducks what is playing in a category, except the sounds of the given name.</summary>
    public void RunSideChainWithCategory(string soloAudioID, string category, float volumeRate, float sustainLength,
        float releaseLength)
    {
        if (volumeRate < 0 || (sustainLength <= 0 && releaseLength <= 0))
            return;
        if (category == Music)
        {
            RunSideChainWithMusic(volumeRate, sustainLength, releaseLength);
            return;
        }

        foreach (var sound in Mixer.Sounds)
        {
            if (sound.Category.Name == category && (soloAudioID == "" || sound.AudioID != soloAudioID))
                sound.Duck(volumeRate, sustainLength, releaseLength);
        }
    }

    public void RunSideChainWithMusic(float volumeRate, float sustainLength, float releaseLength) =>
        CurrentMusic?.Duck(volumeRate, sustainLength, releaseLength);

    AudioObject? Start(AudioItem item, AudioLoop loop, float volume, float delay, float startTime, SceneObject? at, float fadeIn,
        bool isPaused = false)
    {
        if (item.SubItems.Count == 0)
            return null;
        RunSideChain(item.Name, item.SideChain);

        var category = items[item.Name].Category;
        var sound = spare.TryPop(out var used) ? used : new AudioObject(category, new ClipSequence(), Mixer.Gate);
        sound.Clips!.Start(item, loop, startTime, stage.Random);
        sound.Begin(item.Name, category, delay + item.Delay, fadeIn);
        if (isPaused)
            sound.BeginPaused();
        sound.Volume = volume * item.Volume;
        sound.Emitter = at;
        sound.EndsWithScene = item.DestroyOnSceneLoad;
        return Add(sound);
    }

    AudioObject Add(AudioObject sound)
    {
        Place(sound);
        lock (Mixer.Gate)
            Mixer.Sounds.Add(sound);
        return sound;
    }

    /// <param name="id">Null for all effects.</param>
    void MakeRoom(string? id, int most)
    {
        AudioObject? oldest = null;
        foreach (var sound in Mixer.Sounds)
        {
            if (sound.IsPlaying && (id == null ? sound.IsShortEffect : sound.AudioID == id))
            {
                oldest ??= sound;
                most--;
            }
        }
        if (most <= 0)
            oldest?.Cut(0);
    }

    void Place(AudioObject sound)
    {
        if (sound.Emitter.Exists() && Listener.Exists())
            sound.Reach = ReachOf(sound.Emitter, sound.Range);
    }

    Vector2 ReachOf(SceneObject? emitter, SoundRange range) => emitter.Exists() && Listener.Exists()
        ? range.GainsAt(emitter.Position2D - Listener.Position2D)
        : Vector2.One;

    void Update()
    {
        if (stage.SoundDevice == null && Mixer.Sounds.Count > 0)
            Mixer.Read(unheard.AsSpan(0, Math.Min((int)MathF.Round(stage.UnscaledDelta * Mixer.Rate), unheard.Length)));
        lock (Mixer.Gate)
        {
            foreach (var sound in Mixer.Sounds)
            {
                if (sound is not { IsOver: true, IsForgotten: true })
                    continue;
                sound.Emitter = null;
                spare.Push(sound);
            }
            Mixer.Sounds.RemoveAll(static sound => sound.IsOver);
        }
        foreach (var sound in Mixer.Sounds)
            Place(sound);
    }
}
