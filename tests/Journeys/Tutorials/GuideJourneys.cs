/*
 * Plays guides with a level 10 warrior in a saved world and checks that they outlast closed
 * windows, lost connections and falls, and that the reward comes once. A test usually gives the
 * quest by command, opens the window through OpenFromMenu, accepts with "Show me" and waits for
 * the first words. FollowGuide then has PlayGuide take the remaining steps and checks the notice
 * and the quest's state. PlayGuide looks at the shared Guide panel anew at each step and falls
 * back on Proceed when the guide neither speaks nor frames anything.
 */
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>Guides that come with a window or an event, and let the player do what they speak of.</summary>
public sealed class GuideJourneys : FieldJourney
{
    /// <summary>
    /// These ids go to the "//quest" command, except Bag, which is handed straight to
    /// StartTutorial. FollowGuide also picks its closing key by whether the id is even.
    /// </summary>
    const int Skills = 911, Upgrade = 912, Craft = 913, Pets = 914, Exchange = 915, Death = 916, Repair = 917, Bag = 903;
    const int Prize = 30011;
    const long WideSwing = 5001;

    /// <summary>From the top of a framed list or button to the middle of its first row.</summary>
    const float FirstRow = 20;

    /// <summary>
    /// The commands act on a character in the world, so they come after EnterWorld.
    /// </summary>
    public GuideJourneys() : base(isSaved: true)
    {
        EnterWorld();
        Command("//level 10");
        Command("//job warrior");
    }

    static Panel_Tutorials Guide => Panel_Tutorials.Instance!;

    /// <summary>
    /// A guide can be under way without speaking, for instance while it waits for its window, so
    /// this is asked separately from IsTutorialDoing.
    /// </summary>
    static bool IsSpeaking => Guide.Object.Find("objLabel")!.ActiveInTree;

    [Theory]
    [InlineData(Skills, "Skills", "Skills are sorted by kind")]
    [InlineData(Upgrade, "Upgrade", "This is what an upgrade would add")]
    [InlineData(Craft, "Craft", "Here is what you can make")]
    [InlineData(Pets, "Pets", "are all written down in this book")]
    [InlineData(Exchange, "Exchange", "Other adventurers sell their finds here")]
    public void AGuideWaitsForItsWindowAndForThePlayersHands(int id, string menuEntry, string firstWords)
    {
        Command($"//quest {id}");
        OpenFromMenu(menuEntry);
        Click("Show me");
        WaitFor(firstWords);
        SavePicture($"{id}");

        // Something else has closed the window.
        Shell.HideAllPopups(forced: true);
        Pass(1);
        // The expected pair means still under way, but silent. Walking must then work, since a
        // waiting guide may not hold the player's hands.
        Assert.Equal((true, false), (Guide.IsTutorialDoing(), IsSpeaking));
        var place = Ann.gs_position;
        Hold(Key.Right, 0.5);
        Assert.NotEqual(place, Ann.gs_position);
        // The connection goes while the guide is waiting, so the first words after it prove that
        // the guide was resumed and not dropped.
        LoseConnection();
        OpenFromMenu(menuEntry);
        WaitFor(firstWords);
        FollowGuide(id);
    }

    [Theory]
    [InlineData(Upgrade, "Upgrade", "This is what an upgrade would add")]
    [InlineData(Craft, "Craft", "Here is what you can make")]
    [InlineData(Pets, "Pets", "are all written down in this book")]
    [InlineData(Exchange, "Exchange", "Other adventurers sell their finds here")]
    [InlineData(Bag, null, "New gear fills an empty place")]
    public void UprightTheWayOutOfAGuideLeavesTheNameOfItsWindowInSight(int id, string? menuEntry, string words)
    {
        TurnWindow();
        // The bag guide has no menu entry. It is started directly, Enter closes its opening words,
        // B opens the bag, and a click on item 22000, given beforehand, brings up the words to
        // wait for.
        if (menuEntry != null)
        {
            Command($"//quest {id}");
            OpenFromMenu(menuEntry);
            Click("Show me");
        }
        else
        {
            Command("//item 22000 1");
            Guide.StartTutorial(id);
            Press(Key.Enter);
            Pass(1);
            Press(Key.B);
            Pass(1);
            Click(Panel_Items_Bag_2.Get()!.GetCellByDataID(22000)!.Rect.World.Center);
        }
        WaitFor(words);

        // The bag is fetched through its own panel; the other windows are the topmost popup.
        var window = id == Bag ? Panel_Items_Bag_2.Get()!.Object : Shell.topPopup!.Object;
        var name = window.Find("txtHeader")!.Rect.World;
        // SavePicture runs as an argument, so a picture is taken even when the check passes, and
        // its result serves as the failure message.
        Assert.False(Guide.Object.Find("objSkipGuide")!.Rect.World.Overlaps(name), SavePicture($"{id}"));
    }

    [Fact]
    public void WhoeverStillPressesSpaceHasNotReadTheWordsThatCameUpMeanwhile()
    {
        // The guide starts just before the fourth press, so five presses 0.3 seconds apart fall on
        // its words, 1.5 seconds in all, and must not close them. After a further second without a
        // press, a single Space must do it.
        for (int presses = 0; presses < 8; presses++)
        {
            if (presses == 3)
                Guide.StartTutorial(Bag);
            Press(Key.Space);
            Pass(0.3);
        }
        Assert.True(Sees("B opens your bag"));

        Pass(1);
        Press(Key.Space);
        WaitUntilGone("B opens your bag", 1);
    }

    [Fact]
    public void AGuideThatOutlastsALostConnectionBringsItsReward()
    {
        Command($"//quest {Skills}");
        OpenFromMenu("Skills");
        Click("Show me");
        WaitFor("Skills are sorted by kind");

        LoseConnection();
        FollowGuide(Skills);
    }

    /// <summary>The guide's last word may be lost with the connection, and so may the server's answer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARewardThatWasAskedForInTheLastMomentComesOnce(bool wasHeard)
    {
        Command($"//quest {Skills}");
        OpenFromMenu("Skills");
        Click("Show me");
        WaitFor("Skills are sorted by kind");
        int before = Me.CountHeld(Prize);
        // Two ways to lose the reward: either the server ignores the request, or it takes it and
        // the answer is delayed by 5 seconds, so that the connection is cut first.
        if (!wasHeard)
            Server.Switches.Ignore<CompleteTutorialQuest>();
        // Attached before the guide is played, because the request is sent during its last step.
        Server.Received += LoseTheAnswer;
        PlayGuide();

        LoseConnection();
        // The server behaves normally again before the next loss, so the reward can come after
        // that reconnection. The last loss, once the prize is there, shows that reconnecting does
        // not pay twice: starting from 0 prizes the count must be 5, not 10.
        Server.Switches.Refusals.Clear();
        Server.Switches.Delay = 0;
        LoseConnection();
        WaitUntil(() => Me.CountHeld(Prize) > before);
        LoseConnection();
        Assert.Equal((before + 5, QuestState.GOT_REWARD), (Me.CountHeld(Prize), Me.GetTQuestByDataID(Skills)!.state));

        void LoseTheAnswer(IExtensible record)
        {
            if (record is CompleteTutorialQuest)
                Server.Switches.Delay = wasHeard ? 5 : 0;
        }
    }

    [Fact]
    public void TheWindowOfALostConnectionLiesOverTheGuideAndAnswersASilentServerToo()
    {
        Command($"//quest {Skills}");
        OpenFromMenu("Skills");
        Click("Show me");
        WaitFor("Skills are sorted by kind");
        Server.DropConnections();
        WaitFor("Reconnecting");
        // Silence begins only once "Reconnecting" is up, so the way back to the title has to work
        // without any answer from the server.
        Server.Switches.IsSilent = true;
        Pass(6);

        Click("Back to the title");
        WaitFor("Start");
    }

    [Fact]
    public void WithoutItsGuideTheWorkshopListsEverythingAgain()
    {
        Command($"//quest {Craft}");
        OpenFromMenu("Craft");
        Click("Show me");
        Click("Next");
        Pass(1.5);
        Click("Materials");
        WaitFor("Can be made");
        // During the guide the list is narrowed and lacks this entry. Its return after the skip
        // proves that the narrowing went away with the guide.
        Assert.False(Sees("Catalyst of Haste"));
        Click("Skip this tutorial");
        Pass(0.5);
        Click("Skip");
        WaitFor("Catalyst of Haste");
    }

    [Fact]
    public void WhoeverFallsIsToldWhereToWake()
    {
        Command($"//quest {Death}");
        // Without a number the command makes her fall; with one, as in "//hurt 20", it only
        // wounds.
        Command("//hurt");
        Click("Wake elsewhere");
        Click("Show me");
        WaitFor("Choose where to wake");
        SavePicture("death");
        FollowGuide(Death);
        // Following the guide includes choosing a place to wake, so she must be alive at its end.
        Assert.False(Server.UnitOf("Ann").dead);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverFallsDuringAWindowsGuideGetsAtTheWaysBackAndGoesOnLater(bool isPortrait)
    {
        Command($"//quest {Craft}");
        if (isPortrait)
            TurnWindow();
        OpenFromMenu("Craft");
        Click("Show me");
        WaitFor("Here is what you can make");
        // This first fall is undone by "Revive", and the words must come back with no window
        // reopened. The second leads to another place, so there the window is opened again before
        // the words are expected.
        Command("//hurt");
        Click("Revive");
        WaitUntilGone("You have fallen");
        Pass(1);
        Assert.True(Sees("Here is what you can make"));

        Command("//hurt");
        Click("Wake elsewhere");
        Click("Temple of the Sun");

        WaitForField();
        Assert.False(Server.UnitOf("Ann").dead);
        OpenFromMenu("Craft");
        WaitFor("Here is what you can make");
        FollowGuide(Craft);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverGetsUpInAnotherWayHasDoneTheirPart(bool hasRead)
    {
        Command($"//quest {Death}");
        Command("//item 800002");
        Command("//hurt");
        Click("Wake elsewhere");
        Click("Show me");
        WaitFor("Choose where to wake");

        // Either the words are closed and a scroll is used, or a command heals her while the words
        // still stand. Both must finish the guide with its reward.
        if (hasRead)
        {
            Press(Key.Enter);
            Pass(1);
            Click("Use a scroll");
        }
        else
        {
            Command("//heal");
        }

        WaitFor("You have finished this tutorial.");
        Assert.Equal(QuestState.GOT_REWARD, Me.GetTQuestByDataID(Death)!.state);
    }

    [Fact]
    public void TheRepairPageBringsAGuideOfItsOwn()
    {
        Command($"//quest {Repair}");
        OpenFromMenu("Upgrade");
        // "Show me" is clicked only after the change of page, because this guide belongs to the
        // page and not to the Upgrade window as a whole.
        Click("Restore attempts");
        Click("Show me");
        WaitFor("Equipment that has lost attempts");
        SavePicture("repair");
        FollowGuide(Repair);
    }

    void OpenFromMenu(string entry)
    {
        Press(Key.X);
        Pass(0.5);
        Click(entry);
    }

    /// <summary>Clicks through a show, or agrees to the question that is open.</summary>
    void Proceed()
    {
        // The click may already end the guide. An Enter pressed after that could close the notice
        // that FollowGuide looks for, hence the second look at IsTutorialDoing.
        Click(Window.Size / 2);
        Pass(0.5);
        if (Guide.IsTutorialDoing())
            Press(Key.Enter);
    }

    void FollowGuide(int id)
    {
        PlayGuide();
        Notice("You have finished this tutorial.");
        Assert.Equal(QuestState.GOT_REWARD, Me.GetTQuestByDataID(id)!.state);
        // Both keys get their turn across the guides: 912 is closed with Enter, 911 with Space.
        Press(id % 2 == 0 ? Key.Enter : Key.Space);
        WaitUntilGone("You have finished this tutorial.", 1);
    }

    /// <summary>Goes on after its words, and clicks whatever it frames, until it is over.</summary>
    void PlayGuide()
    {
        // Allows 20 steps, numbered 0 to 19. If the guide is still going after them, the test
        // fails with the texts on screen and a picture instead of running forever.
        for (int step = 0; Guide.IsTutorialDoing(); step++)
        {
            if (step == 20)
                Assert.Fail($"The guide does not end: {string.Join(" | ", Texts)}\n{SavePicture("stuck")}");
            // This pattern waits for a particular skill to be chosen, so WideSwing is clicked
            // first. There is no else: the same step goes on to the choices below.
            if (Guide.currentPattern?.type == QuestPatternType.WAIT_UPGRADE_SKILL_POPUP)
                Click(Shell.GetPopup<Popup_Skills>()!.dicSkillRects[WideSwing].World.Center);
            // Words come before frames, and the key alternates, Space on even steps and Enter on
            // odd ones. A frame is clicked 20 below its top edge and not in its middle, so a tall
            // list gets a click on its first row: with the top at 300 the click lands at 280.
            if (IsSpeaking)
                Press(step % 2 == 0 ? Key.Space : Key.Enter);
            else if (Guide.Object.Find("rtEmphasisTouch") is { ActiveInTree: true } frame)
                Click(new Vector2(frame.Rect.World.Center.X, frame.Rect.World.Max.Y - FirstRow));
            else
                Proceed();
            Pass(1.5);
        }
    }
}
