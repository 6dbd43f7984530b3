namespace Orvane.Tests;

/// <summary>From the first second into the world, when all goes well.</summary>
public class RoadJourneys : Journey
{
    readonly List<object> heard = [];

    public RoadJourneys() => Server.Heard += heard.Add;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerReachesTheCharacterList(bool isPortrait)
    {
        if (isPortrait)
            TurnWindow();
        var form = isPortrait ? "portrait" : "landscape";
        PassLogos();
        WaitFor("Start");
        Picture($"start-{form}");
        OpenServerList();
        Picture($"servers-{form}");
        Click(PracticeServer.GroupName);
        WaitFor("Your characters");
        Picture($"characters-{form}");

        Assert.Equal(1, Stage.Preferences.GetInt(Constants.Key.LAUNCHED));
    }

    void Picture(string name)
    {
        Pass(1.2);
        SavePicture(name);
    }
}
