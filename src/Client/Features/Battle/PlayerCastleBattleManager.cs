namespace Orvane;

/// <summary>The player's part in a castle siege.</summary>
// Not built yet: the siege.
public sealed partial class PlayerCastleBattleManager
{
    public static class CaptureState
    {
        public const int NONE = 0, STOP = 1, DIRECTION = 2, REVERSE = 3, END = 4;
    }
}
