/*
 * Applies the chat server's pushed notices to the joined rooms and then refreshes the views.
 * Handlers look the room up with GetChat and change its record, users or lines in place. A room
 * that is lost by a kick or a deletion goes through RemoveRoom, while kicks of others and changes
 * of master go through TellOfChange; these two decide whether the player also reads a message.
 */
namespace Orvane;

// What the chat server announces to the members of a room. A notice about a room that is not joined changes nothing.
public sealed partial class ChatClient
{
    /// <summary>
    /// False without a window, since null equals no room id.
    /// </summary>
    static bool IsShown(long roomID) => Popup_Chats.Get()?.GetCurViewChatRoomID() == roomID;

    static void RefreshWindow() => Popup_Chats.Get()?.SetUpdateRefresh();

    /// <summary>A name from the server, fit to stand in a sentence.</summary>
    public static string PlainName(string? name) => RichText.Escape(ChatText.OneLine(name, ChatMessage.NameLimit));

    [OnPacket]
    void HandlePacket_ChatRoomWrite(ChatRoomWrite write)
    {
        if (write.message is { } message)
            GetChat(write.chatRoomID)?.AddMessage(message);
        // ReloadData redraws panel and window, so it runs only if the panel has this room
        // selected.
        if (Panel_Chat.Get()?.fullChatListener.selectedChat?.id == write.chatRoomID)
            ReloadData();
    }

    [OnPacket]
    void HandlePacket_MessageChatRoom(MessageChatRoom notice)
    {
        if (notice.message is not { } message || GetChat(message.chat_room_id) is not { } room)
            return;
        room.AddMessage(message);
        // The room's time follows its newest line.
        room.data.updated_at = message.created_at;
        Panel_Chat.Get()?.ReloadData();
        RefreshWindow();
    }

    [OnPacket]
    void HandlePacket_ChatRoomCreated(ChatRoomCreated notice)
    {
        // The reply to RequestChatRoomCreate files the same record. Whichever comes second
        // refreshes the known room instead of adding a double.
        if (notice.chat_room is { } record)
            GetOrUpdateChat(joinedChatRooms, record);
        RefreshWindow();
    }

    [OnPacket]
    void HandlePacket_ChatRoomJoined(ChatRoomJoined notice)
    {
        if (notice.chat_room_user is { } user)
            GetChat(notice.chat_room_id)?.AddUser(user);
        RefreshWindow();
    }

    [OnPacket]
    void HandlePacket_ChatRoomClosed(ChatRoomClosed notice)
    {
        // If the player is the one who left, the room itself stays in joinedChatRooms here; Forget
        // removes it when the reply to CloseChat arrives.
        GetChat(notice.chat_room_id)?.RemoveUser(notice.closed_player_id);
        if (notice.closed_player_id == ChatRoom.MyID && IsShown(notice.chat_room_id))
            StopShowing(notice.chat_room_id);
        RefreshWindow();
    }

    [OnPacket]
    void HandlePacket_ChatRoomKicked(ChatRoomKicked notice)
    {
        long id = notice.chat_room_id;
        if (notice.kicked_player_id == ChatRoom.MyID)
        {
            // Worked out before RemoveRoom changes what is shown. A player who sees neither this
            // room nor the list loses the room without a message, as the key is then null.
            bool isNoticed = IsShown(id) || Popup_Chats.Get()?.IsCurViewChatRoomList() == true;
            RemoveRoom(id, isNoticed ? "ChatRoom_Kicked_Me" : null);
            return;
        }

        GetChat(id)?.RemoveUser(notice.kicked_player_id);
        TellOfChange(id, notice.kicker_player_id, "ChatRoom_Kicked_Other_Renew".L(PlainName(notice.kicked_player_name)));
    }

    [OnPacket]
    void HandlePacket_ChatRoomRoleChanged(ChatRoomRoleChanged notice)
    {
        // Does nothing if the room is not joined, but TellOfChange runs in either case.
        GetChat(notice.chat_room_id)?.data.master_player_id = notice.changed_player_id;
        TellOfChange(notice.chat_room_id, notice.changer_player_id, notice.changed_player_id == ChatRoom.MyID
            ? "ChatRoom_RoleChanged_Msg1".L()
            : "ChatRoom_RoleChanged_Msg2_Renew".L(PlainName(notice.changed_player_name)));
    }

    [OnPacket]
    void HandlePacket_ChatRoomEdited(ChatRoomEdited notice)
    {
        // The record is changed in place, so whoever holds the room sees the new values.
        if (GetChat(notice.chat_room_id)?.data is not { } record)
            return;
        record.title = notice.edited_title;
        record.introduction = notice.edited_introduction;
        record.password = notice.edited_password;
        record.max_member_count = notice.edited_max_member_cnt;
        record.notice = notice.edited_notice;
        if (IsShown(notice.chat_room_id))
            RefreshWindow();
    }

    [OnPacket]
    void HandlePacket_ChatRoomDeleted(ChatRoomDeleted notice) =>
        RemoveRoom(notice.chat_room_id, IsShown(notice.chat_room_id) ? "ChatRoom_DeleteRoom" : null);

    /// <summary>The window hears of it if the player did it, or looks at that room.</summary>
    static void TellOfChange(long roomID, long actorID, string text)
    {
        // ShowNews is handed the refresh; without news it is called directly.
        if (Popup_Chats.Get() != null && (actorID == ChatRoom.MyID || IsShown(roomID)))
            Shell.ShowNews(text, RefreshWindow);
        else
            RefreshWindow();
    }

    /// <summary>
    /// A null key means no message: the room leaves the list and the window is only refreshed.
    /// </summary>
    void RemoveRoom(long roomID, string? reasonKey)
    {
        // Must be read before StopShowing changes the panel. It implies that the room is shown,
        // and both callers pass a key in that case; the alert below relies on this, so a new
        // caller must do the same.
        bool isWritingThere = IsShown(roomID) && Popup_Chats.Get()!.HoldsTypedLine;
        joinedChatRooms.RemoveAll(room => room.id == roomID);
        if (reasonKey != null)
            StopShowing(roomID);
        else
            RefreshWindow();

        // The line goes from under the player's hands, and its next letters must not be the game's keys.
        if (isWritingThere)
            Shell.ShowAlertOnTop(reasonKey!.L()).Mark(PopupKind.Unsolicited);
        else if (reasonKey != null)
            Shell.ShowNews(reasonKey.L());
    }

    /// <summary>
    /// The remembered id is cleared first, so that the refresh of the panel no longer finds the
    /// lost room there.
    /// </summary>
    void StopShowing(long roomID)
    {
        ClearLastJoinRoomID(roomID);
        Popup_Chats.Get()?.RefreshSelectedPanel();
    }
}
