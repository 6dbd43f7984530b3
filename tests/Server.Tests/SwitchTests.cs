/*
 * Checks the switches that make the practice server misbehave on purpose: silence, late frames,
 * refused or ignored requests, rubbish in the stream, lobby states and a full stop. Each test sets
 * a switch, lets a scripted client or a web request run into it, and looks at what arrives. Time
 * is driven by the test through Pass, Clock.Advance or Server.Tick, so delays are measured on the
 * server's clock.
 */
using System.Net;
using System.Net.Sockets;

namespace Orvane.Tests;

public sealed class SwitchTests : ServerTest
{
    [Fact]
    public void ASilentServerNeitherAnswersNorActsNorPings()
    {
        Switches.IsSilent = true;
        var client = Connect("7");

        client.Send(client.NewSignup("Ada"));
        // Twelve seconds pass in steps of one, long enough for a ping to show up in the inbox if
        // silence did not hold it back.
        Pass(12, step: 1);

        Assert.Empty(client.Inbox);
        Switches.IsSilent = false;
        // The signup sent during the silence was not kept for later: no character exists once the
        // server speaks again.
        Assert.Empty(NamesOf("7"));
    }

    [Theory]
    [InlineData(0.2, 0, 0, 0.2, 0.2)]
    [InlineData(0.2, 0.1, 0, 0.21, 0.3)]
    [InlineData(0, 0, 0.15, 0, 0.15)]
    public void FramesAreAsLateAsTheSwitchesSayAndStayInOrder(
        double delay, double jitter, double hiccup, double least, double most)
    {
        // Lateness is measured in these steps, and the limits below allow two of them: a delay of
        // 0.2 passes with anything from 0.18 to 0.22.
        const double Step = 0.01;
        var ada = Enter("Ada");
        Switches.Delay = delay;
        Switches.Jitter = jitter;
        Switches.Hiccup = hiccup;
        List<double> sent = [], lateness = [];

        for (int step = 0; lateness.Count < 100; step++)
        {
            // A frame goes out each 0.05 seconds, while lateness can reach 0.3, so several are
            // under way together and could overtake one another.
            if (step % 5 == 0)
            {
                Server.Push("Ada", new UnitLeft { unitID = sent.Count });
                sent.Add(Server.Now);
            }
            Server.Settle();
            foreach (var arrived in ada.Inbox.OfType<UnitLeft>())
            {
                // Frames are numbered as they are pushed, and lateness.Count is the number
                // expected next. A lost, doubled or overtaking frame fails here, and the same
                // index finds the time of its push.
                Assert.Equal(lateness.Count, arrived.unitID);
                lateness.Add(Server.Now - sent[lateness.Count]);
            }
            // Without this, frames already counted would be read again in the next step.
            ada.Inbox.Clear();
            Clock.Advance(Step);
        }

        Assert.InRange(lateness.Min(), least - 2 * Step, least + 2 * Step);
        Assert.InRange(lateness.Max(), most - 2 * Step, most + 2 * Step);
    }

    [Fact]
    public void ARefusedRequestGetsTheChosenStatusAndAnIgnoredOneNothing()
    {
        var client = Connect("7");
        Switches.Refuse<Signup>(StatusCode.ROOM_FULL);
        Assert.Equal(StatusCode.ROOM_FULL, client.Request<SignupResult>(client.NewSignup("Ada")).status);

        Switches.Ignore<Signup>();
        Assert.Throws<TimeoutException>(() => client.Request<SignupResult>(client.NewSignup("Ada")));
        // Neither the refused signup nor the ignored one created a character.
        Assert.Empty(NamesOf("7"));
    }

    [Theory]
    [InlineData(Rubbish.SingleBytes, true, false)]
    [InlineData(Rubbish.UnknownType, true, true)]
    [InlineData(Rubbish.BrokenRecord, true, true)]
    [InlineData(Rubbish.Noise, true, true)]
    [InlineData(Rubbish.HugeLength, false, false)]
    public void RubbishGoesOutWithTheFrames(Rubbish rubbish, bool isSurvived, bool isSkipped)
    {
        var ada = Enter("Ada");
        Switches.Rubbish = rubbish;

        Server.Push("Ada", new UnitLeft { unitID = 99 });
        Server.Settle();

        // isSurvived stands for two things: the connection holds and the real frame arrives.
        // HugeLength costs both, while SingleBytes costs nothing and is not even counted as
        // unreadable.
        Assert.Equal((isSurvived, isSurvived, isSkipped),
            (ada.IsConnected, ada.Inbox.OfType<UnitLeft>().Any(), ada.UnreadableFrames > 0));
    }

    [Theory]
    [InlineData(LobbyState.Open, 0, 1)]
    [InlineData(LobbyState.Busy, -1, 1)]
    [InlineData(LobbyState.Closed, -3, -3)]
    [InlineData(LobbyState.Full, -4, 1)]
    [InlineData(LobbyState.Forgetful, 0, -7)]
    [InlineData(LobbyState.Confused, 0, -2)]
    public void TheLobbyAnswersNewcomersAndThoseWhoWaitByItsState(LobbyState state, int toNewcomer, int toWaiting)
    {
        // This ticket is taken before the state changes, so "7" is already waiting when "8" comes
        // as a newcomer. With Full, for example, "8" gets -4 while "7" still gets 1.
        string ticketSerial = TakeTicket("7").GetProperty("ticket_id").GetString()!;

        Switches.Lobby = state;

        Assert.Equal(toNewcomer, TakeTicket("8").GetProperty("status").GetInt32());
        Assert.Equal(toWaiting, Ask("api/wait_login_ticket", new { ticketSerial }).GetProperty("status").GetInt32());
    }

    [Fact]
    public async Task ASilentLobbyHoldsItsReplyUntilTheStateChanges()
    {
        Switches.Lobby = LobbyState.Silent;
        var reply = Begin("api/server_groups", new { });
        // The state may change only once the request is held; otherwise it would meet Broken
        // directly and the holding would go untested.
        Assert.True(SpinWait.SpinUntil(() => Ticked(Server.HeldWebRequests == 1), PracticeServer.WaitLimit));

        Switches.Lobby = LobbyState.Broken;
        Server.Tick();

        Assert.Equal(HttpStatusCode.InternalServerError, (await reply).StatusCode);
    }

    [Fact]
    public void AStoppedServerRefusesAndComesBackOnItsPortsWithEverybodyWhereTheyStood()
    {
        var ada = Enter("Ada");
        Walk(ada, "@WARP_1101");

        Server.Stop();
        Server.Settle();
        Assert.False(ada.IsConnected);
        Assert.Throws<SocketException>(() => Connect("Ada"));

        Server.Start();
        var again = Connect("Ada");
        again.LogIn();
        // The first client keeps the position it last knew after its connection is cut, so it can
        // be compared with the new login.
        Assert.Equal(ada.Position, again.Position);
    }
}
