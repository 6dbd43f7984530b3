/*
 * Draws one room of a list and handles its buttons, with what is offered depending on whether
 * ChatClient already holds a chat for the room's id. Clicking a joined room loads its messages;
 * for another, the room is requested anew and the reply opens the join popup, or refreshes the
 * list if it was not found.
 */
namespace Orvane;

/// <summary>A room in a list. A click opens a joined room, and asks to join any other.</summary>
public sealed class UIComponentChatRoomCell : Component
{
    readonly Label txtTile = null!, txtTags = null!, txtCount = null!, txtLastChatTime = null!, txtNickName = null!;
    readonly SceneObject redDot = null!, spt_lock = null!;
    readonly Button btnDelete = null!, btnSetting = null!;
    ChatRoom? chatRoom;

    static ChatClient Chat => ChatClient.Get();

    public void Init(ChatRoom room)
    {
        chatRoom = room;
        var record = room.data;
        bool isPublic = room.type == ChatRoom.Type.PUBLIC;
        bool isJoined = Chat.GetChat(room.id) != null;
        txtTile.Text = ChatText.OneLine(record.title);
        txtCount.Text = "ChatRoom_EditRoomCellText1".L(record.member_count);
        // A time below 1 means that no message has a recorded time, so a fixed text takes the
        // place of the elapsed time.
        txtLastChatTime.Text = record.last_written_time < 1
            ? "ChatRoom_EditRoomCellText3".L()
            : "ChatRoom_LastTime_F".L(GameTimeUtility.SpanToNowMilliseconds(record.last_written_time, noNegative: true).ToString4());
        // A public room shows its naming policy here, other rooms their last message.
        txtNickName.Text = isPublic ? PolicyKey(record.anonymous_type).L() : room.lastMessage ?? "";
        txtTags.Text = string.Join("  ", record.tags.Take(3).Select(static tag => $"#{ChatText.OneLine(tag)}"));
        txtTags.SetActive(record.tags.Count > 0);
        // Private rooms get a password when they are made, so the lock is limited to public ones,
        // where a password is optional.
        spt_lock.SetActive(isPublic && record.password != ChatRoomRule.NoPassword);
        // A joined room shows just one of the two buttons: settings for its master, leaving for
        // other members. A room not joined shows neither.
        btnSetting.SetActive(isJoined && room.IsMine);
        btnDelete.SetActive(isJoined && !room.IsMine);

        Popup_Chats.ShowUnread(redDot, isJoined ? room.GetNews() : 0, Popup_Chats.LargestBadge);
    }

    public void OnClickBtnJoin()
    {
        if (chatRoom is not { } room)
            return;
        if (Chat.GetChat(room.id) != null)
            Popup_Chats.Get()?.LoadChatRoomMessage(room, isSameRoom: false);
        else if (Chat.CheckMayJoin(room.data.type))
            Chat.RequestChatRoomTargets(new() { chat_room_ids = { room.id } }, OfferToJoin);
    }

    public void OnClickBtnDelete()
    {
        if (chatRoom is { } room)
            Shell.ShowQuestionOnTop("ChatRoom_RoomOutASK".L(), () => Chat.CloseChat(room.id, _ => RefreshWindow()))
                .SetDeed("UI_Leave");
    }

    public void OnClickBtnSetting() => ChatRoomManagement.Open(chatRoom);

    /// <summary>
    /// Rooms with both kinds of name, and values not listed, fall to the last case.
    /// </summary>
    static string PolicyKey(int policy) => policy switch
    {
        ChatRoomAnonymousType.PUBLIC => "ChatRoom_EditRoomCellText5",
        ChatRoomAnonymousType.ANONYMOUS => "ChatRoom_EditRoomCellText4",
        _ => "ChatRoom_EditRoomCellText6",
    };

    static void OfferToJoin(bool isFound, ChatRoom? room)
    {
        // The room is taken as non-null only when it was found.
        if (isFound)
            ChatRoomForm.Open<Popup_ChatRoom_Join>()?.InitInfo(room!);
        else
            RefreshWindow();
    }

    static void RefreshWindow() => Popup_Chats.Get()?.SetUpdateRefresh();
}
