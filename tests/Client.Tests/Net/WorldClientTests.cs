/*
 * Covers what the world client does itself with certain packets, such as setting the server clock
 * or handing out moves, and how its closing reaches the chat connection.
 */
namespace Orvane.Tests;

public class WorldClientTests : ConnectionTest
{
    [Fact]
    public void APingSetsTheServerClockAndIsPublished()
    {
        World.AddDeserializeHandlePacket(Packet.Of(new Ping { time = 1_000_000, latency = 250 }));
        Expect("Ping");

        Pass(2);
        // The latency is in milliseconds and is added to the time: 1,000,000 + 0.25 + 2 seconds
        // passed.
        Assert.Equal(1_000_002.25, GameTime.Get().NowSeconds, precision: 3);
    }

    /// <summary>
    /// 1e12 seconds are over 31,000 years, beyond what a DateTime can hold.
    /// </summary>
    [Theory]
    [InlineData(double.NaN)]
    [InlineData(double.NegativeInfinity)]
    [InlineData(1e12)]
    public void APingWhoseTimeIsNoDateIsIgnored(double time)
    {
        double before = GameTime.Get().NowSeconds;
        World.AddDeserializeHandlePacket(Packet.Of(new Ping { time = time }));
        World.Pump();

        Assert.Equal(before, GameTime.Get().NowSeconds);
        Assert.Empty(Received);
    }

    [Fact]
    public void MovesReachOnlyThoseWhoAskForThem()
    {
        var batch = new PacketGathering { unitMoves2 = { new() }, unitMoves = { new() }, packets = { Packet.Of(new GotMail()) } };
        Connect();
        Server.Send(batch);
        // Arrives after the batch, so its entry proves that the moves were handled without being
        // published.
        Server.Send(new ClearChat());
        Expect("GotMail", "ClearChat");

        World.UnitMoves.AddListener(this);
        Server.Send(batch);
        // The packets of a batch come before its moves, whatever their order in the initializer.
        Expect("GotMail", "UnitMove", "UnitMove2");
    }

    [Fact]
    public void AnUnpublishedCloseStillTakesTheChatDown()
    {
        using var chat = new ChatStandIn(Received);
        World.Chat = chat;
        Connect();
        chat.Connect(LoopbackServer.Host, Server.Port);
        PumpUntil(() =>
        {
            // PumpUntil pumps only the world, so the chat has to be pumped here.
            chat.Pump();
            return chat.Connected;
        });

        World.Close(forceClose: true, isDispatchEvent: false);

        // The world's own disconnection is not in the list, as no event was asked for.
        Assert.Equal(["chat closed, asked for: True"], Received);
    }

    sealed class ChatStandIn(List<string> received) : Client(DefaultBufferSize)
    {
        protected override void HandleDisconnected(bool forceClose, bool isDispatchEvent) =>
            received.Add($"chat closed, asked for: {forceClose}");
    }
}
