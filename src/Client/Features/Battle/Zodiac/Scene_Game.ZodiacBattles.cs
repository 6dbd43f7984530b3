/*
 * Receives the zodiac battle packets and passes each to the popup, panel or unit it concerns. The
 * static handlers serve the popups and menus, while FollowGuardian and FollowLeader change units
 * of this scene, which they look up by id.
 */
using static Orvane.PlayerZodiacBattleManager;

namespace Orvane;

// What the server says about the zodiac battles: to everybody, and to those who fight in one.
public sealed partial class Scene_Game
{
    [OnPacket]
    static void AnnounceZodiacBattle(ZodiacBattleNotify notice)
    {
        Shell.ShowPopup<Popup_ZodiacBattleNotify>().Initialize(notice);
        // This state is shared: Popup_ZodiacBattle reads it for its situation text.
        battleState = (BattleState)notice.state;
        Panel_Menu_Buttons.Get()?.SetBtnZodiacBattleInfo(IsBattle(battleState));
    }

    [OnPacket]
    static void TellZodiacFighters(NotifyZodiacBattleRoom notice) => Popup_ZodiacBattleRoomNotify.Show(notice);

    [OnPacket]
    static void ShowZodiacResult(ZodiacBattleRoomResult result)
    {
        Shell.ShowPopup<Popup_ZodiacBattleRoomResult>().Initialize(result.hometownid);
        Panel_SideMenu.GetStagePanel<Panel_ZodiacBattleBoard>()?.Hide();
    }

    [OnPacket]
    void FollowGuardian(ZodiacBattleCapture capture)
    {
        // Ignores a unit that is not in the scene, has no record or is a player.
        if (GetUnitByID(capture.unit_id) is not { gs_tunit.type: not UnitType.PLAYER } guardian)
            return;
        bool isOver = capture.state == CaptureState.END;
        guardian.zodiacBattleCapture = isOver ? null : capture;
        guardian.zodiacUnitMoveEnergy = isOver ? 0 : capture.move_energy;
        // The end takes the gauge away. A beginning drops the player's target if it is this
        // guardian, and leaves other targets alone.
        if (isOver)
            guardian.HideFrameGauge();
        else if (capture.state == CaptureState.BEGIN && MyPlayerUnitManager.GetPureSelectTarget() == guardian)
            MyUnit?.ClearSelectTarget();
    }

    [OnPacket]
    void FollowLeader(ZodiacBattleLeaderChange change)
    {
        // The leader is stored even when that unit is not in the scene; its UI is set up anew if
        // it is there and is a player.
        MyPlayer.Get()?.zodiacBattle.SetLeaderID(change.nation, change.leader_id);
        if (GetUnitByID(change.leader_id) is { gs_tunit.type: UnitType.PLAYER } leader)
            leader.InitUnitUI();
    }
}
