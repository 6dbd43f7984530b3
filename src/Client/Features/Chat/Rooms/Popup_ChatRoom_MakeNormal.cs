/*
 * Gathers players to invite in invitePlayers, by toggling rows of the friends list or by looking
 * up one name, and then sends the invitation. chatRoom decides what confirming does: if it is set,
 * the invitation goes to that room; if null, a private room with a random password is created
 * first and the invitation follows from the reply, which supplies the room. The lookup is
 * asynchronous, so confirming with a name not yet looked up resumes itself once the player is
 * found.
 */
using static Orvane.ChatRoomForm;

namespace Orvane;

/// <summary>Makes a private room and invites friends, or one player by name; or invites more into a room that exists.</summary>
public sealed class Popup_ChatRoom_MakeNormal : UIPopup
{
    /// <summary>
    /// Both bounds have four digits, so a password drawn between them has four as well.
    /// </summary>
    const int FriendsTab = 0, LowestPassword = 1000, PasswordsBelow = 9999;

    /// <summary>
    /// Shared by both tabs. ForgetChoice empties it when the tab changes or the name is edited, so
    /// chosen friends and a player found by name do not mix.
    /// </summary>
    readonly List<long> invitePlayers = [];
    readonly InputField inputField_roomName = null!, inputField_Invite_userid = null!;
    readonly UIHeaderComponent uiHeaderComponent = null!;
    readonly UITabManager uITabManager = null!;
    readonly UITableView friends = null!;
    readonly Label txtFound = null!;
    readonly Button btConfirm = null!;

    /// <summary>Null while a room is being made.</summary>
    ChatRoom? chatRoom;

    /// <summary>
    /// Set the room before the friends are drawn, because ShowFriends uses it to leave out those
    /// who are members already.
    /// </summary>
    public void SetInviteMode(ChatRoom room)
    {
        chatRoom = room;
        uiHeaderComponent.SetHeaderText("Popup_InviteParty_OK".L());
        btConfirm.Text = "ChatRoom_Invite".L();
        inputField_roomName.SetActive(false);
    }

    public void OnClickBtnTab()
    {
        inputField_Invite_userid.Text = "";
        // Must come before ShowFriends, because Fill reads invitePlayers to mark the chosen rows.
        ForgetChoice();
        ShowFriends();
        inputField_Invite_userid.TakeFocus();
    }

    public void OnSubmitEnd(string _) => FindByName(then: null);

    public void OnClickBtnConfirm()
    {
        // The lookup gets this method as its continuation; on the second pass invitePlayers holds
        // one id, so the condition fails and the work goes on. With a blank name FindByName
        // returns false: a new room is then made without guests, while in invite mode nothing is
        // sent.
        if (uITabManager.CurrentIndex != FriendsTab && invitePlayers.Count == 0 && FindByName(then: OnClickBtnConfirm))
            return;
        if (chatRoom != null)
        {
            RequestChatRoomInviteuser(chatRoom);
            return;
        }

        string title = ReadText(inputField_roomName);
        if (!CheckTitle(title))
            return;
        int password = Object.Stage.Random.Next(LowestPassword, PasswordsBelow);
        var create = new ChatRoomCreate { type = ChatRoomRule.Normal, title = title, password = password };
        ChatClient.Get().RequestChatRoomCreate(create, (_, room) =>
        {
            Enter(this, room);
            RequestChatRoomInviteuser(room);
        });
    }

    public void RequestChatRoomInviteuser(ChatRoom? room)
    {
        if (room == null || invitePlayers.Count == 0)
            return;
        // Only a lone invitee is checked: [7] is refused if 7 is a member, but [7, 8] is sent as
        // it is.
        if (invitePlayers is [var only] && room.HasUser(only))
        {
            Refuse("ChatRoomInviteUser_Error_AlreadyJoined");
            return;
        }

        var invite = new ChatRoomInvite { chat_room_id = room.id, inviter_player_name = MyPlayer.Get()?.gs_name };
        invite.invited_player_ids.AddRange(invitePlayers);
        ChatClient.Get().RequestChatRoomInviteuser(invite, null);
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        inputField_roomName.TakeFocus();
        Shell.SendGetFriends(() =>
        {
            // The popup may have been closed before the friends arrived.
            if (IsOpen)
                ShowFriends();
        });
    }

    /// <summary>
    /// Comparing with true keeps every friend while chatRoom is null, since null is not true.
    /// </summary>
    void ShowFriends() =>
        friends.Show([.. MyPlayer.Get()?.friend.GetFriends().Where(friend => chatRoom?.HasUser(friend.id) != true) ?? []], Fill);

    void Fill(TPlayer friend, SceneObject cell)
    {
        bool isOnline = friend.friend?.status_text != FriendRule.Offline;
        var row = cell.Get<PlayerRow>()!;
        row.Show(friend);
        if (isOnline)
            row.SetStatus("ChatRoom_OnLine".L(), "good");

        var button = cell.Get<Button>("btn_invite")!;
        button.Interactable = isOnline;
        button.Chosen = invitePlayers.Contains(friend.id);
        button.Text = (button.Chosen ? "ChatRoom_Cancel" : "ChatRoom_Invite").L();
        button.Click = () =>
        {
            // Remove returns false if the id was absent, so one click adds it and the next takes
            // it out; Fill then redraws the row.
            if (!invitePlayers.Remove(friend.id))
                invitePlayers.Add(friend.id);
            Fill(friend, cell);
        };
    }

    /// <returns>Whether there is a name to look up.</returns>
    bool FindByName(Action? then)
    {
        GameUtility.CheckInputFieldEmojiText(inputField_Invite_userid);
        if (inputField_Invite_userid.Text.Trim() is not { Length: > 0 } name)
            return false;

        PlayerLookup.Find(this, name, found =>
        {
            // Clearing first keeps a choice by name to one id, and leaves none if the player is
            // not found.
            ForgetChoice();
            if (found == null)
            {
                Refuse("ChatRoom_StartWhisper_Error_NotFound");
                return;
            }

            invitePlayers.Add(found.player_id);
            txtFound.Text = "ChatRoom_WillInvite_F".L(found.player_name);
            then?.Invoke();
        });
        return true;
    }

    /// <summary>
    /// Drops the player found for the former text, so that confirming looks up the new name.
    /// </summary>
    void OnNameChanged(string _) => ForgetChoice();

    void ForgetChoice()
    {
        invitePlayers.Clear();
        txtFound.Text = "ChatRoom_ByName_Desc".L();
    }
}
