namespace Orvane.Formats;

/// <summary>Banned words, from a comma-separated list. They are found in any letter case, also inside longer words.</summary>
public sealed class WordList(string list)
{
    readonly string[] words =
        list.ToLowerInvariant().Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public bool Hits(string text)
    {
        string lower = text.ToLowerInvariant();
        return words.Any(word => lower.Contains(word, StringComparison.Ordinal));
    }

    /// <summary>Every word is looked for in the unmasked text, so that words that overlap are all masked.</summary>
    public string Mask(string text)
    {
        string lower = text.ToLowerInvariant();
        char[] masked = text.ToCharArray();
        foreach (string word in words)
        {
            for (int at = 0; (at = lower.IndexOf(word, at, StringComparison.Ordinal)) >= 0; at += word.Length)
                masked.AsSpan(at, word.Length).Fill('*');
        }
        return new string(masked);
    }
}
