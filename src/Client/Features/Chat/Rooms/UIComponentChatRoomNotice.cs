namespace Orvane;

/// <summary>The head of an open room: its title, the master's notice, and the buttons for inviting and managing.</summary>
public sealed class UIComponentChatRoomNotice : Widget
{
    const int ExpandedLines = 4;

    readonly Label txtTile = null!, txtNotice = null!;
    readonly Button btnArrow = null!, btnSetting = null!, btnInviteUser = null!, btnRoomSetting = null!;
    readonly SceneObject headerArea = null!;
    ChatRoom? chatRoom;

    /// <summary>The whole notice shows, and not only its first line.</summary>
    bool IsDown;

    ChatRoom? JoinedRoom => chatRoom == null ? null : ChatClient.Get().GetChat(chatRoom.id);

    /// <param name="keepsNoticeOpen">For a refresh of the room that is shown already.</param>
    public void Init(ChatRoom room, bool keepsNoticeOpen = false)
    {
        chatRoom = room;
        txtTile.Text = ChatText.OneLine(room.data.title);
        txtNotice.Text = ChatText.OneLine(room.data.notice) is { Length: > 0 } notice ? notice : "ChatRoomNoticeEmptyMsg".L();
        btnRoomSetting.SetActive(room.IsMine);
        btnInviteUser.SetActive(room.type == ChatRoom.Type.NORMAL);
        headerArea.SetActive(room.type == ChatRoom.Type.PUBLIC);
        Expand(IsDown && keepsNoticeOpen);
    }

    public void OnClickBtnArrow() => Expand(!IsDown);

    public void OnClickBtnSetting()
    {
        if (chatRoom is { IsMine: true } room)
            ChatRoomForm.Open<Popup_ChatRoom_NotifyNotice>()?.SetInfo(room);
        else
            ChatRoomForm.Refuse("ChatRoom_EditRoomMasterError");
    }

    public void OnClickBtnChatRoomSetting() => ChatRoomManagement.Open(JoinedRoom);

    public void OnClickBtnChatRoomInviteUser()
    {
        if (JoinedRoom is { } room)
            ChatRoomForm.Open<Popup_ChatRoom_MakeNormal>()?.SetInviteMode(room);
    }

    void Expand(bool isDown)
    {
        IsDown = isDown;
        txtNotice.Lines = isDown ? ExpandedLines : 1;
        btnArrow.Icon = Symbol.Parse(isDown ? "up" : "down");
        btnSetting.SetActive(isDown);
    }
}
