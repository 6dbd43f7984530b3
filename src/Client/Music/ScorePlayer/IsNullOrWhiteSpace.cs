using System.Diagnostics.CodeAnalysis;

namespace ScorePlayer;

/// <summary>The readers' test for a blank text.</summary>
[Unused]
public static class IsNullOrWhiteSpace
{
    public static bool String([NotNullWhen(false)] string? text) => string.IsNullOrWhiteSpace(text);
}
