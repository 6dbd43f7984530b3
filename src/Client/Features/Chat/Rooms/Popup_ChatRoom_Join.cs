/*
 * Takes the player through the last step before joining a chat room, in one of two modes. Given a
 * ChatRoom, it fills the labels, fetches the members, and on confirm checks capacity and password,
 * warns of blocked members if there are some, asks for a name and sends the join request. Given a
 * room id, a list and a callback, it shows the warning at once and leaves the joining to the
 * callback. Both modes store the hide-blocked choice under chatRoom_id.
 */
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>Shows a room before it is joined, takes its password, and warns of members whom the player has blocked.</summary>
public sealed class Popup_ChatRoom_Join : UIPopup
{
    readonly InputField input_Password = null!;
    readonly Label txt_Title = null!, txt_Count = null!, txt_Desc = null!, txt_IsNickName = null!;
    readonly SceneObject obj_Info = null!, obj_BlackList = null!, enablePass = null!;
    readonly UITableView blockedMembers = null!;
    readonly Toggle toggleBlockUser = null!;
    readonly Button btnBlackListOk = null!;

    /// <summary>Null for an invitation, of which only the warning is shown.</summary>
    ChatRoom? chatRoom;

    /// <summary>
    /// Must be set before SetHideBlockUserMessage runs, which saves the toggle under it: an
    /// invitation sets it at once, the other mode only when the join is confirmed.
    /// </summary>
    long chatRoom_id;

    public void InitInfo(ChatRoom room)
    {
        chatRoom = room;
        txt_Title.Text = ChatText.OneLine(room.data.title);
        txt_Count.Text = $"{room.data.member_count} / {room.data.max_member_count}";
        txt_Desc.Text = ChatText.OneLine(room.data.introduction);
        txt_IsNickName.Text = "";
        enablePass.SetActive(room.data.password != ChatRoomRule.NoPassword);
        // Until the reply arrives, the master's name stays blank and room.users keeps its former
        // content, which is what the check for blocked members would read.
        Ask(new ChatRoomUsersGet { chat_room_id = room.id }, reply =>
        {
            room.users.Clear();
            room.users.AddRange(reply.chat_room_users);
            var master = room.users.Find(user => user.player_id == room.data.master_player_id);
            txt_IsNickName.Text = ChatText.OneLine(master?.nickname ?? "-", ChatMessage.NameLimit);
            this.WaitForFrame(input_Password.TakeFocus);
        }, AskOptions.Silent);
    }

    /// <param name="callBack">Joins the room.</param>
    public void InitInfo(long chatroom_ID, List<TChatRoomUser> blockedPlayers, Action callBack)
    {
        chatRoom_id = chatroom_ID;
        Warn(blockedPlayers);
        // chatRoom stays null for an invitation, so OnClickBtnBlackListConfirm would return early;
        // the button therefore gets a handler of its own.
        btnBlackListOk.Click = () => CloseAfter(SetHideBlockUserMessage, callBack);
    }

    public void OnClickBtnInfoConfirm()
    {
        if (chatRoom == null)
            return;
        // The pattern fails for null and for an empty list, and both go straight on to joining.
        // Otherwise a full room or wrong password is reported before the warning replaces the info
        // view.
        if (ChatClient.Get().GetAnonymousUsersInBlock(chatRoom.users) is not { Count: > 0 } blocked)
            OnClickBtnBlackListConfirm();
        else if (CheckMayEnter(chatRoom))
            Warn(blocked);
    }

    public void OnClickBtnBlackListConfirm()
    {
        // Checked here too, since this is the only check on the path without blocked members.
        if (chatRoom is not { } room || !CheckMayEnter(room))
            return;
        chatRoom_id = room.id;
        SetHideBlockUserMessage();
        int password = ReadNumber(input_Password);
        AskForName(room.data.anonymous_type, (name, isAnonymous) => ChatClient.Get().RequestJoinChat(
            new ChatRoomJoin { chat_room_id = room.id, password = password, nickname = name, anonymous = isAnonymous },
            (_, joined) => Enter(this, joined)));
    }

    public void SetHideBlockUserMessage() => ChatRoom.SaveHidesBlocked(chatRoom_id, toggleBlockUser.On);

    bool CheckMayEnter(ChatRoom room)
    {
        if (ChatRoomRule.IsFull(room.data))
            Shell.ShowAlert(Popup_Alert.Type.OK, StatusCode.L(StatusCode.CHAT_ROOM_MEMBER_CAP_EXCEEDED));
        else if (ReadNumber(input_Password) != room.data.password)
            Shell.ShowAlert(Popup_Alert.Type.OK, "ChatRoom_PublicMakeErrorPassword2".L(), AskAgain);
        else
            return true;
        return false;
    }

    void AskAgain()
    {
        input_Password.Text = "";
        this.WaitForFrame(input_Password.TakeFocus);
    }

    void Warn(List<TChatRoomUser> blocked)
    {
        obj_Info.SetActive(false);
        obj_BlackList.SetActive(true);
        blockedMembers.Show(blocked, ShowMember);
    }
}
