/*
 * Decides which merchants a player can trade with and opens their shops. Near is the common test:
 * it joins the residents of the field who run the shop script with the travelling merchant, if he
 * was called there, and the buying, selling and repair handlers rely on it. A shop opens either
 * through a talk, by Offer, or through a call, by CallMerchant, and ShopOf builds the same kind of
 * command for both.
 */
namespace Orvane.Practice;

/// <summary>
/// The merchants whom a player can deal with: those on the same map, and the travelling one where he was called. The client
/// ends the talk as soon as the shop opens, so an open talk cannot be asked for.
/// </summary>
static class Counters
{
    const string Script = "shop";

    static ResourceUnit? TravellingMerchant => ResourceUnit.Get(GameData.Get().GetScalar("PremiumShopNPCUnitID", 0));

    public static IEnumerable<ResourceUnit> Near(Player player)
    {
        var present = player.Field.Residents.Select(person => person.Kind).Where(kind => kind.startScript == Script);
        // The call is tied to the field where it was made. After a move to another field the
        // merchant no longer counts as near.
        bool hasCalled = player.Character.Transient<Call>().Field == player.Field;
        return hasCalled && TravellingMerchant is { } called ? present.Append(called) : present;
    }

    /// <summary>
    /// Null covers both an unknown id and a merchant who is somewhere else.
    /// </summary>
    public static ResourceUnit? Find(Player player, int merchantID) => Near(player).FirstOrDefault(kind => kind.id == merchantID);

    public static bool Repairs(ResourceUnit merchant) => merchant.ContainsTag(ResourceTag.SMITHY);

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script != Script)
            return;
        string wish = player.Translate(Repairs(talk.Person.Kind) ? "Talk_ShopAndRepair" : "Talk_Shop");
        talk.Offer(new(wish, () => talk.Open(ShopOf(player, talk.Person.Kind))));
    }

    [Handles]
    static void CallMerchant(Player player, OpenPremiumShop _)
    {
        if (!player.HasService(GameData.PREMIUM.SHOP_NPC_SERVICE_ID) || player.IsDead || TravellingMerchant is not { } merchant
            || GameData.PLAYER.PREMIUM_SHOP_NPC_FORBIDDEN_MAP_IDS.Contains(player.Field.Land.Record.id))
        {
            player.ShowToast("System_CannotUsedHere");
            return;
        }
        // Without this the shop window would still open, but Near would not list the merchant and
        // each purchase in it would be refused.
        player.Character.Transient<Call>().Field = player.Field;
        player.Send(new GotNPCCommand { commands = { ShopOf(player, merchant) } });
    }

    static TNPCCommand ShopOf(Player player, ResourceUnit merchant)
    {
        var shop = new TNPCCommand
        {
            type = Constants.NPCCommand.SHOP,
            npcDataID = merchant.id,
            name = merchant.NameIn(player.Language),
            text = merchant.sayKeys is [.., var last] ? player.Translate(last) : "",
            shopSellable = true,
        };
        // An item may stand in several categories, but it is listed once.
        var wares = merchant.shopItemsByCategory.Values.SelectMany(shelf => shelf).Distinct();
        shop.items.AddRange(wares.Select(id => new TItem { data_id = (int)id, count = 1 }));
        shop.openCategory.AddRange(Repairs(merchant) ? ["BUY", "SELL", "REPAIR", "REBUY"] : ["BUY", "SELL", "REBUY"]);
        // The lines are built from openCategory, so they keep the order of the tabs. A tab without
        // a case of its own takes its name into the key, as "REPAIR" gives Merchant_Line_REPAIR.
        shop.npcSelections.AddRange(shop.openCategory.Select(tab => new TNPCCommandSelection
        {
            textSelection = tab switch
            {
                "BUY" => shop.text,
                "SELL" when merchant.sellShopAllItems.Count > 0 => player.Translate("Merchant_Line_Choosy"),
                _ => player.Translate($"Merchant_Line_{tab}"),
            },
        }));
        return shop;
    }

    sealed class Call
    {
        public Field? Field { get; set; }
    }
}
