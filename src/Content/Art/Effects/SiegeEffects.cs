/*
 * Paints a rallying cry and a thrown boulder, each frame computed from the Effect alone. Boulder
 * has two stages split by time: the stone's flight, which returns early, and the blast, which runs
 * on a clock of its own. Shapes painted later cover earlier ones, so the order of calls decides
 * what stands in front.
 */
using static Orvane.Content.Art.EffectSheet;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What a clan master's skills look like in a siege.</summary>
static class SiegeEffects
{
    /// <summary>The ground of a marked tile lies just below the middle of the mark.</summary>
    const float OnTile = -6;

    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Rally"] = AtChest(11, 60, Rally),
        ["FX_Boulder"] = new(13, 60, Boulder) { Anchor = OnTile },
    };

    /// <summary>Rings of sound, and pennants that rise through them.</summary>
    static void Rally(Effect e)
    {
        e.Pool(60, Gold[3]);
        e.Ripple(62, Gold);
        e.Ripple(38, Flame);
        foreach (int x in new[] { -34, 0, 34 })
        {
            // Negative is up: at a Burst of 1 the middle pennant has risen 46 and the outer two
            // 32.
            float lift = -e.Burst * (x == 0 ? 46 : 32);
            e.Canvas.Fill(e.Fading(Rect(x - 1, lift - 8, 2, 20)), Earth[3]);
            e.Canvas.Part(e.Fading(Poly(x + 1, lift - 8, x + 15, lift - 3, x + 1, lift + 3)), Fire, 3);
        }
    }

    static void Boulder(Effect e)
    {
        const float Impact = 0.3f;
        if (e.Time < Impact)
        {
            // Falls from 1 to 0 by the impact. The offsets and the turn scale with it, so the
            // stone arrives unturned at (0, -4) while its shadow grows from 14 by 7 to 32 by 15.
            float toGo = 1 - e.Time / Impact;
            e.Canvas.Fill(Oval(0, 0, 32 - 18 * toGo, 15 - 8 * toGo), Faded(Ink[0], 0.4f));
            var stone = Poly(-13, -4, -9, -16, 4, -19, 14, -9, 11, 3, -3, 7).Turned(toGo * 120);
            e.Canvas.Part(stone.Moved(toGo * -54, -toGo * 84 - 4), Stone, 3);
            return;
        }

        // A copy whose Time restarts at the impact: 0.3 becomes 0, 0.65 becomes 0.5 and 1 stays 1.
        // What follows has to take its timing from blast, not from e.
        var blast = e with { Time = (e.Time - Impact) / (1 - Impact) };
        blast.Ripple(56, Cream);
        for (int i = 0; i < 9; i++)
        {
            var at = Polar(i * 40 + 10, 44 * blast.Burst);
            float size = 11 - blast.Time * 6 + i % 3 * 2;
            var dust = Oval(at.X, at.Y / 2 - 6 - blast.Burst * 10, size, size * 0.8f);
            e.Canvas.Fill(blast.Fading(dust, 0.35f), Earth[i % 2 == 0 ? 4 : 5]);
        }
        for (int i = 0; i < 8; i++)
        {
            var at = Polar(i * 45 + 20, 40 * blast.Burst);
            float size = 5 - blast.Time * 2, height = blast.Swell * (12 + i * 5 % 14);
            e.Canvas.Part(Diamond(at.X, at.Y / 2 - height, size, size - 0.6f), Stone, 3);
        }
        e.Canvas.Part(blast.Fading(Poly(-14, 4, -11, -9, 2, -14, 14, -6, 15, 4), 0.75f), Stone, 3);
    }
}
