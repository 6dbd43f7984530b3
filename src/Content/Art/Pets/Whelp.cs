/*
 * Paints the hovering whelp from one wing beat, which drives its height, wings and tail. Shapes
 * pass through Up to get that height, while dots, rows and the face take plain coordinates and add
 * Y themselves. Side and end views order the same parts differently, because later paint covers
 * earlier.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A dragon a few weeks old, in the colours of sunrise. Its wings only just carry it.</summary>
sealed class Whelp(Canvas canvas, Pose frame) : Companion(canvas, frame)
{
    float Beat => MathF.Cos(pose.Phase);

    /// <summary>
    /// Rounded to whole pixels, so the body moves between -8 and -6 without blurring its details.
    /// </summary>
    float Y => MathF.Round(Beat * 1.4f) - 7;

    protected override void Paint()
    {
        if (pose.Side)
            Profile();
        else
            EndOn();
    }

    Shape Up(Shape shape) => shape.Moved(0, Y);

    void Profile()
    {
        // The tip is handed over separately and must follow the tail's last point, here by the
        // same Beat.
        Tail(Taper(3, 1, -2, -6, -9, -4, -13, -7 - Beat), -14, -9 - Beat);
        c.Part(Up(Oval(0, -9, 5.6f, 6.4f)), Fire, 3);
        // Cut with the body's own oval, so the belly cannot spill over its outline.
        c.Form(Up(Oval(3.4f, -8, 3, 5) & Oval(0, -9, 5.6f, 6.4f)), Gold, 3);
        c.Part(Up(Limb(-1, -5, 0, -1, 2.4f, 1.6f)), Fire, 3);
        Wing(shape => shape.Mirrored.Moved(2, 0));
        c.Part(Up(Taper(2, 0.6f, 1, -23, -2, -27, -5, -28)), Cream, 4);
        c.Part(Up(Oval(4, -19, 6.8f, 6) | Oval(10, -17, 4.6f, 3.4f)), Fire, 3, 0.3f, 0.78f);
        c.Dot(12, Y - 19, Fire[1]);
        c.Row(9, Y - 16, 4, Fire[1]);
        c.Part(Up(Limb(3, -11, 6.5f, -10, 1.4f, 1.2f)), Fire, 3);
        Face(3, Y - 22, 3, Water[3]);
    }

    void EndOn()
    {
        // From the front, wings and tail lie behind the body and go first; from the back they are
        // painted last.
        if (pose.Front)
        {
            Wing(shape => shape.Pair);
            Tail(Taper(2.6f, 1, 0, -5, 7, -2, 10, -4), 11, -5);
        }
        c.Part(Up(Limb(3.4f, -5, 4, -1, 2.2f, 1.7f).Pair), Fire, 3);
        c.Part(Up(Oval(0, -9, 6, 6.4f)), Fire, 3);
        c.Part(Up(Taper(2, 0.6f, 4, -23, 6, -26, 6, -29).Pair), Cream, 4);
        if (pose.Front)
            c.Form(Up(Oval(0, -8, 3.6f, 4.6f)), Gold, 3);
        c.Part(Up(Oval(0, -19, 7.8f, 6.2f)), Fire, 3, 0.3f, 0.78f);
        if (pose.Back)
        {
            Wing(shape => shape.Moved(-2, 0).Pair);
            Tail(Taper(2.6f, 1, 0, -6, 1, -2, Beat * 2, 1), Beat * 2, 2);
            c.Fill(Up(Many(4, i => Diamond(0, i * 5 - 23, 1.6f, 2))), Gold[3]);
            return;
        }
        c.Form(Up(Oval(0, -15.4f, 4, 2.4f)), Fire, 4);
        c.Fill(Up(Rect(1, -17, 1, 1).Pair), Fire[1]);
        Face(0, Y - 22, 4, Water[3]);
    }

    void Tail(Shape tail, float tipX, float tipY)
    {
        c.Part(Up(tail), Fire, 3);
        c.Part(Up(Diamond(tipX, tipY, 2.4f, 3)), Gold, 3);
    }

    void Wing(Func<Shape, Shape> place)
    {
        // The wing's top runs from -14 to -22 while its root stays put. It is highest at Beat 1,
        // just when the body is lowest.
        float top = -18 - Beat * 4;
        c.Part(Up(place(Poly(4, -13, 10, top - 2, 16, top + 1, 15, top + 8, 12, top + 6, 10, -8, 5, -9))), Gold, 3);
        c.Fill(Up(place(Stroke(0.8f, 5, -13, 10, top - 1, 15, top + 1) | Stroke(0.5f, 10, top, 11.5f, top + 5))), Fire[2]);
    }
}
