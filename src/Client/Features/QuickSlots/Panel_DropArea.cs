/*
 * Takes what the player lets go over the drop area and gets rid of it according to where it came
 * from. OnDrop checks the sender with CanDropItem, and OnDropItem then either sends an empty quick
 * slot to the server or opens the popup whose answer reaches DropBagItem. DragObject.draggingItem
 * is shared with the dragging code: ShowBreakable reads it to choose the hint, so it must be set
 * before that call, and OnDrop clears it.
 */
namespace Orvane;

/// <summary>Where a carried thing is let go to be rid of it: an item falls on the ground, and a quick slot is emptied.</summary>
public sealed class Panel_DropArea : Component, IDropHandler
{
    const float WaitSeconds = 0.15f, FadeSeconds = 2;

    readonly Label txtHint = null!;

    CanvasGroup Group => field ??= Object.GetOrAdd<CanvasGroup>();

    public static Panel_DropArea? Get() => Scene_Game.FindPanel<Panel_DropArea>();

    /// <summary>
    /// Nothing carried, or no sender, matches neither pattern and gives false.
    /// </summary>
    public static bool CanDropItem(DragObject.DraggingItem? draggingItem) =>
        draggingItem?.sender is Panel_Items_QuickSlots or { tag: "Bag" };

    /// <summary>The slot changes with the server's answer.</summary>
    public static void OnDropItem(DragObject.DraggingItem draggingItem)
    {
        if (draggingItem.sender is Panel_Items_QuickSlots)
            WorldClient.Get().SendPacket(new SetQuickSlot { index = draggingItem.index, quickSlot = new() });
        else
            OnDropItem(draggingItem.titem);
    }

    /// <summary>Asks how many of them to put on the ground.</summary>
    public static void OnDropItem(TItem? titem)
    {
        // A missing item, one without game data, one that may not be dropped and an avatar item
        // all end in the same refusal.
        if (titem?.GetData() is not { canDrop: true } data || ItemRule.IsAvatarItem(data))
        {
            Shell.ShowRefusal("Toast_CannotDrop".L());
            return;
        }
        Shell.ShowPopup<Popup_ItemCount>().Initialize(
            Popup_ItemCount.Type.DROP_ITEM, data, price: 0, count => DropBagItem(ItemIDs.GAME_BAG, titem.id, count), titem.count);
    }

    public static void DropBagItem(int bagID, long itemID, int count)
    {
        // A count of zero or less sends nothing.
        if (count > 0)
            Shell.Ask(new DropBagItem { bag_id = bagID, titem_id = itemID, count = count }, options: AskOptions.NoOverlay);
    }

    public void ShowBreakable()
    {
        SetActive(true);
        // Activation hides the area as well, but only if it was inactive. This call also stops a
        // fade still running from an earlier carry.
        HideAtOnce();
        bool isSlot = DragObject.draggingItem?.sender is Panel_Items_QuickSlots;
        txtHint.Text = (isSlot ? "Panel_DropArea_Hint_QuickSlot" : "Panel_DropArea_Hint").L();
        // The area stays invisible for 0.15 seconds and then fades in over 2.
        Tween.To(0, 1, FadeSeconds, opacity => Group.Opacity = opacity).Delay(WaitSeconds).On(this);
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (DragObject.draggingItem is not { } dropped || !CanDropItem(dropped))
            return;
        OnDropItem(dropped);
        dropped.Destroy();
        DragObject.draggingItem = null;
    }

    protected override void OnActivate() => HideAtOnce();

    void HideAtOnce()
    {
        // A fade left running would overwrite the opacity set next.
        Tween.StopAll(this);
        Group.Opacity = 0;
    }
}
