using System.Diagnostics.CodeAnalysis;
using static Orvane.Wire.StatusCode;

namespace Orvane;

/// <summary>Who may buy a product or an item, and what a product is said to hold.</summary>
public static class ShopRule
{
    /// <summary>Whether the product is offered to this character now, level and limit aside, as a status code.</summary>
    public static int CheckOnSale(IPlayerState player, ResourceShopProduct product)
    {
        var buyer = player.Record.@public ?? new();
        var now = GameCalendar.FromSecondsAsUTC(player.Now);
        bool isForOneJob = product.job != Job.NOVICE || product.ContainsTag(ResourceTag.BM_NOVICE_ONLY);
        return !product.visible ? NOT_BUYABLE
            : product.beginAt > now || product.endAt < now ? INVALID_BUY_TERM
            : product.gender is { } gender && gender != buyer.gender ? NOT_ITEM_MATCH_GENDER
            : isForOneJob && product.job != buyer.job ? NOT_ITEM_MATCH_JOB
            : SUCCESS;
    }

    /// <summary>It stands on a tab whose goods the server picks for a while, and is sold only as one of those.</summary>
    public static bool IsTimedOffer(ResourceShopProduct product) => product.categories.Values.Any(IsTimed);

    public static IEnumerable<ResourceShopProduct> GetTimedGoods() => ResourceManager.Get().allShopItems
        .Where(product => product.uiType == ResourceShopProduct.UIType.BUY_ITEM_11 && IsTimedOffer(product));

    public static bool IsTimed(ShopItemCategory? category) =>
        category != null && GameData.SHOP?.GetShopMainTabType(category.main) == ResourceShopProduct.TabType.PRODUCT;

    /// <summary>The product has a price, and so many may be bought at once.</summary>
    public static bool IsValidOrder([NotNullWhen(true)] ResourceShopProduct? product, int count) =>
        product is { payment.type: not PaymentInfo.Type.NONE } && count >= 1 && count <= product.maxBuyCount;

    /// <summary>Whether an item may be bought for the price in its own record, the money aside, as a status code.</summary>
    /// <param name="hasRoom">Its bag has a free slot.</param>
    public static int CheckBuyable(IPlayerState player, ResourceItem? item, bool hasRoom)
    {
        if (item == null)
            return NOT_FOUND_ITEM;
        int level = player.Record.@public?.level ?? 0;
        var held = player.GetBagItems(ItemIDs.CABINET_BAG).Where(stack => stack.data_id == item.id).ToList();
        return !item.buyable || item.IsPromoted ? NOT_BUYABLE
            : item is { onlyOne: true, maxCount: > 0 } && held.Exists(stack => stack.count >= item.maxCount)
                ? NOT_BUYABLE_MAX_COUNT
            : item.minLevel > level || (item.maxLevel > 0 && item.maxLevel < level) ? NOT_BUYABLE
            : item.ContainsTag(ResourceTag.CONSUMABLE) && !hasRoom ? BAG_FULL
            : item is { days: > 0, extendable: false } && held.Count > 0 ? ALREADY_HAVING_ITEM
            : SUCCESS;
    }

    /// <summary>The silver that comes with a product, which is named apart from its contents.</summary>
    public static long GetSilverBonus(ResourceShopProduct product) =>
        product.totalAddItems.Where(pack => pack.id == ItemIDs.SILVER).Sum(pack => (long)pack.count);

    /// <summary>What the buyer is told to get: a bundle is listed by its contents, unless it is to be a surprise.</summary>
    public static IEnumerable<(ResourceItem Item, long Count)> GetListedItems(ResourceShopProduct product) =>
        Unbundle(product.addItems, bundle => !bundle.ContainsTag(ResourceTag.BM_BUNDLE_NOT_SHOW));

    /// <summary>What the clan gets, each kind once.</summary>
    public static IEnumerable<(ResourceItem Item, long Count)> GetListedClanItems(ResourceShopProduct product) =>
        Unbundle(product.clanAddItems, _ => true)
            .GroupBy(part => part.Item, (item, parts) => (item, parts.Sum(part => part.Count)));

    static IEnumerable<(ResourceItem Item, long Count)> Unbundle(IEnumerable<PackItem> packs, Predicate<ResourceItem> isOpened)
    {
        foreach (var pack in packs)
        {
            if (pack.id == ItemIDs.SILVER || !IsListed(pack.Data))
                continue;
            if (!pack.Data.ContainsTag(ResourceTag.USE_BUNDLE) || !isOpened(pack.Data))
            {
                yield return (pack.Data, pack.count);
                continue;
            }
            foreach (var part in pack.Data.AddItems.Where(part => IsListed(part.Data)))
                yield return (part.Data!, part.count);
        }
    }

    static bool IsListed([NotNullWhen(true)] ResourceItem? item) =>
        item?.ContainsTag(ResourceTag.HIDDEN_SHOP_ITEM_COMPO) == false;
}
