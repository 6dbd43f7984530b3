namespace Orvane;

/// <summary>Runs once when its button has been held for a moment, instead of the click.</summary>
public sealed class HoldAction : Component, IPointerDownHandler, IPointerUpHandler
{
    const double Seconds = 0.4;

    public Action? held;

    double dueAt = double.PositiveInfinity;

    /// <summary>Whether the last press was held for long enough.</summary>
    public bool HasRun { get; private set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        dueAt = Time.Unscaled + Seconds;
        HasRun = false;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        Cancel();
        if (HasRun)
            pointer.CancelClick();
    }

    /// <summary>The press has become something else, such as a drag.</summary>
    public void Cancel() => dueAt = double.PositiveInfinity;

    protected override void OnFrame()
    {
        if (Time.Unscaled < dueAt)
            return;
        Cancel();
        HasRun = true;
        held?.Invoke();
    }

    protected override void OnDeactivate() => Cancel();
}
