/*
 * Holds the world's clans and takes them from founding to end. Found completes the record and adds
 * the master; Destroy releases the members, closes the chat room and then runs the hooks. Attach
 * repairs links at world start, before clans are used, and EndThoseDue carries out scheduled ends.
 * Rankings are sorted anew from the records whenever they are asked for.
 */
namespace Orvane.Practice;

/// <summary>All clans of the world.</summary>
sealed class ClanDirectory() : WorldState("clans")
{
    const uint PlainName = 0xFF93D3CD;

    /// <summary>Oldest first.</summary>
    public List<Clan> All { get; } = [];

    /// <summary>Of two with the same experience the older is ahead.</summary>
    public IEnumerable<Clan> ByExperience => All.OrderByDescending(clan => clan.Record.exp);

    /// <summary>
    /// The sort is stable, so clans with equal weekly experience keep the order of ByExperience.
    /// </summary>
    public IEnumerable<Clan> ByWeek => ByExperience.OrderByDescending(clan => clan.Record.week_exp);

    public Clan? Find(long id) => All.Find(clan => clan.ID == id);

    /// <summary>Names are unique whatever their case.</summary>
    public Clan? Find(string name) => All.Find(clan => clan.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Ranks are not shared: clans with 500, 300 and 300 experience get 1, 2 and 3, the older of
    /// the equal two ahead.
    /// </summary>
    public int RankOf(Clan clan) => ByExperience.TakeWhile(other => other != clan).Count() + 1;

    /// <param name="record">With name, introduction, join type and mark.</param>
    public Clan Found(Character master, TClan record)
    {
        var server = master.Server;
        record.id = server.NextID();
        record.level = 1;
        record.name_color = PlainName;
        record.created_at = (long)server.Now;
        // Must be set before clan.Add, which compares it with the character to make them MASTER
        // instead of an ordinary member.
        record.master_id = master.ID;
        record.@private = new();
        record.chat_room_id = server.ChatRooms.OpenForClan(server, record.id);
        var clan = new Clan { Record = record, Server = server };
        // The clan is listed before its master joins because Add publishes, and Describe looks the
        // viewer's clan up in this list; unlisted, the founder would get the outsider's view.
        All.Add(clan);
        clan.Add(master);
        return clan;
    }

    public void Destroy(Clan clan)
    {
        // Release removes from MemberIDs, which Members reads lazily, so the loop needs a copy.
        clan.Members.ToList().ForEach(clan.Release);
        clan.Server.ChatRooms.CloseForClan(clan.ID);
        All.Remove(clan);
        clan.Server.RunHooks<OnClanDestroyedAttribute>(clan);
    }

    /// <summary>
    /// Refused applications go as well, and with them the wait before asking again.
    /// </summary>
    public void DropApplications(Character character) =>
        All.ForEach(clan => clan.Applications.RemoveAll(application => application.CharacterID == character.ID));

    [OnWorldStart(Order = int.MinValue)]
    static void Attach(PracticeServer server)
    {
        // Found sets Server only on new clans; loaded ones need it here, since members, master and
        // publishing all go through it.
        server.Clans.All.ForEach(clan => clan.Server = server);

        // A damaged save may have lost clans, but not those who were in them.
        foreach (var orphan in server.Characters.All.Where(character => character.Public.clanID > 0 && character.Clan == null))
            Clan.Strip(orphan);
        server.ChatRooms.Rooms.RemoveAll(room => room.ClanID > 0 && server.Clans.Find(room.ClanID) == null);
    }

    /// <summary>
    /// FindAll makes a new list, so Destroy can remove from All during the loop. A clan that is due
    /// during a siege stays, and goes on a later pass.
    /// </summary>
    [Every(1)]
    static void EndThoseDue(PracticeServer server) => server.Clans.All
        .FindAll(clan => clan.Record.destroy_reserved && clan.Record.disable_at <= server.Now && !clan.IsInSiege)
        .ForEach(server.Clans.Destroy);

    [OnLogin]
    static void Welcome(Player player, LoginResult login)
    {
        if (player.Clan is not { } clan)
            return;
        login.badge_clan_join_request = player.Character.ClanRank >= ClanRole.SUB_MASTER && clan.Applicants.Any();
        player.Send(new ClanUpdated { clan_id = clan.ID, clan = clan.Describe(player.Character) });
    }

    [OnCharacterDeleted]
    static void Forget(PracticeServer server, Character character)
    {
        server.Clans.DropApplications(character);
        // Remove also hands on a master's office, or destroys the clan if this was its last
        // member.
        character.Clan?.Remove(character);
    }
}
