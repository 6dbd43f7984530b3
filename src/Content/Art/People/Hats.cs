/*
 * Paints one hat onto a head. Paint picks the method for the Hat it is given; that method builds
 * its shapes around the origin and sends them through On, which moves them to the head bone.
 * Negative y is up, and later shapes lie over earlier ones. The pose read from the body chooses
 * between front, back and profile variants, the profile facing right.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>
/// Piece makes the names that sources use out of these members, and its LeavesHair compares two of
/// them as text, so a renamed member changes what source lines must say.
/// </summary>
enum Hat { StrawHat, Helmet, Hood, PointedHat, LeafCrown, FeatherCap, Circlet }

/// <summary>What people wear on their heads. Shapes count from the middle of the head.</summary>
sealed class Hats(Canvas c, Body body)
{
    readonly Pose pose = body.Pose;

    public void Paint(Hat hat)
    {
        Action paint = hat switch
        {
            Hat.StrawHat => StrawHat,
            Hat.Helmet => Helmet,
            Hat.Hood => Hood,
            Hat.PointedHat => PointedHat,
            Hat.LeafCrown => LeafCrown,
            Hat.FeatherCap => FeatherCap,
            _ => Circlet,
        };
        paint();
    }

    Shape On(Shape shape) => shape.Moved(body.Bones.Head);

    void StrawHat()
    {
        c.Part(On(Oval(0, -5, 12, 3.4f)), Gold, 3, 0.35f, 0.72f);
        c.Part(On(Oval(0, -7.6f, 6.8f, 4.6f).Above(-4.4f)), Gold, 3, 0.34f, 0.7f);
        c.Fill(On(Oval(0, -5.4f, 6.8f, 2).Below(-6).Above(-4)), Fire[2]);
    }

    void Helmet()
    {
        // All above -2.7 stays. Below that, down to 4.5, the back view keeps the full width, the
        // profile only what is behind the middle, and the front only cheek guards: (7, 0) stays,
        // while (0, 0) is cut out for the face.
        var dome = Body.Dome(1.8f).Where((x, y) =>
            y < -2.7f || (y < 4.5f && (pose.Back || (pose.Side ? x < 0 : MathF.Abs(x) > 6))));
        c.Part(On(dome), Steel, 3, 0.26f, 0.66f, 0.9f);
        c.Fill(On(dome.Below(-4.8f).Above(-3.6f)), Gold[2]);
        if (!pose.Back)
            c.Form(On(Rect(pose.Side ? 6 : -1, -3.2f, 2, 4)), Steel, 4);
        c.Part(On(pose.Side ? Stroke(1.6f, -9, -3, -6, -9, 0, -11, 4, -9.5f) : Stroke(1.5f, 0, -12, 0, -8)), Fire, 2);
    }

    void Hood()
    {
        var peak = pose.Side ? Poly(-5, -8, -13, -4, -7, 2) : Poly(-5, -7, 0, -12, 5, -7);
        var opening = pose.Back ? Nothing : pose.Side ? Oval(5.5f, 2, 6, 6) : Oval(0, 2, 6, 6);
        c.Part(On((Body.Dome(2.2f) | peak | Oval(pose.Side ? -1 : 0, 7, 7.5f, 2.4f)) - opening), Slate, 2, 0.24f, 0.66f);
        c.Fill(On(opening.Border & Body.Dome(2.2f)), Fire[2]);
        if (pose.Back)
            c.Fill(On(Stroke(0.6f, 0.5f, -9, 0.5f, 5)), Slate[1]);
    }

    void PointedHat()
    {
        // The sign flips between front and back, so the tip leans to the same side of the wearer
        // in both.
        float bend = pose.Side ? -7 : pose.Back ? -5 : 5;
        c.Part(On(Oval(0, -4.8f, 11, 3)), Berry, 2, 0.3f, 0.7f);
        c.Part(On(Poly(-6.8f, -5, -4, -11, -1, -16, bend, -18.5f, bend * 0.7f, -15.5f, 4, -11, 6.8f, -5)), Berry, 2, 0.3f, 0.62f);
        c.Form(On(Rect(-6.5f, -7, 13, 2)), Gold, 3);
    }

    void LeafCrown()
    {
        var antler = Taper(1.3f, 0.7f, 4.5f, -6, 7, -11, 6, -16) | Taper(0.9f, 0.6f, 7, -11, 10.5f, -14);
        c.Part(On(pose.Side ? antler.Moved(-6, 0) : antler.Pair), Earth, 4);
        var band = Body.Dome(1.9f).Below(-5.6f).Above(-2.4f);
        c.Part(On(band), Leaf, 2);
        // Diagonal stripes, two units of every four. The slope turns over at x = 0, so the halves
        // mirror each other: (3, -5) gives 8, which is 0 modulo 4 and painted; (5, -5) gives 10,
        // which is 2 and left out.
        c.Fill(On(band.Pattern((x, y) => Noise.Mod(x + y * (x < 0 ? 1 : -1), 4) < 2)), Leaf[4]);
        if (pose.Back)
            return;
        c.Part(On(Rect(pose.Side ? 5 : -1, -5, 2, 2)), Water, 4);
        c.Part(On(pose.Side ? Rect(-2, -2, 2, 2) : Rect(7, -2, 2, 2).Pair), Fire, 3);
    }

    void FeatherCap()
    {
        c.Part(On(Body.Dome(1.7f).Above(-3.4f)), Leaf, 2, 0.3f, 0.66f);
        c.Part(On(pose.Side ? Poly(-8, -6, 11, -4, 10, -2.6f, -8, -2.6f) : Oval(0, -4, 8.8f, 1.7f)), Leaf, 3);
        var feather = Taper(1.7f, 0.8f, 4, -5, 8, -12, 11, -13.5f);
        c.Part(On(pose.Front ? feather : feather.Mirrored), Fire, 3);
    }

    void Circlet()
    {
        c.Part(On(Body.Dome(1.6f).Below(-5.4f).Above(-3.6f)), Gold, 3);
        if (!pose.Back)
            c.Part(On(Diamond(pose.Side ? 5.5f : 0, -6.5f, 2.6f, 3.6f)), Gold, 3);
    }
}
