/*
 * Fills a row with a listing's goods, remaining seals and price, and keeps the listing so that a
 * later press can open the purchase dialog for it.
 */
namespace Orvane;

/// <summary>A listing of the bargain sale.</summary>
public sealed class Panel_ItemExchange_BargainSale_Cell : Component, ICell<TExchangeProduct>
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;
    TExchangeProduct? _product;

    public void Initialize(TExchangeProduct product)
    {
        _product = product;
        // A listing without an item gets an empty one here, so that the label still has a text.
        string salesLeft = ExchangeTexts.SalesLeft(product.item ?? new());
        goods.Show(product, $"{"Popup_ItemExchange_TableLabel_LastCount".L()} : {salesLeft}");
        price.Show(product.price, product.item);
    }

    public void OnSelectProduct()
    {
        // The dialog stays closed if the row was never filled or CheckSapphires returns false.
        if (_product != null && Popup_ItemExchange_Buy.CheckSapphires(_product))
            Shell.ShowPopup<Popup_ItemExchange_Buy>().Initialize(_product, isBargainSale: true);
    }

    void ICell<TExchangeProduct>.Show(TExchangeProduct item) => Initialize(item);
}
