namespace Orvane;

/// <summary>The pointer's hold on an icon. The cell or list under the icon still gets every press, release and click.</summary>
public sealed class DragObject : ClickHandler
{
    /// <summary>The cell that the icon belongs to. While that cannot be clicked, nothing is told or handed on.</summary>
    public Panel_Items_Cell_2? cell_2;

    public Image? imgIcon;

    public bool forced_showToolTipMousePosition;

    /// <summary>What is being carried. Whoever takes the drop clears it.</summary>
    public static DraggingItem? draggingItem { get => Stage.Local<Hand>().Item; set => Stage.Local<Hand>().Item = value; }

    bool IsClickable => cell_2.OrNull()?.Clickable != false;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsClickable)
            return;
        base.OnPointerDown(pointer);
        pointer.PassUp<IPointerDownHandler>(Object, static (above, e) => above.OnPointerDown(e));
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (!IsClickable)
            return;
        base.OnPointerUp(pointer);
        pointer.PassUp<IPointerUpHandler>(Object, static (above, e) => above.OnPointerUp(e));
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!IsClickable)
            return;
        if (cell_2.OrNull()?.panelItems != null)
            base.OnPointerClick(pointer);
        pointer.PassUp<IPointerClickHandler>(Object, static (above, e) => above.OnPointerClick(e));
    }

    protected override void OnFirstActivate() => onClick = null;

    /// <summary>An item on its way out of a panel. Its icon is dimmed for as long as a copy of it is carried.</summary>
    public sealed class DraggingItem(int index, object? data, DragObject? dragObject, Panel_Items? panelItems)
    {
        const float LeftBehindAlpha = 0.6f;

        public readonly int index = index;
        public readonly object? data = data;
        public readonly DragObject? dragObject = dragObject;
        public readonly Panel_Items? sender = panelItems;

        /// <summary>The copy of the icon.</summary>
        public readonly SceneObject? go = dragObject?.imgIcon is { } icon ? Lift(icon, dragObject.Rect.Size) : null;

        public Wire.TItem? titem => data as Wire.TItem;

        public void Destroy()
        {
            dragObject?.imgIcon?.Alpha = 1;
            go.OrNull()?.Destroy();
        }

        static SceneObject Lift(Image icon, Vector2 size)
        {
            var copy = new SceneObject("Dragging Object", icon.Object.GetInParents<Canvas>()?.Object);
            copy.Rect.Size = size;
            copy.Position2D = icon.Rect.World.Center;
            copy.Add(new Image { Sprite = icon.Sprite, Mode = icon.Mode, Color = icon.Color });
            icon.Alpha = LeftBehindAlpha;
            return copy;
        }
    }

    sealed class Hand
    {
        public DraggingItem? Item { get; set; }
    }
}
