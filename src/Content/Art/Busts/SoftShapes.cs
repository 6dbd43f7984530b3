using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>Shapes with soft outlines: hair, hats and clothes as large as on a bust.</summary>
static class SoftShapes
{
    /// <summary>Points of the outline to each point that is given.</summary>
    const int Smoothness = 12;

    /// <summary>A closed line through all points.</summary>
    public static Shape Blob(params float[] points) =>
        Solid(Shapes.Poly([.. Curve(points, isClosed: true).SelectMany(point => new[] { point.X, point.Y })]));

    /// <summary>A lock of hair, a feather, a fold: a line as thick as told at its root, its middle and its tip.</summary>
    public static Shape Lock(float root, float middle, float tip, params float[] points)
    {
        var line = Curve(points, isClosed: false);
        return Solid(Shapes.Many(line.Count, i =>
        {
            float along = i / (line.Count - 1f);
            return Shapes.Disc(line[i], along < 0.5f ? float.Lerp(root, middle, along * 2)
                : float.Lerp(middle, tip, along * 2 - 1));
        }));
    }

    /// <summary>The same on the other side of the face.</summary>
    public static Shape Flipped(this Shape shape) => shape.Mirrored.Moved(BustLayer.Width, 0);

    public static Shape Grown(this Shape shape) => shape | shape.Border;

    /// <summary>Asked once for each pixel, and quick from then on.</summary>
    public static Shape Solid(this Shape shape)
    {
        if (shape.Min.X > shape.Max.X)
            return Shapes.Nothing;
        int left = (int)MathF.Floor(shape.Min.X), top = (int)MathF.Floor(shape.Min.Y);
        int width = (int)MathF.Ceiling(shape.Max.X) - left, height = (int)MathF.Ceiling(shape.Max.Y) - top;
        bool[] covered = new bool[Math.Max(0, width * height)];
        for (int i = 0; i < covered.Length; i++)
            covered[i] = shape.Contains(left + i % width + 0.5f, top + i / width + 0.5f);
        return new(new(left, top), new(left + width, top + height), (x, y) =>
        {
            int column = (int)MathF.Floor(x) - left, row = (int)MathF.Floor(y) - top;
            return (uint)column < width && (uint)row < height && covered[row * width + column];
        });
    }

    static List<Vector2> Curve(float[] points, bool isClosed)
    {
        int count = points.Length / 2;
        Vector2 At(int index)
        {
            int i = isClosed ? (index + count) % count : Math.Clamp(index, 0, count - 1);
            return new(points[i * 2], points[i * 2 + 1]);
        }

        List<Vector2> line = [];
        for (int i = 0; i < (isClosed ? count : count - 1); i++)
        {
            Vector2 a = At(i - 1), b = At(i), c = At(i + 1), d = At(i + 2);
            for (int step = 0; step < Smoothness; step++)
            {
                float t = step / (float)Smoothness;
                var bend = (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t;
                line.Add(0.5f * (2 * b + (c - a) * t + bend));
            }
        }
        if (!isClosed)
            line.Add(At(count - 1));
        return line;
    }
}
