/*
 * Plays the chat window's public, private and clan rooms as the player Ann, with clicks and
 * typing, while Server.SendAs speaks for the other members. A test opens the window or enters the
 * world first, then finds its way by the words and named parts on the screen. The helpers at the
 * end pause after their clicks, so that the next step meets a settled screen. Results are checked
 * on the screen, in ChatClient and in what the server received. Steps can't be reordered freely,
 * since each starts from the screen that the last one left.
 */
using static Orvane.Popup_Chats;

namespace Orvane.Tests;

public sealed class ChatRoomJourneys : ChatScreenJourney
{
    /// <summary>
    /// The client is asked for again at each use, so no test holds on to one from before a Restart.
    /// </summary>
    static ChatClient Chat => ChatClient.Get();

    [Fact]
    public void ALockedRoomIsMadeJoinedRunAndStillThereAfterARestart()
    {
        OpenTab(TAB_STATE.PUBLIC);
        long gold = Gold;
        ClickPart(ChatWindow, "makeRoom");
        // The tag is typed as part of the title. The room is later found as "Night shift", so a
        // title loses its tags, while the chat lines below must show "<color=red>" as plain text.
        Type("Night <b>shift");
        Fill("What it is about", "For those who cannot sleep");
        Choose("Password");
        Choose("Create");
        // Create was chosen with the password still empty, which has to be refused before the
        // price is asked.
        Dismiss("A password is a number");
        ClickPart(Shown<Popup_ChatRoom_MakePublic>(), "input_Password");
        Type("77");
        Choose("Create");
        Dismiss("for 10 gold?", "Create");
        WaitFor("There is no notice.");
        Submit("B is no bag here");
        WaitFor("B is no bag here");
        Assert.Equal(gold - 10, Gold);

        long id = ChatWindow.GetCurViewChatRoomID();
        // Tobin has no window: his requests go straight to the server, with the password as the
        // number 77.
        Server.SendAs("Tobin", new ChatRoomJoin { chat_room_id = id, password = 77 });
        Server.SendAs("Tobin", new ChatRoomWrite { chatRoomID = id, message = new() { text = "<color=red>anybody" } });
        WaitFor("<color=red>anybody");
        // The line came into the room that is on the screen, so it counts as seen and the tab's
        // badge must stay dark.
        Assert.False(ChatWindow.tabTargets.badges[(int)TAB_STATE.PUBLIC]!.ActiveSelf);

        ClickPart(ChatWindow.Object.GetInChildren<UIComponentChatRoomNotice>()!, "btnArrow");
        ClickPart(ChatWindow.Object.GetInChildren<UIComponentChatRoomNotice>()!, "btnSetting");
        Fill("What every member should know", "Whisper, please");
        Choose("Save");
        WaitFor("Whisper, please");

        ClickPart(ChatWindow, "btnRoomSetting");
        ClickPart(Shown<Popup_ChatRoom_ManagedPublic>(), "btn2");
        Dismiss("Remove Tobin", "Send out");
        Dismiss("Tobin was removed");

        Restart();
        // The room has to be back in the client before the window is opened, or the Joined list
        // might be read too early.
        WaitUntil(() => Chat.GetChat(id) != null);
        Pass(4);
        ClickPart(Scene.panelChat, "btOpenPopup");
        ChooseTab(TAB_STATE.PUBLIC);
        Choose("Joined");
        // Tobin was removed before the restart, so only Ann is left to be counted.
        WaitFor("1 here");
        Choose("Night shift");
        WaitFor("Whisper, please");
        WaitFor("<color=red>anybody");
    }

    [Fact]
    public void TheListIsPagedToItsEndAndEachRoomHasItsOwnDoor()
    {
        OpenTab(TAB_STATE.PUBLIC);
        // Turns the wheel until the last room awaited comes into sight. The limit of ten turns
        // makes a list that never gets there fail at the checks below instead of running on.
        for (int turn = 0; turn < 10 && !Sees("Ask anything"); turn++)
        {
            Wheel(Window.Size / 2, -3);
            Pass(0.4);
        }
        Assert.Equal(8, Chat.searchChatRooms.Count);
        WaitFor("Ask anything");

        AskToJoin("table", "A table for two");
        Choose("Join");
        Dismiss("cannot hold any more");
        // The refusal leaves the question about joining open, and it has to be closed before the
        // next search.
        Choose("Cancel");

        AskToJoin("reading", "The reading room");
        Choose("Join");
        Dismiss("That password is wrong");
        // A password is compared as a number, so the zeros in front of 77 make no difference.
        Fill("Password", "0077");
        Choose("Join");
        WaitFor("So you can count. Sit down.");
        Submit("Good evening");
        Dismiss("Isolde invites you", "Accept");
        WaitUntil(() => Chat.joinedChatRooms.Exists(room => room.name == "Among friends"));
        ClickPart(ChatWindow, "backChatroom");
        WaitFor("Rooms that anybody may join");

        AskToJoin("Masks", "Masks on");
        Choose("Join");
        // This room asks for a name before it lets anybody in. The line sent afterwards must carry
        // "Wren" as its sender instead of the player's own name.
        Type("Wren");
        Choose("OK");
        Write("who am I");
        WaitUntil(() => ChatWindow.selectedChat!.messages.Exists(line => line is { senderName: "Wren", text: "who am I" }));
    }

    [Fact]
    public void APlayerIsInvitedByNameAndTakesTheRoomOver()
    {
        OpenTab(TAB_STATE.NORMAL);
        ClickPart(ChatWindow, "NormalChatRoomMake");
        Type("Just us");
        Choose("By name");
        Fill("A player's name", "Yara");
        Choose("Create");
        Dismiss("The invitation is on its way");
        Submit("Come in");
        WaitFor("Come in");
        WaitFor("Thanks for having me!");

        // Yara is in the room by now, so the same name that worked above must be refused here.
        ClickPart(ChatWindow, "btnInviteUser");
        Choose("By name");
        Fill("A player's name", "Yara");
        ClickPart(Shown<Popup_ChatRoom_MakeNormal>(), "btConfirm");
        Dismiss("in the room already");
        Choose("Cancel");

        ClickPart(ChatWindow, "btnRoomSetting");
        Choose("Hand over");
        Dismiss("Make Yara the master", "Hand over");
        Dismiss("Yara is now the master");
        // Only after the handover is the deletion sent in Yara's name. It throws Ann out of the
        // room she is looking at, and her list must count 0 rooms again.
        Server.SendAs("Yara", new ChatRoomDelete { chat_room_id = ChatWindow.GetCurViewChatRoomID() });
        Dismiss("This room has been deleted");
        WaitFor("Your private rooms (0/30)");
    }

    /// <summary>
    /// Runs once with the chat line untouched and once with it clicked. After the removal, B opens
    /// the bag in the first case (!false = true) and leaves it shut in the second (!true = false).
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverIsRemovedFromTheRoomLeavesAtOnceAndTypesNoKeys(bool isWriting)
    {
        OpenTab(TAB_STATE.NORMAL);
        var made = (ChatRoomCreate.Result)Server.SendAs("Tobin", new ChatRoomCreate { type = 4, title = "Tobin's" })!;
        long id = made.chat_room!.chat_room_id;
        Server.SendAs("Tobin", new ChatRoomInvite { chat_room_id = id, invited_player_ids = { Me.gs_id } });
        Dismiss("Tobin invites you", "Accept");
        Choose("Tobin's");
        Assert.Equal(id, ChatWindow.GetCurViewChatRoomID());
        if (isWriting)
            ClickPart(ChatWindow, "inputChat");

        Server.SendAs("Tobin", new ChatRoomKick { chat_room_id = id, kicked_player_id = Me.gs_id });
        Push();
        // No time passes between Push and this check, so the window must be back at the list at
        // once, before the alert is answered.
        Assert.True(ChatWindow.IsCurViewChatRoomList());
        Press(Key.B);
        Assert.Equal(!isWriting, Scene.panelItemsBag.isOpen);
        Dismiss("ChatRoom_Kicked_Me".L());
    }

    [Fact]
    public void AnInvitationWaitsForASafePlaceAndWarnsOfTheBlocked()
    {
        EnterWorld(mapID: Meadow);
        WaitUntil(() => Chat.IsLogined);
        // Corwin is blocked before he is invited, which is what brings up the warning when Ann
        // accepts.
        ChatBlocking.Block(Scene, Server.UnitOf("Corwin").playerID);
        var made = (ChatRoomCreate.Result)Server.SendAs("Tobin", new ChatRoomCreate { type = 4, title = "Tobin's" })!;
        long id = made.chat_room!.chat_room_id;
        long[] guests = [Server.UnitOf("Corwin").playerID, Me.gs_id];
        // Appending guests[1] sends three invitations: to Corwin, to Ann and to Ann again. The
        // repeated one must not ask her a second time, which is checked after she has joined.
        foreach (long guest in guests.Append(guests[1]))
            Server.SendAs("Tobin", new ChatRoomInvite { chat_room_id = id, invited_player_ids = { guest } });
        // Gives a wrongly shown invitation time to appear; without the wait the check below would
        // prove little.
        Pass(3);
        Assert.False(Sees("invites you"));

        Server.Teleport("Ann", Town);
        WaitForField();
        Dismiss("Tobin invites you", "Accept");
        WaitFor("Players you have blocked");
        Choose("Join");
        Assert.False(Sees("invites you"));
        Assert.True(Chat.GetChat(id)!.isHideBlockUserMessage);

        // Marks all lines so far as read, so that the count at the end can only come from Corwin's
        // line.
        Chat.GetChat(id)!.SetReadLastMessageAt();
        Server.SendAs("Corwin", new ChatRoomWrite { chatRoomID = id, message = new() { text = "unwanted" } });
        // The blocked line still reaches the room's messages. Waiting for it makes the zero below
        // mean "not counted" and not "not yet arrived".
        WaitUntil(() => Chat.GetChat(id)!.messages.Exists(line => line.text == "unwanted"));
        Assert.Equal(0, Chat.GetCountUnreadMessageInChatRooms());
    }

    [Fact]
    public void AnOpenRoomOutlastsTheChatServerAndCatchesUp()
    {
        OpenWindow();
        Server.Command("Ann", "//clan 1");
        Pass(1);
        ChooseTab(TAB_STATE.PUBLIC);
        AskToJoin("Tall", "Tall tales");
        Choose("Join");
        Choose("OK");
        Write("before");
        long id = ChatWindow.GetCurViewChatRoomID();

        Server.StopChat();
        Pass(0.5);
        // Written while the chat server is down: an alert tells the player, but the line is kept
        // and sent later, as the list at the end shows.
        Submit("still here");
        WaitFor("Chat is not connected");
        // Tobin joins and writes while Ann is cut off, so her client can learn of his line only by
        // catching up after the return.
        Server.SendAs("Tobin", new ChatRoomJoin { chat_room_id = id });
        Server.SendAs("Tobin", new ChatRoomWrite { chatRoomID = id, message = new() { text = "meanwhile" } });
        Server.Start();
        WaitUntil(() => Chat.IsLogined, 6, "Chat does not come back");
        WaitFor("meanwhile");

        Press(Key.Enter);
        Pass(0.6);
        Submit("and again");
        var written = Received.OfType<ChatRoomWrite>().Select(write => write.message!.text);
        // The line from the outage stands once and in its place, neither lost nor sent twice.
        // Tobin's "meanwhile" is missing because Received doesn't hold what SendAs sends.
        Assert.Equal(["before", "still here", "and again"], written);
    }

    [Fact]
    public void WhatWasReadInTheClanRoomIsNotNewAfterARestart()
    {
        OpenWindow();
        Server.Command("Ann", "//clan 1");
        WaitUntil(Chat.HasClanChat);
        Pass(1);
        ChooseTab(TAB_STATE.CLAN);
        Write("Welcome, all");
        WaitFor("Welcome, all");
        ChatWindow.Hide();

        Restart();
        // The old line must have been loaded again before the count is taken, or zero would be
        // true of an empty room as well.
        WaitFor("Ann : Welcome, all");
        Assert.Equal(0, Chat.GetCountUnreadMessageInChatRooms(ChatRoom.Type.CLAN));
    }

    /// <summary>
    /// The mark only quiets the compiler: if the popup isn't open this gives null, so callers open
    /// it first.
    /// </summary>
    static T Shown<T>() where T : UIPopup => Shell.GetPopup<T>()!;

    void OpenTab(TAB_STATE tab)
    {
        OpenWindow();
        ChooseTab(tab);
    }

    /// <summary>
    /// Leaves the question about joining on the screen for the caller to answer. An earlier search
    /// is left first, so calls can follow one another in a test.
    /// </summary>
    void AskToJoin(string keyword, string title)
    {
        var list = ChatWindow.Object.Find("panelChatRoomPublic")!.Get<ChatRoomList>()!;
        if (list.IsSearching)
            ClickPart(list, "btBack");
        ClickPart(list, "btSearch");
        Submit(keyword);
        Choose(title);
    }

    void Choose(string text)
    {
        Click(text);
        Pass(0.4);
    }

    /// <summary>
    /// The field is found by the hint it shows, so it must still be empty. The text is typed but
    /// not sent.
    /// </summary>
    void Fill(string hint, string text)
    {
        Click(hint);
        Type(text);
    }

    /// <summary>
    /// Clicks the chat line first, so it works without the keyboard being there; a bare Submit
    /// needs the line to have it already.
    /// </summary>
    void Write(string line)
    {
        ClickPart(ChatWindow, "inputChat");
        Submit(line);
    }

    /// <summary>Waits for the alert with these words, and answers it.</summary>
    void Dismiss(string words, string answer = "OK")
    {
        WaitFor(words);
        // The alert gets 0.4 seconds to settle before the click, and Choose adds as much again
        // after it.
        Pass(0.4);
        Choose(answer);
    }
}
