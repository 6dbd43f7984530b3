namespace Orvane;

// The tabs of the public and the private rooms.
public sealed partial class Popup_Chats
{
    readonly SceneObject panelChatRoomNotice = null!;

    // Not built yet: an open room, with its earlier lines and its notice.
    public void LoadChatRoomMessage(ChatRoom room, bool isSameRoom) => ShowNotFound("NotYet_Other", panel_inputEmpty);

    // Not built yet: all public rooms or the joined ones, in panelChatRoomPublic.
    void ShowPublicRooms() => ShowNotFound("NotYet_Other", panel_inputEmpty);

    // Not built yet: the private rooms, in panelChatRoomNormal.
    void ShowNormalRooms() => ShowNotFound("NotYet_Other", panel_inputEmpty);
}
