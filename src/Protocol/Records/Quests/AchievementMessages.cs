namespace Orvane.Wire;

/// <summary>The player's progress in an achievement or title.</summary>
[ProtoContract]
public sealed class TAchievement : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(3)] public int state { get; set; }
    [ProtoMember(4)] public long param1 { get; set; }
    [ProtoMember(5)] public long param2 { get; set; }
    [ProtoMember(6)] public long param3 { get; set; }
    [ProtoMember(7)] public long param4 { get; set; }
    [ProtoMember(8)] public bool favorited { get; set; }
    [ProtoMember(9)] public long updated_at { get; set; } // Unix seconds
    [ProtoMember(10)] public long until_at { get; set; }
    [ProtoMember(11)] public int last_stamp_ymd { get; set; }
}

/// <summary>A list of achievements.</summary>
[ProtoContract]
public sealed class TAchievements : Extensible
{
    [ProtoMember(1)] public List<TAchievement> achievements { get; } = [];
}

/// <summary>A title and its objectives.</summary>
[ProtoContract]
public sealed class TTitle : Extensible
{
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2)] public int state { get; set; }
    [ProtoMember(3)] public List<TTitleObjective> objectives { get; } = [];
    [ProtoMember(4)] public uint collectedAt { get; set; }
}

/// <summary>The progress in one objective of a title.</summary>
[ProtoContract]
public sealed class TTitleObjective : Extensible
{
    [ProtoMember(1)] public int type { get; set; }
    [ProtoMember(2)] public long dataID { get; set; }
    [ProtoMember(3)] public int state { get; set; }
    [ProtoMember(4)] public int param1 { get; set; }
    [ProtoMember(5)] public int param2 { get; set; }
    [ProtoMember(6)] public int param3 { get; set; }
    [ProtoMember(7)] public int param4 { get; set; }
}

/// <summary>Achievements advanced.</summary>
[ProtoContract]
public sealed class AchievementUpdated : Extensible
{
    [ProtoMember(1)] public List<TAchievement> achievements { get; } = [];
}

/// <summary>Asks for all achievements.</summary>
[ProtoContract]
public sealed class GetAchievements : Extensible, IRequest<GetAchievements.Result>, IRepeatable
{
    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TAchievement> achievements { get; } = [];
    }
}

/// <summary>Claims an achievement's reward.</summary>
[ProtoContract]
public sealed class GetAchievementReward : Extensible, IRequest<GetAchievementReward.Result>
{
    [ProtoMember(1)] public long achievementID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public int dones { get; set; }
    }
}

/// <summary>Claims all rewards of one kind of achievement.</summary>
[ProtoContract]
public sealed class GetAchievementRewardAll : Extensible, IRequest<GetAchievementRewardAll.Result>
{
    public AchievementType type { get; set; }
    [ProtoMember(2)] public List<long> achievement_ids { get; } = [];

    /// <summary>For the serializer: <see cref="type"/>, refusing what the enumeration does not declare.</summary>
    [ProtoMember(1, IsRequired = true), EditorBrowsable(EditorBrowsableState.Never)]
    public int WireType
    {
        get => (int)WireEnum.Declared(type);
        set => type = WireEnum.Declared((AchievementType)value);
    }

    /// <summary>The kinds of achievements whose rewards can be claimed together.</summary>
    public enum AchievementType
    {
        NONE = 0,
        DAILY = 1,
        WEEKLY = 2,
        TITLE_NORMAL = 3,
        TITLE_CHALLENGE = 4,
        TITLE_LIFE = 5,
        CLAN_MISSION = 6,
        EVENT = 7,
    }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Marks or unmarks a title as a favourite.</summary>
[ProtoContract]
public sealed class SetAchievementFavorite : Extensible
{
    [ProtoMember(1)] public int achievementID { get; set; }
    [ProtoMember(2)] public bool favorited { get; set; }
}

/// <summary>Wears a title, or none with 0.</summary>
[ProtoContract]
public sealed class SetTitle : Extensible, IRequest<SetTitle.Result>
{
    [ProtoMember(1)] public int titleID { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
    }
}

/// <summary>The player has seen the new titles.</summary>
[ProtoContract]
public sealed class CheckNewTitle : Extensible;
