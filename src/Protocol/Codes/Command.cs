/*
 * Numbers to compare, not bits to combine: CASTING | APPLYING would give 3, which is ADD_STATE.
 */
namespace Orvane.Wire;

/// <summary>The values of <see cref="UnitMove2.command"/>.</summary>
public static class Command
{
    public const int NONE = 0;
    public const int CASTING = 1;
    public const int APPLYING = 2;
    public const int ADD_STATE = 3;
    public const int REMOVE_STATE = 4;
    public const int SYNC_STATE = 4;
}
