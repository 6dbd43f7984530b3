namespace Orvane;

/// <summary>Walks the borders between solid and open tiles, the solid side on its left hand, and notes their corners.</summary>
public sealed class OutlineTracer(SolidGrid grid)
{
    /// <summary>The two vertices at which solid tiles meet corner to corner, and two outlines touch.</summary>
    const int FallingSaddle = 6, RisingSaddle = 9;

    /// <summary>For each vertex, a bit for each direction in which it was left.</summary>
    readonly byte[,] walked = new byte[grid.Width + 1, grid.Height + 1];

    enum GHDirection { Up, Down, Left, Right }

    /// <summary>Closed lines through the corners of tiles, in world units.</summary>
    public List<List<Vector2>> TraceAll()
    {
        List<List<Vector2>> outlines = [];
        for (int y = 0; y <= grid.Height; y++)
        {
            for (int x = 0; x <= grid.Width; x++)
            {
                // An outline's lowest vertex may be one that another has passed already.
                int context = GetContextOfVertex(x, y);
                if (context is not (0 or 15 or FallingSaddle) && !WasWalked(x, y, Turn(context, GHDirection.Up)))
                    outlines.Add(Trace(x, y));
                else if (context == FallingSaddle && !WasWalked(x, y, GHDirection.Up))
                    outlines.Add(Trace(x, y, GHDirection.Left));
            }
        }
        return outlines;
    }

    /// <summary>A bit for each solid tile around a vertex: below left, below right, above left, above right.</summary>
    int GetContextOfVertex(int x, int y) =>
        (grid[x - 1, y - 1] ? 1 : 0) | (grid[x, y - 1] ? 2 : 0) | (grid[x - 1, y] ? 4 : 0) | (grid[x, y] ? 8 : 0);

    static GHDirection Turn(int context, GHDirection previous) => context switch
    {
        1 or 3 or 11 => GHDirection.Left,
        2 or 10 or 14 => GHDirection.Down,
        4 or 5 or 7 => GHDirection.Up,
        8 or 12 or 13 => GHDirection.Right,
        FallingSaddle => previous == GHDirection.Left ? GHDirection.Up : GHDirection.Down,
        RisingSaddle => previous == GHDirection.Up ? GHDirection.Right : GHDirection.Left,
        _ => throw new InvalidOperationException("Tile map component encountered an invalid vertex when generating a collider."),
    };

    bool WasWalked(int x, int y, GHDirection direction) => (walked[x, y] >> (int)direction & 1) != 0;

    List<Vector2> Trace(int x, int y, GHDirection previous = GHDirection.Up)
    {
        List<Vector2> points = [];
        while (true)
        {
            var direction = Turn(GetContextOfVertex(x, y), previous);
            if (WasWalked(x, y, direction))
                break;
            if (direction != previous || points.Count == 0)
                points.Add(new Vector2(x, y) * Terrain2D.TileSize);
            walked[x, y] |= (byte)(1 << (int)direction);
            x += direction == GHDirection.Right ? 1 : direction == GHDirection.Left ? -1 : 0;
            y += direction == GHDirection.Up ? 1 : direction == GHDirection.Down ? -1 : 0;
            previous = direction;
        }
        points.Add(points[0]);
        return points;
    }
}
