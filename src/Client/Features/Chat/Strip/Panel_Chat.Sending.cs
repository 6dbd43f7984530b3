/*
 * Turns a typed or picked line into packets. SubmitChat ignores quick repeats, cuts the line and
 * strips its tags. It then splits the line after a leading picture and calls itself for both
 * parts, hands it on as a command, or masks bad words and passes it to Send. Send chooses the room
 * and the way out by channel: WorldClient for nearby talk, the chat client for party, clan, room
 * and whisper lines. Lines from the strip and from the window share the memory of the last line.
 */
using static Orvane.Wire.ChatMessageType;

namespace Orvane;

// What becomes of a line, wherever it was typed or picked.
public sealed partial class Panel_Chat
{
    public const int CHARACTER_MAXLENGTH = ChatText.LineLimit;

    const double RepeatSeconds = 2;

    /// <summary>
    /// Holds the line as cut and stripped, not as typed. After a split such as "P hello", with P a
    /// picture, it holds "hello".
    /// </summary>
    string? _lastText;
    double _lastChatAt;

    /// <param name="forceNormal">Says it on the field, whatever the channel.</param>
    /// <param name="isFromPopupChat">It is meant for the window's room or conversation instead of the strip's.</param>
    public void SubmitChat(int chatMessageType, string? text, bool forceNormal, bool isFromPopupChat)
    {
        if (string.IsNullOrEmpty(text) || !ChatClient.RequireLogin())
            return;
        if (text == _lastText && Time.Unscaled - _lastChatAt <= RepeatSeconds)
            return;

        // Cut before the tags are stripped, so tags count towards the limit.
        string line = text.Head(CHARACTER_MAXLENGTH).RemoveTag();
        _lastText = line;
        _lastChatAt = Time.Unscaled;
        if (string.IsNullOrWhiteSpace(line))
            return;

        string[] words = line.Split(' ');
        // With P a picture, "P hello there" goes out as "P" and then, from index 1 + 1 on, "hello
        // there". If the second word is a picture too, the whole line is dropped.
        if (words.Length > 1 && IsPicture(words[0]))
        {
            if (IsPicture(words[1]))
                return;
            SubmitChat(chatMessageType, words[0], forceNormal, isFromPopupChat);
            SubmitChat(chatMessageType, line[(words[0].Length + 1)..], forceNormal, isFromPopupChat);
        }
        else if (line.StartsWith(CheatRule.Prefix, StringComparison.Ordinal))
        {
            WorldClient.Get().SendPacket(new CheatCommand { command = line });
            CheatRule.TryHandleCheatMessage(line, words);
        }
        else
        {
            // Comes before the picture test below, because the converted line may be a picture,
            // and pictures are not masked. A null result keeps the line as typed.
            if (chatMessageType is LOCAL or PARTY && line.StartsWith('/'))
                line = GameData.PLAYER.UnlocalizeEmoji(line) ?? line;
            Send(chatMessageType, IsPicture(line) ? line : MaskBadWords(line), forceNormal, isFromPopupChat);
        }
    }

    static bool IsPicture(string text) => GameData.PLAYER.IsEmojiOrEmoticon(text);

    static string MaskBadWords(string line)
    {
        line = ProfanityFilter.Mask(line, ProfanityFilter.GetOffending(line));
        // The test looks at the line as PreemptItemName returns it, while the masking works on the
        // line itself.
        bool hasListedWord = BadWordFilter.ContainsBadWord(BadWordFilter.Type.CHAT, ResourceManager.Get().PreemptItemName(line));
        return hasListedWord ? BadWordFilter.FilterChatString(line) : line;
    }

    /// <summary>
    /// Leaves created_at unset; for a whisper, SendWhisper fills it in from the reply.
    /// </summary>
    static TChatRoomMessage MessageFor(ChatRoom room, string line, MyPlayer me) => new()
    {
        text = line,
        chat_room_id = room.data.chat_room_id,
        sender_id = me.gs_id,
        sender_name = me.gs_name,
        job = me.GetJob(),
        job_level = me.GetJobLevel(),
    };

    static void SendToParty(string line, TParty? party)
    {
        if (party == null)
        {
            Shell.ShowRefusal("Alert_NotParty".L());
            return;
        }

        var message = new MessageParty { partyID = party.id, message = line };
        message.targets.AddRange(party.players.Select(member => member.id));
        Chat.SendPacket(message);
    }

    static void SendWhisper(ChatRoom conversation, string line, MyPlayer me)
    {
        // A player who has switched whispers off cannot send them either. Missing options count as
        // switched on.
        if (me.gs_loginResult.options is { whisper: false })
        {
            Shell.ShowRefusal("Settings_Able_Wispher".L());
            return;
        }
        if (RefusesBlocked(conversation.id))
            return;

        // By the time of the reply the player may have chosen another channel, and the next line must not go to this one.
        var shown = Get()?.Shown;
        var message = MessageFor(conversation, line, me);
        Chat.RequestChatWhisper(new ChatWhisper { target_player_id = conversation.id, message = message }, (_, reply) =>
        {
            message.created_at = reply.created_at;
            Chat.AddChatWhisperMessage(conversation, message);
            Popup_Chats.Get()?.SetUpdateRefresh();
            if (Get() is not { } strip)
                return;
            // If the strip stayed on ALL while the window sent the whisper, the pairs still match
            // and the strip moves to this conversation. If there was no strip at sending, shown is
            // null and nothing matches.
            if (strip.Shown == shown)
                strip.SetChatMessageType(WHISPER, conversation);
            strip.ReloadData();
        });
    }

    void Send(int channel, string line, bool forceNormal, bool isFromPopupChat)
    {
        if (MyPlayer.Get() is not { } me)
            return;
        // If the window has closed meanwhile, the strip's room is taken.
        var room = isFromPopupChat && Popup_Chats.Get() is { } window ? window.selectedChat : fullChatListener.selectedChat;
        // A clan, room or whisper line whose room is missing or of the wrong type matches no case
        // and is not sent.
        switch (forceNormal ? LOCAL : channel)
        {
            case LOCAL:
                // Even when forceNormal leads here, the packet carries the channel that the caller
                // gave.
                WorldClient.Get().SendPacket(new Say { text = line, chat_message_type = channel });
                break;
            case MEGAPHONE:
                Shell.ShowRefusal("System_Select_Item".L());
                OpenMegaphone(line);
                break;
            case PARTY:
                SendToParty(line, me.gs_tparty);
                break;
            case CLAN or CHATROOM when room is { type: not ChatRoom.Type.DIRECT }:
                Chat.SendPacketChatRoomWrite(new ChatRoomWrite { chatRoomID = room.id, message = MessageFor(room, line, me) });
                break;
            case WHISPER when room is { type: ChatRoom.Type.DIRECT }:
                SendWhisper(room, line, me);
                break;
        }
    }
}
