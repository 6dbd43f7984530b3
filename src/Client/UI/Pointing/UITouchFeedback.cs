namespace Orvane;

/// <summary>A ring that spreads from where the pointer went down. It outlives the scenes.</summary>
public sealed class UITouchFeedback : Component
{
    const float Seconds = 0.3f;
    const float StartScale = 0.3f;

    readonly CanvasGroup ring = null!;
    bool isEnabled = true;
    DpadController? dpad;

    public static UITouchFeedback Get() => Stage.Local(static () => Template.Of<UITouchFeedback>().Create<UITouchFeedback>());

    public void SetEnable(bool enable) => isEnabled = enable;

    public bool GetEnable() => isEnabled;

    /// <summary>The pad shows its own answer, so presses on it get no ring.</summary>
    public void SetDpad(DpadController? pad) => dpad = pad;

    public DpadController? GetDpad() => dpad.OrNull();

    protected override void OnCreated() => Object.OutlivesScene = true;

    protected override void OnFrame()
    {
        foreach (var happened in Input.Current.Events)
        {
            if (isEnabled && happened.Kind == InputKind.PointerDown && GetDpad()?.Rect.Contains(happened.Position) != true)
                Spread(happened.Position);
        }
    }

    void Spread(Vector2 from)
    {
        ring.Object.Position2D = from;
        ring.Object.LocalScale = new Vector2(StartScale);
        ring.Opacity = 1;
        Tween.StopAll(ring.Object);
        ring.Object.TweenScale(Vector2.One, Seconds);
        ring.FadeTo(0, Seconds);
    }
}
