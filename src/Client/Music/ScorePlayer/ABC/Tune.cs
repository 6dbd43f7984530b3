using System.Text;

namespace ScorePlayer.ABC;

/// <summary>One tune of an ABC text.</summary>
[Unused]
public sealed class Tune
{
    public ABCHeader Header { get; } = new();

    /// <summary>The lines of the body, joined; null before the first.</summary>
    public StringBuilder? RawCode { get; internal set; }

    /// <summary>Null until the body has ended.</summary>
    public IReadOnlyList<string>? Tokens { get; internal set; }

    public TimeSpan Duration { get; set; }
}
