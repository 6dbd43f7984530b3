namespace Orvane;

/// <summary>The other members of a room, each with the master's two buttons.</summary>
public sealed class ChatRoomMemberList : Widget
{
    readonly UITableView table = null!;

    public void Show(ChatRoom room, Action<TChatRoomUser> handOver, Action<TChatRoomUser> kick) =>
        table.Show(room.users.FindAll(static user => user.player_id != ChatRoom.MyID), (member, row) =>
        {
            ChatRoomForm.ShowMember(member, row);
            row.Get<Button>("btn1")!.Click = () => handOver(member);
            row.Get<Button>("btn2")!.Click = () => kick(member);
        });
}
