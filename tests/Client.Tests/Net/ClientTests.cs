/*
 * Tests the socket side of the client against a loopback server: connecting, framing, closing,
 * pings and timeouts. Network work goes on outside the pump, but its results reach listeners only
 * through World.Pump, which Expect and Pass call. Connect leaves an open connection and an empty
 * list Received, so later entries belong to the step under test. Time limits use the stage's
 * manual clock, while waiting for the network uses real time.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Orvane.Tests;

public class ClientTests : ConnectionTest
{
    [Fact]
    public void AConnectIsReportedByThePumpAndBeforeTheFirstPacket()
    {
        World.Connect("localhost", Server.Port);
        Server.Accept();
        Server.Send(new GotMail());

        // The server has accepted already, but the state changes only in a pump.
        Assert.False(World.Connected);
        Expect(Connected, "GotMail");
    }

    /// <summary>
    /// Port 70,000 is above the highest one, 65,535, and the empty host names nobody, so failures
    /// before any network traffic are reported the same way as a refusal.
    /// </summary>
    [Theory]
    [InlineData(LoopbackServer.Host, 1)]
    [InlineData(LoopbackServer.Host, 70_000)]
    [InlineData("", 1)]
    public void AConnectThatCannotSucceedFailsOnce(string host, int port)
    {
        World.Connect(host, port);

        Expect(ConnectFailed);
        Pass(60);
        Assert.Empty(Received);
    }

    [Fact]
    public void AHostThatDoesNotAnswerRunsOutOfTime()
    {
        // Once its backlog is full, a listener that accepts nobody leaves further connects unanswered.
        using var deaf = new TcpListener(IPAddress.Loopback, 0);
        deaf.Start(backlog: 1);
        int port = ((IPEndPoint)deaf.LocalEndpoint).Port;
        var sockets = new List<Socket>();
        // A null from Connect means it timed out and ends the loop. Ten sockets would mean that no
        // connect ever timed out, which the range below rejects.
        while (sockets.Count < 10 && TimeOutTcpClient.Connect(LoopbackServer.Host, port, timeoutMSec: 100) is { } socket)
            sockets.Add(socket);

        sockets.ForEach(socket => socket.Dispose());
        Assert.InRange(sockets.Count, 0, 9);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALateConnectClosesItsOwnSocketAndDoesNothingElse(bool wasReplaced)
    {
        using var slowServer = new LoopbackServer();
        using var mayFinish = new ManualResetEventSlim();
        var openPromptly = World.OpenSocket;
        // Holds the connect back until the test lets it go. The third argument is not passed on,
        // so the late connect really opens a socket.
        World.OpenSocket = (host, port, _) => mayFinish.Wait(LoopbackServer.WaitLimit) ? openPromptly(host, port, default) : null;
        World.Connect(LoopbackServer.Host, slowServer.Port);
        // Only the first connect is to be held, so the prompt opener must be back before Connect
        // runs.
        World.OpenSocket = openPromptly;
        if (wasReplaced)
            Connect();
        else
            World.Close(forceClose: true, isDispatchEvent: true);

        mayFinish.Set();
        slowServer.Accept();

        // Null means that the client closed the socket that came too late.
        Assert.Null(slowServer.Receive());
        World.Pump();
        Assert.Equal(wasReplaced, World.Connected);
        Assert.Empty(Received);
    }

    [Fact]
    public void FramesCutIntoSingleBytesArriveAndBadOnesAreSkipped()
    {
        // Four length bytes, highest first, count the two bytes that follow. Those are masked with
        // the key: the Protobuf tag of field 1 and the value 105 as packet type.
        byte[] unknownType = [0, 0, 0, 2, 0x08 ^ FrameFormat.DefaultKey, 105 ^ FrameFormat.DefaultKey];
        // The type promises a batch, but the body is a Test, so unpacking fails after the envelope
        // was read.
        var damagedBatch = new Packet { type = Packet.Type.PacketGathering }.Set(new Test { text = "\b" });
        Connect();

        foreach (byte single in unknownType.Concat(Server.FrameOf(damagedBatch)).Concat(Server.FrameOf(Packet.Of(new GotMail()))))
            Server.Socket.Send([single]);

        Expect("GotMail");
        Assert.True(World.Connected);
    }

    [Theory]
    [InlineData("FFFFFFFF")]
    [InlineData("7FFFFFFF")]
    public void AnImpossibleLengthEndsTheConnection(string header)
    {
        Connect();
        // Read as a signed number, the first header is -1 and the second 2,147,483,647. The header
        // alone must end the connection, without waiting for a body.
        Server.Socket.Send(Convert.FromHexString(header));

        Expect(Disconnected);
        Assert.Null(Server.Receive());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AServerThatVanishesWithinAFrameLeavesNothingBehind(bool resets)
    {
        Connect();
        // Nine bytes are the length and the first five of the body, so the client is left in the
        // middle of a frame.
        Server.Socket.Send(Server.FrameOf(Packet.Of(new Test { text = "never finished" }))[..9]);
        // Lingering for zero seconds makes Close reset the connection; without it the connection
        // ends in the ordinary way.
        Server.Socket.LingerState = new LingerOption(resets, 0);
        Server.Socket.Close();
        Expect(Disconnected);

        // Bytes kept from the broken frame would shift the framing of the new connection, and the
        // mail would not arrive.
        Connect();
        Server.Send(new GotMail());
        Expect("GotMail");
    }

    [Fact]
    public void AServersLastWordsComeBeforeItsDisconnection()
    {
        Connect();
        Server.Send(new DisconnectedByOtherDevice());
        Server.Socket.Close();

        Expect("DisconnectedByOtherDevice", Disconnected);
    }

    [Fact]
    public void WhatWasSentBeforeACloseStillGoesOut()
    {
        Connect();
        World.SendPacket(new Logout());
        World.CloseSilently();

        Assert.Equal(Packet.Type.Logout, Server.Receive()?.type);
        Assert.Null(Server.Receive());
        Assert.Empty(Received);
    }

    [Fact]
    public void AServerThatDoesNotReadHoldsUpNeitherSendingNorTheEnd()
    {
        var large = new Test { text = new string('x', 1_000_000) };
        Connect();
        var started = Stopwatch.StartNew();

        // About 100 MB is more than the socket buffers are expected to take, so sending must not
        // block, and Dispose must not wait for the rest to go out.
        for (int i = 0; i < 100; i++)
            World.SendPacket(large);
        World.Dispose();

        Assert.True(started.Elapsed < LoopbackServer.WaitLimit);
    }

    [Fact]
    public void AMessageThatCannotBeEncodedIsDroppedAlone()
    {
        Connect();
        World.SendPacket(new Say { type = (Say.NonChatType)99, text = "a secret" });
        World.SendPacket(new GetMailbox());

        Assert.Equal(Packet.Type.GetMailbox, Server.Receive()?.type);
        // The error is logged without the text of the message, which may be private.
        Assert.DoesNotContain("a secret", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void ItPingsEveryTenSeconds()
    {
        Connect();
        Pass(9.9);
        // Other traffic does not put off the ping.
        World.SendPacket(new GetMailbox());
        Pass(0.2);

        Assert.Equal([Packet.Type.GetMailbox, Packet.Type.Ping], [Server.Receive()!.type, Server.Receive()!.type]);
    }

    [Theory]
    [InlineData(false, 50)]
    [InlineData(true, 30)]
    public void ThirtySecondsWithoutAPingInAFrameOfItsOwnEndTheConnection(bool isBatched, double endsAt)
    {
        const double PingAt = 20;
        Connect();
        Pass(PingAt);
        Server.Send(isBatched ? new PacketGathering { packets = { Packet.Of(new Ping()) } } : new Ping());
        Server.Send(new GotMail());
        Expect("Ping", "GotMail");

        // A ping of its own at 20 seconds moves the end to 50. One in a batch does not count, so
        // the end stays at 30, counted from the connect. The check falls 0.1 seconds before and
        // after it.
        Pass(endsAt - PingAt - 0.1);
        Assert.True(World.Connected);
        Pass(0.2);
        Assert.Equal([Disconnected], Received);
    }

    [Fact]
    public void PumpingAQuietConnectionMakesNoGarbage()
    {
        Connect();
        // A pending request makes the measured pumps look after expiry too.
        World.SendPacket(new GetMailbox(), Note);
        Stage.Each(FramePhase.Late, World.Pump);

        Assert.Equal(0, GarbageOf(frames: 100));
    }
}
