namespace Orvane.Practice;

/// <summary>Anything that stands on a field, with stats, HP, buffs and a team: a player, a monster, a pet, a person.</summary>
abstract partial class Unit(Field field)
{
    /// <summary>Seconds after a blow, given or taken, for which a unit counts as fighting.</summary>
    const double FightLingers = 5;

    double foughtAt = double.NegativeInfinity;

    public Field Field { get; protected set; } = field;

    public PracticeServer Server => Field.Server;

    public abstract long UnitID { get; }

    public abstract ResourceUnit Kind { get; }

    public abstract int Level { get; }

    /// <summary>Of its feet.</summary>
    public abstract Vector2 Position { get; }

    /// <summary>The middle of the box that skills hit.</summary>
    public Vector2 Centre => Position + new Vector2(0, Kind.colliderOffsetHeight);

    public Vector2 Direction { get; protected set; } = -Vector2.UnitY;

    /// <summary>A <see cref="TeamCode"/>.</summary>
    public int Team { get; set; } = TeamCode.NEUTRAL;

    /// <summary>The player who gets the credit for what this unit does: itself, or a pet's owner.</summary>
    public virtual Player? Master => null;

    public virtual long HP { get; protected set; }

    public virtual int MP { get; protected set; }

    public long MaxHP => Math.Max(1, (long)StatOf(Stat.HP));

    public int MaxMP => (int)StatOf(Stat.MP);

    public bool IsDead => HP <= 0;

    public bool IsBoss => Kind.ContainsTag(ResourceTag.BOSS);

    public bool IsFighting => Server.Now < foughtAt + FightLingers;

    /// <summary>World units a second; 0 while it is paralysed.</summary>
    public int Speed => IsParalysed ? 0 : StatRule.GetMoveSpeed(BaseSpeed, Stats);

    /// <summary>Indexed by <see cref="Stat"/>, buffs included.</summary>
    protected abstract IReadOnlyList<float> Stats { get; }

    protected virtual int BaseSpeed => Kind.moveSpeed;

    public float StatOf(Stat stat) => Stats[(int)stat];

    public bool IsOn(Field other) => other.UnitOf(UnitID) == this;

    /// <summary>Always whole, because clients replace their record by it.</summary>
    public virtual TUnit Describe(string language)
    {
        var unit = new TUnit
        {
            id = UnitID,
            dataID = Kind.id,
            skin_id = Kind.id,
            level = Level,
            posX = Position.X,
            posY = Position.Y,
            dirX = Direction.X,
            dirY = Direction.Y,
            moveSpeed = Speed,
            moveEnabled = Speed > 0 && !IsDead,
            hp = HP,
            maxHP = MaxHP,
            mp = MP,
            maxMP = MaxMP,
            dead = IsDead,
            teamTag = Team,
            collisionTag = CollisionBitsOf(Team),
            visible = true,
            visibleShadow = true,
        };
        unit.buff.AddRange(buffs.Select(buff => buff.Describe()));
        return unit;
    }

    /// <summary>Sends everybody on the field the unit's whole record.</summary>
    public virtual void Announce() => Field.Broadcast(language => new UnitUpdated { unit = Describe(language) });

    /// <summary>Each tick, while a player is on the field.</summary>
    public virtual void Advance(double now)
    {
        if (buffs.Count > 0)
            AdvanceBuffs(now);
    }

    /// <summary>Gives HP and MP, up to the maximum, or takes them as a cost, which never kills. The dead get nothing.</summary>
    public void Heal(long hp, int mp = 0)
    {
        if (IsDead || (hp == 0 && mp == 0))
            return;

        var before = (HP, MP);
        HP = Math.Clamp(HP + hp, 1, MaxHP);
        MP = (int)Math.Clamp((long)MP + mp, 0, MaxMP);
        if (before != (HP, MP))
            SendPoints();
    }

    /// <summary>Takes damage that has been worked out, shows it, and dies of it if it must.</summary>
    public void Hurt(Unit? attacker, Blow blow, int skillID)
    {
        if (IsDead)
            return;

        long lost = Math.Min(HP, blow.Damage);
        HP -= lost;
        foughtAt = Server.Now;
        attacker?.foughtAt = Server.Now;
        Field.Broadcast(new UnitAttacked
        {
            senderID = attacker?.UnitID ?? 0,
            targetID = UnitID,
            skillDataID = skillID,
            damage = blow.Damage,
            damageType = blow.Type,
            hp = HP,
        });
        SendPoints();
        if (attacker is Player striker && striker != this && blow.Type != Constants.DamageType.DEBUFF)
            striker.StartAttacking();
        OnHurt(attacker, blow, lost);
        Field.Mode.OnHurt(this, attacker, lost);
        if (IsDead)
            Die(attacker);
    }

    /// <summary>Takes mana in place of health, and shows how much.</summary>
    public void Drain(Unit attacker, int mana)
    {
        int lost = Math.Min(MP, mana);
        foughtAt = attacker.foughtAt = Server.Now;
        Heal(0, -lost);
        if (lost > 0)
            Field.Play(UnitEffect.HealedMP, this, -lost);
        OnHurt(attacker, default, 0);
    }

    /// <summary>Shoves it along a direction, as far as the walls allow.</summary>
    public void Shove(Vector2 direction, float distance)
    {
        const float Step = 8, Seconds = 0.15f;
        var goal = Position;
        for (float gone = Step; gone <= distance && Field.Land.CanWalk(goal, goal + direction * Step); gone += Step)
            goal += direction * Step;
        if (!IsDead && !IsBoss && BaseSpeed > 0 && goal != Position)
            Slide(Vector2.Round(goal), Seconds);
    }

    /// <summary>Works the stats out again and tells those who need to know.</summary>
    public abstract void RefreshStats();

    protected virtual void Slide(Vector2 goal, float seconds) { }

    protected virtual void OnHurt(Unit? attacker, Blow blow, long lost) { }

    protected virtual void OnDied(Unit? killer) { }

    void Die(Unit? killer)
    {
        var field = Field;
        buffs.RemoveAll(buff => !buff.Kind.ContainsTag(ResourceTag.NO_DISPEL));
        OnBuffsChanged();
        OnDied(killer);
        field.Mode.OnDied(this, killer);
    }

    void SendPoints() => Field.Broadcast(new UnitMpHpUpdated { unit_id = UnitID, hp = HP, mp = MP });

    static int CollisionBitsOf(int team) => team switch
    {
        TeamCode.INDIVIDUAL => CollisionBits.INDIVIDUAL,
        TeamCode.PLAYER => CollisionBits.PLAYER,
        TeamCode.ENEMY => CollisionBits.ENEMY,
        TeamCode.RED => CollisionBits.RED,
        TeamCode.BLUE => CollisionBits.BLUE,
        _ => CollisionBits.NONE,
    };
}
