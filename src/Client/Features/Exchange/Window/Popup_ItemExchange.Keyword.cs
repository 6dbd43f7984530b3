/*
 * Suggests items whose names contain the typed text, and searches the exchange by id.
 * OnKeywordChanged fills _itemDataIDs along with the visible rows, and submitting the text or
 * pressing a row searches for that whole list. RequestSearchByIdList also serves the favorites.
 */
namespace Orvane;

// The search by name, with its suggestions.
public sealed partial class Popup_ItemExchange
{
    const int MaxSuggestions = 10;

    public readonly InputField inputKeyword = null!;

    readonly SceneObject panelNameList = null!;
    readonly ObjectPoolManager nameRows = null!;
    readonly Label textSearchEmpty = null!;
    readonly List<int> _itemDataIDs = [];

    public void OnKeywordChanged(string text)
    {
        // Hidden first, so each early return leaves no old suggestions on screen.
        panelNameList.SetActive(false);
        if (text == "")
            return;
        // Empty text has returned above and keeps the last ids, with which the refresh button can
        // repeat the search. Text of blanks alone clears them.
        _itemDataIDs.Clear();
        if (text.Trim() is not { Length: > 0 } keyword)
            return;

        nameRows.Clear();
        // Tags are removed before matching, so that markup inside a name is not found as text.
        // Upper and lower case are the same.
        var matches = _resItemList.Select(static item => (item.id, Name: item.name.RemoveTag()))
            .Where(item => item.Name.Contains(keyword, StringComparison.OrdinalIgnoreCase));
        foreach (var (id, name) in matches.Take(MaxSuggestions))
        {
            _itemDataIDs.Add(id);
            var row = nameRows.CloneCell().Get<Button>()!;
            // Promoted equipment keeps its name, so the grade tells it apart.
            row.Text = ResourceItem.Get(id)!.IsPromoted ? ExchangeTexts.Title(id, level: 0, withGrade: true) : name;
            row.Click = () => PickSuggestion(name);
        }
        panelNameList.SetActive(_itemDataIDs.Count > 0);
    }

    void OnKeywordSubmitted(string _)
    {
        if (panelNameList.ActiveSelf)
            SearchSuggestions();
    }

    void PickSuggestion(string name)
    {
        PlayClick();
        inputKeyword.SetSilently(name);
        SearchSuggestions();
    }

    void SearchSuggestions()
    {
        if (_itemDataIDs.Count > 0)
        {
            RequestSearchByIdList(_itemDataIDs, Page.Keyword, isFakeItemAdd: false);
            return;
        }
        // Even with no ids a new search begins, so that a late reply cannot fill the page that is
        // emptied here.
        BeginSearch();
        panelNameList.SetActive(false);
        ShowKinds(Page.Keyword, []);
    }

    /// <param name="isFakeItemAdd">The ids that nobody sells get a row too.</param>
    void RequestSearchByIdList(List<int> itemDataIdList, Page page, bool isFakeItemAdd)
    {
        // Remembered so that the reply can tell whether another search has begun meanwhile.
        int search = BeginSearch();
        var request = new ExchangeCategoryProducts();
        request.item_data_ids.AddRange(itemDataIdList);
        Ask(request, reply =>
        {
            if (search != searchNumber)
                return;
            // Compared with the request's own copy of the ids, since the caller's list may have
            // changed while waiting. For ids 5, 7 and 9 and a reply that holds only 7, rows for 5
            // and 9 are added after it.
            var unsold = isFakeItemAdd ? request.item_data_ids.Except(reply.products.Select(static kind => kind.data_id)) : [];
            ShowKinds(page, reply.products.Concat(unsold.Select(static id => new TExchangeCategoryProduct { data_id = id })));
            panelNameList.SetActive(false);
        }, AskOptions.EveryReply);
    }
}
