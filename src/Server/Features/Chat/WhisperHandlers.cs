/*
 * Looks players up by name or ID, passes whispers between them and lets bots reply. Whisper lets
 * Check judge sender and target, dates the line with Stamp and sends it over the target's chat
 * connection. A bot that receives one picks a text with SmallTalk and asks for a ChatWhisper of
 * its own in return.
 */
namespace Orvane.Practice;

/// <summary>Finding a player, and whispering to them. Nothing of a whisper is kept.</summary>
static class WhisperHandlers
{
    const int MaxAskedAtOnce = 100;
    const int BotAnswers = 6;

    /// <summary>A line of a room or a whisper in the player's name, later than every line before it.</summary>
    public static TChatRoomMessage Stamp(Player sender, long roomID, string text)
    {
        var clock = sender.Server.Transient<LineClock>();
        // One clock serves the whole server, so times never repeat or run back, even within a
        // millisecond. With Last at 1000 and the time at 1000 the line gets 1001; at 5000 it gets
        // 5000.
        clock.Last = Math.Max(clock.Last + 1, sender.Server.NowMilliseconds);
        return new TChatRoomMessage
        {
            chat_room_id = roomID,
            sender_id = sender.Character.ID,
            sender_name = sender.Character.Name,
            text = text,
            job = sender.Character.Public.job,
            job_level = sender.Character.Public.jobLevel,
            created_at = clock.Last,
        };
    }

    /// <summary>The bot's next answer, in the language of the person whom it calls by that name.</summary>
    public static string SmallTalk(Bot bot, Player person, string name)
    {
        // The bot's number shifts the start, so bots do not all open with the same answer. Bot 4
        // gives 4, 5, 0, 1 and so on. The count belongs to the bot, so talks with different people
        // advance it together.
        int turn = (bot.Number + bot.Player.Transient<Conversation>().Turns++) % BotAnswers;
        return person.Translate($"Bot_Whisper_{turn}", name);
    }

    [Handles]
    static GetPlayerIDSByNames.Result Find(Player player, GetPlayerIDSByNames request)
    {
        var reply = new GetPlayerIDSByNames.Result();
        // Names beyond the first 100 are ignored and unknown ones left out, so the reply can be
        // shorter than the request.
        reply.player_name_ids.AddRange(
            from name in request.player_names.Take(MaxAskedAtOnce)
            let found = player.Server.Characters.Find(name)
            where found != null
            select new TPlayerNameID
            {
                player_id = found.ID,
                player_name = found.Name,
                job = found.Public.job,
                job_level = found.Public.jobLevel,
            });
        return reply;
    }

    [Handles]
    static ChatUserOnlineCheck.Result CheckOnline(Player player, ChatUserOnlineCheck request)
    {
        var reply = new ChatUserOnlineCheck.Result();
        reply.player_online_infos.AddRange(
            from id in request.player_ids.Take(MaxAskedAtOnce)
            let other = player.Server.Characters.Find(id)
            where other != null
            select new TPlayerOnlineInfo
            {
                // Online here means having a chat connection; being in the game alone is not
                // enough.
                player_id = id,
                is_online = other.Player?.Chat != null,
                is_whisper = other.Account.Options.whisper,
                is_blocker = other.HasBlocked(player.Character),
            });
        return reply;
    }

    [Handles]
    static ChatWhisper.Result Whisper(Player player, ChatWhisper request)
    {
        string text = ChatText.OneLine(request.message?.text);
        var target = player.Server.Characters.Find(request.target_player_id);
        int status = text == "" ? StatusCode.BAD_REQUEST : Check(player, target);
        if (status != StatusCode.SUCCESS)
            return new() { status = status };

        // A whisper has no room, so the sender's own ID stands in the room field.
        var message = Stamp(player, roomID: player.Character.ID, text);
        // Check returns SUCCESS only for a target with a chat connection, which is why neither can
        // be null here.
        target!.Player!.SendChat(new ChatWhispered { message = message });
        return new() { created_at = message.created_at };
    }

    /// <summary>
    /// The first failing test decides. An unknown target passes the test for self and ends as
    /// NOT_FOUND_CHAT, like one who is offline. Being blocked and having whispers turned off share
    /// FAILED, so the sender cannot tell which it was.
    /// </summary>
    static int Check(Player sender, Character? target) =>
        ChatBan.Silences(sender) ? StatusCode.CHAT_BANNED
        : target == sender.Character ? StatusCode.CANNOT_WHISPER_SELF
        : !sender.Character.Account.Options.whisper ? StatusCode.SENDER_WHISPER_DISABLED
        : target?.Player?.Chat == null ? StatusCode.NOT_FOUND_CHAT
        : !target.Account.Options.whisper || target.HasBlocked(sender.Character) ? StatusCode.FAILED
        : StatusCode.SUCCESS;

    [BotReceives]
    static void Answer(Bot bot, ChatWhispered whisper)
    {
        // Bots answer only people who are still online. Without the test for bots, two of them
        // could answer each other without end.
        if (bot.Server.Characters.Find(whisper.message!.sender_id) is not { IsBot: false, Player: { } person })
            return;
        string text = SmallTalk(bot, person, person.Character.Name);
        bot.Soon(() => bot.Ask(new ChatWhisper { target_player_id = person.Character.ID, message = new() { text = text } }));
    }

    sealed class LineClock
    {
        public long Last { get; set; }
    }

    sealed class Conversation
    {
        public int Turns { get; set; }
    }
}
