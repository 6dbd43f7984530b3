using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>Compares, cuts and cleans texts.</summary>
public static partial class TextExtensions
{
    public static bool TextEquals(this string? a, string? b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    /// <summary>The first units of a text, less one when the cut would split a surrogate pair.</summary>
    public static string Head(this string text, int length) =>
        length >= text.Length ? text : text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];

    public static string RemoveTag(this string text) => Tag().Replace(text, "");

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tag();
}
