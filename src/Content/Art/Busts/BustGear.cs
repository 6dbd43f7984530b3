/*
 * Draws the things worn or carried in a portrait, each into fresh layers with the given dyes. Cape
 * yields two canvases, the first for behind the figure and the second for in front; the other
 * public methods yield one. Carried turns a weapon into a list of parts, painted in turn so that
 * later ones cover earlier ones, with Shaft and Hilt for the pieces that weapons share. No state
 * is kept between calls.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;
using static Orvane.Content.Art.SoftShapes;

namespace Orvane.Content.Art;

/// <summary>Capes, spectacles, and what people carry on their back.</summary>
static class BustGear
{
    /// <summary>
    /// The order of the two canvases is the only thing that tells them apart.
    /// </summary>
    public static IEnumerable<Canvas> Cape(Dyes dyes)
    {
        BustLayer behind = new(dyes), inFront = new(dyes);
        behind.Paint(new BustPart(Blob(30, 46, 42, 47, 53, 52, 57, 64, 57, 84, 3, 84, 3, 64, 7, 52, 18, 47), Fire, 2, 0.2f,
            0.6f));
        // Drawn for the left side only and flipped for the right, so a change of these points
        // alters both sides.
        var fold = Blob(20, 46, 15, 48, 8, 52, 4, 60, 3, 80, 8, 80, 10, 62, 16, 54, 23, 51);
        inFront.Paint(new BustPart(fold, Fire, 2, 0.4f, 0.75f), new(fold.Flipped(), Fire, 2, 0.4f, 0.75f));
        foreach (int x in new[] { 20, 37 })
            inFront.Grid(x, 50, Gold, ".33.", "3442", "3322", ".22.");
        return [behind.Canvas, inFront.Canvas];
    }

    /// <summary>
    /// The pieces have to join without a gap: the rims fill columns 19 to 26 and 33 to 40, the
    /// bridge 27 to 32, and the side bars 16 to 18 and 41 to 43. Move one and the others must
    /// follow.
    /// </summary>
    public static Canvas Spectacles(Dyes dyes)
    {
        var layer = new BustLayer(dyes);
        foreach (int x in new[] { 19, 33 })
            layer.Grid(x, 28, Gold, ".222222.", "2......1", "2......1", "2......1", "2......1", "2......1", "2......1",
                ".111111.");
        layer.Grid(27, 30, Gold, "222222");
        layer.Grid(16, 30, Gold, "111");
        layer.Grid(41, 30, Gold, "111");
        return layer.Canvas;
    }

    public static Canvas Shield(Dyes dyes, bool isPainted)
    {
        var layer = new BustLayer(dyes);
        // The inner oval is 3 smaller each way, which leaves a steel rim of that width around the
        // painted or wooden middle.
        layer.Paint(new BustPart(Oval(47, 58, 12, 13), Steel, isPainted ? 3 : 2, 0.35f, 0.7f),
            isPainted ? new(Oval(47, 58, 9, 10), Fire, 2, 0.3f, 0.7f) : new(Oval(47, 58, 9, 10), Earth, 3));
        return layer.Canvas;
    }

    public static Canvas Carried(Weapon weapon, Dyes dyes)
    {
        var layer = new BustLayer(dyes);
        // Heads, guards and ribbons follow the shaft they cover. The number for Hilt is half the
        // guard's width and also sets its slant: 6 runs from 8, 53 to 20, 47, and 4.4 from 9.6,
        // 52.2 to 18.4, 47.8. The last arm draws the lute, and also any weapon that has no arm of
        // its own.
        layer.Paint(weapon switch
        {
            Weapon.Sword => Hilt(6),
            Weapon.Dagger => Hilt(4.4f),
            Weapon.Axe =>
            [
                Shaft(24), new(Blob(7, 24, 14, 22, 18, 26, 17.5f, 34, 14, 37, 12, 32, 7, 31), Steel, 3, 0.35f, 0.66f),
            ],
            Weapon.Hammer => [Shaft(28), new(Rect(1.5f, 25, 12, 8), Steel, 3, 0.3f, 0.7f)],
            Weapon.Staff =>
            [
                new(Rect(50, 22, 3, 50), Earth, 3, 0.3f, 0.6f),
                new(Lock(1.4f, 1.6f, 1, 51.5f, 25, 47.5f, 20, 48, 14) | Lock(1.4f, 1.6f, 1, 51.5f, 25, 55.5f, 20, 55, 14), Gold,
                    2),
                new(Oval(51.5f, 16.5f, 3.6f, 4.4f), Water, 3),
            ],
            Weapon.Rod =>
            [
                new(Rect(50, 28, 3, 50), Earth, 3, 0.3f, 0.6f),
                new(Lock(1.6f, 1.5f, 0.8f, 51.5f, 29, 47, 23, 49.5f, 16, 55, 18, 54.5f, 23), Earth, 3),
                new(Disc(51.5f, 21.5f, 2.1f), Leaf, 3), new(Lock(1, 1, 0.6f, 53, 31, 55.5f, 35, 55, 40), Fire, 2),
            ],
            Weapon.Sceptre =>
            [
                new(Rect(50, 26, 3, 50), Earth, 3, 0.3f, 0.6f), new(Disc(51.5f, 20, 6) - Disc(51.5f, 20, 3.6f), Gold, 3),
                new(Disc(51.5f, 20, 2.4f), Leaf, 3), new(Lock(1, 1, 0.6f, 53, 28, 55.5f, 33, 55, 39), Fire, 2),
            ],
            Weapon.Spear =>
            [
                new(Rect(6, 16, 2, 50), Earth, 3, 0.3f, 0.6f),
                new(Poly(7, 1, 10.5f, 9, 8.5f, 16, 5.5f, 16, 3.5f, 9), Steel, 4, 0.4f, 0.62f),
                new(Rect(5, 16, 4, 2), Gold, 2),
            ],
            Weapon.Bow =>
            [
                new(Lock(0.5f, 0.5f, 0.5f, 7, 30, 12, 66), Ink, 4, Line: -1),
                new(Lock(1.3f, 1.8f, 0.7f, 9, 68, 3.5f, 54, 3.5f, 42, 8, 33, 6, 27), Earth, 3, 0.3f, 0.7f),
                new(Rect(2, 48, 4, 5), Fire, 2),
            ],
            _ =>
            [
                new(Poly(43, 66, 48.5f, 35, 51.5f, 36, 47, 66), Earth, 2, 0.35f, 0.65f),
                new(Poly(47.5f, 36, 50, 25.5f, 55, 27, 52.5f, 37.5f), Earth, 1, 0.35f, 0.7f),
            ],
        });
        // Details on top of finished parts, so they must wait until Paint is done. The lute is
        // asked for by name here: another weapon that fell into the last arm gets no gold pegs and
        // frets.
        if (weapon == Weapon.Staff)
            layer.Canvas.Fill(Rect(50, 13, 1, 2), White);
        else if (weapon == Weapon.Lute)
            layer.Grid(46, 27, Gold, "3.......3", "", "", "3......3", "", "", "3.....3");
        return layer.Canvas;
    }

    /// <summary>
    /// Only the top moves; the foot stays at row 70 and 4 columns to the right, so a shorter shaft
    /// leans more. The axe starts at 24, the hammer at 28, where its head hides the end.
    /// </summary>
    static BustPart Shaft(float top) => new(Poly(8, top, 11, top, 15, 70, 12, 70), Earth, 3, 0.3f, 0.6f);

    /// <summary>Over the left shoulder, the blade down the back.</summary>
    static BustPart[] Hilt(float guard) =>
    [
        new(Lock(1.5f, 1.5f, 1.5f, 8, 39, 14, 50), Earth, 2),
        new(Lock(1.6f, 1.6f, 1.6f, 14 - guard, 50 + guard * 0.5f, 14 + guard, 50 - guard * 0.5f), Gold, 2),
        new(Disc(7, 37.5f, 2.4f), Gold, 3), new(Poly(13, 51, 17, 49, 30, 70, 25, 70), Steel, 4),
    ];
}
