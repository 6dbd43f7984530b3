/*
 * Loads the player's past trades page by page and shows them sorted by time or by price. The pager
 * keeps the rows in the order they were loaded, and RefreshHistory draws a sorted view of them.
 * The order buttons only redraw; the refresh button and the end of the table ask for more.
 * RestartHistory empties the pager and sets the order back to newest first.
 */
namespace Orvane;

// The player's past trades, by time or by price.
public sealed partial class Popup_ItemExchange
{
    readonly UITableView tableHistory = null!;
    readonly Label textTotalSoldCount = null!;
    readonly Image imgHistoryPriceOrder = null!, imgHistoryTimeOrder = null!;
    readonly ExchangePrice textTotalSoldMoney = null!;
    readonly Pager<TExchangeHistory> _histories = new(INDEX_COUNT, static entry => entry.id);
    bool HistoryTimeFirst, HistoryPriceAscending, HistoryTimeAscending;
    long _untilAtHistory;

    public void OnClickHistoryPriceOrder()
    {
        HistoryTimeFirst = false;
        // RestartHistory leaves this true, so the first press after it shows the highest payment
        // first.
        HistoryPriceAscending = !HistoryPriceAscending;
        RefreshHistory();
    }

    public void OnClickHistoryTimeOrder()
    {
        HistoryTimeFirst = true;
        HistoryTimeAscending = !HistoryTimeAscending;
        RefreshHistory();
    }

    public void OnClickRefreshHistory()
    {
        PlayClick();
        // Each request, also one made by scrolling to the end, starts the pause again. A press
        // within it only plays the click.
        if (GameTime.Get().IsBeforeNowMilli(_untilAtHistory))
            RequestHistory();
    }

    void ClearHistory()
    {
        _histories.Reset();
        textTotalSoldCount.Text = "";
        textTotalSoldMoney.Show("");
        tableHistory.Show(_histories.Rows);
    }

    void RestartHistory()
    {
        HistoryTimeFirst = true;
        HistoryPriceAscending = true;
        HistoryTimeAscending = false;
        _histories.Reset();
        tableHistory.ScrollsToTop();
        RequestHistory();
    }

    void RequestHistory()
    {
        _untilAtHistory = GameTime.Get().NowMilliseconds + RefreshPauseMilliseconds;
        // The next page starts after the last row loaded; 0 asks for the first page.
        var request = new ExchangeMyHistory { paging = _histories.Rows is [.., var last] ? last.id : 0, count = INDEX_COUNT };
        _histories.Load(this, request, static reply => reply.histories, RefreshHistory, options: AskOptions.Silent);
    }

    void RefreshHistory()
    {
        textTotalSoldCount.Text = "Popup_ItemExchange_History_Count".L(_myExchangeProperty?.sale_count ?? 0);
        textTotalSoldMoney.Show((_myExchangeProperty?.sale_payment ?? 0).ToMoneyNum());
        imgHistoryPriceOrder.Icon = ExchangeTexts.ArrowOf(HistoryPriceAscending);
        imgHistoryTimeOrder.Icon = ExchangeTexts.ArrowOf(HistoryTimeAscending);
        // Order yields a new sequence and leaves the pager's rows alone. Sorting them in place
        // would change which id counts as the last one in RequestHistory.
        tableHistory.Show(_histories.Rows.Order(Comparer<TExchangeHistory>.Create(CompareHistories)), onEnd: RequestHistory);
    }

    /// <summary>
    /// The column pressed last decides and the other breaks ties. With time first and descending,
    /// two trades of the same moment are ordered by payment.
    /// </summary>
    int CompareHistories(TExchangeHistory a, TExchangeHistory b)
    {
        int byTime = a.created_at.CompareTo(b.created_at) * (HistoryTimeAscending ? 1 : -1);
        int byPrice = a.payment.CompareTo(b.payment) * (HistoryPriceAscending ? 1 : -1);
        var (first, second) = HistoryTimeFirst ? (byTime, byPrice) : (byPrice, byTime);
        return first != 0 ? first : second;
    }
}
