/*
 * Pairs the file name of each quest picture with a function that paints it when called.
 * Canvas.Centred hands the painter a canvas whose origin is the middle, not the foot, so shapes
 * here reach below y = 0.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What stands on a map only while a quest wants it.</summary>
static class QuestThings
{
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/quest_tracks.png"] = () => Canvas.Centred(40, 28, Tracks),
        ["Image/quest_wardstone.png"] = () => Canvas.Centred(40, 60, Wardstone),
        ["Image/quest_basket.png"] = () => Canvas.Centred(36, 32, Laundry),
    };

    static void Tracks(Canvas c)
    {
        foreach (var (x, y) in new[] { (-13, -2), (3, -8) })
        {
            // Joined before the fill; the darker upper edge must follow, or it would be covered.
            c.Fill(Rect(x, y, 11, 9) | Many(3, toe => Rect(x + toe * 4, y - 4, 3, 3)), Earth[1]);
            c.Fill(Rect(x, y, 11, 2), Earth[0]);
        }
    }

    static void Wardstone(Canvas c)
    {
        c.Shadow(3, 23, 15, 5);
        c.Part(Poly(-12, 25, -10, -14, -4, -26, 6, -24, 11, -10, 13, 25), Stone, 3, 0.24f, 0.64f, 0.88f);
        c.Fill(Crescent(0, -6, 6) | Stroke(0.7f, 0, 4, 0, 16) | Stroke(0.7f, -4, 9, 4, 9), Water[4]);
    }

    static void Laundry(Canvas c)
    {
        c.Shadow(2, 11, 14, 4);
        c.Part(Oval(-4, -4, 8, 6), Marble, 4);
        c.Part(Oval(5, -3, 7, 5), Sky, 3);
        var wicker = Poly(-13, -1, 13, -1, 10, 12, -10, 12);
        c.Part(wicker, Straw, 3);
        // Dashes of 4 pixels on each fourth row; going down 4 rows moves them by 4, half their
        // period, which looks woven.
        c.Fill(wicker.Pattern((x, y) => Noise.Mod(y, 4) == 2 && Noise.Mod(x + y, 8) < 4), Straw[1]);
        c.Part(Limb(-6, -2, -7, 5, 2, 2), Fire, 3);
    }
}
