/*
 * Plays Ann's dealings with other players: friend requests, guest books, the list of people nearby
 * and the menu on a person. Each test calls Arrive first and then works through the windows with
 * the helpers of SocialJourney, against bots or against a ScriptedClient that sends its packets
 * directly. Results are checked on the screen, in the client's own friend list under Me.friend,
 * and in the packets gathered in Received. Several tests restart or lose the connection midway to
 * prove that the state is loaded again and not just remembered.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class FriendJourneys : SocialJourney
{
    [Fact]
    public void ABotBecomesAFriendReturnsAPointAndIsStillThereAfterARestart()
    {
        Arrive();
        // Kept as the base for the later check: the bot answers the point sent to it with one of
        // its own, so the total must rise by one.
        long points = Me.GetCurrency(Currency.FRIENDSHIP);
        Befriend("Hamish");
        WaitFor("Hamish is your friend now");
        WaitUntil(() => Me.friend.IsFriend(IdOf("Hamish")));
        CloseAll();

        Press(Key.X);
        Choose("Mail");
        Choose("Write");
        Choose("Popup_Mailbox_Friends".L());
        Choose("Choose");
        // No field is clicked first, so choosing the receiver must leave the title ready for
        // typing.
        Type("To Hamish");
        WaitFor("To Hamish");
        Assert.False(Sees("Title"));
        Press(Key.Escape);
        CloseAll();

        OpenFriends();
        WaitFor("Brackmoor");
        // Opening the list counts as having seen the new friend, so the mark must be gone.
        Assert.False(Me.HasNewFriend());
        Choose("Send all");
        Choose("Send");
        WaitFor("Friendship points sent: 1");
        WaitUntil(() => Me.GetCurrency(Currency.FRIENDSHIP) == points + 1);

        Restart();
        OpenFriends();
        // One of the 50 sends was used before the restart and must still be counted.
        WaitFor("49/50");
        Choose("Lv.30");
        Choose("Guest book");
        WaitFor("Wipe your boots");
        Choose("Go to");
        WaitUntil(() => Room.troom.mapID == Village && Scene.GetUnitByPlayerID(IdOf("Hamish")) != null);
    }

    [Fact]
    public void AFriendIsStillKnownWhenTheConnectionComesBack()
    {
        Arrive();
        Befriend("Hamish");
        WaitFor("Hamish is your friend now");
        CloseAll();
        OpenFriends();
        WaitUntil(() => Me.friend.IsFriend(IdOf("Hamish")));
        // An open request would also forbid asking again. With none left, the check after the loss
        // can only pass through the friendship itself.
        Assert.Empty(Me.friend.GetRequestsFromMe());

        LoseConnection();

        WaitUntil(() => !Me.friend.CanRequestFriend(IdOf("Hamish")));
    }

    [Fact]
    public void WhoHasAskedCannotBeAskedBackNeitherAtOnceNorAfterTheNextLogin()
    {
        // CanRequestFriend must turn false for a request that came in, not just for one that Ann
        // has made.
        Arrive();
        ScriptedClient.Enter(Server, "Bram").Send(new RequestFriend { name = "Ann" });
        long bram = IdOf("Bram");
        WaitUntil(() => !Me.friend.CanRequestFriend(bram));

        Restart();
        WaitUntil(() => !Me.friend.CanRequestFriend(bram));
    }

    [Fact]
    public void AnotherClientsRequestIsWithdrawnMadeAgainAndAnsweredAndTheFriendIsSeenToLeave()
    {
        Arrive();
        var bram = ScriptedClient.Enter(Server, "Bram");
        bram.Send(new RequestFriend { name = "Ann" });
        WaitFor("Bram would like to be your friend");
        OpenFriends();
        Choose("Requests");
        WaitFor("Accept");
        // The withdrawal names the player who was asked, which is Ann, and arrives while her
        // request page is open.
        bram.Send(new CancelRequestFriend { playerID = Me.gs_id });
        WaitFor("Nobody is waiting for your answer");
        Assert.False(Me.HasNewFriend());
        bram.Send(new RequestFriend { name = "Ann" });
        // The page is not reopened, so the second request has to appear on it by itself.
        Choose("Accept");
        WaitFor("Nobody is waiting for your answer");
        Assert.False(Me.HasNewFriend());
        // Asks from Bram's side, to show that the friendship holds for both.
        Assert.Equal("Ann", bram.Request<GetFriendsResult>(new GetFriends()).friends.Single().@public!.name);

        // Ends Bram's connection, so the reopened list must say when he was last seen.
        bram.Dispose();
        CloseAll();
        OpenFriends();
        WaitFor("Last seen");

        CloseAll();
        Press(Key.X);
        Choose("Mail");
        Choose("Write");
        Choose("Friends");
        Choose("Choose");
        Assert.Equal("Bram", Shell.GetPopup<Popup_Mailbox>()!.Object.Get<InputField>("inputReceiver")!.Text);
    }

    [Fact]
    public void RemovingAllGoesOnAfterTheWindowHasClosed()
    {
        Arrive();
        Command("//veteran");
        Pass(5);
        OpenFriends();
        WaitFor("Friends: 5");
        SavePicture("friends");
        Choose("Remove");
        Choose("Remove all");
        // Click and not Choose, because Choose lets 0.4 seconds pass afterwards and the removal
        // might end before the window is hidden.
        Click("Remove all");
        Shell.GetPopup<Popup_Friends>()!.Hide();

        WaitFor("Your friends have been removed");
        Assert.Empty(Me.friend.GetFriends());
        // The closed window must not leave the loading sign behind.
        Assert.False(Shell.isLoading);
    }

    [Fact]
    public void AVisitorWritesRewritesAndIsAnswered()
    {
        Arrive();
        OpenGuestBookOf("Yara");
        Choose("Leave a few words");
        Submit("Fine weather");
        WaitFor("Just now");
        Choose("Leave a few words");
        Submit("Rain after all");
        // A visitor has one entry, so writing again asks whether to replace the first.
        Choose("Change");
        Assert.False(Sees("Fine weather"));

        Restart();
        OpenGuestBookOf("Yara");
        WaitFor("Rain after all");
        ClickPart<Popup_PlayerInfo>("btDeleteMessage");
        Choose("Delete");
        WaitUntilGone("Rain after all");
    }

    [Fact]
    public void TheOwnerRepliesTurnsThePageAndIsTakenBackFromOneThatWasEmptied()
    {
        Arrive();
        Command("//veteran");
        Pass(5);
        // Hiding the hat changes the face, so the next comparison fails if the guest book draws
        // Ann without regard to that setting.
        WorldClient.Get().SendPacket(new ChangeHideHat { hide_hat = true });
        WaitUntil(() => Ann.gs_tunit!.hideHat);
        OpenGuestBookOf("Ann");
        Assert.Equal(FaceIn(Scene_Game.FindPanel<Panel_Player>()!), FaceIn(Shell.GetPopup<Popup_PlayerInfo>()!));
        ClickPart<Popup_PlayerInfo>("btAddComment");
        Submit("You will be");
        WaitUntil(() => Shell.GetPopup<Popup_InputField>() == null && Sees("You will be"));
        SavePicture("guest-book");

        var list = WaitFor("One day I will be").At;
        // Older entries come as the list is turned. Four turns with 1.5 seconds each are the
        // limit, after which WaitFor reports the failure.
        for (int turn = 0; turn < 4 && !Sees("Long gone"); turn++)
        {
            Wheel(list, -20);
            Pass(1.5);
        }
        WaitFor("Long gone");
        ClickPart<Popup_PlayerInfo>("btDeleteMessage");
        Choose("Delete");
        // Deleting the last entry of the later page must lead back to the first, where the reply
        // stands.
        WaitFor("You will be");
    }

    [Fact]
    public void SomebodyNearbyIsListedAndTheirMenuReportsAndBlocks()
    {
        Arrive();
        Server.Command("Isolde", "//level 47");
        Press(Key.N);
        Choose("Magician");
        WaitFor("Isolde");
        WaitFor("Lv.47");
        SavePicture("nearby");
        Choose("Add friend");
        WaitFor("is on its way");
        CloseAll();

        Popup_PlayerMenu.ShowForChat(IdOf("Corwin"), "Corwin", 0);
        Choose("Report chat");
        Choose("Spam");
        ClickPart<Popup_ReportChat>("btOK");
        WaitFor("has been reported");
        // "Spam" has to be sent as type 1, and Single also proves that one report went out.
        Assert.Equal(1, Received.OfType<ReportChat>().Single().type);

        Popup_PlayerMenu.ShowForChat(IdOf("Corwin"), "Corwin", 0);
        Choose("Block chat");
        WaitUntil(() => ChatBlocking.IsBlocked(IdOf("Corwin")));
    }

    [Fact]
    public void QuickTapsOnAPersonAskThemForNothing()
    {
        Arrive();
        TurnWindow();
        Press(Key.N);
        Pass(1);
        // The rows are measured once and the places used again after each reopening, so that the
        // taps can begin before the list has settled.
        var rows = Stage.FindAll<Popup_NearPlayers_Cell>().Where(static row => row.IsActive)
            .Select(static row => row.Object.GetInChildren<Button>()!.Rect.World).ToList();
        CloseAll();
        // Each row is tapped in the middle and near its right side. A row 400 wide is hit at 200
        // and at 340 from its left edge.
        foreach (var (row, across) in rows.SelectMany(static row => new[] { (row, 0.5f), (row, 0.85f) }))
        {
            Press(Key.N);
            Pass(1);
            for (int taps = 0; taps < 3; taps++)
            {
                Click(row.Min + row.Size * new Vector2(across, 0.8f));
                Pass(0.15);
            }
            Assert.DoesNotContain(Received, static sent => sent is RequestFriend or FollowFriend or InviteParty or LikePlayer);
            CloseAll();
        }

        // Without room beside the pointer, their menu comes up under it.
        var corner = new Vector2(Window.Size.X - 40, 300);
        Click(corner);
        Popup_PlayerMenu.ShowForChat(IdOf("Corwin"), "Corwin", 0);
        Pass(0.15);
        Click(corner);
        Assert.NotNull(Shell.GetPopup<Popup_PlayerMenu>());
        // The same click is ignored 0.15 seconds after the menu opens and obeyed a second later.
        Pass(1);
        Click(corner);
        Assert.Null(Shell.GetPopup<Popup_PlayerMenu>());
    }

    /// <summary>
    /// Takes the pixels of the first active portrait, so two screens can be compared by what they
    /// draw.
    /// </summary>
    static uint[] FaceIn(Component screen) =>
        screen.Object.GetAllInChildren<PlayerBust>().First(static bust => bust.IsActive).Texture!.Pixels;

    void OpenGuestBookOf(string name)
    {
        Popup_PlayerInfo.Show(IdOf(name));
        Choose("Guest book");
    }
}
