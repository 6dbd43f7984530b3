/*
 * Recognises a bold, italic, colour or size tag at the start of a text and reads its value.
 * TryRead judges only the form: kind, brackets and whether a value is present. The value itself is
 * parsed later by TryGetColor or TryGetSize, so a tag can be well formed and still fail there.
 * What TryRead refuses is left for the caller to treat as ordinary characters.
 */
using System.Globalization;

namespace Orvane.Engine;

enum RichTagKind
{
    Bold,
    Italic,
    Color,
    Size,
}

/// <summary>One opening or closing tag as it stands in a text.</summary>
readonly ref struct RichTag(RichTagKind kind, bool closes, ReadOnlySpan<char> value, int length)
{
    const int LongestTag = 32;
    const float LargestSize = 500;

    static readonly Dictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> NamedColors = new[]
    {
        ("black", "000000"), ("white", "FFFFFF"), ("grey", "808080"), ("gray", "808080"), ("silver", "C0C0C0"),
        ("red", "FF0000"), ("green", "008000"), ("blue", "0000FF"), ("yellow", "FFFF00"), ("orange", "FFA500"),
        ("lime", "00FF00"), ("cyan", "00FFFF"), ("aqua", "00FFFF"), ("magenta", "FF00FF"), ("purple", "800080"),
        ("brown", "A52A2A"), ("lightblue", "ADD8E6"), ("navy", "000080"), ("teal", "008080"), ("olive", "808000"),
    }.ToDictionary(StringComparer.OrdinalIgnoreCase).GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>
    /// A span parameter of a primary constructor cannot be used inside members, hence the field.
    /// </summary>
    readonly ReadOnlySpan<char> value = value;

    public RichTagKind Kind => kind;

    public bool Closes => closes;

    /// <summary>The number of characters, brackets included.</summary>
    public int Length => length;

    /// <summary>Reads the tag that the text begins with, if it begins with one.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out RichTag tag)
    {
        tag = default;
        // The closing bracket must be among the first 32 characters, so a lone "<" does not cause
        // a search through a long text.
        if (text is not ['<', ..] || text[..Math.Min(text.Length, LongestTag)].IndexOf('>') is not (> 0 and var end))
            return false;

        bool closes = text[1] == '/';
        var inside = text[(closes ? 2 : 1)..end];
        int equals = inside.IndexOf('=');
        if (KindNamed(equals < 0 ? inside : inside[..equals]) is not { } kind)
            return false;

        bool takesValue = !closes && kind is (RichTagKind.Color or RichTagKind.Size);
        // For "<size=24>" equals is 4 and end is 8, which gives the value "24" and a length of 9.
        // Without an equals sign the value is the name itself, and such a tag is accepted only
        // where no value is needed.
        tag = new RichTag(kind, closes, inside[(equals + 1)..].Trim("\"' "), end + 1);
        // Refuses "<color>", "<b=1>" and "</color=red>" alike: a value must be there exactly when
        // the tag takes one.
        return takesValue == (equals >= 0);
    }

    /// <summary>
    /// Signs, exponents and spaces do not parse, and the dot is the decimal point in every culture.
    /// </summary>
    public bool TryGetSize(out float size) =>
        float.TryParse(value, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out size)
        && size is > 0 and <= LargestSize;

    /// <summary>A name, or # and RGB, RGBA, RRGGBB or RRGGBBAA.</summary>
    public bool TryGetColor(out Color color)
    {
        if (NamedColors.TryGetValue(value, out string? digits))
            return Color.TryParse(digits, out color);

        // Short forms have each digit doubled, so "#F80" is read as "FF8800"; other lengths go on
        // unchanged.
        return value switch
        {
            ['#', var r, var g, var b] => Color.TryParse([r, r, g, g, b, b], out color),
            ['#', var r, var g, var b, var a] => Color.TryParse([r, r, g, g, b, b, a, a], out color),
            _ => Color.TryParse(value, out color),
        };
    }

    static RichTagKind? KindNamed(ReadOnlySpan<char> name) =>
        name.Equals("b", StringComparison.OrdinalIgnoreCase) ? RichTagKind.Bold
        : name.Equals("i", StringComparison.OrdinalIgnoreCase) ? RichTagKind.Italic
        : name.Equals("color", StringComparison.OrdinalIgnoreCase) ? RichTagKind.Color
        : name.Equals("size", StringComparison.OrdinalIgnoreCase) ? RichTagKind.Size
        : null;
}
