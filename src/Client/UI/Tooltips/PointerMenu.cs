namespace Orvane;

/// <summary>A menu that hangs from the pointer, and stays wholly inside the window.</summary>
public abstract class PointerMenu : PlacedTip
{
    protected override Vector2 KeepInside(Vector2 corner, Vector2 size, Rect bounds)
    {
        var room = bounds.Grow(new Vector2(-EdgeGap));
        return Vector2.Max(Vector2.Min(corner - size * Vector2.UnitY, room.Max - size), room.Min);
    }
}
