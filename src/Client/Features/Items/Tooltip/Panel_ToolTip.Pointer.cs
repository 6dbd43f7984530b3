namespace Orvane;

// What lies under an open tooltip stays usable: lists scroll, and the tap that closes the tooltip presses a button too.
public sealed partial class Panel_ToolTip
{
    ScrollView? targetScrollRect;

    /// <summary>What the press under way would have begun on without the tooltip.</summary>
    Pressable? pressed;

    public void OnPress(Vector2 pixel) =>
        pressed = Unsolicited.TakesPressAt(Beneath(pixel).FirstOrDefault()) ? ControlAt(pixel) : null;

    public void CheckThumbTouch(Vector2 pixel)
    {
        if (targetScrollRect != null)
            return;
        var button = ControlAt(pixel);
        HideAll();
        if (button == pressed)
            button.OrNull()?.Press();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        targetScrollRect = ScrollViewAt(pointer.PressPosition);
        targetScrollRect?.OnBeginDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer) => targetScrollRect.OrNull()?.OnDrag(pointer);

    public void OnEndDrag(PointerEvent pointer)
    {
        targetScrollRect.OrNull()?.OnEndDrag(pointer);
        targetScrollRect = null;
    }

    public bool OnWheel(PointerEvent pointer) => ScrollViewAt(pointer.Position)?.OnWheel(pointer) == true;

    /// <summary>A background that is hidden in the middle of a drag is not told of its end.</summary>
    void EndDrag() => OnEndDrag(new PointerEvent { Position = Input.Current.MousePosition });

    Pressable? ControlAt(Vector2 pixel) => Beneath(pixel).FirstOrDefault()?.GetInParents<Pressable>();

    IEnumerable<SceneObject> Beneath(Vector2 pixel) => Pointers.AllAt(pixel).Where(found => !found.IsWithin(Object));

    ScrollView? ScrollViewAt(Vector2 pixel) =>
        Beneath(pixel).Select(static found => found.GetInParents<ScrollView>()).FirstOrDefault(static view => view != null);
}
