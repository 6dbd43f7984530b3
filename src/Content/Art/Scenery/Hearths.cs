/*
 * Draws candles, campfire, brazier and fireplace, the last three for a given animation frame. They
 * share Flames, which paints the fire from the frame number alone and keeps no state, so a frame
 * can be drawn in any order. Each method paints the fuel or vessel before or behind the fire as
 * the view requires. Candle also serves the wall sconce.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Everything that burns.</summary>
static class Hearths
{
    /// <summary>A fire standing on (x, foot); its tongues flicker from frame to frame.</summary>
    public static void Flames(Canvas c, float x, float foot, float size, int frame)
    {
        // Layers shrink to 1, 0.7 and 0.4 of the size and take the next Flame colour, so each must
        // be painted over the larger one before it.
        for (int layer = 0; layer < 3; layer++)
        {
            float r = size * (1 - layer * 0.3f);
            var tongues = Many(3, i =>
            {
                // Prop.Frames frames make one full turn of the sine, so the animation loops
                // without a jump. The 2.1 radians, about a third of a turn, keep the three tongues
                // out of step.
                float flicker = MathF.Sin(frame * MathF.Tau / Prop.Frames + i * 2.1f), root = (i - 1) * r * 0.5f;
                return Limb(root, -r * 0.5f, root * 1.2f + flicker * r * 0.2f,
                    -r * ((i == 1 ? 2.3f : 1.5f) + flicker * 0.3f), r * 0.55f, 0.4f);
            });
            c.Fill(tongues.Moved(x, foot), Flame[2 + layer]);
        }
    }

    public static void Candle(Canvas c, float x, float foot)
    {
        c.Slab(Rect(x - 2, foot - 9, 4, 9), Cream, 4);
        c.Grid(x - 2, foot - 15, Flame, ".2", ".32", "2442", "2442", ".33");
    }

    public static Canvas Campfire(int frame)
    {
        var c = Canvas.Standing(48, 48, 10);
        c.Fill(Oval(0, -4, 13, 6), Ink[1]);
        // Nine stones 40 degrees apart close the ring. Taking x from radius 14 but y from 6.5
        // flattens it into an ellipse seen from above.
        for (int i = 0; i < 9; i++)
            c.Part(Oval(Polar(i * 40, 14).X, Polar(i * 40, 6.5f).Y - 4, 3.4f, 2.6f), Stone, 3);
        c.Part(Stroke(2, -8, -2, 8, -7).Pair, Earth, 2);
        Flames(c, 0, -4, 8, frame);
        return c;
    }

    public static Canvas Brazier(int frame)
    {
        var c = Canvas.Standing(56, 64, 12);
        c.Shadow(1, -1, 10, 3);
        c.Part(Stroke(1.1f, 3, -16, 7, 0).Pair | Rect(-1, -16, 2, 15), Ink, 2);
        c.Part(Oval(0, -21, 10, 7).Below(-22), Gold, 1);
        Flames(c, 0, -21, 7.5f, frame);
        return c;
    }

    /// <summary>A chimney breast against the wall, with the fire in its arch.</summary>
    public static Canvas Fireplace(int frame)
    {
        var c = Canvas.Standing(112, 120, 20);
        var breast = Poly(-40, 0, -40, -48, -26, -66, -26, -92, 26, -92, 26, -66, 40, -48, 40, 0);
        c.Edge(breast, Line, Line);
        c.Paint(breast, (x, y) => Textures.Masonry(x, y, Stone, 3));
        c.Slab(Arch(0, -2, 46, 38), Ink, 0);
        c.Part(Stroke(2.6f, -14, -5, 14, -7).Pair, Earth, 2);
        // With size 11 the middle tongue rises to about -34, below the top of the arch at -40. The
        // mantel and its candles follow.
        Flames(c, 0, -5, 11, frame);
        c.Slab(Rect(-44, -52, 88, 5), Earth, 2);
        Candle(c, -33, -53);
        Candle(c, 33, -53);
        // The shift of -31 puts the shield between -89 and -55, above the mantel at -52 and within
        // the breast's top at -92.
        return c.Draw(Hangings.BoarHead(), 0, -31);
    }
}
