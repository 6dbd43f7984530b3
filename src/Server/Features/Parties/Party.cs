namespace Orvane.Practice;

/// <summary>
/// Up to four characters who play together, online or not. Its methods change it and tell the members; whether the one who asks
/// may do so is for the handlers to check.
/// </summary>
sealed partial class Party(PracticeServer server, SavedParty saved)
{
    /// <summary>From one to the next of those who arrive together, so that no name covers another.</summary>
    const float Distance = 1.5f * Land.Tile;

    public PracticeServer Server => server;

    /// <summary>Its record without the members. After changing it, call <see cref="Publish"/>.</summary>
    public TParty Settings => saved.Settings;

    public long ID => Settings.id;

    public string Name => Settings.name;

    /// <summary>In the order of joining.</summary>
    public IEnumerable<Character> Members => saved.MemberIDs.Select(id => server.Characters.Find(id)!);

    /// <summary>The members who are online.</summary>
    public IEnumerable<Player> Players => Members.Select(member => member.Player).OfType<Player>();

    public Character Master => server.Characters.Find(Settings.master_player_id)!;

    public int Count => saved.MemberIDs.Count;

    public bool IsFull => Count >= Settings.max_player_count;

    public bool IsPrivate => Settings.secret != "";

    public bool IsMatching => Settings.party_state == PartyState.MATCHING;

    /// <summary>Whether anybody but bots is online.</summary>
    public bool HasPeople => Players.Any(member => !member.Character.IsBot);

    /// <summary>The ids of the members who are ready. After changing it, call <see cref="Publish"/>.</summary>
    public HashSet<long> Ready { get; } = [];

    /// <summary>Whom the master has invited.</summary>
    public Deadlines Invitations { get; } = new(server);

    /// <summary>Who has asked the master to be let in.</summary>
    public Deadlines Applications { get; } = new(server);

    /// <summary>Whom the master has called to its side.</summary>
    public Deadlines Summons { get; } = new(server);

    public bool Has(long characterID) => saved.MemberIDs.Contains(characterID);

    public bool IsLedBy(Player player) => Settings.master_player_id == player.Character.ID;

    /// <summary>0 for the master, and from 1 for the others in the order of joining.</summary>
    public int PlaceOf(Player member) =>
        Members.OrderBy(other => other != Master).TakeWhile(other => other != member.Character).Count();

    /// <summary>Takes the player in, out of any other party.</summary>
    public void Add(Player player)
    {
        player.Party?.Remove(player.Character);
        long id = player.Character.ID;
        saved.MemberIDs.Add(id);
        server.Parties.NoteMember(id, this);
        Invitations.Take(id);
        Applications.Take(id);
        Mark(player, ID);

        var record = Snapshot();
        player.Send(Count == 1 ? new PartyCreated { party = record } : new PartyJoined { party = record });
        Send(new PartyUpdated { party = record }, except: player);
        player.Report(new JoinedParty(this));
    }

    /// <summary>The lead passes on, to a person rather than a bot. The party ends with its last member.</summary>
    /// <param name="status">What the member is told.</param>
    public void Remove(Character member, int status = StatusCode.SUCCESS_LEAVE_PARTY)
    {
        if (!saved.MemberIDs.Remove(member.ID))
            return;

        server.Parties.NoteMember(member.ID, null);
        Ready.Remove(member.ID);
        Summons.Take(member.ID);
        if (member.Player is { } player)
        {
            player.Send(new PartyLeaved { status = status });
            Mark(player, 0);
        }

        if (Count == 0)
            server.Parties.Forget(this, saved);
        else if (Settings.master_player_id == member.ID)
            SetMaster(Members.MinBy(heir => (heir.Player == null, heir.IsBot))!);
        Vote?.Withdraw(member.ID);
        Publish();
        server.RunHooks<OnPartyLeftAttribute>(this, member);
    }

    public void Disband()
    {
        foreach (var member in Members.OrderBy(member => member == Master).ToList())
            Remove(member);
    }

    public void HandOver(Character member)
    {
        SetMaster(member);
        Publish();
    }

    /// <summary>Says what the party is formed or waiting for.</summary>
    /// <param name="mode">A room's mode; 0 for an ordinary party.</param>
    /// <param name="state">A <see cref="PartyState"/>.</param>
    public void SetMode(int mode, long mapID = 0, int state = PartyState.NORMAL)
    {
        Settings.party_mode = mode;
        Settings.matching_map_id = mapID;
        Settings.party_state = state;
        Publish();
    }

    /// <summary>Brings all who are online to a room, side by side around a spot.</summary>
    public void MoveTo(Field field, Vector2 spot)
    {
        foreach (var (place, member) in Players.ToList().Index())
            member.Teleport(field, SpotBeside(field.Land, spot, place));
        Publish();
    }

    public void Send(IExtensible record, Player? except = null)
    {
        foreach (var member in Players.Where(member => member != except))
            member.Send(record);
    }

    /// <summary>A short notice to each member, in their language.</summary>
    public void Tell(string key, params object[] details)
    {
        foreach (var member in Players)
            member.ShowToast(key, details);
    }

    /// <summary>Place 0 is the spot itself; the others stand around it where there is room, in front of it last.</summary>
    public static Vector2 SpotBeside(Land land, Vector2 spot, int place)
    {
        ReadOnlySpan<Vector2> steps = [Vector2.Zero, new(-1, 0), new(1, 0), new(0, 1), new(0, -1)];
        var beside = spot + Distance * steps[place % steps.Length];
        return land.CanStandAt(beside) && land.CanWalk(spot, beside) ? beside : spot;
    }

    static void Mark(Player player, long partyID)
    {
        player.PartyID = partyID;
        player.Announce();
    }

    void SetMaster(Character member)
    {
        Settings.master_player_id = member.ID;
        Settings.attack_unit_id = 0;
        Summons.Clear();
    }
}
