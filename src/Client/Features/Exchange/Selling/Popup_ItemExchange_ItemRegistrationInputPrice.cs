/*
 * Builds a unit price digit by digit and shows it beside the total for the whole count. The digit,
 * remove and max buttons all go through SetPrice, which applies the limit and redraws. OnOK
 * answers with the total and OnNo with 0, both through Answer.
 */
namespace Orvane;

/// <summary>A pad of digits for the price of one piece. The answer is the price of all, or 0 for no.</summary>
[Unused]
public sealed class Popup_ItemExchange_ItemRegistrationInputPrice : UIPopup
{
    readonly AmountLine txtAveragePrice = null!, txtMaxPriceLimit = null!, txtPricePerUnit = null!, txtTotalPrice = null!;
    Callback<int>? _callback;
    int maxPriceLimit, currentPricePerUnit, count;

    /// <summary>
    /// Widened before the multiplication, since an int product could overflow. OnOK then caps the
    /// result at the largest int.
    /// </summary>
    long TotalPrice => (long)currentPricePerUnit * count;

    /// <param name="averagePrice">Negative when there is none; so too the limit.</param>
    public void Initialize(int averagePrice, int maxPriceLimit, int currentPrice, int count, Callback<int>? callback)
    {
        _callback = callback;
        this.maxPriceLimit = maxPriceLimit;
        this.count = count;
        // Whole division drops the remainder: 100 for 3 pieces starts at 33, and the total shows
        // 99. A count of 0 would otherwise divide by zero.
        currentPricePerUnit = count == 0 ? 0 : currentPrice / count;
        txtAveragePrice.Text = averagePrice < 0 ? "None".L() : averagePrice.ToMoneyNum();
        txtMaxPriceLimit.Text = maxPriceLimit < 0 ? "None".L() : maxPriceLimit.ToMoneyNum();
        Refresh();
    }

    public override void Refresh()
    {
        txtPricePerUnit.Show(currentPricePerUnit);
        txtTotalPrice.Show(TotalPrice);
    }

    /// <summary>
    /// Shifts the digits left: 12 and then 5 gives 125. 10L keeps the sum in a long until SetPrice
    /// has capped it.
    /// </summary>
    public void OnInputNumber(int number) => SetPrice(currentPricePerUnit * 10L + number);

    public void OnRemove() => SetPrice(currentPricePerUnit / 10);

    public void OnMax()
    {
        if (maxPriceLimit >= 0)
            SetPrice(maxPriceLimit);
    }

    public override void OnOK() => Answer(int.CreateSaturating(TotalPrice));

    public void OnNo() => Answer(0);

    void SetPrice(long price)
    {
        currentPricePerUnit = (int)Math.Min(price, maxPriceLimit >= 0 ? maxPriceLimit : int.MaxValue);
        Refresh();
    }

    void Answer(int price)
    {
        PlayClick();
        CloseAfter(() => _callback?.Invoke(price));
    }
}
