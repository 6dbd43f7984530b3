using static Orvane.GameEventType;

namespace Orvane;

// Putting items on and taking them off, sealing and unsealing.
public sealed partial class MyPlayerUnit
{
    /// <summary>Puts each item on, or takes it off if it is worn. So a second request must not follow while one waits.</summary>
    public void EquipGameItems(int bagId, IEnumerable<long> itemIDs)
    {
        var request = new EquipGameItem { bag_id = bagId };
        request.item_ids.AddRange(itemIDs);
        this.Ask(request, _ =>
        {
            var changed = GameEvent.Get(MY_PLAYER_UPDATED);
            if (bagId is ItemIDs.GAME_BAG or ItemIDs.AVATAR_BAG)
                changed.subTypes.Add(bagId == ItemIDs.GAME_BAG ? MY_PLAYER_GAME_BAG_UPDATED : MY_PLAYER_AVATAR_BAG_UPDATED);
            Shell.DispatchEvent(changed);
        }, AskOptions.NoOverlay | AskOptions.OneAtATime);
    }

    public void SealItemSend(TItem? item) => SetSeal(item, isSeal: true);

    public void UnsealItemSend(TItem? item) => SetSeal(item, isSeal: false);

    public static void AskToUnseal(TItem item) =>
        Shell.ShowQuestionOnTop("Alert_Unseal_Item".L(item.GetName()), () => Get()?.UnsealItemSend(item)).SetDeed("Tooltip_Unseal");

    /// <summary>Redraws the item as the bag holds it now, which may be newer than what the request remembered.</summary>
    static void RefreshInBag(int bagID, TItem? item)
    {
        if (item != null && MyPlayer.Get()?.GetBagItem(bagID, item.id) is { } held)
            MyPlayer.Get()!.UpdateBagItem(bagID, held);
    }

    void EquipGameItemSend(ResourceItem resItem, TItem item)
    {
        int bagID = ItemRule.GetBagID(resItem);
        var replaced = MyPlayer.Get()?.GetEquippedItemLowest(resItem.type);
        this.Ask(new EquipGameItem { bag_id = bagID, item_ids = { item.id } }, _ =>
        {
            RefreshInBag(bagID, replaced);
            RefreshInBag(bagID, item);
        }, AskOptions.NoOverlay);
    }

    void SetSeal(TItem? item, bool isSeal)
    {
        if (item?.GetData() is not { } resItem)
            return;
        int bagID = ItemRule.GetBagID(resItem);
        this.Ask(new SetSealItem { bag_id = bagID, itemID = item.id, isSeal = isSeal }, _ =>
        {
            // As it is now: the seal decides whether it is bound.
            string name = (MyPlayer.Get()?.GetBagItem(bagID, item.id) ?? item).GetTitle(withGrade: true);
            Shell.ShowAlertOnTop((isSeal ? "Popup_Alert_Sealed_F" : "Popup_Alert_Unsealed_F").L(name));
        }, AskOptions.NoOverlay);
    }
}
