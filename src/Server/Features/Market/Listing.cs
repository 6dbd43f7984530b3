namespace Orvane.Practice;

/// <summary>An offer on the exchange, with the sapphires that will be kept from its proceeds.</summary>
sealed class Listing
{
    public TExchangeProduct Product { get; set; } = new();

    /// <summary>It includes the castle's.</summary>
    public int SaleFee { get; set; }

    public int CastleFee { get; set; }

    public int AddedFee { get; set; }

    public bool IsBargain { get; set; }

    /// <summary>The seller gets part of the sale fee back.</summary>
    public bool HasRebate { get; set; }

    internal TItem Item => Product.item!;

    internal double UnitPrice => ExchangeRule.GetUnitPrice(Product);
}
