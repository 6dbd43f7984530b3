/*
 * Paints the small looping marks that sit on the bearer of a state. Every sheet goes through
 * Lasting, which fixes the frame count, pace and looping. Painters take Time or Frame from the
 * Effect and should look alike at both ends of a pass, or the loop shows a jump; Orbit and Rooted
 * show two ways to get there.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What a buff or debuff looks like on its bearer. They are small, as several may show at once.</summary>
static class StateEffects
{
    const float Chest = Effect.Chest, Head = -40;

    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Warded"] = Lasting(e => Orbit(e, Chest + 4, 17, 2, Poly(-3, -4, 3, -4, 3, 1, 0, 4, -3, 1), Flame)),
        ["FX_Hasted"] = Lasting(e => e.Shine(Effect.Arc(14, 0.4f, e.Time * 360, 150, 3).Moved(0, -3), Frost)),
        ["FX_Mending"] = Lasting(e => e.Motes(2, 24, 36, Leaf, 5, Cross)),
        ["FX_Keen"] = Lasting(e => e.Motes(2, 26, 40, Frost, 5)),
        ["FX_Poisoned"] = Lasting(e => e.Motes(3, 22, 40, Berry, 4, size => Disc(0, 0, size * 0.6f))),
        ["FX_Chilled"] = Lasting(Chilled),
        ["FX_Stunned"] = Lasting(e => Orbit(e, Head, 12, 3, Star(0, 0, 5, 4.4f, 2), Flame)),
        ["FX_Burning"] = Lasting(Burning),
        ["FX_Rooted"] = Lasting(Rooted),
        ["FX_Blinded"] = Lasting(e => Orbit(e, Head + 10, 8, 4, Oval(0, 0, 4.4f, 2.6f), Stone, 2)),
        ["FX_Cursed"] = Lasting(Cursed),
        ["FX_Befuddled"] = Lasting(e => Orbit(e, Head, 11, 2, Ring(0, 0, 4, 4, 1.6f), Blossom)),
    };

    static EffectSheet Lasting(Action<Effect> paint) => EffectSheet.AtChest(10, 90, paint) with { Loops = true };

    static Shape Cross(float size) => Rect(-size, -1, size * 2, 2) | Rect(-1, -size, 2, size * 2);

    static void Orbit(Effect e, float y, float radius, int count, Shape thing, Ramp ramp, int core = 5)
    {
        for (int i = 0; i < count; i++)
        {
            // Over one pass each thing moves only as far as the place of the next, 120 degrees for
            // a count of 3. As they are all alike, the loop closes without a full turn.
            var at = Polar((i + e.Time) * 360 / count, radius);
            e.Shine(thing.Moved(at.X, y + at.Y * 0.35f), ramp, core);
        }
    }

    static void Chilled(Effect e)
    {
        // Spikes grow with their distance from the middle: the tip is 8.5 up at -11 but 5 up at 4.
        // The outer ones come first, so the short ones stand in front.
        foreach (int x in new[] { -11, 10, -4, 4 })
            e.Canvas.Part(Poly(-3, 4, 0, -3 - Math.Abs(x) / 2f, 3, 4).Moved(x, 0), Frost, 4);
        e.Motes(2, 24, 22, Frost, 5);
    }

    static void Burning(Effect e)
    {
        Hearths.Flames(e.Canvas, -9, 0, 5, e.Frame);
        // Two frames ahead of the other fire, so that they don't flicker in step.
        Hearths.Flames(e.Canvas, 8, -6, 6, e.Frame + 2);
    }

    /// <summary>Thorny roots that break from the ground and cross over the legs, a little tighter and looser.</summary>
    static void Rooted(Effect e)
    {
        // One whole sine wave per pass: grip goes from 0 through 1 and -1 back to 0, so the loop
        // closes.
        float grip = MathF.Sin(e.Time * MathF.Tau);
        Root(-16, 3, -19, -1, -18, -5 - grip, -14, -8 - grip);
        Root(17, 3, 20, -2, 18, -6 + grip, 21, -9 + grip);
        Root(12, 5, 9, 1, 2, -1, -5, -4, -12, -8 + grip, -10, -13 + grip);
        Root(-11, 6, -8, 2, -1, 1, 6, -3, 12, -8 - grip, 10, -13 - grip);

        // The path is flat pairs of x and y, foot first. The two end joints bear no thorn, so 12
        // numbers make 6 joints and 4 thorns.
        void Root(params float[] path)
        {
            Vector2 At(int joint) => new(path[joint * 2], path[joint * 2 + 1]);
            Vector2 Thorn(int joint)
            {
                // Reads both neighbours, so joint must be neither the first nor the last. The
                // thorn stands square to the line between them, on alternating sides.
                var along = Vector2.Normalize(At(joint + 1) - At(joint - 1));
                return At(joint) + new Vector2(along.Y, -along.X) * (joint % 2 == 0 ? 6 : -6);
            }

            int thorns = path.Length / 2 - 2;
            var root = Taper(2.2f, 0.7f, path) | Many(thorns, i => Limb(At(i + 1), Thorn(i + 1), 1.6f, 0.4f));
            e.Canvas.Part(root, Earth, 2);
            for (int i = 1; i <= thorns; i++)
                e.Canvas.Dot(Thorn(i).X, Thorn(i).Y, Earth[5]);
            e.Canvas.Part(Poly(-5, 2, -4, -1, -1, 0, 1, -1, 4, 0, 5, 2).Moved(At(0)), Earth, 1);
        }
    }

    static void Cursed(Effect e) =>
        e.Shine(e.Fading(Poly(0, 2, 4, -2, 4, 1, 0, 5, -4, 1, -4, -2).Moved(14, Head + 6 + 16 * e.Time).Pair), Berry, 4);
}
