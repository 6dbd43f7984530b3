/*
 * Draws falling ice, falling snow and the rings around guardians. Catalog finds the marked
 * dictionary by reflection, and each entry ties a name to a sheet whose delegate paints through
 * the Effect it is given.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What worn things and sides add to a unit.</summary>
static class AdornmentEffects
{
    /// <summary>The radius of a guardian's ring before the scene scales it to the range that it watches.</summary>
    const float GuardedRange = 68;

    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Icefall"] = EffectSheet.AtChest(9, 50, Icefall),
        ["FX_Snowfall"] = new(16, 100, Snowfall),
        ["Guardian_War_Blue"] = Guarded(Frost),
        ["Guardian_War_Red"] = Guarded(Fire),
        ["Guardian_War_Stop"] = Guarded(Marble),
    };

    static EffectSheet Guarded(Ramp ramp) => new(8, 100, e =>
    {
        // The ring is half as tall as it is wide, so that it seems to lie on the ground.
        e.Shine(Ring(0, 0, GuardedRange, GuardedRange / 2, 3), ramp, 4);
        e.Ripple(GuardedRange - 6, ramp, 4);
    })
    { Loops = true, IsUnderfoot = true };

    static void Icefall(Effect e)
    {
        e.Pool(30, Frost[4]);
        // A third of x goes into the tip, so spikes lean away from the middle: by 2 pixels at x =
        // 6.
        foreach (var (x, tall) in new[] { (-17, 20), (16, 24), (-7, 34), (6, 42) })
            e.Shine(e.Fading(Poly(-5, 2, x / 3f, -tall * e.Burst, 5, 2).Moved(x, 0)), Frost);
        e.Sparks(Effect.Chest, 7, 36, Frost);
    }

    static void Snowfall(Effect e)
    {
        const int Flakes = 7;
        for (int i = 0; i < Flakes; i++)
        {
            // The offset spreads the flakes over the fall, and the remainder sends each back to
            // the top: flake 1 at time 0.5 has age 0.882. Rows run from -56 to -2.
            float age = (e.Time + i * 0.382f) % 1, x = (i - Flakes / 2) * 7 + MathF.Sin(age * MathF.Tau) * 3;
            e.Shine(Star(MathF.Round(x), MathF.Round(age * 54 - 56), 6, 2 + MathF.Sin(age * MathF.PI) * 2.4f, 1.2f), Pelt);
        }
    }
}
