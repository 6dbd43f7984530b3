namespace Orvane.Practice;

/// <summary>
/// A fight against the clock: it waits until everybody has loaded, counts down, and lasts until it is decided or its time is up.
/// </summary>
abstract class TimedFight : RoomMode
{
    /// <summary>The last blow is seen, and its loot picked up, before the result covers the world.</summary>
    protected const double SecondsUntilResult = 2.5;

    /// <summary>Nobody waits longer for a companion whose client does not load.</summary>
    const double LongestLoading = 20;

    static readonly int[] WarningSeconds = [60, 30, 10];

    double startedAt;

    public bool IsUnderWay => RoomState.IsPlaying(Field.State);

    public bool IsOver => Field.State == RoomState.WILL_ENDED;

    /// <summary>In seconds, as are the next two.</summary>
    protected abstract double TimeLimit { get; }

    protected virtual double ReadyTime => 2;

    /// <summary>How long the result stays before everybody is sent back; null for as long as they like.</summary>
    protected abstract double? ResultTime { get; }

    /// <summary>Whether everybody is told when the time runs short.</summary>
    protected virtual bool CallsTime => true;

    protected double SecondsFought => Server.Now - startedAt;

    public override void OnLoaded(Player player)
    {
        if (Field.Players.All(member => member.HasLoaded))
            GetReady();
        else
            Field.After(LongestLoading, GetReady);
    }

    /// <summary>Ends it at once, in that player's favour or against them.</summary>
    public abstract void Decide(Player player, bool isWon);

    /// <summary>Starts the countdown, once.</summary>
    protected void GetReady()
    {
        if (Field.State == RoomState.WAITING)
            Field.SetState(RoomState.FINAL_READY, ReadyTime, Begin);
    }

    protected virtual void OnBegun() { }

    protected abstract void OnTimeUp();

    protected void WhileUnderWay(double seconds, Action action) => Field.After(seconds, () =>
    {
        if (IsUnderWay)
            action();
    });

    protected void Announce(string key, params object[] values)
    {
        foreach (var player in Field.Players)
            player.ShowLabel(key, values);
    }

    void Begin()
    {
        startedAt = Server.Now;
        Field.SetState(RoomState.PLAYING, TimeLimit, OnTimeUp);
        foreach (int left in WarningSeconds.Where(left => CallsTime && left < TimeLimit))
            WhileUnderWay(TimeLimit - left, () => Announce("Run_TimeLeft", left));
        OnBegun();
    }

    [TesterCommand("win", "Ends the dungeon, raid, floor or match that you are in as won.")]
    static string Win(Player player) => EndFor(player, isWon: true);

    [TesterCommand("lose", "Ends the dungeon, raid, floor or match that you are in as lost.")]
    static string Lose(Player player) => EndFor(player, isWon: false);

    static string EndFor(Player player, bool isWon)
    {
        if (player.Field.Mode is not TimedFight { IsUnderWay: true } fight)
            return "No fight against the clock is under way here.";
        fight.Decide(player, isWon);
        return "It is over.";
    }
}
