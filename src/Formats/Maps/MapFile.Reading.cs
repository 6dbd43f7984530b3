/*
 * Turns the bytes of a map file into a MapFile. Payload checks the header and steps over the
 * skipped block, ReversedBson reads the document behind it, and Fill takes the fields from that.
 * The size comes first because the grids are checked against it, and the frame counts come before
 * the layers because each tile looks its own up by source id.
 */
using System.Buffers.Binary;
using System.Text;
using MongoDB.Bson;

namespace Orvane.Formats;

public partial class MapFile
{
    /// <summary>What every map file begins with.</summary>
    public const string Symbol = "CairnMap_ByOrlowe";

    /// <summary>Covers the length of the block that readers skip. Part of the format; it hides nothing.</summary>
    public const uint LengthMask = 0x5E3C71A9;

    /// <summary>
    /// The length stands 4 bytes after the 17 of the symbol and takes 4 itself, which makes the
    /// header 25 bytes.
    /// </summary>
    const int SkipLengthOffset = 21;
    const int HeaderLength = 25;
    const int BytesPerCell = 12;
    const int TileIndexOffset = 8;

    static readonly byte[] Magic = Encoding.ASCII.GetBytes(Symbol);

    /// <exception cref="DataException">The bytes are not a whole map; the message names <paramref name="file"/>.</exception>
    public static MapFile Read(byte[] bytes, string file, bool withTiles = true) => new MapFile().Fill(bytes, file, withTiles);

    /// <summary>
    /// Fills this same object and returns it. Without tiles, the grids are neither looked up nor
    /// set, but size, sources and objects are still read and checked.
    /// </summary>
    protected MapFile Fill(byte[] bytes, string file, bool withTiles) => ReversedBson.Naming(file, () =>
    {
        var document = ReversedBson.Read(Payload(bytes));
        mWidth = document.Int("width");
        mHeight = document.Int("height");
        // An empty map has both sides 0. The product is taken as long, so that 50,000 by 50,000 is
        // refused instead of wrapping round; later products of the two then fit an int.
        if (mWidth < 0 || mHeight < 0 || (mWidth == 0) != (mHeight == 0) || (long)mWidth * mHeight > int.MaxValue)
            throw new FormatException($"a map cannot be {mWidth} by {mHeight} tiles");

        var frameCounts = ReadFrameCounts(document);
        mObjectSources =
            document.Each("objectSources", one => new MapObjectSource(one.Int("id"), one["name"].AsString, one["type"].AsString));
        mObjects = document.Each("objects", ReadObject);
        if (withTiles)
        {
            mMovables = ReadMovables(document["movables"].AsByteArray);
            mTiles = [.. document["tileLayers"].AsBsonArray.Select(layer => ReadLayer(layer.AsByteArray, frameCounts))];
        }
        return this;
    });

    static ReadOnlySpan<byte> Payload(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < HeaderLength || !bytes.StartsWith(Magic))
            throw new FormatException("it is not a map file");

        uint skipped = BinaryPrimitives.ReadUInt32LittleEndian(bytes[SkipLengthOffset..]) ^ LengthMask;
        // Both sides are compared as long, so a huge length is refused here and the cast below
        // cannot turn negative. In a file of 125 bytes, 40 skipped bytes leave the last 60.
        if (skipped > bytes.Length - HeaderLength)
            throw new FormatException("it is cut short");
        return bytes[(HeaderLength + (int)skipped)..];
    }

    static Dictionary<int, int> ReadFrameCounts(BsonDocument document)
    {
        Dictionary<int, int> counts = [];
        // Sources with a negative id are left out, and of two with the same id the later one
        // counts. A source without "aniCount" gets 0, the same as a tile gets whose source is not
        // listed.
        foreach (var source in document.Each("tileSources", source => source).Where(source => source.Int("id") >= 0))
            counts[source.Int("id")] = source.Contains("aniCount") ? source.Int("aniCount") : 0;
        return counts;
    }

    static MapObject ReadObject(BsonDocument one)
    {
        // The selected action has to be present, though it may be null; the two conditions may
        // also be missing altogether.
        return new MapObject(
            one.Trimmed("name"), one.Int("sourceID"), one.Trimmed("sourceType"), one.Int("x"), one.Int("y"),
            (float)one["scaleX"].ToDouble(), (float)one["scaleY"].ToDouble(), Optional(one["selectedActionName"]),
            Optional(one.GetValue("checkConditionType", BsonNull.Value)),
                Optional(one.GetValue("checkConditionValue", BsonNull.Value)),
            one["visible"].AsBoolean);

        static string? Optional(BsonValue value) => value.IsBsonNull ? null : value.AsString.Trim();
    }

    // Each grid is allocated only once the file has shown the bytes that fill it: the claimed size alone costs nothing.
    bool[,] ReadMovables(byte[] cells)
    {
        // One byte a cell, row by row: at a width of 10, cell 23 is x 3, y 2. Surplus bytes are
        // ignored.
        if (cells.Length < mWidth * mHeight)
            throw new FormatException($"\"movables\" is too short for {mWidth} by {mHeight} tiles");

        bool[,] movables = new bool[mWidth, mHeight];
        for (int cell = 0; cell < movables.Length; cell++)
            movables[cell % mWidth, cell / mWidth] = cells[cell] != 0;
        return movables;
    }

    MapTileLayer ReadLayer(byte[] cells, Dictionary<int, int> frameCounts)
    {
        // Dividing the length, rather than multiplying the cells by 12, keeps a large map from
        // overflowing. For 10 by 10 tiles 1200 bytes are enough and 1204 pass, but 1196 hold only
        // 99 cells and 1202 are not whole words.
        if (cells.Length % sizeof(int) != 0 || cells.Length / BytesPerCell < mWidth * mHeight)
            throw new FormatException($"a tile layer of {cells.Length} bytes does not fit {mWidth} by {mHeight} tiles");

        var layer = new MapTileLayer(mWidth, mHeight);
        for (int cell = 0; cell < layer.tiles.Length; cell++)
        {
            // A cell has the source id in its first 4 bytes and the tile index in its last 4;
            // those between are not read.
            var words = cells.AsSpan(cell * BytesPerCell);
            int source = BinaryPrimitives.ReadInt32LittleEndian(words);
            int tile = BinaryPrimitives.ReadInt32LittleEndian(words[TileIndexOffset..]);
            layer[cell % mWidth, cell / mWidth] = new MapTile(tile, frameCounts.GetValueOrDefault(source));
        }
        return layer;
    }
}
