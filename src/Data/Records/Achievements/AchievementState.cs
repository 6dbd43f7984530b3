namespace Orvane;

/// <summary>The progress that the server reports for an achievement; above <see cref="COMPLETED"/> the reward is taken.</summary>
public static class AchievementState
{
    public const int DISABLE = -1;
    public const int DOING = 0;
    public const int COMPLETED = 100;
    public const int GOT_REWARD = 101;
    public const int GOT_VIP_REWARD = 102;
    public const int CHECK_TITLE = 105;
}
