namespace Orvane;

/// <summary>
/// The least that the game starts with: its required tables, without records. Generated data begins from these.
/// </summary>
static class RequiredTables
{
    static readonly string[] Tables =
    [
        "FormulaData", "Units", "Options", "Items", "ItemSets", "ShopItemsV2", "ClanItemsV2", "UnitCaches", "ItemCaches", "Tiles",
        "Maps", "Skills", "Achievements", "Buffs", "Quests", "Collections", "Collections_Reward", "MapNavigations", "Events",
        "Packages", "DefaultStats", "Decompose", "ArenaSeasons",
    ];

    static readonly string[] ShopShortcuts =
    [
        "SHOP_EVENT_MAIN", "SHOP_HOT_MAIN", "SHOP_PACKAGE_LIMITED", "SHOP_PACKAGE_PERIOD", "SHOP_PACKAGE_PREMIUM",
        "SHOP_PACKAGE_EQUIP", "SHOP_MONEY_GOLD", "SHOP_PET_PET", "SHOP_PET_DAILYPET", "SHOP_FRIEND_MAIN", "SHOP_PRODUCTION_MAIN",
        "SHOP_CLAM_MASTER", "CLAN_BUFF_MAIN",
    ];

    public static Dictionary<string, string> Empty() =>
        new(Tables.ToDictionary(table => table + ".xml", table => $"<{table} />")) { ["GameData.xml"] = Settings() };

    /// <summary>The settings without which a section is left out, and any more.</summary>
    public static string Settings(string more = "") => $"""
        <GameData>
          <String Key="HousingFieldMinMax">0/1/0/1</String>
          <String Key="HairPremium">a</String> <String Key="HeadPremium">a</String>
          {string.Concat(ShopShortcuts.Select(Shortcut))} {more}
        </GameData>
        """;

    static string Shortcut(string name) =>
        $"""<StringArray Key="SHORTCUT_{name}"><String>a</String><String>a</String></StringArray>""";
}
