namespace Orvane;

/// <summary>
/// Runs a snap when a drag of the scroll view on its object ends. Nested views need no help: each takes the drags along its axis.
/// </summary>
[Unused]
public sealed class ScrollRectEventHandler : Component, IDragHandler
{
    Func<Tween?>? onEndDrag;

    public ScrollView scrollRect => Get<ScrollView>()!;

    public bool gs_isDragging => scrollRect.IsDragging;

    public Action<Vector2>? onValueChanged { get => scrollRect.Changed; set => scrollRect.Changed = value; }

    public void SetOnEndDrag(Func<Tween?>? onEndDrag) => this.onEndDrag = onEndDrag;

    public float GetNormalizedPosition() => scrollRect.NormalizedPosition[scrollRect.Horizontal ? 0 : 1];

    /// <summary>Only a drag that the view has kept for itself ends a snap.</summary>
    public void OnDrag(PointerEvent pointer) => Tween.StopAll(scrollRect);

    public void OnEndDrag(PointerEvent pointer) => onEndDrag?.Invoke();
}
