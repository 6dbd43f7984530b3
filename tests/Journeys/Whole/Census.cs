using System.Reflection;

namespace Orvane.Tests;

/// <summary>
/// Counts all that the program holds on to, by following every reference from the given roots and from the static fields: the
/// objects of each of our classes ("Texture"), and the entries behind each of our fields ("Stage.locals"). So it needs no list of
/// what might leak.
/// </summary>
sealed class Census
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Assembly[] Ours =
        [.. new[] { typeof(Game), typeof(Stage), typeof(Practice.PracticeServer), typeof(Formats.Pack), typeof(Wire.TUnit) }
            .Select(type => type.Assembly)];

    readonly Dictionary<Type, FieldInfo[]> fields = [];
    readonly Dictionary<FieldInfo, string> names = [];
    readonly HashSet<object> met = new(ReferenceEqualityComparer.Instance);
    readonly Queue<(object Thing, string Holder)> waiting = [];
    readonly Dictionary<string, long> counts = [];

    public static Dictionary<string, long> Take(params object[] roots)
    {
        var census = new Census();
        Array.ForEach(roots, root => census.Meet(root, ""));
        foreach (var type in Ours.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            foreach (var field in type.GetFields(Own | BindingFlags.Static).Where(MayRefer))
                census.Meet(field.GetValue(null), census.NameOf(field));
        }
        while (census.waiting.TryDequeue(out var next))
            census.Visit(next.Thing, next.Holder);
        return census.counts;
    }

    /// <summary>
    /// What rose in most steps of a row of counts, and still did in its later half. A cache that fills comes to rest, and what
    /// comes and goes falls as often as it rises.
    /// </summary>
    public static List<string> Growing(List<Dictionary<string, long>> row) =>
    [
        .. from what in row[^1].Keys.Order()
           let amounts = row.Select(counts => counts.GetValueOrDefault(what)).ToArray()
           where KeepsRising(amounts) && KeepsRising(amounts[(amounts.Length / 2)..])
           select $"{what}: {string.Join(' ', amounts)}",
    ];

    static bool KeepsRising(long[] amounts) =>
        amounts.Zip(amounts.Skip(1)).Count(step => step.Second > step.First) > (amounts.Length - 1) * 0.75;

    static bool IsOurs(Type type) => Ours.Contains(type.Assembly);

    static bool MayRefer(FieldInfo field) => MayRefer(field.FieldType);

    static bool MayRefer(Type type) => type is { IsPrimitive: false, IsEnum: false, IsPointer: false, IsFunctionPointer: false }
        && (!type.IsValueType || type.GetFields(Own | BindingFlags.Instance).Any(MayRefer));

    /// <summary>Through threads, tasks and the like, everything in the process could be reached.</summary>
    static bool IsFollowed(Type type) => IsOurs(type) || type.IsValueType || type.Namespace?.StartsWith("System.Collections") == true
        || type.Name.StartsWith("Lazy`") || type.Name.StartsWith("Tuple`");

    void Meet(object? thing, string holder)
    {
        if (thing is not (null or string) && (thing is ValueType || met.Add(thing)))
            waiting.Enqueue((thing, holder));
    }

    void Visit(object thing, string holder)
    {
        var type = thing.GetType();
        if (thing is Delegate handlers)
        {
            Count(holder, handlers.GetInvocationList().Length);
            Array.ForEach(handlers.GetInvocationList(), handler => Meet(handler.Target, holder));
        }
        else if (thing is Array array)
        {
            if (type.GetElementType()!.IsPrimitive)
                Count($"{holder} (bytes)", Buffer.ByteLength(array));
            foreach (object? item in MayRefer(type.GetElementType()!) ? array : Array.Empty<object>())
                Meet(item, holder);
        }
        else if (IsFollowed(type))
        {
            if (IsOurs(type) && !type.IsValueType)
                Count(type.Name, 1);
            else if (!type.IsValueType && !type.IsNested && type.GetProperty("Count")?.GetValue(thing) is int entries)
                Count(holder, entries);
            foreach (var field in FieldsOf(type))
                Meet(field.GetValue(thing), IsOurs(field.DeclaringType!) ? NameOf(field) : holder);
        }
    }

    void Count(string what, long amount) => counts[what] = counts.GetValueOrDefault(what) + amount;

    string NameOf(FieldInfo field) => names.GetValueOrDefault(field) ?? (names[field] = $"{field.DeclaringType!.Name}.{field.Name}");

    FieldInfo[] FieldsOf(Type? type) => type == null ? [] : fields.GetValueOrDefault(type)
        ?? (fields[type] = [.. type.GetFields(Own | BindingFlags.Instance).Where(MayRefer), .. FieldsOf(type.BaseType)]);
}
