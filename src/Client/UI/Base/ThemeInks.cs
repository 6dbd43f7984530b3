namespace Orvane;

/// <summary>
/// Turns the signal colours that code and server speak in into the theme's roles, which are legible on any ground.
/// </summary>
public static class ThemeInks
{
    public static readonly Color Yellow = Color.FromBytes(255, 235, 4);

    /// <summary>Colours a part of a text that stands on the HUD.</summary>
    public static string InNight(this string text, Ink ink) => text.FormatColor(ink.In(Tone.Parse("night")));

    /// <summary>For a colour tag in a text that stands in a window.</summary>
    public static string HexOnLinen(Ink ink) => "#" + ink.In(Tone.Parse("linen")).ToHex();

    /// <summary>The colour of its shield.</summary>
    public static Ink OfNation(int nation) => nation switch
    {
        Constants.Nation.ARDENVALE => "link",
        Constants.Nation.BRACKMOOR => "bad",
        _ => "quiet",
    };

    /// <summary>Any other colour stays as it is.</summary>
    public static Ink ToInk(this Color color) =>
        color == Color.White ? "text"
        : color == Color.Red ? "bad"
        : color == Color.Green ? "good"
        : color == Yellow ? "warn"
        : color == Color.Gray ? "quiet"
        : (Ink)color;
}
