/*
 * Checks how long a frame must rest to keep a given rate, from the time at which it ended.
 */
namespace Orvane.Tests;

public sealed class FramePacerTests
{
    [Fact]
    public void OversleepingDoesNotSlowTheRateAndAStallIsNotMadeUpFor()
    {
        var pacer = new FramePacer();
        double RestAt(int milliseconds) => pacer.RestAfterFrame(TimeSpan.FromMilliseconds(milliseconds), 20).TotalMilliseconds;

        // Frames are due every 50 ms: at 57 the next is due at 100, leaving 43. The stall at 900
        // restarts the count, leaving 45 at 905.
        Assert.Equal([50, 43, 0, 45], [RestAt(0), RestAt(57), RestAt(900), RestAt(905)]);
    }

    [Fact]
    public void ADisplayThatIsAHairFasterThanTheRateSetsThePace()
    {
        var pacer = new FramePacer();
        pacer.RestAfterFrame(TimeSpan.Zero, 20);
        // The display's lead grows to 19.9 ms by the last refresh.
        for (int refresh = 2; refresh < 200; refresh++)
            Assert.Equal(TimeSpan.Zero, pacer.RestAfterFrame(TimeSpan.FromMilliseconds(refresh * 49.9), 20));
    }
}
