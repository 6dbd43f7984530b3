namespace Orvane;

/// <summary>
/// Marks one cell of the own house, and places, removes and puts back tiles there. Its buttons stay in the panel, so that they
/// cover no cell and a row of tiles is one click after another.
/// </summary>
public sealed class Terrain2DCursor : Component, TouchListener
{
    const int NoTile = -1;
    const float GhostOpacity = 0.65f;

    readonly Button btPlace = null!;
    readonly Sprite? frameSprite = null;
    SpriteRenderer? frame, ghost;
    long _beforeTileId = NoTile;

    /// <summary>
    /// The player has brought the chosen tile to this cell. The next one of a row, which lies ready after each, is not meant yet,
    /// and none where something was just removed.
    /// </summary>
    bool isMeant;

    public ResourceTile? gs_selectedTile { get; set; }

    public Vector2Int TilePos { get; private set; }

    public bool IsShown => Object.ActiveSelf;

    static Terrain2D terrain => Scene_Game.Get()!.terrain;

    static bool IsEditing => Scene_Game.Get()?.gs_isEditing == true;

    public void PlaceAtPlayer(ResourceTile? selected)
    {
        if (MyPlayerUnit.Get() is { } me)
            Initialize(me.gs_position, selected);
        isMeant = selected != null;
    }

    public void Initialize(Vector2 worldPos, ResourceTile? selected) => Initialize(terrain.ConvToTilePos(worldPos), selected);

    /// <param name="selected">Null keeps the tile that is chosen.</param>
    public void Initialize(Vector2Int tilePos, ResourceTile? selected)
    {
        if (HousingRule.AreaOf(PlayerHousingManager.Get().gs_fieldLevel) is not { } area)
            return;
        TilePos = new(Math.Clamp(tilePos.X, area.minX, area.maxX), Math.Clamp(tilePos.Y, area.minY, area.maxY));
        _beforeTileId = NoTile;
        gs_selectedTile = selected ?? gs_selectedTile;
        isMeant = gs_selectedTile != null;
        btPlace.SetActive(gs_selectedTile != null);
        this.SetActive(true);
        ShowMark();
    }

    public void Hide()
    {
        this.SetActive(false);
        frame?.SetActive(false);
        ghost?.SetActive(false);
    }

    public void OnPlaceTile() => TryPlace();

    /// <summary>Before saving: places the tile that the player has brought here, if there is one.</summary>
    /// <returns>False where it may not lie, which the player is told.</returns>
    public bool PutDown() => !IsShown || !isMeant || TryPlace();

    bool TryPlace()
    {
        if (!IsEditing || gs_selectedTile is not { } tile)
            return false;
        if (HousingRule.BlocksEntrance(tile.type, TilePos.X, TilePos.Y))
        {
            Shell.ShowCenterLabel("Housing_KeepEntranceFree".L());
            return false;
        }
        Set(tile);
        Initialize(new Vector2Int(TilePos.X + 1, TilePos.Y), tile);
        isMeant = false;
        return true;
    }

    /// <summary>Puts back what was just removed here; otherwise removes.</summary>
    public void OnRevertTile()
    {
        if (!IsEditing)
            return;
        if (ResourceTile.Get(_beforeTileId) is { } before)
        {
            Set(before);
            _beforeTileId = NoTile;
        }
        else
        {
            OnDeleteTile();
        }
    }

    public void OnReleaseSelected()
    {
        if (!IsEditing)
            return;
        gs_selectedTile = null;
        Hide();
    }

    public void OnDeleteTile()
    {
        isMeant = false;
        if (!IsEditing || terrain.GetTile(TilePos.X, TilePos.Y) is not { } tile)
            return;
        _beforeTileId = tile.id;
        terrain.EraseTile(TilePos.X, TilePos.Y);
        Shell.PlayClick();
    }

    public bool OnTouchClick(int touchID, Vector2 pt)
    {
        var at = terrain.TileUnder(pt);
        if (gs_selectedTile != null || !IsEditing || Input.Current.Touches.Length > 1 || !terrain.IsInGrid(at.X, at.Y))
            return false;
        Initialize(at, null);
        return true;
    }

    static SpriteRenderer NewMark(string name, int order) =>
        new SceneObject(name, terrain.Object)
            .Add(new SpriteRenderer { SortingLayer = SortingLayer.Terrain_Top, SortingOrder = order });

    void Set(ResourceTile tile)
    {
        terrain.SetDynamicTile((int)tile.type, TilePos.X, TilePos.Y, tile.id);
        Shell.PlayClick();
    }

    void ShowMark()
    {
        var middle = terrain.ConvToWorldPos(TilePos);
        frame ??= NewMark("TileCursor", 1);
        frame.Sprite = frameSprite;
        frame.Object.Position2D = middle;
        frame.SetActive(true);

        ghost ??= NewMark("TileGhost", 0);
        ghost.Color = Color.White with { A = GhostOpacity };
        ghost.Sprite = gs_selectedTile?.sprite.Get();
        ghost.SetActive(ghost.Sprite != null);
        if (ghost.Sprite is { } sprite)
            ghost.Object.Position2D = middle + ItemTileRenderer.OffsetOf(sprite);
    }
}
