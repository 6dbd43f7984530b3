/*
 * Shows one guest book entry and turns clicks into requests that go out through the parent book.
 * Initialize binds the cell to an entry and redraws it, and may do so again with another entry, so
 * handlers that wait for an answer hold on to the entry or request they began with. Likes and
 * comments are changed in the shared TGuestBook object and redrawn by the book's RefreshList.
 * Edits and deletions of the message raise GUESTBOOK_UPDATED instead, which makes the book load
 * again.
 */
namespace Orvane;

/// <summary>An entry of a guest book with the owner's comment, and what the reader may do with them.</summary>
public sealed class Popup_PlayerInfo_GuestBook_Cell : Widget
{
    const int GhostHair = 507, GhostHead = 602;
    const float FadeSeconds = 0.3f;

    readonly PlayerBust preview = null!;
    readonly Label txtLevel = null!, txtName = null!, txtMessage = null!, txtMessageTime = null!;
    readonly Label txtComment = null!, txtCommentTime = null!;
    readonly Button btModifyMessage = null!, btDeleteMessage = null!, btAddFriend = null!, btLike = null!;
    readonly Button btAddComment = null!, btModifyComment = null!, btDeleteComment = null!;
    readonly SceneObject panel_Comment = null!, imgLiked = null!, imgUnliked = null!;
    Popup_Playerinfo_GuestBook parent = null!;
    TGuestBook? _tGuestBook;

    TGuestBook Entry => _tGuestBook!;

    /// <summary>
    /// Fetched, or added if the object has none, at the first use and then kept.
    /// </summary>
    CanvasGroup canvas => field ??= Object.GetOrAdd<CanvasGroup>();

    public void Initialize(Popup_Playerinfo_GuestBook book, TGuestBook guestBook)
    {
        parent = book;
        _tGuestBook = guestBook;
        // A reused cell may still be fading out from a deletion. Without the stop and the reset,
        // the new entry would vanish with the old one.
        Tween.StopAll(canvas);
        canvas.Opacity = 1;
        preview.Show(Entry.write_player ?? GhostOf(book.Owner));
        preview.Grey = Entry.write_player == null;
        RefreshCell();
        RefreshButtons();
        RefreshComments();
    }

    public void OnAddFriend()
    {
        Shell.PlayClick();
        // The writer is present here, because RefreshButtons shows this button only for an entry
        // that has one. The redraw afterwards asks CanRequestFriend again.
        MyPlayer.Get()?.friend.SendRequestFriend(Entry.write_player!, () =>
        {
            Shell.ShowCenterLabel("Friends_RequestSent".L());
            parent.RefreshList();
        });
    }

    public void OnLike()
    {
        Shell.PlayClick();
        // Kept in a local, because the cell may be bound to another entry before the reply comes,
        // and the like belongs to this one.
        var entry = Entry;
        var request = new MarkLikedGuestBook
        {
            target_player_id = parent.Owner.id,
            guest_book_id = entry.guest_book_id,
            write_player_id = entry.write_player_id,
            liked = !entry.liked,
        };
        // The state in the reply is stored, not the one that was asked for.
        Change(request, reply => entry.liked = reply.liked);
    }

    public void OnComment(bool isModify)
    {
        Shell.PlayClick();
        var entry = Entry;
        // AskForText derives a title from the topic, and SetTitle then replaces it, so that
        // writing and modifying share a placeholder but differ in title.
        Popup_Playerinfo_GuestBook.AskForText("GuestBook_Write_Comment", "", Send)
            .SetTitle((isModify ? "GuestBook_Modify_Comment_Title" : "GuestBook_Write_Comment_Title").L());

        void Send(string text) => Change(
            new AddGuestBookComments
            {
                target_player_id = parent.Owner.id,
                guest_book_id = entry.guest_book_id,
                write_player_id = entry.write_player_id,
                comments = text,
            },
            reply =>
            {
                // Cleared first, so that the entry holds at most the one comment from the reply. A
                // reply without a comment leaves none.
                entry.comments.Clear();
                if (reply.comments != null)
                    entry.comments.Add(reply.comments);
            });
    }

    public void OnDeleteComment()
    {
        Shell.PlayClick();
        var entry = Entry;
        var request = new DeleteGuestBookComments
        {
            target_player_id = parent.Owner.id,
            guest_book_id = entry.guest_book_id,
            write_player_id = entry.write_player_id,
        };
        Shell.ShowQuestionOnTop("GuestBook_Delete_Comment_Desc".L(), () => Change(request, _ => entry.comments.Clear()))
            .SetDeed("UI_Delete", isFinal: true);
    }

    public void OnModifyMessage()
    {
        Shell.PlayClick();
        var entry = Entry;
        // The entry is not changed here: the event's true sends the book back to its first page,
        // which is loaded anew.
        Popup_Playerinfo_GuestBook.AskForText("GuestBook_Modify_Message", entry.message ?? "", text => parent.Ask(
            new ModifyGuestBookMessage
            {
                target_player_id = parent.Owner.id,
                guest_book_id = entry.guest_book_id,
                write_player_id = entry.write_player_id,
                guest_book_message = text,
            },
            static _ => Shell.DispatchEvent(GameEventType.GUESTBOOK_UPDATED, true)));
    }

    public void OnDelete()
    {
        Shell.PlayClick();
        // Built before the question is asked, so that the ids stay those of the entry the reader
        // chose to delete.
        var request = new DeleteGuestBookMessage
        {
            target_player_id = parent.Owner.id,
            guest_book_id = Entry.guest_book_id,
            write_player_id = Entry.write_player_id,
        };
        Shell.ShowQuestionOnTop("GuestBook_Delete_Message_Desc".L(), () => parent.Ask(request, _ =>
        {
            // Fades only if the cell still shows the deleted entry, or a different one would
            // disappear.
            if (Entry.guest_book_id == request.guest_book_id)
                canvas.FadeTo(0, FadeSeconds);
            // The book runs the wait, so the reload does not depend on what becomes of this cell.
            parent.StartRoutine(CoReloadOnceFaded());
        })).SetDeed("UI_Delete", isFinal: true);
    }

    static System.Collections.IEnumerator CoReloadOnceFaded()
    {
        // As long as the fade, since the reload binds the cells again and would cut it short. The
        // false that follows keeps the reader on the same page.
        yield return Wait.Seconds(FadeSeconds);
        Shell.DispatchEvent(GameEventType.GUESTBOOK_UPDATED, false);
    }

    /// <summary>What stands for a writer whose character is gone.</summary>
    static TPlayer GhostOf(TPlayer owner) => new()
    {
        @public = owner.@public,
        clothes = new()
        {
            hair = new() { data_id = GhostHair },
            head = new() { data_id = GhostHead },
            equip_slot = new(),
            avatar_slot = new(),
        },
    };

    /// <summary>
    /// Entry times are in milliseconds and the clock is read in seconds: at 1000 seconds, a time of
    /// 940000 gives an age of 60.
    /// </summary>
    static string TimeSince(long milliseconds) => Utility.RecentTime(GameTime.Get().NowSeconds - milliseconds / 1000);

    /// <summary>The book asks and redraws, because this cell may show another entry by the time of the reply.</summary>
    void Change<TReply>(IRequest<TReply> request, Action<TReply> apply) where TReply : class, ProtoBuf.IExtensible =>
        parent.Ask(request, reply =>
        {
            // The entry has to be changed before the redraw, which reads it from memory and asks
            // the server for nothing.
            apply(reply);
            parent.RefreshList();
        });

    void OnAddComment() => OnComment(isModify: false);

    void OnModifyComment() => OnComment(isModify: true);

    void OnPreview()
    {
        Shell.PlayClick();
        if (Entry.write_player is { } writer)
            Object.GetInParents<Popup_PlayerInfo>()?.Initialize(
                writer, Popup_PlayerInfo.MainTab.CONTENTS_INFO, isInventoryView: false, initPreview: true);
        else
            Shell.ShowCenterLabel("GuestBook_Not_Exist_Player_Message".L());
    }

    void RefreshCell()
    {
        var writer = Entry.write_player?.@public;
        txtLevel.SetActive(writer != null);
        txtLevel.Text = "PlayerLevel_F".L(writer?.level ?? 0);
        txtName.Text = writer?.name ?? "GuestBook_Not_Exist_Player".L();
        txtMessage.Text = Entry.message ?? "";
        txtMessageTime.Text = TimeSince(Entry.update_at);
        imgLiked.SetActive(Entry.liked);
        imgUnliked.SetActive(!Entry.liked);
    }

    void RefreshButtons()
    {
        // The owner may delete any entry, like it and comment on it, while a writer may modify and
        // delete their own. With the writer gone, liking, befriending and adding a comment are
        // hidden, but the owner can still delete. Visitors see the like button without being able
        // to press it.
        bool isOwner = parent.IsMine;
        bool isWriter = Entry.write_player_id == MyPlayer.Get()?.gs_id;
        bool hasWriter = Entry.write_player != null;
        bool hasComment = Entry.comments.Count > 0;
        btDeleteMessage.SetActive(isOwner || isWriter);
        btModifyMessage.SetActive(isWriter);
        btAddFriend.SetActive(hasWriter && !isWriter);
        btAddFriend.Interactable = MyPlayer.Get()?.friend.CanRequestFriend(Entry.write_player_id) == true;
        btLike.SetActive(hasWriter);
        btLike.Interactable = isOwner;
        btAddComment.SetActive(hasWriter && isOwner && !hasComment);
        btModifyComment.SetActive(isOwner);
        btDeleteComment.SetActive(isOwner && hasComment);
    }

    void RefreshComments()
    {
        // Only the first comment counts, and only with a non-empty message and a time that is not
        // negative. Otherwise the panel stays hidden.
        var comment = Entry.comments is [{ message.Length: > 0, created_at: >= 0 } first, ..] ? first : null;
        panel_Comment.SetActive(comment != null);
        txtComment.Text = comment?.message ?? "";
        txtCommentTime.Text = comment == null ? "" : TimeSince(comment.created_at);
    }
}
