/*
 * Paints the forging, breaking and repairing scenes. The sheets share positions so that they fit
 * over or after one another: Face and Wrist line up anvil, billet and hammer, while Heart and Gem
 * line up the crystal in Charge and its pieces in Crumble. Painters combine helpers such as
 * Billet, Hammer, Spray and Smoke, and work out motion from the Effect's Frame and Time. Several
 * test fixed frame numbers, so changing a frame count in Sheets means checking its painter too.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The shows of the workshop. They play on a dark screen at two or three times their size.</summary>
static class WorkshopEffects
{
    /// <summary>The heights of the anvil's face, and of the crystal's middle.</summary>
    const float Face = -32, Heart = -66;

    /// <summary>
    /// Blows ends at this angle and Poised starts from it, so the hammer doesn't jump between the
    /// two sheets.
    /// </summary>
    const float Raised = 64;

    /// <summary>The hammer's angle in each frame of the first three blows. It lands where the sound has them.</summary>
    static readonly float[] Swings = [24, 38, 46, 24, 0, 10, 34, 48, 26, 0, 12, 38, 54, 28, 0, 12, 32, 48, 58, Raised];

    /// <summary>
    /// The hammer turns about this point. At angle 0 the underside of its head lies 13 below it, at
    /// Face - 6, which is the top of the billet.
    /// </summary>
    static readonly Vector2 Wrist = new(56, Face - 19);

    static readonly Shape Gem = Poly(0, -34, 19, -16, 19, 14, 0, 34, -19, 14, -19, -16);

    [InCatalog]
    static Dictionary<string, EffectSheet> Sheets => new()
    {
        ["FX_Smith_Anvil"] = new(1, 100, Anvil),
        ["FX_Smith_Blows"] = new(Swings.Length, 65, Blows),
        ["FX_Smith_Poised"] = new(6, 110, Poised),
        ["FX_Smith_Success"] = new(12, 60, LastBlowHolds),
        ["FX_Smith_Failure"] = new(14, 70, LastBlowBreaks),
        ["FX_Show_Rays"] = new(6, 130, Rays),
        ["FX_Break_Pedestal"] = new(1, 100, Pedestal),
        ["FX_Break_Charge"] = new(24, 100, Charge),
        ["FX_Break_Burst"] = new(10, 65, Burst),
        ["FX_Break_Crumble"] = new(12, 80, Crumble),
        ["FX_Repair_Marble"] = new(4, 90, e => e.Shine(Disc(0, 0, 5) | Star(0, 0, 4, 8 + e.Frame % 2 * 3, 2.5f), Sky, 3)),
        ["FX_Repair_Shine"] = new(9, 60, RepairShine),
        ["FX_Repair_Smoke"] = new(10, 80, e => Smoke(e, 6, e.Time, 0.7f)),
        ["FX_Flash"] = new(1, 100, e => e.Canvas.Fill(Rect(-2, -2, 4, 4), White)),
        ["FX_Seal"] = new(10, 70, Seal),
    };

    static void Anvil(Effect e)
    {
        var c = e.Canvas;
        Halo(c, Face - 8, Fire[1], Fire[2]);
        c.Part(Drum(0, 27, 31, 9, 17), Earth, 2);
        c.Fill(Many(6, i => Rect(i * 10 - 26, 10 + i * 7 % 4, 1, 11 - MathF.Abs(i - 2.5f) * 2)), Earth[1]);
        c.Part(Oval(0, 1, 31, 9), Earth, 3);
        c.Fill(Ring(0, 1, 26, 7, 1), Earth[2]);

        var horn = Poly(-26, Face + 2, -58, Face + 3, -46, Face + 10, -26, Face + 15);
        var body = Poly(-28, Face, 42, Face, 42, Face + 9, 24, Face + 14, 12, Face + 18, 12, -9, 22, -3, 22, 3, 9, 3, 6, 0,
            -6, 0, -9, 3, -22, 3, -22, -3, -12, -9, -12, Face + 18, -28, Face + 14);
        c.Part(horn, Steel, 2, 0.3f, 0.62f);
        c.Part(body, Steel, 2, 0.14f, 0.62f);
        c.Fill(Rect(-28, Face, 70, 4), Steel[4]);
        c.Fill(Rect(-28, Face + 4, 70, 1) | Poly(-26, Face + 2, -54, Face + 3, -26, Face + 5), Steel[3]);
        c.Fill(Rect(31, Face + 1, 4, 2), Steel[1]);
        c.Fill(Rect(-21, Face + 3, 42, 1), Fire[4]);
    }

    static void Blows(Effect e)
    {
        // Searches backwards from this frame for the last landing, an angle of 0. Before the first
        // one the search gives -1, which makes sinceBlow one more than Frame and hasLanded false;
        // in frame 6 the blow of frame 4 gives 2.
        int sinceBlow = e.Frame - Array.LastIndexOf(Swings, 0, e.Frame);
        bool hasLanded = sinceBlow <= e.Frame;
        // Flares to 5 in a landing frame and the one after. Otherwise it is 3 until the second
        // landing, in frame 9, and 4 from then on.
        Billet(e.Canvas, hasLanded && sinceBlow < 2 ? 5 : e.Frame < 9 ? 3 : 4);
        Hammer(e.Canvas, Swings[e.Frame]);
        if (hasLanded && sinceBlow < 4)
            Spray(e with { Time = sinceBlow / 4f }, 9 + e.Frame / 5 * 2, 44 + e.Frame / 5 * 9, Flame);
    }

    static void Poised(Effect e)
    {
        Billet(e.Canvas, e.Frame is 0 or 2 ? 5 : 4);
        Hammer(e.Canvas, Raised + e.Frame % 2 * 1.5f);
    }

    static void LastBlowHolds(Effect e)
    {
        Billet(e.Canvas, 5);
        Recoil(e);
        if (e.Time < 0.75f)
            e.Shine(Ring(0, Face - 5, 78 * e.Burst, 78 * e.Burst, 4 - e.Time * 4.5f), Gold, 4);
        Spray(e, 17, 78, Flame);
    }

    static void LastBlowBreaks(Effect e)
    {
        float gap = MathF.Min(e.Frame * 2.5f, 7);
        var ramp = e.Frame < 5 ? Flame : Slate;
        // Cools from 4 to 0 over frames 0 to 4, then the ramp itself changes to Slate. Both tests
        // of frame 5 belong together.
        int step = e.Frame < 5 ? 4 - e.Frame : 3;
        e.Canvas.Part(Poly(-19, 0, -16, -6, -1, -6, -5, -3, 1, 0).Moved(-gap, Face), ramp, step);
        e.Canvas.Part(Poly(19, 0, 16, -6, 1, -6, -3, -3, 3, 0).Moved(gap, Face), ramp, step);
        Recoil(e);
        // Sparks fill frames 0 to 3, then smoke takes over at age 0.1 and reaches 1 in frame 13,
        // the sheet's last.
        if (e.Frame < 4)
            Spray(e with { Time = e.Frame / 4f }, 6, 30, Fire, 3);
        else
            Smoke(e, Face - 8, (e.Frame - 3) / 10f, 1);
    }

    /// <summary>Shafts of light that turn by one of them in a pass.</summary>
    static void Rays(Effect e) => e.Canvas.Paint(Disc(0, -48, 78), (x, y) =>
    {
        const int Count = 10;
        // turn counts in shafts, 10 to the circle. The angle alone gives -5 to 5, so adding Count
        // keeps the remainder below from going negative.
        float far = float.Hypot(x + 0.5f, y + 48.5f) / 78, turn = MathF.Atan2(y + 48.5f, x + 0.5f) / MathF.Tau * Count + Count;
        float strength = MathF.Ceiling((1 - far) * 5 + Noise.Dither(x, y) - 1) / 5;
        return (turn + 1 - e.Time) % 1 < 0.45f && strength > 0 ? Faded(Gold[far < 0.5f ? 4 : 3], strength * 0.85f) : Clear;
    });

    static void Pedestal(Effect e)
    {
        var c = e.Canvas;
        Halo(c, Heart + 22, Sky[1], Berry[2]);
        // The lid sits at the drum's second number less its last two, here 27 - 9 - 6 = 12, so the
        // two have to be moved together.
        c.Part(Drum(0, 27, 36, 9, 6), Stone, 2);
        c.Part(Oval(0, 12, 36, 9), Stone, 3);
        c.Part(Drum(0, 17, 17, 5, 20), Stone, 3);
        c.Fill(Many(3, i => Rect(i * 10 - 11, -2, 2, 13 + i % 2 * 2)), Stone[2]);
        c.Part(Drum(0, -1, 27, 7, 4), Stone, 2);
        c.Part(Oval(0, -12, 27, 7), Stone, 4);
        c.Fill(Ring(0, -12, 20, 4.5f, 1), Gold[2]);
    }

    static void Charge(Effect e)
    {
        for (int i = 0; i < 14; i++)
        {
            // The passes speed up: 1.5 of them are done at Time 0.5 and 4 at Time 1. Each streak
            // is 0.382 of a pass ahead of the one before, so they don't arrive together.
            float age = (e.Time * (2 + e.Time * 2) + i * 0.382f) % 1;
            int angle = i * 137 + 20;
            float far = 58 - age * age * 36;
            e.Shine(Limb(Polar(angle, far + age * 7), Polar(angle, far), 0.4f, 1.1f).Moved(0, Heart), Frost, 4 + i % 2);
        }

        // Still until the first crack in frame 10, then a unit left and right by turns, and two
        // units from the last crack in frame 19.
        int shiver = e.Frame < 10 ? 0 : (e.Frame % 2 * 2 - 1) * (e.Frame < 19 ? 1 : 2);
        var at = new Vector2(shiver, Heart + MathF.Round(MathF.Sin(e.Frame * 0.5f) * 2 * (1 - e.Time)));
        Crystal(e.Canvas, Gem, at, Frost, e.Frame < 15 ? 2 : 3);
        Shape[] cracks =
        [
            Stroke(0.8f, 2, -32, -3, -18, 4, -8, -1, 2),
            Stroke(0.8f, -1, 2, -10, 6, -18, 3) | Stroke(0.8f, 4, -8, 12, -9, 18, -15),
            Stroke(0.8f, -1, 2, 6, 13, 1, 22, 3, 30) | Stroke(0.8f, 6, 13, 17, 11) | Stroke(0.8f, -3, -18, -15, -14),
        ];
        // Pairs each crack with its first frame by position. Zip stops at the shorter list, so a
        // new crack needs a number of its own or it never shows. The flash comes only in that very
        // frame.
        foreach (var (crack, since) in cracks.Zip([10, 15, 19]).Where(one => e.Frame >= one.Second))
        {
            e.Canvas.Edge(crack.Moved(at), Gold[3], Gold[3]);
            e.Canvas.Fill(crack.Moved(at), White);
            if (e.Frame == since)
                e.Shine(Star(0, 0, 4, 30, 3).Moved(at), Flame);
        }
    }

    static void Burst(Effect e)
    {
        e.Shine(e.Fading(Ring(0, Heart, 60 * e.Burst, 60 * e.Burst, 7 - e.Time * 6), 0.4f), Gold, 4);
        for (int i = 0; i < 12; i++)
        {
            var at = Polar(i * 30 + Noise.Hash(i, 2) * 20, (40 + Noise.Hash(i, 5) * 22) * e.Burst) + new Vector2(0, Heart);
            e.Shine(e.Fading(Diamond(0, 0, 3, 8).Turned(i * 50 + e.Frame * 25).Moved(at)), Frost, 4);
        }
        if (e.Frame < 3)
            e.Shine(Star(0, Heart, 8, 56 - e.Frame * 12, 20 - e.Frame * 6), Flame);
    }

    static void Crumble(Effect e)
    {
        for (int i = 0; i < 6; i++)
        {
            // Cuts the gem with a 60-degree wedge. The wedge's far side is still about 52 from the
            // middle, beyond the gem's tips at 34, so the six pieces together make up the whole
            // gem.
            var piece = Gem & Poly(0, 0, Polar(i * 60 - 80, 60).X, Polar(i * 60 - 80, 60).Y, Polar(i * 60 - 20, 60).X,
                Polar(i * 60 - 20, 60).Y);
            // Pieces hang 2 units out from the middle until Time 0.2, then drift outwards steadily
            // and drop ever faster: at Time 0.7 fall is 0.5 and the drop is 20.
            float fall = MathF.Max(0, e.Time - 0.2f);
            var at = Vector2.Round(Polar(i * 60 - 50, 2 + fall * 16) + new Vector2(0, Heart + fall * fall * 80));
            e.Canvas.Form(e.Fading(piece.Moved(at), 0.5f), e.Frame < 2 ? Frost : Slate, e.Frame < 2 ? 2 - e.Frame : 3);
        }
        if (e.Frame > 4)
            Smoke(e, -16, (e.Frame - 4) / 8f, 1);
    }

    static void RepairShine(Effect e)
    {
        e.Shine(e.Fading(Ring(0, 0, 40 * e.Burst + 6, 40 * e.Burst + 6, 4 - e.Time * 3), 0.5f), Gold, 4);
        e.Sparks(0, 10, 44, Flame);
    }

    /// <summary>White, to be tinted by the grade.</summary>
    static void Seal(Effect e)
    {
        // Shrinks through 25, 20 and 15, then rests at 10 from frame 3 on.
        int size = e.Frame < 3 ? 25 - e.Frame * 5 : 10;
        e.Canvas.Fill(e.Fading(Ring(0, 0, size, size, 1.6f) | Star(0, 0, 4, size - 3, size * 0.25f)), White);
    }

    /// <summary>The light that stands behind a show, in dithered rings.</summary>
    static void Halo(Canvas c, float height, uint outer, uint inner) => c.Paint(Disc(0, height, 79), (x, y) =>
        MathF.Floor((1 - float.Hypot(x + 0.5f, y + 0.5f - height) / 79) * 6 + Noise.Dither(x, y)) is > 0 and var ring
            ? Faded(ring > 3 ? inner : outer, ring > 3 ? ring * 0.085f : ring * 0.14f)
            : Clear);

    /// <summary>
    /// heat has to be at least 2, as the edge takes the ramp colour two below it. Callers pass 3 to
    /// 5.
    /// </summary>
    static void Billet(Canvas c, int heat)
    {
        var bar = Poly(-19, Face, -16, Face - 6, 16, Face - 6, 19, Face);
        for (int ring = 3; ring > 0; ring--)
            c.Fill(Oval(0, Face, 20 + ring * heat * 0.9f, 6 + ring * heat * 0.9f).Above(Face),
                Faded(Gold[2], 0.45f - ring * 0.12f));
        c.Edge(bar, Flame[heat - 2], Flame[heat - 2]);
        c.Form(bar, Flame, heat);
    }

    static void Hammer(Canvas c, float angle)
    {
        // Parts are laid out with the wrist at the origin and the shaft along x. Turning before
        // moving keeps the wrist in place.
        Shape Held(Shape part) => part.Turned(angle).Moved(Wrist);
        c.Part(Held(Limb(-66, 0, 8, 0, 2.4f, 3)), Earth, 3);
        c.Part(Held(Limb(-12, 0, 8, 0, 3.6f, 3.6f)), Fire, 1);
        c.Fill(Held(Many(4, i => Rect(i * 5 - 10, -3, 1.2f, 6))), Fire[2]);
        c.Part(Held(Poly(-62, -15, -48, -15, -45, -7, -45, 9, -65, 9, -65, -7)), Steel, 3, 0.2f, 0.66f);
        c.Part(Held(Rect(-67, 7, 24, 6)), Steel, 4);
        c.Fill(Held(Diamond(-55, -2, 3, 4)), Gold[3]);
    }

    /// <summary>The hammer lands, springs back and is gone.</summary>
    static void Recoil(Effect e)
    {
        // The hammer gets a canvas of its own, with the same size and origin so that x and y
        // agree. It can then be thinned out pixel by pixel without touching what e.Canvas already
        // holds.
        var hammer = new Canvas(e.Canvas.Width, e.Canvas.Height, -e.Canvas.Left, -e.Canvas.Top);
        Hammer(hammer, e.Frame < 2 ? 0 : Raised * e.Burst - 20);
        // The threshold is at most 0 up to frame 4, then climbs by a quarter a frame to 1 in frame
        // 8.
        e.Canvas.Paint(hammer.Painted.Pattern((x, y) => Noise.Dither(x, y) >= (e.Frame - 4) / 4f), (x, y) => hammer[x, y]);
    }

    /// <summary>Sparks that leap from the billet, and a flash as they start.</summary>
    static void Spray(Effect e, int count, float reach, Ramp ramp, int core = 5)
    {
        if (e.Time == 0)
            e.Shine(Star(0, Face - 5, 8, reach * 0.45f, reach * 0.12f), ramp, core);
        for (int i = 0; i < count && e.Time < 0.9f; i++)
        {
            // The fan covers just over a half circle, cut into equal shares. The noise shifts each
            // spark within its share, and as it doesn't depend on the frame, a spark keeps its
            // direction.
            float angle = 178 + 184 * (i + Noise.Hash(i, count) * 0.6f) / count;
            float far = reach * e.Burst * (0.6f + Noise.Hash(i, 7) * 0.4f) + 8;
            var spark = Limb(Polar(angle, far - 10 * (1 - e.Time)), Polar(angle, far), 0.3f, 1.3f - e.Time * 0.7f);
            e.Shine(spark.Moved(0, Face - 5 + e.Time * e.Time * 14), ramp, core);
        }
    }

    /// <param name="age">From 0 to 1, when nothing is left of it.</param>
    static void Smoke(Effect e, float foot, float age, float size)
    {
        for (int i = 0; i < 7; i++)
        {
            var at = new Vector2((i - 3) * (4 + age * 5), -age * (22 + Noise.Hash(i, 4) * 30)) * size + new Vector2(0, foot);
            var puff = Disc(at, (5 + age * (5 + Noise.Hash(i, 9) * 6)) * size);
            // The threshold passes 0 only at age 0.5, so the puffs thin out in the second half of
            // their life.
            e.Canvas.Form(puff.Pattern((x, y) => Noise.Dither(x, y) >= age * 2 - 1), Stone, 2);
        }
    }

    /// <summary>
    /// step has to leave two ramp colours on either side, as side and tip each shift it by one: 3
    /// yields 5 at the upper left and 1 at the lower right.
    /// </summary>
    static void Crystal(Canvas c, Shape gem, Vector2 at, Ramp ramp, int step)
    {
        c.Edge(gem.Moved(at), ramp[0], ramp[0]);
        c.Paint(gem.Moved(at), (x, y) =>
        {
            var (across, down) = (x - at.X + 0.5f, y - at.Y + 0.5f);
            int side = across < -8 ? 1 : across > 8 ? -1 : 0;
            int tip = down < -11 - MathF.Abs(across) * 0.26f ? 1 : down > 10 + MathF.Abs(across) * 0.2f ? -1 : 0;
            return ramp[step + side + tip];
        });
        c.Fill(Rect(-15, -11, 2, 15).Moved(at), White);
    }
}
