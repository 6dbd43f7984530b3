namespace Orvane;

/// <summary>A product as a shop offers it to this player.</summary>
// Not built yet: the entry itself, which comes with the shops.
public sealed partial class ShopItemData
{
    public enum State { CAN_BUY, WAIT_REFILL, SOLD_OUT, LEVEL_LIMIT }
}
