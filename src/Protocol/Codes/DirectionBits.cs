using System.Numerics;

namespace Orvane.Wire;

/// <summary>The bits of <see cref="UnitMove2.direction"/>, to and from a facing with y up.</summary>
public static class DirectionBits
{
    const int Right = 1, Left = 2, Up = 4, Down = 8;

    public static int Of(Vector2 facing) =>
        (facing.X > 0 ? Right : facing.X < 0 ? Left : 0) | (facing.Y > 0 ? Up : facing.Y < 0 ? Down : 0);

    /// <summary>-1, 0 or 1 on each axis. Of two opposite bits, right and up hold.</summary>
    public static Vector2 ToFacing(int bits) => new(Axis(bits, Right, Left), Axis(bits, Up, Down));

    static int Axis(int bits, int forth, int back) => (bits & forth) != 0 ? 1 : (bits & back) != 0 ? -1 : 0;
}
