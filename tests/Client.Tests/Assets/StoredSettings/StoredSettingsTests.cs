/*
 * Checks settings that outlive a run: those of one player and those of the whole client. Defaults
 * come from tables given to LoadTables, stored values from the stage's Preferences. A player test
 * writes a stored text with Keep or saves for real, then calls Start to read it as a new session
 * would, and looks at the result through Mine.
 */
using System.Text;
using static Orvane.Tests.SettingsXml;

namespace Orvane.Tests;

public sealed class StoredSettingsTests : StoreTest
{
    /// <summary>
    /// The number at the end is the player's, so what Keep writes is read only by Start(7).
    /// </summary>
    const string Key = "GameSettingsWithPlayer_7";

    /// <summary>The game data of a test before this one would bring defaults of its own.</summary>
    public StoredSettingsTests() => LoadTables();

    static GameSettingsWithPlayer Mine => GameSettingsWithPlayer.Get();

    [Fact]
    public void AFirstRunTakesTheGameDataAndLaterOnesWhatWasSaved()
    {
        LoadTables(File(
            Entry("Int", "Default_Setting_Zoom", "1"), Entry("Float", "Default_Setting_HP_Auto_Potion", "100"),
            Entry("Int", "Default_Setting_Frame_Rate", "0"), List("Float", "AutoPlayRange", "-1 5 10.5")));
        Start(7);
        Assert.Equal((0.6f, 100, 1, 102400, 20),
            (Mine.zoom, Mine.hpAutoPotion, Mine.useMannerMode, Mine.targetRangeValue, Stage.TargetFrameRate));

        // Saved for player 7 only: player 8 still gets the defaults.
        Mine.frameRate = 7;
        Mine.autoPlayRangeIndex = 2;
        Mine.useCameraShake = false;
        GameSettingsWithPlayer.Save();
        Start(8);
        Assert.Equal((true, 20), (Mine.useCameraShake, Stage.TargetFrameRate));

        Start(7);
        // What is read back is not always what was set: a potion level of 100 returns as 95, and a
        // frameRate of 7 as a target of 60. Index 2 picks 10.5 from the list, and 112896 is (10.5
        // * 32) squared.
        Assert.Equal(
            (false, 95, 112896, 60), (Mine.useCameraShake, Mine.hpAutoPotion, Mine.autoPlayRangeValue, Stage.TargetFrameRate));
        // One past the end of the three-entry list gives 0 instead of an exception.
        Mine.autoPlayRangeIndex = 3;
        Assert.Equal(0, Mine.autoPlayRangeValue);
    }

    [Theory]
    [InlineData(1, true, false, true)]
    [InlineData(3, false, true, true)]
    public void OnlyTheCustomPresetKeepsStoredDisplayFlags(int preset, bool name, bool clanName, bool title)
    {
        LoadTables(File(Dict("Default_Setting_Performance_1", "Show_Name=1;Show_Title=0;Show_ClanName=1")));
        // With preset 1 the table's Show_Name=1 wins over the stored False. With preset 3 the
        // stored value stays, and flags that were not stored remain true.
        Keep($"_gamePerformance={preset}\nshowName=False");

        Start(7);

        Assert.Equal((name, clanName, title), (Mine.showName, Mine.showClanName, Mine.showTitleName));
    }

    [Fact]
    public void WhatCannotBeReadKeepsItsDefault()
    {
        // Each line is read on its own, so the good first one counts although the others are
        // unusable.
        Keep("useMannerMode=0\n_zoom=NaN\nuseCameraShake=System.Diagnostics.Process\nretired=1\n\nnonsense");
        Start(7);
        Assert.Equal((0, 0.6f, true), (Mine.useMannerMode, Mine.zoom, Mine.useCameraShake));

        string whole = Stage.Preferences.GetText(Key);
        Keep("useMannerMode=0" + new string('\n', 1 << 20));
        // The list is built before the loop overwrites the key, so its last entry is still the
        // text with a million line breaks. Cutting 8 characters leaves valid Base64 around damaged
        // compressed data. A result of 1, the default, shows that the stored 0 was not taken.
        Assert.All(["not Base64!", whole[..^8], Stage.Preferences.GetText(Key)], stored =>
        {
            Stage.Preferences.Set(Key, stored);
            Start(7);
            Assert.Equal(1, Mine.useMannerMode);
        });
    }

    [Fact]
    public void TheZoomReachesTheCamera()
    {
        LoadTables(File(Entry("Float", "GameSetting_Zoom_Min", "1"), Entry("Float", "GameSetting_Zoom_Max", "3")));
        var camera = new SceneObject("Camera").Add<FollowCamera>();

        // No step follows, so the setter itself has to reach the camera.
        Mine.zoom = 4;

        Assert.Equal(3.5f, camera.zoom);
    }

    [Theory]
    [InlineData(4095, 0)]
    [InlineData(4096, 1)]
    [InlineData(6144, 2)]
    public void TheFirstPresetGoesByMemory(long megabytes, int preset) =>
        Assert.Equal(preset, GameSettingsWithPlayer.PerformanceFor(megabytes));

    [Fact]
    public void VolumesAndTheWindowsShapeComeBackInTheNextRun()
    {
        GameSettings.bgmVolume = 2;
        GameSettings.orientation = ScreenOrientation.Portrait;
        GameSettings.sfxVolume = 0.25f;
        GameSettings.SetServerGroupID(3);
        GameSettings.Save();

        // The new stage shares only the preferences, as a restarted client would. The volume of 2
        // comes back as 1, and the server group is not carried over.
        using var next = new Stage { Preferences = Stage.Preferences };
        GameSettings.Get().Init();

        Assert.Equal((1, 0.25f), (GameSettings.bgmVolume, AudioController.Current.GetCategory("FX")!.Volume));
        Assert.Equal((new Vector2(720, 1280), -1), (next.Window.Size, GameSettings.GetServerGroupID()));
    }

    [Theory]
    [InlineData(1280, ScreenOrientation.LandscapeLeft)]
    [InlineData(400, ScreenOrientation.Portrait)]
    public void ALockHoldsThePresentShapeUntilItIsLifted(int width, ScreenOrientation held)
    {
        Window.Size = new(width, 720);
        GameSettings.Get().SetLockOrientation(true);
        // The second lock must change nothing; one unlock is enough to lift both.
        GameSettings.Get().SetLockOrientation(true);
        Assert.Equal((held, width), (GameSettings.orientation, Window.Size.X));

        GameSettings.Get().SetLockOrientation(false);
        Assert.Equal(ScreenOrientation.AutoRotation, GameSettings.orientation);
    }

    static void Start(long playerID)
    {
        // The player has to be set first, because Init reads the settings stored for that player.
        GameSettingsWithPlayer.SetPlayerID(playerID);
        Mine.Init();
    }

    void Keep(string fields) =>
        Stage.Preferences.Set(Key, Convert.ToBase64String(Utility.Compress(Encoding.UTF8.GetBytes(fields))));
}
