/*
 * Runs clock labels through simulated time and checks their texts and end callbacks. CountDown and
 * CountUp take a moment in game time and a function that turns the remaining or passed time into
 * text.
 */
namespace Orvane.Tests;

public sealed class ClockLabelTests : ScreenTest
{
    [Fact]
    public void ACountdownShowsEverySecondOnceAndThenEndsOnce()
    {
        var label = Build<ClockLabel>("<ClockLabel />");
        var shown = new List<string>();
        int ends = 0;
        label.CountDown(GameTime.Get().NowSeconds + 3.5, left => $"{(int)left.TotalSeconds}", () => ends++);
        // The loop goes on well past the end, so a second end would be counted. A text is noted
        // only when it differs from the last.
        for (int frame = 0; frame < 60 * 6; frame++)
        {
            if (shown.LastOrDefault() != label.Text)
                shown.Add(label.Text);
            Frames(1);
        }

        Assert.Equal(["3", "2", "1", "0", ""], shown);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void AClockThatIsGivenAnotherTimeForgetsTheEndOfTheFirst()
    {
        var label = Build<ClockLabel>("<ClockLabel />");
        label.CountDown(GameTime.Get().NowSeconds + 1, static _ => "first", static () => Assert.Fail("The first end came."));
        label.CountUp(GameTime.Get().NowSeconds - 60, static passed => $"{(int)passed.TotalSeconds}");

        // Long enough for the first end, due after 1 second, to have come. 60 + 2.5 seconds is cut
        // to 62.
        Pass(2.5);

        Assert.Equal("62", label.Text);
    }
}
