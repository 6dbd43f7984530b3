/*
 * Plays the events window through Ann's client: gifts and draws, the change of day, and the pages
 * of single events. The constructor enters the world and waits for the calendar, so each test
 * starts with the window open and either works in it or puts it away. HasBadge reads the client's
 * login result, which follows claims and new days, while Claim finds a step's button by its place
 * on the screen.
 */
namespace Orvane.Tests;

/// <summary>The events window, which opens by itself at the day's first login.</summary>
public sealed class EventJourneys : FieldJourney
{
    const int Mornings = 1;
    const string Calendar = "Day 28", Reminder = "Rewards are waiting";

    public EventJourneys() : base(isSaved: true, hasEvents: true)
    {
        EnterWorld();
        Notice(Calendar);
    }

    /// <summary>That of the seven mornings.</summary>
    static bool HasBadge => Popup_Events.CanGetReward(Me.gs_loginResult.events.Find(static e => e.id == Mornings)!);

    [Fact]
    public void TheMorningsGiftIsClaimedOnceAndBuysDrawsFromTheBoard()
    {
        Press(Key.Escape);
        WaitFor(Reminder);
        Click("Show");
        Claim("Day 1");
        WaitFor("Done");
        Assert.False(HasBadge);

        Open(11);
        Click("Draw 5");
        WaitFor("Your draws: 5");
        WaitFor("You drew");
        SavePicture("events-board");

        // The claim and the five draws must both outlast the client's session.
        Restart();
        Assert.False(HasBadge);
        Open(11);
        WaitFor("Your draws: 5");
        Press(Key.Escape);
        Click("Leave anyway");
        WaitUntilGone("Your draws: 5");
    }

    [Fact]
    public void ANewDayArrivesInTheOpenWindow()
    {
        Click("Seven Mornings");
        Claim("Day 1");
        WaitUntil(() => !HasBadge);

        Command("//clock day");

        WaitUntil(() => HasBadge);
        Click("Seven Mornings");
        TurnWindow();
        Claim("Day 2");
        // Day 1 must stay done beside day 2, hence two.
        WaitUntil(() => Texts.Count(text => text == "Done") == 2);
    }

    [Theory]
    [InlineData("in a fight")]
    [InlineData("while automatic play hunts")]
    [InlineData("in a room of one's own")]
    public void ANewDayLeavesWhoeverIsBusyAloneUntilTheNextLogin(string business)
    {
        CloseWindow();
        Command("//go 1101");
        WaitUntil(() => Room.troom.mapID == Meadow && !Shell.isLoading);
        Pass(1);
        if (business == "in a fight")
        {
            Command("//spawn 304");
            Hold(Key.Space, 2);
        }
        else if (business == "while automatic play hunts")
        {
            Press(Key.F);
            WaitUntil(() => Scene_Game.IsAutoOn);
        }
        else
        {
            // Only the client is told of this room. The map stays the same, so the mode alone
            // makes her count as busy.
            Push(new JoinRoom { room = new TRoom { mapID = Meadow, mode = Room.Mode.ARENA_RANK_1VS1 } });
        }

        Command("//clock 1d");
        Pass(1);
        // The window stays shut, but the menu's mark must still tell of the new day.
        Assert.Null(Shell.GetPopup<Popup_Events>());
        Assert.True(Panel_Menu_Buttons.Get()!.Object.Find("btnEventNew")!.ActiveSelf);

        Restart();
        Notice(Calendar);
    }

    [Fact]
    public void ANewDayOpensTheWindowForWhoeverIsFree()
    {
        CloseWindow();
        // It may also have come while the computer slept.
        ((ManualClock)Stage.Clock).Sleep(TimeSpan.SecondsPerDay);
        Notice(Calendar);
    }

    [Fact]
    public void AWelcomeAndAPetsMileageAreClaimedOnTheirPages()
    {
        Command("//comeback");
        Command("//item 60001 9");
        Press(Key.Escape);
        Click("Leave anyway");

        Open(13);
        Click("Claim");
        // The server is asked, so the gift must really be in her possession and not just shown as
        // claimed.
        WaitUntil(() => Server.With("Ann", player => player.CountOf(32022)) == 1);
        Open(14);
        Click("Claim all");
        WaitFor("Claimed");
        WaitUntilGone("Claim all");
    }

    [Fact]
    public void TheBonusHoursTellOfTheGiftThatComes()
    {
        // Hiding it directly avoids the reminder that Escape would raise.
        Popup_Events.Show().Hide();
        Panel_Menu_Buttons.Get()!.OnShowHotOn();

        WaitFor("Gold +15%");
        WaitFor("Sent", seconds: 12);
    }

    void CloseWindow()
    {
        // Escape raises the reminder only while a reward waits, as one does right after entering;
        // the next click relies on it.
        Press(Key.Escape);
        Click("Leave anyway");
        WaitUntil(static () => Shell.GetPopup<Popup_Events>() == null);
    }

    void Open(int eventID)
    {
        Popup_Events.Show(eventID: eventID);
        Pass(0.5);
    }

    /// <summary>Presses the button under a ladder's step.</summary>
    void Claim(string step)
    {
        Notice("Claim");
        Pass(0.3);
        var above = WaitFor(step).At;
        // Y grows upwards, so the button has a smaller Y than its step. For a step at 200 with
        // buttons at 230 and 160 in its column, 230 is nearer but lies above, so 160 is taken.
        Click(ScreenReader.Read(Stage).Where(seen => seen.Text == "Claim" && seen.At.Y < above.Y)
            .MinBy(seen => Vector2.Distance(seen.At, above))!.At);
    }
}
