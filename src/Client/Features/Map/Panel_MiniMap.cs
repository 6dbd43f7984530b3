namespace Orvane;

/// <summary>The small map in the corner of the screen.</summary>
public sealed partial class Panel_MiniMap : Component
{
    // Not built yet: the minimap.
    public static Panel_MiniMap? Get() => null;

    public MiniMapItem? CreateItem() => null;

    public void Follow(MovableUnit unit) { }
}
