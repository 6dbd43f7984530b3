/*
 * Drives the chat rooms as talkers, each with one connection to the world and one to the chat
 * server. The two meet in the ticket: a public room is paid for in the world, and the number
 * received there goes into the chat request. The constructor leaves Ann as master of a locked and
 * a private room, Bob as a member of the first and Cyra in neither, and the tests start from these
 * roles. Refusals are checked against a snapshot of all rooms.
 */
namespace Orvane.Tests;

public sealed class ChatRoomTests : ChatServerTest
{
    const int Password = 4321;

    readonly Talker ann, bob, cy;
    readonly long locked, hidden;

    /// <summary>Ann is the master of a locked public room, in which Bob goes by a nickname, and of a private one.</summary>
    public ChatRoomTests()
    {
        ann = Join("Ann", Town);
        bob = Join("Bob", Town);
        cy = Join("Cyra", Village);
        locked = ann.Chat.Request<ChatRoomCreate.Result>(PublicRoom(Ticket(ann))).chat_room!.chat_room_id;
        hidden = ann.Chat.Request<ChatRoomCreate.Result>(new ChatRoomCreate { type = 4, title = "Ours" }).chat_room!.chat_room_id;
        var join = new ChatRoomJoin { chat_room_id = locked, password = Password, anonymous = true, nickname = "Owl" };
        // Checked here because the tests need Bob inside, and a failed join would otherwise show
        // up as some other failure later.
        Assert.Equal(0, Status(bob, join));
    }

    [Theory]
    [InlineData("wrong password")]
    [InlineData("private room, uninvited")]
    [InlineData("private room's members")]
    [InlineData("private room's record")]
    [InlineData("write without joining")]
    [InlineData("read without joining")]
    [InlineData("invite into another's room")]
    [InlineData("edit as a member")]
    [InlineData("kick as a member")]
    [InlineData("take over as a member")]
    [InlineData("delete as a member")]
    [InlineData("hand over to a stranger")]
    [InlineData("limit below the members")]
    [InlineData("no ticket")]
    [InlineData("another's ticket")]
    [InlineData("a clan's room")]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt)
    {
        // Taken before the switch, because here the arms send their requests themselves. The
        // tickets that some of them buy do not show in it.
        string before = Rooms();
        int status = attempt switch
        {
            "wrong password" => Status(cy, new ChatRoomJoin { chat_room_id = locked, password = 1234 }),
            "private room, uninvited" => Status(cy, new ChatRoomJoin { chat_room_id = hidden }),
            "private room's members" => Status(cy, new ChatRoomUsersGet { chat_room_id = hidden }),
            "private room's record" => Status(cy, new ChatRoomTargets { chat_room_ids = { hidden } }),
            "write without joining" => Write(cy, locked),
            "read without joining" => Status(cy, new ChatRoomMessageListGet { chat_room_id = locked }),
            "invite into another's room" =>
                Status(cy, new ChatRoomInvite { chat_room_id = hidden, invited_player_ids = { cy.ID } }),
            "edit as a member" => Status(bob, new ChatRoomEdit { chat_room_id = locked, edit_title = "x", edit_notice = "x" }),
            "kick as a member" => Status(bob, new ChatRoomKick { chat_room_id = locked, kicked_player_id = ann.ID }),
            "take over as a member" => HandOver(bob, bob),
            "delete as a member" => Status(bob, new ChatRoomDelete { chat_room_id = locked }),
            "hand over to a stranger" => HandOver(ann, cy),
            "limit below the members" =>
                Status(ann, new ChatRoomEdit { chat_room_id = locked, edit_introduction = "x", edit_max_member_cnt = 1 }),
            "no ticket" => Status(ann, PublicRoom(0)),
            "another's ticket" => Status(cy, PublicRoom(Ticket(bob))),
            _ => Status(cy, new ChatRoomCreate { type = 1, title = "Clan" }),
        };

        // Any refusal will do; which status it is stays open.
        Assert.False(StatusCode.IsSuccess(status));
        Assert.Equal(before, Rooms());

        // Covers both a member who names himself and a master who names somebody outside the room.
        int HandOver(Talker from, Talker to) =>
            Status(from, new ChatRoomRoleChange { chat_room_id = locked, chat_room_role = 1, changed_player_id = to.ID });
    }

    [Fact]
    public void ALineReachesTheMembersUnderTheNameThatItsWriterJoinedWith()
    {
        Write(bob, locked);
        // Write signs each line with Cyra's name and id, so "Owl" can only come from what the
        // server knows of Bob.
        Assert.Equal(["Owl"], Writers(ann));
        Assert.Empty(Writers(cy));
        var seen = cy.Chat.Request<ChatRoomTargets.Result>(new ChatRoomTargets { chat_room_ids = { locked } });
        // Anybody may look up the locked room, but one who has not joined gets it without its
        // lines.
        Assert.Empty(seen.chat_rooms[0].messages);

        Status(ann, new ChatRoomKick { chat_room_id = locked, kicked_player_id = bob.ID });
        Write(ann, locked);
        // This is Bob's own line from before the kick, still in his inbox. Ann's later line is
        // missing because he is no longer a member.
        Assert.Equal(["Owl"], Writers(bob));
    }

    [Fact]
    public void AnInvitationIsGoodOnceAndDoesNotReachWhoBlocksItsSender()
    {
        bob.World.Request<BlockChat.Result>(new BlockChat { targetID = ann.ID });
        var invite = new ChatRoomInvite { chat_room_id = hidden, invited_player_ids = { bob.ID, cy.ID } };
        // Bob blocked Ann on the world server and the chat server keeps to it. He is reported
        // back, while Cyra in the same request is invited.
        Assert.Equal([bob.ID], ann.Chat.Request<ChatRoomInvite.Result>(invite).uninvited_player_ids);
        Assert.Equal("Ann", cy.Chat.Take<ChatRoomInvited>().inviter_player_name);

        Assert.Equal(0, Status(cy, new ChatRoomJoin { chat_room_id = hidden }));
        Status(ann, new ChatRoomKick { chat_room_id = hidden, kicked_player_id = cy.ID });
        // Joining used the invitation up, so after the kick she is as uninvited as at the start.
        Assert.NotEqual(0, Status(cy, new ChatRoomJoin { chat_room_id = hidden }));
    }

    [Fact]
    public void AMasterWhoLeavesHandsOnAndTheLastMemberTakesTheRoomAlong()
    {
        Status(ann, new ChatRoomClose { chat_room_id = locked });
        // Closing a room only takes the sender out of it. Bob is the one member left and becomes
        // master.
        Assert.Equal(bob.ID, bob.Chat.Take<ChatRoomRoleChanged>().changed_player_id);
        Status(bob, new ChatRoomClose { chat_room_id = locked });
        // Only public rooms are asked for, so Ann's private room, which still exists, does not
        // appear.
        Assert.Empty(cy.Chat.Request<ChatRoomListGet.Result>(new ChatRoomListGet { type = 3 }).chat_rooms);
    }

    [Fact]
    public void ATicketWhoseRoomWasRefusedIsNotPaidForAgain()
    {
        var refused = PublicRoom(Ticket(cy));
        refused.max_member_count = 51;
        // Read after the first ticket was paid for. The second call to Ticket must then cost
        // nothing, as the refused room left the first one unused.
        long gold = Server.With("Cyra", player => player.CountOf(ItemIDs.GOLD));
        Assert.NotEqual(0, Status(cy, refused));
        Assert.Equal(0, Status(cy, PublicRoom(Ticket(cy))));
        Assert.Equal(gold, Server.With("Cyra", player => player.CountOf(ItemIDs.GOLD)));
    }

    /// <summary>
    /// A request that is accepted as it stands with a valid ticket of the sender; a test spoils one
    /// value of it.
    /// </summary>
    static ChatRoomCreate PublicRoom(long ticket) => new()
    {
        type = 3,
        title = "Club",
        introduction = "Members only",
        password = Password,
        max_member_count = 5,
        anonymous_type = ChatRoomAnonymousType.PUBLIC_ANONYMOUS,
        checksum = ticket,
    };

    /// <summary>
    /// The ticket holds for its buyer alone, so the talker who buys must be the one who creates the
    /// room.
    /// </summary>
    static long Ticket(Talker buyer) => buyer.World.Request<BuyChatTicket.Result>(new BuyChatTicket { ticket_type = 3 }).checksum;

    static int Status<T>(Talker talker, IRequest<T> request) where T : class, IExtensible, IHasStatus =>
        talker.Chat.Request<T>(request).status;

    /// <summary>
    /// The sender is forged on purpose, whoever writes, so that every line also tests that the
    /// server puts in its own.
    /// </summary>
    int Write(Talker writer, long roomID) => Status(
        writer,
        new ChatRoomWrite { chatRoomID = roomID, message = new() { text = "Hello", sender_name = "Cyra", sender_id = cy.ID } });

    /// <summary>
    /// Waits for the server first, so that an empty result means that nothing came. The inbox is
    /// not cleared, and later calls see the earlier lines again.
    /// </summary>
    IEnumerable<string?> Writers(Talker reader)
    {
        Server.Settle();
        return reader.Chat.Inbox.OfType<MessageChatRoom>().Select(line => line.message!.sender_name);
    }

    /// <summary>
    /// Only the values picked here are compared. An attempt that could change something else needs
    /// that added, or the change would go unnoticed.
    /// </summary>
    string Rooms() => string.Join('\n',
        from room in Server.ChatRooms.Rooms
        let record = room.Record
        select (record.chat_room_id, record.master_player_id, record.users.Count, record.messages.Count, record.notice,
            record.max_member_count, room.Invited.Count));
}
