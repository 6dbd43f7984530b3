/*
 * Checks which weather effects are drawn on which maps, and how the screen saver starts and ends.
 * Commands set the sky or the clock, GoTo changes the map and lets it settle, and Shows asks the
 * scene whether an effect is switched on.
 */
namespace Orvane.Tests;

public sealed class WeatherJourneys : FieldJourney
{
    const int Rimefell = 1104;

    [Fact]
    public void RainAndSnowComeAndGoAndStayOutdoors()
    {
        EnterWorld();
        WaitFor("[sun]");

        Command("//sky rain");
        Pass(1.5);
        SavePicture("rain");
        Assert.True(Sees("[rain]") && Shows("fxRain"));
        GoTo(Inn);
        Assert.False(Shows("fxRain"));
        GoTo(Town);
        Assert.True(Shows("fxRain"));
        GoTo(Rimefell);
        // The same command as in town, but on this map the rain falls as snow.
        Command("//sky rain");
        Pass(1.5);
        Assert.True(Shows("fxSnow") && !Shows("fxRain"));
        SavePicture("rimefell");
        GoTo(Town);

        Command("//sky snow");
        WaitUntil(() => Shows("fxSnow") && !Shows("fxRain"));
        Pass(1.5);
        SavePicture("snow");
        GoTo(Barrow);
        Assert.False(Shows("fxSnow"));
        GoTo(Town);

        Command("//clock 3m");
        WaitUntil(() => Sees("[sun]") && !Shows("fxSnow"), 10);
        Command("//clock 8m");
        // Either effect will do, since the clock and not the test chooses this weather.
        WaitUntil(() => Shows("fxRain") || Shows("fxSnow"));
        GameSettingsWithPlayer.Get().enableWeather = false;
        // Asked without a frame in between, so the setting has to hide the effect immediately.
        Assert.False(Shows("fxRain") || Shows("fxSnow"));
    }

    [Fact]
    public void FogLiesOnlyOnTheMapsThatHaveIt()
    {
        EnterWorld();
        GoTo(Village);
        SavePicture("fog");
        Assert.True(Sees("[fog]") && Shows("fxFog"));
        GoTo(Town);
        Assert.False(Shows("fxFog"));
    }

    [Fact]
    public void TheScreenSaverWaitsForIdlenessAndEndsWithAKey()
    {
        EnterWorld();
        Command("//sky rain");
        GameSettingsWithPlayer.Get().screenSaverMode = 1;
        float wait = GameData.PLAYER.SCREEN_SAVER_WAIT_TIME[1];
        int frameRate = Stage.TargetFrameRate;

        // Leaves one second to wait. The key must start the count afresh, or the 2 seconds that
        // follow would bring up the screen saver.
        Scene.SetScreenSaverTime(wait - 1);
        Press(Key.Z);
        Pass(2);
        Assert.False(Shows("canvasScreenSaver"));
        Scene.SetScreenSaverTime(wait - 1);
        Pass(2);
        Assert.True(Shows("canvasScreenSaver") && !Shows("fxRain"));
        // While it runs, the frame rate drops to 20 and the music is silent; the key has to
        // restore both.
        Assert.Equal((20, 0), (Stage.TargetFrameRate, AudioController.Current.GetCategory(AudioController.Music)!.Volume));

        Press(Key.Z);
        WaitUntil(() => !Shows("canvasScreenSaver") && Shows("fxRain"));
        Assert.Equal(frameRate, Stage.TargetFrameRate);
        Assert.NotEqual(0, AudioController.Current.GetCategory(AudioController.Music)!.Volume);
    }

    /// <summary>
    /// A name that is not in the scene throws, so a misspelling cannot pass for a hidden effect.
    /// </summary>
    static bool Shows(string name) => Scene.Object.Find(name)!.ActiveSelf;

    void GoTo(int mapID)
    {
        Command($"//go {mapID}");
        WaitForField();
        Pass(1);
    }
}
