using System.Buffers;

namespace Orvane.Engine;

/// <summary>One texture of the atlas, filled from below. Its pixels live on the graphics card alone.</summary>
sealed class AtlasPage : Texture
{
    /// <summary>The rows that the white patch and the gaps take from the largest picture.</summary>
    public const int Reserved = WhiteSide + Gap * 4;

    /// <summary>Clear pixels around each picture, so that smoothing never reaches the next.</summary>
    const int Gap = 1;
    const int WhiteSide = 2;

    Skyline skyline = null!;

    public AtlasPage(int width, int height) : base(new Vector2(width, height))
    {
        Smooth = true;
        Empty();
    }

    /// <summary>A white point that every page has, so that plain fills never need another texture.</summary>
    public Rect White { get; private set; }

    public long LastUsed { get; set; }

    /// <summary>Less than a sixteenth is left.</summary>
    public bool IsNearlyFull => skyline.Top > Height - Height / 16;

    /// <summary>What the graphics card has yet to be given. The pixels are rented: whoever takes a patch returns them.</summary>
    public Queue<Patch> Patches { get; } = [];

    public void Empty()
    {
        skyline = new Skyline(Width, Height);
        Patches.Clear();
        var white = TryAdd([uint.MaxValue, uint.MaxValue, uint.MaxValue, uint.MaxValue], WhiteSide, WhiteSide)!.Value;
        White = new Rect(white.Center, Vector2.Zero);
    }

    /// <param name="pixels">Premultiplied, top row first.</param>
    /// <returns>The texture coordinates, or null when there is no room.</returns>
    public Rect? TryAdd(ReadOnlySpan<uint> pixels, int width, int height)
    {
        int outerWidth = width + Gap * 2, outerHeight = height + Gap * 2;
        if (skyline.Place(outerWidth, outerHeight) is not var (x, y))
            return null;

        var patch = new Patch(x, y, outerWidth, outerHeight, ArrayPool<uint>.Shared.Rent(outerWidth * outerHeight));
        Array.Clear(patch.Pixels);
        for (int row = 0; row < height; row++)
            pixels.Slice(row * width, width).CopyTo(patch.Pixels.AsSpan((height - 1 - row + Gap) * outerWidth + Gap));
        Patches.Enqueue(patch);
        return new Rect(new Vector2(patch.X + Gap, patch.Y + Gap) / Size, new Vector2(width, height) / Size);
    }

    /// <summary>Premultiplied pixels, bottom row first, and their place from the page's lower left.</summary>
    public readonly record struct Patch(int X, int Y, int Width, int Height, uint[] Pixels);
}
