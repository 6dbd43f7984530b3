using System.Runtime.InteropServices;

namespace Orvane;

// The lines that stop bodies at solid tiles, and casts against them.
public sealed partial class Terrain2D
{
    public static readonly Layer SolidLayer = Layer.Named("Terrain");
    public static readonly Layer TriggerLayer = Layer.Named("Terrain_Trigger");

    /// <summary>
    /// A cast tests every edge of a collider that it comes near, so the outline of a whole wood is cut into lengths.
    /// </summary>
    const int EdgesInCollider = 12;

    public List<Component> _colliders => _mapData?._colliders ?? [];

    /// <summary>
    /// Where a box on its way meets a collider of the terrain or of the given layers; or else, among item tiles, the place to
    /// which its middle has to go back. Null when the way is free.
    /// </summary>
    /// <param name="withObjectCollider">Test the tiles at the end of the way in any field, not in furnished ones alone.</param>
    public Vector2? BoxCastV2(Vector2 origin, Vector2 size, Vector2 dir, float dist, LayerMask layerMask, bool withObjectCollider)
    {
        if (Physics.BoxCast(origin, size, dir, dist, layerMask | SolidLayer) is { } hit)
            return hit.Point;
        if (itemTiles == null && !withObjectCollider)
            return null;

        var end = Engine.Rect.Around(origin + dir * dist, size);
        return (dir.X != 0 ? PushOutOfTiles(end, Vector2.UnitX) : null)
            ?? (dir.Y != 0 ? PushOutOfTiles(end, Vector2.UnitY) : null);
    }

    /// <summary>The older way: it asks no furnished field, and the box goes back before each tile that it lies on.</summary>
    [Unused]
    public Vector2? BoxCast(Vector2 origin, Vector2 size, Vector2 dir, float dist, LayerMask layerMask, bool withObjectCollider)
    {
        if (Physics.BoxCast(origin, size, dir, dist, layerMask | SolidLayer) is { } hit)
            return hit.Point;
        if (!withObjectCollider)
            return null;

        var end = Engine.Rect.Around(origin + dir * dist, size);
        return (dir.X != 0 ? PushOutOfTiles(end, Vector2.UnitX, goesOn: true) : null)
            ?? (dir.Y != 0 ? PushOutOfTiles(end, Vector2.UnitY, goesOn: true) : null);
    }

    /// <param name="goesOn">Look at the other tiles too, with the box where the last one has put it.</param>
    Vector2? PushOutOfTiles(Rect box, Vector2 axis, bool goesOn = false)
    {
        var first = ConvToTilePos(box.Min);
        var last = ConvToTilePos(box.Max);
        Vector2? moved = null;

        // One ring of tiles around the map is enough to be turned back by, however wild the box.
        for (int x = Math.Max(first.X, -1); x <= Math.Min(last.X, width); x++)
        {
            for (int y = Math.Max(first.Y, -1); y <= Math.Min(last.Y, height); y++)
            {
                var tile = new Rect(x * TileSize, y * TileSize, TileSize, TileSize);
                if (!grid[x, y] || !tile.Overlaps(box))
                    continue;
                float low = Vector2.Dot(box.Min, axis), high = Vector2.Dot(box.Max, axis);
                float tileLow = Vector2.Dot(tile.Min, axis), tileHigh = tileLow + TileSize;
                if (high < tileHigh)
                    moved = box.Center - axis * (high - tileLow);
                else if (low > tileLow)
                    moved = box.Center + axis * (tileHigh - low);
                else
                    continue;
                if (!goesOn)
                    return moved;
                box = Engine.Rect.Around(moved.Value, box.Size);
            }
        }
        return moved;
    }

    void BuildColliders()
    {
        foreach (var outline in new OutlineTracer(grid).TraceAll())
        {
            var holder = new SceneObject("Outline", _mapData!.holder) { Layer = SolidLayer };
            for (int first = 0; first < outline.Count - 1; first += EdgesInCollider)
            {
                var points =
                    CollectionsMarshal.AsSpan(outline).Slice(first, Math.Min(EdgesInCollider + 1, outline.Count - first));
                _colliders.Add(holder.Add(new EdgeCollider { Points = [.. points] }));
            }
        }
    }
}
