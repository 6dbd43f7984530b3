namespace Orvane;

/// <summary>The world's camera, which keeps the local player in view.</summary>
public sealed partial class FollowCamera : Component
{
    // Not built yet: the following itself.
    public float zoom { get; set; } = 1;
}
