/*
 * Lets a room's master change, hand over or delete the room and kick members. Open picks the form
 * by room type, and InitInfo stores the room that later requests take their id from, so it must
 * run before any button is used. Deleting, handing over and kicking ask for confirmation first,
 * while Send passes an edit on at once. All of them report to Finish, which closes the form on
 * success and leaves it open on failure.
 */
using System.Globalization;

namespace Orvane;

/// <summary>What the master can do in a room of either kind: limit its members, hand it over, kick, and delete it.</summary>
public abstract class ChatRoomManagement : UIPopup
{
    protected readonly InputField input_Count = null!;
    protected readonly ChatRoomMemberList members = null!;
    protected ChatRoom chatroom = null!;

    static ChatClient Chat => ChatClient.Get();

    /// <summary>
    /// A null room opens nothing, and types other than NORMAL get the public form. If that form is
    /// already open, it keeps the room it has.
    /// </summary>
    public static void Open(ChatRoom? room)
    {
        if (room?.type == ChatRoom.Type.NORMAL)
            ChatRoomForm.Open<Popup_ChatRoom_ManagedNormal>()?.InitInfo(room);
        else if (room != null)
            ChatRoomForm.Open<Popup_ChatRoom_ManagedPublic>()?.InitInfo(room);
    }

    public virtual void InitInfo(ChatRoom room)
    {
        chatroom = room;
        input_Count.Text = room.data.max_member_count.ToString(CultureInfo.InvariantCulture);
        members.Show(room, HandOver, Kick);
    }

    public void OnClickBtnDeleteRoom() =>
        Shell.ShowQuestionOnTop("ChatRoom_DeleteRoomAsk".L(), () => Chat.DeleteChatRoom(chatroom.id, Finish))
            .SetDeed("UI_Delete", isFinal: true);

    protected static void ShowHelp(string key) => TextTips.ShowAtPointer(key.L());

    /// <summary>
    /// The limit may equal the present count: with 5 members 5 passes, while 4 shows the alert and
    /// gives false.
    /// </summary>
    protected bool CheckHoldsMembers(int limit) =>
        limit >= chatroom.data.member_count || ChatRoomForm.Refuse("ChatRoom_EditMemberCountError");

    /// <summary>
    /// Fills in the room id itself, so callers need to set only what they change.
    /// </summary>
    protected void Send(ChatRoomEdit edit)
    {
        edit.chat_room_id = chatroom.id;
        Chat.EditChatRoom(edit, Finish);
    }

    /// <summary>
    /// The nickname is cut to one line and escaped, because it is put into a rich text message
    /// where tags in it would take effect.
    /// </summary>
    static void AskAbout(TChatRoomUser member, string key, string deed, Action onOK) => Shell.ShowAlert(
        Popup_Alert.Type.OK_CANCEL, key.L(RichText.Escape(ChatText.OneLine(member.nickname, ChatMessage.NameLimit))), onOK)
        .SetDeed(deed);

    void HandOver(TChatRoomUser member) => AskAbout(
        member, "ChatRoom_RoleChanged_Alert_OK_CANCLE", "ChatRoom_HandOver", () => Chat.ChatRoomRoleChange(
        new()
        {
            chat_room_id = chatroom.id,
            chat_room_role = ChatRoomRule.MasterRole,
            changer_player_name = MyPlayer.Get()?.gs_name,
            changed_player_id = member.player_id,
            changed_player_name = member.nickname,
        },
        Finish));

    void Kick(TChatRoomUser member) => AskAbout(
        member, "ChatRoom_ChatRoomKick_Alert_OK_CANCLE", "Housing_KickChosen", () => Chat.ChatRoomKick(
        new()
        {
            chat_room_id = chatroom.id,
            kicker_player_name = MyPlayer.Get()?.gs_name,
            kicked_player_id = member.player_id,
            kicked_player_name = member.nickname,
        },
        Finish));

    void Finish(bool isDone) => ChatRoomForm.Finish(this, isDone);
}
