using System.Numerics;
using static Orvane.Content.Art.Shapes;

namespace Orvane.Content.Art;

enum Build { Male, Female }

/// <summary>A person's silhouette in one pose: the shapes that skin and clothes are painted on.</summary>
sealed class Body(Pose pose, Build build)
{
    public Pose Pose => pose;

    public Build Build => build;

    public Bones Bones { get; } = new(pose);

    /// <summary>Arms behind the trunk, in the order they cover each other.</summary>
    public Hand[] FarArms => pose.Side ? [Hand.Off] : pose.Back ? [Hand.Main, Hand.Off] : [];

    public Hand[] NearArms => pose.Side ? [Hand.Main] : pose.Back ? [] : [Hand.Main, Hand.Off];

    public Hand[] Legs => pose.Side ? [Hand.Off, Hand.Main] : [Hand.Main, Hand.Off];

    bool Broad => build == Build.Male;

    float Shoulder => (pose.Side, Broad) switch
    {
        (true, true) => 5.6f,
        (true, false) => 4.9f,
        (false, true) => 6.4f,
        (false, false) => 5.2f,
    };

    float Waist => (pose.Side, Broad) switch
    {
        (true, true) => 4.9f,
        (true, false) => 4,
        (false, true) => 5.2f,
        (false, false) => 4.2f,
    };

    /// <summary>1 for the limbs on the far side of a side view, which are painted a step darker.</summary>
    public int Depth(Hand hand) => pose.Side && hand == Hand.Off ? 1 : 0;

    public Shape Torso(float grow = 0)
    {
        Vector2 c = Bones.Chest, h = Bones.Hip;
        float s = Shoulder + grow, w = Waist + grow;
        var trunk = Poly(c.X - s + 1.2f, c.Y - 3.4f, c.X + s - 1.2f, c.Y - 3.4f, c.X + s, c.Y - 2, c.X + s - 0.3f, c.Y + 1,
            h.X + w, h.Y - 3, h.X + w + 0.3f, h.Y + 1.2f, h.X - w - 0.3f, h.Y + 1.2f, h.X - w, h.Y - 3,
            c.X - s + 0.3f, c.Y + 1, c.X - s, c.Y - 2);
        return pose.Side && !Broad ? trunk | Disc(c.X + 3.6f, c.Y + 1.2f, 2.2f + grow) : trunk;
    }

    /// <summary>An arm from the shoulder (0) to as far as <paramref name="to"/>; the wrist is 1.</summary>
    public Shape Arm(Hand hand, float to = 1, float grow = 0)
    {
        Vector2 shoulder = ShoulderOf(hand), elbow = Elbow(hand);
        float radius = (Broad ? 2.3f : 1.9f) + grow;
        if (to <= 0.5f)
            return Limb(shoulder, Vector2.Lerp(shoulder, elbow, to * 2), radius, radius);
        return Limb(shoulder, elbow, radius, radius - 0.1f)
            | Limb(elbow, Vector2.Lerp(elbow, Wrist(hand), to * 2 - 1), radius - 0.1f, radius - 0.2f + grow);
    }

    public Shape Fist(Hand hand) => Disc(Wrist(hand), 2.1f);

    /// <summary>The stretch of a leg between two points of it; the hip is 0, the ankle 1.</summary>
    public Shape Leg(Hand side, float from = 0, float to = 1, float grow = 0)
    {
        var ankle = Sole(side) - new Vector2(0, 2);
        float aside = !pose.Side ? Sideways(side) * (Waist - 1.9f) : side == Hand.Main ? -1 : 1;
        var hip = Bones.Hip + new Vector2(aside, 0);
        var knee = (side == Hand.Main ? Bones.MainKnee : Bones.OffKnee)
            ?? (hip + ankle) / 2 + new Vector2(pose.Side ? 0.4f + MathF.Max(0, -ankle.Y - 2.5f) * 0.9f : 0, 0);
        Vector2 At(float t) => t < 0.5f ? Vector2.Lerp(hip, knee, t * 2) : Vector2.Lerp(knee, ankle, t * 2 - 1);

        float radius = (Broad ? 2.5f : 2.2f) + grow;
        var thigh = from < 0.5f ? Limb(At(from), At(MathF.Min(to, 0.5f)), radius + 0.2f, radius) : Nothing;
        return to > 0.5f ? thigh | Limb(At(MathF.Max(from, 0.5f)), At(to), radius, radius - 0.2f) : thigh;
    }

    public Shape Foot(Hand side, float grow = 0) => pose.Side
        ? Oval(1.2f, -1.4f, 3.6f + grow, 1.9f + grow).Moved(Sole(side))
        : Oval(0, pose.Front ? -1.2f : -1.8f, 2.6f + grow, 2.1f + grow).Moved(Sole(side));

    /// <summary>The head round its own middle: a little square, the chin narrower.</summary>
    public static Shape Dome(float grow) => Disc(0, 0, 9 + grow).Where((x, y) =>
    {
        float down = y / (y < 0 ? 7.2f + grow : 6.4f + grow);
        float across = MathF.Abs(x) / (6.7f + grow) * (1 + 0.22f * MathF.Max(0, down));
        return MathF.Pow(across, 2.2f) + MathF.Pow(MathF.Abs(down), 2.2f) < 1;
    });

    public Shape Skull() => (pose.Side ? Dome(0) | Oval(6.4f, 1.8f, 1.1f, 1) : Dome(0)).Moved(Bones.Head);

    /// <summary>A skirt or coat tail from the hip to <paramref name="hem"/> (0 is the ground); it follows the feet.</summary>
    public Shape Skirt(float hem, float flare)
    {
        var hip = Bones.Hip;
        if (pose is { Sits: true, Side: true })
        {
            var knee = Bones.MainKnee!.Value;
            return Limb(hip, knee, 3.6f, 3) | (hem > -6 ? Limb(knee, new(Bones.MainFoot.X - 1, -3), 3, 3) : Nothing);
        }
        if (pose.Sits)
        {
            hem = MathF.Min(hem + 6, 0);
            flare = flare * 2;
        }

        float top = hip.Y - 3, waist = Waist + 0.3f, reach = (hem - top) / -top;
        float left = float.Lerp(-waist, MathF.Min(Bones.MainFoot.X, Bones.OffFoot.X) - 2.4f, reach);
        float right = float.Lerp(waist, MathF.Max(Bones.MainFoot.X, Bones.OffFoot.X) + 2.4f, reach);
        float sway = pose.Side ? 0 : Bones.Sway * 0.7f;
        left = MathF.Min(-waist, left) - flare + sway;
        right = MathF.Max(waist, right) + flare + sway;
        return Poly(hip.X - waist, top, hip.X + waist, top, right, hem - 1, right - 1.5f, hem, left + 1.5f, hem, left, hem - 1);
    }

    // The same for both builds, so that weapons fit both.
    Vector2 Wrist(Hand hand) => hand == Hand.Main ? Bones.MainHand : Bones.OffHand;

    Vector2 Sole(Hand side) => side == Hand.Main ? Bones.MainFoot : Bones.OffFoot;

    float Sideways(Hand hand) => hand == Hand.Main ? Bones.MainSide : -Bones.MainSide;

    Vector2 ShoulderOf(Hand hand) => Bones.Chest
        + (pose.Side ? new Vector2(hand == Hand.Main ? -1.6f : 2, -1.2f) : new(Sideways(hand) * (Shoulder - 0.6f), -1.4f));

    Vector2 Elbow(Hand hand)
    {
        Vector2 shoulder = ShoulderOf(hand), way = Wrist(hand) - shoulder;
        float bend = (MathF.Max(0, 11 - way.Length()) * 0.5f + 0.4f) / way.Length();
        return shoulder + way / 2 + new Vector2((pose.Side ? -1 : Sideways(hand)) * MathF.Abs(way.Y), MathF.Abs(way.X)) * bend;
    }
}
