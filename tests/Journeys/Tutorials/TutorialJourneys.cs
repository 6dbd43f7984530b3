/*
 * Takes a new character through the first guides (901 to 903) in an unaided run, and checks that
 * they can be skipped, interrupted and resumed. Unlike tests that enter the world directly, these
 * begin with OpenCharacterList and MakeCharacter, since the guide starts for a freshly made
 * character. Some tests then play by keys and clicks; others move the guide along by calling
 * StartTutorial, DoPattern and SkipTutorial on the shared Guide panel. AssertFree is the common
 * closing check that no guide, popup or bag still holds the player.
 */
namespace Orvane.Tests;

/// <summary>New players are led through their first minutes, and can leave the guide at any point.</summary>
public sealed class TutorialJourneys() : FieldJourney(isSaved: true, hasTutorials: true)
{
    const string SkipGuide = "Skip this tutorial";

    static Panel_Tutorials Guide => Panel_Tutorials.Instance!;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewPlayerLearnsToWalkToTalkAndToDressAndComesBackInBetween(bool isPortrait)
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        if (isPortrait)
            TurnWindow();

        WaitFor("Welcome to Orvane!");
        // The welcome words hold back other keys: M must not open the map until Enter has closed
        // them.
        Press(Key.M);
        Assert.False(Sees("World map"));
        Press(Key.Enter);
        WaitUntilGone("Welcome to Orvane!");
        Hold(Key.Right, 1);

        WaitFor("The list of quests");
        // A restart in the middle of the guide brings it back to its first words, which gives the
        // test a second run at the same steps.
        Restart();

        // Doing what the words ask for is as good as closing them first.
        WaitFor("Welcome to Orvane!");
        Hold(Key.Left, 1);
        WaitFor("The list of quests");
        Pass(1);
        ClickQuest();
        WaitFor("What is the news?", 20);
        Pass(1);
        Press(Key.Digit1);
        WaitUntil(() => !Guide.IsTutorialDoing());
        Shell.HideAllPopups(forced: true);

        // The shield has to be in the bag before the story moves on, because the guide's later
        // step is done by clicking its cell there.
        Command("//item 22000 1");
        Command("//story 4");
        WaitFor("A shield of your own!", 10);
        // The words are still open when the connection goes; Enter and B must carry the guide on
        // afterwards as if nothing had happened.
        LoseConnection();
        Press(Key.Enter);
        Pass(1);
        Press(Key.B);
        WaitUntil(() => Panel_Items_Bag_2.Get()!.isOpen);
        Pass(2);
        Click(Panel_Items_Bag_2.Get()!.GetCellByDataID(22000)!.Rect.World.Center);
        WaitFor("New gear fills an empty place by itself");
        Press(Key.Enter);
        WaitFor("From now on M opens the map");
        Press(Key.Enter);
        WaitFor("You have finished this tutorial.");
        Press(Key.Enter);
        WaitUntil(() => Me.gs_mainTutorialCompleted);
        AssertFree();
    }

    [Theory]
    [InlineData(901)]
    [InlineData(902)]
    [InlineData(903)]
    public void TheGuideCanBeLeftAtEveryStep(int questID)
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        WaitUntil(Guide.IsTutorialDoing);
        // Each round restarts the guide and goes one step further than the last, until the steps
        // run past its end and the loop breaks.
        for (int step = 1; ; step++)
        {
            Guide.SkipTutorial(null, forced: true);
            WaitUntil(() => !Guide.IsTutorialDoing());
            Guide.StartTutorial(questID);
            // Round 1 takes no step and round 4 takes three, so round n tries the way out at the
            // nth step.
            for (int taken = 1; taken < step && Guide.IsTutorialDoing(); taken++)
                Guide.DoPattern();
            Pass(0.5);
            if (!Guide.IsTutorialDoing())
                break;

            Assert.True(Sees(SkipGuide), $"Step {step} of {questID} shows no way out.");
            // The disturbance changes from round to round: steps 1, 4, 7 lose the server, steps 3,
            // 6, 9 turn the window, and steps 2, 5, 8 are left in peace.
            switch (step % 3)
            {
                case 0:
                    TurnWindow();
                    break;
                case 1:
                    Server.Stop();
                    Pass(1);
                    Server.Start();
                    WaitUntilGone("Reconnecting", 20);
                    break;
            }
            // Here the skip goes the player's way, by Escape and the question. The forced skip at
            // the head of the loop only clears the ground.
            Press(Key.Escape);
            WaitFor("Skip this tutorial?");
            Click("Skip");
            WaitUntil(() => !Guide.IsTutorialDoing());
            AssertFree();
        }
        Assert.False(Sees(SkipGuide));
    }

    [Fact]
    public void TheNextGuideBeginsRightAfterASkipAndGoesOn()
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        WaitFor("Welcome to Orvane!");
        // The next guide's place, story and quest are set up while the first guide is still open,
        // so the skip alone has to let it begin.
        Command($"//go {Meadow}");
        Command("//story 3");
        Command("//quest 3");
        Pass(1);

        Press(Key.Escape);
        WaitFor("Skip this tutorial?");
        Press(Key.Enter);
        WaitFor("From here on there is fighting");
        Pass(1);
        Assert.True(Guide.IsTutorialDoing());
    }

    [Theory]
    [InlineData(Key.Q, false)]
    [InlineData(Key.F, true)]
    public void AKeyThatTheWordsNameClosesThemAndActs(Key key, bool isAutomatic)
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        WaitFor("Welcome to Orvane!");
        Guide.SkipTutorial(null, forced: true);
        WaitUntil(() => !Guide.IsTutorialDoing());
        Command($"//go {Meadow}");
        WaitForField();
        Guide.StartTutorial(902);
        WaitFor("From here on there is fighting");
        while (!Sees("When you are hurt"))
            Guide.DoPattern();
        // The wound gives the potion something to heal, and the count is taken before any key so
        // that a potion drunk can be told from none.
        Command("//hurt 20");
        int potions = Me.CountHeld(Me.potion_1);

        // E and Space are not the keys these words ask for, so the words must still stand after
        // both.
        Press(Key.E);
        Pass(0.5);
        Press(Key.Space);
        Assert.True(Sees("When you are hurt"));
        Press(key);
        Pass(0.5);

        // In order: guide over, automatic fighting on, potions used. Q must give (false, false, 1)
        // and F (false, true, 0).
        Assert.Equal((false, isAutomatic, isAutomatic ? 0 : 1),
            (Guide.IsTutorialDoing(), Scene_Game.AutoEnabled != AutoMode.MANUAL, potions - Me.CountHeld(Me.potion_1)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverFallsWithTheGuidesFrameOnScreenGetsAtTheWayBack(bool isPortrait)
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        if (isPortrait)
            TurnWindow();
        WaitFor("Welcome to Orvane!");
        Press(Key.Enter);
        // With the welcome words closed, two seconds let the guide's frame appear before she
        // falls.
        Pass(2);
        Command("//hurt");
        Click("Wake elsewhere");
        Pass(1);
        Click("Wake at the inn");
        WaitForField();
        Assert.False(Server.UnitOf("Ann").dead);
    }

    [Fact]
    public void TheGuideFindsItsPlaceAgainAfterTheWindowTurnedInACutScene()
    {
        OpenCharacterList();
        MakeCharacter("Ann");
        WaitFor("Welcome to Orvane!");
        Press(Key.Enter);
        Pass(2);
        // Hiding the guide stands for the cut scene. The window turns meanwhile, so the frame must
        // be placed anew on return and again enclose the centre of the direction pad.
        Guide.SetActive(false);
        TurnWindow();
        Guide.SetActive(true);
        Pass(2);

        var frame = Guide.Object.Find("rtEmphasisTouch")!.Rect.World;
        Assert.True(frame.Contains(Scene.dpadController.Rect.World.Center));
    }

    void ClickQuest() => Click(Panel_SideSummaryInfo.Get()!.panelQuest.CellFirst.Rect.World.Center);

    /// <summary>She can walk, and a click reaches the HUD.</summary>
    void AssertFree()
    {
        Panel_Items_Bag_2.Hide();
        Shell.HideAllPopups(forced: true);
        Pass(0.5);
        var start = Ann.gs_position;
        // Either of the two directions is enough to change her position, so a wall on one side
        // does not fail the check.
        Hold(Key.Left, 0.4);
        Hold(Key.Down, 0.2);
        Assert.NotEqual(start, Ann.gs_position);
        Press(Key.X);
        WaitFor("Achievements");
        // The menu is closed again, so that a caller's next round starts with a clear screen.
        Press(Key.Escape);
        WaitUntilGone("Achievements");
    }
}
