namespace Orvane;

/// <summary>What a unit says, in a balloon over its head.</summary>
// Not built yet: the balloon.
public sealed partial class UnitChatBalloon : Component
{
    public enum BalloonType { ALL, COMMON, SKILL, CASTING }
}
