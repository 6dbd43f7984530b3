/*
 * Follows the player out of the world, by her own wish or because the connection fails. The
 * constructor enters as Ann, and xUnit makes a new instance for each case, so none inherits the
 * session of another. Leaving for good ends in the login scene, while a connection that is made
 * again ends in WaitForField with the same scene still standing.
 */
using static Orvane.Room.Mode;

namespace Orvane.Tests;

public class LeavingJourneys : FieldJourney
{
    public LeavingJourneys()
    {
        EnterWorld("Ann");
        Pass(4);
    }

    [Fact]
    public void EscapeAsksAndThenLogsOutAndTheWayBackIsOpen()
    {
        Press(Key.Escape);
        WaitFor("Leave the world");
        // The second Escape answers the question with no: it goes away and Ann stays online.
        Press(Key.Escape);
        WaitUntilGone("Leave the world");
        Assert.Equal(["Ann"], Server.PlayersOnline);

        Press(Key.Escape);
        Click("Leave");

        WaitUntil(() => Stage.Scenes.Name == Scene_Base.LoginScene);
        Assert.Empty(Server.PlayersOnline);
        Assert.Null(MyPlayerUnit.Get());

        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();
        WaitFor("Ardenvale");
        // Asks the server for the id of the new session, so a unit left from the first one would
        // not pass.
        Assert.Same(Ann, Scene.GetUnitByID(Server.UnitOf("Ann").id));
    }

    [Fact]
    public void EscapeClosesTheBagUnderAToastAndDoesNotLeaveBecauseOfOne()
    {
        Press(Key.B);
        Pass(0.5);
        Shell.ShowToast("An apple");
        WaitFor("An apple");

        Press(Key.Escape);
        WaitUntil(() => !Panel_Items_Bag_2.Get()!.IsActive, 1);
        Press(Key.Escape);
        // With the bag closed only the toast is up. Escape neither takes it down nor reaches past
        // it to the question about leaving.
        Assert.Equal((true, false), (Sees("An apple"), Sees("Leave the world")));
    }

    [Fact]
    public void EscapeClosesTheSmallMenusOfTheHudFirst()
    {
        // Turned before the table is built, because the points to click are read from where the
        // buttons stand at that moment.
        TurnWindow();
        Pass(1);
        (Vector2 Opener, string Choice)[] menus =
        [
            (Panel_Party.Get()!.toggle_quickJoin.Rect.World.Center, "Find a party"),
            (Scene.panelDpadButtons.potionHP.btnOpenPotion.Rect.World.Center, "Small Healing Potion"),
            (WaitFor("[more]").At, "[megaphone]"),
        ];
        foreach (var (opener, choice) in menus)
        {
            Click(opener);
            WaitFor(choice);
            Press(Key.Escape);
            // One Escape closes the menu and does no more. Only after the loop, with no menu open,
            // does it ask about leaving.
            Assert.False(Sees(choice) || Sees("Leave the world"));
        }
        Press(Key.Escape);
        WaitFor("Leave the world");
    }

    [Fact]
    public void NewsOfACastleEndWithTheSessionThatWantedThem()
    {
        // Asked for in the session that is then reset. If the wish outlived it, castle 1 would be
        // requested again after the next login and the list would not be exactly 1, 2.
        Shell.StartReserveUpdateCastle(1);
        MyGameManager.ResetToLogin();
        OpenCharacterList();
        PlayAs("Ann");
        WaitForWorld();

        Shell.StartReserveUpdateCastle(2);
        Push();

        Assert.Equal([1, 2], Received.OfType<ReserveUpdateCastle>().Select(order => order.castle_id));
    }

    [Fact]
    public void ASilentServerDoesNotKeepThePlayer()
    {
        Server.Switches.IsSilent = true;

        Press(Key.Escape);
        Click("Leave");

        // No answer to the logout will come, so the client must stop waiting by itself within
        // these 16 seconds.
        WaitUntil(() => Stage.Scenes.Name == Scene_Base.LoginScene, 16);
    }

    [Fact]
    public void AServerThatIsBackInTimePutsThePlayerWhereSheStood()
    {
        // A step away from where she entered, so that being put back at the entrance would be
        // noticed.
        var place = Ann.gs_position + new Vector2(64, 0);
        Server.Teleport("Ann", Town, place);
        Pass(0.2);
        var scene = Scene;
        int units = Scene.unitList.Count;

        Server.Stop();
        WaitFor("Reconnecting");
        Pass(2);
        SavePicture("away");
        Server.Start();
        WaitForField();
        Pass(1);

        Assert.Same(scene, Scene);
        // The id is asked of the server after its restart, not remembered from before it.
        Assert.Equal((place, units, Server.UnitOf("Ann").id), (Ann.gs_position, Scene.unitList.Count, Ann.gs_id));
        Assert.True(SeesOwnNamePlate && Ann.IsActive && Shell.CanTouchDPadMove());
        Assert.False(Sees("Reconnecting"));
    }

    [Fact]
    public void AConnectionLostDuringALoadIsMadeAgain()
    {
        Server.Teleport("Ann", Inn);
        // Leaves the load of the inn unfinished, so the connection breaks in the middle of it.
        Pass(0.1);

        Server.DropConnections();
        WaitForField();
        Pass(1);

        Assert.True(Sees("The Sleeping Boar") && Ann.IsActive && Shell.CanTouchDPadMove());
    }

    [Fact]
    public void AServerThatStaysAwayLeadsToTheLogin()
    {
        Server.Stop();

        // The limit is long because the client first tries for a while to reconnect.
        WaitFor("The connection to the server was lost.", 30);
        Click("OK");

        WaitUntil(() => Stage.Scenes.Name == Scene_Base.LoginScene);
        Assert.Null(MyPlayer.Get());
    }

    /// <summary>
    /// Each row has a mode, whether it holds the player, part of the question, and the record sent
    /// on leaving. An ordinary field holds nobody, so its test ends once no question has appeared.
    /// </summary>
    [Theory]
    [InlineData(FIELD, false, null, null)]
    [InlineData(QUEST_FIELD, true, "leave the quest area", typeof(Respawn))]
    [InlineData(PARTY_RAID, true, "leave the dungeon", typeof(Respawn))]
    [InlineData(ARENA_RANK_3VS3, true, "today: 0", typeof(Respawn))]
    [InlineData(ZODIAC_BATTLE, true, "zodiac battle", typeof(LeaveZodiacBattle))]
    [InlineData(CASTLE_BATTLE, true, "siege", typeof(RequestJoinRoom))]
    [InlineData(TRADITIONAL_WEDDING, true, "wedding", typeof(Respawn))]
    public void ARoomThatHoldsThePlayerAsksBeforeItIsLeft(int mode, bool holds, string? question, Type? request)
    {
        Server.Switches.Refuse<Respawn>();
        Server.Switches.Refuse<LeaveZodiacBattle>();
        Push(new JoinRoom { room = new TRoom { mapID = Town, mode = mode } });

        // With false the method only answers; with true it also opens the question.
        Assert.Equal(holds, Scene.CheckCurrentInstantRoom(false));
        Assert.Null(Shell.GetPopup<Popup_Alert>());
        Scene.CheckCurrentInstantRoom(true);
        if (question == null)
        {
            Assert.Null(Shell.GetPopup<Popup_Alert>());
            return;
        }
        WaitFor(question);
        Press(Key.Escape);
        WaitUntilGone(question);

        // Escape must lead to the same question as the direct call did, not to the one about
        // leaving the world.
        Press(Key.Escape);
        WaitFor(question);
        Click("Leave");

        Assert.Contains(Received, record => record.GetType() == request);
    }
}
