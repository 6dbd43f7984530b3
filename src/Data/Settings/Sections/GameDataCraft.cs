/*
 * Reads the crafting settings in the field initialisers and afterwards answers lookups from those
 * fields. The main tabs are the backbone: their keys pick the sub-tab settings, and the index of a
 * main tab is also the index of its sub-tab list. Open levels are found by the tab's key instead
 * of its index. An unknown index or key leads to a fallback such as -1, 0 or an empty list, and
 * GetInstance can return null, which callers have to handle.
 */
namespace Orvane;

/// <summary>The crafting slots, prices and ability tables, and the crafting screen's tabs as (key, title's text key).</summary>
public sealed class GameDataCraft(GameData loader)
{
    const string MainTabs = "Craft_MainCategory";

    public readonly int CRAFT_ITEM_COUNT_MAX = loader.GetScalar("CraftItemCountMax", 10);
    public readonly int CRAFT_SLOT_DEFAULT = loader.GetScalar("CraftSlot_Default", 3);
    public readonly int CRAFT_SLOT_BUY = loader.GetScalar("CraftSlot_Buy", 1);
    public readonly int CRAFT_SLOT_PREMIUM = loader.GetScalar("CraftSlot_Premium", 2);

    // Slot ids below the first are default slots, those from the second on premium slots, those between bought ones
    public readonly int CRAFT_SLOT_ID_BUY = loader.GetScalar("CraftSlotIDBuy", 100);
    /// <summary>
    /// With both fallbacks in force, ids up to 99 are default slots, 100 to 999 bought ones, and
    /// 1000 upwards premium ones.
    /// </summary>
    public readonly int CRAFT_SLOT_ID_PREMIUM = loader.GetScalar("CraftSlotIDPremium", 1000);

    /// <summary>
    /// GetCraftNowPriceBySec multiplies this by the minutes left, fractions included, and then cuts
    /// the decimals: at 2, 100 seconds give 3.33 and cost 3, while 10 seconds give 0.33 and are
    /// raised to 1.
    /// </summary>
    public readonly float CRAFT_DIRECT_RUBY_PER_MINUTE = loader.GetScalar("Craft_Direct_Ruby_PerMin", 2f);
    public readonly IReadOnlyList<int> CRAFT_ABILITY_EXP = loader.GetIntArray("CraftAbility_EXP");
    public readonly IReadOnlyList<float> CRAFT_ABILITY_RATE = loader.GetFloatArray("CraftAbility_Rate");
    public readonly IReadOnlyList<KeyValuePair<string, string?>> CRAFT_MAIN_TAB_LIST = loader.GetDict(MainTabs);
    public readonly IReadOnlyList<IReadOnlyList<KeyValuePair<string, string?>>> CRAFT_SUB_TAB_LIST =
        [.. loader.GetDict(MainTabs).Keys.Select(tab => loader.GetDict("CraftSubTab_" + tab))];
    public readonly IReadOnlyDictionary<string, int> CRAFT_MAIN_TAB_OPEN_LEVELS =
        loader.Map("Craft_MainCategory_OpenLevel", tab => tab.Text!, level => level.ToInt());

    public static GameDataCraft? GetInstance() => GameData.TryBuild(table => new GameDataCraft(table));

    public int Get_CRAFT_ABILITY_EXP(int index) => CRAFT_ABILITY_EXP.GetSafe(index, -1);

    public float Get_CRAFT_ABILITY_RATE(int index) => CRAFT_ABILITY_RATE.GetSafe(index, -1);

    public int GetCount_CRAFT_MAIN_TAB() => CRAFT_MAIN_TAB_LIST.Count;

    public KeyValuePair<string, string?> Get_CRAFT_MAIN_TAB(int index) => CRAFT_MAIN_TAB_LIST.GetSafe(index);

    /// <summary>
    /// A tab without an entry gives 0.
    /// </summary>
    public int Get_CRAFT_MAIN_TAB_OPEN_LEVEL(string key) => CRAFT_MAIN_TAB_OPEN_LEVELS.GetValueOrDefault(key);

    public int GetCount_CRAFT_SUB_TAB(int mainTabIndex) => CRAFT_SUB_TAB_LIST.GetSafe(mainTabIndex, []).Count;

    public KeyValuePair<string, string?> Get_CRAFT_SUB_TAB(int mainTabIndex, int subTabIndex) =>
        CRAFT_SUB_TAB_LIST.GetSafe(mainTabIndex, []).GetSafe(subTabIndex);

    /// <summary>The rubies that finish a craft at once; never less than one.</summary>
    public int GetCraftNowPriceBySec(int sec) =>
        (int)MathF.Max(1, (float)sec / TimeSpan.SecondsPerMinute * CRAFT_DIRECT_RUBY_PER_MINUTE);
}
