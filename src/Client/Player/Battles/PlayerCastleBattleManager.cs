namespace Orvane;

/// <summary>The schedule of the castle battles, and the way into one.</summary>
public sealed partial class PlayerCastleBattleManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    public enum CastleBattleState { NONE, BID, BID_EXTENDED, READY, BEGIN, BATTLE, END, CLOSED }

    // Not built yet: castle battles.
    public bool gs_isChangeServer => false;

    public void SetChangeServer(bool isChangeServer, int selectedIndex) { }

    public void RequestCastleBattleSchedule() { }

    public void SetCastleBattleState(List<TCastleBattleState> states) { }

    public void RequestCastleOfClan(bool forced) { }

    public void SetPanelTimer() { }

    public static class CaptureState
    {
        public const int NONE = 0, STOP = 1, DIRECTION = 2, REVERSE = 3, END = 4;
    }
}
