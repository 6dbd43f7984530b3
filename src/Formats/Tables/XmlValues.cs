using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Orvane.Formats;

/// <summary>
/// The typed getters that a record's node and the elements below it share. What is missing gives the fallback. Malformed text
/// throws a <see cref="DataException"/>, except for enumerations and for the children of a <see cref="SmartXmlNode"/>.
/// </summary>
public abstract class XmlValues(
    string name, TXMLAttribute[]? attributes, IReadOnlyList<TXMLElement> children, DataOrigin origin, int line)
{
    /// <summary>
    /// For the few methods that the start of the game calls millions of times, before the runtime would optimise them.
    /// </summary>
    private protected const MethodImplOptions AtOnce = MethodImplOptions.AggressiveOptimization;

    /// <summary>With the two bars that join it to a category and a key.</summary>
    const int LongestID = 22;

    public readonly string name = name;

    /// <summary>In document order; null when there are none.</summary>
    public readonly TXMLAttribute[]? attributes = attributes;

    /// <summary>The direct children in document order.</summary>
    public readonly IReadOnlyList<TXMLElement> children = children;

    public DataOrigin Origin { get; } = origin;

    public int Line { get; } = line;

    /// <summary>File, line and record, for messages.</summary>
    public string Place => Origin.Describe(Line);

    /// <summary>False when the attribute "Enable" says so.</summary>
    public bool IsEnabled => GetAttributeBoolean("Enable", true);

    [MethodImpl(AtOnce)]
    public TXMLElement? GetChild(ReadOnlySpan<char> key) => IndexOf(key, 0) is var at and >= 0 ? children[at] : null;

    [MethodImpl(AtOnce)]
    public IReadOnlyList<TXMLElement> GetChildren(ReadOnlySpan<char> key)
    {
        int count = 0;
        for (int at = IndexOf(key, 0); at >= 0; at = IndexOf(key, at + 1))
            count++;

        var found = count == 0 ? [] : new TXMLElement[count];
        for (int i = 0, at = -1; i < count; i++)
            found[i] = children[at = IndexOf(key, at + 1)];
        return found;
    }

    /// <summary>The children whose name is these pieces together, without making that name a string.</summary>
    [MethodImpl(AtOnce)]
    public IReadOnlyList<TXMLElement> GetChildren(string first, string second, string third = "")
    {
        Span<char> joined = stackalloc char[first.Length + second.Length + third.Length];
        first.CopyTo(joined);
        second.CopyTo(joined[first.Length..]);
        third.CopyTo(joined[^third.Length..]);
        return GetChildren(joined);
    }

    public bool HasChild(string key) => GetChild(key) != null;

    /// <summary>Builds one value from each child of that name.</summary>
    public T[] GetChildren<T>(string key, Func<TXMLElement, T> read) =>
        GetChildren(key) is { Count: > 0 } found ? [.. found.Select(read)] : [];

    /// <summary>Builds a value from the first child of that name, if there is one.</summary>
    public T? GetChild<T>(string key, Func<TXMLElement, T> read) => GetChild(key) is { } child ? read(child) : default;

    /// <summary>One entry from each child of that name, in document order; a key that occurs twice is an error.</summary>
    public Dictionary<TKey, TValue> GetMap<TKey, TValue>(
        string key, Func<TXMLElement, TKey> readKey, Func<TXMLElement, TValue> readValue) where TKey : notnull
    {
        Dictionary<TKey, TValue> map = [];
        foreach (var child in GetChildren(key))
        {
            if (!map.TryAdd(readKey(child), readValue(child)))
                throw child.Error(key, $"{ValueGrammar.Print(readKey(child))} occurs twice");
        }
        return map;
    }

    /// <summary>The texts of the children of that name, without those that are not a <typeparamref name="T"/>.</summary>
    public List<T> GetWellFormed<T>(string key) => ValueGrammar.ParseWellFormed<T>(GetChildren(key).Select(child => child.text));

    public TXMLElement RequireChild(string key) => GetChild(key) ?? throw Error(key, "the element is missing");

    public string RequireAttribute(string key) => GetAttributeText(key) ?? throw Error(key, "the attribute is missing");

    [return: NotNullIfNotNull(nameof(fallback))]
    public string? GetChildText(string key, string? fallback = null) =>
        GetChild(key) is { } child ? ValueGrammar.Unescape(child.text) : fallback;

    /// <summary>The child in the current language, else the string "category_key_id", else the plain child.</summary>
    [return: NotNullIfNotNull(nameof(fallback))]
    public string? GetChildLocalizedText(string key, string? fallback = null, string? category = null, long id = 0)
    {
        var texts = IDataTexts.Current;
        string? text = GetChildren(key, "_", texts.GetLanguage()) is [var own, ..] ? ValueGrammar.Unescape(own.text) : null;
        if (string.IsNullOrEmpty(text) && !string.IsNullOrEmpty(category))
        {
            Span<char> stringKey = stackalloc char[category.Length + key.Length + LongestID];
            stringKey.TryWrite(CultureInfo.InvariantCulture, $"{category}_{key}_{id}", out int length);
            text = texts.Find(stringKey[..length]);
        }
        if (string.IsNullOrEmpty(text))
            text = GetChildText(key);
        return string.IsNullOrEmpty(text) ? fallback : text;
    }

    public bool GetChildBoolean(string key, bool fallback = false) => GetChildValue(key, fallback);

    public int GetChildInt(string key, int fallback = 0) => GetChildValue(key, fallback);

    public long GetChildLong(string key, long fallback = 0) => GetChildValue(key, fallback);

    public float GetChildFloat(string key, float fallback = 0) => GetChildValue(key, fallback);

    public T GetChildEnum<T>(string key, T fallback = default) where T : struct, Enum =>
        ValueGrammar.ParseEnum(GetChildText(key), fallback);

    /// <summary>A colour of four decimal bytes; null when the child is missing or empty.</summary>
    public Vector4? GetChildRgba(string key) => ReadColor(key, ValueGrammar.ParseColor);

    /// <summary>A hexadecimal colour; null when the child is missing or empty.</summary>
    public Vector4? GetChildHexRgba(string key) => ReadColor(key, ValueGrammar.ParseHexColor);

    /// <summary>A value that changes with level and grade, for reading only.</summary>
    public ConditionValue<T> GetLeveled<T>(string key, T fallback = default!) => ConditionValue<T>.Read(this, key, fallback);

    [return: NotNullIfNotNull(nameof(fallback))]
    public string? GetAttributeText(string key, string? fallback = null)
    {
        foreach (var attribute in attributes ?? [])
        {
            if (attribute.name == key)
                return attribute.text;
        }
        return fallback;
    }

    public string? GetAttributeLocalizedText(string key) =>
        GetAttributeText($"{key}_{IDataTexts.Current.GetLanguage()}") is { Length: > 0 } text ? text : GetAttributeText(key);

    public bool GetAttributeBoolean(string key, bool fallback = false) => GetAttributeValue(key, fallback);

    public int GetAttributeInt(string key, int fallback = 0) => GetAttributeValue(key, fallback);

    public long GetAttributeLong(string key, long fallback = 0) => GetAttributeValue(key, fallback);

    public float GetAttributeFloat(string key, float fallback = 0) => GetAttributeValue(key, fallback);

    public double GetAttributeDouble(string key, double fallback = 0) => GetAttributeValue(key, fallback);

    public T GetAttributeEnum<T>(string key, T fallback = default) where T : struct, Enum =>
        ValueGrammar.ParseEnum(GetAttributeText(key), fallback);

    /// <summary>Reads a piece of this element's text strictly, such as one entry of a list.</summary>
    public T Parse<T>(string key, string? text) =>
        ValueGrammar.TryParse(text, out T value) ? value : throw Error(key, ValueGrammar.ErrorFor<T>(text));

    /// <summary>Reads a piece of text with a parser of the caller's, and puts the place and the key to its complaint.</summary>
    public T Parse<T>(string key, string text, Func<string, T> parse)
    {
        try
        {
            return parse(text);
        }
        catch (FormatException error)
        {
            throw Error(key, error.Message);
        }
    }

    /// <summary>An error that names this element's file, line and record, and the key.</summary>
    public DataException Error(string key, string problem) => new($"{Place}, {key}: {problem}");

    /// <summary>Logs a fault that the reader steps over.</summary>
    public void Report(string key, string problem) => DataException.Report(Error(key, problem).Message);

    /// <summary>The place of the next child of that name, or -1.</summary>
    private protected abstract int IndexOf(ReadOnlySpan<char> key, int from);

    private protected abstract T GetChildValue<T>(string key, T fallback);

    T GetAttributeValue<T>(string key, T fallback) => GetAttributeText(key) is { } text ? Parse<T>(key, text) : fallback;

    Vector4? ReadColor(string key, Func<string, Vector4> parse) =>
        GetChild(key) is { text.Length: > 0 } child ? child.Parse(key, child.text, parse) : null;
}
