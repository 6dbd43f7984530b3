using static Orvane.Formats.Stat;

namespace Orvane;

/// <summary>The curves that turn a stat's raw value into its effect. A stat whose factors are missing has none.</summary>
public static class Formula
{
    /// <summary>Starts at 0 and approaches the target as the stat grows.</summary>
    public static double Get_STATIC_EFFECTIVENESS(double target, double varA, double varB, double stat) =>
        Finite(target - Math.Pow((100 - varA) * 0.01, Math.Pow(Math.Max(stat, 0), varB)) * target);

    /// <summary>Is <paramref name="varB"/> when the stat is <paramref name="varA"/> times the level, and approaches 1.</summary>
    public static double Get_LEVEL_EFFECTIVENESS(double varA, double varB, double stat, int level) =>
        varA == 0 ? 0 : Finite(stat / ((varA / varB - varA) * level + stat));

    public static double Get_ABSORE_DAMAGE(double stat) => stat * 0.001;

    public static double Get_DEFENSE_REDUCE_RATIO(double stat, int level) => level < 1
        ? 0
        : Get_LEVEL_EFFECTIVENESS(FormulaData.INSTANCE.GetDefPerLv(level), FormulaData.INSTANCE.GOAL_DEF_RATIO, stat, level);

    public static double CalcEtcStatValue(Stat stat, double statValue, int level)
    {
        var factors = FormulaData.INSTANCE.GetFactor(stat);
        return stat switch
        {
            DEFENSE => Get_DEFENSE_REDUCE_RATIO(statValue, level),
            ADD_HP_PERCENT or ADD_MP_PERCENT or DEADLY or ITEM_RECOVER_INCREASE_HP or ITEM_RECOVER_INCREASE_MP
                or AUTO_HEAL_HP_PERCENT or AUTO_HEAL_MP_PERCENT =>
                Get_STATIC_EFFECTIVENESS(factors.TARGET, factors.VAR_A, factors.VAR_B, statValue),
            DEFENSE_PENETRATION or DEADLY_PERCENT or ABSORBE_DAMAGE or CRITICAL_RESIST or PLAYER_DAMAGE_DEFENSE =>
                Get_LEVEL_EFFECTIVENESS(factors.VAR_A, factors.VAR_B, statValue, level),
            ABSORBE_ATTACK_DAMAGE or ABSORBE_MAGIC_DAMAGE => Get_ABSORE_DAMAGE(statValue),
            _ => 0,
        };
    }

    static double Finite(double value) => double.IsFinite(value) ? value : 0;
}
