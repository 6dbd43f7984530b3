namespace Orvane;

/// <summary>A row's price in sapphires, and below it that of one piece.</summary>
public sealed class ExchangePrice : Component
{
    readonly Image coin = null!;
    readonly Label price = null!, pricePerUnit = null!;

    public void Show(int total, TItem? item) =>
        Show(total.ToMoneyNum(), ExchangeTexts.PerUnit(ExchangeRule.GetUnitPrice(total, item?.count ?? 1)));

    /// <param name="amount">Without one there is no coin either.</param>
    public void Show(string amount, string note = "")
    {
        coin.SetActive(amount != "");
        price.Text = amount;
        pricePerUnit.ShowUnlessEmpty(note);
    }

    protected override void OnCreated() => coin.Sprite = GlobalData.Get().GetCurrencySprite(Currency.SAPPHIRE);
}
