using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What clans bid and fight for.</summary>
[IconDrawings]
static class Strongholds
{
    /// <summary>A keep between two towers, with the gate shut and the flag up.</summary>
    public static void Keep(Canvas c)
    {
        c.Part(Stroke(0.6f, 0, -15, 0, -8), Earth, 2);
        c.Part(Poly(0.6f, -15, 8, -13, 0.6f, -10.5f), Fire, 3);
        c.Part(Battlement(0, -8, 13, 21), Stone, 4, 0.3f, 0.7f);
        foreach (int side in new[] { -1, 1 })
        {
            c.Part(Battlement(side * 10, -3, 9, 17), Stone, 3, 0.3f, 0.7f);
            c.Fill(Rect(side * 10 - 0.9f, 3, 2, 4), Stone[0]);
        }
        c.Fill(Rect(-3.5f, -3, 2, 4) | Rect(1.6f, -3, 2, 4), Stone[0]);
        c.Part(Rect(-3.5f, 7, 7, 7) | Disc(0, 7, 3.5f), Earth, 2);
        c.Fill(Rect(-1.5f, 5, 0.9f, 9) | Rect(1, 5, 0.9f, 9), Earth[4]);
    }

    /// <summary>A house of logs under a roof as red as the wood.</summary>
    public static void Lodge(Canvas c)
    {
        c.Part(Rect(6, -13, 4, 9), Stone, 3);
        c.Part(Rect(-11, 0, 22, 13), Earth, 3, 0.2f, 0.7f);
        c.Fill(Rect(-11, 4, 22, 1) | Rect(-11, 8, 22, 1), Earth[2]);
        c.Part(Poly(0, -13, 15, 2, 12, 4, 0, -7, -12, 4, -15, 2), Autumn, 3, 0.2f, 0.7f);
        c.Fill(Poly(0, -7, 10, 2, -10, 2), Earth[3]);
        c.Part(Rect(-3, 5, 6, 8), Earth, 1);
        c.Fill(Rect(-9, 5, 4, 4) | Rect(5, 5, 4, 4), Gold[4]);
        c.Fill(Stroke(0.7f, 0, 0, -3, -3) | Stroke(0.7f, 0, 0, 3, -3) | Disc(0, 0, 1.2f), Cream[4]);
    }

    /// <summary>A wall from its top down, with a merlon at each end and one between.</summary>
    static Shape Battlement(float x, float top, float width, float height)
    {
        float merlon = width / 5, left = x - width / 2;
        return Rect(left, top + 2, width, height - 2)
            | Rect(left, top, merlon, 3) | Rect(left + 2 * merlon, top, merlon, 3) | Rect(left + 4 * merlon, top, merlon, 3);
    }
}
