using System.Collections.Concurrent;

namespace Orvane.Practice;

/// <summary>The game's own tables, maps and texts, each read when it is first needed. Many servers may share one.</summary>
public sealed class WorldData : IDataSource
{
    const string MapPack = "Maps";

    readonly Func<string, string, byte[]?> read;
    readonly Lazy<Dictionary<string, string>> texts;
    readonly Lazy<StartingRules> start;
    readonly Lazy<DataSet> records;
    readonly ConcurrentDictionary<int, Land> lands = new();

    /// <param name="read">Gives a file by the name of its pack and its own; null when there is none.</param>
    public WorldData(Func<string, string, byte[]?> read)
    {
        this.read = read;
        texts = new(ReadTexts);
        start = new(() => new StartingRules(SmartXmlNode.Parse(Text(StartingRules.File), StartingRules.File)));
        records = new(() => DataSet.Load(this));
    }

    /// <summary>The packs that came with the program; in place of a damaged one, the copy that repairs the client.</summary>
    public static WorldData Packaged { get; } = new(ReadPackaged);

    internal StartingRules Start => start.Value;

    bool IDataSource.KeepsTranslations => true;

    /// <param name="open">Opens a pack by its name.</param>
    /// <param name="spare">Asked for a pack that does not open.</param>
    public static WorldData From(Func<string, IFileSource> open, PatchFolder? spare = null) =>
        new((pack, file) => Read(open, spare, pack, file));

    public static byte[]? ReadPackaged(string pack, string file) =>
        Read(ContentFolders.OpenPackaged, PatchRoutes.Folder, pack, file);

    /// <summary>Null when the tables have no such map.</summary>
    public Land? LandOf(int mapID)
    {
        using var scope = Enter();
        return ResourceMap.Get(mapID) is { } record ? lands.GetOrAdd(mapID, ReadLand, record) : null;
    }

    /// <summary>The first map that carries the tag.</summary>
    internal Land? LandWith(ResourceTag tag) =>
        ResourceManager.Get().allMaps.FirstOrDefault(map => map.ContainsTag(tag)) is { } found ? LandOf(found.id) : null;

    /// <summary>
    /// Until the scope ends, records, settings and formulas on this thread are the server's own, whatever the client reloads.
    /// </summary>
    public DataSet.Scope Enter() => DataSet.Enter(records);

    Stream? IDataSource.OpenRead(string fileName) => read(Pack.Commons, fileName) is { } bytes ? new MemoryStream(bytes) : null;

    string IDataTexts.GetLanguage() => "English";

    string? IDataTexts.Find(ReadOnlySpan<char> key) =>
        texts.Value.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(key, out string? text) ? text : null;

    /// <summary>The text in that language, else in English, else the key.</summary>
    internal string Translate(string key, string language) =>
        texts.Value.GetValueOrDefault($"{key}_{language}") ?? texts.Value.GetValueOrDefault(key, key);

    internal void WarmUp() => _ = (records.Value, Start);

    static byte[]? Read(Func<string, IFileSource> open, PatchFolder? spare, string pack, string file)
    {
        try
        {
            using var source = open(pack);
            return source.Read(file);
        }
        catch (PackException) when (spare is { IsComplete: true })
        {
            return Read(spare.Open, null, pack, file);
        }
    }

    Land ReadLand(int id, ResourceMap record)
    {
        string file = $"{record.fileName}.bytes";
        return new Land(id, record, MapFile.Read(Bytes(MapPack, file), file));
    }

    Dictionary<string, string> ReadTexts()
    {
        const string File = "Strings.xml";
        Dictionary<string, string> all = [];
        StringFile.Read(Text(File), File, entry => all[entry.Key] = entry.Text);
        return all;
    }

    string Text(string file) => new StreamReader(new MemoryStream(Bytes(Pack.Commons, file))).ReadToEnd();

    byte[] Bytes(string pack, string file) => read(pack, file) ?? throw new DataException($"The pack {pack} has no file {file}.");
}
