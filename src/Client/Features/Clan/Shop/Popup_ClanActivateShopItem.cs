/*
 * Shows a product's limit and price beside the clan's capital, and sends the order to supply it.
 * Initialize stores the product and the callback, and Refresh redraws whenever the clan is
 * updated. A successful order is followed by a second request for the clan, whose reply is stored
 * on the player before the popup closes with the callback.
 */
using static Orvane.ShopItemBuyLimit.ResetType;

namespace Orvane;

/// <summary>Asks the master whether to supply a product with the clan's capital.</summary>
public sealed class Popup_ClanActivateShopItem : ClanPopup
{
    readonly Image imgItem = null!;
    readonly Label txtItemName = null!, txtLimitInfo = null!;
    readonly AmountLine txtOwnClanCharge = null!, txtTotalPrice = null!;
    ResourceShopProduct? _resShopItem;
    Action? _onSuccess;

    public void Initialize(ResourceShopProduct shopitem, Action? onSuccess)
    {
        _resShopItem = shopitem;
        _onSuccess = onSuccess;
        Refresh();
    }

    [OnEvent(GameEventType.MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        // Refresh can be called by an event, so it does nothing until Initialize has given a
        // product.
        if (_resShopItem is not { } product)
            return;
        string limit = product.buyLimit.resetType switch
        {
            MONTHLY => "Activate_Clan_Shop_Item_Monthly_F",
            WEEKLY => "Activate_Clan_Shop_Item_Weekly_F",
            DAILY => "Activate_Clan_Shop_Item_Daily_F",
            _ => "Activate_Clan_Shop_Item_Once_F",
        };
        imgItem.Sprite = GlobalData.Get().ValidateSprite(product.sprite?.Get());
        txtItemName.Text = product.name;
        // The text is nested: the reset type picks a phrase, the maximum count fills it, and the
        // result goes into the outer text after the days that the supply lasts.
        txtLimitInfo.Text = "Activate_Clan_Shop_Item_Limit_F".L(
            product.lifeDays, limit.L(product.buyLimit.maxCount.ToMoneyNum()));
        txtOwnClanCharge.Show(Clan?.game_money ?? 0);
        txtTotalPrice.Show(product.payment.GetCount(), isShort: product.payment.GetMyCount() < product.payment.GetCount());
    }

    public void OnActivateItem()
    {
        PlayClick();
        if (_resShopItem is not { } product)
            return;
        // The same comparison marks the price as short in Refresh. Capital equal to the price is
        // enough.
        if (product.payment.GetMyCount() < product.payment.GetCount())
        {
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_CLAN_CAPITAL);
            return;
        }
        // The callback runs only after the clan has been fetched, so it can read the new supply
        // from the player. If that second request fails, the popup hides without calling it.
        Ask(new ClanActivateShopItem { shop_data_id = (int)product.id }, _ => Ask(new GetClan(), reply =>
        {
            MyPlayer.Get()?.gs_tClan = reply.clan;
            CloseAfter(_onSuccess);
        }, AskOptions.AnyStatus, onFailed: Hide), AskOptions.Alert | AskOptions.OneAtATime);
    }
}
