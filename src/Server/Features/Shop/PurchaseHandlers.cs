namespace Orvane.Practice;

/// <summary>Hands a purchase to the feature that sells the product.</summary>
static class PurchaseHandlers
{
    // Not built yet: the products of the shops.
    [Handles]
    static BuyShopProduct.Result Buy(Player player, BuyShopProduct request) =>
        new() { status = BagExtension.Buy(player, request.product_id, request.buy_count) ?? StatusCode.NOT_FOUND_GAME_DATA };
}
