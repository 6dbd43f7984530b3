namespace Orvane;

/// <summary>The layout of the premium shop: its tabs, and the places at which other screens open it.</summary>
public sealed class GameDataShop
{
    /// <summary>The tabs that the shop shows, in order.</summary>
    public readonly IReadOnlyList<ShopTab> SHOP_MAIN_TAB_LIST;

    /// <summary>Every tab by its index, hidden ones included.</summary>
    public readonly IReadOnlyDictionary<int, ShopTab> SHOP_MAIN_CATEGORY_DICT;

    public readonly IReadOnlyDictionary<string, int> SHOP_MAIN_CATEGORY_INDEX_TABLE;

    /// <summary>A sub tab's position within its own tab; its name is unique over all tabs.</summary>
    public readonly IReadOnlyDictionary<string, int> SHOP_SUB_CATEGORY_INDEX_TABLE;

    public readonly int SHORTCUT_SHOP_EVENT_MAIN_KEY;
    public readonly int SHORTCUT_SHOP_HOT_MAIN_KEY;
    public readonly int SHORTCUT_SHOP_PACKAGE_LIMITED_KEY;
    public readonly int SHORTCUT_SHOP_PACKAGE_PERIOD_KEY;
    public readonly int SHORTCUT_SHOP_PACKAGE_PREMIUM_KEY;
    public readonly int SHORTCUT_SHOP_PACKAGE_EQUIP_KEY;
    public readonly int SHORTCUT_SHOP_MONEY_GOLD_KEY;
    public readonly int SHORTCUT_SHOP_PET_PET_KEY;
    public readonly int SHORTCUT_SHOP_PET_DAILYPET_KEY;
    public readonly int SHORTCUT_SHOP_FRIEND_MAIN_KEY;
    public readonly int SHORTCUT_SHOP_PRODUCTION_MAIN_KEY;
    public readonly int SHOP_CLAN_MASTER_KEY;
    public readonly int SHOP_CLAN_BUFF_KEY;
    public readonly int SHOP_BEAUTY_HAIR_PREMIUM_INDEX;
    public readonly int SHOP_BEAUTY_HEAD_PREMIUM_INDEX;
    public readonly IReadOnlyList<int> SHOP_BEAUTY_HAIR_COLOR_PREMIUM_INDEX_LIST;
    public readonly long BEAUTY_BANNER_ID;
    public readonly long CLANSHOP_ENABLE_LEVEL;
    public readonly long SHOP_ITEM_EXTEND_BAG;
    public readonly long SHOP_ITEM_EXTEND_STORAGE;

    public GameDataShop(GameData loader)
    {
        List<ShopTab> shown = [];
        Dictionary<int, ShopTab> tabs = [];
        Dictionary<string, int> mainIndexes = [];
        Dictionary<string, int> subIndexes = [];
        foreach (var name in loader.Texts("ShopOpenTabMain"))
        {
            var tab = ReadTab(loader, name.Trimmed);
            var index = loader.Item(tab.name, "Index");
            name.AddOnce(mainIndexes, tab.name, index.ToInt());
            index.AddOnce(tabs, index.ToInt(), tab);
            foreach ((int position, string subTab) in tab.subTabNameArr.Index())
                new SettingText(tab.name, subTab).AddOnce(subIndexes, subTab, position);
            if (tab.type >= ResourceShopProduct.TabType.ITEMS)
                shown.Add(tab);
        }
        SHOP_MAIN_TAB_LIST = shown;
        SHOP_MAIN_CATEGORY_DICT = tabs;
        SHOP_MAIN_CATEGORY_INDEX_TABLE = mainIndexes;
        SHOP_SUB_CATEGORY_INDEX_TABLE = subIndexes;

        SHORTCUT_SHOP_EVENT_MAIN_KEY = Shortcut(loader, "SHORTCUT_SHOP_EVENT_MAIN");
        SHORTCUT_SHOP_HOT_MAIN_KEY = Shortcut(loader, "SHORTCUT_SHOP_HOT_MAIN");
        SHORTCUT_SHOP_PACKAGE_LIMITED_KEY = Shortcut(loader, "SHORTCUT_SHOP_PACKAGE_LIMITED");
        SHORTCUT_SHOP_PACKAGE_PERIOD_KEY = Shortcut(loader, "SHORTCUT_SHOP_PACKAGE_PERIOD");
        SHORTCUT_SHOP_PACKAGE_PREMIUM_KEY = Shortcut(loader, "SHORTCUT_SHOP_PACKAGE_PREMIUM");
        SHORTCUT_SHOP_PACKAGE_EQUIP_KEY = Shortcut(loader, "SHORTCUT_SHOP_PACKAGE_EQUIP");
        SHORTCUT_SHOP_MONEY_GOLD_KEY = Shortcut(loader, "SHORTCUT_SHOP_MONEY_GOLD");
        SHORTCUT_SHOP_PET_PET_KEY = Shortcut(loader, "SHORTCUT_SHOP_PET_PET");
        SHORTCUT_SHOP_PET_DAILYPET_KEY = Shortcut(loader, "SHORTCUT_SHOP_PET_DAILYPET");
        SHORTCUT_SHOP_FRIEND_MAIN_KEY = Shortcut(loader, "SHORTCUT_SHOP_FRIEND_MAIN");
        SHORTCUT_SHOP_PRODUCTION_MAIN_KEY = Shortcut(loader, "SHORTCUT_SHOP_PRODUCTION_MAIN");
        SHOP_CLAN_MASTER_KEY = Shortcut(loader, "SHORTCUT_SHOP_CLAM_MASTER");
        SHOP_CLAN_BUFF_KEY = Shortcut(loader, "SHORTCUT_CLAN_BUFF_MAIN");

        SHOP_BEAUTY_HAIR_PREMIUM_INDEX = GetShopSubCategoryIndex(loader.Text("HairPremium").Trimmed);
        SHOP_BEAUTY_HEAD_PREMIUM_INDEX = GetShopSubCategoryIndex(loader.Text("HeadPremium").Trimmed);
        SHOP_BEAUTY_HAIR_COLOR_PREMIUM_INDEX_LIST =
            [.. loader.GetStringArray("HairColorPremium").Select(GetShopSubCategoryIndex)];
        BEAUTY_BANNER_ID = loader.GetScalar("ShopBeautyBannerID", 0);
        CLANSHOP_ENABLE_LEVEL = loader.GetScalar("ClanShop_EnableLevel", 5);
        SHOP_ITEM_EXTEND_BAG = loader.GetScalar("ShopItemExtendBag", 10201L);
        SHOP_ITEM_EXTEND_STORAGE = loader.GetScalar("ShopItemExtendStorage", 10202L);
    }

    public static GameDataShop? GetInstance() => GameData.TryBuild(table => new GameDataShop(table));

    public int GetShopMainCategoryIndex(string mainCategoryKey) =>
        SHOP_MAIN_CATEGORY_INDEX_TABLE.GetValueOrDefault(mainCategoryKey, -1);

    public int GetShopSubCategoryIndex(string subCategoryKey) =>
        SHOP_SUB_CATEGORY_INDEX_TABLE.GetValueOrDefault(subCategoryKey, -1);

    public int GetShopMainTabListCount() => SHOP_MAIN_TAB_LIST.Count;

    public int GetTotalMainCategoryCount() => SHOP_MAIN_CATEGORY_DICT.Count;

    public ShopTab? GetShopMainTab(int mainTabIndex) => SHOP_MAIN_CATEGORY_DICT.GetValueOrDefault(mainTabIndex);

    public string GetShopMainTabName(int mainTabIndex) => GetShopMainTab(mainTabIndex)?.name ?? "";

    public ResourceShopProduct.TabType GetShopMainTabType(int mainTabIndex) =>
        GetShopMainTab(mainTabIndex)?.type ?? ResourceShopProduct.TabType.NOT_IN_SHOP;

    public string[]? GetShopSubTabNameArray(int mainTabIndex) => GetShopMainTab(mainTabIndex)?.subTabNameArr;

    public Currency[]? GetShopCurrencyArray(int mainTabIndex) => GetShopMainTab(mainTabIndex)?.currencyArr;

    static ShopTab ReadTab(GameData table, string name) => new(
        name,
        (ResourceShopProduct.TabType)table.Item(name, "Type").ToInt(),
        table.GetStringArray(table.Item(name, "SubTab").Trimmed),
        [.. table.Item(name, "Currency").Split('/').Select(number => (Currency)number.ToInt())]);

    int Shortcut(GameData table, string key) => table.GetStringArray(key) is [string tab, string subTab, ..]
        ? ShopItemCategory.GetKey(GetShopMainCategoryIndex(tab), GetShopSubCategoryIndex(subTab))
        : throw new SettingException(key, "expected the names of a tab and of a sub tab");
}
