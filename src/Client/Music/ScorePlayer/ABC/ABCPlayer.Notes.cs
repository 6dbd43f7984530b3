namespace ScorePlayer.ABC;

// From a token to a note: pitch, accidentals, length and ties.
public abstract partial class ABCPlayer
{
    /// <summary>Those written so far in this measure. The octave is 0 when they hold for all octaves.</summary>
    readonly Dictionary<(char Letter, int Octave), int> accidentals = [];

    /// <summary>How many of the coming notes of a pitch only continue a tie.</summary>
    readonly Dictionary<(char Letter, int Octave), int> tiedNotes = [];

    /// <summary>The note, lengthened by those that are tied to it; a rest if it only continues a tie itself.</summary>
    protected virtual Note TieNote(ABCNote note)
    {
        var result = note.BaseNote;
        var key = (result.Type, result.Octave);
        if (tiedNotes.GetValueOrDefault(key) > 0)
        {
            tiedNotes[key]--;
            return new Note { Type = Rest, Length = result.Length };
        }

        var tokens = Tokens;
        bool isTied = IsTiedNote(note.TokenIndex);
        for (int i = note.TokenIndex + 1; isTied && i < tokens.Count; i++)
        {
            if (!IsPlayableNote(tokens[i]))
                continue;
            var later = GetNote(tokens[i]);
            if ((later.Type, later.Octave) != key)
                continue;
            tiedNotes[key] = tiedNotes.GetValueOrDefault(key) + 1;
            result.Length += later.Length;
            isTied = IsTiedNote(i);
        }
        return result;
    }

    static bool IsPlayableNote(string s)
    {
        int index = IndexOfLetter(s);
        return index == 0 || (index > 0 && "=^_".Contains(s[0]));
    }

    static int IndexOfLetter(string s) => s.AsSpan().IndexOfAny(ABCTokenizer.NoteLetters);

    static int? AccidentalOf(string s) =>
        s.Contains('=') ? 0
        : s.Contains('_') ? -FirstRun(s, '_')
        : s.Contains('^') ? FirstRun(s, '^')
        : null;

    static int FirstRun(string s, char sign)
    {
        var rest = s.AsSpan(s.IndexOf(sign));
        return rest.Length - rest.TrimStart(sign).Length;
    }

    bool IsTiedNote(int index) => index + 1 < Tokens.Count && Tokens[index + 1][0] == '-';

    Note GetNote(string s)
    {
        char written = s[IndexOfLetter(s)];
        char letter = char.ToUpperInvariant(written);
        int inOctave = octave + s.AsSpan().Count('\'') - s.AsSpan().Count(',');
        if (written != letter)
            inOctave++;
        if (DialectCompatible)
            inOctave--;

        var key = (letter, accidentalPropagation == AccidentalPropagation.Octave ? inOctave : 0);
        int? own = AccidentalOf(s);
        if (own != null && accidentalPropagation != AccidentalPropagation.Not)
            accidentals[key] = own.Value;

        var note = new Note { Type = char.ToLowerInvariant(letter), Octave = inOctave, Volume = (float)Volume };
        Step(ref note, own ?? accidentals.GetValueOrDefault(key, defaultAccidentals.GetValueOrDefault(letter)));
        note.Octave = Settings.ClampOctave(note.Octave);
        note.Length = Playback.Seconds(spm * ModifyNoteLength(s));
        return note;
    }

    Note GetRest(string s)
    {
        double wholeNotes = s[0] == 'Z' ? Math.Max(FirstNumber(s) ?? 1, 1) : ModifyNoteLength(s);
        return new Note { Type = Rest, Length = Playback.Seconds(spm * wholeNotes) };
    }

    /// <summary>The token's length in whole notes: "A3/2" is one and a half default lengths, "A//" a quarter of one.</summary>
    double ModifyNoteLength(string s)
    {
        double value = 1;
        double? number = null;
        bool sawSlash = false;
        foreach (char sign in s)
        {
            if (char.IsAsciiDigit(sign))
                number = Math.Min((number ?? 0) * 10 + (sign - '0'), LargestNumber);
            if (sign != '/')
                continue;
            // A zero is as good as none: it neither ends the note nor makes it endless.
            value = sawSlash ? value / Math.Max(number ?? 2, 1) : Math.Max(number ?? 1, 1);
            number = null;
            sawSlash = true;
        }

        if (number == 0)
            return noteLength;
        return (sawSlash ? value / (number ?? 2) : number ?? 1) * noteLength;
    }
}
