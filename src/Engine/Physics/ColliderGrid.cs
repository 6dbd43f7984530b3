using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>
/// Files the active colliders under the square cells that they cover. One that moved is filed again at the next search.
/// </summary>
sealed class ColliderGrid
{
    const float CellSize = 128;

    /// <summary>What covers more cells than this is kept aside and looked at by every search.</summary>
    const int MaxCells = 256;

    const int NoLink = 0;

    /// <summary>The first link of each cell's chain.</summary>
    readonly Dictionary<(int X, int Y), int> cells = new(capacity: 1024);

    /// <summary>
    /// All cells share these, so a crowd that gathers in a new place needs no new room. The first one is unused.
    /// </summary>
    readonly List<(Collider? Collider, int Next)> links = new(capacity: 2048) { default };

    readonly List<Collider> vast = [], touched = new(capacity: 256), found = new(capacity: 256);
    int search, firstSpare;

    public void Touch(Collider collider)
    {
        if (!collider.Entry.IsTouched)
            touched.Add(collider);
        collider.Entry.IsTouched = true;
    }

    /// <summary>
    /// The colliders of those layers whose bounds reach the area, each once. The answer holds until the next search.
    /// </summary>
    public ReadOnlySpan<Collider> Near(Rect area, LayerMask layers)
    {
        Reindex();
        search++;
        found.Clear();
        foreach (var collider in vast)
            Consider(collider, area, layers);
        var range = CellRange.Of(area);
        if (range.IsVast)
        {
            foreach (int first in cells.Values)
                Gather(first, area, layers);
        }
        else
        {
            for (int i = 0; i < range.Count; i++)
                Gather(cells.GetValueOrDefault(range[i]), area, layers);
        }

        return CollectionsMarshal.AsSpan(found);
    }

    public void Reindex()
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
            Add(collider, range);
            entry.Range = range;
        }

        touched.Clear();
    }

    void Gather(int first, Rect area, LayerMask layers)
    {
        for (int link = first; link != NoLink; link = links[link].Next)
            Consider(links[link].Collider!, area, layers);
    }

    void Consider(Collider collider, Rect area, LayerMask layers)
    {
        ref var entry = ref collider.Entry;
        if (entry.Search != search && layers.Has(collider.Object.Layer) && entry.Bounds.Grow(Vector2.One).Overlaps(area))
            found.Add(collider);
        entry.Search = search;
    }

    void Add(Collider collider, CellRange range)
    {
        if (range.IsVast)
            vast.Add(collider);
        for (int i = 0; i < range.Count; i++)
        {
            if (firstSpare == NoLink)
            {
                firstSpare = links.Count;
                links.Add(default);
            }
            int link = firstSpare;
            firstSpare = links[link].Next;
            links[link] = (collider, NoLink);
            LinkTo(null, range[i]) = link;
        }
    }

    void Remove(Collider collider, CellRange range)
    {
        if (range.IsVast)
            vast.Remove(collider);
        for (int i = 0; i < range.Count; i++)
        {
            ref int pointer = ref LinkTo(collider, range[i]);
            int link = pointer;
            pointer = links[link].Next;
            links[link] = (null, firstSpare);
            firstSpare = link;
            if (cells[range[i]] == NoLink)
                cells.Remove(range[i]);
        }
    }

    /// <summary>What points at the collider in a cell's chain; for none, the chain's end.</summary>
    ref int LinkTo(Collider? collider, (int X, int Y) cell)
    {
        ref int pointer = ref CollectionsMarshal.GetValueRefOrAddDefault(cells, cell, out _);
        while (pointer != NoLink && links[pointer].Collider != collider)
            pointer = ref CollectionsMarshal.AsSpan(links)[pointer].Next;
        return ref pointer;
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
            return columns * rows <= MaxCells ? new((int)x, (int)y, (int)columns, (int)rows) : new(0, 0, 0, 0, IsVast: true);
        }
    }
}
