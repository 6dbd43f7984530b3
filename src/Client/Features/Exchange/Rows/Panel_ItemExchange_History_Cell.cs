/*
 * Fills a row with a past trade's item, its outcome in words, the payment and the time.
 */
namespace Orvane;

/// <summary>A past trade of the player's.</summary>
public sealed class Panel_ItemExchange_History_Cell : Component, ICell<TExchangeHistory>
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;
    readonly Label createdAt = null!;

    public void Initialize(TExchangeHistory history)
    {
        // The type becomes part of a text key, so one outside this range gets an empty note
        // instead of a key made from it.
        bool isKnown = history.type is >= ExchangeOutcome.EXPIRED and <= ExchangeOutcome.CANCELED;
        goods.Show(history.item ?? new(), isKnown ? $"Popup_ItemExchange_History_Type_{history.type}".L() : "");
        price.Show(history.payment.ToMoneyNum());
        createdAt.Text = FormattableString.Invariant($"{GameTime.FromSeconds(history.created_at):yyyy.MM.dd\nHH:mm}");
    }

    void ICell<TExchangeHistory>.Show(TExchangeHistory item) => Initialize(item);
}
