namespace Orvane;

/// <summary>The order of a clan's members: one leading key, the others as tie-breaks, each with a direction of its own.</summary>
public sealed class MemberOrder : IComparer<TPlayer>
{
    public enum Key { Level, WeekScore, TotalScore, Connection }

    static readonly Key[] tieBreaks = [Key.Connection, Key.Level, Key.WeekScore, Key.TotalScore];

    readonly HashSet<Key> ascending = [];

    public Key Leading { get; private set; } = Key.Connection;

    public bool IsAscending(Key key) => ascending.Contains(key);

    /// <summary>Makes the key the leading one, and turns its direction round.</summary>
    public void Choose(Key key)
    {
        Leading = key;
        if (!ascending.Add(key))
            ascending.Remove(key);
    }

    public int Compare(TPlayer? x, TPlayer? y) => tieBreaks.Prepend(Leading)
        .Select(key => ValueOf(x, key).CompareTo(ValueOf(y, key)) * (IsAscending(key) ? 1 : -1))
        .FirstOrDefault(order => order != 0);

    static long ValueOf(TPlayer? member, Key key) => key switch
    {
        Key.Level => member?.@public?.level,
        Key.WeekScore => member?.clan?.week_score,
        Key.TotalScore => member?.clan?.score,
        _ => member?.clan?.last_connected_at == -1 ? long.MaxValue : member?.clan?.last_connected_at,
    } ?? 0;
}
