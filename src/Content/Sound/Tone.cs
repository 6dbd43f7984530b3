namespace Orvane.Content;

/// <summary>Makes the samples of one note.</summary>
static class Tone
{
    public const int Rate = 24000;

    const int KeyOfA = 69;
    const float PitchOfA = 440;
    const float Semitones = 12;

    /// <summary>Partials above this share of the rate would fold back as false notes.</summary>
    const float Highest = 0.45f;

    /// <summary>Pitch and fading move slowly, so they are worked out once for this many samples.</summary>
    const int Block = 16;

    const float Inaudible = 1e-4f;

    public static float[] Make(Instrument instrument, int key, float seconds)
    {
        float[] samples = new float[(int)((seconds + instrument.Release) * Rate)];
        float[] turns = Bend(instrument, key, samples.Length);
        if (instrument.Noise > 0)
            AddNoise(samples, turns, instrument, key);
        else
            foreach (var (ratio, gain) in instrument.Partials)
                AddPartial(samples, turns, ratio, gain, FadeOf(instrument, ratio));
        Shape(samples, instrument);
        return samples;
    }

    /// <summary>The pitch of each block, in turns for a sample.</summary>
    static float[] Bend(Instrument instrument, int key, int length)
    {
        float[] turns = new float[length / Block + 1];
        for (int block = 0; block < turns.Length; block++)
        {
            float swing = instrument.Vibrato * MathF.Sin(MathF.Tau * instrument.Speed * block * Block / Rate);
            float pitch = key + swing + instrument.Slide * block / turns.Length;
            turns[block] = PitchOfA / Rate * MathF.Pow(2, (pitch - KeyOfA) / Semitones);
        }
        return turns;
    }

    /// <summary>What is left of a partial after one sample.</summary>
    static float FadeOf(Instrument instrument, float ratio) =>
        instrument.Decay > 0 ? MathF.Exp(-MathF.Pow(ratio, instrument.Damp) / (instrument.Decay * Rate)) : 1;

    /// <summary>A point that circles and spirals inward: far cheaper than a sine for every sample.</summary>
    static void AddPartial(float[] samples, float[] turns, float ratio, float gain, float fade)
    {
        float x = gain;
        float y = 0f;
        for (int block = 0; block < turns.Length && Math.Abs(x) + Math.Abs(y) > Inaudible; block++)
        {
            float turn = turns[block] * ratio;
            int heard = turn < Highest ? 1 : 0;
            var (sin, cos) = MathF.SinCos(MathF.Tau * turn);
            sin = sin * fade;
            cos = cos * fade;
            for (int i = block * Block, end = Math.Min(i + Block, samples.Length); i < end; i++)
            {
                samples[i] += y * heard;
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
            }
        }
    }

    /// <summary>White noise through a state-variable band filter, about equally loud wherever the band lies.</summary>
    static void AddNoise(float[] samples, float[] turns, Instrument instrument, int seed)
    {
        var random = new Random(seed);
        float fade = FadeOf(instrument, 1);
        float first = 0, second = 0, level = 1;
        for (int block = 0; block < turns.Length; block++)
        {
            float tuning = MathF.Tan(MathF.PI * Math.Min(turns[block], Highest));
            float feedback = 1 / (1 + tuning * (tuning + 1 / instrument.Noise));
            float gain = 1 / MathF.Sqrt(instrument.Noise * tuning);
            for (int i = block * Block, end = Math.Min(i + Block, samples.Length); i < end; i++)
            {
                float band = feedback * (first + tuning * (random.NextSingle() * 2 - 1 - second));
                first = 2 * band - first;
                second = second + 2 * tuning * band;
                samples[i] = band * gain * (level *= fade);
            }
        }
    }

    static void Shape(float[] samples, Instrument instrument)
    {
        float attack = Math.Max(1, instrument.Attack * Rate);
        float release = Math.Max(1, instrument.Release * Rate);
        for (int i = 0; i < samples.Length; i++)
        {
            float left = Math.Min(1, (samples.Length - 1 - i) / release);
            samples[i] *= instrument.Gain * Math.Min(1, i / attack) * left * left;
        }
    }
}
