namespace Orvane;

// The body and the boxes. "By transform" asks nothing of the physics, and so holds for a hidden unit too.
public sealed partial class UnitStarter
{
    static readonly Vector2 PersonBlockSize = new(24);

    static readonly Layer FeetLayer = Layer.Named("Feet"), ReachLayer = Layer.Named("Reach");

    readonly BoxCollider blockCollider = null!;

    /// <summary>
    /// Only the player's own unit has these on: one finds the people beside it, the other meets walls, areas and drops.
    /// </summary>
    readonly BoxCollider touchTrigger = null!, feet = null!;

    BoxCollider collider = null!;
    Body rigidbody2D = null!;

    public void SetVelocity(Vector2 velocity) => rigidbody2D.Velocity = velocity;

    public void SetBodyType(bool isKinematic) => rigidbody2D.IsKinematic = isKinematic;

    public void SetActiveTouchTrigger(bool active) => touchTrigger.SetActive(active);

    public Rect GetColliderBounds() => collider.Bounds;

    public Rect GetColliderBoundsByTransform() => Engine.Rect.Around(GetColliderCenter(), collider.Bounds.Size);

    public Vector2 GetColliderCenter() => Object.LocalPosition.XY + collider.Offset;

    public Vector2 GetColliderSize() => collider.Size;

    public Vector2 GetColliderOffset() => collider.Offset;

    public void SetColliderSizeAndOffset(Vector2 size, Vector2 offset)
    {
        collider.Size = size;
        collider.Offset = offset;
    }

    public Rect GetBlockColliderBounds() => blockCollider.Bounds;

    public Rect GetBlockColliderBoundsByTransform() => Engine.Rect.Around(GetBlockColliderCenter(), blockCollider.Bounds.Size);

    public Vector2 GetBlockColliderCenter() => Object.LocalPosition.XY + blockCollider.Offset;

    public Vector2 GetBlockColliderSize() => blockCollider.Size;

    [Unused]
    public Vector2 GetBlockColliderOffset() => blockCollider.Offset;

    public void SetBlockColliderSizeAndOffset(Vector2 size, Vector2 offset)
    {
        blockCollider.Size = size;
        blockCollider.Offset = offset;
    }

    public bool GetBlockColliderActive() => blockCollider.Object.ActiveSelf;

    public void SetActiveBlockCollider(bool active) => blockCollider.SetActive(active);

    /// <summary>Works out again whether the unit stands in the local player's way.</summary>
    public void SetBlockCollider()
    {
        SetActiveBlockCollider(unit?.CanCollideUnit(forceUpdate: true) == true);
        if (unit is { IsPersonInSight: true })
            blockCollider.Size = PersonBlockSize;
    }

    /// <summary>Lets the unit meet the map, with a solid box as large as the one that is hit.</summary>
    public void FitFeet()
    {
        feet.Size = collider.Size;
        feet.Offset = collider.Offset;
        feet.SetActive(true);
    }

    // Each thing is met by one box alone, or it would be entered twice. Whether units block is asked, not left to the body.
    void SortIntoLayers()
    {
        Object.SetLayerDeep(Scene_Game.layerUnit);
        blockCollider.Object.Layer = Scene_Game.layerEnemy;
        feet.Object.Layer = FeetLayer;
        touchTrigger.Object.Layer = ReachLayer;
        var ground = Scene_Game.layerTerrain | Scene_Game.layerTerrainTrigger | Scene_Game.layerDropItem;
        Physics.Ignore(FeetLayer, LayerMask.All.Without(ground));
        Physics.Ignore(ReachLayer, LayerMask.All.Without(Scene_Game.layerUnit));
        Physics.Ignore(Scene_Game.layerUnit, ground | Scene_Game.layerUnit | Scene_Game.layerEnemy);
    }
}
