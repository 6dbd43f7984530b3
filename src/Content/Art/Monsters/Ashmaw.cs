/*
 * Paints one frame of a winged dragon from overlapping shapes, where a later part covers an
 * earlier one. Paint picks one of three pictures: the fallen body, the profile, which looks to the
 * right, or the view end on. Shift carries the movement of the body and Beat the height of the
 * wings. Tail, Wing and Leg add Shift themselves and take points of the body at rest; Belly, Neck,
 * Profiled and Facing use their points as they come, so a moving body needs Shift added before the
 * call.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A dragon that has slept in a forge until its belly took fire. It beats its wings, and bites from above.</summary>
[PaintsUnit(62011)]
sealed class Ashmaw(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>How high the wings stand, from -1 to 1.</summary>
    float Beat => pose.Dead ? -1 : pose.Strikes ? pose.Pick(1f, -0.7f, 0) : pose.Walks ? MathF.Sin(pose.Phase) : 0.3f - pose.Breath * 0.4f;

    /// <summary>
    /// The sideways lunge counts only in profile. The downward one is cut to 0.4, as the head has
    /// strike positions of its own on top of it.
    /// </summary>
    Vector2 Shift => new(pose.Side ? Lunge : 0, pose.Breath + LungeDown * 0.4f);

    /// <summary>
    /// Death is tested before the direction, so a dead dragon gets the fallen picture whichever way
    /// it faces.
    /// </summary>
    protected override void Paint()
    {
        if (pose.Dead)
            Fallen();
        else if (pose.Side)
            Profile();
        else
            EndOn();
    }

    /// <summary>
    /// Goes from the far side to the near one: far wing and legs in the darker step 1, then trunk
    /// and neck, then near legs and wing in step 2, and the head over them.
    /// </summary>
    void Profile()
    {
        // A strike lifts the head to -84, brings it down to -44 and lets it recover to -56; at
        // rest it is at -76.
        var head = Shift + (pose.Strikes ? pose.PickPoint((24, -84), (31, -44), (32, -56)) : new Vector2(35, -76));
        Wing(shape => shape.Turned(14).Moved(2, -4), 1);
        Tail(-18, -26, -40, -16, -50, -6, -60, -14 + Beat * 3);
        Leg(12, -1, 1);
        Leg(-16, 1, 1);
        c.Part((Oval(-6, -34, 23, 17) | Oval(12, -37, 14, 15)).Moved(Shift), Fire, 2, 0.26f, 0.66f, 0.9f);
        Belly(Oval(8, -29, 17, 10).Moved(Shift), Shift + new Vector2(8, -26));
        Neck(Shift + new Vector2(17, -44), head);
        Leg(6, 1, 2);
        Leg(-20, -1, 2);
        Wing(shape => shape, 2);
        Profiled(head);
    }

    /// <summary>
    /// Seen from behind, the head comes first, so that the body hides its lower part, and wings and
    /// tail come last. Seen from the front, tail and wings come first and the head ends the
    /// picture.
    /// </summary>
    void EndOn()
    {
        if (pose.Back)
            Facing(Shift + new Vector2(0, -82));
        else
            Tail(10, -20, 32, -14, 44, -6, 56, -14);
        if (pose.Front)
            Wings();
        Leg(-15, 1, 2);
        Leg(15, -1, 2);
        c.Part((Oval(0, -36, 21, 21) | Oval(0, -24, 17, 13)).Moved(Shift), Fire, 2, 0.26f, 0.66f, 0.9f);
        if (pose.Back)
        {
            Ridge(0, -66, 0, -22);
            Wings();
            Tail(0, -24, 4, -10, -4, 2, 8, 8);
            return;
        }
        Belly(Oval(0, -31, 13, 19).Moved(Shift), Shift + new Vector2(0, -30));
        var head = Shift + (pose.Strikes ? pose.PickPoint((0, -82), (0, -40), (0, -52)) : new Vector2(0, -72));
        Neck(Shift + new Vector2(0, -48), head);
        Facing(head);
    }

    /// <summary>
    /// Beat is -1 here, so the wing hangs at its lowest before it is turned and let down by 23 to
    /// lie over the body.
    /// </summary>
    void Fallen()
    {
        Tail(-22, -8, -36, -5, -46, -4, -54, -10);
        c.Part(Oval(-10, -14, 24, 14), Fire, 2, 0.26f, 0.66f);
        Ridge(-26, -24, 4, -25);
        c.Part(Taper(9, 6, 6, -14, 18, -9, 28, -9), Fire, 2);
        Wing(shape => shape.Turned(-14).Moved(18, 23), 2);
        Profiled(new(34, -9));
    }

    /// <summary>
    /// The points are x and y in turn, from root to tip. The last pair also places the spike, so
    /// there must be an even number of them.
    /// </summary>
    void Tail(params float[] points)
    {
        c.Part(Taper(8, 2, points).Moved(Shift), Fire, 2);
        var tip = Shift + new Vector2(points[^2], points[^1]);
        c.Part(Diamond(tip.X, tip.Y, 5, 7), Slate, 2);
    }

    /// <summary>
    /// Only the hip takes Shift. The foot comes from Footfall, so the leg stretches or shortens as
    /// the body moves over it.
    /// </summary>
    void Leg(float x, int side, int step)
    {
        var foot = Footfall(side, 7) + new Vector2(x + (pose.Side ? 3 : 0), -4);
        c.Part(Limb(new Vector2(x, -22) + Shift, foot, 9, 6) | Oval(foot + new Vector2(pose.Side ? 3 : 0, 1), 10, 5), Fire, step);
        // The talons are 6 apart: at -6, 0 and 6 from the foot end on, and at -1, 5 and 11 in
        // profile, where they point forwards.
        c.Part(Many(3, i => Poly(-2, 0, 2, 0, 0, 5).Moved(foot + new Vector2(i * 6 - (pose.Side ? 1 : 6), 1))), Slate, 3);
    }

    /// <summary>The plates of the belly, with the furnace showing through their seams.</summary>
    void Belly(Shape plates, Vector2 heart)
    {
        c.Form(plates, Gold, 2, 0.3f, 0.75f);
        // A seam is a row whose y divides by 6, such as -36 or -30. The bright colour goes over
        // the dull one, less than 7 pixels to either side of the heart.
        c.Fill(plates.Pattern((_, y) => Noise.Mod(y, 6) == 0), Flame[2]);
        c.Fill(plates.Pattern((x, y) => Noise.Mod(y, 6) == 0 && MathF.Abs(x - heart.X) < 7), Flame[5]);
    }

    void Neck(Vector2 from, Vector2 to)
    {
        // In profile the middle of the neck is pushed 4 forwards, which makes a curve of it; end
        // on it stays straight.
        var bend = (from + to) / 2 + new Vector2(pose.Side ? 4 : 0, 0);
        c.Part(Taper(11, 7, from.X, from.Y, bend.X, bend.Y, to.X, to.Y), Fire, 2, 0.28f, 0.68f);
        if (pose.Front)
            Belly(Taper(5, 4, from.X, from.Y, to.X, to.Y), from);
        else
            Ridge(from.X - 11, from.Y + 2, to.X - 9, to.Y + 3);
    }

    /// <summary>
    /// Dividing by 4 puts the first and last of the five spikes right on the two ends: from -66 to
    /// -22 they stand at -66, -55, -44, -33 and -22.
    /// </summary>
    void Ridge(float x0, float y0, float x1, float y1) => c.Part(
        Many(5, i => Diamond(float.Lerp(x0, x1, i / 4f), float.Lerp(y0, y1, i / 4f), 3, 5)), Slate, 2);

    /// <summary>
    /// The move comes before the mirroring, so it sets both shoulders 2 further out, and Wing adds
    /// Shift only after that, so the pair keeps its middle on the body.
    /// </summary>
    void Wings()
    {
        Wing(shape => shape.Moved(-2, 0), 2);
        Wing(shape => shape.Moved(-2, 0).Mirrored, 2);
    }

    /// <summary>A wing that points to the left from its shoulder: three fingers with skin between them.</summary>
    void Wing(Func<Shape, Shape> place, int step)
    {
        // A full beat of 1 lifts the first tip by 15, from -66 to -81, the second by 9 and the
        // third by 3. The last is where the skin meets the body, and stays.
        float up = Beat * 15;
        Vector2 shoulder = new(-8, -50), wrist = new(-29, -77 - up * 0.7f);
        Vector2[] tips = [new(-59, -66 - up), new(-55, -42 - up * 0.6f), new(-40, -28 - up * 0.2f), new(-14, -30)];
        var skin = Poly(shoulder.X, shoulder.Y, wrist.X, wrist.Y, tips[0].X, tips[0].Y,
            -50, -54 - up * 0.7f, tips[1].X, tips[1].Y, -42, -42 - up * 0.4f, tips[2].X, tips[2].Y, -26, -36, tips[3].X, tips[3].Y);
        c.Part(place(skin).Moved(Shift), Gold, step, 0.16f, 0.6f, 0.86f);
        var bones = Taper(3.4f, 2.2f, shoulder.X, shoulder.Y, wrist.X, wrist.Y);
        // The fourth tip gets no finger, as only skin ends there.
        foreach (var tip in tips.AsSpan(0, 3))
            bones |= Taper(1.7f, 0.7f, wrist.X, wrist.Y, tip.X, tip.Y);
        c.Part(place(bones).Moved(Shift), Fire, step);
        c.Part(place(Poly(-2, 2, 0, -8, 3, 2).Moved(wrist)).Moved(Shift), Slate, 3);
    }

    void Profiled(Vector2 at)
    {
        float gape = pose.Strikes ? pose.Pick(5, 8, 3) : pose.Dead ? 1 : 2;
        c.Part(Taper(3.4f, 1, -4, -6, -13, -13, -21, -14).Moved(at), Slate, 3);
        c.Part(Limb(0, 5, 16, 5 + gape, 4, 2.4f).Moved(at), Fire, 1);
        // Fire shows in the throat only in the first two moments of a bite, with gapes of 5 and 8.
        // It goes over the lower jaw and under the skull.
        if (gape > 4)
            c.Fill(Poly(4, 3, 19, 3, 17, gape + 4, 5, 7).Moved(at), Flame[4]);
        c.Part((Oval(0, -1, 11, 9) | Limb(4, -1, 20, 1, 6.5f, 4)).Moved(at), Fire, 2, 0.3f, 0.72f);
        c.Fill(Many(3, i => Poly(9 + i * 5, 4, 12 + i * 5, 4, 10.5f + i * 5, 8)).Moved(at), White);
        c.Part(Taper(3, 0.8f, 1, -7, -7, -17, -14, -20).Moved(at), Slate, 4);
        c.Dot(at.X + 21, at.Y - 1, Line);
        if (pose.Dead)
            c.Row(at.X + 4, at.Y - 2, 5, Line);
        else
            c.Grid(at.X + 3, at.Y - 5, new(Line, Flame[4], Flame[5]), "0000..", ".01200", "..0110", "...000");
    }

    void Facing(Vector2 at)
    {
        c.Part(Taper(3.6f, 1, 7, -6, 16, -15, 17, -25).Pair.Moved(at), Slate, 4);
        c.Part(Taper(2.6f, 0.8f, 11, 1, 20, -2, 24, -7).Pair.Moved(at), Slate, 3);
        if (pose.Back)
        {
            c.Part(Oval(0, 0, 13, 11).Moved(at), Fire, 2);
            return;
        }

        float gape = pose.Strikes ? pose.Pick(6, 9, 3) : 0;
        // The skull, painted next, reaches down to 14 and hides the top of the open mouth: a gape
        // of 9 ends at 22 and leaves 8 pixels of fire to see.
        if (gape > 0)
            c.Part(Poly(-8, 8, 8, 8, 6, 13 + gape, -6, 13 + gape).Moved(at), Flame, 3);
        c.Part((Oval(0, -1, 13, 10) | Poly(-11, 0, 11, 0, 8, 14, -8, 14)).Moved(at), Fire, 2, 0.28f, 0.72f);
        c.Form(Poly(-3, -9, 3, -9, 4, 12, -4, 12).Moved(at), Fire, 3);
        c.Fill(Poly(4, 13, 7, 13, 5.5f, 18).Pair.Moved(at), White);
        c.Fill(Rect(3, 9, 2, 1).Pair.Moved(at), Line);
        var eye = Poly(4, -1, 11, -5, 11, -1, 7, 1).Pair;
        c.Fill(eye.Border.Moved(at), Line);
        c.Fill(eye.Moved(at), Flame[pose.Strikes ? 5 : 4]);
    }
}
