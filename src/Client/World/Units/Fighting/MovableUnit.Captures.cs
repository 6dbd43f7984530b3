/*
 * Draws the gauge over a unit that is being captured; OnFrame calls UpdateCapture, which picks the
 * siege or the zodiac battle by the room's mode. The siege gauge is worked out afresh from the
 * server's clock. The zodiac gauge is a sum held in zodiacUnitMoveEnergy, which grows frame by
 * frame until Clear zeroes it.
 */
namespace Orvane;

// The gauges of a capture in a castle siege or a zodiac battle.
public partial class MovableUnit
{
    public CastleBattleCapture? castleBattleCapture;
    public ZodiacBattleCapture? zodiacBattleCapture;
    public float zodiacUnitMoveEnergy;

    public void UpdateCapture()
    {
        if (zodiacBattleCapture != null && Room.Get()?.mode == Room.Mode.ZODIAC_BATTLE)
            UpdateZodiacBattleCapture();
        else if (castleBattleCapture != null && Room.Get()?.mode == Room.Mode.CASTLE_BATTLE)
            UpdateCastleBattleCapture();
    }

    public void UpdateCastleBattleCapture()
    {
        if (castleBattleCapture is not { unit_id: > 0 } capture)
            return;

        // With time 10, keep_time 4 and 2 elapsed, left is 6: DIRECTION gives (6 - 2) / 10 = 0.4,
        // REVERSE 0.8 and STOP 0.6. A time of zero shows 1 instead of dividing by it.
        double elapsed = ServerNow - capture.started_at, left = capture.time - capture.keep_time;
        ShowCaptureGauge(capture.time == 0 ? 1 : (float)(capture.state switch
        {
            PlayerCastleBattleManager.CaptureState.DIRECTION => (left - elapsed) / capture.time,
            PlayerCastleBattleManager.CaptureState.REVERSE => (left + elapsed) / capture.time,
            PlayerCastleBattleManager.CaptureState.STOP => left / capture.time,
            _ => 1,
        }));
    }

    public void UpdateZodiacBattleCapture()
    {
        if (zodiacBattleCapture is not { unit_id: > 0 } capture || _tunit?.type == UnitType.PLAYER
            || GameData.ZODIACBATTLE is not { } rules)
        {
            return;
        }

        if (capture.state != PlayerZodiacBattleManager.CaptureState.STOP)
            zodiacUnitMoveEnergy += Time.Delta * rules.ZODIAC_UNIT_ENERGY_ADD_VALUE_PER_SEC;
        ShowFrameGauge(zodiacUnitMoveEnergy / rules.ZODIAC_UNIT_ENERGY_MAX);
    }
}
