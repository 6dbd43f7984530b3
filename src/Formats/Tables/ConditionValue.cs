using System.Collections;
using System.Globalization;
using System.Xml.Linq;

namespace Orvane.Formats;

/// <summary>
/// A value that changes with level and grade, written as children N (one value each), NList (a comma list over consecutive
/// levels) and NRepeat (copies the single values over grades). Records hold dozens, so each is parsed when first asked.
/// </summary>
public sealed class ConditionValue<T>(T fallback)
{
    const long KeysPerGrade = 1L << 32;
    const int HighestGradeBound = 5;
    const int NoBound = -1;

    /// <summary>Far above any real grade; it keeps a damaged file from filling the memory.</summary>
    const int HighestRepeatGrade = 2146;

    static readonly SortedList<long, T> NoEntries = [];

    SortedList<long, T> table = NoEntries;
    volatile Written? unparsed;
    double increment;
    int minGrade = HighestGradeBound;
    int minLevel = int.MaxValue;

    public ConditionValue(XmlValues node, string name, T fallback) : this(fallback)
    {
        Span<char> key = stackalloc char[name.Length + "Repeat".Length];
        name.CopyTo(key);
        var singles = node.GetChildren(name);
        "List".CopyTo(key[name.Length..]);
        var lists = node.GetChildren(key[..(name.Length + "List".Length)]);
        if (singles.Count + lists.Count == 0)
            return;

        "Repeat".CopyTo(key[name.Length..]);
        int repeatMaxGrade = node.GetChild(key)?.GetAttributeInt("MaxGrade", NoBound) ?? NoBound;
        unparsed = new Written(singles, lists, Math.Min(repeatMaxGrade, HighestRepeatGrade));
    }

    /// <summary>The entries by <see cref="GetKey"/>, in ascending order.</summary>
    public IReadOnlyDictionary<long, T> entries => Table;

    public float total => Table.Values.Sum(value => Convert.ToSingle(value, CultureInfo.InvariantCulture));

    SortedList<long, T> Table
    {
        get
        {
            if (unparsed != null)
                Init();
            return table;
        }
    }

    /// <summary>Orders by grade, then by level. It is 64 bits wide because equipment sprites use a unit's id as the level.</summary>
    public static long GetKey(int level, int grade) => grade * KeysPerGrade + level;

    public static int GetLevel(long key) => (int)key;

    public static int GetGrade(long key) => (int)((key - GetLevel(key)) / KeysPerGrade);

    /// <summary>The exact entry, else the extrapolation by "Increment", else the nearest lower entry.</summary>
    public T Get(int level = 0, int grade = 0)
    {
        var known = Table;
        if (known.Count == 0 || (minGrade >= 0 && grade < minGrade) || (minLevel >= 0 && level < minLevel))
            return fallback;

        long key = GetKey(level, grade);
        if (known.TryGetValue(key, out var exact))
            return exact;
        if (level < 1)
            return known.GetValueAtIndex(0);

        int last = known.Count - 1;
        if (increment != 0)
            return Add(known.GetValueAtIndex(last), increment * ((double)level - GetLevel(known.GetKeyAtIndex(last))));

        while (last > 0 && known.GetKeyAtIndex(last) > key)
            last--;
        return known.GetValueAtIndex(last);
    }

    public bool Has() => Table.Count > 0;

    public bool ContainsKey(int level, int grade = 0) => Table.ContainsKey(GetKey(level, grade));

    public void Set(T value, int level = 0, int grade = 0)
    {
        // A value set by hand names no bounds, and like a child without them it switches them off.
        if (!Has())
            (minLevel, minGrade) = (NoBound, NoBound);
        Store(value, level, grade);
    }

    /// <summary>Writes each entry as a list child of its own, unless the table says no more than the fallback.</summary>
    public void SaveXml(XElement element, string name)
    {
        if (Table.Values.All(value => EqualityComparer<T>.Default.Equals(value, fallback)))
            return;

        foreach (var (key, value) in Table)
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

    void Init()
    {
        lock (DataLock.Build)
        {
            if (unparsed is not { } written)
                return;

            try
            {
                foreach (var child in written.Singles)
                    ReadSingle(child, written.RepeatMaxGrade);
                foreach (var child in written.Lists)
                    ReadList(child);
            }
            catch (DataException error)
            {
                // From now on the half-filled table answers as if it were whole, so the log has to keep the reason.
                DataException.Report(error.Message);
                throw;
            }
            finally
            {
                unparsed = null;
            }
        }
    }

    void ReadSingle(TXMLElement child, int repeatMaxGrade)
    {
        var value = child.Parse<T>(child.name, child.text.Trim());
        increment = child.GetAttributeDouble("Increment");
        LowerBounds(child);
        int level = child.GetAttributeInt("Level", Math.Max(0, minLevel));
        if (repeatMaxGrade < 0)
            Store(value, level, child.GetAttributeInt("Grade", Math.Max(0, minGrade)));
        for (int grade = 0; grade <= repeatMaxGrade; grade++)
            Store(value, level, grade);
    }

    void ReadList(TXMLElement child)
    {
        int level = child.GetAttributeInt("Level");
        int grade = child.GetAttributeInt("Grade");
        LowerBounds(child);
        foreach (string part in child.text.Split(','))
            Store(child.Parse<T>(child.name, part), level++, grade);
    }

    void LowerBounds(TXMLElement child)
    {
        minLevel = Math.Min(minLevel, child.GetAttributeInt("MinLevel", NoBound));
        minGrade = Math.Min(minGrade, child.GetAttributeInt("MinGrade", NoBound));
    }

    void Store(T value, int level, int grade)
    {
        if (table == NoEntries)
            table = [];
        table[GetKey(level, grade)] = value;
    }

    sealed record Written(IReadOnlyList<TXMLElement> Singles, IReadOnlyList<TXMLElement> Lists, int RepeatMaxGrade);
}
