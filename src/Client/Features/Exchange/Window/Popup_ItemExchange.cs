using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The market where players sell to each other for sapphires: search, own listings, proceeds and history.</summary>
public sealed partial class Popup_ItemExchange : UIPopup
{
    public const int TAB_BUY = 0, TAB_SALE = 1, TAB_SETTLEMENT = 2, TAB_HISTORY = 3;

    /// <summary>The rows of a page of listings, and of the history.</summary>
    const int INDEX_COUNT = 20;

    /// <summary>How many of the player's listings, and of the settlements, are asked for.</summary>
    const int OwnListLength = 30;

    const int RefreshPauseMilliseconds = 5000;

    public readonly UITabManager tab = null!;
    public readonly Panel_Items_Exchange panelItems = null!;

    readonly List<SceneObject> tabObjects = [];
    readonly SceneObject bagSide = null!;
    TExchangeProperty? _myExchangeProperty;

    static MyPlayer? Me => MyPlayer.Get();

    static bool MaySell => Me?.GetPlayerLevel() >= ExchangeRule.Settings.SALES_LIMIT_LEVEL;

    public static void Show()
    {
        Shell.HideAllPopupByType<Popup_ItemExchange>();
        Shell.ShowPopup<Popup_ItemExchange>(poolable: true).Initialize();
    }

    public void Initialize()
    {
        foreach (var button in tab.buttons.Skip(TAB_SALE))
            button.Object.Find("Lock")?.SetActive(!MaySell);
        RequestExchangeMyProperty();
    }

    public override void Hide()
    {
        if (!IsOpen)
            return;
        SaveFavorite();
        Shell.ClearCachedMarketPrice();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        LoadFavorite();
        BuildCategories();
        tab.onChanged = OnTabChanged;
        panelItems.onClick = OnItemSelected;
    }

    // The category and the favourites stay. What the server said goes, since it may have been about another character.
    protected override void OnOpening()
    {
        _myExchangeProperty = null;
        _untilAtList.Clear();
        tab.SetCurrentIndex(TAB_BUY, callBack: false);
        ShowPage(TAB_BUY);
        panelItems.StartOver();
        ClearSearch();
        ClearSale();
        ClearSettlement();
        ClearHistory();
    }

    protected override void FillUnseen() => ShowKinds(Page.Step_1, _resItemList.Take(STEP1_REQUEST_COUNT).Select(UnsoldKind));

    static bool IsAboutOwnGoods(int chosen) => chosen is TAB_SALE or TAB_SETTLEMENT;

    void OnTabChanged()
    {
        if (tab.CurrentIndex != TAB_BUY && !MaySell)
        {
            Shell.ShowCenterLabel("Exchange_SalesLimitLevel_F".L(ExchangeRule.Settings.SALES_LIMIT_LEVEL));
            tab.SetCurrentIndex(TAB_BUY, callBack: false);
            return;
        }
        OnTab(tab.CurrentIndex);
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(ITEM_EXCHANGE_TAB_CHANGED);
    }

    void OnTab(int chosen)
    {
        ShowPage(chosen);
        // All but the search show how the player's own trade stands, and that changes while the window is open.
        if (chosen != TAB_BUY || _myExchangeProperty == null)
            RequestExchangeMyProperty();
        else
            RefreshContents();
    }

    void ShowPage(int chosen)
    {
        foreach (var (index, page) in tabObjects.Index())
            page.SetActive(index == chosen);
        bagSide.SetActive(IsAboutOwnGoods(chosen));
    }

    void RequestExchangeMyProperty(AskOptions options = AskOptions.None) => Ask(new ExchangeMyProperty(), reply =>
    {
        _myExchangeProperty = reply.prop;
        RefreshContents(options);
        Shell.DispatchEvent(SHOW_ITEM_EXCHANGE_POPUP);
    }, options);

    void RefreshContents(AskOptions options = AskOptions.None)
    {
        if (_myExchangeProperty == null)
            return;
        RefreshBag();
        switch (tab.CurrentIndex)
        {
            case TAB_BUY:
                // The search leaves the player's own listings out of its counts, so it needs to know which are still on sale.
                RequestRegistration();
                OnSearchProductStep1();
                break;
            case TAB_SALE:
                RequestRegistration(options);
                break;
            case TAB_SETTLEMENT:
                RequestSettlement(options);
                break;
            case TAB_HISTORY:
                RestartHistory();
                break;
        }
    }

    [OnEvent(MY_ROOM_PLAYER_UPDATED)]
    void RefreshBag()
    {
        if (bagSide.ActiveSelf)
            panelItems.Refresh();
    }
}
