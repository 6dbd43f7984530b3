/*
 * Feeds the guest book with made-up entries and opens it as its owner, as a visitor, and as a bare
 * page without the profile window. Each route registers the fake answers in Prepare, before the
 * book sends its requests.
 */
using static Orvane.Popup_PlayerInfo;

namespace Orvane;

static class SampleGuestBook
{
    /// <summary>Two pages, with a like, a comment, the sample player's own entry and one whose writer is gone.</summary>
    public static void Answer()
    {
        long now = GameTime.Get().NowMilliseconds;
        var page = new GetGuestBook.Result();
        // The third entry keeps its write_player_id but has no write_player, which makes the cell
        // draw a ghost. Ages grow by seven hours, from 1 to 8 to 15, so the newest comes first.
        page.guest_books.AddRange(SamplePeople.Some(10).Select((writer, index) => new TGuestBook
        {
            guest_book_id = index + 1,
            write_player_id = writer.id,
            write_player = index == 2 ? null : writer,
            message = $"Bot_GuestBook_{index % 8}".L(),
            liked = index == 0,
            update_at = now - (index * 7 + 1) * TimeSpan.MillisecondsPerHour,
        }));
        page.guest_books[0].comments.Add(new() { message = "Bot_GuestBook_Comment".L(), created_at = now });
        // The same ten entries answer whatever cursor is asked, and ten is enough for the book to
        // offer an older page.
        FakeServer.Get().Answer((GetGuestBook _) => page);
        FakeServer.Get().Answer((GetGuestBookOneWord _) => new GetGuestBookOneWord.Result { one_word = "Bot_Greeting".L() });
    }
}

class Popup_PlayerInfo_GuestBookSample() : ProfileSample(MainTab.CONTENTS_INFO, Tab.GUESTBOOK)
{
    public override void Prepare()
    {
        base.Prepare();
        SampleGuestBook.Answer();
    }
}

sealed class Popup_PlayerInfo_GuestBook_VisitorSample : Popup_PlayerInfo_GuestBookSample
{
    /// <summary>
    /// An id other than the logged-in player's makes IsMine false, which brings up the input box
    /// and hides the owner's buttons.
    /// </summary>
    protected override long PlayerID => SamplePlayer.ID + 1;
}

sealed class GuestBookPageSample : Sample<Popup_Playerinfo_GuestBook>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        SampleGuestBook.Answer();
    }

    protected override void Fill(Popup_Playerinfo_GuestBook book)
    {
        book.Object.Box.Height = 560;
        book.Object.Box.Width = 320;
        book.Initialize(MyPlayer.Get()!.gs_tplayer, MyPlayer.Get()!.gs_tplayer!.clothes, hidesHat: false);
    }
}
