/*
 * Paints the singer between two waves, one laid down before her and one after, so that her tail
 * seems to stand in the water. One sway moves tail, hair and foam, while x and y carry the upper
 * body. The hair goes in before the body, or after the head when seen from behind. The nested
 * class changes only the two colour ramps.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A singer with the tail of a fish, who rides on a wave wherever she goes.</summary>
[PaintsUnit(100731)]
class Siren(Canvas canvas, Pose frame) : Monster(canvas, frame)
{
    protected virtual Ramp Tail => Fire;

    protected virtual Ramp Hair => Flame;

    protected override void Paint()
    {
        float sway = pose.Walks ? MathF.Sin(pose.Phase) * 3 : pose.Breath * 1.5f, x = pose.Side ? Lunge * 0.8f : 0;
        float y = pose.Dead ? 16 : LungeDown + pose.Breath;
        Wave(-1, sway);
        // The waist follows x and y, but the lower points keep their height, so the tail stays in
        // the wave while the body moves above it. Only the bend takes the sway.
        c.Part(Taper(7, 3.6f, x, -30 + y, x - 6 + sway, -16, x + 5, -7) | Poly(0, 0, 11, -7, 9, 1, 12, 6, 1, 4).Moved(x + 5, -8), Tail, 3);
        c.Fill(Many(4, i => Rect(i % 2 * 4 - 5 + x, -28 + i * 4 + y, 3, 1)), Tail[1]);
        if (!pose.Back)
            Locks(x, y, sway);
        c.Part(Limb(x, -33 + y, x, -40 + y, 5.4f, 6.4f), Skin, 4);
        c.Part(Oval(x, -39 + y, 7, 3.6f), Tail, 3);
        Arm(1, x, y);
        Arm(-1, x, y);
        c.Part(Disc(x + (pose.Side ? 2 : 0), -53 + y, 8), Skin, 4, 0.2f, 0.8f);
        // An opening for the face is cut from the cap of hair. From behind nothing is cut, so the
        // hair covers the head.
        var fringe = Oval(x, -57 + y, 9.4f, 6.4f) - (pose.Back ? Nothing : Oval(x + (pose.Side ? 5 : 0), -51 + y, 7, 6));
        c.Part(fringe, Hair, 3);
        if (pose.Back)
            Locks(x, y, sway);
        c.Part(Star(x + (pose.Side ? -3 : 6), -60 + y, 5, 4, 1.8f), Gold, 3);
        Eyes(x + (pose.Side ? 2 : 0), -54 + y, 3.6f, Water[4]);
        if (!pose.Back)
            c.Fill(Oval(x + (pose.Side ? 5 : 0), -47.6f + y, 1.4f, pose.Strikes ? 2.4f : 1), Fire[2]);
        // The front wave sways against the back one, which makes the two slide past each other.
        Wave(1, -sway);
        // The ring of song widens by 3 with each frame: 5, 8, 11.
        if (pose.Strikes && !pose.Back)
            c.Fill(Ring(x + (pose.Side ? 14 : 0), -48 + y, 5 + pose.Frame * 3, 5 + pose.Frame * 3, 1), Tail[4]);
    }

    /// <summary>
    /// Roots stay fixed and only the tips sway. From the side the bend trails by 7 and the tip by
    /// 9, so the hair streams backwards.
    /// </summary>
    void Locks(float x, float y, float sway) => c.Part(
        Many(4, i => Taper(4.6f, 1.4f, i * 5 - 7.5f, -56, i * 6 - 9 - (pose.Side ? 7 : 0), -40, i * 7 - 11 + sway - (pose.Side ? 9 : 0), -26)).Moved(x, y),
        Hair, 2);

    void Arm(int side, float x, float y)
    {
        // Reach also raises the hand: before y it stands at -36 for a reach of 5, and at -45 for
        // 14.
        float reach = pose.Strikes ? pose.Pick(2, 14, 9) : 5;
        c.Part(Stroke(2, x + side * 6, -39 + y, x + side * 10 + (pose.Side ? 3 : 0), -33 + y - reach * 0.4f,
            x + side * (7 + reach * 0.5f) + (pose.Side ? reach : 0), -31 + y - reach), Skin, 4);
    }

    void Wave(int side, float sway)
    {
        // The radii fall off from the middle, 3.4, 4.4, 5.4, 4.4 and 3.4, which rounds the crest.
        var foam = Many(5, i => Disc(i * 8 - 16 + sway, side > 0 ? -3 : -9, 5.4f - Math.Abs(i - 2)));
        c.Part(foam | Oval(sway, side > 0 ? -1 : -7, 22, 4), Water, side > 0 ? 3 : 2);
        c.Fill(Many(4, i => Rect(i * 9 - 15 + sway, side > 0 ? -6 : -12, 4, 1)), Water[5]);
    }

    [PaintsUnit(100732)]
    sealed class BlueSiren(Canvas canvas, Pose frame) : Siren(canvas, frame)
    {
        protected override Ramp Tail => Sky;

        protected override Ramp Hair => Frost;
    }
}
