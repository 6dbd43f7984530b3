/*
 * Decodes a stereo loop on demand: Read hands out frames, and once a stretch is used up,
 * DecodeStretch makes the next. There the SpectrumCoder fills steps and numbers, each number is
 * multiplied by the step size of its band, and LappedTransform turns the result into samples,
 * leaving a remainder in overlaps for the following stretch. The buffers are allocated once and
 * reused, so the stretches have to be decoded strictly in order.
 */
namespace Orvane.Formats;

/// <summary>
/// Plays what <see cref="MusicEncoder"/> has written, a few milliseconds at a time and again and again. It makes no garbage.
/// </summary>
public sealed class MusicDecoder
{
    /// <summary>Below any that can be heard beside music.</summary>
    const float SmallestStep = 1f / 8192;

    /// <summary>
    /// The header is 8 bytes of Magic, then 4 for the rate and 4 for the number of stretches. Step
    /// 40 has the size 2^20 / 8192 = 128.
    /// </summary>
    const int HeaderLength = 16, LargestStep = 40;

    readonly BitReader bits;
    readonly SpectrumCoder coder;
    readonly int stretches;
    readonly int[] steps = new int[SpectrumCoder.Bands.Length - 1];
    readonly int[][] numbers = [new int[LappedTransform.Size], new int[LappedTransform.Size]];
    readonly float[] spectrum = new float[LappedTransform.Size];
    readonly float[][] samples = [new float[LappedTransform.Size], new float[LappedTransform.Size]];
    readonly float[][] overlaps = [new float[LappedTransform.Size], new float[LappedTransform.Size]];
    /// <summary>
    /// Starting at Size means that everything has been given, so the first Read decodes before it
    /// takes a sample.
    /// </summary>
    int stretch, given = LappedTransform.Size;

    /// <exception cref="InvalidDataException">It is no such file.</exception>
    public MusicDecoder(byte[] file)
    {
        if (!Matches(file) || file.Length < HeaderLength)
            throw new InvalidDataException("This is no music.");
        Rate = BitConverter.ToInt32(file, Magic.Length);
        stretches = BitConverter.ToInt32(file, Magic.Length + sizeof(int));
        // The upper bound on stretches keeps Frames from overflowing an int.
        if (Rate is < 1 or > 192_000 || stretches is < 1 or > int.MaxValue / LappedTransform.Size)
            throw new InvalidDataException("This music claims an impossible length or rate.");
        bits = new BitReader(file, HeaderLength);
        coder = new SpectrumCoder(bits);
    }

    public int Rate { get; }

    public int Frames => stretches * LappedTransform.Size;

    internal static ReadOnlySpan<byte> Magic => "OrvMusic"u8;

    public static bool Matches(ReadOnlySpan<byte> file) => file.StartsWith(Magic);

    /// <summary>The next frames, left in X and right in Y. After the last comes the first again.</summary>
    public void Read(Span<Vector2> frames)
    {
        foreach (ref var frame in frames)
        {
            if (given == LappedTransform.Size)
                DecodeStretch();
            // Undoes the encoder's halved sum and difference: 0.6 left and 0.2 right were stored
            // as 0.4 and 0.2, and 0.4 + 0.2 and 0.4 - 0.2 give them back.
            float middle = samples[0][given], side = samples[1][given];
            frame = new Vector2(middle + side, middle - side);
            given++;
        }
    }

    /// <summary>
    /// Two steps double the size: a size of 1 gives 2 * log2(8192) = 26, and SizeOf(26) is 1 again.
    /// </summary>
    internal static int StepFor(float size) => Math.Clamp((int)MathF.Round(2 * MathF.Log2(size / SmallestStep)), 0, LargestStep);

    internal static float SizeOf(int step) => SmallestStep * MathF.Pow(2, step / 2f);

    void DecodeStretch()
    {
        // The chances are learned from the bits, so both must start over together. The overlaps
        // are kept, which lets the end of the loop blend into its beginning.
        if (stretch == 0)
        {
            bits.Rewind();
            coder.Reset();
        }
        coder.Code(steps, numbers);
        var bands = SpectrumCoder.Bands;
        for (int channel = 0; channel < numbers.Length; channel++)
        {
            for (int band = 0; band < steps.Length; band++)
            {
                float size = SizeOf(Math.Clamp(steps[band], 0, LargestStep));
                for (int i = bands[band]; i < bands[band + 1]; i++)
                    spectrum[i] = numbers[channel][i] * size;
            }
            LappedTransform.ToSamples(spectrum, samples[channel], overlaps[channel]);
        }
        stretch = (stretch + 1) % stretches;
        given = 0;
    }
}
