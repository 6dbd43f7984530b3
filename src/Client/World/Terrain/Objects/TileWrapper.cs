namespace Orvane;

/// <summary>One tile that a house is furnished with, and its picture.</summary>
public sealed class TileWrapper
{
    /// <summary>Takes a floor far below all that stands on the rows around it.</summary>
    const int FloorOrderFactor = 10;

    public readonly int posX, posY;

    /// <summary>The middle of the tile.</summary>
    public readonly Vector2 position;

    /// <summary>Null when the id names no tile; then it neither shows nor blocks.</summary>
    public readonly ResourceTile? data;

    SceneObject? renderer;

    public TileWrapper(Terrain2D terrain, int posX, int posY, long tileDataId)
    {
        this.posX = posX;
        this.posY = posY;
        position = terrain.ConvToWorldPos(posX, posY);
        data = ResourceTile.Get(tileDataId);
        if (data != null)
            AttachRenderer(terrain, data);
    }

    public void DetachRenderer()
    {
        renderer?.DestroyNow();
        renderer = null;
    }

    void AttachRenderer(Terrain2D terrain, ResourceTile tile)
    {
        renderer = new SceneObject("ItemTile", terrain.Object) { Position2D = position };
        if (tile.prefab.Get() is { } template)
        {
            template.Create(renderer).LocalPosition = default;
            return;
        }

        int order = (int)position.Y / -3 * (tile.type == TileType.FLOOR ? FloorOrderFactor : 1);
        var picture = renderer.Add(new SpriteRenderer { Sprite = tile.sprite.Get(), SortingOrder = order });
        if (picture.Sprite == null && tile.resSprite.Get() is { } sheet)
            renderer.Add(new AnimatedSprite { resSprite = sheet }).Play("idle", AnimatedSprite.Endless);
    }
}
