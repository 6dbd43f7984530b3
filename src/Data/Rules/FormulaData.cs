/*
 * Holds the coefficients of the stat and combat formulas, read from a FormulaDataLoader while the
 * instance is constructed and not changed afterwards. Single numbers are fields with a built-in
 * default; factors by job, stat and level are reached through lookup methods. Reload completes a
 * new instance before it replaces the one in DataSet.Current, so a calculation that needs
 * consistent numbers should fetch INSTANCE once and keep it.
 */
namespace Orvane;

/// <summary>The tuning numbers of the stat and combat formulas.</summary>
public sealed class FormulaData(FormulaDataLoader loader)
{
    /// <summary>
    /// GetFactor returns these in place of null, so that a formula can read the factors without a
    /// check; each factor in them is 0.
    /// </summary>
    public static readonly FactorsByJob EMPTY_JOB_FACTOR = new(Job.NONE);
    public static readonly FactorsByStat EMPTY_STAT_FACTOR = new(Stat.UNKNOWN);

    /// <summary>
    /// The second argument counts only if the file has no Double entry with that key. Keys are
    /// compared with case, so an entry spelled differently leaves the default in force.
    /// </summary>
    public readonly double W_ITEM_FACTOR_1_DIV = loader.GetDouble("wItemFactor1Div", 500);
    public readonly double W_ITEM_FACTOR_2_DIV = loader.GetDouble("wItemFactor2Div", 500);
    public readonly double WEAPON_ITEM_FACTOR_1 = loader.GetDouble("weaponItemFactor1", 0.025);
    public readonly double WEAPON_ITEM_FACTOR_2 = loader.GetDouble("weaponItemFactor2", 0.1);
    public readonly double POW_STAT_BOSS = loader.GetDouble("powStatBoss", 0.00175);
    public readonly double POW_STAT_MON = loader.GetDouble("powStatMon", 0.00175);
    public readonly double POW_STAT_ATTACK = loader.GetDouble("powStatAttack", 0.001);
    public readonly double BASE_CRITICAL_RATIO = loader.GetDouble("baseCriticalRatio", 1.5);
    public readonly double HEAL_INTEGER_BASE_FACTOR = loader.GetDouble("healIntegerBaseFactor", 0.1);
    public readonly double FIX_DEF_IGNORE_FACTOR = loader.GetDouble("fixDefIgnoreFactor", 2.38095238);
    public readonly double GOAL_DEF_RATIO = loader.GetDouble("goalDefRatio", 0.5);
    public readonly double DEF_IGNORE_FOR_PVP = loader.GetDouble("defIgnoreForPVP", 1);
    public readonly double THRESHOLD = loader.GetDouble("threshold", 9);
    public readonly double MOD_AMT = loader.GetDouble("modAmt", 16);
    public readonly double MOD_MAX = loader.GetDouble("modMax", 250);
    public readonly double BUFF_DAMAGE_FACTOR = loader.GetDouble("buffDamageFactor", 0.5);
    public readonly double DOT_TO_BOSS = loader.GetDouble("dotToBoss", 0.00175);
    public readonly double BUFF_HEAL_FACTOR = loader.GetDouble("buffHealFactor", 0.5);
    public readonly double BUFF_HEAL_FACTOR_MP = loader.GetDouble("buffHealFactorMP", 1);
    public readonly double PVP_ITEM_HEAL_HP_FACTOR = loader.GetDouble("pvpItemHealHpFactor", 0.6);
    public readonly double PVP_ITEM_HEAL_MP_FACTOR = loader.GetDouble("pvpItemHealMpFactor", 0.6);
    public readonly double AUTO_HEAL_HP_BASE = loader.GetDouble("autoHealHpBase", 0.025);
    public readonly double AUTO_HEAL_MP_BASE = loader.GetDouble("autoHealMpBase", 0.05);

    readonly IReadOnlyList<double> defPerLv = loader.GetDoubleByLevel("DefPerLv");
    /// <summary>
    /// Position i holds job NOVICE + i, while GetFactor uses the job itself as the index; the two
    /// agree only as long as NOVICE is 0.
    /// </summary>
    readonly FactorsByJob[] factorsByJob = [.. Enumerable.Range(Job.NOVICE, Job.COUNT).Select(loader.GetFactorsByJob)];
    readonly Dictionary<Stat, FactorsByStat> factorsByStat = ForEachStat(loader.GetFactorsByStat);
    /// <summary>
    /// Narrowed to float and split by attack and defence once, so that the getters can hand out the
    /// same map on each call.
    /// </summary>
    readonly Dictionary<Stat, float> combatPowerAttack = ForEachStat(stat => (float)loader.GetFactorsByStat(stat).ATTACK);
    readonly Dictionary<Stat, float> combatPowerDefense = ForEachStat(stat => (float)loader.GetFactorsByStat(stat).DEFENCE);

    /// <summary>The current table; all defaults until the first load.</summary>
    public static FormulaData INSTANCE => DataSet.Current.Formulas;

    /// <summary>Reads the file again. When it is malformed, the table in use stays.</summary>
    public static void Reload() => DataSet.Current.Formulas = new(FormulaDataLoader.Of());

    /// <summary>
    /// Each declared Stat has an entry, if only one of zeros, so the fallback serves just values
    /// outside the enum.
    /// </summary>
    public FactorsByStat GetFactor(Stat stat) => factorsByStat.GetValueOrDefault(stat, EMPTY_STAT_FACTOR);

    public FactorsByJob GetFactor(int job) => Job.IsValid(job) ? factorsByJob[job] : EMPTY_JOB_FACTOR;

    public double GetDefPerLv(int level) => defPerLv.GetClamp(level);

    public IReadOnlyDictionary<Stat, float> GetCombatPowerAttack() => combatPowerAttack;

    public IReadOnlyDictionary<Stat, float> GetCombatPowerDefense() => combatPowerDefense;

    /// <summary>
    /// Two names in Stat with the same value would make ToDictionary throw, because Enum.GetValues
    /// lists that value twice.
    /// </summary>
    static Dictionary<Stat, T> ForEachStat<T>(Func<Stat, T> value) => Enum.GetValues<Stat>().ToDictionary(stat => stat, value);

    public sealed record FactorsByJob(
        int job, double STR = 0, double DEX = 0, double INT = 0,
        double DAMAGE = 0, double HEAL = 0, double NORMAL_RATIO = 0, double DAMAGE_CORRECTION = 0);

    /// <summary>
    /// Three kinds of entry fill this record: one sets TARGET, VAR_A and VAR_B, one ATTACK and
    /// DEFENCE, one HP and MP. What no entry sets stays 0.
    /// </summary>
    public sealed record FactorsByStat(
        Stat stat, double TARGET = 0, double VAR_A = 0, double VAR_B = 0,
        double ATTACK = 0, double DEFENCE = 0, double HP = 0, double MP = 0);
}
