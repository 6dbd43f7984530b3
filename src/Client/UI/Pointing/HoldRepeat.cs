namespace Orvane;

/// <summary>
/// Makes its button press itself again and again while it is held, as for counting up. One tap is still one press.
/// </summary>
public sealed class HoldRepeat : Component, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>Seconds from the first press to the second, and between the later ones.</summary>
    public float delay = 0.3f, interval = 0.3f;

    double? nextAt;

    public void OnPointerDown(PointerEvent pointer)
    {
        nextAt = Time.Unscaled + delay;
        Get<Button>()!.Press();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        nextAt = null;
        pointer.CancelClick();
    }

    protected override void OnFrame()
    {
        if (nextAt == null || Time.Unscaled < nextAt)
            return;
        nextAt = Time.Unscaled + interval;
        Get<Button>()!.Press();
    }

    protected override void OnDeactivate() => nextAt = null;
}
