namespace Orvane;

/// <summary>Stands beside the timed offers: their banner, the time that is left, and the button for new ones.</summary>
public sealed class Popup_CashShop_TimedPanel : Component
{
    readonly Popup_CashShop_Cell_ScrollBanner productionBanner = null!;
    readonly Label txtLeftTime = null!;
    readonly Button btReset = null!;

    public void Init(Popup_CashShop shop, ShopItemData? banner)
    {
        btReset.Click = shop.OnClickResetProduction;
        productionBanner.Init(shop);
        productionBanner.Refresh(banner);
    }

    public void ShowTimeLeft(TimeSpan left) => txtLeftTime.Text = left.ToString10();
}
