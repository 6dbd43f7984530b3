namespace Orvane.Engine;

/// <summary>Where a sprite lies in the atlas; without a page it is all clear.</summary>
/// <param name="Share">What is left of it without its clear margin, from 0 to 1 of its area.</param>
readonly record struct PackedSprite(AtlasPage? Page, Rect UV, Rect Share);

/// <summary>
/// Copies of the small pixel-art sprites that have been drawn, trimmed and with their palettes swapped, on shared pages.
/// A crowd in layers from a hundred sheets is then one call, and the sheets themselves never go to the graphics card.
/// </summary>
sealed class SpriteAtlas(int pageWidth = 2048, int pageHeight = 1536)
{
    /// <summary>So that a view which truly needs more than a page is not packed again in every frame.</summary>
    public const int FewestPicturesBetweenStarts = 600;

    const int LargestSide = 256;

    /// <summary>As in <see cref="Sprite.UV"/>, in pixels.</summary>
    const float Inset = 0.01f;

    /// <summary>The same reach as the shader's.</summary>
    const float SameColor = 0.02f;

    readonly List<AtlasPage> pages = [];
    readonly Dictionary<Key, PackedSprite> packed = new(capacity: 8192);
    readonly uint[] scratch = new uint[LargestSide * LargestSide], lastRow = new uint[LargestSide];
    int pictures;

    /// <summary>
    /// Pictures that are smoothed, large, written to or cut between pixels are better drawn from where they are.
    /// </summary>
    public static bool Takes(Texture texture, Rect area) =>
        texture is { Smooth: false, Version: 0, IsDestroyed: false, HasPixels: true }
        && area is { X: >= 0, Y: >= 0, Width: <= LargestSide, Height: <= LargestSide }
        && area.Right <= texture.Width && area.Top <= texture.Height
        && area.Min == Vector2.Truncate(area.Min) && area.Size == Vector2.Truncate(area.Size);

    /// <summary>
    /// Starts over when the first page is nearly full, and so comes to hold only what is still seen. A second page would cost
    /// its memory, and a call for every change between the two.
    /// </summary>
    public void BeginPicture()
    {
        if (++pictures < FewestPicturesBetweenStarts || pages is [] or [{ IsNearlyFull: false }])
            return;
        pages[1..].ForEach(static page => page.Destroy());
        pages.RemoveRange(1, pages.Count - 1);
        pages[0].Empty();
        packed.Clear();
        pictures = 0;
    }

    /// <param name="palette">The material whose colour swaps are made in the copy.</param>
    public PackedSprite Get(Texture texture, Rect area, Material? palette)
    {
        var key = new Key(texture.Serial, (int)area.X, (int)area.Y, (int)area.Width, (int)area.Height, palette?.SwapsKey ?? 0);
        return packed.TryGetValue(key, out var known) ? known : packed[key] = Pack(texture, key, palette);
    }

    /// <summary>Holds until the next call.</summary>
    ReadOnlySpan<uint> Row(Texture texture, in Key key, int y)
    {
        var row = lastRow.AsSpan(0, key.Width);
        texture.Read((texture.Height - 1 - key.Y - y) * texture.Width + key.X, row);
        return row;
    }

    Rect Painted(Texture texture, in Key key)
    {
        const uint HighestClear = 0x00FFFFFF;
        Rect? painted = null;
        for (int y = 0; y < key.Height; y++)
        {
            var row = Row(texture, key, y);
            if (row.IndexOfAnyExceptInRange(0u, HighestClear) is not (>= 0 and var first))
                continue;
            var run = new Rect(first, y, row.LastIndexOfAnyExceptInRange(0u, HighestClear) + 1 - first, 1);
            painted = painted?.Union(run) ?? run;
        }
        return painted ?? default;
    }

    static void Swap(Span<uint> pixels, Material palette)
    {
        foreach (ref uint pixel in pixels)
        {
            var color = Color.FromPacked(pixel).ToVector();
            for (int i = 0; i < palette.SwapsFrom.Length; i++)
            {
                if (Vector3.Distance(color.AsVector3(), palette.SwapsFrom[i].AsVector3()) >= SameColor)
                    continue;
                pixel = Color.FromVector(palette.SwapsTo[i] with { W = palette.SwapsTo[i].W * color.W }).Packed;
                break;
            }
        }
    }

    PackedSprite Pack(Texture texture, in Key key, Material? palette)
    {
        var painted = Painted(texture, key);
        if (painted.IsEmpty)
            return default;

        int width = (int)painted.Width;
        int height = (int)painted.Height;
        for (int y = 0; y < height; y++)
        {
            var row = scratch.AsSpan(y * width, width);
            Row(texture, key, (int)painted.Top - 1 - y).Slice((int)painted.X, width).CopyTo(row);
            if (key.Swaps != 0)
                Swap(row, palette!);
            GpuPixels.ToGpuFormat(row, width, row);
        }

        Rect? uv;
        while ((uv = pages.LastOrDefault()?.TryAdd(scratch, width, height)) == null)
            pages.Add(new AtlasPage(pageWidth, pageHeight) { Smooth = false });
        var size = new Vector2(key.Width, key.Height);
        return new PackedSprite(
            pages[^1], uv.Value.Grow(-new Vector2(Inset) / pages[^1].Size), new Rect(painted.Min / size, painted.Size / size));
    }

    readonly record struct Key(int Texture, int X, int Y, int Width, int Height, long Swaps);
}
