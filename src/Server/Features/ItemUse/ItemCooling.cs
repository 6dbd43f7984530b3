namespace Orvane.Practice;

/// <summary>When a character may use items again: those of a group cool together, all others with their type.</summary>
sealed class ItemCooling() : CharacterState("itemCooling")
{
    /// <summary>The client is told the end to the nearest second, and its requests do not all travel equally fast.</summary>
    const double Leniency = 0.6;

    public Dictionary<int, double> GroupEnds { get; init; } = [];

    public Dictionary<int, double> TypeEnds { get; init; } = [];

    public bool IsCooling(ResourceItem kind, double now) => now + Leniency < (kind.groupCoolTimeID > 0
        ? GroupEnds.GetValueOrDefault(kind.groupCoolTimeID)
        : TypeEnds.GetValueOrDefault((int)kind.type));

    public void Start(ResourceItem kind, int level, double now)
    {
        TypeEnds[(int)kind.type] = now + kind.coolTime.Get(level);
        if (UseRule.GetGroup(kind) is { } group)
            GroupEnds[kind.groupCoolTimeID] = now + group.second;
    }

    public TGroupCoolTime Describe(int groupID) =>
        new() { cool_time_id = groupID, until_at = (long)Math.Round(GroupEnds.GetValueOrDefault(groupID)) };
}
