namespace Orvane.Formats;

/// <summary>
/// Writes or reads the frequencies of one stretch after another, as whole numbers of steps. How large a number is to be expected
/// follows from those around it, in the same stretch and in the last one.
/// </summary>
sealed class SpectrumCoder(IBitCoder bits)
{
    public const int Channels = 2;

    /// <summary>A greater number goes on in binary.</summary>
    const int LongestCount = 14;

    const int Surroundings = 16, LongestBinary = 16;

    readonly ushort[] ofNumbers = new ushort[Surroundings * LongestCount];
    readonly ushort[] ofSteps = new ushort[LongestCount], ofLengths = new ushort[LongestBinary];
    readonly int[] lastSteps = new int[Bands.Length - 1];

    /// <summary>With an empty place on either side.</summary>
    readonly int[][] last = [new int[LappedTransform.Size + 2], new int[LappedTransform.Size + 2]];

    /// <summary>Where each band begins. They widen, since the ear tells low notes apart better than high ones.</summary>
    public static ReadOnlySpan<int> Bands =>
        [0, 4, 8, 12, 16, 20, 24, 28, 32, 40, 48, 56, 64, 72, 80, 96, 112, 128, 144, 160, 184, 208, 232, 256];

    /// <summary>Forgets what it has learned, as at the start of a file.</summary>
    public void Reset()
    {
        Array.Fill(ofNumbers, IBitCoder.Even);
        Array.Fill(ofSteps, IBitCoder.Even);
        Array.Fill(ofLengths, IBitCoder.Even);
        Array.Clear(lastSteps);
        foreach (int[] numbers in last)
            Array.Clear(numbers);
    }

    /// <param name="steps">The size of the step in each band, by number.</param>
    /// <param name="channels">The frequencies of each channel in such steps.</param>
    public void Code(int[] steps, int[][] channels)
    {
        for (int band = 0; band < steps.Length; band++)
            steps[band] = lastSteps[band] += CodeSigned(ofSteps, steps[band] - lastSteps[band]);
        for (int channel = 0; channel < Channels; channel++)
            Code(channels[channel], last[channel]);
    }

    void Code(int[] numbers, int[] before)
    {
        int lower = 0, lowest = 0;
        for (int i = 0; i < numbers.Length; i++)
        {
            int around = 2 * lower + lowest + Math.Abs(before[i]) + 2 * Math.Abs(before[i + 1]) + Math.Abs(before[i + 2]);
            numbers[i] = CodeSigned(ofNumbers.AsSpan(KindOf(around) * LongestCount, LongestCount), numbers[i]);
            (lower, lowest) = (Math.Abs(numbers[i]), lower);
        }
        numbers.CopyTo(before, 1);
    }

    /// <summary>The smallest sums each for themselves, then two kinds for each doubling.</summary>
    static int KindOf(int sum)
    {
        if (sum < 4)
            return sum;
        int doublings = BitOperations.Log2((uint)sum);
        return Math.Min(2 * doublings + (sum >> (doublings - 1) & 1), Surroundings - 1);
    }

    int CodeSigned(Span<ushort> chances, int number)
    {
        int size = CodeSize(chances, Math.Abs(number));
        return size == 0 || CodeEven(number < 0 ? 1 : 0) == 0 ? size : -size;
    }

    int CodeSize(Span<ushort> chances, int size)
    {
        int count = 0;
        while (count < LongestCount && bits.Code(ref chances[count], size > count ? 1 : 0) == 1)
            count++;
        if (count < LongestCount)
            return count;

        int rest = size - LongestCount + 1, length = 0, read = 1;
        while (length < LongestBinary - 1 && bits.Code(ref ofLengths[length], rest >> (length + 1) > 0 ? 1 : 0) == 1)
            length++;
        for (int i = length - 1; i >= 0; i--)
            read = read << 1 | CodeEven(rest >> i & 1);
        return LongestCount + read - 1;
    }

    int CodeEven(int bit)
    {
        ushort chance = IBitCoder.Even;
        return bits.Code(ref chance, bit);
    }
}
