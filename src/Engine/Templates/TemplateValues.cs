using System.Collections;
using System.Globalization;

namespace Orvane.Engine;

/// <summary>
/// Reads the text of an attribute as a value of its member's type. What cannot be read throws a <see cref="FormatException"/>.
/// </summary>
public sealed class TemplateValues
{
    readonly Dictionary<Type, Func<string, object?>> readers = [];

    public TemplateValues()
    {
        Kind(text => text.StartsWith('@') ? Translate(text[1..]) : text);
        Kind(text => Numbers(text, 1, 2) switch { [var both] => new Vector2(both), var each => new Vector2(each) });
        Kind(text => Numbers(text, 2, 3) switch { [var x, var y] => new Vector3(x, y, 0), var each => new Vector3(each) });
        Kind(text => Numbers(text, 1, 4) switch { [var all] => new Vector4(all), var each => new Vector4(each) });
        Kind(text => Color.TryParse(text, out var color) ? color : Theme.Color(text));
        Kind(Length.Parse);
        Kind(Edges.Parse);
        Kind(Ink.Parse);
        Kind(Tone.Parse);
        Kind(Skin.Parse);
        Kind(Symbol.Parse);
        Kind(TextStyle.Parse);
        Kind(Material.Named);
        Kind(Layer.Named);
        Kind(text => LayerMask.Of(Split(text)));
    }

    /// <summary>Gives the text for a key, for values written as "@Key"; null if there is none.</summary>
    public Func<string, string?> Translate { get; set; } = key => key;

    /// <summary>The items of a list, which commas part.</summary>
    public static string[] Split(string text) =>
        text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>Numbers parted by spaces; there must be as many as one of the counts says.</summary>
    public static float[] Numbers(string text, params ReadOnlySpan<int> counts)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return counts.Contains(parts.Length)
            ? Array.ConvertAll(parts, Number)
            : throw new FormatException($"\"{text}\" should be {string.Join(" or ", counts.ToArray())} numbers.");
    }

    /// <summary>Teaches a kind of value. Values of a struct are read once, those of a class at each building.</summary>
    public void Kind<T>(Func<string, T> read) => readers[typeof(T)] = text => read(text);

    public object? Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (readers.TryGetValue(type, out var read))
            return read(text);
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace("-", ""), ignoreCase: true, out object? member)
                ? member
                : throw NoMember(type, text);
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (ItemType(type) is { } item)
            return Append(type, null, [.. Split(text).Select(part => Read(item, part))]);
        if (EntryTypes(type) is [var key, var value])
            return ReadEntries(type, key, value, text);
        throw new FormatException($"A {type.Name} cannot be written as text.");
    }

    /// <summary>What an array or a list holds; null for any other type.</summary>
    internal static Type? ItemType(Type type) => type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    /// <summary>The array or list with the items at its end; it is made if there is none.</summary>
    internal static IList Append(Type type, IList? existing, params object?[] items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstanceFromArrayType(type, (existing?.Count ?? 0) + items.Length);
            existing?.CopyTo(array, 0);
            items.CopyTo(array, existing?.Count ?? 0);
            return array;
        }

        var list = existing ?? (IList)Activator.CreateInstance(type)!;
        foreach (object? item in items)
            list.Add(item);
        return list;
    }

    /// <summary>The key and value types of a dictionary, ours or the framework's; null for any other type.</summary>
    internal static Type[]? EntryTypes(Type? type) => type == null ? null
        : type.GenericTypeArguments is [_, _] pair && type.GetMethod("Add", pair) != null ? pair
        : EntryTypes(type.BaseType);

    /// <summary>The dictionary with the entry in it; it is made if there is none.</summary>
    internal static object AddEntry(Type type, object? existing, object? key, object? value)
    {
        object entries = existing ?? Activator.CreateInstance(type)!;
        if (entries is IDictionary plain)
            plain[key!] = value;
        else
            type.GetMethod("Add", EntryTypes(type)!)!.Invoke(entries, [key, value]);
        return entries;
    }

    /// <summary>A dictionary is written as "key: value, key: value".</summary>
    object? ReadEntries(Type type, Type keyType, Type valueType, string text) =>
        Split(text).Aggregate(Activator.CreateInstance(type), (entries, entry) =>
            entry.Split(':', 2, StringSplitOptions.TrimEntries) is [var key, var value]
                ? AddEntry(type, entries, Read(keyType, key), Read(valueType, value))
                : throw new FormatException($"\"{entry}\" should be a key, a colon and a value."));

    static FormatException NoMember(Type type, string text) =>
        new($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}.");
}
