using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>Every text that the client shows, by key. "OK_Korean" is the Korean form of "OK". Any thread may ask.</summary>
public sealed class Localizer
{
    public const string LanguagePreference = Constants.Key.SELECTED_LANGUAGE;

    const string English = "English";
    const int LongestStackKey = 256;

    static readonly Localizer singleton = new();

    readonly ConcurrentDictionary<string, string> strings = new();
    readonly ConcurrentDictionary<string, string>.AlternateLookup<ReadOnlySpan<char>> stringsBySpan;
    readonly Dictionary<string, List<string>> whiteLists = [];
    volatile string language = "";

    /// <summary>The game has one, <see cref="Get"/>; others are for trying texts out.</summary>
    public Localizer()
    {
        stringsBySpan = strings.GetAlternateLookup<ReadOnlySpan<char>>();
        Initialize();
    }

    /// <summary>The languages that the game offers.</summary>
    public IReadOnlyList<string> Languages { get; private set; } = [];

    public bool isChinese => language is "Chinese" or "ChineseSimplified" or "ChineseTraditional";

    public static Localizer Get() => singleton;

    /// <summary>Reads the language, the built-in texts and, once the packs are open, all the others. Known texts stay.</summary>
    public void Initialize()
    {
        language =
            Stage.IsRunning ? Preferences.Current.GetText(LanguagePreference, Config.defaultLanguage) : Config.defaultLanguage;
        whiteLists.Clear();
        foreach (var (entry, _) in StringSource.Parse(BuiltIn.Load<string>("DefaultStrings") ?? "", "DefaultStrings"))
            Add(entry);
        if (Assets.Load<string>("Strings.xml") is { } text)
            Load(text);
        Languages = Localize("Languages", "Languages").Split(',');
    }

    /// <summary>Adds the entries of a string file, as far as it is whole.</summary>
    public void Load(string text, string file = "Strings.xml")
    {
        try
        {
            StringFile.Read(text, file, Add);
        }
        catch (DataException error)
        {
            Log.Error(error.Message);
        }
    }

    /// <summary>The text in the current language, else the plain one, else the fallback.</summary>
    [return: NotNullIfNotNull(nameof(fallback))]
    public string? Localize(ReadOnlySpan<char> key, string? fallback)
    {
        Span<char> room = stackalloc char[LongestStackKey];
        ReadOnlySpan<char> localKey = room.TryWrite($"{key}_{language}", out int length) ? room[..length] : GetLocalizedKey(key);
        bool isKnown = stringsBySpan.TryGetValue(localKey, out string? text) || stringsBySpan.TryGetValue(key, out text);
        return isKnown ? text : fallback;
    }

    public string GetLocalizedKey(ReadOnlySpan<char> key) => $"{key}_{language}";

    /// <summary>The texts of key_n from the first number on, as long as they follow one another.</summary>
    public string[] GetList(string key, int startIndex) =>
        [.. Numbered(key, startIndex).TakeWhile(strings.ContainsKey).Select(one => Localize(one, one))];

    /// <summary>One of the texts key_1, key_2 and so on; null when there is none.</summary>
    public string? GetRandom(string key)
    {
        string[] texts = [.. Numbered(key, 1).Select(FilledText).TakeWhile(text => text.Length > 0)];
        return texts.Length == 0 ? null : texts[Stage.Current.Random.Next(texts.Length)];

        string FilledText(string one) => Localize(one, null) is { Length: > 0 } text ? text : strings.GetValueOrDefault(one, "");
    }

    public string GetLanguage() => language;

    public string GetSystemLanguage() => SystemLanguage.Current;

    public IReadOnlyList<string>? GetWhiteList(string language) => whiteLists.GetValueOrDefault(language);

    /// <summary>An empty text removes the entry.</summary>
    public void AddString(string key, string? value)
    {
        if (string.IsNullOrEmpty(value))
            strings.TryRemove(key, out _);
        else
            strings[key] = value;
    }

    static IEnumerable<string> Numbered(string key, int first) =>
        Enumerable.InfiniteSequence(first, 1).Select(number => FormattableString.Invariant($"{key}_{number}"));

    void Add(StringEntry entry)
    {
        if (!entry.IsWhiteListWord)
        {
            strings[entry.Key] = entry.Text;
        }
        else if (entry.Text.Length > 0)
        {
            string owner = entry.Key.Split('_') is [_, .., { Length: > 0 } named] ? named : English;
            whiteLists.TryAdd(owner, []);
            whiteLists[owner].Add(entry.Text.ToLowerInvariant());
        }
    }
}
