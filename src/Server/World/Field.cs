namespace Orvane.Practice;

/// <summary>One channel of one map, with all who are on it. To the client it is both a room and that room's field.</summary>
sealed class Field
{
    const int UsualCapacity = 200;
    const int RoomIDsPerMap = 10;

    readonly PracticeServer server;
    readonly List<Player> players = [];
    readonly List<Resident> residents = [];
    readonly List<Monster> monsters = [];
    readonly List<UnitMove2> moves = [];

    public Field(PracticeServer server, Land land, int channel)
    {
        (this.server, Land, Channel) = (server, land, channel);
        Random = new Random(server.Options.Seed + ID);
        var people = land.ObjectNames.Where(name => name.StartsWith(PlaceNames.PersonPrefix, StringComparison.Ordinal));
        foreach (string name in people)
        {
            if (land.SpotAt(name) is { } spot)
                residents.Add(new Resident(server.World.NextUnitID(), KindOf(name[PlaceNames.PersonPrefix.Length..]), spot));
        }
        if (server.Options.HasMonsters)
            SpawnMonsters();
    }

    public Land Land { get; }

    public int Channel { get; }

    public int ID => Land.ID * RoomIDsPerMap + Channel;

    public int Capacity => Land.Record.GetChildInt("MaxPlayers", UsualCapacity);

    public bool IsFull => players.Count >= Capacity;

    public IReadOnlyList<Player> Players => players;

    public IReadOnlyList<Resident> Residents => residents;

    public Random Random { get; }

    public Resident? ResidentOf(long unitID) => residents.Find(resident => resident.ID == unitID);

    public void Enter(Player player, Vector2 position)
    {
        RelayMoves();
        player.Arrive(position);
        Broadcast(new UnitJoined { unit = player.Describe() });

        var welcome = new WelcomeField { field = new TField { id = ID, map_data_id = Land.ID }, me = player.Describe() };
        welcome.units.AddRange(residents.Select(resident => resident.Describe(player.Language, server.Now)));
        welcome.units.AddRange(players.Select(other => other.Describe()));
        players.Add(player);

        // A client that changes scene has no ear for the reply to the request that led here.
        player.ReplyFirst();
        player.Send(new JoinRoom { room = DescribeTo(player) });
        player.Send(welcome);
    }

    public void Leave(Player player)
    {
        players.Remove(player);
        RelayMoves();
        Broadcast(new UnitLeft { unitID = player.UnitID });
    }

    /// <summary>Tells everybody here; the message is encoded once.</summary>
    public void Broadcast(IExtensible record)
    {
        byte[] frame = Frames.Of(record, server.Options.Key);
        foreach (var player in players)
            player.Session.SendFrame(frame);
    }

    /// <summary>Passes a player's move on to the others at the end of the tick, with all other moves in one frame.</summary>
    public void Relay(UnitMove2 move) => moves.Add(move);

    /// <summary>Sends the moves that wait now, so that they cannot overtake or undo what is said next.</summary>
    public void RelayMoves()
    {
        if (moves.Count == 0)
            return;

        byte[]? all = null;
        foreach (var player in players)
        {
            if (!moves.Exists(move => move.unitID == player.UnitID))
                player.Session.SendFrame(all ??= Gather(moves));
            else if (moves.FindAll(move => move.unitID != player.UnitID) is { Count: > 0 } others)
                player.Session.SendFrame(Gather(others));
        }
        moves.Clear();
    }

    /// <summary>For a client that missed what happened while it loaded the map.</summary>
    public PacketGathering MovesUnderWay(Player asking)
    {
        var batch = new PacketGathering();
        batch.packets.AddRange(
            monsters.SelectMany(monster => monster.MovementMessages(server.Now)).Select(order => Packet.Of(order)));
        batch.unitMoves2.AddRange(players.Where(other => other != asking).Select(other => other.LastMove).OfType<UnitMove2>());
        return batch;
    }

    public void Advance(double now)
    {
        if (players.Count > 0)
        {
            foreach (var monster in monsters)
                monster.Advance(now);
        }
        RelayMoves();
    }

    byte[] Gather(List<UnitMove2> some)
    {
        var batch = new PacketGathering();
        batch.unitMoves2.AddRange(some);
        return Frames.Of(some is [var only] ? only : batch, server.Options.Key);
    }

    TRoom DescribeTo(Player player)
    {
        var room = new TRoom
        {
            id = ID,
            state = RoomState.PLAYING,
            mapID = Land.ID,
            maxPlayers = Capacity,
            roomChannelID = Channel,
            serverChannelID = PracticeServer.GroupID,
            me = player.Character.ToPublicRecord(),
        };
        room.players.AddRange(players.Select(one => one.Character.ToPublicRecord()));
        return room;
    }

    void SpawnMonsters()
    {
        foreach (var spawn in Land.Record.GetChildren("Spawn"))
        {
            string kind = spawn.RequireAttribute("UnitID");
            Vector2[] range = [.. Land.SpotsAt(PlaceNames.SpawnPrefix + kind)];
            Random.Shuffle(range);
            foreach (var spot in range.Take(spawn.GetAttributeInt("Count")))
                monsters.Add(new Monster(server.World.NextUnitID(), KindOf(kind), spot, this));
        }
        residents.AddRange(monsters);
    }

    SmartXmlNode KindOf(string id) => server.Data.Units.GetValueOrDefault(ValueGrammar.ParseOr(id, 0))
        ?? throw new DataException($"Map {Land.ID} names unit {id}, which is not in the tables.");
}
