/*
 * Tests what the game scene does around the player: the experience bar, the camera, a change of
 * server, furnishing a house, and what is remembered in the preferences. The constructor enters as
 * Ann for each case; a test then pushes a record or calls the scene or the player directly, and
 * reads the result from the screen, the camera or the stored keys.
 */
namespace Orvane.Tests;

public class SceneJourneys : FieldJourney
{
    const int Attendance = 1;
    const int OtherEvent = 2;

    public SceneJourneys() => EnterWorld("Ann");

    /// <summary>
    /// A full bar, 100 of 100, shows 99, and a need of 0 shows 0 instead of dividing by it.
    /// </summary>
    [Theory]
    [InlineData(25, 100, "25")]
    [InlineData(100, 100, "99")]
    [InlineData(5, 0, "0")]
    public void TheExperienceIsShownButNeverAsFull(int exp, int needed, string shown)
    {
        var record = new TPlayer { id = Me.gs_id, @private = new() { exp = exp, max_exp = needed } };

        Push(new PlayerUpdated { player = record });

        WaitFor($"{shown}%", 0.1);
    }

    [Fact]
    public void TheWorldIsNotDrawnUnderAFullScreen()
    {
        var screen = Shell.ShowPopup<Popup_Menu>();
        screen.fullscreen = true;
        Frames(2);
        Assert.Equal(LayerMask.None, Scene.WorldCamera.CullingMask);

        screen.Hide();

        // No frame passes after Hide, so the camera must get its layers back at once.
        Assert.NotEqual(LayerMask.None, Scene.WorldCamera.CullingMask);
    }

    [Fact]
    public void AChangeOfServerKeepsTheSceneAndCompletesOnce()
    {
        var scene = Scene;
        int completions = 0;
        scene.SetChangeServer(true, () => completions++);

        // The callback is given once and the server changes twice; it must run at the first change
        // and be forgotten by the second.
        for (int change = 0; change < 2; change++)
        {
            Push(new ClientChangeServer { host = Server.WorldAddress });
            WaitForField();
        }

        Assert.Same(scene, Scene);
        Assert.Equal((1, Server.UnitOf("Ann").id), (completions, Ann.gs_id));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyItsOwnerFurnishesAHouseAndOnlyUntilTheNextField(bool isOwner)
    {
        long owner = Me.gs_id + (isOwner ? 0 : 1);
        Push(new JoinRoom { room = new TRoom { mapID = Town, mode = Room.Mode.HOUSE, creator_id = owner } });

        Scene.OnEditMap();
        // Furnishing frees the camera from its target. For a stranger the call changes nothing,
        // and Ann stays the target.
        Assert.Equal(isOwner, Scene.followCamera.target == null);

        Push(Welcome(Town));
        Assert.Same(Ann.Object, Scene.followCamera.target);
    }

    /// <summary>
    /// Attendance counts as over with a state of 101 or once its time has passed; at 100 with a
    /// minute left it still uses up the day's window. Another event does so even when its time has
    /// run out.
    /// </summary>
    [Theory]
    [InlineData(OtherEvent, 0, -60, true)]
    [InlineData(Attendance, 100, 60, true)]
    [InlineData(Attendance, 101, 60, false)]
    [InlineData(Attendance, 0, -60, false)]
    public void TheDaysEventWindowIsNotSpentOnAnAttendanceThatIsOver(int eventID, int state, int secondsLeft, bool isSpent)
    {
        long until = (long)GameTime.Get().NowSeconds + secondsLeft;
        Me.gs_loginResult.events.Add(new TEvent { param_1 = eventID, state = state, until_at = until });

        Scene.HandleEventPopup_PlayerLoggedin();

        Assert.Equal(isSpent, Stage.Preferences.Has($"LAST_LOGGED_IN_YMD{Me.gs_id}"));
    }

    [Theory]
    [InlineData(Room.Mode.DAILY_DUNGEON, "LAST_MAP_ID_DAILY_DUNGEON_")]
    [InlineData(Room.Mode.PARTY_RAID, "LAST_MAP_ID_RAID_")]
    [InlineData(Room.Mode.CLAN_RAID, "LAST_MAP_ID_CLAN_RAID_")]
    public void ADungeonIsRememberedOnlyOnceItIsEntered(int mode, string key)
    {
        const int Nowhere = 9;
        // Only asks to join. The key may appear no earlier than the server's JoinRoom, and then
        // holds the map of that room, not the one asked for.
        Me.JoinRoom(0, null, Nowhere, mode);
        Pass(0.5);
        Assert.False(Stage.Preferences.Has(key + Me.gs_id));

        Push(new JoinRoom { room = new TRoom { mapID = Village, mode = mode } });
        Assert.Equal(Village, Stage.Preferences.GetInt(key + Me.gs_id, 0));
    }

    [Fact]
    public void StandingInTheTownMakesNoGarbage()
    {
        // Lets the work of arriving settle, since a single allocation within the 130 measured
        // frames fails the test.
        Pass(5);

        Assert.Equal(0, GarbageOf(frames: 130));
    }
}
