namespace Orvane;

// The tiles that a house is furnished with: placing, erasing and saving them, and drawing those near the view.
public sealed partial class Terrain2D
{
    /// <summary>Cells beyond the view whose pictures may reach into it.</summary>
    const int ItemMargin = 2, TallestItem = 4;

    const int NoTile = -1;

    readonly List<TileWrapper> _visibleItemTiles = [];
    readonly Dictionary<ResourceTile, Stack<ItemTileRenderer>> tilePool = [];
    (Vector2Int First, Vector2Int Last)? drawnItemCells;

    /// <summary>By the number of their <see cref="TileType"/>; null in a field that has no layout.</summary>
    public Dictionary<int, Dictionary<Vector2Int, TileWrapper>>? itemTiles { get; private set; }

    /// <summary>A tile was placed or erased since the layout was applied or saved.</summary>
    public bool HasEdits { get; set; }

    public void InitTFieldData(TFieldData tfieldData)
    {
        PopAllItemTiles();
        itemTiles = [];
        HasEdits = false;
        tfieldData.layers.ForEach(AddLayer);
        ResetGrid();
    }

    /// <summary>Takes the locks of a layout, and leaves what was placed as it is.</summary>
    public void TakeLocks(TFieldData tfieldData)
    {
        PopAllItemTiles();
        itemTiles?.GetValueOrDefault((int)TileType.LOCKED)?.Clear();
        tfieldData.layers.FindAll(static layer => layer.id == (int)TileType.LOCKED).ForEach(AddLayer);
        ResetGrid();
    }

    public TFieldData ParseTFieldData()
    {
        var layout = new TFieldData();
        foreach (var (id, tiles) in itemTiles ?? [])
        {
            var layer = new TFieldLayer { id = id };
            layer.cells.AddRange(tiles.Values.Where(static tile => tile.data?.id > 0)
                .Select(static tile => new TFieldLayerCell { pos_x = tile.posX, pos_y = tile.posY, tile_id = tile.data!.id }));
            layout.layers.Add(layer);
        }
        return layout;
    }

    /// <summary>Sets a cell of one layer; an id that names no tile empties it. False when there was nothing to do.</summary>
    public bool SetDynamicTile(int layerId, int x, int y, long tileDataId)
    {
        if (itemTiles == null || !IsInGrid(x, y))
            return false;
        var tiles = itemTiles.ComputeIfAbsent(layerId, static _ => []);
        var at = new Vector2Int(x, y);
        bool isErased = ResourceTile.Get(tileDataId) == null;
        if (tiles.TryGetValue(at, out var tile))
            tile.Refresh(tileDataId);
        else if (isErased)
            return false;
        else
            tiles[at] = new TileWrapper(this, x, y, tileDataId);
        if (isErased)
            tiles.Remove(at);

        // A wall is drawn otherwise under stairs.
        itemTiles.GetValueOrDefault((int)TileType.WALL)?.GetValueOrDefault(at)?.DetachRenderer();
        grid[x, y] = IsBlocked(x, y);
        drawnItemCells = null;
        HasEdits = true;
        return true;
    }

    /// <summary>Erases the tile that <see cref="GetTile"/> gives.</summary>
    public void EraseTile(int posx, int posy) => SetDynamicTile(LayerAt(posx, posy), posx, posy, NoTile);

    public bool HasTile(TileType type, int x, int y) => TileIn((int)type, x, y) != null;

    /// <summary>The item tile of the first layer that has one there.</summary>
    public ResourceTile? GetTile(int posx, int posy) => TileIn(LayerAt(posx, posy), posx, posy);

    public bool IsInGrid(int x, int y) => (uint)x < width && (uint)y < height;

    public ItemTileRenderer GetItemTileRenderer(TileWrapper itemTile)
    {
        _visibleItemTiles.Add(itemTile);
        if (!tilePool.ComputeIfAbsent(itemTile.data!, static _ => new()).TryPop(out var renderer))
            return new SceneObject("ItemTile", Object).Add(new ItemTileRenderer());
        renderer.SetActive(true);
        return renderer;
    }

    public void ReturnItemTileRenderer(TileWrapper itemTile)
    {
        _visibleItemTiles.RemoveAt(_visibleItemTiles.LastIndexOf(itemTile));
        itemTile.renderer!.SetActive(false);
        tilePool[itemTile.data!].Push(itemTile.renderer);
    }

    public void PopAllItemTiles()
    {
        while (_visibleItemTiles.Count > 0)
            _visibleItemTiles[^1].DetachRenderer();
        drawnItemCells = null;
    }

    ResourceTile? TileIn(int layerId, int x, int y) =>
        itemTiles?.GetValueOrDefault(layerId)?.GetValueOrDefault(new Vector2Int(x, y))?.data;

    int LayerAt(int x, int y) => itemTiles?.Keys.FirstOrDefault(id => TileIn(id, x, y) != null, NoTile) ?? NoTile;

    bool IsBlockedByItem(int x, int y) => itemTiles != null
        && (HasTile(TileType.LOCKED, x, y) || HasTile(TileType.OBJECTS, x, y)
            || (HasTile(TileType.WALL, x, y) && !HasTile(TileType.STAIRS, x, y)));

    void AddLayer(TFieldLayer layer)
    {
        var tiles = (itemTiles ??= []).ComputeIfAbsent(layer.id, static _ => []);
        foreach (var cell in layer.cells.Where(cell => IsInGrid(cell.pos_x, cell.pos_y)))
            tiles[new(cell.pos_x, cell.pos_y)] = new TileWrapper(this, cell.pos_x, cell.pos_y, cell.tile_id);
    }

    void DropItemTiles()
    {
        PopAllItemTiles();
        itemTiles = null;
        foreach (var renderer in tilePool.Values.SelectMany(static free => free))
            renderer.Object.DestroyNow();
        tilePool.Clear();
    }

    void DrawItemTiles()
    {
        if (itemTiles == null)
            return;
        var view = cameraBounds ?? followCamera.OrNull()?.Camera.ViewRect ?? mapBounds;
        var first = ConvToTilePos(view.Min - new Vector2(ItemMargin, TallestItem) * TileSize);
        var last = ConvToTilePos(view.Max + new Vector2(ItemMargin) * TileSize);
        if (drawnItemCells is var (drawnFirst, drawnLast) && drawnFirst == first && drawnLast == last)
            return;
        drawnItemCells = (first, last);

        for (int i = _visibleItemTiles.Count - 1; i >= 0; i--)
        {
            var tile = _visibleItemTiles[i];
            if (!IsNear(tile))
                tile.DetachRenderer();
        }
        foreach (var tiles in itemTiles.Values)
        {
            foreach (var tile in tiles.Values)
            {
                if (IsNear(tile))
                    tile.AttachRenderer();
            }
        }

        bool IsNear(TileWrapper tile) =>
            tile.posX >= first.X && tile.posX <= last.X && tile.posY >= first.Y && tile.posY <= last.Y;
    }
}
