namespace Orvane;

/// <summary>Where tiles may lie in a house. Cells count from the lower left.</summary>
public static class HousingRule
{
    /// <summary>The tile that covers the land which the house's level has not opened yet.</summary>
    public const int LockTileID = 1;

    public const int Slots = 3, LongestSlotName = 8;
    public const int PayInGold = 0, PayInRubies = 1;

    /// <summary>The gate and the place where guests arrive.</summary>
    static readonly HousingAvailableMinMax Entrance = new(23, 24, 15, 18);

    /// <summary>Null for an unknown level. The settings count rows from the top.</summary>
    public static HousingAvailableMinMax? AreaOf(int fieldLevel) =>
        GameData.HOUSING is { } housing && housing.GetAvailableMinMax(fieldLevel) is { } area
            ? area with { minY = housing.MAX_HEIGHT - area.maxY, maxY = housing.MAX_HEIGHT - area.minY }
            : null;

    public static bool Contains(this HousingAvailableMinMax area, int x, int y) =>
        x >= area.minX && x <= area.maxX && y >= area.minY && y <= area.maxY;

    /// <summary>Only floors may lie on the way in and out.</summary>
    public static bool BlocksEntrance(TileType type, int x, int y) => type != TileType.FLOOR && Entrance.Contains(x, y);

    /// <summary>Rank 1 first.</summary>
    public static List<HousingRewardsPack> GetWeeklyRewards() =>
        [.. GameData.Get().Packs("Housing_Weekly_Ranking_Rewards").Select(packs => new HousingRewardsPack(packs))];
}
