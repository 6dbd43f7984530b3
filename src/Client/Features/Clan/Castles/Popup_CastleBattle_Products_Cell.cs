/*
 * Shows one product's name, rate and running total. Initialized sets the rate and start time, and
 * OnFrame then recomputes the total from the clock, writing the label only when a further batch is
 * complete.
 */
namespace Orvane;

/// <summary>Something that a castle makes for its owner, and how much of it there is by now.</summary>
public sealed class Popup_CastleBattle_Products_Cell : Component
{
    readonly Thumb thumb = null!;
    readonly Label txtName = null!, txtRate = null!, txtCount = null!;
    ResourceCastle.Product.Productivity? productivity;
    long startedAt, drawn = -1;
    bool _hasOwner;

    /// <summary>What has been produced since the start, in whole batches.</summary>
    public static long GetProduced(ResourceCastle.Product.Productivity productivity, long startedAt, double now) =>
        Math.Max(0, productivity.count * (long)((now - startedAt) / productivity.seconds));

    public void Initialized(ResourceCastle.Product product, TCastleProduct running, int week, bool hasOwner)
    {
        // A castle held for 0 weeks uses the rate of week 1.
        productivity = product.GetProductivity(Math.Max(1, week));
        startedAt = running.started_at;
        _hasOwner = hasOwner;
        // No total is negative, so -1 makes even a first total of 0 get written.
        drawn = -1;
        thumb.ShowReward(ToNetwork.GetFakeTItem(product.id, 0, 0));
        txtName.Text = ResourceItem.Get(product.id)?.name ?? "";
        txtRate.Text = productivity == null ? "" : "Popup_CastleBattle_Products_Rate_F".L(
            TimeSpan.FromSeconds(productivity.seconds).ToString15(), productivity.count);
        txtCount.Text = "";
        OnFrame();
    }

    protected override void OnFrame()
    {
        // Without an owner or a known rate the count stays empty.
        if (!_hasOwner || productivity == null)
            return;
        // At 5 per 3,600 seconds, 40,000 seconds contain 11 whole batches, which makes 55.
        long made = GetProduced(productivity, startedAt, GameTime.Get().NowSeconds);
        if (made == drawn)
            return;
        drawn = made;
        txtCount.Text = "Popup_CastleBattle_Products_Count_F".L(made.ToMoneyNum());
    }
}
