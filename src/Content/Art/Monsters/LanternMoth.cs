/*
 * Paints a hovering moth with a glowing abdomen. Beat drives it all: the spread of the wings, the
 * height of their tips and the bobbing of the body. X and Y place each part, and Wing is called
 * before or after the body according to which side of it the wing is on.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A moth that carries its own light: it hovers and never touches the ground.</summary>
[PaintsUnit(302)]
sealed class LanternMoth(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>1 with the wings up, -1 with the wings down.</summary>
    float Beat => pose.Act switch
    {
        Act.Walk => MathF.Cos(pose.Phase * 2),
        Act.Stand => pose.Pick(1, -0.6f),
        Act.Strike => pose.Pick(0.6f, -1, 0.6f),
        _ => 1,
    };

    float X => pose.Side ? Lunge : 0;

    /// <summary>
    /// The body rises as Beat does: without a lunge, a Beat of 1 gives -28 and one of -1 gives -26.
    /// The middle frame of a strike dips 6 further.
    /// </summary>
    float Y => pose.Dead ? -7 : MathF.Round(-27 - Beat * 1.5f + LungeDown + (pose is { Strikes: true, Frame: 1 } ? 6 : 0));

    protected override void Paint()
    {
        // Raised wings are also spread wider: open runs from 0.44 at a Beat of -1 to 1 at a Beat
        // of 1.
        float open = 0.72f + Beat * 0.28f, face = pose.Side ? 5 : 0;
        Wing(pose.Side ? 3 + 4 * open : -19 * open, pose.Side ? 1 : 0);
        if (!pose.Side)
            Wing(19 * open, 0);
        c.Part(Limb(0, 2, pose.Side ? -5 : 0, 9, 3.4f, 3.8f).Moved(X, Y), Gold, pose.Dead ? 1 : 3, 0.4f, 0.75f);
        c.Part(Oval(X + face / 5, Y - 1, 4.6f, 5), Cream, 4, 0.3f, 0.7f);
        c.Part(Oval(X + face, Y - 6.5f, 4.4f, 3.8f), Cream, 4, 0.3f, 0.75f);
        if (pose.Side)
            Wing(-9 - 9 * open, 0);

        var feeler = Stroke(0.7f, 2, -10, 4, -14, 7, -15);
        c.Fill((pose.Side ? feeler : feeler.Pair).Moved(X + face, Y), Line);
        // The front view adds the left eye here; the next check paints the other eye for front and
        // side alike.
        if (pose.Front)
            Eye(-4, Y - 7, Sky[1]);
        if (!pose.Back)
            Eye(X + (pose.Side ? 6 : 2), Y - 7, Sky[1]);
        // Sparks sink by 2 each frame and wrap at 9: their offsets are 0, 4, 8 in frame 0 and 2,
        // 6, 1 in frame 1.
        if (!pose.Dead)
            c.Fill(Many(3, i => Disc(X + i * 6 - 6.5f, Y + 14.5f + (i * 4 + pose.Frame * 2) % 9, 0.7f)), Gold[4]);
    }

    /// <summary>
    /// The sign of span chooses the side the wing points to, and depth darkens a far wing by that
    /// many steps.
    /// </summary>
    void Wing(float span, int depth)
    {
        float raised = pose.Dead ? 0.15f : 0.5f + Beat * 0.5f, tip = -7 - 10 * raised;
        Shape Placed(Shape shape) => shape.Moved(X + (pose.Side ? 0 : MathF.Sign(span) * 2), Y);

        var lower = Poly(0, 0, span * 0.8f, 1, span * 0.84f, 7, span * 0.6f, 12 - 2 * raised, span * 0.25f, 8);
        var upper = Poly(0, -4, span * 0.55f, tip, span, tip + 1, span * 1.12f, tip + 6, span * 0.8f, 3, 0, 2);
        c.Part(Placed(lower), Berry, 2 - depth, 0.24f, 0.7f);
        c.Part(Placed(upper), Sky, 3 - depth, 0.24f, 0.7f);
        c.Fill(Placed(Disc(span * 0.75f, tip * 0.45f, 2.6f) & upper), Gold[4]);
        c.Fill(Placed(Disc(span * 0.75f, tip * 0.45f, 1.1f) & upper), Sky[0]);
    }
}
