/*
 * Stands for a collection by the item of its first objective, and passes a tap to the book, which
 * does the choosing. The description has two triggers: a timer that runs between pointer down and
 * pointer up, and a check for the right button in each frame while hovered. Both end in
 * ShowToolTip, which shows nothing without data or an item.
 */
using static Orvane.ResourceCollection.State;

namespace Orvane;

/// <summary>An item in the grid. A tap chooses its collection; a long press or the right button describes it.</summary>
public sealed class Popup_Collection_Cell_Equipment : Widget, IPointerDownHandler, IPointerUpHandler, IHoverHandler, IDropHandler
{
    const float HoldSeconds = 1, UnderWay = 0.5f;

    /// <summary>The icon's dot marks what can be completed, and its check what has been.</summary>
    const Thumb.FlagType Marks = Thumb.FlagType.COLLECTION | (Thumb.FlagType)(Thumb.FlagOption.NEW | Thumb.FlagOption.EQUIP);

    readonly Thumb thumb = null!;
    ResourceCollection? _data;
    Popup_Collection? _parent;
    Routine? holding;
    bool isHovered;

    public Popup_Collection_Cell_Equipment Initialize(ResourceCollection data, Popup_Collection? parent)
    {
        _data = data;
        _parent = parent;
        Get<Button>()!.Click = OnClick;
        // Read from the record, not through StateOf: a collection without a record gives null,
        // which matches no state, so it is drawn in full and unmarked. StateOf would say DOING and
        // dim it to 0.5.
        int? state = LocalCollections.RecordOf(data.id)?.state;
        thumb.SetFlag(Marks).RefreshItem(LocalCollections.ItemOf(data))
            .SetNew(state == COMPLETED).SetEquip(state == GOT_REWARD).SetAlpha(state == DOING ? UnderWay : 1);
        return this;
    }

    /// <summary>
    /// Zero means that Initialize has not run yet.
    /// </summary>
    public int GetCollectionID() => _data?.id ?? 0;

    public void SetSelect(bool isOn) => Get<Button>()!.Chosen = isOn;

    public void OnClick()
    {
        Shell.PlayClick();
        _parent?.OnSelectEquipmentData(_data!);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        // A timer left from an earlier press is stopped first, or it could still fire during this
        // one.
        holding?.Stop();
        holding = After(HoldSeconds, ShowToolTip);
    }

    public void OnPointerUp(PointerEvent pointer) => holding?.Stop();

    public void OnHoverChanged(bool isOver) => isHovered = isOver;

    public void OnDrop(PointerEvent pointer)
    {
        DragObject.draggingItem?.Destroy();
        DragObject.draggingItem = null;
    }

    protected override void OnFrame()
    {
        if (isHovered && Input.Current.WasPressed(Key.RightMouse))
            ShowToolTip();
    }

    /// <summary>
    /// Without this, a cell that is hidden under the pointer could come back still counting as
    /// hovered.
    /// </summary>
    protected override void OnDeactivate() => isHovered = false;

    void ShowToolTip()
    {
        if (_data != null && LocalCollections.ItemOf(_data) is { } item)
            LocalCollections.ShowItemTooltip(item);
    }
}
