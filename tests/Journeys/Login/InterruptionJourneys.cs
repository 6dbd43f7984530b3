/*
 * Brings something under way, such as a match, a vote or a letter, breaks the connection and
 * checks what is left after the return. LoseConnection covers the plain case. BreakOff can also
 * let the line die in silence, and CutOffAlone ends Ann's session alone, so that others can act
 * while she is away. JoinParty supplies such another player. Where a reply has to be lost,
 * Switches.Delay is set before the request and put back to 0 later, so that the returning client
 * gets its answers promptly.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

/// <summary>What a lost connection ends is over on both sides, and a sentence says so after the return.</summary>
public sealed class InterruptionJourneys() : DungeonJourney(hasBots: true)
{
    const int Mere = 6101;

    /// <summary>Seconds by which nothing arrives any more.</summary>
    const double Endless = 1000;

    [Fact]
    public void ARankedMatchThatWasLeftCountsAsLost()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Me.arena.RequestArena(ArenaType.RANK, ArenaSubType.ONE_VS_ONE, null, isRetry: false, null);
        // The match has to be running, since leaving an earlier stage would not show that it
        // counts as lost.
        WaitUntil(() => Room is { IsArenaRankMode: true, state: Room.State.PLAYING }, 40, "No match began");

        Server.DropConnections();
        // The first sentence is shown about the break itself, the second tells the outcome. Ann is
        // then back in Town, where she asked for the match.
        WaitFor("What goes on here will not wait for you");
        WaitFor("it counts as lost", 20);
        Assert.Equal(Town, Room.troom.mapID);
    }

    [Fact]
    public void ARaidGoesOnWithoutWhoeverWasCutOff()
    {
        EnterAs(Job.WARRIOR);
        Open("Daily dungeon");
        EnterBy("Free entry");
        // Read before the break, because Room is another one after the return.
        string place = Room.ResMap!.name;

        LoseConnection();
        WaitFor($"You are no longer in {place}");
        Assert.Equal(Meadow, Room.troom.mapID);
    }

    [Theory]
    [InlineData(true, "Your search for a match has ended")]
    [InlineData(false, "Your search for a party has ended")]
    public void ASearchEndsAndIsNotShownAnyMore(bool isArena, string sentence)
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        if (isArena)
            Me.arena.RequestArena(ArenaType.RANK, ArenaSubType.THREE_VS_THREE, null, isRetry: false, null);
        else
            Shell.Ask(new StartPartyMatching { type = PartyMatchingType.INSTANCE_MAP, mode = Room.Mode.PARTY_RAID, mapID = Mere });
        // The search has to be known to the client before the line breaks, or there would be
        // nothing to end.
        WaitUntil(() => Me.IsWaitMatching());

        LoseConnection();
        WaitFor(sentence);
        // Neither the state nor either of the two side panels may still speak of a search.
        Assert.False(
            Me.IsWaitMatching() || Panel_SideMenu.IsActive<Panel_PartyMatching>() || Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>());
    }

    [Fact]
    public void ThePlaceInTheQueueForABattleIsGivenUp()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Command("//zodiac");
        Command("//zodiac full");
        // Taken from the server's own world, because Ann is not inside the battle and her client
        // does not have its room at hand.
        var room = Server.With("Ann", ann => ann.Server.World.Instances<ZodiacBattle>().First().Field);
        Me.zodiacBattle.IssuanceRoomWaitNumber(room.ID, room.Land.ID);
        WaitFor("Place 1 in the queue");

        LoseConnection();
        WaitFor("You have lost your place in the queue");
        // Gives the cancellation time to reach the server, where Received is checked for it.
        Pass(1);
        Assert.False(Panel_SideMenu.IsActive<Panel_WaitZodiacBattle>());
        Assert.NotEmpty(Received.OfType<CancelZodiacBattleRoomWait>());
    }

    [Fact]
    public void ThePartyThatThrewHerOutMeanwhileIsNotShownAnyMore()
    {
        EnterAs(Job.WARRIOR);
        using var bob = JoinParty("Bob");
        PartyScreens.ShowOwn();
        WaitFor("Bob");
        // Kept for the sentence below, since the party is null by then.
        string party = Me.gs_tparty!.name;

        CutOffAlone();
        // Bob's line still holds, so the server removes her while she is away and cannot be told.
        bob.Send(new RequestKickParty { playerID = Me.gs_id });
        WaitFor($"You are no longer in {party}", 20);
        Assert.Null(Shell.GetPopup<Popup_PartyInfo>());
        Assert.Null(Me.gs_tparty);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AVoteStaysOnlyIfItStillRuns(bool isOver)
    {
        EnterAs(Job.WARRIOR);
        using var bob = JoinParty("Bob");
        bob.Send(new RequestPartyVote { vote_type = Constants.PartyVoteType.ENTER_RAID, param1 = Room.Mode.PARTY_RAID, param2 = Mere });
        WaitFor("Into the raid?");

        CutOffAlone();
        // Bob's leaving ends the vote during her absence. Otherwise it is still running when she
        // returns and has to be on screen again.
        if (isOver)
            bob.Send(new PartyLeave());
        WaitUntilGone("Reconnecting", 20);
        WaitForField();
        Pass(1);
        Assert.Equal(!isOver, Sees("Into the raid?"));
        // The client must not vote on its own, neither when the line breaks nor when the question
        // is put away.
        Assert.Empty(Received.OfType<ReplyPartyVote>());
    }

    /// <summary>The raid was about to begin, and cannot without her.</summary>
    [Fact]
    public void AVoteThatAllHadAcceptedIsSaidToBeOver()
    {
        EnterAs(Job.WARRIOR);
        using var bob = JoinParty("Bob");
        bob.Send(new RequestPartyVote { vote_type = Constants.PartyVoteType.ENTER_RAID, param1 = Room.Mode.PARTY_RAID, param2 = Mere });
        // Ann's vote was the last one missing, so the raid is about to start when her line is cut.
        Click("Accept");
        WaitFor("Ready");

        CutOffAlone();
        WaitFor("Your party's vote is over", 20);
        Assert.Equal(Meadow, Room.troom.mapID);
    }

    [Fact]
    public void ADuelAndAProposalEndWithAWord()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Command("//duel");
        WaitFor("A duel, here and now");
        Click("Accept");
        WaitUntil(() => Ann.IsFieldPVP());
        // Sent to the client directly, so no Bea has to be in the world. Duel and proposal then
        // each need a sentence of their own after the return.
        Push(new RequestPropose { proposer_name = "Bea" });
        WaitFor("Bea holds out a ring");

        LoseConnection();
        WaitFor("You dropped out of the duel");
        WaitFor("The proposal of marriage has lapsed");
    }

    [Fact]
    public void AClanThatThrewHerOutMeanwhileHearsNoMoreOfHer()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Command("//clan 2");
        WaitUntil(() => Me.gs_tClan != null);
        string clan = Me.gs_tClan!.name;
        // Lets the chat show the clan alone, a view that loses its meaning with the membership.
        Scene.panelChat.SetChatMessageType(ChatMessageType.CLAN, null);
        // Fetched while Ann is still connected. The removal during her absence goes through Tobin.
        var own = Server.With("Ann", ann => ann.Character);

        CutOffAlone();
        Server.With("Tobin", bot => bot.Server.Clans.Find(own.Public.clanID)!.Remove(own));
        WaitFor($"You are no longer in {clan}", 20);
        // Without a clan the view has to fall back to all messages.
        Assert.Equal(ChatMessageType.ALL, Scene.panelChat.chatMessageFilter);
    }

    [Fact]
    public void AWalkThatReachesItsGateMeanwhileGoesOnAfterwards()
    {
        EnterWorld();
        Pass(2);
        NavigationManager.Get().StartNavigationToMap(Meadow, NavigationManager.StartType.MAP, null, null, false);
        // The gates are collected once, so that the wait below only measures distances each time
        // it looks.
        var gates = Stage.FindAll<MapObjectTrigger>().Where(static one => one.objectName.StartsWith(PlaceNames.WarpPrefix)).ToList();
        // The line breaks within 100 units of a gate, so close that the walk would reach it during
        // the absence.
        WaitUntil(() => gates.Exists(gate => Vector2.Distance(gate.Object.Position.XY, Ann.gs_position) < 100), 60);
        LoseConnection();
        // Nobody presses anything after the return, so leaving Town shows that the walk went on by
        // itself.
        WaitUntil(() => Room.troom.mapID != Town, 20);
    }

    /// <summary>The last press may have counted or not, and must not be made a second time from the same window.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatWasDoneInTheLastMomentIsNotOfferedAgain(bool isSilent)
    {
        WriteLetter();
        // In silence the reply must never arrive. Otherwise five seconds are enough, because the
        // line is cut long before.
        Server.Switches.Delay = isSilent ? Endless : 5;
        Click("Send");
        BreakOff(isSilent);
        WaitFor("See whether your last step has counted", 20);
        // The form has to be closed, because another Send from it could post the same letter
        // twice.
        Assert.Null(Shell.GetPopup<Popup_Mailbox>());
    }

    /// <summary>It was the letter that went unanswered, and not the line.</summary>
    [Fact]
    public void WhatTheServerHasOnlyLeftUnansweredIsNotLostWithALaterConnection()
    {
        WriteLetter();
        // Here the line is sound and this one request gets no answer, so the client has already
        // reported it before the connection is lost.
        Server.Switches.Ignore<SendMail>();
        Click("Send");
        WaitFor("The server does not answer", 20);
        Pass(10);

        LoseConnection();
        Pass(1);
        Assert.NotNull(Shell.GetPopup<Popup_Mailbox>());
        Assert.False(Sees("See whether your last step has counted"));
    }

    [Fact]
    public void WhoeverMissesWhatWasInTheirBoxesIsToldToLook()
    {
        const int Egg = 40015;
        EnterAs(Job.WARRIOR, mapID: Town);
        Command($"//item {Egg} 5");
        WaitUntil(() => Me.CountHeld(Egg) == 5);
        Ann.UseItem(Me.GetBagItemByDataID(ItemIDs.GAME_BAG, Egg, withSealed: true)!, showAlert: false, forced: false, isWithCenterMessage: true);
        Click("Max");
        // Set after Max and just before Use, so that the reply to this one step is still out when
        // the line breaks.
        Server.Switches.Delay = 5;
        Click("Use");
        Server.Switches.Delay = 0;
        LoseConnection();
        WaitFor("See whether your last step has counted");
        // The eggs are gone although their contents were never shown, so the server had counted
        // the step.
        Assert.Equal(0, Me.CountHeld(Egg));
    }

    [Fact]
    public void AListThatWasAskedForIsFilledAfterTheReturn()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Server.Switches.Delay = 5;
        Shell.ShowPopup<Popup_Ranking>();
        Pass(0.5);
        Server.Switches.Delay = 0;
        LoseConnection();
        // Ann asks for nothing herself here. The client has to repeat the request whose answer was
        // lost.
        WaitFor("Ann");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterALineThatDiedInSilenceTheListOnScreenIsFilled(bool hasChosenAnother)
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Shell.ShowPopup<Popup_Ranking>();
        Pass(1);
        Server.Switches.Delay = Endless;
        Click("Experience");
        WaitFor("The server does not answer", 20);
        if (hasChosenAnother)
        {
            // Changes the filter while the first request is still unanswered, so the later choice
            // is the one to be fetched after the return.
            Click("Any job");
            Pass(0.5);
            Click("Thief");
        }
        WaitFor("Reconnecting", 40);
        Server.Switches.Delay = 0;
        WaitFor("Aldous", 20);
        // Aldous stands in both lists, but Isolde is not among the thieves. Her name tells which
        // of the two was asked for.
        Assert.Equal(!hasChosenAnother, Sees("Isolde"));
    }

    [Fact]
    public void AListThatComesLateIsShown()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        // The reply comes two seconds after the client has given up on it, so the complaint is
        // seen first and the list after it.
        Server.Switches.Delay = Client.ReplySeconds + 2;
        Shell.ShowPopup<Popup_Ranking>();
        WaitFor("The server does not answer", 20);
        Assert.False(Sees("Isolde"));
        WaitFor("Isolde");
    }

    /// <summary>Otherwise it would stand there as if it had to be sent again.</summary>
    /// <param name="closedFor">Seconds until the mailbox is opened again.</param>
    [Theory]
    [InlineData(false, null)]
    [InlineData(true, null)]
    [InlineData(true, 20)]
    [InlineData(false, 0)]
    public void ALetterWhoseReplyComesLateIsGoneFromTheFormUnlessItHasGrown(bool hasGrown, int? closedFor)
    {
        WriteLetter();
        // The server takes the letter, but its reply comes two seconds after the client has
        // reported silence.
        Server.Switches.Delay = Client.ReplySeconds + 2;
        Click("Send");
        WaitFor("The server does not answer", 20);
        Assert.True(Sees("How are you?"));
        if (hasGrown)
        {
            Click("How are you?");
            Press(Key.End);
            Type(" And Bea?");
        }

        // Later requests are answered at once, while the late reply is still on its way.
        Server.Switches.Delay = 0;
        if (closedFor is { } seconds)
        {
            // One press may close just one layer, so Escape is repeated until the mailbox is gone.
            WaitUntil(() =>
            {
                Press(Key.Escape);
                return Shell.GetPopup<Popup_Mailbox>() == null;
            });
            // With 0 the mailbox is open again before the reply arrives; with 20 the reply comes
            // while it is closed.
            Pass(seconds);
            Press(Key.X);
            Click("Mail");
        }
        // The notice is awaited where the mailbox is open when the reply comes: left open, or
        // reopened at once. After 20 seconds there is none to close.
        if (closedFor is null or 0)
        {
            WaitFor("Your letter is on its way", 20);
            Click("OK");
        }
        if (closedFor != null)
            Click("Write");
        Pass(0.5);
        Assert.Equal(hasGrown, Sees("How are you? And Bea?"));
        // The grown text contains the old one, so both are seen if the letter has grown. If it has
        // not, neither may be left in the form.
        Assert.Equal(hasGrown, Sees("How are you?"));
    }

    /// <summary>Changes of the slots may get lost unnoticed, and others may be made on another device meanwhile.</summary>
    [Fact]
    public void TheQuickSlotsStayAsThePlayerHasPutThem()
    {
        EnterAs(Job.WARRIOR);
        int skill = SlotsOnServer()[0];
        // From here the server takes nothing in, so the next three changes are lost without a word
        // to the player.
        Server.Switches.IsSilent = true;
        Me.SetQuickSlot(0, null);
        Me.SetQuickSlot(7, new() { skill_data_id = skill });
        Me.SetPotionSlot(0, Me.potion_2);
        // Lets the changes go out while the server is still silent.
        Frames(2);
        Server.Switches.IsSilent = false;
        // Stands for the other device: slot 9 is changed on the server behind the client's back.
        Server.With("Ann", ann => ann.Record.quick_slot!.quick!.slots[9].skill_data_id = skill);

        LoseConnection();
        // After the return the server has both sides: slot 0 emptied and slot 7 filled by the
        // player, and slot 9 as the other device left it. Sending all slots from the client would
        // have wiped out slot 9.
        WaitUntil(() => SlotsOnServer() is var slots && (slots[0], slots[7], slots[9]) == (0, skill, skill));
        Assert.Equal(0, Server.With("Ann", ann => ann.Record.quick_slot!.quick!.potionSlot1));

        List<int> SlotsOnServer() =>
            Server.With("Ann", ann => ann.Record.quick_slot!.quick!.slots.ConvertAll(slot => slot.skill_data_id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoomThatWasSearchedForIsFoundAfterTheReturn(bool isSilent)
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Popup_Chats.Open().SelectTabTarget(Popup_Chats.TAB_STATE.PUBLIC);
        Pass(0.5);
        Click(Popup_Chats.Get()!.Object.Find("panelChatRoomPublic")!.Find("btSearch")!.Rect.World.Center);
        Type("tall");
        Server.Switches.Delay = isSilent ? Endless : 5;
        Press(Key.Enter);
        BreakOff(isSilent);
        // The search has to be repeated after the return without another press, and finds the one
        // room although it was typed in small letters.
        WaitUntil(() => ChatClient.Get().searchChatRooms.Count == 1, 20);
        Assert.True(Sees("Tall tales"));
    }

    [Fact]
    public void WhoeverJoinsARoomWhileOnlyTheChatIsAwayIsTold()
    {
        EnterAs(Job.WARRIOR, mapID: Town);
        Popup_Chats.Open().SelectTabTarget(Popup_Chats.TAB_STATE.PUBLIC);
        Click("Tall tales");
        WaitFor("Join a room");
        Click("Join");
        WaitFor("Your name in this room");
        // Ends the chat's own connection and leaves that of the game standing, so no reconnecting
        // hides the form.
        Server.With("Ann", ann => ann.Chat!.End());
        Click("OK");
        WaitFor("Chat is not connected");
    }

    void WriteLetter()
    {
        // Leaves the finished letter unsent, so that a test can set its delay before it presses
        // Send. Ann writes to herself, which makes sure that the receiver exists.
        EnterAs(Job.WARRIOR, mapID: Town);
        Press(Key.X);
        Click("Mail");
        Click("Write");
        Type("Ann");
        Click("Title");
        Type("Hello");
        Click("Your letter");
        Type("How are you?");
    }

    /// <param name="isSilent">The line is dead already, and the client has to find out.</param>
    void BreakOff(bool isSilent)
    {
        if (!isSilent)
            Server.DropConnections();
        // A line that is cut shows this soon. A silent one has to be found out first, which is why
        // the wait is so long.
        WaitFor("Reconnecting", 40);
        // Taken back only now, because an earlier answer would have told the client that the line
        // was alive.
        Server.Switches.Delay = 0;
    }

    /// <summary>
    /// Returns as soon as the client has noticed the loss, so what the test does next falls into
    /// her absence.
    /// </summary>
    void CutOffAlone()
    {
        Server.With("Ann", ann => ann.Session.End());
        WaitFor("Reconnecting");
    }

    /// <summary>
    /// Forms a party of up to four on the server and adds Ann without an invitation. It returns
    /// when her client knows of it. The caller owns the other player's client and has to dispose of
    /// it.
    /// </summary>
    ScriptedClient JoinParty(string leader)
    {
        var client = ScriptedClient.Enter(Server, leader, Meadow);
        Server.Command(leader, "//level 20");
        var party = Server.With(leader, player => player.Server.Parties.Form(player, new() { max_player_count = 4 }));
        Server.With("Ann", party.Add);
        WaitUntil(() => Me.HasParty());
        return client;
    }
}
