/*
 * Runs a world beside a computer clock that the tests move by hand, and checks how far Server.Now
 * follows it. A test jumps with Clock.Sleep, lets the server take the jump in with Server.Settle,
 * and only then reads the time. The constructor swaps in a server that saves to a temporary
 * folder, so that a second Replace(Saved) can start from that save.
 */
namespace Orvane.Tests;

/// <summary>The world's time where the computer's date runs away from it.</summary>
public sealed class ClockTests : ServerTest
{
    const double Hour = TimeSpan.SecondsPerHour, Night = 8 * Hour;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-clock");

    public ClockTests() => Replace(Saved);

    ServerOptions Saved => Options with { SaveFile = Path.Combine(folder.FullName, "world.json") };

    public override void Dispose()
    {
        // The server goes first, since its save file is in the folder that is deleted next.
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Fact]
    public void TheWorldMakesUpForTheComputersSleep()
    {
        var ada = Enter("Ada");
        Server.Command("Ada", "//clock 3h");
        double bedtime = Server.Now;
        bool isDue = false;
        // Due one second before the night is over, so the jump of 28,800 seconds has to carry the
        // timer past its time.
        Server.Timers.After(Night - 1, () => isDue = true);

        Clock.Sleep(Night);
        Server.Settle();
        ada.Update();

        Assert.Equal(bedtime + Night, Server.Now, 0.01);
        Assert.Equal(Server.Now, ada.Inbox.OfType<Ping>().Last().time, 0.01);
        Assert.True(isDue);
        Assert.Equal(["Ada"], Server.PlayersOnline);

        // The next run starts from the date, which has the night in it.
        Replace(Saved);
        Assert.Equal(bedtime + Night, Server.Now, 0.01);
    }

    /// <summary>
    /// A negative change sets the date back. In the last case the date stands at +8, 0 and +9
    /// hours, and the world gains 9: the furthest date reached, not the 17 hours of both forward
    /// jumps.
    /// </summary>
    [Theory]
    [InlineData(new[] { 50.0 }, 0)]
    [InlineData(new[] { -Night }, 0)]
    [InlineData(new[] { Night, -Night }, Night)]
    [InlineData(new[] { Night, -Night, Night + Hour }, Night + Hour)]
    public void WhoeverSetsTheDateNeverTurnsTheWorldBack(double[] changes, double gain)
    {
        double before = Server.Now;
        foreach (double change in changes)
        {
            Clock.Sleep(change);
            Server.Settle();
        }
        Assert.Equal(before + gain, Server.Now, 0.01);
    }
}
