using System.Drawing;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

// What is done with whole pictures.
sealed partial class Canvas
{
    /// <summary>The smallest rectangle round all that is not clear; empty for an empty picture.</summary>
    public Rectangle Extent
    {
        get
        {
            var extent = Rectangle.Empty;
            for (int row = 0; row < Height; row++)
            {
                var pixels = Pixels.AsSpan(row * Width, Width);
                int first = pixels.IndexOfAnyExcept(Clear);
                if (first < 0)
                    continue;
                var used = new Rectangle(Left + first, Top + row, pixels.LastIndexOfAnyExcept(Clear) - first + 1, 1);
                extent = extent.IsEmpty ? used : Rectangle.Union(extent, used);
            }
            return extent;
        }
    }

    /// <summary>Whether something reaches the rim, so that a part of it may be missing.</summary>
    public bool IsCutOff =>
        Extent is { IsEmpty: false } used && (used.Left == Left || used.Top == Top || used.Right == Right || used.Bottom == Bottom);

    /// <summary>Lays another picture on this one, its origin on (x, y).</summary>
    public Canvas Draw(Canvas picture, int x = 0, int y = 0)
    {
        for (int j = picture.Top, i = 0; j < picture.Bottom; j++)
        {
            for (int k = picture.Left; k < picture.Right; k++, i++)
            {
                if (picture.Pixels[i] != Clear)
                    this[x + k, y + j] = Over(picture.Pixels[i], this[x + k, y + j]);
            }
        }
        return this;
    }

    /// <summary>Lays another picture on this one, its upper left corner on (x, y).</summary>
    public Canvas Paste(Canvas picture, int x, int y) => Draw(picture, x - picture.Left, y - picture.Top);

    /// <summary>A piece of the picture, with the origin where it was.</summary>
    public Canvas Cropped(Rectangle area) => Made(new(area.Width, area.Height, -area.X, -area.Y), (x, y) => this[x, y]);

    /// <summary>What is painted, in the middle of a square.</summary>
    public Canvas Framed(int size)
    {
        var extent = Extent;
        return Centred(size, size).Paste(Cropped(extent), -(extent.Width + 1) / 2, -(extent.Height + 1) / 2);
    }

    public Canvas Mirrored() => Made(new(Width, Height, Right, -Top), (x, y) => this[-1 - x, y]);

    /// <summary>A quarter turn against the clock about the origin, then moved.</summary>
    public Canvas Toppled(int dx, int dy) => Made(new(Width, Height, -Left, -Top), (x, y) => this[dy - y - 1, x - dx]);

    public Canvas Enlarged(int times) =>
        Made(new(Width * times, Height * times, -Left * times, -Top * times),
            (x, y) => this[Noise.Div(x, times), Noise.Div(y, times)]);

    /// <summary>Smaller by a whole factor; every pixel takes the colour that most of its square has.</summary>
    public Canvas Reduced(int times)
    {
        uint[] square = new uint[times * times];
        return Made(new(Width / times, Height / times), (x, y) =>
        {
            for (int i = 0; i < square.Length; i++)
                square[i] = this[Left + x * times + i % times, Top + y * times + i / times];
            uint commonest = Clear;
            int most = 0;
            foreach (uint colour in square)
            {
                int count = square.AsSpan().Count(colour);
                if (count > most)
                {
                    commonest = colour;
                    most = count;
                }
            }
            return commonest;
        });
    }

    /// <summary>One ramp swapped for another, step by step: skin tones, hair and cloth colours. The line stays.</summary>
    public Canvas Dyed(Ramp from, Ramp to) =>
        Recoloured(colour => colour != Line && from.StepOf(colour) is >= 0 and var step ? to[step] : colour);

    public Canvas Recoloured(Func<uint, uint> change) =>
        Made(new(Width, Height, -Left, -Top), (x, y) => this[x, y] == Clear ? Clear : change(this[x, y]));

    static Canvas Made(Canvas canvas, Func<int, int, uint> colour)
    {
        for (int y = canvas.Top, i = 0; y < canvas.Bottom; y++)
        {
            for (int x = canvas.Left; x < canvas.Right; x++)
                canvas.Pixels[i++] = colour(x, y);
        }
        return canvas;
    }
}
