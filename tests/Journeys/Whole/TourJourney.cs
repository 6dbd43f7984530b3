namespace Orvane.Tests;

/// <summary>A veteran opens the screens by the ways that lead to them, and closes each again.</summary>
public sealed class TourJourney() : ScreenJourney(hasEvents: true)
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryWayLeadsToItsScreenAndBack(bool isPortrait)
    {
        EnterWorld();
        BecomeVeteran();
        if (isPortrait)
            TurnWindow();

        var lost = OpenScreens();

        Assert.True(lost.Count == 0, string.Join('\n', lost));
    }
}
