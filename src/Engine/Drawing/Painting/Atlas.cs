using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>Names a picture in the atlas: what was painted, and the measures in pixels at which it was.</summary>
readonly record struct AtlasKey(object? Source, float Size, float Stroke = 0, float Blur = 0, int Variant = 0);

/// <summary>Where a picture lies in the atlas, and the pixels that it covers around its origin, y up.</summary>
readonly record struct AtlasSlot(AtlasPage Page, Rect UV, Rect Bounds);

/// <summary>
/// Glyphs and shapes, rasterised when first asked for, on shared pages so that a whole screen is drawn in few calls.
/// When the pages are full, the one that has gone unused for longest is emptied. A few large pages are better than many small
/// ones: whatever lies on two of them is drawn in turns, a call for each.
/// </summary>
sealed class Atlas(int pageWidth = 1024, int pageHeight = 1536, int maxPages = 3)
{
    readonly List<AtlasPage> pages = [new AtlasPage(pageWidth, pageHeight)];
    readonly Dictionary<AtlasKey, AtlasSlot> slots = [];
    long picture;

    /// <summary>Changes when a page is emptied: slots that were kept from before are then worthless.</summary>
    public int Generation { get; private set; }

    /// <summary>No picture may be wider or higher.</summary>
    public int LargestSide => Math.Min(pageWidth, pageHeight) - AtlasPage.Reserved;

    public IReadOnlyList<AtlasPage> Pages => pages;

    /// <summary>What was painted before has been drawn, and its pages may be emptied.</summary>
    public void BeginPicture() => picture++;

    public void MarkUsed(AtlasPage page) => page.LastUsed = picture;

    public bool TryGet(in AtlasKey key, out AtlasSlot slot)
    {
        if (!slots.TryGetValue(key, out slot))
            return false;
        MarkUsed(slot.Page);
        return true;
    }

    /// <param name="bounds">The pixels to keep of what is painted, y down.</param>
    public AtlasSlot Add(in AtlasKey key, SKRectI bounds, Action<SKCanvas> paint)
    {
        int width = Math.Clamp(bounds.Width, 1, LargestSide), height = Math.Clamp(bounds.Height, 1, LargestSide);
        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(-bounds.Left, -bounds.Top);
            paint(canvas);
        }

        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var (page, uv) = Place(pixels, width, height);
        MarkUsed(page);
        return slots[key] = new AtlasSlot(page, uv, new Rect(bounds.Left, -bounds.Top - height, width, height));
    }

    (AtlasPage, Rect) Place(ReadOnlySpan<uint> pixels, int width, int height)
    {
        foreach (var page in pages)
        {
            if (page.TryAdd(pixels, width, height) is { } uv)
                return (page, uv);
        }

        var free = FreePage();
        return (free, free.TryAdd(pixels, width, height)!.Value);
    }

    AtlasPage FreePage()
    {
        // What the picture under way has used must stay, even if that takes more pages than we like.
        var oldest = pages.MinBy(page => page.LastUsed)!;
        if (pages.Count < maxPages || oldest.LastUsed == picture)
        {
            pages.Add(new AtlasPage(pageWidth, pageHeight));
            return pages[^1];
        }

        foreach (var (key, slot) in slots)
        {
            if (slot.Page == oldest)
                slots.Remove(key);
        }

        oldest.Empty();
        Generation++;
        return oldest;
    }
}
