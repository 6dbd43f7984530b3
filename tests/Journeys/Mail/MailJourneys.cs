/*
 * Sends, takes, reads and destroys mail through the mailbox window, and checks the result on
 * screen, in Ann's bag and in her gold. Tests either write letters in the form with Write or place
 * them straight into her mailbox on the server with Send. Several hold a letter or a half-written
 * form while something else happens, to prove that it is neither lost nor deleted by mistake.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>
/// Saving lets the gift test restart and find the same player. The bots provide a sender for Send
/// and someone who answers a letter.
/// </summary>
public sealed class MailJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    [Fact]
    public void TheWelcomeGiftIsTakenOnce()
    {
        EnterWorld("Ann");
        Assert.True(Me.HasNewMail());
        OpenMailbox();
        WaitFor("Welcome, Ann!");
        Click("Take");
        WaitFor("Got Homeward Scroll");
        WaitFor("Letters from other players arrive here");
        Assert.False(Me.HasNewMail());

        Restart();
        OpenMailbox();
        WaitFor("Letters from other players arrive here");
        // Three scrolls after the restart mean that the gift was kept, and not handed out a second
        // time.
        Assert.Equal(3, Me.GetBagItemByDataID(ItemIDs.GAME_BAG, 32011, withSealed: true)!.count);
    }

    [Fact]
    public void EachTabHasItsMailAndWarnsBeforeWhatCannotBeUndone()
    {
        EnterWorld("Ann");
        Command("//mail");
        OpenMailbox();
        Click("Purchases (2)");
        SavePicture("purchases");
        // Taking purchases asks first, because they cannot be refunded afterwards; the second
        // "Take" is the answer to that.
        Click("Take all");
        WaitFor("cannot be refunded");
        Click("Take");
        WaitFor("Heartroot Elixir ×2");
        WaitFor("Speckled Egg ×10");
        Click("OK");
        WaitFor("waits here until you take it");

        Click("Notices (3)");
        WaitFor("answered in the help centre");
        Me.ReadAllKivoReplyToInquiry();
        // Reading the replies settles one of the three notices and leaves the other two counted.
        WaitFor("Notices (2)");
    }

    [Fact]
    public void ALetterCostsPostageIsShownAsTypedAndABotAnswersIt()
    {
        EnterWorld("Ann");
        // Read before the first letter, so that the end can be compared with it. Three letters are
        // sent, but the one to Nobody is turned down and costs nothing, which leaves two postages.
        long gold = Gold;
        WaitFor("Alert_Check_Unread_Mails".L());
        // The notice of unread mail has to be gone before the mailbox is worked with.
        WaitUntilGone("Alert_Check_Unread_Mails".L());
        OpenMailbox();
        Write("Nobody", "Mail_Gift");
        WaitFor("No player has that name");
        Click("OK");
        Click("Clear");
        Press(Key.Escape);

        Write("Ann", "Mail_Gift");
        WaitFor("on its way");
        Click("OK");
        // Her own letter and the welcome gift make two. Taking all removes the gift, so that one
        // letter remains.
        Click("Inbox (2)");
        Click("Take all");
        WaitFor("Inbox (1)");
        // "Mail_Gift" looks like the key of one of the game's texts. A player's words must appear
        // as they were typed and not be looked up.
        Click("Hello · Mail_Gift");
        WaitFor("Hello\nMail_Gift");
        Pass(0.3);
        SavePicture("letter");
        Click("Delete");
        WaitFor("Letters from other players arrive here");

        Write("Tobin", "How are you?");
        Click("OK");
        Click("Inbox");
        WaitFor("Thank you for your letter, Ann", 10);
        Assert.Equal(gold - 2 * MailRule.Postage, Gold);
    }

    [Fact]
    public void ALetterThatABattleInterruptsIsThereAgain()
    {
        EnterWorld("Ann");
        OpenMailbox();
        Click("Write");
        Type("Tobin");
        Click("Your letter");
        Type("How are you?");
        // Being sent to a field closes the window in the middle of writing. The draft has to come
        // back when the form is opened again, complete enough to be sent without retyping.
        Push(new JoinRoom { room = new TRoom { mapID = Meadow, mode = Room.Mode.QUEST_FIELD } });
        WaitUntilGone("How are you?");
        Pass(2);
        OpenMailbox();
        Click("Write");
        WaitFor("How are you?");
        Click("Send");
        WaitFor("on its way");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALetterThatComesMeanwhileIsNotDestroyedInPlaceOfAnother(bool byKeyboard)
    {
        EnterWorld("Ann");
        // Clears the welcome gift away, so that the first letter is the one whose button is found.
        Server.With("Ann", static ann => ann.State<Mailbox>().Mails.Clear());
        Send("First letter");
        OpenMailbox();
        var delete = WaitFor("Delete");
        if (byKeyboard)
        {
            // The focus stays on the first letter's button while the second arrives and is shown.
            // Enter must still delete the first.
            Focus.Current.Give(delete.Object.GetInParents<Button>(), visibly: true);
            Send("Second letter");
            WaitFor("Second letter");
            Press(Key.Enter);
        }
        else
        {
            // The second letter is sent from within the click, so the list changes while the
            // pointer is at work.
            Click(delete.At, () => Send("Second letter"));
        }
        WaitUntilGone("First letter");
        WaitFor("Second letter");
    }

    [Fact]
    public void ALetterThatComesUnderAPointerThatTakesGiftsIsNotDestroyedUnread()
    {
        EnterWorld("Ann");
        Server.With("Ann", static ann => ann.State<Mailbox>().Mails.Clear());
        // Half the permitted length in dots makes a letter too long to be seen whole in the list.
        Send($"Much to tell{new string('.', MailRule.TextLimit / 2)}");
        Server.With("Ann", static ann => Mailbox.Send(ann.Character, MailType.EVENT_REWARD, "Mail_Festival", [new(ItemIDs.GOLD, 5)]));
        OpenMailbox();
        var take = WaitFor("Take").At;
        Click(take);
        Pass(0.2);
        // The gift has gone and the long letter may have moved under the pointer, so the second
        // click at the same place must ask before deleting.
        Click(take);
        WaitFor("Delete it?");
        Click("Cancel");

        // Once the letter has been opened it counts as read, and "Delete" then works without the
        // question.
        Click("Much to tell");
        Press(Key.Escape);
        OpenMailbox();
        Click("Delete");
        WaitUntilGone("Much to tell");
    }

    void Send(string text)
    {
        // Goes straight into the mailbox on the server, past the form and its postage, with the
        // first bot as sender.
        Server.With("Ann", ann => Mailbox.Send(ann.Character, MailType.NORMAL, text, [], ann.Server.Bots[0].Character));
        Push();
    }

    void OpenMailbox()
    {
        Press(Key.X);
        Pass(0.5);
        Click("Mail");
        Pass(0.5);
    }

    void Write(string receiver, string text)
    {
        Click("Write");
        // No field is clicked first, so this needs the form to open with the receiver's field in
        // focus. The method ends with the click on "Send"; callers wait for the outcome
        // themselves.
        Type(receiver);
        Click("Title");
        Type("Hello");
        Click("Your letter");
        Type(text);
        SavePicture("form");
        Click("Send");
    }
}
