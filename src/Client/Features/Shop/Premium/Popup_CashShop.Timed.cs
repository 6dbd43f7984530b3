namespace Orvane;

// The offers that the server picks for a while, and the countdown to the next ones.
public sealed partial class Popup_CashShop
{
    /// <summary>A list that has ended already, or did not come, is not asked for again sooner than this.</summary>
    const long MinMillisecondsBetweenLists = 5000;

    Popup_CashShop_TimedPanel? timedPanel;

    /// <summary>Unix milliseconds.</summary>
    long _untilAt;

    long shownSeconds;
    bool _doUpdateProduction, _initProductData;

    /// <summary>The last request got no reply. The next one does not keep the player waiting again.</summary>
    bool isServerSilent;

    static int ProductionKey => GameData.SHOP?.SHORTCUT_SHOP_PRODUCTION_MAIN_KEY ?? 0;

    public void ShowShopMaterial(long dataID)
    {
        SetShow(ProductionKey, dataID);
        RefreshProductionData();
    }

    public void OnClickResetProduction()
    {
        PlayClick();
        Ask(new ResetTimeShopProductList(), _ => RefreshProductionData(), AskOptions.ShowSuccess);
    }

    [OnEvent(GameEventType.SUCCESS_BUY_TIME_SHOP_ITEM)]
    public void RefreshProductionData() => Ask(
        new GetTimeShopProductList(), ShowOffers, AskOptions.AnyStatus | (isServerSilent ? AskOptions.Background : AskOptions.None),
        onFailed: () =>
        {
            isServerSilent = true;
            CountDown(0);
            RefreshBase();
        });

    void ShowOffers(GetTimeShopProductList.Result list)
    {
        if (!StatusCode.IsSuccess(list.status))
        {
            Hide();
            Shell.HandleCommonStatusAsPopup(list.status);
            return;
        }

        var manager = ItemManager.Get();
        list.items.ForEach(offer => manager.UpdateTShopItem(offer));
        manager.RefreshShopCategoryData(ProductionKey, list.items);
        isServerSilent = false;
        _initProductData = true;
        CountDown(list.until_at);
        RefreshBase();
    }

    void CountDown(long until)
    {
        _untilAt = Math.Max(until, GameTime.Get().NowMilliseconds + MinMillisecondsBetweenLists);
        shownSeconds = -1;
        _doUpdateProduction = true;
    }

    void RefreshProduction()
    {
        bool isShown = CurrentKind == ResourceShopProduct.TabType.PRODUCT;
        timedPanel?.SetActive(isShown);
        if (!isShown || timedPanel != null)
            return;

        // The server's list replaces the category's entries, so the banner is looked up in the whole catalogue.
        timedPanel = Template.Of<Popup_CashShop_TimedPanel>().Create<Popup_CashShop_TimedPanel>(side);
        timedPanel.Init(this, ItemManager.Get().ShopItems.Values
            .Where(static entry => entry.resShopItem.uiType == ResourceShopProduct.UIType.SCROLL_BANNER_32)
            .Where(static entry => entry.resShopItem.categories.ContainsKey(ProductionKey))
            .MinBy(static entry => entry.GetOrderValue()));
    }

    void UpdateProduction()
    {
        if (!_doUpdateProduction || drawnKind != ResourceShopProduct.TabType.PRODUCT)
            return;
        var left = GameTime.Get().SpanFromNowMilliseconds(_untilAt);
        if (left <= TimeSpan.Zero)
        {
            _doUpdateProduction = false;
            RefreshProductionData();
        }
        else if ((long)left.TotalSeconds != shownSeconds)
        {
            shownSeconds = (long)left.TotalSeconds;
            timedPanel?.ShowTimeLeft(left);
        }
    }
}
