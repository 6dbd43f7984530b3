/*
 * Sends commands that begin with two slashes from a logged-in client and reads their effect off
 * the screen. Send wraps a line in a CheatCommand packet, and the tests wait for the text that
 * answers it before they go on.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public sealed class CommandJourneys() : FieldJourney(isSaved: true, hasBots: true)
{
    [Fact]
    public void AVeteranStandsAmongBotsAndIsStillOneTomorrow()
    {
        EnterWorld();
        WaitFor("Tobin");

        Send("//veteran");
        WaitFor("You are a veteran.");
        Send("//clock 1d");
        WaitFor("in the world.");
        Pass(40);
        SavePicture("town");
        Assert.Equal(Server.Now, GameTime.Get().NowSeconds, tolerance: 1);
        // The gap between the server's clock and the stage's. Time runs on during the restart, so
        // the gap is compared, not the time itself.
        double then = Server.Now - Stage.Clock.GetUtcNow().ToUnixTimeSeconds();

        Restart();

        WaitFor("Tobin");
        Assert.Equal((50, Job.WARRIOR), (Me.GetPlayerLevel(), Me.GetJob()));
        Assert.Equal(then, Server.Now - Stage.Clock.GetUtcNow().ToUnixTimeSeconds(), tolerance: 2);
    }

    [Fact]
    public void HelpListsTheCommands()
    {
        EnterWorld();

        Send("//help");

        WaitFor("//veteran");
        Pass(0.5);
        SavePicture("help");
        Click("OK");
        WaitUntilGone("//veteran");
    }

    static void Send(string line) => WorldClient.Get().SendPacket(new CheatCommand { command = line });
}
