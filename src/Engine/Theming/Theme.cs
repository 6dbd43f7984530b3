using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>
/// How all screens look: colour roles in tones, text styles, symbols, skins, and the looks that templates name.
/// </summary>
public sealed class Theme
{
    static readonly Lazy<Theme> current = new(() => new Theme(Source!));

    readonly Palette palette;
    readonly ConcurrentDictionary<string, Ink> inks = new();
    readonly Dictionary<string, Tone> tones = [];
    readonly Dictionary<string, TextStyle> styles = [];
    readonly Dictionary<string, Symbol> symbols = [];
    readonly Dictionary<string, Skin> skins = [];
    readonly Dictionary<(string Class, string Look), XAttribute[]> looks = [];

    public Theme(ThemeFiles files)
    {
        palette = new Palette(files.Read(ThemeFiles.Palette));
        foreach (string file in files.InOrder)
        {
            foreach (var entry in Entries(files.Read(file), file))
                Add(entry, new SourceLine(file, entry));
        }
    }

    /// <summary>What <see cref="Current"/> is read from at its first use. Setting it later changes nothing.</summary>
    public static ThemeFiles Source { get; set; } = ThemeFiles.BuiltIn;

    public static Theme Current => current.Value;

    /// <summary>The first one holds wherever no panel names another.</summary>
    public IReadOnlyDictionary<string, Tone> Tones => tones;

    public Tone PlainTone { get; private set; } = null!;

    public IReadOnlyDictionary<string, TextStyle> Styles => styles;

    public IReadOnlyDictionary<string, Symbol> Symbols => symbols;

    public IReadOnlyDictionary<string, Skin> Skins => skins;

    public IEnumerable<(string Class, string Look)> Looks => looks.Keys;

    /// <summary>The colour of a role, for code that needs one as a value, as in a colour tag.</summary>
    public static Color Color(string role, string? tone = null) =>
        Ink.Parse(role).In(tone == null ? Current.PlainTone : Tone.Parse(tone));

    /// <summary>A role, alone or thinned ("text 8%") or mixed ("accent > light 28%").</summary>
    public Ink InkOf(string recipe) => inks.GetOrAdd(
        recipe, static (recipe, theme) => new Ink([.. theme.tones.Values.Select(tone => Palette.Mix(recipe, tone.Role))]), this);

    /// <summary>
    /// The attributes of a look on a class or its bases, or of one that any element may wear; null if there is none.
    /// </summary>
    public IEnumerable<XAttribute>? LookOf(Type? type, string look) => type == null
        ? looks.GetValueOrDefault(("Any", look))
        : looks.GetValueOrDefault((type.Name, look)) ?? LookOf(type.BaseType, look);

    internal static T Pick<T>(IReadOnlyDictionary<string, T> all, string name) =>
        all.GetValueOrDefault(name)
            ?? throw new FormatException($"The theme has no {typeof(T).Name.ToLowerInvariant()} \"{name}\".");

    static IEnumerable<XElement> Entries(string markup, string file)
    {
        try
        {
            return XElement.Parse(markup, LoadOptions.SetLineInfo).Elements();
        }
        catch (XmlException error)
        {
            new SourceLine(file, error.LineNumber).Report(error.Message);
            return [];
        }
    }

    void Add(XElement entry, SourceLine source)
    {
        string kind = entry.Name.LocalName, name = (string?)entry.Attribute("name") ?? "";
        string? like = (string?)entry.Attribute("like");
        try
        {
            switch (kind)
            {
                case "Tone":
                    tones[name] = new Tone(tones.Count, entry, like == null ? null : Pick(tones, like), palette);
                    PlainTone ??= tones[name];
                    break;
                case "Style":
                    styles.Add(name, TextStyle.Read(entry, this));
                    break;
                case "Symbol":
                    symbols.Add(name, new Symbol(entry));
                    break;
                case "Skin":
                    skins.Add(name, new Skin(name, entry, like == null ? null : Pick(skins, like), this));
                    break;
                default:
                    AddLook(kind, (string?)entry.Attribute("look") ?? "", like, entry);
                    break;
            }
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            source.Report(error.Message);
        }
    }

    void AddLook(string kind, string look, string? like, XElement entry)
    {
        var inherited = like == null ? [] : looks.GetValueOrDefault((kind, like)) ?? looks.GetValueOrDefault(("Any", like))
            ?? throw new FormatException($"There is no look \"{like}\" above this one.");
        var own = entry.Attributes().Where(attribute => attribute.Name.LocalName is not ("look" or "like"));
        if (!looks.TryAdd((kind, look), [.. inherited, .. own]))
            throw new FormatException($"There is a look \"{look}\" for {kind} already.");
    }
}
