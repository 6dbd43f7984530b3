/*
 * Plays a list of commands by moving a cursor, cmdIndex, through it in step with the tick grid.
 * Load parses the text, measures it in a dry run and restores the defaults; Play puts the
 * positions at zero, and Update makes one pass for each tick that is due. Commands and notes have
 * separate positions, nextCommand and nextNote, because tied notes sound as one while the commands
 * written between them still take effect in their own time.
 */
namespace ScorePlayer.MML;

/// <summary>Plays one voice of the music macro language, such as "t120 l8 c d e&amp;e r4", on a grid of ticks.</summary>
public abstract class MMLPlayer : MusicPlayer
{
    /// <summary>The grid's step, in measures. Every length is a whole number of these.</summary>
    public const double Tick = 1.0 / 128;

    const int DefaultOctave = 4, DefaultTempo = 120;

    List<MMLCommand> commands = [];
    TimeSpan duration;
    MMLLength length;
    int octave, tempo, volume, cmdIndex;

    /// <summary>Seconds per measure.</summary>
    double spm;

    /// <summary>Positions in measures: of the next tick, of the next note, and from where on commands are applied.</summary>
    double curMeasure, nextNote, nextCommand;

    /// <summary>Notes before this index have already sounded as part of a tie.</summary>
    int nextNoteIndex;

    /// <summary>
    /// Settings is already there, since initializers run before the constructor's body; the Tempo
    /// setter needs it.
    /// </summary>
    protected MMLPlayer() => SetDefaultValues();

    public MMLSettings Settings { get; set; } = new() { MaxSize = 4096 };

    public MMLMode Mode { get; set; }

    public IReadOnlyList<MMLCommand> Commands => commands;

    public TimeSpan NextTick { get; private set; }

    /// <summary>Quarter notes a minute.</summary>
    public int Tempo
    {
        get => tempo;
        set
        {
            // Both fields change together. Writing tempo alone would leave the grid and the note
            // lengths at the old speed.
            tempo = Settings.ClampTempo(value);
            spm = SecondsPerMeasure(tempo);
        }
    }

    public override TimeSpan Duration => duration;

    internal override ValidationSettings validationSettings => Settings;

    /// <exception cref="OverflowException">A volume or a note number does not fit 32 bits.</exception>
    public override void Load(string text)
    {
        Settings.CheckSize(text.Length);
        commands = MMLCommand.ParseAll(text);
        try
        {
            CalculateDuration();
        }
        finally
        {
            // The dry run has changed the tempo and the default length, so they are reset even
            // when CheckDuration throws.
            SetDefaultValues();
        }
    }

    public override void Play(TimeSpan currentTime)
    {
        // Goes first, so that when it throws because a song is already playing, that song's
        // positions stay untouched. Tempo, octave, volume and cmdIndex are not set here, but stay
        // as the constructor, Load or Stop left them.
        base.Play(currentTime);
        nextNoteIndex = 0;
        nextCommand = 0;
        curMeasure = 0;
        nextNote = 0;
        NextTick = currentTime;
    }

    public override void Stop()
    {
        base.Stop();
        SetDefaultValues();
    }

    public override void Update(TimeSpan currentTime)
    {
        while (Playing && currentTime >= NextTick)
        {
            if (curMeasure >= nextCommand)
                ProcessCommands();
            // With the list used up, Stop still waits for nextNote, so the last note keeps its
            // full length.
            if (curMeasure >= nextNote && cmdIndex < commands.Count)
                NextNote();
            else if (curMeasure >= nextNote)
                Stop();
            // Read after the commands, so a tempo change already holds for this tick. At 2 seconds
            // per measure a tick takes 15.625 ms.
            NextTick += Playback.Seconds(spm * Tick);
            // The lengths that the parser accepts are exact binary fractions, as is Tick, so these
            // sums do not drift: a quarter note ends after exactly 32 ticks.
            curMeasure += Tick;
        }
        base.Update(currentTime);
    }

    /// <summary>
    /// Ties need no care here, since tied notes take the same time as separate ones. At 2 seconds
    /// per measure, "l8 c d e&amp;e r4" gives four times 0.25 s and once 0.5 s, so 1.5 s.
    /// </summary>
    protected virtual void CalculateDuration()
    {
        var total = TimeSpan.Zero;
        foreach (var cmd in commands)
        {
            if (cmd.Type == MMLCommandType.Tempo)
                SetTempo(cmd);
            else if (cmd.Type == MMLCommandType.Length)
                SetLength(cmd);
            else if (cmd.TakesTime)
                total += cmd.GetLength(length).ToTimeSpan(spm);
            Settings.CheckDuration(total);
        }
        duration = total;
    }

    /// <summary>Applies the commands up to the next note or rest.</summary>
    protected virtual void ProcessCommands()
    {
        while (cmdIndex < commands.Count && !commands[cmdIndex].TakesTime)
            ProcessCommand(commands[cmdIndex++]);
    }

    /// <summary>
    /// A tie does nothing here; GatherTies has dealt with it when the note before it began.
    /// </summary>
    protected virtual void ProcessCommand(MMLCommand cmd)
    {
        switch (cmd.Type)
        {
            case MMLCommandType.Tempo: SetTempo(cmd); break;
            case MMLCommandType.Length: SetLength(cmd); break;
            case MMLCommandType.Volume: SetVolume(cmd.Number); break;
            case MMLCommandType.Octave: SetOctave(cmd.Number); break;
            case MMLCommandType.OctaveDown: SetOctave(octave - 1); break;
            case MMLCommandType.OctaveUp: SetOctave(octave + 1); break;
        }
    }

    protected virtual void SetLength(MMLCommand cmd) => SetLength(cmd, ref length);

    /// <summary>
    /// Playing passes the field and GatherTies a local copy, so that looking ahead leaves the field
    /// alone.
    /// </summary>
    protected virtual void SetLength(MMLCommand cmd, ref MMLLength length) => length = new(cmd.Number, cmd.IsDotted);

    protected virtual void SetOctave(int newOctave) => octave = Settings.ClampOctave(newOctave);

    protected virtual void SetTempo(MMLCommand cmd) => Tempo = cmd.Number;

    protected virtual void SetVolume(int vol) => volume = Settings.VolumeOf(vol, Mode);

    /// <summary>
    /// A measure is four quarter notes: 120 of them a minute make 30 measures, so 2 seconds each.
    /// </summary>
    static double SecondsPerMeasure(int tempo) => 60 / (tempo * 0.25);

    void SetDefaultValues()
    {
        octave = DefaultOctave;
        length = new(4, Dotted: false);
        Tempo = DefaultTempo;
        volume = MMLSettings.DefaultVolume;
        cmdIndex = 0;
        nextNoteIndex = 0;
        nextCommand = 0;
    }

    void NextNote()
    {
        // Needed besides the call in Update: once a tied note has been passed over, nextCommand
        // lies ahead of the current tick, and the commands before the following note would be
        // missed. They may also be the last of the list, hence the check.
        ProcessCommands();
        if (cmdIndex == commands.Count)
            return;

        int index = cmdIndex++;
        var cmd = commands[index];
        double measures = cmd.GetLength(length).Measures;
        // The end of this note alone, without what is tied to it. In "c4&c4" nextCommand becomes
        // 0.25, but nextNote 0.5.
        nextCommand = nextNote + measures;
        if (cmd.Type == MMLCommandType.Rest)
        {
            nextNote += measures;
        }
        else if (index >= nextNoteIndex)
        {
            // A note that GatherTies has already counted does not get here. It only moves cmdIndex
            // and nextCommand, as its length is in nextNote already.
            var note = BuildNote(cmd, length, octave, spm);
            nextNote += measures + GatherTies(ref note);
            Emit(note, 0, NextTick);
        }
    }

    /// <summary>Lengthens the note by those that are tied to it, and gives the measures that they add.</summary>
    /// <remarks>It only looks ahead: the commands on the way are applied when their time has come.</remarks>
    double GatherTies(ref Note note)
    {
        // Copies that follow the commands between the tied notes. For "c4&t60c4" begun at 2
        // seconds per measure, the second note is built at 4, which makes 0.5 s + 1 s = 1.5 s.
        var laterLength = length;
        int laterOctave = octave;
        double laterSpm = spm, added = 0;
        bool isTied = false;
        for (int i = cmdIndex; i < commands.Count; i++)
        {
            var cmd = commands[i];
            switch (cmd.Type)
            {
                case MMLCommandType.Tempo: laterSpm = SecondsPerMeasure(Settings.ClampTempo(cmd.Number)); break;
                case MMLCommandType.Length: SetLength(cmd, ref laterLength); break;
                case MMLCommandType.Octave: laterOctave = cmd.Number; break;
                case MMLCommandType.OctaveDown: laterOctave--; break;
                case MMLCommandType.OctaveUp: laterOctave++; break;
                case MMLCommandType.Tie: isTied = true; break;
            }
            if (!cmd.TakesTime)
                continue;
            if (!cmd.IsNote || !isTied)
                break;

            var tied = BuildNote(cmd, laterLength, laterOctave, laterSpm);
            // A tie to another pitch joins nothing: that note stays outside nextNoteIndex and
            // sounds by itself.
            if (tied.GetStep() != note.GetStep())
                break;
            note.Length += tied.Length;
            // Counted in measures apart from the time above, because the tempo may differ from one
            // tied note to the next.
            added += cmd.GetLength(laterLength).Measures;
            nextNoteIndex = i + 1;
            // Each further note needs a tie of its own.
            isTied = false;
        }
        return added;
    }

    Note BuildNote(MMLCommand cmd, MMLLength usualLength, int inOctave, double secondsPerMeasure)
    {
        var note = new Note
        {
            Octave = inOctave,
            Type = cmd.Letter,
            Length = cmd.GetLength(usualLength).ToTimeSpan(secondsPerMeasure),
            Volume = (float)volume / MMLSettings.FullVolume,
        };
        // Such a command has no letter or accidental; its pitch comes from its number.
        if (cmd.Type == MMLCommandType.NoteNumber)
            return note.AtStep(cmd.Number);
        Step(ref note, cmd.Accidental);
        return note;
    }
}
