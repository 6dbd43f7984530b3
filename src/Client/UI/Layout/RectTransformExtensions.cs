namespace Orvane;

/// <summary>Single edges of a rectangle, each as a distance inwards from its anchor.</summary>
public static class RectTransformExtensions
{
    public static void SetLeft(this UIRect rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };

    public static void SetRight(this UIRect rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    public static void SetTop(this UIRect rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void SetBottom(this UIRect rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };

    /// <summary>The upper left corner in the window, where a tip is hung.</summary>
    public static Vector2 GetToolTipWorldPosition(this UIRect rect) => new(rect.World.X, rect.World.Top);

    /// <summary>The action, unless it is a method of something that has been destroyed.</summary>
    public static Action? SafeGet(this Action? action) => action?.Target is IDestroyable { IsDestroyed: true } ? null : action;
}
