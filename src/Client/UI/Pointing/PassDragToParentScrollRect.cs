namespace Orvane;

/// <summary>Lets an element that follows drags itself still scroll the views around it.</summary>
[Unused]
public sealed class PassDragToParentScrollRect : Component, IDragHandler
{
    public void OnBeginDrag(PointerEvent pointer) => pointer.PassUp<ScrollView>(Object, static (view, e) => view.OnBeginDrag(e));

    public void OnDrag(PointerEvent pointer) => pointer.PassUp<ScrollView>(Object, static (view, e) => view.OnDrag(e));

    public void OnEndDrag(PointerEvent pointer) => pointer.PassUp<ScrollView>(Object, static (view, e) => view.OnEndDrag(e));
}
