namespace Orvane;

/// <summary>A reward for finishing so many of the day's tasks.</summary>
public sealed class DailyRewardCell : Widget
{
    readonly Thumb Icon = null!;
    readonly Label Name = null!;
    readonly ClaimButton Reward = null!;

    /// <summary>Without such an achievement, or a reward of it for this player, the cell is hidden.</summary>
    public void Show(int id, Action<long> claim)
    {
        var data = ResourceManager.Get().GetAchievementByID(id);
        var item = data?.GetConditionalRewardItems().FirstOrDefault();
        SetActive(item != null && ResourceItem.Get(item.id) != null);
        if (!Object.ActiveSelf)
            return;
        Icon.ShowReward(ToNetwork.GetFakeTItem(item!.id, 0, item.count));
        Name.Text = data!.desc;
        Reward.Show(MyPlayer.Get()?.GetAchievement(id)?.state ?? AchievementState.DOING, () => claim(id));
    }
}
