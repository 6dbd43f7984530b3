namespace Orvane;

/// <summary>Sorts its object's picture by where it stands, with an offset that an animation may change.</summary>
[Unused]
public sealed class MapObjectSortingOrderUpdate : Component
{
    public float SortingOrder;

    int baseSortingOrder;
    Drawable? cachedRenderer;

    protected override void OnFirstActivate()
    {
        cachedRenderer = Get<Drawable>();
        baseSortingOrder = (int)MathF.Round(Object.Position2D.Y) / -Terrain2D.UnitsPerOrder;
        if (cachedRenderer == null)
            Remove();
    }

    protected override void OnFrame() => cachedRenderer?.SortingOrder = baseSortingOrder + (int)SortingOrder;
}
