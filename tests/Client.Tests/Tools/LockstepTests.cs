/*
 * Checks that client and practice server, driven by hand in one thread of control, exchange
 * messages within predictable frames. The server shares the stage's clock and does its work when
 * Frame calls Lockstep.Settle; World.Pump then delivers the results to Received. Tests therefore
 * send a request, run a frame and compare the complete list of what came in. Open does the same
 * for a new connection.
 */
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class LockstepTests : ConnectionTest
{
    readonly PracticeServer practice;

    public LockstepTests() => practice = new PracticeServer(new ServerOptions { Clock = Stage.Clock, IsDrivenByHand = true });

    public override void Dispose()
    {
        practice.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(Rubbish.None)]
    [InlineData(Rubbish.SingleBytes)]
    [InlineData(Rubbish.UnknownType)]
    [InlineData(Rubbish.Noise)]
    public void EveryReplyComesInTheFrameAfterItsRequest(Rubbish rubbish)
    {
        // The switch is set before connecting, so the rubbish may also fall among the first
        // packets, and none of it may show up as a message or delay a reply.
        practice.Switches.Rubbish = rubbish;
        Assert.Equal([Connected, "Ping"], Open());
        for (int round = 0; round < 100; round++)
        {
            World.SendPacket(new GetAccounts { snsID = "7" });
            Assert.Equal(["GetAccountsResult"], Frame());
        }
    }

    [Fact]
    public void EndsAndRefusalsComeInTheNextFrameToo()
    {
        Open();
        practice.Stop();
        Assert.Equal([Disconnected], Frame());
        Assert.Equal([ConnectFailed], Open());

        practice.Start();
        Assert.Equal([Connected, "Ping"], Open());
        practice.AddCharacter("7", "Ada");
        World.SendPacket(new Login { sns_id = "7" });
        Assert.Equal(["LoginResult", "JoinRoom", "WelcomeField", "QuestUpdated"], Frame());
        // The client reports nothing here, so a frame is needed for the server to notice the lost
        // connection and drop the player.
        World.CloseSilently();
        Frame();
        Assert.Empty(practice.PlayersOnline);

        practice.Switches.Rubbish = Rubbish.HugeLength;
        Assert.Equal([Connected, Disconnected], Open());
    }

    [Fact]
    public void TheLobbyHasAnsweredAfterOneFrameUnlessItHoldsTheAnswerBack()
    {
        var prompt = HttpExchange.PostJson(practice.LobbyUrl + Config.ServerGroupsPath, "{}");
        Frame();
        Assert.Contains(PracticeServer.GroupName, prompt.Text);

        // The delay runs on the shared clock: one frame without a skip leaves the request open,
        // and skipping the same 2 lets the next frame finish it.
        practice.Switches.Delay = 2;
        var late = HttpExchange.Get(practice.ReviewUrl);
        Frame();
        Assert.False(late.IsDone);
        Skip(2);
        Frame();
        Assert.Equal((true, null), (late.IsDone, late.Error));
    }

    string[] Open()
    {
        World.Connect(LoopbackServer.Host, practice.Ports.World);
        return Frame();
    }

    string[] Frame()
    {
        // Clearing first limits the result to this frame. The order after that matters too: the
        // server must have settled before the pump can deliver its replies. The result is a copy,
        // since the next call empties Received.
        Received.Clear();
        Lockstep.Settle(practice);
        World.Pump();
        return [.. Received];
    }
}
