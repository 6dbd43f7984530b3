namespace Orvane.Tests;

public sealed class FramePacerTests
{
    [Fact]
    public void OversleepingDoesNotSlowTheRateAndAStallIsNotMadeUpFor()
    {
        var pacer = new FramePacer();
        double RestAt(int milliseconds) => pacer.RestAfterFrame(TimeSpan.FromMilliseconds(milliseconds), 20).TotalMilliseconds;

        Assert.Equal([50, 43, 0, 45], [RestAt(0), RestAt(57), RestAt(900), RestAt(905)]);
    }
}
