namespace Orvane.Practice;

// A monster notices an enemy or is hit, chases whoever has hurt it most, strikes, and at last gives up and returns.
partial class Monster
{
    /// <summary>What the wire calls a blow that is no skill of the tables.</summary>
    public const int PlainAttackID = -1000;

    /// <summary>It gives up on an enemy who is further than this from its home.</summary>
    public const float Leash = 12 * Land.Tile;

    /// <summary>It leaves those alone who are so many levels above it, unless they strike first.</summary>
    const int AwedByLevels = 10;

    /// <summary>How far beyond touching its blow reaches, and how much further the victim may step while it swings.</summary>
    const float ArmsLength = 14, Lunge = 16;

    /// <summary>How near to its place beside the target is near enough.</summary>
    const float InLine = 6;

    const float ChasePace = 1.3f, ReturnPace = 2;
    const double LookInterval = 0.25, ReactionTime = 0.3, SwingTime = 0.25, AttackInterval = 1.5, CorpseTime = 1;

    /// <summary>Seconds after which a chaser looks where its enemy is now.</summary>
    const float ChaseStep = 0.4f;

    /// <summary>Below this share of its HP a boss flies into a fury: it strikes faster, and its own servants too.</summary>
    const double RageThreshold = 0.3, RageHaste = 0.6;

    const int Fury = 904002;

    /// <summary>Seconds in which it could neither strike nor was struck, after which it gives up.</summary>
    const double LongestChase = 12;

    readonly Dictionary<Unit, long> threats = [];
    readonly Dictionary<Player, long> damageByPlayer = [];
    readonly Dictionary<long, double> skillReadyAt = [];
    double nextLookAt, nextAttackAt, givesUpAt;
    Unit? lastStriker;

    public Unit? Target { get; private set; }

    /// <summary>On its way home it cannot be hurt, so that nobody can wear it down from beyond its leash.</summary>
    public bool IsEvading => activity == Activity.Returning;

    bool IsFurious => HasBuff(ResourceTag.HOSTILE_TO_ALL);

    /// <summary>A boss does not turn its back at once on an enemy who has vanished, and may yet strike out of hiding.</summary>
    bool IsSearching => IsBoss && IsFighting && lastStriker is { IsHidden: true } && CanStrike(lastStriker);

    /// <summary>Makes it fight that unit; with <paramref name="isTaunt"/>, ahead of all others.</summary>
    public void Provoke(Unit enemy, long threat = 0, bool isTaunt = false)
    {
        if (IsDead || IsEvading)
            return;

        double now = Server.Now;
        threats[enemy] = threat
            + (isTaunt ? threats.Values.DefaultIfEmpty().Max() + MaxHP / 2 : threats.GetValueOrDefault(enemy));
        givesUpAt = now + LongestChase;
        if (activity == Activity.Fighting)
            return;

        Stop();
        activity = Activity.Fighting;
        nextDecisionAt = now + ReactionTime;
    }

    protected override void OnHurt(Unit? attacker, Blow blow, long lost)
    {
        if (attacker?.Master is { } player && lost > 0)
            damageByPlayer[player] = damageByPlayer.GetValueOrDefault(player) + lost;
        if (attacker != null)
        {
            lastStriker = attacker.IsCombatant ? attacker : attacker.Master ?? attacker;
            Provoke(lastStriker, lost);
        }
        if (IsBoss && HP < MaxHP * RageThreshold && !IsFurious)
            AddBuff(Fury);
    }

    protected override void OnDied(Unit? killer)
    {
        Stop();
        Spoils.Share(this, damageByPlayer);
        Field.After(CorpseTime, () => Field.Remove(this));
        if (Field.Mode.RespawnTimeOf(this) is { } seconds)
            Field.After(seconds, () => Field.Spawn(Kind, Home, IsNative));
    }

    void LookOut(double now)
    {
        if (now < nextLookAt || Kind.sight <= 0 || Server.Switches.AreMonstersPeaceful)
            return;

        nextLookAt = now + LookInterval;
        foreach (var player in Field.Players)
        {
            if (Vector2.Distance(player.Position, Position) < Kind.sight && player.CanBeNoticed
                && (player.Level < Level + AwedByLevels || Field.IsInstance) && CanPursue(player)
                && Walk.Plan(Field.Land, Position, player.Position, 1, now) != null)
            {
                Provoke(player);
                return;
            }
        }
    }

    bool CanPursue(Unit enemy) =>
        CanStrike(enemy) && !enemy.IsHidden && (Field.IsInstance || Vector2.Distance(enemy.Position, Home) <= Leash);

    void Fight(double now)
    {
        Target = threats.Keys.Where(CanPursue).MaxBy(enemy => threats[enemy]);
        if (Target == null && IsSearching)
        {
            Stop();
            nextDecisionAt = now + LookInterval;
            return;
        }
        if (Target is not { } target || now > givesUpAt)
        {
            GiveUp(now);
            return;
        }

        if (now >= nextAttackAt && !HasBuff(ResourceTag.NO_SKILL) && (TryCast(target, now) || TrySwing(target, now)))
            return;

        // A player strikes only along the axes, so between its blows a monster that is in reach still steps into line.
        var place = PlaceBeside(target);
        bool isInReach = IsWithin(target, ArmsLength);
        bool stays = Speed == 0 || (isInReach && Vector2.Distance(Position, place) <= InLine);
        if (!stays && TryStepTowards(place, ChasePace, now))
            return;
        if (stays || isInReach)
        {
            Stop();
            nextDecisionAt = now + LookInterval;
        }
        else
        {
            GiveUp(now);
        }
    }

    bool TryCast(Unit target, double now)
    {
        var skill = Kind.skillIDs.Where(id => now >= skillReadyAt.GetValueOrDefault(id)).Select(id => ResourceSkill.Get(id))
            .FirstOrDefault(skill => Vector2.Distance(Position, target.Position) < skill?.targetRange);
        if (skill == null)
            return false;

        bool isHostile = skill.IsTargetable(ResourceTargetType.ENEMY);
        skillReadyAt[skill.id] = now + skill.coolTime.Get(1);
        BeginAttack(target, now, Math.Max(skill.moveDisableTime, Cast.DelayOf(skill)));
        var point = skill.aimType == ResourceSkill.AimType.POSITION ? target.Centre : Cast.OriginOf(this);
        var cast = new Cast(this, skill, level: 1, isHostile ? target : this, point, Direction);
        Field.Broadcast(cast.Describe());
        cast.Resolve();
        return true;
    }

    bool TrySwing(Unit target, double now)
    {
        if (!IsWithin(target, ArmsLength))
            return false;

        BeginAttack(target, now, 2 * SwingTime);
        Field.Broadcast(
            new UseSkill.Result { unit_id = UnitID, skill_id = PlainAttackID, dir_x = Direction.X, dir_y = Direction.Y });
        Field.After(SwingTime, () =>
        {
            if (!IsDead && !HasBuff(ResourceTag.NO_SKILL) && CanStrike(target) && IsWithin(target, ArmsLength + Lunge))
                target.Hurt(this, Damage.OfPlainAttack(this, target), PlainAttackID);
        });
        return true;
    }

    void BeginAttack(Unit target, double now, double standsFor)
    {
        Stop();
        Turn(Facing.Along(target.Position - Position));
        nextAttackAt = now + AttackInterval * (IsFurious ? RageHaste : 1);
        nextDecisionAt = now + standsFor;
        givesUpAt = now + LongestChase;
    }

    float TouchingDistance(Unit other) => (Kind.colliderWidth + other.Kind.colliderWidth) / 2f;

    bool IsWithin(Unit other, float gap) => Vector2.Distance(Position, other.Position) <= TouchingDistance(other) + gap;

    /// <summary>The nearest of the target's four sides that is free, so that a pack surrounds it instead of piling up.</summary>
    Vector2 PlaceBeside(Unit target) => Facing.All
        .Select(side => Vector2.Round(target.Position + side * TouchingDistance(target)))
        .Where(place => Field.Land.CanWalk(target.Position, place))
        .OrderBy(place => Field.Monsters.Any(other =>
            other != this && other.Target == target && !other.IsDead && Vector2.Distance(other.walk.To, place) < ArmsLength))
        .ThenBy(place => Vector2.Distance(Position, place))
        .FirstOrDefault(target.Position);

    bool TryStepTowards(Vector2 goal, float pace, double now)
    {
        int speed = Math.Max(1, (int)(Speed * pace));
        if (Walk.Towards(Field.Land, Vector2.Round(Position), goal, speed, now) is not { } way)
            return false;

        Begin(activity == Activity.Fighting ? way with { To = Vector2.Round(way.After(speed * ChaseStep)) } : way);
        return true;
    }

    void GiveUp(double now)
    {
        Target = null;
        threats.Clear();
        damageByPlayer.Clear();
        lastStriker = null;
        activity = Activity.Returning;
        RemoveBuffs(buff => buff.Kind.type == ResourceBuff.Type.DEBUFF || buff.Kind.id == Fury);
        GoHome(now);
    }

    void GoHome(double now)
    {
        if (Speed > 0 && Vector2.Distance(Position, Home) >= 1 && TryStepTowards(Home, ReturnPace, now))
            return;

        if (Field.Mode.HealsAtHome(this))
            Heal(MaxHP);
        Rest(now);
    }
}
