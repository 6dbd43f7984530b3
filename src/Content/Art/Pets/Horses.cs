/*
 * Paints horses as kinds of Mount. Pony holds the head, mane and tail, and takes its colours and
 * seat height from the constructor, so the two plain ponies differ only in those arguments.
 * Starmane wraps Pony's methods: what it paints before the base call lies under the pony's own
 * shapes, and what it paints afterwards lies on top.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A stout pony with a blaze and a bridle.</summary>
class Pony(Canvas canvas, Pose frame, Ramp coat, int step, Ramp cloth, int seat, Ramp mane)
    : Mount(canvas, frame, coat, step, cloth, seat)
{
    protected override void HeadInProfile(Func<Shape, Shape> at)
    {
        c.Part(at(Taper(3.4f, 2.4f, 15, -14, 10, -10, 7.5f - Flow, -3)), mane, 3);
        c.Part(at(Poly(13, -13, 14, -20, 18, -14)), Coat, Step);
        // Neck, skull and muzzle are joined before painting, so that they are shaded as one shape.
        c.Part(at(Limb(11, 4, 16, -8, 5.6f, 4) | Disc(17.5f, -10, 5.2f) | Limb(18, -9, 24, -5.5f, 4.4f, 3.4f)), Coat, Step);
        c.Form(at(Disc(24.6f, -5.2f, 2.9f)), Cream, 3);
        c.Fill(at(Rect(25, -7, 1, 1)), Line);
        c.Part(at(Limb(16, -15, 20.5f, -13.6f, 2.2f, 1.4f)), mane, 3);
        c.Fill(at(Stroke(0.55f, 22.5f, -9, 21, -3.4f, 14, -1, 7, -3)), Fire[1]);
        EyeAt(at(Rect(18, -11, 2, 2)), Sky[1]);
    }

    protected override void HeadEndOn(Func<Shape, Shape> at)
    {
        c.Part(at(Poly(2, -4, 5.5f, -11, 6.4f, -2).Pair), Coat, Step);
        c.Part(at(Oval(0, 0, 6, 5.6f) | Limb(0, 2, 0, 8, 4.4f, 3.8f)), Coat, Step);
        // From behind, the mane covers the head and the face is left out.
        if (pose.Back)
        {
            c.Part(at(Limb(0, -4, Flow, 6, 2.6f, 2)), mane, 3);
            return;
        }
        c.Form(at(Oval(0, 8.6f, 3.9f, 3) | Rect(-1, -1, 2, 8)), Cream, 4);
        c.Fill(at(Rect(1, 8, 1, 1).Pair), Line);
        c.Fill(at(Rect(-4, 5, 8, 1)), Fire[1]);
        c.Part(at(Limb(0, -5, Flow, -2.4f, 2.8f, 1.4f)), mane, 3);
        EyesAt(at, 4, 0, Sky[1]);
    }

    protected override void Tail(float x, float y, float trail)
    {
        float blown = trail * (pose.Walks ? 1 : 0.5f);
        // A walking pony with trail at 1 ends its tail about 11 behind and 8 below the root;
        // standing halves blown, for 5.5 and 11. With trail at 0 it hangs 14 down, and Flow alone
        // moves it sideways.
        c.Part(Taper(1.8f, 3.2f, x, y, x - 4 * trail, y + 1, x - 8 * blown + Flow * (1 - trail), y + 9 - 4 * blown + Flow)
            | Limb(x - 8 * blown, y + 9 - 4 * blown, x - 11 * blown + Flow, y + 14 - 6 * blown, 3, 0.8f), mane, 3);
    }
}

sealed class OrchardPony(Canvas canvas, Pose frame) : Pony(canvas, frame, Earth, 3, Leaf, 21, Straw);

sealed class HiredPony(Canvas canvas, Pose frame) : Pony(canvas, frame, Stone, 3, Gold, 21, Slate);

/// <summary>A white unicorn with the night sky for a mane. Stars fall from it as it goes.</summary>
sealed class Starmane(Canvas canvas, Pose frame) : Pony(canvas, frame, Pelt, 4, Berry, 25, Sky)
{
    protected override float Girth => 7;

    protected override float LegWidth => 1.8f;

    protected override uint Hoof => Gold[3];

    protected override void HeadInProfile(Func<Shape, Shape> at)
    {
        c.Part(at(Taper(3.6f, 1, 12, -12, 6, -10 + Flow, 1, -11 - Flow)), Berry, 3);
        base.HeadInProfile(at);
        c.Part(at(Limb(20.5f, -15, 26, -24, 1.7f, 0.5f)), Gold, 3);
        // These stars lie on the mane, so they have to follow the base call that paints it.
        c.Fill(at(Rect(10, -11, 1, 1) | Rect(8, -6, 1, 1) | Rect(5, -11, 1, 1)), White);
    }

    protected override void HeadEndOn(Func<Shape, Shape> at)
    {
        c.Part(at(Taper(3, 1, 4, -1, 8, 5, 8 + Flow, 11)), Berry, 3);
        base.HeadEndOn(at);
        c.Part(at(Limb(0, -4, 0, -12, 1.6f, 0.6f)), Gold, 3);
    }

    protected override void Tail(float x, float y, float trail)
    {
        c.Part(Taper(2.4f, 1, x, y, x + 3 - 11 * trail, y - 2 + Flow, x + 4 - 18 * trail, y + 3), Berry, 3);
        base.Tail(x, y, trail);
        for (int i = 0; i < 2; i++)
        {
            // The two stars are half a cycle apart: in frame 4 their ages are 4 and 1. Each frame
            // of age lowers a star by 2 and shrinks it by 0.3, until it starts again at the tail.
            // With a trail they also drift backwards; without one they fall on either side.
            int age = (pose.Frame + i * 3) % Pose.WalkFrames;
            float aside = trail > 0 ? -9 - age : i * 16 - 8;
            c.Fill(Star(x + aside, y + 7 + age * 2, 4, 3.2f - age * 0.3f, 0.9f), Gold[4]);
        }
    }
}
