namespace Orvane.Practice;

/// <summary>
/// Marks a method that adds a feature's share to the <see cref="StatSources"/> of a character: collections, titles, pets. When
/// that share changes, the feature calls <see cref="Player.RefreshStats()"/>.
/// </summary>
sealed class AddsStatsAttribute() : HookAttribute(typeof(Character), typeof(StatSources));

// The stats, by the same rule as the client's.
sealed partial class Character
{
    /// <summary>Works them out into the record, and tells nobody.</summary>
    public void RefreshStats()
    {
        var sources = new StatSources(Record)
        {
            Buffs = State<Vitals>().Buffs.Select(buff => (Buff: ResourceBuff.Get(buff.id)!, buff.level))
                .Where(entry => entry.Buff is not null),
            HasCostume = dataID => Record.avatarBag?.items.Exists(item => item.data_id == dataID) == true,
        };
        Server.RunHooks<AddsStatsAttribute>(this, sources);
        var stats = StatRule.calculate(Record.clothes!, sources);
        float Base(Stat stat) => ResourceManager.Get().GetDefaultStat(stat, Public.job, Public.level);

        Record.stats = new TPlayerStats { pure_hp = Base(Stat.HP) + Public.added_hp, pure_mp = Base(Stat.MP) + Public.added_mp };
        Record.stats.stats.AddRange(stats);
        Public.totalAttackPower = (int)stats[(int)Stat.TOTAL_ATTACK_POWER_ORIGIN];

        var own = Record.@private!;
        own.stat_str = (int)stats[(int)Stat.STR];
        own.stat_dex = (int)stats[(int)Stat.DEX];
        own.stat_int = (int)stats[(int)Stat.INT];
        own.stat_attack = (int)stats[(int)Stat.TOTAL_ATTACK_POWER];
        own.max_exp = Server.Data.Start.ExpToLeave(Public.level);
    }
}
