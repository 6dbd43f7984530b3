/*
 * Makes the practice server, or the account service, fail in one way, follows the login up to that
 * point and waits for the words that explain it. Faults are set through Switches just before the
 * step that is to meet them, so that the steps before it still work. They are taken back before OK
 * is pressed, since OK may lead straight into the next attempt. Reaching the character list or the
 * world afterwards shows that nothing of the failure stuck.
 */
namespace Orvane.Tests;

/// <summary>Whatever is wrong with the server, the player is told what it is, and gets in once it is put right.</summary>
public class DeadEndJourneys : Journey
{
    Switches Switches => Server.Switches;

    [Theory]
    [InlineData(LobbyState.Full, 0, "This server and its queue are full.")]
    [InlineData(LobbyState.Closed, 0, "This server is closed right now.")]
    [InlineData(LobbyState.Confused, 3, "Something went wrong in the queue (code -2).")]
    [InlineData(LobbyState.Misleading, 0, "Could not connect to the server.")]
    [InlineData(LobbyState.Broken, 0, "The login server cannot be reached.")]
    [InlineData(LobbyState.Rubbish, 0, "The login server cannot be reached.")]
    public void AQueueThatTurnsAwaySaysWhy(LobbyState state, int queue, string words)
    {
        // The list is fetched while the lobby is still well, so the fault meets the queue alone.
        OpenServerList();
        Switches.Lobby = state;
        Switches.Queue = queue;

        Click(PracticeServer.GroupName);

        WaitFor(words, 30);
        Switches.Lobby = LobbyState.Open;
        Switches.Queue = 0;
        Click("OK");
        OpenCharacterList();
    }

    [Fact]
    public void ALostTicketIsReplaced()
    {
        Switches.Lobby = LobbyState.Forgetful;
        Switches.Queue = 2;
        ChooseServer();
        WaitFor("Your place in the queue has expired.");

        // The queue keeps its length of 2. OK alone has to get a new ticket and wait in line
        // again, without another press on the server.
        Switches.Lobby = LobbyState.Open;
        Click("OK");

        WaitFor("Your characters", 10);
    }

    [Fact]
    public void ALobbyThatKeepsSilentCanBeLeft()
    {
        OpenServerList();
        Switches.Lobby = LobbyState.Silent;
        Click(PracticeServer.GroupName);
        // Escape is tried only once the client is seen to be waiting.
        WaitFor("[loading]");

        Switches.Lobby = LobbyState.Busy;
        Press(Key.Escape);

        WaitFor("Start");
    }

    [Fact]
    public void AnUnreachableLobbyLeadsBackToTheStart()
    {
        PassLogos();
        WaitFor("Start");
        Switches.Lobby = LobbyState.Broken;

        Click("Start");

        WaitFor("The list of servers could not be fetched.");
        Switches.Lobby = LobbyState.Open;
        Click("OK");
        // The way back has to be finished, or the next walk would begin in the scene that has just
        // failed.
        WaitUntil(() => Stage.Scenes.Name == Scene_Base.SplashScene);
        OpenCharacterList();
    }

    [Theory]
    [InlineData(VPErrorCode.NotLoggedIn, "Your login is no longer valid.")]
    [InlineData(VPErrorCode.NotOffered, "The account service does not answer.")]
    public void APlatformThatFailsLeadsBackToTheStartButton(int code, string words)
    {
        // Put in place before the start, so that the first question about the user meets it. The
        // second try gets through.
        Kivo.Use(new FailingOnce(Stage.Preferences, code));
        PassLogos();

        Click("Start");

        WaitFor(words);
        Click("OK");
        OpenCharacterList();
    }

    [Fact]
    public void TheTokenIsNotSentUnencryptedToAnotherMachine()
    {
        OpenServerList();
        // Host names that end in .invalid are reserved and lead nowhere, so the words have to come
        // from a check of the address itself.
        Config.webURL = "http://lobby.invalid/";

        Click(PracticeServer.GroupName);

        WaitFor("has to begin with https");
    }

    [Fact]
    public void AServerClosedToNewCharactersTakesOnlyThoseWhoHaveOne()
    {
        Switches.IsCreationClosed = true;
        ChooseServer();
        WaitFor($"{PracticeServer.GroupName} takes no new characters");
        Click("OK");
        // With a character of her own the player gets past the server list, but the refusal waits
        // at the button for a new one.
        Server.AddCharacter(Account, "Maren");
        Press(Key.Escape);

        OpenCharacterList();
        Click("New character");

        WaitFor("takes no new characters");
    }

    [Theory]
    [InlineData("silent", "The server does not answer.")]
    [InlineData("refusing", "That did not work.")]
    [InlineData("banning", "Banned until Friday.")]
    public void AListThatDoesNotComeSaysWhy(string trouble, string words)
    {
        // Each case sets one of the three faults and leaves the others off. The text of the ban is
        // the very sentence expected on screen.
        Switches.IsSilent = trouble == "silent";
        Switches.BanNotice = trouble == "banning" ? words : null;
        if (trouble == "refusing")
            Switches.Refuse<GetAccounts>();

        ChooseServer();

        WaitFor(words, 20);
        PutRight();
        Click("OK");
        OpenCharacterList();
    }

    [Theory]
    [InlineData(StatusCode.ROOM_FULL, "That place is full.")]
    [InlineData(null, "The server does not answer.")]
    public void ALoginThatFailsLeadsBackToTheCharacters(int? status, string words)
    {
        OpenListWithMaren();
        // With null the login goes unanswered, and with a status it is refused.
        Switches.Refusals[Packet.Type.Login] = status;

        PlayAs("Maren");

        WaitFor(words, 20);
        PutRight();
        Click("OK");
        PlayAs("Maren");
        WaitForWorld();
    }

    [Fact]
    public void ALoginMayBeQueuedForLongButItsRoomHasToCome()
    {
        StartUnansweredLogin();
        Answer(new() { status = StatusCode.LOGIN_QUEUED });
        // Being told of a queue lifts the usual limit for replies, so the client still waits after
        // that time has passed.
        Pass(Client.ReplySeconds + 1);
        Assert.True(Shell.isLoading);

        // Now the login has succeeded but no room follows. From here on the limit counts again.
        Answer(new() { player = new() { id = 1 } });

        WaitFor("The server does not answer.", Client.ReplySeconds + 1);
        Click("OK");
        WaitFor("Start");
    }

    [Fact]
    public void ALoginThatIsGivenUpBeforeItsRoomLeavesNothingBehind()
    {
        StartUnansweredLogin();
        Answer(new() { player = new() { id = 1 } });
        Pass(8);

        Press(Key.Escape);

        WaitFor("Start");
        // Waits out the limit for replies, so that a timer left over from the login would have
        // shown its message by now.
        Pass(Client.ReplySeconds + 1);
        Assert.Null(MyPlayer.Get());
        Assert.Empty(Shell.popups);
    }

    [Fact]
    public void AnAccountThatCannotBeSavedIsOwnedUpTo()
    {
        // A file stands where the folder for accounts should be, which makes saving fail.
        File.WriteAllText(Path.Combine(DataFolder.FullName, "accounts"), "in the way");
        Kivo.Use(LocalAccountService.Open(DataFolder.FullName, "ann"));
        PassLogos();

        Click("Start");

        WaitFor("Your account could not be saved");
        // The failure has to be logged as well as shown.
        Assert.NotEmpty(TakeErrors());
        // With the file out of the way, the next attempt can save.
        File.Delete(Path.Combine(DataFolder.FullName, "accounts"));
        Click("OK");
        OpenCharacterList();
    }

    [Fact]
    public void AServerTooNewForTheClientSaysSoAndHangsUp()
    {
        OpenListWithMaren();
        Switches.LowestVersion = 2_000_000;

        PlayAs("Maren");

        WaitFor("too old for the server");
        Click("OK");
        WaitFor("Start");
        Assert.False(WorldClient.Get().Connected);
    }

    [Fact]
    public void ARefusalOnTheWayBackFromTheGameDoesNotQueueForEver()
    {
        EnterWorld();
        Switches.Lobby = LobbyState.Closed;
        // Chooses the way back that leads to the characters, which goes through the lobby again
        // and finds it closed.
        LoginState.OnSelectCharecter();
        MyGameManager.GotoLoginScene();

        WaitFor("This server is closed");
        Click("OK");

        // After the refusal the client has to go to the start and not ask the lobby again.
        WaitFor("Start");
    }

    [Fact]
    public void ASilentServerKeepsNobodyFromLeavingTheGame()
    {
        EnterWorld();
        // The farewell gets no answer, so the client has to leave without one.
        Switches.Ignore<Logout>();

        MyGameManager.GotoLoginScene();

        WaitFor("Start", 20);
    }

    /// <summary>
    /// Hands the packet straight to the client as if it had arrived, because the practice server
    /// has been told to ignore the login.
    /// </summary>
    static void Answer(LoginResult result) => WorldClient.Get().AddDeserializeHandlePacket(Packet.Of(result));

    void StartUnansweredLogin()
    {
        OpenListWithMaren();
        Switches.Ignore<Login>();
        PlayAs("Maren");
        // Gives the login time to go out, so that the answers made up by a test come after it.
        Pass(1);
    }

    void OpenListWithMaren()
    {
        PassLogos();
        Server.AddCharacter(Account, "Maren");
        OpenCharacterList();
    }

    /// <summary>
    /// Covers silence, bans and refusals, including what Ignore sets. Lobby, Queue and
    /// LowestVersion stay as they are.
    /// </summary>
    void PutRight()
    {
        Switches.IsSilent = false;
        Switches.BanNotice = null;
        Switches.Refusals.Clear();
    }

    sealed class FailingOnce(Preferences store, int code) : LocalAccountService(store)
    {
        /// <summary>
        /// False until the first call has been answered with the error; after that the base service
        /// answers.
        /// </summary>
        bool hasFailed;

        public override void GetUserInfo(Action<VKPKivoUserInfoResult>? action)
        {
            if (hasFailed)
                base.GetUserInfo(action);
            else
                Answer(action, new(code, null));
            hasFailed = true;
        }
    }
}
