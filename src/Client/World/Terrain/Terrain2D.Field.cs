namespace Orvane;

// What the server's record of a field adds to the map: objects, opened walls, and the tiles that a house is furnished with.
public sealed partial class Terrain2D
{
    public void HandleTField(TField tfield)
    {
        if (tfield.housing_data is { } layout)
            InitTFieldData(layout);

        // The record comes again with every change and every return to a kept map, and its walls must not pile up.
        foreach (var mo in tfield.objects)
        {
            var twin = _mapObjects.Find(go => go.Get<MapObjectRecord>()?.Matches(mo) == true);
            if (twin?.Get<MapObjectRecord>()!.HasFormOf(mo) == true)
                continue;
            RemoveMapObject(twin);
            AddMapObject(mo, null);
        }

        foreach (var entry in tfield.map_object_collide_to)
            GetMapObject(entry.name)?.Get<MapObjectCollider>()?.collideTo = entry.collideTo;

        cursor?.Hide();
        ForceRefresh();
        Shell.DispatchEvent(GameEventType.TERRAIN_MAP_OBJECT_COLLIDER_UPDATED);
    }
}
