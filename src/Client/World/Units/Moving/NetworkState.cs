namespace Orvane;

/// <summary>Where another player was at one moment of server time, and how they moved.</summary>
public readonly record struct NetworkState(
    Vector2 pos, Vector2 direction, Vector2 velocity, float moveSpeed, double timestamp, int state)
{
    const int Right = 1, Left = 2, Up = 4, Down = 8;

    public bool IsStuck => (state & UnitState.STUCK) != 0;

    public bool IsMoving => velocity != Vector2.Zero;

    public static NetworkState Of(UnitMove2 move)
    {
        var facing = new Vector2(Axis(move.direction, Right, Left), Axis(move.direction, Up, Down));
        bool walks = (move.state & (UnitState.RUNNING | UnitState.STUCK)) == UnitState.RUNNING;
        var velocity = walks ? Vector2.Truncate(facing.Normalized * move.moveSpeed) : Vector2.Zero;
        return new(new(move.posX, move.posY), facing, velocity, move.moveSpeed, move.timestamp, move.state);
    }

    /// <summary>A facing as the wire has it.</summary>
    public static int BitsOf(Vector2 facing) =>
        (facing.X > 0 ? Right : facing.X < 0 ? Left : 0) | (facing.Y > 0 ? Up : facing.Y < 0 ? Down : 0);

    static int Axis(int bits, int forth, int back) => (bits & forth) != 0 ? 1 : (bits & back) != 0 ? -1 : 0;
}
