/*
 * Pushes questions from the server into a running session and checks which input answers them,
 * which passes them by, and what is sent back. The constructor enters the world and empties
 * Received, so a test can count the client's messages from there. Ask and Push bring up a
 * question, keys, clicks or passing time act on it, and the asserts then look at Received, at the
 * popups or at the visible text. Many tests depend on order and on short pauses, since a question
 * that has just come to light takes no answer yet.
 */
using static Orvane.Wire.AlertType;

namespace Orvane.Tests;

/// <summary>What other players and the server ask while Ann is at something else.</summary>
public sealed class UnaskedJourneys : FieldJourney
{
    const int Hollow = 6201;

    /// <summary>
    /// xUnit builds a new instance for each case, so this runs before each of them. Clearing comes
    /// last, because entering the world may itself send messages.
    /// </summary>
    public UnaskedJourneys()
    {
        EnterWorld();
        Pass(3);
        Received.Clear();
    }

    [Fact]
    public void WhoeverWritesLosesNoLetterAndAgreesToNothing()
    {
        ProtoBuf.IExtensible[] asked =
        [
            new RequestPropose { proposer_name = "Bea" },
            new Alert { type = INVITE_PARTY, text = "To a party?", args = { "77" } },
            new Alert { type = INVITE_HOUSING_FIELD, text = "Housing_Invited_F", args = { "77", "Bea" } },
            new Alert { type = VOTE_KICK_PARTY, text = "Remove Bea?", args = { "77" } },
            new Alert { type = JOIN_TO_PARTY_MASTER, text = "To the leader?", args = { "77", $"{Hollow}" } },
            new Alert { type = JOIN_QUEST_FIELD, text = "Into Bea's quest?", args = { "77", "78", $"{Hollow}" } },
            new Alert { type = REQUEST_JOIN_PARTY, text = "May Bea come?", args = { "77", "78" } },
            new Alert { type = YES_NO, text = "Is the weather fine?", id = 5 },
            new Alert { type = -1, text = "The bridge is closed." },
        ];
        // Enter opens the chat line. Each question then arrives in mid-typing, and C, which
        // elsewhere opens the equipment, must do nothing here.
        Press(Key.Enter);
        foreach (var question in asked)
        {
            Push(question);
            Press(Key.C);
            Type("no");
        }
        Press(Key.Enter);
        // Nine questions make nine times "no", eighteen letters. A letter lost to a question would
        // break the match.
        string line = string.Concat(Enumerable.Repeat("no", asked.Length));
        WaitFor($"Ann : {line}");

        Press(Key.Enter, Key.Escape);
        // Single is asked of all that was received, so an answer to any question would fail here
        // beside the one chat message.
        Assert.Equal(line, Assert.IsType<Say>(Assert.Single(Received)).text);
        Assert.Equal(asked.Length, Shell.popups.Count(static popup => popup.Is(PopupKind.Unsolicited)));
    }

    /// <summary>
    /// The invitation is to party 77. Joining 77 settles it without a refusal, whereas joining or
    /// founding party 5 sends one.
    /// </summary>
    [Theory]
    [InlineData(5, false, 1)]
    [InlineData(77, false, 0)]
    [InlineData(5, true, 1)]
    public void AnInvitationGoesAsSoonAsAPartyIsJoinedOrFounded(int partyID, bool isFounded, int declined)
    {
        Push(new Alert { type = INVITE_PARTY, text = "To a party?", args = { "77" } });
        WaitFor("To a party?");
        var party = new TParty { id = partyID, players = { new() { id = Me.gs_id } } };
        Push(isFounded ? new PartyCreated { party = party } : new PartyJoined { party = party });
        WaitUntilGone("To a party?", 1);
        // The long wait gives a late or a second refusal time to show up in the count.
        Pass(20);

        Assert.Equal(declined, Received.OfType<DenyInvitedParty>().Count());
    }

    [Fact]
    public void AWindowThatOpensLeavesAQuestionAndWhatClosesItByForceSaysNo()
    {
        Push(new RequestPropose { proposer_name = "Bea" });
        Notice("Bea holds out a ring");
        var place = Ann.gs_position;
        // The question must not stop walking, and Tab with Space, pressed next, must not answer
        // it. The empty ReplyPropose further down proves the latter.
        Hold(Key.D, 0.3);
        Assert.NotEqual(place, Ann.gs_position);
        Press(Key.Tab, Key.Space);

        Press(Key.X);
        Click("Mail");
        WaitFor("Inbox");
        // Escape closes the mail and not the proposal, which comes back into sight unanswered.
        Press(Key.Escape);
        WaitFor("Bea holds out a ring");
        Assert.Empty(Received.OfType<ReplyPropose>());

        // A forced close does count as an answer: exactly one reply goes out, and it is a refusal.
        Shell.HideAllPopups(forced: true);
        Pass(1);
        Assert.False(Assert.Single(Received.OfType<ReplyPropose>()).isAgree);
        Assert.Null(Shell.GetPopup<Popup_Propose>());
    }

    [Fact]
    public void AProposalLeavesALetterAlone()
    {
        Press(Key.X);
        Pass(0.5);
        Click("Mail");
        Click("Write");
        Type("Tobin");
        // The Tabs take the keyboard onward from the name before the proposal comes, so Escape is
        // tried with the letter open but another part of it in focus.
        Press(Key.Tab, Key.Tab, Key.Tab, Key.Tab);
        Push(new RequestPropose { proposer_name = "Bea" });
        Notice("Bea holds out a ring");
        Press(Key.Escape);
        WaitFor("Tobin");
    }

    [Fact]
    public void WhatComesToLightUnderAnAnswerIsNotAnsweredWithIt()
    {
        // Two requests that differ in the guest alone, so that a second one lies ready under the
        // first.
        foreach (string guest in new[] { "78", "79" })
        {
            Push(new Alert { type = REQUEST_JOIN_PARTY, text = "May I come?", args = { "77", guest } });
            Pass(0.7);
        }
        var accept = Notice("Accept").At;
        Click(accept);
        // The first click accepts and uncovers the other request, whose button may lie at the same
        // place. This second click comes at once and must not count for it.
        Click(accept);
        Pass(0.3);
        Assert.Single(Received.OfType<AcceptJoinParty>());
    }

    /// <summary>
    /// The second question is once of the same kind as the first and once of another, as the rule
    /// must hold for both.
    /// </summary>
    [Theory]
    [InlineData(REQUEST_JOIN_PARTY)]
    [InlineData(VOTE_KICK_PARTY)]
    public void OfTwoQuestionsEscapeDeclinesTheOneThatIsSeen(int second)
    {
        Ask("May Bea come?");
        Notice("May Bea come?");
        Ask("What of Cid?", second);
        Notice("What of Cid?");
        Assert.False(Sees("May Bea come?"));

        Press(Key.Escape);

        Assert.True(Sees("May Bea come?") && !Sees("What of Cid?"));
    }

    [Fact]
    public void AQuestionUnderAWindowIsNotDeclinedWithIt()
    {
        Ask("Remove Bea?", VOTE_KICK_PARTY);
        Pass(0.1);
        Press(Key.C);
        WaitFor("Equipment");
        Pass(1);
        // Two Escapes in a row: one closes the equipment, and the other must not reach the
        // question just uncovered. The Escape after Notice is the one that declines it.
        Press(Key.Escape, Key.Escape);

        Notice("Remove Bea?");
        Press(Key.Escape);
        Assert.Single(Received.OfType<ReplyKickParty>());
    }

    [Theory]
    [InlineData(Key.B)]
    [InlineData(Key.X)]
    public void EscapeClosesTheBagOrTheMenuThenDeclinesAQuestionAndThenAChallenge(Key opening)
    {
        // The challenge comes first, the question second and the bag or menu last, and Escape has
        // to take them in the reverse order. The counts after each press show that one press
        // settles one thing.
        Push(new InviteArena { request_player_name = "Bea", arena_type = (int)ArenaType.FRIENDLY });
        Ask("Remove Bea?", VOTE_KICK_PARTY);
        Press(opening);
        Notice("Remove Bea?");

        Press(Key.Escape);
        Pass(0.5);
        // One check serves both cases: B opens the bag and X the menu, and neither may be left
        // open.
        Assert.False(Scene.panelItemsBag.isOpen || Scene.panelMainMenu.IsActive);
        Assert.Empty(Received.OfType<ReplyKickParty>());
        Press(Key.Escape);
        Assert.Single(Received.OfType<ReplyKickParty>());
        Assert.Empty(Received.OfType<AnswerInviteArena>());
        Press(Key.Escape);
        Assert.Single(Received.OfType<AnswerInviteArena>());
    }

    [Fact]
    public void AQuestionThatRunsOutHoldsNoOtherUp()
    {
        Ask("May Bea come?");
        Pass(5);
        Ask("May Cid come?");
        var accept = Notice("Accept").At;
        // The first question is five seconds older and runs out by itself. The click then has to
        // reach the one that is left.
        WaitUntil(static () => Questions.Count() == 1, 10);
        Click(accept);
        Assert.Single(Received.OfType<AcceptJoinParty>());
    }

    [Fact]
    public void NoQuestionHidesAnotherWhole()
    {
        Ask("May Bea come?");
        Pass(5);
        Ask("May Cid come?");
        // Once the first has run out its place is free, which is when a third question could be
        // laid exactly over the second.
        WaitUntil(static () => Questions.Count() == 1, 10);
        Ask("May Dee come?");
        Pass(0.5);
        // Two different top edges prove both that two questions are open and that neither lies at
        // the other's height.
        Assert.Equal(2, Questions.Select(static question => question.Rect.World.Top).Distinct().Count());
    }

    [Fact]
    public void WhatIsCoveredInPartComesToTheFrontBeforeItTakesAnAnswer()
    {
        TurnWindow();
        Ask("May Bea come?");
        var accept = Notice("Accept").At;
        Ask("To a party?", INVITE_PARTY);
        Pass(1);
        Assert.False(Sees("May Bea come?"));

        // The first click brings the covered question to the front, and the second follows too
        // soon to accept it. After half a second the same click does accept.
        Click(accept);
        Click(accept);
        Assert.True(Sees("May Bea come?"));
        Assert.Empty(Received.OfType<AcceptJoinParty>());

        Pass(0.5);
        Click(accept);
        Assert.Single(Received.OfType<AcceptJoinParty>());
    }

    /// <summary>
    /// Each layout has its own field to type in: the exchange's search when upright, the chat
    /// window otherwise. Typed text and question must both stay visible.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AQuestionKeepsOffTheLineThatIsTyped(bool isUpright)
    {
        if (isUpright)
        {
            Command("//level 20");
            TurnWindow();
            Press(Key.X);
            Pass(0.5);
            Click("Exchange");
            Click("Name of an item");
        }
        else
        {
            Popup_Chats.Open();
            Click("Say something");
        }
        Type("half a line");
        Ask("May Bea come?");
        Pass(1);
        Assert.True(Sees("half a line") && Sees("May Bea come?"));
    }

    /// <summary>
    /// A question seen for a second before the loading screen can be answered right after it. One
    /// that came during loading has not been seen, so an immediate click sends nothing, though a
    /// second has passed.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AShortWaitMakesOnlyThatQuestionNewWhichCameMeanwhile(bool comesMeanwhile, int answers)
    {
        if (!comesMeanwhile)
            Ask("May Bea come?");
        Pass(1);
        Shell.ShowLoading();
        if (comesMeanwhile)
            Ask("May Bea come?");
        Pass(1);
        Shell.HideLoading();
        Click(WaitFor("Accept").At);
        Assert.Equal(answers, Received.OfType<AcceptJoinParty>().Count());
    }

    [Fact]
    public void AnAnswerInPassingLeavesTheTypedLine()
    {
        Press(Key.Enter);
        Type("half ");
        Ask("To a party?", INVITE_PARTY);
        // The click must not take the keyboard from the chat line: "half " and "a line" have to
        // arrive as one message.
        Click("Decline");
        Type("a line");
        Press(Key.Enter);
        WaitFor("Ann : half a line");
        Assert.Single(Received.OfType<DenyInvitedParty>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AtAMapsEndAQuestionLeavesThePlayerInSight(bool isUpright)
    {
        Server.Teleport("Ann", Meadow, new Vector2(900, 60));
        Pass(5);
        if (isUpright)
        {
            TurnWindow();
            // The bounds belong to the scene now shown, so the first teleport must have led to the
            // meadow before they are read.
            Server.Teleport("Ann", Meadow, new Vector2(900, Scene.terrain.mapBounds.Top - 60));
            Pass(5);
        }
        Ask("May Bea come?");
        Pass(1);
        // The player's centre is turned into window coordinates first, since the question's
        // rectangle is measured in those.
        Assert.False(Questions.Single().Rect.World.Contains(Scene.WorldCamera.WorldToScreen(Ann.gs_bounds.Center)));
    }

    [Fact]
    public void AtAMapsUpperEndNewsLeavesAPersonsLinesInSight()
    {
        TurnWindow();
        Server.Teleport("Ann", Town, new Vector2(900, Scene.terrain.mapBounds.Top - 112));
        Pass(5);
        var lines = Scene.Object.GetInChildren<Panel_NPCSayQuest>()!;
        // The lines are filled in directly, which spares the test a talk with a person.
        lines.Initialize(QuestState.NOT_STARTED, 1);
        Pass(1);
        for (int i = 0; i < 3; i++)
            Shell.ShowToast("News");
        Pass(1);
        // First makes sure that the lines lie below the player. Then none of the three toasts may
        // touch them.
        Assert.True(lines.Rect.World.Top < Scene.PlayerInWindow!.Value.Y);
        Assert.All(Shell.VisibleToasts, toast => Assert.False(toast.Rect.World.Overlaps(lines.Rect.World)));
    }

    [Fact]
    public void ALineInPassingLeavesAQuestionInSight()
    {
        Ask("May Bea come?");
        Pass(1);
        Push(new ShowConversation { speaker = "Wren", text = "Did you hear that?" });
        Pass(1);
        Assert.True(Sees("Did you hear that?") && Sees("May Bea come?"));
    }

    [Fact]
    public void ThePlaceOfTheKeyboardIsNoAnswerToTheNextHost()
    {
        Invite("Bea");
        Pass(1);
        // Sent as single events so that Tab goes down while Control is held. This moves the
        // keyboard to Bea's question before Mallory's arrives.
        Act(InputEvent.KeyDown(Key.Control), InputEvent.KeyDown(Key.Tab), InputEvent.KeyUp(Key.Tab), InputEvent.KeyUp(Key.Control));
        Invite("Mallory");
        Press(Key.Space);
        Pass(1);
        // Space, pressed right after the change of host, must neither close the new question nor
        // send a refusal.
        Assert.True(Sees("Mallory"));
        Assert.Empty(Received.OfType<DenyInvitedHousingField>());

        void Invite(string host) => Push(new Alert { type = INVITE_HOUSING_FIELD, text = "Housing_Invited_F", args = { "77", host } });
    }

    [Theory]
    [InlineData(Key.Tab, Key.Space)]
    [InlineData(Key.Right, Key.Enter)]
    public void TheKeysOfAFightDoNotAnswerAFall(Key first, Key second)
    {
        // The fall happens in a quest field, and both pairs of keys are pressed as soon as its
        // window shows. Neither may send a Respawn.
        Push(new JoinRoom { room = new TRoom { mapID = 1101, mode = Room.Mode.QUEST_FIELD } });
        Push(new ShowUnitDead { reviveCashPrice = 5 });
        Notice("You have fallen");
        Press(first, second);
        Assert.Empty(Received.OfType<Respawn>());
    }

    [Fact]
    public void OnlyWhatEndsTheSessionOutlastsWhatClosesAllScreens()
    {
        Shell.ShowLastWord("The world is gone", null);
        PlatformManager.Get().ShowEndingBanner();
        WaitFor("Leave Orvane");

        // Both messages are closed by force: the banner goes, the last word stays.
        Shell.HideAllPopups(forced: true);
        Pass(0.5);

        Assert.True(Sees("The world is gone"));
        Assert.False(Sees("Leave Orvane"));
    }

    /// <summary>
    /// Counts timed alerts alone, so proposals and other windows do not disturb the tests that wait
    /// for one question to be left.
    /// </summary>
    static IEnumerable<UIPopup> Questions => Shell.popups.OfType<Popup_Alert_Timer>();

    void Ask(string text, int kind = REQUEST_JOIN_PARTY) => Push(new Alert { type = kind, text = text, args = { "77", "78" } });
}
