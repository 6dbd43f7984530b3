namespace Orvane.Engine;

/// <summary>Where things are gone, whole and gone again, from left to right in pixels of the target.</summary>
readonly record struct Fade(float Left, float WholeFrom, float WholeTo, float Right)
{
    public Fade(Rect area, Vector2 widths) : this(area.X, area.X + widths.X, area.Right - widths.Y, area.Right) { }

    /// <summary>What is left of a premultiplied colour there.</summary>
    public uint Of(uint color, float x)
    {
        const uint EvenBytes = 0x00FF00FF;
        // Rounding leaves a sliver of a fade at an end that has none.
        float share = Math.Min(
            WholeFrom - Left >= 1 ? (x - Left) / (WholeFrom - Left) : 1,
            Right - WholeTo >= 1 ? (Right - x) / (Right - WholeTo) : 1);
        uint strength = (uint)(Math.Clamp(share, 0, 1) * (byte.MaxValue + 1));
        return ((color & EvenBytes) * strength >> 8 & EvenBytes) | ((color >> 8 & EvenBytes) * strength & ~EvenBytes);
    }
}
