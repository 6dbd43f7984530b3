namespace Orvane;

/// <summary>What one item at one level fetched at the exchange on one day.</summary>
public sealed class MarketPriceData
{
    public float high_price, low_price, price;
    public int epoch_days;
}
