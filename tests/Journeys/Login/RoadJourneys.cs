/*
 * Walks the way from the logos through title, server and character list into the world, with its
 * side roads: guests, the queue, refusals, the keyboard, going back and coming again. What the
 * game sends is gathered in one list from the constructor on, and tests look there for the logins
 * and announcements that the screen does not show. Characters are put on the server with
 * AddCharacter before the list that should show them is opened. Picture adds a wait of its own,
 * which counts as game time in the journeys that use it.
 */
namespace Orvane.Tests;

/// <summary>From the first second into the world, when all goes well.</summary>
public class RoadJourneys : Journey
{
    readonly List<object> received = [];

    /// <summary>
    /// Server comes from the base class and the list from its initialiser, so both exist when this
    /// body runs.
    /// </summary>
    public RoadJourneys() => Server.Received += received.Add;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerMakesACharacterAndStepsIntoTheWorld(bool isPortrait)
    {
        if (isPortrait)
            TurnWindow();
        string form = isPortrait ? "portrait" : "landscape";
        PassLogos();
        WaitFor("Start");
        Picture($"start-{form}");
        OpenServerList();
        Picture($"servers-{form}");
        Click(PracticeServer.GroupName);
        WaitFor("Your characters");
        Picture($"characters-{form}");

        MakeCharacter("Maren");

        Assert.Equal(["Maren"], Server.PlayersOnline);
        // Exactly one login may have been sent, and it has to carry a ticket.
        Assert.NotEmpty(Assert.Single(received.OfType<Login>()).ticket_id);
        Assert.Equal(1, Stage.Preferences.GetInt(Constants.Key.LAUNCHED));
    }

    [Fact]
    public void AGuestCanLinkAnAccountAtTheTitle()
    {
        PassLogos();
        OpenServerList();
        // Back to the title without entering, so that the account question can be reached from
        // there.
        Press(Key.Escape);
        Click("Account");
        WaitFor("Which account");
        Click("Guest");
        WaitFor("Choose a server");
        Press(Key.Escape);

        // The same button now asks something else, because a guest is signed in: it offers linking
        // in place of a choice of accounts.
        Click("Account");
        WaitFor("A linked account keeps");
        Click("Link this guest account");
        WaitUntil(static () => !PlatformManager.Get().IsGuestLoginKivo());
        WaitFor("Start");
    }

    [Fact]
    public void TheChosenCharacterIsTheOneThatEnters()
    {
        PassLogos();
        // A second character makes the choice matter; with Maren alone, any entry would pass.
        Server.AddCharacter(Account, "Tobin");

        EnterWorld("Maren");

        Assert.Equal(["Maren"], Server.PlayersOnline);
        WaitUntil(() => received.OfType<FirstLogin>().Any());
    }

    [Fact]
    public void ACharacterIsAnnouncedOnceWhateverItsFirstTryCameTo()
    {
        PassLogos();
        Server.AddCharacter(Account, "Maren");
        // The first attempt is refused by the server, so the character is chosen twice but may be
        // announced only once.
        Server.Switches.Refusals[Packet.Type.Login] = StatusCode.DUPLICATION_LOGIN;
        OpenCharacterList();
        PlayAs("Maren");
        WaitFor(StatusCode.L(StatusCode.DUPLICATION_LOGIN));

        Server.Switches.Refusals.Clear();
        Click("OK");
        OpenCharacterList();
        PlayAs("Maren");
        WaitForWorld();
        // A second announcement would have these two seconds to arrive.
        Pass(2);

        Assert.Single(received.OfType<FirstLogin>());
    }

    [Fact]
    public void TheKeyboardAloneLeadsIn()
    {
        PassLogos();
        foreach (string screen in new[] { "Start", "Choose a server", "Your characters" })
        {
            WaitFor(screen);
            Press(Key.Enter);
        }

        WaitFor("Your name");
        Type("Maren");
        // The first entry is the typed name itself. Each screen is awaited before Enter, so that
        // no key press lands on the one before it.
        foreach (string screen in new[] { "Maren", "Notice", "That name is free.", "Ready to set out?" })
        {
            WaitFor(screen);
            Pass(1);
            Press(Key.Enter);
        }

        WaitForWorld();
    }

    [Fact]
    public void AClickShortensALogoOnlyAfterASecond()
    {
        Start();
        // Trace of the five clicks: this one comes too early and does nothing, the next, after a
        // second, ends the first logo, and the third hits the second logo too early. The scene is
        // therefore still the splash after another second, and only the last click leaves it.
        Click(Vector2.One);
        Pass(1);
        Click(Vector2.One);
        Click(Vector2.One);
        Pass(1);
        Assert.Equal(Scene_Base.SplashScene, Stage.Scenes.Name);

        Click(Vector2.One);

        Assert.Equal(Scene_Base.LoginScene, Stage.Scenes.Name);
    }

    [Fact]
    public void TheQueueShowsThePlaceThatCameWithTheTicket()
    {
        Server.Switches.Queue = 8;
        ChooseServer();

        // A tenth of a second is too short for a later question to the server, so the number must
        // have come with the ticket.
        WaitFor("Players ahead of you: 8", 0.1);
    }

    [Fact]
    public void TheQueueCountsDownAndLetsIn()
    {
        Server.Switches.Lobby = LobbyState.Busy;
        Server.Switches.Queue = 8;
        ChooseServer();
        WaitFor("Waiting for a place in the queue");

        // Waiting without a number turns into a place of 8 once the lobby is open. The next step
        // shows 3, five fewer, and the one after that lets her in.
        Server.Switches.Lobby = LobbyState.Open;

        WaitFor("Players ahead of you: 8", 11);
        Picture("queue");
        WaitFor("Players ahead of you: 3", 6);
        WaitFor("Your characters", 6);
    }

    [Fact]
    public void EscapeGoesBackStepByStepAndAsksBeforeQuitting()
    {
        OpenCharacterList();
        Click("New character");
        WaitFor("Check name");

        Click("Female");
        Press(Key.Escape);
        WaitFor("Your characters");
        Pass(0.5);
        Press(Key.Escape);
        WaitFor("Start");
        // Going back to the title has to close the connection that the character list had opened.
        Assert.False(WorldClient.Get().Connected);

        Press(Key.Escape);
        Click("Quit");
        Assert.True(Stage.WantsToQuit);
    }

    [Fact]
    public void ComingBackForAnotherCharacterSkipsStraightToTheList()
    {
        EnterWorld("Maren");
        Server.AddCharacter(Account, "Tobin");

        // The state must be set before the scene changes, since the login scene then goes to the
        // characters without asking for account or server.
        LoginState.OnSelectCharecter();
        MyGameManager.GotoLoginScene();

        PlayAs("Tobin");
        WaitForWorld();
        Assert.Equal(["Tobin"], Server.PlayersOnline);
    }

    [Theory]
    [InlineData("Servers")]
    [InlineData("Log out")]
    public void WhoLeavesTheCharactersFindsThemAgain(string button)
    {
        PassLogos();
        Server.AddCharacter(Account, "Maren");
        OpenCharacterList();

        Click(button);
        // Logging out goes back to the logos and drops both account and connection, so the way to
        // the server list is walked again. "Servers" is there already.
        if (button == "Log out")
        {
            WaitUntil(() => Stage.Scenes.Name == Scene_Base.SplashScene);
            Assert.False(PlatformManager.Get().IsLoginKivo() || WorldClient.Get().Connected);
            PassLogos();
            Click("Start");
            // The trailing space keeps a bare "Account" label from matching.
            Click(WaitFor("Account ").At);
            WaitFor("Choose a server");
        }
        Click(PracticeServer.GroupName);

        PlayAs("Maren");
        WaitForWorld();
    }

    [Fact]
    public void AGuestHasCharactersOfItsOwnAndKeepsThemWhenLinked()
    {
        PassLogos();
        Server.AddCharacter(Account, "Maren");
        OpenCharacterList();
        Click("Log out");
        WaitUntil(() => Stage.Scenes.Name == Scene_Base.SplashScene);
        PassLogos();
        Click("Start");
        Picture("account-choice");

        Click("Guest");
        WaitFor("Choose a server");
        // Added under the guest's own id, not under Account, and before the server is chosen, so
        // that the list can show Tobin and not Maren.
        Server.AddCharacter(Shell.GetSNSID(), "Tobin");
        Click(PracticeServer.GroupName);
        WaitFor("Tobin");
        Assert.False(Sees("Maren"));
        PlayAs("Tobin");
        WaitForWorld();

        PlatformManager.Get().LinkAccountKivo(null);
        Picture("account-link");
        Click("Link this guest account");
        WaitUntil(() => !PlatformManager.Get().IsGuestLoginKivo());
        // Linking happens in the world and must not throw the player out, even a second later.
        Pass(1);
        Assert.Equal(["Tobin"], Server.PlayersOnline);
    }

    void Picture(string name)
    {
        // Lets windows finish moving before the picture is taken.
        Pass(1.2);
        SavePicture(name);
    }
}
