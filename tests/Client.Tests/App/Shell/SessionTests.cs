/*
 * Runs login, logout and the castle requests of the shell against a PracticeServer in the same
 * process. The constructor leaves the client connected in the login scene, and LogIn takes it on
 * into the game. The server shares the clock of the stage and is driven by hand, so Frame lets it
 * settle after each client frame.
 */
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>The shell's own requests, against the practice server.</summary>
public class SessionTests : ScreenTest
{
    readonly PracticeServer server;
    /// <summary>
    /// Holds what the server has received, in order of arrival.
    /// </summary>
    readonly List<ProtoBuf.IExtensible> sent = [];

    public SessionTests()
    {
        // The server has to exist before the first frames below, because Frame settles it.
        server = new PracticeServer(new ServerOptions { Clock = Stage.Clock, IsDrivenByHand = true, HasMonsters = false });
        server.Received += sent.Add;
        var scenes = new TemplateLibrary();
        scenes.Add(typeof(SessionTests).Assembly);
        Stage.Scenes.Lookup = name => scenes.Add(name, $"<Canvas with='{nameof(PlainScene)}' />");
        Shell.scene!.GoScene(Scene_Base.LoginScene);
        Frames(2);
        Shell.ConnectNow(server.WorldAddress);
        WaitUntil(() => WorldClient.Get().Connected);
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    [Fact]
    public void ALoginLeadsIntoTheRoomAndALogoutBackWithNothingLeft()
    {
        LogIn();
        Assert.Equal(("Ann", false), (MyPlayer.Get()!.gs_tplayer!.@public!.name, Shell.isLoading));
        Assert.Equal(server.MapOf("Ann"), Shell.Room!.troom!.mapID);

        MyGameManager.GotoLoginScene();
        Frames(5);

        Assert.Equal((Scene_Base.LoginScene, false), (Stage.Scenes.Name, WorldClient.Get().Connected));
        Assert.True(Shell is { MyPlayer: null, Room: null, popups: [] });
    }

    [Fact]
    public void OneCastleLoopRunsAtATimeAndIsCancelledOnce()
    {
        LogIn();
        Shell.StopReserveUpdateCastle();
        Shell.StartReserveUpdateCastle(3);
        Shell.StartReserveUpdateAllCastles();
        // One request goes out at the start and one more within the 61 seconds. The loop for all
        // castles, started second, adds none of its own.
        Pass(61);
        Shell.StopReserveUpdateCastle();
        // Stopping is called three times in all, once before a loop was started, and yet a single
        // cancel is sent.
        Shell.StopReserveUpdateCastle();
        Frames(2);

        Assert.Equal([3, 3], sent.OfType<ReserveUpdateCastle>().Select(request => request.castle_id));
        Assert.Single(sent.OfType<CancelReserveUpdateCastle>());
    }

    protected override void Frame()
    {
        base.Frame();
        Lockstep.Settle(server);
    }

    void LogIn()
    {
        // The server assigns the slot, and the login has to name that slot and the same account.
        int slot = server.AddCharacter("42", "Ann");
        WorldClient.Get().SendPacket(new Login
        {
            sns_id = "42", slot = slot, client_version = Utility.GetVersionInt(CurrentBundleVersion.version),
        });
        WaitUntil(() => Stage.Scenes.Name == Scene_Base.GameScene);
        Frames(5);
    }

    sealed class PlainScene : Scene_Base;
}
