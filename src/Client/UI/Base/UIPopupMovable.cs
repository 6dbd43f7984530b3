/*
 * Keeps a dragged screen inside the window and stores its place as text in the preferences. A
 * press raises the screen, the drag's start fixes the offset from pointer to screen, and each move
 * adds that offset before MoveInside clamps the result. Restoring a place and turning the window
 * go through the same clamp.
 */
namespace Orvane;

/// <summary>A screen that the player can drag about inside the window, and that can remember where it was left.</summary>
public abstract class UIPopupMovable : UIPopup, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    /// <summary>Without it, dragging does nothing and the screen may lie outside the window.</summary>
    public bool isInsideScreen = true;

    Vector2 offset;

    public bool isOnDragging { get; private set; }

    public bool isOnTouch { get; private set; }

    /// <summary>Each orientation has a place of its own.</summary>
    public void SavePrevPositionByKey(string key)
    {
        var at = Object.LocalPosition;
        // The invariant culture keeps the decimal point a point wherever it is read back, and one
        // decimal is kept, so 12.34 returns as 12.3.
        Preferences.Current.Set(PreferenceKey(key), FormattableString.Invariant($"({at.X:0.0}, {at.Y:0.0}, {at.Z:0.0})"));
    }

    public void SetPrevPositionByKey(string key, Vector3? defaultPos = null)
    {
        // A stored place wins over the default; with neither, the screen stays where it is.
        if ((ReadPosition(key) ?? defaultPos) is not { } position)
            return;
        // MoveInside reads the screen's size, so the layout has to be settled first.
        Object.LayOutNow();
        Object.LocalPosition = position;
        MoveInside(Object.Position2D);
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!isOnTouch)
            Object.MoveToLast();
        isOnTouch = true;
    }

    public virtual void OnPointerUp(PointerEvent pointer) => DpadController.ignored = isOnTouch = false;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        // The offset is taken once per drag, so the screen does not jump to the pointer.
        if (!isOnDragging)
            offset = Object.Position2D - pointer.PressPosition;
        isOnDragging = true;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (isOnDragging)
            MoveInside(pointer.Position + offset);
    }

    // The release must not count as a press on the pad.
    public virtual void OnEndDrag(PointerEvent pointer)
    {
        DpadController.ignored = true;
        isOnDragging = false;
    }

    protected override void OnOpening() => isOnTouch = isOnDragging = false;

    protected override void OnOrientationChanged() => MoveInside(Object.Position2D);

    void MoveInside(Vector2 wanted)
    {
        if (!isInsideScreen)
            return;
        var size = Rect.Size * Object.Scale;
        var lowest = size * Rect.Pivot;
        // With a width of 200, a centred pivot and a window 800 wide, x stays within 100 to 700.
        // The lower bound is applied last, so it wins when the screen is larger than the window.
        Object.Position2D = Vector2.Max(Vector2.Min(wanted, lowest + SuperLayoutElement.size - size), lowest);
    }

    Vector3? ReadPosition(string key)
    {
        // Missing, empty or malformed text gives null, so that the caller's default applies.
        try
        {
            return Preferences.Current.GetText(PreferenceKey(key)) is { Length: > 0 } stored
                ? Utility.StringToVector3(stored)
                : null;
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            return null;
        }
    }

    string PreferenceKey(string key) => (SuperLayoutElement.landscape
        ? Constants.Key.POPUP_MOVABLE_POS_LANDSCAPE_F
        : Constants.Key.POPUP_MOVABLE_POS_PORTRAIT_F).SFormat(Object.Name, key);
}
