namespace Orvane.Engine;

/// <summary>
/// Shows which part of a scroll view's content is in view, and moves it. It runs down if it is higher than wide.
/// </summary>
public class Scrollbar : Control, IDragHandler
{
    const float MinThumb = 32;

    /// <summary>Where the thumb was taken hold of, as a part of the bar.</summary>
    float grip;

    /// <summary>The player moved the thumb.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>0 at the top or left, 1 at the other end.</summary>
    public float Value { get; set => field = Math.Clamp(value, 0, 1); }

    /// <summary>The part of the content that is in view.</summary>
    public float Portion { get; set; } = 1;

    public Scrollbar() => Focusable = false;

    bool IDragHandler.FollowsAtOnce => true;

    public override (float From, float To) Span => (Value * (1 - Thumb), Value * (1 - Thumb) + Thumb);

    protected internal override CursorShape Cursor => default;

    protected override SkinState OwnState => IsPressed ? SkinState.Pressed : SkinState.Normal;

    float Thumb => Math.Min(Math.Max(Portion, MinThumb / Math.Max(Rect.Width, Rect.Height)), 1);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        float at = PartAt(pointer);
        grip = at >= Span.From && at <= Span.To ? at - Span.From : Thumb / 2;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsUsable || Thumb >= 1)
            return;
        Value = (PartAt(pointer) - grip) / (1 - Thumb);
        Changed?.Invoke(Value);
    }

    float PartAt(PointerEvent pointer)
    {
        var part = (pointer.In(Object) - Rect.Local.Min) / Rect.Size;
        return Rect.Height > Rect.Width ? 1 - part.Y : part.X;
    }
}
