namespace Orvane.Practice;

/// <summary>
/// Who is online, and the fields that they are on. Each map has two channels, made when somebody first needs them.
/// </summary>
sealed partial class World(PracticeServer server)
{
    public const int Channels = 2;

    /// <summary>A player's unit has the character's id; the other units are numbered from here.</summary>
    const int FirstUnitID = 1_000_000_000;

    const int RoomIDsPerMap = 10;

    readonly Dictionary<int, Field> fields = [];
    readonly List<Field> advancing = [];
    readonly Dictionary<Character, Player> players = [];
    int nextUnitID = FirstUnitID;
    long lastFireID;

    public IReadOnlyCollection<Player> Players => players.Values;

    public Player? PlayerOf(Character? character) => character == null ? null : players.GetValueOrDefault(character);

    public int NextUnitID() => nextUnitID++;

    public long NextFireID() => ++lastFireID;

    /// <summary>A channel that is in use, or an instance that is open.</summary>
    public Field? FindField(long id) => fields.GetValueOrDefault(int.CreateSaturating(id));

    public IEnumerable<Field> ChannelsOf(Land land) => Enumerable.Range(1, Channels).Select(channel => FieldOf(land, channel));

    /// <summary>The wanted channel, else any that has room.</summary>
    public Field? FindRoom(Land land, int wanted) => Enumerable.Range(1, Channels)
        .OrderBy(channel => channel != wanted)
        .Select(channel => FieldOf(land, channel))
        .FirstOrDefault(field => !field.IsFull);

    public void Join(Player player, Vector2 position)
    {
        players.Add(player.Character, player);
        player.Session.Player = player;
        player.Field.Enter(player, position);
        server.Options.Log($"{player.Character.Name} came.");
    }

    public void Leave(Player player)
    {
        players.Remove(player.Character);
        player.Session.Player = null;
        player.Field.Leave(player);
        server.RunHooks<OnLogoutAttribute>(player);
        server.Options.Log($"{player.Character.Name} left.");
    }

    /// <summary>Takes the player to another map if they may go there, and gives the status.</summary>
    public int Travel(Player player, Land land, Vector2 position)
    {
        int status = CheckTravel(player, land);
        if (status == StatusCode.SUCCESS)
            player.MoveTo(FindRoom(land, player.Field.Channel)!, position);
        return status;
    }

    /// <summary>The status that <see cref="Travel"/> would give, for a journey that is paid first.</summary>
    public int CheckTravel(Player player, Land land) =>
        CheckEntry(player, land) is var refusal and not StatusCode.SUCCESS ? refusal
        : FindRoom(land, player.Field.Channel) == null ? StatusCode.ROOM_FULL
        : StatusCode.SUCCESS;

    /// <summary>Whether the map is open to the player, whatever room of it they go to.</summary>
    public static int CheckEntry(Player player, Land land) =>
        player.Level < land.Record.minLevel ? StatusCode.LOW_LEVEL_TO_ENTER
        : land.Record.checkConditions.conditions.All(asked => MapRule.CanEntryMap(player, asked.Key, asked.Value))
            ? StatusCode.SUCCESS
        : StatusCode.CANNOT_USE_HERE;

    public void Advance(double now)
    {
        // A copy, because what happens in one field may open another.
        advancing.Clear();
        advancing.AddRange(fields.Values);
        foreach (var field in advancing)
        {
            try
            {
                if (field.IsAbandoned && fields.Remove(field.ID))
                    field.Close();
                else
                    field.Advance(now);
            }
            catch (Exception error)
            {
                server.ReportFault($"A room of map {field.Land.ID}", error);
            }
        }
    }

    Field FieldOf(Land land, int channel)
    {
        int id = land.ID * RoomIDsPerMap + channel;
        return FindField(id) ?? Add(new Field(server, id, land, channel, new RoomMode()));
    }

    Field Add(Field field) => fields[field.ID] = field;
}
