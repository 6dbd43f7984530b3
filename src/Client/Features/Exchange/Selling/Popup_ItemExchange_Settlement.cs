/*
 * Shows what one sale brought and what the fees took, and on OK hands the request to settle it to
 * the exchange window. Initialize only stores its arguments; Refresh draws the bill, or closes the
 * popup when the window, the sale or the item's data is missing. OnOK does not close it: that
 * waits for EXCHANGE_ITEM_RETRIEVED_OR_WITHDRAWN.
 */
namespace Orvane;

/// <summary>The bill of one sale, before its proceeds are collected.</summary>
public sealed class Popup_ItemExchange_Settlement : UIPopup
{
    readonly ExchangeGoods goods = null!;
    readonly AmountLine txtSoldCount = null!, txtSoldPrice = null!, txtFee = null!, txtFeeAdded = null!, txtGetMoney = null!;
    Popup_ItemExchange? _parent;
    TExchangeSettlement? _settlemant;

    public void Initialize(Popup_ItemExchange? parent, TExchangeSettlement? settlemant)
    {
        _parent = parent;
        _settlemant = settlemant;
    }

    public override void Refresh()
    {
        if (!_parent.Exists() || _settlemant is not { item: { } item } sale || item.GetData() == null)
        {
            Hide();
            return;
        }
        goods.Show(item, "Popup_ItemExchange_Settlement_Label".L());
        txtSoldCount.Text = "ItemCount_F".L(item.count);
        txtSoldPrice.Show(sale.payment);
        // The cast makes the addition run in long, so the two fees cannot overflow an int. The
        // added fee has its own line, hidden when it is 0.
        txtFee.Show((long)sale.base_fee + sale.castle_fee);
        txtFeeAdded.Show(sale.added_fee);
        txtFeeAdded.SetActive(sale.added_fee > 0);
        txtGetMoney.Show(ExchangeRule.GetNetProceeds(sale));
    }

    public override void OnOK()
    {
        PlayClick();
        if (_settlemant != null)
            _parent.OrNull()?.SendSettleOrRetrieve(Popup_ItemExchange.SettleRequestFor(_settlemant), retrieve: false);
    }

    [OnEvent(GameEventType.EXCHANGE_ITEM_RETRIEVED_OR_WITHDRAWN)]
    void OnCollected() => Hide();
}
