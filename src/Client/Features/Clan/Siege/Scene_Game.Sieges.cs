using static Orvane.Popup_CastleBattle_Notice;

namespace Orvane;

// A siege: the crownstone that is being taken, and the outcome.
public sealed partial class Scene_Game
{
    const float CaptureNoticeSeconds = 2;

    static readonly Color AttackersColor = Utility.ColorHex(0xFF5050), DefendersColor = Utility.ColorHex(0x3B9AFF);

    /// <summary>Until then nobody can reach the other side of a siege, and afterwards the other gate no longer matters.</summary>
    bool HasGateFallen => unitList.Exists(static unit => IsGate(unit) && unit.gs_tunit!.dead);

    /// <summary>The crownstone is an object too, but never dies and cannot be struck.</summary>
    static bool IsGate(MovableUnit unit) => unit.gs_tunit?.type == UnitType.OBJECT;

    [OnPacket]
    void ShowCastleCapture(CastleBattleCapture capture)
    {
        if (GetUnitByID(capture.unit_id) is not { gs_tunit.type: not UnitType.PLAYER } unit)
            return;

        bool areAttackers = capture.captureTeamTag == Constants.TeamTag.RED;
        if (capture.state == PlayerCastleBattleManager.CaptureState.END)
        {
            unit.castleBattleCapture = null;
            unit.HideCaptureGauge();
            if (areAttackers)
                Show(NoticeType.COUNTDOWN, GameData.CASTLEBATTLE.ATTACK_FINISH_TIME, capture.started_at);
            else
                Shell.HideAllPopupByType<Popup_CastleBattle_Notice>();
            return;
        }

        if (unit.castleBattleCapture == null)
        {
            Show(NoticeType.DESTRUCTION, CaptureNoticeSeconds, 0);
            unit.SetCaptureColor(
                areAttackers ? AttackersColor : DefendersColor, areAttackers ? DefendersColor : AttackersColor);
        }
        unit.castleBattleCapture = capture;
    }

    [OnPacket]
    static void ShowSiegeOutcome(CastleBattleRoomResult result)
    {
        PlayerCastleBattleManager.EndPanelTimer();
        Shell.HideAllPopupByType<Popup_CastleBattle_Notice>();
        Popup_CastleBattleRoomResult.Show(result);
    }
}
