/*
 * Follows requests of the world client from sending to their callback: ids, the loading overlay,
 * expiry and what a lost or replaced connection does to them. Replies come over the loopback
 * server or are queued directly with AddDeserializeHandlePacket, and take effect in a pump.
 * Callbacks, overlay and published packets write into the one list Received, so its order is what
 * the tests assert.
 */
namespace Orvane.Tests;

public class ClientRequestTests : ConnectionTest
{
    [Fact]
    public void RepliesFindTheirRequestsByIdAndAreThenPublished()
    {
        Connect();
        World.SendPacket(
            new CheckNameDuplicate { name = "Ada" }, reply => Received.Add($"{reply?.Get<CheckNameDuplicate.Result>()?.status}"));
        World.SendPacket(new FieldJoined());
        World.SendPacket(new GetMailbox(), Note, withLoading: true, loadingType: 1);
        Packet[] sent = [Server.Receive()!, Server.Receive()!, Server.Receive()!];
        // Only a packet with a callback takes a number; the one sent without has id 0.
        Assert.Equal([1, 0, 2], sent.Select(packet => packet.id));
        Assert.Equal("Ada", sent[0].Get<CheckNameDuplicate>()?.name);

        // Replies come out of order, the first inside a batch. The last one repeats id 2, whose
        // request is already answered, so it is published without a callback.
        Server.Send(new PacketGathering { packets = { Packet.Of(new GetMailbox.Result(), id: 2) } });
        Server.Send(new CheckNameDuplicate.Result { status = -5 }, id: 1);
        Server.Send(new GetMailbox.Result(), id: 2);

        Expect(
            "show 1", "hide", "callback GetMailboxResult", "GetMailboxResult",
            "-5", "CheckNameDuplicateResult",
            "GetMailboxResult");
    }

    [Fact]
    public void ARequestExpiresAfterFifteenSeconds()
    {
        Connect();
        World.SendPacket(new GetMailbox(), Note, withLoading: true);

        // The two steps add up to 15.1 seconds and so lie on either side of the limit.
        Pass(14.9);
        Assert.Equal(["show 0"], Received);
        Pass(0.2);
        Assert.Equal(["show 0", "hide", "callback null"], Received);
    }

    [Fact]
    public void AReplyInTheFrameOfItsExpiryIsDelivered()
    {
        Connect();
        World.SendPacket(new GetMailbox(), Note);
        // The reply is queued before the long frame, so reply and expiry fall into the same pump
        // and the reply has to win.
        World.AddDeserializeHandlePacket(Packet.Of(new GetMailbox.Result(), id: 1));

        Pass(16);

        Assert.Equal(["callback GetMailboxResult", "GetMailboxResult"], Received);
    }

    [Fact]
    public void ARequestWhileDownFailsAtOnceAndNeverGoesOut()
    {
        World.Connect(LoopbackServer.Host, Server.Port);
        World.SendPacket(new BuyShopProduct(), Note, withLoading: true);
        // No overlay entry appears, since the request fails before it is shown. The entry stays in
        // the list and is expected again below.
        Assert.Equal(["callback null"], Received);

        Server.Accept();
        Expect("callback null", Connected);
        World.SendPacket(new GetMailbox(), Note);
        var sent = Server.Receive();
        // The failed request used up id 1.
        Assert.Equal((Packet.Type.GetMailbox, 2), (sent?.type, sent?.id));
    }

    [Fact]
    public void ALostConnectionTakesTheOverlayDownAtOnceAndOnlyOnce()
    {
        Connect();
        World.SendPacket(new GetMailbox(), Note, withLoading: true);
        Server.Socket.Close();
        Expect("show 0", "hide", Disconnected);

        // The callback is not called at the loss but when the request expires, and by then there
        // is no overlay left to hide.
        Pass(16);
        Assert.Equal(["callback null"], Received);
    }

    [Fact]
    public void ANewConnectDropsWhatWasUnderWayButNotWithItsOverlayUp()
    {
        Connect();
        World.SendPacket(new GetMailbox(), Note, withLoading: true);
        World.AddDeserializeHandlePacket(Packet.Of(new GotMail()));

        // The pending callback is never called and the queued mail is dropped, but the overlay
        // must go, as no reply will hide it any more.
        World.Connect(LoopbackServer.Host, Server.Port);

        Expect("show 0", "hide", Connected);
        Pass(16);
        Assert.Empty(Received);
    }

    [Fact]
    public void AHandlerThatReconnectsHearsNoMoreOfTheOldServer()
    {
        Connect();
        World.SendPacket(new Logout(), _ => World.Connect(LoopbackServer.Host, Server.Port));
        World.AddDeserializeHandlePacket(Packet.Of(new Logout.Result(), id: 1));
        World.AddDeserializeHandlePacket(Packet.Of(new GotMail()));

        // The reply being handled is still published after its callback has reconnected; the mail
        // queued behind it is not.
        Expect("LogoutResult", Connected);
    }

    [Fact]
    public void AFailingCallbackStopsNothing()
    {
        Connect();
        World.SendPacket(new GetMailbox(), _ => throw new InvalidOperationException());
        Server.Send(new GetMailbox.Result(), id: 1);
        Server.Send(new GotMail());

        Expect("GetMailboxResult", "GotMail");
        // The exception ends up as one logged error that names the request and its id.
        Assert.Contains("GetMailbox (id 1)", Assert.Single(TakeErrors()));
    }
}
