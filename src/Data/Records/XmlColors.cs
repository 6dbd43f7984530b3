namespace Orvane;

/// <summary>
/// The colour getters of the data, in the engine's colour type. Missing or empty gives the fallback, else white.
/// </summary>
public static class XmlColors
{
    public static Color GetChildColor(this XmlValues node, string key, Color? fallback = null) =>
        Or(node.GetChildRgba(key), fallback);

    public static Color GetChildHexColor(this XmlValues node, string key, Color? fallback = null) =>
        Or(node.GetChildHexRgba(key), fallback);

    static Color Or(Vector4? read, Color? fallback) => read is { } rgba ? Color.FromVector(rgba) : fallback ?? Color.White;
}
