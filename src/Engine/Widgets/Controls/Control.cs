namespace Orvane.Engine;

/// <summary>
/// A widget that the player works with: it can be hovered, pressed, focused and disabled, and its skin shows which.
/// </summary>
public abstract class Control : Widget, ISkinned, IHoverHandler, IPointerDownHandler, IPointerUpHandler
{
    public bool Interactable { get; set; } = true;

    /// <summary>Whether Tab and the arrows stop here.</summary>
    public bool Focusable { get; set; } = true;

    /// <summary>States that are shown whatever happens, for pictures of them.</summary>
    public SkinState Pose { get; set; }

    /// <summary>How far beyond its rectangle it is pressed too, in points, where nothing else is there to be pressed.</summary>
    public float Reach { get; set; }

    public bool IsHovered { get; private set; }

    public bool IsPressed { get; private set; }

    /// <summary>Shown like a press, for as long as somebody holds the key that works it.</summary>
    public bool IsHeldByKey { get; set; }

    public bool HasFocus => Focus.Current.Holder == this;

    /// <summary>Shown, enabled, interactable, and not in a group that is not.</summary>
    public bool IsUsable => IsActive && IsAllowed;

    public SkinState State => Pose | OwnState | (IsAllowed ? PlayerState : SkinState.Disabled);

    public virtual (float From, float To) Span => (0, 1);

    /// <summary>What the control itself adds to its state.</summary>
    protected virtual SkinState OwnState => SkinState.Normal;

    protected internal virtual CursorShape Cursor => CursorShape.Hand;

    bool IsAllowed => Interactable && CanvasGroup.AllowsUse(Object);

    SkinState PlayerState => (IsHovered ? SkinState.Hover : 0)
        | (IsHeldByKey || (IsPressed && IsHovered) ? SkinState.Pressed : 0)
        | (HasFocus && Focus.Current.IsVisible ? SkinState.Focused : 0);

    /// <summary>Takes the keyboard, and shows that with the ring.</summary>
    public void TakeFocus()
    {
        if (!Unsolicited.InterruptsTyping(Object))
            Focus.Current.Give(this, visibly: true);
    }

    public virtual void OnHoverChanged(bool isOver) => IsHovered = isOver;

    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = IsUsable;

    public virtual void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    /// <summary>A key went down while this has the focus.</summary>
    /// <returns>Whether it was used up.</returns>
    protected internal virtual bool OnKey(KeyStroke stroke) => false;

    protected internal virtual void OnFocusMoved(bool isHere) { }

    protected override void OnDeactivate()
    {
        IsHovered = IsPressed = IsHeldByKey = false;
        if (Stage.IsRunning && HasFocus)
            Focus.Current.Give(null);
    }
}
