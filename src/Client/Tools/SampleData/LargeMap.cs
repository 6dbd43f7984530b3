namespace Orvane;

/// <summary>
/// The starter world with its field grown to 200 × 200 tiles: the field repeated, trees and all, with lanes cut through the woods
/// between the copies. The client takes it by <c>GameContent.Load(LargeMap.OpenPack)</c>, a practice server by
/// <c>new WorldData(LargeMap.Read)</c>.
/// </summary>
public static class LargeMap
{
    public const int ID = 1101, Side = 200;

    const string MapPack = "Maps", MapFileName = "1101.bytes";
    const int Tile = MapFile.TileSize, LaneEvery = 48, LaneWidth = 3;

    static readonly Lazy<byte[]> bytes = new(() => Grow().ToBytes());

    public static IFileSource OpenPack(string name)
    {
        if (name != MapPack)
            return ContentFolders.OpenPackaged(name);
        return new GrownPack(ContentFolders.OpenPackaged(name));
    }

    public static byte[]? Read(string pack, string file) =>
        file == MapFileName ? bytes.Value : Practice.WorldData.ReadPackaged(pack, file);

    static MapFile Grow()
    {
        var field = MapFile.Read(Practice.WorldData.ReadPackaged(MapPack, MapFileName)!, MapFileName);
        var large = new MapFile
        {
            mWidth = Side,
            mHeight = Side,
            mMovables = new bool[Side, Side],
            mTiles = [.. field.mTiles.Select(_ => new MapFile.MapTileLayer(Side, Side))],
            mObjectSources = field.mObjectSources,
            mObjects = [.. field.mObjects!.SelectMany(thing => CopiesOf(thing, field))],
        };
        for (int cell = 0; cell < Side * Side; cell++)
        {
            var (y, x) = Math.DivRem(cell, Side);
            large.mMovables[x, y] = IsLane(x, y) || field.GetMovableSafely(x % field.mWidth, y % field.mHeight);
            for (int layer = 0; layer < field.mTiles.Count; layer++)
                large.mTiles[layer][x, y] = field.mTiles[layer][x % field.mWidth, y % field.mHeight];
        }
        return large;
    }

    /// <summary>Only scenery is repeated: there is still one home, and one of each portal.</summary>
    static IEnumerable<MapFile.MapObject> CopiesOf(MapFile.MapObject thing, MapFile field) =>
        thing.sourceType != MapFile.ObjectType.SPRITE ? [thing] :
            from row in Enumerable.Range(0, Side / field.mHeight + 1)
            from column in Enumerable.Range(0, Side / field.mWidth + 1)
            let copy = thing with { x = thing.x + column * field.mWidth * Tile, y = thing.y + row * field.mHeight * Tile }
            let foot = (X: (copy.x + copy.width / 2) / Tile, Y: (copy.y + copy.height / 2) / Tile)
            where foot.X < Side && foot.Y < Side && !IsLane(foot.X, foot.Y)
            select copy;

    static bool IsLane(int x, int y) => x % LaneEvery < LaneWidth || y % LaneEvery < LaneWidth;

    /// <summary>The packaged maps, read from their file as ever, with the one in another size.</summary>
    sealed class GrownPack(IFileSource packaged) : IFileSource
    {
        public string Name => packaged.Name;

        public IReadOnlyCollection<string> FileNames => packaged.FileNames;

        public bool Contains(string fileName) => packaged.Contains(fileName);

        public byte[]? Read(string fileName) => fileName == MapFileName ? bytes.Value : packaged.Read(fileName);

        public void Dispose() => packaged.Dispose();
    }
}
