/*
 * Shows the keys or the values of a table without copying them: a view reads from its owner, so
 * later changes show through it. Walking wraps the table's own enumerator, which sets the order
 * and throws on the next step once the table has changed. A foreach over a concrete view gets the
 * struct enumerator directly, while interface callers reach the same one through Walk, where it is
 * boxed.
 */
using System.Collections;

namespace Orvane;

// The keys and the values as collections of their own.
public partial class EnumDictionary<TKey, TValue>
{
    /// <summary>The live keys of a table.</summary>
    public sealed class KeyCollection(EnumDictionary<TKey, TValue> owner) : View<TKey>(owner, "key")
    {
        public override bool Contains(TKey item) => Owner.ContainsKey(item);

        public Enumerator GetEnumerator() => new(Owner);

        protected override IEnumerator<TKey> Walk() => GetEnumerator();

        public struct Enumerator(EnumDictionary<TKey, TValue> owner) : IEnumerator<TKey>
        {
            /// <summary>
            /// Must not become readonly: MoveNext would then advance a copy, and the walk would
            /// never leave its start.
            /// </summary>
            EnumDictionary<TKey, TValue>.Enumerator enumerator = owner.GetEnumerator();

            public TKey Current => enumerator.Current.Key;

            object IEnumerator.Current => Current;

            public bool MoveNext() => enumerator.MoveNext();

            public void Reset() => enumerator.Reset();

            public readonly void Dispose() { }
        }
    }

    /// <summary>The live values of a table.</summary>
    public sealed class ValueCollection(EnumDictionary<TKey, TValue> owner) : View<TValue>(owner, "value")
    {
        /// <summary>
        /// Scans the values one by one, whereas the key view does a hash lookup.
        /// </summary>
        public override bool Contains(TValue item) => Owner.ContainsValue(item);

        public Enumerator GetEnumerator() => new(Owner);

        protected override IEnumerator<TValue> Walk() => GetEnumerator();

        public struct Enumerator(EnumDictionary<TKey, TValue> owner) : IEnumerator<TValue>
        {
            EnumDictionary<TKey, TValue>.Enumerator enumerator = owner.GetEnumerator();

            public TValue Current => enumerator.Current.Value;

            /// <summary>
            /// Goes through Entry, which throws before the first step and after the last; the typed
            /// Current makes no such check.
            /// </summary>
            object? IEnumerator.Current => enumerator.Value;

            public bool MoveNext() => enumerator.MoveNext();

            public void Reset() => enumerator.Reset();

            public readonly void Dispose() { }
        }
    }

    /// <summary>What both views share: they follow their table and cannot change it.</summary>
    public abstract class View<T>(EnumDictionary<TKey, TValue> owner, string kind) : ICollection<T>, ICollection
    {
        public int Count => Owner.Count;

        bool ICollection<T>.IsReadOnly => true;

        bool ICollection.IsSynchronized => false;

        object ICollection.SyncRoot => Owner.map;

        /// <summary>
        /// Derived views use this instead of their own constructor parameter, which would otherwise
        /// be stored a second time.
        /// </summary>
        protected EnumDictionary<TKey, TValue> Owner => owner;

        public abstract bool Contains(T item);

        public void CopyTo(T[] array, int index) => throw new NotImplementedException();

        void ICollection.CopyTo(Array array, int index) => throw new NotImplementedException();

        void ICollection<T>.Add(T item) => throw Refusal();

        bool ICollection<T>.Remove(T item) => throw Refusal();

        void ICollection<T>.Clear() => throw Refusal();

        IEnumerator<T> IEnumerable<T>.GetEnumerator() => Walk();

        IEnumerator IEnumerable.GetEnumerator() => Walk();

        protected abstract IEnumerator<T> Walk();

        /// <summary>
        /// Built here and thrown by the caller, so Clear refuses even when the table is empty.
        /// </summary>
        NotSupportedException Refusal() => new($"Mutating a {kind} collection derived from a dictionary is not allowed.");
    }
}
