using static Orvane.ResourceSkill;

namespace Orvane.Practice;

/// <summary>One use of a skill that was allowed and paid for: where it reaches, and whom it has hit so far.</summary>
sealed partial class Cast
{
    /// <summary>How far a reported hit may lie outside the area: a client sees its targets a moment late.</summary>
    public const float Slack = 2 * Land.Tile;

    /// <summary>Seconds for a report to arrive once the hit window has closed.</summary>
    const double LongestReport = 3;

    readonly Field field;
    readonly List<int> randomTiles = [];
    readonly List<Vector2> tiles = [];
    readonly List<Unit> victims = [];
    readonly double firedAt;

    /// <param name="target">Used when the skill is aimed at a unit.</param>
    /// <param name="point">The middle of the area, unless the skill is aimed at a unit.</param>
    public Cast(Unit caster, ResourceSkill skill, int level, Unit? target, Vector2 point, Vector2 direction)
    {
        Caster = caster;
        Skill = skill;
        Level = level;
        Direction = direction;
        field = caster.Field;
        firedAt = caster.Server.Now;
        FireID = caster.Server.World.NextFireID();
        Target = skill.aimType == AimType.UNIT ? target : skill.IsTargetable(ResourceTargetType.SELF, true) ? caster : null;
        Point = Target == null ? point : OriginOf(Target);
        if (skill.tileType == ResourceSkill.TileType.RANDOM)
        {
            var cells = Enumerable.Range(0, (2 * skill.tileX + 1) * (2 * skill.tileY + 1));
            randomTiles.AddRange(cells.OrderBy(_ => caster.Server.Luck.Next()).Take(skill.RandomCount));
        }
        SkillTiles.GetCells(skill, randomTiles, tiles);
    }

    public long FireID { get; }

    public Unit Caster { get; }

    public ResourceSkill Skill { get; }

    public int Level { get; }

    /// <summary>Above 0 when this is the player's extra skill.</summary>
    public int ExtraLevel { get; init; }

    public Unit? Target { get; }

    public Vector2 Point { get; }

    public Vector2 Direction { get; }

    public bool HasHit => victims.Count > 0;

    public bool IsOver =>
        Caster.Field != @field || Caster.Server.Now > firedAt + DelayOf(Skill) + Skill.collisionEnd + LongestReport;

    /// <summary>Where the skills of a unit start from.</summary>
    public static Vector2 OriginOf(Unit unit) => unit.Position + new Vector2(0, Math.Min(unit.Kind.height, Land.Tile) / 2f);

    /// <summary>Seconds from the use of a skill to its first hit.</summary>
    public static float DelayOf(ResourceSkill skill) => skill.tileType == ResourceSkill.TileType.NONE
        ? 0
        : skill.collisionStart + (skill.warningDuration > 0 ? skill.warningDuration + skill.warningDelay : 0);

    public UseSkill.Result Describe()
    {
        var result = new UseSkill.Result
        {
            fire_id = FireID,
            unit_id = Caster.UnitID,
            skill_id = Skill.id,
            pos_x = Point.X,
            pos_y = Point.Y,
            dir_x = Direction.X,
            dir_y = Direction.Y,
            use_skill_effect = ExtraLevel > 0,
        };
        if (Target != null)
            result.targets.Add(Target.UnitID);
        result.random_tiles.AddRange(randomTiles);
        return result;
    }

    /// <summary>Carries the skill out for a caster that has no client to report its hits.</summary>
    public void Resolve()
    {
        Support();
        if (Skill.skillType != SkillType.ATTACK)
            return;

        field.After(DelayOf(Skill), () =>
        {
            if (Caster.IsDead || Caster.HasBuff(ResourceTag.NO_SKILL))
                return;
            foreach (var unit in Touched().Where(Caster.CanStrike))
                Hit(unit);
        });
    }

    /// <summary>Those whom it would hit now, by where the server has them.</summary>
    public List<Unit> Touched() => [.. NearestFirst().Where(unit => CanHit(unit, slack: 0)).Take(Skill.applyCount)];

    /// <summary>Whether a client may report this hit. It may not cut a warning short.</summary>
    public bool Allows(Unit victim) =>
        !IsOver && Caster.Server.Now >= firedAt + DelayOf(Skill) - Spells.Tolerance && CanHit(victim, Slack);

    public void Hit(Unit victim)
    {
        victims.Add(victim);
        var blow = Damage.OfSkill(this, victim);
        if (blow.HasLanded && Skill.ContainsTag(ResourceTag.DAMAGE_TO_MP))
            victim.Drain(Caster, blow.Damage);
        else
            victim.Hurt(Caster, blow, Skill.id);
        Caster.RemoveBuffs(
            buff => buff.Kind.ContainsTag(ResourceTag.CRITICAL_AND_REMOVE) && buff.EndsAt - buff.Seconds < firedAt);
        if (!blow.HasLanded)
            return;

        Afflict(victim);
        if (Caster is Player player && victims.Count == 1)
            Durability.ReduceByHitting(player);
    }

    bool CanHit(Unit unit, float slack) => Skill.skillType == SkillType.ATTACK && victims.Count < Skill.applyCount
        && !victims.Contains(unit) && Caster.CanStrike(unit) && Reaches(unit, slack);

    bool Reaches(Unit unit, float slack)
    {
        if (tiles.Count == 0)
        {
            bool spreads = Target == null || Skill.ContainsTag(ResourceTag.AROUND_TARGET);
            float radius = Target == null && Skill.aimType == AimType.NONE ? Skill.targetRange : Skill.hitRange;
            return unit == Target || (spreads && Vector2.Distance(OriginOf(unit), Point) < radius + slack);
        }

        var reach = new Vector2(Land.Tile + unit.Kind.colliderWidth, Land.Tile + unit.Kind.colliderHeight) / 2
            + new Vector2(slack);
        var offset = unit.Centre - (Skill.ContainsTag(ResourceTag.FOLLOW_EFFECT_SENDER) ? OriginOf(Caster) : Point);
        return tiles.Exists(Touches);

        bool Touches(Vector2 cell)
        {
            var gap = Vector2.Abs(offset - SkillTiles.Place(Skill, cell, Direction));
            return gap.X < reach.X && gap.Y < reach.Y;
        }
    }

    List<Unit> NearestFirst() =>
        [.. field.Units.OrderBy(unit => unit != Target).ThenBy(unit => Vector2.Distance(unit.Centre, Point))];
}
