namespace Orvane.Practice;

/// <summary>Reported to the winners of a run, after <see cref="Played"/>.</summary>
sealed record Cleared(Field Field) : ProgressEvent;

/// <summary>
/// A fight against the clock: the map's natural spawns come in waves, one for each place that they name, and the last wave's
/// fall wins it. It is lost when the time runs out, or when nobody is left who could get up again.
/// </summary>
abstract partial class DungeonRun : TimedFight
{
    const double SecondsBetweenWaves = 2;

    readonly Dictionary<long, TPlayerRaidInfo> scores = [];
    List<IGrouping<string?, ResourceMap.Spawn>> waves = [];
    int wavesCalled;

    protected ResourceMap Map => Field.Land.Record;

    protected bool IsLastWave => wavesCalled >= waves.Count;

    /// <summary>The map's object at which the wave that was called last has appeared.</summary>
    protected string? WavePlace => waves.ElementAtOrDefault(wavesCalled - 1)?.Key;

    /// <summary>Whether the monsters come for the players, or wait for them.</summary>
    protected virtual bool WavesSeekPlayers => true;

    protected abstract MailType RewardMail { get; }

    /// <summary>Those of the waves to come included.</summary>
    protected int MonstersLeft => Field.Monsters.Count(monster => !monster.IsDead)
        + waves.Skip(wavesCalled).Sum(wave => wave.Sum(spawn => spawn.count));

    /// <summary>The status for somebody who would start a run on that map. Tickets are not looked at.</summary>
    public static int CheckEntry(Player player, ResourceMap map, ResourceTag kind) =>
        !map.ContainsTag(kind) ? StatusCode.NOT_EXIST_ROOM
        : player.IsDead ? StatusCode.UNIT_DEAD
        : player.Field.IsInstance && player.Field.Mode is not (DungeonRun { IsOver: true } or PremiumArea)
            ? StatusCode.CANNOT_USE_HERE
        : player.Level < map.minLevel ? StatusCode.LOW_LEVEL_TO_ENTER
        : StatusCode.SUCCESS;

    /// <summary>Takes the ticket and opens this run for one player alone; gives the status.</summary>
    public int AdmitAlone(Player player, Land land, ResourceTag kind)
    {
        int status = CheckEntry(player, land.Record, kind);
        if (status == StatusCode.SUCCESS && player.Party?.Members.Count() > 1)
            status = StatusCode.CAN_PLAY_ONLY_ONE_DUNGEON;
        if (status == StatusCode.SUCCESS)
            status = Tickets.Pay(player, land.Record.ticketID, land.Record.freeTicketID, land.Record.ticketCount);
        if (status == StatusCode.SUCCESS)
            player.MoveTo(player.Server.World.OpenInstance(land, this), land.Home);
        return status;
    }

    public override void OnHurt(Unit victim, Unit? attacker, long lost)
    {
        if (victim.IsBoss && attacker?.Master is { } striker)
            ScoreOf(striker).boss_damage = int.CreateSaturating(ScoreOf(striker).boss_damage + lost);
    }

    public override void OnDied(Unit victim, Unit? killer)
    {
        if (victim is not Monster || !IsUnderWay)
            return;
        if (killer?.Master is { } victor)
            ScoreOf(victor).monster_kill_count++;
        Field.SendRoom();
        if (MonstersLeft == 0)
            End(isWon: true);
        else if (Field.Monsters.All(monster => monster.IsDead))
            WhileUnderWay(SecondsBetweenWaves, CallWave);
    }

    /// <summary>A boss keeps its wounds, or a party that is down all at once would begin anew.</summary>
    public override bool HealsAtHome(Monster monster) => !monster.IsBoss;

    /// <summary>A fight can last longer than a drop, and at its end all of them are handed out.</summary>
    public override bool KeepsDrops => true;

    public override void Decide(Player player, bool isWon) => End(isWon);

    /// <summary>What the result tells of a player.</summary>
    protected TPlayerRaidInfo ScoreOf(Player player) =>
        scores.GetValueOrDefault(player.UnitID) ?? (scores[player.UnitID] = new() { useTicket = true });

    /// <summary>The packs that a winner gets. It is asked once for each, and so may note the win.</summary>
    protected abstract IEnumerable<long> Award(Player winner, double seconds);

    /// <summary>Packs that the result shows apart from the others.</summary>
    protected virtual IEnumerable<long> AwardExtra(Player winner, double seconds) => [];

    /// <summary>A wave is due at that object of the map.</summary>
    protected virtual void OnWave(string place) { }

    protected virtual void AnnounceWave(int number, int count) => Announce("Run_Wave", number, count);

    /// <summary>The rewards are paid and the players listed: adds what only this mode's result has.</summary>
    protected virtual void Describe(DungeonResult result) { }

    protected override void OnOpened() => waves = [.. Map.naturalSpawn.GroupBy(spawn => spawn.at)];

    protected override void OnBegun() => CallWave();

    protected override void OnTimeUp() => End(isWon: false);

    /// <summary>Pays at once, so that a connection lost before the result costs nothing.</summary>
    protected void End(bool isWon)
    {
        if (IsOver)
            return;

        double seconds = SecondsFought;
        var result = new DungeonResult { is_success = isWon, clear_time = Math.Round(seconds * TimeSpan.MillisecondsPerSecond) };
        foreach (var monster in Field.Monsters.Where(monster => !monster.IsDead).ToList())
            Field.Remove(monster);
        foreach (var player in Field.Players)
            Server.Guard("A dungeon's result", () => result.players.Add(Settle(player, isWon, seconds)));
        Describe(result);

        Field.SetState(RoomState.WILL_ENDED, SecondsUntilResult + ResultTime, Field.Dismiss);
        Field.After(isWon ? SecondsUntilResult : 0, () =>
        {
            // The result covers the ground, and only leads out.
            Server.Guard("What was left on a dungeon's ground", () => Field.Drops.HandOut());
            Field.Broadcast(result);
        });
    }

    TPlayerRaidInfo Settle(Player player, bool isWon, double seconds)
    {
        var score = ScoreOf(player);
        player.Revive();
        player.Heal(player.MaxHP, player.MaxMP);
        player.Report(new Played(Field));
        if (isWon)
        {
            score.rewards.AddRange(Give(player, Award(player, seconds)));
            score.add_rewards.AddRange(Give(player, AwardExtra(player, seconds)));
            player.Report(new Cleared(Field));
        }
        score.player = player.Character.ToPublicRecord();
        return score;
    }

    /// <returns>What was received.</returns>
    IEnumerable<TItem> Give(Player player, IEnumerable<long> packs)
    {
        var prize = new Exchange(player).MailOverflow(RewardMail).Give(packs.SelectMany(GameData.Get().GetPackItems));
        if (prize.Commit() is var status and not StatusCode.SUCCESS)
        {
            Server.ReportFault($"The reward of map {Map.id}", new DataException($"It was refused with {status}."));
            return [];
        }
        return prize.ReceivedKinds;
    }

    void CallWave()
    {
        if (wavesCalled >= waves.Count)
            return;

        var wave = waves[wavesCalled++];
        OnWave(wave.Key ?? "");
        Vector2[] spots = [.. Field.Land.SpotsAt(wave.Key ?? "").DefaultIfEmpty(Field.Land.Home)];
        Field.Random.Shuffle(spots);
        var kinds = wave.SelectMany(spawn => Enumerable.Repeat(ResourceUnit.Get(spawn.unitID)!, spawn.count)).ToList();
        foreach (var (index, kind) in kinds.Index())
        {
            var monster = Field.Spawn(kind, spots[index % spots.Length]);
            if (WavesSeekPlayers && !Server.Switches.AreMonstersPeaceful && Field.Players.Count > 0)
                monster.Provoke(Field.Players[index % Field.Players.Count]);
        }

        // A boss has a banner of its own.
        if (!kinds.Exists(kind => kind.ContainsTag(ResourceTag.BOSS)))
            AnnounceWave(wavesCalled, waves.Count);
        Field.SendRoom();
    }
}
