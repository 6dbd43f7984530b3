/*
 * Searches the exchange in three steps and draws all result pages in one table. Each new search
 * calls BeginSearch, which cancels the pagers and raises searchNumber, so that late replies are
 * dropped. The replies are kept apart for each step, and the Refresh methods filter them and pass
 * them to ShowRows, which sets the headings and _currentPage. Going back therefore redraws stored
 * rows without a request. Step 1 goes on with kinds that nobody sells once the server has no more.
 */
namespace Orvane;

// The search in three steps: kinds of items, the upgrade levels of one kind, and the listings at one level.
public sealed partial class Popup_ItemExchange
{
    public enum Page { None, Step_1, Step_2, Step_3, Favorite, Keyword }

    const int STEP1_REQUEST_COUNT = 12;

    public readonly UIRect rtBuyList = null!;

    readonly UITableView tableBuy = null!;
    readonly Label textBuyPriceTitle = null!, textBuyCountTitle = null!;
    readonly Image imgPriceOrder = null!;
    readonly Button btPriceTitle = null!, btSearchBack = null!;
    readonly Pager<TExchangeCategoryProduct> _step1Products = new(STEP1_REQUEST_COUNT, static kind => kind.data_id);
    /// <summary>
    /// The listing's id is paired with the player's, so the two together tell one listing from
    /// another.
    /// </summary>
    readonly Pager<TExchangeProduct> _step3products =
        new(INDEX_COUNT, static listing => (listing.player_id, listing.exchange_id));

    /// <summary>The kinds that nobody sells. They follow the others, a page at a time.</summary>
    readonly List<TExchangeCategoryProduct> _fromResProducts = [];

    List<TExchangeLevelProduct> _step2Products = [];
    /// <summary>
    /// Set by ShowRows when results are drawn, not when they are requested. While a search runs it
    /// still names the page on screen.
    /// </summary>
    Page _currentPage;
    int _itemDataId, _itemLevel;
    bool ascending = true;

    /// <summary>Counts the searches, so that the reply to an earlier one is dropped.</summary>
    int searchNumber;

    /// <summary>The table still shows the rows of the search before.</summary>
    bool isTableStale;

    /// <summary>Listing them builds their records, which the first frame has no time for.</summary>
    List<ResourceItem> _resItemList => field ??= ExchangeRule.ListTradableItems();

    /// <summary>
    /// The pager and the unsold kinds are emptied before the request, so that it asks for the first
    /// page and not for the next one.
    /// </summary>
    public void OnSearchProductStep1()
    {
        BeginSearch();
        inputKeyword.Text = "";
        _step1Products.Reset();
        _fromResProducts.Clear();
        RequestSearchItemStep1();
    }

    /// <summary>
    /// Filters the loaded rows again on each call, so a change in the player's own listings shows
    /// without a new request.
    /// </summary>
    public void RefreshSearchStep1() =>
        ShowKinds(Page.Step_1, [.. FilterSearchSettingStep1(), .. _fromResProducts], RequestSearchItemStep1);

    public void OnSearchProductStep2(int itemDataId)
    {
        int search = BeginSearch();
        Ask(new ExchangeProductsByLevel { item_data_id = itemDataId }, reply =>
        {
            if (search != searchNumber)
                return;
            // Stored only with the reply. Until then the page on screen keeps its own kind, and a
            // dropped reply changes nothing.
            _itemDataId = itemDataId;
            _step2Products = reply.products;
            RefreshSearchStep2();
        }, AskOptions.EveryReply);
    }

    public void OnSearchProductStep3(int itemDataId, int level)
    {
        // Opening a level starts with the cheapest first. A reload after a purchase calls
        // OnItemBuy directly and so keeps the order the player chose.
        ascending = true;
        OnItemBuy(itemDataId, level);
    }

    /// <summary>Loads the listings again, in the order that they are shown in.</summary>
    public void OnItemBuy(int itemDataId, int itemLevel)
    {
        BeginSearch();
        _itemDataId = itemDataId;
        _itemLevel = itemLevel;
        _step3products.Reset();
        RequestSearchItemStep3();
    }

    public void OnSelectProduct(TExchangeProduct product) =>
        Shell.ShowPopup<Popup_ItemExchange_Buy>().Initialize(product, isBargainSale: false);

    public void OnClickPriceOrder()
    {
        // Sorts only the listings loaded so far; no request is sent.
        ascending = !ascending;
        RefreshSearchStep3();
    }

    public void OnClickSearchBack()
    {
        // Drops a reply still under way, which would otherwise replace the page gone back to. It
        // also marks the table stale, so that page starts at its top.
        BeginSearch();
        if (_currentPage == Page.Step_3)
            RefreshSearchStep2();
        else if (_currentPage == Page.Step_2)
            RefreshSearchStep1();
    }

    /// <summary>
    /// Steps 1 and 3 ask their pager for more and keep the rows already loaded. The other pages
    /// start their search anew.
    /// </summary>
    public void OnClickRefreshSearch()
    {
        switch (_currentPage)
        {
            case Page.Step_1:
                RequestSearchItemStep1();
                break;
            case Page.Step_2:
                OnSearchProductStep2(_itemDataId);
                break;
            case Page.Step_3:
                RequestSearchItemStep3();
                break;
            case Page.Favorite:
                SearchFavorites();
                break;
            case Page.Keyword:
                SearchSuggestions();
                break;
        }
    }

    /// <summary>
    /// Both bounds are included, and an id with no item record fails.
    /// </summary>
    static bool HasWantedGrade(ResourceItem? item) =>
        item != null && ItemRule.GetGrade(item) >= Filter.gradeMin && ItemRule.GetGrade(item) <= Filter.gradeMax;

    static TExchangeCategoryProduct UnsoldKind(ResourceItem item) => new() { data_id = item.id };

    /// <summary>
    /// Loads the listings of the bought kind and level again, so that the table no longer offers
    /// what was just sold.
    /// </summary>
    [OnEvent(GameEventType.EXCHANGE_ITEM_BUYED)]
    void FollowPurchase(int dataID, int level) => OnItemBuy(dataID, level);

    /// <summary>
    /// Needed before each new search. Paged requests are stopped by cancelling their pagers, while
    /// those sent with Ask compare the number returned here with searchNumber when they are
    /// answered.
    /// </summary>
    int BeginSearch()
    {
        _step1Products.Cancel();
        _step3products.Cancel();
        isTableStale = true;
        return ++searchNumber;
    }

    void ClearSearch()
    {
        BeginSearch();
        inputKeyword.Text = "";
        ShowKinds(Page.None, []);
    }

    void RequestSearchItemStep1()
    {
        // The server's kinds come first. After them each call adds up to 12 unsold kinds, and once
        // none are left the table is not redrawn.
        if (_step1Products.HasEnded)
        {
            if (GetFromResProduct(STEP1_REQUEST_COUNT))
                RefreshSearchStep1();
            return;
        }
        // The grades are not part of the request, so they are filtered afterwards and a page of 12
        // may show fewer rows.
        var request = new ExchangeProductsByCategory
        {
            category = _category,
            category_sub = _category_sub,
            job = Filter.job,
            paging = _step1Products.Offset,
            count = STEP1_REQUEST_COUNT,
        };
        _step1Products.Load(this, request, static reply => reply.products, RefreshSearchStep1);
    }

    /// <summary>
    /// A kind stays only if someone else sells it too: with 3 listings in all and 3 of them the
    /// player's, 3 &gt; 3 fails and the row is left out.
    /// </summary>
    IEnumerable<TExchangeCategoryProduct> FilterSearchSettingStep1() => _step1Products.Rows.Where(kind =>
        HasWantedGrade(ResourceItem.Get(kind.data_id)) && kind.count > GetMyProductCountByDataID(kind.data_id));

    /// <returns>Whether any were left.</returns>
    bool GetFromResProduct(int count)
    {
        // Holds the kinds now in the table, so that none appears twice. Because it is built from
        // the filtered rows, a kind that only the player sells is not in it and may be added as
        // unsold.
        HashSet<int> shown = [.. FilterSearchSettingStep1().Concat(_fromResProducts).Select(static kind => kind.data_id)];
        int before = _fromResProducts.Count;
        // Take comes after the filters, so up to count new rows are added however many items are
        // passed over.
        _fromResProducts.AddRange(_resItemList
            .Where(item => ExchangeRule.Matches(item, _category, _category_sub, Filter.job) && HasWantedGrade(item))
            .Where(item => !item.IsPromoted && !shown.Contains(item.id)).Take(count)
            .Select(UnsoldKind));
        return _fromResProducts.Count > before;
    }

    /// <summary>
    /// The request names only the item, so levels and grades are filtered here, bounds included, as
    /// are levels that only the player sells.
    /// </summary>
    void RefreshSearchStep2() => ShowRows(
        Page.Step_2,
        _step2Products.Where(row => row.level >= Filter.levelMin && row.level <= Filter.levelMax
            && HasWantedGrade(ResourceItem.Get(row.data_id)) && row.count > GetMyProductCountByDataID(row.data_id, row.level)),
        (cell, row) => cell.SetSearchStep2Product(row, IsFavorite(row.data_id)));

    void RequestSearchItemStep3() => _step3products.Load(
        this,
        new ExchangeProductsByPrice
        {
            item_data_id = _itemDataId,
            level = _itemLevel,
            paging = _step3products.Offset,
            count = INDEX_COUNT,
        },
        static reply => reply.products, RefreshSearchStep3);

    /// <summary>
    /// Descending order negates the key: 30, 10 and 20 become -30, -10 and -20 and come out as 30,
    /// 20, 10. The sort is stable, so equal prices keep the order they were loaded in.
    /// </summary>
    void RefreshSearchStep3() => ShowRows(
        Page.Step_3,
        _step3products.Rows.Where(IsOnOffer).OrderBy(listing => ExchangeRule.GetUnitPrice(listing) * (ascending ? 1 : -1)),
        (cell, listing) => cell.SetSearchProduct(listing, IsFavorite(listing.item!.data_id)), RequestSearchItemStep3);

    /// <summary>Another player's, with something in it.</summary>
    internal static bool IsOnOffer(TExchangeProduct listing) => listing.item?.count > 0 && listing.player_id != Me?.gs_id;

    void ShowKinds(Page page, IEnumerable<TExchangeCategoryProduct> kinds, Action? requestMore = null) =>
        ShowRows(page, kinds, (cell, kind) => cell.SetSearchStep1Product(kind, IsFavorite(kind.data_id)), requestMore);

    /// <summary>
    /// The common end of all searches. Only step 3 shows single listings, so only there can the
    /// price heading be pressed to change the order.
    /// </summary>
    void ShowRows<T>(Page page, IEnumerable<T> rows, Action<Panel_ItemExchange_Cell, T> draw, Action? requestMore = null)
    {
        bool isListings = page == Page.Step_3;
        _currentPage = page;
        textBuyPriceTitle.Text = $"Popup_ItemExchange_TableLabel_{(isListings ? "Price" : "MinPrice")}".L();
        textBuyCountTitle.Text = $"Popup_ItemExchange_TableLabel_{(isListings ? "LastCount" : "List")}".L();
        imgPriceOrder.Icon = ExchangeTexts.ArrowOf(ascending);
        imgPriceOrder.SetActive(isListings);
        btPriceTitle.Interactable = isListings;
        btSearchBack.SetActive(page is Page.Step_2 or Page.Step_3);
        textSearchEmpty.Text = page switch
        {
            Page.None => "",
            Page.Favorite => "Exchange_Favorites_Empty".L(),
            _ => "Exchange_Search_Empty".L(),
        };

        // The old rows stay visible until the first results of a new search are drawn, and only
        // then is the table emptied and moved to its top. Further pages of the same search skip
        // this and keep the scroll position.
        if (isTableStale)
        {
            tableBuy.Initialize(0, null);
            tableBuy.ScrollsToTop();
        }
        // Cleared before Show, so that an end reached while the rows are drawn can already ask for
        // more.
        isTableStale = false;
        tableBuy.Show(rows, (row, cell) => draw(cell.Get<Panel_ItemExchange_Cell>()!, row), onEnd: () =>
        {
            // While a new search waits for its reply, the old rows can still be scrolled to their
            // end. That must not request another page on their behalf.
            if (!isTableStale)
                requestMore?.Invoke();
        });
    }
}
