/*
 * Hooks into purchases of products with clan gifts. Share refuses the purchase if the buyer has no
 * clan, and otherwise hands Deliver to the purchase to run as a later step.
 */
namespace Orvane.Practice;

/// <summary>Products of the premium shop that hold something for the buyer's clan: capital for its purse, a mail for each member.</summary>
static class ClanGifts
{
    [OnPurchase]
    static void Share(Purchase purchase)
    {
        var gifts = purchase.Product.clanAddItems;
        // Products without clan gifts pass untouched, so players without a clan can still buy
        // them.
        if (gifts.Count == 0)
            return;
        if (purchase.Player.Clan is not { } clan)
            purchase.Refuse(StatusCode.NOT_JOINED_CLAN);
        else
            purchase.Then(() => Deliver(clan, gifts, purchase.Count));
    }

    static void Deliver(Clan clan, IReadOnlyList<PackItem> gifts, int times)
    {
        // Multiplied as a long, since 500000 of capital bought 5000 times is already beyond the
        // range of int.
        long capital = gifts.Where(IsCapital).Sum(gift => (long)gift.count * times);
        if (capital > 0)
            clan.AddCapital(capital);
        foreach (var member in clan.Members.Where(member => !member.IsBot))
        {
            // Made anew for each member, so that no two mails share an item. The counts are then
            // multiplied: a gift of 3 bought twice arrives as 6.
            var items = gifts.Where(gift => !IsCapital(gift)).Select(gift => ItemMaker.Make(clan.Server, gift)).ToList();
            items.ForEach(item => item.count *= times);
            if (items.Count > 0)
                Mailbox.Send(member, MailType.CLAN_ADD_ITEM_FROM_SHOP_PRODUCT, "Mail_Clan_Gift", items);
        }
    }

    static bool IsCapital(PackItem gift) => gift.id == ItemIDs.CLAN_CAPITAL;
}
