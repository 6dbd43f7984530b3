/*
 * Draws a label and a bar for each week and a verdict below them, with PriceTrend judging the
 * prices and scaling the bars.
 */
namespace Orvane;

/// <summary>An item's average price in each of the last four weeks, and whether it is steady.</summary>
public sealed class Popup_ItemExchange_MarketConditions : UIPopup
{
    const int WeekCount = 4;
    const float PointsOfHighestStick = 200;

    readonly List<Label> txtPrice = [];
    readonly List<Image> stickPrice = [];
    readonly Label txtConditions = null!;
    List<TExchangeChart> _weeks = [];

    public void Initialize(List<TExchangeChart> weeks)
    {
        _weeks = weeks;
        Refresh();
    }

    public override void Refresh()
    {
        // Labels, bars and weeks are paired by index, so a list of another length draws nothing.
        if (_weeks.Count != WeekCount)
            return;
        // PriceTrend knows a missing price by NaN alone, so infinities are turned into it.
        double[] prices = [.. _weeks.Select(static week => double.IsFinite(week.avg_price) ? week.avg_price : double.NaN)];
        var trend = new PriceTrend(prices);
        foreach (var (week, price) in prices.Index())
        {
            txtPrice[week].Text =
                double.IsNaN(price) ? "Popup_ItemExchange_MarketConditions_PriceNan".L() : ExchangeTexts.Decimals(price);
            // Scales 350 to 200 points: the dearest week gets 200, the cheapest about 57, a week
            // without a price 0.
            stickPrice[week].Object.Box.Height = (float)trend.StickHeight(week) * PointsOfHighestStick / PriceTrend.HighestStick;
            stickPrice[week].Ink = trend.IsStable ? "progress" : "danger";
        }
        // A single priced week counts as unstable, since IsStable needs two.
        txtConditions.Text = (!trend.HasPrices ? "Popup_ItemExchange_MarketConditions_HasNoinfo"
            : trend.IsStable ? "Popup_ItemExchange_MarketConditions_Stable"
            : "Popup_ItemExchange_MarketConditions_UnStable").L();
    }
}
