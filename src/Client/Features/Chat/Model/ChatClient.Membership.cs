/*
 * Handles invitations to rooms and keeps the player in the room of the right clan. A pushed
 * invitation becomes a question at once if IsInSafety holds; otherwise it waits in
 * chatRoomInvitedMessages until showChatRoomInviteMessage is called in safety. Accepting looks for
 * blocked members first and then joins through RequestJoinChat. CheckClanChatroom, which
 * RequestChatRooms calls after each list of rooms, compares the joined rooms with the player's
 * clan and leaves, joins or reloads.
 */
namespace Orvane;

// The rooms that come to the player: invitations, which wait for a safe place, and the room of the clan.
public sealed partial class ChatClient
{
    /// <summary>
    /// Counts different rooms. With 30 held, an invitation to another room is dropped, but a newer
    /// one to a held room still replaces the old.
    /// </summary>
    const int MaxHeldInvitations = 30;

    /// <summary>
    /// A missing room or map counts as unsafe. A missing player unit does not, since null differs
    /// from true.
    /// </summary>
    static bool IsInSafety =>
        Room.Get()?.ResMap?.ContainsTag(ResourceTag.SAFETY_AREA) == true && MyPlayerUnit.Get()?.IsFieldPVP() != true;

    /// <summary>The members who go by their own name and whom the player has blocked.</summary>
    public List<TChatRoomUser> GetAnonymousUsersInBlock(List<TChatRoomUser> users) =>
        users.FindAll(static user => !user.anonymous && ChatBlocking.IsBlocked(user.player_id));

    /// <summary>Offers the invitations that were held back, if the player is now safe.</summary>
    public void showChatRoomInviteMessage()
    {
        if (!IsInSafety)
            return;
        foreach (var invitation in chatRoomInvitedMessages.Values)
            SetChatRoomInviteMessage(invitation);
        // Emptied so that the next call does not ask the same questions again.
        chatRoomInvitedMessages.Clear();
    }

    public void SetChatRoomInviteMessage(ChatRoomInvited invitation)
    {
        // A second invitation to a room whose question is still open is dropped.
        if (Shell.isPopupOpenInviteChatRoom(invitation.invited_chat_room_id))
            return;
        string title = RichText.Escape(ChatText.OneLine(invitation.invited_chat_room_title));
        string question = "AskInviteChatRoom_F".L(PlainName(invitation.inviter_player_name), title);
        var alert = Shell.ShowQuestionOnTop(question, () => Accept(invitation)).AsInvitation().SetEnabledCancelEventTrigger(false);
        alert.instanceId = invitation.invited_chat_room_id;
    }

    /// <summary>Joins the room of the player's clan, and leaves that of any other.</summary>
    /// <param name="isForce">Joins even if the room seems to be joined.</param>
    public void CheckClanChatroom(bool isForce)
    {
        if (MyPlayer.Get() is not { gs_tplayer: { } record } me)
            return;
        // Without a known clan the right side is null, which no id equals, so each clan room then
        // counts as foreign.
        bool IsForeign(ChatRoom room) => room.type == ChatRoom.Type.CLAN && room.id != me.gs_tClan?.chat_room_id;
        // FindAll returns a new list, so changes to joinedChatRooms do not disturb this loop. The
        // rooms are removed below without waiting for the replies, so that GetClanChat cannot find
        // one of them.
        joinedChatRooms.FindAll(IsForeign).ForEach(room => CloseChat(room.id));
        joinedChatRooms.RemoveAll(IsForeign);

        var own = GetClanChat();
        // A clan without a joined room leads to a join, a joined room only has its lines fetched,
        // and with neither nothing happens.
        if (isForce || (own == null && record.@public?.clanID > 0))
            JoinClanRoom(me);
        else if (own != null)
            RequestChatRoomMessageListGet(own.id, (_, _) => ReloadData(), withLoading: false);
    }

    /// <summary>
    /// If the clan is not known yet, it is asked for and the method calls itself once more. A reply
    /// without a clan ends it.
    /// </summary>
    void JoinClanRoom(MyPlayer me)
    {
        if (me.gs_tClan is { } known)
        {
            RequestJoinChat(known.chat_room_id, (_, _) => ReloadData());
            return;
        }

        me.Ask(new GetClan(), reply =>
        {
            me.gs_tClan = reply.clan;
            if (reply.clan != null)
                JoinClanRoom(me);
        }, AskOptions.Background | AskOptions.EveryReply);
    }

    [OnPacket]
    void HandlePacket_ChatRoomInvited(ChatRoomInvited invitation)
    {
        // Dropped for good, not held, if the player has not switched invitations on or no map is
        // there.
        if (MyPlayer.Get()?.gs_loginResult.options?.chat_room_invite != true || Room.Get()?.ResMap == null)
            return;
        long id = invitation.invited_chat_room_id;
        if (IsInSafety)
            SetChatRoomInviteMessage(invitation);
        else if (chatRoomInvitedMessages.Count < MaxHeldInvitations || chatRoomInvitedMessages.ContainsKey(id))
            chatRoomInvitedMessages[id] = invitation;
    }

    void Accept(ChatRoomInvited invitation)
    {
        long id = invitation.invited_chat_room_id;
        // CheckMayJoin tells the player of the limit itself, so nothing more is shown here.
        if (!CheckMayJoin(ChatRoomRule.Normal))
            return;
        Shell.Ask(new ChatRoomUsersGet { chat_room_id = id }, reply =>
        {
            // With a blocked member in the room the form gets Join to run, and nothing is joined
            // here; otherwise the join follows at once.
            if (GetAnonymousUsersInBlock(reply.chat_room_users) is { Count: > 0 } blocked)
                ChatRoomForm.Open<Popup_ChatRoom_Join>()?.InitInfo(id, blocked, Join);
            else
                Join();
        }, AskOptions.EveryReply);

        // The invitation carries the room's password, so the player need not type it.
        void Join() => RequestJoinChat(
            new ChatRoomJoin { chat_room_id = id, password = invitation.invited_chat_room_password }, (_, _) => RefreshWindow());
    }
}
