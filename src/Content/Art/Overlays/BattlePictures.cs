/*
 * Paints a round burst of 16 rays, long and short in turn, for the catalogue.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What stands behind the outcome of a battle.</summary>
static class BattlePictures
{
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/victory_rays.png"] = () => Canvas.Centred(208, 208, c =>
        {
            for (int i = 0; i < 16; i++)
            {
                var ray = Poly(-3, 0, -8.5f, i % 2 == 0 ? -102 : -84, 8.5f, i % 2 == 0 ? -102 : -84, 3, 0).Turned(i * 22.5f);
                // Ceiling makes five bands of light: at distance 52 half is left, 2.5 rounds up to
                // 3, and the opacity is 3 / 5 * 0.75 = 0.45.
                c.Paint(ray & Disc(0, 0, i % 2 == 0 ? 102 : 84), (x, y) =>
                    Faded(Gold[4], MathF.Ceiling((1 - float.Hypot(x, y) / 104) * 5) / 5 * 0.75f));
            }
        }),
    };
}
