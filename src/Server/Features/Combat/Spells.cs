using static Orvane.ResourceSkill;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>A player's use of skills: the cast bar, checks and costs, and the casts whose hits may be reported.</summary>
sealed partial class Spells(Player player)
{
    /// <summary>The one skill that a client plays before it is answered. Its hits come with no fire id.</summary>
    public const int PlainAttackID = 1;

    /// <summary>Seconds by which a message may be early, because the one before it was held up.</summary>
    public const double Tolerance = 0.2;

    readonly List<Cast> casts = [];

    /// <summary>The skills that follow the extra skill's first hit, at no cost and once each.</summary>
    readonly List<(Cast Trigger, int SkillID)> chains = [];

    (int SkillID, double StartedAt)? charging;
    double globalReadyAt;

    /// <summary>A skill that the player has without learning it, as its plain attack: that of the shape it has taken.</summary>
    public TSkill? Borrowed { get; set; }

    /// <summary>Those that the player has only in the room where it is. The client takes them for learned ones.</summary>
    public IReadOnlyList<TSkill> Lent
    {
        get;
        set
        {
            field = value;
            player.SendRecord(RecordParts.Skills);
        }
    } = [];

    public Cast? Latest => casts.LastOrDefault();

    PracticeServer Server => player.Server;

    public TSkill? Learned(long skillID) => player.FindSkill(skillID) ?? (Borrowed?.data_id == skillID ? Borrowed : null)
        ?? Lent.FirstOrDefault(skill => skill.data_id == skillID);

    /// <summary>Starts the cast bar.</summary>
    public void Charge(int skillID)
    {
        if (ResourceSkill.Get(skillID) is not { } skill || Learned(skillID) is not { } learned
            || CheckCaster(skill, learned.level) != SUCCESS)
            return;

        charging = (skillID, Server.Now);
        player.Field.Broadcast(
            new CastSkill { unit_id = player.UnitID, skill_id = skillID, cast_time = CastTimeOf(skill), enable = true });
    }

    public void Interrupt()
    {
        if (charging is var (skillID, _))
            player.Field.Broadcast(new CastSkill { unit_id = player.UnitID, skill_id = skillID });
        charging = null;
    }

    public void ResetCoolDowns()
    {
        player.Record.skills!.skills.ForEach(skill => skill.cooltimes.Clear());
        globalReadyAt = 0;
    }

    /// <summary>Uses a skill, or tells the client why not.</summary>
    public void Use(UseSkill request)
    {
        casts.RemoveAll(cast => cast.IsOver);
        chains.RemoveAll(chain => chain.Trigger.IsOver);
        if (TryUse(request) is var status and not SUCCESS)
            Answer(new UseSkill.Result { status = status, unit_id = player.UnitID, skill_id = request.skill_id });
    }

    /// <summary>Believes a hit only of the player's own cast, once for each victim, in its area and its time.</summary>
    public void ReportHit(UnitAttacked report)
    {
        if (report.senderID != player.UnitID || player.IsDead || player.Field.UnitOf(report.targetID) is not { } victim)
            return;

        var cast = report.fire_id == 0
            ? casts.FindLast(cast => cast.Skill.id == PlainAttackID)
            : casts.Find(cast => cast.FireID == report.fire_id);
        if (cast?.Skill.id == report.skillDataID && cast.Allows(victim))
            cast.Hit(victim);
    }

    int TryUse(UseSkill request)
    {
        if (ResourceSkill.Get(request.skill_id) is not { } skill)
            return SKILL_NOT_FOUND;

        int chain = chains.FindIndex(chain => chain.SkillID == skill.id && chain.Trigger.HasHit);
        if ((chain >= 0 ? new TSkill { level = 1 } : Learned(skill.id)) is not { level: > 0 } learned)
            return SKILL_NOT_FOUND;

        var target = player.Field.UnitOf(request.selected_unit_id);
        if (CheckCaster(skill, learned.level) is var unfit and not SUCCESS)
            return unfit;
        if (chain < 0 && CheckTimeAndCost(skill, learned) is var unready and not SUCCESS)
            return unready;
        if (chain < 0 && !IsCharged(skill))
            return SKILL_IS_COOLING;
        if (CheckAim(skill, target, request) is var astray and not SUCCESS)
            return astray;

        if (chain >= 0)
            chains.RemoveAt(chain);
        else
            Pay(skill, learned);
        Fire(skill, learned, target, request);
        return SUCCESS;
    }

    void Pay(ResourceSkill skill, TSkill learned)
    {
        double now = Server.Now;
        charging = null;
        var ofShape = player.MountOrShape?.Kind.petType == ItemPetType.TRANSFORM ? player.Buffs : [];
        float coolTime = SkillRule.GetCoolTime(skill, learned.level, ofShape.Select(buff => buff.Describe()));
        CoolDowns.Start(learned, coolTime, now);
        if (!skill.ContainsTag(ResourceTag.NORMAL_ATTACK))
            globalReadyAt = Math.Max(now, globalReadyAt) + skill.globalCoolTime.Get(learned.level);

        var (hp, mp) = CostOf(skill, learned.level);
        player.Heal(-hp, -mp);
    }

    void Fire(ResourceSkill skill, TSkill learned, Unit? target, UseSkill request)
    {
        var direction = Facing.Along(new Vector2(request.dir_x, request.dir_y));
        var point = skill.aimType == AimType.POSITION ? new Vector2(request.pos_x, request.pos_y) : Cast.OriginOf(player);
        bool isExtra = player.Record.@private!.extra_skill_id == skill.id;
        var cast = new Cast(player, skill, learned.level, target, point, direction)
        {
            ExtraLevel = isExtra ? learned.extra_level : 0,
        };
        casts.Add(cast);
        if (isExtra)
            chains.AddRange(skill.extraChainSkills.GetValues(learned.extra_level).Select(chain => (cast, chain.id)));

        player.Field.RelayMoves();
        player.Field.Broadcast(cast.Describe(), except: player);
        if (skill.id != PlainAttackID)
            Answer(cast.Describe());

        if (skill.skillType == SkillType.ATTACK)
            player.RemoveBuffs(buff => buff.Kind.ContainsTag(ResourceTag.TRANSPARENT));
        AllowLeaps(cast);
        if (skill.skillType == SkillType.UTILITY)
            TravelSkills.Travel(player, skill, request.param1);
        else
            cast.Support();
        ExtraSkills.Practise(player, skill, learned);
        player.Report(new SkillUsed(skill.id));
    }

    /// <summary>The clients carry out dashes and jumps, and report where they end.</summary>
    void AllowLeaps(Cast cast)
    {
        var skill = cast.Skill;
        if (skill.ContainsTag(ResourceTag.DASH))
        {
            player.AllowLeap(Math.Abs(skill.dashAmount) * Land.Tile);
            (cast.Target as Player)?.AllowLeap(Math.Abs(skill.dashAmount) * Land.Tile);
        }
        else if (SkillRule.MovesCaster(skill))
        {
            player.AllowLeap(skill.targetRange + Cast.Slack);
        }
    }

    void Answer(UseSkill.Result result)
    {
        result.tcooltimes.AddRange(Learned(result.skill_id)?.cooltimes ?? []);
        result.global_cooltime_until_at = Calendar.ToMilliseconds(globalReadyAt);
        player.Send(result);
    }
}
