namespace Orvane.Tests;

/// <summary>From the first second into the world, when all goes well.</summary>
public class RoadJourneys : Journey
{
    readonly List<object> heard = [];

    public RoadJourneys() => Server.Heard += heard.Add;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerMakesACharacterAndStepsIntoTheWorld(bool isPortrait)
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

        MakeCharacter("Maren");

        Assert.Equal(["Maren"], Server.PlayersOnline);
        Assert.NotEmpty(Assert.Single(heard.OfType<Login>()).ticket_id);
        Assert.Equal(1, Stage.Preferences.GetInt(Constants.Key.LAUNCHED));
    }

    [Fact]
    public void TheChosenCharacterIsTheOneThatEnters()
    {
        PassLogos();
        Server.AddCharacter(Account, "Tobin");

        EnterWorld("Maren");

        Assert.Equal(["Maren"], Server.PlayersOnline);
    }

    void Picture(string name)
    {
        Pass(1.2);
        SavePicture(name);
    }
}
