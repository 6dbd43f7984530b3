using System.Xml.Linq;

namespace Orvane.Engine;

/// <summary>One of the theme's small marks: lines and faces on a square of 24, drawn sharp at any size in any ink.</summary>
public sealed class Symbol
{
    const float Side = 24, UsualStroke = 2.3f;

    internal Symbol(XElement entry) => Shape = Shape.FromPaths(
        Side, (string?)entry.Attribute("line"), (float?)entry.Attribute("stroke") ?? UsualStroke,
        (string?)entry.Attribute("face"));

    public Shape Shape { get; }

    public static Symbol Parse(string name) => Theme.Pick(Theme.Current.Symbols, name);
}
