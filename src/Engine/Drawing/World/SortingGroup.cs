namespace Orvane.Engine;

/// <summary>Sorts all drawables at and below its object as one, so that the layers of two figures never mingle.</summary>
public sealed class SortingGroup : Sortable
{
    internal SortingList Members { get; } = new();

    internal override void PaintInWorld(Painter painter) => Members.PaintAndClear(painter);

    protected override void OnActivate() => Object.SortingGroup = this;

    protected override void OnDeactivate() => Object.SortingGroup = null;
}
