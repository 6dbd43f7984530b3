/*
 * Reads and writes map files, and checks that damaged ones are refused with a DataException. Bare
 * makes the smallest document the tests start from, tests add or spoil members, and FileOf wraps
 * the BSON bytes in the outer layout that MapFile.Read expects. Building files by hand this way
 * covers input that MapFile.ToBytes would not produce.
 */
using System.IO.Compression;
using MongoDB.Bson;

namespace Orvane.Tests;

public sealed class MapFileTests
{
    [Fact]
    public void ReadsAFileThatOurWriterDidNotMake()
    {
        // The two sizes differ in BSON type, Int32 and Int64, and both must be accepted.
        var document = Bare(2, 1L);
        // Of two sources with the same id the last one counts, and its count may be a double. The
        // entry for -1 must not turn an empty cell into a tile.
        document["tileSources"] = Array("{id: 7, aniCount: 2}", "{id: -1, aniCount: 9}", "{id: 7, aniCount: 4.0}");
        document["objects"] = Array("""
            {name: ' HOME ', sourceID: 1, sourceType: ' sprite', x: 32, y: 64, scaleX: 1.5, scaleY: 0.99,
             selectedActionName: null, checkConditionValue: ' 5 ', visible: true}
            """);
        document["movables"] = new byte[] { 0, 200 };
        // A cell is three little-endian integers. The first finds the source, giving 4 for id 7,
        // the third gives the 12, and the 99 between them does not show in the result.
        document["tileLayers"] = new BsonArray { new[] { 7, 99, 12, -1, 0, -1 }.SelectMany(BitConverter.GetBytes).ToArray() };

        var map = MapFile.Read(FileOf(document.ToBson(), skipped: 3), "town");

        Assert.Equal([new(12, 4), MapFile.MapTile.Empty], map.mTiles.Single().tiles.Cast<MapFile.MapTile>());
        // Any byte but 0 means movable, and places outside the map are not.
        Assert.Equal([false, false, true, false], Enumerable.Range(-1, 4).Select(x => map.GetMovableSafely(x, 0)));
        Assert.Equal(new MapFile.MapObject("HOME", 1, "sprite", 32, 64, 1.5f, 0.99f, checkConditionValue: "5"), map.mObjects![0]);
        // The sides are 32 · 1.5 = 48 and 32 · 0.99 = 31.68, cut down to 31.
        Assert.Equal((48, 31), (map.mObjects[0].width, map.mObjects[0].height));
        Assert.Equal(new Vector2(32, 64), map.GetPosition(" HOME"));
        Assert.Null(map.GetPosition(" "));
    }

    [Fact]
    public void WhatIsWrittenReadsBack()
    {
        var map = new MapFile
        {
            mWidth = 3,
            mHeight = 2,
            mMovables = new[,] { { true, false }, { false, false }, { true, true } },
            mTiles = [new(3, 2) { [2, 0] = new(5, 4), [0, 1] = MapFile.MapTile.Empty }],
            mObjectSources = [new(1, "gate", MapFile.ObjectType.GATE)],
            mObjects = [new("@WARP_2", 1, MapFile.ObjectType.GATE, 1, 2, 3, 4, "open", "QUEST", "8", visible: false)],
        };
        var placements = new MapPlacements([new(1, "Well.prefab")], [new("well", 1, 2, 3)]);

        var read = MapFile.Read(map.ToBytes(), "town");

        Assert.Equal(map.mMovables, read.mMovables);
        Assert.Equal(map.mTiles[0].tiles, read.mTiles.Single().tiles);
        Assert.Equal(map.mObjects, read.mObjects);
        Assert.Equal(map.mObjectSources, read.mObjectSources);
        // Equivalent compares the placements member by member, without needing an Equals of their
        // own.
        Assert.Equivalent(placements, MapPlacements.Read(placements.ToBytes(), "town"));
    }

    /// <summary>
    /// The product of the sides alone proves nothing: 65536 · 65536 overflows an int to 0, and -1 ·
    /// -1 is 1, just the length of the movables given.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000)]
    [InlineData(65536, 65536)]
    [InlineData(-1, -1)]
    [InlineData(int.MaxValue, 0)]
    public void AClaimedSizeCostsNothing(int width, int height)
    {
        var document = Bare(width, height);
        document["movables"] = new byte[1];
        document["tileLayers"] = new BsonArray();

        AssertRefusedCheaply(FileOf(document.ToBson()));
    }

    [Fact]
    public void AClaimedLengthCostsNothing()
    {
        byte[] bson = new BsonDocument("b", new byte[4]).ToBson();
        // The length of the binary value stands at byte 7, after 4 bytes of document size, 1 of
        // type and 2 of name. It now claims 1 GiB where 4 bytes follow.
        BitConverter.GetBytes(1 << 30).CopyTo(bson, 7);

        AssertRefusedCheaply(FileOf(bson));
    }

    [Fact]
    public void WithoutTilesNoGridIsNeeded()
    {
        var map = MapFile.Read(FileOf(Bare(1000, 1000).ToBson()), "town", withTiles: false);

        Assert.Equal((1000, false), (map.mWidth, map.GetMovableSafely(0, 0)));
    }

    [Fact]
    public void DamageAnywhereGivesAnErrorThatNamesTheMap()
    {
        byte[] whole =
            new MapFile { mWidth = 1, mHeight = 1, mTiles = [new(1, 1)], mObjects = [new("a", 1, "b", 0, 0)] }.ToBytes();
        byte[] bson = Bare(1, 1).ToBson();
        // Takes each shorter beginning of a good file, and then a document with one byte inverted
        // at each place in turn.
        var damaged = Enumerable.Range(0, whole.Length).Select(length => whole[..length])
            .Concat(Enumerable.Range(0, bson.Length).Select(at => FileOf([.. bson[..at], (byte)~bson[at], .. bson[(at + 1)..]])));

        Assert.All(damaged, bytes =>
            Assert.StartsWith("town", Assert.Throws<DataException>(() => MapFile.Read(bytes, "town")).Message));
    }

    static void AssertRefusedCheaply(byte[] file)
    {
        // The first call pays for compiling and static set-up, so that the measured one counts
        // only what the refusal itself allocates.
        Record.Exception(() => MapFile.Read(file, "warm-up"));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<DataException>(() => MapFile.Read(file, "town"));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    static BsonArray Array(params string[] documents) => new(documents.Select(BsonDocument.Parse));

    static BsonDocument Bare(BsonValue width, BsonValue height) =>
        new()
        {
            ["width"] = width, ["height"] = height, ["tileSources"] = Array(), ["objectSources"] = Array(),
            ["objects"] = Array()
        };

    static byte[] FileOf(byte[] bson, int skipped = 0)
    {
        var deflated = new MemoryStream();
        // The stream must be closed before the bytes are taken, because it writes the end of its
        // data only then.
        using (var zlib = new ZLibStream(deflated, CompressionLevel.Fastest))
            zlib.Write(bson);
        // The count of skipped bytes is stored XORed with a constant, and the compressed data
        // stands back to front.
        return [.. "CairnMap_ByOrlowe"u8, 1, 2, 3, 4, .. BitConverter.GetBytes(skipped ^ 0x5E3C71A9), .. new byte[skipped],
            .. deflated.ToArray().Reverse()];
    }
}
