namespace Orvane;

/// <summary>One tile that a house is furnished with. It has a picture only while it is near the view.</summary>
public sealed class TileWrapper(Terrain2D terrain, int posX, int posY, long tileDataId)
{
    public readonly int posX = posX, posY = posY;

    /// <summary>The middle of the tile.</summary>
    public readonly Vector2 position = terrain.ConvToWorldPos(posX, posY);

    /// <summary>Null when the id names no tile; then it neither shows nor blocks.</summary>
    public ResourceTile? data { get; private set; } = ResourceTile.Get(tileDataId);

    public ItemTileRenderer? renderer { get; private set; }

    public void AttachRenderer()
    {
        if (renderer != null || data == null)
            return;
        renderer = terrain.GetItemTileRenderer(this);
        renderer.Initialize(data, position, isClimbed: terrain.HasTile(TileType.STAIRS, posX, posY));
    }

    public void DetachRenderer()
    {
        if (renderer != null)
            terrain.ReturnItemTileRenderer(this);
        renderer = null;
    }

    /// <summary>Becomes another tile, whose picture comes with the next drawing.</summary>
    public void Refresh(long tileDataId)
    {
        DetachRenderer();
        data = ResourceTile.Get(tileDataId);
    }
}
