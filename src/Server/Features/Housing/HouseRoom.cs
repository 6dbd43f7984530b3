namespace Orvane.Practice;

/// <summary>The room of a house: opened for the first who comes, whether its owner is online or not.</summary>
sealed class HouseRoom(Character owner) : RoomMode
{
    const int WireMode = 2000, MapID = 2151;
    const string Gate = PlaceNames.AreaPrefix + "EXIT";

    TFieldData layout = new();

    public override int Number => WireMode;

    public override int Capacity => GameData.HOUSING!.GetMaxPlayerCount(owner.State<House>().GuestLevel);

    public override bool AllowsFighting => false;

    public override bool AllowsParties => true;

    public IEnumerable<Player> Guests => Field.Players.Where(player => player.Character != owner);

    public static HouseRoom? Of(Character owner) =>
        owner.Server.World.Instances<HouseRoom>().FirstOrDefault(room => room.OwnerID == owner.ID);

    /// <summary>The player's own house, while they are in it.</summary>
    public static HouseRoom? HomeOf(Player player) =>
        player.Field.Mode is HouseRoom room && room.OwnerID == player.Character.ID ? room : null;

    public static void Enter(Player player, Character owner)
    {
        var server = owner.Server;
        var field = Of(owner)?.Field
            ?? server.World.OpenInstance(new Land(server.Data.LandOf(MapID)!), new HouseRoom(owner) { OwnerID = owner.ID });
        player.Teleport(field, PlaceInEntrance(field));
    }

    /// <summary>Shows everybody inside the house's layout as it is now, and frees those whom it walls in.</summary>
    public void Refurnish()
    {
        Furnish();
        Field.Broadcast(new FieldUpdated { field = DescribeField() });
        var land = Field.Land;
        foreach (var player in Field.Players)
        {
            if (!land.CanStandAt(player.Position) || land.FindPath(player.Position, land.Home) == null)
                player.Place(land.Home);
        }
    }

    public TField DescribeField() => new() { id = Field.ID, map_data_id = MapID, housing_data = layout };

    public override void Describe(TField field) => field.housing_data = layout;

    public override void Describe(TRoom room, Player viewer) => room.housing_info = House.Describe(owner);

    /// <summary>Floors may cover the gate, so an arrow points to it.</summary>
    public override void OnLoaded(Player player)
    {
        var gate = Field.Land.SpotsAt(Gate).ToList();
        player.Send(new SpawnObject
        {
            id = 1,
            templatePath = "ArrowYellowDown",
            posX = (int)gate.Average(spot => spot.X),
            posY = (int)gate[0].Y + Land.Tile / 2,
        });
    }

    protected override void OnOpened()
    {
        Furnish();
        Field.SetState(RoomState.PLAYING);
    }

    /// <summary>Beside those who stand there already. The way in is always free.</summary>
    static Vector2 PlaceInEntrance(Field field)
    {
        const int Columns = 2, Rows = 3;
        return Enumerable.Range(0, Columns * Rows)
            .Select(number => field.Land.Home + Land.Tile * new Vector2(number % Columns, -(number / Columns)))
            .FirstOrDefault(
                spot => field.Players.All(other => Vector2.Distance(other.Position, spot) > Land.Tile / 2), field.Land.Home);
    }

    [OnProgress]
    static void LeaveByGate(Player player, TouchedObject touch)
    {
        if (touch is ({ Mode: HouseRoom }, Gate))
            player.Server.World.SendBack(player);
    }

    void Furnish()
    {
        layout = HouseLayouts.WithLocks(owner.State<House>(), Field.Land);
        Field.Land.Block(HouseLayouts.BlockedCells(layout));
    }
}
