namespace Orvane;

/// <summary>The small map in the corner of the screen.</summary>
public sealed partial class Panel_MiniMap : Component
{
    // Not built yet: the minimap.
    public static Panel_MiniMap? Get() => null;

    public MiniMapItem? CreateItem() => null;

    public void Follow(MovableUnit unit) { }

    /// <summary>Marks the end of a walk that the player asked for.</summary>
    public void ShowDestination(Vector2 worldPos) { }

    public void HideDestination() { }
}
