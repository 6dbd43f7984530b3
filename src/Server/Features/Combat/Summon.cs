namespace Orvane.Practice;

/// <summary>A totem or a spirit: it stands where it was called and casts for its master, until its time is up.</summary>
sealed class Summon : Resident
{
    const double LookInterval = 0.25;

    readonly int skillLevel;
    readonly double leavesAt;
    double nextCastAt;

    Summon(Player master, ResourceUnit kind, Vector2 place, Cast cast) : base(master.Field, kind, place)
    {
        Master = master;
        Team = master.Team;
        skillLevel = cast.Level;
        leavesAt = Server.Now + cast.Skill.summonTime.Get(cast.Level);
    }

    public override Player Master { get; }

    /// <summary>Calls the skill's unit a step ahead of its caster, in place of the last one of that kind.</summary>
    public static void Call(Cast cast)
    {
        if (cast.Caster is not Player master || ResourceUnit.Get(cast.Skill.summonID) is not { } kind)
            return;

        var field = master.Field;
        if (field.Units.OfType<Summon>().FirstOrDefault(one => one.Master == master && one.Kind == kind) is { } last)
            field.Remove(last);
        var ahead = master.Position + cast.Direction * Land.Tile;
        field.Add(new Summon(master, kind, field.Land.CanWalk(master.Position, ahead) ? ahead : master.Position, cast));
    }

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.TOTEM;
        return unit;
    }

    public override void Advance(double now)
    {
        if (now >= leavesAt || Master.IsDead || !Master.IsOn(Field))
        {
            Field.Remove(this);
            return;
        }

        if (now < nextCastAt || Kind.skillIDs is not [var skillID, ..] || ResourceSkill.Get(skillID) is not { } skill)
            return;
        nextCastAt = now + LookInterval;
        if (ChooseTarget(skill) is not { } target)
            return;

        nextCastAt = now + skill.coolTime.Get(skillLevel);
        var cast = new Cast(this, skill, skillLevel, target, target.Centre, Facing.Along(target.Position - Position));
        Field.Broadcast(cast.Describe());
        cast.Resolve();
    }

    /// <summary>The weakest in range: of the monsters that fight its master, or else of the wounded friends.</summary>
    Unit? ChooseTarget(ResourceSkill skill) => Field.Units
        .Where(unit => Vector2.Distance(unit.Position, Position) < skill.targetRange)
        .Where(unit => skill.skillType == ResourceSkill.SkillType.ATTACK
            ? unit is Monster monster && monster.Target == Master && CanStrike(unit)
            : unit is { IsCombatant: true, IsDead: false } && unit.HP < unit.MaxHP && IsFriendOf(unit))
        .MinBy(unit => (double)unit.HP / unit.MaxHP);
}
