using System.Collections.Concurrent;
using System.Text;

namespace Orvane;

// Colours as numbers and texts, and the rich-text tags that colour names.
public static partial class Utility
{
    const uint OpaqueAlpha = 0xFF000000;
    const int BrightChannel = 128;
    const int RainbowJitter = 20;

    // Records are built on two threads. The same text always gives the same colour, so all stages share the cache.
    static readonly ConcurrentDictionary<string, Color> CachedColors = new();

    /// <summary>RRGGBB, opaque.</summary>
    public static Color ColorHex(int hex6Byte) => ColorHex((uint)hex6Byte);

    public static Color ColorHex(uint hex6Byte) => ToColor(hex6Byte | OpaqueAlpha);

    /// <summary>RRGGBBAA.</summary>
    public static Color ColorHexAlpha(int hex8Byte) => ColorHexAlpha((uint)hex8Byte);

    public static Color ColorHexAlpha(uint hex8Byte) => ToColor(uint.RotateRight(hex8Byte, 8));

    /// <summary>RRGGBB, opaque. Only the unsigned and the 64-bit forms read an alpha.</summary>
    public static Color ToColor(this int color) => ColorHex(color);

    /// <summary>AARRGGBB, as colours travel on the wire.</summary>
    public static Color ToColor(this uint color) => Color.FromVector(ValueGrammar.FromArgb(color));

    public static Color ToColor(this long color) => ToColor((uint)color);

    /// <summary>AARRGGBB.</summary>
    public static uint ToUInt(this Color c) => ToByte(c.A) << 24 | ToByte(c.R) << 16 | ToByte(c.G) << 8 | ToByte(c.B);

    public static int ToInt(this Color c) => (int)c.ToUInt();

    /// <summary>RRGGBB or RRGGBBAA, as tags want it; data files put the alpha first.</summary>
    public static string ToHex(this Color color, bool withAlpha = false) =>
        withAlpha ? $"{uint.RotateLeft(color.ToUInt(), 8):X8}" : $"{color.ToUInt() & ~OpaqueAlpha:X6}";

    /// <inheritdoc cref="ValueGrammar.ParseHexColor"/>
    public static Color HexToColorCached(string? hex) =>
        CachedColors.GetOrAdd(hex ?? "", static text => Color.FromVector(ValueGrammar.ParseHexColor(text)));

    public static string FormatColor(this string text, Color c, bool ignore = false) =>
        ignore ? text : ColorTag(c.ToHex(withAlpha: true), text);

    public static string FormatColor(this string text, uint c, bool ignore = false) => text.FormatColor(c.ToColor(), ignore);

    public static string FormatColorHex(this string text, string? c, bool ignore = false) =>
        text.FormatColor(HexToColorCached(c), ignore);

    public static string ToString(int number, Color c) => number.ToString().FormatColor(c);

    public static string FormatSize(this string text, int fontSize) => $"<size=\"{fontSize}\">{text}</size>";

    /// <summary>
    /// The name in one colour when that is opaque; otherwise the colour seeds a rainbow of one colour per letter. Tags in the
    /// name show as they are written.
    /// </summary>
    public static string GetColorName(string name, uint nameColor)
    {
        if (nameColor >= OpaqueAlpha)
            return ColorTag(nameColor.ToColor().ToHex(), RichText.Escape(name));

        var colors = GetRainbowColorList(name.Length, (int)(nameColor & ~OpaqueAlpha));
        var rainbow = new StringBuilder();
        int index = 0;
        // By whole characters: a tag between the halves of a surrogate pair would break the glyph.
        foreach (var letter in name.EnumerateRunes())
        {
            rainbow.Append(ColorTag(colors![index].ToHex(), letter.ToString()));
            index += letter.Utf16SequenceLength;
        }
        return rainbow.ToString();
    }

    /// <summary>An opaque colour that is neither dark nor dull.</summary>
    public static Color GetRandomColor() => GetRandomColor(Stage.Current.Random);

    /// <summary>Variations of one random colour that depend on the seed alone; null for a count below one.</summary>
    public static Color[]? GetRainbowColorList(int count, int seed)
    {
        if (count < 1)
            return null;
        var random = new Random(seed);
        var colors = new Color[count];
        var first = GetRandomColor(random);
        colors[0] = first;
        for (int i = 1; i < count; i++)
        {
            int[] channels = [Jittered(first.R), Jittered(first.G), Jittered(first.B)];
            random.Shuffle(channels);
            colors[i] = Color.FromBytes(channels[0], channels[1], channels[2]);
        }
        return colors;

        int Jittered(float channel) =>
            Math.Clamp((int)ToByte(channel) + random.Next(-RainbowJitter, RainbowJitter), 0, byte.MaxValue);
    }

    static Color GetRandomColor(Random random)
    {
        while (true)
        {
            int red = random.Next(byte.MaxValue);
            int green = random.Next(byte.MaxValue);
            int blue = random.Next(byte.MaxValue);
            if (red + green + blue >= byte.MaxValue && Math.Max(red, Math.Max(green, blue)) >= BrightChannel)
                return Color.FromBytes(red, green, blue);
        }
    }

    static uint ToByte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * byte.MaxValue);

    static string ColorTag(string hex, string text) => $"<color=#{hex}>{text}</color>";
}
