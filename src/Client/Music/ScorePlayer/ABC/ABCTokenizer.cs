/*
 * Turns the body of a tune into the strings that the player steps through. The constructor cuts
 * the text into pieces, none of them empty, and Tokenize calls ReadToken until they run out. The
 * reading methods share the cursor next: a token is normally the run of pieces from where
 * ReadToken began up to that cursor, but an accidental gets its note through TakeNote.
 */
namespace ScorePlayer.ABC;

/// <summary>Cuts the body of a tune into pieces at every sign that may begin something, and joins them into tokens.</summary>
[Unused]
sealed class ABCTokenizer
{
    public const string NoteLetters = "ABCDEFGabcdefg";

    const string PieceStarts = NoteLetters + "|:[{]}zxZ_=^<>( -\"+";
    const string FieldLetters = "IKLMmNPQRrsTUVWw";

    readonly List<string> pieces = [];
    int next;

    ABCTokenizer(string code)
    {
        int start = 0;
        // The loop runs on to code.Length to close the last piece. "^c2 d" becomes "^", "c2", " "
        // and "d"; an empty text gives no pieces.
        for (int end = 1; end <= code.Length; end++)
        {
            if (end < code.Length && !PieceStarts.Contains(code[end]))
                continue;
            pieces.Add(code[start..end]);
            start = end;
        }
    }

    bool HasMore => next < pieces.Count;

    public static List<string> Tokenize(string code)
    {
        var tokenizer = new ABCTokenizer(code);
        List<string> tokens = [];
        while (tokenizer.HasMore)
        {
            if (tokenizer.ReadToken() is { } token)
                tokens.Add(token);
        }
        return tokens;
    }

    /// <returns>Null for an annotation.</returns>
    string? ReadToken()
    {
        int first = next++;
        switch (pieces[first])
        {
            case ['^', ..]:
                SkipWhile("^");
                // JoinFrom has to run before TakeNote, which moves next past the note; otherwise
                // the note would be in the token twice.
                return JoinFrom(first) + TakeNote();
            case ['_', ..]:
                SkipWhile("_");
                return JoinFrom(first) + TakeNote();
            case ['=', ..]:
                SkipWhile("=");
                return "=" + TakeNote();
            case ['"', ..]:
                SkipThrough(piece => piece[0] == '"');
                return null;
            case ['+', ..]:
                SkipThrough(piece => piece[0] == '+');
                break;
            // "[K:G]" was cut into "[K", ":", "G" and "]", and is put together again here.
            case ['[', var letter, ..] when FieldLetters.Contains(letter):
                SkipThrough(piece => piece[^1] == ']');
                break;
            case ['|' or ':' or (>= '0' and <= '9'), ..]:
            case ['[', ..] when NextStartsWith("|:["):
                // After a bar line, a bracket begins an ending or a chord.
                while (NextStartsWith(pieces[next - 1][0] == '|' ? "|:]" : "|:[]"))
                    next++;
                break;
            case ['(', ..]:
                // A tuplet such as "(3:2:2" comes as "(3", ":2" and ":2", and leaves as one token.
                SkipWhile("(:");
                break;
        }
        return JoinFrom(first);
    }

    bool NextStartsWith(string signs) => HasMore && signs.Contains(pieces[next][0]);

    void SkipWhile(string signs)
    {
        while (NextStartsWith(signs))
            next++;
    }

    /// <summary>
    /// When no piece matches, everything up to the end of the tune is consumed.
    /// </summary>
    void SkipThrough(Predicate<string> isLast) =>
        next = pieces.FindIndex(next, isLast) is >= 0 and var last ? last + 1 : pieces.Count;

    /// <summary>The note after an accidental. Anything else in its place is dropped.</summary>
    string TakeNote()
    {
        string note = NextStartsWith(NoteLetters) ? pieces[next] : "";
        if (HasMore)
            next++;
        return note;
    }

    string JoinFrom(int first) => string.Concat(pieces[first..next]);
}
