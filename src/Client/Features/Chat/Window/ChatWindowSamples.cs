/*
 * Shows the chat popups with made-up data, in one state for each sample. Prepare sets up the login
 * and the answers, and Fill then brings the popup to the wanted tab, conversation or text.
 */
using static Orvane.Popup_Chats;

namespace Orvane;

abstract class ChatTabSample(TAB_STATE tab) : Sample<Popup_Chats>
{
    public override void Prepare()
    {
        SampleChat.LogIn();
        // The look-up of names gets an answer, but an empty one.
        Answer((GetPlayerIDSByNames _) => new GetPlayerIDSByNames.Result());
        new Popup_ChatBlockListSample().Prepare();
    }

    protected override void Fill(Popup_Chats window) => window.SelectTabTarget(tab);
}

sealed class Popup_ChatsSample() : ChatTabSample(TAB_STATE.ALL);

sealed class Popup_ChatsPartySample() : ChatTabSample(TAB_STATE.PARTY);

sealed class Popup_ChatsClanSample() : ChatTabSample(TAB_STATE.CLAN);

sealed class Popup_ChatsWhispersSample() : ChatTabSample(TAB_STATE.WHISPER);

sealed class Popup_ChatsBlockedSample() : ChatTabSample(TAB_STATE.BLOCK);

sealed class Popup_ChatsConversationSample() : ChatTabSample(TAB_STATE.WHISPER)
{
    protected override void Fill(Popup_Chats window)
    {
        // Replaces the base's choice of a tab. The conversation with the friend must exist by now,
        // since the operator here does not check for null.
        window.ShowWhisper(ChatClient.Get().GetWhisperChatRoom(SampleChat.Friend)!);
        window.OnEmoticon();
    }
}

sealed class Popup_ChatRoom_FindWhisperUserSample : SceneSample<Popup_ChatRoom_FindWhisperUser>
{
    public override void Prepare()
    {
        base.Prepare();
        // Needs a room, so it follows the base's preparation. Isolde has no friend data and counts
        // as online; Odo has a status for the dialog to compare.
        Room.Get()!.troom.players.AddRange(
            new TPlayer { id = 31, @public = new() { name = "Isolde", level = 22, job = Job.SHAMAN } },
            new TPlayer { id = 32, @public = new() { name = "Odo", level = 41 }, friend = new() { status_text = "OFFLINE" } });
    }
}

sealed class Popup_InputColorSample : Sample<Popup_InputColor>
{
    public override void Prepare() => SampleChat.LogIn();

    /// <summary>
    /// Passes null where Panel_Chat passes the purchase.
    /// </summary>
    protected override void Fill(Popup_InputColor dialog) =>
        dialog.InitMegaphone("Selling iron ore by the fountain!", ChatText.MegaphoneLimit, null);
}
