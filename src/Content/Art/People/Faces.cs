using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

enum Face { Calm, Merry, Stern, Freckled, Old }

/// <summary>The skin layer: the whole bare body with a face, so that one sheet gives face and hands the same tone.</summary>
static class Faces
{
    static readonly Ramp Features = new(Line, White, Skin[0], Skin[1], Skin[2], Water[1], Fire[3], Leaf[2]);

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
        Arms(body.Pose.Side ? [] : body.NearArms);
        Head(c, body, face);
        Arms(body.Pose.Side ? body.NearArms : []);
    }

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
        var pose = body.Pose;
        var head = body.Bones.Head;
        if (pose.Front)
            c.Part(Oval(6.8f, 1.2f, 1.5f, 2).Pair.Moved(head), Skin, 2);
        c.Part(body.Skull(), Skin, 3, 0.16f, 0.8f);
        if (pose.Side)
            Profile(c, MathF.Floor(head.X), MathF.Floor(head.Y), face, body.Build);
        else if (pose.Dead)
            c.Grid(head.X - 5, head.Y + 1, Features, ".000..000.", "", "", "....22....");
        else if (pose.Front)
            FullFace(c, head.X - 5, head.Y - 1, face, body.Build);
    }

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
