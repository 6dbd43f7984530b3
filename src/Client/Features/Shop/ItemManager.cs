namespace Orvane;

/// <summary>The shop's catalogue, and what the player has bought of it.</summary>
public sealed partial class ItemManager
{
    public static ItemManager Get() => Stage.Local<ItemManager>();

    // Not built yet: the receipts.
    public TShopProductReceipt? GetShopItemLimit(long productID, bool ignoreLimitedAt) => null;
}
