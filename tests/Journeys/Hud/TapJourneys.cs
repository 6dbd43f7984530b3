/*
 * Plays a hurried or a calm player against talks and windows, and checks what repeated input
 * decides. Address enters the world and opens a talk with a person, then GoOn repeats one key or
 * one click at a place it found before the first press. The pause between presses separates the
 * cases. The last test needs no talk: it walks button paths and keeps tapping where the last
 * button was.
 */
using Orvane.Formats;

namespace Orvane.Tests;

/// <summary>Whoever taps on at one place, or presses one key again and again, has not read what comes up meanwhile.</summary>
public sealed class TapJourneys : ScreenJourney
{
    const int WarriorTrainer = 221, Elder = 204, Roof = 1;

    static int JobNow => Me.gs_tplayer!.@public!.job;

    /// <summary>
    /// Five presses, 0.2 or 0.5 apart, must leave the question standing. The job changes after a
    /// full second's pause and a click on the named answer.
    /// </summary>
    [Theory]
    [InlineData(false, null, 0.2)]
    [InlineData(true, null, 0.2)]
    [InlineData(true, null, 0.5)]
    [InlineData(false, Key.Enter, 0.2)]
    [InlineData(false, Key.Space, 0.2)]
    public void ANoviceWhoHurriesThroughATalkHasNoJobForGoodUntilTheyHaveLooked(bool isUpright, Key? key, double pause)
    {
        Address(WarriorTrainer, isUpright);
        GoOn(key, pause, times: 5);

        Assert.True(Sees("Become a warrior?"));
        Pass(1);
        Click("Yes, for good");
        WaitUntil(static () => JobNow == Job.WARRIOR);
    }

    [Theory]
    [InlineData(false, null, 0.8)]
    [InlineData(false, null, 1)]
    [InlineData(true, null, 0.8)]
    [InlineData(true, null, 1)]
    [InlineData(false, Key.Enter, 1)]
    [InlineData(false, Key.Space, 1)]
    public void ANoviceWhoGoesOnCalmlyHasSaidNotNow(bool isUpright, Key? key, double pause)
    {
        Address(WarriorTrainer, isUpright);
        GoOn(key, pause, times: 4);

        // Four presses at 0.8 or slower do get past the question, and the job must still be
        // novice.
        Assert.Equal((false, Job.NOVICE), (Sees("Become a warrior?"), JobNow));
    }

    [Theory]
    [InlineData(false, null)]
    [InlineData(true, null)]
    [InlineData(false, Key.Enter)]
    [InlineData(false, Key.Space)]
    public void WhoeverHurriesThroughAQuestsWordsDeclinesNothingAndTakesItAtOnce(bool isUpright, Key? key)
    {
        Address(Elder, isUpright);
        // Taps have to pick the quest out of a list by name, while a key runs through the whole
        // talk from its first line.
        if (key == null)
        {
            WaitFor("What is the news?");
            Click("A Roof for the Night");
            GoOn(key, 0.2, times: 6);
            Click(WaitFor("I will do it", 0).At);
            GoOn(key, 0.2, times: 2);
        }
        else
        {
            GoOn(key, 0.2, times: 10, from: "A new face!");
        }
        WaitUntil(static () => Me.quest.IsDoingQuest(Roof), 1);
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
                // Half across and a fifth up from Min: a button at (100, 40) of size (80, 20) is
                // hit at (140, 44).
                place = button.Min + button.Size * new Vector2(0.5f, 0.2f);
                Click(place);
            }
            // Read after the path is walked, so the comparison covers just the eight taps.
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

    void Address(int personID, bool isUpright)
    {
        EnterWorld();
        Command("//level 5");
        if (isUpright)
            TurnWindow();
        // Person() is looked up again after the teleport, because its place in the window depends
        // on where the camera then stands.
        Server.Teleport("Ann", Town, Person().gs_position - new Vector2(0, 64));
        Pass(2);
        Click(Scene.WorldCamera.WorldToScreen(Person().gs_bounds.Center));

        MovableUnit Person() => Scene.unitList.Single(unit => unit.gs_resUnit?.id == personID);
    }

    /// <summary>With one key, or with taps where "Go on" lies at first.</summary>
    void GoOn(Key? key, double pause, int times, string from = "Go on")
    {
        // Found once: later clicks land here whatever has come up meanwhile.
        var place = WaitFor(from).At;
        for (int presses = 0; presses < times; presses++)
        {
            if (key is { } pressed)
                Press(pressed);
            else
                Click(place);
            Pass(pause);
        }
    }
}
