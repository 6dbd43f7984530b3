namespace Orvane.Practice;

/// <summary>
/// Marks a method that adds a feature's share to the <see cref="StatSources"/> of a character: collections, titles, pets. When
/// that share changes, the feature calls <see cref="Player.RefreshStats()"/>.
/// </summary>
sealed class AddsStatsAttribute() : HookAttribute(typeof(Character), typeof(StatSources));

// The stats, by the same rule as the client's.
sealed partial class Character
{
    public StatSources GetStatSources()
    {
        var sources = new StatSources(Record)
        {
            Buffs = State<Vitals>().Buffs.Select(buff => (Buff: ResourceBuff.Get(buff.id)!, buff.level))
                .Where(entry => entry.Buff != null),
            HasCostume = dataID => Record.avatarBag?.items.Exists(item => item.data_id == dataID) == true,
        };
        Server.RunHooks<AddsStatsAttribute>(this, sources);
        return sources;
    }

    /// <summary>Works them out into the record, and tells nobody.</summary>
    public void RefreshStats()
    {
        var sources = GetStatSources();
        StatRule.WriteToRecord(Record, StatRule.calculate(Record.clothes!, sources), sources.Zodiacs);
        Record.@private!.max_exp = Server.Data.Start.ExpToLeave(Public.level);
    }
}
