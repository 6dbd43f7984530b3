namespace Orvane;

/// <summary>A wall that blocks some sides and lets the others through. The server opens and closes it.</summary>
public sealed class MapObjectCollider : Component
{
    const int Tile = Terrain2D.TileSize, Half = Tile / 2;

    /// <summary>The bits of <see cref="Constants.CollisionTag"/> that it blocks.</summary>
    public int collideTo = Constants.CollisionTag.PLAYER;

    public int openSwitchID;

    /// <summary>Of the object's collider, when this was added.</summary>
    public Rect bounds { get; private set; }

    /// <summary>Whether it fills enough of the tile to close it.</summary>
    public bool Covers(int x, int y) => !bounds.IsEmpty
        && x >= ((int)bounds.X + Half) / Tile && x <= ((int)bounds.Right - Half) / Tile
        && y >= ((int)bounds.Y + Half) / Tile && y <= ((int)bounds.Top - Half) / Tile;

    protected override void OnCreated() => bounds = Get<Collider>()?.Bounds ?? default;
}
