/*
 * Puts a Terrain2D and a CameraManager on the stage for the tests that derive from it, and runs
 * one frame so that both have started. Maps are drawn as rows of text: Make turns them into a
 * MapFile and a matching picture, opens both as a pack held in memory and returns the ResourceMap
 * that names it, which Load hands to the terrain. Follow gives the camera a new target and runs a
 * frame so that the camera can react before the test looks.
 */
namespace Orvane.Tests;

/// <summary>A terrain under the game's cameras, for the starter world's maps and for maps that a test draws.</summary>
public abstract class TerrainTest : ScreenTest
{
    /// <summary>
    /// Raised before use and taken for both the id and the name, so the first map is 1 and "test1".
    /// A test that makes two maps thus opens two packs whose names don't clash.
    /// </summary>
    int mapsMade;

    protected TerrainTest()
    {
        Terrain = Template.Of<Terrain2D>().Create<Terrain2D>();
        Cameras = Template.Of<CameraManager>().Create<CameraManager>();
        Follower.zoom = 1;
        Frames(1);
    }

    protected Terrain2D Terrain { get; }

    protected CameraManager Cameras { get; }

    protected FollowCamera Follower => Cameras.followCamera;

    protected static string[] Open(int width, int height) => [.. Enumerable.Repeat(new string('.', width), height)];

    protected static MapFile.MapObject Thing(string name, int x, int y, float tilesWide = 1) =>
        new(name, 0, MapFile.ObjectType.GATE, x, y, tilesWide);

    /// <summary>
    /// Rows from the top: '#' is solid, '~' has four frames from cell 1, ' ' has no picture. The ground is red.
    /// </summary>
    protected void Load(string[] rows, params MapFile.MapObject[] objects) => Terrain.Load(Make(rows, objects));

    protected ResourceMap Make(string[] rows, MapFile.MapObject[] objects, int sheetWidth = 96)
    {
        // The first row sets the width, so there must be at least one row and no later row may be
        // shorter.
        int width = rows[0].Length;
        int height = rows.Length;
        string name = $"test{++mapsMade}";
        var file = new MapFile
        {
            mWidth = width,
            mHeight = height,
            mMovables = new bool[width, height],
            mTiles = [new(width, height)],
            mObjectSources = [new(0, "place", MapFile.ObjectType.GATE)],
            mObjects = objects,
        };
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                // The file is indexed by column and then row, the drawing by row and then column.
                // A space can be walked on, since '#' alone is solid.
                file.mMovables[x, y] = rows[y][x] != '#';
                file.mTiles[0][x, y] = rows[y][x] switch { '~' => new(1, 4), ' ' => MapFile.MapTile.Empty, _ => new(0) };
            }
        }

        // The sheet is 64 pixels high and cells are 32 wide and high, so a width of 96 gives two
        // rows of three cells. Pixel (40, 33) is in row 1, column 1, which is cell 1 * 3 + 1 = 4.
        uint[] pixels =
            [.. Enumerable.Range(0, sheetWidth * 64)
                .Select(i => ColorOfCell(i / sheetWidth / 32 * 3 + i % sheetWidth / 32).Packed)];
        Assets.Open(Pack.InMemory(name, new Dictionary<string, byte[]>
        {
            [name + ".bytes"] = file.ToBytes(),
            [name + ".png"] = new Texture(sheetWidth, 64, pixels).EncodePng(),
        }));
        return new ResourceMap(mapsMade, name);
    }

    /// <summary>
    /// Green tells the cells apart: cell 4 has 200 and cell 5 has 250. A cell 6 would need 300,
    /// more than a byte holds.
    /// </summary>
    protected static Color ColorOfCell(int cell) => Color.FromBytes(255, cell * 50, 0);

    protected SceneObject Follow(float x, float y)
    {
        Follower.target = new SceneObject { Position2D = new(x, y) };
        Frames(1);
        return Follower.target;
    }
}
