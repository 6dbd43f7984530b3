/*
 * Fills the chat with made-up lines so that its views can be shown without a real server.
 * SampleChat.LogIn logs a player in, has FakeServer answer the chat login, and adds lines of
 * several channels and a whisper room. The samples below call it from Prepare where they need a
 * chat, and ChatWindowLinesSample then builds its rows from it in Fill.
 */
using static Orvane.Wire.ChatMessageType;

namespace Orvane;

/// <summary>A chat that is logged in and has something of every channel in it.</summary>
public static class SampleChat
{
    public const long Friend = 21;

    /// <summary>
    /// The order matters: the fake answer has to be there before RequestLogin asks for it, and the
    /// chat is emptied before the sample lines go in. A player who is already logged in is kept.
    /// </summary>
    public static void LogIn()
    {
        _ = MyPlayer.Get() ?? SamplePlayer.LogIn();
        FakeServer.Get().Answer((LoginChat _) => new LoginChat.Result());
        var chat = ChatClient.Get();
        chat.RequestLogin(null, withLoading: false);
        chat.Pump();
        chat.ClearChat();
        chat.AddChatMessage(Line(MEGAPHONE, 22, "Corwin", "Selling iron ore by the fountain!", color: 0xF0A070));
        chat.AddChatMessage(Line(LOCAL, 23, "Petra", "/e1"));
        chat.AddChatMessage(Line(PARTY, 24, "Isolde", "Wait for me at the gate, I have to buy potions first."));
        chat.AddChatMessage(ChatMessage.System("The barrow opens in five minutes.", Color.White));
        chat.AddChatMessage(Line(LOCAL, SamplePlayer.ID, SamplePlayer.Name, "On my way. 금방 갈게요!"));
        chat.AddChatMessage(Line(PARTY_ADVERTISE, 25, "Hamish", "Two more for the barrow", color: 0xABC8EE));
        // The time lies one millisecond ahead of the clock, so that sorting by createdAt puts this
        // whisper behind lines stamped with the present moment. The tags in the text show how
        // markup typed by a player is drawn.
        chat.CreateWhisperChatRoom(Friend, "Yara").AddMessage(new TChatRoomMessage
        {
            sender_id = Friend,
            sender_name = "Yara",
            job = Job.SHAMAN,
            text = "Are you <b>coming</b>?",
            created_at = GameTime.Get().NowMilliseconds + 1,
        });
    }

    /// <summary>
    /// The job follows from the sender's id, in the range 1 to 4: 22 gives 22 % 4 + 1 = 3, and 24
    /// gives 1. The party id is above 0 because the Join button is hidden without one.
    /// </summary>
    static ChatMessage Line(int channel, long sender, string name, string text, int color = 0xFFFFFF) => new(new Say
    {
        chat_message_type = channel,
        player_id = sender,
        player_name = name,
        text = text,
        color = color,
        job = (int)(sender % 4) + 1,
        party_id = 1,
    });
}

sealed class Panel_ChatSample : Sample<Panel_Chat>, IHudSample
{
    public override void Prepare() => SampleChat.LogIn();
}

sealed class ChatWindowLinesSample : Sample<ChatWindowLines>
{
    public override void Prepare() => SampleChat.LogIn();

    protected override void Fill(ChatWindowLines lines)
    {
        lines.Object.Box.Height = 520;
        lines.Object.Box.Width = 320;
        lines.Object.GetOrAdd<Panel>().Skin = Skin.Parse("float");
        // In a POPUP listener without a room, ReloadData fetches nothing and only drops blocked
        // senders from the rows it has. The rows must therefore be set before InvokeReloadData.
        var all = ChatTableListener.GetFilteredChats(ChatClient.Get().NormalChats, ALL, includeEmoticons: true);
        lines.listener.filteredMessages = ChatTableListener.GetDateDivide(all);
        lines.listener.InvokeReloadData();
    }
}

sealed class Popup_ChatMenuSample : Sample<Popup_ChatMenu>
{
    public override void Prepare() => SampleChat.LogIn();
}

sealed class Popup_ChatBlockListSample : Sample<Popup_ChatBlockList>
{
    /// <summary>
    /// One player has a clan and the other has none, so that both forms of a row are seen.
    /// </summary>
    public override void Prepare() => Shell.blocked_players.AddRange(
        new TPlayer { id = 2, @public = new() { name = "Grumble", level = 14, job = Job.THIEF, introduction = "Cheap gold!" } },
        new TPlayer { id = 3, @public = new() { name = "Odo", level = 41, job = Job.WARRIOR, clanID = 1, clanName = "Herons" } });
}

sealed class Popup_ChatSettingsSample : Sample<Popup_ChatSettings>;
