/*
 * Paints a snake as a chain of short limbs plus a head that depends on the view. Joint gives the
 * points of the chain for the current phase, and Trunk strings the limbs between them. Seen from
 * behind, the head lies beyond the body and is painted first; in the other views it comes last.
 * Bites switches the head between a resting tongue and bared fangs.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A hooded snake: the wave runs down the body, the head stays still.</summary>
[PaintsUnit(303)]
sealed class Coil(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    const int Joints = 19;

    bool Bites => Lunge > 4;

    protected override void Paint()
    {
        if (pose.Back)
            HoodedHead();
        Trunk();
        if (pose.Side)
            Profile();
        else if (pose.Front)
            HoodedHead();
    }

    Vector2 Joint(int index)
    {
        // The swing grows from 0 at joint 0 through half at joint 2 to full from joint 4 on, so
        // the end where the neck starts does not move with the wave.
        float wave = MathF.Sin(index * 0.6f - pose.Phase) * MathF.Min(1, index / 4f);
        return pose.Side ? new(9 - index * 1.9f, -5 + wave * 3.6f)
            : pose.Front ? new(wave * 4 + index * 0.9f * MathF.Sin(index * 0.3f), -4 - index * 0.45f)
            : new(wave * 10, -12 + index * 0.85f);
    }

    void Trunk()
    {
        (Shape Piece, bool Band) last = (Nothing, false);
        void Scales((Shape Piece, bool Band) link) => c.Form(link.Piece, link.Band ? Gold : Fire, link.Band ? 3 : 2, 0.34f, 0.7f);

        // Far pieces come first, and each is painted again after its neighbour's line.
        for (int n = 0; n < Joints; n++)
        {
            // From behind, the tail is nearest to the viewer, so the chain is painted from the
            // neck down; otherwise it starts at the tail.
            int index = pose.Back ? n : Joints - 1 - n;
            // The tail tapers and the body is capped: index 18 gives 0.7 + 0.36 = 1.06, and from
            // index 10 down the limit of 3.8 holds.
            float radius = MathF.Min(3.8f, 0.7f + (Joints - index) * 0.36f);
            var piece = Limb(Joint(index), Joint(index + 1), radius, radius);
            c.Edge(piece, Line, Fire[0]);
            // The new outline has just run across the previous piece, so that piece's fill is laid
            // again to hide the line at the joint. In the first round last is Nothing.
            Scales(last);
            Scales(last = (piece, index % 5 == 4));
        }
    }

    void Profile()
    {
        var head = pose.Dead ? new Vector2(14, -4) : new(12 + Lunge, (Bites ? -15 : -25) + pose.Breath);
        if (!pose.Dead)
        {
            var bend = head + new Vector2(-4, 8);
            c.Part(Limb(Joint(0), bend, 3.6f, 5.2f) | Limb(bend, head, 5.2f, 3.4f), Fire, 2, 0.34f, 0.66f, 0.9f);
            c.Fill(Limb(Joint(0) + new Vector2(2.5f, 0), bend + new Vector2(3.6f, -1), 1.3f, 1.7f), Gold[4]);
        }
        c.Part(Limb(0, 0, 6, 1, 4.2f, 2.6f).Moved(head), Fire, 3, 0.3f, 0.66f);
        Eye(head.X + 1, head.Y - 2, Gold[3]);
        c.Row(head.X + 3, head.Y + 2, 6, Fire[0]);
        if (Bites)
            c.Part(Poly(5, 2, 7, 2, 6, 7).Moved(head), Cream, 5);
        else
            c.Grid(head.X + 9, head.Y + 1, Berry, "...3", "333", "...3");
    }

    void HoodedHead()
    {
        var head = new Vector2(0, MathF.Round((pose.Back ? -32 : -28) + pose.Breath + LungeDown * 1.6f));
        c.Part(Poly(-0.1f, 0, 3, 0, 10, 5, 9, 11, 4, 16, 4, 25, -0.1f, 26).Pair.Moved(head), Fire, 2, 0.2f, 0.66f);
        c.Part(Poly(-5.5f, -1, -3, -4, 3, -4, 5.5f, -1, 3, 4, -3, 4).Moved(head), Fire, 3, 0.3f, 0.7f);
        if (pose.Back)
        {
            c.Fill(Ring(3.5f, 9, 2.6f, 2.6f, 1.2f).Pair.Moved(head), Gold[3]);
            return;
        }
        // Rows are counted from the head, so the belly stripes travel with it. Its Y was rounded
        // above, so the cast drops no fraction.
        c.Paint(Rect(-2, 6, 4, 19).Moved(head), (_, y) => Gold[Noise.Mod(y - (int)head.Y, 3) == 0 ? 2 : 4]);
        Eye(-4, head.Y - 2, Gold[3]);
        Eye(2, head.Y - 2, Gold[3]);
        c.Grid(-2, head.Y + 3, new(White, Berry[3]), Bites ? ["0..0", "0..0", "0..0"] : [".1", ".1", "1.1"]);
    }
}
