namespace Orvane;

/// <summary>The unseen sheet behind an item's tooltip. It takes the pointer, and leaves what to do with it to its host.</summary>
public sealed class ToolTipBackground : Component, IPointerDownHandler, IPointerClickHandler, IDragHandler, IWheelHandler
{
    Panel_ToolTip Host => field ??= Object.GetInParents<Panel_ToolTip>()!;

    public void OnPointerDown(PointerEvent pointer) => Host.OnPress(pointer.Position);

    public void OnPointerClick(PointerEvent pointer) => Host.CheckThumbTouch(pointer.Position);

    public void OnBeginDrag(PointerEvent pointer) => Host.OnBeginDrag(pointer);

    public void OnDrag(PointerEvent pointer) => Host.OnDrag(pointer);

    public void OnEndDrag(PointerEvent pointer) => Host.OnEndDrag(pointer);

    public bool OnWheel(PointerEvent pointer) => Host.OnWheel(pointer);
}
