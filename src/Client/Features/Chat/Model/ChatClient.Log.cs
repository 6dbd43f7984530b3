namespace Orvane;

// The log of the channels, and the whisper conversations.
public sealed partial class ChatClient
{
    /// <summary>The lines of the channels, oldest first.</summary>
    public List<ChatMessage> NormalChats { get; } = [];

    /// <summary>One room for each partner, with the partner's id. The server does not know these rooms.</summary>
    public List<ChatRoom> whisperChatRooms { get; } = [];

    public void AddChatMessage(ChatMessage line)
    {
        if (line.type == ChatMessageType.NON_CHAT_MESSAGE || ChatBlocking.IsBlocked(line.senderID))
            return;
        if (NormalChats.Count > GameData.PLAYER.CHAT_MESSAGE_MAXCOUNT)
            NormalChats.RemoveAt(0);
        NormalChats.Add(line);

        if (line.type == ChatMessageType.WHISPER && IsNewWhisperChat(line))
            RequestChatRooms(isClearChat: false, withLoading: false, ReloadData);
        else
            ReloadData();
    }

    public bool IsNewWhisperChat(ChatMessage line) =>
        !joinedChatRooms.Exists(room => room.users.Exists(user => user.player_id == line.senderID));

    /// <summary>Only the party's lines are ever taken back.</summary>
    public void ClearChatMessage(int type)
    {
        if (type == ChatMessageType.PARTY)
            NormalChats.RemoveAll(line => line.type == type);
    }

    public ChatRoom? GetWhisperChatRoom(long targetID) => whisperChatRooms.Find(room => room.id == targetID);

    /// <summary>The conversation with a player, begun if there is none.</summary>
    public ChatRoom CreateWhisperChatRoom(long targetID, string targetName)
    {
        if (GetWhisperChatRoom(targetID) is { } known)
            return known;
        if (whisperChatRooms.Count >= GameData.PLAYER.DIRECT_CHATROOM_MAKE_MAXCOUNT)
            DropIdlestConversation();

        whisperChatRooms.Add(new ChatRoom(new TChatRoom
        {
            chat_room_id = targetID,
            type = (int)ChatRoom.Type.DIRECT,
            title = ChatText.OneLine(targetName, ChatMessage.NameLimit),
        }));
        return whisperChatRooms[^1];
    }

    public void AddChatWhisperMessage(ChatRoom room, TChatRoomMessage message) => room.AddMessage(message);

    /// <param name="callback">Runs only if the whisper was delivered.</param>
    public void RequestChatWhisper(ChatWhisper whisper, Action<bool, ChatWhisper.Result>? callback) => Shell.Ask(whisper, reply =>
    {
        if (StatusCode.IsSuccess(reply.status))
            callback?.Invoke(true, reply);
        else if (reply.status != StatusCode.CHAT_BANNED)
            Shell.HandleCommonStatus(reply.status, WhisperRefusal(reply.status));
    }, AskOptions.AnyStatus | AskOptions.EveryReply | AskOptions.NoOverlay | AskOptions.Awaited);

    /// <param name="callback">Learns whether one of the players is online, and whether that one takes whispers.</param>
    public void RequestChatUserOnlineCheck(ChatUserOnlineCheck check, Action<bool, bool> callback) => Shell.Ask(check, reply =>
    {
        TPlayerOnlineInfo? found = null;
        if (StatusCode.IsSuccess(reply.status))
            found = reply.player_online_infos.Find(info => info.is_online && check.player_ids.Contains(info.player_id));
        else
            Shell.HandleCommonStatus(reply.status);
        callback(found != null, found is null or { is_whisper: true, is_blocker: false });
    }, AskOptions.AnyStatus);

    /// <summary>The wire has no status of its own for a partner who is away or unwilling.</summary>
    static string WhisperRefusal(int status) => status switch
    {
        StatusCode.NOT_FOUND_CHAT => "ChatRoom_StartWhisper_Error_Offline".L(),
        StatusCode.FAILED => "ChatRoom_StartWhisper_Error_BlockMe".L(),
        _ => StatusCode.L(status),
    };

    void DropIdlestConversation()
    {
        var inPanel = Panel_Chat.Get()?.fullChatListener.selectedChat;
        var inWindow = Popup_Chats.Get()?.selectedChat;
        if (whisperChatRooms.Where(room => room != inPanel && room != inWindow).MinBy(room => room.GetLastUpdateAt()) is { } idle)
            whisperChatRooms.Remove(idle);
    }

    [OnPacket]
    void HandlePacket_ChatWhispered(ChatWhispered whisper)
    {
        if (MyPlayer.Get() == null || whisper.message is not { } message || ChatBlocking.IsBlocked(message.sender_id))
            return;
        CreateWhisperChatRoom(message.sender_id, message.sender_name ?? "").AddMessage(message);
        Panel_Chat.Get()?.ReloadData();
        Popup_Chats.Get()?.SetUpdateRefresh();
    }
}
