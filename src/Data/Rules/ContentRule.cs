namespace Orvane;

/// <summary>The levels at which the features of <see cref="ContentIDs"/> open.</summary>
public static class ContentRule
{
    public static int? UnlockLevelOf(string id) =>
        ValueGrammar.TryParse(GameData.Get().GetDict("UnlockContents_Level").GetValueOrDefault(id), out int level)
            ? level
            : null;

    /// <summary>A feature without a level in the settings is closed for everybody.</summary>
    public static bool IsOpenAt(string id, int playerLevel) => UnlockLevelOf(id) is >= 0 and var level && playerLevel >= level;
}
