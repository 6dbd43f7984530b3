/*
 * Reads lines of text into instruments, programs and scores. Read takes one file at a time and
 * hands the words of each line to ReadLine, which either defines something by name or adds to the
 * score that Begin opened last. Instruments and used names carry over from file to file, so an
 * instrument must be read before the lines that play it. Notes go to the newest voice through
 * AddNotes, whose position is the voice's Beats. Helpers report trouble as FormatException, and
 * Read adds the file and line.
 */
using System.Text.RegularExpressions;

namespace Orvane.Content;

/// <summary>Reads instruments and scores; <c>content/sounds/README.md</c> describes how they are written.</summary>
sealed partial class ScoreReader
{
    readonly Dictionary<string, Instrument> instruments = [];
    readonly HashSet<string> names = [];
    Score? score;
    /// <summary>
    /// In beats. It holds from note to note and across continued lines until a new length is given
    /// or a new voice resets it to 1.
    /// </summary>
    float noteLength;

    public List<Score> Scores { get; } = [];

    /// <summary>What performers play on, by General MIDI program number.</summary>
    public Dictionary<int, Instrument> Programs { get; } = [];

    [GeneratedRegex("^([A-G])([#b]?)(m?|[0-8])$")]
    private static partial Regex Spelling { get; }

    Score Current => score ?? throw new FormatException("this line belongs under a \"sound\" or a \"music\"");

    /// <exception cref="DataException">A line cannot be read.</exception>
    public void Read(string text, string file)
    {
        // A file cannot add to the last sound of the file before it.
        score = null;
        foreach (var (index, line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
        {
            try
            {
                if (!line.StartsWith('#'))
                    ReadLine(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException error)
            {
                throw new DataException($"{file}({index + 1}): {error.Message}");
            }
        }
    }

    static bool IsSetting(string word) => word.Contains('=');

    /// <summary>
    /// Only the first equals sign splits, so a value may contain more of them.
    /// </summary>
    static IEnumerable<(string Name, string Value)> Settings(string[] words) =>
        words.Where(IsSetting).Select(word => word.Split('=', 2)).Select(pair => (pair[0], pair[1]));

    /// <summary>
    /// Settings apply from left to right, and the last of a kind wins. With returns a copy, so the
    /// named instrument stays as it was for other voices.
    /// </summary>
    static Instrument Adjust(Instrument instrument, string[] words) =>
        Settings(words).Aggregate(instrument, (made, setting) => made.With(setting.Name, setting.Value));

    /// <summary>Splits "F#5" or "Bbm" into the semitones above C and what follows.</summary>
    static (int Semitone, string Suffix) Spell(string word)
    {
        if (Spelling.Match(word) is not { Success: true, Groups: var parts })
            throw new FormatException($"\"{word}\" is neither a note nor a chord");
        int accidental = parts[2].Value switch { "#" => 1, "b" => -1, _ => 0 };
        // The place of a letter in the string is its semitone: F is at 5, so "F#5" gives 6 and
        // "5", and "Bbm" gives 10 and "m".
        return ("C D EF G A B".IndexOf(parts[1].Value[0]) + accidental, parts[3].Value);
    }

    static Chord ReadChord(string word) => Spell(word) is (var root, var kind) && kind is "" or "m"
        ? new(root, kind == "m")
        : throw new FormatException($"\"{word}\" is not a chord");

    Instrument InstrumentOf(string name) =>
        instruments.GetValueOrDefault(name) ?? throw new FormatException($"there is no instrument \"{name}\"");

    void ReadLine(string[] words)
    {
        switch (words)
        {
            case []:
                break;
            case ["instrument", var name, .. var settings]:
                instruments[name] = Adjust(new(), settings);
                break;
            case ["program", var number, var name, .. var settings]:
                Programs[ValueGrammar.Parse<int>(number)] = Adjust(InstrumentOf(name), settings);
                break;
            case ["sound" or "music", .. var rest]:
                Begin(rest, isMusic: words[0] == "music");
                break;
            case ["chords", .. var chords]:
                Current.Chords.AddRange(chords.Select(ReadChord));
                break;
            // Continues the newest voice. Before the first voice the line falls through to the
            // default and fails as an unknown instrument.
            case ["|", ..] when Current.Voices.Count > 0:
                AddNotes(words);
                break;
            // Any other first word names an instrument and starts a new voice, even if that
            // instrument already has one in this score.
            default:
                var instrument = InstrumentOf(words[0]);
                Current.Voices.Add(new(Adjust(instrument, words)));
                noteLength = 1;
                AddNotes(words.Skip(1).Where(word => !IsSetting(word)));
                break;
        }
    }

    void Begin(string[] words, bool isMusic)
    {
        score = new([.. words.Where(word => !IsSetting(word))], isMusic);
        // Adding while checking also catches a name given twice on this line.
        if (score.Names.Length == 0 || !score.Names.All(names.Add))
            throw new FormatException("a sound needs a name that no other has");
        foreach (var (name, value) in Settings(words))
            score.Set(name, value);
        Scores.Add(score);
    }

    void AddNotes(IEnumerable<string> words)
    {
        var voice = Current.Voices[^1];
        foreach (string word in words)
        {
            if (word == "|")
            {
                // IEEERemainder measures to the nearest bar line on either side, so 3.995 beats in
                // a bar of 4 is off by 0.005 and passes, where % would give 3.995.
                if (Math.Abs(Math.IEEERemainder(voice.Beats, Current.BeatsInBar)) > Voice.Slack)
                    throw new FormatException($"the bar line after beat {voice.Beats} does not end a bar");
                continue;
            }
            string[] parts = word.Split(':', 2);
            // "C4:2 D4" makes both notes two beats long, and D4 starts two beats after C4.
            if (parts is [_, var length])
                noteLength = Score.Positive(length);
            // A "-" is a rest: it only moves the position. Pitches joined by "+" start together,
            // and the position moves once for them all.
            if (parts[0] != "-")
                voice.Notes.AddRange(parts[0].Split('+').Select(pitch => ReadNote(pitch, voice.Beats)));
            voice.Beats += noteLength;
        }
    }

    Note ReadNote(string pitch, float start)
    {
        // A number is a degree only if chords were read before it, so the chords line must come
        // above such notes. Degrees below 1 would index outside the scale in Chord.Key.
        if (int.TryParse(pitch, out int degree) && degree > 0 && Current.Chords.Count > 0)
            return new(start, noteLength, degree, IsDegree: true);
        var (semitone, octave) = Spell(pitch);
        return new(start, noteLength, Chord.KeyOf(semitone, ValueGrammar.Parse<int>(octave)), IsDegree: false);
    }
}
