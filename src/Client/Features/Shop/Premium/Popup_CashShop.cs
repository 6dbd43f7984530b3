/*
 * Runs the premium shop window, where the selected tab decides what the grid lists and what stands
 * beside it. Tab changes, purchases, level-ups and server replies end in RefreshBase, which
 * redraws from CurrentKey and the data in ItemManager. Cells call back into the window to buy, to
 * follow a banner or to try a product on. OnFrame renews the receipts after midnight and drives
 * the countdown of the timed offers.
 */
using System.Collections;
using static Orvane.ResourceShopProduct;

namespace Orvane;

/// <summary>The premium shop: the catalogue by tabs, beside it a figure to dress or the clock of timed offers.</summary>
public sealed partial class Popup_CashShop : UIPopup
{
    readonly UIHeaderComponent header = null!;
    readonly Popup_CashShop_Tab tabController = null!;
    readonly ProductGrid grid = null!;
    readonly SceneObject side = null!;
    /// <summary>
    /// Keeps the loaded pictures referenced while the window lives, and tells CacheSprites which
    /// ones it has met already.
    /// </summary>
    readonly HashSet<Sprite> _cachedSprites = [];

    /// <summary>The product to scroll to when it is next drawn, or 0.</summary>
    long _initial_data_id;

    /// <summary>
    /// Until OnFirstActivate sets this, RefreshBase returns at once, so calls that come during
    /// OnCreated, from the tabs or the receipts, draw nothing.
    /// </summary>
    bool _isInitialized;
    /// <summary>
    /// Unix seconds. NextMidnight finds the start of the next day in GZT and converts it to UTC.
    /// </summary>
    double _midnightOfNextDay;

    /// <summary>Built when a tab first needs it.</summary>
    Popup_CashShop_Preview? preview;

    /// <summary>Of the tab that was drawn last.</summary>
    TabType drawnKind = TabType.NOT_IN_SHOP;

    public int CurrentMain => tabController.MainIndex;

    public int CurrentSub => tabController.SubIndex;

    public int CurrentKey => tabController.Key;

    TabType CurrentKind => KindOf(CurrentMain);

    /// <summary>Opens the shop, in place of one that is open.</summary>
    public static Popup_CashShop Show() => Shell.Reopen<Popup_CashShop>();

    /// <summary>Opens it on a product, or on the first that gives an item.</summary>
    public static void Show(long dataID) => Show().ShowShopItem(dataID);

    /// <summary>Opens it on the category of that key, if there is one.</summary>
    public static void ShowCategory(int? key, long dataID = 0) => Show().SetShow(key ?? 0, dataID);

    /// <summary>Opens it on the timed offers.</summary>
    public static void ShowMaterial(long dataID) => Show().ShowShopMaterial(dataID);

    public static ShopItemData? GetShopItemData(long id) => ItemManager.Get().ShopItems.GetValueOrDefault(id);

    public static ShopCategoryData? GetCategoryData(int key) => ItemManager.Get().ShopCategories.GetValueOrDefault(key);

    public static TShopItem? GetTShopItem(long id) => ItemManager.Get().TShopItems.GetValueOrDefault(id);

    public static bool IsAvatarCategory(int main) => KindOf(main) == TabType.AVATAR;

    public static bool IsBeautyCategory(int main) => KindOf(main) == TabType.BEAUTY;

    public static void ShowWebPage(string? address)
    {
        if (!string.IsNullOrEmpty(address))
            PlatformManager.Get().ShowWeb("UI_Title_Shop".L(), address);
    }

    /// <param name="dataID">A product, or an item that one gives, to scroll to.</param>
    public void SetShow(int key, long dataID)
    {
        // Set before the tab is selected, because the redraw that follows a tab change reads it.
        _initial_data_id = dataID;
        tabController.SetSelected(key);
    }

    public void ShowShopItem(long dataID)
    {
        // Searches only categories whose main tab is in the shop and takes the first that sells
        // the ID. Without a match the current tab stays.
        var found = ItemManager.Get().ShopCategories.Values.FirstOrDefault(category =>
            KindOf(category.MainType) != TabType.NOT_IN_SHOP && category.Exists(entry => entry.Sells(dataID)));
        if (found != null)
            SetShow(found.Key, dataID);
    }

    public bool HavePreviewItem(ShopItemData? data) => preview?.HavePreviewItem(data) ?? false;

    public void TogglePreviewItem(ShopItemData data)
    {
        // Before a fitting tab has built the preview, HavePreviewItem is false and the add is
        // skipped, so the toggle does nothing. A true answer needs a preview, which makes preview!
        // hold.
        if (HavePreviewItem(data))
            preview!.RemovePreviewItem(data);
        else
            preview?.AddPreviewItem(data);
    }

    public void Buy(ShopItemData? entry)
    {
        PlayClick();
        ItemManager.BuyItem(entry, OnBuyResult, isCashItem: true);
    }

    /// <summary>Follows a banner that leads to a product or to a web page.</summary>
    public void Open(BannerInfo banner)
    {
        PlayClick();
        if (banner.eventType == BannerInfo.EventType.PAGE)
            ShowShopItem(banner.shopItemID);
        else if (banner.eventType == BannerInfo.EventType.WEB)
            ShowWebPage(banner.webAddress);
    }

    public void OnTabChanged()
    {
        // Until a first list has come, a visit to this tab asks the server. The grid is still
        // drawn at once below, and again when the reply or the failure arrives.
        if (CurrentKind == TabType.PRODUCT && !_initProductData)
            RefreshProductionData();
        RefreshBase();
    }

    /// <summary>
    /// A level-up needs a redraw because cells show a product's level limit.
    /// </summary>
    [OnEvent(GameEventType.MY_PLAYER_LEVEL_UP)]
    public override void Refresh() => RefreshBase();

    public void RefreshBase()
    {
        if (!_isInitialized || !IsOpen)
            return;
        var kind = CurrentKind;
        // Compared before drawnKind is overwritten. A move between two tabs of the same kind, such
        // as two BEAUTY categories, is no arrival, so the preview keeps what is tried on.
        bool isArrival = kind != drawnKind;
        drawnKind = kind;
        tabController.RefreshBadges();
        RefreshHeader();

        bool hasPreview = kind is TabType.AVATAR or TabType.BEAUTY;
        side.SetActive(hasPreview || kind == TabType.PRODUCT);
        // On other tabs the preview is hidden, not destroyed, so the next visit reuses it.
        preview?.SetActive(hasPreview);
        if (hasPreview)
            (preview ??= Template.Of<Popup_CashShop_Preview>().Create<Popup_CashShop_Preview>(side)).Show(this, isArrival);
        RefreshProduction();

        // The banner of the timed offers has a place of its own beside the grid.
        var entries = (GetCategoryData(CurrentKey)?.dataList ?? [])
            .Where(entry => kind != TabType.PRODUCT || entry.resShopItem.uiType != UIType.SCROLL_BANNER_32);
        grid.Show(this, CurrentKey, entries);
        // The target is dropped once ScrollTo succeeds or nothing more is expected. It is kept
        // only on the PRODUCT tab before the first list has come, so that the redraw after the
        // reply can try again.
        if (grid.ScrollTo(_initial_data_id) || kind != TabType.PRODUCT || _initProductData)
            _initial_data_id = 0;
    }

    public void OnBuyResult(int status, ResourceShopProduct? product, IReadOnlyList<TBuyShopResultItem> resultItems)
    {
        // A purchase can finish after the window was closed; then nothing is shown, just as for a
        // negative status or an empty result.
        if (status < 0 || resultItems.Count == 0 || !IsOpen)
            return;
        if (CurrentKind == TabType.BEAUTY)
            preview?.ShowOff(ResourceItem.Get(resultItems[0].data_id));
        if (CurrentKind is TabType.AVATAR or TabType.BEAUTY)
            ShowResults("Popup_GachaResult_Item_Info");
        if (product?.ContainsTag(ResourceTag.SHOW_RESULT_GACHA_ITEM) == true)
            ShowResults("Popup_GachaResult_Item_Info_2");
        RefreshBase();

        void ShowResults(string textKey)
        {
            // Both titles take the first item's name and the number of items, so three results are
            // headed by the first one's name and 3.
            string titleKey = resultItems.Count == 1 ? "Popup_GachaResult_Item_Single_Name_F" : "Popup_GachaResult_Item_Name_F";
            string title = titleKey.L(ItemRule.GetName(resultItems[0].data_id), resultItems.Count);
            Shell.ShowPopup<Popup_GachaResult>().Initialize(resultItems, title, textKey.L());
        }
    }

    public override void Hide()
    {
        // Keeps a repeated call from showing the exit placement again.
        if (!IsOpen)
            return;
        base.Hide();
        PlatformManager.Get().ShowPlacement("ExitStore");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        // Must be set before the first frame, since the default 0 would count as a midnight long
        // past.
        _midnightOfNextDay = NextMidnight();
        ItemManager.Get().RequestTShopReceipts(RefreshBase, enableAutoReset: false);
        tabController.InitTab(this);
    }

    protected override void OnFirstActivate()
    {
        _isInitialized = true;
        StartRoutine(CacheSprites());
        var platform = PlatformManager.Get();
        platform.ShowPlacementArray(["EnterStore1", "EnterStore2"], callback: () =>
        {
            if (platform.IsGuestLoginKivo())
                platform.ShowPlacement("GuestEnterStore");
        });
        base.OnFirstActivate();
    }

    protected override void OnFrame()
    {
        // True once that midnight lies behind. The next one is set first, so this runs once a day
        // and not on each frame.
        if (GameTime.Get().IsBeforeNow(_midnightOfNextDay))
        {
            _midnightOfNextDay = NextMidnight();
            ItemManager.Get().RefreshTShopReceipts();
            RefreshBase();
        }
        UpdateProduction();
    }

    /// <summary>
    /// Without shop settings a tab counts as NOT_IN_SHOP, so ShowShopItem finds nothing and no side
    /// panel opens.
    /// </summary>
    static TabType KindOf(int main) => GameData.SHOP?.GetShopMainTabType(main) ?? TabType.NOT_IN_SHOP;

    static double NextMidnight() =>
        GameCalendar.ToSeconds(GameCalendar.GetFirstTimeOfNextDay(GameTime.Get().NowGZT).ConvertGZTToUTC());

    /// <summary>
    /// Gives the product's own picture, and for a wearable with a main item its four equipment
    /// layers too. Any of them may be null, which CacheSprites skips.
    /// </summary>
    static IEnumerable<LazyLoad<Sprite>?> PicturesOf(ResourceShopProduct product)
    {
        yield return product.sprite;
        if (product is not { uiType: UIType.PREVIEW_ITEM_11, mainItem: { } worn })
            yield break;
        foreach (var layer in new[] { worn.equipSprite, worn.equipSprite2, worn.equipSprite3, worn.equipMaskSprite })
            yield return layer.Get(0, 0);
    }

    void RefreshHeader()
    {
        header.ClearCurrency();
        foreach (var currency in Enumerable.Reverse(GameData.SHOP?.GetShopCurrencyArray(CurrentMain) ?? []))
            header.SetCurrency(currency);
    }

    // Loads one picture a frame in advance, so that tabs and fittings open without a delay.
    IEnumerator CacheSprites()
    {
        yield return Wait.Frame;
        foreach (var picture in ResourceManager.Get().allShopItems.SelectMany(PicturesOf))
        {
            // Add is false for a picture met before, so three products that share one cost a
            // single frame of waiting.
            if (picture?.Get() is { } sprite && _cachedSprites.Add(sprite))
                yield return Wait.Frame;
        }
    }
}
