/*
 * Plays the chat window's whispers, block list, megaphone and scrolling, and how the window shares
 * the screen with the bag and the menu. Ann acts through clicks and keys, while Tobin speaks
 * through the server in TobinSays. Said and Received, which hold what the server was sent, show
 * where a typed line really went; the texts on the screen show what the player sees of it. The
 * awkward moments are made on purpose: a line arriving in the middle of a click, a refused
 * request, a window closed over a half-written line.
 */
namespace Orvane.Tests;

public sealed class ChatWindowJourneys : ChatScreenJourney
{
    [Fact]
    public void AWhisperPartnerIsFoundByNameAndTheNextTabTakesTheNextLine()
    {
        OpenWindow();
        ChooseTab(Popup_Chats.TAB_STATE.WHISPER);
        Click("New whisper");
        Pass(0.4);
        // The first line names the partner and the second is whispered to him. Said picks out only
        // Say requests, so it must hold nothing but the line typed after the change of tab.
        Submit("Tobin");
        Submit("a secret");
        ChooseTab(Popup_Chats.TAB_STATE.LOCAL);
        Press(Key.Enter);
        Submit("for everybody");
        Assert.Equal(["for everybody"], Said);
        Assert.DoesNotContain(ChatWindow.fullChatListener.filteredMessages, line => line.text == "a secret");

        var badge = ChatWindow.tabTargets.badges[(int)Popup_Chats.TAB_STATE.WHISPER]!;
        // Tobin's answer comes while another tab is open, which is why the badge lights; opening
        // the whisper tab has to put it out.
        WaitUntil(() => badge.ActiveSelf, complaint: "The answer lights no badge");
        ChooseTab(Popup_Chats.TAB_STATE.WHISPER);
        Assert.Contains("a secret", Texts);
        Assert.Contains(ChatWindow.selectedChat!.messages.Single(line => line.senderName == "Tobin").text, Texts);
        Assert.False(badge.ActiveSelf);

        ClickPart(ChatWindow, "backChatroom");
        ClickPart(ChatWindow.Object.Find("tableChatWhisper")!.Get<UITableView>()!.GetObject(0)!.Get<Button>()!, "btDelete");
        WaitFor("ChatRoom_SelectTabWhisper".L());
    }

    /// <summary>
    /// Covers the bag, the menu, and the menu with the window turned. The line is begun before the
    /// window closes and ended after it opens again: "half " and "a secret" must arrive as one
    /// whisper.
    /// </summary>
    [Theory]
    [InlineData(Key.B, false)]
    [InlineData(Key.X, false)]
    [InlineData(Key.X, true)]
    public void TheWindowMakesRoomForTheBagAndTheMenuAndItsLineGoesOn(Key opening, bool isUpright)
    {
        EnterChat();
        if (isUpright)
            TurnWindow();
        Scene.panelChat.StartWhisperChat("Tobin", Server.UnitOf("Tobin").playerID, isToPopupChat: true);
        Pass(1);
        Type("half ");
        Press(Key.Escape, opening);
        Pass(0.5);
        Assert.Null(Popup_Chats.Get());

        Scene.panelChat.OnOpenFullChat();
        Pass(0.5);
        // Opening the chat again has to close whatever took its place.
        Assert.False(Scene.panelItemsBag.isOpen || Scene.panelMainMenu.IsActive);
        Press(Key.Enter);
        Submit("a secret");
        Assert.Equal("half a secret", Received.OfType<ChatWhisper>().Single().message!.text);
    }

    [Fact]
    public void APlayerIsBlockedByNameAndHeardAgain()
    {
        OpenWindow();
        ChooseTab(Popup_Chats.TAB_STATE.BLOCK);
        Click("Block");
        Pass(0.4);
        // Makes the search for the name fail once, although Tobin exists, until the refusals are
        // cleared below.
        Server.Switches.Refuse<GetPlayerIDSByNames>();
        Submit("Tobin");
        WaitFor("No player has that name");
        Server.Switches.Refusals.Clear();
        // The name isn't typed again: the first Enter meets the alert, and the second sends the
        // name that is still there.
        Press(Key.Enter);
        Pass(0.4);
        Press(Key.Enter);
        WaitFor("Unblock");
        TobinSays("unheard");

        Click("Unblock");
        Pass(0.4);
        Click("Unblock");
        WaitFor("Chat_BlockList_None".L());
        TobinSays("heard");
        ChooseTab(Popup_Chats.TAB_STATE.ALL);
        // Both words are looked for because "unheard" contains "heard": the first alone could be
        // satisfied by the wrong line.
        Assert.Equal((true, false), (Sees("heard"), Sees("unheard")));

        // The player's menu opens beside the window too.
        ChooseTab(Popup_Chats.TAB_STATE.BLOCK);
        // Blocks him without using the tab, which is open and must show him without being chosen
        // again.
        ChatBlocking.Block(Scene, Server.With("Tobin", static tobin => tobin.Character.ID));
        WaitFor("Unblock");
    }

    [Fact]
    public void AClickGoesToTheLineOrRoomThatItBeganOn()
    {
        OpenWindow();
        var chat = ChatClient.Get();
        for (int i = 0; i < 30; i++)
            Hear(i);
        Click(WaitFor("line 28").At, meanwhile: () => Hear(30));
        Pass(0.3);
        Assert.Equal("Talker28", Shell.GetPopup<Popup_PlayerMenu>()!.Object.Get<Label>("txtName")!.Text);
        WaitFor("line 30");
        Shell.GetPopup<Popup_PlayerMenu>()!.Hide();

        var busy = Join(1, "Busy");
        var quiet = Join(2, "Quiet");
        ChooseTab(Popup_Chats.TAB_STATE.NORMAL);
        Click(WaitFor("Quiet").At, meanwhile: () =>
        {
            // The time 9 is later than the rooms' 1 and 2, so Busy becomes the most recent room in
            // the middle of the click, yet Quiet must be the one entered.
            busy.AddMessage(new() { sender_id = 1, created_at = 9 });
            ChatWindow.SetUpdateRefresh();
        });
        Assert.Equal(quiet.id, chat.lastJoinedChatRoomNormal);

        void Hear(int i) =>
            chat.AddChatMessage(new(ChatMessageType.LOCAL, 5000 + i, $"Talker{i}", 0, 0, $"line {i}", Color.White));

        ChatRoom Join(int id, string title) => chat.GetOrUpdateChat(
            chat.joinedChatRooms, new() { chat_room_id = id, type = ChatRoomRule.Normal, title = title, last_written_time = id });
    }

    [Fact]
    public void AMegaphoneIsPaidForOnce()
    {
        OpenWindow();
        Command("//veteran");
        Pass(4);
        // Read after the command, so that only the megaphone's price of 100 can make the
        // difference below.
        long gold = Gold;
        ChooseTab(Popup_Chats.TAB_STATE.MEGAPHONE);
        Click("Use a Herald's Horn");
        Pass(0.4);
        Type("Ore for <b>sale</b>");
        Click("Buy");
        WaitFor("Ore for sale");
        Assert.Equal(gold - 100, Gold);
    }

    [Fact]
    public void AReaderKeepsThePlaceAndClosingTurnsTheWindowBack()
    {
        OpenWindow();
        for (int i = 0; i < 30; i++)
            TobinSays($"line {i}");
        Pass(0.5);
        Wheel(ChatWindow.fullChatListener.tableChat.Rect.World.Center, 5);
        Pass(1);
        // Copied into an array at once. A query left open would read the screen again at the
        // comparison and match itself whatever had moved.
        string[] seen = [.. Texts.Where(text => text.StartsWith("line "))];
        TobinSays("line 30");
        Pass(1);
        Assert.Equal(seen, Texts.Where(text => text.StartsWith("line ")));
        ClickPart(ChatWindow, "btnScrollToBottom");
        WaitFor("line 30");

        ClickPart(ChatWindow, "btOrientation");
        Pass(1);
        Assert.False(Stage.IsLandscape);
        Press(Key.Escape);
        Pass(1);
        // Closing the window, not only the button, must bring the wide screen back.
        Assert.Equal((null, true), (Popup_Chats.Get(), Stage.IsLandscape));
        ClickPart(Scene.panelChat, "btOpenPopup");
        Assert.NotNull(Popup_Chats.Get());
    }

    void TobinSays(string text)
    {
        Server.SendAs("Tobin", new Say { text = text, chat_message_type = ChatMessageType.LOCAL });
        Frames(3);
    }
}
