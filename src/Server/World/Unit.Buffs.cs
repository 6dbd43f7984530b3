namespace Orvane.Practice;

// Buffs and debuffs: one of each group at a time, each until its time is up.
abstract partial class Unit
{
    readonly List<Buff> buffs = [];

    public IReadOnlyList<Buff> Buffs => buffs;

    public bool IsParalysed => HasDebuff(ResourceBuff.DebuffType.PARALYZE);

    public bool HasBuff(ResourceTag tag) => HasBuff(tag, static (kind, tag) => kind.ContainsTag(tag));

    public bool HasDebuff(ResourceBuff.DebuffType type) => HasBuff(type, static (kind, type) => kind.debuffType == type);

    /// <summary>Not so for what is no body.</summary>
    protected virtual bool TakesBuffs => true;

    /// <param name="seconds">In place of the time that the tables give the buff.</param>
    /// <returns>False when the unit is dead or immune, the map forbids it, or a stronger one of its group is at work.</returns>
    public bool AddBuff(long buffID, int level = 1, Unit? source = null, double? seconds = null)
    {
        if (IsDead || !TakesBuffs || ResourceBuff.Get(buffID) is not { } kind || (IsBoss && kind.ContainsTag(ResourceTag.IMMUNE_BOSS))
            || Field.Land.Record.noActivateBuffs.Contains(buffID))
            return false;

        var rival = buffs.Find(buff => buff.Kind == kind || (kind.group > 0 && buff.Kind.group == kind.group));
        if (rival?.Level > level)
            return false;

        double now = Server.Now;
        buffs.RemoveAll(buff => buff == rival);
        buffs.Add(new Buff(kind, level, (float)(seconds ?? kind.time), now + (seconds ?? kind.time))
        {
            Source = source,
            NextTickAt = rival?.NextTickAt ?? now + Buff.TickInterval,
        });
        OnBuffsChanged();
        return true;
    }

    public void RemoveBuffs(Predicate<Buff> which)
    {
        if (buffs.RemoveAll(which) > 0)
            OnBuffsChanged();
    }

    /// <summary>For a unit that is on no field yet.</summary>
    protected void RestoreBuffs(IEnumerable<Buff> saved) => buffs.AddRange(saved);

    protected virtual void OnBuffsChanged() => RefreshStats();

    /// <summary>Asked for every unit in every tick, so it makes no closure.</summary>
    bool HasBuff<T>(T sought, Func<ResourceBuff, T, bool> matches)
    {
        foreach (var buff in buffs)
        {
            if (matches(buff.Kind, sought))
                return true;
        }
        return false;
    }

    void AdvanceBuffs(double now)
    {
        foreach (var buff in buffs.FindAll(buff => buff.Kind.tickHP != 0 && buff.NextTickAt <= Math.Min(now, buff.EndsAt)))
        {
            buff.NextTickAt = Math.Max(buff.NextTickAt + Buff.TickInterval, now);
            int points = buff.Kind.tickHP * Math.Max(1, buff.Level);
            if (points > 0)
                Heal(points);
            else
                Hurt(buff.Source?.IsOn(Field) == true ? buff.Source : null, new Blow(-points, Constants.DamageType.DEBUFF), 0);
        }
        RemoveBuffs(buff => buff.EndsAt <= now);
    }
}
