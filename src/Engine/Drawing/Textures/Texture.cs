namespace Orvane.Engine;

/// <summary>
/// A picture in memory. Any thread may make one; the renderer uploads it when it is first drawn and after each change.
/// </summary>
public partial class Texture : IDestroyable
{
    static int lastSerial;

    /// <summary>The pixels as an array, or as <see cref="CompactPixels"/> until somebody asks for the array.</summary>
    object stored;

    /// <param name="pixels">Packed colours, not premultiplied, row by row from the top; none means all clear.</param>
    public Texture(int width, int height, uint[]? pixels = null)
    {
        Width = width;
        Height = height;
        stored = pixels ?? new uint[width * height];
        ArgumentOutOfRangeException.ThrowIfNotEqual(Pixels.Length, width * height);
    }

    /// <summary>A texture whose pixels are on the graphics card alone.</summary>
    private protected Texture(Vector2 size)
    {
        Width = (int)size.X;
        Height = (int)size.Y;
        stored = Array.Empty<uint>();
    }

    Texture(int width, int height, CompactPixels pixels)
    {
        Width = width;
        Height = height;
        stored = pixels;
    }

    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>Unpacks a decoded picture for good. Call <see cref="Changed"/> after writing here.</summary>
    public uint[] Pixels
    {
        get
        {
            if (stored is CompactPixels compact)
            {
                uint[] whole = new uint[Width * Height];
                compact.CopyTo(whole, 0);
                stored = whole;
            }
            return (uint[])stored;
        }
    }

    /// <summary>Blends neighbouring pixels when scaled; pixel art leaves it off.</summary>
    public bool Smooth { get; set; }

    public int Version { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Names it without keeping it alive.</summary>
    internal int Serial { get; } = Interlocked.Increment(ref lastSerial);

    internal bool HasPixels => stored is not uint[] { Length: 0 };

    internal GlTexture? GpuCopy { get; set; }

    /// <summary>The pixel so far from the left and from the top.</summary>
    public Color this[int x, int y] => Color.FromPacked(Pixels[y * Width + x]);

    public void Changed() => Version++;

    /// <summary>
    /// Copies the whole of another texture to a place counted from the lower left; what lies outside is left out.
    /// </summary>
    public void Paste(Texture source, int x, int y)
    {
        int top = Height - y - source.Height;
        int left = Math.Max(x, 0), width = Math.Min(x + source.Width, Width) - left;
        for (int row = Math.Max(top, 0); width > 0 && row < Math.Min(top + source.Height, Height); row++)
            source.Pixels.AsSpan((row - top) * source.Width + left - x, width).CopyTo(Pixels.AsSpan(row * Width + left));
        Changed();
    }

    /// <summary>From now on it draws nothing, and the renderer frees its copy.</summary>
    public void Destroy() => IsDestroyed = true;

    /// <summary>For a picture that is kept but not seen for a while. When it is drawn again, the renderer makes a new copy.</summary>
    public void ReleaseGpuCopy() => GpuCopy = null;

    /// <summary>Copies the pixels from an index on, and leaves a compact picture compact.</summary>
    internal void Read(int start, Span<uint> into)
    {
        if (stored is CompactPixels compact)
            compact.CopyTo(into, start);
        else
            Pixels.AsSpan(start, into.Length).CopyTo(into);
    }
}
