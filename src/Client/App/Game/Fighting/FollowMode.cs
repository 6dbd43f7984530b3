namespace Orvane;

/// <summary>Whether there is a party leader to follow, and whether the player does.</summary>
public static class FollowMode
{
    public const int BUTTON_OFF = 0, DISABLED = 1, ENABLED = 2;
}
