/*
 * Plays conversations through the real windows: a test places Ann, starts a talk by click, key,
 * command or server push, and then reads both the screen and the replies that reached the server.
 * Answers gathers those replies over the whole test, so an empty list means that nothing has been
 * sent since its start. IsFree tells whether the talk has given control back to the player.
 */
namespace Orvane.Tests;

public sealed class TalkJourneys : WalkJourney
{
    const int Captain = 151;
    const string FirstLine = "somebody is always awake", SecondLine = "when the bell rings";

    static MovableUnit TheCaptain => Scene.unitList.Single(unit => unit.gs_resUnit?.id == Captain);

    static bool IsFree => !Shell.IsBlockControl;

    /// <summary>
    /// Evaluated anew at each use; the pairs stand in order of arrival, so expected lists must name
    /// earlier replies too.
    /// </summary>
    IEnumerable<(int Type, int Result)> Answers => Received.OfType<NPCCommandReply>().Select(reply => (reply.type, reply.result));

    [Fact]
    public void APersonWhoIsClickedFromAfarSaysOneLineAfterAnother()
    {
        StandAt(InTown(22, 19));
        Click(Scene.WorldCamera.WorldToScreen(TheCaptain.gs_bounds.Center));
        WaitFor(FirstLine);
        // Clicking the text itself sends no reply; each of the two clicks on the button below
        // sends one.
        Click(FirstLine);
        Assert.Empty(Answers);
        Pass(0.5);
        SavePicture("line");
        Click("Go on");
        WaitFor(SecondLine);
        Click("Go on");
        Pass(0.5);
        Assert.True(IsFree);
        Assert.Equal([(NPCCommandType.CHAT, 0), (NPCCommandType.CHAT, 0)], Answers);
    }

    [Theory]
    [InlineData(22)]
    [InlineData(32)]
    public void SpaceTalksAgainToWhomAWalkHasLedFromEitherSide(int from)
    {
        StandAt(InTown(from, 20));
        NavigationManager.Get().StartNavigationToNPC(Captain);
        // Pressed on the way to the captain: once the talk is open, neither key may have opened
        // the menu or the bag.
        Press(Key.X, Key.B);
        WaitFor(FirstLine, 10);
        Assert.False(Scene.panelMainMenu.IsActive || Scene.panelItemsBag.isOpen);
        Press(Key.Escape);
        WaitUntilGone(FirstLine);
        Pass(0.5);

        // No new navigation is started, so Space has to find the captain from where the walk
        // ended.
        Press(Key.Space);

        WaitFor(FirstLine);
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    public void ThePressThatEndsATalkNeitherStartsTheNextNorOpensTheChat(Key key)
    {
        StandAt(InTown(25, 20));
        Hold(Key.Right, 1);
        Press(Key.Space);
        WaitFor(FirstLine);
        for (int presses = 0; presses < 4; presses++)
        {
            Press(key);
            Pass(0.3);
        }
        Pass(1);
        Assert.True(IsFree && !Focus.IsTyping);
        // One touch in total shows that the Space which closed the last line did not also address
        // the captain again. The typing check above does the same for Enter and the chat.
        Assert.Single(Received.OfType<UnitTouched>());
    }

    [Fact]
    public void ChoicesTakeTheKeyboardButAreNotMadeByHurrying()
    {
        StandAt(InTown(23, 14));
        Command("//talk choice");
        WaitFor("What will you have?");
        // Two hasty presses, as from somebody skipping lines, must not pick the first choice.
        Press(Key.Enter);
        Press(Key.Enter);
        Assert.Empty(Answers);
        Press(Key.Right);
        Press(Key.Enter);
        WaitFor("Wine it is.");

        Command("//talk choice");
        Pass(1);
        // The digit, even pressed twice, merely marks the third choice; Enter has to confirm it.
        Press(Key.Digit3, Key.Digit3);
        Pass(1);
        Assert.False(Sees("Trouble it is."));
        Press(Key.Enter);
        WaitFor("Trouble it is.");
    }

    [Fact]
    public void ATypedAnswerIsTrimmedAndABlankOneIsNotSent()
    {
        StandAt(InTown(23, 14));
        Command("//talk input");
        WaitUntil(() => Focus.IsTyping);
        Type("  ");
        Press(Key.Enter);
        Assert.Empty(Answers);
        // The blank answer was held back, so the field is still open. Trimming takes the outer
        // blanks and keeps the inner one: "a b" counts as 3.
        Type("a b ");
        Press(Key.Enter);
        WaitFor("That is 3 letters");
    }

    [Fact]
    public void ATimedQuestionRunsOutOnlyWhileItIsOpen()
    {
        StandAt(InTown(23, 14));
        Command("//talk timed");
        WaitFor("5s left");
        Pass(6.2);
        WaitFor("Too slow.");

        Command("//talk timed");
        Pass(1);
        // Replaces the timed question after 1 of its 5 seconds. The 7 seconds that follow would
        // let a surviving timer fire, yet the single answer is the one from the first question.
        Command("//talk choice");
        Pass(7);
        WaitFor("Tea");
        Assert.Equal([(NPCCommandType.SELECT_WAIT_PARTNER, 2)], Answers);
    }

    [Fact]
    public void ALineThatTheServerTakesBackIsNotAnsweredAndEscapeEndsATalk()
    {
        StandAt(InTown(23, 14));
        var line = new TNPCCommand { type = NPCCommandType.CHAT, name = "Nobody", text = "All your gold?" };
        Push(new GotNPCCommand { commands = { line } });
        WaitFor(line.name);
        // An empty command takes the line away without a reply, whereas Escape below reports NONE.
        Push(new GotNPCCommand { commands = { new() } });
        WaitUntilGone(line.text);
        Assert.Empty(Answers);

        Push(new GotNPCCommand { commands = { line } });
        Pass(4);
        Press(Key.Escape);
        Pass(0.5);
        Assert.True(IsFree);
        Assert.Equal([(NPCCommandType.NONE, 0)], Answers);
    }

    [Fact]
    public void ATalkOutlastsTurningTheWindowButNotDeathAJourneyOrALostConnection()
    {
        StandAt(InTown(23, 14));
        Command("//talk choice");
        TurnWindow();
        WaitFor("Wine");
        SavePicture("turned");
        Server.DropConnections();
        WaitUntilGone("Wine");
        // The talk is lost with the connection; the next command has to wait until Ann is online
        // again, which may take up to 30 seconds.
        WaitUntil(() => IsFree && Server.PlayersOnline.Count == 1, 30);
        WaitForField();

        Command("//talk choice");
        WaitFor("Wine");
        Command($"//go {Village}");
        WaitUntilGone("Wine");
        WaitForField();

        Command("//talk choice");
        WaitFor("Wine");
        Command("//hurt");
        WaitUntil(() => Shell.GetPopup<Popup_NPCSay>() == null);
    }

    [Fact]
    public void AStagedLineClosesByItsOwnTimeNotByThatOfTheLineBefore()
    {
        StandAt(InTown(23, 14));
        Push(new ShowConversation { speaker = "204_3", text = "First words", duration = 2 });
        WaitFor("First words");
        // Arrives before the first line's 2 seconds are over. After 3 more seconds that time has
        // run out, and the second line must still stand. Its speaker is unknown and appears as
        // "???".
        Push(new ShowConversation { speaker = "77777_0", text = "Second words", hasNext = true });
        Pass(3);
        Assert.True(Sees("Second words") && Sees("???"));
        Press(Key.Enter);
        Pass(0.5);
        Assert.True(IsFree && !Focus.IsTyping);
    }
}
