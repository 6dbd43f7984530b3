/*
 * Offers the field level after the current one, and hides once the manager reports the upgrade.
 */
namespace Orvane;

/// <summary>Sells the next ring of land.</summary>
public sealed class Popup_Upgrade_HousingField : HousingPurchase
{
    public static void Show() => Shell.ShowPopup<Popup_Upgrade_HousingField>().Initialize(Housing.gs_fieldLevel);

    /// <summary>
    /// Level 1 looks up the price of level 2; without a price, Offer closes the dialog.
    /// </summary>
    public void Initialize(int fieldLevel) => Offer(GameData.HOUSING?.GetFieldUpgradePrice(fieldLevel + 1));

    protected override void Pay(Currency currency) => Housing.UpgradeField(currency, Hide);
}
