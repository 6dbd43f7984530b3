namespace Orvane.Engine;

/// <summary>A rectangle around the offset, which turns and scales with its object.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set => Reshape(ref field, value); } = Vector2.One;

    internal override Convex Piece(int index)
    {
        ref readonly var matrix = ref Object.LocalToWorld;
        return new Convex(Object.ToWorld(Offset), new Vector2(matrix.M11, matrix.M12) * Size.X / 2,
            new Vector2(matrix.M21, matrix.M22) * Size.Y / 2);
    }
}
