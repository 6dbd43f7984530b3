/*
 * Takes a typed bid and shows the balance for it. Initialize starts from a bid of 0, and each
 * finished input replaces it and redraws the balance.
 */
using System.Globalization;

namespace Orvane;

/// <summary>Shows what a bid would leave of the player's sapphires. The exchange takes no bids, so nothing is sent.</summary>
[Unused]
public sealed class Popup_ItemExchange_Bidding : UIPopup
{
    const int WeekCount = 4;

    readonly ExchangeGoods goods = null!;
    readonly AmountLine txtMinPrice = null!;
    readonly InputField inputPrice = null!;
    readonly SortButton dropPriceWeek = null!;
    readonly SapphireBalance balance = null!;
    int _biddingPrice;

    public void Initialize(Popup_ItemExchange? parent, TExchangeProduct item)
    {
        _biddingPrice = 0;
        goods.Show(item);
        txtMinPrice.Show(item.price);
        RefreshTexts();
    }

    public void RefreshTexts() => balance.Show(_biddingPrice);

    public void OnEndInputPrice(string input)
    {
        // TryParse sets the bid to 0 when it fails, so text, a number too large for int or "1,000"
        // with its separator empties the field and shows the balance for no bid.
        if (!int.TryParse(input, CultureInfo.InvariantCulture, out _biddingPrice))
            inputPrice.SetSilently("");
        RefreshTexts();
    }

    public void OnChangeWeek(int index) { }

    public override void OnOK() => PlayClick();

    protected override void OnCreated()
    {
        base.OnCreated();
        // Indexes run from 0 and label keys from 1, so index 0 shows Exchange_Week_1.
        dropPriceWeek.Initialize(Enumerable.Range(0, WeekCount)
            .Select(week => new SortOption($"Exchange_Week_{week + 1}".L(), () => OnChangeWeek(week))));
    }
}
