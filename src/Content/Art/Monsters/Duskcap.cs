/*
 * Paints a hopping mushroom from the feet up: feet, stem, face, cap, spots. Squash and the foot
 * height are both picked by pose, and the positions of stem, face and cap all derive from them.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A mushroom that hops: it squats, stretches, flies and lands flat.</summary>
[PaintsUnit(304)]
sealed class Duskcap(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    /// <summary>
    /// Offsets from the middle of the cap at rest; Squash stretches them with it, though the radii
    /// stay the same.
    /// </summary>
    static readonly (float X, float Y, float Radius)[] Spots =
        [(-7, -5, 2.4f), (1, -8, 2), (8, -4, 2.2f), (-1, -2.4f, 1.5f), (-11, -1, 1.3f)];

    /// <summary>Above 1 it is wider and lower than at rest.</summary>
    float Squash => pose.Act switch
    {
        Act.Walk => pose.Pick(1.14f, 0.9f, 0.96f, 1, 0.94f, 1.18f),
        Act.Strike => pose.Pick(1.12f, 0.96f, 0.96f),
        Act.Dead => 1.3f,
        _ => 1 + pose.Breath * 0.05f,
    };

    protected override void Paint()
    {
        // The six heights go with the six walking values of Squash, so change them together: it is
        // flattest, at 1.18, when the height is back to 0.
        float x = pose.Side ? Lunge : 0, foot = LungeDown - (pose.Walks ? pose.Pick(0, 5, 10, 9, 3, 0) : 0);
        // Dividing by Squash lowers what widens: at 1.3 the cap sits about 13 above the foot
        // instead of 17.
        float top = foot - 17 / Squash, eyes = foot - 11 / Squash;
        c.Part(Oval(4, -1.5f, 3, 2).Pair.Moved(x, foot), Earth, 2);
        c.Part(Limb(x, top + 2, x, foot - 8, 6 * Squash, 6.8f * Squash).Below(top), Cream, 4, 0.24f, 0.62f, 0.88f);
        if (pose.Dead)
            c.Grid(-4, eyes + 2, Earth, "0.0..0.0", ".0....0.", "0.0..0.0");
        else if (pose.Side)
            c.Grid(x + 1, eyes, new(Line, White), "0", "10.0", "00.0", "00.0", "", "..00");
        else if (pose.Front)
            c.Grid(-5, eyes, new(Line, White), "00......00", ".10....10.", ".00....00.", ".00....00.", "", "....00....");

        float lean = x + (pose.Side && Lunge > 4 ? 3 : 0), width = 15.5f * Squash;
        var cap = Oval(lean, top, width, 12 / Squash).Above(top + 1) | Oval(lean, top + 0.5f, width, 3.6f);
        c.Part(cap, Berry, 2, 0.26f, 0.64f, 0.9f);
        c.Fill(cap.Hem(2), Berry[0]);
        foreach (var spot in Spots)
            c.Form(Oval(lean + spot.X * Squash, top + spot.Y / Squash, spot.Radius, spot.Radius * 0.85f) & cap,
                Water, 4, 0.5f, 0.8f);
    }
}
