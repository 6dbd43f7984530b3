/*
 * Sends the requests about chat rooms and brings their replies into the lists. Most pass through
 * AskRoom, which yields a room, or AskChange, which yields yes or no; both let Accepts judge the
 * status, then apply the reply, then run the callback. AddOrUpdate files a record among the joined
 * or the found rooms, and Forget takes a room out. The requests do not check the limits on rooms
 * themselves: callers use CheckMayJoin or CheckMayMake beforehand.
 */
using ProtoBuf;

namespace Orvane;

// What is asked of chat rooms. A reply updates the room lists before its callback runs; without a reply nothing does.
public sealed partial class ChatClient
{
    /// <summary>
    /// If the room is no longer joined when the reply comes, the lines are dropped and the callback
    /// gets false and null.
    /// </summary>
    public void RequestChatRoomMessageListGet(long chatID, Action<bool, ChatRoom?>? callback, bool withLoading = true) =>
        AskRoom(new ChatRoomMessageListGet { chat_room_id = chatID }, callback, reply =>
        {
            var room = GetChat(chatID);
            room?.UpdateMessages(reply.messages);
            room?.IsInitGetMessage = true;
            return room;
        }, OverlayOption(withLoading));

    /// <param name="onSuccess">Does not run for a further page that is empty.</param>
    /// <param name="isClear">The first page of a new list.</param>
    public void RequestSearchChatList(
        ChatRoomListGet request, Action? onSuccess, bool isClear, Action? onFailed = null) => Shell.Ask(request, reply =>
    {
        if (isClear)
        {
            searchChatRooms.Clear();
            // The highest value lets the first id win the Math.Min below: ids 90, 75 and 80 leave
            // 75.
            lastPublicRoomID = long.MaxValue;
            lastSearchPublicRoomName = "";
        }

        foreach (var record in reply.chat_rooms)
        {
            // Joined rooms stay out of the results but still move the paging marks below, or the
            // next page would start from the wrong place.
            if (GetChat(record.chat_room_id) == null)
                GetOrUpdateChat(searchChatRooms, record);
            // Two ways of paging: without a keyword the smallest id seen is kept, with one the
            // title of the last record.
            if (string.IsNullOrEmpty(request.keyword))
                lastPublicRoomID = Math.Min(lastPublicRoomID, record.chat_room_id);
            else
                lastSearchPublicRoomName = record.title;
        }

        ReloadData();
        // An empty first page still runs the callback, because the old results have been cleared.
        if (isClear || reply.chat_rooms.Count > 0)
            onSuccess?.Invoke();
    }, AskOptions.NoOverlay | AskOptions.EveryReply, onFailed);

    public void RequestChatRoomCreate(ChatRoomCreate create, Action<bool, ChatRoom?>? callback) =>
        AskRoom(create, callback, reply => AddOrUpdate(joinedChatRooms, reply.chat_room), AskOptions.OneAtATime);

    public void RequestJoinChat(long chatID, Action<bool, ChatRoom?>? callback = null) =>
        RequestJoinChat(new ChatRoomJoin { chat_room_id = chatID }, callback);

    /// <summary>
    /// With Alert, Accepts shows any refusal as an alert, even a ban.
    /// </summary>
    public void RequestJoinChat(ChatRoomJoin join, Action<bool, ChatRoom?>? callback) =>
        AskRoom(join, callback, reply => AddOrUpdate(joinedChatRooms, reply.chat_room), AskOptions.Alert);

    /// <summary>Fetches the whole record of a room that is not joined.</summary>
    public void RequestChatRoomTargets(ChatRoomTargets targets, Action<bool, ChatRoom?>? callback) =>
        AskRoom(targets, callback, reply => AddOrUpdate(searchChatRooms, reply.chat_rooms.FirstOrDefault()), AskOptions.Alert);

    /// <param name="callback">Learns whether anybody was reached.</param>
    public void RequestChatRoomInviteuser(ChatRoomInvite invite, Action<bool, ChatRoom?>? callback) =>
        AskRoom(invite, callback, reply =>
        {
            // Inviting 1, 2 and 3 with 1 and 3 returned as uninvited leaves 2, so it counts as
            // sent. If all three come back, the denial is shown and the callback gets false.
            bool isSent = invite.invited_player_ids.Except(reply.uninvited_player_ids).Any();
            Shell.ShowAlert(Popup_Alert.Type.OK, (isSent ? "SentInviteChatRoom" : "Alert_ChatRoom_Deny").L());
            return isSent ? GetChat(invite.chat_room_id) : null;
        });

    /// <summary>Leaves the room.</summary>
    public void CloseChat(long id, Action<bool>? callback = null) =>
        AskChange(new ChatRoomClose { chat_room_id = id }, callback, () => Forget(id));

    /// <summary>Leaves the room without waiting for the server.</summary>
    public void RequestLeaveChat(long chatID)
    {
        // No reply is awaited, so the room is forgotten even if the server never answers.
        SendPacket(new ChatRoomClose { chat_room_id = chatID });
        Forget(chatID);
    }

    /// <summary>
    /// The room stays in the list until the server accepts.
    /// </summary>
    public void DeleteChatRoom(long id, Action<bool>? callback) =>
        AskChange(new ChatRoomDelete { chat_room_id = id }, callback, () => Forget(id));

    /// <summary>
    /// Changes nothing in the model itself: the new values arrive with HandlePacket_ChatRoomEdited.
    /// </summary>
    public void EditChatRoom(ChatRoomEdit edit, Action<bool>? callback) => AskChange(edit, callback);

    /// <summary>
    /// The new master is likewise set by HandlePacket_ChatRoomRoleChanged.
    /// </summary>
    public void ChatRoomRoleChange(ChatRoomRoleChange change, Action<bool>? callback) => AskChange(change, callback);

    /// <summary>
    /// The member is removed on acceptance, without waiting for the notice that
    /// HandlePacket_ChatRoomKicked handles.
    /// </summary>
    public void ChatRoomKick(ChatRoomKick kick, Action<bool>? callback) =>
        AskChange(kick, callback, () => GetChat(kick.chat_room_id)?.RemoveUser(kick.kicked_player_id));

    /// <summary>The line arrives by a push, like those of other members. Without an overlay, the input keeps the focus.</summary>
    public void SendPacketChatRoomWrite(ChatRoomWrite write, Action<bool>? callback = null) =>
        AskChange(write, callback, ReloadData, AskOptions.NoOverlay | AskOptions.Awaited);

    /// <summary>
    /// Clears one tab at most, the first that matches; an id that is remembered nowhere changes
    /// nothing.
    /// </summary>
    public void ClearLastJoinRoomID(long id)
    {
        if (lastJoinedChatRoomPublic == id)
            lastJoinedChatRoomPublic = 0;
        else if (lastJoinedChatRoomNormal == id)
            lastJoinedChatRoomNormal = 0;
        else if (lastJoinedChatRoomWhisper == id)
            lastJoinedChatRoomWhisper = 0;
    }

    /// <summary>Whether there is room for one more of that kind among the joined ones. If not, it says so.</summary>
    public bool CheckMayJoin(int type)
    {
        // With a limit of 5, four joined rooms of the kind allow one more, while a fifth leads to
        // the refusal.
        int limit = ChatRoomRule.MaxJoined(type);
        return joinedChatRooms.Count(room => room.data.type == type) < limit
            || ChatRoomForm.Refuse("ChatRoom_JoinError_MaxCount", limit);
    }

    /// <summary>
    /// Both limits apply, because a room that is made also lands among the joined ones. The owned
    /// rooms are counted first, so that their message comes first.
    /// </summary>
    public bool CheckMayMake(int type)
    {
        int limit = ChatRoomRule.MaxOwned(type);
        return joinedChatRooms.Count(room => room.data.type == type && room.IsMine) < limit
            ? CheckMayJoin(type)
            : ChatRoomForm.Refuse("ChatRoom_MakeError_MaxCount", limit);
    }

    /// <summary>
    /// The callback's flag means that a room came out of it, not merely that the server agreed: if
    /// apply returns null after a success, the callback gets false. AnyStatus and EveryReply are
    /// added to whatever the caller passes.
    /// </summary>
    static void AskRoom<TReply>(
        IRequest<TReply> request, Action<bool, ChatRoom?>? callback, Func<TReply, ChatRoom?> apply,
        AskOptions options = AskOptions.None) where TReply : class, IExtensible, IHasStatus => Shell.Ask(request, reply =>
    {
        var room = Accepts(request, reply.status, options) ? apply(reply) : null;
        callback?.Invoke(room != null, room);
    }, options | AskOptions.AnyStatus | AskOptions.EveryReply);

    /// <summary>
    /// Here the flag is the server's answer alone, and apply runs before the callback, so the
    /// callback sees the changed lists.
    /// </summary>
    static void AskChange<TReply>(
        IRequest<TReply> request, Action<bool>? callback, Action? apply = null, AskOptions options = AskOptions.None)
        where TReply : class, IExtensible, IHasStatus => Shell.Ask(request, reply =>
    {
        bool isDone = Accepts(request, reply.status);
        if (isDone)
            apply?.Invoke();
        callback?.Invoke(isDone);
    }, options | AskOptions.AnyStatus | AskOptions.EveryReply);

    /// <summary>Shows a refusal. To whoever wants to be heard, a ban has been explained by a line of its own.</summary>
    static bool Accepts(IExtensible request, int status, AskOptions options = AskOptions.None)
    {
        // The cases are tried in order: Alert comes before the test for a ban. Without it, a ban
        // stays silent for creating, inviting and writing, while a ban on an edit goes to
        // HandleCommonStatus.
        if (StatusCode.IsSuccess(status))
            return true;
        if (options.HasFlag(AskOptions.Alert))
            Shell.ShowAlert(Popup_Alert.Type.OK, StatusCode.L(status));
        else if (status != StatusCode.CHAT_BANNED || request is not (ChatRoomCreate or ChatRoomInvite or ChatRoomWrite))
            Shell.HandleCommonStatus(status);
        return false;
    }

    /// <summary>
    /// Null for a reply without a record, which AskRoom turns into false for the callback.
    /// </summary>
    ChatRoom? AddOrUpdate(List<ChatRoom> rooms, TChatRoom? record)
    {
        if (record == null)
            return null;
        var room = GetOrUpdateChat(rooms, record);
        room.UpdateMessages(record.messages);
        room.LoadLocalData();
        return room;
    }

    /// <summary>
    /// Harmless if the room has gone already, as when CheckClanChatroom removes it before the
    /// reply. The remembered ids of the tabs are not touched here.
    /// </summary>
    void Forget(long roomID)
    {
        joinedChatRooms.RemoveAll(room => room.id == roomID);
        ReloadData();
    }
}
