/*
 * Draws the map from one function, Land, which is positive on land and negative at sea. Its value
 * colours the ground, keeps the rivers off the sea and holds trees and peaks back from the coast.
 * Roads go over the water, and the trees over both. Places keeps room for the markers, and the
 * roads repeat its coordinates, so a place that moves needs both changed.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The two nations and the wild land between them, as a traveller's map.</summary>
static class WorldMap
{
    /// <summary>Where the map table puts the markers, y down. The land is left clear there.</summary>
    static readonly (float X, float Y)[] Places =
        [(-150, 34), (-58, 2), (-84, -70), (40, 34), (112, -14), (104, 66), (70, -82), (172, 38), (-70, 66),
            (-6, -70)];

    /// <summary>In landscape the window shows all of it at twice its size.</summary>
    public static Canvas Paint()
    {
        var c = Canvas.Centred(496, 258);
        c.Paint(c.All, (x, y) => Land(x, y) switch
        {
            > 0.05f => Leaf[Noise.Soft(x, y, 34, 3) > 0.6f ? 3 : 4],
            > 0 => Earth[5],
            > -0.025f => Water[4],
            > -0.12f => Water[3],
            _ => Water[Noise.Mod(y, 14) == 0 && Noise.Hash(Noise.Div(x, 7), y) > 0.85f ? 3 : 2],
        });
        c.Fill((Taper(1, 4, 10, -88, -6, -48, 4, -14, -12, 22, -6, 62, -16, 140) | Oval(-8, 72, 22, 12)
            | Oval(76, 92, 14, 6) | Oval(132, 76, 12, 5)).Where((x, y) => Land(x, y) > 0), Water[3]);
        c.Fill(Stroke(1.6f, -150, 34, -104, 26, -58, 2, -10, 8, 40, 34, 80, 14, 112, -14)
            | Stroke(1.2f, -58, 2, -76, -30, -84, -70) | Stroke(1.2f, 70, -82, 100, -50, 112, -14, 98, 28, 104, 66)
            | Stroke(1.2f, 112, -14, 146, 4, 172, 38) | Stroke(1.2f, -150, 34, -118, 58, -70, 66), Earth[4]);
        // One try for each row from -125 to 124, going down, so that nearer trees and peaks cover
        // those behind.
        for (int i = 0; i < 250; i++)
        {
            float x = (Noise.Hash(i, 0) - 0.5f) * 440, y = i - 125;
            // Leaves out the shore, the strip from x -30 to 22 where the river runs, and the
            // surroundings of the markers.
            if (Land(x, y) < 0.14f || MathF.Abs(x + 4) < 26 || Array.Exists(Places, place => IsNear(place, x, y)))
                continue;
            if (y < -62)
                Peak(c, x, y);
            else
                c.Part(Poly(0, -13, 6, 0, -6, 0).Moved(x, y), x > 60 ? Autumn : Leaf, x > 60 ? 3 : 2);
        }
        c.Part(Star(-212, 96, 4, 22, 5), Cream, 4, 0.45f, 0.55f);
        return c;
    }

    /// <summary>
    /// The box reaches from 16 above a place to 32 below it, because y is a tree's foot and the
    /// tree rises from there.
    /// </summary>
    static bool IsNear((float X, float Y) place, float x, float y) =>
        MathF.Abs(x - place.X) < 40 && MathF.Abs(y - place.Y - 8) < 24;

    /// <summary>
    /// Without the noise the coast would lie at about x 220 on the middle row, as 220 * 220 / 78000
    /// is 0.62, and at y 112 on the middle column.
    /// </summary>
    static float Land(float x, float y) => 0.62f * (1 - MathF.Pow(MathF.Abs(y) / 112, 2.5f)) - x * x / 78000
        + (Noise.Soft(x, y, 44, 1) - 0.5f) * 0.4f + (Noise.Soft(x, y, 11, 2) - 0.5f) * 0.1f;

    static void Peak(Canvas c, float x, float y)
    {
        var peak = Poly(0, -22, 17, 0, -17, 0).Moved(x, y);
        c.Part(peak, Stone, 3, 0.3f, 0.55f);
        // Snow covers the top 8 of the peak's 22 pixels.
        c.Fill(peak.Above(y - 14), White);
    }
}
