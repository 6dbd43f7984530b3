namespace Orvane;

// What the server's record of a field adds to the map: objects, opened walls, and the tiles that a house is furnished with.
// Not built yet: placing, erasing and saving item tiles, and the cursor for it.
public sealed partial class Terrain2D
{
    /// <summary>By the number of their <see cref="TileType"/>; null in a field that has no layout.</summary>
    public Dictionary<int, Dictionary<Vector2Int, TileWrapper>>? itemTiles { get; private set; }

    public void HandleTField(TField tfield)
    {
        if (tfield.housing_data is { } layout)
            InitTFieldData(layout);

        // The record comes again with every change and every return to a kept map, and its walls must not pile up.
        foreach (var mo in tfield.objects)
        {
            var twin = _mapObjects.Find(go => go.Get<MapObjectRecord>()?.Matches(mo) == true);
            if (twin?.Get<MapObjectRecord>()!.HasFormOf(mo) == true)
                continue;
            RemoveMapObject(twin);
            AddMapObject(mo, null);
        }

        foreach (var entry in tfield.map_object_collide_to)
            GetMapObject(entry.name)?.Get<MapObjectCollider>()?.collideTo = entry.collideTo;

        ForceRefresh();
        MyGameManager.Get().DispatchEvent(GameEventType.TERRAIN_MAP_OBJECT_COLLIDER_UPDATED);
    }

    public void InitTFieldData(TFieldData tfieldData)
    {
        PopAllItemTiles();
        itemTiles = [];
        foreach (var layer in tfieldData.layers)
        {
            var tiles = itemTiles.ComputeIfAbsent(layer.id, static _ => []);
            foreach (var cell in layer.cells.Where(cell => (uint)cell.pos_x < width && (uint)cell.pos_y < height))
            {
                var at = new Vector2Int(cell.pos_x, cell.pos_y);
                tiles.GetValueOrDefault(at)?.DetachRenderer();
                tiles[at] = new TileWrapper(this, at.X, at.Y, cell.tile_id);
            }
        }
        ResetGrid();
    }

    public bool HasTile(TileType type, int x, int y) =>
        itemTiles?.GetValueOrDefault((int)type)?.GetValueOrDefault(new Vector2Int(x, y))?.data != null;

    /// <summary>The item tile of the first layer that has one there.</summary>
    public ResourceTile? GetTile(int posx, int posy) => itemTiles?.Values
        .Select(tiles => tiles.GetValueOrDefault(new Vector2Int(posx, posy))?.data)
        .FirstOrDefault(data => data != null);

    bool IsBlockedByItem(int x, int y) => itemTiles != null
        && (HasTile(TileType.LOCKED, x, y) || HasTile(TileType.OBJECTS, x, y)
            || (HasTile(TileType.WALL, x, y) && !HasTile(TileType.STAIRS, x, y)));

    void PopAllItemTiles()
    {
        foreach (var tile in itemTiles?.Values.SelectMany(tiles => tiles.Values) ?? [])
            tile.DetachRenderer();
    }
}
