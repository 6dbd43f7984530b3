using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// What the player does with an item in a bag, and what the game says when one arrives.
public sealed partial class MyPlayer
{
    const float BagFullSeconds = 10;
    const float DressingSeconds = 0.1f;

    /// <summary>The items whose change of lock the server has not answered yet.</summary>
    readonly HashSet<long> changingLocks = [];

    long _coCheckBagFull = CoroutineManager.None;

    /// <summary>Asks whether to destroy the item, and for a stack how many.</summary>
    /// <returns>False when it cannot be destroyed.</returns>
    public bool OpenPopupDestroyBagItem(TItem? item)
    {
        if (item == null || item.GetData() is not { canDestroy: true } data || !HasBagItem(ItemRule.GetBagID(data), item.id))
            return false;
        Shell.ShowQuestionOnTop("Alert_DestroyItem".L(data.name), () =>
        {
            if (data.maxCount < 2 || item.count < 2)
                DestroyBagItemSend(data, item, 1);
            else
                Popup_ItemCount2.Show(
                    "Item_Destroy_Multiple_At_Once".L(), data, "How_Many_Destroy_Items".L(data.name), 1, item.count,
                    count => DestroyBagItemSend(data, item, count));
        }).SetDeed("Tooltip_Destroy", isFinal: true);
        return true;
    }

    public void DestroyBagItemSend(ResourceItem? data, TItem? item, int count)
    {
        if (data == null || item == null)
            return;
        var request = new DestroyBagItem { bag_id = ItemRule.GetBagID(data), titem_id = item.id, count = count };
        Ask(request, options: AskOptions.NoOverlay);
    }

    public void LockItemSend(ResourceItem? data, TItem? item, bool locked)
    {
        if (data != null)
            LockItemSend(ItemRule.GetBagID(data), item, locked);
    }

    /// <summary>The lock shows at once, and is taken back unless the server agrees. It does not change again before that.</summary>
    public void LockItemSend(int bagID, TItem? item, bool locked)
    {
        if (item == null || !changingLocks.Add(item.id))
            return;
        bool wasLocked = item.locked;
        item.locked = locked;
        Ask(
            new LockItem { bag_id = bagID, itemID = item.id, locked = locked },
            _ => Shell.ShowCenterLabel((locked ? "Center_Locker_Locked" : "Center_Locker_Unlocked").L(item.GetName())),
            AskOptions.NoOverlay, onFailed: () => Settle(wasLocked), apply: _ => Settle(locked));

        void Settle(bool isLocked)
        {
            item.locked = isLocked;
            changingLocks.Remove(item.id);
            Panel_ToolTip.Get()?.RefreshBase();
            Publish(GameEventType.BAG_ITEM_TOOLTIP_ITEM_LOCKED_CHANGED, item.id);
        }
    }

    /// <summary>Offers to delete an item whose time has run out.</summary>
    /// <param name="onClose">Closes the caller's own screen first.</param>
    public bool CheckItemIsOutdated(TItem? item, Action? onClose)
    {
        if (item == null || !ItemRule.IsExpired(item, GameTime.Get().NowSeconds) || item.GetData() is not { } data)
            return false;
        onClose?.Invoke();
        Shell.ShowQuestionOnTop("Desc_OutDated_BagItem".L(), () => DeleteOutdated(data, item))
            .SetTitle("UI_OutDated_BagItem".L())
            .SetButtonText(BtOK, "BtDelete_Outdated_BagItem".L());
        return true;
    }

    /// <summary>Reminds the player of a full bag until there is room again.</summary>
    public void CheckAndShowGameBagFull()
    {
        if (GetBagLeftCapacity(ItemIDs.GAME_BAG) > 0)
            _coCheckBagFull = CoroutineManager.Stop(_coCheckBagFull);
        else if (_coCheckBagFull < 1)
            _coCheckBagFull = CoroutineManager.LoopWaitForSeconds(RemindOfFullBag, BagFullSeconds);
    }

    // Room may have been made by a change of single items, which starts no check.
    void RemindOfFullBag()
    {
        if (GetBagLeftCapacity(ItemIDs.GAME_BAG) > 0)
            _coCheckBagFull = CoroutineManager.Stop(_coCheckBagFull);
        else
            Shell.HandleCommonStatus(StatusCode.BAG_FULL);
    }

    void DeleteOutdated(ResourceItem data, TItem item)
    {
        int bagID = HasBagItem(ItemIDs.STORAGE, item.id) && !HasBagItem(ItemIDs.GAME_BAG, item.id)
            ? ItemIDs.STORAGE
            : ItemRule.GetBagID(data);
        if (ItemRule.IsPet(data))
            Ask(new DeleteOutdatedPetItem { pet_id = item.data_id }, apply: _ => RemoveMyPet(data.id));
        else if (data.ContainsTag(ResourceTag.BAG_ITEM))
            Ask(new DeleteOutdatedBagItem { bag_id = bagID, item_id = item.id });
        else
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
    }

    // The bag itself changes with another message.
    [OnPacket]
    void HandlePacket_GotBagItem(GotBagItem got)
    {
        if (got is not { bag_id: ItemIDs.GAME_BAG, item: { } item } || item.GetData() is not { } data)
            return;
        if (ItemRule.GetGrade(item) is > 0 and var grade)
            Platform.ShowPlacement($"GainGrade{grade + 1}Item");
        if (ItemRule.IsEquipment(data) && !ItemRule.IsCoupleRing(data) && CanWear(item) && !item.@sealed)
            OfferToEquip(item, data.type);
    }

    // Two pieces for one slot may come together, and which is the better is seen once the first has been put on.
    void OfferToEquip(TItem item, ResourceItemType type)
    {
        if (IsEquipped(item.id) || !HasHandFor(item))
            return;
        if (MyPlayerUnit.Get() is not { } unit || unit.IsAsking<EquipGameItem>())
            DoIf(static () => MyPlayerUnit.Get()?.IsAsking<EquipGameItem>() == false, () => OfferToEquip(item, type), DressingSeconds, 0);
        else if (GetEquippedItemLowest(type) is not { } worn)
            unit.UseItem(item, showAlert: true, forced: false, isWithCenterMessage: false);
        else if (CompareEquipItems(item, worn) > 0)
            OfferBetter(item);
    }

    static void OfferBetter(TItem item)
    {
        if (Shell.GetPopup<Popup_AutoEquipItem>() == null)
            Popup_AutoEquipItem.Show(item);
        else
            Publish(GameEventType.SHOW_AUTO_EQUIP_ITEM_POPUP, item);
    }

    [OnPacket]
    static void HandlePacket_DestroyBagItemResult(DestroyBagItem.Result result) =>
        Popup_Advance.RemoveCanPromoteItem(result.titem_id);
}
