/*
 * Wraps a Dictionary and adds a version counter of its own. Each change goes through the indexer's
 * setter, Remove or Clear, which raise the counter; an enumerator remembers the count it began
 * with and throws once the two differ. The counter is needed because a Dictionary in current .NET
 * lets a walk go on after Remove or Clear. Any new method that changes the map must raise it too.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Orvane;

/// <summary>
/// A hash map that templates fill. It is walked in slot order, where a new entry takes the slot that was freed last; every
/// change ends the walks in progress; <see cref="Keys"/> and <see cref="Values"/> are copies.
/// </summary>
public partial class ArraySerializedDictionary<TKey, TValue> : IDictionary<TKey, TValue>
    where TKey : notnull
{
    readonly Dictionary<TKey, TValue> map;
    int version;
    /// <summary>
    /// Set by the first write and reset only by Clear, so it stays true when every entry has been
    /// removed one by one. Count could not tell that case from a map that was never filled.
    /// </summary>
    bool hasTakenSlots;

    public ArraySerializedDictionary() : this(0) { }

    public ArraySerializedDictionary(IEqualityComparer<TKey>? comparer) : this(0, comparer) { }

    /// <summary>
    /// Only a positive capacity is raised to a prime. Zero passes as it is, and a negative one
    /// makes Dictionary throw.
    /// </summary>
    public ArraySerializedDictionary(int capacity, IEqualityComparer<TKey>? comparer = null) =>
        map = new(capacity > 0 ? PrimeHelper.GetPrime(capacity) : capacity, comparer);

    /// <summary>
    /// Add refuses keys that the new comparer holds equal: "a" and "A" from the source throw under
    /// one that ignores case.
    /// </summary>
    public ArraySerializedDictionary(IDictionary<TKey, TValue> dictionary, IEqualityComparer<TKey>? comparer = null)
        : this(dictionary?.Count ?? throw new ArgumentNullException(nameof(dictionary)), comparer)
    {
        foreach (var pair in dictionary)
            Add(pair);
    }

    /// <summary>
    /// A new copy on each read, so changes to it do not come back here. It compares keys by the
    /// default comparer.
    /// </summary>
    public Dictionary<TKey, TValue> AsDictionary => new(map);

    public int Count => map.Count;

    public bool IsReadOnly => false;

    public ICollection<TKey> Keys => map.Keys.ToArray();

    public ICollection<TValue> Values => map.Values.ToArray();

    public TValue this[TKey key]
    {
        get => map.TryGetValue(key, out var value) ? value : throw new KeyNotFoundException(key.ToString());
        set
        {
            map[key] = value;
            hasTakenSlots = true;
            // Writing over an existing key counts as a change too, even with an equal value.
            version++;
        }
    }

    public TValue this[TKey key, TValue defaultValue] => map.TryGetValue(key, out var value) ? value : defaultValue;

    /// <summary>
    /// The right side is worked out before the setter runs, so a duplicate key throws with the map
    /// and its version untouched.
    /// </summary>
    public void Add(TKey key, TValue value) =>
        this[key] = ContainsKey(key) ? throw new ArgumentException($"Key already exists: {key}") : value;

    public void Add(KeyValuePair<TKey, TValue> pair) => Add(pair.Key, pair.Value);

    public bool ContainsKey(TKey key) => map.ContainsKey(key);

    public bool ContainsValue(TValue value) => map.ContainsValue(value);

    /// <summary>
    /// Compares the value as well as the key, unlike Remove with a pair.
    /// </summary>
    public bool Contains(KeyValuePair<TKey, TValue> pair) => map.Contains(pair);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => map.TryGetValue(key, out value);

    public bool Remove(TKey key)
    {
        if (!map.Remove(key))
            return false;
        version++;
        return true;
    }

    /// <summary>Removes the pair's key, whatever its value.</summary>
    public bool Remove(KeyValuePair<TKey, TValue> pair) => Remove(pair.Key);

    public void Clear()
    {
        // Clearing a map that holds no slots is no change, so walks in progress may go on.
        if (!hasTakenSlots)
            return;
        map.Clear();
        hasTakenSlots = false;
        version++;
    }

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int index)
    {
        ArgumentNullException.ThrowIfNull(array);
        // An index equal to the length is allowed, so that an empty map can be copied to the end
        // of an array.
        if (index < 0 || index > array.Length)
            throw new ArgumentOutOfRangeException($"index = {index} array.Length = {array.Length}");
        if (array.Length - index < Count)
        {
            throw new ArgumentException($"The number of elements in the dictionary ({Count}) is greater than the available "
                + $"space from index to the end of the destination array {array.Length}.");
        }
        ((ICollection<KeyValuePair<TKey, TValue>>)map).CopyTo(array, index);
    }

    /// <summary>
    /// A foreach on this type uses the struct directly; through the interfaces below it is boxed.
    /// </summary>
    public Enumerator GetEnumerator() => new(this);

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks the pairs without garbage.</summary>
    public struct Enumerator(ArraySerializedDictionary<TKey, TValue> owner) : IEnumerator<KeyValuePair<TKey, TValue>>
    {
        readonly int version = owner.version;
        Dictionary<TKey, TValue>.Enumerator enumerator = owner.map.GetEnumerator();

        public KeyValuePair<TKey, TValue> Current => enumerator.Current;

        object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            // Checked before each step, so a change made during the last pass of a loop throws as
            // well.
            RequireSameVersion();
            return enumerator.MoveNext();
        }

        public void Reset()
        {
            RequireSameVersion();
            // Replaces the whole struct, which puts the walk back before the first pair.
            this = owner.GetEnumerator();
        }

        public readonly void Dispose() { }

        readonly void RequireSameVersion()
        {
            if (version != owner.version)
                throw new InvalidOperationException($"Enumerator version {version} != Dictionary version {owner.version}");
        }
    }
}
