using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>
/// A table keyed by a 32-bit enumeration. It is walked in the order of addition, and a new key takes the place that was
/// freed last; screens list stat lines in that order. Every change ends the walks in progress. Neither the table nor its
/// views support <c>CopyTo</c>, which <c>ToList</c> relies on: copy with <c>Select</c> or a loop.
/// </summary>
public partial class EnumDictionary<TKey, TValue> : IDictionary<TKey, TValue>, IDictionary
    where TKey : struct, Enum
{
    readonly Dictionary<int, TValue> map;

    // The framework's own walkers survive removals and overwrites.
    int changes;

    public EnumDictionary(int capacity = 0)
    {
        if (capacity < 0)
            throw new ArgumentOutOfRangeException(nameof(capacity), "Non-negative number required.");
        map = new Dictionary<int, TValue>(capacity);
    }

    public IReadOnlyDictionary<int, TValue> Raw => map;

    public int Count => map.Count;

    public IEqualityComparer<TKey> Comparer => throw new NotImplementedException();

    public KeyCollection Keys => new(this);

    public ValueCollection Values => new(this);

    public TValue this[TKey key]
    {
        get => TryGetValue(key, out var value)
            ? value
            : throw new KeyNotFoundException("The given key was not present in the dictionary.");
        set
        {
            map[ToInternalKey(key)] = value;
            changes++;
        }
    }

    public static int ToInternalKey(TKey key) => BitConvert.Enum32ToInt(key);

    public static TKey ToExternalKey(int key) => BitConvert.IntToEnum32<TKey>(key);

    public static KeyValuePair<int, TValue> ToInternalPair(KeyValuePair<TKey, TValue> pair) =>
        new(ToInternalKey(pair.Key), pair.Value);

    public static KeyValuePair<TKey, TValue> ToExternalPair(KeyValuePair<int, TValue> pair) =>
        new(ToExternalKey(pair.Key), pair.Value);

    public void Add(TKey key, TValue value)
    {
        map.Add(ToInternalKey(key), value);
        changes++;
    }

    public bool Remove(TKey key) => Counted(map.Remove(ToInternalKey(key)));

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => map.TryGetValue(ToInternalKey(key), out value);

    public TValue? GetValueOrDefault(TKey key) => map.GetValueOrDefault(ToInternalKey(key));

    public bool ContainsKey(TKey key) => map.ContainsKey(ToInternalKey(key));

    public bool ContainsValue(TValue value) => map.ContainsValue(value);

    public void Clear()
    {
        if (Counted(Count > 0))
            map.Clear();
    }

    public Enumerator GetEnumerator() => new(this);

    /// <summary>Two tables are never equal, whatever they hold.</summary>
    public bool Equals(EnumDictionary<TKey, TValue>? other) => ReferenceEquals(this, other);

    bool Counted(bool changed)
    {
        if (changed)
            changes++;
        return changed;
    }

    /// <summary>Walks the entries without garbage.</summary>
    public struct Enumerator(EnumDictionary<TKey, TValue> owner) : IEnumerator<KeyValuePair<TKey, TValue>>, IDictionaryEnumerator
    {
        readonly int changes = owner.changes;
        Dictionary<int, TValue>.Enumerator enumerator = owner.map.GetEnumerator();
        bool isOnEntry;

        public KeyValuePair<TKey, TValue> Current => ToExternalPair(enumerator.Current);

        public DictionaryEntry Entry => isOnEntry
            ? new DictionaryEntry(Current.Key, Current.Value)
            : throw new InvalidOperationException("Enumeration has either not started or has already finished.");

        public object Key => Entry.Key;

        public object? Value => Entry.Value;

        object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            Walks.RequireUnchanged(changes, owner.changes);
            return isOnEntry = enumerator.MoveNext();
        }

        public void Reset()
        {
            Walks.RequireUnchanged(changes, owner.changes);
            this = owner.GetEnumerator();
        }

        public readonly void Dispose() { }
    }
}
