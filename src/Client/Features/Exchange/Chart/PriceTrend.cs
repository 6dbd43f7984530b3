namespace Orvane;

/// <summary>What the average prices of some weeks say about a market. A week without sales has NaN.</summary>
public sealed class PriceTrend(double[] weeks)
{
    public const int LowestStick = 100, HighestStick = 350;

    const double Tolerance = 0.2;
    const int WeeksLookedAhead = 2;

    readonly double[] priced = Array.FindAll(weeks, static price => !double.IsNaN(price));

    public bool HasPrices => priced.Length > 0;

    /// <summary>No week is far from the mean, or from one of the weeks that follow it.</summary>
    public bool IsStable => priced.Length > 1 && (priced.Max() <= 0 || !Enumerable.Range(0, weeks.Length).Any(IsOutlier));

    /// <summary>0 for a week without a price.</summary>
    public double StickHeight(int week) =>
        double.IsNaN(weeks[week]) || priced.Max() <= 0 ? 0
        : priced.Max() == priced.Min() ? HighestStick
        : double.Lerp(LowestStick, HighestStick, (weeks[week] - priced.Min()) / (priced.Max() - priced.Min()));

    // Any comparison with NaN is false, so weeks without a price drop out.
    bool IsOutlier(int week) => weeks.Skip(week + 1).Take(WeeksLookedAhead).Prepend(priced.Average())
        .Any(other => Math.Abs(other - weeks[week]) > Tolerance * other);
}
