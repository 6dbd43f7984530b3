namespace Orvane;

/// <summary>A line of a bill: what it is at the left, the coin and the amount at the right.</summary>
public sealed class AmountLine : Component
{
    // What a template sets. A line without a currency has no coin.
    readonly string title = "";
    readonly Currency? currency = null;
    readonly bool isSum = false;

    readonly Label txtTitle = null!, txtAmount = null!;
    readonly Image coin = null!;

    public void SetTitle(string text) => txtTitle.Text = text;

    public string Text { set => txtAmount.Text = value; }

    /// <param name="isShort">The player cannot afford it.</param>
    public void Show(long amount, bool isShort = false)
    {
        txtAmount.Text = amount.ToMoneyNum();
        txtAmount.Ink = isShort ? "bad" : "text";
    }

    protected override void OnCreated()
    {
        txtTitle.Text = title;
        coin.SetActive(currency != null);
        if (currency is { } money)
            coin.Sprite = GlobalData.Get().GetCurrencySprite(money);
        if (!isSum)
            return;
        txtTitle.Ink = "text";
        txtTitle.Style = TextStyle.Parse("heading");
        txtAmount.Style = TextStyle.Parse("heading");
    }
}
