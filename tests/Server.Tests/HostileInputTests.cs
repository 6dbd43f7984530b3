/*
 * Confronts the server with broken, empty and unfinished input and with a long reply that nobody
 * reads, and checks that at most the connection concerned is ended while others are still served.
 * Time limits are reached by passing seconds on the test clock, and a handler that throws shows up
 * when ServerTest is disposed.
 */
using System.Net;
using System.Text;

namespace Orvane.Tests;

public sealed class HostileInputTests : ServerTest
{
    [Theory]
    [InlineData(Rubbish.UnknownType)]
    [InlineData(Rubbish.BrokenRecord)]
    [InlineData(Rubbish.Noise)]
    [InlineData(Rubbish.HugeLength)]
    public void RubbishEndsItsOwnConnectionAndNoOther(Rubbish rubbish)
    {
        var vandal = Enter("Vandal");
        var bea = Enter("Bea");

        vandal.SendBytes(rubbish.ToBytes(Server.Options.Key));
        Pass(0.1);

        Assert.False(vandal.IsConnected);
        Assert.Equal(vandal.Me!.id, bea.Take<UnitLeft>().unitID);
        Assert.Equal(["Bea"], Server.PlayersOnline);
    }

    [Fact]
    public void NoEmptyRecordOfAnyKindTripsAHandler()
    {
        Server.AddCharacter("7", "Ada");
        var client = Connect("7");
        // OfType drops the packet types for which RecordOf gives null.
        foreach (var kind in Enum.GetValues<Packet.Type>().Select(MessageCatalogue.RecordOf).OfType<Type>())
        {
            // The request just sent may have taken the character out of the world, and the rest
            // should still meet a logged-in player.
            if (Server.PlayersOnline.Count == 0)
                client.LogIn();
            client.Send((IExtensible)Activator.CreateInstance(kind)!);
            Server.Settle();
            Assert.True(client.IsConnected, kind.FullName);
        }
    }

    [Fact]
    public void AConnectionThatNeverFinishesARequestIsEnded()
    {
        var idler = Connect("7");
        var bea = Enter("Bea");

        // Its pings disappear in a frame that is never whole.
        idler.SendBytes([0, 0, 0x10, 0]);
        // Bea makes no request in these 62 seconds either, but her pings arrive whole and keep her
        // connected.
        Pass(62, step: 1);

        Assert.Equal((false, true), (idler.IsConnected, bea.IsConnected));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALongReplyCutsOffOnlyAReaderWhoStandsStill(bool reads)
    {
        var reader = Enter("Ada");
        string page = new('a', 2000);
        // 12,000 mails of 2,000 letters make 24 million characters, so that the reply cannot all
        // leave at once for a client that reads nothing.
        Server.With("Ada", player => player.State<Mailbox>().Mails.AddRange(
            Enumerable.Range(1, 12_000).Select(id => new TMail { id = id, text = page })));

        if (!reads)
            Server.Detach(reader);
        reader.Send(new GetMailbox());
        Pass(9, step: 1);
        Assert.Equal(["Ada"], Server.PlayersOnline);
        // The system may take some more for a reader who stands still, and the time then starts anew.
        Pass(12, step: 1);

        Assert.Equal(reads, Server.PlayersOnline.Count == 1);
        // Summed, so that it does not matter whether the mails come in one reply or several.
        Assert.Equal(reads ? 12_000 : 0, reader.Inbox.OfType<GetMailbox.Result>().Sum(reply => reply.player_mails.Count));
    }

    [Theory]
    [InlineData("EHLO there\r\n\r\n")]
    [InlineData("POST /api/server_groups HTTP/1.1\r\nContent-Length: -1\r\n\r\n")]
    public void TheLobbyHangsUpOnWhatIsNotHttp(string text)
    {
        var vandal = new ScriptedClient(Server, "7", Server.Ports.Lobby);

        vandal.SendBytes(Encoding.ASCII.GetBytes(text));

        Assert.True(SpinWait.SpinUntil(() => Ticked(!vandal.IsConnected), PracticeServer.WaitLimit));
        // The lobby goes on serving, and a body that is a JSON array brings no error status.
        Assert.Equal(HttpStatusCode.OK, Fetch("api/server_groups", new[] { "not an object" }).StatusCode);
    }
}
