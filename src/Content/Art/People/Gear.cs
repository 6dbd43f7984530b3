/*
 * Paints shields and capes around the points that the body's bones give. Shield hangs on the off
 * hand and shows its planks from behind. CapeBehind and CapeInFront split the views between two
 * layers: for a given pose one of them paints and the other leaves its canvas empty.
 */
using System.Numerics;
using static Orvane.Content.Art.Palette;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

/// <summary>Shields and capes.</summary>
static class Gear
{
    public static void Shield(Canvas c, Body body, bool painted)
    {
        var pose = body.Pose;
        var hand = body.Bones.OffHand;
        // Pushes the shield one pixel outwards from the body; a hand at exactly 0 gives no push.
        var centre = hand + new Vector2(pose.Side ? 1 : MathF.Sign(hand.X), -1);
        float width = pose.Side ? 4.6f : 5.8f;
        // The face is 1.3 smaller than the steel disc in both directions, which leaves an even
        // rim.
        var face = Oval(centre, width - 1.3f, 5.5f);
        c.Part(Oval(centre, width, 6.8f), Steel, painted ? 3 : 2, 0.35f, 0.7f);
        if (painted && !pose.Back)
        {
            c.Form(face, Fire, 2, 0.3f, 0.7f);
            c.Form(face & Rect(-1, -8, 2, 16).Moved(centre), Cream, 4);
        }
        else
        {
            c.Form(face, Earth, 3);
            c.Fill(face.Pattern((x, _) => Noise.Mod(x - (int)centre.X, 3) == 0), Earth[2]);
        }
        if (!pose.Back)
            c.Form(Disc(centre, 1.8f), painted ? Gold : Steel, 3, 0.4f, 0.8f);
    }

    /// <summary>The cape where the body hides it: from the front and the side.</summary>
    public static void CapeBehind(Canvas c, Body body)
    {
        if (!body.Pose.Back)
            c.Part(Cape(body), Fire, body.Pose.Front ? 1 : 2, 0.18f, 0.7f, 0.92f);
    }

    /// <summary>The cape where it hides the body: from behind.</summary>
    public static void CapeInFront(Canvas c, Body body)
    {
        if (!body.Pose.Back)
            return;
        var cape = Cape(body);
        c.Part(cape, Fire, 2, 0.18f, 0.7f, 0.92f);
        c.Fill(cape.Below(body.Bones.Chest.Y + 3).Pattern((x, _) => Noise.Mod(x + (int)body.Bones.Sway, 5) == 1), Fire[1]);
        // The head stands in front of the cape, so its place is emptied.
        c.Fill(body.Skull(), Clear);
    }

    /// <summary>
    /// Points are relative to the chest, so the hem has chest.Y taken off: with the chest at -20 it
    /// is 16, and the final move brings it back to -4. From the side the sway lifts and trails the
    /// hem; otherwise it shifts it sideways.
    /// </summary>
    static Shape Cape(Body body)
    {
        var chest = body.Bones.Chest;
        float s = body.Bones.Sway, lift = MathF.Abs(s), hem = (body.Pose.Sits ? -1 : -4) - chest.Y;
        var cape = body.Pose.Side
            ? Poly(1, -4.5f, -4, -4.5f, -7, 2, -10 - lift * 3, hem - lift * 2, -1 - lift, hem + 1, 1, 4)
            : Poly(-4.6f, -4.5f, 4.6f, -4.5f, 7, 0, 9.4f + s, hem, 2 + s, hem + 1.4f, s - 3, hem + 0.4f, s - 9.4f, hem, -7, 0);
        return cape.Moved(chest);
    }
}
