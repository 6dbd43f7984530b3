/*
 * Paints a four-legged body from the side or end on, and leaves the tail to the derived type.
 * Paint picks Profile or EndOn, and both use Bob for the height, Leg for the legs and Tail for the
 * brush. The order of painting stands for depth, so the tail is called early or late depending on
 * whether it lies behind the body.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What foxes and wolves share: pricked ears, a pale ruff, a brush, and a trot.</summary>
/// <param name="coat">Step 3 of it is the fur.</param>
abstract class Hound(Canvas canvas, Pose frame, Ramp coat, uint eyes) : Monster(canvas, frame)
{
    /// <summary>
    /// Dead adds 8, which lowers the body to the ground; alive, the rounded step is 0 or 1.
    /// </summary>
    protected float Bob => pose.Breath + (pose.Dead ? 8 : MathF.Round(MathF.Abs(MathF.Sin(pose.Phase))));

    /// <summary>Added to the height of the legs.</summary>
    protected virtual float Tall => 0;

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    /// <summary>Paints the tail from its root, leaning to a side (-1 to 1).</summary>
    protected abstract void Tail(float x, float y, float lean);

    void Profile()
    {
        // Tall raises the body by as much as Leg lengthens the legs, so the two stay joined; a
        // dead body lies flat and ignores it.
        float y = Bob - (pose.Dead ? 0 : Tall);
        Shape Body(Shape shape) => shape.Moved(Lunge * 0.6f, y);
        // The head takes the whole lunge and the body 0.6 of it, so a lunge of 10 stretches the
        // neck by 4.
        Shape Head(Shape shape) => shape.Moved(Lunge, y + (pose.Dead ? 6 : 0));

        Tail(Lunge * 0.6f - 11, y - 15, -1);
        // Far legs go before the body in a darker step, near legs after it. The far front leg
        // shares side 1 with the near hind leg, and the other two share -1, so diagonal pairs move
        // together as in a trot.
        Leg(7, 1, 2);
        Leg(-7, -1, 2);
        c.Part(Body(Limb(-8, -14, 5, -14.5f, 5, 6.5f + Tall / 3)), coat, 3, 0.26f, 0.66f);
        Leg(4, -1, 3);
        Leg(-10, 1, 3);
        c.Part(Body(Poly(5, -19, 14, -18, 12, -11, 9, -7, 7, -11, 4, -10)), Cream, 4);
        c.Part(Head(Poly(11, -26, 15, -34, 17, -24)), coat, 2);
        c.Part(Head(Oval(12, -21.5f, 7, 5.8f) | Poly(6, -23, 8, -34, 14, -26) | Limb(15, -21, 23, -19.5f, 3.4f, 1.8f)), coat, 3);
        c.Fill(Head(Poly(8, -26, 8.6f, -31, 11.4f, -26)), coat[1]);
        c.Part(Head(Limb(11, -17.5f, 21, pose.Strikes ? -13 : -17.4f, 2.2f, 1)), Cream, 4);
        c.Fill(Head(Rect(23, -21, 2, 2)), Line);
        Eye(14 + Lunge, y - (pose.Dead ? 16 : 24), eyes);
    }

    void EndOn()
    {
        float y = Bob - (pose.Dead ? 0 : Tall), nod = y + LungeDown + (pose.Dead ? 5 : 0);
        var skull = Oval(0, -22, 8, 6.5f) | Poly(2, -26, 8, -36, 9, -23).Pair | Poly(5, -23, 12, -18, 3, -15).Pair;
        // From behind, the skull is farthest and the body covers its lower part; from the front it
        // is the tail that goes first.
        if (pose.Back)
            c.Part(skull.Moved(0, nod), coat, 3);
        else
            Tail(5, y - 14, 0.8f);
        Leg(-4, 1, 3);
        Leg(4, -1, 3);
        c.Part(Oval(0, y - 13, 8 + Tall / 2, 7.5f), coat, 3, 0.26f, 0.66f);
        if (pose.Back)
        {
            Tail(0, y - 9, 0.5f);
            return;
        }
        c.Part(Poly(-6, -17, 6, -17, 4, -9, 0, -5, -4, -9).Moved(0, y), Cream, 4);
        c.Part(skull.Moved(0, nod), coat, 3);
        c.Fill(Poly(4.5f, -27, 7.2f, -32, 7.6f, -26).Pair.Moved(0, nod), coat[1]);
        c.Form((Poly(0, -21, 10, -19, 3, -15, 0, -14).Pair).Moved(0, nod), Cream, 4);
        c.Fill(Rect(-1, -19, 2, pose.Strikes ? 5 : 2).Moved(0, nod), Line);
        Eyes(0, nod - 24, 4, eyes);
    }

    void Leg(float x, int side, int step)
    {
        var foot = Footfall(side, 5);
        var leg = pose.Dead ? Limb(x, -3, x + 7, -1.5f, 2, 1.5f)
            : Limb(x + (pose.Side ? Lunge * 0.6f : 0), -11 - Tall, x + foot.X, foot.Y - 2, 2.6f, 1.7f);
        c.Part(leg, coat, step);
        // The socks are two steps darker than the leg, so step must be at least 2: 3 gives coat[1]
        // and 2 gives coat[0].
        c.Fill(leg.Below(foot.Y - 4), coat[step - 2]);
    }
}
