using System.Globalization;
using System.Text.RegularExpressions;

namespace ScorePlayer.MML;

public enum MMLCommandType { Tempo, Length, Volume, Octave, OctaveDown, OctaveUp, Note, Rest, NoteNumber, Tie, Unknown }

/// <summary>One command of the music macro language, such as "t120" or "c+8.".</summary>
public readonly partial struct MMLCommand
{
    const string Lengths = "(16|2|4|8|1|32|64)";

    MMLCommand(MMLCommandType type, string number, params string[] args)
    {
        Type = type;
        Args = args;
        Number = number == "" ? 0 : int.Parse(number, CultureInfo.InvariantCulture);
        IsDotted = args is [.., "."];
        if (type != MMLCommandType.Note)
            return;
        Letter = char.ToLowerInvariant(args[0][0]);
        Accidental = (sbyte)(args[1] switch { "" => 0, "-" => -1, _ => 1 });
    }

    public MMLCommandType Type { get; }

    /// <summary>As they were written; one that was left out is empty.</summary>
    public IReadOnlyList<string> Args { get; }

    // The arguments are converted once, so that playing parses nothing.

    /// <summary>The tempo, volume, octave, note number or length; 0 when none was written.</summary>
    internal int Number { get; }

    internal char Letter { get; }

    internal sbyte Accidental { get; }

    internal bool IsDotted { get; }

    internal bool IsNote => Type is MMLCommandType.Note or MMLCommandType.NoteNumber;

    internal bool TakesTime => IsNote || Type == MMLCommandType.Rest;

    [GeneratedRegex($@"[tT][0-9]{{1,3}}|[lL]{Lengths}\.?|[vV][0-9]+|[oO][0-9]|<|>|[a-gA-G][+#-]?{Lengths}?\.?"
        + $@"|[rR]{Lengths}?\.?|[nN][0-9]+\.?|&", RegexOptions.ExplicitCapture)]
    private static partial Regex Token { get; }

    [GeneratedRegex(Lengths)]
    private static partial Regex Length { get; }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    [GeneratedRegex("[+#-]")]
    private static partial Regex Sign { get; }

    /// <exception cref="OverflowException">A volume or a note number does not fit 32 bits.</exception>
    public static MMLCommand Parse(string token)
    {
        string digits = First(Digits, token);
        string length = First(Length, token);
        string dot = token.Contains('.') ? "." : "";
        return char.ToLowerInvariant(token.FirstOrDefault()) switch
        {
            't' => Numbered(MMLCommandType.Tempo, digits[..Math.Min(digits.Length, 3)]),
            'l' => new(MMLCommandType.Length, length, length, dot),
            'v' => Numbered(MMLCommandType.Volume, digits),
            'o' => Numbered(MMLCommandType.Octave, digits[..Math.Min(digits.Length, 1)]),
            '<' => new(MMLCommandType.OctaveDown, ""),
            '>' => new(MMLCommandType.OctaveUp, ""),
            >= 'a' and <= 'g' => new(MMLCommandType.Note, length, token[..1], First(Sign, token), length, dot),
            'r' => new(MMLCommandType.Rest, length, length, dot),
            'n' => new(MMLCommandType.NoteNumber, digits, digits, dot),
            '&' => new(MMLCommandType.Tie, ""),
            _ => new(MMLCommandType.Unknown, "", token),
        };
    }

    /// <summary>The commands of a voice. A command may go on in the next line; whatever is none is skipped.</summary>
    internal static List<MMLCommand> ParseAll(string text)
    {
        text = text.Replace("\n", "").Replace("\r", "");
        List<MMLCommand> commands = [];
        foreach (var match in Token.EnumerateMatches(text))
            commands.Add(Parse(text.Substring(match.Index, match.Length)));
        return commands;
    }

    /// <summary>How long a note or a rest is, given the default length.</summary>
    internal MMLLength GetLength(MMLLength usual) => Number == 0 || Type == MMLCommandType.NoteNumber
        ? new(usual.Length, IsDotted || usual.Dotted)
        : new(Number, IsDotted);

    static MMLCommand Numbered(MMLCommandType type, string digits) => new(type, digits, digits);

    static string First(Regex pattern, string token)
    {
        foreach (var match in pattern.EnumerateMatches(token))
            return token.Substring(match.Index, match.Length);
        return "";
    }
}
