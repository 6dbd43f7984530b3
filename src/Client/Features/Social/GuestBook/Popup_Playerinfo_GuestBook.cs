/*
 * Loads a guest book page by page with time cursors and lets the reader write, rewrite and page
 * through it. Initialize sets Owner, which the requests and IsMine rely on, then asks for the
 * greeting and the first page. Load sends the request, ReceivePage works out whether an older page
 * follows, and ShowPage stores entries and cursors together and redraws. The cells receive the
 * same entry objects, so a change they make in place needs only RefreshList. GUESTBOOK_UPDATED
 * leads back to Load.
 */
namespace Orvane;

/// <summary>The profile's guest book: its owner's greeting, and what visitors wrote, a page at a time.</summary>
public sealed class Popup_Playerinfo_GuestBook : EventBehaviour
{
    public const int COUNT = 8;

    /// <summary>The two beyond a page tell whether another follows.</summary>
    const int AskedCount = COUNT + 2;

    /// <summary>
    /// As a cursor it lies beyond any entry's time, so it asks for the first page.
    /// </summary>
    const long Newest = long.MaxValue;

    readonly PlayerBust preview = null!;
    readonly Label txtMyIntro = null!, errorText = null!, txtPage = null!;
    readonly Button btModifyIntro = null!, btNewer = null!, btOlder = null!;
    readonly UITableView scrollRect = null!;
    readonly SceneObject panel_InputBox = null!, pages = null!;
    readonly InputField inputGuestBook = null!;

    /// <summary>The cursors of the pages up to the one that is shown.</summary>
    long[] _prevAts = [Newest];

    /// <summary>Null on the last page.</summary>
    long? nextCursor;
    List<TGuestBook> _guestbooks = [];
    string intro = "";

    public TPlayer Owner { get; private set; } = null!;

    /// <summary>
    /// Needs Owner to be set. Without a logged-in player it is false.
    /// </summary>
    public bool IsMine => Owner.id == MyPlayer.Get()?.gs_id;

    /// <summary>Asks for a text of the length that a guest book takes.</summary>
    /// <param name="topic">The start of the keys of the title and the placeholder.</param>
    public static Popup_InputField AskForText(string topic, string text, Action<string> onText) =>
        Popup_InputField.AskForWords(
            $"{topic}_Title".L(), $"{topic}_PlaceHolder".L(), text, FriendRule.GuestBookLimit,
            StatusCode.L(StatusCode.BANNED_WORDS_GUEST_BOOKS_MESSAGE), onText);

    public void Initialize(TPlayer? player, TUnitClothes? tclothes, bool hidesHat)
    {
        // Empties the list and resets the cursors first, so that nothing of an earlier owner
        // remains while loading or beside the error text.
        ShowPage([]);
        errorText.Text = "GuestBook_Error".L();
        errorText.SetActive(player == null || MyPlayer.Get() == null);
        if (errorText.Object.ActiveSelf)
            return;

        Owner = player!;
        preview.Show(new() { @public = Owner.@public, @private = new() { hide_hat = hidesHat }, clothes = tclothes });
        txtMyIntro.Text = "";
        btModifyIntro.SetActive(IsMine);
        panel_InputBox.SetActive(!IsMine);
        inputGuestBook.Text = "";
        Ask(
            new GetGuestBookOneWord { target_player_id = Owner.id }, reply => RefreshOwnerIntro(reply.one_word),
            AskOptions.NoOverlay);
        RequestUpdate(setInit: true);
    }

    /// <param name="setInit">Goes back to the first page, instead of loading the shown one again.</param>
    public void RequestUpdate(bool setInit) => Load(setInit ? [Newest] : _prevAts);

    public void RefreshOwnerIntro(string introText)
    {
        intro = introText;
        // An empty greeting is replaced by a hint, which differs for owner and visitor and is
        // drawn in the quiet ink.
        txtMyIntro.Text = intro != "" ? intro : (IsMine ? "GuestBook_Update_Intro_PlaceHolder" : "GuestBook_NoIntro").L();
        txtMyIntro.Ink = intro != "" ? "text" : "quiet";
    }

    public void RefreshList() =>
        scrollRect.Show(_guestbooks, (entry, cell) => cell.Get<Popup_PlayerInfo_GuestBook_Cell>()!.Initialize(this, entry));

    public void OnChangeIntro() => AskForText("GuestBook_Update_Intro", intro, text => Ask(
        new UpdateGuestBookOneWord { target_player_id = Owner.id, one_word_message = text },
        reply => RefreshOwnerIntro(reply.one_word_message)));

    public void OnWriteGuestBook()
    {
        Shell.PlayClick();
        // Cleaned before the check, so that the filter sees exactly the text that is sent.
        string text = inputGuestBook.Text.RemoveTag().Trim();
        if (BadWordFilter.ContainsBadWordInChat(text))
        {
            Shell.ShowCenterLabel(StatusCode.BANNED_WORDS_GUEST_BOOKS_MESSAGE);
            return;
        }
        Ask(new AddGuestBookMessage { target_player_id = Owner.id, message = text }, reply =>
        {
            // This status counts as a success, yet the writer already has an entry here. The input
            // is left alone until the question about replacing it is answered.
            if (reply.status == StatusCode.SUCCESS_ALREADY_WRITE_GUEST_BOOKS)
                OfferRewrite(text);
            else
                ShowWritten();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        inputGuestBook.Limit = FriendRule.GuestBookLimit;
    }

    void OnSubmitted(string _) => OnWriteGuestBook();

    void OnNewer()
    {
        // Dropping the last cursor gives the page before: [Newest, 900, 500] becomes [Newest,
        // 900]. Clicks during a request are ignored, because the cursors still describe the old
        // page.
        if (_prevAts.Length > 1 && !this.IsAsking<GetGuestBook>())
            Load(_prevAts[..^1]);
    }

    void OnOlder()
    {
        // Adds the cursor of the following page, so that the way back is kept: [Newest] with a
        // next cursor of 900 becomes [Newest, 900].
        if (nextCursor is { } cursor && !this.IsAsking<GetGuestBook>())
            Load([.. _prevAts, cursor]);
    }

    void OfferRewrite(string text)
    {
        var rewrite = new GuestBookReWrite
        {
            target_player_id = Owner.id,
            write_player_id = MyPlayer.Get()!.gs_id,
            guest_book_message = text,
        };
        Shell.ShowQuestionOnTop(
                StatusCode.L(StatusCode.SUCCESS_ALREADY_WRITE_GUEST_BOOKS), () => Ask(rewrite, _ => ShowWritten()))
            .SetButtonText(Popup_Alert.TargetButton.BtOK, "UI_Change".L())
            .SetButtonCallback(Popup_Alert.TargetButton.BtCancel, ClearInput)
            .SetButtonCallback(Popup_Alert.TargetButton.BtClose, ClearInput);
    }

    /// <summary>
    /// The question is a window of its own and may be answered when the field is gone, hence
    /// OrNull.
    /// </summary>
    void ClearInput() => inputGuestBook.OrNull()?.Text = "";

    void ShowWritten()
    {
        ClearInput();
        RequestUpdate(setInit: true);
    }

    /// <summary>The page of the last cursor. Until it has come, and if it does not, the old one stays.</summary>
    void Load(long[] cursors) =>
        Ask(new GetGuestBook { target_player_id = Owner.id, update_at = cursors[^1], count = AskedCount }, reply =>
        {
            // An unfound book is treated as an empty page, not as an error. Such statuses reach
            // this handler because of AnyStatus below.
            if (reply.status == StatusCode.NOT_FOUND_GUEST_BOOKS)
                ReceivePage(cursors, []);
            else if (StatusCode.IsSuccess(reply.status))
                ReceivePage(cursors, reply.guest_books);
            else
                Shell.ShowCenterLabel(reply.status);
        }, AskOptions.AnyStatus);

    void ReceivePage(long[] cursors, List<TGuestBook> entries)
    {
        // A later page can turn out empty, for instance once its last entry is deleted. It then
        // steps back one cursor at a time, and stops at the first page, which may be empty.
        if (entries.Count == 0 && cursors.Length > 1)
        {
            Load(cursors[..^1]);
            return;
        }

        // The owner's own entry is never listed, so it must not promise a page by itself. Ten
        // entries mean another page, and nine do only if the ninth is not the owner's. If the
        // eighth has time 5000, the next cursor is 4999, which leaves the eighth out. The filter
        // runs after Take, so a page may show seven.
        bool hasNextPage = entries.Count >= AskedCount || (entries.Count > COUNT && entries[COUNT].write_player_id != Owner.id);
        ShowPage(
            [.. entries.Take(COUNT).Where(entry => entry.write_player_id != Owner.id)], cursors,
            hasNextPage ? entries[COUNT - 1].update_at - 1 : null);
        errorText.Text = (IsMine ? "GuestBook_Empty" : "GuestBook_Empty_Visitor").L();
        errorText.SetActive(_guestbooks.Count == 0);
    }

    void ShowPage(List<TGuestBook> entries, long[]? cursors = null, long? next = null)
    {
        _guestbooks = entries;
        _prevAts = cursors ?? [Newest];
        nextCursor = next;
        // The number of cursors is also the page number, so one cursor means there is nothing
        // newer.
        btNewer.Interactable = _prevAts.Length > 1;
        btOlder.Interactable = next != null;
        pages.SetActive(btNewer.Interactable || btOlder.Interactable);
        txtPage.Text = $"{_prevAts.Length}";
        RefreshList();
        scrollRect.ScrollsToTop();
    }

    [OnEvent(GameEventType.GUESTBOOK_UPDATED)]
    void Reload(bool isReordered)
    {
        // The event may come before Initialize has set an owner, and then there is nothing to
        // load.
        if (Owner != null)
            RequestUpdate(setInit: isReordered);
    }
}
