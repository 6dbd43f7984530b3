/*
 * Plays the daily dungeon, the Abyss Tower and the premium area from the way in to the way out.
 * Open and EnterBy lead into a run; AssertPlaysOn checks that she walks on the meadow again and
 * that the server keeps no DungeonRun. EnterDailyDungeon is the start where the fight itself is
 * not the matter: monsters are peaceful, and commands such as //lose or //win bring the end.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class DungeonJourneys : DungeonJourney
{
    [Fact]
    public void TheDaysDungeonIsFoughtWonTriedAgainAndLeft()
    {
        EnterAs(Job.WARRIOR, level: 20);
        long gold = Gold;
        Open("Daily dungeon");
        string shown = WaitFor("Vault [Easy]").Text;
        EnterBy("Free entry");
        // The name was read from the list before entering, so the room is held against what was
        // offered. One free entry is left; after the retry below, the list offers tickets for
        // sale.
        Assert.Equal((shown, 1), (Room.ResMap!.name, EntryTicket.DailyDungeon.FreeCount));
        Press(Key.F);
        WaitFor("Wave 2 of 3", 60);
        WaitFor("Cleared!", 120);
        Assert.True(Gold >= gold + 600);

        EnterBy("Try again");
        Command("//lose");
        WaitFor("Defeated");
        WaitUntil(() => Room.troom.mapID == Meadow, 32, "The countdown did not lead out");
        AssertPlaysOn();

        Restart();
        Open("Daily dungeon");
        // Two runs, one won and one lost: the loss is not counted.
        WaitFor("Cleared: 1/5");
        WaitFor("Buy tickets");
    }

    [Fact]
    public void TheCofferBesideTheSignIsOpenedByStandingThereAndItsGoldPickedUp()
    {
        EnterDailyDungeon();
        Assert.True(Sees("Extra reward"));
        SavePicture("sign");
        // The spot comes from the server's map. She walks up, then right, and stops about a tile
        // short of it, near enough for the opening to begin.
        var coffer = Server.With("Ann", player => player.Field.Land.SpotAt("COFFER")!.Value);
        HoldUntil(Key.Up, () => Ann.gs_position.Y >= coffer.Y - Tile);
        HoldUntil(Key.Right, () => Ann.gs_position.X >= coffer.X - Tile);
        WaitFor("Capturing");
        SavePicture("opening");
        WaitFor("Captured", 10);
        SavePicture("open");
        long gold = Gold;
        // One press may come too early or too far off, so each poll presses again until the gold
        // has risen.
        WaitUntil(() =>
        {
            Press(Key.LeftShift);
            return Gold > gold;
        });
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void NoticesOfTheLastFindsLeaveTheVerdictReadable(int width, int height)
    {
        const int Tusk = 40001;
        EnterDailyDungeon();
        Window.Size = new(width, height);
        // Two things lie at her feet when the run is won, so two notices must be up while the
        // verdict is on the screen.
        Server.With("Ann", ann =>
        {
            for (int thing = 0; thing < 2; thing++)
                ann.Field.Drops.Add(ItemMaker.Make(Server, Tusk), ann.Position, [ann]);
        });
        Command("//win");
        Pass(1.5);
        Press(Key.LeftShift);
        WaitFor("Also picked up for you");
        Pass(0.5);

        var verdict = WaitFor("Cleared!").Object.Rect.World;
        Assert.Equal(2, Shell.VisibleToasts.Count);
        Assert.DoesNotContain(Shell.VisibleToasts, toast => toast.Rect.World.Overlaps(verdict));
    }

    [Fact]
    public void TheTowerIsClimbedUntilAFallAndRemembersTheFloor()
    {
        EnterWorld(mapID: Meadow);
        Command("//veteran");
        Command("//quest 121");
        Pass(6);
        Press(Key.X);
        Click("Abyss Tower");
        WaitFor("Floor 5");
        EnterBy("Enter");
        WaitFor("Monsters left");
        Press(Key.F);
        WaitFor("Cleared!", 170);

        EnterBy("Next floor");
        // The first run was on floor 5, so the next one must be on the map of floor 6.
        Assert.Equal(8006, Room.troom.mapID);
        Command("//hurt");
        Notice("Defeated");
        Assert.False(Sees("Next floor"));
        Press(Key.Escape);
        AssertPlaysOn();
        Assert.Equal(QuestState.COMPLETED, Me.GetTQuestByDataID(121)!.state);

        Restart();
        Open("Abyss Tower");
        WaitFor("Floor 6");
        // The rows run downwards from floor 10, so floor 5 is at index 10 - 5 = 5.
        Click(Shell.GetPopup<Popup_AbyssTower>()!.tableFloors.GetObject(10 - 5)!.Rect.World.Center);
        WaitFor("Floor 5");
        WaitFor("Your best");
    }

    [Fact]
    public void TicketsAreBoughtAtTheirStepPricesAndThePrizeIsClaimed()
    {
        EnterAs(Job.WARRIOR, level: 20);
        // The two free tickets are taken away, so that the list offers a purchase and not a free
        // entry.
        Server.With("Ann", player =>
            new Exchange(player).Pay(ItemIDs.FREE_DAILYDUNGEON_TICKET, 2).Give(ItemIDs.RUBY, 100).Commit());
        Command("//achieve 912001");
        Pass(6);
        long rubies = Me.GetCurrency(Currency.RUBY);
        Open("Daily dungeon");

        Click("Buy tickets");
        Click("Max");
        // Max goes for five tickets, 75 rubies in all. Enter is then needed twice: for the number,
        // and for the question that follows.
        WaitFor("75");
        Press(Key.Enter);
        WaitFor("×5?");
        Pass(0.5);
        Press(Key.Enter);
        WaitUntil(() => EntryTicket.DailyDungeon.PaidCount == 5);
        Assert.Equal(rubies - 75, Me.GetCurrency(Currency.RUBY));

        Pass(4);
        Click("Buy tickets");
        WaitFor("Bought today: 5/5");
        Click("Cancel");
        Click("Weekly reward");
        Click("Claim");
        WaitFor("You have received the reward");
    }

    [Fact]
    public void ARetryAtTheLastSecondIsNeitherLeftNorPaidTwice()
    {
        EnterDailyDungeon();
        Command("//lose");
        var button = WaitFor("Try again").At;
        // About one second of the countdown is left and the reply takes 2, so the time runs out
        // while the retry is under way. That must not send her out, nor may the second click ask
        // for another run.
        Pass(GameData.MAP.DAILY_DUNGEON_RESULT_REMAIN_TIME - 1);
        Server.Switches.Delay = 2;
        Click(button);
        Click(button);
        Pass(15);

        Assert.Empty(Received.OfType<Respawn>());
        Assert.Equal((Room.Mode.DAILY_DUNGEON, Room.State.PLAYING), (Room.mode, Room.state));
        Assert.Single(Received.OfType<RequestJoinRoom>(), request => request.is_restart);
    }

    [Fact]
    public void WhoStaysDownGetsUpOnceAndThenLoses()
    {
        EnterDailyDungeon();
        Command("//hurt");
        WaitFor("Free revivals: 1/1");
        // This uses up the one free revival, so the second death finds 0/1 and ends in defeat.
        WaitUntil(() => Ann.gs_tunit is { dead: false }, 12);
        Command("//hurt");
        WaitFor("Free revivals: 0/1");
        WaitFor("Defeated", 22);
        Click("Leave");
        AssertPlaysOn();
    }

    [Theory]
    [InlineData("gives up")]
    [InlineData("quits")]
    [InlineData("loses the connection")]
    public void WhoLeavesInTheMiddlePlaysOnOutside(string way)
    {
        EnterDailyDungeon();
        if (way == "quits")
        {
            Restart();
        }
        else if (way == "gives up")
        {
            Press(Key.M);
            WaitFor("Give up and leave");
            Click("Leave");
        }
        else
        {
            Server.With("Ann", player => player.Session.End());
        }

        AssertPlaysOn();
    }

    [Fact]
    public void ThePremiumAreaIsEnteredThroughItsKeeper()
    {
        EnterAs(Job.WARRIOR, level: 20);
        Command($"//item {ItemIDs.PREMIUN_DUNGEON_TICKET} 1");
        Server.With("Ann", player =>
        {
            var expired = player.Character.Bag(ItemIDs.CABINET_BAG)!.items.Find(item => item.data_id == ItemIDs.PREMIUN_DUNGEON_TICKET)!;
            // The first ticket has run out; with the valid one added below, the keeper must speak
            // of 1 and not of 2.
            expired.until_at = 1;
            player.SendItem(expired);
        });
        Command($"//item {ItemIDs.PREMIUN_DUNGEON_TICKET} 1");
        Command($"//go {Village} 26 6");
        WaitForField();
        Hold(Key.W, 0.1);
        Press(Key.Space);
        Click("Go on");
        WaitFor("Use a ticket to enter the premium area? You have 1.");
        Click("Enter");
        WaitFor("Premium area: ", 10);
    }

    [Fact]
    public void AHundredRunsLeaveNoRoomAndNoScreenBehind()
    {
        EnterDailyDungeon();
        // The first run is a free entry; the 99 tickets are for the 99 retries.
        Command($"//item {ItemIDs.DAILYDUNGEON_TICKET} 99");
        LoseAHundredRuns<Popup_DailyDungeonResult>("Defeated", leave: "Leave");
    }

    void EnterDailyDungeon()
    {
        // Set before she enters, so that the monsters do not disturb what the journey is about.
        Server.Switches.AreMonstersPeaceful = true;
        EnterAs(Job.WARRIOR, level: 20);
        Open("Daily dungeon");
        EnterBy("Free entry");
    }
}
