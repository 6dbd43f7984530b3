namespace Orvane;

// The rooms that the client knows of, and what is unread in them.
public sealed partial class ChatClient
{
    /// <summary>An unread count which says that something is new, but not how much.</summary>
    public const int UncountedNews = -1;

    public readonly List<ChatRoom> joinedChatRooms = [];

    /// <summary>Found by a search or a look-up, and not joined.</summary>
    public readonly List<ChatRoom> searchChatRooms = [];

    /// <summary>By the room's id: the invitations that wait until the player stands in a safe area.</summary>
    public readonly Dictionary<long, ChatRoomInvited> chatRoomInvitedMessages = [];

    /// <summary>The room that was open last in a tab of the window; 0 for none.</summary>
    public long lastJoinedChatRoomPublic, lastJoinedChatRoomNormal, lastJoinedChatRoomWhisper;

    /// <summary>How far the public rooms have been paged through.</summary>
    public long lastPublicRoomID;

    public string? lastSearchPublicRoomName;

    public void RequestChatRooms(bool isClearChat, bool withLoading, Action? onSuccess = null) =>
        Shell.Ask(new ChatRooms(), reply =>
        {
            if (isClearChat)
                KeepOnly(reply.chat_rooms);
            reply.chat_rooms.ForEach(record => GetOrUpdateChat(joinedChatRooms, record));
            ReloadData();
            CheckClanChatroom(isForce: false);
            onSuccess?.Invoke();
        }, OverlayOption(withLoading));

    public void ClearLastJoinRoomID()
    {
        lastJoinedChatRoomPublic = 0;
        lastJoinedChatRoomNormal = 0;
        lastJoinedChatRoomWhisper = 0;
    }

    public ChatRoom? GetChat(long id) => joinedChatRooms.Find(room => room.data.chat_room_id == id);

    /// <summary>Gives the record to its room in the list, which is added if it is not there.</summary>
    public ChatRoom GetOrUpdateChat(List<ChatRoom> rooms, TChatRoom record)
    {
        if (rooms.Find(room => room.data.chat_room_id == record.chat_room_id) is { } known)
        {
            known.Refresh(record);
            return known;
        }

        rooms.Add(new ChatRoom(record));
        return rooms[^1];
    }

    public bool HasClanChat() => GetClanChat() != null;

    public ChatRoom? GetClanChat() => joinedChatRooms.Find(static room => room.type == ChatRoom.Type.CLAN);

    /// <summary>Whether news in a room of this kind light a badge.</summary>
    public bool IsChatroomAlarmFlag(ChatRoom room)
    {
        int setting = room.type switch
        {
            ChatRoom.Type.PUBLIC => GameData.PLAYER.CHAT_ROOM_NEW_ALARM_PUBLIC_ON,
            ChatRoom.Type.NORMAL => GameData.PLAYER.CHAT_ROOM_NEW_ALARM_NORMAL_ON,
            ChatRoom.Type.DIRECT => GameData.PLAYER.CHAT_ROOM_NEW_ALARM_WHISPER_ON,
            ChatRoom.Type.CLAN => GameData.PLAYER.CHAT_ROOM_NEW_ALARM_CLAN_ON,
            _ => 0,
        };
        return setting == 1;
    }

    public int GetCountUnreadMessageInChatRooms() => CountUnread(joinedChatRooms.FindAll(IsChatroomAlarmFlag));

    public int GetCountUnreadMessageInChatRooms(ChatRoom.Type type) =>
        CountUnread(joinedChatRooms.FindAll(room => room.data.type == (int)type));

    public int GetCountUnreadMessageInChatRooms(List<ChatRoom> rooms) => HasNews(rooms) ? CountUnread(rooms) : 0;

    public int GetCountUnreadMessageInChatRoomsByDirect() => CountUnread(whisperChatRooms);

    public bool IsUnreadMessageInChatRoomsByDirect() =>
        whisperChatRooms.Exists(room => IsChatroomAlarmFlag(room) && room.IsNewUnReadMessage());

    static bool HasNews(List<ChatRoom> rooms) => rooms.Exists(static room => room.IsNewUnReadMessage());

    static int CountUnread(List<ChatRoom> rooms)
    {
        int count = rooms.Sum(static room => room.GetUnReadMessageCount());
        return count == 0 && HasNews(rooms) ? UncountedNews : count;
    }

    /// <summary>A room that is still joined keeps its lines until they are fetched again, with those it missed.</summary>
    void KeepOnly(List<TChatRoom> joined)
    {
        joinedChatRooms.RemoveAll(room => !joined.Exists(record => record.chat_room_id == room.id));
        joinedChatRooms.ForEach(static room => room.IsInitGetMessage = false);
    }
}
