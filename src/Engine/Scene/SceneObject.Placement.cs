namespace Orvane.Engine;

// Where an object is: x and y in the plane with y up, z as a depth that only adds up, angles in degrees against the clock.
public sealed partial class SceneObject
{
    Vector3 localPosition;
    Vector2 localScale = Vector2.One;
    float localRotation, depth;
    Matrix3x2 toWorld;
    bool isStale = true;
    UIRect? rect;

    /// <summary>The rectangle of a UI object; asking for it makes the object one.</summary>
    public UIRect Rect => rect ??= new UIRect(this);

    public bool HasRect => rect != null;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            Place(value);
            rect?.FollowPosition();
        }
    }

    public float LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Moved();
        }
    }

    /// <summary>A negative scale mirrors.</summary>
    public Vector2 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Moved();
        }
    }

    public Vector3 Position
    {
        get => new(LocalToWorld.Translation, depth);
        set => LocalPosition = Parent == null ? value : new Vector3(Parent.ToLocal(value.XY), value.Z - Parent.Position.Z);
    }

    /// <summary>The place in the world without the depth; setting it keeps the depth.</summary>
    public Vector2 Position2D
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = new Vector3(Parent?.ToLocal(value) ?? value, localPosition.Z);
    }

    public float Rotation
    {
        get => localRotation + (Parent?.Rotation ?? 0);
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    /// <summary>The product of the scales from the root down.</summary>
    public Vector2 Scale
    {
        get => localScale * (Parent?.Scale ?? Vector2.One);
        set => LocalScale = Parent?.Scale is { X: not 0, Y: not 0 } above ? value / above : value;
    }

    public ref readonly Matrix3x2 LocalToWorld
    {
        get
        {
            if (isStale)
                Compose();
            return ref toWorld;
        }
    }

    /// <summary>Told once when this object or an ancestor moves, and again only after somebody has read where it is.</summary>
    internal event Action? PlacementChanged;

    public Vector2 ToWorld(Vector2 localPoint) => Vector2.Transform(localPoint, LocalToWorld);

    /// <summary>An object that is scaled to nothing has no inside, and gives its origin.</summary>
    public Vector2 ToLocal(Vector2 worldPoint) =>
        Matrix3x2.Invert(LocalToWorld, out var inverse) ? Vector2.Transform(worldPoint, inverse) : Vector2.Zero;

    internal void Place(Vector3 position)
    {
        if (position == localPosition)
            return;
        localPosition = position;
        Moved();
    }

    void Moved()
    {
        // Below a stale object everything is stale already.
        if (isStale)
            return;
        isStale = true;
        PlacementChanged?.Invoke();
        foreach (var child in children)
            child.Moved();
    }

    void Compose()
    {
        var (sin, cos) = localRotation == 0 ? (0, 1) : float.SinCosPi(localRotation / 180);
        toWorld = new Matrix3x2(
            cos * localScale.X, sin * localScale.X,
            -sin * localScale.Y, cos * localScale.Y,
            localPosition.X, localPosition.Y);
        depth = localPosition.Z;
        if (Parent != null)
        {
            toWorld *= Parent.LocalToWorld;
            depth += Parent.depth;
        }

        isStale = false;
    }
}
