/*
 * Paints a chest with a biting lid; the nested types only choose its unit number and two colour
 * ramps. Paint works from back to front: feet, mouth, box, lid, then the tongue or, when dead,
 * spilt gold. Half sets the width for the view, Gape the opening of the jaw, and Shift moves the
 * body but not the feet or the gold. Box and lid both go through Banded, which gives them the same
 * wood and metal.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>A treasure chest on clawed feet, whose lid is its jaw. Each day's has a wood and a metal of its own.</summary>
abstract class Coffer(Canvas canvas, Pose frame, Ramp wood, Ramp metal) : Monster(canvas, frame)
{
    float Half => pose.Side ? 22 : 29;

    /// <summary>How far the lid stands open.</summary>
    float Gape => pose.Dead ? 0 : pose.Strikes ? pose.Pick(22, 5, 10) : 11 + pose.Breath * 2;

    Vector2 Shift => new(pose.Side ? Lunge * 1.5f : 0,
        pose.Dead ? 7 : LungeDown - (pose.Walks ? MathF.Round(MathF.Abs(MathF.Sin(pose.Phase)) * 3) : 0));

    protected override void Paint()
    {
        Foot(-1);
        Foot(1);
        if (!pose.Back)
            Maw();
        Banded(Poly(-Half, -30, Half, -30, Half - 3, -7, 3 - Half, -7), -30);
        Lid();
        if (pose.Dead)
            c.Part(Oval(-14, -2, 12, 4) | Oval(10, -1, 9, 3) | Oval(26, -2, 4, 2), Gold, 3);
        else if (!pose.Back)
            Tongue();
    }

    void Foot(int side)
    {
        // Death splays the feet past the box: from the front they go from 29 - 8 = 21 out to 29 +
        // 4 = 33.
        var at = Footfall(side, 6) + new Vector2(side * (Half - (pose.Dead ? -4 : 8)), -4);
        c.Part(Limb(at - Vector2.UnitY * 6, at, 4, 4) | Oval(at + new Vector2(pose.Side ? 2 : 0, 1), 7, 3.6f), metal, 2);
        c.Fill(Many(2, i => Rect(i * 4 - 2, 1, 1, 3)).Moved(Vector2.Round(at)), Line);
    }

    void Maw()
    {
        // From the front the opening ends at -28 whatever Gape is, 2 below the box's top edge at
        // -30, so the box painted next covers the seam. A Gape of 10 puts its top at -42.
        var mouth = pose.Side ? Poly(2 - Half, -29, Half - 3, -31 - Gape, Half - 3, -29)
            : Rect(3 - Half, -32 - Gape, Half * 2 - 6, Gape + 4);
        c.Part(mouth.Moved(Shift), Fire, 0);
        for (float x = pose.Side ? 2 : 8 - Half; x < Half - 4 && !pose.Dead; x += 7)
        {
            // From the side the upper teeth follow the slant of the lid, hanging higher towards
            // the front. With Half and Gape both 22, an x of 2 gives -31 - 22 * 24 / 44 = -43.
            float top = pose.Side ? -31 - Gape * (x + Half) / (Half * 2) : -31 - Gape;
            c.Fill((Poly(x - 3, top, x + 3, top, x, top + 7) | Poly(x, -29, x + 6, -29, x + 3, -35)).Moved(Shift), White);
        }
    }

    void Lid()
    {
        float gape = pose.Side ? 0 : pose.Back ? Gape / 4 : Gape;
        var lid = Oval(0, -34, Half + 1, 17).Above(-34) | Rect(-Half - 1, -35, Half * 2 + 2, 5);
        Banded(lid, -34, shape => pose.Side ? Hinged(shape) : shape.Moved(0, -gape));
        if (pose.Back)
            return;

        var eye = pose.Dead ? Rect(5, -42, 8, 2) : Poly(4, -39, 14, -46, 14, -40, 10, -37);
        var eyes = pose.Side ? Hinged(eye.Moved(-4, 0)) : eye.Pair.Moved(0, -gape);
        c.Fill(eyes.Border.Moved(Shift), Line);
        c.Fill(eyes.Moved(Shift), pose.Dead ? Line : pose.Strikes ? Fire[4] : Gold[4]);
    }

    /// <summary>
    /// Brings the rear corner of the rim to the origin, turns there and moves back, so that corner
    /// stays put. A Gape of 10 turns by -13, which raises the front end.
    /// </summary>
    Shape Hinged(Shape shape) => shape.Moved(Half, 30).Turned(-Gape * 1.3f).Moved(-Half, -30);

    /// <summary>Planks with two straps down them and one along the rim.</summary>
    void Banded(Shape body, float rim, Func<Shape, Shape>? place = null)
    {
        // The hinge is given in unshifted coordinates, so place has to run before Shift; the other
        // way round, a lunge would turn the lid about the wrong point.
        Shape Placed(Shape shape) => (place?.Invoke(shape) ?? shape).Moved(Shift);

        c.Part(Placed(body), wood, 2, 0.25f, 0.7f);
        c.Fill(Placed(body & Many(2, i => Rect(-Half, i * 7 - 21, Half * 2, 1))), wood[1]);
        // The straps reach from -60 to 0, enough for the box and the lid alike, and the clip to
        // body trims them to either.
        c.Part(Placed(body & (Rect(Half - 11, -60, 5, 60).Pair | Rect(-Half - 1, rim, Half * 2 + 2, 4))), metal, 3);
    }

    void Tongue()
    {
        float sway = MathF.Sin(pose.Phase) * 2;
        var tongue = pose.Side ? Taper(3, 2.5f, Half - 8, -32, Half + 3, -30, Half + 6 + sway, -19)
            : Taper(5, 3, 0, -30, 2, -23, 4 + sway, -14);
        c.Part(tongue.Moved(Shift), Fire, 3);
    }

    [PaintsUnit(21211)]
    sealed class Gilded(Canvas canvas, Pose frame) : Coffer(canvas, frame, Earth, Gold);

    [PaintsUnit(21221)]
    sealed class Silvered(Canvas canvas, Pose frame) : Coffer(canvas, frame, Sky, Silver);

    [PaintsUnit(21231)]
    sealed class Smouldering(Canvas canvas, Pose frame) : Coffer(canvas, frame, Fire, Slate);

    [PaintsUnit(21241)]
    sealed class Drowned(Canvas canvas, Pose frame) : Coffer(canvas, frame, Water, Straw);

    [PaintsUnit(21251)]
    sealed class Mossy(Canvas canvas, Pose frame) : Coffer(canvas, frame, Leaf, Earth);

    [PaintsUnit(21261)]
    sealed class Iron(Canvas canvas, Pose frame) : Coffer(canvas, frame, Slate, Steel);

    [PaintsUnit(21271)]
    sealed class Dusky(Canvas canvas, Pose frame) : Coffer(canvas, frame, Berry, Gold);
}
