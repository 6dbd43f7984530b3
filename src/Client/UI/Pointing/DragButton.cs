namespace Orvane;

/// <summary>
/// A button that can tell swipes instead of clicks. With the keyboard on it, the arrows swipe and Enter clicks.
/// </summary>
[Unused]
public sealed class DragButton : Pressable
{
    public Graphic? targetGraphic;
    public Ink normalColor, pressedColor;

    /// <summary>Releases are swipes, and clicks do not count.</summary>
    public bool dragging;

    /// <summary>In points: an upright swipe that rises further than this goes up, any other down.</summary>
    public float range;

    public Action? onClick, onDragLeft, onDragRight, onDragUp, onDragDown;

    public bool IsDown => IsPressed;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        targetGraphic?.Ink = pressedColor;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        bool swipes = dragging && IsDown;
        base.OnPointerUp(pointer);
        targetGraphic?.Ink = normalColor;
        if (swipes)
            SwipeOf(pointer.In(Object) - Object.ToLocal(pointer.PressPosition))?.Invoke();
    }

    protected override void OnPressed()
    {
        if (!dragging)
            onClick?.Invoke();
    }

    protected override bool OnKey(KeyStroke stroke)
    {
        var swipe = !dragging ? null : stroke.Key switch
        {
            Key.Left => onDragLeft,
            Key.Right => onDragRight,
            Key.Up => onDragUp,
            Key.Down => onDragDown,
            _ => null,
        };
        swipe?.Invoke();
        return swipe != null || base.OnKey(stroke);
    }

    Action? SwipeOf(Vector2 way)
    {
        if (Math.Abs(way.Y) > Math.Abs(way.X))
            return way.Y > range ? onDragUp : way.Y < range ? onDragDown : null;
        return way.X < 0 ? onDragLeft : way.X > 0 ? onDragRight : null;
    }
}
