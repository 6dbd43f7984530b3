namespace Orvane;

/// <summary>How the arena's tiers, from 0 to 7, are shown.</summary>
static class ArenaTiers
{
    public const int Highest = 7;

    public static string NameOf(int tier) => $"LadderRank_{tier}".L();

    public static Sprite? EmblemOf(int tier) => GlobalData.Get().spriteTiers.GetSafe(tier);

    /// <summary>A tier without an emblem shows none.</summary>
    public static void ShowTier(this Image emblem, int tier)
    {
        emblem.Sprite = EmblemOf(tier);
        emblem.Enabled = emblem.Sprite != null;
    }

    public static int GamesOf(TPlayerRating? row) => row == null ? 0 : row.wins + row.draws + row.loses + row.escapes;

    public static int GamesOf(TPlayerTotalRecord? row) => row == null ? 0 : row.wins + row.draws + row.loses + row.escapes;
}
