/*
 * Follows the photo mode from the camera button to its closing. The mode hides layers, changes sky
 * and zoom and takes pictures, and closing it must restore the world without losing what happened
 * meanwhile. The tests therefore note weather, zoom or visible names first, disturb the mode with
 * arrivals, commands or a restart, and compare afterwards.
 */
namespace Orvane.Tests;

public sealed class PhotoJourneys : SettingsJourney
{
    [Fact]
    public void ThePhotoShowsWhatWasFramedAndClosingUndoesIt()
    {
        EnterWorld();
        // The album is put inside the test's data folder, where the search for the single jpg
        // below finds it.
        Scene.snapShot.SetAlbumPath(DataFolder.CreateSubdirectory("album").FullName);
        Push(new UnitJoined { unit = Stranger(900) });
        WaitFor("Stranger900");
        var before = (Scene.GetWeather(), Scene.WorldCamera.ViewRect.Width);

        Click("[camera]");
        Click("Other players");
        Assert.True(!Sees("Stranger900") && SeesOwnNamePlate);
        // Someone who joins after the switch was clicked must be hidden too, and must appear once
        // the mode is closed.
        Push(new UnitJoined { unit = Stranger(901) });
        Pass(1);
        Assert.False(Sees("Stranger901"));
        Click("Controls");
        Click("Sky");
        Click("Night");
        Click("Snow");
        Wheel(Window.Size / 3, 3);
        Pass(3);
        Assert.True(!Sees("[menu]") && DayNightCycle.Get()!.Darkness == 1 && Scene.GetWeather() == WeatherEvent.SNOW);
        SavePicture("framed");

        using var renderer = new OffscreenRenderer();
        Stage.Renderer = renderer;
        Click("Take a photo");
        // The controls leave the screen while the photo is taken and return after it.
        Assert.False(Sees("Take a photo"));
        WaitFor("The photo is saved with your pictures.");
        Stage.Renderer = null;
        WaitFor("Take a photo");
        var photo = Assert.Single(DataFolder.GetFiles("*.jpg", SearchOption.AllDirectories));
        var picture = Texture.Decode(File.ReadAllBytes(photo.FullName))!;
        Assert.Equal(Window.Size, new Vector2(picture.Width, picture.Height));

        Click("[close]");
        Pass(2);
        Assert.True(Sees("[menu]") && Sees("Stranger900") && Sees("Stranger901") && DayNightCycle.Get()!.Darkness == 0);
        Assert.Equal(before, (Scene.GetWeather(), Scene.WorldCamera.ViewRect.Width));
    }

    [Fact]
    public void NeitherAVisitorNorTheScreenSaverUndoesWhatWasFramed()
    {
        EnterWorld();
        var settings = GameSettingsWithPlayer.Get();
        settings.gamePerformance = GameSettingsWithPlayer.LowPerformance;
        Click("[camera]");
        Click("Controls");
        Wheel(Window.Size / 3, 3);
        // Noted after zooming, so that neither the room update nor the screen saver may put back
        // the values from before the mode.
        var framed = (settings.zoom, settings.enableWeather);

        Push(new RoomUpdated { room = Room.troom });
        Pass(1);
        Assert.False(Sees("[menu]"));

        Scene.ShowScreenSaver();
        Pass(1);
        // A key press ends the screen saver; the photo mode must still be as it was framed.
        Press(Key.A);
        Pass(1);
        Assert.Equal(framed, (settings.zoom, settings.enableWeather));
        Click("[close]");
        WaitFor("[menu]");
    }

    [Theory]
    [InlineData("Myself", false, true)]
    [InlineData("Townsfolk", true, false)]
    [InlineData("Names", false, false)]
    public void ASwitchHidesOnlyItsOwnLayer(string layer, bool seesOwnName, bool seesNeighbour)
    {
        EnterWorld();
        WaitFor("Dorrit");
        Click("[camera]");
        Click(layer);
        Pass(1);
        Assert.Equal((seesOwnName, seesNeighbour), (SeesOwnNamePlate, Sees("Dorrit")));
        Press(Key.Escape);
        WaitUntil(() => SeesOwnNamePlate && Sees("Dorrit"));
    }

    [Fact]
    public void ClosingKeepsWeatherThatCameMeanwhile()
    {
        EnterWorld();
        Click("[camera]");
        Command("//sky rain");
        Click("Sky");
        Click("Snow");
        Press(Key.Escape);
        // Rain came while the mode was open, so it must win over both the chosen snow and the
        // weather from before.
        Assert.Equal(WeatherEvent.RAIN, Scene.GetWeather());
    }

    [Fact]
    public void WhatIsSetForAPhotoIsNeverSaved()
    {
        EnterWorld();
        var stored = GameSettingsWithPlayer.Get();
        stored.gamePerformance = GameSettingsWithPlayer.CustomPerformance;
        stored.enableWeather = false;
        float zoom = stored.zoom;
        Click("[camera]");
        Wheel(Window.Size / 3, 3);
        // The mode changes the live settings object itself, which is why saving at this moment is
        // the case to test.
        Assert.True(stored.enableWeather && stored.zoom != zoom);
        GameSettingsWithPlayer.Save();

        Restart();
        // The values from before the mode are expected, although Save ran during it and it was
        // never closed.
        Assert.Equal((false, zoom), (GameSettingsWithPlayer.Get().enableWeather, GameSettingsWithPlayer.Get().zoom));
    }
}
