using static Orvane.Wire.ChatMessageType;

namespace Orvane;

/// <summary>The chat on the HUD: it keeps the channel, shows its lines, and leads to the other chat screens.</summary>
public sealed partial class Panel_Chat : EventBehaviour
{
    public readonly Panel_Chat_Simple panelChatSimple = null!;
    public readonly ChatTableListener fullChatListener = null!;

    /// <summary>What stood in the full window's line when that closed, and on which tab.</summary>
    public (Popup_Chats.TAB_STATE Tab, string Text) windowLine;

    bool IsReloadData;

    /// <summary>New lines have not been added to the rows yet. They are once the reader is back at the end of the list.</summary>
    bool areRowsStale;

    /// <summary>The channel that typed lines go to. From the view of all channels they go to those nearby.</summary>
    public int chatMessageType { get; set => field = value == ALL ? LOCAL : value; } = LOCAL;

    public int chatMessageFilter { get => fullChatListener.chatMessageFilter; set => fullChatListener.chatMessageFilter = value; }

    /// <summary>The full window is open.</summary>
    public bool visible => Popup_Chats.Get() != null;

    public string targetFilterText =>
        chatMessageFilter == WHISPER && whisperTargetID > 0 ? $"@{whisperTargetName}" : ChannelName(chatMessageFilter);

    (int Filter, ChatRoom? Room) Shown => (chatMessageFilter, fullChatListener.selectedChat);

    static ChatClient Chat => ChatClient.Get();

    public static Panel_Chat? Get() => Scene_Game.FindPanel<Panel_Chat>();

    public static string ChannelName(int filter) => FormattableString.Invariant($"Scene_Game_ChatTarget_{filter + 1}").L();

    public static void OpenMegaphone(string text) =>
        Shell.ShowPopup<Popup_InputColor>().InitMegaphone(text, ChatText.MegaphoneLimit, ItemManager.Get().BuyMegaphone);

    /// <param name="chat">The clan's room or a whisper conversation; without one, the likely one is taken.</param>
    public void SetChatMessageType(int chatMessageFilter, ChatRoom? chat)
    {
        this.chatMessageFilter = chatMessageFilter;
        chatMessageType = chatMessageFilter;
        panelChatSimple.SetFilterText(targetFilterText, chatMessageFilter);
        fullChatListener.selectedChat = chatMessageFilter switch
        {
            CLAN => chat ?? Chat.GetClanChat(),
            WHISPER => chat ?? TypedConversation(),
            _ => null,
        };

        if (chatMessageFilter == WHISPER && chat != null)
            ShowWhisperUser(chat);
        bool hasLines = chatMessageFilter == CLAN ? fullChatListener.selectedChat != null
            : chatMessageFilter is >= ALL and <= SYSTEM or PARTY_ADVERTISE;
        if (hasLines)
            fullChatListener.InvokeReloadData();
    }

    /// <summary>Several calls in a frame fill the list once, late in that frame.</summary>
    public void ReloadData() => IsReloadData = true;

    public void OnOpenFullChat()
    {
        if (ChatClient.RequireLogin() && !visible)
            Popup_Chats.Open();
    }

    public void Hide()
    {
        Shell.PlayClick();
        Shell.HideAllPopupByType<Popup_Chats>();
        DeactivateInputField();
    }

    public void OnChangeChatTarget() => OpenScreen<Popup_ChatMenu>();

    public void OnSettings() => OpenScreen<Popup_ChatSettings>();

    public void OnMegaphone()
    {
        Shell.PlayClick();
        if (ChatClient.RequireLogin())
            OpenMegaphone("");
    }

    public void JoinClanChatMember()
    {
        if (MyPlayer.Get()?.gs_tClan is { } clan)
            Chat.RequestJoinChat(clan.chat_room_id);
    }

    [OnEvent(GameEventType.BAN_CLAN_CHAT_MEMBER)]
    public void LeaveClanChatMember()
    {
        if (Chat.GetClanChat() is { } room)
            Chat.CloseChat(room.data.chat_room_id);
        if (chatMessageFilter == CLAN)
            SetChatMessageType(ALL, null);
        Popup_Chats.Get()?.LeaveClanTab();
    }

    protected override void OnFirstActivate()
    {
        SetChatMessageType(ALL, null);
        ReloadData();
    }

    protected override void OnLateFrame()
    {
        WatchInputFocus();
        if (IsReloadData)
        {
            IsReloadData = false;
            areRowsStale = true;
            panelChatSimple.SetKeyBoardImage(
                Chat.IsUnreadMessageInChatRoomsByDirect() ? Panel_Chat_Simple.UnreadWhisper
                : Chat.GetCountUnreadMessageInChatRooms() != 0 ? Panel_Chat_Simple.UnreadRoom
                : Panel_Chat_Simple.NothingUnread);
        }

        if (areRowsStale && fullChatListener.IsFollowing)
        {
            areRowsStale = false;
            fullChatListener.InvokeReloadData();
        }
    }

    static void OpenScreen<T>() where T : UIPopup
    {
        Shell.PlayClick();
        if (ChatClient.RequireLogin() && Shell.GetPopup<T>() == null)
            Shell.ShowPopup<T>();
    }

    [OnEvent(GameEventType.APPROVE_CLAN_CHAT_MEMBER)]
    static void EnterClanChat() => Chat.CheckClanChatroom(isForce: true);
}
