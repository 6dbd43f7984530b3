/*
 * Shows one listing with its price, its state and the time left, and a cancel button that hands
 * the listing to the window above.
 */
namespace Orvane;

/// <summary>One of the player's own listings.</summary>
public sealed class Panel_ItemExchange_Register_Cell : Component, ICell<TExchangeProduct>
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;
    readonly Button btCancel = null!;

    public void Initialize(TExchangeProduct product)
    {
        goods.Show(product);
        // State and time are worked out inside the functions, so a call after opening_at has
        // passed reads as on sale without a new Initialize.
        goods.FollowTime(() => ExchangeTexts.TimeLeft(product), left => $"{StateOf(product)} · {left.ToString2()}");
        price.Show(product.price, product.item);
        btCancel.Click = () => Object.GetInParents<Popup_ItemExchange>()!.OnCancelRegist(product);
    }

    static string StateOf(TExchangeProduct product) => (GameTime.Get().NowSeconds > product.opening_at
        ? "Popup_ItemExchange_Cell_State_Sell"
        : "Popup_ItemExchange_Cell_State_Regist").L();

    void ICell<TExchangeProduct>.Show(TExchangeProduct item) => Initialize(item);
}
