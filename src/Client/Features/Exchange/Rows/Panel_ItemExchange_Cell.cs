/*
 * Serves the three steps of the search with one row layout. The SetSearch methods first call the
 * private Initialize, which sets the press action, enables the button and draws the favourite
 * images, and then fill in goods, price and count for their step. A press leads one step deeper
 * or, on a single listing, to its selection, through the window found among the parents.
 */
namespace Orvane;

/// <summary>A row of the search: a kind of item, that kind at one upgrade level, or a single listing.</summary>
public sealed class Panel_ItemExchange_Cell : Component
{
    readonly ExchangeGoods goods = null!;
    readonly ExchangePrice price = null!;
    readonly Label productCount = null!;
    readonly Button btCell = null!;
    readonly Image imgSetFavorite = null!, imgUnSetFavorite = null!;
    int _dataId;
    bool _favorite;

    Popup_ItemExchange parent => Object.GetInParents<Popup_ItemExchange>()!;

    public void SetSearchStep1Product(TExchangeCategoryProduct product, bool favorite)
    {
        Initialize(product.data_id, favorite, () => parent.OnSearchProductStep2(product.data_id));
        // Has to follow Initialize, which enables the button again. A kind without listings stays
        // visible but cannot be pressed.
        SetDeactive(product.count < 1);
        goods.ShowKind(product.data_id, level: 0);
        // The player's own listings are taken off the shown count only; the button above goes by
        // the full count.
        ShowSummary(product.low_price, product.count - (long)parent.GetMyProductCountByDataID(product.data_id));
    }

    public void SetSearchStep2Product(TExchangeLevelProduct product, bool favorite)
    {
        Initialize(product.data_id, favorite, () => parent.OnSearchProductStep3(product.data_id, product.level));
        goods.ShowKind(product.data_id, product.level);
        ShowSummary(product.low_price, product.count - (long)parent.GetMyProductCountByDataID(product.data_id, product.level));
    }

    public void SetSearchProduct(TExchangeProduct product, bool favorite)
    {
        Initialize(product.item!.data_id, favorite, () => parent.OnSelectProduct(product));
        goods.Show(product, withGrade: false);
        price.Show(product.price, product.item);
        productCount.Text = ExchangeTexts.SalesLeft(product.item);
    }

    public void SetDeactive(bool isDeactive) => btCell.Interactable = !isDeactive;

    public void OnClickSetFavorite()
    {
        if (_favorite)
            parent.OnUnSetFavorite(_dataId);
        else
            parent.OnSetFavorite(_dataId);
        // Asks the window again instead of flipping the flag, so the images show what it really
        // holds.
        SetFavorite(parent.IsFavorite(_dataId));
    }

    void Initialize(int dataID, bool favorite, Action open)
    {
        _dataId = dataID;
        btCell.Click = open;
        SetDeactive(false);
        SetFavorite(favorite);
    }

    void SetFavorite(bool favorite)
    {
        _favorite = favorite;
        imgSetFavorite.SetActive(favorite);
        imgUnSetFavorite.SetActive(!favorite);
    }

    void ShowSummary(long lowPrice, long listings)
    {
        // The price comes in parts of a sapphire. The cast keeps the fraction that a division of
        // whole numbers would drop.
        price.Show(ExchangeTexts.Decimals((double)lowPrice / ExchangeRule.PartsPerSapphire));
        // 5 listings less 7 of the player's own show as 0, not -2.
        productCount.Text = Math.Max(listings, 0).ToMoneyNum();
    }
}
