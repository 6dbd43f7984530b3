namespace Orvane.Practice;

/// <summary>
/// The stone that decides a siege. A side takes it while more of them than of the others stand beside it; left alone, it returns
/// to whoever had it.
/// </summary>
sealed class Crownstone : Resident
{
    public const float Reach = 3.5f * Land.Tile;

    /// <summary>The object of the map that nobody can walk through, because the stone stands there.</summary>
    public const string Wall = "WALL_3";

    /// <summary>Its looks, by who has it.</summary>
    const int Defended = 21013, Taken = 21014;

    /// <summary>Seconds.</summary>
    const int TakingTime = 12;

    readonly Siege siege;
    CaptureState state;
    double progress, watchedAt, heldSince;

    public Crownstone(Siege siege)
        : base(siege.Field, ResourceUnit.Get(Defended)!, siege.Field.Land.CentreOf(Wall)) => this.siege = siege;

    /// <summary>On the wire.</summary>
    enum CaptureState { None, Halted, Taking, Returning, Over }

    /// <summary>The team that has it.</summary>
    public int Holder { get; private set; } = TeamCode.BLUE;

    /// <summary>The clan that took it for the attackers.</summary>
    public Clan? Conqueror { get; private set; }

    int Challenger => Match.OpponentOf(Holder);

    int Pace => state == CaptureState.Taking ? 1 : state == CaptureState.Returning ? -1 : 0;

    public override TUnit Describe(string language)
    {
        var unit = base.Describe(language);
        unit.type = UnitType.OBJECT;
        unit.skin_id = Holder == TeamCode.BLUE ? Defended : Taken;
        return unit;
    }

    public void ShowTo(Player newcomer)
    {
        if (state != CaptureState.None)
            newcomer.Send(Report());
        else if (Holder == TeamCode.RED)
            newcomer.Send(Verdict());
    }

    /// <returns>Whether the attackers have held it for long enough.</returns>
    public bool Watch(double now)
    {
        progress += (now - watchedAt) * Pace;
        watchedAt = now;
        int challengers = Beside(Challenger).Count(), holders = Beside(Holder).Count();
        if (challengers > holders && progress >= TakingTime)
            ChangeHands(now);
        else if (challengers > holders)
            Turn(CaptureState.Taking);
        else if (progress <= 0 && state != CaptureState.None)
            GoBack();
        else if (state != CaptureState.None)
            Turn(challengers > 0 && challengers == holders ? CaptureState.Halted : CaptureState.Returning);
        return Holder == TeamCode.RED && now >= heldSince + GameData.CASTLEBATTLE.ATTACK_FINISH_TIME;
    }

    IEnumerable<Player> Beside(int team) => Field.Players.Where(player =>
        player.Team == team && !player.IsDead && player.HasLoaded && Vector2.Distance(player.Position, Position) <= Reach);

    void Turn(CaptureState next)
    {
        if (state == next)
            return;
        state = next;
        Field.Broadcast(Report());
    }

    void ChangeHands(double now)
    {
        Holder = Challenger;
        heldSince = now;
        if (Holder == TeamCode.RED)
            Conqueror = Beside(Holder).CountBy(player => player.Clan!).MaxBy(clan => clan.Value).Key;
        GoBack();
        Announce();
    }

    void GoBack()
    {
        state = CaptureState.None;
        progress = 0;
        Field.Broadcast(Verdict());
    }

    /// <summary>The wire counts from whole seconds.</summary>
    CastleBattleCapture Report()
    {
        double startedAt = Math.Floor(watchedAt), since = watchedAt - startedAt;
        return new()
        {
            unit_id = UnitID,
            state = (int)state,
            started_at = (long)startedAt,
            time = TakingTime,
            keep_time = (float)(progress - since * Pace),
            captureTeamTag = Challenger,
        };
    }

    CastleBattleCapture Verdict() => new()
    {
        unit_id = UnitID, state = (int)CaptureState.Over, started_at = (long)heldSince, captureTeamTag = Holder,
    };
}
