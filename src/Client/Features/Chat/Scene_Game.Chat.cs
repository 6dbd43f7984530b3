/*
 * Turns what is said into chat lines and into expressions over the speaking unit, and decides when
 * Enter opens the chat. OnSay drops blocked players, adds the line to ChatClient, finds the unit
 * and passes it to ShowExpression, which picks an emoticon, an emotion, typed text or a balloon.
 * OpenChatOnEnter compares the present key state with that of its previous call, kept in
 * wasControlFree. The remaining methods announce news in the chat strip, forward clan chat packets
 * as events, and close the panels.
 */
using static Orvane.UnitChatBalloon;

namespace Orvane;

// What is said on the field, and the way to the chat.
public sealed partial class Scene_Game
{
    /// <summary>The Enter that follows a sent line this closely does not open the next.</summary>
    const double ChatReopenSeconds = 0.5;

    /// <summary>
    /// Used when a Say gives 0 loops.
    /// </summary>
    const int UsualEmoticonLoops = 2;

    public readonly Panel_Chat panelChat = null!;
    public readonly Panel_Emoticons panelEmoticons = null!;
    public readonly Panel_ChatBalloons panel_ChatBalloons = null!;

    /// <summary>In portrait the chat window takes the upper part only.</summary>
    public bool isPopup_ChatSize;

    /// <summary>The Enter that answers a screen is not meant for the chat.</summary>
    bool wasControlFree;

    [OnPacket]
    public void OnSay(Say say)
    {
        // Stops both the chat line and the balloon. Speech without a player id, such as that of a
        // unit found by unit_id, is not tested.
        if (say.player_id > 0 && ChatBlocking.IsBlocked(say.player_id))
            return;
        var line = new ChatMessage(say);
        // Emojis and special lines are acted out by the unit and leave no text in the chat.
        if (!line.isEmoji && !line.isSaySpecial)
            ChatClient.Get().AddChatMessage(line);

        // The player's unit is preferred, and unit_id is tried only if that fails and it is above
        // 0. If neither gives a unit, the chat line is all that remains.
        if ((GetUnitByPlayerID(say.player_id) ?? (say.unit_id > 0 ? GetUnitByID(say.unit_id) : null)) is { } unit)
            ShowExpression(unit, say, line);
    }

    public void SaySystemMessage(string text, Color color) => ChatClient.Get().AddChatMessage(ChatMessage.System(text, color));

    public void StartChat() => panelChat.ActivateInputField();

    public void SetItemNew(MessageItemNewsChat news)
    {
        if (ResourceItem.Get(news.item_data_id) is not { } item)
            return;
        string player = ChatClient.PlainName(news.nickname);
        string name = item.name.FormatColor(GlobalData.Get().GetGradeColor(news.grade));
        string level = ValueGrammar.Print(news.level).FormatColor(Tone.Parse("night").Role("bad"));
        // The level is part of the message for upgrades only; news of a pet leaves it out.
        panelChat.panelChatSimple.SetChatItemNews(item.type == ResourceItemType.PET
            ? "Chat_ItemNews_GetPet".L(player, name)
            : "Chat_ItemNews_Upgrade".L(player, name, level));
    }

    public void SetJobPromoteMessage(string userName, int job, int jobGrade) => panelChat.panelChatSimple.SetChatItemNews(
        "Chat_ItemNews_JobPromote".L(ChatClient.PlainName(userName), GameData.JOB.GetJobNameWithJobLevel(job, jobGrade)));

    [OnPacket(Packet.Type.ApproveClanChatMember)]
    static void HandlePacket_ApproveClanChatMember() => Shell.DispatchEvent(GameEventType.APPROVE_CLAN_CHAT_MEMBER);

    [OnPacket(Packet.Type.BanClanChatMember)]
    static void HandlePacket_BanClanChatMember() => Shell.DispatchEvent(GameEventType.BAN_CLAN_CHAT_MEMBER);

    /// <summary>
    /// The first matching case wins, so an emoticon shows no balloon even if the line has text.
    /// Megaphone, system and party advertisement lines match none and show nothing over the unit.
    /// </summary>
    void ShowExpression(MovableUnit unit, Say say, ChatMessage line)
    {
        if (line.emoticonAction is { } emoticon)
        {
            int loops = say.emoticon_loops == 0 ? UsualEmoticonLoops : say.emoticon_loops;
            unit.SayEmoticon(emoticon, loops, say.use_sound, say.is_cut);
        }
        else if ((line.emojiAction ?? line.specialAction) is { } action)
        {
            unit.SayEmotionAction(action, useSound: true);
        }
        else if (say.typing)
        {
            if (say.chat_id > 0)
                NoteCutSceneLine(say.chat_id);
            // A unit's own name comes first, then that of its resource; an empty own name counts
            // as missing.
            string name = unit.gs_tunit?.name is { Length: > 0 } own ? own : unit.gs_resUnit?.name ?? "";
            unit.SayTyping(name, line.text, line.color, GameData.PLAYER.CHAT_BUBBLE_SAY);
        }
        else if (line.type is not (ChatMessageType.MEGAPHONE or ChatMessageType.SYSTEM or ChatMessageType.PARTY_ADVERTISE))
        {
            ShowBalloon(unit, say, line);
        }
    }

    static void ShowBalloon(MovableUnit unit, Say say, ChatMessage line)
    {
        if (say.type == Say.NonChatType.SKILL_USE_EFFECTS)
        {
            unit.ShowSkillBalloon(line.text);
            return;
        }

        bool isSkill = say.type == Say.NonChatType.SKILL;
        float seconds = isSkill ? GameData.PLAYER.CHAT_BUBBLE_SKILL : GameData.PLAYER.CHAT_BUBBLE_SAY;
        var kind = isSkill ? BalloonType.SKILL : BalloonType.COMMON;
        unit.SetBalloonText(line.senderName, line.text, line.color, say.enable_long_text, seconds, kind);
    }

    void ReturnAllBalloons() => panel_ChatBalloons.AllReturnBalloon();

    void OpenChatOnEnter()
    {
        // The keys must have been free at the previous call as well. If Enter closes a popup and
        // frees them just now, wasControlFree is still false and the same press does not open the
        // chat.
        if (wasControlFree && Shell.AreHudKeysFree && Input.Current.WasPressed(Key.Enter) && MayOpenChat())
            panelChat.OnOpenHalfChat();
        // Stored after the test, which needs the former value.
        wasControlFree = Shell.AreHudKeysFree;
    }

    /// <summary>
    /// With a line sent at 10.0 seconds, Enter at 10.4 is ignored and at 10.6 opens the chat, if
    /// nothing else forbids it.
    /// </summary>
    bool MayOpenChat() => panelChat is { IsActive: true, visible: false }
        && Time.Unscaled - panelChat.lastSubmitAt > ChatReopenSeconds
        && !Panel_Tutorials.IsRunning
        && Shell.GetPopup<Popup_InfiniteArenaResult>() == null;

    bool CloseChat()
    {
        // Read before hiding, because the result tells the caller whether there was something to
        // close.
        bool wasOpen = panelChat.visible || panelEmoticons.IsActive;
        if (wasOpen)
            panelChat.Hide();
        panelEmoticons.Hide();
        return wasOpen;
    }

    /// <summary>A touch that closes an open whisper line does nothing else in the world.</summary>
    bool CheckWhisperInputFieldTouch() => panelChat.IsWhisperInputShown;
}
