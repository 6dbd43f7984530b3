/*
 * Runs a shop in two steps, with two products for each offer. The supply is what the master pays
 * for with capital, and its referenceItem leads to the goods that members then buy for themselves.
 * Supply writes the end of the offer into the clan's held entry, and Buy reads that entry before
 * it starts a purchase. Both pass CheckOpen first.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The clan shop: the master supplies a product with the clan's capital, and members buy it with their clan coins.</summary>
static class ClanShop
{
    /// <summary>
    /// Counted from the moment the member joined this clan, and it holds for supplying as well as
    /// for buying.
    /// </summary>
    static readonly TimeSpan OpensAfter = TimeSpan.FromDays(1);

    [Handles]
    static GetMyClanShopInfo.Result ListPurchases(Player player, GetMyClanShopInfo _)
    {
        var reply = new GetMyClanShopInfo.Result();
        // Supplies whose goods can't be found give null, and OfType drops them.
        foreach (var product in ClanRule.ListSupplies().Select(GetGoods).OfType<ResourceShopProduct>())
        {
            var receipt = PurchaseLedger.Of(player, product).ReceiptOf(player.Server, product);
            reply.limit_products.Add(new()
            {
                product_id = product.id,
                buy_count = receipt.buy_count,
                buylimit_count = receipt.buylimit_count,
                limited_at = receipt.limited_at,
            });
        }
        return reply;
    }

    [Handles]
    static ClanActivateShopItem.Result Supply(Player player, ClanActivateShopItem request) => new()
    {
        status = player.InClanAs(ClanRole.MASTER, clan =>
        {
            if (ClanRule.ListSupplies().FirstOrDefault(one => one.id == request.shop_data_id) is not { } supply)
                return NOT_FOUND_GAME_DATA;
            if (CheckOpen(player, clan, supply) is var status and not SUCCESS)
                return status;
            double now = player.Server.Now;
            if (ClanRule.IsSupplied(ClanRule.GetHeld(clan.Record, supply), now))
                return ALREADY_DONE;
            // A price of 0 passes and costs nothing; only a negative one marks the product as not
            // for sale.
            int price = supply.payment.GetCount();
            if (price < 0)
                return NOT_BUYABLE;
            if (clan.Record.game_money < price)
                return NOT_ENOUGH_CLAN_CAPITAL;

            // A life of 7 days ends 604800 seconds from now, while one of 0 days stores 0 in place
            // of a time.
            long end = supply.lifeDays > 0 ? (long)now + supply.lifeDays * TimeSpan.SecondsPerDay : 0;
            // Hold gives back the entry of an earlier supply if there is one, so supplying again
            // renews its time and adds no second entry.
            clan.Hold(supply).until_at = end;
            clan.AddCapital(-price);
            return SUCCESS;
        }),
    };

    [Handles]
    static ClanBuyShopItem.Result Buy(Player player, ClanBuyShopItem request) => new()
    {
        status = player.InClanAs(ClanRole.NORMAL, clan =>
        {
            // The request names the goods here, so it is matched with referenceItem, whereas
            // Supply matches the supply's own ID.
            if (ClanRule.ListSupplies().FirstOrDefault(one => one.referenceItem == request.shop_data_id) is not { } supply
                || GetGoods(supply) is not { } goods)
                return NOT_FOUND_GAME_DATA;
            if (CheckOpen(player, clan, supply) is var status and not SUCCESS)
                return status;
            // The limits and the price of the goods are left to the purchase, whose status becomes
            // the answer.
            return ClanRule.IsSupplied(ClanRule.GetHeld(clan.Record, supply), player.Server.Now)
                ? new Purchase(player, goods, request.buy_count) { MailType = MailType.BUY_CLAN_SHOP_ITEM }.Commit()
                : ClanStatus.NotSupplied;
        }),
    };

    static ResourceShopProduct? GetGoods(ResourceShopProduct supply) => ResourceManager.Get().GetClanItemByID(supply.referenceItem);

    /// <summary>
    /// The higher of the two levels counts: with 3 for the shop and 5 for the product, the clan
    /// needs level 5. The level is tested before the time since joining, so a newcomer in a low
    /// clan hears of the level.
    /// </summary>
    static int CheckOpen(Player player, Clan clan, ResourceShopProduct supply) =>
        clan.Level < Math.Max(GameData.SHOP!.CLANSHOP_ENABLE_LEVEL, supply.minClanLevel) ? ClanStatus.LevelTooLow
        : player.Record.clan!.joined_at + OpensAfter.TotalSeconds > player.Server.Now ? ClanStatus.JustJoined
        : SUCCESS;
}
