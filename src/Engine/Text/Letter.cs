using System.Text;

namespace Orvane.Engine;

/// <summary>One character of a text, with the look that the tags around it give.</summary>
/// <param name="Index">Where it stands in the text, tags counted.</param>
/// <param name="Color">None where no tag names one.</param>
readonly record struct Letter(Rune Character, int Index, FontFace Face, Glyph Glyph, float Size, Color? Color)
{
    public float Advance => Glyph.Advance * Size;

    public bool EndsLine => Character.Value == '\n';

    /// <summary>A space may hang beyond the end of a line.</summary>
    public bool IsSpace => Character.Value is ' ' or '\t' or '\r' or '\u200B' or '\u3000';

    /// <summary>Chinese and Japanese are written without spaces. Korean has them, and breaks by words.</summary>
    bool IsIdeograph => Character.Value is (>= 0x3040 and <= 0x30FF) or (>= 0x3400 and <= 0x9FFF) or (>= 0x20000 and <= 0x3FFFF);

    public bool MayBreakAfter(in Letter before) =>
        !IsSpace && (before.IsSpace || IsIdeograph || (before.Character.Value == '-' && Rune.IsLetter(Character)));
}
