namespace Orvane.Wire;

/// <summary>The <c>type</c> of a settlement, and of an entry in the exchange's history.</summary>
public static class ExchangeOutcome
{
    public const int EXPIRED = 1;
    public const int SOLD = 2;

    /// <summary>Only in the history.</summary>
    public const int BOUGHT = 3;

    public const int CANCELED = 4;
}
