/*
 * Edits the title and member limit of a private room on top of ChatRoomManagement, which supplies
 * the count input, the shared checks and the sending. Confirming sends both values together, and
 * only if all three checks pass.
 */
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>The master's settings of a private room.</summary>
public sealed class Popup_ChatRoom_ManagedNormal : ChatRoomManagement
{
    readonly InputField input_RoomName = null!;

    public override void InitInfo(ChatRoom room)
    {
        base.InitInfo(room);
        input_RoomName.Text = room.data.title ?? "";
    }

    public void OnClickBtnConfirm()
    {
        string title = ReadText(input_RoomName);
        int limit = ReadNumber(input_Count);
        if (CheckTitle(title) && CheckHoldsMembers(limit) && CheckLimit(limit))
            Send(new() { edit_title = title, edit_max_member_cnt = limit });
    }

    public void OnClickBtnCountHelp() => ShowHelp("ChatRoom_PublicMakeErrorMaxCount");
}
