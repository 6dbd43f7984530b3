using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Whoever taps on at one place, or presses one key again and again, has not read what comes up meanwhile.</summary>
public sealed class TapJourneys : ScreenJourney
{
    const int WarriorTrainer = 221;

    [Theory]
    [InlineData(false, null, 0.2)]
    [InlineData(true, null, 0.2)]
    [InlineData(true, null, 0.5)]
    [InlineData(false, Key.Enter, 0.2)]
    [InlineData(false, Key.Space, 0.2)]
    public void ANoviceWhoHurriesThroughATalkHasNoJobForGoodUntilTheyHaveLooked(bool isUpright, Key? key, double pause)
    {
        EnterWorld();
        Command("//level 5");
        if (isUpright)
            TurnWindow();
        var trainer = Scene.unitList.Single(static unit => unit.gs_resUnit?.id == WarriorTrainer);
        Server.Teleport("Ann", Town, trainer.gs_position - new Vector2(0, 64));
        Pass(2);
        trainer = Scene.unitList.Single(static unit => unit.gs_resUnit?.id == WarriorTrainer);
        Click(Scene.WorldCamera.WorldToScreen(trainer.gs_bounds.Center));
        var goOn = WaitFor("Go on").At;

        for (int taps = 0; taps < 5; taps++)
        {
            if (key is { } pressed)
                Press(pressed);
            else
                Click(goOn);
            Pass(pause);
        }

        Assert.True(Sees("Become a warrior?"));
        Pass(1);
        Click("Yes, for good");
        WaitUntil(static () => Me.gs_tplayer!.@public!.job == Job.WARRIOR);
    }

    /// <summary>The last button of each way is tapped on, there where something that costs comes up under it.</summary>
    [Fact]
    public void WhoeverTapsOnWhereAWindowOpenedPaysForNothing()
    {
        EnterWorld();
        BecomeVeteran();
        TurnWindow();
        foreach (string way in (string[])["House > [gear] > [people]", "Clan > [coins]", "Clan > [gear] > Disband the clan"])
        {
            Press(Key.X);
            var place = Vector2.Zero;
            foreach (string step in way.Split(" > "))
            {
                Pass(1);
                var button = Notice(step).Object.GetInParents<Control>()!.Rect.World;
                place = button.Min + button.Size * new Vector2(0.5f, 0.2f);
                Click(place);
            }
            long gold = Gold;
            for (int taps = 0; taps < 8; taps++)
            {
                Pass(0.2);
                Click(place);
            }
            Pass(1);
            Assert.Equal((way, gold, 0), (way, Gold, Received.OfType<DestroyClan>().Count()));
            ComeBack();
        }
    }
}
