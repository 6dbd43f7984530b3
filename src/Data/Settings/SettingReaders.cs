namespace Orvane;

/// <summary>What the sections share: turning text entries into typed maps.</summary>
static class SettingReaders
{
    /// <summary>A "String" entry; its text is null when it is missing.</summary>
    public static SettingText Text(this GameData table, string key) => new(key, table.GetScalar<string?>(key, null));

    /// <summary>The elements of a "StringArray" entry.</summary>
    public static IEnumerable<SettingText> Texts(this GameData table, string key) =>
        table.GetStringArray(key).Select(text => new SettingText(key, text));

    /// <summary>One item of a "Dict" entry; its text is null when it is missing.</summary>
    public static SettingText Item(this GameData table, string key, string item) =>
        new($"{key}.{item}", table.GetDict(key).GetValueOrDefault(item));

    /// <summary>The packs of items whose ids are the values of a "Dict" entry. A value that is no number is left out.</summary>
    public static List<List<PackItem>> Packs(this GameData table, string key)
    {
        List<List<PackItem>> packs = [];
        foreach (string? value in table.GetDict(key).Values)
        {
            if (ValueGrammar.TryParse(value, out long id))
                packs.Add(table.GetPackItems(id));
        }
        return packs;
    }

    /// <summary>A "Dict" entry, converted. Two items whose keys convert to the same value ("7" and "007") are an error.</summary>
    public static Dictionary<TKey, TValue> Map<TKey, TValue>(
        this GameData table, string key, Func<SettingText, TKey> readKey, Func<SettingText, TValue> readValue)
        where TKey : notnull
    {
        Dictionary<TKey, TValue> map = [];
        foreach (string item in table.GetDict(key).Keys)
        {
            SettingText itemKey = new(key, item);
            itemKey.AddOnce(map, readKey(itemKey), readValue(table.Item(key, item)));
        }
        return map;
    }

    /// <summary>A "Dict" entry keyed by whole numbers, each of which may occur once.</summary>
    public static Dictionary<int, T> UniqueMap<T>(this GameData table, string key, Func<SettingText, T> readValue) =>
        table.Map(key, item => item.ToInt(), readValue);

    /// <summary>A "Dict" entry keyed by whole numbers, in which the later of two equal numbers holds.</summary>
    public static Dictionary<int, T> NumberedMap<T>(this GameData table, string key, Func<SettingText, T> readValue) =>
        ByNumber(key, table.GetDict(key).Keys, item => readValue(table.Item(key, item)));

    /// <summary>An "IntArrayDict" entry keyed by whole numbers, in which the later of two equal numbers holds.</summary>
    public static Dictionary<int, IReadOnlyList<int>> NumberedLists(this GameData table, string key)
    {
        var lists = table.GetIntArrayDict(key);
        return ByNumber<IReadOnlyList<int>>(key, lists.Keys, item => lists[item]);
    }

    /// <summary>One value for each job that has settings of its own, read with the job's key prefix ("WARRIOR").</summary>
    public static Dictionary<int, T> PerJob<T>(Func<string, T> read) => new()
    {
        [Job.WARRIOR] = read("WARRIOR"),
        [Job.THIEF] = read("THIEF"),
        [Job.MAGICIAN] = read("MAGICIAN"),
        [Job.SHAMAN] = read("SHAMAN"),
    };

    static Dictionary<int, T> ByNumber<T>(string key, IEnumerable<string> items, Func<string, T> readValue)
    {
        Dictionary<int, T> map = [];
        foreach (string item in items)
            map[new SettingText(key, item).ToInt()] = readValue(item);
        return map;
    }
}
