using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// Reads the entries of a document that names shared assets and colours, each when it is first asked for. An entry is one value,
/// a comma list of values, or a comma list of <c>key = value</c>. What the document leaves out is empty.
/// </summary>
sealed class SharedAssets(TXMLElement root)
{
    readonly Dictionary<string, object?> read = [];
    int generation;

    public T? One<T>([CallerMemberName] string name = "") =>
        Entry(name, static entries => entries is [var first, ..] ? Value<T>(first.text.Trim()) : default);

    public T?[] List<T>([CallerMemberName] string name = "") =>
        Entry(name, static entries => entries.SelectMany(Parts).Select(Value<T>).ToArray());

    public Dictionary<TKey, T?> Map<TKey, T>([CallerMemberName] string name = "") where TKey : notnull =>
        Maps<TKey, T>(name)[0];

    /// <summary>One map for each entry of that name; at least one.</summary>
    public Dictionary<TKey, T?>[] Maps<TKey, T>([CallerMemberName] string name = "") where TKey : notnull =>
        Entry(name, static entries => entries.Select(ReadMap<TKey, T>).DefaultIfEmpty([]).ToArray());

    static string[] Parts(TXMLElement entry) => TemplateValues.Split(entry.text);

    static Dictionary<TKey, T?> ReadMap<TKey, T>(TXMLElement entry) where TKey : notnull => Parts(entry)
        .Select(part => part.Split('=', 2, StringSplitOptions.TrimEntries))
        .ToDictionary(pair => entry.Parse<TKey>(entry.name, pair[0]), pair => Value<T>(pair[1]));

    static T? Value<T>(string text) => (T?)(object?)(
        typeof(T) == typeof(Color) ? Color.FromVector(ValueGrammar.ParseHexColor(text))
        : typeof(T) == typeof(Skin) ? Skin.Parse(text)
        : typeof(T) == typeof(Sprite) ? Assets.Load<Sprite>(text)
        : Assets.Load<Template>(text));

    TValue Entry<TValue>(string name, Func<IReadOnlyList<TXMLElement>, TValue> make)
    {
        if (generation != Assets.Generation)
            read.Clear();
        generation = Assets.Generation;
        if (!read.TryGetValue(name, out object? value))
            read[name] = value = make(root.GetChildren(name));
        return (TValue)value!;
    }
}
