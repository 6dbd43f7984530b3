/*
 * Checks the tile side of the terrain: which tiles are solid, how paths are found, how outlines
 * are traced and how boxes are stopped. Small maps are drawn as rows of '#' for solid and '.' for
 * open, and larger grids come from seeded random mazes. Where it can, a test compares the result
 * with a second, simpler calculation, such as a flood fill or a count of borders. Tiles are 32
 * units wide, and y grows upwards in the world but downwards in the map file.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class TerrainGridTests : TerrainTest
{
    const int Player = Constants.CollisionTag.PLAYER;

    [Fact]
    public void ClientAndServerAgreeOnEveryTileOfEveryMap()
    {
        foreach (var map in ResourceManager.Get().allMaps)
        {
            Terrain.Load(map);
            var land = WorldData.Packaged.LandOf(map.id)!;
            // Goes from -1 up to and including the width and height, so a ring of tiles outside
            // the map is compared too.
            var tiles =
                from x in Enumerable.Range(-1, land.Width + 2) from y in Enumerable.Range(-1, land.Height + 2) select (x, y);

            // One side says solid and the other says standable, so equal answers are the
            // disagreement looked for.
            Assert.DoesNotContain(
                tiles, at => Terrain.IsSolid(at.x, at.y, Player) == land.CanStandAt(Land.SpotOn(new(at.x, at.y))));
        }
    }

    [Fact]
    public void TheFileCountsFromTheTopAndTheWorldFromTheBottom()
    {
        // Asked before a map is loaded: without one, everything is solid.
        Assert.True(Terrain.IsSolid(0, 0, 0));
        Load(["#.", "..", ".."], Thing("HOME", 0, 0));

        // The '#' is in the first row of three, which is y = 2 in the world. HOME lies at the top
        // of the file, so its centre is 3 * 32 - 16 = 80 high, and the spaces around the name are
        // ignored.
        Assert.True(Terrain.IsSolid(0, 2, 0));
        Assert.Equal(new Vector2(16, 80), Terrain.GetObjectPosition(" HOME "));
        // -0.5 must round down to tile -1; cutting off the fraction would give 0 and put the point
        // on the map.
        Assert.Equal(new Vector2Int(-1, 0), Terrain.ConvToTilePos(new(-0.5f, 5)));
        Assert.False(Terrain.IsCollideWith(-0.5f, 5, 0));
        // The box spans x 20 to 40 and y 40 to 70, so it reaches 6 units into the solid tile,
        // which starts at y = 64.
        Assert.True(Terrain.IsCollideWith(new Rect(20, 40, 20, 30), 0));
    }

    /// <summary>
    /// The expected ways pin down the choice among equals, which is no plain "x first": from 0,0
    /// the way starts along x, from 5,5 along y. The start is not part of a path, so standing on
    /// the goal gives an empty one, while a goal off the map gives null.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, 0, "1,0 2,0 3,0")]
    [InlineData(0, 0, 2, 2, "1,0 2,0 2,1 2,2")]
    [InlineData(2, 2, 0, 0, "2,1 2,0 1,0 0,0")]
    [InlineData(5, 5, 7, 7, "5,6 6,6 7,6 7,7")]
    [InlineData(4, 4, 4, 4, "")]
    [InlineData(4, 4, 10, 4, null)]
    public void AmongEquallyShortWaysTheSameIsAlwaysTaken(int x, int y, int toX, int toY, string? expected)
    {
        Load(Open(10, 10));

        Assert.Equal(expected, Spell(Terrain.FindPath(x, y, toX, toY, null)));
    }

    /// <summary>
    /// Column 3 is solid from top to bottom and cuts off everything to its right. The end is pulled
    /// back to a tile on the start's side, and a coordinate of int.MaxValue must neither overflow
    /// nor take forever.
    /// </summary>
    [Theory]
    [InlineData(4, 0, 2, 0)]
    [InlineData(4, 3, 2, 2)]
    [InlineData(int.MaxValue, 0, 2, 0)]
    public void AnEndThatCannotBeReachedIsDrawnTowardsTheStart(int x, int y, int endX, int endY)
    {
        Load(["...#.", "...#.", ".#.#.", "...#."]);
        var end = new PathTile(x, y);

        // The end is passed by reference and rewritten to the tile the path really reaches.
        var path = Terrain.FindPathTowards(new(0, 0), ref end, null);

        Assert.Equal(new PathTile(endX, endY), end);
        Assert.Equal(end, path!.Last!.Value);
    }

    [Fact]
    public void OccupiedTilesAreWalkedAroundButTheGoalIsEntered()
    {
        Load(Open(3, 2));

        // The whole bottom row is occupied, start and goal included; the way leaves it at once and
        // comes back only to enter the goal.
        Assert.Equal("0,1 1,1 2,1 2,0", Spell(Terrain.FindPath(0, 0, 2, 0, (_, y) => y == 0)));
        Assert.False(Terrain2D.CanGoDirectly(Terrain.FindPath(0, 0, 2, 0, (_, y) => y == 0)!));
        Assert.True(Terrain2D.CanGoDirectly(Terrain.FindPath(0, 0, 2, 0, null)!));
        // Column 1 is occupied in both rows, so there is no way round, although the goal itself is
        // free.
        Assert.Null(Terrain.FindPath(0, 0, 2, 0, (x, _) => x == 1));
    }

    [Fact]
    public void PathsThroughMazesAreAsShortAsAFloodFinds()
    {
        // One search serves all the mazes, so anything left over from an earlier run would show as
        // a wrong length.
        var search = new PathSearch();
        foreach (var grid in Mazes(side: 24, solidShare: 0.3))
        {
            Dictionary<PathTile, int> flooded = new() { [new(0, 0)] = 0 };
            for (Queue<PathTile> open = new(flooded.Keys); open.TryDequeue(out var at);)
            {
                PathTile[] around = [new(at.x + 1, at.y), new(at.x - 1, at.y), new(at.x, at.y + 1), new(at.x, at.y - 1)];
                // TryAdd inside the filter marks a tile as seen the moment it is found, so none is
                // queued twice. The flood stays inside because the grid reads as solid beyond its
                // edges.
                foreach (var next in around.Where(next => !grid[next.x, next.y] && flooded.TryAdd(next, flooded[at] + 1)))
                    open.Enqueue(next);
            }

            // The goals lie on the diagonal across from the start. Some are walls or shut off; -1
            // stands for those on both sides.
            foreach (var goal in Enumerable.Range(0, 24).Select(i => new PathTile(i, 23 - i)))
                Assert.Equal(flooded.GetValueOrDefault(goal, -1), search.Find(grid, new(0, 0), goal, null)?.Count ?? -1);
        }
    }

    [Fact]
    public void OutlinesHoldTheCornersOnlyAndTouchingOnesStayApart()
    {
        // Corners are divided by 32 to read as tile corners, and the first one is repeated at the
        // end to close the line. In the second case two open tiles meet at 1,1 and must give two
        // loops, not one that crosses itself.
        Assert.Equal(["1,1 1,2 2,2 2,1 1,1"], Outlines(3, (1, 1)));
        Assert.Equal(["0,0 0,1 1,1 1,0 0,0", "1,1 1,2 2,2 2,1 1,1"], Outlines(2, (0, 0), (1, 1)));

        static IEnumerable<string> Outlines(int side, params (int X, int Y)[] open)
        {
            var grid = new SolidGrid(side, side);
            // A new grid is solid throughout, so just the open tiles are set.
            Array.ForEach(open, at => grid[at.X, at.Y] = false);
            return new OutlineTracer(grid).TraceAll()
                .Select(line => string.Join(' ', line.Select(at => $"{at.X / 32},{at.Y / 32}")));
        }
    }

    [Fact]
    public void EveryBorderOfAMazeIsTracedOnce()
    {
        foreach (var grid in Mazes(side: 12, solidShare: 0.5))
        {
            // Each tile is compared with its left and lower neighbour, which counts a border once.
            // Running to 12, one past the last tile, adds the right and upper edges of the maze.
            int borders = (from x in Enumerable.Range(0, 13)
                           from y in Enumerable.Range(0, 13)
                           select (grid[x, y] != grid[x - 1, y] ? 1 : 0) + (grid[x, y] != grid[x, y - 1] ? 1 : 0)).Sum();

            // The lines are closed, so the distances between successive points add up to the full
            // length: 32 for each border. A missing or doubled stretch changes the sum.
            Assert.Equal(
                borders * 32, new OutlineTracer(grid).TraceAll().Sum(line => line.Zip(line.Skip(1), Vector2.Distance).Sum()));
        }
    }

    [Fact]
    public void NoBoxLeavesAnOpenTileOfTheFieldForASolidOneUnstopped()
    {
        Terrain.Load(Meadow);
        (int X, int Y)[] ways = [(1, 0), (-1, 0), (0, 1), (0, -1)];
        var steps = from x in Enumerable.Range(0, Terrain.width)
                    from y in Enumerable.Range(0, Terrain.height)
                    where !Terrain.IsSolid(x, y, 0)
                    from way in ways
                    let hit =
                        Terrain.BoxCastV2(Terrain.ConvToWorldPos(x, y), new(16), new(way.X, way.Y), 32, LayerMask.None, false)
                    select (x, y, way, IsRight: hit.HasValue == Terrain.IsSolid(x + way.X, y + way.Y, 0));

        Assert.DoesNotContain(steps, step => !step.IsRight);
    }

    [Fact]
    public void ItemTilesBlockByTheirKindUntilTheNextMap()
    {
        StoreTest.LoadTables(("Tiles.xml", """<Tiles><Tile ID="5" /></Tiles>"""));
        Load(["......#"]);

        Terrain.HandleTField(new TField
        {
            housing_data = new()
            {
                layers =
                {
                    Layer(TileType.FLOOR, 0), Layer(TileType.WALL, 1, 2, 99), Layer(TileType.STAIRS, 2, 3, 6),
                    Layer(TileType.OBJECTS, 3), Layer(TileType.LOCKED, 4),
                },
            },
        });

        // Column by column: floor is open, a wall blocks, stairs open the wall at 2 but not the
        // object at 3, a locked tile blocks, 5 has no item, and at 6 the map's own solid tile
        // stays solid despite the stairs. The wall at 99 is off the map and must do no harm.
        Assert.Equal(".#.##.#", string.Concat(Enumerable.Range(0, 7).Select(x => Terrain.IsSolid(x, 0, 0) ? '#' : '.')));
        // The wall starts at x = 32 and the box is 16 wide, so its centre stops at 32 - 8 = 24.
        // BoxCast meets item tiles only when its last argument is true, while BoxCastV2 meets them
        // with false too.
        Assert.Equal(new Vector2(24, 16), Terrain.BoxCastV2(new(16, 16), new(16), Vector2.UnitX, 12, LayerMask.None, false));
        Assert.Null(Terrain.BoxCast(new(16, 16), new(16), Vector2.UnitX, 12, LayerMask.None, false));
        Assert.Equal(new Vector2(24, 16), Terrain.BoxCast(new(16, 16), new(16), Vector2.UnitX, 12, LayerMask.None, true));
        Load(["..."]);
        Assert.Null(Terrain.GetTile(1, 0));
        Assert.Null(Stage.Find("ItemTile"));

        static TFieldLayer Layer(TileType type, params int[] columns)
        {
            var layer = new TFieldLayer { id = (int)type };
            layer.cells.AddRange(columns.Select(x => new TFieldLayerCell { pos_x = x, tile_id = 5 }));
            return layer;
        }
    }

    /// <summary>
    /// Keeps null apart from the empty string: no way at all against no step needed.
    /// </summary>
    static string? Spell(LinkedList<PathTile>? path) =>
        path == null ? null : string.Join(' ', path.Select(at => $"{at.x},{at.y}"));

    /// <summary>
    /// The seeds are fixed, so a failure can be repeated. Cell 0 stays open because the path tests
    /// start there.
    /// </summary>
    static IEnumerable<SolidGrid> Mazes(int side, double solidShare) => Enumerable.Range(0, 60).Select(seed =>
    {
        var random = new Random(seed);
        var grid = new SolidGrid(side, side);
        for (int cell = 0; cell < side * side; cell++)
            grid[cell % side, cell / side] = cell > 0 && random.NextDouble() < solidShare;
        return grid;
    });
}
