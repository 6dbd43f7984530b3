/*
 * Paints the later skills of the jobs. The table ties each sheet to its painter, and an Extra
 * sheet runs the same painter with another ramp. Painters draw from back to front about an origin
 * on the ground, and mostly take Swell for what comes and goes and Burst for what flies outwards.
 * Meteor and Hail have two phases: something falls, then a copy of the effect with its time
 * restarted paints the impact, which for Meteor includes the whole Crater.
 */
using static Orvane.Content.Art.EffectSheet;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the jobs' later skills look like. An "Extra" one is for a player who has made the skill their own.</summary>
static class JobEffects
{
    const float Chest = Effect.Chest;

    /// <summary>For what falls on a marked tile: its ground lies just below the middle of the mark.</summary>
    const float OnTile = -6;

    /// <summary>
    /// The speed of a flying sheet follows from its range and playing time: the knife covers 192 in
    /// 8 * 45 ms, which gives 533 a second. More frames or a longer delay slow it down.
    /// </summary>
    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Fissure"] = new(8, 55, Fissure) { Anchor = -12 },
        ["FX_Crater"] = new(9, 55, Crater),
        ["FX_Roar"] = AtChest(9, 55, Roar),
        ["FX_Gash"] = Aimed(7, 45, e => Gash(e, Flame)),
        ["FX_GashExtra"] = Aimed(7, 45, e => Gash(e, Blossom)),
        ["FX_Knife"] = Aimed(8, 45, Knife) with { Flight = 192 },
        ["FX_Sand"] = AtChest(7, 55, Sand),
        ["FX_Dust"] = AtChest(7, 55, e => BasicEffects.Puff(e, 14, -4)),
        ["FX_Smoke"] = AtChest(9, 60, Smoke),
        ["FX_Blade"] = AtChest(8, 50, e => Blade(e, Marble)),
        ["FX_BladeExtra"] = AtChest(8, 50, e => Blade(e, Flame)),
        ["FX_Fireball"] = Aimed(8, 70, e => Fireball(e, Flame)) with { Flight = 224 },
        ["FX_FireballExtra"] = Aimed(8, 70, e => Fireball(e, Frost)) with { Flight = 224 },
        ["FX_Meteor"] = new(14, 60, Meteor) { Anchor = OnTile },
        ["FX_Hail"] = new(9, 50, Hail) { Anchor = OnTile },
        ["FX_Befuddle"] = AtChest(9, 65, Befuddle),
        ["FX_Rain"] = AtChest(12, 70, Rain),
        ["FX_Gift"] = AtChest(9, 70, Gift),
        ["FX_Thorns"] = new(9, 60, Thorns) { Anchor = -12 },
        ["FX_Judgement"] = AtChest(9, 55, e => Judgement(e, Flame)),
        ["FX_JudgementExtra"] = AtChest(9, 55, e => Judgement(e, Frost)),
        ["FX_WarningWide"] = new(4, 110, e => BasicEffects.Warning(e, 46)) { Loops = true, IsUnderfoot = true },
    };

    static void Fissure(Effect e)
    {
        e.Pool(22, Gold[3]);
        e.Canvas.Fill(e.Fading(Star(0, 0, 5, 16, 4) & Oval(0, 0, 17, 9)), Earth[0]);
        foreach (var (x, tall) in new[] { (-9, 15), (8, 18), (0, 27) })
            e.Canvas.Part(Poly(-5, 2, -3, -tall * e.Swell * 0.7f, 1, -tall * e.Swell, 5, 2).Moved(x, 0), Stone, 4);
        e.Sparks(-8, 4, 20, Flame);
    }

    static void Crater(Effect e)
    {
        e.Pool(56, Gold[4]);
        e.Ripple(54, Flame);
        e.Ripple(32, Marble);
        for (int i = 0; i < 10; i++)
        {
            // Ten stones fly out, each to a height of its own, from 10 to 25 at full swell.
            var at = Polar(i * 36, 46 * e.Burst);
            e.Canvas.Part(Diamond(at.X, at.Y / 2 - e.Swell * (10 + i * 7 % 16), 4.4f - e.Time * 2, 4 - e.Time * 2), Stone, 3);
        }
    }

    static void Roar(Effect e)
    {
        e.Ripple(72, Flame, 3);
        for (int wave = 0; wave < 3; wave++)
        {
            float radius = 12 + wave * 11 + 34 * e.Burst;
            // Keeps only the left and right parts of the ring, within about 32 degrees of level.
            var ring = Ring(0, Chest, radius, radius * 0.8f, 2.4f).Where((x, y) => MathF.Abs(x) > MathF.Abs(y - Chest) * 1.6f);
            e.Shine(e.Fading(ring, 0.5f), Flame, 5 - wave);
        }
    }

    /// <summary>
    /// The head of the cut swings from about -52 to 77 degrees, downwards on the right side, while
    /// Swell sets the length and thickness of its trail.
    /// </summary>
    static void Gash(Effect e, Ramp ramp) =>
        e.Shine(Effect.Arc(22, 1, e.Burst * 170 - 90, 50 + 90 * e.Swell, 12 * e.Swell).Moved(-10, Chest), ramp);

    /// <summary>
    /// The knife stands still in the drawing and only its streak changes, since the projectile
    /// carries it along.
    /// </summary>
    static void Knife(Effect e)
    {
        e.Canvas.Fill(Poly(-8, Chest - 2, -10 - 26 * e.Swell, Chest, -8, Chest + 2), Faded(White, 0.6f));
        e.Canvas.Part(Poly(-2, -2.6f, 4, -2.6f, 12, 0, 4, 2.6f, -2, 2.6f).Moved(0, Chest), Steel, 4);
        e.Canvas.Part(Rect(-8, Chest - 1, 6, 2), Gold, 2);
    }

    static void Sand(Effect e)
    {
        e.Shine(e.Fading(Effect.Arc(30, 1.3f, e.Burst * 190 - 170, 110, 4).Above(0).Moved(0, -8)), Marble);
        e.Canvas.Fill(Many(26, i => Disc(Polar(i * 137, (6 + i) * e.Burst), 1.6f - e.Time)).Moved(0, Chest - 6), Gold[4]);
    }

    static void Smoke(Effect e)
    {
        var cloud = Many(9, i => Disc(Polar(i * 80, (6 + i * 2) * e.Burst), 13 * e.Swell)).Moved(0, Chest - 8 * e.Time);
        e.Canvas.Form(e.Fading(cloud, 0.45f), Stone, 3);
    }

    static void Blade(Effect e, Ramp ramp)
    {
        e.Canvas.Fill(Ring(0, Chest, 14 * e.Swell + 2, 14 * e.Swell + 2, 1.4f), Faded(White, 0.5f));
        // Four points look the same after 90 degrees; 28 a frame is less than half of that, so the
        // spin reads as going forwards.
        e.Shine(Star(0, 0, 4, 13 * e.Swell + 2, 3).Turned(e.Frame * 28).Moved(0, Chest), ramp);
    }

    static void Fireball(Effect e, Ramp ramp)
    {
        // The streaks reach back 18 to 30 pixels and swap lengths in each frame; the pattern
        // returns after four.
        var tail = Many(3, i => Limb(0, i * 4 - 4, -18 - (i + e.Frame) * 5 % 4 * 4, i * 5 - 5, 5, 0.5f));
        e.Shine(e.Fading(tail.Moved(0, Chest), 0.75f), ramp, 3);
        e.Shine(e.Fading(Disc(1, Chest, 7.5f), 0.75f), ramp);
    }

    static void Meteor(Effect e)
    {
        const float Impact = 0.28f;
        // Of the 14 frames, 0 to 3 show the fall; frame 4, at 0.286, is the first of the blast.
        if (e.Time < Impact)
        {
            float toGo = 1 - e.Time / Impact;
            e.Canvas.Fill(Oval(0, 0, 30 - 18 * toGo, 14 - 8 * toGo), Faded(Ink[0], 0.35f));
            e.Shine(Limb(0, 0, 16, -34, 13, 1).Moved(toGo * 40, -toGo * 88), Flame, 4);
            e.Canvas.Part(Disc(toGo * 40, -toGo * 88, 10), Stone, 2);
            return;
        }

        // Time runs from 0 again over what is left, so Swell and Burst play in full. The frame
        // number goes on counting for the flicker of the flames.
        var blast = e with { Time = (e.Time - Impact) / (1 - Impact) };
        Crater(blast);
        foreach (var (x, y, size) in new[] { (-28, -6, 11), (27, -4, 12), (0, 2, 26), (-16, 16, 9), (18, 17, 9) })
            Hearths.Flames(e.Canvas, x, y, size * blast.Swell, e.Frame + size);
    }

    static void Hail(Effect e)
    {
        const float Impact = 0.33f;
        // Frame 3 of 9 is at 0.333, just past the impact; a limit of 0.34 would make the fall one
        // frame longer.
        if (e.Time < Impact)
        {
            float height = (1 - e.Time / Impact) * -70;
            e.Canvas.Fill(Poly(-2, height, 0, height - 30, 2, height), Faded(White, 0.6f));
            e.Canvas.Part(Diamond(0, height, 5, 8), Frost, 4);
            return;
        }

        var burst = e with { Time = (e.Time - Impact) / (1 - Impact) };
        burst.Pool(18, Water[5]);
        burst.Sparks(-4, 6, 18, Frost);
    }

    static void Befuddle(Effect e)
    {
        e.Pool(28, Berry[2]);
        // A spiral of about 1.7 turns: each dot lies 26 degrees further round and, at full burst,
        // one pixel further out.
        e.Shine(e.Fading(Many(24, i => Disc(Polar(i * 26 + e.Time * 500, i * e.Burst), 2)).Moved(0, Chest - 6)), Blossom);
    }

    static void Rain(Effect e)
    {
        e.Pool(78, Leaf[5]);
        e.Ripple(72, Frost);
        for (int i = 0; i < 16; i++)
        {
            // Each spot has two rounds, shifted by its noise. For three quarters of a round a drop
            // falls from up to 82 pixels; in the last quarter its ring lies on the ground.
            float fallen = (e.Time * 2 + Noise.Hash(i, 2)) % 1;
            var spot = Polar(i * 137, 16 + i * 3.4f);
            var drop = fallen < 0.75f ? Drop(spot.X, spot.Y / 2 - (0.75f - fallen) * 110, 2) : Ring(spot.X, spot.Y / 2, 6, 3, 1);
            e.Shine(e.Fading(drop, 0.8f), Frost);
        }
    }

    static void Gift(Effect e)
    {
        e.Pool(28, Sky[3]);
        for (int i = 0; i < 3; i++)
        {
            var at = Polar(i * 120 + e.Time * 400, 28 * (1 - e.Time));
            e.Shine(Drop(at.X, at.Y / 2 + Chest, 4.4f), Frost);
        }
        e.Motes(4, 30, 48, Frost, 4);
    }

    static void Thorns(Effect e)
    {
        // Stays at 1 while Swell is above about 0.71, so the thorns stand at full length for a
        // while before they shrink.
        float grown = MathF.Min(1, e.Swell * 1.4f);
        e.Canvas.Fill(Oval(0, 0, 12 * grown, 5 * grown), Faded(Berry[1], 0.5f));
        foreach (var (angle, length) in new[] { (-38, 15), (34, 17), (-3, 25) })
            e.Canvas.Part(Poly(-3, 0, 0, -length * grown, 3, 0).Turned(angle).Moved(angle / 8f, 1), Leaf, 4);
    }

    static void Judgement(Effect e, Ramp ramp)
    {
        // The beam comes first, so that the ripple and the sparks lie over its foot.
        e.Beam(9, 120, ramp);
        e.Ripple(17, ramp);
        e.Sparks(-4, 4, 18, ramp);
    }
}
