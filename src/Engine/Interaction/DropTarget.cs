/*
 * Hands a live drag's source to a callback, unless the drag began on this very object or carries
 * nothing.
 */
namespace Orvane.Engine;

/// <summary>Takes what a <see cref="DragSource"/> carries.</summary>
public sealed class DropTarget : Widget, IDropHandler
{
    public Action<DragSource>? Dropped { get; set; }

    public void OnDrop(PointerEvent pointer)
    {
        if (pointer.Dragged != Object && pointer.Dragged?.Get<DragSource>() is { Payload: not null, IsActive: true } source)
            Dropped?.Invoke(source);
    }
}
