namespace Orvane.Engine;

/// <summary>
/// Moves its object at a velocity in every fixed step, and lets the colliders on and below it enter triggers.
/// Its own solid colliders, taken as upright boxes, slide along the solid ones that they meet. Nothing is pushed.
/// </summary>
public sealed class Body : Component
{
    /// <summary>Units a second. An obstacle holds the body back and leaves this as it is.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Nothing stops it.</summary>
    public bool IsKinematic { get; set; }

    internal List<Collider> Colliders { get; } = [];

    protected override void OnCreated()
    {
        Stage.Local<PhysicsWorld>().Bodies.Add(this);
        foreach (var collider in Object.GetAllInChildren<Collider>())
            collider.FindBody();
    }

    protected override void OnDestroyed() => Stage.Local<PhysicsWorld>().Bodies.Remove(this);
}
