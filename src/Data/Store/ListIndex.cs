namespace Orvane;

/// <summary>Lists by key, the keys in the order in which they first came.</summary>
public sealed class ListIndex<TKey, T> : OrderedDictionary<TKey, List<T>> where TKey : notnull
{
    public void Append(TKey key, T value)
    {
        if (!TryGetValue(key, out var list))
            this[key] = list = [];
        list.Add(value);
    }

    public void AddToEach(IEnumerable<TKey> keys, T value)
    {
        foreach (var key in keys)
            Append(key, value);
    }

    public IReadOnlyList<T>? Find(TKey key) => TryGetValue(key, out var list) ? list : null;

    public IReadOnlyList<T> FindOrEmpty(TKey key) => Find(key) ?? [];
}

/// <summary>Makes a <see cref="ListIndex{TKey, T}"/>.</summary>
static class ListIndex
{
    /// <summary>Lists each value under every key that it gives, as often as it gives it.</summary>
    public static ListIndex<TKey, T> IndexBy<TKey, T>(this IEnumerable<T> values, Func<T, IEnumerable<TKey>> keysOf)
        where TKey : notnull
    {
        ListIndex<TKey, T> index = [];
        foreach (var value in values)
            index.AddToEach(keysOf(value), value);
        return index;
    }
}
