/*
 * Turns a move record into a snapshot that can be played on: Of settles the velocity, which is
 * zero for a unit that is stuck or not running, and IsMoving goes by that velocity alone.
 */
namespace Orvane;

/// <summary>Where another player was at one moment of server time, and how they moved.</summary>
public readonly record struct NetworkState(
    Vector2 pos, Vector2 direction, Vector2 velocity, float moveSpeed, double timestamp, int state)
{
    public bool IsStuck => (state & UnitState.STUCK) != 0;

    public bool IsMoving => velocity != Vector2.Zero;

    public static NetworkState Of(UnitMove2 move)
    {
        var facing = DirectionBits.ToFacing(move.direction);
        bool walks = (move.state & (UnitState.RUNNING | UnitState.STUCK)) == UnitState.RUNNING;
        // Each component loses its fraction: a facing of (1, 1) at speed 100 gives (70, 70), not
        // (70.71, 70.71).
        var velocity = walks ? Vector2.Truncate(facing.Normalized * move.moveSpeed) : Vector2.Zero;
        return new(new(move.posX, move.posY), facing, velocity, move.moveSpeed, move.timestamp, move.state);
    }
}
