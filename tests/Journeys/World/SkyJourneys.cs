/*
 * Drives a running client against the test server and checks what the camera and the darkness of
 * the sky do. Server pushes or teleports change the state, then the tests wait on View and
 * Darkness, which read the live scene at each call and so need EnterWorld first.
 */
namespace Orvane.Tests;

public sealed class SkyJourneys() : Journey(hasMonsters: false)
{
    static Vector2 View => Scene_Game.Get()!.followCamera.position;

    static float Darkness => DayNightCycle.Get()!.Darkness;

    [Fact]
    public void TheServerPinsShakesAndReleasesTheCamera()
    {
        EnterWorld();
        var home = View;

        Server.Push("Ann", new SetFixCamera { posX = 500, posY = 800, quick = true });
        WaitUntil(() => View == new Vector2(500, 800));
        Server.Push("Ann", new ShakeCamera { duration = 0.5f, strength = 6 });
        // Strength 6 must move the view by more than 3 in some frame, so a shake too faint to
        // notice fails.
        WaitUntil(() => Vector2.Distance(View, new(500, 800)) > 3);
        Server.Push("Ann", new ClearFixCamera());
        WaitUntil(() => View == home);
    }

    [Fact]
    public void APinnedViewShowsItsPeopleAtOnceAndEndsWithTheMap()
    {
        EnterWorld();
        var scene = Scene_Game.Get()!;
        WaitUntil(() => scene.unitList.Exists(unit => unit.isOutOfScreen));
        var far = scene.unitList.Find(unit => unit.isOutOfScreen)!;

        // The casts cut off fractions, so the view may miss the unit slightly; hence the tolerance
        // of 50 below.
        Server.Push("Ann", new SetFixCamera { posX = (int)far.gs_position.X, posY = (int)far.gs_position.Y, quick = true });
        WaitUntil(() => Vector2.Distance(View, far.gs_position) < 50);
        Frames(1);
        Assert.False(far.isOutOfScreen);

        Server.Teleport("Ann", Inn);
        WaitUntil(() => scene.terrain is { Loaded: true, resMap.id: Inn });
        Frames(1);
        Assert.True(
            scene.terrain.mapBounds.Contains(View) && scene.WorldCamera.ViewRect.Contains(MyPlayerUnit.Get()!.gs_position));
    }

    [Fact]
    public void NightStaysOutOfDoorsAndObeysTheSetting()
    {
        EnterWorld();
        DayNightCycle.Get()!.SetSeconds(0);
        Pass(4);
        SavePicture("town-at-night");
        Assert.Equal(1, Darkness);

        Server.Teleport("Ann", Inn);
        WaitUntil(() => Darkness == 0);
        Pass(1);
        Server.Teleport("Ann", Town);
        WaitUntil(() => Darkness == 1);

        // No frame runs before the assertion, so the setting must act on Darkness at once.
        GameSettingsWithPlayer.Get().enableWeather = false;
        Assert.Equal(0, Darkness);
    }
}
