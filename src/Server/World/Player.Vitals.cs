namespace Orvane.Practice;

// A player's stats, recovery, death and revival.
sealed partial class Player
{
    const double RegenerationInterval = 3;

    /// <summary>Seconds after loading a field or reviving in which monsters do not start a fight.</summary>
    const double Grace = 3;

    /// <summary>How long those lie there who get up by themselves.</summary>
    const double SecondsDown = 3;

    double nextRegenerationAt;
    double graceEndsAt;

    public override long HP { get => Vitals.HP; protected set => Vitals.HP = value; }

    public override int MP { get => Vitals.MP; protected set => Vitals.MP = value; }

    public override bool IsCombatant => HasLoaded;

    public bool CanBeNoticed => Server.Now >= graceEndsAt;

    /// <summary>An enemy also where the map allows no fighting between players. Set it on both.</summary>
    public Player? DuelOpponent { get; set; }

    /// <summary>The ways back to life that were offered at the last death; null while alive.</summary>
    public ShowUnitDead? DeathNotice { get; private set; }

    protected override IReadOnlyList<float> Stats => Character.Record.stats!.stats;

    protected override Side Side => new(Team, IsPlayer: true, Character.Public.clanID, PartyID);

    Vitals Vitals => Character.State<Vitals>();

    public override void RefreshStats() => RefreshStats(RecordParts.None);

    /// <param name="changed">What else of the record goes out in the same push.</param>
    public void RefreshStats(RecordParts changed)
    {
        CalculateStats();
        NoteSpeed();
        SendRecord(changed | RecordParts.Public | RecordParts.Private | RecordParts.Stats);
        Announce();
    }

    /// <param name="raised">The stat whose change is shown in a notice.</param>
    public void RefreshStats(Stat raised)
    {
        // Of health and mana the whole is shown, not what has been added to it.
        var shown = raised switch { Stat.ADD_HP => Stat.HP, Stat.ADD_MP => Stat.MP, _ => raised };
        int previous = (int)StatOf(shown);
        RefreshStats();
        int total = (int)StatOf(shown);
        if (total != previous)
        {
            Send(new Toast
            {
                type = Constants.ToastType.STAT,
                option_id = (int)raised,
                stat_previous = previous,
                stat_total = total,
                stat_amount = total - previous,
            });
        }
    }

    /// <summary>The client has loaded the field, and can now be fought and be shown things.</summary>
    public void FinishLoading()
    {
        if (HasLoaded)
            return;

        HasLoaded = true;
        // A new place that it confirmed while it loaded was not heard.
        deafUntil = 0;
        graceEndsAt = Server.Now + Grace;
        if (IsDead)
            OfferRevival(killer: null);
        Field.Mode.OnLoaded(this);
        this.Report(new Entered(Field));
    }

    /// <param name="share">Of the maximum HP and MP.</param>
    /// <param name="at">Null for where the player fell.</param>
    public void Revive(float share = 1, Vector2? at = null)
    {
        if (!IsDead)
            return;

        HP = Math.Max(1, (long)(MaxHP * share));
        MP = Math.Max(MP, (int)(MaxMP * share));
        DeathNotice = null;
        graceEndsAt = Server.Now + Grace;

        // Its last steps may not have arrived before it fell.
        Place(at ?? Position);
        Field.Play(UnitEffect.Revive, this);
        Send(new HidePopupDead());
    }

    /// <summary>For whoever is shown no way back to life: it comes by itself, and costs nothing.</summary>
    /// <param name="share">Of the maximum HP and MP.</param>
    public void ReviveSoon(float share) => After(SecondsDown, () => Revive(share));

    protected override void OnBuffsChanged()
    {
        Vitals.Buffs = [.. Buffs.Select(buff => buff.Describe())];
        RefreshStats();
    }

    protected override void OnHurt(Unit? attacker, Blow blow, long lost)
    {
        if (lost > 0 && blow.Type != Constants.DamageType.DEBUFF)
            Durability.ReduceByBeingHit(this);
    }

    protected override void OnDied(Unit? killer)
    {
        Spells.Interrupt();
        LastMove = null;
        if (killer?.Master is { } victor)
            victor.Report(new Killed(this));
        else
            Durability.ReduceByDeath(this);
        this.Report(new Died(killer));
        OfferRevival(killer);
    }

    void OfferRevival(Unit? killer)
    {
        // A duel ends with the fall, and its loser gets up by themselves.
        DeathNotice = DuelOpponent != null && killer?.Master == DuelOpponent ? null : Field.Mode.OfferRevival(this, killer);
        if (DeathNotice == null)
            return;
        if (HasBuff(ResourceTag.TUTORIAL_BUFF_RESPAWN))
            DeathNotice.reviveCashPrice = 0;
        Send(DeathNotice);
    }

    void RestoreVitals()
    {
        RestoreBuffs(
            from saved in Vitals.Buffs
            let kind = ResourceBuff.Get(saved.id)
            where kind != null && saved.untilAt > Server.Now
            select new Buff(kind, saved.level, saved.time, saved.untilAt));
        Vitals.Buffs = [.. Buffs.Select(buff => buff.Describe())];
        CalculateStats();

        // Whoever leaves an instance is alive, and a lost connection is no other way out.
        if (IsDead && State<WayBack>().MapID > 0)
        {
            HP = MaxHP;
            MP = MaxMP;
        }
    }

    void CalculateStats()
    {
        Character.RefreshStats();
        HP = Math.Min(HP, MaxHP);
        MP = Math.Min(MP, MaxMP);
    }

    /// <summary>Wounds close only between fights, and sitting down doubles the pace.</summary>
    void Regenerate(double now)
    {
        if (now < nextRegenerationAt)
            return;

        nextRegenerationAt = now + RegenerationInterval;
        int pace = (LastMove?.state & UnitState.SIT) > 0 ? 2 : 1;
        Heal(IsFighting ? 0 : pace * (long)Math.Ceiling(StatOf(Stat.AUTO_HEAL_HP)),
            pace * (int)Math.Ceiling(StatOf(Stat.AUTO_HEAL_MP)));
    }
}
