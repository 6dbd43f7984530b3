using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>A picture of palette colours and the few strokes everything is painted with. Pixels count from its origin.</summary>
sealed partial class Canvas(int width, int height, int originX = 0, int originY = 0)
{
    const float Lit = 0.26f, Shaded = 0.7f, Never = 2;

    public int Width => width;

    public int Height => height;

    public int Left => -originX;

    public int Top => -originY;

    public int Right => width - originX;

    public int Bottom => height - originY;

    /// <summary>Row by row from the top, as 0xAARRGGBB.</summary>
    public uint[] Pixels { get; } = new uint[width * height];

    /// <summary>
    /// Pixels to one unit of a shape: the same drawing comes out smaller or larger, with lines as fine as ever.
    /// </summary>
    public float Zoom { get; init; } = 1;

    /// <summary>-1 while light falls from the upper left, as it should; 1 for a picture that will be mirrored.</summary>
    public int LightSide { get; init; } = -1;

    public Shape All => Shapes.Rect(Left / Zoom, Top / Zoom, width / Zoom, height / Zoom);

    /// <summary>Everything painted so far, shadows aside.</summary>
    public Shape Painted => All.Where((x, y) => IsOpaque(this[Pixel(x), Pixel(y)]));

    public uint this[int x, int y]
    {
        get => Holds(x, y) ? Pixels[(y + originY) * width + x + originX] : Clear;
        set
        {
            if (Holds(x, y))
                Pixels[(y + originY) * width + x + originX] = value;
        }
    }

    /// <summary>A canvas for something that stands: the origin is its foot, a little above the lower edge.</summary>
    public static Canvas Standing(int width, int height, int below = 8) => new(width, height, width / 2, height - below);

    public static Canvas Centred(int width, int height) => new(width, height, width / 2, height / 2);

    public static Canvas Centred(int width, int height, Action<Canvas> paint)
    {
        var canvas = Centred(width, height);
        paint(canvas);
        return canvas;
    }

    /// <summary>The usual stroke: a line round the shape, then its body in the light (see <see cref="Form"/>).</summary>
    public void Part(Shape shape, Ramp ramp, int step, float lit = Lit, float shaded = Shaded, float deep = Never)
    {
        var mask = new Mask(shape, this);
        Edge(mask, Line, ramp[0]);
        Model(mask, ramp, step, lit, shaded, deep);
    }

    /// <summary>A part with flat faces: only its rims catch light and shade.</summary>
    public void Slab(Shape shape, Ramp ramp, int step)
    {
        var mask = new Mask(shape, this);
        Edge(mask, Line, ramp[0]);
        Paint(mask, (x, y) => ramp[!mask[x, y + 1] || !mask[x - LightSide, y] ? step - 1
            : !mask[x, y - 1] || !mask[x + LightSide, y] ? step + 1 : step]);
    }

    /// <summary>
    /// Paints a shape as a body in the light. Along the light's way through it, from 0 to 1, pixels before
    /// <paramref name="lit"/> are a step lighter, from <paramref name="shaded"/> one darker, from <paramref name="deep"/> two.
    /// </summary>
    public void Form(Shape shape, Ramp ramp, int step, float lit = Lit, float shaded = Shaded, float deep = Never) =>
        Model(new Mask(shape, this), ramp, step, lit, shaded, deep);

    /// <summary>A line of one pixel round a shape, in the second colour where it runs over something painted before.</summary>
    public void Edge(Shape shape, uint outer, uint inner) => Edge(new Mask(shape, this), outer, inner);

    public void Fill(Shape shape, uint colour) => Paint(shape, (_, _) => colour);

    /// <summary>Lays a see-through colour over what is there.</summary>
    public void Glaze(Shape shape, uint colour) => Paint(shape, (x, y) => Over(colour, this[x, y]));

    public void Paint(Shape shape, Func<int, int, uint> colour) => Paint(new Mask(shape, this), colour);

    /// <summary>A flat oval of shadow on the ground.</summary>
    public void Shadow(float x, float y, float rx, float ry) => Fill(Shapes.Oval(x, y, rx, ry) - Painted, Shade);

    public void Dot(float x, float y, uint colour) => this[Pixel(x), Pixel(y)] = colour;

    public void Row(float x, float y, int length, uint colour)
    {
        for (int i = 0; i < length; i++)
            Dot(x + i, y, colour);
    }

    public void Column(float x, float y, int length, uint colour)
    {
        for (int i = 0; i < length; i++)
            Dot(x, y + i, colour);
    }

    /// <summary>Pixels set by hand: a digit picks that step of the ramp, any other sign leaves the pixel alone.</summary>
    public void Grid(float x, float y, Ramp ramp, params string[] rows)
    {
        for (int j = 0; j < rows.Length; j++)
        {
            for (int i = 0; i < rows[j].Length; i++)
            {
                if (char.IsDigit(rows[j][i]))
                    Dot(x + i, y + j, ramp[rows[j][i] - '0']);
            }
        }
    }

    bool Holds(int x, int y) => (uint)(x + originX) < width && (uint)(y + originY) < height;

    int Pixel(float coordinate) => (int)MathF.Floor(coordinate * Zoom);

    void Paint(Mask mask, Func<int, int, uint> colour)
    {
        for (int y = mask.Top; y < mask.Bottom; y++)
        {
            for (int x = mask.Left; x < mask.Right; x++)
            {
                if (mask[x, y])
                    this[x, y] = colour(x, y);
            }
        }
    }

    void Edge(Mask mask, uint outer, uint inner)
    {
        for (int y = mask.Top - 1; y <= mask.Bottom; y++)
        {
            for (int x = mask.Left - 1; x <= mask.Right; x++)
            {
                if (mask.Touches(x, y))
                    this[x, y] = IsOpaque(this[x, y]) && this[x, y] != outer ? inner : outer;
            }
        }
    }

    void Model(Mask mask, Ramp ramp, int step, float lit, float shaded, float deep) => Paint(mask, (x, y) =>
    {
        int toLight = mask.WayOut(x, y, LightSide, -1);
        float along = toLight / (float)(toLight + mask.WayOut(x, y, -LightSide, 1));
        return ramp[along < lit ? step + 1 : along >= deep ? step - 2 : along >= shaded ? step - 1 : step];
    });
}
