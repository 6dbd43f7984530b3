namespace ScorePlayer.ABC;

/// <summary>The fields above a tune, or above the whole file.</summary>
[Unused]
public sealed class ABCHeader
{
    /// <summary>The texts of each field, in the order in which they were read.</summary>
    public Dictionary<char, List<string>> Information { get; } = [];

    public void AddInfo(ABCInfo info)
    {
        Information.TryAdd(info.Identifier, []);
        Information[info.Identifier].Add(info.Text);
    }

    /// <summary>The text that counts for a field; null when it was not given.</summary>
    internal string? Last(char identifier) => Information.GetValueOrDefault(identifier)?[^1];
}
