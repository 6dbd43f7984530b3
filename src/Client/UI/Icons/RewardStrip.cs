namespace Orvane;

/// <summary>Rewards as icons with their counts, in as many lines as they need. A tap on one tells what it is.</summary>
public sealed class RewardStrip : Widget
{
    public Thumb.FlagType flag = Thumb.FlagType.REWARD_SIMPLE;

    /// <summary>In place of the ground that each item's kind has.</summary>
    public Thumb.BackType? background;

    readonly ObjectPoolManager cells = null!;

    public void Show(IEnumerable<PackItem> rewards) =>
        Show(rewards.Select(static reward => ToNetwork.GetFakeTItem(reward.id, 0, reward.count)));

    public void Show(IEnumerable<TItem> rewards)
    {
        cells.Show(rewards, (reward, cell) =>
        {
            var icon = cell.Get<Thumb>()!.ShowReward(reward, flag);
            if (background is { } ground)
                icon.SetBackground(ground);
        });
    }
}
