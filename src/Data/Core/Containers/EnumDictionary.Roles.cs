/*
 * Lets callers that know only the framework's dictionary interfaces use the table. Typed keys go
 * through ToInternalPair or the typed methods, boxed ones through Open, and both end as integer
 * keys of the one inner map. A member that changes the map must also raise the change count,
 * directly or through Counted, because walks in progress compare that count to notice a change.
 */
using System.Collections;

namespace Orvane;

// The standard collection interfaces, all in terms of the typed operations.
public partial class EnumDictionary<TKey, TValue>
{
    ICollection<TKey> IDictionary<TKey, TValue>.Keys => Keys;

    ICollection<TValue> IDictionary<TKey, TValue>.Values => Values;

    ICollection IDictionary.Keys => Keys;

    ICollection IDictionary.Values => Values;

    bool ICollection<KeyValuePair<TKey, TValue>>.IsReadOnly => false;

    bool IDictionary.IsReadOnly => false;

    bool IDictionary.IsFixedSize => false;

    bool ICollection.IsSynchronized => false;

    object ICollection.SyncRoot => map;

    ICollection<KeyValuePair<int, TValue>> RawTypedCollection => map;

    object? IDictionary.this[object key]
    {
        // A missing key reads as null here, whereas the typed indexer throws.
        get => ((IDictionary)map)[Open(key)];
        set
        {
            ((IDictionary)map)[Open(key)] = value;
            // Reached only once the map has taken the value; one of the wrong type throws first
            // and leaves walks going.
            changes++;
        }
    }

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> pair) => Add(pair.Key, pair.Value);

    bool ICollection<KeyValuePair<TKey, TValue>>.Contains(KeyValuePair<TKey, TValue> pair) =>
        RawTypedCollection.Contains(ToInternalPair(pair));

    /// <summary>
    /// The entry goes only if its value matches too: the right key with another value returns false
    /// and ends no walk.
    /// </summary>
    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> pair) =>
        Counted(RawTypedCollection.Remove(ToInternalPair(pair)));

    void ICollection<KeyValuePair<TKey, TValue>>.CopyTo(KeyValuePair<TKey, TValue>[] array, int index) =>
        throw new NotImplementedException();

    void ICollection.CopyTo(Array array, int index) => throw new NotImplementedException();

    void IDictionary.Add(object key, object? value)
    {
        ((IDictionary)map).Add(Open(key), value);
        changes++;
    }

    bool IDictionary.Contains(object key) => map.ContainsKey(Open(key));

    void IDictionary.Remove(object key) => Counted(map.Remove(Open(key)));

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();

    IDictionaryEnumerator IDictionary.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // Unboxing accepts any 32-bit enumeration and the plain number alike.
    static int Open(object key) => (int)key;
}
