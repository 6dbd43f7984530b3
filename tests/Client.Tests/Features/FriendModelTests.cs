/*
 * Tests the friend manager and the popups built on it: the stored list of recent players, the
 * friend and request lists, sending to all, the player menu and the player picker. A test logs in
 * a sample player, sets the server's answers and then works the popup by clicks or posted input.
 * Several of them change an answer between two steps, to see whether the screen keeps or replaces
 * what it already had. The player and the login result are shared objects, so a change to them is
 * seen by the open windows.
 */
namespace Orvane.Tests;

public sealed class FriendModelTests : ScreenTest
{
    /// <summary>
    /// The preference that holds the recent players; writing to it before a login imitates a
    /// damaged store.
    /// </summary>
    const string RecentKey = "RecentPlayers_1";

    [Fact]
    public void TheLastTwentyMetAreKeptInTheirOrderForTheNextLogin()
    {
        var friends = SamplePlayer.LogIn().friend;
        // People 0 to 20 are met, then number 5 again, then the player himself. The limit of
        // twenty drops number 0, the second meeting neither adds 5 again nor moves it, and the
        // player's own entry is ignored, which leaves 1 to 20.
        foreach (var player in SamplePeople.Some(21).Append(SamplePeople.One(5)).Append(MyPlayer.Get()!.gs_tplayer))
            friends.AddRecentPlayer(player);

        // A second manager has nothing in memory, so its list has to come from the store.
        var reloaded = new PlayerFriendManager(MyPlayer.Get()!).GetRecentPlayers();

        Assert.Equal(SamplePeople.Some(20, first: 1).Select(NameOf), reloaded.Select(NameOf));
    }

    [Theory]
    [InlineData("not base 64")]
    [InlineData("AAECAw==")]
    [InlineData("eJz7//8/AAX9Av4=")]
    public void AnUnreadableListOfRecentPlayersIsEmpty(string stored)
    {
        // Has to be stored before the login whose friend manager is asked for the list.
        Preferences.Current.Set(RecentKey, stored);

        Assert.Empty(SamplePlayer.LogIn().friend.GetRecentPlayers());
    }

    [Fact]
    public void ARefusedListLeavesTheFriendsThatAreKnown()
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((GetFriends _) => SamplePeople.Friends(8));
        Popup_Friends.Show();
        WaitFor("Friends: 8");

        // The refusal carries no friends, so taking it over as a list would show none instead of
        // 8.
        FakeServer.Answer((GetFriends _) => new GetFriendsResult { status = StatusCode.FAILED });
        FakeServer.Answer((GetRequestFriends _) => new GetRequestFriends.Result());
        Click("Requests");
        WaitFor("Nobody is waiting for your answer");
        Click("Friends");

        WaitFor("Friends: 8");
    }

    [Fact]
    public void TheRequestsAreShownAlsoWhenTheServerIsSilent()
    {
        SamplePlayer.LogIn();
        // Only the friend list gets an answer here; the question for the requests stays open until
        // the client gives up.
        FakeServer.Answer((GetFriends _) => SamplePeople.Friends(8));
        Popup_Friends.Show();
        Click("Requests");

        // The message can only come after the client's own time limit, so the wait has to be
        // longer than that.
        WaitFor("The server does not answer", Client.ReplySeconds + 1);
        WaitFor("Nobody is waiting for your answer");
    }

    [Fact]
    public void SendingToAllTakesTheFirstOfTheShownOrderThatTheDayAllows()
    {
        SamplePlayer.LogIn();
        var list = SamplePeople.Friends(8);
        list.remainingCount = 3;
        FakeServer.Answer((GetFriends _) => list);
        var window = Popup_Friends.Show();
        WaitFor("Friends: 8");
        // Sorting twice turns the order round, so the shown order differs from the one the server
        // sent.
        window.Sort_Level();
        window.Sort_Level();

        Click("Send all");
        Click("Send");
        Pass(0.1);

        // The day allows three gifts, and they go to the top three of the sorted list, all in a
        // single request.
        Assert.Equal([100, 106, 107], FakeServer.Received<SendFriendship>().Single().targetIDs);
    }

    [Fact]
    public void ThePlayerMenuStaysInsideEveryEdge()
    {
        SamplePlayer.LogIn();
        var window = Shell.scene!.GetPopupParent().Rect.World;
        // The four corners are the worst places to open a menu. Both rectangles are upright, so
        // checking the menu's lowest and highest corner covers all of it.
        foreach (var corner in new[] { window.Min, window.Max, new(window.X, window.Top), new(window.Right, window.Y) })
        {
            var menu = Popup_PlayerMenu.Show();
            menu.Initialize(SamplePeople.One(0), corner);
            Pass(0.2);
            Assert.True(window.Contains(menu.Rect.World.Min) && window.Contains(menu.Rect.World.Max));
        }
    }

    [Fact]
    public void AClickThatEndsTheTypingChoosesWhomItWasMadeOn()
    {
        SamplePlayer.LogIn();
        FakeServer.Answer((GetFriends _) => SamplePeople.Friends(8));
        FakeServer.Answer((SearchPlayer _) => new SearchPlayerResult { players = { SamplePeople.One(12) } });
        TPlayer? chosen = null;
        var picker = Shell.ShowPopup<Popup_SelectPlayer>();
        picker.Initialize(player => chosen = player);
        Pass(0.2);
        Click(picker.Object.GetInChildren<InputField>()!.Rect.World.Center);
        Type("Cor");

        var first = picker.Object.GetAllInChildren<PlayerRow>().First(row => row.IsActive).Object.Find("Select")!;
        // Press and release are posted apart, because the press already takes the focus from the
        // field. If that started the search for "Cor", the rows could change before the release
        // and the click would be lost or hit somebody else.
        Stage.Input.Post(InputEvent.Down(first.Rect.World.Center));
        Pass(0.1);
        Stage.Input.Post(InputEvent.Up(first.Rect.World.Center));
        Pass(0.1);

        Assert.Equal(MyPlayer.Get()!.friend.GetFriends()[0], chosen);
        Assert.Empty(FakeServer.Received<SearchPlayer>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAnswerGoesToWhomItWasMeantForThoughOthersAskMeanwhile(bool byKeyboard)
    {
        var login = SamplePlayer.LogIn().gs_loginResult;
        FakeServer.Answer((GetFriends _) => SamplePeople.Friends(8));
        FakeServer.Answer((GetRequestFriends _) => new GetRequestFriends.Result { sentRequestToMe = { SamplePeople.One(3) } });
        Popup_Friends.Show();
        Click("Requests");
        var accept = WaitFor("Accept");
        // From now on person 4 stands above person 3, so a reload puts another player's button
        // where the finger or the focus is.
        FakeServer.Answer((GetRequestFriends _) => new GetRequestFriends.Result
        {
            sentRequestToMe = { SamplePeople.One(4), SamplePeople.One(3) },
        });

        if (byKeyboard)
        {
            Focus.Current.Give(accept.Object.GetInParents<Button>(), visibly: true);
            Ask();
            Press(Key.Enter);
        }
        else
        {
            // Ask is handed to the click so that the reload falls within it, as Enter follows the
            // reload in the other branch.
            Click(accept.At, Ask);
        }
        Pass(0.1);

        Assert.Equal(SamplePeople.One(3).id, Assert.Single(FakeServer.Received<ReplyRequestFriend>()).playerID);

        // Imitates the news of another request: the badge is set and announced, and the short
        // pause lets the new list arrive.
        void Ask()
        {
            login.badgeFriends = true;
            Shell.DispatchEvent(GameEventType.MY_BADGE_UPDATED);
            Pass(0.1);
        }
    }

    /// <summary>
    /// Reloaded players are different objects, so they are compared by name.
    /// </summary>
    static string NameOf(TPlayer player) => player.@public!.name;
}
