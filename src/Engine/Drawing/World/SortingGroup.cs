namespace Orvane.Engine;

/// <summary>Sorts all drawables at and below its object as one, so that the layers of two figures never mingle.</summary>
public sealed class SortingGroup : Sortable
{
    List<Drawable>? below;

    internal SortingList Members { get; } = new();

    /// <summary>For an overlay, which paints the group without a camera. The list is good until the next call.</summary>
    internal List<Drawable> DrawablesInOrder()
    {
        below?.Clear();
        below = Object.GetAllInChildren(below);
        below.RemoveAll(static drawable => !drawable.IsActive);
        below.Sort(static (a, b) => (a.SortingOrder, a.Serial).CompareTo((b.SortingOrder, b.Serial)));
        return below;
    }

    internal override void PaintInWorld(Painter painter)
    {
        var view = painter.Steady(Object.Position2D);
        Members.PaintAndClear(painter);
        painter.RestoreView(view);
    }

    protected override void OnActivate() => Object.SortingGroup = this;

    protected override void OnDeactivate() => Object.SortingGroup = null;
}
