using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The two nations and the wild land between them, as a traveller's map.</summary>
static class WorldMap
{
    public static Canvas Paint()
    {
        var c = Canvas.Centred(480, 320);
        c.Paint(c.All, (x, y) => Land(x, y) switch
        {
            > 0.05f => Leaf[Noise.Soft(x, y, 34, 3) > 0.6f ? 3 : 4],
            > 0 => Earth[5],
            > -0.025f => Water[4],
            > -0.12f => Water[3],
            _ => Water[Noise.Mod(y, 14) == 0 && Noise.Hash(Noise.Div(x, 7), y) > 0.85f ? 3 : 2],
        });
        c.Fill((Taper(1, 4, 24, -84, 8, -48, 20, -14, 6, 22, 22, 56, 14, 140) | Oval(22, 58, 22, 12)).Where((x, y) =>
            Land(x, y) > 0), Water[3]);
        c.Fill(Stroke(1.6f, -128, 12, -80, 18, -30, 2, 40, 6, 90, 20, 132, 8)
            | Stroke(1.2f, -30, 2, -44, -26, -40, -58), Earth[4]);
        for (int i = 0; i < 240; i++)
        {
            float x = (Noise.Hash(i, 0) - 0.5f) * 400, y = i - 120;
            if (Land(x, y) < 0.14f || MathF.Abs(y - 10) < 30 || MathF.Abs(x - 16) < 30 && y > -70)
                continue;
            if (y < -58)
                Peak(c, x, y);
            else
                c.Part(Poly(0, -13, 6, 0, -6, 0).Moved(x, y), x > 70 ? Autumn : Leaf, x > 70 ? 3 : 2);
        }
        c.Draw(Drawings.Paint("oak_arms"), -132, 4).Draw(Drawings.Paint("tower_arms"), 136, 2)
            .Draw(Drawings.Paint("gate", 0.6f), -40, -56);
        c.Part(Star(206, 124, 4, 24, 5), Cream, 4, 0.45f, 0.55f);
        return c;
    }

    static float Land(float x, float y) => 0.62f - x * x / 62000 - y * y / 24000 + (Noise.Soft(x, y, 44, 1) - 0.5f) * 0.4f
        + (Noise.Soft(x, y, 11, 2) - 0.5f) * 0.1f;

    static void Peak(Canvas c, float x, float y)
    {
        var peak = Poly(0, -22, 17, 0, -17, 0).Moved(x, y);
        c.Part(peak, Stone, 3, 0.3f, 0.55f);
        c.Fill(peak.Above(y - 14), White);
    }
}
