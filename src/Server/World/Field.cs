namespace Orvane.Practice;

/// <summary>
/// A channel of a map or an instance of one, with all who are on it. To the client it is both a room and that room's field.
/// </summary>
sealed partial class Field
{
    readonly List<Player> players = [];
    readonly List<Resident> residents = [];
    readonly Dictionary<long, Unit> units = [];
    readonly List<Unit> advancing = [];
    readonly List<UnitMove2> moves = [];
    readonly PacketGathering relayed = new();

    /// <param name="channel">0 for an instance.</param>
    public Field(PracticeServer server, int id, Land land, int channel, RoomMode mode)
    {
        Server = server;
        ID = id;
        Land = land;
        Channel = channel;
        Mode = mode;
        Random = new Random(server.Options.Seed + id);
        Drops = new Drops(this);
        State = IsInstance ? RoomState.WAITING : RoomState.PLAYING;
        StateStartedAt = server.Now;
        mode.Open(this);
    }

    public PracticeServer Server { get; }

    public int ID { get; }

    public Land Land { get; }

    public int Channel { get; }

    public Drops Drops { get; }

    public Random Random { get; }

    public IReadOnlyList<Player> Players => players;

    public IReadOnlyList<Resident> Residents => residents;

    /// <summary>The dead too, for the moment that they lie there.</summary>
    public IEnumerable<Monster> Monsters => residents.OfType<Monster>();

    public IEnumerable<Unit> Units => players.Concat<Unit>(residents);

    public Unit? UnitOf(long unitID) => units.GetValueOrDefault(unitID);

    public Resident? ResidentOf(long unitID) => UnitOf(unitID) as Resident;

    /// <summary>Only <see cref="World"/> and <see cref="Player.MoveTo"/> call this and <see cref="Leave"/>.</summary>
    public void Enter(Player player, Vector2 position)
    {
        RelayMoves();
        player.Arrive(position);
        Mode.OnEntering(player);
        Broadcast(new UnitJoined { unit = player.Describe() });

        var welcome = new WelcomeField { field = new TField { id = ID, map_data_id = Land.ID }, me = player.Describe() };
        Mode.Describe(welcome.field);
        welcome.units.AddRange(residents.Concat<Unit>(players).Select(unit => unit.Describe(player.Language)));
        welcome.dropItems.AddRange(Drops.All);
        welcome.field.field_arena.AddRange(FieldDuel.On(this));
        isRosterStale |= players.Count > 0;
        players.Add(player);
        units[player.UnitID] = player;

        // A client that changes scene has no ear for the reply to the request that led here.
        player.ReplyFirst();
        player.Send(new JoinRoom { room = DescribeTo(player) });
        player.Send(welcome);
        wasEntered = true;
    }

    public void Leave(Player player)
    {
        players.Remove(player);
        units.Remove(player.UnitID);
        isRosterStale = players.Count > 0;
        RelayMoves();
        Broadcast(new UnitLeft { unitID = player.UnitID });
        Server.Guard("A room's farewell", () => Mode.OnLeft(player));
    }

    public T Add<T>(T resident) where T : Resident
    {
        residents.Add(resident);
        units.Add(resident.UnitID, resident);
        Broadcast(language => new UnitJoined { unit = resident.Describe(language) });
        return resident;
    }

    public void Remove(Resident resident)
    {
        if (residents.Remove(resident) && units.Remove(resident.UnitID))
            Broadcast(new UnitLeft { unitID = resident.UnitID });
    }

    /// <param name="isNative">It belongs to the map, so that another takes its place when it is slain.</param>
    public Monster Spawn(ResourceUnit kind, Vector2 position, bool isNative = false)
    {
        var monster = Add(new Monster(this, kind, position) { IsNative = isNative });
        if (monster.IsBoss)
            Broadcast(new Alert { type = AlertType.MAPALERT_BOSS });
        return monster;
    }

    /// <summary>Places the people at the map's objects.</summary>
    public void SpawnPeople()
    {
        var people = Land.ObjectNames.Where(name => name.StartsWith(PlaceNames.PersonPrefix, StringComparison.Ordinal));
        foreach (string name in people)
        {
            if (Land.SpotAt(name) is { } spot)
                Add(new Resident(this, KindOf(ValueGrammar.ParseOr(name[PlaceNames.PersonPrefix.Length..], 0)), spot));
        }
    }

    /// <summary>Spreads the monsters that the map's record lists over their areas.</summary>
    public void SpawnMonsters()
    {
        foreach (var (unitID, count) in Land.Record.spawnMobCount)
        {
            Vector2[] range = [.. Land.SpotsAt($"{PlaceNames.SpawnPrefix}{unitID}")];
            Random.Shuffle(range);
            foreach (var spot in range.Take(count))
                Spawn(KindOf(unitID), spot, isNative: true);
        }
    }

    /// <summary>Tells everybody here; the message is encoded once.</summary>
    public void Broadcast(IExtensible record, Player? except = null) => Send(record, players.Where(player => player != except));

    /// <summary>Tells everybody here in their own language.</summary>
    public void Broadcast(Func<string, IExtensible> recordIn)
    {
        foreach (var speakers in players.GroupBy(player => player.Language))
            Send(recordIn(speakers.Key), speakers);
    }

    public void Play(UnitEffect effect, Unit unit) =>
        Broadcast(new FireRoomEvent { type = (int)effect, args = { ValueGrammar.Print(unit.UnitID) } });

    public void Play(UnitEffect effect, Unit unit, long amount) => Broadcast(
        new FireRoomEvent { type = (int)effect, args = { ValueGrammar.Print(unit.UnitID), ValueGrammar.Print(amount) } });

    /// <summary>A sound of the game's table, by its name.</summary>
    public void PlaySound(string name) => Broadcast(new FireRoomEvent { type = 111, args = { name } });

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
            int count = GatherMovesFor(player);
            if (count == moves.Count)
                player.Session.SendFrame(all ??= EncodeRelayed());
            else if (count > 0)
                player.Session.SendFrame(EncodeRelayed());
        }
        moves.Clear();
    }

    /// <summary>For a client that missed what happened while it loaded the map.</summary>
    public PacketGathering MovesUnderWay(Player asking)
    {
        var batch = new PacketGathering();
        batch.packets.AddRange(
            residents.SelectMany(resident => resident.MovementMessages(Server.Now)).Select(order => Packet.Of(order)));
        batch.unitMoves2.AddRange(players.Where(other => other != asking).Select(other => other.LastMove).OfType<UnitMove2>());
        return batch;
    }

    public void Advance(double now)
    {
        if (players.Count > 0)
        {
            // A copy, because what a unit does may add or remove others.
            advancing.Clear();
            advancing.AddRange(players);
            advancing.AddRange(residents);
            foreach (var unit in advancing)
            {
                if (unit.IsOn(this))
                    Advance(unit, now);
            }
        }
        AdvanceRoom(now);
        RelayMoves();
    }

    /// <summary>A unit that fails holds up neither the others nor the room's countdown.</summary>
    void Advance(Unit unit, double now)
    {
        try
        {
            unit.Advance(now);
        }
        catch (Exception error)
        {
            Server.ReportFault($"Unit {unit.Kind.id} on map {Land.ID}", error);
        }
    }

    void Send(IExtensible record, IEnumerable<Player> receivers)
    {
        byte[]? frame = null;
        foreach (var player in receivers)
            player.Session.SendFrame(frame ??= Frames.Of(record, Server.Options.Key));
    }

    /// <summary>Fills <see cref="relayed"/> with the moves that are news to the player.</summary>
    int GatherMovesFor(Player player)
    {
        relayed.unitMoves2.Clear();
        foreach (var move in moves)
        {
            if (move.unitID != player.UnitID)
                relayed.unitMoves2.Add(move);
        }
        return relayed.unitMoves2.Count;
    }

    byte[] EncodeRelayed() => Frames.Of(relayed.unitMoves2 is [var only] ? only : relayed, Server.Options.Key);

    ResourceUnit KindOf(long id) =>
        ResourceUnit.Get(id) ?? throw new DataException($"Map {Land.ID} names unit {id}, which is not in the tables.");
}
