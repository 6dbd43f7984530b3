/*
 * Shows the storage next to the player's bag and moves items between them through server requests.
 * Opening resets both grids, and the first activation fetches the storage; Take writes the reply
 * into the player's data and redraws the grid from it. Putting starts with a tooltip event, asks
 * for a count or a confirmation, and ends in PutStorageItemSend; taking comes in through the
 * static TakeItem. Both fetch the storage again afterwards instead of changing the grid
 * themselves.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The storage beside the main bag. Items go from one to the other by the button of their tooltip.</summary>
public sealed class Popup_Storage : UIPopup
{
    readonly Panel_Items_Storage panelItems = null!;
    readonly Panel_Items_Bag_Simple panelMyBag = null!;

    public override PopupKind Kind => PopupKind.ClosesInDungeons;

    int StorageID => panelItems.GetBagItemID();

    public static void Show(int storageItemID) => Shell.ShowPopup<Popup_Storage>(poolable: true).Initialize(storageItemID);

    /// <summary>Builds the screen with its cells and leaves it in the pool, so that its first opening does not stutter.</summary>
    public static void WarmUp(SceneObject parent)
    {
        var screen = TemplatePool.Shared.Take(Template.Of<Popup_Storage>(), parent).Get<Popup_Storage>()!;
        screen.panelMyBag.Refresh();
        // The storage grid borrows the page count of the bag, so its cells can be built without
        // any storage contents having been fetched.
        screen.panelItems.recyclingList.RefreshByDataCount(screen.panelMyBag.pageCount);
        // Layout comes before the reloads, so that the lists fill their cells at their laid-out
        // size.
        screen.Object.LayOutNow();
        screen.panelMyBag.recyclingList.ReloadData();
        screen.panelItems.recyclingList.ReloadData();
        screen.PutAwayUnopened();
    }

    /// <summary>
    /// Being static, it needs no open popup to send the request. The popup is looked up when the
    /// reply comes, and nothing is refreshed if it is gone by then.
    /// </summary>
    public static void TakeItem(long itemID, int count)
    {
        if (count > 0)
            Shell.Ask(
                new TakeStorageItem { bag_id = ItemIDs.STORAGE, titem_id = itemID, count = count },
                static _ => Shell.GetPopup<Popup_Storage>()?.RequestUpdate(),
                AskOptions.NoOverlay | AskOptions.ShowSuccess | AskOptions.EveryReply);
    }

    public void Initialize(int id) => panelItems.Initialize(id);

    /// <summary>Fetches the whole storage. A refusal leaves what is shown; without any reply the screen closes.</summary>
    public void RequestUpdate() => Ask(new GetBag { bag_id = StorageID }, reply =>
    {
        if (!StatusCode.IsSuccess(reply.status))
        {
            Shell.HandleCommonStatus(reply.status);
            return;
        }
        Take(reply);
    }, AskOptions.AnyStatus, onFailed: Hide);

    public void OnClickMyBagItem(int idx, bool isEnable) => Panel_ToolTip.Get()?.Show(
        panelMyBag.GetItemBySlot(idx), mine: true, toolTipType: ToolTipButton.TYPE.STORAGE_PUT, onClose: panelMyBag.UnSelect,
        showCompare: false);

    public void PutStorageItemSend(TItem? titem, int count)
    {
        // An unknown item or a count below 1 sends nothing; PutItem relies on this when it passes
        // 0 for a missing item.
        if (titem == null || count < 1)
            return;
        Ask(new PutStorageItem { bag_id = StorageID, titem_id = titem.id, count = count }, reply =>
        {
            // The status is handled first in every case. Success then fetches the storage again,
            // while a full storage also brings up the offer to extend it.
            Shell.HandleCommonStatus(reply.status);
            if (StatusCode.IsSuccess(reply.status))
                RequestUpdate();
            else if (reply.status == StatusCode.STORAGE_FULL)
                panelItems.ShowExtendCapacity(isFull: true);
        }, AskOptions.NoOverlay | AskOptions.AnyStatus | AskOptions.EveryReply);
    }

    /// <summary>Puts the whole stack in.</summary>
    public void PutItem(int index, TItem? titem) => PutStorageItemSend(titem, titem?.count ?? 0);

    protected override void OnCreated()
    {
        base.OnCreated();
        panelMyBag.SetBagItemID(ItemIDs.GAME_BAG);
        panelMyBag.onClick = OnClickMyBagItem;
        // Items tagged as not storable are marked in the bag here; AskHowManyToPut checks the same
        // tag again before it sends anything.
        panelMyBag.onShowingDisable = static id => BagItem(id).GetData()?.ContainsTag(ResourceTag.NO_STORAGE) == true;
    }

    protected override void OnOpening()
    {
        panelItems.StartOver();
        panelMyBag.StartOver();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        RequestUpdate();
    }

    /// <summary>A storage that a courier has brought is at hand no longer when the connection comes back.</summary>
    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void StayIfAtHand() => Ask(new GetBag { bag_id = StorageID }, Take, AskOptions.NoOverlay | AskOptions.EveryReply, onFailed: Hide);

    void Take(GetBag.Result reply)
    {
        // The player's data has to be updated before the refresh, since the grid lists its items
        // from there.
        MyPlayer.Get()?.UpdateBag(ItemIDs.STORAGE, reply.bag);
        panelItems.Refresh();
    }

    static TItem? BagItem(long id) => MyPlayer.Get()?.GetBagItem(ItemIDs.GAME_BAG, id);

    [OnEvent(BAG_ITEM_TOOLTIP_PUT_STORAGE_ITEM)]
    void AskHowManyToPut(long itemID)
    {
        // The event carries only an id, so the item is looked up in the main bag again; one that
        // has left it is ignored.
        if (BagItem(itemID) is not { } item || item.GetData() is not { } data)
            return;
        // Three ways out: a forbidden item gets the refusal message, a kind that can stack gets
        // the count popup, and a kind with a maximum of 1 needs just a yes or no, which sends a
        // count of 1.
        if (data.ContainsTag(ResourceTag.NO_STORAGE))
            Shell.HandleCommonStatus(StatusCode.CANNOT_PUT_STORAGE);
        else if (data.maxCount != 1)
            Popup_ItemCount.Show(Popup_ItemCount.Type.STORAGE_ITEM, item, PutStorageItemSend);
        else
            Shell.ShowQuestionOnTop("Popup_Alert_Item_Storage".L(data.name), () => PutStorageItemSend(item, 1))
                .SetDeed("Tooltip_StoragePut")
                .SetTitle("Popup_ItemCount_Title_StorageItem".L());
    }

    /// <summary>
    /// A changed capacity comes with the bag itself, so the whole storage is fetched again.
    /// </summary>
    [OnEvent(UPGRADE_BAG)]
    void FollowCapacity() => RequestUpdate();
}
