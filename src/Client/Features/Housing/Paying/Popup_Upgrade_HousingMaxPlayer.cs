/*
 * Shows the guest limit before and after the next level, and sells that level through the base
 * dialog.
 */
namespace Orvane;

/// <summary>Sells room for more guests.</summary>
public sealed class Popup_Upgrade_HousingMaxPlayer : HousingPurchase
{
    readonly Label txtBefore = null!, txtAfter = null!;

    public void Initialize(int level)
    {
        var settings = GameData.HOUSING;
        int before = settings?.GetMaxPlayerCount(level) ?? 0;
        int after = settings?.GetMaxPlayerCount(level + 1) ?? 0;
        txtBefore.Text = before.ToMoneyNum();
        txtAfter.Text = after.ToMoneyNum();
        // A count of 0 means there is no usable data for that level, so null is offered and the
        // dialog closes. A count of at least 1 also proves that settings is not null.
        Offer(before >= 1 && after >= 1 ? settings!.GetMaxPlayerUpgradePrice(level + 1) : null);
    }

    protected override void Pay(Currency currency) => Housing.UpgradeMaxPlayerCount(currency, Hide);
}
