namespace Orvane;

/// <summary>A sale among those that are collected together: its price and its fees.</summary>
public sealed class Panel_ItemExchange_Settle_All_Cell : Component, ICell<TExchangeSettlement>
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;

    public void Initialize(TExchangeSettlement settlement)
    {
        goods.Show(settlement.item ?? new());
        price.Show(settlement.payment.ToMoneyNum(), "Exchange_Fees_F".L(ExchangeRule.GetTotalFee(settlement).ToMoneyNum()));
    }

    void ICell<TExchangeSettlement>.Show(TExchangeSettlement item) => Initialize(item);
}
