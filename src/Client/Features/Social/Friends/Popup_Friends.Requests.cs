/*
 * Finds players, sends them friendship requests, and answers or cancels open ones. Replies to
 * requests, new ones and cancellations all fetch the request lists again, which RefreshRequests
 * lays out in sections. A search stores its result in _searchPlayers and redraws; RefreshSearch
 * shows that or the recent players. The times of sent requests are shared by all windows through
 * the static members and hold the Add button back for a while.
 */
namespace Orvane;

// Finding players, asking them for friendship, and answering those who ask.
public sealed partial class Popup_Friends
{
    const double SecondsBetweenRequests = 10;

    readonly UIMultiSectionTableView tableIncomings = null!;
    readonly UITableView tableSearchFriends = null!;
    readonly InputField inputKeyword = null!;
    readonly SceneObject resentPlayerText = null!;
    readonly Label txtEmptyAdd = null!;

    /// <summary>Null while the recent players are listed.</summary>
    List<TPlayer>? _searchPlayers;

    /// <summary>
    /// The table passes section numbers that are cast to this enum, so the order has to match the
    /// table's sections, from GotHead as 0 to Sent as 5.
    /// </summary>
    enum Section { GotHead, GotNone, Got, SentHead, SentNone, Sent }

    /// <summary>
    /// Stage.Local is asked by type alone, so RequestTimes is a class of its own rather than a
    /// plain dictionary that other code might ask for too.
    /// </summary>
    static RequestTimes _addedFriends => Stage.Local<RequestTimes>();

    /// <summary>False for ten seconds after a request went to that player.</summary>
    public static bool CanAddFriend(long id) =>
        !_addedFriends.TryGetValue(id, out double askedAt) || askedAt + SecondsBetweenRequests < Time.Now;

    /// <summary>
    /// A further request overwrites the time and starts the wait again. After one at 100,
    /// CanAddFriend is still false at 110 exactly and true just after.
    /// </summary>
    public static void HandleAddedFriend(long id) => _addedFriends[id] = Time.Now;

    public void OnRequestFriend(TPlayer tplayer)
    {
        PlayClick();
        Friends.SendRequestFriend(tplayer, () =>
        {
            // The time is noted before the lists are fetched, so a redraw that follows finds the
            // wait already running.
            HandleAddedFriend(tplayer.id);
            SendGetRequestFriends();
        });
    }

    public void OnReplyFriendRequest(TPlayer tplayer, bool isAllow)
    {
        PlayClick();
        Ask(new ReplyRequestFriend { playerID = tplayer.id, allow = isAllow }, _ => SendGetRequestFriends());
    }

    public void OnCancelRequest(TPlayer? tplayer)
    {
        PlayClick();
        if (tplayer == null)
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
        else
            Friends.SendCancelRequestFriend(tplayer, () => SendGetRequestFriends());
    }

    public void OnSearch()
    {
        PlayClick();
        GameUtility.CheckInputFieldEmojiText(inputKeyword);
        inputKeyword.Text = inputKeyword.Text.Trim();
        // Trimming comes first, so a keyword of spaces counts as empty too. It sends nothing and
        // brings the recent players back.
        if (inputKeyword.Text == "")
        {
            ShowFound(null);
            return;
        }
        Ask(new SearchPlayer { keyword = inputKeyword.Text }, reply =>
        {
            // AnyStatus lets failed replies through to this point, so the status is handed on
            // here, and the list is replaced whatever it was.
            Shell.HandleCommonStatus(reply.status);
            ShowFound(reply.players);
        }, AskOptions.AnyStatus);
    }

    void OnSubmitted(string _) => OnSearch();

    void ShowFound(List<TPlayer>? players)
    {
        _searchPlayers = players;
        Refresh();
        tableSearchFriends.ScrollsToTop();
    }

    void RefreshRequests()
    {
        // The arrays hold both lists still for the functions below, so a row's number means the
        // same player when its button is pressed later.
        TPlayer[] got = [.. Friends.GetRequestsToMe()], sent = [.. Friends.GetRequestsFromMe()];
        tableIncomings.Initialize(RowsOf, FillRow, keyOf: KeyOf);

        // Heads have one row, and a "none" row shows only while its list is empty. With 2 received
        // and 0 sent, the sections have 1, 0, 2, 1, 1 and 0 rows.
        int RowsOf(int section) => (Section)section switch
        {
            Section.Got => got.Length,
            Section.Sent => sent.Length,
            Section.GotNone when got.Length > 0 => 0,
            Section.SentNone when sent.Length > 0 => 0,
            _ => 1,
        };

        object? KeyOf(int section, int row) => (Section)section switch
        {
            Section.Got => got[row].id,
            Section.Sent => sent[row].id,
            _ => null,
        };

        void FillRow(int section, int row, SceneObject cell)
        {
            // Heads and "none" rows hold no player, so nothing is filled in for them.
            if ((Section)section == Section.Got)
            {
                Fill(got[row], cell);
                Bind(cell, "Deny", () => OnReplyFriendRequest(got[row], isAllow: false));
                Bind(cell, "Allow", () => OnReplyFriendRequest(got[row], isAllow: true));
            }
            else if ((Section)section == Section.Sent)
            {
                Fill(sent[row], cell);
                Bind(cell, "CancelRequest", () => OnCancelRequest(sent[row]));
            }
        }
    }

    void RefreshSearch()
    {
        // Null and empty differ: null falls back to the recent players, while an empty list is a
        // search that found nobody and gets its own text.
        var players = _searchPlayers ?? Friends.GetRecentPlayers();
        resentPlayerText.SetActive(_searchPlayers == null);
        txtEmptyAdd.SetActive(players.Count == 0);
        txtEmptyAdd.Text = (_searchPlayers == null ? "Empty_Friend_Recent" : "Empty_Friend_Search").L();
        tableSearchFriends.Show(players, FillCandidate);
    }

    void FillCandidate(TPlayer player, SceneObject cell)
    {
        Fill(player, cell);
        // Two separate rules: CanRequestFriend decides whether the button or the state label
        // shows, and CanAddFriend only disables a visible button during the wait.
        bool mayAsk = Friends.CanRequestFriend(player.id);
        var add = cell.Get<Button>("Add")!;
        add.SetActive(mayAsk);
        add.Interactable = CanAddFriend(player.id);
        add.Click = () => OnRequestFriend(player);
        var state = cell.Get<Label>("State")!;
        state.SetActive(!mayAsk);
        // The text is set even when the label is hidden, so "pending" for a player who may be
        // asked is not seen.
        state.Text = (Friends.IsFriend(player.id) ? "Popup_Friends_IsFriend" : "Popup_Friends_IsPending").L();
    }

    /// <summary>By player id, in seconds since the start.</summary>
    sealed class RequestTimes : Dictionary<long, double>;
}
