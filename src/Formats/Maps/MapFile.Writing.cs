/*
 * Turns the map into the bytes of a map file. ToBytes gathers the fields into one BSON document,
 * has ReversedBson deflate and reverse it, and puts a header in front that is neither. The tile
 * layers and the walkable cells become flat byte arrays in the order of Cells, so a cell has the
 * index y * mWidth + x in each of them. Null sources or objects are written as empty arrays, and a
 * null mMovables as zeros throughout.
 */
using System.Buffers.Binary;
using MongoDB.Bson;

namespace Orvane.Formats;

public partial class MapFile
{
    /// <summary>The bytes of "Maps/name.bytes".</summary>
    public byte[] ToBytes()
    {
        // A tile source says nothing but a number of frames, so that number serves as its id.
        var frameCounts = mTiles.SelectMany(layer => Cells.Select(cell => layer[cell.X, cell.Y].aniCount)).Distinct().Order();
        var document = new BsonDocument
        {
            ["width"] = mWidth,
            ["height"] = mHeight,
            ["tileSources"] =
                new BsonArray(frameCounts.Select(count => new BsonDocument { ["id"] = count, ["aniCount"] = count })),
            ["objectSources"] = new BsonArray((mObjectSources ?? []).Select(WriteSource)),
            ["objects"] = new BsonArray((mObjects ?? []).Select(WriteObject)),
            ["movables"] = Cells.Select(cell => (byte)(GetMovableSafely(cell.X, cell.Y) ? 1 : 0)).ToArray(),
            ["tileLayers"] = new BsonArray(mTiles.Select(WriteLayer)),
        };

        byte[] header = new byte[HeaderLength];
        Magic.CopyTo(header);
        BinaryPrimitives.WriteUInt32LittleEndian(header.AsSpan(SkipLengthOffset), LengthMask);
        return [.. header, .. ReversedBson.Write(document)];
    }

    /// <summary>
    /// Goes row by row from the top: with a width of 3, cell 4 becomes (1, 1). A width of 0 leaves
    /// the range empty, so nothing is ever divided by it.
    /// </summary>
    IEnumerable<(int X, int Y)> Cells => Enumerable.Range(0, mWidth * mHeight).Select(cell => (cell % mWidth, cell / mWidth));

    static BsonDocument WriteSource(MapObjectSource source) =>
        new() { ["id"] = source.id, ["name"] = source.name, ["type"] = source.type };

    static BsonDocument WriteObject(MapObject one) => new()
    {
        ["name"] = one.name,
        ["sourceID"] = one.sourceID,
        ["sourceType"] = one.sourceType,
        ["x"] = one.x,
        ["y"] = one.y,
        ["scaleX"] = (double)one.scaleX,
        ["scaleY"] = (double)one.scaleY,
        ["selectedActionName"] = TextOrNull(one.selectedActionName),
        ["checkConditionType"] = TextOrNull(one.checkConditionType),
        ["checkConditionValue"] = TextOrNull(one.checkConditionValue),
        ["visible"] = one.visible,
    };

    /// <summary>
    /// BsonString refuses null, so a missing text becomes an explicit BSON null and its key stays
    /// in the document.
    /// </summary>
    static BsonValue TextOrNull(string? text) => text == null ? BsonNull.Value : new BsonString(text);

    /// <summary>
    /// The layer must be at least as large as the map, or its indexer throws.
    /// </summary>
    BsonValue WriteLayer(MapTileLayer layer)
    {
        byte[] bytes = new byte[mWidth * mHeight * BytesPerCell];
        foreach (var (x, y) in Cells)
        {
            var words = bytes.AsSpan((y * mWidth + x) * BytesPerCell);
            // An empty cell gets -1 here whatever its aniCount: MapTile.Empty, which holds -1 and
            // 0, is written as -1 and -1.
            BinaryPrimitives.WriteInt32LittleEndian(words, layer[x, y].aioTileID < 0 ? -1 : layer[x, y].aniCount);
            BinaryPrimitives.WriteInt32LittleEndian(words[TileIndexOffset..], layer[x, y].aioTileID);
        }
        return new BsonBinaryData(bytes);
    }
}
