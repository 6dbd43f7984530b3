namespace Orvane;

/// <summary>The state of the zodiac battles, and the way into one.</summary>
public sealed partial class PlayerZodiacBattleManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    public enum BattleState { OPEING, STAND_BY, PLAYING, CLOSING, DAILY_FINISH }

    /// <summary>The range that the picture of a guardian's area has at its own size.</summary>
    public const float defaultDetectableRange = 68;

    public static BattleState battleState { get; set; }

    public static bool IsBattle(BattleState state) => state is BattleState.STAND_BY or BattleState.PLAYING;

    // Not built yet: zodiac battles, so nothing is asked and nothing calls back.
    public void GetZodiacBattleState(Action<GetZodiacBattleState.Result>? callback) { }
}
