namespace Orvane;

// The body and the boxes. "By transform" asks nothing of the physics, and so holds for a hidden unit too.
public sealed partial class UnitStarter
{
    static readonly Vector2 PersonBlockSize = new(24);

    readonly BoxCollider blockCollider = null!, touchTrigger = null!;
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

    public void SetColliderSizeAndOffset(Vector2 size, Vector2 offset) => (collider.Size, collider.Offset) = (size, offset);

    public Rect GetBlockColliderBounds() => blockCollider.Bounds;

    public Rect GetBlockColliderBoundsByTransform() => Engine.Rect.Around(GetBlockColliderCenter(), blockCollider.Bounds.Size);

    public Vector2 GetBlockColliderCenter() => Object.LocalPosition.XY + blockCollider.Offset;

    public Vector2 GetBlockColliderSize() => blockCollider.Size;

    public Vector2 GetBlockColliderOffset() => blockCollider.Offset;

    public void SetBlockColliderSizeAndOffset(Vector2 size, Vector2 offset) =>
        (blockCollider.Size, blockCollider.Offset) = (size, offset);

    public bool GetBlockColliderActive() => blockCollider.Object.ActiveSelf;

    public void SetActiveBlockCollider(bool active) => blockCollider.SetActive(active);

    /// <summary>Works out anew whether the unit stands in the local player's way.</summary>
    public void SetBlockCollider()
    {
        SetActiveBlockCollider(unit?.CanCollideUnit(forceUpdate: true) == true);
        if (unit is { IsPersonInSight: true })
            blockCollider.Size = PersonBlockSize;
    }
}
