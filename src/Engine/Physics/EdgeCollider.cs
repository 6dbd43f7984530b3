namespace Orvane.Engine;

/// <summary>A line through points. It has no inside, even when it is closed.</summary>
public sealed class EdgeCollider : Collider
{
    public Vector2[] Points { get; set => Reshape(ref field, value); } = [];

    internal override int Pieces => Math.Max(Points.Length - 1, 0);

    internal override Convex Piece(int index) =>
        Convex.Line(Object.ToWorld(Offset + Points[index]), Object.ToWorld(Offset + Points[index + 1]));
}
