using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>
/// One battlefield of a zodiac battle. The nation that leads the guardian to the enemy's gate wins it; when the time is up, the
/// nation that has led it further.
/// </summary>
/// <param name="memory">Takes up what a restart must not undo, and tells where to go on after one.</param>
sealed partial class ZodiacBattle(ZodiacRound round, int index, ZodiacBattleMemory memory) : Match
{
    const int WireMode = 25, SideSize = 3;

    /// <summary>Seconds in which the first comer sees the field before bots join them.</summary>
    const double BotsDelay = 3;

    /// <summary>The guardian has been led away when it is so far from where it slept.</summary>
    const float Lead = 3 * Land.Tile;

    public override int Number => WireMode;

    public override bool IsArena => false;

    public override bool StaysOpen => !IsOver && Server.Now < round.End;

    protected override double TimeLimit => Math.Max(1, round.End - Server.Now);

    protected override double ReadyTime => 5;

    protected override double? ResultTime => 60;

    protected override int RevivalTime => 8;

    /// <summary>The client's board counts the last minutes itself.</summary>
    protected override bool CallsTime => false;

    /// <returns>0 for a draw.</returns>
    public static int NationOf(int team) => team switch
    {
        TeamCode.RED => Constants.Nation.ARDENVALE,
        TeamCode.BLUE => Constants.Nation.BRACKMOOR,
        _ => 0,
    };

    public TZodiacBattleInfo Describe() => new()
    {
        room_id = Field.ID,
        map_id = Field.Land.ID,
        index = index,
        server_id = CharacterHandlers.Describe(Server).id,
        host = Server.WorldAddress,
        state = Field.State,
        win_team = IsOver ? NationOf(Winner) : 0,
        ardenvale_number = Field.Players.Count(player => player.Team == TeamCode.RED),
        brackmoor_number = Field.Players.Count(player => player.Team == TeamCode.BLUE),
    };

    /// <summary>The place that was kept for the player, if one was, or else any that is free.</summary>
    public int Enter(Player player)
    {
        int status = CheckEntry(player);
        if (status != SUCCESS)
            return status;

        queue.Remove(player.Character);
        Bring(player, player.Character.Public.hometownID == Constants.Nation.BRACKMOOR ? TeamCode.BLUE : TeamCode.RED);
        Field.After(BotsDelay, CallBots);
        return SUCCESS;
    }

    public int CheckEntry(Player player) =>
        IsOver ? NOT_EXIST_ROOM
        : player.IsDead ? UNIT_DEAD
        : player.Level < GameData.ZODIACBATTLE!.ZODIAC_BATTLE_LEVEL_LIMIT ? CANNOT_JOIN_ZODIACBATTLE_LEVEL_LIMIT
        : player.Record.@private!.wait_matching ? CANNOT_ZODIACBATTLE_MATCHING
        : player.Field.Mode is ZodiacBattle ? ALREADY_DONE
        : !player.Field.Land.Has(ResourceTag.SAFETY_AREA) && !queue.IsCalled(player.Character) ? CANNOT_USE_HERE
        : HasPlaceFor(player.Character) ? SUCCESS
        : ROOM_FULL;

    public override int Admit(Player player, string secret) => Enter(player);

    /// <summary>Fills every place with bots, whatever their nation.</summary>
    public void Crowd()
    {
        foreach (var bot in Server.FreeBots.Take(Capacity - Field.Players.Count).ToList())
            BringBot(bot);
    }

    public void BeginIfReady()
    {
        if (Field.Players.Any(player => player.HasLoaded))
            GetReady();
    }

    /// <summary>The time is up, also where nobody has fought.</summary>
    public void CallOff()
    {
        if (IsUnderWay)
            OnTimeUp();
        else if (!IsOver)
            End(Draw);
    }

    public override void OnLoaded(Player player)
    {
        if (Server.Now >= round.Start)
            GetReady();
        player.Send(DescribeGuardian());
        foreach (var (team, leader) in leaders)
            player.Send(new ZodiacBattleLeaderChange { nation = NationOf(team), leader_id = leader.Character.ID });
    }

    public override void OnLeft(Player player)
    {
        if (player.Bot != null)
            player.Transient<BotFighter>().IsHolding = false;
        base.OnLeft(player);
    }

    protected override void OnOpened()
    {
        SetDown(memory.GuardianAt is [var x, var y] ? new(x, y) : Field.Land.SpotAt(StatuePlace)!.Value, memory.LedBy);
        if (memory.Winner is { } winner)
            End(winner);
    }

    /// <summary>Those who have come early have looked about; they all set out from their own side.</summary>
    protected override void OnBegun()
    {
        foreach (var player in Field.Players)
            player.Place(PlaceOf(FighterOf(player)!));
        Array.ForEach(Posts, Fill);
        RefreshLeaders();
    }

    protected override void OnFallen(Fighter fallen, Fighter? victor) => RefreshLeaders();

    protected override void OnTimeUp()
    {
        float way = guardian.Position.X - Field.Land.SpotAt(StatuePlace)!.Value.X;
        float red = MathF.Sign(GoalOf(TeamCode.RED).X - GoalOf(TeamCode.BLUE).X);
        End(MathF.Abs(way) < Lead ? Draw : MathF.Sign(way) == red ? TeamCode.RED : TeamCode.BLUE);
    }

    protected override void OnEnded() => memory.Winner = Winner;

    /// <summary>The battle waits for whoever comes next, but bots have other things to do.</summary>
    protected override void OnDeserted(Fighter deserter)
    {
        if (!deserter.Character.IsBot && !HasPeople)
            Field.After(0, Field.Dismiss);
        else
            RefreshLeaders();
    }

    protected override IExtensible Settle(Fighter fighter)
    {
        var rewards = round.Battle.rewardList.Select(one => (ID: one.rewardItemID, Count: one.rewardCount));
        if (fighter.Team == Winner)
            rewards = rewards.Concat(round.Battle.rewardList.Select(one => (one.winRewardItemID, one.winRewardCount)));
        var prize = new Exchange(fighter.Character.Player!).MailOverflow(MailType.ZODIAC_BATTLE_REWARD);
        foreach (var (id, count) in rewards.Where(reward => reward.ID > 0))
            prize.Give((int)id, count);
        if (prize.Commit() is var status and not SUCCESS)
            Server.ReportFault("A zodiac battle's reward", new DataException($"It was refused with {status}."));
        return new ZodiacBattleRoomResult { hometownid = NationOf(Winner) };
    }

    /// <summary>As many of each nation as make two equal sides with those who are here.</summary>
    void CallBots()
    {
        if (IsOver || Field.Players.FirstOrDefault(player => player.Bot == null) is not { } first)
            return;
        foreach (int team in new[] { TeamCode.RED, TeamCode.BLUE })
        {
            var volunteers = Server.FreeBots.Where(bot => NationOf(team) == bot.Character.Public.hometownID)
                .OrderBy(bot => Math.Abs(bot.Player.Level - first.Level)).Take(SideSize - TeamOf(team).Count());
            volunteers.ToList().ForEach(BringBot);
        }
    }

    void BringBot(Bot bot) =>
        Bring(bot.Player, NationOf(TeamCode.RED) == bot.Character.Public.hometownID ? TeamCode.RED : TeamCode.BLUE);
}
