namespace Orvane;

/// <summary>A short column of pooled <see cref="StatRow"/>s that is rewritten at every refresh.</summary>
public sealed class StatList : Component
{
    ObjectPoolManager Pool => field ??= Get<ObjectPoolManager>()!;

    public void Clear() => Pool.Clear();

    public StatRow Add(string name, string value = "", Ink valueInk = default) => NextRow().Show(name, value, valueInk);

    public void AddHeading(string text) => NextRow().ShowHeading(text);

    /// <summary>A heading and a row for each stat, named as for the job; nothing if there are none.</summary>
    public void AddSection(string heading, EnumDictionary<Stat, float> stats, int job)
    {
        if (stats.Count > 0)
            AddHeading(heading);
        foreach (var (stat, value) in stats)
            Add(ResourceOption.GetName(stat, job), value.ToMoneyNum());
    }

    StatRow NextRow() => Pool.CloneCell().Get<StatRow>()!;
}
