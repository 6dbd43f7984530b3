/*
 * Lists bargain offers page by page, filtered by a category and a job. Initialize fills both
 * drop-downs, requests the first page and starts the countdown that closes the window. The shell
 * holds the chosen indexes, and RequestProducts reads them from there for each request. A new
 * choice or a purchase resets the pager and loads from the start.
 */
namespace Orvane;

/// <summary>The listings that are priced far below the market, for as long as the bargain sale lasts.</summary>
public sealed class Popup_ItemExchange_BargainSale : UIPopup
{
    const int PageSize = 100;

    readonly UITableView tableProductList = null!;
    readonly SortButton selectCategory = null!, selectJob = null!;
    readonly Label txtRemainTime = null!;
    readonly Pager<TExchangeProduct> _product = new(PageSize, static listing => (listing.player_id, listing.exchange_id));
    List<int> _categoryList = [];

    public static void Show() => Shell.ShowPopup<Popup_ItemExchange_BargainSale>().Initialize();

    public void Initialize()
    {
        var categories = SearchCategory.ListAll();
        // The leading 0 stands for "all" and matches the entry that Offer prepends, so an option's
        // index is also its index here: option 2 is the second category.
        _categoryList = [0, .. categories.Select(static category => (int)category.Main)];
        Offer(selectCategory, categories.Select(static category => category.Title),
            Shell.GetItemExchangeBargainSaleSearchCategory(), Shell.SetItemExchangeBargainSaleSearchCategory);
        // The option's index is sent as the job itself, so the names must follow the job numbers
        // from 1. Range takes a count as its second argument, not an end.
        Offer(selectJob, Enumerable.Range(Job.WARRIOR, Job.SHAMAN).Select(GameData.JOB.GetJobName),
            Shell.GetItemExchangeBargainSaleSearchJob(), Shell.SetItemExchangeBargainSaleSearchJob);
        RequestProducts();
        StartRoutine(BargainPeriod.CountDown(
            OnCancel, left => txtRemainTime.Text = "Exchange_Bargain_EndsIn_F".L(left.ToString13())));
    }

    /// <summary>Fills a drop-down with "all" and the names. The shell remembers the choice by its index.</summary>
    void Offer(SortButton select, IEnumerable<string> names, int chosen, Action<int> remember)
    {
        select.Initialize(names.Prepend("Popup_ItemExchange_All".L()).Select((name, index) => new SortOption(name, () =>
        {
            remember(index);
            Reload();
        })));
        select.SetSelected(chosen);
    }

    [OnEvent(GameEventType.EXCHANGE_ITEM_BUYED)]
    void Reload()
    {
        // The offset belongs to the old results and would skip the first rows of the new ones.
        _product.Reset();
        RequestProducts();
    }

    void RequestProducts()
    {
        var request = new ExchangeBargainSaleProducts
        {
            category_main = _categoryList.ElementAtOrDefault(Shell.GetItemExchangeBargainSaleSearchCategory()),
            job = Shell.GetItemExchangeBargainSaleSearchJob(),
            paging = _product.Offset,
            count = PageSize,
        };
        _product.Load(this, request, Accept, RefreshCell, options: AskOptions.AnyStatus);
    }

    // A refusal closes the list, while silence leaves it open for the next try.
    List<TExchangeProduct> Accept(ExchangeBargainSaleProducts.Result reply)
    {
        if (StatusCode.IsSuccess(reply.status))
            return reply.products;
        Shell.HandleCommonStatus(reply.status);
        Hide();
        // Accept has to return rows even after hiding the window; RefreshCell then stops at its
        // IsOpen check.
        return [];
    }

    void RefreshCell()
    {
        if (!IsOpen)
            return;
        tableProductList.Show(_product.Rows.Where(Popup_ItemExchange.IsOnOffer), onEnd: RequestProducts);
    }
}
