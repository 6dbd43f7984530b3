using System.Reflection;

namespace Orvane.Tests;

/// <summary>
/// Counts all that the program holds on to, by following every reference from the given roots and from the static fields: the
/// objects of each of our classes ("Texture"), and the entries behind each of our fields ("Stage.locals"). So it needs no list of
/// what might leak. Each is counted once more by the way that leads to it, which tells who holds what has grown.
/// </summary>
sealed class Census
{
    /// <summary>Stands between what was counted and the way to it.</summary>
    const string By = ", by ";

    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Assembly[] Ours =
    [
        .. new[]
        {
            typeof(Game), typeof(Stage), typeof(Practice.PracticeServer), typeof(DataSet), typeof(Formats.Pack), typeof(Wire.TUnit),
        }.Select(type => type.Assembly),
    ];

    readonly Dictionary<Type, FieldInfo[]> fields = [];
    readonly Dictionary<FieldInfo, string> names = [];
    readonly HashSet<object> met = new(ReferenceEqualityComparer.Instance);
    readonly Queue<(object Thing, Way Way)> waiting = [];
    readonly Dictionary<(string What, Way? Way), long> counts = [];

    public static Dictionary<string, long> Take(params object[] roots)
    {
        var census = new Census();
        var start = new Way(null, "");
        Array.ForEach(roots, root => census.Meet(root, "", start));
        foreach (var type in Ours.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            foreach (var field in type.GetFields(Own | BindingFlags.Static).Where(MayRefer))
                census.Meet(field.GetValue(null), census.NameOf(field), start);
        }
        while (census.waiting.TryDequeue(out var next))
            census.Visit(next.Thing, next.Way);
        // The same ways come again each time, and a row of counts should not itself be what grows.
        return census.counts.ToDictionary(
            count => string.Intern(count.Key.Way is { } way ? count.Key.What + By + way : count.Key.What), count => count.Value);
    }

    /// <summary>
    /// What rose in most steps of a row of counts, still did in its later half, and never fell back to what it was in the first. A
    /// cache that fills comes to rest, and what comes and goes returns.
    /// </summary>
    public static List<string> Growing(List<Dictionary<string, long>> row) =>
    [
        .. from what in row[^1].Keys.Where(what => !what.Contains(By)).Order()
           let amounts = row.Select(counts => counts.GetValueOrDefault(what)).ToArray()
           let half = amounts.Length / 2
           where KeepsRising(amounts) && KeepsRising(amounts[half..]) && amounts[half..].Min() > amounts[..half].Max()
           select $"{what}: {string.Join(' ', amounts)}{MostGrownWay(what, row[0], row[^1])}",
    ];

    static string? MostGrownWay(string what, Dictionary<string, long> first, Dictionary<string, long> last) => last.Keys
        .Where(way => way.StartsWith(what + By, StringComparison.Ordinal)).MaxBy(way => last[way] - first.GetValueOrDefault(way))
        ?[what.Length..];

    static bool KeepsRising(long[] amounts) =>
        amounts.Zip(amounts.Skip(1)).Count(step => step.Second > step.First) > (amounts.Length - 1) * 0.75;

    static bool IsOurs(Type type) => Ours.Contains(type.Assembly);

    static bool MayRefer(FieldInfo field) => MayRefer(field.FieldType);

    static bool MayRefer(Type type) => type is { IsPrimitive: false, IsEnum: false, IsPointer: false, IsFunctionPointer: false }
        && (!type.IsValueType || type.GetFields(Own | BindingFlags.Instance).Any(MayRefer));

    /// <summary>Through threads, tasks and the like, everything in the process could be reached.</summary>
    static bool IsFollowed(Type type) => IsOurs(type) || type.IsValueType || type.Namespace?.StartsWith("System.Collections") == true
        || type.Name.StartsWith("Lazy`") || type.Name.StartsWith("Tuple`");

    void Meet(object? thing, string holder, Way way)
    {
        if (thing is not (null or string) && (thing is ValueType || met.Add(thing)))
            waiting.Enqueue((thing, way.Through(holder, thing)));
    }

    void Visit(object thing, Way way)
    {
        var type = thing.GetType();
        string holder = way.Holder;
        if (thing is Delegate handlers)
        {
            Count(holder, way, handlers.GetInvocationList().Length);
            Array.ForEach(handlers.GetInvocationList(), handler => Meet(handler.Target, holder, way));
        }
        else if (thing is Array array)
        {
            if (type.GetElementType()!.IsPrimitive)
                Count($"{holder} (bytes)", way, Buffer.ByteLength(array));
            foreach (object? item in MayRefer(type.GetElementType()!) ? array : Array.Empty<object>())
                Meet(item, holder, way);
        }
        else if (IsFollowed(type))
        {
            if (IsOurs(type) && !type.IsValueType)
                Count(type.Name, way, 1);
            else if (!type.IsValueType && !type.IsNested && type.GetProperty("Count")?.GetValue(thing) is int entries)
                Count(holder, way, entries);
            foreach (var field in FieldsOf(type))
                Meet(field.GetValue(thing), IsOurs(field.DeclaringType!) ? NameOf(field) : holder, way);
        }
    }

    void Count(string what, Way way, long amount)
    {
        counts[(what, null)] = counts.GetValueOrDefault((what, null)) + amount;
        counts[(what, way)] = counts.GetValueOrDefault((what, way)) + amount;
    }

    string NameOf(FieldInfo field) => names.GetValueOrDefault(field) ?? (names[field] = $"{field.DeclaringType!.Name}.{field.Name}");

    FieldInfo[] FieldsOf(Type? type) => type == null ? [] : fields.GetValueOrDefault(type)
        ?? (fields[type] = [.. type.GetFields(Own | BindingFlags.Instance).Where(MayRefer), .. FieldsOf(type.BaseType)]);

    /// <summary>The fields from a root to a thing, with the names of the objects between. A loop is gone through once.</summary>
    sealed class Way(Way? before, string holder, string name = "")
    {
        static readonly char[] Digits = [.. "0123456789"];

        readonly Dictionary<(string Holder, string Name), Way> onward = [];

        public string Holder => holder;

        (string Holder, string Name) Step => (holder, name);

        Way? Before => before;

        public Way Through(string field, object thing)
        {
            // What is numbered goes the same way.
            var step = (field, (thing as SceneObject ?? (thing as Component)?.Object)?.Name?.TrimEnd(Digits) ?? "");
            for (var known = this; known != null; known = known.Before)
            {
                if (known.Step == step)
                    return known;
            }
            return onward.TryGetValue(step, out var next) ? next : onward[step] = new Way(this, field, step.Item2);
        }

        public override string ToString() =>
            (before is { Holder: not "" } ? $"{before} > " : "") + holder + (name == "" ? "" : $" {name}");
    }
}
