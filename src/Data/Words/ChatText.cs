namespace Orvane;

/// <summary>The bounds of what players write to each other.</summary>
public static class ChatText
{
    public const int LineLimit = 128;
    public const int MegaphoneLimit = 64;

    /// <summary>The start of a text, which never ends in half a surrogate pair.</summary>
    public static string Cut(string text, int limit) =>
        text.Length <= limit ? text : text[..(char.IsHighSurrogate(text[limit - 1]) ? limit - 1 : limit)];

    /// <summary>Cut, trimmed and without line breaks, with which a writer could fake the line of somebody else.</summary>
    public static string OneLine(string? text, int limit = LineLimit)
    {
        string line = Cut(text ?? "", limit);
        return (line.Any(IsBreak) ? string.Concat(line.Select(letter => IsBreak(letter) ? ' ' : letter)) : line).Trim();
    }

    static bool IsBreak(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029';
}
