/*
 * Paints two ground-wide effects frame by frame. The catalog hands each painter to a named sheet,
 * and the painter derives the whole frame from the Effect it gets, so nothing is kept between
 * frames. Both painters halve Y to squash circles into ovals that lie on the floor.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the lords of the raids throw at a whole party.</summary>
static class RaidEffects
{
    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Eruption"] = new(10, 60, Eruption) { Anchor = -6 },
        ["FX_Web"] = new(10, 70, Web) { Anchor = -6 },
    };

    /// <summary>The floor opens in a ring, and fire stands in it.</summary>
    static void Eruption(Effect e)
    {
        e.Pool(76, Fire[3]);
        e.Ripple(74, Flame, 4);
        for (int i = 0; i < 12; i++)
        {
            var at = Polar(i * 30 + 10, (i % 2 == 0 ? 62 : 36) * e.Burst);
            // The remainder runs 0, 5, 10, 3, 8 and so on, so the twelve flames get twelve
            // different heights from 18 to 29 before Swell scales them.
            float tall = (18 + i * 5 % 12) * e.Swell;
            e.Shine(e.Fading(Limb(at.X, at.Y / 2 - 2, at.X * 1.05f, at.Y / 2 - tall, 5 * e.Swell + 0.5f, 0.5f)), Flame, 4);
        }
        e.Shine(e.Fading(Limb(0, -2, 0, -38 * e.Swell, 8 * e.Swell + 0.5f, 0.6f)), Flame);
    }

    /// <summary>A net that spreads as it falls, and comes apart.</summary>
    static void Web(Effect e)
    {
        const int Spokes = 10;
        float reach = 78 * e.Burst, high = 14 * (1 - e.Burst);
        var threads = Nothing;
        for (int i = 0; i < Spokes; i++)
        {
            var tip = Polar(i * 360f / Spokes, reach);
            threads |= Limb(0, -high, tip.X, tip.Y / 2 - high, 1.1f, 0.9f);
            for (int ring = 1; ring <= 4; ring++)
            {
                // Dividing by 4.2 puts the outermost ring at 4 / 4.2, about 95% of the reach, so
                // the spoke tips stick out past it.
                var from = Polar(i * 360f / Spokes, reach * ring / 4.2f);
                var to = Polar((i + 1) * 360f / Spokes, reach * ring / 4.2f);
                threads |= Limb(from.X, from.Y / 2 - high, to.X, to.Y / 2 - high, 0.9f, 0.9f);
            }
        }
        e.Canvas.Fill(e.Fading(threads, 0.7f), Marble[5]);
    }
}
