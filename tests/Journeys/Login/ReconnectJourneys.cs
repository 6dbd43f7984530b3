/*
 * Cuts or leaves the connection of a player who is already in the world, and checks where she ends
 * up and how often she logged in to get there. The constructor enters the world, so each test
 * begins with one login counted. Most tests then call Drop, which returns once the reconnecting
 * window is up, and wait for that window to go or for the title to come. The login count tells a
 * true return (2) from a mere change of channel or a player who gave up (1).
 */
namespace Orvane.Tests;

/// <summary>Leaving a server in the middle of the game, by accident or on purpose, and arriving again.</summary>
public class ReconnectJourneys : Journey
{
    /// <summary>
    /// Counts Login packets as the server receives them, so a refused login counts too. xUnit makes
    /// a new instance for each test, which starts the count at zero.
    /// </summary>
    int logins;

    public ReconnectJourneys()
    {
        // Subscribing comes before EnterWorld, otherwise the first login would be missed and the
        // expected totals would be one too high.
        Server.Received += record => logins += record is Login ? 1 : 0;
        EnterWorld();
    }

    [Fact]
    public void TwoDropsInARowEndInOneLogin()
    {
        Drop();
        Pass(2);
        // A second disconnection is reported while the first is still being mended. It must not
        // start a second attempt, and Escape must not end the one that runs.
        Shell.DispatchEvent(GameEventType.SOCKET_DISCONNECTED);
        Press(Key.Escape);

        WaitUntilGone("Reconnecting");

        WaitForWorld();
        // Five more seconds give a surplus login time to reach the server before the count is
        // read.
        Pass(5);
        Assert.Equal((2, "Ann"), (logins, Server.PlayersOnline.Single()));
    }

    [Fact]
    public void AHalfTypedLineOutlastsTheDropAndNoKeyGivesUp()
    {
        Press(Key.Enter);
        Type("hello wor");
        Drop();
        // The line is typed in two pieces, "hello wor" before the drop and "ld" during it, and
        // must be sent whole after the return.
        Type("ld");
        WaitUntilGone("Reconnecting");
        WaitForWorld();
        Press(Key.Enter);
        WaitFor("Ann : hello world");

        Drop();
        Pass(1);
        Press(Key.Tab, Key.Right, Key.Space, Key.Enter, Key.Escape);
        WaitUntilGone("Reconnecting");
        WaitForWorld();
        // One login from the constructor and one for each of the two drops.
        Assert.Equal(3, logins);
    }

    [Fact]
    public void AServerThatStaysSilentDuringTheReturnIsSaidToBe()
    {
        Drop();
        Server.Switches.IsSilent = true;
        WaitFor("The server does not answer", 25);
        Click("OK");
        WaitFor("Start");
    }

    [Fact]
    public void WhatHadArrivedIsNotHeardAtTheTitle()
    {
        Server.DropConnections();
        // The server has the second login at this moment, but its answers may still be on their
        // way when the game goes back to the title. They must not create a player there.
        WaitUntil(() => logins == 2, 20);

        MyGameManager.ResetToLogin();

        WaitFor("Start");
        Assert.Null(MyPlayer.Get());
    }

    [Fact]
    public void NobodyConnectsOnceThePlayerHasLeft()
    {
        Drop();
        // Begins a connection that the reset right after it has to call off.
        Shell.ConnectNow(null);

        MyGameManager.ResetToLogin();

        WaitFor("Start");
        Assert.False(WorldClient.Get().Connected);
    }

    [Fact]
    public void ARefusedReturnSaysWhyAndEndsAtTheStart()
    {
        Server.Switches.BanNotice = "Banned until Friday.";
        Drop();

        WaitFor("Banned until Friday.");
        Click("OK");

        WaitFor("Start");
        // The refused login did reach the server, hence 2, but no player came of it.
        Assert.Equal((2, null), (logins, MyPlayer.Get()));
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(305, false)]
    public void AMissingNetworkIsWaitedForButNotForEver(int seconds, bool returns)
    {
        Drop();
        // The network seems away until this moment. After 60 seconds the return still succeeds; at
        // 305 the game must have given up already, so the window closes with the message of loss
        // and the count stays at 1.
        double backAt = Time.Unscaled + seconds;
        Shell.GetPopup<Popup_Reconnecting>()!.IsReachable = () => Time.Unscaled > backAt;

        WaitUntilGone("Reconnecting", seconds + 2);
        Pass(2);

        Assert.Equal((returns, !returns), (logins == 2, Sees("The connection to the server was lost.")));
    }

    [Fact]
    public void ThePlayerMayGiveUp()
    {
        Drop();

        Click("Back to the title");

        WaitFor("Start");
        // Leaves time for an attempt that was not called off to show itself in the count.
        Pass(5);
        Assert.Equal(1, logins);
    }

    [Fact]
    public void AnotherChannelOfTheSameServerIsJoinedWithoutALogin()
    {
        Shell.ShowPopup<Popup_Channels>();
        WaitFor("1-1");
        var rows = Stage.FindAll<ChannelCell>().Where(cell => cell.IsActive).Select(cell => cell.Rect.World.Center);
        // The rows are clicked by position. Whether the right one was hit shows in the channel
        // number, which has to rise above 1.
        Click(rows.MinBy(row => row.Y));

        Click("Move");

        WaitUntil(() => LoginState.RoomChannelID > 1);
        WaitForWorld();
        Assert.Equal((1, false), (logins, Sees("Channels")));
    }

    [Fact]
    public void TheReturnLeadsToTheSameChannel()
    {
        // Moves her to the last channel of her land, number 2, before the drop, so that a return
        // to channel 1 would be noticed.
        MyPlayer.Get()!.JoinRoomByRoomID(Server.With("Ann", ann => ann.Server.World.ChannelsOf(ann.Field.Land).Last().ID), Town, null);
        WaitUntil(static () => LoginState.RoomChannelID == 2);
        WaitForWorld();

        Drop();
        WaitUntilGone("Reconnecting");
        WaitForWorld();
        Assert.Equal(2, LoginState.RoomChannelID);
    }

    [Fact]
    public void AChannelOfAnotherServerIsReachedByLoggingInThere()
    {
        var list = Shell.ShowPopup<Popup_Channels>();
        // The real list has to arrive before it is replaced, or it could overwrite the made-up one
        // below.
        WaitFor("1-1");
        // The practice server is the only one, so the player is made to seem elsewhere.
        list.Show(new()
        {
            myChannel = new() { serverChannelID = 2, roomChannelID = 1 },
            channels = { new TRoomStub { name = "Far away", serverChannelID = 1, roomChannelID = 2 } },
        });
        Click("Far away");

        Click("Move");

        WaitUntil(() => LoginState.RoomChannelID == 2);
        WaitForWorld();
        // The row belongs to server channel 1 while she seems to be on 2, so the move costs a
        // second login. Single also proves that her first connection left no player behind.
        Assert.Equal((2, "Ann"), (logins, Server.PlayersOnline.Single()));
    }

    [Fact]
    public void AChannelListThatCannotBeFetchedSaysSoAndCloses()
    {
        Server.Switches.Lobby = LobbyState.Broken;

        Shell.ShowPopup<Popup_Channels>();

        WaitFor("The list of channels could not be fetched.");
        Assert.Null(Shell.GetPopup<Popup_Channels>());
    }

    [Fact]
    public void TheNextTargetIsFoundAfterTheReturnToo()
    {
        Drop();
        WaitUntilGone("Reconnecting");
        WaitForWorld();

        Press(Key.Tab);

        WaitUntil(() => MyPlayerUnitManager.GetSelectTarget() != null);
    }

    [Fact]
    public void TheOpenBagShowsWhatTheReturnBrings()
    {
        Press(Key.B);
        Pass(0.5);
        Click("Supplies");
        // The counts change on the server alone and nothing is pushed, so the open bag can learn
        // of 77 only through the return.
        Server.With("Ann", static player => player.Character.Bag(ItemIDs.GAME_BAG)!.items.ForEach(static item => item.count = 77));

        Drop();

        // Two potions, each in the bag and on its button.
        WaitUntil(() => Texts.Count(static text => text == "77") == 4);
    }

    [Fact]
    public void OpenWindowsShowWhatTheReturnBrings()
    {
        Shell.ShowPopup<Popup_Skills>();
        // As with the bag, only the server knows of the 777 points until she has logged in again.
        Server.With("Ann", static player => player.Character.Record.@private!.skill_point = 777);

        Drop();

        WaitFor("777");
    }

    void Drop()
    {
        // The game closes its own end and raises the event of a lost connection, which brings up
        // the window. Waiting for it means that callers can act on the window at once.
        WorldClient.Get().Close(forceClose: false, isDispatchEvent: true);
        WaitFor("Reconnecting");
    }
}
