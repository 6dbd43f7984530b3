namespace Orvane;

/// <summary>On a row of the bag's pets, lets the player carry the pet to a quick slot.</summary>
sealed class PetDragSource : ItemDragSource
{
    PetListCell Row => field ??= Get<PetListCell>()!;

    Panel_Items Bag => field ??= Object.GetInParents<Panel_Items>()!;

    protected override object? Content => Bag.allowDrag ? Row.GetFakeTItem() : null;

    protected override DragObject.DraggingItem Lift(object content) => new(index: -1, content, Row.icon.Drag(), Bag);
}
