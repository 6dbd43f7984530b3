/*
 * Paints the turtle by one of three routes: a closed shell when dead, a profile, or a view from
 * the front or behind. The two living routes each work out one shift for the body and lay the
 * parts down from far to near, so the order of calls decides what covers what. Legs take no shift,
 * which keeps the feet on the ground while the body breathes and lunges. All three routes share
 * the shell, whose place and half-width come from the caller.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A turtle as old as its mere, with a garden on its back. It rears, and drops with all its weight.</summary>
[PaintsUnit(61011)]
sealed class Mossback(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>How far the fore part is off the ground.</summary>
    float Rise => pose.Strikes ? pose.Pick(11, -2, 1) : 0;

    /// <summary>
    /// Rounding makes the sway jump between whole units from -2 to 2: at phase 0.3 the sine is
    /// 0.296, doubled 0.59, so the body stands at 1.
    /// </summary>
    float Rock => pose.Walks ? MathF.Round(MathF.Sin(pose.Phase) * 2) : 0;

    protected override void Paint()
    {
        // Death comes first, because a dead pose also has a facing and would otherwise be drawn
        // with legs and head out.
        if (pose.Dead)
            Withdrawn();
        else if (pose.Side)
            Profile();
        else
            EndOn();
    }

    void Profile()
    {
        // Up is negative y, so a rise is subtracted. At a Rise of 11 the body goes up by 5.5,
        // while the fore feet go up by the full 11.
        var shift = new Vector2(Lunge, pose.Breath - Rise * 0.5f);
        c.Part(Taper(6, 1.5f, -40, -20, -50, -14, -57, -15).Moved(shift), Leaf, 2);
        // The legs at -27 and 5 share side 1, those at 13 and -36 share side -1, so a far hind leg
        // swings with the near fore leg. The far pair comes first, in the darker step.
        Leg(-27, 1, 1);
        Leg(13, -1, 1, Rise);
        Leg(-36, -1, 2);
        Leg(5, 1, 2, Rise);
        Shell(shift - new Vector2(12, 0), 40);
        Head(shift + new Vector2(36 + (pose.Strikes ? pose.Pick(-4, 4, 2) : 0), -31 - Rise * 0.8f + Rock));
    }

    void EndOn()
    {
        // From behind, the head goes in first and high, at -56, and the shell then covers its
        // lower part. From the front it goes in last, at -21, over the shell.
        var shift = new Vector2(Rock, pose.Breath + LungeDown * 0.6f);
        if (pose.Back)
            Head(shift + new Vector2(0, -56 - Rise));
        // Seen from behind these are the hind legs, which stay down when the fore part rears, so
        // they get no lift.
        Leg(-36, 1, 1, pose.Back ? 0 : Rise);
        Leg(36, -1, 1, pose.Back ? 0 : Rise);
        if (pose.Back)
            c.Part(Taper(6, 1.5f, 0, -16, 3, -6, 7, 0).Moved(shift), Leaf, 2);
        Shell(shift - new Vector2(0, Rise * 0.4f), 46);
        if (pose.Front)
            Head(shift + new Vector2(0, -21 - Rise * 0.4f + (pose.Strikes ? pose.Pick(-3, 4, 2) : 0)));
    }

    /// <summary>
    /// Joins a hip at a fixed height to a foot placed by Footfall. A lift below zero counts as
    /// zero: Rise drops to -2 in a strike and would otherwise push the foot below its resting line.
    /// </summary>
    void Leg(float x, int side, int step, float lift = 0)
    {
        var foot = Footfall(side, 6) + new Vector2(x, -5 - Math.Max(0, lift));
        var leg = Limb(new(x * 0.86f, -24), foot, 10, 9) | Oval(foot + new Vector2(pose.Side ? 2 : 0, 1), 11, 6);
        c.Part(leg, Leaf, step, 0.3f, 0.7f);
        // Marks two wide repeat after eight, on each fourth row, with alternate rows moved by
        // four: row 0 has 0 and 1, row 4 has 4 and 5. Callers pass a step of 1 or 2, so the index
        // stays at zero or above.
        c.Fill(leg.Pattern((px, py) => Noise.Mod(px + Noise.Mod(py, 8) / 4 * 4, 8) < 2 && Noise.Mod(py, 4) == 0), Leaf[step - 1]);
        c.Form(Many(3, i => Oval(foot + new Vector2(i * 6 - (pose.Side ? 3 : 6), 5), 2.4f, 2)), Earth, 4);
    }

    void Shell(Vector2 at, float half)
    {
        // The dome stays unmoved while masks and moss are worked out from it, and is moved only
        // for painting. That way the textures travel with the shell instead of sliding over it.
        var dome = Oval(0, -34, half, 40).Above(-28);
        c.Part(dome.Moved(at), Earth, 2, 0.24f, 0.62f, 0.86f);
        Scutes(dome, half, at);
        var rim = Limb(3 - half, -25, half - 3, -25, 5.5f, 5.5f);
        c.Part(rim.Moved(at), Earth, 3, 0.3f, 0.7f);
        // Nine grooves, centred on the fifth: at a half of 44 they stand 10 apart, from -40 to 40.
        c.Fill((rim & Many(9, i => Rect((i - 4) * half / 4.4f - 0.5f, -31, 1, 12))).Moved(at), Earth[1]);

        // The edge of the moss sinks with the square of x: before the noise it lies at -57 in the
        // middle and at -47.1 where x is 30. Three columns share one hash, and the 90 keeps the
        // number positive over the widest shell, so the groups stay even across zero.
        var moss = dome.Where((x, y) => y < -57 + x * x * 0.011f + Noise.Hash((int)(x + 90) / 3, 0, 71) * 9);
        c.Form(moss.Moved(at), Leaf, 2, 0.4f, 0.8f);
        c.Fill(moss.Hem().Moved(at), Leaf[0]);
        Garden(at);
    }

    /// <summary>Plates with a lighter heart, in two staggered rows.</summary>
    void Scutes(Shape dome, float half, Vector2 at)
    {
        foreach (var (count, y, ry) in new[] { (4, -38f, 8f), (3, -53f, 8f) })
        {
            // Centring on (count - 1) / 2 is what staggers the rows: four plates stand at -1.5,
            // -0.5, 0.5 and 1.5 spacings, three at -1, 0 and 1.
            var plates = Many(count, i => Diamond((i - (count - 1) / 2f) * half * 0.56f, y, half * 0.25f, ry));
            // The outline is masked again by the moved dome, so it cannot run past the edge of the
            // shell.
            c.Fill((plates & dome).Border.Moved(at) & dome.Moved(at), Earth[1]);
            c.Form((plates & dome).Moved(at), Earth, 3, 0.35f, 0.7f);
        }
    }

    /// <summary>
    /// Offsets here are fixed and take no account of the shell's half-width, so the garden has the
    /// same size in each view.
    /// </summary>
    void Garden(Vector2 at)
    {
        c.Part(Poly(-27, -60, -25, -73, -19, -78, -13, -73, -12, -62).Moved(at), Stone, 3, 0.25f, 0.62f);
        c.Fill((Ring(-19, -69, 3, 3, 1) | Rect(-19.5f, -66, 1, 4)).Moved(at), Water[4]);
        c.Part(Taper(3, 1.6f, 9, -66, 8, -76, 10, -86).Moved(at), Earth, 2);
        foreach (var (x, y, r) in new[] { (1f, -88f, 8f), (19f, -87f, 8f), (10f, -96f, 9f) })
            c.Part(Disc(x, y, r).Moved(at), Leaf, 3, 0.36f, 0.72f);
        c.Form((Oval(10, -88, 13, 7) | Disc(9, -94, 6)).Moved(at), Leaf, 3, 0.4f, 0.75f);
        foreach (var (x, y) in new[] { (3f, -91f), (15f, -97f), (20f, -86f), (9f, -85f) })
            c.Grid(at.X + x, at.Y + y, Berry, "43", "32");
    }

    void Head(Vector2 at)
    {
        if (pose.Side)
        {
            c.Part(Limb(at - new Vector2(17, -4), at - new Vector2(6, -2), 8, 8), Leaf, 2);
            c.Part((Oval(0, 0, 13, 10.5f) | Oval(8, 3, 9, 7)).Moved(at), Leaf, 3, 0.3f, 0.72f);
            c.Part(Poly(8, -2, 16, 0, 18, 6, 15, 9, 9, 4).Moved(at), Straw, 3);
            c.Fill(Stroke(0.7f, -1, 7, 7, 5, 12, pose.Strikes ? 9 : 6).Moved(at), Leaf[0]);
        }
        else
        {
            c.Part((Oval(0, 0, 16, 12.5f) | Oval(0, 5, 12, 10)).Moved(at), Leaf, 3, 0.26f, 0.72f);
            if (pose.Back)
                return;
            c.Part(Poly(-7, 2, 7, 2, 5, 11, 0, 14, -5, 11).Moved(at), Straw, 3);
            c.Fill(Stroke(0.7f, -9, 8, -5, 10, 0, pose.Strikes ? 8 : 11, 5, 10, 9, 8).Moved(at), Leaf[0]);
        }
        Brow(at);
    }

    /// <summary>Eyes of amber under shaggy brows: it has seen worse than you.</summary>
    void Brow(Vector2 at)
    {
        // The outline, the iris and the pupil go on in that order, each over the last.
        var eye = pose.Side ? Oval(3, -3, 3.4f, 3) : Oval(8, -3, 3.4f, 3).Pair;
        c.Fill(eye.Border.Moved(at), Line);
        c.Fill(eye.Moved(at), pose.Strikes ? Fire[4] : Gold[3]);
        c.Fill((pose.Side ? Rect(3, -5, 2, 4) : Rect(7, -5, 2, 4).Pair).Moved(at), Line);
        var brow = pose.Side ? Stroke(2, -3, -8, 8, -6) : Stroke(2, 4, -6.5f, 14, -9).Pair;
        c.Part(brow.Moved(at), Marble, 4);
    }

    /// <summary>Beaten, it only goes indoors.</summary>
    void Withdrawn()
    {
        // Lowering the shell by 22 brings the line of its rim from -25 to -3, near the ground. The
        // dark opening goes in before it and the two glints after it.
        var at = new Vector2(0, 22);
        c.Part(Oval(30, -8, 13, 8), Ink, 0);
        Shell(at, 44);
        c.Fill(Rect(31, -9, 3, 1) | Rect(37, -9, 3, 1), Gold[2]);
    }
}
