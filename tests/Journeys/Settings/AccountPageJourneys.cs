/*
 * Tries what the account page of the settings offers: leaving by several ways, deleting or linking
 * the account, getting unstuck, coupons, credits and the block list. A journey normally enters the
 * world, opens the settings and clicks by visible text. It then judges by what the screen shows,
 * by the login state or by the messages in Received. Restart is used where a result has to outlive
 * the running game.
 */
namespace Orvane.Tests;

public sealed class AccountPageJourneys : SettingsJourney
{
    [Fact]
    public void QuittingAsksFirstAndKeepsWhatWasJustChanged()
    {
        EnterWorld();
        OpenSettings("Game");
        Click("Slow");
        Click("Quit the game");
        Click("Cancel");
        // The pause gives a quit that wrongly follows Cancel time to show before the check.
        Pass(0.5);
        Assert.False(Stage.WantsToQuit);

        Click("Quit the game");
        Click("Quit");
        WaitUntil(() => Stage.WantsToQuit);
        Restart();
        // Slow stands for 20 frames a second. Reading it after the restart shows that the change
        // was saved although the window was never closed with Done.
        Assert.Equal(20, Stage.TargetFrameRate);
    }

    [Theory]
    [InlineData("Change character", "Your characters")]
    [InlineData("Change server", "Choose a server")]
    [InlineData("Log out", "Start")]
    public void EachWayOutEndsAtItsScreen(string way, string end)
    {
        EnterWorld();
        OpenSettings();
        Click(way);
        WaitUntilOutOfTheWorld();
        WaitFor(end);
    }

    [Fact]
    public void AnUnansweredLogoutLeavesTheGameAsItWas()
    {
        EnterWorld();
        // The server now leaves the logout unanswered. After 17 seconds the state must still be
        // LOGIN, and the window must again react to Done.
        Server.Switches.Ignore<Logout>();
        OpenSettings();
        Click("Change server");
        Pass(17);
        Assert.Equal(LoginState.State.LOGIN, LoginState.NowState);
        Click("Done");
        WaitUntilGone("Change server");
    }

    [Fact]
    public void TheAccountGoesOnlyForTheRightWord()
    {
        EnterWorld();
        OpenSettings();
        // One wrong letter is enough to be refused, and the refusal comes without a LeaveGame
        // having been sent.
        Confirm("Farewall");
        WaitFor("That was not the word. Your account stays.");
        Assert.Empty(Received.OfType<LeaveGame>());

        Pass(4);
        // Other capitals than in the prompt are accepted, so the word is compared without regard
        // to case.
        Confirm("fareWELL");
        WaitUntilOutOfTheWorld();
        Click("Start");
        Click("Keep the account");
        Pass(1);
        OpenCharacterList();
        Assert.True(Sees("Ann") && !Sees("Play"));

        void Confirm(string word)
        {
            Click(ScrollTo("Delete my account").At);
            Click("Delete");
            WaitFor("Type “Farewell” to confirm.");
            Type(word);
            Click("OK");
        }
    }

    [Fact]
    public void EscapingMovesThePlayerOnceAndThenHasToWait()
    {
        EnterWorld();
        var home = Ann.gs_position;
        // Ann has to leave her starting place first, or the wait for her return would be over
        // before anything had moved her.
        Hold(Key.Right, 1);
        OpenSettings();
        Click("I am stuck");
        Click("Move");
        WaitUntil(() => Ann.gs_position == home);
        Click("I am stuck");
        Pass(0.5);
        // The second try gets no question to confirm, and the single MoveToSafePosition below
        // shows that it sent nothing either.
        Assert.Null(Shell.GetPopup<Popup_Alert>());
        Assert.Single(Received.OfType<MoveToSafePosition>());
    }

    [Fact]
    public void ACouponPaysOnce()
    {
        EnterWorld();
        OpenSettings();
        // Spaces and small letters do not matter: this is the same coupon as WELCOME below, which
        // is refused after the restart as already claimed.
        Redeem(" welcome ");
        Redeem("NONSENSE");
        WaitFor("That item was not found.");
        Restart();
        OpenSettings();
        Redeem("WELCOME");
        WaitFor("You have claimed that reward already.");
        Pass(4);
        Click("Done");
        Click("[menu]");
        Click("Mail");
        // The count of 1 shows that the repeated coupon brought no second letter.
        Click("Notices (1)");
        WaitFor("Here is what your coupon holds.");

        void Redeem(string code)
        {
            Click("Enter a coupon");
            WaitFor("Coupon code");
            Type(code);
            Click("Redeem");
            Click("Redeem");
            WaitUntilGone("Redeem");
        }
    }

    [Fact]
    public void TheCreditsHurryWhileHeldAndCloseOnlyAfterTheirEnd()
    {
        EnterWorld();
        OpenSettings();
        Click(ScrollTo("Credits").At);
        // A click before the end must not close the credits, so Skip is still there two seconds
        // later.
        Click(Window.Size / 2);
        Pass(2);
        Assert.True(Sees("Skip"));
        // Down is posted without Up to keep the pointer held, which has to bring the last line
        // within 6 seconds. The release needs its own frames before the closing click.
        Input.Current.Post(InputEvent.Down(Window.Size / 2));
        WaitFor("Thank you for playing.", 6);
        Input.Current.Post(InputEvent.Up(Window.Size / 2));
        Frames(2);
        Click(Window.Size / 2);
        WaitUntilGone("Thank you for playing.");
    }

    [Fact]
    public void AGuestCanLogOutOnlyAfterLinking()
    {
        // The guest login goes between Start and EnterWorld, so that the world is entered without
        // a linked account.
        Start();
        ((LocalAccountService)Kivo.Instance).LoginAsGuest(null);
        EnterWorld();
        OpenSettings();
        Assert.True(Sees("No account linked") && !Sees("Log out") && !Sees("Delete my account"));
        Click("Link an account");
        Pass(0.5);
        Click("Platform_Link".L());
        WaitFor("Varkel account");
        Assert.True(Sees("Log out") && !Sees("Link an account"));
    }

    [Fact]
    public void TheBlockListAndTheScreenSaverTakeTheWindowsPlace()
    {
        EnterWorld();
        OpenSettings();
        Click("Blocked players");
        WaitFor("Chat_BlockList_None".L());
        Press(Key.Escape);
        OpenSettings("Game");
        Click(ScrollTo("Start it now").At);
        Pass(1);
        // Done belongs to the settings window; its absence shows that the screen saver replaced
        // the window instead of lying over it.
        Assert.True(Stage.FindAll<Panel_ScreenSaver>().Single().IsActive && !Sees("Done"));
    }

    [Fact]
    public void BeforeTheLoginOnlyTheAccountPageIsThere()
    {
        OpenServerList();
        Click("Settings");
        WaitFor("Varkel account");
        // Whole texts are compared here, so a longer text that merely contains one of these words
        // does not fail the check.
        Assert.DoesNotContain(Texts, text => text is "Battle" or "Change character" or "Delete my account");
        Click("Log out");
        WaitFor("Start", 20);
    }

    // The world has words of the login screen on it too.
    void WaitUntilOutOfTheWorld() => WaitUntil(() => MyPlayer.Get() == null, 20);
}
