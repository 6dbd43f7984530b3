using static Orvane.CastleBattleState;

namespace Orvane.Practice;

/// <summary>
/// The fight for a castle. The attackers, who are red, break a gate, take the crownstone, and win if they hold it for long
/// enough. People come and go as they like, and the gates stay as they are meanwhile.
/// </summary>
sealed class Siege(Castle castle) : Match
{
    const int WireMode = 10;

    /// <summary>For so many seconds the client's banner covers what is said at the start.</summary>
    const double BannerTime = 4;

    readonly List<SiegeGate> gates = [];
    long winnerID;

    public override int Number => WireMode;

    public override bool IsArena => false;

    public override bool StaysOpen => CastleRule.IsBattle(castle.State);

    public Castle Castle => castle;

    public Clan? Defender { get; } = castle.Defender;

    public IReadOnlyList<SiegeGate> Gates => gates;

    public Crownstone Stone { get; private set; } = null!;

    protected override double TimeLimit => Math.Max(1, Server.Castles.UntilAt - Server.Now);

    protected override double? ResultTime => GameData.CASTLEBATTLE.ROOM_EXIT_TIME;

    protected override int RevivalTime => 10;

    protected override int DeadType => Constants.DeadType.CASTLE_BATTLE_DEAD;

    /// <summary>Null while nobody has entered it.</summary>
    public static Siege? Of(PracticeServer server, Castle castle) =>
        server.World.Instances<Siege>().FirstOrDefault(siege => siege.Castle == castle && !siege.IsOver);

    public static Siege Open(PracticeServer server, Castle castle)
    {
        var siege = new Siege(castle);
        server.World.OpenInstance(new Land(server.Data.LandOf((int)castle.Record.battleMapID)!), siege);
        return siege;
    }

    /// <summary>A clan's master comes with the siege's skills.</summary>
    public void Enlist(Player player, int side)
    {
        Bring(player, side);
        SiegeSkills.Lend(player);
    }

    public int SideOf(Clan clan) => clan == Defender ? TeamCode.BLUE : TeamCode.RED;

    /// <summary>A gate has fallen, and the way is free.</summary>
    public void Breach(SiegeGate gate)
    {
        Field.Land.Open(gate.Wall);
        Field.Broadcast(new MapObjectCollisionUpdated { name = gate.Wall, collideTo = gate.CollidesWith });
        foreach (var player in Field.Players)
            player.ShowLabel("Siege_GateBroken_F", gate.Kind.NameIn(player.Language));
    }

    /// <summary>The dead may leave too. Once it is over, all roads lead home.</summary>
    public bool LetsGo(Player player, RequestJoinRoom request)
    {
        bool isLeaving = request.tag == nameof(ResourceTag.LAST_FIELD) || (IsOver && request.map_id > 0);
        if (isLeaving)
            Server.World.SendBack(player);
        return isLeaving;
    }

    public override void OnLoaded(Player player)
    {
        Stone.ShowTo(player);
        if (castle.State == BATTLE)
            GetReady();
        if (IsUnderWay)
            TellGoal(player);
    }

    public override void OnLeft(Player player)
    {
        if (player.Spells.Lent.Count > 0)
            player.Spells.Lent = [];
        player.Transient<BotFighter>().IsHolding = false;
        base.OnLeft(player);
    }

    public override void Describe(TField field)
    {
        field.map_object_collide_to.Add(new() { name = Crownstone.Wall, collideTo = CollisionBits.TO_ALL });
        gates.ForEach(gate => field.map_object_collide_to.Add(new() { name = gate.Wall, collideTo = gate.CollidesWith }));
    }

    public override ShowUnitDead? OfferRevival(Player player, Unit? killer)
    {
        if (base.OfferRevival(player, killer) is not { } notice)
            return null;
        notice.desc = (killer?.Master ?? killer) switch
        {
            null => "",
            Player enemy => enemy.Character.Name,
            var other => other.Kind.NameIn(player.Language),
        };
        notice.showReviveNow = true;
        notice.reviveCashPrice = GameData.PLAYER.RESPAWN_NOW_PRICE;
        return notice;
    }

    public override void Advance(double now)
    {
        if (IsUnderWay && Stone.Watch(now))
            Conclude(Stone.Conqueror);
    }

    public override void Decide(Player player, bool isWon) => Conclude(
        isWon ? player.Clan
        : player.Team == TeamCode.RED ? Defender
        : castle.Challengers.FirstOrDefault(clan => clan != Defender));

    protected override void OnOpened()
    {
        gates.Add(Field.Add(new SiegeGate(this, SiegeGate.North, "WALL_1")));
        gates.Add(Field.Add(new SiegeGate(this, SiegeGate.South, "WALL_2")));
        Stone = Field.Add(new Crownstone(this));
    }

    protected override void OnBegun() => WhileUnderWay(BannerTime, () => Field.Players.ToList().ForEach(TellGoal));

    protected override void OnTimeUp() => Conclude(Defender);

    /// <summary>Bots do not go on among themselves.</summary>
    protected override void OnDeserted(Fighter deserter)
    {
        if (!HasPeople)
            Field.Dismiss();
    }

    protected override IExtensible Settle(Fighter fighter)
    {
        if (!fighter.Character.IsBot)
            fighter.Character.State<WayBack>().LeadHome(fighter.Character);
        return new CastleBattleRoomResult { win_clan_id = winnerID, owner_clan_id = Defender?.ID ?? 0 };
    }

    static void TellGoal(Player player) => player.ShowLabel("Siege_Goal_F", GameData.CASTLEBATTLE.ATTACK_FINISH_TIME);

    /// <summary>The owner changes at once, so that a connection lost before the result costs nobody the castle.</summary>
    void Conclude(Clan? winner)
    {
        if (IsOver)
            return;
        winnerID = winner?.ID ?? 0;
        End(winner == Defender ? TeamCode.BLUE : TeamCode.RED);
        if (CastleRule.IsBattle(castle.State))
            castle.Decide(winner);
    }

    [OnCastleState]
    static void Follow(PracticeServer server, Castle castle)
    {
        var siege = Of(server, castle);
        if (castle.State == BATTLE)
            siege?.GetReady();
        else if (castle.State != BEGIN)
            siege?.Conclude(castle.Owner);
    }
}
