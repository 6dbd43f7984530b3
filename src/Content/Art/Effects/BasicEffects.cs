/*
 * Paints the effects of skills, blows, rewards and markers, each as a method that draws the moment
 * its Effect stands at. The marked dictionary binds names to these methods, some directly and some
 * through a lambda that sets size and ramp, and Catalog collects it by reflection. The methods
 * keep no state: the picture follows from the Effect's Time, Frame, Burst and Swell and from the
 * arguments. Larger effects are built from smaller ones such as Hit, Wind and Blessing. Rows count
 * downwards, so negative y lies above the ground, and what is drawn later covers what came before.
 */
using static Orvane.Content.Art.EffectSheet;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What skills, blows and good news look like.</summary>
static class BasicEffects
{
    const float Chest = Effect.Chest;

    /// <summary>
    /// Catalog.Named joins this with the other marked dictionaries and throws on a name used in two
    /// of them. Within this one a repeated key would silently replace the earlier entry.
    /// </summary>
    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Attack"] = Aimed(5, 45, e => Slash(e, 26, Marble)),
        ["FX_Cleave"] = Aimed(7, 45, Cleave),
        ["FX_Bash"] = AtChest(7, 50, Bash),
        ["FX_Whirl"] = AtChest(9, 45, Whirl),
        ["FX_Ward"] = AtChest(9, 65, Ward),
        ["FX_Stab"] = AtChest(6, 45, Stab),
        ["FX_Venom"] = AtChest(9, 70, Venom),
        ["FX_Haste"] = AtChest(8, 55, Haste),
        ["FX_Volley"] = AtChest(9, 50, Volley),
        ["FX_Fire"] = AtChest(9, 60, Blaze),
        ["FX_Frost"] = AtChest(9, 65, Icicles),
        ["FX_Spark"] = AtChest(7, 55, Lightning),
        ["FX_Gaze"] = AtChest(9, 70, Gaze),
        ["FX_Mend"] = AtChest(9, 70, Mend),
        ["FX_Roots"] = AtChest(9, 70, Roots),
        ["FX_Light"] = AtChest(9, 60, e => Blessing(e, Flame, 14)),
        ["FX_Hit"] = AtChest(5, 45, e => Hit(e, 11, Flame)),
        ["FX_HitCritical"] = AtChest(6, 50, e => Hit(e, 20, Flame)),
        ["FX_HitMagic"] = AtChest(5, 50, e => Hit(e, 14, Frost)),
        ["FX_Cast"] = new(8, 80, Circle) { Anchor = -24 },
        ["FX_Warning"] = new(4, 110, e => Warning(e, 14)) { Loops = true, IsUnderfoot = true },
        ["FX_LevelUp"] = new(12, 70, LevelUp) { Sound = "fx_levelup" },
        ["FX_UpgradeJob"] = new(12, 80, e => Blessing(e, Blossom, 24)) { Sound = "fx_levelup" },
        ["Revive"] = new(12, 75, e => Blessing(e, Frost, 18)),
        ["FX_Resurrect"] = AtChest(12, 75, e => Blessing(e, Frost, 18)),
        ["FX_SpawnPet"] = new(7, 60, e => Puff(e, 18, Chest / 2)),
        ["FX_DespawnPet"] = new(7, 50, e => Puff(e, 14, Chest / 2)),
        ["Player_Foot"] = new(6, 100, FootMark) { Loops = true, IsUnderfoot = true },
        ["Boost_Ready"] = new(8, 70, e => e.Motes(5, 28, 40, Flame, 5)) { Loops = true },
        ["Boost_Run"] = new(8, 45, e => Wind(e, Flame, 5)) { Loops = true },
        ["Boost_Object"] = new(7, 55, e => e.Sparks(0, 10, 26, Flame)),
        ["FX_Stardust"] = new(8, 75, e => e.Motes(2, 8, 16, Flame, 5)),
        ["FX_DropGlow"] = new(8, 100, e => e.Motes(3, 18, 26, Marble, 5)) { Loops = true },
        ["FX_Target"] = new(6, 100, Target) { Loops = true },
    };

    /// <summary>
    /// The start angle follows Burst, from -100 at 0 to 70 at 1, while Swell sets the length and
    /// thickness. The arc is pushed sideways by a quarter of its radius.
    /// </summary>
    public static void Slash(Effect e, float radius, Ramp ramp) =>
        e.Shine(Effect.Arc(radius, 1, e.Burst * 170 - 100, 30 + 120 * e.Swell,
            radius * 0.4f * e.Swell + 1).Moved(radius / 4, Chest), ramp);

    public static void Cleave(Effect e)
    {
        // Both arcs share their angle, so they sweep as one; the second is shorter and half as
        // thick and forms the bright heart of the first.
        e.Shine(Effect.Arc(44, 0.8f, e.Burst * 220 - 110, 60 + 130 * e.Swell, 20 * e.Swell).Moved(14, Chest), Flame, 3);
        e.Shine(Effect.Arc(43, 0.8f, e.Burst * 220 - 110, 40 + 110 * e.Swell, 10 * e.Swell).Moved(14, Chest), Flame);
    }

    public static void Hit(Effect e, float size, Ramp ramp)
    {
        // The star grows while its inner radius shrinks: for size 20 they go from 14 and 7 to 28
        // and 3 at time 0.5. The inner one would reach zero at 0.875, so the star must end before
        // that.
        if (e.Time < 0.5f)
            e.Shine(Star(0, 0, 6, size * (0.7f + e.Time * 1.4f), size * (0.35f - e.Time * 0.4f)).Turned(15).Moved(0, Chest),
                ramp);
        e.Sparks(Chest, 7, size * 1.7f, ramp);
    }

    public static void Bash(Effect e)
    {
        e.Pool(36, Gold[4]);
        e.Ripple(34, Flame);
        // The remainder gives the seven stones uneven heights of 0, 11, 5, 16, 10, 4 and 15 on top
        // of 14, without a random source, so each build paints the same.
        for (int i = 0; i < 7; i++)
            e.Canvas.Part(Diamond((i - 3) * 10 * e.Burst, -e.Swell * (14 + i * 11 % 17), 3.4f - e.Time, 3.4f - e.Time), Stone, 3);
        Hit(e, 17, Flame);
    }

    public static void Whirl(Effect e)
    {
        // The two blades stand half a turn apart and go round together.
        for (int blade = 0; blade < 2; blade++)
            e.Shine(Effect.Arc(30 + 16 * e.Burst, 0.55f, e.Time * 600 + blade * 180, 140, 12 * e.Swell).Moved(0, -12), Frost);
    }

    public static void Ward(Effect e)
    {
        float radius = 14 + 14 * e.Burst;
        var bubble = Disc(0, Chest - 2, radius);
        e.Canvas.Fill(bubble, Faded(Gold[4], 0.4f * e.Swell));
        // A slanting band of light crosses the bubble: its line is x + y = Chest - 36 + 80 * Time,
        // so it moves from the upper left to the lower right. Filtering the bubble keeps it
        // inside.
        e.Canvas.Fill(bubble.Where((x, y) => MathF.Abs(x + y - Chest + 36 - e.Time * 80) < 4), Faded(White, 0.55f));
        e.Shine(e.Fading(Ring(0, Chest - 2, radius, radius, 2.2f)), Flame);
        e.Motes(4, 52, 50, Flame, 5);
    }

    public static void Stab(Effect e)
    {
        // The cut is turned about the origin before it is moved, which keeps it centred on the
        // chest. It gets longer with Burst and thins to nothing at time 1.
        Shape Cut(float angle) => Diamond(0, 0, 10 + 20 * e.Burst, 3.4f * (1 - e.Time)).Turned(angle).Moved(0, Chest);
        // The first frame has one cut, the later ones a second across it.
        e.Shine(e.Frame == 0 ? Cut(-35) : Cut(-35) | Cut(40), Blossom);
        e.Sparks(Chest, 5, 24, Fire, 4);
    }

    public static void Venom(Effect e)
    {
        // A ramp of its own with steps 0 to 4, so the calls below must ask for step 4 at most.
        var bile = new Ramp(Berry[0], Berry[0], Berry[1], Leaf[4], Leaf[5]);
        e.Pool(32, Berry[2]);
        // Higher puffs swing less, 24 pixels for the lowest and 8 for the ninth, so the cloud
        // narrows upwards.
        var fumes = Many(9, i =>
            Oval(MathF.Sin(i * 2.4f + e.Time * 4) * (24 - i * 2) * e.Burst, -i * 4 * e.Burst, 12 * e.Swell, 6 * e.Swell));
        // The shade depends on where a pixel lies: step 4 if the cloud ends within two rows above,
        // 3 if it goes on three rows below, else 1. The tests ask the whole cloud, not the fading
        // one, so that fading makes no new rims.
        e.Canvas.Paint(e.Fading(fumes), (x, y) =>
            Faded(Berry[!fumes.Contains(x, y - 2) ? 4 : fumes.Contains(x, y + 3) ? 3 : 1], 0.72f));
        e.Motes(6, 44, 46, bile, 4, size => Disc(0, 0, size));
        // The skull and its holes pass through the same function and therefore rise and fade
        // together.
        Shape Risen(Shape shape) => e.Fading(shape.Moved(0, -34 - 24 * e.Burst), 0.75f);
        e.Shine(Risen(Oval(0, 0, 9, 8) | Rect(-5, 5, 10, 7)), bile, 4);
        e.Canvas.Fill(Risen((Disc(4, 1, 2.6f) | Poly(0, 3, 2, 7, 0, 7) | Rect(1, 9, 1, 3)).Pair), Berry[0]);
    }

    public static void Haste(Effect e)
    {
        e.Pool(28, Water[4]);
        Wind(e, Frost, 5);
        // One wing is drawn and then paired. It is moved out by 9 first, which leaves room for the
        // body between the two.
        var wing = Poly(0, 0, 3, -10, 12, -16, 27, -19, 22, -11, 17, -9, 22, -8, 16, -3, 11, -3, 14, 0, 6, 3)
            .Turned(20 - 34 * e.Swell);
        e.Canvas.Part(e.Fading(wing.Moved(9, Chest).Pair, 0.75f), Frost, 5, 0.1f, 0.6f);
        e.Motes(5, 40, 56, Frost, 5, size => Rect(-0.5f, -size * 2, 1, size * 4));
    }

    public static void Wind(Effect e, Ramp ramp, int core)
    {
        // Two full turns over the effect bring each arc back to its start, so a looping sheet has
        // no jump. The three arcs are 120 degrees apart and get narrower upwards.
        for (int i = 0; i < 3; i++)
            e.Shine(Effect.Arc(21 - i * 2, 0.4f, e.Time * 720 + i * 120, 170, 5).Moved(0, -4 - i * 13), ramp, core);
    }

    public static void Volley(Effect e)
    {
        e.Pool(40, Gold[4]);
        for (int i = 0; i < 7; i++)
        {
            // The remainder shuffles the delays. Arrow 0 starts at flight 0.3 and lands at time
            // 0.27; arrow 2 waits 6 * 0.17, appears after about 0.28 and lands at 0.66.
            float flight = e.Time * 2.6f - i * 3 % 7 * 0.17f + 0.3f, x = i * 10 - 30, y = i * 5 % 3 * 9 - 9;
            // Zero from the landing on, so the arrow stays stuck where it hit.
            float toGo = MathF.Max(0, 1 - flight);
            if (flight <= 0)
                continue;
            // The way of 26 across and 80 down matches the turn of 18 degrees, so an arrow flies
            // along its own shaft. Change one and the other must follow.
            Shape Placed(Shape shape) => shape.Turned(18).Moved(x + toGo * 26, y - toGo * 80);
            if (toGo > 0)
                e.Canvas.Fill(Placed(Poly(-2, -24, 0, -52, 2, -24)), Faded(White, 0.6f));
            else if (flight < 1.5f)
                e.Shine(Star(x, y, 6, 9, 3), Flame);
            e.Canvas.Part(Placed(Rect(-0.6f, -26, 1.3f, 24)), Earth, 4);
            e.Canvas.Fill(Placed(Poly(0, -18, 3.4f, -22, 3.4f, -30, 0, -25).Pair), White);
            e.Canvas.Part(Placed(Poly(-4, -7, 4, -7, 0, 2)), Steel, 4);
        }
    }

    public static void Blaze(Effect e)
    {
        e.Pool(42, Gold[3]);
        e.Ripple(26, Flame, 3);
        // Different frame offsets keep the three fires from flickering alike; the large one comes
        // last and stands in front.
        Hearths.Flames(e.Canvas, -13, 0, 9 * e.Swell, e.Frame + 1);
        Hearths.Flames(e.Canvas, 13, 0, 10 * e.Swell, e.Frame + 2);
        Hearths.Flames(e.Canvas, 0, 3, 19 * e.Swell, e.Frame);
        e.Motes(6, 40, 64, Flame, 4, size => Disc(0, 0, size / 3));
    }

    public static void Icicles(Effect e)
    {
        e.Pool(42, Water[5]);
        e.Ripple(30, Frost);
        // The tall spike in the middle is last, so that it covers the feet of the others.
        foreach (var (angle, length) in new[] { (-48, 24), (46, 26), (-22, 38), (20, 35), (-2, 50) })
        {
            // Spikes start at a quarter of their length and are full at time 0.25. They vanish at
            // 0.75, after the sparks have begun at 0.6, so there is no empty moment between.
            float grown = length * MathF.Min(1, 0.25f + e.Time * 3);
            var spike = Poly(-3, 0, -5.5f, grown * -0.55f, 0, -grown, 5.5f, grown * -0.55f, 3, 0)
                .Turned(angle).Moved(angle / 5f, 2);
            if (e.Time < 0.75f)
                e.Canvas.Part(spike, Frost, 3, 0.4f, 0.62f);
        }
        if (e.Time > 0.6f)
            e.Sparks(Chest, 12, 34, Frost);
    }

    public static void Lightning(Effect e)
    {
        e.Pool(40, White);
        e.Ripple(24, Frost);
        // Eight x and y pairs climb 15 rows each, swinging right at odd points and left at even
        // ones. Halving the frame as a whole number holds each shape for two frames.
        float[] path = [.. Enumerable.Range(0, 8).SelectMany(i =>
            new[] { i == 0 ? 0 : (i % 2 * 2 - 1) * (3 + Noise.Hash(i, e.Frame / 2) * 9), i * -15 })];
        // Indexes 8 and 9 are the fifth point of the path, at row -60. It always lies to the left,
        // where the side branch goes on.
        if (e.Time < 0.7f)
            e.Shine(Taper(3.6f - e.Time * 3, 1, path) | Taper(1.4f, 0.5f, path[8], path[9], -19, -48, -14, -38, -24, -26), Flame);
        e.Sparks(-4, 9, 28, Flame);
    }

    public static void Gaze(Effect e)
    {
        const float Above = -52;
        // The eye is where two discs of radius 25 overlap. At Swell 0 their centres lie 24 off the
        // middle and leave a slit 2 high; at 1 they lie 14 off and it opens to 22. Iris and pupil
        // are cut by the same shape, so the lids cover them.
        float shut = 24 - 10 * e.Swell;
        var eye = Disc(0, Above + shut, 25) & Disc(0, Above - shut, 25);
        e.Pool(32, Berry[2]);
        e.Ripple(28, Berry, 4);
        e.Shine(eye, Blossom);
        e.Canvas.Form(Disc(0, Above, 8) & eye, Berry, 2);
        e.Canvas.Fill(Oval(0, Above, 2.2f, 6) & eye, Line);
        e.Motes(4, 36, 34, Berry, 4);
    }

    public static void Mend(Effect e)
    {
        // Six steps, so that step 5, which the motes ask for, is white.
        var life = new Ramp(Leaf[1], Leaf[1], Leaf[2], Leaf[2], Water[5], White);
        e.Beam(13, 60, Water);
        e.Ripple(22, life);
        e.Motes(6, 36, 50, life, 5, size => Rect(-size - 1, -1, size * 2 + 2, 2) | Rect(-1, -size - 1, 2, size * 2 + 2));
    }

    // They break out of the ground on either side, leaving the middle to whoever they hold, and curl at their tips.
    public static void Roots(Effect e)
    {
        const int Joints = 12;
        float grown = MathF.Min(1, e.Swell * 1.3f);
        e.Pool(36, Leaf[1]);
        // Sorted by y, so that the roots nearer the viewer are painted over those behind.
        foreach (var (x, y, tall) in new[] { (-14, -5, 54), (15, -4, 46), (-27, 2, 34), (28, 3, 36), (-6, 8, 24), (9, 9, 18) })
        {
            List<float> path = [x, y];
            // Growth adds joints: 6 of the 12 at half growth. With none, the path is only its
            // starting point.
            for (int joint = 0; joint < Joints * grown; joint++)
            {
                // The cube keeps the curl for the end: a root sets out 30 degrees outwards, and by
                // the last joint has turned about 224 degrees the other way. The sign of x mirrors
                // this for the left side.
                float along = joint / (float)Joints, turn = along * along * along * 330 - 30 * MathF.Cos(along * 7);
                var step = Polar(-90 - MathF.Sign(x) * turn, tall / 9f);
                path.AddRange(path[^2] + step.X, path[^1] + step.Y);
            }
            e.Canvas.Part(Oval(x, y, 7, 3), Earth, 1);
            e.Canvas.Part(Taper(3.4f, 0.8f, [.. path]), Earth, 3);
            // Dividing by 4 and doubling gives an even index, which is always an x with its y
            // behind it: 26 numbers give 12, the seventh point.
            int middle = path.Count / 4 * 2;
            e.Canvas.Part(Oval(0, -6, 2.6f * grown, 5 * grown).Turned(MathF.Sign(x) * 60).Moved(path[middle], path[middle + 1]),
                Leaf, 4);
        }
    }

    public static void Blessing(Effect e, Ramp ramp, float width)
    {
        e.Beam(width, 110, ramp);
        e.Ripple(width * 2, ramp);
        e.Motes(7, width * 3, 76, ramp, 5);
    }

    public static void LevelUp(Effect e)
    {
        Blessing(e, Flame, 20);
        var chevron = Poly(0, -8, 12, 3, 12, 9, 0, -1, -12, 9, -12, 3);
        // Two chevrons, 12 rows apart, climb from -40 at Burst 0 to -84 at 1.
        e.Canvas.Part((chevron | chevron.Moved(0, 12)).Moved(0, -40 - 44 * e.Burst), Gold, 3);
    }

    public static void Circle(Effect e)
    {
        e.Canvas.Fill(Oval(0, 0, 24, 12), Faded(Sky[3], 0.25f));
        e.Canvas.Fill(Ring(0, 0, 24, 12, 1.2f) | Ring(0, 0, 15, 7.5f, 1), Water[4]);
        // Polar is asked twice with different radii to get an ellipse that runs between the two
        // rings. Over the effect each diamond moves 60 degrees, to where the next one began.
        e.Shine(Many(6, i => Diamond(Polar((i + e.Time) * 60, 19.5f).X, Polar((i + e.Time) * 60, 9.7f).Y, 2.4f, 1.8f)), Frost);
        e.Motes(4, 36, 32, Frost, 5);
    }

    public static void Warning(Effect e, float half)
    {
        var area = Rect(-half, -half, half * 2, half * 2);
        e.Canvas.Fill(area, Faded(Fire[2], 0.2f + 0.3f * e.Swell));
        e.Canvas.Fill(area.Border, Fire[3]);
    }

    public static void Puff(Effect e, float size, float y)
    {
        // Seven discs 51 degrees apart nearly close the circle. They shrink with time but keep a
        // twentieth of the size at time 1.
        var cloud = Many(7, i =>
            Disc(Polar(i * 51, size * e.Burst).X, Polar(i * 51, size * 0.6f * e.Burst).Y, size * 0.5f * (1.1f - e.Time)));
        e.Canvas.Form(cloud.Moved(0, y - e.Time * size * 0.6f), Marble, 4);
    }

    public static void FootMark(Effect e) => e.Shine(Ring(0, 0, 18 + e.Swell, 9, 2), Frost);

    public static void Target(Effect e)
    {
        float radius = 17 + 2 * e.Swell;
        // Cutting out the strips along both axes leaves four separate corner arcs of the ring.
        e.Shine(Ring(0, 0, radius, radius / 2, 1.6f).Where((x, y) => MathF.Abs(x) > 4 && MathF.Abs(y) > 2), Flame, 3);
    }
}
