namespace Orvane.Engine;

/// <summary>Steps between points of the plane and points with a depth.</summary>
public static class Vectors
{
    extension(Vector3 vector)
    {
        public Vector2 XY => new(vector.X, vector.Y);
    }

    extension(Vector2 vector)
    {
        /// <summary>The direction alone; a vector that is too short to have one gives zero.</summary>
        public Vector2 Normalized => vector.Length() is > 1e-5f and var length ? vector / length : Vector2.Zero;

        public Vector3 WithZ(float depth = 0) => new(vector, depth);
    }
}
