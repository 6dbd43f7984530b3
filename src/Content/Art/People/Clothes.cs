/*
 * Paints one garment onto a layer of its own, which lies over the bare body. The constructor picks
 * the garment's Cut and fixes the torso and skirt shapes, and Paint then works from back to front:
 * far sleeves, legs, skirt and torso, the garment's own trim, near sleeves. Filling with Clear
 * takes cloth away again, so that skin shows through at head, hands and bare forearms. Heights
 * count downwards from negative values to 0 at the ground, and side views look to the right.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

enum Garment { Linen, Tunic, Mail, Leathers, Robe, Wrap, Coat, Dress, Smock, Hunter }

/// <summary>Sets of clothes, painted along the body's own shapes; hands and head stay free for the skin layer below.</summary>
sealed class Clothes(Canvas c, Body body, Garment garment)
{
    /// <param name="BootTop">Where the boots begin, from the hip (0) to the ankle (1).</param>
    /// <param name="Sleeve">Where the sleeves end, from the shoulder (0) to the wrist (1).</param>
    /// <param name="Hem">The height of the hem; 0 is the ground.</param>
    sealed record Cut(Cloth Top, Cloth Arms, Cloth Legs, Cloth Boots, float BootTop, float Sleeve,
        float Puff, float Hem, float Flare);

    /// <summary>
    /// A step picks the shade within the ramp, and higher steps are lighter; far limbs subtract
    /// their depth from it.
    /// </summary>
    readonly record struct Cloth(Ramp Ramp, int Step);

    /// <summary>
    /// The constructor looks its garment up here without a fallback, so a new Garment needs an
    /// entry or construction throws. Linen's BootTop of 1 leaves the boot shaft no length, only the
    /// foot.
    /// </summary>
    static readonly Dictionary<Garment, Cut> Cuts = new()
    {
        [Garment.Linen] = new(new(Cream, 4), new(Cream, 4), new(Cream, 3), new(Earth, 2), 1, 0.35f, 0.1f, -10, 0.3f),
        [Garment.Tunic] = new(new(Water, 2), new(Water, 2), new(Earth, 3), new(Earth, 1), 0.78f, 0.95f, 0.1f, -8.5f, 1),
        [Garment.Mail] = new(new(Steel, 3), new(Steel, 3), new(Steel, 2), new(Steel, 3), 0.5f, 0.98f, 0.2f, -9.5f, 0.5f),
        [Garment.Leathers] = new(new(Slate, 2), new(Slate, 3), new(Slate, 2), new(Earth, 2), 0.55f, 0.9f, 0, -10.5f, 0.4f),
        [Garment.Robe] = new(new(Sky, 2), new(Sky, 2), new(Sky, 1), new(Earth, 1), 0.8f, 0.95f, 0.45f, -1, 2.2f),
        [Garment.Wrap] = new(new(Cream, 4), new(Cream, 4), new(Fire, 1), new(Earth, 2), 0.8f, 0.8f, 0.6f, -3, 2),
        [Garment.Coat] = new(new(Berry, 2), new(Berry, 2), new(Cream, 3), new(Ink, 1), 0.55f, 0.92f, 0.15f, -5.5f, 1.6f),
        [Garment.Dress] = new(new(Fire, 2), new(Cream, 4), new(Fire, 2), new(Earth, 1), 0.8f, 0.55f, 0.25f, -3, 2.4f),
        [Garment.Smock] = new(new(Marble, 3), new(Marble, 3), new(Slate, 2), new(Earth, 1), 0.7f, 0.35f, 0.2f, -10, 0.4f),
        [Garment.Hunter] = new(new(Earth, 3), new(Leaf, 2), new(Ink, 2), new(Earth, 2), 0.5f, 0.9f, 0.1f, -10.5f, 0.4f),
    };

    readonly Cut cut = Cuts[garment];
    readonly Pose pose = body.Pose;
    readonly Vector2 chest = body.Bones.Chest, hip = body.Bones.Hip;
    /// <summary>
    /// Field initialisers cannot read other instance fields, hence the second look into Cuts
    /// instead of the use of cut.
    /// </summary>
    readonly Shape torso = body.Torso(0.2f), skirt = body.Skirt(Cuts[garment].Hem, Cuts[garment].Flare);

    public void Paint()
    {
        Array.ForEach(body.FarArms, Sleeve);
        Array.ForEach(body.Legs, Trouser);
        // The edge goes round the union, so no outline runs between skirt and torso; the two forms
        // then fill it.
        c.Edge(skirt | torso, Line, cut.Top.Ramp[0]);
        c.Form(skirt, cut.Top.Ramp, cut.Top.Step, 0.2f, 0.66f, 0.9f);
        c.Form(torso, cut.Top.Ramp, cut.Top.Step, 0.22f, 0.68f);
        // Linen gets null and stays plain. Trims run after torso and skirt, which they cover, and
        // before the near sleeves, which cover them.
        Action? trim = garment switch
        {
            Garment.Tunic => Tunic,
            Garment.Mail => Mail,
            Garment.Leathers or Garment.Hunter => Leathers,
            Garment.Robe => Robe,
            Garment.Wrap => Wrap,
            Garment.Coat => Coat,
            Garment.Dress => Dress,
            Garment.Smock => Smock,
            _ => null,
        };
        trim?.Invoke();
        c.Fill(body.Skull(), Clear);
        Array.ForEach(body.NearArms, Sleeve);
        // Shoulder plates: the first 0.22 of the arm, one step lighter than the mail sleeves. Arms
        // and legs share the Hand type, so body.Legs serves as the list of sides here.
        if (garment == Garment.Mail)
            Array.ForEach(pose.Side ? [Hand.Main] : body.Legs, hand => c.Part(body.Arm(hand, 0.22f, 0.9f), Steel, 4));
        // Sleeves may have run over the head, so it is cleared once more. From the side, the main
        // arm stays painted over the skull from 4 above the chest downwards.
        c.Fill(pose.Side ? body.Skull() - body.Arm(Hand.Main).Below(chest.Y - 4) : body.Skull(), Clear);
    }

    /// <summary>
    /// The boot comes last because it overlaps the trouser leg from BootTop to the ankle.
    /// </summary>
    void Trouser(Hand side)
    {
        int depth = body.Depth(side);
        c.Part(body.Foot(side, 0.2f), cut.Boots.Ramp, cut.Boots.Step - depth);
        c.Part(body.Leg(side, 0, 1, 0.1f), cut.Legs.Ramp, cut.Legs.Step - depth);
        c.Form(body.Leg(side, cut.BootTop, 1, 0.3f), cut.Boots.Ramp, cut.Boots.Step - depth);
    }

    /// <summary>
    /// The outline takes in arm and fist, then the arm is emptied before the sleeve is laid on.
    /// This removes torso and trim beneath a near arm and lets the skin show where a sleeve ends
    /// early, as Linen's does at 0.35.
    /// </summary>
    void Sleeve(Hand hand)
    {
        int depth = body.Depth(hand);
        var sleeve = body.Arm(hand, cut.Sleeve, cut.Puff);
        c.Edge(body.Arm(hand) | body.Fist(hand), Line, Line);
        c.Fill(body.Arm(hand), Clear);
        c.Part(sleeve, cut.Arms.Ramp, cut.Arms.Step - depth);
        // The cuff is what remains of the sleeve once a shorter arm is cut away: a Coat sleeve
        // ends at 0.92, so its cuff runs from 0.72. The puff of 1 is above these garments' own, so
        // the cut takes the full width.
        if (garment is Garment.Robe or Garment.Coat or Garment.Wrap)
            c.Form(sleeve - body.Arm(hand, cut.Sleeve - 0.2f, 1), garment == Garment.Wrap ? Leaf : Gold, 2 - depth);
        c.Fill(body.Fist(hand), Clear);
    }

    void Tunic()
    {
        Belt(Earth, 1);
        c.Fill(skirt.Hem(), Water[4]);
        if (pose.Front)
            c.Grid(chest.X - 2, chest.Y - 3, Cream, "4554", ".44.");
    }

    void Mail()
    {
        // One pixel in four becomes a ring. The tabard follows so that it stays free of them, and
        // the belt comes last to lie across it.
        c.Fill((torso | skirt).Pattern((x, y) => x % 2 == 0 && y % 2 == 0), Steel[2]);
        c.Form(pose.Side ? Rect(chest.X + 1, chest.Y - 2, 6, 16) & (torso | skirt)
            : Rect(chest.X - 3, chest.Y - 2, 6, 16), Fire, 2);
        if (pose.Front)
            c.Grid(chest.X - 1, chest.Y + 1, Gold, ".3", "33", "32", "2.");
        Belt(Earth, 2);
    }

    void Leathers()
    {
        // Mirrored from behind, so that the strap keeps to the same shoulder when the figure
        // turns.
        var strap = Stroke(1, -4, -2, 4, 6);
        c.Fill((pose.Back ? strap.Mirrored : strap).Moved(chest) & torso, Earth[garment == Garment.Hunter ? 1 : 3]);
        Belt(Earth, garment == Garment.Hunter ? 1 : 3);
        // The scarf's loose end trails backwards by the size of the sway, whichever its sign: from
        // the side, a sway of 1 puts the tip at -10. The oval painted next covers where it starts.
        if (!pose.Front)
            c.Part(Limb(-3, -2, (pose.Side ? -8 : -4) - MathF.Abs(body.Bones.Sway) * 2, 4, 1.6f, 1.1f).Moved(chest), Fire, 2);
        c.Part(Oval(chest.X, chest.Y - 2.5f, pose.Side ? 4.4f : 5, 2.2f), Fire, 2);
    }

    void Robe()
    {
        Folds(Sky[1]);
        Belt(Gold, 2);
        c.Fill(skirt.Hem(), Gold[2]);
        if (pose.Front)
            c.Grid(chest.X - 3, chest.Y - 3, Gold, "3....3", ".3..3.", "..33..", "..2...");
    }

    void Wrap()
    {
        // Lays a green skirt over the cream one that Paint drew from the Cut.
        c.Form(skirt, Leaf, 2, 0.2f, 0.66f);
        c.Fill(skirt.Hem(3).Pattern((x, y) => Noise.Mod(x + y, 3) != 0), Cream[4]);
        Belt(Fire, 2);
        if (!pose.Back)
            c.Grid(chest.X + (pose.Side ? 0 : -4), chest.Y - 2, new(Fire[2], Water[2], Gold[3]),
                pose.Side ? [".0", "..1", "...0", "....2"] : ["0......0", ".1....1.", "..0..0..", "...22...", "...22..."]);
    }

    void Coat()
    {
        Folds(Berry[1]);
        c.Fill(skirt.Hem(), Gold[2]);
        if (!pose.Front)
            return;
        // Shirt, slit and buttons belong to the front alone. Empty strings still take up a row, so
        // the buttons sit at 0, 3 and 6 below the chest.
        c.Form(Poly(-2, -4, 2, -4, 1, 6, -1, 6).Moved(chest), Cream, 4);
        c.Fill(Rect(-0.6f, hip.Y, 1.2f, 9) & skirt, Berry[0]);
        c.Grid(chest.X - 3, chest.Y, Gold, "3....3", "", "", "3....3", "", "", "3....3");
    }

    void Dress()
    {
        Folds(Fire[1]);
        c.Form(torso, Cream, 4, 0.22f, 0.68f);
        c.Form(torso.Below(chest.Y + 1.5f), Fire, 1);
        // From behind the apron shows as a bow. Otherwise it ends 2 above the dress's hem, and its
        // negative flare keeps it narrower than the dress.
        if (pose.Back)
            c.Grid(hip.X - 2, hip.Y - 1, Cream, "55.55", ".555.", ".4.4.");
        else
            c.Form(FrontOf(body.Skirt(cut.Hem - 2, -1.2f).Below(hip.Y - 1)), Cream, 4, 0.2f, 0.75f);
    }

    // A smith's leather apron.
    void Smock()
    {
        // Pair adds the mirror image, which makes two crossing straps. In the other branch & binds
        // tighter than |, so the rectangle trims just the bib and not the apron's skirt.
        if (pose.Back)
            c.Fill(Stroke(0.8f, -4, -3, 4, 7).Pair.Moved(chest) & torso, Earth[2]);
        else
            c.Part(FrontOf(body.Skirt(-5, -0.6f) | torso & Rect(chest.X - 4, chest.Y - 1, pose.Side ? 12 : 8, 12)), Earth, 2);
        Belt(Earth, 1);
    }

    /// <summary>
    /// From the side, keeps what lies ahead of the hip, as the figure looks to the right.
    /// </summary>
    Shape FrontOf(Shape shape) => pose.Side ? shape.Where((x, _) => x > hip.X + 1) : shape;

    /// <summary>
    /// One column in five, moved along by the sway. The cast drops fractions, so a sway of 2 moves
    /// the folds by 2 pixels and one of 0.8 by none.
    /// </summary>
    void Folds(uint colour) =>
        c.Fill(skirt.Below(hip.Y + 2).Pattern((x, _) => Noise.Mod(x + (int)(body.Bones.Sway * 1.2f), 5) == 2), colour);

    /// <summary>
    /// A band 2 high, cut from the torso so that it follows the waist; call it after whatever it
    /// should hold down.
    /// </summary>
    void Belt(Ramp ramp, int step)
    {
        c.Form(torso.Below(hip.Y - 3).Above(hip.Y - 1), ramp, step, 0.1f, 0.9f);
        if (pose.Front)
            c.Grid(-1, hip.Y - 3, Gold, "33", "22");
    }
}
