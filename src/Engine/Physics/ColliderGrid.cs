using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>Files the active colliders under the square cells that they cover. One that moved is filed anew at the next search.</summary>
sealed class ColliderGrid
{
    const float CellSize = 128;

    /// <summary>What covers more cells than this is kept aside and looked at by every search.</summary>
    const int MostCells = 256;

    readonly Dictionary<(int X, int Y), List<Collider>> cells = [];
    readonly Stack<List<Collider>> spareLists = new();
    readonly List<Collider> vast = [], touched = [], found = [];
    int search;

    public void Touch(Collider collider)
    {
        if (!collider.Entry.IsTouched)
            touched.Add(collider);
        collider.Entry.IsTouched = true;
    }

    /// <summary>The colliders of those layers whose bounds reach the area, each once. The answer holds until the next search.</summary>
    public ReadOnlySpan<Collider> Near(Rect area, LayerMask layers)
    {
        Refile();
        search++;
        found.Clear();
        Gather(vast, area, layers);
        var range = CellRange.Of(area);
        if (range.IsVast)
        {
            foreach (var cell in cells.Values)
                Gather(cell, area, layers);
        }
        else
        {
            for (int i = 0; i < range.Count; i++)
                Gather(cells.GetValueOrDefault(range[i]), area, layers);
        }

        return CollectionsMarshal.AsSpan(found);
    }

    public void Refile()
    {
        foreach (var collider in touched)
        {
            ref var entry = ref collider.Entry;
            entry.IsTouched = false;
            entry.Bounds = collider.IsActive ? collider.Bounds : default;
            var range = collider.IsActive ? CellRange.Of(entry.Bounds) : default;
            if (range == entry.Range)
                continue;
            Remove(collider, entry.Range);
            Add(collider, entry.Range = range);
        }

        touched.Clear();
    }

    void Gather(List<Collider>? colliders, Rect area, LayerMask layers)
    {
        foreach (var collider in CollectionsMarshal.AsSpan(colliders))
        {
            ref var entry = ref collider.Entry;
            if (entry.Search != search && layers.Has(collider.Object.Layer) && entry.Bounds.Grow(Vector2.One).Overlaps(area))
                found.Add(collider);
            entry.Search = search;
        }
    }

    void Add(Collider collider, CellRange range)
    {
        if (range.IsVast)
            vast.Add(collider);
        for (int i = 0; i < range.Count; i++)
        {
            ref var cell = ref CollectionsMarshal.GetValueRefOrAddDefault(cells, range[i], out _);
            (cell ??= spareLists.TryPop(out var spare) ? spare : []).Add(collider);
        }
    }

    void Remove(Collider collider, CellRange range)
    {
        if (range.IsVast)
            vast.Remove(collider);
        for (int i = 0; i < range.Count; i++)
        {
            var cell = cells[range[i]];
            cell.Remove(collider);
            if (cell.Count == 0 && cells.Remove(range[i]))
                spareLists.Push(cell);
        }
    }

    /// <summary>What the grid notes on each collider.</summary>
    internal struct Entry
    {
        public Rect Bounds;
        public CellRange Range;
        public int Search;
        public bool IsTouched;
    }

    internal readonly record struct CellRange(int X, int Y, int Columns, int Rows, bool IsVast = false)
    {
        public int Count => Columns * Rows;

        public (int X, int Y) this[int index] => (X + index % Columns, Y + index / Columns);

        public static CellRange Of(Rect area)
        {
            float x = MathF.Floor(area.X / CellSize), y = MathF.Floor(area.Y / CellSize);
            float columns = MathF.Floor(area.Right / CellSize) - x + 1, rows = MathF.Floor(area.Top / CellSize) - y + 1;
            return columns * rows <= MostCells ? new((int)x, (int)y, (int)columns, (int)rows) : new(0, 0, 0, 0, IsVast: true);
        }
    }
}
