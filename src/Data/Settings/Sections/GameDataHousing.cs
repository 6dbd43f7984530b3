/*
 * Turns the housing settings into a field size, prices, player limits and bounds, most of them
 * keyed by level. Price and Bounds parse the slash-separated texts while the fields are being
 * initialised, and the Get methods only look up the finished maps. Player-count levels and field
 * levels are separate scales with their own maps, so one must not be used to look up the other.
 */
namespace Orvane;

/// <summary>The size of a housing field, and what its levels cost and allow.</summary>
public sealed class GameDataHousing(GameData loader)
{
    public readonly int MAX_WIDTH = loader.GetScalar("HousingMaxWidth", 48);
    public readonly int MAX_HEIGHT = loader.GetScalar("HousingMaxHeight", 40);

    /// <summary>More than anybody owns when the settings name no price.</summary>
    public readonly GameDataHousingPrice CREATE_HOUSING_PRICE =
        loader.Text("CreateHousingFieldPrice") is { Text: not null } price ? Price(price) : new(int.MaxValue, int.MaxValue);

    public readonly IReadOnlyDictionary<int, GameDataHousingPrice> UPGRADE_HOUSING_FIELD_PRICE =
        loader.NumberedMap("UpgradeHousingFieldPrice", Price);
    public readonly IReadOnlyDictionary<int, GameDataHousingPrice> UPGRADE_HOUSING_MAX_PLAYER_PRICE =
        loader.NumberedMap("UpgradeHousingMaxPlayerPrice", Price);
    public readonly IReadOnlyDictionary<int, int> HOUSING_MAX_PLAYER_COUNT_PER_LEVEL =
        loader.NumberedMap("HousingMaxPlayerCountPerLevel", count => count.ToInt());
    public readonly IReadOnlyDictionary<int, HousingAvailableMinMax> HOUSING_AVAILABLE_MIN_MAX =
        loader.NumberedMap("HousingAvailableMinMax", Bounds);
    public readonly HousingAvailableMinMax HOUSING_MIN_MAX = Bounds(loader.Text("HousingFieldMinMax"));

    public static GameDataHousing? GetInstance() => GameData.TryBuild(table => new GameDataHousing(table));

    /// <summary>
    /// A level that the setting does not list allows 0 players.
    /// </summary>
    public int GetMaxPlayerCount(int max_player_count_level) =>
        HOUSING_MAX_PLAYER_COUNT_PER_LEVEL.GetValueOrDefault(max_player_count_level);

    /// <summary>
    /// Callers have to handle null, which stands for a level without a price.
    /// </summary>
    public GameDataHousingPrice? GetMaxPlayerUpgradePrice(int max_player_count_level) =>
        UPGRADE_HOUSING_MAX_PLAYER_PRICE.GetValueOrDefault(max_player_count_level);

    public GameDataHousingPrice? GetFieldUpgradePrice(int field_level) =>
        UPGRADE_HOUSING_FIELD_PRICE.GetValueOrDefault(field_level);

    public HousingAvailableMinMax? GetAvailableMinMax(int field_level) =>
        HOUSING_AVAILABLE_MIN_MAX.GetValueOrDefault(field_level);

    static GameDataHousingPrice Price(SettingText text)
    {
        // Two parts are requested because both are indexed below; "10/500" becomes new(10, 500).
        var parts = text.Split('/', atLeast: 2);
        return new(parts[0].ToIntOrZero(), parts[1].ToIntOrZero());
    }

    static HousingAvailableMinMax Bounds(SettingText text)
    {
        var parts = text.Split('/', atLeast: 4);
        // The order in the text is the order of the constructor's arguments: "1/2/30/40" becomes
        // new(1, 2, 30, 40).
        return new(parts[0].ToInt(), parts[1].ToInt(), parts[2].ToInt(), parts[3].ToInt());
    }
}
