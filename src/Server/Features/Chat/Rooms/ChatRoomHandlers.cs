/*
 * Serves the clients' requests about chat rooms, working on the SavedRooms that the server's
 * ChatRoomDirectory holds. Looking up a room, listing its members and joining need only that the
 * room is open to the player, while reading lines, writing and inviting need membership. Where a
 * room is missing or the player lacks that access, these handlers give the same NOT_FOUND_CHAT.
 * Joins and new lines are first put into the room and then passed on with its Tell.
 */
using static Orvane.ChatRoomRule;

namespace Orvane.Practice;

/// <summary>Finding, joining and leaving rooms, and writing in them.</summary>
static class ChatRoomHandlers
{
    /// <summary>
    /// PageSize is for browsing without a keyword, MaxFound for searches and lookups, and KeptLines
    /// for the history of one room.
    /// </summary>
    const int PageSize = 6, MaxFound = 50, KeptLines = 100;

    /// <summary>Stands for a password in a list, where only the lock is shown.</summary>
    const int HiddenPassword = -1;

    /// <summary>
    /// Clan rooms are exempt. Otherwise only rooms of the same type count: if MaxJoined were 5,
    /// someone in 4 of them could enter another, and someone in 5 could not.
    /// </summary>
    public static bool HasRoomFor(Player player, int type) =>
        type == ChatRoomRule.Clan || player.Server.ChatRooms.Of(player.Character, type).Count() < MaxJoined(type);

    /// <param name="nickname">Null for the own name.</param>
    /// <returns>Whether the room's rule allows that name.</returns>
    public static bool TryName(int policy, bool isAnonymous, string? wish, out string? nickname)
    {
        // An anonymous wish is cleaned and cut first, and refused if nothing is left or it holds a
        // bad word. The out value is set even then, so callers must look at the result before they
        // use it.
        nickname = isAnonymous ? ChatText.OneLine(wish, NicknameLimit) : null;
        return Allows(policy, isAnonymous) && (nickname == null || (nickname != "" && IsDecent(nickname)));
    }

    public static bool IsDecent(string text) => !BadWordFilter.ContainsBadWord(BadWordFilter.Type.ALL, text);

    [Handles]
    static ChatRooms.Result ListJoined(Player player, ChatRooms _)
    {
        var reply = new ChatRooms.Result();
        reply.chat_rooms.AddRange(
            from room in player.Server.ChatRooms.Rooms
            where room.Has(player.Character)
            select room.Describe(player.Server, withLines: false));
        return reply;
    }

    [Handles]
    static ChatRoomListGet.Result ListPublic(Player player, ChatRoomListGet request)
    {
        var rooms = player.Server.ChatRooms.Rooms.Where(room => room.Record.type == Public);
        // There are two ways of paging. A search ignores case and goes on after the title in
        // paging_keyword, in ordinal order; a null there starts at the beginning. Browsing goes
        // from the highest ID down: of rooms 1 to 9 the first page has 9 to 4, and paging_id 4
        // then brings 3 to 1.
        var page = request.keyword is { Length: > 0 } keyword
            ? rooms.Where(room => room.Record.title!.Contains(keyword, StringComparison.OrdinalIgnoreCase)
                    && string.CompareOrdinal(room.Record.title, request.paging_keyword) > 0)
                .OrderBy(room => room.Record.title, StringComparer.Ordinal)
                .Take(MaxFound)
            : rooms.Where(room => request.paging_id == 0 || room.Record.chat_room_id < request.paging_id)
                .OrderByDescending(room => room.Record.chat_room_id)
                .Take(PageSize);

        var reply = new ChatRoomListGet.Result();
        reply.chat_rooms.AddRange(page.Select(room => room.Describe(player.Server, withLines: false)));
        // Locked rooms stay in the list, but without their password and notice.
        foreach (var locked in reply.chat_rooms.Where(room => room.password != NoPassword))
        {
            locked.password = HiddenPassword;
            locked.notice = null;
        }
        return reply;
    }

    /// <summary>With the true password: a client compares it before it asks to join.</summary>
    [Handles]
    static ChatRoomTargets.Result LookUp(Player player, ChatRoomTargets request)
    {
        var reply = new ChatRoomTargets.Result();
        // IDs that are unknown, or whose room is closed to the player, are left out without an
        // error, and the request fails only if nothing remains. The lines go along only to
        // members.
        reply.chat_rooms.AddRange(
            from id in request.chat_room_ids.Take(MaxFound)
            let room = player.Server.ChatRooms.Find(id)
            where room?.IsOpenTo(player.Character) == true
            select room.Describe(player.Server, withLines: room.Has(player.Character)));
        reply.status = reply.chat_rooms.Count > 0 ? StatusCode.SUCCESS : StatusCode.NOT_FOUND_CHAT;
        return reply;
    }

    [Handles]
    static ChatRoomUsersGet.Result ListMembers(Player player, ChatRoomUsersGet request)
    {
        // Access to the room is enough to see who is in it; ListLines asks for more.
        if (player.Server.ChatRooms.Find(request.chat_room_id) is not { } room || !room.IsOpenTo(player.Character))
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        var reply = new ChatRoomUsersGet.Result();
        reply.chat_room_users.AddRange(room.Describe(player.Server, withLines: false).users);
        return reply;
    }

    [Handles]
    static ChatRoomMessageListGet.Result ListLines(Player player, ChatRoomMessageListGet request)
    {
        // This Find also gives null for someone who is not a member, so an outsider cannot tell
        // such a room from a missing one.
        if (player.Server.ChatRooms.Find(request.chat_room_id, player.Character) is not { } room)
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        var reply = new ChatRoomMessageListGet.Result();
        reply.messages.AddRange(room.Record.messages);
        return reply;
    }

    [Handles]
    static ChatRoomJoin.Result Join(Player player, ChatRoomJoin request)
    {
        if (player.Server.ChatRooms.Find(request.chat_room_id) is not { } room || !room.IsOpenTo(player.Character))
            return new() { status = StatusCode.NOT_FOUND_CHAT };

        // One who is already in skips the checks and the announcement and just gets the room
        // again, so a repeated request adds no second user.
        if (!room.Has(player.Character))
        {
            var record = room.Describe(player.Server, withLines: false);
            bool isNamed = TryName(record.anonymous_type, request.anonymous, request.nickname, out string? nickname);
            // The first check that fails gives the status, so a wrong password for a full room is
            // reported as PASSWORD_ERROR. A room without a password holds NoPassword, and the
            // request must match that too.
            int status = request.password != record.password ? StatusCode.PASSWORD_ERROR
                : IsFull(record) ? StatusCode.CHAT_ROOM_MEMBER_CAP_EXCEEDED
                : !isNamed || !HasRoomFor(player, record.type) ? StatusCode.BAD_REQUEST
                : StatusCode.SUCCESS;
            if (status != StatusCode.SUCCESS)
                return new() { status = status };

            var user = room.Add(player.Character, nickname);
            room.Tell(player.Server, new ChatRoomJoined { chat_room_id = record.chat_room_id, chat_room_user = user }, player);
        }
        // Described anew, because the earlier description was made before the new member came and
        // without the lines.
        return new() { chat_room = room.Describe(player.Server, withLines: true) };
    }

    /// <summary>Leaving what one is not in succeeds: a client also leaves the room of a clan that has thrown it out.</summary>
    [Handles]
    static ChatRoomClose.Result Leave(Player player, ChatRoomClose request)
    {
        // Remove also tells the room, and hands it on or closes it when its master goes.
        if (player.Server.ChatRooms.Find(request.chat_room_id) is { } room && room.UserOf(player.Character.ID) != null)
            player.Server.ChatRooms.Remove(player.Server, room, player.Character.ID);
        return new();
    }

    [Handles]
    static ChatRoomWrite.Result Write(Player player, ChatRoomWrite request)
    {
        string text = ChatText.OneLine(request.message?.text);
        if (player.Server.ChatRooms.Find(request.chatRoomID, player.Character) is not { Record: var record } room)
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        // The empty text is tested first because Silences sends the player the ban notice, which
        // should follow only a real attempt to speak. The status then tells which of the two it
        // was.
        if (text == "" || ChatBan.Silences(player))
            return new() { status = text == "" ? StatusCode.BAD_REQUEST : StatusCode.CHAT_BANNED };

        var line = WhisperHandlers.Stamp(player, record.chat_room_id, text);
        // The nickname and the zeroed job must be in place before the line is stored and told, as
        // the history and the notice share this one object.
        if (room.UserOf(player.Character.ID) is { anonymous: true } masked)
        {
            line.sender_name = masked.nickname;
            line.job = 0;
            line.job_level = 0;
        }

        if (record.messages.Count == KeptLines)
            record.messages.RemoveAt(0);
        record.messages.Add(line);
        record.last_written_time = line.created_at;
        room.Tell(player.Server, new MessageChatRoom { message = line });
        return new();
    }

    [Handles]
    static ChatRoomInvite.Result Invite(Player player, ChatRoomInvite request)
    {
        // Only normal rooms take invitations, and any member may send them, not just the master.
        if (player.Server.ChatRooms.Find(request.chat_room_id, player.Character) is not { Record.type: Normal } room)
            return new() { status = StatusCode.NOT_FOUND_CHAT };
        if (ChatBan.Silences(player))
            return new() { status = StatusCode.CHAT_BANNED };

        var reply = new ChatRoomInvite.Result();
        // Repeated IDs are dropped before the cut, so they do not use up places. IDs beyond
        // MaxMembers are passed over and do not appear in the reply.
        foreach (long id in request.invited_player_ids.Distinct().Take(MaxMembers))
        {
            // A guest must be connected to the chat, allow room invitations, not have blocked the
            // inviter and not be in the room yet. One who fails is returned as uninvited, and the
            // others still get theirs.
            if (player.Server.Characters.Find(id) is not { Player.Chat: not null, Account.Options.chat_room_invite: true } guest
                || guest.HasBlocked(player.Character) || room.Has(guest))
            {
                reply.uninvited_player_ids.Add(id);
                continue;
            }

            // The guest is noted before the invitation goes out, and only once, though a repeated
            // invitation is sent again. It carries the password, which Join will compare.
            if (!room.Invited.Contains(id))
                room.Invited.Add(id);
            guest.Player.SendChat(new ChatRoomInvited
            {
                inviter_player_id = player.Character.ID,
                inviter_player_name = player.Character.Name,
                invited_chat_room_id = request.chat_room_id,
                invited_chat_room_title = room.Record.title,
                invited_chat_room_password = room.Record.password,
            });
        }
        return reply;
    }
}
