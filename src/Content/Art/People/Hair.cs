/*
 * Builds hair and beards as shapes around the middle of the head, then moves them to where the
 * head is. Front joins a cap cut to the style with a crown and, from behind, the hanging part;
 * Back paints that hanging part for the other views, so it appears once per view. Both hand their
 * shape to Comb, which outlines and shades it. In side views the face looks right, so negative x
 * is the back of the head.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

enum HairStyle { Crop, Tousle, Bob, Long, Tail, Curls, Braids, Bun }

/// <summary>Heads of hair, painted in the earth ramp: a layer over the face and one behind the neck.</summary>
static class Hair
{
    /// <summary>Under a hat, nothing shows above this height over the middle of the head.</summary>
    const float Brim = -3.5f;

    public static void Front(Canvas c, Body body, HairStyle style, bool underHat)
    {
        var pose = body.Pose;
        var hair = (pose.Back ? FromBehind(style) : pose.Side ? FromSide(style) : FromFront(style)) | Crown(style, pose);
        if (pose.Back)
            hair |= Hanging(style, body);
        Comb(c, body, underHat ? hair.Below(Brim) : hair, style, darker: 0);
        // Where the hair meets the face, the dark outline from Comb is softened to brown.
        if (!pose.Back)
            c.Fill(hair.Moved(body.Bones.Head).Border & body.Skull(), Earth[1]);
        // The ribbons sit where bun and tail leave the cap, and are painted after Comb so that
        // they cover the hair. A hat hides them.
        if (style == HairStyle.Bun && !underHat)
            c.Fill((pose.Side ? Stroke(0.8f, -6, -4.5f, -3, -8.5f) : Rect(-3, -8.6f, 6, 1.4f)).Moved(body.Bones.Head), Water[2]);
        if (pose.Back && style == HairStyle.Tail && !underHat)
            c.Fill(Rect(-2, -2, 4, 2).Moved(body.Bones.Head), Gold[2]);
    }

    public static void Back(Canvas c, Body body, HairStyle style, bool underHat)
    {
        if (body.Pose.Back)
            return;
        var hair = Hanging(style, body);
        Comb(c, body, underHat ? hair.Below(Brim) : hair, style, darker: style == HairStyle.Long ? 1 : 0);
    }

    public static void Beard(Canvas c, Body body)
    {
        if (body.Pose.Back)
            return;
        // The front is half a beard plus its mirror image; starting at -0.1 makes the halves
        // overlap, so no seam is left in the middle.
        var beard = body.Pose.Side ? Poly(-1, 0, 1, 0, 3, 4, 7, 4, 7, 8, 4, 11, -1, 6)
            : Poly(-0.1f, 3.6f, 3, 4, 5, 3, 6, 0, 7, 0, 6, 7, 2, 10, -0.1f, 11).Pair;
        beard = beard.Moved(body.Bones.Head);
        // Outlines the beard only where it leaves the skull, as a line across the cheeks would cut
        // the face in two.
        c.Fill(beard.Border - body.Skull(), Line);
        c.Form(beard, Earth, 3, 0.1f, 0.6f);
        c.Fill(beard.Below(body.Bones.Head.Y + 6).Pattern((x, _) => Noise.Mod(x, 3) == 0), Earth[2]);
        c.Row(body.Bones.Head.X + (body.Pose.Side ? 5 : -1), body.Bones.Head.Y + 5, 2, Earth[1]);
    }

    static Shape Cap => Body.Dome(1.3f);

    /// <summary>
    /// Most styles join a fringe above a line with strips at the temples. Tousle's fringe has steps
    /// of 0.7: at x = 0, 21 % 4 is 1 and the line lies at -2.9; adding 21 keeps the remainder from
    /// going negative. Tail and Bun share the default, parted at x = 3.
    /// </summary>
    static Shape FromFront(HairStyle style) => style switch
    {
        HairStyle.Crop => Cap.Where((x, y) => y < -3.2f - x * 0.25f || (MathF.Abs(x) > 6.2f && y < 0.5f)),
        HairStyle.Tousle => Cap.Where((x, y) => y < -2.2f - (int)(x + 21) % 4 * 0.7f || (MathF.Abs(x) > 6.2f && y < 2)),
        HairStyle.Bob => Cap.Where((x, y) => y < -2.8f || MathF.Abs(x) > 6.1f) | Stroke(1.3f, 7.4f, -1, 7.2f, 5).Pair,
        HairStyle.Long => Parted | Stroke(1.3f, 7.4f, -1, 7.2f, 8).Pair,
        HairStyle.Braids => Parted.Above(3) | Plait(7.5f, 4).Pair,
        HairStyle.Curls => Cap.Where((x, y) => y < -3 || (MathF.Abs(x) > 6.2f && y < 4)),
        _ => Cap.Where((x, y) => y < -3.8f + MathF.Abs(x - 3) * 0.25f || (MathF.Abs(x) > 6.2f && y < 1)),
    };

    /// <summary>
    /// The hairline peaks at -5.8 in the middle and falls to both sides, reaching -3.2 at x = 4.
    /// </summary>
    static Shape Parted => Cap.Where((x, y) => y < -5.8f + MathF.Abs(x) * 0.65f || MathF.Abs(x) > 6.1f);

    static Shape FromSide(HairStyle style) => style switch
    {
        HairStyle.Crop => Cap.Where((x, y) => y < -2.8f || (x < -3.5f && y < 3.5f) || (x < 0 && y < -1)),
        HairStyle.Tousle => Cap.Where((x, y) => y < -2.2f - x % 3 * 0.4f || (x < -2.5f && y < 4)),
        HairStyle.Bob => Cap.Where((x, y) => y < -2.6f || x < 0) | Poly(-8, 0, 0, 0, 1, 5, -1, 7, -5.5f, 7, -7.6f, 5),
        HairStyle.Long => Cap.Where((x, y) => y < -3.4f + x * 0.1f || x < -0.5f) | Poly(-8, 0, 0, 0, -1, 7, -7.6f, 7),
        HairStyle.Braids => Cap.Where((x, y) => y < -3 || (x < -1.5f && y < 4)) | Plait(-4, 4),
        HairStyle.Curls => Cap.Where((x, y) => y < -2.6f || x < -1.5f),
        _ => Cap.Where((x, y) => y < -3 || (x < -2.8f - y * 0.3f && y < 3.4f)),
    };

    static Shape FromBehind(HairStyle style) => style switch
    {
        HairStyle.Bob or HairStyle.Long => Cap | Poly(-0.1f, 0, 8, 0, 7.8f, 4.5f, 5.5f, 7, -0.1f, 7).Pair,
        HairStyle.Braids => Cap.Above(4.5f) | Plait(5.5f, 4).Pair,
        HairStyle.Tousle or HairStyle.Curls => Cap.Above(5),
        _ => Cap.Where((x, y) => y < 4.5f - MathF.Abs(x) * 0.35f),
    };

    /// <summary>
    /// Four discs, 2.8 apart and shrinking from 2.1 to 1.5, still overlap; every second one is set
    /// 0.6 aside for the woven look.
    /// </summary>
    static Shape Plait(float x, float y) => Many(4, i => Disc(x + i % 2 * 0.6f, y + i * 2.8f, 2.1f - i * 0.2f));

    /// <summary>
    /// What rises beyond the cap. The curls run from 166 to 376 degrees, a little past a half
    /// circle, and the filter keeps them off the face unless seen from behind.
    /// </summary>
    static Shape Crown(HairStyle style, Pose pose) => style switch
    {
        HairStyle.Tousle => Poly(-7, -3, -9.5f, -5, -6, -7, -6, -9.5f, -1.5f, -9, 3, -11, 4, -8.5f,
            8.5f, -8, 7, -5, 9, -3, 6, -3),
        HairStyle.Bun => Oval(pose.Side ? -6 : 0, pose.Side ? -7.5f : -10.5f, 3.8f, 3),
        HairStyle.Curls => Many(11, i => Disc(Polar(166 + i * 21, 7.1f) - Vector2.UnitY, 2.9f))
            .Where((x, y) => pose.Back || y < -3 || (pose.Side ? x < -0.5f : MathF.Abs(x) > 6)),
        _ => Nothing,
    };

    /// <summary>What hangs down the back and swings with the walk.</summary>
    static Shape Hanging(HairStyle style, Body body)
    {
        // Side views use the size of the sway, so hair trails behind on both halves of a step;
        // front and back views use its sign and swing.
        float s = body.Bones.Sway, trail = -MathF.Abs(s) * 1.5f;
        // Left and right share a shape because PaintLayer mirrors the left. The last Tail case is
        // reached by side views alone, as Down and Up are taken before it.
        return (style, body.Pose.Facing) switch
        {
            (HairStyle.Long, Facing.Left or Facing.Right) =>
                Poly(-8, -2, -1, -2, -1.5f, 10, -4 + trail, 16, -8 + trail, 15, -9, 9),
            (HairStyle.Long, _) =>
                Poly(-7.8f, -2, 7.8f, -2, 7.6f, 9, 5.5f + s, 13, 2.5f + s, 15, s, 13.5f, s - 2.5f, 15.5f, s - 5.5f, 13, -7.6f, 9),
            (HairStyle.Tail, Facing.Down) => Oval(2, -8.5f, 4, 3),
            (HairStyle.Tail, Facing.Up) => Limb(0, -2, s, 6, 2.2f, 2.9f) | Limb(s, 6, s * 2, 13, 2.9f, 0.8f),
            (HairStyle.Tail, _) => Limb(-8, -4, trail - 10, 4, 2.2f, 2.9f) | Limb(trail - 10, 4, trail * 2 - 10, 11, 2.9f, 0.8f),
            _ => Nothing,
        };
    }

    /// <summary>Strands fan out from the crown; a band of light lies across them.</summary>
    static void Comb(Canvas c, Body body, Shape hair, HairStyle style, int darker)
    {
        var head = body.Bones.Head;
        bool curly = style == HairStyle.Curls;
        c.Edge(hair.Moved(head), Line, Line);
        c.Paint(hair.Moved(head), (px, py) =>
        {
            // Turns the centre of a canvas pixel into head coordinates, in which hair is
            // described.
            float x = (px + 0.5f) / c.Zoom - head.X, y = (py + 0.5f) / c.Zoom - head.Y;
            // Curls get blocks of 2 by 2, shifted like bricks in alternate rows. Straight strands
            // widen with the distance from y = -9: about 0.6 there, and 2 at y = 4. Adding 40
            // keeps the casts away from zero, where they would round both ways.
            float strand = curly ? Noise.Hash((int)(x + 40 + (int)(y + 40) / 2 % 2) / 2, (int)(y + 40) / 2, 60)
                : Noise.Hash((int)MathF.Floor(x * 9 / (MathF.Abs(y + 9) + 5) + 40), 0, 61);
            // A flattened ring around the head, on the upper part only and mostly towards the
            // light; at x = 0 it covers y from about -7.5 to -5.7.
            bool shines = !curly && x * c.LightSide > -4 && y < -2
                && MathF.Abs(MathF.Sqrt(x * x * 0.7f + (y + 1) * (y + 1)) - 5.6f) < 0.9f;
            // Pixels with no hair below them or on the side away from the light count as rim and
            // are darkened.
            bool atRim = !hair.Contains(x - c.LightSide, y) || !hair.Contains(x, y + 1);
            // Capping y at 1 stops the darkening there, so long hair does not fade to black
            // towards its tips.
            float light = x * c.LightSide * 0.06f - MathF.Min(y, 1) * 0.075f + (strand - 0.4f) * 0.6f
                + (shines ? 0.5f : 0) - (atRim ? 0.35f : 0);
            // The floor of 1 keeps darker from reaching the ramp's first colour: a light of 0.5
            // gives 3, or 2 for long hair behind the neck.
            return Earth[Math.Max(1, (light > 0.75f ? 4 : light > 0.2f ? 3 : light > -0.3f ? 2 : 1) - darker)];
        });
    }
}
