/*
 * Paints one frame of a turtle with a snake wound over its shell. Paint works from back to front:
 * far legs, shell, snake, near legs, and the head last unless it looks away, when it goes first
 * and the shell covers it. Bob lifts and lowers shell, hips and head together, while the feet
 * follow Footfall alone.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The guardian of deep winter: a turtle like a hill, with the snake that shares its shell.</summary>
[PaintsUnit(100714)]
sealed class BlackTurtle(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// The rounded part is 0 or 1, and turns to 1 once the sine passes about 0.36, so the body dips
    /// twice in a full turn of the phase.
    /// </summary>
    float Bob => pose.Breath + MathF.Round(MathF.Abs(MathF.Sin(pose.Phase)) * 1.4f);

    protected override void Paint()
    {
        bool isSide = pose.Side;
        float wide = isSide ? 42 : 36;
        if (pose.Back)
            Head(0, -36);
        Leg(isSide ? 24 : 24, 1, 2);
        Leg(isSide ? -18 : -24, -1, 2);
        // Only the upper half of the oval is kept, which gives a flat base at -24 and a top at
        // -68.
        var dome = Oval(0, -24 + Bob, wide, 44).Above(-24 + Bob);
        c.Part(dome | Oval(0, -24 + Bob, wide, 8), Slate, 2, 0.24f, 0.66f, 0.9f);
        var plates = Many(5, i => Ring(i * 17 - 34, -38 + Bob - (i % 2) * 13, 10, 9, 1.4f))
            | Many(3, i => Ring(i * 18 - 18, -26 + Bob, 11, 8, 1.4f)) | Ring(0, -60 + Bob, 9, 6, 1.4f);
        // The outer rings, centred on -34 and 34, reach past the shell, so they are cut to the
        // dome.
        c.Fill(plates & dome, Slate[4]);
        c.Part(Oval(0, -20 + Bob, wide + 2, 6), Steel, 2, 0.2f, 0.8f);
        Snake();
        Leg(isSide ? 16 : 17, -1, 3);
        Leg(isSide ? -27 : -17, 1, 3);
        if (!pose.Back)
            Head(isSide ? 44 : 0, isSide ? -30 : -22);
    }

    void Leg(float x, int side, int step)
    {
        var foot = Footfall(side, 6);
        c.Part(Limb(x, -16 + Bob, x + foot.X, foot.Y - 6, 8, 7.4f), Leaf, step);
        c.Fill(Many(3, i => Disc(i * 5 - 5 + x + foot.X, foot.Y - 2.5f, 1.6f)), Cream[4]);
    }

    void Head(float x, float y)
    {
        Shape At(Shape shape) => shape.Moved(x, y + Bob);
        if (pose.Side)
            c.Part(At(Limb(-10, 8, 0, 0, 7, 8)), Leaf, 2);
        c.Part(At(Oval(0, 0, 12, 11) | (pose.Side ? Oval(7, 2, 8, 6.5f) : Oval(0, 4, 11, 8))), Leaf, 3, 0.28f, 0.7f);
        c.Part(At(Poly(-6, -9, 0, -17, 5, -9)), Slate, 3);
        if (pose.Back)
            return;
        c.Fill(At(pose.Side ? Stroke(0.8f, 5, 5, 14, 4) : Stroke(0.8f, -6, 7, 0, 8.4f, 6, 7)), Leaf[0]);
        var eye = Disc(5, -2, 2.8f);
        c.Fill(At(pose.Side ? eye : eye.Pair), Gold[4]);
        c.Fill(At(pose.Side ? Disc(5.8f, -2, 1.5f) : Disc(5, -2, 1.5f).Pair), Line);
    }

    /// <summary>Winds over the shell, and looks where the turtle looks.</summary>
    void Snake()
    {
        float sway = pose.Walks ? MathF.Sin(pose.Phase) * 3 : pose.Breath * 2;
        // The upper end takes sway but no Bob, and neither does the head at -95, so the two stay
        // joined.
        c.Part(Taper(3, 4.6f, -34, -24 + Bob, -30, -44, -14, -62 + Bob, 2, -70, 8, -82 + Bob, sway, -92), Water, 2, 0.3f, 0.7f);
        c.Fill(Many(5, i => Disc(i * 9 - 31, -38 - i * 8.5f + Bob, 1.4f)), Water[4]);
        float x = sway + (pose.Side ? 4 : 0);
        c.Part(Oval(x, -95, 8, 5.6f), Water, 3, 0.3f, 0.7f);
        if (pose.Back)
            return;
        c.Fill(pose.Side ? Disc(x + 3, -96, 1.4f) : Disc(3.4f, -96, 1.4f).Pair.Moved(x, 0), Gold[4]);
        // The tongue points forwards in profile and down from the front.
        c.Fill(Stroke(0.6f, x + (pose.Side ? 8 : 0), -92, x + (pose.Side ? 13 : 0), pose.Side ? -92 : -87), Fire[3]);
    }
}
