namespace Orvane;

/// <summary>Hands drags and the wheel on to all that encloses it, so that a list scrolls when it is dragged by a cell.</summary>
[Unused]
public sealed class EventPasser : Component, IDragHandler, IWheelHandler
{
    public void OnBeginDrag(PointerEvent pointer) =>
        pointer.PassUp<IDragHandler>(Object, static (above, e) => above.OnBeginDrag(e));

    public void OnDrag(PointerEvent pointer) => pointer.PassUp<IDragHandler>(Object, static (above, e) => above.OnDrag(e));

    public void OnEndDrag(PointerEvent pointer) => pointer.PassUp<IDragHandler>(Object, static (above, e) => above.OnEndDrag(e));

    public bool OnWheel(PointerEvent pointer)
    {
        pointer.PassUp<IWheelHandler>(Object, static (above, e) => above.OnWheel(e));
        return true;
    }
}
