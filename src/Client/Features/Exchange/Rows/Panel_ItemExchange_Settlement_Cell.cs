/*
 * Turns an ended listing into a row whose outcome decides the note, the price and the button. A
 * sold one shows its payment and the settle button, an unsold one a price of 0 and the retrieve
 * button. Both buttons run the same local function, which passes the settlement to the window
 * above.
 */
namespace Orvane;

/// <summary>An ended listing: proceeds to collect, or an item to take back.</summary>
public sealed class Panel_ItemExchange_Settlement_Cell : Component, ICell<TExchangeSettlement>
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;
    readonly Button btSettle = null!, btRetrieve = null!;

    public void Initialize(TExchangeSettlement settlement)
    {
        bool isSold = settlement.type == ExchangeOutcome.SOLD;
        bool isUnsold = Popup_ItemExchange.IsUnsold(settlement);
        goods.Show(settlement.item ?? new(), settlement.type switch
        {
            ExchangeOutcome.SOLD => "Popup_ItemExchange_Cell_Selled".L(),
            ExchangeOutcome.EXPIRED => "Popup_ItemExchange_Cell_Expired".L(),
            ExchangeOutcome.CANCELED => "Popup_ItemExchange_Cell_Canceled".L(),
            _ => "",
        });
        // An outcome that is neither sold nor unsold gets an empty amount, which also hides the
        // coin, and both buttons stay hidden.
        if (isSold || isUnsold)
            price.Show(isSold ? settlement.payment : 0, settlement.item);
        else
            price.Show("");
        btSettle.SetActive(isSold);
        btRetrieve.SetActive(isUnsold);
        btSettle.Click = Settle;
        btRetrieve.Click = Settle;

        void Settle() => Object.GetInParents<Popup_ItemExchange>()!.OnClickSettleCell(settlement);
    }

    void ICell<TExchangeSettlement>.Show(TExchangeSettlement item) => Initialize(item);
}
