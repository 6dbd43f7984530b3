/*
 * Ties each control of the settings window to the value it stores and checks that the values
 * survive a restart. Stored reads the player's settings, Allowed reads the login options held with
 * the player, and some switches are read from Ann's unit or the general settings. Journeys operate
 * the window by its texts, then compare these sources directly. The last one covers how single
 * changes and presets affect each other.
 */
namespace Orvane.Tests;

public sealed class OptionJourneys : SettingsJourney
{
    /// <summary>
    /// Fetched anew at each use, so that a check after Restart reads the settings loaded then and
    /// not an object kept from before.
    /// </summary>
    static GameSettingsWithPlayer Stored => GameSettingsWithPlayer.Get();

    static TLoginOptions Allowed => Me.gs_loginResult.options!;

    [Fact]
    public void EverySwitchTurnsItsOwnOptionAndSurvivesARestart()
    {
        (string Page, string Text, Func<bool> IsOn)[] switches =
        [
            ("Game", "Automatic rotation", () => GameSettings.orientation == ScreenOrientation.AutoRotation),
            ("Display", "Weather, day and night", () => Stored.enableWeather),
            ("Display", "Shadows", () => Stored.unitShadow),
            ("Display", "Moving scenery", () => Stored.environment),
            ("Display", "Freeze idle figures", () => Stored.unitOptimize),
            ("Display", "Players", () => Stored.showName),
            ("Display", "Clans", () => Stored.showClanName),
            ("Display", "Titles", () => Stored.showTitleName),
            ("Display", "Pets", () => Stored.showPetName),
            ("Display", "Items on the ground", () => Stored.showItemName),
            ("Display", "Show my hat", () => !Ann.gs_tunit!.hideHat),
            ("Display", "Take the shape of my pet", () => !Ann.gs_tunit!.hide_transform_pet),
            ("Battle", "Let me move meanwhile", () => Stored.useAutoWithManualMove),
            ("Battle", "Pick enemies from a list", () => Stored.useEnemySelector),
            ("Battle", "Pick allies from a list", () => Stored.useAllySelector),
            ("Battle", "Shake the camera when hit", () => Stored.useCameraShake),
            ("Battle", "Warn of low HP", () => Stored.useWarningEffect),
            ("Notices", "Whispers", () => Allowed.whisper),
            ("Notices", "Friend requests", () => Allowed.friend_invite),
            ("Notices", "Party invitations", () => Allowed.noti_invite_party),
            ("Notices", "Chat room invitations", () => Allowed.chat_room_invite),
            ("Notices", "Friendship points", () => Allowed.noti_friendship_point),
            ("Notices", "New friend requests", () => Allowed.noti_invite_friend),
            ("Notices", "Answers to my inquiries", () => Allowed.noti_kivo_inquiry),
        ];
        EnterWorld();
        bool[] expected = Read();
        OpenSettings();
        // Filling the window must not count as switching: merely opening it may not send any of
        // these messages.
        Assert.DoesNotContain(Received, sent => sent is ToggleOption or ChangeHideHat or ChangeHideTransformPet);
        foreach (var (index, (page, text, _)) in switches.Index())
        {
            Click(page);
            var control = ScrollTo(text);
            // The control has to show the stored value before it is clicked.
            Assert.Equal(expected[index], control.Object.GetInParents<Toggle>()!.On);
            Click(control.At);
            Frames(2);
            expected[index] = !expected[index];
            // All 24 values are compared after each click. One switch that also turned a
            // neighbour's option, or turned the wrong one, would differ at a second place.
            Assert.Equal(expected, Read());
        }
        Click("Done");
        Restart();
        // Each value is now the opposite of what it was at the start, so falling back to the
        // starting values could not pass.
        Assert.Equal(expected, Read());

        bool[] Read() => [.. switches.Select(option => option.IsOn())];
    }

    /// <summary>
    /// This switch is read from its control, before and after a restart, because the table above
    /// has no stored value for it.
    /// </summary>
    [Fact]
    public void ThePlatformKeepsItsOwnSwitches()
    {
        EnterWorld();
        OpenSettings("Notices");
        bool wasOn = IsOn();
        Click("Events and offers");
        Frames(2);
        Restart();
        OpenSettings("Notices");
        Assert.NotEqual(wasOn, IsOn());

        bool IsOn() => ScrollTo("Events and offers").Object.GetInParents<Toggle>()!.On;
    }

    [Fact]
    public void ChoicesAndSlidersAreStored()
    {
        EnterWorld();
        // Taken before the slider moves, as the measure for the wider view that a greater camera
        // distance must give.
        var view = Scene.WorldCamera.ViewRect;
        OpenSettings("Game");
        Slide("Music", 0);
        Slide("Camera distance", 1);
        WaitUntil(() => Scene.WorldCamera.ViewRect.Width > view.Width);
        Assert.Equal(0, AudioController.Current.GetCategory(AudioController.Music)!.Volume);
        Click(ScrollTo("5 min").At);
        Click("Battle");
        Slide("Healing potion", 1);
        Slide("MP skill", 0);
        foreach (string choice in new[] { "12 tiles", "All", "Except my party's", "2s", "Near" })
            Click(ScrollTo(choice).At);
        // Leaving by Escape instead of Done must keep the choices too.
        Press(Key.Escape);

        Restart();
        // Music at 0 and distance at 1 are stored as they are, while 5 min is stored as choice 2.
        Assert.Equal((0, 1, 2), (GameSettings.bgmVolume, Stored.zoom, Stored.screenSaverMode));
        // The ends of the sliders are 95 and 5, not 100 and 0. The 30 and 60 between them belong
        // to the two sliders left alone.
        Assert.Equal((95, 30, 60, 5), (Stored.hpAutoPotion, Stored.mpAutoPotion, Stored.hpAutoSkill, Stored.mpAutoSkill));
        Assert.Equal(
            (2, true, 2, 2, 1),
            (Stored.autoPlayRangeIndex, Stored.useAutoWithBossMonster, Stored.useMannerMode, Stored.autoCounterAttackV2,
                Stored.targetRangeIndex));
        // Sound, distance and battle choices do not make the preset a custom one; the next journey
        // shows that a display switch does.
        Assert.NotEqual(GameSettingsWithPlayer.CustomPerformance, Stored.gamePerformance);
    }

    [Fact]
    public void AChangeByHandLeavesThePresetAndAPresetTakesItBack()
    {
        EnterWorld();
        OpenSettings("Display");
        Click("High");
        Click(ScrollTo("Show my hat").At);
        Assert.Equal(GameSettingsWithPlayer.CustomPerformance, Stored.gamePerformance);
        Click("Players");
        Click("Done");
        // With Players off, Ann's name plate is gone and a single text with her name remains on
        // the screen.
        WaitUntil(() => Texts.Count(text => text == "Ann") == 1 && Ann.gs_tunit!.hideHat);

        OpenSettings("Display");
        Assert.True(WaitFor("Custom").Object.GetInParents<Toggle>()!.On);
        Click("High");
        Click("Done");
        // The preset brings back both changes, also the hat, which is kept on Ann's unit and not
        // in the stored settings.
        WaitUntil(() => SeesOwnNamePlate && !Ann.gs_tunit!.hideHat);
        Assert.Equal(GameSettingsWithPlayer.HighPerformance, Stored.gamePerformance);
    }
}
