namespace Orvane;

/// <summary>Claims achievements for any screen that lists some. The model has the new records before a callback runs.</summary>
public static class AchievementClaims
{
    const string Sound = "sfx_ui_get_achievement";
    const int MaxCoins = 20;
    const float CoinInterval = 0.08f;

    /// <summary>Plays the sound, and lets the reward's gold and rubies fly from where the pointer was.</summary>
    public static void ClaimAchievement(
        this IDestroyable owner, long id, Action? onClaimed = null, AskOptions options = AskOptions.None)
    {
        var pointer = Input.Current.MousePosition;
        owner.AskForReward(id, reply =>
        {
            Shell.PlaySE(Sound);
            if (ResourceManager.Get().GetAchievementByID(id) is { } data)
                PlayCoins(data.GetConditionalRewardItems(), pointer, reply.dones);
            onClaimed?.Invoke();
        }, options);
    }

    /// <summary>The same for screens that celebrate in their own way.</summary>
    public static void AskForReward(
        this IDestroyable owner, long id, Action<GetAchievementReward.Result> onReply, AskOptions options = AskOptions.None) =>
        owner.Ask(new GetAchievementReward { achievementID = id }, onReply, options | AskOptions.OneAtATime);

    public static void ClaimAchievements(
        this IDestroyable owner, GetAchievementRewardAll request, Action? onClaimed = null, AskOptions options = AskOptions.None)
    {
        owner.Ask(request, _ =>
        {
            Shell.PlaySE(Sound);
            onClaimed?.Invoke();
        }, options);
    }

    public static void PlayCoins(IEnumerable<PackItem> rewards, Vector2 pixel, int dones)
    {
        foreach (var money in rewards.Where(static reward => reward is { id: ItemIDs.GOLD or ItemIDs.RUBY, count: > 0 }))
            Scene_Game.Get()?.PlayFXCoinOrRuby(money.id == ItemIDs.GOLD, pixel, null, Math.Clamp(dones, 1, MaxCoins), CoinInterval);
    }
}
