using System.Collections;

namespace Orvane;

/// <summary>
/// A set of members of a 32-bit enumeration. It is walked in the order of addition; a new member takes the place that was
/// freed last, and an emptied set starts over. Every change ends the walks in progress. <c>CopyTo</c> is not supported.
/// </summary>
public class EnumHashSet<T> : ICollection<T>
    where T : struct, Enum
{
    readonly HashSet<int> set = [];
    int changes;

    public EnumHashSet() { }

    public EnumHashSet(IEnumerable<T> members) => UnionWith(members);

    public IReadOnlySet<int> Raw => set;

    public IReadOnlyCollection<int> RawTypedCollection => set;

    public int Count => set.Count;

    public IEqualityComparer<T> Comparer => throw new NotImplementedException();

    bool ICollection<T>.IsReadOnly => false;

    public static int ToInternalKey(T key) => BitConvert.Enum32ToInt(key);

    public static T ToExternalKey(int key) => BitConvert.IntToEnum32<T>(key);

    public bool Add(T key) => Counted(set.Add(ToInternalKey(key)));

    public bool Remove(T key) => Counted(set.Remove(ToInternalKey(key)));

    public bool Contains(T key) => set.Contains(ToInternalKey(key));

    public void Clear()
    {
        bool hadMembers = Count > 0;
        set.Clear();
        Counted(hadMembers);
    }

    public int RemoveWhere(Predicate<T> match)
    {
        int removed = set.RemoveWhere(key => match(ToExternalKey(key)));
        Counted(removed > 0);
        return removed;
    }

    public void TrimExcess() => set.TrimExcess();

    public void IntersectWith(IEnumerable<T> other) => Change(other, static (own, keys) => own.IntersectWith(keys));

    public void ExceptWith(IEnumerable<T> other) => Change(other, static (own, keys) => own.ExceptWith(keys));

    public void UnionWith(IEnumerable<T> other) => Change(other, static (own, keys) => own.UnionWith(keys));

    public void SymmetricExceptWith(IEnumerable<T> other)
    {
        set.SymmetricExceptWith(KeysOf(other));
        Counted(true);
    }

    public bool Overlaps(IEnumerable<T> other) => set.Overlaps(KeysOf(other));

    public bool SetEquals(IEnumerable<T> other) => set.SetEquals(KeysOf(other));

    public bool IsSubsetOf(IEnumerable<T> other) => set.IsSubsetOf(KeysOf(other));

    public bool IsProperSubsetOf(IEnumerable<T> other) => set.IsProperSubsetOf(KeysOf(other));

    public bool IsSupersetOf(IEnumerable<T> other) => set.IsSupersetOf(KeysOf(other));

    public bool IsProperSupersetOf(IEnumerable<T> other) => set.IsProperSupersetOf(KeysOf(other));

    /// <summary>Two sets are never equal, whatever they hold; <see cref="SetEquals"/> compares the members.</summary>
    public bool Equals(EnumHashSet<T>? other) => ReferenceEquals(this, other);

    public void CopyTo(T[] array, int index = 0) => throw new NotImplementedException();

    public void CopyTo(T[] array, int index, int count) => throw new NotImplementedException();

    public Enumerator GetEnumerator() => new(this);

    void ICollection<T>.Add(T item) => Add(item);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static IEnumerable<int> KeysOf(IEnumerable<T> other) => other is EnumHashSet<T> own ? own.set : other.Select(ToInternalKey);

    // For operations that only add or only remove, so that the count tells whether anything changed.
    void Change(IEnumerable<T> other, Action<HashSet<int>, IEnumerable<int>> operation)
    {
        int before = Count;
        operation(set, KeysOf(other));
        Counted(Count != before);
    }

    bool Counted(bool changed)
    {
        if (!changed)
            return false;
        changes++;
        // The framework's set remembers its freed places when its last member goes, but not when it is cleared.
        if (Count == 0)
            set.Clear();
        return true;
    }

    /// <summary>Walks the members without garbage.</summary>
    public struct Enumerator(EnumHashSet<T> owner) : IEnumerator<T>
    {
        readonly int changes = owner.changes;
        HashSet<int>.Enumerator enumerator = owner.set.GetEnumerator();

        public T Current => ToExternalKey(enumerator.Current);

        object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            Walks.RequireUnchanged(changes, owner.changes);
            return enumerator.MoveNext();
        }

        public void Reset()
        {
            Walks.RequireUnchanged(changes, owner.changes);
            this = owner.GetEnumerator();
        }

        public readonly void Dispose() { }
    }
}
