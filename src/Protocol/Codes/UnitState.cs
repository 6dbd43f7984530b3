/*
 * Single bits, so several states fit in one int: RUNNING | HIT is 8193. Test with &, as equality
 * fails once another bit is set. No name here has bit 128.
 */
namespace Orvane.Wire;

/// <summary>The bits of <see cref="TUnit.state"/>.</summary>
public static class UnitState
{
    public const int RUNNING = 1;
    public const int CASTING = 2;
    public const int APPLYING = 4;
    public const int HIDE_NAME = 8;
    public const int PERFORMANCING = 16;
    public const int SIT = 32;
    public const int SLEEPING = 64;
    public const int MOVE_AROUND = 256;
    public const int MOVE_IGNORE_UNIT = 512;
    public const int STUCK = 1024;
    public const int ATTACKING = 2048;
    public const int FOLLOWING = 4096;
    public const int HIT = 8192;
    public const int PVP = 16384;
}
