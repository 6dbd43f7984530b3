namespace Orvane.Practice;

/// <summary>All parties of the world. They outlast a lost connection and a restart; their modes and votes do not.</summary>
sealed class PartyDirectory
{
    /// <summary>Seconds after which a master who has gone offline loses the lead to a person who is still there.</summary>
    const double LongestAbsence = 60;

    readonly List<Party> parties = [];
    readonly Dictionary<long, Party> byMember = [];

    public IReadOnlyList<Party> All => parties;

    public Party? Find(long id) => parties.Find(party => party.ID == id);

    public Party? Of(Character character) => byMember.GetValueOrDefault(character.ID);

    /// <summary>Makes a party that the player leads, taking them out of any other. It checks nothing.</summary>
    /// <param name="settings">
    /// Becomes the party's own. Without a name it gets a random one, and without limits four places for any level.
    /// </param>
    public Party Form(Player master, TParty settings)
    {
        var server = master.Server;
        settings.id = server.NextID();
        settings.master_player_id = master.Character.ID;
        settings.min_level = Math.Max(Constants.MIN_PARTY_LEVEL, settings.min_level);
        if (settings.name == "")
            settings.name = ResourceManager.Get().GetRandomPartyName(server.Luck);
        if (settings.max_player_count <= 0)
            settings.max_player_count = Constants.MAX_PARTY_PLAYER_COUNT;

        var saved = new SavedParty { Settings = settings };
        server.State<SavedParties>().Parties.Add(saved);
        var party = new Party(server, saved);
        parties.Add(party);
        party.Add(master);
        return party;
    }

    /// <summary>Only <see cref="Party"/> calls this and <see cref="Forget"/>.</summary>
    public void NoteMember(long characterID, Party? party)
    {
        if (party == null)
            byMember.Remove(characterID);
        else
            byMember[characterID] = party;
    }

    public void Forget(Party party, SavedParty saved)
    {
        parties.Remove(party);
        party.Server.State<SavedParties>().Parties.Remove(saved);
    }

    /// <summary>A damaged save may have lost characters.</summary>
    [OnWorldStart]
    static void Restore(PracticeServer server)
    {
        var directory = server.Parties;
        var stored = server.State<SavedParties>().Parties;
        stored.ForEach(saved => saved.MemberIDs.RemoveAll(id => server.Characters.Find(id) == null));
        stored.RemoveAll(saved => !saved.MemberIDs.Contains(saved.Settings.master_player_id));
        foreach (var saved in stored)
        {
            var party = new Party(server, saved);
            directory.parties.Add(party);
            saved.MemberIDs.ForEach(id => directory.NoteMember(id, party));
            party.Settings.attack_unit_id = 0;
            party.SetMode(0);
        }
    }

    [OnLogin]
    static void Welcome(Player player) => player.Party?.Publish();

    [OnLogout]
    static void Miss(Player player)
    {
        if (player.Party is not { } party)
            return;

        party.Ready.Remove(player.Character.ID);
        party.Publish();
    }

    [OnCharacterDeleted]
    static void Drop(Character character) => character.Party?.Remove(character);

    [Every(0.2)]
    static void KeepCurrent(PracticeServer server)
    {
        foreach (var party in server.Parties.All)
        {
            if (party.Master.Player == null && server.Now > party.Master.Public.lastConnectedAt + LongestAbsence
                && party.Players.FirstOrDefault(member => !member.Character.IsBot) is { } heir)
                party.HandOver(heir.Character);
            party.PublishIfChanged();
        }
    }

    sealed class SavedParties() : WorldState("parties")
    {
        public List<SavedParty> Parties { get; } = [];
    }
}

/// <summary>What is kept of a party between runs.</summary>
sealed class SavedParty
{
    public required TParty Settings { get; init; }

    public List<long> MemberIDs { get; } = [];
}
