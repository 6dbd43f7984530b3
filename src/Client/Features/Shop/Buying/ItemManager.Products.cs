using static Orvane.Wire.StatusCode;

namespace Orvane;

// Buying products: those of the catalogue, timed offers, and the clan shop's.
public sealed partial class ItemManager
{
    public delegate void HandleResultBuyShopProduct(
        int status, ResourceShopProduct? resProduct, IReadOnlyList<TBuyShopResultItem> resultItems);

    /// <summary>A product is not asked for again while its reply is awaited: a double click buys once.</summary>
    readonly HashSet<long> pendingProducts = [];

    /// <summary>Opens the dialog in which the player chooses how many, and buys.</summary>
    public static void BuyItem(ShopItemData? data, HandleResultBuyShopProduct? OnBuyResult, bool isCashItem)
    {
        if (data == null)
            Shell.HandleCommonStatus(NOT_FOUND_ITEM);
        else if (Shell.GetPopup<Popup_BuyProduct>() == null)
            Shell.ShowPopup<Popup_BuyProduct>().Initialize(data, OnBuyResult, isCashItem);
    }

    public void BuyShopItem(ShopItemData? shopItemData, int buyCount, HandleResultBuyShopProduct? onResult)
    {
        if (CheckBuyItemLimit(shopItemData, buyCount))
            BuyShopItemBasic(shopItemData!.resShopItem, buyCount, onResult);
    }

    public void BuyShopItem(ResourceShopProduct? shopItem, int buyCount, HandleResultBuyShopProduct? onResult)
    {
        if (CheckBuyItemLimit(shopItem, buyCount))
            BuyShopItemBasic(shopItem!, buyCount, onResult);
    }

    /// <summary>Leaves all checks to the server.</summary>
    /// <param name="onResult">Gets a refusal too, but is not called when no reply comes.</param>
    public void BuyShopItemBasic(ResourceShopProduct shopItem, int buyCount, HandleResultBuyShopProduct? onResult) =>
        Order(shopItem.id, new BuyShopProduct { product_id = shopItem.id, buy_count = buyCount },
            reply => HandleBuyShopItemResult(reply, shopItem, buyCount, onResult));

    /// <param name="onCallback">Only after a success.</param>
    public void BuyTimeShopItem(ShopItemData? shopItemData, int buyCount, Action<int>? onCallback)
    {
        if (!CheckBuyItemLimit(shopItemData, buyCount))
            return;
        Order(shopItemData!.id, new BuyTimeShopProduct { item_id = shopItemData.id, buy_count = buyCount }, reply =>
        {
            if (!Shell.HandleCommonStatus(reply.status))
                return;
            Shell.DispatchEvent(GameEventType.SUCCESS_BUY_TIME_SHOP_ITEM);
            onCallback?.Invoke(reply.status);
        });
    }

    /// <param name="onCallback">Gets a refusal too.</param>
    public void BuyClanShopItem(ShopItemData shopItemData, int buyCount, Action<int>? onCallback) =>
        Order(shopItemData.id, new ClanBuyShopItem { shop_data_id = (int)shopItemData.id, buy_count = buyCount }, reply =>
        {
            if (!IsSuccess(reply.status))
                Shell.HandleCommonStatus(reply.status);
            onCallback?.Invoke(reply.status);
        });

    /// <summary>Says why not. The count is not held against what is left of the limit.</summary>
    public bool CheckBuyItemLimit(ShopItemData? shopItemData, int buyCount) => Passes(
        !ShopRule.IsValidOrder(shopItemData?.resShopItem, buyCount) ? BAD_REQUEST
        : shopItemData!.GetLimitInfo().state switch
        {
            ShopItemData.State.SOLD_OUT => ALREADY_OVER_BUY_MAX_COUNT,
            ShopItemData.State.LEVEL_LIMIT => INVALID_BUY_LEVEL,
            _ => SUCCESS,
        });

    /// <summary>Says why not.</summary>
    public bool CheckBuyItemLimit(ResourceShopProduct? shopItem, int buyCount) => Passes(
        !ShopRule.IsValidOrder(shopItem, buyCount) ? BAD_REQUEST
        : (MyPlayer.Get()?.GetPlayerLevel() ?? 0) < shopItem!.buyLevel ? INVALID_BUY_LEVEL
        : GetShopItemLimit(shopItem.id) is { } receipt && (long)receipt.buy_count + buyCount > receipt.buylimit_count
            ? ALREADY_OVER_BUY_MAX_COUNT
        : SUCCESS);

    static bool Passes(int status) => status == SUCCESS || Shell.HandleCommonStatus(status);

    void Order<TReply>(long productID, IRequest<TReply> request, Action<TReply> onReply)
        where TReply : class, ProtoBuf.IExtensible
    {
        if (!pendingProducts.Add(productID))
            return;
        this.Ask(request, reply =>
        {
            pendingProducts.Remove(productID);
            onReply(reply);
        }, AskOptions.AnyStatus, onFailed: () =>
        {
            pendingProducts.Remove(productID);
            // The purchase may have succeeded without a reply, and would raise a stepped price.
            HasReceipts = false;
        });
    }

    void HandleBuyShopItemResult(
        BuyShopProduct.Result reply, ResourceShopProduct product, int count, HandleResultBuyShopProduct? onResult)
    {
        bool isBought = IsSuccess(reply.status);
        long productID = reply.receipt?.product_id ?? (isBought ? product.id : -1);
        if (isBought)
        {
            CountPurchase(product, count, reply.receipt);
            if (product.addItems.Any(static pack => pack.Data?.type == ResourceItemType.CRAFT_SLOT))
                Shell.DispatchEvent(GameEventType.BUY_CRAFT_SLOT);
            Shell.DispatchEvent(GameEventType.SUCCESS_BUY_SHOP_ITEM, productID, reply.result_items);
        }
        else
        {
            Shell.DispatchEvent(GameEventType.FAILED_BUY_SHOP_ITEM, productID);
        }

        // The clan's products are in a table of their own, where the receipt's id would not find them.
        if (IsAwaited(onResult))
            onResult?.Invoke(
                reply.status, productID == product.id ? product : ResourceShopProduct.Get(productID), reply.result_items);
        Shell.HandleCommonStatus(reply.status);
    }

    void CountPurchase(ResourceShopProduct product, int count, TShopProductReceipt? receipt)
    {
        if (product.buyLimit.maxCount > 0)
            RequestTShopReceipts(null, enableAutoReset: false);
        else
            TShopReceipts.GetValueOrDefault(product.id)?.buy_count += count;
        if (receipt != null)
            UpdateShopReceipts(receipt);
    }
}
