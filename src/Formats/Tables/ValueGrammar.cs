using System.Globalization;

namespace Orvane.Formats;

/// <summary>
/// How numbers, truth values, colours and enumeration members are written in data files, on every system alike.
/// </summary>
public static class ValueGrammar
{
    const NumberStyles Real = NumberStyles.Float | NumberStyles.AllowThousands;
    const int ColorChannels = 4;
    const uint OpaqueBlack = 0xFF000000;

    static CultureInfo Invariant => CultureInfo.InvariantCulture;

    /// <summary>
    /// Reads an int, long, float, double, bool, text, enumeration member (exact case) or <see cref="IMadeFromText"/>.
    /// </summary>
    public static bool TryParse<T>(string? text, out T value)
    {
        // The compiler folds these tests and casts away for each value type, so nothing is boxed.
        if (typeof(T) == typeof(int))
            return Answer(int.TryParse(text, NumberStyles.Integer, Invariant, out int number), (T)(object)number, out value);
        if (typeof(T) == typeof(long))
            return Answer(long.TryParse(text, NumberStyles.Integer, Invariant, out long wide), (T)(object)wide, out value);
        if (typeof(T) == typeof(float))
            return Answer(TryParseFinite(text, out float real), (T)(object)real, out value);
        if (typeof(T) == typeof(double))
            return Answer(TryParseFinite(text, out double fine), (T)(object)fine, out value);
        if (typeof(T) == typeof(bool))
            return Answer(bool.TryParse(text, out bool truth), (T)(object)truth, out value);
        if (typeof(T) == typeof(string))
            return Answer(text != null, (T)(object)text!, out value);
        if (typeof(T).IsEnum && Enum.TryParse(typeof(T), text, ignoreCase: false, out object? member))
            return Answer(true, (T)member, out value);
        if (typeof(T).IsAssignableTo(typeof(IMadeFromText)))
            return Answer(true, (T)Activator.CreateInstance(typeof(T), [text])!, out value);
        return Answer(false, default!, out value);
    }

    /// <exception cref="FormatException">The text is not a <typeparamref name="T"/>.</exception>
    public static T Parse<T>(string? text) => TryParse(text, out T value) ? value : throw new FormatException(ErrorFor<T>(text));

    public static T ParseOr<T>(string? text, T fallback) => TryParse(text, out T value) ? value : fallback;

    /// <summary>The values of those texts that can be read.</summary>
    public static List<T> ParseWellFormed<T>(IEnumerable<string> texts)
    {
        List<T> values = [];
        foreach (string text in texts)
        {
            if (TryParse(text, out T value))
                values.Add(value);
        }
        return values;
    }

    /// <summary>A member's name in any letter case, its number, or several names joined by commas.</summary>
    public static T ParseEnum<T>(string? text, T fallback = default) where T : struct, Enum =>
        text != null && (Members<T>.ByName.TryGetValue(text, out var member) || Enum.TryParse(text, ignoreCase: true, out member))
            ? member
            : fallback;

    /// <summary>"red,green,blue,alpha" as bytes, giving channels from 0 to 1.</summary>
    public static Vector4 ParseColor(string text)
    {
        string[] parts = text.Split(',');
        if (parts.Length < ColorChannels)
            throw new FormatException($"\"{text}\" is not a colour of four numbers");
        return new Vector4(Channel(0), Channel(1), Channel(2), Channel(3)) / byte.MaxValue;

        byte Channel(int index) => (byte)Parse<int>(parts[index]);
    }

    /// <summary>RRGGBB or AARRGGBB, with or without "#" or "0x". Any other length is opaque black.</summary>
    public static Vector4 ParseHexColor(string? text)
    {
        string digits = (text ?? "").Trim().Replace("#", "").Replace("0x", "");
        return FromArgb(digits.Length switch
        {
            6 => OpaqueBlack | ParseHex(digits),
            8 => ParseHex(digits),
            _ => OpaqueBlack,
        });
    }

    public static uint ParseHex(string digits) =>
        uint.TryParse(digits, NumberStyles.AllowHexSpecifier, Invariant, out uint bits)
            ? bits
            : throw new FormatException($"\"{digits}\" is not hexadecimal");

    public static Vector4 FromArgb(uint argb) =>
        new Vector4((byte)(argb >> 16), (byte)(argb >> 8), (byte)argb, (byte)(argb >> 24)) / byte.MaxValue;

    /// <summary>Turns each backslash and n into a line break.</summary>
    public static string Unescape(string text) => text.Replace("\\n", "\n");

    /// <summary>The text that <see cref="Parse{T}"/> reads back.</summary>
    public static string Print<T>(T value) =>
        value is float real ? real.ToString("G7", Invariant) : Convert.ToString(value, Invariant) ?? "";

    internal static string ErrorFor<T>(string? text) => default(T) switch
    {
        int or long => $"\"{text}\" is not a whole number in range",
        float or double => $"\"{text}\" is not a number",
        bool => $"\"{text}\" is neither true nor false",
        _ => $"\"{text}\" is not a {typeof(T).Name}",
    };

    static bool TryParseFinite<T>(string? text, out T value) where T : struct, IFloatingPoint<T> =>
        T.TryParse(text, Real, Invariant, out value) && T.IsFinite(value);

    static bool Answer<T>(bool parsed, T result, out T value)
    {
        value = result;
        return parsed;
    }

    /// <summary>The framework compares a text with every name in turn, and the tags alone have hundreds.</summary>
    static class Members<T> where T : struct, Enum
    {
        public static readonly Dictionary<string, T> ByName = Enum.GetNames<T>().ToDictionary(name => name, Enum.Parse<T>);
    }
}

/// <summary>
/// Marks a value that data files write as a text and whose constructor takes that text, such as a picture's path.
/// </summary>
public interface IMadeFromText;
