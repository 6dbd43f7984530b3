/*
 * Turns a theme entry into a named text style and copies that style onto text blocks.
 */
using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>A kind of words. Those that stand on a picture carry a rim.</summary>
public sealed record TextStyle(float Size, FontWeight Weight, float Rim, Ink RimInk)
{
    public static TextStyle Body => Parse("body");

    public static TextStyle Parse(string name) => Theme.Pick(Theme.Current.Styles, name);

    /// <summary>
    /// A missing size makes the cast throw an ArgumentException, which Theme.Add reports. InkOf
    /// mixes from the tones read so far, so tones must come before styles.
    /// </summary>
    internal static TextStyle Read(XElement entry, Theme theme) => new(
        (float)entry.Attribute("size")!,
        Enum.Parse<FontWeight>((string?)entry.Attribute("weight") ?? nameof(FontWeight.Regular), ignoreCase: true),
        (float?)entry.Attribute("rim") ?? 0,
        theme.InkOf("shade"));

    internal void Apply(TextBlock block)
    {
        block.Size = Size;
        block.Weight = Weight;
        block.OutlineWidth = Rim;
        block.OutlineColor = RimInk.In(Theme.Current.PlainTone);
    }
}
