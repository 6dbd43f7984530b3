namespace Orvane;

// What is asked of chat rooms, and what they announce.
public sealed partial class ChatClient
{
    /// <summary>The members who go by their own name and whom the player has blocked.</summary>
    public List<TChatRoomUser> GetAnonymousUsersInBlock(List<TChatRoomUser> users) =>
        users.FindAll(static user => !user.anonymous && ChatBlocking.IsBlocked(user.player_id));

    // Not built yet: chat rooms.
    public void RequestJoinChat(long chatRoomID) { }

    public void RequestChatRoomMessageListGet(long chatRoomID, Action<bool, ChatRoom?> callback) { }

    public void CloseChat(long chatRoomID) { }

    public void SendPacketChatRoomWrite(ChatRoomWrite write) { }

    public void CheckClanChatroom(bool isApproved) { }

    public void showChatRoomInviteMessage() { }
}
