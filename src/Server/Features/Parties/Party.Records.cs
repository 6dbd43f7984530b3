namespace Orvane.Practice;

// The party's record on the wire, and keeping the members' copies of it current.
sealed partial class Party
{
    /// <summary>The health of a member who is out of sight goes out in so many steps.</summary>
    const int HealthSteps = 10;

    List<Sighting> published = [];

    /// <summary>Sends all members the party as it is now. Where they are and how they fare goes out by itself.</summary>
    public void Publish() => Send(new PartyUpdated { party = Snapshot() });

    public void PublishIfChanged()
    {
        if (!published.SequenceEqual(Sightings()))
            Publish();
    }

    /// <summary>As its members know it, with its password.</summary>
    public TParty Describe()
    {
        var record = WireCodec.Clone(Settings);
        record.is_voting = Vote != null;
        record.players.AddRange(Members.Select(DescribeMember));
        return record;
    }

    /// <summary>What the finder shows: no password, and of the members only who they are.</summary>
    public TParty DescribeTo(Player stranger)
    {
        var record = WireCodec.Clone(Settings);
        record.secret = "";
        record.is_request_join = Applications.IsFresh(stranger.Character.ID);
        record.players.AddRange(Members.Select(member =>
            new TPlayer { id = member.ID, @public = member.Public, party = new() { isOnline = member.Player != null } }));
        return record;
    }

    TParty Snapshot()
    {
        published = [.. Sightings()];
        return Describe();
    }

    TPlayer DescribeMember(Character member)
    {
        var record = member.ToPublicRecord();
        record.party = new TPlayerParty
        {
            map_id = member.MapID,
            ready = Ready.Contains(member.ID),
            vote = Vote?.StateOf(member.ID) ?? PartyVoteState.VOTE_WAIT,
            server_id = CharacterHandlers.Describe(server).id,
            target_unit_id = -1,
        };
        if (member.Player is { } player)
        {
            record.party.isOnline = true;
            record.party.unit = player.Describe();
            record.party.server_channel_id = PracticeServer.GroupID;
            record.party.room_channel_id = player.Field.Channel;
            record.party.room_id = player.Field.ID;
            record.party.target_unit_id = player.SelectedUnitID > 0 ? player.SelectedUnitID : -1;
            record.party.is_dead = player.IsDead;
        }
        return record;
    }

    IEnumerable<Sighting> Sightings()
    {
        bool isScattered = Players.DistinctBy(player => player.Field).Skip(1).Any();
        return Members.Select(member => new Sighting(
            member.Name, member.Public.level, member.Public.job, member.Public.jobLevel, member.Player?.Field.ID,
            member.Player?.IsDead, isScattered ? member.Player?.HP * HealthSteps / member.Player?.MaxHP : null));
    }

    /// <summary>What the others must be told about a member when it changes.</summary>
    readonly record struct Sighting(string Name, int Level, int Job, int JobLevel, int? RoomID, bool? IsDead, long? Health);
}
