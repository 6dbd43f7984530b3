namespace Orvane.Practice;

/// <summary>All chat rooms of the world.</summary>
sealed class ChatRoomDirectory() : WorldState("chatRooms")
{
    public List<SavedRoom> Rooms { get; } = [];

    public SavedRoom? Find(long id) => Rooms.Find(room => room.Record.chat_room_id == id);

    /// <summary>The room of that id, if the character is in it.</summary>
    public SavedRoom? Find(long id, Character member) => Find(id) is { } room && room.Has(member) ? room : null;

    public IEnumerable<SavedRoom> Of(Character member, int type) =>
        Rooms.Where(room => room.Record.type == type && room.Has(member));

    /// <summary>Its id goes into the clan's record. Whoever has that clan's id may join, and is out with losing it.</summary>
    public long OpenForClan(PracticeServer server, long clanID)
    {
        var record = new TChatRoom { chat_room_id = server.NextID(), type = ChatRoomRule.Clan, max_member_count = int.MaxValue };
        Rooms.Add(new SavedRoom { Record = record, ClanID = clanID });
        return record.chat_room_id;
    }

    public void CloseForClan(long clanID) => Rooms.RemoveAll(room => room.ClanID == clanID);

    /// <summary>A master who leaves hands on to the member of longest standing. The last one takes the room along.</summary>
    public void Remove(PracticeServer server, SavedRoom room, long memberID)
    {
        var record = room.Record;
        record.users.RemoveAll(user => user.player_id == memberID);
        room.Tell(server, new ChatRoomClosed { chat_room_id = record.chat_room_id, closed_player_id = memberID });
        if (record.master_player_id != memberID)
            return;
        if (record.users is [var heir, ..])
            room.HandOver(server, heir);
        else
            Rooms.Remove(room);
    }

    [OnCharacterDeleted]
    static void Forget(PracticeServer server, Character character)
    {
        foreach (var room in server.ChatRooms.Rooms.FindAll(room => room.UserOf(character.ID) != null))
            server.ChatRooms.Remove(server, room, character.ID);
    }
}
