namespace Orvane;

/// <summary>The player's part in a zodiac battle.</summary>
public sealed partial class PlayerZodiacBattleManager
{
    // Not built yet: the battle, so nobody leads.
    public bool CheckLeader(int nation, long unitID) => false;

    public static class CaptureState
    {
        public const int NONE = 0, BEGIN = 1, STOP = 2, STOP_GAUGE = 3, SIT = 4, MOVE = 5, END = 6;
    }
}
