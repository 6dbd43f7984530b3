using System.Buffers;

namespace Orvane.Engine;

/// <summary>A borrowed copy of a list, to walk while hooks change the list itself. It makes no garbage.</summary>
public readonly ref struct Snapshot<T>
{
    readonly T[] items;
    readonly int count;

    public Snapshot(ReadOnlySpan<T> source)
    {
        count = source.Length;
        items = ArrayPool<T>.Shared.Rent(count);
        source.CopyTo(items);
    }

    public Span<T>.Enumerator GetEnumerator() => items.AsSpan(0, count).GetEnumerator();

    public void Dispose() => ArrayPool<T>.Shared.Return(items, clearArray: true);
}
