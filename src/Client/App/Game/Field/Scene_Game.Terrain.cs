namespace Orvane;

// What units and skills ask of the map, and what the server changes on it.
public sealed partial class Scene_Game
{
    readonly Queue<Action> _waitingForTerrainLoaded = new();

    public bool IsPVP() => terrain.isPVP;

    public bool IsPVPClanTeam() => terrain.isPVPClanTeam;

    public bool IsPVPPartyTeam() => terrain.isPVPPartyTeam;

    /// <summary>Where a box that is swept over the map first meets something; null when the way is free.</summary>
    public Vector2? BoxCast(
        Vector2 origin, Vector2 size, Vector2 dir, float dist, LayerMask layerMask, bool withObjectCollider) =>
        terrain.BoxCastV2(origin, size, dir, dist, layerMask, withObjectCollider);

    /// <summary>Whether the tile at a place is solid for a collision tag.</summary>
    public bool IsCollideWith(Vector2 pos, int layerMask) => terrain.IsCollideWith(pos, layerMask);

    /// <summary>Has the barriers of one kind look again whether the player may pass.</summary>
    public void RefreshConditionMapObjectsByType(MapConditionType type) =>
        terrain.GetConditionMapObjectsByType(type)?.ForEach(static barrier => barrier.RefreshCondition());

    public void RefreshConditionMapObjectsByTypes(List<MapConditionType> types) =>
        types.ForEach(RefreshConditionMapObjectsByType);

    // What arrives during a change of field is meant for the new map, and loading that would wipe it out.
    void OnceLoaded(Action change)
    {
        if (terrain.Loaded)
            change();
        else
            _waitingForTerrainLoaded.Enqueue(change);
    }

    void ApplyWaitingChanges()
    {
        while (_waitingForTerrainLoaded.TryDequeue(out var change))
            Guarded.Run(change, "A change of the map failed");
    }

    [OnPacket]
    void ChangeField(FieldUpdated update)
    {
        if (update.field is not { } field)
            return;
        if (gs_isEditing)
            MyPlayer.Get()?.housing.UpdateEditedField(field, terrain);
        else
            OnceLoaded(() => terrain.HandleTField(field));
    }

    [OnPacket]
    void ChangeCollision(MapObjectCollisionUpdated update) => OnceLoaded(() => terrain.HandleMapObjectCollisionUpdated(update));

    [OnPacket]
    void Spawn(SpawnObject order) => OnceLoaded(() =>
        terrain.SpawnObject(order.id, order.type, order.templatePath, new(order.posX, order.posY), order.height, order.args));

    [OnPacket]
    void FurnishDungeon(InstantDungeonInfoUpdate update) => OnceLoaded(() =>
    {
        foreach (var thing in update.objects)
        {
            terrain.SpawnObject(thing.id, thing.type, thing.templatePath, new(thing.pos_x, thing.pos_y), thing.height, thing.args);
            var animator = terrain.GetSpawnedTemplate(thing.id)?.GetInChildren<Animator>();
            thing.animations.ForEach(animation => terrain.SetSpawnedObjectAnimation(animator, animation));
        }
    });

    [OnPacket]
    void RemoveSpawned(RemoveSpawnedObject order) => OnceLoaded(() => terrain.RemoveSpawnedObject(order.id));

    [OnPacket]
    void SwitchSpawned(SetSpawnedObjectAnimationKey order) =>
        OnceLoaded(() => terrain.SetSpawnedObjectAnimationKey(order.id, order.key, order.value));

    [OnPacket]
    void TriggerSpawned(SetSpawnedObjectAnimationTrigger order) =>
        OnceLoaded(() => terrain.SetSpawnedObjectAnimationTrigger(order.id, order.key));

    [OnPacket]
    void NumberSpawned(SetSpawnedObjectAnimationInt order) =>
        OnceLoaded(() => terrain.SetSpawnedObjectAnimationInt(order.id, order.key, order.value));

    [OnEvent(GameEventType.TERRAIN_MAP_OBJECT_COLLIDER_UPDATED)]
    static void RefreshOwnCollisions() => MyUnit?.RefreshCollisionTag(true);
}
