/*
 * Builds the main strip from the shop settings and rebuilds the sub strip whenever the main choice
 * is set or changed. InitTab has to come first, since it fills the main strip and keeps the parent
 * that both change handlers tell. The two indices together make Key, the number of the chosen
 * category. Scrolling to the chosen tabs is only requested through showsChoice, and OnLateFrame
 * carries it out once both strips have buttons.
 */
namespace Orvane;

/// <summary>The shop's two strips of tabs, made from the settings. What they choose between goes inside.</summary>
public sealed class Popup_CashShop_Tab : Component
{
    readonly UITabManager mainTab = null!, subTab = null!;
    readonly ScrollView mainScroller = null!, subScroller = null!;
    readonly ObjectPoolManager mainTabCells = null!, subTabCells = null!;
    Popup_CashShop? _parent;
    bool showsChoice;

    public int MainIndex => mainTab.CurrentIndex;

    public int SubIndex => subTab.CurrentIndex;

    public int Key => ShopItemCategory.GetKey(MainIndex, SubIndex);

    static IReadOnlyList<ShopTab> Tabs => GameData.SHOP?.SHOP_MAIN_TAB_LIST ?? [];

    public void InitTab(Popup_CashShop? parent)
    {
        _parent = parent;
        Fill(mainTab, mainTabCells, Tabs.Select(static tab => tab.name));
        // Fill named each cell after the untranslated tab name, so the picture's path does not
        // change with the language.
        foreach (var button in mainTab.buttons)
            button.Object.Get<Image>("Picture")!.Sprite = Utility.LoadResource<Sprite>($"Image/{button.Object.Name}.png");
        InitSubTab(MainIndex);
    }

    /// <summary>A key that names no visible tab chooses the nearest.</summary>
    public void SetSelected(int key)
    {
        // The main tab comes first: it decides which sub tabs there are, and InitSubTab puts the
        // sub strip back to 0 before the key's own sub tab is set.
        mainTab.SetCurrentIndex(ShopItemCategory.GetMainType(key), callBack: false);
        InitSubTab(MainIndex);
        showsChoice = true;
        subTab.SetCurrentIndex(ShopItemCategory.GetSubType(key));
    }

    /// <summary>Marks the tabs that have something new.</summary>
    public void RefreshBadges()
    {
        // The sub strip holds the buttons of one main tab only, so the sub tabs of the others are
        // looked up in the settings.
        for (int main = 0; main < mainTab.ButtonCount; main++)
            mainTab.BadgeActive(main, SubTabsOf(main).Index().Any(sub => HasNews(main, sub.Index)));
        for (int sub = 0; sub < subTab.ButtonCount; sub++)
            subTab.BadgeActive(sub, HasNews(MainIndex, sub));
    }

    public void OnMainTabChanged()
    {
        InitSubTab(MainIndex);
        subScroller.Position = default;
        _parent?.OnTabChanged();
    }

    public void OnSubTabChanged() => _parent?.OnTabChanged();

    protected override void OnSizeChanged() => showsChoice = true;

    // A strip may be longer than the window is wide.
    protected override void OnLateFrame()
    {
        if (!showsChoice || mainTab.ButtonCount == 0 || subTab.ButtonCount == 0)
            return;
        showsChoice = false;
        // Reveal is given the tabs' rectangles, so they have to be laid out by then.
        Object.LayOutNow();
        mainScroller.Reveal(mainTab.buttons[MainIndex].Rect);
        subScroller.Reveal(subTab.buttons[SubIndex].Rect);
    }

    static string[] SubTabsOf(int main) => GameData.SHOP?.GetShopSubTabNameArray(main) ?? [];

    /// <summary>
    /// Without data for the category, null is compared with 0, which is false, so there is no
    /// badge.
    /// </summary>
    static bool HasNews(int main, int sub) => Popup_CashShop.GetCategoryData(ShopItemCategory.GetKey(main, sub))?.NewCount > 0;

    static void Fill(UITabManager strip, ObjectPoolManager cells, IEnumerable<string> names)
    {
        strip.ClearButtons();
        cells.Show(names, (name, cell) =>
        {
            cell.Name = name;
            cell.Get<Label>("Caption")!.Text = name.L();
            strip.buttons.Add(cell.Get<Button>()!);
        });
        strip.Initialize(isTabCallback: false);
        strip.SetCurrentIndex(0, callBack: false);
    }

    void InitSubTab(int mainTabIndex) => Fill(subTab, subTabCells, SubTabsOf(mainTabIndex));
}
