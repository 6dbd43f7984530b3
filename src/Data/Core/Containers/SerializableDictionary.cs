namespace Orvane;

/// <summary>
/// A small table that templates fill, kept as a list of keys beside a list of values. A missing key is never an error: it
/// reads as the default, and writing it adds nothing.
/// </summary>
public class SerializableDictionary<TKey, TValue>
{
    public List<TKey> Keys { get; } = [];

    public List<TValue?> Values { get; } = [];

    public int Count => Keys.Count;

    public TValue? this[TKey key]
    {
        get => Values.GetSafe(Keys.IndexOf(key));
        set => Values.SetSafe(Keys.IndexOf(key), value);
    }

    public bool Add(TKey key, TValue value)
    {
        if (ContainsKey(key))
            return false;
        Keys.Add(key);
        Values.Add(value);
        return true;
    }

    public bool Remove(TKey key)
    {
        int index = Keys.IndexOf(key);
        if (index >= 0 && !RemoveAt(index))
            Keys.RemoveAt(index);
        return index >= 0;
    }

    public bool RemoveAt(int index)
    {
        if (index < 0 || index >= Keys.Count || index >= Values.Count)
            return false;
        Keys.RemoveAt(index);
        Values.RemoveAt(index);
        return true;
    }

    public bool Clear()
    {
        Keys.Clear();
        Values.Clear();
        return true;
    }

    public bool ContainsKey(TKey key) => Keys.Contains(key);

    public bool ContainsValue(TValue value) => Values.Contains(value);

    public bool TryGetValue(TKey key, out TValue? value)
    {
        int index = Keys.IndexOf(key);
        value = Values.GetSafe(index);
        return index >= 0;
    }

    public TValue? GetValueOrDefault(TKey key) => this[key];

    public TValue? GetOr(TKey key, TValue? _default) => TryGetValue(key, out var value) ? value : _default;

    /// <summary>For whoever fills the two lists directly: of a key that was given twice, the last value counts.</summary>
    public void OnAfterLoad()
    {
        for (int i = 0; i < Keys.Count; i++)
            this[Keys[i]] = Values.GetSafe(i);
    }
}
