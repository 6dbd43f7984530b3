namespace Orvane;

/// <summary>
/// What the client knows of one skill: its data, its learned level and its cool-down. A skill with several charges has a queue of
/// recoveries that run one after the other, and the cool-down shows the first.
/// </summary>
public sealed class PlayerSkillData
{
    const int Unknown = -1;

    /// <summary>Added to a recovery that starts now, so that it does not end here before it does on the server.</summary>
    const int LatencyMilliseconds = 200;

    CoolTimeData? _coolTime;
    int cacheCount = Unknown;

    PlayerSkillData() { }

    /// <summary>0 for a skill that the game data lacks.</summary>
    public long ID { get; private init; }

    public ResourceSkill? Data { get; private init; }

    /// <summary>Null while the skill is not learned.</summary>
    public TSkill? TData { get; private set; }

    public Zodiac.Type ZodiacType { get; private init; }

    public int Level => TData?.level ?? 1;

    public int MaxCount => Data?.maxSerialFireCount.Get(Level) ?? 0;

    public int Priority => TData?.priority ?? 0;

    public float CastTime => Data?.castTime.Get(Level) ?? 0;

    public static PlayerSkillData GetInstance(long skillID, Zodiac.Type type) =>
        ResourceSkill.Get(skillID) is { } data ? new() { ID = skillID, Data = data, ZodiacType = type } : new();

    public void UpdateTSkill(TSkill skill)
    {
        TData = skill;
        cacheCount = Unknown;
    }

    /// <summary>The record is the one that the player's unit starts; null until there has been a unit.</summary>
    public CoolTimeData? CoolTime(bool refresh)
    {
        _coolTime = MyPlayerUnit.Get()?.GetSkillCoolTime(ID) ?? _coolTime;
        if (refresh)
            Refresh();
        return _coolTime;
    }

    /// <summary>
    /// Once the cool-down has run out, drops the finished recoveries and shows the next. After a login that is the first.
    /// </summary>
    /// <returns>Whether there was any.</returns>
    public bool Refresh()
    {
        cacheCount = Unknown;
        if (Data == null || TData is not { cooltimes: { Count: > 0 } queue } || MyPlayerUnit.Get() is not { } unit
            || CoolTime(refresh: false) is not { IsCooling: false } shown || unit.ContainsWaitStartCoolingSkills(ID))
            return false;
        queue.RemoveAll(static recovery => recovery.coolUntilAt < GameTime.Get().NowMilliseconds);
        shown.Reset(queue.GetSafe(0));
        return true;
    }

    public PlayerSkillData GetUpdated()
    {
        Refresh();
        return this;
    }

    /// <summary>How often the skill can be used now.</summary>
    public int Count(bool refresh) =>
        Data == null || CoolTime(refresh) is not { } shown ? 0
        : TData != null ? MaxCount - TData.cooltimes.Count
        : shown.IsCooling ? 0 : 1;

    /// <summary>The count, held still until the next refresh or change so that skills can be sorted by it.</summary>
    public int GetCacheCount()
    {
        if (cacheCount == Unknown)
            cacheCount = Count(refresh: true);
        return cacheCount;
    }

    /// <summary>Queues the recovery of a use, and gives the one that is to be shown.</summary>
    public TCoolTime? AddLastAndGetFirstTCoolTime()
    {
        if (Data == null)
            return null;
        CoolTime(refresh: true);
        bool hasShape = MyPlayer.Get()?.IsPetSummoned(ItemPetType.TRANSFORM) == true;
        float seconds = SkillRule.GetCoolTime(Data, Level, (hasShape ? MyPlayerUnit.Get()?.gs_tunit?.buff : null) ?? []);
        var queue = TData?.cooltimes ?? [];
        long start = queue is [.., var last] ? last.coolUntilAt : GameTime.Get().NowMilliseconds + LatencyMilliseconds;
        queue.Add(new() { coolTime = seconds, coolUntilAt = start + (long)(seconds * TimeSpan.MillisecondsPerSecond) });
        return queue[0];
    }
}
