/*
 * Draws one place in the shop, which stands for two products: the base product that the master
 * pays for, and the one it refers to, which members buy while the supply lasts. RefreshCell
 * chooses between them from the clan's supply and the game's time, and derives the limits,
 * countdown and button from that choice. It runs when the cell is initialized, after the receipts
 * have been fetched, and through the callback given to the countdown.
 */
namespace Orvane;

/// <summary>A product of the clan shop: offered to the master while it is not supplied, and to every member while it is.</summary>
public sealed class Scene_Clan_Tab_Shop_Cell : Widget
{
    readonly Image imgItem = null!;
    readonly Label txtName = null!, txtMaxCount = null!, textLimitLevel = null!;
    readonly ClockLabel txtUntilAt = null!;
    readonly CostButton button = null!;
    readonly Button bgButton = null!;
    ResourceShopProduct _baseProduct = null!;
    /// <summary>
    /// The product shown at present, which buying and help act on. Supplying uses _baseProduct
    /// instead, whichever of the two is shown.
    /// </summary>
    ShopItemData? _shopItemData;
    TClan _myClan = new();

    public void Initialize(TClan tclan, ResourceShopProduct resShopMasterItem)
    {
        _myClan = tclan;
        _baseProduct = resShopMasterItem;
        RefreshCell();
    }

    public void RefreshCell()
    {
        var supply = ClanRule.GetHeld(_myClan, _baseProduct);
        bool isSupplied = ClanRule.IsSupplied(supply, GameTime.Get().NowSeconds);
        // A product that cannot be found hides the whole cell, and the fields below keep their
        // earlier values.
        var product = isSupplied ? ResourceManager.Get().GetClanItemByID(_baseProduct.referenceItem) : _baseProduct;
        SetActive(product != null);
        if (product == null)
            return;

        _shopItemData = new(product);
        // Looked up by the id of the product shown, so the count follows the switch between the
        // two. No receipt means 0.
        int bought = ItemManager.Get().TClanShopReceipts.GetValueOrDefault(product.id)?.buy_count ?? 0;
        // The two states ask for different levels: a supplied product compares the player's level
        // with buyLevel, an unsupplied one the clan's level with minClanLevel. A level equal to
        // the one needed is enough.
        int neededLevel = isSupplied ? product.buyLevel : product.minClanLevel;
        bool isTooLow = neededLevel > (isSupplied ? MyPlayer.Get()!.GetPlayerLevel() : _myClan.level);
        imgItem.Sprite = GlobalData.Get().ValidateSprite(product.sprite?.Get());
        txtName.Text = product.name;
        txtMaxCount.Text = ItemRule.GetItemBuyLimitStr(product.buyLimit.type, product.buyLimit.resetType,
            ThemeInks.HexOnLinen(bought < product.buyLimit.maxCount ? "text" : "quiet"), bought, product.buyLimit.maxCount);
        textLimitLevel.SetActive(isTooLow);
        textLimitLevel.Text = isTooLow ? "Limit_MinLevel_F".L(neededLevel) : "";
        // The supply is not null here, because isSupplied is checked first. A player whose level
        // is too low sees no countdown even while the supply runs.
        CountDown(isSupplied && !isTooLow ? supply!.until_at : 0);

        // The order decides: a level that is too low blocks the master too, and a running supply
        // comes before the role, so the master sees the offer to buy until it ends.
        if (isTooLow)
            Offer("Cannot_buy", null);
        else if (isSupplied)
            Offer("Button_Clan_Shop_Buy", OnClickBuyItem, bought, product.buyLimit.MaxInPeriod > bought);
        else if (MyPlayer.Get()!.gs_clanRole == ClanRole.MASTER)
            Offer("Button_Clan_Shop_Supply", OnClickActivateItem);
        else
            Offer("Button_Clan_Shop_Not_Enough", null);
    }

    /// <summary>Asks again how much was bought, and shows the clan as it now is.</summary>
    public void RequestList() => ItemManager.Get().RequestTClanShopReceipts(() =>
    {
        // The cell holds a reference to the clan it was given, and a newer object may have
        // replaced it on the player. The reply can also arrive after the cell is gone, hence the
        // check before drawing.
        _myClan = MyPlayer.Get()?.gs_tClan ?? _myClan;
        if (!IsDestroyed)
            RefreshCell();
    });

    public void OnClickActivateItem()
    {
        Shell.PlayClick();
        // The popup stores the newly fetched clan on the player before it calls RequestList, which
        // is how the cell comes to see the supply.
        Shell.ShowPopup<Popup_ClanActivateShopItem>().Initialize(_baseProduct, RequestList);
    }

    public void OnClickBuyItem()
    {
        Shell.PlayClick();
        ItemManager.BuyItem(_shopItemData, (_, _, _) => RequestList(), isCashItem: false);
    }

    public void OnClickHelp()
    {
        Shell.PlayClick();
        Popup_BuyCashItemInfo.Show(_shopItemData);
    }

    /// <param name="click">Null for what cannot be had now.</param>
    /// <param name="step">How many were bought, for a price that rises.</param>
    void Offer(string label, Action? click, int step = 0, bool isUsable = true)
    {
        // Reads _shopItemData, so RefreshCell must set it before any offer. The price is shown
        // even when there is nothing to click.
        var payment = _shopItemData!.resShopItem.payment;
        button.SetName(label.L()).SetPrice(payment, payment.GetCount(step));
        button.SetOnClick(click).SetInteractable(click != null && isUsable);
        // The background does the same as the button, and copies its state after that has been
        // set.
        bgButton.Click = click;
        bgButton.Interactable = button.Interactable;
    }

    /// <param name="untilAt">0 for a supply without an end, or none.</param>
    void CountDown(long untilAt)
    {
        txtUntilAt.SetActive(untilAt > 0);
        if (untilAt > 0)
            txtUntilAt.CountDown(untilAt, ShopItemData.Countdown, RefreshCell);
        else
            txtUntilAt.Stop();
    }
}
