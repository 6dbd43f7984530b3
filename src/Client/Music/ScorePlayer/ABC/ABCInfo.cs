namespace ScorePlayer.ABC;

/// <summary>An information field, such as "K:Dm".</summary>
/// <param name="Identifier">Always upper case.</param>
/// <param name="Text">All that follows the colon, untrimmed.</param>
[Unused]
public readonly record struct ABCInfo(char Identifier, string Text)
{
    /// <returns>Null when the line is no field.</returns>
    public static ABCInfo? Parse(string line) =>
        line is [var letter, ':', ..] && char.IsAsciiLetter(letter) ? new(char.ToUpperInvariant(letter), line[2..]) : null;
}
