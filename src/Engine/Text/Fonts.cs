using System.Text;

namespace Orvane.Engine;

/// <summary>The one family of letters that everything is written in. Safe to use from any thread.</summary>
public static class Fonts
{
    static readonly FontFace[] upright = [.. Enum.GetValues<FontWeight>().Select(weight => new FontFace(weight, italic: false))];
    static readonly FontFace[] slanted = [.. Enum.GetValues<FontWeight>().Select(weight => new FontFace(weight, italic: true))];

    /// <summary>Whether our font, or one of the system's behind it, has the character.</summary>
    public static bool CanDraw(Rune character) => !Face(FontWeight.Regular, italic: false).Find(character).IsMissing;

    /// <summary>How far the character moves the pen.</summary>
    public static float Advance(Rune character, float size, FontWeight weight = FontWeight.Regular) =>
        Face(weight, italic: false).Find(character).Advance * size;

    /// <summary>Opens the fonts ahead of the first text; meant for a thread that has nothing else to do.</summary>
    public static void WarmUp() => Array.ForEach(upright, static face => face.Find(new Rune('A')));

    internal static FontFace Face(FontWeight weight, bool italic) => (italic ? slanted : upright)[(int)weight];
}
