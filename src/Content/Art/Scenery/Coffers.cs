/*
 * Paints the coffer shut and open, offered as two image paths mapped to functions that draw only
 * when called. Both pictures call Body for the shadow, box and gold straps, then differ in lid and
 * contents. Later shapes cover earlier ones, so the order of the calls decides what lies in front.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The coffer of the daily dungeons, before and after somebody has opened it.</summary>
static class Coffers
{
    [InCatalog]
    static Dictionary<string, Func<Canvas>> Pictures => new()
    {
        ["Image/coffer_shut.png"] = () => Canvas.Centred(48, 56, c =>
        {
            Body(c);
            c.Part(Rect(-18, -9, 36, 9) | Stroke(5, -12, -10, 12, -10), Earth, 3, 0.2f, 0.85f);
            c.Form(Rect(10, -15, 4, 15).Pair, Gold, 2);
            c.Part(Rect(-4, -4, 8, 9), Gold, 3);
            c.Fill(Rect(-1, -1, 2, 4), Line);
        }),
        ["Image/coffer_open.png"] = () => Canvas.Centred(48, 56, c =>
        {
            c.Part(Rect(-18, -24, 36, 16), Earth, 1);
            c.Form(Rect(10, -24, 4, 16).Pair, Gold, 1);
            Body(c);
            // The heap reaches from y -9 to 3. It has to follow Body, whose box begins at 0, to
            // spill over the rim.
            c.Part(Oval(0, -3, 15, 6) | Oval(-5, -6, 6, 4), Gold, 4);
            c.Fill(Disc(-8, -4, 1.5f) | Disc(3, -6, 1.5f) | Disc(9, -2, 1.5f), White);
        }),
    };

    static void Body(Canvas c)
    {
        c.Shadow(4, 16, 19, 5);
        c.Slab(Rect(-18, 0, 36, 17), Earth, 2);
        c.Form(Rect(10, 0, 4, 17).Pair, Gold, 2);
    }
}
