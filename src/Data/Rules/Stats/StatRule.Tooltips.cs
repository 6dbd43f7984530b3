/*
 * Turns entries of a finished stat list into the figures shown for them. CalculateTooltipStat
 * picks a rule for each stat: some appear as stored, some are scaled by a factor, and the rest
 * pass through the curves in Formula, at times with a related stat added. Nothing is written back,
 * so the list must already come from calculate.
 */
using static Orvane.Formats.Stat;

namespace Orvane;

// The numbers that the profile shows for a stat.
public static partial class StatRule
{
    /// <summary>
    /// Starting points for display only. With 20 ADD_MOVE_SPEED and 10 ADD_MOVE_SPEED_PERCENT the
    /// shown speed is (80 + 20) * 1.1 = 110.
    /// </summary>
    const int ShownBaseSpeed = 80, ShownBaseCritical = 150;

    public static float GetStatForTooltip(List<float> stats, Stat stat) => stats[stat.GetValue()];

    /// <summary>What a base stat contributes to HP and MP.</summary>
    public static (double HP, double MP) CalculateTooltipDefaultStat(List<float> stats, int statIndex)
    {
        // An undefined index becomes UNKNOWN, so the lookups below still get a declared stat.
        var stat = StatExtended.OfIdx(statIndex);
        var factors = FormulaData.INSTANCE.GetFactor(stat);
        float value = GetStatForTooltip(stats, stat);
        return (value * factors.HP, value * factors.MP);
    }

    public static float CalculateTooltipStat(TPlayer tplayer, List<float> stats, int statIndex)
    {
        var formulas = FormulaData.INSTANCE;
        var stat = StatExtended.OfIdx(statIndex);
        float value = Of(stat);
        // A stat with neither a case here nor a curve in Formula ends in the last arm and shows 0.
        // Cases that multiply Effect by 0.01 undo its factor of 100, because their curve already
        // yields percentage points.
        return stat switch
        {
            ATTACK_POWER => value + Of(ATTACK_PERCENT) * (float)formulas.POW_STAT_ATTACK * 100 + Of(ADD_ATTACK_PERCENT),
            DEFENSE => Effect(value * (Of(ADD_DEFENSE_PERCENT) * 0.01f + 1)),
            AUTO_HEAL_HP or AUTO_HEAL_MP or ADD_HP or ADD_MP or ADD_WEAPON_ATTACK_PERCENT or ADD_DEFENSE_PERCENT
                or ADD_HP_PERCENT_CLAN or ADD_MP_PERCENT_CLAN or ADD_EXPERIENCE_PERCENT or ADD_GOLD_PERCENT
                or REDUCE_DURABILITY_PERCENT => value,
            DEFENSE_IGNORE => value * (float)formulas.FIX_DEF_IGNORE_FACTOR,
            SKILL_INCREASE => value * 0.1f,
            BOSS_POWER => value * (float)formulas.POW_STAT_BOSS * 100,
            ADD_WEAPON_POWER => value * (Of(ADD_WEAPON_ATTACK_PERCENT) * 0.01f + 1),
            ATTACK_PERCENT => value * (float)formulas.POW_STAT_ATTACK * 100,
            ADD_DAMAGE_PERCENT_NOT_BOSS => value * (float)formulas.POW_STAT_MON * 100,
            ADD_MOVE_SPEED => MoveSpeed(ShownBaseSpeed, stats),
            ADD_HP_PERCENT or ADD_MP_PERCENT or AUTO_HEAL_HP_PERCENT or AUTO_HEAL_MP_PERCENT => Effect(value) * 0.01f,
            DEADLY_PERCENT => Effect(value) + Of(MDEADLY_PERCENT),
            DEADLY => (Effect(value) + Of(MDEADLY_DAMAGE_PERCENT)) * 0.01f + ShownBaseCritical,
            ABSORBE_DAMAGE => Effect(value) + Of(ABSORBE_DAMAGE_PERCENT),
            PLAYER_DAMAGE_DEFENSE => Effect(value) + Of(PLAYER_DAMAGE_DEFENSE_PERCENT),
            ITEM_RECOVER_INCREASE_HP => (Effect(value) + Of(RECOVER_INCREASE_PERCENT)) * 0.01f,
            ITEM_RECOVER_INCREASE_MP => (Effect(value) + Of(RECOVER_INCREASE_MP_PERCENT)) * 0.01f,
            _ => Effect(value),
        };

        float Of(Stat other) => GetStatForTooltip(stats, other);

        // Uses the curve of the requested stat, whatever value is passed in; DEFENSE relies on
        // this to raise its value by a percentage first. A ratio of 0.25 becomes 25. Without a
        // public record the level is 0, at which DEFENSE gives 0.
        float Effect(float raw) => (float)Formula.CalcEtcStatValue(stat, raw, tplayer.@public?.level ?? 0) * 100;
    }
}
