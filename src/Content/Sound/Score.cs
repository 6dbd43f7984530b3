namespace Orvane.Content;

/// <summary>A tune or an effect as it is written down. Its first name is that of its clip; the others share the clip.</summary>
sealed class Score(string[] names, bool isMusic)
{
    public string[] Names => names;

    public bool IsMusic { get; } = isMusic;

    public List<Voice> Voices { get; } = [];

    /// <summary>One for each bar.</summary>
    public List<Chord> Chords { get; } = [];

    /// <summary>Beats in a minute. At 60, as effects have it, a beat is a second.</summary>
    public float Tempo { get; private set; } = 60;

    public float BeatsInBar { get; private set; } = 4;

    /// <summary>The share of echo.</summary>
    public float Reverb { get; private set; }

    /// <summary>The level of its loudest moment, in decibels below full scale.</summary>
    public float Level { get; private set; } = -19;

    /// <summary>Semitones by which one playing may differ from the next.</summary>
    public float Vary { get; private set; }

    /// <summary>How loud the music stays while it plays, from 0 to 1.</summary>
    public float? Duck { get; private set; }

    public bool Loops { get; private set; } = isMusic;

    public float Beats =>
        Chords.Count > 0 ? Chords.Count * BeatsInBar : Voices.Select(voice => voice.Beats).DefaultIfEmpty().Max();

    /// <exception cref="FormatException">There is no such setting, or the value does not suit it.</exception>
    public void Set(string setting, string value)
    {
        switch (setting)
        {
            case "tempo":
                Tempo = Positive(value);
                break;
            case "beats":
                BeatsInBar = Positive(value);
                break;
            case "reverb":
                Reverb = ValueGrammar.Parse<float>(value);
                break;
            case "level":
                Level = ValueGrammar.Parse<float>(value);
                break;
            case "vary":
                Vary = ValueGrammar.Parse<float>(value);
                break;
            case "duck":
                Duck = ValueGrammar.Parse<float>(value);
                break;
            case "loop" when !IsMusic:
                Loops = ValueGrammar.Parse<bool>(value);
                break;
            default:
                throw new FormatException($"a sound has no setting \"{setting}\"");
        }
    }

    /// <summary>Every note of a voice with its start, length and key number. In a loop, a short voice repeats.</summary>
    public IEnumerable<(float Start, float Beats, int Key)> Play(Voice voice)
    {
        float total = Beats;
        for (int round = 0; voice.Beats > 0 && (round == 0 || Loops) && round * voice.Beats < total - Voice.Slack; round++)
        {
            foreach (var note in voice.Notes)
            {
                float start = round * voice.Beats + note.Start;
                if (start >= total - Voice.Slack)
                    yield break;
                int key = note.IsDegree ? ChordAt(start).Key(note.Pitch, voice.Instrument.Octave) : note.Pitch;
                yield return (start, note.Beats, key);
            }
        }
    }

    internal static float Positive(string text) =>
        ValueGrammar.Parse<float>(text) is > 0 and var value ? value : throw new FormatException($"\"{text}\" is not above 0");

    Chord ChordAt(float beat) => Chords[(int)((beat + Voice.Slack) / BeatsInBar)];
}

/// <summary>The notes of one instrument.</summary>
sealed class Voice(Instrument instrument)
{
    /// <summary>Beats by which sums of lengths may be off through rounding.</summary>
    public const float Slack = 0.01f;

    public Instrument Instrument => instrument;

    public List<Note> Notes { get; } = [];

    public float Beats { get; set; }

    /// <summary>Plays what began with this note, at this beat, until it has sounded so many times.</summary>
    public void Repeat(int first, float start, int times)
    {
        var notes = Notes[first..];
        float length = Beats - start;
        for (int round = 1; round < times; round++, Beats += length)
            Notes.AddRange(notes.Select(note => note with { Start = note.Start + round * length }));
    }
}

/// <param name="Pitch">A key number (69 is A4), or a degree of the bar's chord (1, 3, 5, 8, ...).</param>
readonly record struct Note(float Start, float Beats, int Pitch, bool IsDegree);

/// <param name="Root">Semitones above C.</param>
readonly record struct Chord(int Root, bool IsMinor)
{
    const int Octave = 12;

    static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11];
    static readonly int[] Minor = [0, 2, 3, 5, 7, 8, 10];

    public static int KeyOf(int semitone, int octave) => (octave + 1) * Octave + semitone;

    public int Key(int degree, int octave)
    {
        var (above, step) = Math.DivRem(degree - 1, Major.Length);
        return KeyOf(Root + (IsMinor ? Minor : Major)[step], octave + above);
    }
}
