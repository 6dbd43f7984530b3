using System.Globalization;

namespace Orvane;

// Reading the settings file.
public sealed partial class GameData : IFindMissingResourcesTarget
{
    public const string FileName = "GameData.xml";
    const string RootName = "GameData";

    /// <summary>Reads the settings file again. The string tables must be loaded: a "Dict" may take its keys from them.</summary>
    /// <exception cref="DataException">
    /// The file is missing or holds a malformed entry; the earlier sections then stay.
    /// </exception>
    public static void Reload()
    {
        var data = DataSet.Current;

        // Records that are still being built read the settings that they were loaded with.
        data.Records.IndexBuild.Wait();
        data.Settings = new GameData();
        data.Settings.ReadAll(DataFiles.ReadBytes(FileName) ?? throw new DataException($"{FileName} is missing."));
        data.Sections = GameDataSections.Build();
    }

    /// <summary>A table of its own, which does not become the current one.</summary>
    public static GameData Read(byte[] content)
    {
        var table = new GameData();
        table.ReadAll(content);
        return table;
    }

    public string GetMissingPathLog() => "";

    public void ResourceLoad() => Reload();

    public bool IsAllLoad() => UI != null;

    void ReadAll(byte[] content)
    {
        var root = XmlTable.ReadElement(content, FileName, RootName);
        ReadKind(root, "IntArray", intArrays, ReadInts);
        ReadKind(root, "FloatArray", floatArrays, ReadValues<float>);
        ReadKind(root, "LongArray", longArrays, ReadValues<long>);
        ReadKind(root, "StringArray", stringArrays, ReadValues<string>);
        ReadKind(root, "Dict", dicts, ReadDict);
        ReadKind(root, "IntArrayDict", intArrayDicts, ReadIntArrayDict);

        // The scalars share one map, so of two kinds under one key the one read later holds.
        ReadScalars<int>(root, "Int");
        ReadScalars<float>(root, "Float");
        ReadScalars<string>(root, "String");
        ReadScalars<long>(root, "Long");

        foreach (var pack in root.GetChildren("Pack"))
            packs[pack.GetAttributeLong("ID")] = [.. pack.GetChildren("Item", ReadPackItem)];
        ReadKind(root, "RangeIntArray", intRanges, entry => [.. entry.GetChildren("RangeInt", e => new RangeIntItem(e))]);
        ReadKind(root, "RangeFloatArray", floatRanges, entry => [.. entry.GetChildren("RangeFloat", e => new RangeFloatItem(e))]);
    }

    void ReadScalars<T>(TXMLElement root, string kind) where T : notnull
    {
        foreach (var entry in root.GetChildren(kind))
        {
            if (entry.GetAttributeText("Key") is { Length: > 0 } key)
                scalars[key] = entry.Parse<T>(key, entry.text.Trim());
        }
    }

    static void ReadKind<T>(XmlValues parent, string kind, IDictionary<string, T> into, Func<TXMLElement, T> read)
    {
        foreach (var entry in parent.GetChildren(kind))
            into[KeyOf(entry)] = read(entry);
    }

    static string KeyOf(TXMLElement entry) => entry.RequireAttribute("Key");

    static T[] ReadValues<T>(TXMLElement entry) =>
        [.. entry.children.Select(child => child.Parse<T>(KeyOf(entry), child.text.Trim()))];

    static int[] ReadInts(TXMLElement entry) =>
    [
        .. entry.GetChildren("Int", child => child.Parse<int>(KeyOf(entry), child.text)),
        .. entry.GetChildren("Hex", child => ReadHex(KeyOf(entry), child)),
    ];

    static int ReadHex(string key, TXMLElement child) =>
        int.TryParse(child.text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out int bits)
            ? bits
            : throw child.Error(key, $"\"{child.text}\" is not a hexadecimal number of at most eight digits");

    static OrderedDictionary<string, string?> ReadDict(TXMLElement entry)
    {
        OrderedDictionary<string, string?> items = [];
        foreach (var item in entry.GetChildren("Item"))
            items[item.GetAttributeText("Key") ?? item.GetAttributeText("LocalizedKey", "").L()] = item.GetAttributeText("Value");
        return items;
    }

    static OrderedDictionary<string, int[]> ReadIntArrayDict(TXMLElement entry)
    {
        OrderedDictionary<string, int[]> arrays = [];
        ReadKind(entry, "ItemArray", arrays, ReadInts);
        return arrays;
    }

    // Unlike the pack items of records, these take 0 for whatever is not written.
    static PackItem ReadPackItem(TXMLElement item) => new(
        item.GetAttributeLong("ID"),
        item.GetAttributeInt("Grade"),
        item.GetAttributeInt("Count"),
        item.GetAttributeInt("Step"),
        price: 0,
        item.GetAttributeInt("Days"),
        hours: -1,
        minutes: -1,
        seconds: -1);
}
