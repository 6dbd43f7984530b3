using System.Numerics;

namespace Orvane.Content.Art;

enum Act
{
    Stand, Walk, Strike, Cast, Sit, Dead, Ride,
    Smile, Wink, Kiss, Blush, Tease, Surprise, Shrug, Bored, Sulk, Cry, Angry, Sleep, Dance, Victory, Bow, Spell,
}

enum Facing { Down, Up, Left, Right }

/// <summary>
/// One frame of one action. Side views are painted facing right; for the left they are lit the other way and mirrored.
/// </summary>
readonly record struct Pose(Act Act, int Frame, Facing Facing)
{
    public const int WalkFrames = 6;

    /// <summary>The frames of one row of a sheet, and the milliseconds that each shows.</summary>
    public static readonly (Act Act, int Frames, int Delay)[] Acts =
    [
        (Act.Stand, 2, 600), (Act.Walk, WalkFrames, 90), (Act.Strike, 3, 110), (Act.Cast, 2, 220), (Act.Sit, 1, 600),
        (Act.Dead, 1, 600), (Act.Ride, 1, 600),
    ];

    public bool Front => Facing == Facing.Down;

    public bool Back => Facing == Facing.Up;

    public bool Side => Facing is Facing.Left or Facing.Right;

    /// <summary>The drawing of a gesture; null in all that has directions of its own.</summary>
    public KeyPose? Key => Gesture.All.GetValueOrDefault(Act)?.Keys[Frame];

    /// <summary>The same for what sits on the head, which may look elsewhere.</summary>
    public Pose OfHead => this with { Facing = Key?.Look ?? Facing };

    public bool Sits => Act == Act.Sit || Key is { Sits: true };

    public bool Dead => Act == Act.Dead;

    public bool Walks => Act == Act.Walk;

    public bool Strikes => Act == Act.Strike;

    public bool Casts => Act == Act.Cast;

    /// <summary>How far the walk has come round, in radians; 0 outside a walk.</summary>
    public float Phase => Walks ? Frame * MathF.Tau / WalkFrames : 0;

    /// <summary>1 on the second frame of standing, when the chest sinks.</summary>
    public int Breath => Act == Act.Stand ? Frame : 0;

    public int LightSide => Facing == Facing.Left ? 1 : -1;

    /// <summary>The value for this frame, of one for each frame of the action.</summary>
    public T Pick<T>(params ReadOnlySpan<T> byFrame) => byFrame[Frame];

    public Vector2 PickPoint(params ReadOnlySpan<(float X, float Y)> byFrame) => new(byFrame[Frame].X, byFrame[Frame].Y);
}
