using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>The hand or foot on the weapon's side, or the other one.</summary>
enum Hand { Main, Off }

/// <summary>
/// The joints of one frame, counted from between the feet. All layers are painted along them, so all move together.
/// </summary>
sealed class Bones
{
    public Vector2 Hip = new(0, -13), Chest = new(0, -23), Head = new(0, -33), MainFoot, OffFoot, MainHand, OffHand;
    public Vector2? MainKnee, OffKnee;

    /// <summary>Where a weapon points, in degrees: 0 right, 90 down.</summary>
    public float Aim;

    /// <summary>How far cloth and hair lag behind, from -1 to 1.</summary>
    public float Sway;

    readonly Pose pose;

    public Bones(Pose pose)
    {
        this.pose = pose;
        Stand();
        Lower(pose.Breath);
        Action? move = pose.Act switch
        {
            Act.Walk => pose.Side ? WalkAcross : WalkAlong,
            Act.Strike => pose.Side ? StrikeAcross : StrikeAlong,
            Act.Cast => Cast,
            Act.Sit => Sit,
            Act.Ride => Ride,
            Act.Dead => Sprawl,
            _ => null,
        };
        move?.Invoke();
    }

    /// <summary>The side of the picture that the weapon hand is on: left from the front, right from behind.</summary>
    public float MainSide => pose.Back ? 1 : -1;

    float Forward => pose.Front ? 1 : -1;

    void Stand()
    {
        if (pose.Side)
        {
            Head.X = 1;
            MainFoot = new(-2.5f, 0);
            OffFoot = new(3, -1);
            MainHand = new(-1.5f, -14);
            OffHand = new(6, -15.5f);
            Aim = 25;
            return;
        }
        MainFoot = new(MainSide * 3, 0);
        OffFoot = new(-MainSide * 3, 0);
        MainHand = new(MainSide * 7.8f, -14);
        OffHand = new(-MainSide * 7.5f, -14);
        Aim = pose.Back ? 55 : 125;
    }

    void WalkAcross()
    {
        var (rise, stride) = MathF.SinCos(pose.Phase);
        MainFoot = new(6.5f * stride, -3.5f * MathF.Max(0, -rise));
        OffFoot = new(-6.5f * stride, -1 - 3.5f * MathF.Max(0, rise));
        MainHand = new(0.5f - 6 * stride, -14.5f - 1.5f * MathF.Abs(stride));
        OffHand = new(2 + 6 * stride, -15 - 1.5f * MathF.Abs(stride));
        Aim = 20 + 14 * stride;
        Lean(1);
        Bob(stride);
    }

    void WalkAlong()
    {
        var (rise, stride) = MathF.SinCos(pose.Phase);
        MainFoot.Y += Forward * 1.8f * stride - 3.5f * MathF.Max(0, -rise);
        OffFoot.Y += -Forward * 1.8f * stride - 3.5f * MathF.Max(0, rise);
        MainHand += new Vector2(-MainSide * MathF.Max(0, -stride), -Forward * 2 * stride);
        OffHand += new Vector2(MainSide * MathF.Max(0, stride), Forward * 2 * stride);
        Bob(stride);
    }

    void StrikeAcross()
    {
        MainFoot = new(-5, 0);
        OffFoot = new(5, -1);
        MainHand = pose.PickPoint((-8, -27), (10, -20), (8, -14));
        OffHand = pose.PickPoint((6, -20), (-5, -17), (-5, -16));
        Aim = pose.Pick(-115, 0, 45);
        Sway = pose.Pick(1, -1, -1);
        Lean(pose.Pick(-1, 2, 2));
    }

    // From behind, the blow goes past the shoulder and not through the head, which would hide it.
    void StrikeAlong()
    {
        MainHand = pose.Front ? pose.PickPoint((-9, -28), (-5, -15), (-1, -13)) : pose.PickPoint((11, -18), (12, -27), (11, -32));
        OffHand = new(-MainSide * 8, -17);
        Aim = pose.Front ? pose.Pick(-105, 100, 40) : pose.Pick(25, -58, -98);
        MainFoot.Y -= Forward;
        OffFoot.Y += Forward;
        Sway = pose.Pick(1, -1, -1);
        Lower(pose.Front && pose.Frame > 0 ? 1 : 0);
    }

    void Cast()
    {
        if (pose.Side)
        {
            MainHand = pose.PickPoint((8, -19), (11, -24));
            OffHand = pose.PickPoint((8, -21), (11, -28));
            MainFoot = new(-3, 0);
            OffFoot = new(3, -1);
        }
        else
        {
            OffHand = pose.PickPoint((-MainSide * 4, -19), (-MainSide * 10, -28));
            MainHand = pose.PickPoint((MainSide * 10, -19), (MainSide * 11, -26));
        }
        Aim = -90;
        Sway = pose.Frame;
    }

    void Sit()
    {
        Lower(7);
        Hip.Y = -6;
        Aim = pose.Front ? 165 : 12;
        if (pose.Side)
        {
            Hip.X = -3;
            Chest.X = -3;
            Head.X = -2;
            MainKnee = new(4, -8.5f);
            OffKnee = new(5, -9);
            MainFoot = new(8, 0);
            OffFoot = new(9, -1);
            MainHand = new(3, -10);
            OffHand = new(4, -11);
            return;
        }
        MainKnee = new(MainSide * 7, -4);
        OffKnee = new(-MainSide * 7, -4);
        MainFoot = new(MainSide * 2.5f, Forward);
        OffFoot = new(-MainSide * 2.5f, Forward);
        MainHand = new(MainSide * 7, -8);
        OffHand = new(-MainSide * 7, -8);
    }

    // Astride, the weapon held clear of the mount's head. From the side the far leg hides behind the near one.
    void Ride()
    {
        Sway = 0.6f;
        if (pose.Side)
        {
            MainKnee = new(4.5f, -9.5f);
            OffKnee = new(4.5f, -10);
            MainFoot = new(1.5f, -2);
            OffFoot = new(1.5f, -2.5f);
            MainHand = new(1, -15);
            OffHand = new(7, -17);
            Aim = 160;
            return;
        }
        MainKnee = new(MainSide * 8, -10);
        OffKnee = new(-MainSide * 8, -10);
        MainFoot = new(MainSide * 10, -2);
        OffFoot = new(-MainSide * 10, -2);
        MainHand = new(MainSide * 7, -16);
        OffHand = new(-MainSide * 7, -16);
        Aim = pose.Back ? -55 : -125;
    }

    // Painted upright and toppled afterwards: one arm flung up, one knee drawn in.
    void Sprawl()
    {
        Head.X = -1;
        MainHand = new(-7.5f, -15);
        OffHand = new(12, -30);
        OffKnee = new(7, -8);
        OffFoot = new(4, -1);
        MainFoot = new(-4, 1);
    }

    void Bob(float stride)
    {
        Sway = stride;
        Lower(MathF.Abs(stride) > 0.9f ? 1 : 0);
    }

    void Lower(float by)
    {
        Chest.Y += by;
        Head.Y += by;
        MainHand.Y += by;
        OffHand.Y += by;
    }

    void Lean(float by)
    {
        Chest.X += by * 0.6f;
        Head.X += by;
    }
}
