using System.Text;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>
/// The form of one character in one font. Its measures are shares of the font size, so a layout holds at any scale.
/// </summary>
sealed class Glyph
{
    /// <summary>Glyphs are measured this large, where rounding to pixels plays no part.</summary>
    const float MeasuringSize = 256;
    const float ItalicSkew = -0.2f;

    static readonly uint[] ColorTables = [.. new[] { "CBDT", "COLR", "sbix" }.Select(tag => (uint)SKFourByteTag.Parse(tag))];

    readonly SKTypeface? typeface;
    readonly ushort id;
    readonly bool slant;

    Glyph(float advance)
    {
        Advance = advance;
        IsBlank = true;
    }

    Glyph(SKTypeface typeface, ushort id, bool slant)
    {
        this.typeface = typeface;
        this.id = id;
        this.slant = slant;
        using var font = FontAt(MeasuringSize);
        Advance = font.GetGlyphWidths([id], out var bounds)[0] / MeasuringSize;
        IsBlank = bounds[0].IsEmpty;
        HasOwnColors = typeface.GetTableTags().Intersect(ColorTables).Any();
    }

    public float Advance { get; }

    /// <summary>It takes room, or not even that, and leaves no ink.</summary>
    public bool IsBlank { get; }

    /// <summary>An emoji: it is not tinted.</summary>
    public bool HasOwnColors { get; }

    /// <summary>The box that stands for a character which no font has.</summary>
    public bool IsMissing => typeface != null && id == 0;

    public static Glyph Blank(float advance) => new(advance);

    public static Glyph Missing(SKTypeface typeface) => new(typeface, 0, slant: false);

    public static Glyph? From(SKTypeface typeface, Rune character, bool slant)
    {
        using var font = new SKFont(typeface);
        return font.GetGlyph(character.Value) is > 0 and var id ? new Glyph(typeface, id, slant) : null;
    }

    /// <summary>Paints the glyph into the atlas, with its pen <paramref name="shift"/> of a pixel to the right.</summary>
    public AtlasSlot Rasterise(Atlas atlas, AtlasKey key, float size, float outline, float shift)
    {
        using var font = FontAt(size);
        font.GetGlyphWidths([id], out var bounds);
        var ink = SKRect.Inflate(bounds[0], outline + 1, outline + 1);
        ink.Offset(shift, 0);

        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        return atlas.Add(key, SKRectI.Ceiling(ink, outwards: true), canvas =>
        {
            canvas.Translate(shift, 0);
            if (HasOwnColors && outline == 0)
                PaintPicture(canvas, font, paint);
            else
                PaintForm(canvas, font, paint, outline);
        });
    }

    void PaintPicture(SKCanvas canvas, SKFont font, SKPaint paint)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([id], font);
        using var blob = builder.Build();
        canvas.DrawText(blob, 0, 0, paint);
    }

    /// <summary>As a path: drawn as white text it would be thickened for a dark ground, and look bold in a dark colour.</summary>
    void PaintForm(SKCanvas canvas, SKFont font, SKPaint paint, float outline)
    {
        using var path = font.GetGlyphPath(id);
        if (path == null)
            return;

        canvas.DrawPath(path, paint);
        if (outline == 0)
            return;

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = outline * 2;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(path, paint);
    }

    SKFont FontAt(float size) => new(typeface, size, skewX: slant ? ItalicSkew : 0)
    {
        Edging = SKFontEdging.Antialias,
        Hinting = SKFontHinting.None,
        Subpixel = true,
        LinearMetrics = true,
    };
}
