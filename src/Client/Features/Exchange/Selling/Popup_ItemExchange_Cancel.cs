/*
 * Shows one of the player's listings and, on OK, asks the server to withdraw it. Initialize only
 * stores the product; Refresh draws it, or closes the popup when there is no item to draw. A
 * successful reply raises EXCHANGE_ITEM_CANCELED with the product, and by its id the exchange
 * window drops the row from its own list.
 */
namespace Orvane;

/// <summary>Withdraws one of the player's listings.</summary>
public sealed class Popup_ItemExchange_Cancel : UIPopup
{
    readonly ExchangeGoods goods = null!;
    readonly AmountLine txtSaleCount = null!, txtSalePrice = null!, txtRegisterFee = null!, txtUntilAt = null!;
    TExchangeProduct? _product;

    /// <summary>
    /// A parent that is gone leaves no product, so the next Refresh closes the popup.
    /// </summary>
    public void Initialize(Popup_ItemExchange? parent, TExchangeProduct? product, int cancelCount) =>
        _product = parent.Exists() ? product : null;

    public override void Refresh()
    {
        if (_product is not { item: { } item } product || item.GetData() == null)
        {
            Hide();
            return;
        }
        goods.Show(product, withGrade: ItemRule.GetGrade(item) > ItemGrade.NORMAL);
        txtSaleCount.Text = "ItemCount_F".L(item.count);
        txtSalePrice.Show(product.price);
        txtRegisterFee.Show(ExchangeRule.Settings.GetListedGoldFee(product.price));
        txtUntilAt.Text = ExchangeTexts.TimeLeft(product).ToString2();
    }

    public override void OnOK()
    {
        PlayClick();
        if (_product is not { } product)
            return;
        Ask(new ExchangeCancel { exchange_id = product.exchange_id }, reply =>
        {
            if (StatusCode.IsSuccess(reply.status))
            {
                Shell.ShowAlert(Popup_Alert.Type.OK, "Alert_ExchangeCancel_Success_Desc".L());
                Shell.DispatchEvent(GameEventType.EXCHANGE_ITEM_CANCELED, product);
                Hide();
                return;
            }
            Shell.HandleCommonStatus(reply.status);
            // Other failures leave the popup open. An expired listing means that the window's list
            // is out of date, so that list is loaded again.
            if (reply.status != StatusCode.ALREADY_EXCHANGE_EXPIRED)
                return;
            Shell.GetPopup<Popup_ItemExchange>()?.ReloadOwnTrade();
            Hide();
        }, AskOptions.AnyStatus);
    }
}
