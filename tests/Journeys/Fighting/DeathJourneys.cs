/*
 * Fells Ann with the "//hurt" command and follows each way back: the inn, a scroll, a temple, a
 * paid revival, or a login after quitting. Fall enters the meadow, runs its setup commands before
 * the blow and returns with the question on screen. Tests that must turn the window or open
 * something before the death enter the world themselves. The checks read the texts on screen and
 * the requests collected in Received, and AssertUpAndWalking proves that she can move again.
 */
using Orvane.Formats;

namespace Orvane.Tests;

public class DeathJourneys() : FieldJourney(isSaved: true)
{
    [Fact]
    public void ANoviceWakesAtTheInnByKeysAlone()
    {
        Fall();

        // Escape leads from the question to the list of free ways, so no click is needed on the
        // whole road to the inn.
        Press(Key.Escape);
        WaitFor("Wake at the inn");
        Assert.False(Sees("Revive"));
        Press(Key.G);

        // WaitForField counts the joined fields at the moment it is called and waits for one more,
        // so nothing that plays long enough for the field to arrive may stand between the key and
        // this line.
        WaitForField();
        Assert.True(Room.ResMap!.ContainsTag(ResourceTag.INN_MAIN));
        AssertUpAndWalking();
    }

    [Fact]
    public void AScrollIsPaidOnceHoweverOftenItIsClicked()
    {
        Fall($"//item {ItemIDs.RESPAWN_SCROLL} 3");
        // The late answer keeps the window open for the second click, which would otherwise have
        // nothing left to pay for.
        Server.Switches.Delay = 0.5;

        var button = WaitFor("Use a scroll").At;
        Click(button);
        Click(button);

        WaitUntilGone("You have fallen");
        Assert.Single(Received.OfType<Respawn>());
        AssertUpAndWalking();
    }

    /// <summary>
    /// A refusal is answered at once, while silence leaves the client to give up by itself, which
    /// is why the last wait allows 20 seconds.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheTemplesAreOfferedAgainAfterARefusalOrSilence(bool isRefused)
    {
        Fall("//level 10", "//job 1");
        Click("Wake elsewhere");
        float ways = WaitFor("Temple of the Moon").At.Y;
        // The digit key is pressed only to bring up the notice. With the temple at a height of
        // 300, the notice passes at 279 and fails at 280.
        Press(Key.Digit1);
        Assert.True(WaitFor("You cannot do that while you are down.").At.Y < ways - 20, "The notice covers the ways back");
        if (isRefused)
            Server.Switches.Refuse<RequestJoinRoom>();
        else
            Server.Switches.Ignore<RequestJoinRoom>();

        Click("Temple of the Moon");

        WaitUntil(() => Received.OfType<RequestJoinRoom>().Any(request => request.tag == "DEAD_TEMPLE_RIGHT"));
        WaitFor("Temple of the Sun", 20);
    }

    /// <summary>
    /// The path is split at " &gt; " and each piece is clicked in turn. Only the last case goes on
    /// into the input line, so only there may the chat hide the ways back.
    /// </summary>
    [Theory]
    [InlineData("[bag]", true)]
    [InlineData("[menu]", true)]
    [InlineData("[more] > [chat]", true)]
    [InlineData("[more] > [chat] > Say something", false)]
    public void UprightOnlyALineThatIsBeingTypedStaysOverTheWaysBack(string opened, bool areInSight)
    {
        EnterWorld(mapID: Meadow);
        TurnWindow();
        Array.ForEach(opened.Split(" > "), Click);
        Command("//hurt");
        Click("Wake elsewhere");
        Pass(1);
        Assert.Equal(areInSight, Sees("Wake at the inn"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void UprightWhoeverTapsOnAtASkillIsAskedUntilTheyHaveLooked(bool alsoAttacks)
    {
        EnterWorld(mapID: Meadow);
        Command("//job 1");
        TurnWindow();
        // The place is read while she is still alive, so that the later taps land on the same
        // point whatever covers it by then.
        var skill = Panel_Items_QuickSlots.Get()!.Object.GetInChildren<Panel_Items_Cell_2>()!.Rect.World.Center;
        for (int taps = 0; taps < 8; taps++)
        {
            // Three taps land before the blow and five after it. Those five last 2 seconds in all
            // and must not answer the question, although 1 second of quiet is enough to make it
            // answerable.
            if (taps == 3)
                Command("//hurt");
            Click(alsoAttacks && taps % 2 == 1 ? Scene.dpadR.Rect.World.Center : skill);
            Pass(0.4);
        }
        Assert.True(Sees("Get up where you fell?"));

        Pass(1);
        // After the pause the first click may open the list of temples, but the second, at the
        // same place, must not choose one: no request to join a room may have been sent.
        Click(skill);
        Click(skill);
        WaitFor("Temple of the Sun");
        Assert.Empty(Received.OfType<RequestJoinRoom>());
    }

    [Fact]
    public void UprightTheQuestionTakesTheFirstAnswerAfterAnotherWindowCloses()
    {
        Fall();
        TurnWindow();
        Pass(1);
        // The place of the answer is kept from before the alert, and one click there has to be
        // enough once the alert is closed.
        var answer = WaitFor("Wake elsewhere").At;
        Shell.ShowAlert(Popup_Alert.Type.OK, "Something else");
        Click("OK");
        Pass(0.5);
        Click(answer);
        WaitUntilGone("Get up where you fell?");
    }

    [Fact]
    public void WhoQuitsDeadIsOfferedTheWayOnAtTheNextLogin()
    {
        Fall();
        // The character has to outlive the program for this, which is what isSaved in the class
        // header provides.
        EndProgram();

        OpenCharacterList();
        PlayAs("Ann");

        WaitFor("You have fallen", 10);
    }

    [Fact]
    public void AfterARefusedRevivalTheWindowStaysAndLeadsToTheFreeWay()
    {
        Fall();
        // The refused request must leave the window usable, so that somebody who cannot be revived
        // on the spot still reaches the free way.
        Server.Switches.Refuse<Respawn>();

        Click("Revive");
        Pass(1);
        Click("Wake elsewhere");

        WaitFor("Wake at the inn");
    }

    [Fact]
    public void ADungeonsCountdownGoesOnInThePanel()
    {
        Fall();
        Push(new ShowUnitDead { type = Constants.DeadType.DAILY_DUNGEON_DEAD, timer = 70, canNaturalRevive = true });
        WaitFor("67");

        // Hiding the window must not end the countdown; the panel takes it over with the seconds
        // that are left.
        Push(new HidePopupDead());

        WaitFor("Waiting to revive");
        WaitFor("65");

        // The cut scene runs for 3 seconds. From 65 that leaves 62, so 61 is due just after it if
        // the countdown went on underneath.
        Push(new RoomUpdated { room = new TRoom { mapID = Meadow, runningCutScene = true } });
        Pass(3);
        Push(new RoomUpdated { room = new TRoom { mapID = Meadow } });
        WaitFor("61");
    }

    [Fact]
    public void WhoWaitsInASiegeGetsTheControlsBackAndCanStillPay()
    {
        Fall("//rubies 100");
        Press(Key.Escape);
        // The siege window is opened directly on the client, with the rubies for the revival
        // already granted before the death.
        Popup_Dead_CastleBattle.Show(new ShowUnitDead { timer = 30, desc = "Isolde" });
        WaitFor("Isolde struck you down");

        Click("Wait to revive");
        Pass(0.5);
        // Waiting gives the controls back while she is still dead, and the offer to pay has to
        // remain within reach.
        Assert.False(Shell.IsBlockControl);
        Click("Revive now");

        WaitUntilGone("Back in the battle");
        AssertUpAndWalking();
    }

    void Fall(params string[] commands)
    {
        EnterWorld(mapID: Meadow);
        Array.ForEach([.. commands, "//hurt"], Command);
        Pass(1);
        WaitFor("Get up where you fell?");
    }

    void AssertUpAndWalking()
    {
        // Two seconds let the revival put her in her place first. Sampled earlier, that move
        // itself could pass for walking.
        Pass(2);
        var place = Ann.gs_position;
        Hold(Key.W, 0.3);
        Assert.NotEqual(place, Ann.gs_position);
        Assert.False(Sees("You have fallen"));
    }
}
