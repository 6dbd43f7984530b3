namespace Orvane;

/// <summary>How pages and pickers come to rest.</summary>
static class Snapping
{
    /// <summary>Points a second: anything faster is still being flung.</summary>
    public const float FlingSpeed = 90;

    public const float Rate = 10;
}
