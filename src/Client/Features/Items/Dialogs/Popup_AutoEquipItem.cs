/*
 * Offers one item at a time from _titem, while later ones wait in _titems. Refresh draws the
 * current offer and starts a timer; the timer, a click on equip and a cancel all lead to
 * RefreshOrHide, which takes the next item worth offering. When none is left, _titem is null and
 * Refresh hides the popup. Items are judged again when their turn comes, since the player's gear
 * may have changed while they waited.
 */
namespace Orvane;

/// <summary>Offers to put on the better items that have just arrived, one after another, while play goes on.</summary>
public sealed class Popup_AutoEquipItem : UIPopup
{
    readonly Thumb itemThumb = null!;
    readonly Label txtName = null!;
    readonly Queue<TItem> _titems = [];
    TItem? _titem;
    long closeTimer = CoroutineManager.None;

    public override PopupKind Kind => PopupKind.Unsolicited | PopupKind.LeavesControl;

    public static void Show(TItem item) => Shell.ShowPopup<Popup_AutoEquipItem>().Init(item);

    public void Init(TItem titem) => _titem = titem;

    public override void Refresh()
    {
        if (_titem?.GetData() is not { } kind || !ItemRule.IsEquipment(kind))
        {
            Hide();
            return;
        }

        itemThumb.RefreshItem(kind);
        txtName.Text = "Popup_AutoEquipItem_Equip".L(ItemRule.GetName(kind.id));
        // Stops the running countdown first, so that an old timer cannot cut the new offer short.
        // Each redraw thus starts the full time again.
        CoroutineManager.Stop(closeTimer);
        closeTimer = CoroutineManager.WaitForSeconds(RefreshOrHide, GameData.PLAYER.AUTO_EQUIP_POPUP_SECONDS);
    }

    /// <summary>Goes on to the next item that is still better than what is worn.</summary>
    public void RefreshOrHide()
    {
        // On an empty queue TryDequeue sets _titem to null, which makes Refresh hide the popup.
        while (_titems.TryDequeue(out _titem) && !IsWorthOffering(_titem))
            _titem = null;
        Refresh();
    }

    public void OnClickEquip()
    {
        PlayClick();
        // Must run before RefreshOrHide, which replaces _titem.
        MyPlayerUnit.Get()?.UseItem(_titem, showAlert: true, forced: false, isWithCenterMessage: false);
        RefreshOrHide();
    }

    public override void OnCancel()
    {
        PlayClick();
        RefreshOrHide();
    }

    public override void Hide()
    {
        // Otherwise the timer would still fire and call RefreshOrHide on a closed popup.
        closeTimer = CoroutineManager.Stop(closeTimer);
        _titem = null;
        base.Hide();
    }

    protected override void OnDestroyed()
    {
        CoroutineManager.Stop(closeTimer);
        base.OnDestroyed();
    }

    /// <summary>Using a worn item would take it off.</summary>
    static bool IsWorthOffering(TItem item) =>
        MyPlayer.Get() is { } player && item.GetData() is { } kind
        && player.HasBagItem(ItemIDs.GAME_BAG, item.id) && !player.IsEquipped(item.id)
        && (player.GetEquippedItemLowest(kind.type) is not { } worn || player.CompareEquipItems(item, worn) > 0);

    [OnEvent(GameEventType.SHOW_AUTO_EQUIP_ITEM_POPUP)]
    void Enqueue(TItem item)
    {
        // The same item can be announced repeatedly; it is queued only if it is neither on offer
        // nor waiting.
        if (item.id != _titem?.id && _titems.All(waiting => waiting.id != item.id))
            _titems.Enqueue(item);
    }

    [OnEvent(GameEventType.MY_PLAYER_UPDATED)]
    void SkipIfNotBetter()
    {
        // Drops the current offer early, for example when the item has left the bag or something
        // as good is now worn.
        if (_titem != null && !IsWorthOffering(_titem))
            RefreshOrHide();
    }
}
