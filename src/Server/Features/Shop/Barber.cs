/*
 * Opens the beauty counter from the barber's talk, turns down pointless purchases and applies what
 * is bought. Check runs as a purchase hook before anything is paid; Restyle runs when an item of
 * one of its three types is granted, and writes it into the character's clothes.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane.Practice;

/// <summary>Hair, a face and a hair colour go into no bag: they change the look at once.</summary>
static class Barber
{
    const string Script = "barber", Counter = "Shop_Beauty, Shop_Beauty_Hair";

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (talk.Script == Script)
            talk.Offer(new(player.Translate("Talk_Barber"), Open));

        void Open() => talk.Open(new() { type = Constants.NPCCommand.OPEN_CASH_SHOP, text = Counter });
    }

    [Grants(HAIR, HEAD, COLOR_HAIR)]
    static void Restyle(Player player, TItem item)
    {
        // Hair and head are kept as whole items but the colour only as a data ID, which is why
        // Check compares them differently.
        var clothes = player.Character.Record.clothes!;
        var type = item.GetData()!.type;
        if (type == HAIR)
            clothes.hair = item;
        else if (type == HEAD)
            clothes.head = item;
        else
            clothes.hair_color_item_id = item.data_id;
        player.RefreshEquipment();
    }

    /// <summary>Nobody pays for what would change nothing.</summary>
    [OnPurchase]
    static void Check(Purchase purchase)
    {
        var clothes = purchase.Player.Character.Record.clothes!;
        // Only the first added item is judged; a product with none passes.
        if (purchase.Product.addItems is not [{ Data: { } item }, ..])
            return;
        if (item.id == clothes.hair?.data_id || item.id == clothes.head?.data_id || item.id == clothes.hair_color_item_id)
            purchase.Refuse(StatusCode.ALREADY_HAVING_ITEM);
        else if (clothes.hair?.data_id == ItemIDs.BALD_HAIR && IsDye(item))
            purchase.Refuse(StatusCode.NOT_BUYABLE);
    }

    /// <summary>
    /// A product item that merely contains a hair colour counts too, so a bald character cannot buy
    /// dye inside a package.
    /// </summary>
    static bool IsDye(ResourceItem item) => item.type == COLOR_HAIR || item.AddItems.Any(entry => entry.Data?.type == COLOR_HAIR);
}
