using System.Runtime.CompilerServices;

namespace Orvane;

/// <summary>
/// A* over four neighbours, without garbage once warm. A step either nears the goal and keeps the estimate of the whole way,
/// or leaves it and adds two: so the open tiles need no heap, only two sets, the best and the rest. Each open tile holds a
/// numbered slot, and the lowest slot among the best goes first, which settles the choice among equally short ways.
/// </summary>
public sealed class PathSearch
{
    const int WordBits = 64, UsualLength = 256;

    readonly LinkedList<PathTile> path = [];
    readonly Stack<LinkedListNode<PathTile>> spareLinks =
        new(Enumerable.Range(0, UsualLength).Select(_ => new LinkedListNode<PathTile>(default)));

    readonly Stack<int> freeSlots = new();
    Node[] nodes = [];
    PathTile[] tileInSlot = [];

    /// <summary>A bit for each slot.</summary>
    ulong[] best = [], rest = [];

    int slotsUsed, searchNumber;

    public LinkedList<PathTile>? Find(SolidGrid grid, PathTile start, PathTile end, Terrain2D.CheckTileOccupied? checker)
    {
        if (grid[start.x, start.y] || grid[end.x, end.y])
            return null;

        Reset(grid.OpenCells.Length);
        nodes[grid.CellOf(start.x, start.y)] = new Node(searchNumber, Steps: 0, Slot: 0, From: start);
        return Search(grid, start, end, checker) ? WalkBack(grid, start, end) : null;
    }

    /// <summary>
    /// Moves an end that cannot be reached towards the start, along the longer axis, until it can. A search that fails has
    /// seen all that can be reached, so one is enough.
    /// </summary>
    public LinkedList<PathTile>? FindTowards(
        SolidGrid grid, PathTile start, ref PathTile end, Terrain2D.CheckTileOccupied? checker)
    {
        if (grid[start.x, start.y])
            return null;

        // From far outside the map the way back would take ages.
        end = new(Math.Clamp(end.x, -1, grid.Width), Math.Clamp(end.y, -1, grid.Height));
        bool isFlooded = false;
        while (true)
        {
            if (!grid[end.x, end.y] && (!isFlooded || end == start || BordersOnReached(grid, end)))
            {
                if (Find(grid, start, end, checker) is { } found)
                    return found;
                isFlooded = true;
            }
            end = StepTowards(start, end);
        }
    }

    static PathTile StepTowards(PathTile start, PathTile end) => Math.Abs(start.x - end.x) > Math.Abs(start.y - end.y)
        ? end with { x = end.x + Math.Sign(start.x - end.x) }
        : end with { y = end.y + Math.Sign(start.y - end.y) };

    // An occupied tile was not reached, but may be the end.
    bool BordersOnReached(SolidGrid grid, PathTile tile)
    {
        int cell = grid.CellOf(tile.x, tile.y);
        return IsReached(cell - 1) || IsReached(cell + 1) || IsReached(cell - grid.Stride) || IsReached(cell + grid.Stride);

        bool IsReached(int other) => nodes[other].Search == searchNumber;
    }

    // One call runs the whole loop, and the first one must be quick too.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    bool Search(SolidGrid grid, PathTile current, PathTile end, Terrain2D.CheckTileOccupied? checker)
    {
        var isOpen = grid.OpenCells;
        int stride = grid.Stride;
        while (current != end)
        {
            int x = current.x;
            int y = current.y;
            int cell = grid.CellOf(current.x, current.y);
            int steps = nodes[cell].Steps + 1;
            if (isOpen[cell - stride])
                Reach(cell - stride, new(x, y - 1), isNearer: end.y < y);
            if (isOpen[cell + stride])
                Reach(cell + stride, new(x, y + 1), isNearer: end.y > y);
            if (isOpen[cell - 1])
                Reach(cell - 1, new(x - 1, y), isNearer: end.x < x);
            if (isOpen[cell + 1])
                Reach(cell + 1, new(x + 1, y), isNearer: end.x > x);
            if (!TryTakeBest(out current))
                return false;

            // A tile that was left behind already has its shortest way, so the count of steps turns it away too.
            [MethodImpl(MethodImplOptions.AggressiveInlining)]
            void Reach(int neighbour, PathTile tile, bool isNearer)
            {
                ref var node = ref nodes[neighbour];
                bool isKnown = node.Search == searchNumber;
                if ((isKnown && node.Steps <= steps) || (checker != null && tile != end && checker(tile.x, tile.y)))
                    return;

                int slot = isKnown ? node.Slot : freeSlots.TryPop(out int free) ? free : slotsUsed++;
                node = new Node(searchNumber, steps, slot, From: new(x, y));
                tileInSlot[slot] = tile;
                rest[slot / WordBits] &= ~(1ul << slot);
                (isNearer ? best : rest)[slot / WordBits] |= 1ul << slot;
            }
        }
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool TryTakeBest(out PathTile tile)
    {
        if (TryTakeLowest(best, out tile))
            return true;
        // Nothing better is left, so the rest are the best now.
        (best, rest) = (rest, best);
        return TryTakeLowest(best, out tile);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    bool TryTakeLowest(ulong[] slots, out PathTile tile)
    {
        for (int word = 0; word * WordBits < slotsUsed; word++)
        {
            if (slots[word] == 0)
                continue;
            int slot = word * WordBits + BitOperations.TrailingZeroCount(slots[word]);
            slots[word] &= ~(1ul << slot);
            freeSlots.Push(slot);
            tile = tileInSlot[slot];
            return true;
        }

        tile = default;
        return false;
    }

    void Reset(int cells)
    {
        if (nodes.Length < cells)
        {
            nodes = new Node[cells];
            tileInSlot = new PathTile[cells];
            best = NewSet();
            rest = NewSet();
        }
        Array.Clear(best);
        Array.Clear(rest);
        freeSlots.Clear();
        slotsUsed = 0;
        searchNumber++;

        ulong[] NewSet() => new ulong[cells / WordBits + 1];
    }

    LinkedList<PathTile> WalkBack(SolidGrid grid, PathTile start, PathTile end)
    {
        while (path.First is { } used)
        {
            path.Remove(used);
            spareLinks.Push(used);
        }

        for (var tile = end; tile != start; tile = nodes[grid.CellOf(tile.x, tile.y)].From)
        {
            var link = spareLinks.TryPop(out var spare) ? spare : new LinkedListNode<PathTile>(tile);
            link.Value = tile;
            path.AddFirst(link);
        }
        return path;
    }

    /// <param name="Search">The search that wrote it. One of an earlier search counts as never reached.</param>
    readonly record struct Node(int Search, int Steps, int Slot, PathTile From);
}
