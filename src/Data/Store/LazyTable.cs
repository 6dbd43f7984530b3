namespace Orvane;

/// <summary>
/// A large table: its entries by id in the order of the file, each of which builds its record when first asked.
/// </summary>
sealed class LazyTable<T>(Func<SmartXmlNode, LazyResourceNode<T>> makeEntry) where T : class
{
    readonly OrderedDictionary<long, LazyResourceNode<T>> entries = [];
    volatile IReadOnlyList<T>? all;

    /// <summary>Every sound record. The first caller builds those that nobody has asked for yet.</summary>
    public IReadOnlyList<T> All => all ?? BuildAll();

    public IReadOnlyList<T> BuildAll() => all ??= [.. entries.Values.Select(entry => entry.TryGetNode()).OfType<T>()];

    public T? Find(long id) => FindEntry(id)?.TryGetNode();

    public LazyResourceNode<T>? FindEntry(long id) => entries.TryGetValue(id, out var entry) ? entry : null;

    /// <summary>Appends the records of those ids that have one.</summary>
    public List<T> FindAll(IReadOnlyList<long> ids, List<T> into)
    {
        for (int i = 0; i < ids.Count; i++)
        {
            if (Find(ids[i]) is { } record)
                into.Add(record);
        }
        return into;
    }

    public void Add(long id, SmartXmlNode node)
    {
        entries[id] = makeEntry(node);
        entries[id].id = id;
        all = null;
    }
}
