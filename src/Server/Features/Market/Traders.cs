namespace Orvane.Practice;

/// <summary>The bots' part on the exchange: each keeps its share of the wares on sale, and buys what is fairly priced.</summary>
static class Traders
{
    /// <summary>Everybody has several lots of these potions, so that their list is longer than a page.</summary>
    const int Staple = 30002, StapleLots = 3;

    const int HighestLevel = 5;

    /// <summary>A fair offer is left to people first, if there are any besides its seller.</summary>
    const int SecondsBeforeBuying = 20, SecondsLeftToPeople = 5 * 60;

    const double FairWeight = 1.2, BargainChance = 0.15;

    [OnBotStart]
    [Every(60)]
    static void Restock(Bot bot)
    {
        var market = Market.Of(bot.Server);
        var stocked = market.ListingsOf(bot.Character);
        foreach (var (kind, level) in WaresOf(bot))
        {
            if (stocked.Find(listing => listing.Item.data_id == kind.id && listing.Item.level == level) is { } held)
                stocked.Remove(held);
            else
                Offer(bot, market, kind, level);
        }
    }

    [Every(5)]
    static void Shop(Bot bot)
    {
        var server = bot.Server;
        bool hasRivals = server.World.Players.Count(player => !player.Character.IsBot) > 1;
        int patience = hasRivals ? SecondsLeftToPeople : SecondsBeforeBuying;
        foreach (var listing in Market.OnSale(server).Where(IsItsTurn).Where(listing => IsFair(server, listing)).ToList())
            Buy(bot, listing);

        bool IsItsTurn(Listing listing) => listing.Product.exchange_id % BotProfile.All.Length == bot.Number
            && server.Now > listing.Product.opening_at + patience
            && server.Characters.Find(listing.Product.player_id)?.Player?.Bot == null;
    }

    /// <summary>All but the rarest kinds are dealt out among the bots; equipment also comes upgraded.</summary>
    static IEnumerable<(ResourceItem Kind, int Level)> WaresOf(Bot bot)
    {
        var kinds = ExchangeRule.ListTradableItems().Where(kind =>
            ItemRule.GetGrade(kind) < ItemGrade.LEGENDARY && kind.sub != ItemCategory.Sub.QUEST && kind.days < 1
            && !kind.IsPromoted && (kind.initSealCount > 0 || !ItemRule.IsEquippable(kind.type)));
        foreach (var (index, kind) in kinds.Index().Where(entry => entry.Index % BotProfile.All.Length == bot.Number))
        {
            yield return (kind, 0);
            if (ItemRule.IsEquipment(kind) && kind.upgradeMaxLevels is [> 0 and var highest, ..])
                yield return (kind, 1 + index % Math.Min(highest, HighestLevel));
        }
        for (int lot = 0; lot < StapleLots; lot++)
            yield return (ResourceItem.Get(Staple)!, 0);
    }

    static void Offer(Bot bot, Market market, ResourceItem kind, int level)
    {
        var random = bot.Random;
        double worth = MarketPrices.Estimate(bot.Server, kind, level);
        int count = Math.Min(worth < 50 ? random.Next(10, 41) : random.Next(1, 4), Math.Max(kind.maxCount, 1));
        var item = ItemMaker.Make(bot.Server, kind.id, count);
        item.level = level;
        if (ItemRule.IsEquippable(kind.type))
        {
            item.@sealed = true;
            item.seal_available_count--;
        }
        double weight = (random.NextDouble() < BargainChance ? 0.6 : 0.95) + 0.18 * random.NextDouble();
        int price = Math.Max(ExchangeRule.Settings.MIN_PRICE_FOR_SALE, int.CreateSaturating(worth * count * weight));
        // It is on sale at once, so that the market of a new world is not empty.
        market.Add(bot.Character, item, price).Product.opening_at = (long)bot.Server.Now;
    }

    static bool IsFair(PracticeServer server, Listing listing) =>
        listing.Product.price <= ExchangeRule.Settings.MIN_PRICE_FOR_SALE
        || listing.UnitPrice <= FairWeight * MarketPrices.Estimate(server, listing.Item.GetData()!, listing.Item.level);

    /// <summary>It finds the money, and uses up what it bought, so that its bag never fills.</summary>
    static void Buy(Bot bot, Listing listing)
    {
        var product = listing.Product;
        var item = listing.Item;
        long lacking = Math.Max(product.price - bot.Player.CountOf(ItemIDs.SAPPHIRE), 0);
        new Exchange(bot.Player).Give(ItemIDs.SAPPHIRE, lacking).Commit();
        var request = new ExchangePurchase
        {
            player_id = product.player_id,
            exchange_id = product.exchange_id,
            item_id = item.id,
            amt = item.count,
            product_type = product.type,
        };
        if (bot.Ask(request).status != StatusCode.SUCCESS)
            return;
        var bag = bot.Character.BagFor(item.GetData()!);
        var use = bag.items.FindLast(held => held.data_id == item.data_id && held.@sealed) is { } gear
            ? new Exchange(bot.Player).Take(gear.id, 1, bag.bag_id, despite: Protection.Sealed)
            : new Exchange(bot.Player).Pay(item.data_id, item.count);
        use.Commit();
    }
}
