namespace Orvane;

/// <summary>A dialog that sells something for the house, for gold or for rubies.</summary>
public abstract class HousingPurchase : HousingPopup
{
    readonly CurrencyChoice choice = null!;
    readonly Button btPay = null!;

    public override void OnOK()
    {
        PlayClick();
        if (choice.Chosen != Currency.NONE)
            Pay(choice.Chosen);
    }

    protected abstract void Pay(Currency currency);

    /// <summary>Without a price there is nothing to buy, and the dialog closes.</summary>
    protected void Offer(GameDataHousingPrice? price)
    {
        if (price == null)
        {
            Hide();
            return;
        }
        choice.Show(price);
        btPay.Interactable = choice.Chosen != Currency.NONE;
    }
}
