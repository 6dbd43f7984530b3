namespace Orvane.Practice;

/// <summary>The four directions that a unit can look in.</summary>
static class Facing
{
    public static readonly Vector2[] All = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    /// <summary>The one of the four that is nearest to the offset.</summary>
    public static Vector2 Along(Vector2 offset) =>
        Math.Abs(offset.X) > Math.Abs(offset.Y) ? new(Math.Sign(offset.X), 0) : new(0, offset.Y > 0 ? 1 : -1);
}
