namespace Orvane;

/// <summary>The schedule and the constants of zodiac battles.</summary>
public sealed class GameDataZodiacBattle(GameData loader)
{
    /// <summary>The day's rounds; times are written as hours × 10000 + minutes × 100 + seconds.</summary>
    public readonly IReadOnlyList<(int Start, int End)> BATTLE_TIMES =
        [.. loader.Texts("ZodiacBattleTime").Select(text => text.ToPeriod())];

    public readonly int ZODIAC_BATTLE_LEVEL_LIMIT = loader.GetScalar("ZodiacBattleLevelLimit", 0);
    public readonly int ZODIAC_BATTLE_DETECTABLE_RANGE = loader.GetScalar("ZodiacBattle_Detectable_Range", 0);
    public readonly float[] ZODIAC_BATTLE_DETECTABLE_POSITION = loader.GetFloatArray("ZodiacBattleDetectablePosition");
    public readonly int ZODIAC_BATTLE_ROOM_WAIT_NUMBER_TIME = loader.GetScalar("ZodiacBattleRoomWaitNumberTime", 60);
    public readonly int ZODIAC_BATTLE_ROOM_WAIT_CANCEL_TIME = loader.GetScalar("ZodiacBattleRoomWaitCancelTime", 60);
    public readonly float ZODIAC_BATTLE_STATUE_DISTANCE = loader.GetScalar("ZodiacBattleStatueDistance", 0f);
    public readonly int ZODIAC_UNIT_ENERGY_MAX = loader.GetScalar("ZodiacBattleUnitMoveEnergyMax", 1000);
    public readonly int ZODIAC_UNIT_ENERGY_ADD_VALUE_PER_SEC = loader.GetScalar("ZodiacBattleUnitMoveEnergyAddValuePerSec", 25);

    public static GameDataZodiacBattle? GetInstance() => GameData.TryBuild(table => new GameDataZodiacBattle(table));

    public (int Start, int End) GetBattleTimeByRound(int round) => BATTLE_TIMES.GetSafe(round, (-1, -1));

    public float GetZodiacDetectablePosition(int index) => ZODIAC_BATTLE_DETECTABLE_POSITION.GetSafe(index, 0);
}
