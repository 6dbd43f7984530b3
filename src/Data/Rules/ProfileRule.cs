namespace Orvane;

/// <summary>What client and server both know of introductions and titles.</summary>
public static class ProfileRule
{
    public static bool IsTitle(ResourceAchievement? data) => data is { type: AchievementType.TITLE, titleName.Length: > 0 };

    /// <summary>Earned and taken.</summary>
    public static bool IsOwned(TAchievement? progress) => progress?.state > AchievementState.COMPLETED;

    /// <summary>Earned, and not yet seen in the profile.</summary>
    public static bool IsNew(TAchievement? progress) =>
        progress?.state is AchievementState.COMPLETED or AchievementState.GOT_REWARD;
}
