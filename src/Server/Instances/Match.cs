namespace Orvane.Practice;

/// <summary>
/// A fight between a red and a blue team. The fallen get up again at their own side; leaving is for good. It ends when a rule of
/// its mode decides it, when the time is up, or when one side has nobody left.
/// </summary>
abstract class Match : TimedFight
{
    /// <summary>The <see cref="Winner"/> of a match that nobody has won.</summary>
    public const int Draw = -1;

    /// <summary>The buff that keeps those who get up from being felled again at once.</summary>
    const int NewlyRisen = 8;

    /// <summary>Everybody who was ever in it.</summary>
    readonly List<Fighter> fighters = [];

    /// <summary>The team that has won, once it is over.</summary>
    public int Winner { get; private set; } = Draw;

    public override bool IsArena => true;

    /// <summary>Seconds until the fallen get up.</summary>
    protected virtual int RevivalTime => 5;

    /// <summary>A <see cref="Constants.DeadType"/>.</summary>
    protected virtual int DeadType => Constants.DeadType.ARENA_DEAD;

    public static int OpponentOf(int team) => team == TeamCode.RED ? TeamCode.BLUE : TeamCode.RED;

    /// <summary>Brings a player in on that side. Whoever left may come back only this way, and keeps their team.</summary>
    public void Bring(Player player, int team)
    {
        if (FighterOf(player) is { } earlier)
            earlier.HasLeft = false;
        else
            fighters.Add(new Fighter(player.Character, team, fighters.Count(fighter => fighter.Team == team)));
        player.Revive();
        player.MoveTo(Field, PlaceOf(FighterOf(player)!));
    }

    /// <summary>Bots fill the team up to that size, those nearest to the level first. There may be too few.</summary>
    public void BringBots(int team, int size, int level)
    {
        var volunteers = Server.FreeBots.OrderBy(bot => Math.Abs(bot.Player.Level - level)).Take(size - TeamOf(team).Count());
        foreach (var bot in volunteers.ToList())
            Bring(bot.Player, team);
    }

    public Fighter? FighterOf(Player? player) => fighters.Find(fighter => fighter.Character == player?.Character);

    /// <summary>Those who are still in it.</summary>
    public IEnumerable<Fighter> TeamOf(int team) => fighters.Where(fighter => fighter.Team == team && !fighter.HasLeft);

    public int KillsOf(int team) => fighters.Where(fighter => fighter.Team == team).Sum(fighter => fighter.Kills);

    public override Vector2 RefugeOf(Player player) => FighterOf(player) is { } fighter ? PlaceOf(fighter) : base.RefugeOf(player);

    public override void OnEntering(Player player) => player.Team = FighterOf(player)?.Team ?? player.Team;

    public override void OnLeft(Player player)
    {
        if (!IsOver && FighterOf(player) is { } deserter)
        {
            deserter.HasLeft = true;
            OnDeserted(deserter);
        }
        else if (!HasPeople)
        {
            Field.After(0, Field.Dismiss);
        }
    }

    public override void OnDied(Unit victim, Unit? killer)
    {
        if (!IsUnderWay || FighterOf(victim as Player) is not { } fallen)
            return;

        var victor = FighterOf(killer?.Master) is { } one && one.Team != fallen.Team ? one : null;
        victor?.Kills += 1;
        OnFallen(fallen, victor);
    }

    public override ShowUnitDead? OfferRevival(Player player, Unit? killer)
    {
        if (FighterOf(player) is not { } fallen)
            return null;

        int death = ++fallen.Deaths;
        Field.After(RevivalTime, () =>
        {
            if (!player.IsOn(Field) || fallen.Deaths != death)
                return;
            player.Revive(at: PlaceOf(fallen));
            player.AddBuff(NewlyRisen);
        });
        return new() { type = DeadType, timer = RevivalTime, text = player.Translate("Match_Death") };
    }

    public override void Describe(TRoom room, Player viewer) => room.winTeam = Winner;

    public override void Decide(Player player, bool isWon)
    {
        int own = FighterOf(player)?.Team ?? TeamCode.RED;
        End(isWon ? own : OpponentOf(own));
    }

    /// <summary>Where somebody starts and gets up: as a rule the objects <c>TEAM_RED</c> and <c>TEAM_BLUE</c> of the map.</summary>
    protected virtual Vector2 PlaceOf(Fighter fighter)
    {
        Vector2[] spots = [.. Field.Land.SpotsAt(fighter.Team == TeamCode.RED ? PlaceNames.RedTeam : PlaceNames.BlueTeam)];
        return spots is [] ? Field.Land.Home : spots[fighter.Place % spots.Length];
    }

    /// <param name="victor">Null when no enemy did it.</param>
    protected virtual void OnFallen(Fighter fallen, Fighter? victor) { }

    /// <summary>Somebody has left before the end. A side without fighters loses, and so does one whose last person leaves bots.</summary>
    protected virtual void OnDeserted(Fighter deserter)
    {
        if (!TeamOf(deserter.Team).Any() || !HasPeople)
            End(OpponentOf(deserter.Team));
    }

    /// <summary>It is decided, and nobody has been paid yet.</summary>
    protected virtual void OnEnded() { }

    /// <summary>More kills win.</summary>
    protected override void OnTimeUp() => End(KillsOf(TeamCode.RED).CompareTo(KillsOf(TeamCode.BLUE)) switch
    {
        > 0 => TeamCode.RED,
        < 0 => TeamCode.BLUE,
        _ => Draw,
    });

    /// <summary>
    /// Pays somebody who stayed to the end, at once, so that a connection lost before the result costs nothing.
    /// </summary>
    /// <returns>The result, which is sent a moment later; null when the mode tells it in another way.</returns>
    protected abstract IExtensible? Settle(Fighter fighter);

    /// <param name="winner">A team or <see cref="Draw"/>.</param>
    protected void End(int winner)
    {
        if (IsOver)
            return;

        Winner = winner;
        OnEnded();
        var results = new List<(Player Player, IExtensible? Result)>();
        foreach (var player in Field.Players)
        {
            player.Revive();
            player.Heal(player.MaxHP, player.MaxMP);
            if (FighterOf(player) is { } fighter)
                Server.Guard("A match's result", () => results.Add((player, Settle(fighter))));
            player.Report(new Played(Field));
        }
        Field.SetState(RoomState.WILL_ENDED, HasPeople ? SecondsUntilResult + ResultTime : 0, Field.Dismiss);
        Field.After(SecondsUntilResult, () =>
        {
            foreach (var (player, result) in results)
            {
                if (result != null && player.IsOn(Field))
                    player.Send(result);
            }
        });
    }
}
