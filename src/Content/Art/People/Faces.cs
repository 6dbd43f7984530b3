/*
 * Paints the bare body and its face, and spectacles separately. Paint lays down limbs, torso and
 * head from back to front, and Head picks the features: a profile, closed eyes for the dead, a
 * gesture's grimace or the person's own face. Features are small text grids whose digits index the
 * Features ramp, while a dot leaves the skin as it is. FullFace and Profile hold the same five
 * faces, so a change to one usually needs its match in the other.
 */
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

enum Face { Calm, Merry, Stern, Freckled, Old }

/// <summary>The skin layer: the whole bare body with a face, so that one sheet gives face and hands the same tone.</summary>
static class Faces
{
    /// <summary>
    /// The digits in the face grids are positions in this list, from 0 for Line to 8 for Fire[2].
    /// Append new colours at the end, as moving one recolours the grids that use it.
    /// </summary>
    static readonly Ramp Features = new(Line, White, Skin[0], Skin[1], Skin[2], Water[1], Fire[3], Leaf[2], Fire[2]);

    // The eyes are in the second to fourth row, the mouth below them.
    static readonly Dictionary<Grimace, string[]> Grimaces = new()
    {
        [Grimace.Glad] = ["", ".00....00.", "0..0..0..0", "", "6.000000.6", "..111111..", "..088880..", "...0000..."],
        [Grimace.Wink] = ["", ".00.....00", ".10...00..", ".50.....00", "6........6", "...2..2...", "....22...."],
        [Grimace.Kiss] = ["", "", "0..0..0..0", ".00....00.", "66......66", "....88....", "....88...."],
        [Grimace.Shy] = ["", "", "000....000", "6666..6666", "6866..6686", ".666..666.", "....22...."],
        [Grimace.Ashamed] = ["", ".00....00.", "0..0..0..0", "", "...0..0...", "....00...."],
        [Grimace.Cheeky] = ["00......00", "..0....0..", "00......00", ".22222222.", "....888...", "....888...", "....888..."],
        [Grimace.Shocked] =
            [".111..111.", ".101..101.", ".101..101.", ".111..111.", "...0000...", "...0000...", "...0880...", "....00...."],
        [Grimace.Doubtful] = ["000....000", "", "0000..0000", ".01....01.", "", "...2222...", "..2......."],
        [Grimace.Weary] = ["", "", "0000..0000", "..0....0..", "", "", "...2222..."],
        [Grimace.Yawning] = ["", "000....000", "", "...8888...", "..800008..", "..800008..", "...8888..."],
        [Grimace.Cross] = ["00......00", "..00..00..", ".10....01.", "", "66......66", "....22....", "...2..2..."],
        [Grimace.Weeping] = ["", "000....000", "", "", "..222222..", "..288882..", "..2....2.."],
        [Grimace.Furious] = ["00......00", "..00..00..", ".10....01.", "66......66", "..000000..", "..011110..", "..000000.."],
        [Grimace.Asleep] = ["", "", "0..0..0..0", ".00....00.", "", "....22...."],
    };

    /// <summary>
    /// Far arms go beneath the torso, near arms above it. ArmsFirst puts the near arms in front of
    /// the head, which means painting them last, so one of the two calls around Head gets an empty
    /// list.
    /// </summary>
    public static void Paint(Canvas c, Body body, Face face)
    {
        void Arms(Hand[] hands)
        {
            foreach (var hand in hands)
            {
                c.Part(body.Arm(hand), Skin, 3 - body.Depth(hand));
                c.Part(body.Fist(hand), Skin, 3 - body.Depth(hand));
            }
        }

        Arms(body.FarArms);
        foreach (var side in body.Legs)
            c.Part(body.Foot(side) | body.Leg(side), Skin, 3 - body.Depth(side), 0.26f, 0.6f);
        c.Part(body.Torso(), Skin, 3, 0.2f, 0.66f);
        Arms(body.ArmsFirst ? [] : body.NearArms);
        Head(c, body, face);
        Arms(body.ArmsFirst ? body.NearArms : []);
    }

    /// <summary>
    /// The grid's first row lies on the row of the eyelids, and its dots keep the eyes visible. The
    /// side view floors the head's position just as Head does for Profile, so that glasses and eye
    /// move in the same whole steps. Nothing is drawn from behind.
    /// </summary>
    public static void Spectacles(Canvas c, Body body)
    {
        var head = body.Bones.Head;
        if (body.Pose.Side)
            c.Grid(MathF.Floor(head.X) - 2, MathF.Floor(head.Y), Gold, ".....11.", "11111..1", "....1..1", ".....11.");
        else if (body.Pose.Front)
            c.Grid(head.X - 5, head.Y, Gold, ".11....11.", "1..1111..1", "1..1..1..1", ".11....11.");
    }

    static void Head(Canvas c, Body body, Face face)
    {
        var pose = body.Pose.OfHead;
        var head = body.Bones.Head;
        // The ears come before the skull, which covers their inner halves.
        if (pose.Front)
            c.Part(Oval(6.8f, 1.2f, 1.5f, 2).Pair.Moved(head), Skin, 2);
        // Fury and shame flush the skull red; ears and hands keep the Skin ramp.
        c.Part(body.Skull(), pose.Key is { Grimace: Grimace.Furious or Grimace.Ashamed } ? Fire : Skin, 3, 0.16f, 0.8f);
        // The order matters: Dead is tested ahead of the front views because PaintLayer turns the
        // dead to face down the screen. In profile a gesture has just two faces, Stern for Cross
        // and Merry for the rest, Own included. From the front, Own falls through to the person's
        // face; other values need an entry in Grimaces, or the lookup throws. From behind no
        // features are drawn.
        if (pose.Side)
            Profile(c, MathF.Floor(head.X), MathF.Floor(head.Y), pose.Key?.Grimace switch
            {
                null => face,
                Grimace.Cross => Face.Stern,
                _ => Face.Merry,
            }, body.Build);
        else if (pose.Dead)
            c.Grid(head.X - 5, head.Y + 1, Features, ".000..000.", "", "", "....22....");
        else if (pose is { Front: true, Key.Grimace: > Grimace.Own and var grimace })
            c.Grid(head.X - 5, head.Y - 1, Features, Grimaces[grimace]);
        else if (pose.Front)
            FullFace(c, head.X - 5, head.Y - 1, face, body.Build);
    }

    /// <summary>
    /// Ten columns centred on the head, with the brows one above its centre. Calm's fourth row,
    /// ".50....50.", thus lies 2 below the centre and sets Water[1] beside Line for the eyes. The
    /// female build widens the lids from two pixels to three, except on Old, which brings its own.
    /// </summary>
    static void FullFace(Canvas c, float x, float y, Face face, Build build)
    {
        string lids = build == Build.Female ? "000....000" : ".00....00.";
        c.Grid(x, y, Features, face switch
        {
            Face.Merry => ["", lids, ".10....10.", ".70....70.", ".6.2..2.6.", "....22...."],
            Face.Stern => [".222..222.", lids, ".10....10.", ".44....44.", "", "...3223..."],
            Face.Freckled => ["", lids, ".10....10.", ".20....20.", "3.3....3.3", "....22...."],
            Face.Old => [".11....11.", "", ".00....00.", "4.4....4.4", "", "....33...."],
            _ => ["", lids, ".10....10.", ".50....50.", ".4......4.", "....33...."],
        });
    }

    /// <summary>
    /// The first grid is the ear, behind the centre; the second is the one visible eye with brow,
    /// cheek and mouth, ahead of it.
    /// </summary>
    static void Profile(Canvas c, float x, float y, Face face, Build build)
    {
        string lid = build == Build.Female ? "000" : ".00";
        c.Grid(x - 3, y, Features, "33", "4.3", "43", "3");
        c.Grid(x + 2, y - 1, Features, face switch
        {
            Face.Merry => ["", lid, ".10", ".70", "6.2", "...2"],
            Face.Stern => [".222", lid, ".10", ".44", "", "..22"],
            Face.Freckled => ["", lid, ".10", ".20", "3.3", "...2"],
            Face.Old => [".11", "", ".00", "4.4", "", "..33"],
            _ => ["", lid, ".10", ".50", "4", "..33"],
        });
    }
}
