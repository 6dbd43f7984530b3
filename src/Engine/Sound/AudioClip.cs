using System.Buffers.Binary;
using System.Runtime.InteropServices;
using NVorbis;

namespace Orvane.Engine;

/// <summary>A sound in memory: 16-bit samples of one or two channels, interleaved.</summary>
public class AudioClip(string name, short[] samples, int channels, int rate) : IClipReader
{
    /// <summary>A damaged file can claim any length. This is half an hour in stereo.</summary>
    const long MaxSamples = 2 * 48_000 * 1800;

    public string Name => name;

    public int Rate => rate;

    public int Frames { get; protected init; } = samples.Length / channels;

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / rate;

    /// <summary>Reads a 16-bit WAV or an Ogg Vorbis file.</summary>
    /// <exception cref="InvalidDataException">It is neither, or it is damaged.</exception>
    public static AudioClip Decode(string name, byte[] file)
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? DecodeVorbis(name, file) : DecodeWave(name, file);
        }
        catch (Exception error) when (error is ArgumentException or InvalidOperationException or IOException)
        {
            throw new InvalidDataException($"The sound \"{name}\" is damaged.", error);
        }
    }

    /// <summary>Each playing has a reader of its own. Samples in memory need to remember nothing, so one does for all.</summary>
    internal virtual IClipReader Open() => this;

    Vector2 IClipReader.At(double frame)
    {
        int index = (int)frame;
        return Curve(At(index - 1), At(index), At(index + 1), At(index + 2), (float)(frame - index));
    }

    /// <summary>The way from the second frame to the third. Along a straight line, high notes would lose their brightness.</summary>
    protected static Vector2 Curve(Vector2 before, Vector2 here, Vector2 next, Vector2 after, float place)
    {
        var slope = (next - before) / 2;
        var bend = before - 2.5f * here + 2 * next - after / 2;
        var turn = (after - before + 3 * (here - next)) / 2;
        return here + place * (slope + place * (bend + place * turn));
    }

    static AudioClip DecodeWave(string name, ReadOnlySpan<byte> file)
    {
        const int Header = 12, ChunkHeader = 8, Uncompressed = 1;
        int channels = 0;
        int rate = 0;
        var rest = file.StartsWith("RIFF"u8) ? file[Header..] : [];
        while (rest.Length >= ChunkHeader)
        {
            var body = rest.Slice(ChunkHeader, BinaryPrimitives.ReadInt32LittleEndian(rest[4..]));
            if (rest.StartsWith("fmt "u8) && Word(body, 0) == Uncompressed && Word(body, 14) == 16)
            {
                channels = Word(body, 2);
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
            }
            else if (rest.StartsWith("data"u8) && channels is 1 or 2 && rate > 0)
                return new AudioClip(name, MemoryMarshal.Cast<byte, short>(body).ToArray(), channels, rate);
            rest = rest[Math.Min(ChunkHeader + body.Length + body.Length % 2, rest.Length)..];
        }

        throw new InvalidDataException($"The sound \"{name}\" is neither 16-bit WAV nor Ogg Vorbis.");

        static int Word(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt16LittleEndian(bytes[at..]);
    }

    static AudioClip DecodeVorbis(string name, byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        if (reader.Channels > 2)
            throw new InvalidDataException($"The sound \"{name}\" has more than two channels.");
        long length = reader.TotalSamples * reader.Channels;
        if (length is < 0 or > MaxSamples)
            throw new InvalidDataException($"The sound \"{name}\" claims an impossible length.");
        short[] samples = new short[length];
        float[] block = new float[4096];
        int read = 0;
        for (int count; (count = reader.ReadSamples(block, 0, Math.Min(block.Length, samples.Length - read))) > 0; read += count)
        {
            for (int i = 0; i < count; i++)
                samples[read + i] = (short)(block[i] * short.MaxValue);
        }

        Array.Resize(ref samples, read);
        return new AudioClip(name, samples, reader.Channels, reader.SampleRate);
    }

    Vector2 At(int frame)
    {
        int at = Math.Clamp(frame, 0, Frames - 1) * channels;
        return new Vector2(samples[at], samples[at + channels - 1]) / 32768;
    }
}
