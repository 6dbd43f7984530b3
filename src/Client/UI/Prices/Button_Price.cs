/*
 * Drives a shop button's labels, coin and pressability, either from an item or from a price the
 * caller gives. Initialize settles on one case and hands it to Offer, ShowOwned or ShowState; the
 * other public methods look at no item. Amounts and state texts end in ShowAmount, which resets
 * the panel, the lack label and the ink, so anything that departs from those defaults must be set
 * after it. Interactable is decided in ShowState and Offer alone; the plain price methods leave it
 * as it was.
 */
namespace Orvane;

/// <summary>
/// The button of a shop's row. It works out from the item whether that is owned, free, affordable or not for sale.
/// </summary>
[Unused]
public sealed class Button_Price : Button
{
    public enum Type { NORMAL = 1 }

    readonly Label txtAction = null!;
    readonly SceneObject panelPrice = null!;
    readonly Image imgCurrency = null!;
    readonly Label txtPrice = null!;
    readonly Label txtLack = null!;

    public Button bt => this;

    /// <param name="clanShopItemUpgrade">A price in gold is paid by the clan.</param>
    public void Initialize(TItem? titem, Action? onClick, Type type = Type.NORMAL, bool clanShopItemUpgrade = false)
    {
        var data = titem.GetData();
        var player = MyPlayer.Get();
        Click = data == null ? null : onClick;
        ShowAction("");
        // The first match wins. An owned one-off item shows as owned even if it is not buyable,
        // and a ruby price of 1 or more is charged before the clan's gold is considered. A SET
        // counts as owned only once count reaches maxCount, so 2 of 3 falls through to the later
        // cases.
        if (titem == null || data == null)
            ShowState("", canPress: false);
        else if (data.onlyOne && titem.id != 0 && (data.type != ResourceItemType.SET || titem.count >= data.maxCount))
            ShowOwned(data.equippable, isWorn: player?.IsEquipped(titem.id) == true);
        else if (!data.buyable)
            ShowState("BuyDisabled".L(), canPress: false);
        else if (data.cashMoneyPrice >= 1)
            Offer(Currency.RUBY, data.cashMoneyPrice, player?.GetCurrency(Currency.RUBY));
        else if (clanShopItemUpgrade)
            Offer(Currency.CLANGOLD, data.gameMoneyPrice, player?.gs_tClan?.game_money);
        else
            Offer(Currency.GOLD, data.gameMoneyPrice, player?.GetCurrency(Currency.GOLD));
    }

    public void ShowGetCashPrice(long cashPrice, bool isVIP)
    {
        ShowReceiving(isVIP);
        ShowCashPrice(cashPrice);
    }

    public void ShowGetFriendshipPoint(long friendshipPoint, bool isVIP)
    {
        ShowReceiving(isVIP);
        ShowAmount(null, friendshipPoint.ToMoneyNum());
    }

    public void ShowPrice(long price) => ShowAmount(Currency.GOLD, price.ToMoneyNum());

    public void ShowCashPrice(long cashPrice) => ShowAmount(Currency.RUBY, cashPrice.ToMoneyNum());

    public void ShowMax() => ShowState("MAX", canPress: false);

    public void ShowCompleted()
    {
        ShowAction("Button_Price_Completed".L());
        panelPrice.SetActive(false);
    }

    void Offer(Currency currency, long price, long? held)
    {
        ShowAction("Button_Price_Buy".L());
        if (price < 1)
        {
            ShowState("Button_Price_Free".L(), canPress: true);
            return;
        }
        ShowAmount(currency, price.ToMoneyNum());
        // A null held, from a missing player or clan, compares as false and locks the button. With
        // 300 held against a price of 500 it also locks, txtLack appears and the price turns red.
        Interactable = held >= price;
        if (txtLack.SetActiveReturn(!Interactable))
            txtPrice.Ink = "bad";
    }

    void ShowOwned(bool canWear, bool isWorn) =>
        ShowState((!canWear ? "Button_Price_Owned" : isWorn ? "Button_Equipped" : "Button_Equip").L(), canWear && !isWorn);

    void ShowReceiving(bool isVIP) => ShowAction((isVIP ? "Button_Price_Receive_VIP" : "Button_Price_Receive").L());

    void ShowAction(string text)
    {
        txtAction.ShowUnlessEmpty(text);
    }

    void ShowState(string text, bool canPress)
    {
        ShowAmount(null, text);
        Interactable = canPress;
    }

    void ShowAmount(Currency? currency, string text)
    {
        panelPrice.SetActive(true);
        txtLack.SetActive(false);
        imgCurrency.SetActive(currency != null);
        imgCurrency.Sprite = currency is { } coin ? GlobalData.Get().GetCurrencySprite(coin) : null;
        txtPrice.Text = text;
        txtPrice.Ink = default;
    }
}
