/*
 * Keeps each character's guest book and answers the requests to read, sign, change, delete,
 * comment on and like its entries. New messages go through Sign, changes to an existing entry
 * through WithEntry, and those reserved for the book's owner through AsOwner, which checks
 * ownership and then calls WithEntry. Text from a request is passed through Tidy and then Check
 * before it is stored. Entries stay newest first with strictly falling update_at, because Write
 * and Modify place them with PutFirst; Read relies on this to cut its pages.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>A character's guest book: a greeting, and one entry for each visitor who wrote, newest first.</summary>
sealed class GuestBook() : CharacterState("guestBook")
{
    const int MaxEntries = 200, LongestPage = 20;

    public string Greeting { get; set; } = "";

    /// <summary>Without their writers' records.</summary>
    public List<TGuestBook> Entries { get; } = [];

    /// <summary>Replaces the writer's earlier entry. The oldest falls out of a full book.</summary>
    public TGuestBook Write(PracticeServer server, long writerID, string text, double secondsAgo = 0)
    {
        // Removing by writer keeps the book at one entry for each. The new entry has a new id and
        // starts without comment or like.
        Entries.RemoveAll(earlier => earlier.write_player_id == writerID);
        var entry = new TGuestBook { guest_book_id = server.NextID(), write_player_id = writerID, message = text };
        PutFirst(entry, server.Now - secondsAgo);
        // Copied from update_at, which PutFirst may have moved on, so a new entry has both times
        // equal.
        entry.created_at = entry.update_at;
        // A write adds one entry at most, so a full book reaches 201, and index 200 is the oldest.
        if (Entries.Count > MaxEntries)
            Entries.RemoveAt(MaxEntries);
        return entry;
    }

    [Handles]
    static GetGuestBook.Result Read(Player player, GetGuestBook request)
    {
        var reply = new GetGuestBook.Result();
        // The time limit is inclusive: asking again with the last entry's update_at returns that
        // entry first. Entries are cloned because the writers' records are filled in below and
        // must not end up in the saved book.
        reply.guest_books.AddRange((BookOf(player, request.target_player_id)?.Entries ?? [])
            .Where(entry => entry.update_at <= request.update_at)
            .Take(Math.Min(request.count, LongestPage))
            .Select(WireCodec.Clone));
        foreach (var entry in reply.guest_books)
            entry.write_player = player.Server.Characters.Find(entry.write_player_id)?.ToPublicRecord();
        // An unknown owner, an empty book and a page past the oldest entry all get this same
        // answer.
        reply.status = reply.guest_books.Count == 0 ? NOT_FOUND_GUEST_BOOKS : SUCCESS;
        return reply;
    }

    [Handles]
    static GetGuestBookOneWord.Result ReadGreeting(Player player, GetGuestBookOneWord request) =>
        BookOf(player, request.target_player_id) is { } book
            ? new() { one_word = book.Greeting }
            : new() { status = SocialStatus.NoSuchPlayer };

    [Handles]
    static UpdateGuestBookOneWord.Result Greet(Player player, UpdateGuestBookOneWord request)
    {
        string text = Tidy(request.one_word_message);
        // An empty text clears the greeting; it skips Check, which would refuse its length.
        int status = request.target_player_id != player.Character.ID ? INVALID_ADMIN_GUEST_BOOKS
            : text == "" ? SUCCESS
            : Check(text);
        if (status != SUCCESS)
            return new() { status = status };
        player.State<GuestBook>().Greeting = text;
        return new() { one_word_message = text };
    }

    /// <summary>
    /// If the writer has an entry already, it stays as it is and the status says so.
    /// </summary>
    [Handles]
    static AddGuestBookMessage.Result Add(Player player, AddGuestBookMessage request) =>
        new() { status = Sign(player, request.target_player_id, Tidy(request.message), replaces: false) };

    /// <summary>
    /// Replaces the writer's entry, or writes the first one if there is none.
    /// </summary>
    [Handles]
    static GuestBookReWrite.Result Rewrite(Player player, GuestBookReWrite request) =>
        new() { status = Sign(player, request.target_player_id, Tidy(request.guest_book_message), replaces: true) };

    [Handles]
    static ModifyGuestBookMessage.Result Modify(Player player, ModifyGuestBookMessage request) => new()
    {
        status = WithEntry(player, request.target_player_id, request.guest_book_id, (book, entry) =>
        {
            string text = Tidy(request.guest_book_message);
            // Only the writer may change the words, not even the book's owner.
            int status = entry.write_player_id != player.Character.ID ? INVALID_MODIFY_GUEST_BOOKS_MESSAGE : Check(text);
            if (status == SUCCESS)
            {
                // The same entry moves to the front and keeps its id, created_at, comment and
                // like, unlike after a rewrite.
                entry.message = text;
                book.PutFirst(entry, player.Server.Now);
            }
            return status;
        }),
    };

    [Handles]
    static DeleteGuestBookMessage.Result Delete(Player player, DeleteGuestBookMessage request) => new()
    {
        status = WithEntry(player, request.target_player_id, request.guest_book_id, (book, entry) =>
        {
            // Either the entry's writer or the owner of the book may delete it.
            if (entry.write_player_id != player.Character.ID && request.target_player_id != player.Character.ID)
                return INVALID_DELETE_GUEST_BOOKS_MESSAGE;
            book.Entries.Remove(entry);
            return SUCCESS;
        }),
    };

    [Handles]
    static AddGuestBookComments.Result Comment(Player player, AddGuestBookComments request)
    {
        var comment = new TGuestBookComment { message = Tidy(request.comments), created_at = player.Server.NowMilliseconds };
        int status = Check(comment.message);
        if (status == SUCCESS)
        {
            status = AsOwner(player, request.target_player_id, request.guest_book_id, entry =>
            {
                // Clearing first keeps one comment at most: a second one replaces the first.
                entry.comments.Clear();
                entry.comments.Add(comment);
            });
        }
        return new() { status = status, comments = status == SUCCESS ? comment : null };
    }

    [Handles]
    static DeleteGuestBookComments.Result DeleteComment(Player player, DeleteGuestBookComments request) =>
        new() { status = AsOwner(player, request.target_player_id, request.guest_book_id, entry => entry.comments.Clear()) };

    [Handles]
    static MarkLikedGuestBook.Result Like(Player player, MarkLikedGuestBook request)
    {
        int status = AsOwner(player, request.target_player_id, request.guest_book_id, entry => entry.liked = request.liked);
        return new() { status = status, liked = status == SUCCESS && request.liked };
    }

    static int Sign(Player writer, long ownerID, string text, bool replaces)
    {
        if (writer.Server.Characters.Find(ownerID) is not { } owner)
            return SocialStatus.NoSuchPlayer;
        // Nobody signs their own book, nor that of someone who has blocked them.
        if (owner == writer.Character || owner.HasBlocked(writer.Character))
            return BAD_REQUEST;
        if (Check(text) is var refusal and not SUCCESS)
            return refusal;
        var book = owner.State<GuestBook>();
        if (!replaces && book.Entries.Exists(entry => entry.write_player_id == writer.Character.ID))
            return SUCCESS_ALREADY_WRITE_GUEST_BOOKS;

        // Reported only after the write, since listeners need the new entry's id: a bot likes and
        // answers the entry by it. A rewrite is reported as well.
        writer.Report(new SignedGuestBook(owner, book.Write(writer.Server, writer.Character.ID, text).guest_book_id));
        return SUCCESS;
    }

    /// <summary>
    /// The change runs only on an entry that was found, and its status becomes the reply's. A
    /// missing owner and a missing entry give the same status.
    /// </summary>
    static int WithEntry(Player player, long ownerID, long entryID, Func<GuestBook, TGuestBook, int> change) =>
        BookOf(player, ownerID) is { } book && book.Entries.Find(entry => entry.guest_book_id == entryID) is { } found
            ? change(book, found)
            : NOT_FOUND_GUEST_BOOKS;

    /// <summary>
    /// Ownership is checked before the lookup, so for another's book the answer does not depend on
    /// whether the entry exists.
    /// </summary>
    static int AsOwner(Player player, long ownerID, long entryID, Action<TGuestBook> change) =>
        ownerID != player.Character.ID ? INVALID_ADMIN_GUEST_BOOKS : WithEntry(player, ownerID, entryID, (_, entry) =>
        {
            change(entry);
            return SUCCESS;
        });

    static GuestBook? BookOf(Player reader, long ownerID) => reader.Server.Characters.Find(ownerID)?.State<GuestBook>();

    /// <summary>
    /// A line break becomes one space, so "Hi\r\nyou" turns into "Hi you"; null or blank text
    /// becomes empty, which Check then refuses.
    /// </summary>
    static string Tidy(string? text) => (text ?? "").ReplaceLineEndings(" ").Trim();

    /// <summary>
    /// Expects text from Tidy, so outer spaces do not count towards the length.
    /// </summary>
    static int Check(string text) =>
        text.Length is 0 or > FriendRule.GuestBookLimit ? INVALID_LENGTH_GUEST_BOOKS_MESSAGE
        : BadWordFilter.ContainsBadWordInChat(text) ? BANNED_WORDS_GUEST_BOOKS_MESSAGE
        : SUCCESS;

    /// <summary>Pages are cut by time, so no two entries may share one.</summary>
    void PutFirst(TGuestBook entry, double at)
    {
        // Takes a changed entry out of its old place, or it would be listed twice; for a new one
        // this does nothing.
        Entries.Remove(entry);
        // At least one millisecond after the front entry, even if the given time is earlier: with
        // the front at 5000, a time of 4990 becomes 5001, while 5200 stays.
        entry.update_at = Math.Max(Calendar.ToMilliseconds(at), (Entries.FirstOrDefault()?.update_at ?? 0) + 1);
        Entries.Insert(0, entry);
    }
}

/// <summary>
/// Reported on the writer's side; Owner is the one whose book was signed.
/// </summary>
sealed record SignedGuestBook(Character Owner, long EntryID) : ProgressEvent;
