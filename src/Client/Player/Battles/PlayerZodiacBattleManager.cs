namespace Orvane;

/// <summary>The state of the zodiac battles, and the way into one.</summary>
public sealed partial class PlayerZodiacBattleManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    public enum BattleState { OPEING, STAND_BY, PLAYING, CLOSING, DAILY_FINISH }

    /// <summary>The range that the picture of a guardian's area has at its own size.</summary>
    public const float defaultDetectableRange = 68;

    public static BattleState battleState { get; set; }

    public static bool IsBattle(BattleState state) => state is BattleState.STAND_BY or BattleState.PLAYING;

    // Not built yet: zodiac battles, so nothing is asked, nothing calls back and nobody leads.
    public void GetZodiacBattleState(Action<GetZodiacBattleState.Result>? callback) { }

    public bool gs_IsWaitRoom => false;

    public void CancelRoomWait() { }

    public void InitWait() { }

    public void GetZodiacBattleInfo() { }

    public bool CheckLeader(int nation, long unitID) => false;

    public static class CaptureState
    {
        public const int NONE = 0, BEGIN = 1, STOP = 2, STOP_GAUGE = 3, SIT = 4, MOVE = 5, END = 6;
    }
}
