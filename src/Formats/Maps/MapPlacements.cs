/*
 * Converts between the bytes of a placement file and two lists, the sources and the prefabs that
 * refer to them by sourceID. Both ways go through ReversedBson, with no header in front. Read and
 * ToBytes have to agree on the keys, since each value is looked up by name; a missing or mistyped
 * one ends as a DataException that names the file.
 */
using MongoDB.Bson;

namespace Orvane.Formats;

/// <summary>A map's companion file, "MapPrefabs/name_prefabs.bytes": where ready-made scene pieces stand.</summary>
public sealed record MapPlacements(MapPlacements.Source[] Sources, MapFile.MapPrefab[] Prefabs)
{
    /// <exception cref="DataException">The bytes are damaged.</exception>
    public static MapPlacements Read(byte[] bytes, string file) => ReversedBson.Naming(file, () =>
    {
        var document = ReversedBson.Read(bytes);
        // Names of prefabs lose the white space around them here, while file names stay exactly as
        // stored.
        return new MapPlacements(
            document.Each("prefabSources", one => new Source(one.Int("sourceID"), one["fileName"].AsString)),
            document.Each("prefabs", one =>
                new MapFile.MapPrefab(
                    one.Trimmed("name"), one.Int("sourceID"), one.Int("x"), one.Int("y"), one["visible"].AsBoolean)));
    });

    public byte[] ToBytes() => ReversedBson.Write(new BsonDocument
    {
        ["prefabSources"] =
            new BsonArray(Sources.Select(one => new BsonDocument { ["sourceID"] = one.ID, ["fileName"] = one.FileName })),
        ["prefabs"] = new BsonArray(Prefabs.Select(one => new BsonDocument
        {
            ["name"] = one.name,
            ["sourceID"] = one.sourceID,
            ["x"] = one.x,
            ["y"] = one.y,
            ["visible"] = one.visible,
        })),
    });

    public readonly record struct Source(int ID, string FileName);
}
