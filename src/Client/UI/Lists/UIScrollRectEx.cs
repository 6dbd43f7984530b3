namespace Orvane;

/// <summary>
/// A scroll view inside another. Every scroll view hands a drag across its axis to the one around it; this one also stops
/// the outer views when it is touched, and can be dragged from an event that carries no pointer.
/// </summary>
[Unused]
public class UIScrollRectEx : ScrollView
{
    static PointerEvent AtMouse => new() { Position = Input.Current.MousePosition, PressPosition = Input.Current.MousePosition };

    public void OnBeginDrag() => OnBeginDrag(AtMouse);

    public void OnDrag() => OnDrag(AtMouse);

    public void OnEndDrag() => OnEndDrag(AtMouse);

    public override void OnPotentialDrag(PointerEvent pointer)
    {
        pointer.PassUp<IPotentialDragHandler>(Object, static (outer, passed) => outer.OnPotentialDrag(passed));
        base.OnPotentialDrag(pointer);
    }
}
