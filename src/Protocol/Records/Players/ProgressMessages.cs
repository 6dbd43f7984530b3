namespace Orvane.Wire;

/// <summary>One of the player's skills changed.</summary>
[ProtoContract]
public sealed class SkillUpdated : Extensible
{
    [ProtoMember(1)] public TSkill? skill { get; set; }
}

/// <summary>Raises a skill by a level.</summary>
[ProtoContract]
public sealed class UpgradeSkill : Extensible, IRequest<UpgradeSkill.Result>
{
    [ProtoMember(1)] public int skillDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Raises a skill's extra level.</summary>
[ProtoContract]
public sealed class UpgradeExtraSkill : Extensible, IRequest<UpgradeExtraSkill.Result>
{
    [ProtoMember(1, IsRequired = true)] public int skill_data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Chooses the player's extra skill.</summary>
[ProtoContract]
public sealed class SetExtraSkill : Extensible, IRequest<SetExtraSkill.Result>
{
    [ProtoMember(1, IsRequired = true)] public int skill_data_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>A skill's extra experience changed.</summary>
[ProtoContract]
public sealed class UpdateExtraSkillExp : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int skill_data_id { get; set; }
    [ProtoMember(2)] public int extra_exp { get; set; }
}

/// <summary>The client has cleared its skill cool-downs.</summary>
[ProtoContract]
public sealed class ResetAllSkillCoolTime : Extensible;

/// <summary>Sets how eagerly automatic combat uses a skill.</summary>
[ProtoContract]
public sealed class SetSkillPriority : Extensible
{
    [ProtoMember(1)] public int skillDataID { get; set; }
    [ProtoMember(2)] public int priority { get; set; }
}

/// <summary>Raises a stat.</summary>
[ProtoContract]
public sealed class UpgradeStat : Extensible, IRequest<UpgradeStat.Result>
{
    [ProtoMember(1)] public int statDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>Unlocks the stat of a stone.</summary>
[ProtoContract]
public sealed class UnlockStoneStat : Extensible, IRequest<UnlockStoneStat.Result>
{
    [ProtoMember(1)] public long itemDataID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The player's experience changed.</summary>
[ProtoContract]
public sealed class EXPUpdated : Extensible
{
    [ProtoMember(1)] public int exp { get; set; }
    [ProtoMember(2)] public int max_exp { get; set; }
    [ProtoMember(3)] public int apply_penalty { get; set; }
}

/// <summary>One of the player's level tracks changed.</summary>
[ProtoContract]
public sealed class UpdateTLevel : Extensible
{
    [ProtoMember(1)] public TLevel? tlevel { get; set; }
}

/// <summary>The player's record changed.</summary>
[ProtoContract]
public sealed class PlayerUpdated : Extensible
{
    [ProtoMember(1)] public TPlayer? player { get; set; }
}

/// <summary>A quick slot changed, on either side.</summary>
[ProtoContract]
public sealed class SetQuickSlot : Extensible
{
    [ProtoMember(1)] public int index { get; set; }
    [ProtoMember(2)] public TQuickSlot? quickSlot { get; set; }
}

/// <summary>Chooses the two potions at hand.</summary>
[ProtoContract]
public sealed class SetPotionSlot : Extensible
{
    [ProtoMember(1)] public int potionID_1 { get; set; }
    [ProtoMember(2)] public int potionID_2 { get; set; }
}

/// <summary>Shows or hides the character's hat.</summary>
[ProtoContract]
public sealed class ChangeHideHat : Extensible
{
    [ProtoMember(1, IsRequired = true)] public bool hide_hat { get; set; }
}
