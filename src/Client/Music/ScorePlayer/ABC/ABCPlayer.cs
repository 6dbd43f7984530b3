namespace ScorePlayer.ABC;

/// <summary>
/// Plays the tunes of a text in ABC notation. Single notes come on channel 0, those of a chord from channel 1 on. Repeats,
/// tuplets and broken rhythms are read, but have no effect.
/// </summary>
/// <param name="strict">Insists on the rules of version 2.1.</param>
/// <param name="octave">Of the upper-case letters.</param>
[Unused]
public abstract partial class ABCPlayer(bool strict, int? octave = null, AccidentalPropagation? accidentalProp = null)
    : MusicPlayer
{
    const int FileHeader = 0, FirstTune = 1;
    const char Rest = 'r';

    readonly int octave = octave ?? DefaultOctave;
    readonly AccidentalPropagation accidentalPropagation = accidentalProp ?? DefaultAccidentalPropagation;

    /// <summary>What <see cref="ReadGroup"/> has read last.</summary>
    readonly List<ABCNote> group = [];

    Dictionary<int, Tune> tunes = [];
    int selectedTune = FirstTune, tokenIndex;
    TimeSpan nextNote;

    enum GroupKind { None, Single, Chord }

    public static int DefaultOctave { get; set; } = 4;

    public static AccidentalPropagation DefaultAccidentalPropagation { get; set; }

    public ABCSettings Settings { get; set; } = new() { MaxSize = 12288 };

    /// <summary>Every note sounds an octave lower. A text may turn this on, but loading never turns it off.</summary>
    public bool DialectCompatible { get; set; }

    public bool AutoDetectDialect { get; set; } = true;

    /// <summary>From 0 to 1.</summary>
    public double Volume { get; private set; }

    /// <summary>Of the selected tune.</summary>
    public override TimeSpan Duration => tunes.GetValueOrDefault(selectedTune)?.Duration ?? TimeSpan.Zero;

    internal override ValidationSettings validationSettings => Settings;

    IReadOnlyList<string> Tokens => tunes.GetValueOrDefault(selectedTune)?.Tokens ?? [];

    public override void Play(TimeSpan currentTime) => Play(currentTime, FirstTune);

    /// <summary>Does nothing while no tune is loaded.</summary>
    /// <param name="track">The tune's place in the text, from 1 on; 0 is the first as well.</param>
    /// <exception cref="KeyNotFoundException">There is no such tune.</exception>
    public virtual void Play(TimeSpan currentTime, int track)
    {
        if (!tunes.ContainsKey(FirstTune))
            return;
        if (!tunes.ContainsKey(track))
            throw new KeyNotFoundException($"There is no tune {track}.");

        base.Play(currentTime);
        selectedTune = Math.Max(track, FirstTune);
        nextNote = currentTime;
        Rewind();
        StartMeasure();
    }

    public override void Update(TimeSpan currentTime)
    {
        while (Playing && currentTime >= nextNote)
        {
            if (tokenIndex < Tokens.Count)
                ReadNextNote();
            else
                Stop();
        }
        base.Update(currentTime);
    }

    protected virtual void StartMeasure() => accidentals.Clear();

    protected virtual void PlayChord(List<Note> notes, TimeSpan time)
    {
        for (int i = 0; i < notes.Count; i++)
            ValidateAndPlayNote(notes[i], i + 1);
    }

    protected virtual void ValidateAndPlayNote(Note note, int channel) => Emit(note, channel, nextNote);

    /// <param name="tune">The selected one.</param>
    protected virtual void CalculateDuration(Tune tune)
    {
        Rewind();
        var total = TimeSpan.Zero;
        while (ReadGroup(isMeasuring: true) is var kind and not GroupKind.None)
        {
            total += kind == GroupKind.Chord ? GetChord(group) : group[0].BaseNote.Length;
            Settings.CheckDuration(total);
        }
        tune.Duration = total;
    }

    void Rewind()
    {
        SetDefaultValues();
        SetHeaderValues(FileHeader, inferNoteLength: false);
        SetHeaderValues(selectedTune, inferNoteLength: true);
    }

    void ReadNextNote()
    {
        switch (ReadGroup(isMeasuring: false))
        {
            case GroupKind.Chord:
                nextNote += GetChord(group);
                PlayChord(group, nextNote);
                break;
            case GroupKind.Single:
                nextNote += group[0].BaseNote.Length;
                if (group[0].BaseNote.Type != Rest && TieNote(group[0]) is { Type: not Rest } note)
                    ValidateAndPlayNote(note, 0);
                break;
        }
    }

    /// <summary>Reads up to the end of the next note, rest or chord, and applies what stands on the way.</summary>
    GroupKind ReadGroup(bool isMeasuring)
    {
        var tokens = Tokens;
        bool inChord = false;
        group.Clear();
        while (tokenIndex < tokens.Count)
        {
            int index = tokenIndex++;
            string token = tokens[index];
            switch (token)
            {
                case ['z' or 'x' or 'Z', ..]:
                    group.Add(new(GetRest(token), index));
                    break;
                case "[" or ['!', ..]:
                    inChord = true;
                    group.Clear();
                    break;
                case [']', ..] when inChord:
                    return GroupKind.Chord;
                case ['[', not ('|' or ':'), ':', .., ']']:
                    InlineInfo(token);
                    break;
                case ['[' or '|' or ':', ..] when !isMeasuring:
                    StartMeasure();
                    break;
                case ['+', ..] when !isMeasuring:
                    GetDynamics(token);
                    break;
                case var _ when IsPlayableNote(token):
                    group.Add(new(GetNote(token), index));
                    break;
            }
            if (!inChord && group.Count > 0)
                return GroupKind.Single;
        }
        return GroupKind.None;
    }

    /// <summary>Gives the length of the shortest member, and leaves only those that are to sound.</summary>
    TimeSpan GetChord(List<ABCNote> chordNotes)
    {
        var length = chordNotes.Count == 0 ? TimeSpan.Zero : chordNotes.Min(member => member.BaseNote.Length);
        chordNotes.RemoveAll(member => member.BaseNote.Type == Rest);
        if (chordNotes.Count > Settings.MaxChordNotes)
            chordNotes.RemoveRange(Settings.MaxChordNotes, chordNotes.Count - Settings.MaxChordNotes);
        return length;
    }

    void PlayChord(List<ABCNote> notes, TimeSpan time) =>
        PlayChord(notes.Select(TieNote).Where(note => note.Type != Rest).ToList(), time);
}
