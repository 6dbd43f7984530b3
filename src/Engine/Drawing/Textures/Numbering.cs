using System.Runtime.CompilerServices;

namespace Orvane.Engine;

/// <summary>
/// Numbers values in the order in which they first come. It is compiled at full speed from the start, since the first pictures
/// are read before the runtime would improve it.
/// </summary>
sealed class Numbering<T> where T : unmanaged, IEquatable<T>
{
    const int FirstSlots = 1024, GoldenRatio = unchecked((int)0x9E3779B9);

    T[] values = new T[FirstSlots / 2];

    /// <summary>One more than the number of the value that is looked for here, or else in the next slot; 0 ends the search.</summary>
    int[] slots = new int[FirstSlots];

    public Numbering(T first) => NumberOf(first);

    public int Count { get; private set; }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public int NumberOf(T value)
    {
        int slot = SlotOf(value);
        if (slots[slot] > 0)
            return slots[slot] - 1;
        if (Count == values.Length)
        {
            Grow();
            slot = SlotOf(value);
        }

        values[Count] = value;
        slots[slot] = ++Count;
        return Count - 1;
    }

    public T[] ToArray() => values[..Count];

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    int SlotOf(T value)
    {
        int mixed = value.GetHashCode() * GoldenRatio;
        int slot = (mixed ^ mixed >>> 16) & slots.Length - 1;
        while (slots[slot] is > 0 and var number && !values[number - 1].Equals(value))
            slot = slot + 1 & slots.Length - 1;
        return slot;
    }

    void Grow()
    {
        Array.Resize(ref values, values.Length * 2);
        slots = new int[slots.Length * 2];
        for (int number = 0; number < Count; number++)
            slots[SlotOf(values[number])] = number + 1;
    }
}
