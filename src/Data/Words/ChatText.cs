namespace Orvane;

/// <summary>The bounds of what players write to each other.</summary>
public static class ChatText
{
    public const int LineLimit = 128;
    public const int MegaphoneLimit = 64;

    /// <summary>Cut, trimmed and without line breaks, with which a writer could fake the line of somebody else.</summary>
    public static string OneLine(string? text, int limit = LineLimit)
    {
        string line = (text ?? "").Head(limit);
        return (line.Any(IsBreak) ? string.Concat(line.Select(letter => IsBreak(letter) ? ' ' : letter)) : line).Trim();
    }

    static bool IsBreak(char letter) => char.IsControl(letter) || letter is '\u2028' or '\u2029';
}
