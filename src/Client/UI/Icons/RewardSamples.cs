/*
 * Fills a strip with three rewards, and a material cell that counts what the player holds.
 */
namespace Orvane;

sealed class RewardStripSample : Sample<RewardStrip>
{
    protected override void Fill(RewardStrip strip) =>
        strip.Show([new PackItem(ItemIDs.GOLD, count: 1500), new PackItem(30002, count: 5), new PackItem(25000, count: 1)]);
}

sealed class MaterialCellSample : Sample<MaterialCell>
{
    public override void Prepare() => SamplePlayer.LogIn();

    /// <summary>
    /// An empty action, not null, keeps the cell's button interactable.
    /// </summary>
    protected override void Fill(MaterialCell cell) => cell.Show(new PackItem(40006, count: 300)).Offer(true, static () => { });
}
