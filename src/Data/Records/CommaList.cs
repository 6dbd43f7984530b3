namespace Orvane;

/// <summary>Takes apart the lists that tables write into one text.</summary>
static class CommaList
{
    /// <summary>The pieces as they stand; none for a missing or empty text.</summary>
    public static string[] Split(string? text) => string.IsNullOrEmpty(text) ? [] : text.Split(',');

    /// <summary>The pieces that hold more than blanks, trimmed.</summary>
    public static string[] Filled(string? text) =>
        text?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];

    /// <summary>The pieces that can be read; the others are passed over.</summary>
    public static IReadOnlyList<T> Readable<T>(string? text) =>
        string.IsNullOrEmpty(text) ? [] : ValueGrammar.ParseWellFormed<T>(Filled(text));
}
