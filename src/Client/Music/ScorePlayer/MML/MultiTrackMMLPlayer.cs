namespace ScorePlayer.MML;

/// <summary>Plays the voices of a text such as "MML@c e g,o3 c2.;" together. A voice's place is its channel.</summary>
public abstract class MultiTrackMMLPlayer : IMusicPlayer
{
    const string Prefix = "MML@";

    /// <summary>The tracks that have not ended. A text may have thousands of empty ones beside one long voice.</summary>
    readonly List<MMLPlayerTrack> running = [];

    List<MMLPlayerTrack> tracks = [];
    TimeSpan startTime, lastTime;
    bool muted;

    /// <summary>How many of the running tracks have had their turn in the present pass; 0 between passes.</summary>
    int passIndex;

    /// <summary>The last tempo that a track has set for all during the present pass.</summary>
    int? tempoOfPass;

    public IReadOnlyList<MMLPlayerTrack> Tracks => tracks;

    /// <summary>Shared by the tracks that are loaded from now on.</summary>
    public MMLSettings Settings { get; set; } = new() { MaxSize = 12288 };

    public MMLMode Mode
    {
        get;
        set
        {
            field = value;
            foreach (var track in tracks)
                track.Mode = value;
        }
    }

    /// <summary>
    /// Bounds the work of an update in <see cref="MMLMode.Brindle"/>, counted over all tracks. What is left over waits for the
    /// next, so a song of too many tracks drags instead of its host.
    /// </summary>
    public int MaxTicksPerUpdate { get; set; } = int.MaxValue;

    /// <summary>For a derived player to act on; this one ends either way.</summary>
    public virtual bool Loop { get; set; }

    public bool Muted
    {
        get => muted;
        set
        {
            if (value && !muted)
                Mute();
            else if (!value && muted)
                Unmute();
        }
    }

    public bool Playing => running.Exists(static track => track.Playing);

    public TimeSpan Duration { get; private set; }

    public virtual TimeSpan Elapsed => lastTime - startTime;

    /// <summary>The latest of the tracks' next ticks.</summary>
    internal TimeSpan nextTick { get; private set; }

    public void FromFile(string file) => FromFile(file, 0);

    public void FromFile(string file, int maxTracks)
    {
        using var reader = File.OpenText(file);
        Load(reader, maxTracks);
    }

    public void Load(TextReader reader) => Load(reader, 0);

    public void Load(TextReader reader, int maxTracks) => Load(Settings.ReadAll(reader), maxTracks);

    public void Load(string text) => Load(text, 0);

    /// <param name="maxTracks">Below 1 there is no limit.</param>
    /// <exception cref="MalformedMMLException">There are more tracks than that.</exception>
    /// <exception cref="OverflowException">A volume or a note number does not fit 32 bits.</exception>
    public void Load(string text, int maxTracks)
    {
        Settings.CheckSize(text.Length);
        string[] parts = Unwrap(text).Split(',');
        if (maxTracks >= 1 && parts.Length > maxTracks)
            throw new MalformedMMLException($"Maximum number of tracks exceeded. Count: {parts.Length}, max: {maxTracks}");

        tracks = [.. parts.Select(LoadTrack)];
        CalculateDuration();
    }

    public virtual void Play() => Play(Playback.Now);

    public virtual void Play(TimeSpan currentTime)
    {
        foreach (var track in tracks)
            track.Play(currentTime);
        running.Clear();
        running.AddRange(tracks);
        nextTick = currentTime;
        startTime = currentTime;
        lastTime = currentTime;
    }

    public virtual void Update() => Update(Playback.Now);

    public virtual void Update(TimeSpan currentTime)
    {
        if (Mode == MMLMode.Corvast)
        {
            RunPass(currentTime);
        }
        else
        {
            int left = MaxTicksPerUpdate;
            while (left > 0 && running.Count > 0 && (passIndex > 0 || currentTime >= nextTick))
                left -= RunPass(until: null, left);
        }
        lastTime = currentTime;
        if (!Playing)
            Stop();
    }

    public virtual void Stop()
    {
        foreach (var track in tracks)
            track.Stop();
        running.Clear();
        EndPass();
        startTime = TimeSpan.Zero;
        lastTime = TimeSpan.Zero;
    }

    public virtual void Seek(TimeSpan position) => Seek(Playback.Now, position);

    public virtual void Seek(TimeSpan currentTime, TimeSpan position) => Playback.Seek(this, currentTime, position);

    public virtual void Mute() => muted = true;

    public virtual void Unmute() => muted = false;

    /// <summary>Sets the tempo of every track, except in the dialect in which each has its own.</summary>
    public virtual void SetTempo(int tempo)
    {
        if (Mode == MMLMode.Corvast)
            return;
        if (passIndex > 0)
            tempoOfPass = tempo;
        else
            SetTempo(tracks, tempo);
    }

    internal virtual void PlayNote(Note note, int channel, MMLPlayerTrack track, TimeSpan time)
    {
        if (!muted && track.Index < tracks.Count && tracks[track.Index] == track)
            PlayNote(note, track.Index, time);
    }

    protected abstract void PlayNote(Note note, int channel, TimeSpan time);

    /// <summary>Plays the whole song in silence.</summary>
    protected virtual void CalculateDuration()
    {
        bool wasMuted = muted;
        Stop();
        Mute();
        try
        {
            Play(TimeSpan.Zero);
            while (running.Count > 0)
            {
                RunPass(until: null);
                Settings.CheckDuration(nextTick);
            }
            Duration = nextTick;
        }
        finally
        {
            Stop();
            if (!wasMuted)
                Unmute();
        }
    }

    static string Unwrap(string text)
    {
        text = text.Trim();
        if (text.StartsWith(Prefix, StringComparison.OrdinalIgnoreCase))
            text = text.Replace(Prefix, "");
        return text.EndsWith(';') ? text[..^1] : text;
    }

    static void SetTempo(List<MMLPlayerTrack> some, int tempo)
    {
        foreach (var track in some)
            track.Tempo = tempo;
    }

    MMLPlayerTrack LoadTrack(string text, int index)
    {
        var track = new MMLPlayerTrack(this) { Index = index, Settings = Settings, Mode = Mode };
        track.Load(text);
        return track;
    }

    /// <summary>Advances every running track up to a time, or without one by a single tick.</summary>
    /// <remarks>
    /// A new tempo reaches the later tracks as their turn comes and the earlier ones at the end. Handing it to all at once
    /// would be quadratic in a text whose every track sets one.
    /// </remarks>
    /// <param name="maxTracks">After so many it breaks off, and the next call goes on from there.</param>
    /// <returns>How many tracks it advanced.</returns>
    int RunPass(TimeSpan? until, int maxTracks = int.MaxValue)
    {
        int advanced = 0;
        for (; advanced < maxTracks && passIndex < running.Count; advanced++)
        {
            var track = running[passIndex++];
            if (tempoOfPass is { } tempo)
                track.Tempo = tempo;
            track.Update(until ?? track.NextTick);
            if (track.NextTick > nextTick)
                nextTick = track.NextTick;
        }
        if (passIndex >= running.Count)
            EndPass();
        return advanced;
    }

    void EndPass()
    {
        running.RemoveAll(static track => !track.Playing);
        if (tempoOfPass is { } tempo)
            SetTempo(running, tempo);
        tempoOfPass = null;
        passIndex = 0;
    }
}
