/*
 * Paints the weapon in a figure's main hand. Paint runs the method for the weapon, which draws it
 * along x; Held then turns each shape by aim and moves it to grip. Both fields start from the
 * bones and may be changed by a weapon's method, which has to happen before its first shape is
 * drawn. Some changes add to the old grip, so an instance should paint only once. The swing and
 * the cut-out for the fist come after the weapon, as both depend on what is already painted.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>
/// The order matters: Paint gives a swing to what comes before Spear, so a new member's place
/// decides whether it gets one.
/// </summary>
enum Weapon { Sword, Dagger, Axe, Hammer, Staff, Rod, Sceptre, Spear, Bow, Lute }

/// <summary>
/// Weapons in the hand. Each is drawn once, lying along x with the grip on the origin, and turned for the pose.
/// </summary>
sealed class Weapons(Canvas c, Body body, Weapon weapon)
{
    readonly Pose pose = body.Pose;
    Vector2 grip = body.Bones.MainHand;
    float aim = body.Bones.Aim;

    bool AtRest => !pose.Strikes && !pose.Casts;

    public void Paint()
    {
        Action paint = weapon switch
        {
            Weapon.Sword => () => Blade(19, 3.4f),
            Weapon.Dagger => () => Blade(12, 2.4f),
            Weapon.Axe => () => Hafted(Poly(11, -2.5f, 11, 2, 8, 6, 13, 7.5f, 18, 6, 15, 2, 15, -2.5f)),
            Weapon.Hammer => () => Hafted(Rect(11, -4.5f, 5, 9)),
            Weapon.Staff => Staff,
            Weapon.Rod => Rod,
            Weapon.Sceptre => Sceptre,
            Weapon.Spear => Spear,
            Weapon.Bow => Bow,
            _ => Lute,
        };
        paint();
        if (pose is { Strikes: true, Frame: 1 } && weapon < Weapon.Spear)
            Swing(weapon == Weapon.Dagger ? 20 : 27);
        // Must come last: it erases the weapon where the fingers are, so that the hand on a lower
        // layer shows through and seems to close round the grip.
        if (!pose.Back)
            c.Fill(body.Fist(Hand.Main), Clear);
    }

    /// <summary>
    /// Turning comes first, while the grip is still on the origin; after the move it would swing
    /// away from the hand.
    /// </summary>
    Shape Held(Shape shape) => shape.Turned(aim).Moved(grip);

    void Part(Shape shape, Ramp ramp, int step) => c.Part(Held(shape), ramp, step, 0.45f, 0.8f);

    void Blade(float length, float guard)
    {
        Part(Poly(2, -1.6f, length - 3, -1.6f, length, 0, length - 3, 1.6f, 2, 1.6f), Steel, 4);
        Part(Rect(-3, -1, 5, 2), Earth, 2);
        Part(Rect(1.5f, -guard, 2.1f, guard * 2), Gold, 2);
    }

    void Hafted(Shape head)
    {
        if (AtRest && !pose.Sits)
            aim = pose.Side ? -130 : pose.Back ? -60 : -120;
        Part(Rect(-3, -1.05f, 20, 2.1f), Earth, 2);
        // Half a turn and a mirroring together only flip y, so the head changes sides but stays at
        // the same end of the haft: the axe's (13, 7.5) becomes (13, -7.5).
        Part(pose.Front || (pose.Side && AtRest) ? head.Turned(180).Mirrored : head, Steel, 3);
    }

    // Upright at rest; in a blow it is held nearer to the middle, so that it stays in the cell.
    void Pole(float length)
    {
        if (AtRest)
        {
            aim = pose.Side ? -34 : -90;
            grip.X += pose.Side ? 0 : MathF.Sign(grip.X) * 2.4f;
        }
        else
        {
            grip -= Polar(aim, pose.Strikes ? 7 : 3);
        }
        // Upright, a point at x along the pole lands at grip.Y - x. A grip at -10 gives a butt of
        // -9, which ends at y = -1; a grip at -20 would need -19, but is held to -13 and ends at
        // -7.
        float butt = AtRest && !pose.Side ? MathF.Max(-13, grip.Y + 1) : -9;
        Part(Rect(butt, -1.05f, length - butt, 2.1f), Earth, 2);
    }

    void Staff()
    {
        Pole(18);
        Part(Ring(20, 0, 4.4f, 3.8f, 1.7f).Where((x, _) => x < 20), Gold, 2);
        Part(Disc(20.5f, 0, 2.7f), Water, 3);
        Glitter(Water);
    }

    void Rod()
    {
        Pole(13);
        Part(Stroke(1.15f, 12, 0, 16, -2.5f, 21, -3, 24, 0, 22.5f, 3.5f, 19, 4), Earth, 3);
        Part(Stroke(1, 11, 0, 8, 3, 5, 3 + body.Bones.Sway), Fire, 2);
        c.Form(Held(Disc(19.5f, 0.5f, 2)), Leaf, 4);
        Glitter(Leaf);
    }

    void Sceptre()
    {
        Pole(16);
        Part(Stroke(1, 14, 0, 10, 3.5f, 7, 3.5f + body.Bones.Sway), Fire, 2);
        Part(Ring(19, 0, 4.4f, 4.4f, 1.8f), Gold, 3);
        c.Form(Held(Disc(19, 0, 1.8f)), Leaf, 4);
        Glitter(Leaf);
    }

    void Spear()
    {
        if (pose.Strikes)
            aim = pose.Side ? pose.Pick(-12, 0, 8) : pose.Front ? 90 : -90;
        // Pole later pulls the grip up by 7 in this view, so the blow starts 3 above the hand and
        // goes on 10 above it.
        if (pose is { Strikes: true, Frame: 0, Front: true })
            grip.Y += 4;
        else if (pose is { Strikes: true, Front: true })
            grip.Y -= 3;
        Pole(17);
        Part(Poly(15, 0, 18, -2.4f, 24, 0, 18, 2.4f), Steel, 4);
    }

    void Bow()
    {
        bool drawn = pose is { Strikes: true, Frame: 0 };
        if (pose.Strikes)
            (aim, grip) = pose.Side ? (0, new Vector2(10, -21)) : pose.Front ? (90, new(-2, -15)) : (-50, new(13, -31));
        else
        {
            aim = pose.Front ? 180 : 0;
            grip = grip + new Vector2(pose.Side ? 1 : MathF.Sign(grip.X) * 2, -1);
        }

        c.Fill(Held(Stroke(0.55f, -3.5f, -12, drawn ? -9 : -3.5f, 0, -3.5f, 12)), Ink[5]);
        // The wood follows x = 1 - y² / 36: it is at 1 by the grip and at -3 where y is 12 or -12,
        // close to the ends of the string at -3.5.
        Part(Rect(-6, -13, 9, 26).Where((x, y) => MathF.Abs(x - (1 - y * y / 36)) < 1.15f), Earth, 3);
        if (!drawn)
            return;
        c.Fill(Held(Rect(-9, -0.55f, 16, 1.1f)), Earth[4]);
        Part(Poly(7, -2, 11, 0, 7, 2), Steel, 4);
    }

    void Lute()
    {
        aim = pose.Back ? -145 : -35;
        grip = body.Bones.Chest + new Vector2(pose.Side ? 3 : -2, 7);
        Part(Rect(3, -1.2f, 13, 2.4f), Earth, 1);
        Part(Limb(-1, 0, 4, 0, 5, 2.8f), Gold, 2);
        c.Fill(Held(Disc(1, 0, 1.5f)), Line);
    }

    void Glitter(Ramp ramp)
    {
        // Eight sparks stand 45 degrees apart around the weapon's head. The second frame turns
        // them by 22 degrees, about half a gap, and widens the circle from 6 to 7.
        if (pose.Casts)
            c.Fill(Held(Many(8, i => Disc(Polar(i * 45 + pose.Frame * 22, 6 + pose.Frame), 0.8f)).Moved(19, 0)), ramp.Lightest);
    }

    /// <summary>The blade's way through the air, thin at its start: shows a blow at any size.</summary>
    void Swing(float reach)
    {
        var (from, to) = pose.Side ? (-100f, -8f) : pose.Front ? (205f, 112f) : (25f, -42f);
        var arc = Disc(0, 0, reach).Where((x, y) =>
        {
            float angle = float.RadiansToDegrees(MathF.Atan2(y, x));
            // How far along the sweep a point lies, from 0 to 1. Atan2 jumps from 180 to -180
            // inside the front sweep, so negative angles get a full turn there: -170 becomes 190,
            // which is 15 of 93 degrees, or 0.16.
            float along = ((pose.Front && angle < 0 ? angle + 360 : angle) - from) / (to - from);
            return along is > 0 and < 1 && MathF.Sqrt(x * x + y * y) > reach - 0.8f - 3.6f * along;
        });
        // Taking away what is painted keeps the arc behind the weapon.
        c.Fill(arc.Moved(body.Bones.Chest) - c.Painted, White);
    }
}
