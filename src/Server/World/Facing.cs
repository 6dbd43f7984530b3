namespace Orvane.Practice;

/// <summary>The four directions, as vectors and as the bits of a move.</summary>
static class Facing
{
    public const int AllBits = Right | Left | Up | Down;

    const int Right = 1, Left = 2, Up = 4, Down = 8;

    public static readonly Vector2[] All = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    public static Vector2 FromBits(int bits) =>
        new((bits & Right) != 0 ? 1 : (bits & Left) != 0 ? -1 : 0, (bits & Up) != 0 ? 1 : (bits & Down) != 0 ? -1 : 0);

    public static int ToBits(Vector2 facing) =>
        (facing.X > 0 ? Right : facing.X < 0 ? Left : 0) | (facing.Y > 0 ? Up : facing.Y < 0 ? Down : 0);

    /// <summary>The one of the four that is nearest to the offset.</summary>
    public static Vector2 Along(Vector2 offset) =>
        Math.Abs(offset.X) > Math.Abs(offset.Y) ? new(Math.Sign(offset.X), 0) : new(0, offset.Y > 0 ? 1 : -1);
}
