/*
 * Covers the way from scene to scene: who gets packets during a change, what a lost or refused
 * login leads to, and what must not survive a failure. Each scene name is resolved to a canvas
 * with ListeningScene, which writes what it hears into the static Received. Tests that need the
 * world connection enter the login scene, call Connect, and only then go on to the game scene,
 * because without a connection a scene falls back to the login.
 */
using static Orvane.Scene_Base;

namespace Orvane.Tests;

public class SceneFlowTests : ScreenTest
{
    /// <summary>
    /// Static because the scenes are created from a template and have no reference to the test. The
    /// constructor empties it, since xUnit creates the class anew for each test.
    /// </summary>
    static readonly List<string> Received = [];

    readonly LoopbackServer server = new();

    public SceneFlowTests()
    {
        Received.Clear();
        var scenes = new TemplateLibrary();
        scenes.Add(typeof(SceneFlowTests).Assembly);
        Stage.Scenes.Lookup = name => scenes.Add(name, $"<Canvas with='{nameof(ListeningScene)}' />");
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Fact]
    public void PacketsOfAChangeReachOnlyTheNextSceneInOrderAndDespiteFailures()
    {
        Enter(LoginScene);
        Connect();
        // Going to the scene that is already open is no change, so no packets are held back.
        Shell.scene!.GoScene(LoginScene);
        Assert.False(Shell.scene.gatheringPackets);

        Shell.scene.GoScene("First");
        // The packets arrive while the change to First is under way and are held for it. "fail"
        // throws, yet the next one is still delivered. "go on" starts the change to Second, so "b"
        // has to wait for that scene.
        foreach (string text in new[] { "a", "fail", "go on", "b" })
            WorldClient.Get().AddDeserializeHandlePacket(Packet.Of(new Say { text = text }));
        Frames(4);

        Assert.Equal(["First: a", "First: fail", "First: go on", "Second: b"], Received);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void WithoutAConnectionEverySceneGivesWayToTheLogin()
    {
        Enter(GameScene);

        Assert.Equal(LoginScene, Stage.Scenes.Name);
    }

    [Fact]
    public void ItemAlertsAreKeptForTheGameScene()
    {
        Enter(LoginScene);
        Connect();
        // An item alert is both shown at once and stored, so "gift" is heard in two scenes. The
        // notice is heard only where it arrived.
        Receive(new Alert { type = Constants.Alert.GET_ITEM, text = "gift" });
        Receive(new Alert { type = Constants.Alert.NOTICE, text = "notice" });
        Enter(GameScene);

        ReplayWaitingGameEvents();

        Assert.Equal([$"{LoginScene}: gift", $"{LoginScene}: notice", $"{GameScene}: gift"], Received);
        Assert.Empty(WAITING_GAME_EVENT);
    }

    /// <summary>
    /// No host at all has a text of its own. A missing port, one that is no number and one above
    /// 65535 all end in the same message instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(null, "Server_Not_Found")]
    [InlineData("localhost", "AlertLoginFailed")]
    [InlineData("localhost:port", "AlertLoginFailed")]
    [InlineData("localhost:70000", "AlertLoginFailed")]
    public void ABadAddressSaysSoAndCountsDownToAFreshLogin(string? host, string key)
    {
        Enter(LoginScene);
        var scene = Shell.scene!;

        scene.ConnectNow(host);

        WaitFor(key.L());
        WaitFor("OK (10)");
        Assert.False(Shell.isLoading);
        // The button counts down from 10, and when it runs out the old scene object is replaced by
        // a new login scene.
        Pass(10.2);
        Assert.False(scene.Exists());
        Assert.Empty(Texts);
    }

    [Theory]
    [InlineData(StatusCode.DUPLICATION_LOGIN, false)]
    [InlineData(StatusCode.LOW_VERSION, false)]
    [InlineData(StatusCode.NOT_ENOUGH_GAME_MONEY, true)]
    public void ARefusedLoginSaysWhyAndNeverReconnects(int status, bool staysAtTheCharacters)
    {
        Enter(LoginScene);
        Connect();
        foreach (string scene in new[] { LoginScene, GameScene })
        {
            Enter(scene);
            Shell.ShowLoading();

            Receive(new LoginResult { status = status });

            Assert.True(Sees(StatusCode.L(status)) && Shell.popups.Count == 1 && !Shell.isLoading);
            Press(Key.Escape);
            // The connection survives only a refusal for lack of game money, and only when it
            // arrives in the login scene. In the other cases the player is back at the login
            // without a connection.
            Assert.Equal(
                (LoginScene, staysAtTheCharacters && scene == LoginScene), (Stage.Scenes.Name, WorldClient.Get().Connected));
            // The next round enters the game scene, which is possible only with a connection.
            Connect();
        }
    }

    [Fact]
    public void ALoginElsewhereHasToBeAcknowledged()
    {
        Enter(LoginScene);
        Connect();
        Enter(GameScene);

        Receive(new DisconnectedByOtherDevice());
        // Neither the back key nor a click beside the alert may close it; only Enter on its button
        // does.
        Press(Key.Escape);
        Click(Vector2.One);

        Assert.IsType<Popup_Alert>(Assert.Single(Shell.popups));
        Press(Key.Enter);
        Assert.Equal((LoginScene, false), (Stage.Scenes.Name, WorldClient.Get().Connected));
    }

    /// <summary>
    /// Request 0 marks a packet that answers no request, while 5 makes it the reply to one, which
    /// leaves the scene alone.
    /// </summary>
    [Theory]
    [InlineData(0, LoginScene)]
    [InlineData(5, GameScene)]
    public void OnlyAnUnaskedLogoutEndsTheSession(int requestId, string scene)
    {
        Enter(LoginScene);
        Connect();
        Enter(GameScene);

        Receive(new Logout.Result(), requestId);

        Assert.Equal(scene, Stage.Scenes.Name);
    }

    [Theory]
    [InlineData("refused by the platform")]
    [InlineData("no connection")]
    [InlineData("no address")]
    public void AChangeOfServerThatFailsLeavesNothingBehind(string failure)
    {
        Enter(LoginScene);
        // A callback left over from a failed change would run at the next successful one, so each
        // kind of failure has to drop it.
        Shell.AddServerChangeCallback(() => Received.Add("stale"));

        if (failure == "no address")
        {
            Shell.LogoutAndChangeServer("nowhere");
        }
        else
        {
            Shell.ShowLoading();
            if (failure == "no connection")
                Shell.DispatchEvent(GameEventType.SOCKET_CONNECT_FAILED);
            else
                Shell.HandlePlatformRefusal(errorCode: 1);
        }

        Click("[close]");
        Shell.RunServerChangeCallback();

        Assert.Empty(Received.Concat(Texts));
    }

    void Enter(string scene)
    {
        Shell.scene!.GoScene(scene);
        Frames(4);
    }

    // The frames stand still meanwhile, so a slow machine times nothing out.
    void Connect()
    {
        var world = WorldClient.Get();
        world.Connect(LoopbackServer.Host, server.Port);
        server.Accept();
        // Real sockets need real time, so the client is pumped in a loop until it is connected or
        // the wait limit ends the test.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            world.Pump();
            return world.Connected;
        }, LoopbackServer.WaitLimit));
    }

    sealed class ListeningScene : Scene_Base
    {
        [OnPacket]
        void Note(Alert alert) => Received.Add($"{Object.Name}: {alert.text}");

        [OnPacket]
        void Note(Say say)
        {
            // Noted before the throw, so that a failing packet still shows up in Received.
            Received.Add($"{Object.Name}: {say.text}");
            if (say.text == "fail")
                throw new InvalidOperationException();
            if (say.text == "go on")
                GoScene("Second");
        }
    }
}
