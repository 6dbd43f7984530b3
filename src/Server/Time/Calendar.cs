namespace Orvane.Practice;

/// <summary>Days, weeks and months begin at midnight of the game's zone, weeks on Sunday; seasons are the arena's.</summary>
enum Period { Day, Week, Month, Season }

/// <summary>
/// Runs once when a new period has begun, however many passed while nobody looked. If it takes a <see cref="Player"/>, it runs
/// for each: at once for those who are online, for the others at their next login, ahead of the login hooks.
/// </summary>
sealed class OnNewAttribute(Period period) : HookAttribute(typeof(Player))
{
    public Period Period => period;
}

/// <summary>The server's date, and the boundaries of its periods.</summary>
sealed class Calendar(PracticeServer server)
{
    static readonly TimeSpan ZoneOffset = TimeSpan.FromHours(9);

    /// <summary>Date and time in the game's zone.</summary>
    public DateTime Now => DateTime.UnixEpoch.AddSeconds(server.Now) + ZoneOffset;

    /// <param name="date">In the game's zone.</param>
    public static double ToSeconds(DateTime date) => (date - ZoneOffset - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>When the current period began, in Unix seconds. Before the first season it is 0.</summary>
    public double StartOf(Period period) => period switch
    {
        Period.Day => ToSeconds(Now.Date),
        Period.Week => ToSeconds(Now.Date.AddDays(-(int)Now.DayOfWeek)),
        Period.Month => ToSeconds(Now.Date.AddDays(1 - Now.Day)),
        _ => SeasonBoundaries().LastOrDefault(time => time <= server.Now),
    };

    /// <summary>When the next period begins, in Unix seconds. After the last season it is infinite.</summary>
    public double EndOf(Period period) => period switch
    {
        Period.Day => StartOf(period) + TimeSpan.SecondsPerDay,
        Period.Week => StartOf(period) + 7 * TimeSpan.SecondsPerDay,
        Period.Month => ToSeconds(Now.Date.AddDays(1 - Now.Day).AddMonths(1)),
        _ => SeasonBoundaries().FirstOrDefault(time => time > server.Now, double.PositiveInfinity),
    };

    [OnWorldStart(Order = 1000)]
    static void TurnPages(PracticeServer server)
    {
        Turn(server, server.State<WorldPeriods>().Starts, null);
        server.World.Players.ToList().ForEach(CatchUp);
        server.Timers.At(Enum.GetValues<Period>().Min(server.Calendar.EndOf), () => TurnPages(server));
    }

    [OnLogin(Order = int.MinValue)]
    static void CatchUp(Player player) => Turn(player.Server, player.State<PlayerPeriods>().Starts, player);

    /// <summary>The first period that a world or a character sees is not a new one.</summary>
    static void Turn(PracticeServer server, Dictionary<Period, double> seen, Player? player)
    {
        foreach (var period in Enum.GetValues<Period>())
        {
            double start = server.Calendar.StartOf(period);
            if (seen.TryAdd(period, start) || start <= seen[period])
                continue;

            seen[period] = start;
            foreach (var hook in Hook.MarkedWith<OnNewAttribute>())
            {
                if (((OnNewAttribute)hook.Mark).Period == period && hook.Takes<Player>() == player is not null)
                    hook.Run(server, player is null ? [] : [player]);
            }
        }
    }

    IEnumerable<double> SeasonBoundaries() => [];

    sealed class WorldPeriods() : WorldState("calendar")
    {
        public Dictionary<Period, double> Starts { get; } = [];
    }

    sealed class PlayerPeriods() : CharacterState("calendar")
    {
        public Dictionary<Period, double> Starts { get; } = [];
    }
}
