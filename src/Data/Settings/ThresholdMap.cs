namespace Orvane;

/// <summary>Values that each hold from their threshold up to the next one.</summary>
public sealed class ThresholdMap(IDictionary<int, long> steps)
{
    readonly KeyValuePair<int, long>[] ascending = [.. steps.OrderBy(step => step.Key)];

    /// <summary>The value of the greatest threshold not above <paramref name="number"/>; 0 below the first.</summary>
    public long At(int number)
    {
        long value = 0;
        foreach ((int threshold, long amount) in ascending)
        {
            if (threshold > number)
                break;
            value = amount;
        }
        return value;
    }

    /// <summary>
    /// What the numbers 1 to <paramref name="count"/> earn together. A negative step counts only as the last one.
    /// </summary>
    public long SumUpTo(int count)
    {
        if (count <= 0)
            return 0;
        long sum = 0;
        long amount = 0;
        long counted = 0;
        foreach ((int threshold, long next) in ascending)
        {
            if (threshold > count)
                break;
            long before = threshold - 1L;
            sum += Math.Max(amount, 0) * Math.Max(before - counted, 0);
            amount = next;
            counted = before;
        }
        return sum + amount * (count - counted);
    }
}
