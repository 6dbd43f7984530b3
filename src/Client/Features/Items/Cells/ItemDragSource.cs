namespace Orvane;

/// <summary>
/// On a <see cref="Panel_Items_Cell_2"/>, lets the player carry its item or skill away. A finger along a list scrolls it.
/// </summary>
public class ItemDragSource : Component, IPotentialDragHandler, IDragHandler
{
    /// <summary>A drag that is so many times as high as it is wide is meant for the list. The mouse has its wheel.</summary>
    const float ScrollSlope = 3;

    DragObject.DraggingItem? carried;

    Panel_Items_Cell_2 Cell => field ??= Get<Panel_Items_Cell_2>()!;

    /// <summary>Null while there is nothing that may be carried away.</summary>
    protected virtual object? Content => Cell is { Clickable: true, panelItems.allowDrag: true } ? Cell.titem ?? (object?)Cell.skill : null;

    public void OnPotentialDrag(PointerEvent pointer)
    {
        if (Content == null)
            pointer.DeclineDrag(Object);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        bool isAlongList = pointer.Id != InputEvent.Mouse && Math.Abs(pointer.Delta.Y) > ScrollSlope * Math.Abs(pointer.Delta.X);
        if ((isAlongList && pointer.HandDragUp(Object)) || Content is not { } content)
            return;
        carried = Lift(content);
        DragObject.draggingItem = carried;
        Panel_DropArea.Get()?.ShowBreakable();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (carried == null)
            return;
        carried.go.OrNull()?.Position2D = pointer.Position;
        carried.sender?.OnDragging(carried);
    }

    public void OnEndDrag(PointerEvent pointer) => LetGo();

    protected virtual DragObject.DraggingItem Lift(object content) =>
        new(Cell.index, content, Cell.thumb.Drag(), Cell.panelItems);

    protected override void OnDeactivate() => LetGo();

    void LetGo()
    {
        if (carried == null || !Stage.IsRunning)
            return;
        carried.sender.OrNull()?.OnEndDragging(carried.index);
        carried.Destroy();
        carried = null;
        DragObject.draggingItem = null;
        Panel_DropArea.Get()?.SetActive(false);
    }
}
