/*
 * Plays through the chat: typing and sending, channels, whispers, blocking, settings, news and a
 * long flood of lines. Ann writes through the real input line, others speak by Server.SendAs, and
 * each result is checked on the screen and in Received, the requests that reached the server. A
 * Say in Received means the line went out aloud, so the whisper and clan tests count them to prove
 * that nothing private leaked. Several tests stop the chat server or drop the connection to see
 * what survives.
 */
namespace Orvane.Tests;

public sealed class ChatJourneys : ChatScreenJourney
{
    static Panel_Chat Panel => Scene.panelChat;

    static ChatClient Chat => ChatClient.Get();

    static UIAdvancedTableView List => Panel.fullChatListener.tableChat;

    /// <summary>
    /// The journey keeps an unsent line alive: "well, " is closed with Escape, must not be sent,
    /// and comes back with the next Enter.
    /// </summary>
    [Fact]
    public void EnterOpensTheLineAndSendsItAndEscapeOnlyClosesIt()
    {
        EnterChat();
        var place = Ann.gs_position;
        Press(Key.Enter);
        // While the line is open the key belongs to it, so Ann must still stand at the place
        // stored above.
        Hold(Key.D, 0.3);
        Type("well, ");
        Press(Key.Escape);
        Frames(2);
        Assert.Equal((place, false, false), (Ann.gs_position, Sees("well"), Shell.IsBlockControl));

        Press(Key.Enter);
        Type("<b>hello</b> 안");
        // A syllable still being composed shows in the field but is not yet part of its text;
        // typing it afterwards commits it.
        Stage.Input.Post(InputEvent.Composing("녕"));
        Frame();
        Assert.Equal("well, <b>hello</b> 안녕", ((InputField)Focus.Current.Holder!).Shown);
        Type("녕");
        Press(Key.Enter);
        WaitFor("Ann : well, hello 안녕");
        Assert.True(Ann.GetDoingSay(ExpressionType.SAY_BALLOON));
        // Markup typed by the player is stripped before sending, so the bold tags never reach the
        // server.
        Assert.Equal(["well, hello 안녕"], Received.OfType<Say>().Select(say => say.text));
        WaitUntil(() => !Ann.GetDoingSay(ExpressionType.ALL), 6, "The balloon stays");
    }

    [Fact]
    public void ALineThatWasClosedWithoutEnterGoesOnButNotToOthers()
    {
        EnterChat();
        // A click outside the line and two turns of the window each close it without sending. Each
        // round adds "on " to the kept text, and Write then completes it to "on on on and on".
        Action[] interruptions = [() => Click(Window.Size / 2 + new Vector2(0, 60)), TurnWindow, TurnWindow];
        foreach (var interrupt in interruptions)
        {
            Press(Key.Enter);
            Type("on ");
            interrupt();
            Pass(0.3);
            Assert.False(Focus.IsTyping);
        }
        Write("and on");
        // Shows that a sent line is cleared and does not run into the next.
        Write("done");
        Assert.Equal(["on on on and on", "done"], Received.OfType<Say>().Select(say => say.text));

        // Joining puts the channel on Party. A line begun there belongs to the party, so changing
        // to All, or losing the party, must drop it instead of sending it aloud.
        Push(new PartyJoined { party = new TParty { id = 5, players = { new() { id = Me.gs_id } } } });
        Press(Key.Enter);
        Type("between us");
        Press(Key.Escape);
        ChooseChannel("Party", "All");
        Write("aloud");
        Assert.Equal("aloud", Received.OfType<Say>().Last().text);

        ChooseChannel("All", "Party");
        Press(Key.Enter);
        Type("between us");
        Press(Key.Escape);
        Push(new PartyLeaved());
        Write("to all");
        Assert.Equal("to all", Received.OfType<Say>().Last().text);
    }

    [Fact]
    public void CommandsGoToTheServerAndAnEmoticonIsSplitOff()
    {
        EnterChat();
        Write("//level 7");
        WaitUntil(() => Me.GetPlayerLevel() == 7);
        Write("/e1");
        Assert.True(Ann.GetDoingSay(ExpressionType.EMOTICON));
        // An emoticon with words after it goes out as two messages. Two emoticons in one line, a
        // line left empty by stripping its tags, and the repeat of the same line add none, so four
        // remain.
        Write("/e2 what a tune");
        Write("/e2 /e3 both");
        Write("<i></i>");
        Write("twice");
        Write("twice");
        Assert.Equal(["/e1", "/e2", "what a tune", "twice"], Received.OfType<Say>().Select(say => say.text));
        // An emoticon shows over the head, not as text in the strip.
        Assert.False(Sees("/e1"));
    }

    [Fact]
    public void AWhisperGoesToTheNameInTheFieldAndABotAnswers()
    {
        EnterChat();
        ChooseChannel("All", "Whisper");
        Press(Key.Enter);
        // The name is typed in lower case and still reaches Tobin, as the list of whispers shows.
        Type("tobin");
        Press(Key.Enter);
        Pass(0.5);
        Type("psst");
        Press(Key.Enter);
        WaitFor("Ann : psst");
        WaitFor("Tobin : ");

        // The name is changed without Enter.
        Press(Key.Enter, Key.Tab);
        Type("Yara");
        Press(Key.Tab);
        Type("for Yara only");
        Press(Key.Enter);
        WaitFor("Ann : for Yara only");
        // The new name must count although it was left with Tab, and the earlier whisper must keep
        // its own target.
        Assert.Equal(["Tobin: psst", "Yara: for Yara only"], Whispers());

        Pass(1);
        Press(Key.Enter, Key.Tab);
        Type("Nobody");
        Press(Key.Tab);
        Type("lost");
        Press(Key.Enter);
        WaitFor("No player has that name");
        // The whisper to an unknown name is refused with a notice and never becomes a third one.
        Assert.Equal(2, Whispers().Count());
    }

    [Fact]
    public void ChatComesBackByItselfAndAWhisperUnderWayStaysAWhisper()
    {
        EnterChat();
        Write("before");
        Panel.StartWhisperChat("Tobin", Server.UnitOf("Tobin").playerID, isToPopupChat: false);
        Pass(1);
        // Stops the chat server alone; the game connection goes on, which the single Login below
        // confirms.
        Server.StopChat();
        Pass(0.5);
        Press(Key.Enter);
        WaitFor("Chat is not connected");
        Pass(6);
        Server.Start();
        WaitUntil(() => Chat.IsLogined, 6, "Chat does not come back");
        Assert.Single(Received.OfType<Login>());

        Press(Key.Enter);
        // The line is begun while connected, the server goes away and returns, and the line is
        // sent afterwards. It must still go to Tobin.
        Type("secret");
        Server.StopChat();
        Server.Start();
        Pass(6);
        Press(Key.Enter);
        WaitFor("Ann : secret");
        Assert.Equal(["Tobin: secret"], Whispers());
        // The one Say is "before", so the secret was not spoken aloud.
        Assert.Single(Received.OfType<Say>());
        ChooseChannel("Whisper", "All");
        WaitFor("Ann : before");
    }

    /// <summary>
    /// Unlike the test before, the whole connection is lost. The chosen channel has to survive the
    /// new login, or "secret" would go out as a Say beside "before".
    /// </summary>
    [Theory]
    [InlineData(ChatMessageType.WHISPER)]
    [InlineData(ChatMessageType.CLAN)]
    public void APrivateLineStaysPrivateAfterALostConnection(int channel)
    {
        EnterChat();
        Write("before");
        Command("//clan 3");
        Pass(1);
        if (channel == ChatMessageType.CLAN)
            Panel.SetChatMessageType(channel, null);
        else
            Panel.StartWhisperChat("Tobin", Server.UnitOf("Tobin").playerID, isToPopupChat: false);
        Pass(0.5);

        LoseConnection();
        WaitUntil(() => Chat.IsLogined);
        Pass(1);
        Write("secret");

        WaitFor("Ann : secret");
        Assert.Equal(["before"], Received.OfType<Say>().Select(say => say.text));
        ChooseChannel(channel == ChatMessageType.CLAN ? "Clan" : "Whisper", "All");
        WaitFor("Ann : before");
    }

    [Fact]
    public void AWhisperThatIsRefusedSaysWhy()
    {
        EnterChat();
        Panel.StartWhisperChat("Tobin", Server.UnitOf("Tobin").playerID, isToPopupChat: false);
        Pass(1);
        // Tobin blocks Ann on the server, so the refusal comes back as an answer to her whisper.
        Server.SendAs("Tobin", new BlockChat { targetID = Me.gs_id });
        Write("hello");
        WaitFor("does not take your whispers");
    }

    [Fact]
    public void ALateReplyToAWhisperLeavesTheChannelThatWasChosenSince()
    {
        EnterChat();
        Panel.StartWhisperChat("Tobin", Server.UnitOf("Tobin").playerID, isToPopupChat: false);
        Pass(1);
        // Delays the server's answers, so that the channel is changed while the whisper is still
        // unanswered. If the late reply set the channel back, "aloud" would go out as a whisper
        // and Received would hold no Say.
        Server.Switches.Delay = 2;
        Write("psst");
        ChooseChannel("Whisper", "All");
        WaitFor("Ann : psst");

        Write("aloud");
        Assert.Equal("aloud", Assert.Single(Received.OfType<Say>()).text);
    }

    [Fact]
    public void ALoginWithoutAnAnswerIsTriedAgainButNotAfterALogout()
    {
        // Must be set before entering the world, as the chat login is sent on the way in. Clearing
        // the refusals afterwards lets a later attempt succeed.
        Server.Switches.Ignore<LoginChat>();
        EnterWorld();
        Server.Switches.Refusals.Clear();
        WaitUntil(() => Chat.IsLogined, 25, "The login is not tried again");

        Server.StopChat();
        Server.Start();
        Pass(1);
        // With the player gone, the six seconds that would bring chat back must pass without a
        // connection.
        Shell.DestroyMyPlayer();
        Pass(6);
        Assert.False(Chat.Connected);
    }

    [Fact]
    public void ABlockedPlayerIsNotHeardAlsoAfterARestartUntilTheBlockIsLifted()
    {
        EnterChat();
        // The line break becomes a space, so the text cannot pose as a line of Ann's, and the
        // colour tag is shown as plain letters.
        TobinSays("<color=red>loud</color>\nAnn : fake");
        WaitFor("Tobin : <color=red>loud</color> Ann : fake");
        ChatBlocking.Block(Scene, Server.UnitOf("Tobin").playerID);
        WaitUntilGone("Tobin : ");

        Restart();
        // Spoken after the restart while the block still stands. It must not turn up later either,
        // when the block has been lifted.
        TobinSays("unheard");
        Shell.ShowPopup<Popup_ChatBlockList>();
        Click("Unblock");
        WaitFor("are listed here");
        TobinSays("heard");
        WaitFor("Tobin : heard");
        Assert.False(Sees("unheard"));
    }

    [Fact]
    public void TheSettingsHideAChannelAndResizeTheStrip()
    {
        EnterChat();
        float empty = Panel.Rect.Size.Y;
        TobinSays("chatter");
        Pass(0.3);
        float spoken = Panel.Rect.Size.Y;
        Assert.InRange(spoken, empty + 10, empty + 40);
        ChooseChannel("All", "Settings");
        Pass(0.5);
        // The toggle has no text of its own, so the click goes where the Show column crosses the
        // Nearby row.
        Click(new Vector2(WaitFor("Show").At.X, WaitFor("Nearby").At.Y));
        Click(Shell.GetPopup<Popup_ChatSettings>()!.Object.GetInChildren<ToggleGroup>()!.Toggles[^1].Rect.World.Center);
        WaitUntilGone("Tobin : chatter");
        Pass(0.3);
        // With its only line hidden, the strip must shrink back to its empty height. The filter is
        // stored as 125, and as 65535 once the row is switched on again.
        Assert.Equal((125, empty), (Preferences.Current.GetInt("CHAT_FILTER"), Panel.Rect.Size.Y));

        Click(new Vector2(WaitFor("Show").At.X, WaitFor("Nearby").At.Y));
        WaitFor("Tobin : chatter");
        Assert.Equal(65535, Preferences.Current.GetInt("CHAT_FILTER"));
    }

    [Fact]
    public void NewsCrossTheBandOneAfterAnother()
    {
        EnterChat();
        Command($"//news {ItemIDs.MEGAPHONE_ITEM} 7");
        Command($"//news {ItemIDs.MEGAPHONE_ITEM} 8");
        // Nothing may show after nine seconds. The first item then crosses the band, and the
        // second follows it instead of replacing it.
        Pass(9);
        Assert.False(Sees("has upgraded"));
        WaitFor("to +7!", 4);
        WaitFor("to +8!", 8);
        WaitUntilGone("has upgraded", 6);
    }

    [Fact]
    public void AReaderKeepsTheirPlaceInAFloodAndFollowsAgainAtTheEnd()
    {
        EnterChat();
        // Shared by the Flood calls, so the numbers run on: 150, then 210, then 460 lines.
        int said = 0;
        Flood(150);
        WaitFor("Tobin : line 150");
        // Scrolls back from the end, after which new lines must no longer move the view.
        Wheel(List.Rect.World.Center, 4);
        Flood(60);
        var seen = Lines();
        Flood(250);
        Assert.Equal(seen, Lines());
        Assert.DoesNotContain(seen, line => line.Contains("line 15"));
        // The client keeps 101 of the 460 lines, yet the rows being read have stayed as they were.
        Assert.Equal(101, Chat.NormalChats.Count);

        // Scrolling down to the end turns following on again, so the newest line comes into view.
        Wheel(List.Rect.World.Center, -20);
        WaitFor("Tobin : line 460");

        List<string> Lines() => [.. Texts.Where(text => text.StartsWith("Tobin : "))];

        void Flood(int lines)
        {
            for (int i = 0; i < lines; i++)
                TobinSays($"line {++said}" + (said % 3 == 0 ? ", which is long enough to need a second row of the strip" : ""));
        }
    }

    void Write(string line)
    {
        // The first Enter opens the line and the second sends it, so no line may be open when this
        // is called. Text kept from a closed line goes out in front.
        Press(Key.Enter);
        Type(line);
        Press(Key.Enter);
        Pass(0.6);
    }

    void TobinSays(string text)
    {
        Server.SendAs("Tobin", new Say { text = text, chat_message_type = ChatMessageType.LOCAL });
        Frame();
    }

    void ChooseChannel(string current, string entry)
    {
        // The button bears the name of the current channel, so the caller must know which one is
        // set; a wrong guess finds nothing to click.
        Click(current);
        Frames(3);
        Click(entry);
        Frames(3);
    }

    IEnumerable<string> Whispers() =>
        from whisper in Received.OfType<ChatWhisper>()
        where whisper.message!.sender_name == "Ann"
        select $"{Chat.GetWhisperChatRoom(whisper.target_player_id)?.name}: {whisper.message!.text}";
}
