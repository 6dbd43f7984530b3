using System.Runtime.InteropServices;

namespace Orvane;

/// <summary>Where rows of different lengths begin, and which of them lies at a place.</summary>
sealed class RowOffsets
{
    readonly List<float> lengths = [], ends = [];

    /// <summary>So many of the ends are up to date.</summary>
    int summed;

    public int Count => lengths.Count;

    public float Total => StartOf(Count);

    public float this[int row]
    {
        get => lengths[row];
        set
        {
            lengths[row] = value;
            summed = Math.Min(summed, row);
        }
    }

    /// <summary>Rows that are new get the given length; the others keep theirs.</summary>
    public void Resize(int count, float length = 0)
    {
        while (Count < count)
            lengths.Add(length);
        CollectionsMarshal.SetCount(lengths, count);
        CollectionsMarshal.SetCount(ends, count);
        summed = Math.Min(summed, count);
    }

    public float StartOf(int row)
    {
        for (; summed < row; summed++)
            ends[summed] = (summed == 0 ? 0 : ends[summed - 1]) + lengths[summed];
        return row <= 0 ? 0 : ends[row - 1];
    }

    /// <summary>The first row that ends beyond a place, or else the last.</summary>
    public int RowAt(float place)
    {
        if (place >= Total)
            return Math.Max(Count - 1, 0);
        int found = ends.BinarySearch(place);
        return found < 0 ? ~found : found + 1;
    }
}
