/*
 * Lets the bots use chat rooms through the same requests as a client, sent with bot.Ask. OpenRoom
 * runs at setup and makes each bot's public room; after that the receivers react to invitations,
 * clan approvals and lines. Reactions to invitations and lines are put off with bot.Soon. What
 * lasts is the Guest mark on a visitor's character, which keeps the invitation to a private room
 * from being repeated.
 */
namespace Orvane.Practice;

/// <summary>Each bot keeps a public room, answers in its rooms, invites a visitor once, and accepts invitations.</summary>
static class ChatRoomBots
{
    /// <summary>
    /// Numbers of the bots whose rooms differ from the plain one: by a password, nicknames, the
    /// smallest size, or the mixed name policy.
    /// </summary>
    const int LockedRoom = 2, NicknameRoom = 3, FullRoom = 4, MixedRoom = 6;

    /// <summary>The answer to the riddle in that room's description.</summary>
    const int RiddleAnswer = 7 * 11;

    [BotSetup]
    static void OpenRoom(Bot bot)
    {
        // The parts are title, introduction, first line to write, first tag and, if present,
        // second tag. A text needs at least four parts.
        string[] words = bot.Player.Translate($"Bot_Room_{bot.Number}").Split("; ");
        // The gold must be there before the next statement, which buys the ticket for its checksum
        // and then creates the room.
        new Exchange(bot.Player).Give(ItemIDs.GOLD, GameData.PLAYER.PUBLIC_CHAT_ROOM_MAKE_PRICE).Commit();
        var made = bot.Ask(new ChatRoomCreate
        {
            type = ChatRoomRule.Public,
            checksum = bot.Ask(new BuyChatTicket { ticket_type = ChatRoomRule.Public }).checksum,
            title = words[0],
            introduction = words[1],
            tag1 = words[3],
            tag2 = words.ElementAtOrDefault(4) ?? "",
            password = bot.Number == LockedRoom ? RiddleAnswer : ChatRoomRule.NoPassword,
            max_member_count = bot.Number == FullRoom ? ChatRoomRule.MinMembers : ChatRoomRule.MaxMembers,
            anonymous_type = bot.Number switch
            {
                NicknameRoom => ChatRoomAnonymousType.ANONYMOUS,
                MixedRoom => ChatRoomAnonymousType.PUBLIC_ANONYMOUS,
                _ => ChatRoomAnonymousType.PUBLIC,
            },
            anonymous = bot.Number == NicknameRoom,
            nickname = "Magpie",
        });
        Write(bot, made.chat_room!.chat_room_id, words[2]);

        // A later bot takes the second place in the smallest room, which makes it full. Once it
        // has joined, the room has two users and no longer matches for the bots after it.
        if (bot.Player.Server.ChatRooms.Rooms.Find(room => IsWaitingForSecond(room, bot)) is { } table)
            bot.Ask(new ChatRoomJoin { chat_room_id = table.Record.chat_room_id });
    }

    /// <summary>
    /// The invitation brings the password, so locked rooms open too. The greeting waits for a
    /// successful join and is in the inviter's language.
    /// </summary>
    [BotReceives]
    static void Accept(Bot bot, ChatRoomInvited invitation) => bot.Soon(() =>
    {
        long id = invitation.invited_chat_room_id;
        var reply = bot.Ask(new ChatRoomJoin { chat_room_id = id, password = invitation.invited_chat_room_password });
        if (reply.status == StatusCode.SUCCESS && bot.Server.Characters.Find(invitation.inviter_player_id)?.Player is { } host)
            Write(bot, id, host.Translate("Bot_Room_Hello"));
    });

    [BotReceives]
    static void EnterClanRoom(Bot bot, ApproveClanChatMember _)
    {
        if (bot.Player.Clan is { } clan)
            bot.Ask(new ChatRoomJoin { chat_room_id = clan.Record.chat_room_id });
    }

    /// <summary>Of several bots in a room, the one that came first answers.</summary>
    [BotReceives]
    static void Answer(Bot bot, MessageChatRoom notice)
    {
        var line = notice.message!;
        var people = bot.Server.Characters;
        // The sender must be a person, or bots would answer each other without end. Of the room's
        // users only the first bot goes on: with a person, bot 5 and bot 2 in that order, bot 5
        // answers.
        if (people.Find(line.sender_id) is not { IsBot: false, Player: { } person }
            || person.Server.ChatRooms.Find(line.chat_room_id)?.Record is not { } room
            || room.users.Find(user => people.Find(user.player_id)?.IsBot == true)?.player_id != bot.Character.ID)
        {
            return;
        }

        // The name passed on is the one on the line, where an anonymous member has a nickname.
        string text = WhisperHandlers.SmallTalk(bot, person, line.sender_name!);
        bot.Soon(() => Write(bot, room.chat_room_id, text));
        bool isHost = room is { type: ChatRoomRule.Public, anonymous_type: ChatRoomAnonymousType.PUBLIC }
            && room.master_player_id == bot.Character.ID;
        if (isHost && !person.State<Guest>().WasInvited)
        {
            // Set before the delayed invitation runs, so a second line in the meantime does not
            // cause another. The mark is on the person, so it holds for all the bots together.
            person.State<Guest>().WasInvited = true;
            bot.Soon(() => InviteHome(bot, person));
        }
    }

    static bool IsWaitingForSecond(SavedRoom room, Bot bot) =>
        room.Record is { max_member_count: ChatRoomRule.MinMembers, users: [var master] }
        && master.player_id != bot.Character.ID && bot.Server.Characters.Find(master.player_id)?.IsBot == true;

    static void InviteHome(Bot bot, Player guest)
    {
        // A private room that the bot already leads is used again for later visitors, and one is
        // created only if there is none. If that fails, nobody is invited.
        var home = bot.Player.Server.ChatRooms.Of(bot.Character, ChatRoomRule.Normal)
            .Select(room => room.Record).FirstOrDefault(room => room.master_player_id == bot.Character.ID)
            ?? bot.Ask(new ChatRoomCreate { type = ChatRoomRule.Normal, title = guest.Translate("Bot_Room_Private") }).chat_room;
        if (home != null)
            bot.Ask(new ChatRoomInvite { chat_room_id = home.chat_room_id, invited_player_ids = { guest.Character.ID } });
    }

    static void Write(Bot bot, long roomID, string text) =>
        bot.Ask(new ChatRoomWrite { chatRoomID = roomID, message = new() { text = text } });

    sealed class Guest() : CharacterState("chatRoomGuest")
    {
        public bool WasInvited { get; set; }
    }
}
