/*
 * Fills in a coin's sprite and its amount, then shows itself; a price below 1 reads as free, with
 * the coin still set.
 */
namespace Orvane;

/// <summary>A coin and an amount.</summary>
public sealed class Panel_Price : Component
{
    readonly Image imgUnit = null!;
    readonly Label txtPrice = null!;

    public void Initialize(Currency currency, long price)
    {
        imgUnit.Sprite = GlobalData.Get().GetCurrencySprite(currency);
        txtPrice.Text = price < 1 ? "Button_Price_Free".L() : price.ToMoneyNum();
        SetActive(true);
    }
}
