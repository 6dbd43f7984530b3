namespace Orvane.Engine;

/// <summary>A picture in memory. Any thread may make one; the renderer uploads it when it is first drawn and after each change.</summary>
public sealed partial class Texture : IDestroyable
{
    /// <param name="pixels">Packed colours, not premultiplied, row by row from the top; none means all clear.</param>
    public Texture(int width, int height, uint[]? pixels = null)
    {
        (Width, Height, Pixels) = (width, height, pixels ?? new uint[width * height]);
        ArgumentOutOfRangeException.ThrowIfNotEqual(Pixels.Length, width * height);
    }

    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>Call <see cref="Changed"/> after writing here.</summary>
    public uint[] Pixels { get; }

    /// <summary>Blends neighbouring pixels when scaled; pixel art leaves it off.</summary>
    public bool Smooth { get; init; }

    public int Version { get; private set; }

    public bool IsDestroyed { get; private set; }

    public void Changed() => Version++;

    /// <summary>From now on it draws nothing, and the renderer frees its copy.</summary>
    public void Destroy() => IsDestroyed = true;
}
