namespace Orvane.Engine;

/// <summary>A circle around the offset. It stays round: the larger of the object's two scales counts.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set => Reshape(ref field, value); } = 0.5f;

    internal override Convex Piece(int index)
    {
        var scale = Vector2.Abs(Object.Scale);
        return Convex.Circle(Object.ToWorld(Offset), Radius * Math.Max(scale.X, scale.Y));
    }
}
