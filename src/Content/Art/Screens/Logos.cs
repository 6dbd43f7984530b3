using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The marks of the game, its publisher and its makers, and the age rating, for a dark ground.</summary>
static class Logos
{
    /// <summary>The name in gold on the shaft of a weather vane.</summary>
    public static Canvas Orvane()
    {
        var c = Canvas.Centred(304, 88);
        var vane = Rect(-120, 29, 240, 2) | Poly(118, 23, 140, 30, 118, 37, 122, 30) | Diamond(0, 30, 9, 6)
            | Poly(-140, 23, -122, 23, -114, 30, -122, 37, -140, 37, -133, 30);
        PaintName(c, Lettering.Word("ORVANE", 7, 2.6f, 4).Moved(0, -8));
        c.Part(vane, Gold, 3);
        c.Part(Diamond(0, 30, 4.4f, 3.4f), Water, 3);
        return c;
    }

    /// <summary>Its first letter on the vane, over the evening sky: the game's sign on the desktop.</summary>
    public static Canvas Icon()
    {
        var c = Canvas.Centred(32, 32);
        c.Paint(Rect(-16, -14, 32, 28) | Rect(-14, -16, 28, 32), (x, y) => Water[y < -2 ? 0 : 1]);
        PaintName(c, Lettering.Word("O", 3.2f, 1.8f, 1.5f).Moved(0, -3));
        c.Part(Rect(-13, 10, 22, 2) | Poly(8, 7, 14, 11, 8, 15), Gold, 3);
        return c;
    }

    /// <summary>Two peaks under a star.</summary>
    public static Canvas Varkel()
    {
        var c = Canvas.Centred(176, 128);
        c.Fill(Ring(0, -22, 38, 38, 2.4f), Ink[6]);
        var inside = Disc(0, -22, 33);
        foreach (var (x, top, step) in new[] { (14, -30, 2), (-9, -42, 3) })
        {
            var peak = Poly(x, top, x + 44, 22, x - 44, 22) & inside;
            c.Paint(peak, (px, py) => py < top + 13 + Math.Abs(Noise.Mod(px, 8) - 4) ? Ink[px < x ? 7 : 5]
                : Sky[px < x ? step : step - 1]);
        }
        c.Fill(Star(14, -43, 4, 7, 2), Gold[3]);
        c.Fill(Lettering.Word("VARKEL", 4, 1.6f, 1).Moved(0, 42), Ink[6]);
        return c;
    }

    /// <summary>A candle that burns on the waves.</summary>
    public static Canvas Tidewick()
    {
        var c = Canvas.Centred(192, 128);
        c.Fill(Disc(0, -38, 22), Faded(Gold[3], 0.14f));
        c.Form(Rect(-8, -24, 16, 28), Cream, 4);
        c.Fill(Stroke(1.8f, -4, -23, -4, -15), Cream[5]);
        c.Fill(Drop(0, -35, 8), Flame[2]);
        c.Fill(Drop(0, -33, 5), Flame[4]);
        c.Fill(Rect(-1, -31, 2, 7), Earth[1]);
        for (int wave = 0; wave < 3; wave++)
        {
            float level = 2 + wave * 8, half = 44 - wave * 11;
            c.Fill(Rect(-half, -8, half * 2, 40).Where((x, y) => MathF.Abs(y - level - MathF.Cos(x / 3.5f) * 2.4f) < 2.4f),
                Water[4 - wave]);
        }
        c.Fill(Lettering.Word("TIDEWICK", 3.6f, 1.5f, 1).Moved(0, 44), Ink[6]);
        return c;
    }

    /// <summary>The emblem of a company's logo without its name, as small as an icon.</summary>
    public static Canvas Emblem(Canvas logo) => logo.Cropped(new(-48, -69, 96, 96)).Reduced(3);

    /// <summary>The age that the makers advise, on a plate of their own: it is no rating board's mark.</summary>
    public static Canvas AgeRating()
    {
        var c = Canvas.Centred(48, 40);
        var plate = Rect(-22, -15, 44, 30) | Rect(-19, -18, 38, 36) | Rect(-21, -17, 42, 34);
        c.Fill(plate, Ink[0]);
        c.Edge(plate, Ink[5], Ink[5]);
        c.Fill(Lettering.Word("12+", 2.2f, 1.3f).Moved(-1, 0.5f), Ink[6]);
        return c;
    }

    static void PaintName(Canvas c, Shape name)
    {
        c.Part(name | name.Moved(0, 2) | name.Moved(1, 4), Gold, 0, 0, 2);
        c.Paint(name, (x, y) => !name.Contains(x + 0.5f, y - 0.5f) ? White
            : Gold[y + Noise.Dither(x, y) * 5 < -16 ? 4 : y + Noise.Dither(x, y) * 5 < 6 ? 3 : 2]);
    }
}
