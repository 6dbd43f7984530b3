/*
 * Shows a tile with its price, and buys it in the currency chosen in the base dialog. The reply's
 * tiles refresh the housing panel before the dialog hides.
 */
namespace Orvane;

/// <summary>Sells a kind of tile.</summary>
public sealed class Popup_BuyHousingTile : HousingPurchase
{
    readonly Image imgTile = null!;
    readonly Label txtName = null!;
    ResourceTile? _resTile;

    public void Initialize(ResourceTile? tile)
    {
        _resTile = tile;
        imgTile.Sprite = tile?.sprite.Get();
        txtName.Text = tile?.name ?? "";
        // A missing tile or price hides the dialog.
        Offer(tile?.buyPrice);
    }

    protected override void Pay(Currency currency) => Housing.BuyTile(currency, _resTile!.id, tiles =>
    {
        // The housing panel may be absent; the purchase still completes and the dialog hides.
        Panel_HousingUI.Get()?.RefreshBag(tiles);
        Hide();
    });
}
