namespace Orvane;

// Draws the ground: a mesh for each layer, with a quad for each tile.
public sealed partial class Terrain2D
{
    const int MAX_LAYERS = 5;
    const int LayerOverUnits = 2;
    const int TicksPerSecond = 5;

    /// <summary>
    /// Tiles built beyond each side of the view. It has to be more than the view may travel between two builds.
    /// </summary>
    const int Margin = 6;

    const float SquaredTravelToRebuild = 5120;

    /// <summary>In pixels of the picture: keeps rounding from fetching a pixel of the next cell.</summary>
    const float Inset = 0.05f;

    static readonly int[] LayerOrders = [-32767, -32766, -32767, -32765, -32764];

    readonly QuadMesh[] layers = new QuadMesh[MAX_LAYERS];
    readonly List<(QuadMesh Mesh, int Quad, MapFile.MapTile Tile)> animatedTiles = [];

    /// <summary>The view that a large map was last built for, on whole tiles.</summary>
    Rect? builtView;

    long lastTick;
    int lastAniIndex;

    /// <summary>Once set, a large map is built around this in place of the camera's view.</summary>
    public Rect? cameraBounds { get; set; }

    /// <summary>Whether any tiles move.</summary>
    public bool IsUseAutoTile => animatedTiles.Count > 0;

    public void ForceRefresh() => builtView = null;

    protected override void OnLateFrame()
    {
        // A camera calls when it has found its place, so that no jump of it shows bare ground for a frame.
        if (!followCamera.Exists())
            DrawTiles();
    }

    void CreateLayers()
    {
        for (int i = 0; i < MAX_LAYERS; i++)
        {
            layers[i] = new SceneObject($"Layer{i}", Object).Add(new QuadMesh
            {
                SortingLayer = i == LayerOverUnits ? SortingLayer.Terrain_Top : SortingLayer.Default,
                SortingOrder = LayerOrders[i],
            });
        }
    }

    [OnEvent(GameEventType.SETTINGS_CHANGED)]
    void RebuildTiles()
    {
        _mapData?.isCompleteSetTiles = false;
        ForceRefresh();
        DrawTiles();
    }

    void DrawTiles()
    {
        if (_mapData == null)
            return;

        if (_mapData.tileDrawType == MapData.TILE_DRAW.CAMERA)
            UpdateTiles();
        else if (!_mapData.isCompleteSetTiles)
            SetTiles(0, width, 0, height);

        DrawItemTiles();
        long tick = (long)(Time.Now * TicksPerSecond);
        if (tick == lastTick)
            return;
        lastTick = tick;
        lastAniIndex = (lastAniIndex + 1) % int.MaxValue;
        foreach (var (mesh, quad, tile) in animatedTiles)
            mesh.SetUV(quad, UVOf(tile.aioTileID + lastAniIndex % tile.aniCount));
    }

    void UpdateTiles()
    {
        var view = cameraBounds ?? followCamera.OrNull()?.Camera.ViewRect ?? default;
        var corner = ConvToTilePos(view.Min);
        var size = ConvToTilePos(view.Size);
        var snapped = new Rect(corner.X * TileSize, corner.Y * TileSize, size.X * TileSize, size.Y * TileSize);
        if (builtView is { } built && built.Size == snapped.Size
            && Vector2.DistanceSquared(built.Min, snapped.Min) < SquaredTravelToRebuild)
            return;

        builtView = snapped;
        SetTiles(corner.X - Margin, corner.X + size.X + Margin, corner.Y - Margin, corner.Y + size.Y + Margin);
    }

    /// <summary>The ends are left out.</summary>
    void SetTiles(int startX, int endX, int startY, int endY)
    {
        var map = _mapData!;
        bool animates = GameSettingsWithPlayer.Get().environment;
        animatedTiles.Clear();
        for (int layer = 0; layer < MAX_LAYERS; layer++)
        {
            var mesh = layers[layer];
            mesh.Clear();
            mesh.Texture = map.mTileSource;
            for (int y = Math.Max(startY, 0); layer < map.mTiles.Count && y < Math.Min(endY, height); y++)
            {
                for (int x = Math.Max(startX, 0); x < Math.Min(endX, width); x++)
                    AddTile(mesh, x, y, map.mTiles[layer][x, height - 1 - y], animates);
            }
        }
        map.isCompleteSetTiles = true;
    }

    void AddTile(QuadMesh mesh, int x, int y, MapFile.MapTile tile, bool animates)
    {
        if (tile.aioTileID < 0)
            return;

        bool moves = animates && tile.aniCount > 1;
        int cell = tile.aioTileID + (moves ? lastAniIndex % tile.aniCount : 0);
        int quad = mesh.Add(new Rect(x * TileSize, y * TileSize, TileSize, TileSize), UVOf(cell));
        if (moves)
            animatedTiles.Add((mesh, quad, tile));
    }

    /// <summary>Cells count row by row from the picture's top left.</summary>
    Rect UVOf(int cell)
    {
        var (row, column) = Math.DivRem(cell, _mapData!.mAIOTileXCount);
        var picture = _mapData.mTileSource!.Size;
        var corner = new Vector2(column * TileSize, picture.Y - (row + 1) * TileSize);
        return new Rect((corner + new Vector2(Inset)) / picture, new Vector2(TileSize - 2 * Inset) / picture);
    }
}
