namespace Orvane;

/// <summary>One of the controls that <see cref="Popup_KeySettings"/> lays out.</summary>
[Unused]
public sealed class ControlStandIn : Button, IDragHandler
{
    Popup_KeySettings Screen => Object.GetInParents<Popup_KeySettings>()!;

    public void OnDrag(PointerEvent pointer) => Screen.Move(Rect, pointer.Delta);

    protected override void OnPressed() => Screen.Pick(Rect);
}
