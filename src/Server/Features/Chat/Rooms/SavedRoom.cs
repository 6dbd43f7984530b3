using ProtoBuf;

namespace Orvane.Practice;

/// <summary>A chat room with its members and its latest lines.</summary>
sealed class SavedRoom
{
    public TChatRoom Record { get; set; } = new();

    /// <summary>0 unless it is a clan's room.</summary>
    public long ClanID { get; set; }

    /// <summary>Who may enter a private room, once.</summary>
    public List<long> Invited { get; } = [];

    public TChatRoomUser? UserOf(long characterID) => Record.users.Find(user => user.player_id == characterID);

    public bool Has(Character character) => UserOf(character.ID) != null && (ClanID == 0 || ClanID == character.Public.clanID);

    /// <summary>Whether the character may know of the room.</summary>
    public bool IsOpenTo(Character character) => Record.type switch
    {
        ChatRoomRule.Public => true,
        ChatRoomRule.Clan => ClanID == character.Public.clanID,
        _ => Has(character) || Invited.Contains(character.ID),
    };

    /// <param name="nickname">Null for the character's own name.</param>
    public TChatRoomUser Add(Character character, string? nickname)
    {
        var user = new TChatRoomUser { chat_room_id = Record.chat_room_id, player_id = character.ID };
        user.anonymous = nickname != null;
        user.nickname = nickname;
        Update(user, character);
        Invited.Remove(character.ID);
        Record.users.Add(user);
        return user;
    }

    /// <summary>A copy to send, with the members as they are now.</summary>
    public TChatRoom Describe(PracticeServer server, bool withLines)
    {
        Record.users.RemoveAll(user => server.Characters.Find(user.player_id) is not { } member || !Has(member));
        Record.users.ForEach(user => Update(user, server.Characters.Find(user.player_id)!));
        var copy = (TChatRoom)WireCodec.Clone(Record);
        copy.member_count = copy.users.Count;
        if (!withLines)
            copy.messages.Clear();
        return copy;
    }

    /// <summary>Sends it to all members who are online.</summary>
    public void Tell(PracticeServer server, IExtensible notice, Player? except = null)
    {
        foreach (var user in Record.users)
        {
            if (server.Characters.Find(user.player_id) is { } member && Has(member) && member.Player != except)
                member.Player?.SendChat(notice);
        }
    }

    public void HandOver(PracticeServer server, TChatRoomUser heir)
    {
        long former = Record.master_player_id;
        Record.master_player_id = heir.player_id;
        Tell(server, new ChatRoomRoleChanged
        {
            chat_room_id = Record.chat_room_id,
            chat_room_role = ChatRoomRule.MasterRole,
            changer_player_id = former,
            changer_player_name = UserOf(former)?.nickname,
            changed_player_id = heir.player_id,
            changed_player_name = heir.nickname,
        });
    }

    static void Update(TChatRoomUser user, Character character)
    {
        if (user.anonymous)
            return;
        user.nickname = character.Name;
        user.level = character.Public.level;
        user.job = character.Public.job;
        user.job_level = character.Public.jobLevel;
    }
}
