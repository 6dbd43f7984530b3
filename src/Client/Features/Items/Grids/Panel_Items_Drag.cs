namespace Orvane;

/// <summary>The handle of a panel that slides: pull it or turn the wheel to open and close the panel, or tap it.</summary>
[Unused]
public sealed class Panel_Items_Drag : Component, IDragHandler, IPointerClickHandler, IWheelHandler
{
    const float Travel = 204;

    public UIRect? parent;
    public Panel_Items? panelItems;

    Vector2 _dragStart, _dragDelta;

    /// <summary>Whether any handle is being pulled. The pad needs no test of it: a drag has one owner.</summary>
    public static bool dragging => Stage.Local<Grip>().Handle is { IsActive: true };

    public void OnBeginDrag(PointerEvent pointer)
    {
        Stage.Local<Grip>().Handle = this;
        _dragStart = pointer.Position;
        _dragDelta = OnCanvas(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var now = OnCanvas(pointer);
        if (parent is { AnchoredPosition: var at })
            parent.AnchoredPosition = at with { Y = Math.Clamp(at.Y + now.Y - _dragDelta.Y, -Travel, 0) };
        _dragDelta = now;
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        Stage.Local<Grip>().Handle = null;
        panelItems?.Show(pointer.Position.Y >= _dragStart.Y);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging)
            panelItems?.Toggle();
    }

    public bool OnWheel(PointerEvent pointer)
    {
        panelItems?.Show(pointer.Scroll.Y > 0);
        return true;
    }

    Vector2 OnCanvas(PointerEvent pointer) => pointer.In(Object.GetInParents<Canvas>()!.Object);

    sealed class Grip
    {
        public Panel_Items_Drag? Handle { get; set; }
    }
}
