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
        c.Part(Oval(0, 5, 12.6f, 9), Stone, 3, 0.24f, 0.62f, 0.88f);
        c.Part(Oval(0, -3, 11, 4.6f), Stone, 4, 0.5f, 0.9f);
        var paint = Oval(0, -3, 9.4f, 3.4f);
        c.Form(paint | Limb(-7, -2, -7, 6, 2.4f, 2.2f) | Limb(-2, 0, -2, 3, 2.6f, 1.8f) | Limb(6, -1, 6, 7, 2.2f, 2), Earth, 3, 0.2f, 0.8f);
        c.Form(paint, Earth, 2, 0.3f, 2);
        c.Part(Limb(-2, -7, 13, -13, 1.3f, 1.1f), Gold, 2);
        c.Part(Limb(-5, -6, -3, -6.8f, 2, 2), Silver, 3);
        c.Part(Taper(0.8f, 2.4f, -13, -2, -10, -4, -7, -5), Earth, 4, 0.3f, 0.6f);
    }
}
