/*
 * Splits a fight's rewards into gold, experience and items, and draws them with the player's
 * current progress to the next level. The overload that takes a list does the sorting and passes
 * its totals to the other, which writes the widgets.
 */
namespace Orvane;

/// <summary>What a fight has brought: gold, experience with the way to the next level, and items.</summary>
public sealed class RunRewards : Widget
{
    readonly Label txtCoin = null!, txtEXP = null!, txtExpGauge = null!;
    readonly Gauge gaugeEXP = null!;
    readonly RewardStrip list = null!;

    /// <summary>The possible rewards of a pack, each item once.</summary>
    public static IEnumerable<PackItem> PossibleRewards(long packID) =>
        GameData.Get().GetPackItems(packID).Where(static entry => entry.Data != null).DistinctBy(static entry => entry.id);

    /// <summary>
    /// Repeated entries are added up, so 100 and 50 gold show as 150; the sums are long because
    /// several int counts could overflow. Items without data are left out.
    /// </summary>
    public void Show(IReadOnlyList<TItem> rewards) => Show(
        rewards.Where(static item => item.data_id == ItemIDs.GOLD).Sum(static item => (long)item.count),
        rewards.Where(static item => item.data_id == ItemIDs.EXP).Sum(static item => (long)item.count),
        rewards.Where(static item => item.data_id is not (ItemIDs.GOLD or ItemIDs.EXP) && item.GetData() != null)
            .Select(static item => ToNetwork.GetFakeTItem(item.data_id, 0, item.count)));

    public void Show(long gold, long exp, IEnumerable<TItem> items)
    {
        var own = MyPlayer.Get()?.gs_tplayer?.@private;
        // Experience of 250 out of 1,000 gives 0.25, shown as 25.00%. Without a player, or with
        // max_exp at 0, the share is 0 and nothing is divided.
        float share = own is { max_exp: > 0 } ? Math.Clamp((float)own.exp / own.max_exp, 0, 1) : 0;
        txtCoin.Text = $"+{gold.ToMoneyNum()}";
        txtEXP.Text = $"+{exp.ToMoneyNum()}";
        gaugeEXP.Value = share;
        txtExpGauge.Text = $"{share * 100:f2}%";
        // Copied once, because the sequence may be lazy and is both shown and counted.
        List<TItem> shown = [.. items];
        list.Show(shown);
        list.SetActive(shown.Count > 0);
    }
}
