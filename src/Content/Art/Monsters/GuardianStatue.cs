using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A guardian of the zodiac turned to stone, on its plinth. It looks the same from all sides.</summary>
abstract class GuardianStatue(Canvas canvas, Pose frame, int guardian) : Monster(canvas, frame)
{
    const int PlinthHeight = 14;

    protected override void Paint()
    {
        c.Slab(Rect(-38, -8, 76, 10), Stone, 3);
        c.Slab(Rect(-33, -PlinthHeight, 66, 8), Stone, 4);
        var beast = Paint(Kinds[guardian], new Pose(Act.Stand, 0, Facing.Down), zoom: 0.9f);
        c.Draw(beast.Recoloured(Petrified), 0, -PlinthHeight + 2);
        c.Fill(Diamond(0, -3, 4, 2.6f), Water[pose.Frame % 2 == 0 ? 4 : 3]);
    }

    /// <summary>Without its colour, and with less between dark and light: stone is never white.</summary>
    static uint Petrified(uint colour)
    {
        if (colour == Line || !IsOpaque(colour))
            return colour;
        uint light = ((colour >> 16 & 255) * 3 + (colour >> 8 & 255) * 5 + (colour & 255) * 2) / 10;
        return Stone[(int)(MathF.Sqrt(light) * 0.27f)];
    }

    [PaintsUnit(100721)]
    sealed class Bird(Canvas canvas, Pose frame) : GuardianStatue(canvas, frame, 100711);

    [PaintsUnit(100722)]
    sealed class Tiger(Canvas canvas, Pose frame) : GuardianStatue(canvas, frame, 100712);

    [PaintsUnit(100723)]
    sealed class Dragon(Canvas canvas, Pose frame) : GuardianStatue(canvas, frame, 100713);

    [PaintsUnit(100724)]
    sealed class Turtle(Canvas canvas, Pose frame) : GuardianStatue(canvas, frame, 100714);

    [PaintsUnit(100725)]
    sealed class GoldenDragon(Canvas canvas, Pose frame) : GuardianStatue(canvas, frame, 100715);
}
