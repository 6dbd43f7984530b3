namespace Orvane.Engine;

/// <summary>
/// A component that wants pointer events. Its object's rectangle stops the pointer, and an event goes to the nearest object,
/// from the one under the pointer upwards, that has a handler of its kind.
/// </summary>
public interface IPointerHandler;

public interface IPointerDownHandler : IPointerHandler
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Told when the press ends, wherever the pointer then is, or when a drag of something else takes it over.</summary>
public interface IPointerUpHandler : IPointerHandler
{
    void OnPointerUp(PointerEvent pointer);
}

public interface IPointerClickHandler : IPointerHandler
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Told on every object from the one under the pointer up to the canvas.</summary>
public interface IHoverHandler : IPointerHandler
{
    void OnHoverChanged(bool isOver);
}

/// <summary>Told of a press that would drag this if it moved on.</summary>
public interface IPotentialDragHandler : IPointerHandler
{
    void OnPotentialDrag(PointerEvent pointer);
}

public interface IDragHandler : IPointerHandler
{
    /// <summary>Nothing here can be clicked, so the smallest move is a drag.</summary>
    bool FollowsAtOnce => false;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

/// <summary>A drag was let go here; it comes before the drag's end.</summary>
public interface IDropHandler : IPointerHandler
{
    void OnDrop(PointerEvent pointer);
}

public interface IWheelHandler : IPointerHandler
{
    /// <returns>False to leave the turn to the next handler above.</returns>
    bool OnWheel(PointerEvent pointer);
}
