/*
 * Seals and unseals items, and turns an unknown scroll into its contents. SetSeal lets PayForSeal
 * or CheckUnseal decide, and changes the item only on success; sealing costs paper, unsealing
 * nothing. Decode puts the scroll, the gold and the contents into one Exchange, so a single Commit
 * decides on all three.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Sealing an item so that it can be traded, and decoding a scroll.</summary>
static class SealHandlers
{
    [Handles]
    static SetSealItem.Result SetSeal(Player player, SetSealItem request)
    {
        if (request.bag_id == ItemIDs.STORAGE || player.Character.ItemOf(request.itemID, request.bag_id) is not { } item)
            return new() { status = NOT_FOUND_ITEM };
        int status = request.isSeal ? PayForSeal(player, item) : CheckUnseal(player, item);
        if (status != SUCCESS)
            return new() { status = status };

        // Only sealing uses up the count, and unsealing does not restore it: from 3, sealing
        // leaves 2, and unsealing leaves it at 2.
        item.@sealed = request.isSeal;
        if (request.isSeal)
            item.seal_available_count--;
        player.SendItem(item);
        return new();
    }

    [Handles]
    static DecodeUnknownScroll.Result Decode(Player player, DecodeUnknownScroll request) => new()
    {
        status = player.Character.ItemOf(request.titem_id, ItemIDs.GAME_BAG).GetData() is not { } scroll ? NOT_FOUND_ITEM
            : !scroll.ContainsTag(ResourceTag.UNKNOWN_MATERIAL_ENCHANT) || scroll.AddItems.Count == 0 ? BAD_REQUEST
            : new Exchange(player).Take(request.titem_id, 1).Pay(ItemIDs.GOLD, GameData.ITEM.ENCHANT_DECODE_PRICE)
                .GiveContents(scroll).Commit(),
    };

    static int PayForSeal(Player player, TItem item)
    {
        // A negative ID means that there is no paper for this item. Payment comes last because it
        // is the only step here that changes anything.
        int paper = ItemRule.GetSealPaperDataId(item.data_id);
        return !ItemRule.CanSeal(item) || paper < 0 ? BAD_REQUEST
            : player.CheckProtection(item) is not SUCCESS and var refusal ? refusal
            : new Exchange(player).Pay(paper, ItemRule.GetSealPaperCount(item.GetData()!)).Commit();
    }

    /// <summary>
    /// The seal itself is overlooked, or it would stand in the way of its own removal; other
    /// protections still refuse.
    /// </summary>
    static int CheckUnseal(Player player, TItem item) =>
        item.@sealed ? player.CheckProtection(item, despite: Protection.Sealed) : ITEM_NOT_SEALED;
}
