/*
 * Edits the notice of a room by sending a whole ChatRoomEdit, after checking that the player is
 * the master and that the words are allowed.
 */
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>Lets the master write the notice at the top of a public room.</summary>
public sealed class Popup_ChatRoom_NotifyNotice : UIPopup
{
    readonly InputField inputField = null!;
    ChatRoom chatRoom = null!;

    public void SetInfo(ChatRoom room)
    {
        chatRoom = room;
        inputField.Text = room.data.notice ?? "";
        inputField.TakeFocus();
    }

    public void OnClickBtnConfirm()
    {
        if (!(chatRoom.IsMine || Refuse("ChatRoom_EditRoomMasterError")) || !CheckWords(inputField.Text))
            return;
        GameUtility.CheckInputFieldEmojiText(inputField);
        var record = chatRoom.data;
        // The edit carries the other settings too, so they are copied from the room's record and
        // only the notice differs; a field left out here would go out with its default value.
        var edit = new ChatRoomEdit
        {
            chat_room_id = chatRoom.id,
            edit_notice = inputField.Text,
            edit_title = record.title ?? "",
            edit_introduction = record.introduction ?? "",
            edit_password = record.password,
            edit_max_member_cnt = record.max_member_count,
        };
        ChatClient.Get().EditChatRoom(edit, isDone => Finish(this, isDone));
    }
}
