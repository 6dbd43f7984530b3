namespace Orvane;

/// <summary>Which way up the player wants the window.</summary>
public enum ScreenOrientation
{
    Portrait = 1,
    LandscapeLeft = 3,
    LandscapeRight = 4,
    AutoRotation = 5,
}
