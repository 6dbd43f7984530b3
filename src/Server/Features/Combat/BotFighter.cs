using static Orvane.ResourceSkill;

namespace Orvane.Practice;

/// <summary>
/// How a bot fights, with the messages that a client sends. It strikes back at whoever hits it, helps its party, and
/// seeks enemies out in an instance or when it is told to hunt.
/// </summary>
sealed class BotFighter
{
    const double Interval = 0.25, WakesUpAfter = 5;
    const float MeleeRange = 1.4f * Land.Tile, HelpRange = 8 * Land.Tile;

    /// <summary>It heals a friend whose HP are below this share.</summary>
    const double Wounded = 0.6;

    double busyUntil;
    Vector2 goal;

    /// <summary>Seeks out enemies on any field.</summary>
    public bool IsHunting { get; set; }

    /// <summary>Stays out of every fight, because its feature has something else for it to do.</summary>
    public bool IsHolding { get; set; }

    /// <summary>Whom it fights now. Set it to choose for it.</summary>
    public Unit? Enemy { get; set; }

    [BotSetup]
    static void Train(Bot bot) => SkillLearning.TeachAll(bot.Player);

    [BotReceives]
    static void StrikeBack(Bot bot, UnitAttacked hit)
    {
        var field = bot.Player.Field;
        if (field.UnitOf(hit.senderID) is not { } attacker || field.UnitOf(hit.targetID) is not { } victim)
            return;

        var enemy = IsOnItsSide(victim) ? attacker : IsOnItsSide(attacker) ? victim : null;
        if (enemy != null && bot.Player.CanStrike(enemy))
            bot.Player.Transient<BotFighter>().Enemy ??= enemy;

        bool IsOnItsSide(Unit unit) => bot.Player.RelationTo(unit) is ResourceTargetType.SELF or ResourceTargetType.PARTY
            && Vector2.Distance(unit.Position, bot.Player.Position) < HelpRange;
    }

    /// <summary>In an instance its mode decides what becomes of the dead.</summary>
    [BotReceives]
    static void WakeUpAtHome(Bot bot, ShowUnitDead _) => bot.Player.After(WakesUpAfter, () =>
    {
        if (!bot.Player.IsDead || bot.Player.Field.IsInstance)
            return;

        bot.Ask(new RequestJoinRoom { tag = nameof(ResourceTag.INN_MAIN) });
        bot.Player.Transient<BotFighter>().IsHunting = false;
        bot.Soon(bot.GoHome);
    });

    [Every(Interval)]
    static void Think(Bot bot) => bot.Player.Transient<BotFighter>().Act(bot, bot.Player);

    void Act(Bot bot, Player self)
    {
        if (Enemy != null && (!self.CanStrike(Enemy) || Enemy.IsHidden))
            Enemy = null;
        if (IsHunting || self.Field.IsInstance)
        {
            Enemy ??= self.Field.Units.Where(unit => self.CanStrike(unit) && !unit.IsHidden && self.Field.Mode.IsPreyOf(self, unit))
                .MinBy(unit => Vector2.Distance(unit.Position, self.Position));
        }
        if (self.IsDead || IsHolding)
            Enemy = null;
        Select(bot, Enemy);
        if (Enemy is not { } enemy || bot.Server.Now < busyUntil)
            return;

        var patient = self.Field.Players.Where(friend => !friend.IsDead && self.IsFriendOf(friend)
            && friend.HP < friend.MaxHP * Wounded).MinBy(friend => friend.HP);
        var choice = self.Spells.Lent.Concat(self.Record.skills!.skills)
            .Where(learned => self.Spells.IsReady(learned.data_id))
            .Select(learned => learned.GetData()!)
            .Select(skill => (Skill: skill, Target: TargetOf(skill, self, enemy, patient)))
            .Where(option => option.Target != null && IsInRange(option.Skill, self, option.Target))
            .OrderBy(option => option.Skill.skillType != SkillType.HEAL)
            .ThenBy(option => option.Skill.id == Spells.PlainAttackID)
            .FirstOrDefault();
        if (choice.Skill != null)
            Begin(bot, choice.Skill, choice.Target!);
        else if (Vector2.Distance(self.Position, enemy.Position) <= MeleeRange)
            bot.Stop();
        else if (!bot.IsWalking || Vector2.Distance(goal, enemy.Position) > 2 * Land.Tile)
            Approach(bot, enemy);
    }

    /// <summary>Its party learns whom it fights: by default, automatic play leaves hurt enemies alone that no member has selected.</summary>
    static void Select(Bot bot, Unit? enemy)
    {
        if (bot.Player.SelectedUnitID != (enemy?.UnitID ?? 0))
            bot.Send(new SetSelectTarget { unit_id = enemy?.UnitID ?? 0 });
    }

    void Approach(Bot bot, Unit enemy)
    {
        goal = enemy.Position;
        if (!bot.WalkTo(goal))
            Enemy = null;
    }

    /// <summary>Null when the skill is of no use now. Bots do not leap.</summary>
    static Unit? TargetOf(ResourceSkill skill, Player self, Unit enemy, Player? patient) => skill.skillType switch
    {
        SkillType.ATTACK when !SkillRule.MovesCaster(skill) => enemy,
        SkillType.HEAL when patient != null && skill.IsTargetable(self.RelationTo(patient)) => patient,
        SkillType.BUFF when skill.IsTargetable(ResourceTargetType.SELF) && !skill.ContainsTag(ResourceTag.TRANSPARENT) => self,
        _ => null,
    };

    static bool IsInRange(ResourceSkill skill, Player self, Unit target) => Vector2.Distance(self.Position, target.Position)
        <= (skill.aimType == AimType.NONE || skill.id == Spells.PlainAttackID ? MeleeRange : skill.targetRange);

    void Begin(Bot bot, ResourceSkill skill, Unit target)
    {
        bot.Stop();
        float castTime = bot.Player.Spells.CastTimeOf(skill);
        busyUntil = bot.Server.Now + castTime + skill.moveDisableTime;
        if (castTime <= 0)
        {
            Fire(bot, skill, target);
            return;
        }
        bot.Send(new RequestCastSkill { skill_id = skill.id, cast_time = castTime, enable = true });
        bot.Player.After(castTime, () => Fire(bot, skill, target));
    }

    /// <summary>It looks at its cast in place of a screen, and reports what a client would see it touch.</summary>
    static void Fire(Bot bot, ResourceSkill skill, Unit target)
    {
        var self = bot.Player;
        var earlier = self.Spells.Latest;
        var direction = Facing.Along(target.Position - self.Position);
        bot.Send(new UseSkill
        {
            skill_id = skill.id,
            selected_unit_id = target.UnitID,
            pos_x = target.Centre.X,
            pos_y = target.Centre.Y,
            dir_x = direction.X,
            dir_y = direction.Y,
        });
        if (self.Spells.Latest is not { } cast || cast == earlier)
            return;

        self.After(Cast.DelayOf(skill), () => cast.Touched().ForEach(victim => bot.Send(
            new UnitAttacked
            {
                fire_id = cast.FireID, senderID = self.UnitID, targetID = victim.UnitID, skillDataID = skill.id,
            })));
    }
}
