using System.Collections;
using System.Globalization;
using System.Xml.Linq;

namespace Orvane.Formats;

/// <summary>
/// A value that changes with level and grade, written as children N (one value each), NList (a comma list over consecutive
/// levels) and NRepeat (copies the single values over grades). Records hold dozens, so each is parsed when first asked.
/// </summary>
public sealed partial class ConditionValue<T>(T fallback)
{
    const long KeysPerGrade = 1L << 32;

    /// <summary>Most of a record's values are not written and fall back to nothing; this one stands for them all.</summary>
    static readonly ConditionValue<T> Unwritten = new(default!);

    Table? table;

    public ConditionValue(XmlValues node, string name, T fallback) : this(fallback) => table = Table.Find(node, name);

    /// <summary>The entries by <see cref="GetKey"/>, in ascending order.</summary>
    public IReadOnlyDictionary<long, T> entries => table?.Entries ?? [];

    public float total => entries.Values.Sum(value => Convert.ToSingle(value, CultureInfo.InvariantCulture));

    /// <summary>
    /// Orders by grade, then by level. It is 64 bits wide because equipment sprites use a unit's id as the level.
    /// </summary>
    public static long GetKey(int level, int grade) => grade * KeysPerGrade + level;

    public static int GetLevel(long key) => (int)key;

    public static int GetGrade(long key) => (int)((key - GetLevel(key)) / KeysPerGrade);

    /// <summary>The exact entry, else the extrapolation by "Increment", else the nearest lower entry.</summary>
    public T Get(int level = 0, int grade = 0)
    {
        if (table is not { Entries: { Count: > 0 } known } || level < table.MinLevel || grade < table.MinGrade)
            return fallback;

        long key = GetKey(level, grade);
        if (known.TryGetValue(key, out var exact))
            return exact;
        if (level < 1)
            return known.GetValueAtIndex(0);

        int last = known.Count - 1;
        if (table.Increment != 0)
            return Add(known.GetValueAtIndex(last), table.Increment * ((double)level - GetLevel(known.GetKeyAtIndex(last))));

        while (last > 0 && known.GetKeyAtIndex(last) > key)
            last--;
        return known.GetValueAtIndex(last);
    }

    public bool Has() => table?.Entries.Count > 0;

    public bool ContainsKey(int level, int grade = 0) => table != null && table.Entries.ContainsKey(GetKey(level, grade));

    public void Set(T value, int level = 0, int grade = 0)
    {
        if (this == Unwritten)
            throw new InvalidOperationException("A record's values are for reading only.");
        (table ??= new Table()).Entries[GetKey(level, grade)] = value;
    }

    /// <summary>Writes each entry as a list child of its own, unless the table says no more than the fallback.</summary>
    public void SaveXml(XElement element, string name)
    {
        if (entries.Values.All(value => EqualityComparer<T>.Default.Equals(value, fallback)))
            return;

        foreach (var (key, value) in entries)
        {
            var grade = GetGrade(key) > 0 ? new XAttribute("Grade", GetGrade(key)) : null;
            element.Add(new XElement(name + "List", new XAttribute("Level", GetLevel(key)), grade, ValueGrammar.Print(value)));
        }
    }

    public IEnumerator GetLoadRoutine(int level, int grade, Action<T> callback)
    {
        callback(Get(level, grade));
        yield break;
    }

    internal static ConditionValue<T> Read(XmlValues node, string name, T fallback)
    {
        var table = Table.Find(node, name);
        bool saysNothing = table == null && EqualityComparer<T>.Default.Equals(fallback, default);
        return saysNothing ? Unwritten : new(fallback) { table = table };
    }

    static T Add(T value, double amount)
    {
        if (typeof(T) == typeof(int))
            return (T)(object)Convert.ToInt32((int)(object)value! + amount);
        if (typeof(T) == typeof(long))
            return (T)(object)Convert.ToInt64((long)(object)value! + amount);
        if (typeof(T) == typeof(float))
            return (T)(object)(float)((float)(object)value! + amount);
        if (value is string text)
            return (T)(object)ValueGrammar.Print(ValueGrammar.Parse<double>(text) + amount);
        throw new InvalidCastException($"A {typeof(T).Name} cannot have an \"Increment\".");
    }
}
