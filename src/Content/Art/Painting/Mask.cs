namespace Orvane.Content.Art;

/// <summary>A shape turned into whole pixels, so that painting may look at neighbours cheaply.</summary>
sealed class Mask
{
    readonly bool[] covered;
    readonly int width;

    /// <summary>Reaches a little beyond the canvas, so that a shape which leaves it gets no line along the cut.</summary>
    public Mask(Shape shape, Canvas canvas)
    {
        const int Margin = 2;
        float zoom = canvas.Zoom;
        Left = (int)Math.Clamp(MathF.Floor(shape.Min.X * zoom), canvas.Left - Margin, canvas.Right + Margin);
        Top = (int)Math.Clamp(MathF.Floor(shape.Min.Y * zoom), canvas.Top - Margin, canvas.Bottom + Margin);
        Right = (int)Math.Clamp(MathF.Ceiling(shape.Max.X * zoom), Left, canvas.Right + Margin);
        Bottom = (int)Math.Clamp(MathF.Ceiling(shape.Max.Y * zoom), Top, canvas.Bottom + Margin);
        width = Right - Left;
        covered = new bool[width * (Bottom - Top)];
        for (int y = Top, i = 0; y < Bottom; y++)
        {
            for (int x = Left; x < Right; x++)
                covered[i++] = shape.Contains((x + 0.5f) / zoom, (y + 0.5f) / zoom);
        }
    }

    public int Left { get; }

    public int Top { get; }

    public int Right { get; }

    public int Bottom { get; }

    public bool this[int x, int y] => x >= Left && y >= Top && x < Right && y < Bottom && covered[(y - Top) * width + x - Left];

    public bool Touches(int x, int y) => !this[x, y] && (this[x - 1, y] || this[x + 1, y] || this[x, y - 1] || this[x, y + 1]);

    /// <summary>How many steps in one direction lead out of the shape.</summary>
    public int WayOut(int x, int y, int dx, int dy)
    {
        int steps = 1;
        while (this[x + dx * steps, y + dy * steps])
            steps++;
        return steps;
    }
}
