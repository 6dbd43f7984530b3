namespace Orvane.Engine;

/// <summary>
/// An area that queries find, on its object's layer. A solid one stops bodies; a trigger reports those who come and go.
/// </summary>
public abstract class Collider : Component
{
    PhysicsWorld? world;

    public Vector2 Offset { get; set => Reshape(ref field, value); }

    public bool IsTrigger { get; set; }

    /// <summary>The body on this object or above it, which carries the collider along.</summary>
    public Body? Body { get; private set; }

    /// <summary>In the world.</summary>
    public Rect Bounds
    {
        get
        {
            var bounds = Pieces > 0 ? Piece(0).Bounds : new Rect(Object.ToWorld(Offset), default);
            for (int i = 1; i < Pieces; i++)
                bounds = bounds.Union(Piece(i).Bounds);
            return bounds;
        }
    }

    /// <summary>Counts up at each activation, so that one that was off for a moment enters again.</summary>
    internal int Life { get; private set; }

    internal ColliderGrid.Entry Entry;

    internal virtual int Pieces => 1;

    public bool Contains(Vector2 worldPoint) => Overlaps(new Convex(worldPoint, default, default));

    /// <summary>One of the convex forms that it is made of, in the world.</summary>
    internal abstract Convex Piece(int index);

    internal bool Overlaps(in Convex form)
    {
        for (int i = 0; i < Pieces; i++)
        {
            if (form.Overlaps(Piece(i)))
                return true;
        }

        return false;
    }

    internal bool Overlaps(Collider other)
    {
        for (int i = 0; i < Pieces; i++)
        {
            if (other.Overlaps(Piece(i)))
                return true;
        }

        return false;
    }

    internal void FindBody()
    {
        Body?.Colliders.Remove(this);
        Body = IsActive ? Object.GetInParents<Body>() : null;
        Body?.Colliders.Add(this);
    }

    private protected void Reshape<T>(ref T part, T value)
    {
        part = value;
        Moved();
    }

    protected override void OnCreated()
    {
        world = Stage.Local<PhysicsWorld>();
        Object.PlacementChanged += Moved;
    }

    protected override void OnActivate()
    {
        Life++;
        FindBody();
        Moved();
    }

    protected override void OnDeactivate()
    {
        FindBody();
        Moved();
    }

    protected override void OnParentChanged() => FindBody();

    protected override void OnDestroyed() => Object.PlacementChanged -= Moved;

    void Moved() => world?.Grid.Touch(this);
}
