using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Wearing and taking off equipment and costumes.</summary>
static class EquipHandlers
{
    /// <summary>Puts each item on, or takes it off if it is worn. One refusal leaves all as it was.</summary>
    [Handles]
    static EquipGameItem.Result Equip(Player player, EquipGameItem request)
    {
        var character = player.Character;
        var ids = request.item_ids;
        if (request.bag_id is not (ItemIDs.GAME_BAG or ItemIDs.AVATAR_BAG)
            || ids.Count < 1 || ids.Count > WornSlot.All.Length || ids.Distinct().Count() < ids.Count)
            return new() { status = BAD_REQUEST };
        var items = ids.Select(id => character.ItemOf(id, request.bag_id)).OfType<TItem>().ToList();
        if (items.Count < ids.Count)
            return new() { status = NOT_FOUND_ITEM };
        if (items.Exists(item => item.id == character.CoupleRing?.id))
            return new() { status = BAD_REQUEST };

        // The client's choice of the best set overlooks seals and expiry; one such piece must not block all the others.
        var usable = items.FindAll(item => character.Wears(item) || CheckState(player, item) == SUCCESS);
        var clothes = StatRule.CloneTUnitClothes(character.Record.clothes!);
        foreach (var item in usable.Count > 0 ? usable : items)
        {
            if (character.Wears(item))
                WornSlot.Holding(WornSlot.All, clothes, item.id)?.Set(clothes, null);
            else if (PutOn(player, clothes, item) is var status and not SUCCESS)
                return new() { status = status };
        }

        character.Record.clothes!.equip_slot = clothes.equip_slot;
        character.Record.clothes.avatar_slot = clothes.avatar_slot;
        player.RefreshEquipment();
        return new();
    }

    static int PutOn(Player player, TUnitClothes clothes, TItem item)
    {
        // A couple's ring is put on, and taken off, only by the engagement.
        if (item.GetData() is not { } kind || !ItemRule.IsEquippable(kind.type) || ItemRule.IsCoupleRing(kind))
            return BAD_REQUEST;
        if (EquipRule.CheckWearer(player.Character.Public, kind) is var unfit and not SUCCESS)
            return unfit;
        if (!EquipRule.HasStatsFor(player.Character.Record, kind))
            return NOT_ENOUGH_LEVEL;
        if (CheckState(player, item) is var unusable and not SUCCESS)
            return unusable;
        if (!EquipRule.HasHandFor(kind, clothes))
            return NOT_EQUIPPED_WITH_SHIELD;

        EquipRule.PutOn(clothes, item, (first, second) => EquipRule.Compare(first, second, player.Character.GetStatSources()));
        return SUCCESS;
    }

    static int CheckState(Player player, TItem item) =>
        ItemRule.IsExpired(item, player.Server.Now) ? PASSED_ITEM_UNTIL_AT : item.@sealed ? CANNOT_USE_ITEM_BY_SEALED : SUCCESS;
}
