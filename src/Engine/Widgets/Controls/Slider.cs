namespace Orvane.Engine;

/// <summary>Picks a number between two ends, by dragging, clicking or the left and right arrows.</summary>
public class Slider : Control, IDragHandler
{
    /// <summary>The knob's middle stays this far inside the ends, as the theme draws it.</summary>
    const float KnobRadius = 11;

    const int KeyStepsPerLength = 20;

    float wanted;

    public Action<float>? Changed { get; set; }

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    /// <summary>1 for whole numbers; 0 for any.</summary>
    public float Step { get; set; }

    /// <summary>The smallest value is at the right end.</summary>
    public bool Reverse { get; set; }

    /// <summary>Setting it tells the listeners, if it comes out different.</summary>
    public float Value
    {
        get => Math.Clamp(Step > 0 ? Min + MathF.Round((wanted - Min) / Step) * Step : wanted, Min, Math.Max(Min, Max));
        set
        {
            float before = Value;
            SetSilently(value);
            if (Value != before)
                Changed?.Invoke(Value);
        }
    }

    bool IDragHandler.FollowsAtOnce => true;

    public override (float From, float To) Span => (0, Max > Min ? (Value - Left) / (Right - Left) : 0);

    float Left => Reverse ? Max : Min;

    float Right => Reverse ? Min : Max;

    public void SetSilently(float value) => wanted = float.IsNaN(value) ? Min : value;

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var track = Rect.Local.Grow(new Vector2(-KnobRadius, 0));
        if (IsUsable && track.Width > 0)
            Value = float.Lerp(Left, Right, Math.Clamp((pointer.In(Object).X - track.X) / track.Width, 0, 1));
    }

    protected internal override bool OnKey(KeyStroke stroke)
    {
        if (stroke.Key is not (Key.Left or Key.Right or Key.Home or Key.End) || !Focus.Current.IsVisible)
            return false;
        float step = (Step > 0 ? Step : (Max - Min) / KeyStepsPerLength) * (Reverse ? -1 : 1);
        Value = stroke.Key switch
        {
            Key.Home => Left,
            Key.End => Right,
            Key.Left => Value - step,
            _ => Value + step,
        };
        return true;
    }
}
