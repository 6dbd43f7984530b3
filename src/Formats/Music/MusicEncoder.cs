namespace Orvane.Formats;

/// <summary>
/// Writes a stereo loop in about an eighth of the room that its samples take. What is lost hides behind louder notes nearby. The
/// last stretch overlaps the first, so the loop has no seam.
/// </summary>
public static class MusicEncoder
{
    /// <summary>A loop has to be a whole number of stretches of so many frames.</summary>
    public const int Stretch = LappedTransform.Size;

    /// <summary>As shares of a note's power: what it hides in its own band, in the next higher and the next lower one.</summary>
    const float Hidden = 0.0015f, HiddenAbove = 0.05f * Hidden, HiddenBelow = 0.004f * Hidden;

    /// <param name="left">Samples from -1 to 1.</param>
    public static byte[] Encode(float[] left, float[] right, int rate)
    {
        int stretches = left.Length / Stretch;
        if (stretches == 0 || left.Length % Stretch != 0 || right.Length != left.Length)
            throw new ArgumentException($"The loop has {left.Length} frames, which is not a multiple of {Stretch}.");

        List<byte> file = [.. MusicDecoder.Magic, .. BitConverter.GetBytes(rate), .. BitConverter.GetBytes(stretches)];
        var writer = new BitWriter(file);
        var coder = new SpectrumCoder(writer);
        coder.Reset();
        float[] samples = new float[2 * Stretch];
        float[][] spectra = [new float[Stretch], new float[Stretch]];
        int[][] numbers = [new int[Stretch], new int[Stretch]];
        int[] steps = new int[SpectrumCoder.Bands.Length - 1];
        for (int stretch = 0; stretch < stretches; stretch++)
        {
            for (int channel = 0; channel < spectra.Length; channel++)
            {
                // The middle and the sides: what both ears hear alike is written only once.
                float sign = channel == 0 ? 1 : -1;
                for (int i = 0; i < samples.Length; i++)
                {
                    int frame = (stretch * Stretch + i) % left.Length;
                    samples[i] = (left[frame] + sign * right[frame]) / 2;
                }
                LappedTransform.ToFrequencies(samples, spectra[channel]);
            }
            ChooseSteps(spectra, steps);
            Round(spectra, steps, numbers);
            coder.Code(steps, numbers);
        }
        writer.Finish();
        return [.. file];
    }

    static void ChooseSteps(float[][] spectra, int[] steps)
    {
        var bands = SpectrumCoder.Bands;
        Span<float> powers = stackalloc float[steps.Length + 2];
        for (int band = 0; band < steps.Length; band++)
        {
            foreach (float[] spectrum in spectra)
            {
                foreach (float value in spectrum.AsSpan(bands[band]..bands[band + 1]))
                    powers[band + 1] += value * value / (bands[band + 1] - bands[band]);
            }
        }
        for (int band = 0; band < steps.Length; band++)
        {
            float loss = Math.Max(
                powers[band + 1] * Hidden, Math.Max(powers[band] * HiddenAbove, powers[band + 2] * HiddenBelow));
            // Rounding to whole steps loses a twelfth of the step's square.
            steps[band] = MusicDecoder.StepFor(MathF.Sqrt(12 * loss));
        }
    }

    static void Round(float[][] spectra, int[] steps, int[][] numbers)
    {
        var bands = SpectrumCoder.Bands;
        for (int channel = 0; channel < spectra.Length; channel++)
        {
            for (int band = 0; band < steps.Length; band++)
            {
                for (int i = bands[band]; i < bands[band + 1]; i++)
                    numbers[channel][i] = (int)MathF.Round(spectra[channel][i] / MusicDecoder.SizeOf(steps[band]));
            }
        }
    }
}
