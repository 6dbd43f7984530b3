namespace Orvane;

/// <summary>An area of the map that the player's unit knows by its name when it steps in.</summary>
public sealed class MapObjectTrigger : Component
{
    public string objectName = "";
    public BoxCollider? collider2D;

    /// <summary>A template's own height, whose lower end it is sorted by; a tile's when not above 0.</summary>
    public int sortOrderHeight = -1;

    public MapObjectHandler? handler;

    public void Initialize(TMapObject mapObject, BoxCollider collider)
    {
        handler = Object.GetOrAdd<MapObjectHandler>();
        handler.Initialize(mapObject, null);
        objectName = mapObject.name;
        collider2D = collider;
    }

    public TMapObject? GetTMapObject() => handler?.mo;
}
