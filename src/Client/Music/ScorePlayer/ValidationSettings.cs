using System.Text;

namespace ScorePlayer;

/// <summary>The limits of a song. Too long a one is refused; tempo and octave are clamped.</summary>
public class ValidationSettings
{
    const int BlockSize = 1024;

    /// <summary>In characters.</summary>
    public int MaxSize { get; set; } = 8192;

    public TimeSpan MaxDuration { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>In quarter notes a minute.</summary>
    public int MinTempo { get; set; } = 32;

    public int MaxTempo { get; set; } = 255;

    public int MinOctave { get; set; } = 1;

    public int MaxOctave { get; set; } = 8;

    internal int ClampTempo(int tempo) => Math.Clamp(tempo, MinTempo, MaxTempo);

    internal int ClampOctave(int octave) => Math.Clamp(octave, MinOctave, MaxOctave);

    internal void CheckSize(int size)
    {
        if (size > MaxSize)
            throw new SongSizeException($"Song exceeded maximum length of {MaxSize}");
    }

    internal void CheckDuration(TimeSpan duration)
    {
        if (duration > MaxDuration)
            throw new SongDurationException($"Song exceeded maximum duration {MaxDuration}");
    }

    /// <summary>Stops reading as soon as the text is too long.</summary>
    internal string ReadAll(TextReader reader)
    {
        var text = new StringBuilder();
        Span<char> block = stackalloc char[BlockSize];
        while (reader.Read(block) is > 0 and var count)
        {
            CheckSize(text.Length + count);
            text.Append(block[..count]);
        }
        return text.ToString();
    }
}
