using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What the barber dyes hair with.</summary>
[IconDrawings]
static class Dyeworks
{
    /// <summary>The dye is painted in earth, like hair, so that the same swap colours both.</summary>
    public static void DyePot(Canvas c)
    {
        c.Part(Drum(0, 10, 12, 4, 13), Water, 4);
        c.Part(Oval(0, -3, 10.5f, 3.5f) | Limb(-5, -1, -5, 8, 2.5f, 2) | Limb(3, -1, 3, 4, 2, 1.5f), Earth, 3);
        c.Part(Limb(5, -7, 12, -14, 1.5f, 1.2f), Water, 2);
        c.Part(Drop(3, -5, 3), Earth, 4);
    }
}
