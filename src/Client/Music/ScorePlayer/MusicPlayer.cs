namespace ScorePlayer;

/// <summary>The base of the players of one voice. It knows nothing of sound: notes go to <see cref="PlayNote"/>.</summary>
public abstract class MusicPlayer : IMusicPlayer
{
    TimeSpan startTime, lastTime;
    bool muted;

    public bool Playing { get; private set; }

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

    public abstract TimeSpan Duration { get; }

    public virtual TimeSpan Elapsed => lastTime - startTime;

    internal abstract ValidationSettings validationSettings { get; }

    /// <summary>Moves a note by semitones. Black keys come out as sharps; a rest stays as it is.</summary>
    public static void Step(ref Note note, int steps)
    {
        if (steps != 0 && note.Type is >= 'a' and <= 'g')
            note = note.AtStep(note.GetStep() + steps);
    }

    public void FromFile(string file)
    {
        using var reader = File.OpenText(file);
        Load(reader);
    }

    public void Load(TextReader reader) => Load(validationSettings.ReadAll(reader));

    public abstract void Load(string text);

    public virtual void Play() => Play(Playback.Now);

    public virtual void Play(TimeSpan currentTime)
    {
        if (Playing)
            throw new InvalidOperationException($"{GetType().FullName} was already playing.");
        Playing = true;
        startTime = currentTime;
        lastTime = currentTime;
    }

    public virtual void Stop()
    {
        Playing = false;
        startTime = TimeSpan.Zero;
        lastTime = TimeSpan.Zero;
    }

    public virtual void Update() => Update(Playback.Now);

    public virtual void Update(TimeSpan currentTime)
    {
        if (Playing)
            lastTime = currentTime;
    }

    public virtual void Seek(TimeSpan position) => Seek(Playback.Now, position);

    public virtual void Seek(TimeSpan currentTime, TimeSpan position) => Playback.Seek(this, currentTime, position);

    public virtual void Mute() => muted = true;

    public virtual void Unmute() => muted = false;

    /// <param name="time">When the note starts for MML, and when it ends for ABC.</param>
    protected abstract void PlayNote(Note note, int channel, TimeSpan time);

    /// <summary>Brings the note within the limits and plays it, unless the player is muted.</summary>
    private protected void Emit(Note note, int channel, TimeSpan time)
    {
        if (muted)
            return;
        note.Octave = validationSettings.ClampOctave(note.Octave);
        note.Volume = Math.Clamp(note.Volume, 0, 1);
        PlayNote(note, channel, time);
    }
}
