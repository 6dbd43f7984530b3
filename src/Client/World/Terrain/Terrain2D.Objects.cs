/*
 * Builds the named things of the current map and keeps the lists by which they are found again.
 * AddMapObject picks by name between an area or wall and a piece of scenery, and Register then
 * enters the result in the lists of walls, conditions and named objects; RemoveMapObject undoes
 * both. Templates and quest triggers go through PlaceTrigger alone and stay out of those lists.
 * The objects belong to the map's data, the lists to the terrain, so ForgetMapObjects can empty
 * the lists on leaving a map and WakeMapObjects can fill them again from the objects that were
 * kept.
 */
using static Orvane.Formats.PlaceNames;

namespace Orvane;

// The named things of a map: portals, walls, areas, and what stands about.
public sealed partial class Terrain2D
{
    const string SheetSuffix = ".txt";

    /// <summary>World units of height to one step of the sorting order.</summary>
    public const int UnitsPerOrder = 3;

    /// <summary>
    /// Read by IsSolid and CloseWalls, so a wall that is missing here blocks no path even though
    /// its object stands.
    /// </summary>
    readonly List<MapObjectCollider> _mapObjectColliders = [];
    readonly Dictionary<MapConditionType, List<MapObjectHandler>> _mapObjectCheckConditions = [];

    /// <summary>The areas and walls, without the far more numerous scenery, in the order of their coming.</summary>
    readonly List<MapObjectRecord> namedObjects = [];

    /// <summary>
    /// Without a map this gives a fresh empty list at each call, and whatever is added to it is
    /// lost. AddMapObject therefore returns early when there is no map.
    /// </summary>
    public List<SceneObject> _mapObjects => _mapData?._mapObjects ?? [];

    public List<SceneObject> _mapTemplates => _mapData?._mapPrefabs ?? [];

    public List<MapObjectCollider> mapObjectColliders => _mapObjectColliders;

    /// <summary>The sorting order of what stands at this height in the world: the lower covers the higher.</summary>
    public static int SortingOrderAt(float y) => -(int)MathF.Round(y / UnitsPerOrder);

    /// <summary>Makes what the name says. Null for a name of no known kind, or a sheet that is missing.</summary>
    /// <param name="actionName">What a sheet plays.</param>
    public SceneObject? AddMapObject(TMapObject mo, string? actionName)
    {
        if (_mapData == null)
            return null;
        // The prefixes are tried first, so an area whose name happens to end like a sheet is still
        // an area.
        var made = Starts(mo.name, AreaPrefix) || Starts(mo.name, WallPrefix) ? CreateArea(mo)
            : mo.name.EndsWith(SheetSuffix, StringComparison.Ordinal) ? CreateScenery(mo, actionName)
            : null;
        if (made != null)
        {
            _mapObjects.Add(made);
            Register(made);
        }
        return made;
    }

    public void RemoveMapObject(SceneObject? go)
    {
        // Null is allowed: HandleTField passes the twin it looked for, whether it found one or
        // not.
        if (!go.Exists())
            return;

        _mapObjects.Remove(go);
        namedObjects.RemoveAll(named => named.Object == go);
        _mapObjectColliders.RemoveAll(wall => wall.Object == go);
        // A handler of type NONE was never listed by Register, so there may be no list for it at
        // all.
        if (go.Get<MapObjectHandler>() is { } handler)
            GetConditionMapObjectsByType(handler.type)?.Remove(handler);
        if (go.Get<MapObjectRecord>() is { } record && _minimapItems.Remove(record.mo, out var marker))
            marker.Destroy();
        go.SetActive(false);
        go.Destroy();
    }

    /// <summary>The first area or wall of that name.</summary>
    public SceneObject? GetMapObject(string? name)
    {
        foreach (var named in namedObjects)
        {
            if (named.mo.name == name && named.Exists())
                return named.Object;
        }
        return null;
    }

    public MapObjectTrigger? GetNearestMapObject(string name, Vector2 pos) => Nearest(name, pos, isWholeName: true);

    public MapObjectTrigger? GetNearestMapObjectNameStartsWith(string name, Vector2 pos) =>
        Nearest(name, pos, isWholeName: false);

    public void AddConditionMapObject(MapConditionType type, MapObjectHandler handler) =>
        _mapObjectCheckConditions.ComputeIfAbsent(type, static _ => []).Add(handler);

    /// <summary>
    /// Gives the list itself, not a copy, and null when the type has none. RemoveMapObject takes
    /// handlers out of it, so do not remove objects while looping over it.
    /// </summary>
    public List<MapObjectHandler>? GetConditionMapObjectsByType(MapConditionType type) =>
        _mapObjectCheckConditions.GetValueOrDefault(type);

    public List<MapObjectHandler> GetConditionMapObjectsByTypes(List<MapConditionType> types) =>
        [.. _mapObjectCheckConditions.Where(entry => types.Contains(entry.Key)).SelectMany(entry => entry.Value)];

    /// <summary>The server says whom an object blocks from now on.</summary>
    public void HandleMapObjectCollisionUpdated(MapObjectCollisionUpdated l)
    {
        if (GetMapObject(l.name) is not { } go)
            return;

        // An area that was only a trigger becomes a wall here. The component stays on the object,
        // so Register lists it again when a kept map is woken.
        if (go.Get<MapObjectCollider>() is not { } wall)
        {
            wall = go.Add<MapObjectCollider>();
            _mapObjectColliders.Add(wall);
        }

        // No grid has to be rebuilt: IsSolid and CloseWalls read this value anew each time they
        // run.
        wall.collideTo = l.collideTo;
        Shell.DispatchEvent(GameEventType.TERRAIN_MAP_OBJECT_COLLIDER_UPDATED);
    }

    public SceneObject AddQuestObject(int questID, QuestObject obj, bool isMarked)
    {
        // Three cases: with no named place the coordinates count as they are; with a known one its
        // top left tile's middle counts; with an unknown one the coordinates are moved half a tile
        // right and down.
        var position = string.IsNullOrEmpty(obj.at) ? new Vector2(obj.x, obj.y)
            : GetObjectPosition(obj.at) ?? new Vector2(obj.x + HalfTile, obj.y - HalfTile);
        var go = PlaceTrigger(obj.objectTemplate?.Get(), Object, position);
        go.GetOrAdd<QuestObjectTrigger>().Initialize(obj, questID, position, isMarked);
        return go;
    }

    public SceneObject AddQuestStartPoint(long questID, QuestStartPointObject data)
    {
        // The sum is null when the named object is not found, and only then do the coordinates
        // count. A found one gives the middle of its top left tile, moved on to that tile's lower
        // right corner.
        var position = GetObjectPosition(data.at) + new Vector2(HalfTile, -HalfTile) ?? new Vector2(data.x, data.y);
        var go = PlaceTrigger(GlobalData.Get().prefQuestStartPoint, Object, position);
        go.GetOrAdd<QuestStartPointTrigger>().Initialize(questID, data, position);
        return go;
    }

    static bool Starts(string name, string prefix) => name.StartsWith(prefix, StringComparison.Ordinal);

    /// <summary>A name that the server sends is never more than the name of a file.</summary>
    static bool IsBareName(string name) => name.AsSpan().IndexOfAny('/', '\\') < 0 && !name.Contains("..");

    static SceneObject PlaceTrigger(Template? template, SceneObject? parent, Vector2 position)
    {
        // Without a template a bare object is made, so the callers can add their components either
        // way.
        var go = template?.Create(parent) ?? new SceneObject("MapObject", parent);
        go.Layer = TriggerLayer;
        go.Position2D = position;
        return go;
    }

    void AddAllMapObject(MapData mapData)
    {
        foreach (var thing in mapData.mObjects ?? [])
            AddMapObject(ToNetwork.GetTMapObject(thing), thing.selectedActionName);
    }

    void AddAllTemplateObject(MapData data)
    {
        foreach (var placement in data.mPrefabs ?? [])
        {
            // The warning names the source and not the placement, so many placements of one
            // missing source share one message.
            if (Array.Find(data.mPrefabSources ?? [], source => source.id == placement.sourceID).file?.Get() is { } template)
                Guarded.Run(() => _mapTemplates.Add(Place(template, placement)), $"{placement.name} could not be placed");
            else
                Log.Once(LogLevel.Warning, $"Map {data.resourceMapDataID} has no template {placement.sourceID}.");
        }
    }

    /// <summary>
    /// A template may bring its own box and trigger; what it lacks is added, the box as large as
    /// one tile. It gets no MapObjectRecord, so GetMapObject and Nearest do not find it.
    /// </summary>
    SceneObject Place(Template template, MapFile.MapPrefab placement)
    {
        var go = PlaceTrigger(template, _mapData!.holder, FileToWorld(placement.x, placement.y));
        var box = go.Get<BoxCollider>() ?? go.Add(new BoxCollider { Size = new(TileSize), IsTrigger = true });
        var trigger = go.Get<MapObjectTrigger>() ?? go.Add(new MapObjectTrigger { objectName = placement.name });
        trigger.collider2D = box;
        if (go.Child("Sprite")?.Get<SpriteRenderer>() is { } picture)
        {
            // The object stands at its middle but is sorted by its lower end. At y 100 with a
            // sortOrderHeight of 40 the foot is at 80, and 80 / 3 rounds to 27, which gives the
            // order -27.
            int toFoot = trigger.sortOrderHeight > 0 ? trigger.sortOrderHeight / 2 : HalfTile;
            picture.SortingLayer = SortingLayer.Default;
            picture.SortingOrder = SortingOrderAt(go.Position2D.Y - toFoot);
        }
        return go;
    }

    SceneObject CreateAt(TMapObject mo)
    {
        // The record holds the top left corner with y down, the world wants the middle with y up.
        // On a map 480 units high, a 48 by 24 object at (48, 96) has its middle at (72, 108) in
        // the file and (72, 372) in the world.
        var go = PlaceTrigger(null, _mapData!.holder, FileToWorld(mo.x + mo.width / 2, mo.y + mo.height / 2));
        go.Add(new MapObjectRecord(mo));
        return go;
    }

    SceneObject CreateArea(TMapObject mo)
    {
        var go = CreateAt(mo);
        // A name with AreaWallPrefix that also starts with AreaPrefix gets both parts: a
        // MapObjectTrigger and a MapObjectCollider, with a box that is no trigger.
        bool isWall = Starts(mo.name, WallPrefix) || Starts(mo.name, AreaWallPrefix);
        var box = go.Add(new BoxCollider { Size = new(mo.width, mo.height), IsTrigger = !isWall });
        if (Starts(mo.name, AreaPrefix))
            go.Add<MapObjectTrigger>().Initialize(mo, box);
        else
            go.Layer = SolidLayer;
        // When the rest of the name is not a number, the switch id is 0.
        if (isWall)
            go.Add(new MapObjectCollider { openSwitchID = int.TryParse(mo.name.AsSpan(WallPrefix.Length), out int id) ? id : 0 });
        return go;
    }

    SceneObject? CreateScenery(TMapObject mo, string? actionName)
    {
        if (!IsBareName(mo.name) || ResourceSprite.Load("Units/" + mo.name) is not { sprite: not null } sheet)
            return null;

        // The sheet's size replaces the record's, and must do so before CreateAt, which works out
        // the middle from it.
        mo.width = sheet.width;
        mo.height = sheet.height;
        var go = CreateAt(mo);
        // Sorted by the height of its middle, unlike a template, which is sorted by its foot.
        var picture = go.Add(new SpriteRenderer { SortingOrder = SortingOrderAt(FileToWorld(0, mo.y + mo.height * 0.5f).Y) });
        var action = sheet.GetAction(actionName ?? "");
        // An unknown action, or one without shots, falls back to the sheet's own sprite.
        picture.Sprite = action?.shots.FirstOrDefault() ?? sheet.sprite;
        picture.Color = action?.color ?? Color.White;

        // A wood has thousands of trees, and none of them needs a step in every frame.
        if (action?.shots.Length > 1)
            go.Add(new AnimatedSprite { resSprite = sheet }).Play(actionName!, AnimatedSprite.Endless);
        NightLight.TemplateFor(mo.name)?.Create(go);
        if (mo.check_condition_type != "")
            go.Add<MapObjectHandler>().Initialize(mo, picture);
        return go;
    }

    /// <summary>Enters an object, new or of a kept map, in the lists that it belongs in.</summary>
    void Register(SceneObject go)
    {
        if (go.Get<MapObjectHandler>() is { type: not MapConditionType.NONE } handler)
            AddConditionMapObject(handler.type, handler);
        if (go.Get<MapObjectCollider>() is { } wall)
            _mapObjectColliders.Add(wall);
        // Scenery is given no collider and ends here, which keeps namedObjects short for the
        // searches that walk through it.
        if (go.Get<Collider>() == null || go.Get<MapObjectRecord>() is not { } record)
            return;

        namedObjects.Add(record);
        if (Starts(record.mo.name, WarpPrefix))
            AddMinimapItem(record);
    }

    /// <summary>
    /// Register does not look for duplicates, so the lists must have been emptied by
    /// ForgetMapObjects before this runs. Objects destroyed in the meantime are dropped first, so
    /// that none of them is listed.
    /// </summary>
    void WakeMapObjects(MapData map)
    {
        map.holder!.SetActive(true);
        map._mapObjects.RemoveAll(static go => !go.Exists());
        foreach (var go in map._mapObjects)
        {
            go.Get<MapObjectHandler>()?.RefreshCondition();
            Register(go);
        }
    }

    /// <summary>
    /// Only the terrain's lists and the markers go; the objects stay in their map's own list.
    /// </summary>
    void ForgetMapObjects()
    {
        RemoveMinimapItems();
        namedObjects.Clear();
        _mapObjectColliders.Clear();
        _mapObjectCheckConditions.Clear();
    }

    MapObjectTrigger? Nearest(string name, Vector2 pos, bool isWholeName)
    {
        MapObjectTrigger? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var named in namedObjects)
        {
            if (!named.Exists() || !(isWholeName ? named.mo.name == name : Starts(named.mo.name, name)))
                continue;
            float distance = Vector2.DistanceSquared(named.Object.Position2D, pos);
            // Squared distances order the same as real ones. An object without a trigger, such as
            // a plain wall, does not lower the least distance, and of two equally near the one
            // listed first wins.
            if (distance < least && named.Get<MapObjectTrigger>() is { } trigger)
            {
                nearest = trigger;
                least = distance;
            }
        }
        return nearest;
    }
}
