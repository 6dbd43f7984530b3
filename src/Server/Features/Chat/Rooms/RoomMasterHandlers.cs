/*
 * Sells the ticket for a public chat room, makes rooms, and lets a room's master edit, kick, hand
 * over and delete. A public room needs BuyTicket first: it keeps a number in the player's
 * RoomTicket state, and Create uses that number up when the request's checksum matches it. The
 * handlers for an existing room look it up through OwnedBy, answer NOT_FOUND_CHAT when that gives
 * null, and send their notices through the room's Tell. IsSound judges a record both when it is
 * made and when it is edited.
 */
using static Orvane.ChatRoomRule;
using static Orvane.Practice.ChatRoomHandlers;

namespace Orvane.Practice;

/// <summary>Making a room, and what only its master may do. Every change is told to all members, the master too.</summary>
static class RoomMasterHandlers
{
    /// <summary>Paid for on the game connection, and good once on the chat connection.</summary>
    [Handles]
    static BuyChatTicket.Result BuyTicket(Player player, BuyChatTicket request)
    {
        // Checked in order, with the ban and the room limits before any payment, so a refused
        // player loses no gold.
        int status = request.ticket_type != Public ? StatusCode.BAD_REQUEST
            : player.Chat == null ? StatusCode.NOT_FOUND_CHAT
            : CheckMayMake(player, Public);

        // One whose room was refused has been paid for.
        var ticket = player.State<RoomTicket>();
        // A number still unspent skips the payment and leaves the status at SUCCESS.
        if (status == StatusCode.SUCCESS && ticket.Number == 0)
            status = new Exchange(player).Pay(ItemIDs.GOLD, GameData.PLAYER.PUBLIC_CHAT_ROOM_MAKE_PRICE).Commit();
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        // The new number replaces an unspent one, so the checksum handed out before it no longer
        // matches in Create.
        ticket.Number = player.Server.NextID();
        return new() { checksum = ticket.Number, checksum_time = (long)player.Server.Now };
    }

    [Handles]
    static ChatRoomCreate.Result Create(Player player, ChatRoomCreate request)
    {
        bool isPublic = request.type == Public;
        var record = new TChatRoom
        {
            type = request.type,
            title = ChatText.OneLine(request.title, TitleLimit),
            password = request.password,
            max_member_count = isPublic ? request.max_member_count : MaxMembers,
            master_player_id = player.Character.ID,
            updated_at = player.Server.NowMilliseconds,
        };
        // Only a public room takes an introduction, an anonymous type and tags from the request.
        // For other types these stay as a new record has them.
        if (isPublic)
        {
            record.introduction = ChatText.OneLine(request.introduction, DescriptionLimit);
            record.anonymous_type = request.anonymous_type;
            string[] tags = [request.tag1, request.tag2, request.tag3];
            // Empty tags are dropped, so a request that fills only the first and third yields two
            // tags.
            record.tags.AddRange(tags.Select(tag => ChatText.OneLine(tag, TagLimit)).Where(tag => tag != ""));
        }

        var ticket = player.State<RoomTicket>();
        // The test against 0 matters: without it, a player with no ticket who sends a checksum of
        // 0 would match.
        bool isPaid = !isPublic || (ticket.Number != 0 && ticket.Number == request.checksum);
        bool isNamed = TryName(record.anonymous_type, request.anonymous, request.nickname, out string? nickname);
        // The pattern covers both types before the && applies, so payment, name and soundness are
        // demanded of either. Any other type is refused. CheckMayMake runs again here because bans
        // and room counts may have changed since the ticket was bought.
        int status = request.type is Public or Normal && isPaid && isNamed && IsSound(record)
            ? CheckMayMake(player, request.type)
            : StatusCode.BAD_REQUEST;
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        // Spent only once every check has passed, so a refused request leaves the ticket good for
        // another try.
        if (isPublic)
            ticket.Number = 0;
        // The ID must be set before Add, which copies it from the record into the new member.
        record.chat_room_id = player.Server.NextID();
        var room = new SavedRoom { Record = record };
        room.Add(player.Character, nickname);
        player.Server.ChatRooms.Rooms.Add(room);
        return new() { chat_room = room.Describe(player.Server, withLines: true) };
    }

    /// <summary>An absent field looks like an emptied one, so the kind of room and the title tell which form it is.</summary>
    [Handles]
    static ChatRoomEdit.Result Edit(Player player, ChatRoomEdit request)
    {
        if (OwnedBy(player, request.chat_room_id) is not { } room)
            return new() { status = StatusCode.NOT_FOUND_CHAT };

        // The changes go into a copy, so a refused edit leaves the room's record as it was. The
        // lines must be included because the copy becomes the record below. Describe also drops
        // members who are gone, so the limit is later compared with those who remain.
        var edited = room.Describe(player.Server, withLines: true);
        if (edited.type == Normal)
        {
            edited.title = ChatText.OneLine(request.edit_title, TitleLimit);
            edited.max_member_count = request.edit_max_member_cnt;
        }
        else if (request.edit_title is { Length: > 0 })
        {
            // Here the title sent only selects the notice form. It is not stored, and the room
            // keeps its title.
            edited.notice = ChatText.OneLine(request.edit_notice, NoticeLimit);
        }
        else
        {
            edited.introduction = ChatText.OneLine(request.edit_introduction, DescriptionLimit);
            edited.password = request.edit_password;
            edited.max_member_count = request.edit_max_member_cnt;
        }
        if (!IsSound(edited))
            return new() { status = StatusCode.BAD_REQUEST };

        room.Record = edited;
        room.Tell(player.Server, new ChatRoomEdited
        {
            chat_room_id = edited.chat_room_id,
            edited_title = edited.title!,
            edited_introduction = edited.introduction ?? "",
            edited_password = edited.password,
            edited_max_member_cnt = edited.max_member_count,
            edited_notice = edited.notice ?? "",
        });
        return new();
    }

    [Handles]
    static ChatRoomKick.Result Kick(Player player, ChatRoomKick request)
    {
        var room = OwnedBy(player, request.chat_room_id);
        // A room that is missing or not the player's gives null here and ends in the same answer
        // as an unknown member. Masters cannot kick themselves.
        if (room?.UserOf(request.kicked_player_id) is not { } member || member.player_id == player.Character.ID)
            return new() { status = StatusCode.NOT_FOUND_CHAT };

        // Told before the removal, because Tell goes through the member list and the kicked player
        // must still be on it to hear of it.
        room.Tell(player.Server, new ChatRoomKicked
        {
            chat_room_id = request.chat_room_id,
            kicker_player_id = player.Character.ID,
            kicker_player_name = room.UserOf(player.Character.ID)!.nickname,
            kicked_player_id = member.player_id,
            kicked_player_name = member.nickname,
        });
        room.Record.users.Remove(member);
        return new();
    }

    [Handles]
    static ChatRoomRoleChange.Result HandOver(Player player, ChatRoomRoleChange request)
    {
        var room = OwnedBy(player, request.chat_room_id);
        if (room?.UserOf(request.changed_player_id) is not { } heir || heir.player_id == player.Character.ID)
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        // Mastership is the one role that can be given, so any other value is refused before the
        // room changes.
        if (request.chat_room_role != MasterRole)
            return new() { status = StatusCode.BAD_REQUEST };

        room.HandOver(player.Server, heir);
        return new();
    }

    [Handles]
    static ChatRoomDelete.Result Delete(Player player, ChatRoomDelete request)
    {
        if (OwnedBy(player, request.chat_room_id) is not { } room)
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        room.Tell(player.Server, new ChatRoomDeleted { chat_room_id = request.chat_room_id });
        player.Server.ChatRooms.Rooms.Remove(room);
        return new();
    }

    /// <summary>
    /// Gives null both for an unknown room and for one with another master, so callers answer the
    /// two alike.
    /// </summary>
    static SavedRoom? OwnedBy(Player player, long roomID) =>
        player.Server.ChatRooms.Find(roomID) is { } room && room.Record.master_player_id == player.Character.ID ? room : null;

    /// <summary>
    /// Counts the rooms of this type that the player is master of, not those merely joined. The
    /// limit is reached at equality: with a maximum of 2, owning 2 refuses a third.
    /// </summary>
    static int CheckMayMake(Player player, int type)
    {
        int owned = player.Server.ChatRooms.Of(player.Character, type)
            .Count(room => room.Record.master_player_id == player.Character.ID);
        return ChatBan.Silences(player) ? StatusCode.CHAT_BANNED
            : owned >= MaxOwned(type) || !HasRoomFor(player, type) ? StatusCode.BAD_REQUEST
            : StatusCode.SUCCESS;
    }

    /// <summary>
    /// Null texts count as empty for the decency check. The member limit may not fall below the
    /// number already inside: a room with 8 members cannot be cut to 5. A new record has no members
    /// yet, so that part passes in Create.
    /// </summary>
    static bool IsSound(TChatRoom room) =>
        room.title != "" && (room.type != Public || room.introduction != "")
        && room.tags.Concat([room.title, room.introduction, room.notice]).All(text => IsDecent(text ?? ""))
        && IsMemberLimit(room.max_member_count) && room.max_member_count >= room.users.Count
        && (room.password == NoPassword || IsPassword(room.password))
        && room.anonymous_type is >= ChatRoomAnonymousType.PUBLIC and <= ChatRoomAnonymousType.PUBLIC_ANONYMOUS;

    /// <summary>
    /// Holds one number at a time: BuyTicket sets it and Create puts it back to 0.
    /// </summary>
    sealed class RoomTicket() : CharacterState("chatRoomTicket")
    {
        /// <summary>0 for none.</summary>
        public long Number { get; set; }
    }
}
