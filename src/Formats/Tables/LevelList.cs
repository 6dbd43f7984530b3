namespace Orvane.Formats;

/// <summary>
/// A list for each level that the data mentions. Other levels get the fallback alone, never a lower level's list.
/// </summary>
public sealed class LevelList<T>
{
    readonly T[] defaultList;
    readonly Dictionary<int, List<T>>? levels;

    /// <param name="parser">Appends what one child holds to the list of the child's "Level".</param>
    public LevelList(XmlValues node, string name, T fallback, Action<TXMLElement, List<T>>? parser)
    {
        defaultList = [fallback];
        foreach (var child in node.GetChildren(name))
        {
            int level = child.GetAttributeInt("Level");
            levels ??= [];
            if (!levels.TryGetValue(level, out var values))
                levels[level] = values = [];
            parser?.Invoke(child, values);
        }
    }

    public IReadOnlyList<T> GetValues(int level) =>
        levels != null && levels.TryGetValue(level, out var values) ? values : defaultList;

    public T? GetValue(int level, Func<T, bool> predicate) => GetValues(level).FirstOrDefault(predicate);
}
