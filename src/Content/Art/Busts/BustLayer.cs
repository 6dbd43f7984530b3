namespace Orvane.Content.Art;

/// <summary>One frame of a bust's sheet. Its materials are those of the small figure, and so are their dyes.</summary>
sealed class BustLayer(Dyes dyes)
{
    public const int Width = BustSheets.Width;

    /// <summary>Room for hats above the first row that painters count from.</summary>
    const int Above = 4;

    /// <summary>A shape is painted a little past the picture's edges.</summary>
    const int Margin = 3;

    const int Dark = 1, Plain = 2, Light = 3;

    public Canvas Canvas { get; } = new(BustSheets.Width, BustSheets.Height, 0, Above);

    public void Fill(Shape shape, Ramp ramp, int step) => Canvas.Fill(shape, Of(ramp)[step]);

    public void Cut(Shape shape) => Canvas.Fill(shape, Palette.Clear);

    /// <summary>Pixels set by hand: a digit picks that step of the ramp, any other sign leaves the pixel alone.</summary>
    public void Grid(float x, float y, Ramp ramp, params string[] rows) => Canvas.Grid(x, y, Of(ramp), rows);

    /// <summary>A line that shows only where something lies below it.</summary>
    public void Edge(Shape shape, Ramp ramp, int step)
    {
        uint line = Of(ramp)[step];
        Canvas.Paint(shape, (x, y) => Palette.IsOpaque(Canvas[x, y]) ? line : Palette.Faded(line, 0.5f));
    }

    public void Paint(params IEnumerable<BustPart> parts)
    {
        foreach (var part in parts)
            Paint(part);
    }

    /// <summary>Lays another layer on this one; its lines stay what they are.</summary>
    public void Lay(BustLayer other)
    {
        for (int i = 0; i < Canvas.Pixels.Length; i++)
        {
            uint pixel = other.Canvas.Pixels[i];
            if (pixel != Palette.Clear)
                Canvas.Pixels[i] = Palette.IsOpaque(Canvas.Pixels[i]) ? Palette.Opaque | pixel : pixel;
        }
    }

    /// <summary>Moves the colours of a ramp along it where they lie in the shape: strands and bands of light in hair.</summary>
    public void Shift(Shape shape, Ramp ramp, int by)
    {
        var dyed = Of(ramp);
        Canvas.Paint(shape, (x, y) =>
            dyed.StepOf(Canvas[x, y]) is >= 2 and var step ? dyed[Math.Max(1, step + by)] : Canvas[x, y]);
    }

    Ramp Of(Ramp ramp) => Palette.OnBusts(dyes.Of(ramp));

    void Paint(BustPart part)
    {
        var (shape, ramp) = (part.Shape.Solid(), Of(part.Ramp));
        if (part.Line >= 0)
            Edge(shape.Border, part.Ramp, part.Line);

        int[,] tones = Model(shape, part);
        for (int pass = 0; pass < 3; pass++)
            Calm(tones);
        Canvas.Paint(shape, (x, y) => ramp[part.Step - Plain + tones[x + Margin, y + Above + Margin]]);
    }

    /// <summary>The shape reaches past the picture's edges, so that light does not end there.</summary>
    int[,] Model(Shape shape, BustPart part)
    {
        int WayOut(int x, int y, int step)
        {
            int steps = 1;
            while (shape.Contains(x + step * steps + 0.5f, y + step * steps + 0.5f))
                steps++;
            return steps;
        }

        int[,] tones = new int[Canvas.Width + 2 * Margin, Canvas.Height + 2 * Margin];
        for (int y = Canvas.Top - Margin; y < Canvas.Bottom + Margin; y++)
        {
            for (int x = -Margin; x < Width + Margin; x++)
            {
                if (!shape.Contains(x + 0.5f, y + 0.5f))
                    continue;
                int toLight = WayOut(x, y, -1);
                float along = toLight / (float)(toLight + WayOut(x, y, 1));
                tones[x + Margin, y + Above + Margin] = along < part.Lit ? Light : along >= part.Shaded ? Dark : Plain;
            }
        }
        return tones;
    }

    /// <summary>A pixel that stands alone in its row or column joins its neighbours.</summary>
    static void Calm(int[,] tones)
    {
        for (int y = 1; y < tones.GetLength(1) - 1; y++)
        {
            for (int x = 1; x < tones.GetLength(0) - 1; x++)
            {
                if (tones[x, y] == 0)
                    continue;
                if (tones[x - 1, y] is > 0 and var beside && beside == tones[x + 1, y])
                    tones[x, y] = beside;
                else if (tones[x, y - 1] is > 0 and var above && above == tones[x, y + 1])
                    tones[x, y] = above;
            }
        }
    }
}
