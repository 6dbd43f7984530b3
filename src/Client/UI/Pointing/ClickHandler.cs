namespace Orvane;

/// <summary>Tells of the presses, releases and clicks on its element.</summary>
public class ClickHandler : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler
{
    /// <summary>Is enabled and disabled along with this.</summary>
    public Button? button;

    public Action? onPressed, onReleased, onClick;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            button?.SetInteractable(value);
        }
    } = true;

    /// <summary>In unscaled seconds, as is <see cref="LastUpTime"/>.</summary>
    public double LastDownTime { get; private set; }

    public double LastUpTime { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable)
            return;
        LastDownTime = Time.Unscaled;
        onPressed?.Invoke();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!Interactable)
            return;
        LastUpTime = Time.Unscaled;
        onReleased?.Invoke();
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (Interactable)
            onClick?.Invoke();
    }
}
