/*
 * Checks that figures, weather, shadows, names and sound in the running world obey the settings
 * window. Each test first brings about something visible, such as a frozen stranger, rain or a
 * dropped item, and then turns the option that governs it. Turn clicks a switch and lets two
 * frames pass without closing the window, so a check right after it sees the immediate effect.
 */
namespace Orvane.Tests;

/// <summary>What is already in the world follows a switch while the window is still open.</summary>
public sealed class OptionEffectJourneys : SettingsJourney
{
    [Fact]
    public void AFrozenFigureThaws()
    {
        using var renderer = new OffscreenRenderer { SkipsFrames = true };
        EnterWorld();
        GameSettingsWithPlayer.Get().gamePerformance = GameSettingsWithPlayer.MiddlePerformance;
        Push(new UnitJoined { unit = Stranger(900) });
        var stranger = Scene.GetUnitByPlayerID(900)!;
        // The renderer is attached only until the stranger has frozen, and is taken off the stage
        // before it is disposed of at the end of the method.
        Stage.Renderer = renderer;
        WaitUntil(() => stranger.IsPreview, 15);
        Stage.Renderer = null;

        OpenSettings("Display");
        // Still being frozen with the window open shows that the switch, and not the opening,
        // thaws the figure.
        Assert.True(stranger.IsPreview);
        Turn("Freeze idle figures");
        Assert.False(stranger.IsPreview);
    }

    [Fact]
    public void RainShadowsAndTheWarningGoAndComeBack()
    {
        (string Page, string Text, Func<bool> IsShown)[] switches =
        [
            ("Battle", "Warn of low HP", () => Panel_WarningHP.Get()!.IsActive),
            ("Display", "Weather, day and night", () => Scene.Object.Find("fxRain")!.ActiveSelf),
            ("Display", "Shadows", () => Stage.FindAll<MovableUnit>().Any(unit => IsInView(unit) && unit.GetShadowVisible())),
        ];
        EnterWorld();
        GameSettingsWithPlayer.Get().gamePerformance = GameSettingsWithPlayer.HighPerformance;
        // Without this a potion could heal Ann and take the warning away before its switch is
        // tried.
        GameSettingsWithPlayer.Get().hpAutoPotion = 0;
        Command("//sky rain");
        OpenSettings("Battle");
        ScrollTo("Warn of low HP");
        // The damage leaves a tenth of the maximum: with 180 of 200 HP it is 180 - 20 = 160, and
        // 20 remain.
        Command($"//hurt {Ann.gs_tunit!.hp - Ann.gs_tunit.maxHP / 10}");
        foreach (var (page, text, isShown) in switches)
        {
            // The page is changed only if the text is not in view already, as with the first
            // entry, which was scrolled to above.
            if (!Sees(text))
                Click(page);
            Assert.True(isShown(), text);
            Turn(text);
            Assert.False(isShown(), text);
            Turn(text);
            Assert.True(isShown(), text);
        }
    }

    [Theory]
    [InlineData("Clans", "Nightjars")]
    [InlineData("Titles", "Friend of the Farmers")]
    [InlineData("Items on the ground", "Bristler Tusk")]
    public void NamesGoAndComeBack(string option, string name)
    {
        EnterWorld();
        GameSettingsWithPlayer.Get().gamePerformance = GameSettingsWithPlayer.HighPerformance;
        var player = Stranger(900);
        player.clanName = "Nightjars";
        player.titleID = 501;
        Push(new UnitJoined { unit = player });
        Command("//drop 40001");
        WaitFor(name);

        // The first round turns the option off and the second turns it on again. The window is
        // closed before each look, so the name is sought in the world alone.
        foreach (bool isShown in new[] { false, true })
        {
            OpenSettings("Display");
            Turn(option);
            Click("Done");
            Pass(0.5);
            Assert.Equal(isShown, Sees(name));
        }
    }

    [Fact]
    public void EffectsFallSilentAndTheScreenSaverComesWhenAskedFor()
    {
        EnterWorld();
        OpenSettings("Game");
        Slide("Effects", 0);
        Assert.Equal(0, AudioController.Current.GetCategory(AudioController.Effects)!.Volume);
        Click(ScrollTo("5 min").At);
        Click("Done");
        // Two seconds short of the five minutes the screen saver must not have come. It may exist
        // without being active, so both checks ask for IsActive.
        Pass(5 * 60 - 2);
        Assert.Null(Stage.FindAll<Panel_ScreenSaver>().FirstOrDefault(saver => saver.IsActive));
        WaitUntil(() => Stage.FindAll<Panel_ScreenSaver>().Any(saver => saver.IsActive));
    }

    /// <summary>
    /// Keeps units outside the camera's view from counting as proof that shadows are shown.
    /// </summary>
    static bool IsInView(MovableUnit unit) => Scene.WorldCamera.ViewRect.Contains(unit.Object.Position2D);

    void Turn(string text)
    {
        Click(ScrollTo(text).At);
        Frames(2);
    }
}
