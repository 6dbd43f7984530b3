namespace Orvane;

/// <summary>What one rank or tier earns.</summary>
public sealed class Popup_InfiniteArenaSeasonRewardInfo_Cell : Widget
{
    readonly Image tierImage = null!;
    readonly Label tierText = null!;
    readonly RewardStrip rewards = null!;

    /// <param name="tier">Below 0 for no emblem.</param>
    public void Initialize(int tier, string text, IEnumerable<PackItem> items)
    {
        tierImage.ShowTier(tier);
        tierText.Text = text;
        rewards.Show(items);
    }
}
