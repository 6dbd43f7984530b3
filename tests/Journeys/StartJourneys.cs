/*
 * Starts the game, lets one second pass and checks that its picture has more than two distinct
 * pixel colours, then turns the window and checks again.
 */
namespace Orvane.Tests;

public class StartJourneys : Journey
{
    [Fact]
    public void TheGameShowsSomethingInBothFormsWithinASecond()
    {
        Start();
        Pass(1);
        Assert.True(ShowsAPicture("landscape"));

        TurnWindow();

        Assert.True(ShowsAPicture("portrait"));
    }

    // A cleared window has one colour.
    bool ShowsAPicture(string name) => Texture.Decode(File.ReadAllBytes(SavePicture(name)))!.Pixels.Distinct().Count() > 2;
}
