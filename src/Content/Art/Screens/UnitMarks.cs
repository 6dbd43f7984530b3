/*
 * Keeps the painters of the unit marks by path; an entry makes a small canvas and draws round its
 * middle when it is called.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>What marks a unit on the map: under its feet, over its remains, and around its name.</summary>
static class UnitMarks
{
    public static readonly Dictionary<string, Func<Canvas>> All = new()
    {
        ["Units/mark_target.png"] = () => Bits.Make(40, 20, c => c.Fill(Ring(0, 0, 19, 9, 2.5f) - Rect(-3, -10, 6, 20), White)),
        ["Units/mark_aura.png"] = () => Bits.Make(44, 22, Aura),
        ["Units/mark_dead.png"] = () => Bits.Make(14, 14, Skull),
        ["Units/nametag_ribbon.png"] = () => Bits.Make(96, 18, Ribbon),
        ["Image/team_red.png"] = () => Bits.Make(14, 14, c => c.Part(Diamond(0, 0, 6, 6), Fire, 3)),
        ["Image/team_blue.png"] = () => Bits.Make(14, 14, c => c.Part(Disc(0, 0, 5), Sky, 3)),
    };

    static void Aura(Canvas c)
    {
        // The faint filling lets the ground show through, and the solid ring follows so that it
        // stays clear on top.
        c.Fill(Oval(0, 0, 19, 9), Faded(White, 0.3f));
        c.Fill(Ring(0, 0, 21, 10, 1.5f), White);
    }

    static void Skull(Canvas c)
    {
        c.Part(Oval(0, -1.5f, 5.5f, 4.5f) | Rect(-3, 2, 6, 4), Ink, 6);
        // Eyes and the gap in the teeth come last, as they are drawn over the bone.
        c.Fill(Rect(-3, -2, 2, 3) | Rect(1, -2, 2, 3) | Rect(-1, 4, 2, 2), Line);
    }

    static void Ribbon(Canvas c)
    {
        // One half with its notched tail is drawn and paired with its mirror image; the slab then
        // covers the join.
        c.Part(Poly(-1, -6, 47, -6, 43, 0, 47, 6, -1, 6).Pair, Berry, 1);
        c.Slab(Rect(-40, -8, 80, 16), Berry, 2);
    }
}
