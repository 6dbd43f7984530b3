/*
 * Edits the description, password and member limit of a public room on top of ChatRoomManagement.
 * The password input follows its toggle, and confirming sends all three values together once each
 * check has passed.
 */
using System.Globalization;
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>The master's settings of a public room.</summary>
public sealed class Popup_ChatRoom_ManagedPublic : ChatRoomManagement
{
    readonly InputField input_Password = null!, input_Desc = null!;
    readonly Toggle togglePassword = null!;

    bool IsLocked => chatroom.data.password != ChatRoomRule.NoPassword;

    public override void InitInfo(ChatRoom room)
    {
        base.InitInfo(room);
        input_Desc.Text = room.data.introduction ?? "";
        togglePassword.SetSilently(IsLocked);
        // Called by hand because the toggle was set silently. It must follow base.InitInfo, since
        // IsLocked reads chatroom.
        OnValueChangedToggle(IsLocked);
    }

    public void OnValueChangedToggle(bool isOn)
    {
        input_Password.Interactable = isOn;
        // Pads to four digits, so 42 shows as 0042. Switching the lock off and on again brings
        // back the stored password, not one typed meanwhile.
        input_Password.Text = isOn && IsLocked ? chatroom.data.password.ToString("0000", CultureInfo.InvariantCulture) : "";
    }

    public void OnClickBtnConfirm()
    {
        string description = ReadText(input_Desc);
        int limit = ReadNumber(input_Count);
        if (CheckWords(description) && CheckFilled(description, "ChatRoomMakePublic_Error_NonInputDesc")
            && CheckPassword(togglePassword, input_Password, out int password) && CheckLimit(limit) && CheckHoldsMembers(limit))
        {
            Send(new() { edit_introduction = description, edit_password = password, edit_max_member_cnt = limit });
        }
    }

    public void OnClickBtnCountHelp() => ShowHelp("ChatRoom_PublicMakeErrorMaxCount");

    public void OnClickBtnPasswordHelp() => ShowHelp("ChatRoom_EditPasswordDesc");
}
