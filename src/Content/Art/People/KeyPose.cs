using System.Numerics;

namespace Orvane.Content.Art;

/// <summary>
/// One drawing of a gesture. The hands are placed in the picture, the weapon's on the left; hip, chest and head are moved from
/// where they rest, each taking along what is above it.
/// </summary>
sealed record KeyPose(Grimace Grimace, float MainX, float MainY, float OffX, float OffY)
{
    public Vector2 Hip { get; init; }
    public Vector2 Chest { get; init; }
    public Vector2 Head { get; init; }
    public Vector2? MainElbow { get; init; }
    public Vector2? OffElbow { get; init; }
    public Vector2? MainFoot { get; init; }
    public Vector2? OffFoot { get; init; }

    /// <summary>How far the whole figure is off the ground.</summary>
    public float Hop { get; init; }

    /// <summary>How many fingers a raised hand spreads; none for a fist.</summary>
    public int Fingers { get; init; }

    /// <summary>Whether the arms are in front of face and hair.</summary>
    public bool ArmsFirst { get; init; }

    public bool Sits { get; init; }

    /// <summary>Where the body is turned; the viewer sees its front as a rule.</summary>
    public Facing Turn { get; init; }

    /// <summary>Where the head is turned, if not with the body. A deep bow shows the crown, as from behind.</summary>
    public Facing? Look { get; init; }
}
