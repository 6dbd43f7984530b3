using System.Runtime.InteropServices;

namespace Orvane.Engine;

// From placed letters to quads. They are kept, in pixels from the box's corner, for as long as the text and its scale stay.
public sealed partial class TextBlock
{
    /// <summary>
    /// From the baseline to the middle of a capital, as a share of the size: that middle is the middle of the line.
    /// </summary>
    const float HalfCapital = 0.355f;

    /// <summary>Small letters are rasterised at so many places between two pixels, which keeps their spacing even.</summary>
    const int Subpixels = 4;
    const float LargestWithSubpixels = 32;

    /// <summary>Larger letters are stretched.</summary>
    const float LargestPixelSize = 256;

    readonly List<GlyphQuad> bodies = [], outlines = [];
    RasterScale rasterScale;
    (Atlas? Atlas, int Generation, float Scale) madeFor;

    /// <summary>Thins each letter by how high its middle stands above the bottom of the box.</summary>
    public Func<float, float>? OpacityByHeight { get; set; }

    /// <summary>Draws the text in the box. Tags take the place of the colour, but not of its opacity.</summary>
    public void Draw(Painter painter, Rect box, Color color)
    {
        Box = box.Size;
        float onScreen = painter.PixelScale;
        if (length == 0 || !(onScreen > 0) || color.A * painter.Opacity <= 0)
            return;

        float scale = Math.Min(rasterScale.Follow(onScreen), LargestPixelSize / Size);
        if (Arranged().stale == Stale.Picture || madeFor != (painter.Atlas, painter.Atlas.Generation, scale))
            MakeQuads(painter.Atlas, scale);

        var matrix = Matrix3x2.CreateScale(1 / scale) * Matrix3x2.CreateTranslation(box.Min) * painter.ToPixels;
        bool isPixelForPixel = matrix is { M12: 0, M21: 0 } && RasterScale.Exact(painter.ToPixels.M11) == scale
            && RasterScale.Exact(painter.ToPixels.M22) == scale;
        if (isPixelForPixel)
            matrix = Matrix3x2.CreateTranslation(Painter.NearestPixel(matrix.Translation));

        if (ShadowOffset != Vector2.Zero)
        {
            var offset = Vector2.CopySign(Vector2.Round(Vector2.Abs(ShadowOffset * scale) + new Vector2(0.25f)), ShadowOffset);
            var shifted = Matrix3x2.CreateTranslation(offset) * matrix;
            Paint(painter, OutlineWidth > 0 ? outlines : bodies, shifted, Faded(ShadowColor, color.A), followsTags: false);
        }

        Paint(painter, outlines, matrix, Faded(OutlineColor, color.A), followsTags: false);
        Paint(painter, bodies, matrix, color, followsTags: true);
    }

    void Paint(Painter painter, List<GlyphQuad> quads, in Matrix3x2 matrix, Color color, bool followsTags)
    {
        uint plain = painter.Pack(color);
        foreach (ref readonly var quad in CollectionsMarshal.AsSpan(quads))
        {
            if (quad.Letter >= ShownCharacters)
                return;

            var shade = quad.Color is not { } own ? color : followsTags ? Faded(own, color.A) : Faded(color, own.A);
            uint packed = OpacityByHeight is { } opacity
                ? painter.Pack(Faded(shade, opacity(quad.Slot.Bounds.Center.Y / madeFor.Scale)))
                : quad.Color == null ? plain : painter.Pack(shade);
            painter.Atlas.MarkUsed(quad.Slot.Page);
            painter.AddQuad(quad.Slot.Page, quad.Slot.Bounds, quad.Slot.UV, packed, matrix);
        }
    }

    static Color Faded(Color color, float opacity) => color with { A = color.A * opacity };

    void MakeQuads(Atlas atlas, float scale)
    {
        bodies.Clear();
        outlines.Clear();
        bodies.EnsureCapacity(RoomFor(letters.Count));
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines))
        {
            float baseline = MathF.Round((line.Corner.Y + line.Size * (LineHeight / 2 - HalfCapital)) * scale);
            var pen = new Vector2(MathF.Round(line.Corner.X * scale), baseline);
            for (int i = line.Start; i < line.End; i++)
                AddLetter(atlas, Letters[i], i, ref pen, scale);
            if (line.Dots is { } dots)
                AddLetter(atlas, dots, line.End, ref pen, scale);
        }

        madeFor = (atlas, atlas.Generation, scale);
        stale = Stale.Nothing;
    }

    void AddLetter(Atlas atlas, in Letter letter, int number, ref Vector2 pen, float scale)
    {
        var glyph = letter.Glyph;
        float size = letter.Size * shrink * scale;
        if (!glyph.IsBlank)
        {
            var color = glyph.HasOwnColors ? Color.White with { A = letter.Color?.A ?? 1 } : letter.Color;
            bodies.Add(new GlyphQuad(Place(atlas, glyph, pen, size, outline: 0), number, color));
            if (OutlineWidth > 0)
                outlines.Add(new GlyphQuad(Place(atlas, glyph, pen, size, OutlineWidth * scale), number, color));
        }

        pen.X += glyph.Advance * size;
    }

    static AtlasSlot Place(Atlas atlas, Glyph glyph, Vector2 pen, float size, float outline)
    {
        int steps = size <= LargestWithSubpixels ? Subpixels : 1;
        float x = MathF.Round(pen.X * steps) / steps, shift = x - MathF.Floor(x);
        var key = new AtlasKey(glyph, Coarse(size), Coarse(outline), Variant: (int)(shift * Subpixels));
        if (!atlas.TryGet(key, out var slot))
            slot = glyph.Rasterise(atlas, key, key.Size, key.Stroke, shift);
        return slot with { Bounds = slot.Bounds.Move(new Vector2(x - shift, pen.Y)) };

        static float Coarse(float pixels) => MathF.Ceiling(pixels * Subpixels - 0.01f) / Subpixels;
    }

    readonly record struct GlyphQuad(AtlasSlot Slot, int Letter, Color? Color);
}
