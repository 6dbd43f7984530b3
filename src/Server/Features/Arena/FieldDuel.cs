namespace Orvane.Practice;

/// <summary>
/// Two players who fight each other in the open world, by consent. The first to fall has lost, and so has whoever stays away from
/// the place for too long. Afterwards both have at least the HP that they came with.
/// </summary>
sealed class FieldDuel
{
    const double LongestFight = 180;
    const float Reach = 12 * Land.Tile;
    const int LongestAbsence = 5;

    readonly Field field;
    readonly Player[] players;
    readonly float[] shares;
    readonly int[] absences = new int[2];
    readonly double startedAt;
    readonly Vector2 place;

    FieldDuel(Player one, Player other)
    {
        field = one.Field;
        players = [one, other];
        shares = [.. players.Select(player => (float)player.HP / player.MaxHP)];
        startedAt = one.Server.Now;
        place = (one.Position + other.Position) / 2;
    }

    /// <summary>As clients know it; the order of the two matters to them.</summary>
    TFieldArena Record => new()
    {
        unit_id_1 = players[0].UnitID, unit_id_2 = players[1].UnitID, pos_x = (int)place.X, pos_y = (int)place.Y,
    };

    public static void Begin(Player one, Player other)
    {
        var duel = new FieldDuel(one, other);
        one.DuelOpponent = other;
        other.DuelOpponent = one;
        DuelsOf(one.Server).Add(duel);
        duel.field.Broadcast(new StartFieldArena { fieldArena = duel.Record });
    }

    /// <summary>The duels that somebody who comes to the field finds there.</summary>
    public static IEnumerable<TFieldArena> On(Field field) =>
        DuelsOf(field.Server).Where(duel => duel.field == field).Select(duel => duel.Record);

    /// <summary>Ends a moment later: until then the fall is told to be the opponent's doing.</summary>
    [OnProgress]
    static void Fall(Player player, Died died)
    {
        if (DuelsOf(player.Server).Find(duel => duel.players.Contains(player)) is { } duel)
            player.Server.Timers.After(0, () => duel.End(died.Killer?.Master == player.DuelOpponent ? player : null));
    }

    [Every(1)]
    static void WatchAll(PracticeServer server) => DuelsOf(server).ToList().ForEach(duel => duel.Watch());

    [OnLogout(Order = -1)]
    static void EndWithLogout(Player player) => DuelsOf(player.Server).Find(duel => duel.players.Contains(player))?.End(player);

    static List<FieldDuel> DuelsOf(PracticeServer server) => server.Transient<Running>().Duels;

    void Watch()
    {
        foreach (var (i, player) in players.Index())
        {
            absences[i] = player.IsOn(field) && Vector2.Distance(player.Position, place) <= Reach ? 0 : absences[i] + 1;
            if (absences[i] > LongestAbsence || !player.IsOn(field))
            {
                End(player);
                return;
            }
            if (absences[i] > 0)
                player.Send(new ShowFieldArenaWarning { count = LongestAbsence + 1 - absences[i] });
        }
        if (field.Server.Now > startedAt + LongestFight)
            End(null);
    }

    /// <param name="loser">Null when nobody has won.</param>
    void End(Player? loser)
    {
        if (!DuelsOf(field.Server).Remove(this))
            return;

        var stop = new StopFieldArena { fieldArena = Record };
        field.Broadcast(stop);
        foreach (var (i, player) in players.Index())
        {
            var opponent = player.DuelOpponent!;
            player.DuelOpponent = null;
            if (!player.IsOnline)
                continue;
            if (!player.IsOn(field))
                player.Send(stop);
            string key = loser == null ? "Duel_Drawn_F" : player == loser ? "Duel_Lost_F" : "Duel_Won_F";
            player.ShowLabel(key, opponent.Character.Name);
            if (player is { IsDead: true, DeathNotice: null })
                player.ReviveSoon(shares[i]);
            else
                player.Heal(Math.Max(0, (long)(player.MaxHP * shares[i]) - player.HP));
        }
    }

    sealed class Running
    {
        public List<FieldDuel> Duels { get; } = [];
    }
}
