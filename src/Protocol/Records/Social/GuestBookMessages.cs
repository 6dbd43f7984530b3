/*
 * Defines the protobuf-net messages for reading and changing a player's guest book: its entries,
 * the comments under them, the likes and the greeting. A reader pages through entries with
 * GetGuestBook, then passes an entry's guest_book_id and write_player_id back in the requests that
 * edit, delete, comment on or like it. The answers carry a status as field 1. Most scalar fields
 * are marked IsRequired, which makes protobuf-net write them even when they are 0 or false. It
 * does not make reading fail when one is missing.
 */
namespace Orvane.Wire;

/// <summary>An entry in a guest book.</summary>
[ProtoContract]
public sealed class TGuestBook : Extensible
{
    /// <summary>
    /// This ID and write_player_id are the handles that later requests send back, together with the
    /// ID of the book's owner, which the entry itself does not hold.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long write_player_id { get; set; }
    /// <summary>
    /// The writer's profile is optional while the ID above it is written regardless, so code that
    /// needs to know the writer should use the ID and expect null here.
    /// </summary>
    [ProtoMember(3)] public TPlayer? write_player { get; set; }
    [ProtoMember(4, IsRequired = true)] public bool liked { get; set; }
    [ProtoMember(5)] public string? message { get; set; }
    /// <summary>
    /// Milliseconds need a long: 1,700,000,000,000 is far above the int limit of 2,147,483,647.
    /// Mails and marriages count in seconds, so times from those messages must be multiplied by
    /// 1000 before they are compared with this one.
    /// </summary>
    [ProtoMember(6, IsRequired = true)] public long update_at { get; set; } // Unix milliseconds
    [ProtoMember(7, IsRequired = true)] public long created_at { get; set; }
    [ProtoMember(8)] public List<TGuestBookComment> comments { get; } = [];
}

/// <summary>What the owner wrote under an entry.</summary>
[ProtoContract]
public sealed class TGuestBookComment : Extensible
{
    [ProtoMember(1)] public string? message { get; set; }
    [ProtoMember(2, IsRequired = true)] public long created_at { get; set; } // Unix milliseconds
}

/// <summary>Asks for a page of a guest book.</summary>
[ProtoContract]
public sealed class GetGuestBook : Extensible, IRequest<GetGuestBook.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    /// <summary>
    /// The page is placed by a time, not by an index, and carries the same name as
    /// TGuestBook.update_at. The answer has no field for the next position, so a caller that wants
    /// another page has to work it out from the entries it received.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long update_at { get; set; }
    [ProtoMember(3, IsRequired = true)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2)] public List<TGuestBook> guest_books { get; } = [];
    }
}

/// <summary>Writes in another player's guest book.</summary>
[ProtoContract]
public sealed class AddGuestBookMessage : Extensible, IRequest<AddGuestBookMessage.Result>
{
    /// <summary>
    /// Names the owner of the book. The writer is not part of this message, unlike in the requests
    /// that change an existing entry, so the receiver has to know the sender from elsewhere.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2)] public string? message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Writes a new entry in place of the player's earlier one.</summary>
[ProtoContract]
public sealed class GuestBookReWrite : Extensible, IRequest<GuestBookReWrite.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    /// <summary>
    /// There is no guest_book_id here: owner and writer together point to the earlier entry.
    /// ModifyGuestBookMessage also names the entry, so the two are not interchangeable.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long write_player_id { get; set; }
    [ProtoMember(3)] public string? guest_book_message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Edits an entry.</summary>
[ProtoContract]
public sealed class ModifyGuestBookMessage : Extensible, IRequest<ModifyGuestBookMessage.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long write_player_id { get; set; }
    /// <summary>
    /// Null is not written and reads back as null, so a receiver must be ready for an edit without
    /// text.
    /// </summary>
    [ProtoMember(4)] public string? guest_book_message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Removes an entry.</summary>
[ProtoContract]
public sealed class DeleteGuestBookMessage : Extensible, IRequest<DeleteGuestBookMessage.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long write_player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Writes or replaces the comment under an entry.</summary>
[ProtoContract]
public sealed class AddGuestBookComments : Extensible, IRequest<AddGuestBookComments.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long write_player_id { get; set; }
    /// <summary>
    /// The text alone is sent; the answer uses the same name for a whole TGuestBookComment, which
    /// adds the creation time.
    /// </summary>
    [ProtoMember(4)] public string? comments { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Stays null when the answer leaves it out, so check it before showing the comment.
        /// </summary>
        [ProtoMember(2)] public TGuestBookComment? comments { get; set; }
    }
}

/// <summary>Removes the comment under an entry.</summary>
[ProtoContract]
public sealed class DeleteGuestBookComments : Extensible, IRequest<DeleteGuestBookComments.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    /// <summary>
    /// Picks the entry, not a comment: TGuestBookComment has no ID, so a single comment in the list
    /// cannot be addressed.
    /// </summary>
    [ProtoMember(2, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long write_player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
    }
}

/// <summary>Likes an entry, or takes the like back.</summary>
[ProtoContract]
public sealed class MarkLikedGuestBook : Extensible, IRequest<MarkLikedGuestBook.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    [ProtoMember(2, IsRequired = true)] public long guest_book_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public long write_player_id { get; set; }
    /// <summary>
    /// States the wanted result instead of asking for a flip. It is required so that taking a like
    /// back is sent openly, as the bytes 20 00, and not as a missing field.
    /// </summary>
    [ProtoMember(4, IsRequired = true)] public bool liked { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// Not required, unlike the flag in the request: false is left out and restored by the
        /// reader as false.
        /// </summary>
        [ProtoMember(2)] public bool liked { get; set; }
    }
}

/// <summary>Asks for a guest book's greeting.</summary>
[ProtoContract]
public sealed class GetGuestBookOneWord : Extensible, IRequest<GetGuestBookOneWord.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        /// <summary>
        /// The declared default and the initial value must stay equal. protobuf-net skips a value
        /// that matches the default, and the reader then keeps whatever the property started with.
        /// </summary>
        [ProtoMember(2), DefaultValue("")] public string one_word { get; set; } = "";
    }
}

/// <summary>Sets the guest book's greeting.</summary>
[ProtoContract]
public sealed class UpdateGuestBookOneWord : Extensible, IRequest<UpdateGuestBookOneWord.Result>
{
    [ProtoMember(1, IsRequired = true)] public long target_player_id { get; set; }
    /// <summary>
    /// Has no initial value, so it is null when missing, whereas the greeting in the answer starts
    /// as a non-null string.
    /// </summary>
    [ProtoMember(2)] public string? one_word_message { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1, IsRequired = true)] public int status { get; set; }
        [ProtoMember(2), DefaultValue("")] public string one_word_message { get; set; } = "";
    }
}
