namespace Orvane;

/// <summary>One kind of line in a player's life story.</summary>
public sealed class ResourceHistory(SmartXmlNode node) : ResourceBase(node, "History")
{
    public readonly bool reapable = node.GetChildBoolean("Repeat");
    public readonly bool completable = node.GetChildBoolean("Completable", true);
    public readonly bool unique = node.GetChildBoolean("Unique");
    public readonly IReadOnlyList<long> completeParam1List = ReadGoals(node, "Param1");
    public readonly IReadOnlyList<long> completeParam2List = ReadGoals(node, "Param2");

    readonly Dictionary<string, string>? translatedDescs = TranslationsOf(node, "Desc_");

    public static ResourceHistory? Get(long id) => ResourceManager.Get().GetHistoryByID(id);

    /// <summary>The line with its blank filled in; empty for an id that the table lacks.</summary>
    public static string GetDesc(long history_id, object? data) => Get(history_id)?.desc.Replace("{0}", $"{data}") ?? "";

    /// <summary>The server's way to the line.</summary>
    public string DescIn(string language, string data) =>
        (translatedDescs?.GetValueOrDefault(language) ?? desc).Replace("{0}", data);

    static long[] ReadGoals(SmartXmlNode node, string key) =>
        [.. CommaList.Filled(node.GetChild("Complete")?.GetAttributeText(key)).Select(piece => node.Parse<long>(key, piece))];
}
