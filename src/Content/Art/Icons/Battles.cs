/*
 * Draws two battle signs, each built from the back forwards, as later shapes cover earlier ones.
 * Drawings lists both by reflection over public static methods.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The signs of the great battles.</summary>
[IconDrawings]
static class Battles
{
    public static void FallenStar(Canvas c)
    {
        c.Part(Disc(0, 0, 13.5f), Gold, 3, 0.2f, 0.7f);
        c.Part(Disc(0, 0, 11), Sky, 1, 0.15f, 0.85f);
        c.Fill(Many(4, i => Disc(Polar(i * 90 + 45, 8.4f), 1.1f)), Gold[3]);
        c.Fill(Star(0, 0, 4, 12, 3), Frost[4]);
        // Repaints the half towards the lower right, where x + y is positive, in another step of
        // Frost, which shades the star.
        c.Fill(Star(0, 0, 4, 12, 3).Where((x, y) => x + y > 0), Frost[3]);
        c.Fill(Star(0, 0, 4, 5.6f, 2.2f).Turned(45), Gold[3]);
        c.Fill(Disc(0, 0, 1.8f), White);
    }

    public static void CrossedBanners(Canvas c)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // Both banners use one set of shapes. Side -1 gets the mirror image and is painted
            // first, so the other banner crosses over it.
            Shape Lean(Shape shape) => side < 0 ? shape.Turned(24).Mirrored : shape.Turned(24);
            c.Part(Lean(Rect(-1.2f, -13, 2.4f, 27)), Earth, 3);
            c.Part(Lean(Poly(1, -13, 12, -13, 9, -8.5f, 12, -4, 1, -4)), side < 0 ? Sky : Fire, 3);
            c.Part(Lean(Disc(0, -14, 1.7f)), Gold, 3);
        }
        c.Part(Disc(0, 4, 4.4f), Steel, 4);
        c.Fill(Star(0, 4, 5, 3, 1.3f), Gold[3]);
    }
}
