/*
 * Builds the stat array of a character in stages and copies the results into the player's record.
 * calculate first adds up what clothes and pets give, then finishes a copy of that without buffs
 * and, if there are any, a second one with them. Finishing adds collections and titles, derives
 * HP, MP, regeneration and attack power, and ends with the combat powers. The stages share one
 * array indexed by Stat and overwrite some of its entries, so their order matters.
 */
using static Orvane.Formats.Stat;

namespace Orvane;

/// <summary>Works out a character's stat list, in which each <see cref="Stat"/> is the index of its value.</summary>
public static partial class StatRule
{
    /// <summary>Summed in this order, since floats round differently in another.</summary>
    static readonly Stat[] CombatPowerTerms =
    [
        STR, DEX, INT, DEFENSE, HP, MP, DEADLY_PERCENT, CRITICAL_RESIST, ITEM_RECOVER_INCREASE_HP, ITEM_RECOVER_INCREASE_MP,
        WEAPON_DAMAGE, ADD_WEAPON_POWER, BOSS_POWER, AUTO_HEAL_HP, AUTO_HEAL_MP, ADD_MOVE_SPEED, ABSORBE_DAMAGE,
        ABSORBE_ATTACK_DAMAGE, ABSORBE_MAGIC_DAMAGE, DEFENSE_IGNORE, SKILL_INCREASE, RECOVER_INCREASE_PERCENT,
        RECOVER_INCREASE_MP_PERCENT, ABSORBE_DAMAGE_PERCENT, PLAYER_DAMAGE_DEFENSE, PLAYER_DAMAGE_DEFENSE_PERCENT,
        DEFENSE_PENETRATION, DEADLY, STRIKE_DIRECT, ADD_DAMAGE_PERCENT_NOT_BOSS, ATTACK_PERCENT, ADD_EXPERIENCE_PERCENT,
        ADD_GOLD_PERCENT, ADD_HP_PERCENT, ADD_MP_PERCENT, AUTO_HEAL_HP_PERCENT, AUTO_HEAL_MP_PERCENT, ADD_MOVE_SPEED_PERCENT,
        ADD_ATTACK_PERCENT, ADD_DAMAGE_PERCENT, ADD_WEAPON_ATTACK_PERCENT, ADD_DEFENSE_PERCENT, MDEADLY_PERCENT,
        MDEADLY_DAMAGE_PERCENT, ADD_HP_PERCENT_CLAN, ADD_MP_PERCENT_CLAN, REDUCE_DURABILITY_PERCENT,
    ];

    public enum InitStat2Type { HP, MP, HP_GEN, MP_GEN, POWER }

    public enum CombatPowerType { TOTAL_ATK, TOTAL_DEF, TOTAL_COMBAT }

    /// <summary>The stats of a character who wears these clothes.</summary>
    public static List<float> calculate(TUnitClothes? clothes, StatSources sources)
    {
        var player = sources.Record;
        var zodiacRewards = SumZodiacRewards(player.@public?.job ?? Job.NOVICE, sources.Zodiacs);
        // Holds only what both passes share. Finish works on copies, so one pass cannot add its
        // bonuses to the other.
        float[] lasting = new float[(int)COUNT];
        initStats1(lasting, player);
        calculateItemStats(lasting, clothes, player);
        calculateAvatarItemStats(lasting, clothes, sources);
        calculatePetStats(lasting, sources.SummonedPets);
        calculateRegisteredPetStats(lasting, sources.RegisteredPets);

        float[] unbuffed = Finish(withBuffs: false);
        // Without buffs both names refer to the same array, and the next line just copies one
        // entry to another within it.
        float[] stats = sources.Buffs.Any() ? Finish(withBuffs: true) : unbuffed;
        // Keeps the power without buffs beside the buffed one; WriteToRecord reads both.
        stats[(int)TOTAL_ATTACK_POWER_ORIGIN] = unbuffed[(int)TOTAL_ATTACK_POWER];
        return [.. stats];

        float[] Finish(bool withBuffs)
        {
            float[] stats = [.. lasting];
            if (withBuffs)
                calculateBuffStats(stats, sources.Buffs);
            calculateCollectionStats(stats, sources);
            calculateTitleStats(stats, sources);
            // Must follow every bonus above, since it reads their sums, and precede the permanent
            // stats, since it assigns HP and MP afresh and would erase them.
            initStats2(stats, player, zodiacRewards);
            calculatePermanentStats(stats, player);
            CalculateCombatPowers(stats, GetWeapon(clothes));
            return stats;
        }
    }

    /// <summary>Puts a stat list, and the figures that follow from it, into the record in which they go over the wire.</summary>
    public static void WriteToRecord(TPlayer player, List<float> stats, IEnumerable<TZodiac>? zodiacs = null)
    {
        var known = player.@public ??= new();
        // The public figure leaves buffs out, while stat_attack below includes them.
        known.totalAttackPower = (int)stats[(int)TOTAL_ATTACK_POWER_ORIGIN];
        var gifts = SumZodiacRewards(known.job, zodiacs ?? []);
        // A new object each time, so the AddRange below fills an empty list instead of appending
        // to the last result. The pure values hold base, permanent and zodiac points only; without
        // the zodiacs argument the last part is 0.
        player.stats = new TPlayerStats
        {
            pure_hp = BaseStat(HP, player) + known.added_hp + getZodiacReward(gifts, ADD_HP),
            pure_mp = BaseStat(MP, player) + known.added_mp + getZodiacReward(gifts, ADD_MP),
        };
        player.stats.stats.AddRange(stats);

        var own = player.@private ??= new();
        own.stat_str = (int)stats[(int)STR];
        own.stat_dex = (int)stats[(int)DEX];
        own.stat_int = (int)stats[(int)INT];
        own.stat_attack = (int)stats[(int)TOTAL_ATTACK_POWER];
    }

    public static float calcCombatPower(float[] stats, TItem? weapon, IReadOnlyDictionary<Stat, float>? factor)
    {
        // Without a factor table the power is 0 rather than an error.
        if (factor == null)
            return 0;

        var (min, max) = GetWeaponDamage(weapon);
        float power = 0;
        // The weapon term ignores the stat entry and takes the middle of the weapon's damage: 10
        // to 20 counts as 15. Stats without a factor add 0.
        foreach (var stat in CombatPowerTerms)
            power += (stat == WEAPON_DAMAGE ? (min + max) * 0.5f : stats[(int)stat]) * factor.GetValueOrDefault(stat);
        return power;
    }

    /// <summary>Nothing for a weapon that is missing or broken.</summary>
    public static (int Min, int Max) GetWeaponDamage(TItem? weapon) => IsUsable(weapon) && weapon.GetData() is { } data
        ? (data.minAttack.Get(weapon.level, data.minGrade), data.maxAttack.Get(weapon.level, data.minGrade))
        : default;

    /// <summary>
    /// Drops the fraction, which the profile's figure keeps.
    /// </summary>
    public static int GetMoveSpeed(int baseSpeed, IReadOnlyList<float> stats) => (int)MoveSpeed(baseSpeed, stats);

    public static float getDefaultStat(Stat stat, long job, int level) => ResourceManager.Get().GetDefaultStat(stat, job, level);

    public static float getZodiacReward(EnumDictionary<Stat, float>? zodiacRewards, Stat stat) =>
        zodiacRewards != null && zodiacRewards.TryGetValue(stat, out float value) ? value : 0;

    public static void calculateZodiacStats(float[] stats, EnumDictionary<Stat, float>? zodiacRewards) =>
        ApplyOptions(stats, zodiacRewards);

    /// <summary>
    /// Adds in place and takes null as no bonus. The array must have at least COUNT entries.
    /// </summary>
    public static void ApplyOptions(float[] stats, EnumDictionary<Stat, float>? options)
    {
        if (options == null)
            return;
        foreach (var (stat, value) in options)
        {
            // COUNT is the length of the array, so it and anything above would fall outside.
            if (stat is >= UNKNOWN and < COUNT)
                stats[(int)stat] += value;
        }
    }

    /// <summary>
    /// The flat bonus is added before the percentage: base 80, bonus 20 and 25 percent give 125.
    /// The floor of 1 holds even when penalties push the result to zero or below.
    /// </summary>
    static float MoveSpeed(int baseSpeed, IReadOnlyList<float> stats) =>
        Math.Max(1, (stats[(int)ADD_MOVE_SPEED] + baseSpeed) * (stats[(int)ADD_MOVE_SPEED_PERCENT] * 0.01f + 1));

    /// <summary>
    /// Without a public record this asks for job 0 at level 0.
    /// </summary>
    static float BaseStat(Stat stat, TPlayer player) =>
        getDefaultStat(stat, player.@public?.job ?? 0, player.@public?.level ?? 0);

    /// <summary>
    /// Assigns instead of adding, so it has to run before any bonus is applied.
    /// </summary>
    static void initStats1(float[] stats, TPlayer player)
    {
        foreach (var stat in (ReadOnlySpan<Stat>)[STR, DEX, INT, WEAPON_DAMAGE])
            stats[(int)stat] = BaseStat(stat, player);
    }

    /// <summary>Each derived value reads those before it.</summary>
    static void initStats2(float[] stats, TPlayer player, EnumDictionary<Stat, float> zodiacRewards)
    {
        // HP and MP come first because regeneration is a share of them. The regeneration and
        // attack entries hold the collected bonus until they are replaced by the result, so a
        // second run on the same array would count them again.
        stats[(int)HP] = calcInitStat2(InitStat2Type.HP, stats, player, zodiacRewards);
        stats[(int)MP] = calcInitStat2(InitStat2Type.MP, stats, player, zodiacRewards);
        stats[(int)AUTO_HEAL_HP] = calcInitStat2(InitStat2Type.HP_GEN, stats, player, zodiacRewards);
        stats[(int)AUTO_HEAL_MP] = calcInitStat2(InitStat2Type.MP_GEN, stats, player, zodiacRewards);
        stats[(int)ATTACK_POWER] = calcInitStat2(InitStat2Type.POWER, stats, player, zodiacRewards);
    }

    /// <summary>
    /// Only computes the value; initStats2 stores it. The last arm serves POWER: a collected bonus
    /// of 0.5 gives 150, and none gives 100.
    /// </summary>
    static float calcInitStat2(InitStat2Type type, float[] stats, TPlayer player, EnumDictionary<Stat, float> zodiacRewards)
    {
        var formulas = FormulaData.INSTANCE;
        return type switch
        {
            InitStat2Type.HP => Pool(HP, ADD_HP, ADD_HP_PERCENT, ADD_HP_PERCENT_CLAN),
            InitStat2Type.MP => Pool(MP, ADD_MP, ADD_MP_PERCENT, ADD_MP_PERCENT_CLAN),
            InitStat2Type.HP_GEN => Regeneration(HP, formulas.AUTO_HEAL_HP_BASE, AUTO_HEAL_HP, AUTO_HEAL_HP_PERCENT),
            InitStat2Type.MP_GEN => Regeneration(MP, formulas.AUTO_HEAL_MP_BASE, AUTO_HEAL_MP, AUTO_HEAL_MP_PERCENT),
            _ => (Of(ATTACK_POWER) + 1) * 100,
        };

        float Of(Stat stat) => stats[(int)stat];

        // Level 0 does no harm, because the percentage stats passed in use the curve that does not
        // read the level.
        float Effective(Stat stat) => (float)Formula.CalcEtcStatValue(stat, Of(stat), 0);

        // What one base stat gives to a pool: its value times the factor for HP or for MP.
        float Share(Stat source, Stat pool) =>
            Of(source) * (float)(pool == HP ? formulas.GetFactor(source).HP : formulas.GetFactor(source).MP);

        float Pool(Stat pool, Stat added, Stat percent, Stat clanPercent)
        {
            float shares = Share(STR, pool) + Share(DEX, pool) + Share(INT, pool);
            float sum = BaseStat(pool, player) + Of(added) + shares + getZodiacReward(zodiacRewards, added);
            // The two percentages multiply each other. A sum of 1500 with an effective 10 percent
            // and a clan bonus of 5 gives 1500 * 1.1 * 1.05 = 1732.5.
            return (1 + Of(clanPercent) * 0.01f) * ((1 + Effective(percent) * 0.01f) * sum);
        }

        // With a pool of 1000, a base ratio of 0.01, a flat bonus of 5 and an effective 2 percent
        // this is 10 + 5 + 20 = 35.
        float Regeneration(Stat pool, double baseRatio, Stat added, Stat percent) =>
            Of(pool) * (float)baseRatio + Of(added) + Of(pool) * Effective(percent) * 0.01f;
    }

    /// <summary>
    /// Added after the pools are worked out, so no percentage raises these points and regeneration
    /// does not grow with them.
    /// </summary>
    static void calculatePermanentStats(float[] stats, TPlayer player)
    {
        stats[(int)HP] += player.@public?.added_hp ?? 0;
        stats[(int)MP] += player.@public?.added_mp ?? 0;
    }

    /// <summary>
    /// Comes last, as the powers weigh the finished stats.
    /// </summary>
    static void CalculateCombatPowers(float[] stats, TItem? weapon)
    {
        stats[(int)TOTAL_ATTACK] = calcCombatPower(stats, weapon, FormulaData.INSTANCE.GetCombatPowerAttack());
        stats[(int)TOTAL_DEFENSE] = calcCombatPower(stats, weapon, FormulaData.INSTANCE.GetCombatPowerDefense());
        // The sum is cut to a whole number, not each part: 1200.6 and 300.6 give 1501, where
        // cutting both first would give 1500.
        stats[(int)TOTAL_ATTACK_POWER] = (int)(stats[(int)TOTAL_ATTACK] + stats[(int)TOTAL_DEFENSE]);
    }
}
