/*
 * Paints a floating crowned stone above a fixed base, in the light ramp that the nested type
 * passes in. Shadow, drums, ring and claws stay where they are, while the stone, its facets and
 * the crown share one lift. The stone comes after the claws and covers them where they meet.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>The stone that decides a siege, hovering over its claws. It burns in the colour of whoever holds it.</summary>
abstract class Crownstone(Canvas canvas, Pose frame, Ramp light) : Monster(canvas, frame)
{
    protected override void Paint()
    {
        // Lift counts upwards and is subtracted from y: a Breath of 1 at the top of the walking
        // wave gives 2 + 2 = 4. A shape added to the stone needs the same move, or it will slip
        // off its facet.
        int lift = pose.Breath * 2 + (pose.Walks ? (int)MathF.Round(MathF.Sin(pose.Phase) * 2) : 0);
        c.Shadow(4, -3, 27, 7);
        c.Part(Drum(0, 2, 25, 8, 7), Stone, 3, 0.2f, 0.75f);
        c.Part(Drum(0, -6, 18, 6, 8), Marble, 3, 0.2f, 0.75f);
        c.Fill(Ring(0, -20, 12, 4, 1.4f), light[3]);
        c.Part(Taper(2.8f, 1.2f, -15, -16, -21, -30, -14, -43).Pair, Gold, 2, 0.3f, 0.66f);
        c.Part(Poly(-13, -56, -7, -76, 7, -76, 13, -56, 0, -26).Moved(0, -lift), light, 2, 0.1f, 0.62f, 0.86f);
        c.Fill(Poly(-7, -75, 0, -70, 0, -32, -12, -56).Moved(0, -lift), light[3]);
        c.Fill(Poly(-6, -74, -1, -70, -5, -57, -11, -57).Moved(0, -lift), light[4]);
        c.Fill(Rect(-5, -70, 2, 7).Moved(0, -lift), White);
        c.Part(Poly(-13, -80, -9, -87, -5, -82, 0, -91, 5, -82, 9, -87, 13, -80, 11, -74, -11, -74).Moved(0, -lift), Gold, 3);
    }

    [PaintsUnit(21013)]
    sealed class Defended(Canvas canvas, Pose frame) : Crownstone(canvas, frame, Sky);

    [PaintsUnit(21014)]
    sealed class Taken(Canvas canvas, Pose frame) : Crownstone(canvas, frame, Fire);
}
