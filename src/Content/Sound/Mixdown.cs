/*
 * Turns one score into the bytes of a sound file. Render sizes a buffer for each ear, Mix adds the
 * notes of the voices into it, and the echo is laid over the sum. A loop then has its overhang
 * folded back, and only after that is one gain measured for both ears, so their balance stays.
 * Music goes on to MusicEncoder, effects to Wave. The class keeps no state between calls, and
 * SoundStep renders several scores at once.
 */
using System.Runtime.InteropServices;

namespace Orvane.Content;

/// <summary>Plays a score into a file: music in stereo and encoded, effects as a 16-bit WAV in mono.</summary>
static class Mixdown
{
    /// <summary>
    /// GainFor keeps peaks under this: 0.9 * 32767 is about 29490, so the cast to short in Wave
    /// does not overflow.
    /// </summary>
    const float HighestPeak = 0.9f;
    const float Silence = 0.0005f;

    /// <summary>The ear judges loudness over about a tenth of a second.</summary>
    const int Moment = Tone.Rate / 10;

    const int EarOffset = 24;

    public static byte[] Render(Score score)
    {
        float beat = 60 / score.Tempo;
        int length = (int)MathF.Round(score.Beats * beat * Tone.Rate);
        if (score.IsMusic)
        {
            // Nobody notices that the tempo changes by a few millionths.
            length = Math.Max(1, (length + MusicEncoder.Stretch / 2) / MusicEncoder.Stretch) * MusicEncoder.Stretch;
            // The beat is derived again from the rounded length, so the last bar still ends where
            // the loop closes.
            beat = length / (Math.Max(score.Beats, 1) * Tone.Rate);
        }
        // Room past the end for the longest release and the echo; Mix cuts off whatever does not
        // fit.
        float ringing = score.Voices.Select(voice => voice.Instrument.Release).DefaultIfEmpty().Max() + Reverb.Tail;
        float[][] channels = new float[score.IsMusic ? 2 : 1][];
        for (int ear = 0; ear < channels.Length; ear++)
            channels[ear] = new float[length + (int)(ringing * Tone.Rate)];

        foreach (var voice in score.Voices)
            Mix(score, voice, beat, channels);
        for (int ear = 0; ear < channels.Length; ear++)
        {
            // The echo must come before the wrap, or its own tail would be missing from the start
            // of the loop.
            if (score.Reverb > 0)
                Reverb.Add(channels[ear], score.Reverb, ear * EarOffset);
            if (score.Loops)
                channels[ear] = Wrap(channels[ear], length);
        }

        float gain = GainFor(channels, score.Level);
        if (score.IsMusic)
            return MusicEncoder.Encode(Scale(channels[0], gain), Scale(channels[1], gain), Tone.Rate);
        // A one-shot ends at its last audible sample. If there is none, FindLastIndex gives -1 and
        // one frame is still written.
        int frames = score.Loops ? length : Array.FindLastIndex(channels[0], sample => Math.Abs(sample * gain) > Silence) + 1;
        return Wave(channels, Math.Max(1, frames), gain);
    }

    static void Mix(Score score, Voice voice, float beat, float[][] channels)
    {
        var instrument = voice.Instrument;
        // Notes of equal key and length have the same samples, so each such pair is made once for
        // the voice.
        Dictionary<(int, float), float[]> tones = [];
        foreach (var (start, beats, key) in score.Play(voice))
        {
            if (!tones.TryGetValue((key, beats), out float[]? tone))
                tones[(key, beats)] = tone = Tone.Make(instrument, key, beats * beat);
            for (int ear = 0; ear < channels.Length; ear++)
            {
                // The squares of the two shares add up to 1, so panning keeps the power: 0 gives
                // each ear 0.71, and 1 gives the right ear everything.
                float share = channels.Length == 1 ? 1 : MathF.Sqrt((1 + (ear == 0 ? -instrument.Pan : instrument.Pan)) / 2);
                var into = channels[ear].AsSpan((int)(start * beat * Tone.Rate));
                for (int i = 0; i < Math.Min(tone.Length, into.Length); i++)
                    into[i] += tone[i] * share;
            }
        }
    }

    /// <summary>What rings on past the end sounds at the start, so that the loop has no seam.</summary>
    static float[] Wrap(float[] samples, int length)
    {
        float[] loop = samples[..length];
        // The remainder lets a tail longer than the loop go round several times.
        for (int i = length; i < samples.Length && length > 0; i++)
            loop[i % length] += samples[i];
        return loop;
    }

    /// <summary>
    /// Brings the loudest moment to the wanted level unless the peak cap is lower: -19 decibels
    /// asks for a root mean square of 0.112. Silence gets 0, which avoids dividing by zero.
    /// </summary>
    static float GainFor(float[][] channels, float decibels)
    {
        float peak = 0, loudest = 0;
        foreach (float[] samples in channels)
        {
            float energy = 0;
            for (int i = 0; i < samples.Length; i++)
            {
                // A running sum over the last 2400 samples: the new square enters and the one that
                // leaves the window is taken off.
                energy += samples[i] * samples[i] - (i < Moment ? 0 : samples[i - Moment] * samples[i - Moment]);
                loudest = Math.Max(loudest, energy);
                peak = Math.Max(peak, Math.Abs(samples[i]));
            }
        }
        return peak == 0 ? 0 : Math.Min(MathF.Pow(10, decibels / 20) / MathF.Sqrt(loudest / Moment), HighestPeak / peak);
    }

    static float[] Scale(float[] samples, float gain) => Array.ConvertAll(samples, sample => sample * gain);

    static byte[] Wave(float[][] channels, int frames, float gain)
    {
        const int HeaderAfterSize = 36, FormatSize = 16;
        const short Uncompressed = 1, Bits = 16;
        short[] samples = new short[frames * channels.Length];
        for (int ear = 0; ear < channels.Length; ear++)
        {
            for (int i = 0; i < Math.Min(frames, channels[ear].Length); i++)
                samples[i * channels.Length + ear] = (short)MathF.Round(channels[ear][i] * gain * short.MaxValue);
        }

        var data = MemoryMarshal.AsBytes(samples.AsSpan());
        var file = new MemoryStream(data.Length + HeaderAfterSize + 2 * sizeof(int));
        var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(HeaderAfterSize + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatSize);
        writer.Write(Uncompressed);
        writer.Write((short)channels.Length);
        writer.Write(Tone.Rate);
        writer.Write(Tone.Rate * channels.Length * sizeof(short));
        writer.Write((short)(channels.Length * sizeof(short)));
        writer.Write(Bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }
}
