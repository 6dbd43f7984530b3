/*
 * Looks a character up in a cache and, on a miss, tries the face's own font, then the system's
 * fonts, and settles for the box of a missing character. ASCII sits in an array by its code, the
 * rest in a dictionary. The font file is opened by the first glyph that needs it, not when the
 * face is made.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Orvane.Engine;

/// <summary>One weight and slant of the family: finds the glyph of a character, once.</summary>
sealed class FontFace(FontWeight weight, bool italic)
{
    const int Ascii = 128;
    const int SpacesInTab = 4;

    readonly Glyph?[] common = new Glyph?[Ascii];
    readonly ConcurrentDictionary<int, Glyph> others = [];
    readonly Lazy<SKTypeface> own = new(() => Open(weight, italic));

    public Glyph Find(Rune character) => character.IsAscii
        ? common[character.Value] ??= Load(character)
        : others.GetOrAdd(character.Value, static (value, face) => face.Load(new Rune(value)), this);

    Glyph Load(Rune character)
    {
        // Must come before the next check: a tab is a control character and would get no width
        // there.
        if (character.Value == '\t')
            return Glyph.Blank(Find(new Rune(' ')).Advance * SpacesInTab);
        if (IsInvisible(character))
            return Glyph.Blank(0);

        // The own font's italic file is slanted already; a system font is skewed instead.
        return Glyph.From(own.Value, character, slant: false)
            ?? SystemFonts.Candidates(character, bold: weight >= FontWeight.SemiBold)
                .Select(typeface => Glyph.From(typeface, character, slant: italic))
                .FirstOrDefault(glyph => glyph != null)
            ?? Glyph.Missing(own.Value);
    }

    static bool IsInvisible(Rune character) =>
        Rune.GetUnicodeCategory(character) is UnicodeCategory.Control or UnicodeCategory.Format
        || character.Value is >= 0xFE00 and <= 0xFE0F; // These choose between the plain and the coloured form of a sign.

    static SKTypeface Open(FontWeight weight, bool italic)
    {
        // Regular italic gives "Italic", Bold italic "BoldItalic".
        string style = !italic ? $"{weight}" : weight == FontWeight.Regular ? "Italic" : $"{weight}Italic";
        string path = Path.Combine(AppContext.BaseDirectory, "fonts", $"Roboto-{style}.ttf");
        return SKTypeface.FromFile(path) ?? throw new FileNotFoundException("One of the program's fonts is missing.", path);
    }
}
