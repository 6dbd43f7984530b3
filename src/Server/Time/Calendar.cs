using System.Globalization;
using static Orvane.GameCalendar;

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
    /// <summary>Date and time in the game's zone.</summary>
    public DateTime Now => FromSecondsAsGZT(server.Now);

    /// <summary>The weekday by which clients open maps and promise bonuses: that of their own device, and here of this one.</summary>
    public DayOfWeek ClientDay => TimeZoneInfo.ConvertTimeFromUtc(
        FromSecondsAsUTC(server.Now), server.Options.Clock.LocalTimeZone).DayOfWeek;

    /// <summary>The latest that has begun: a season lasts until the next begins. Null before the first.</summary>
    public ResourceArenaSeason? Season => Seasons.Where(season => StartOf(season) <= server.Now).MaxBy(StartOf);

    static IEnumerable<ResourceArenaSeason> Seasons => ResourceManager.Get().GetArenaSeasons();

    /// <param name="date">In the game's zone.</param>
    public static double ToSeconds(DateTime date) => GameCalendar.ToSeconds(ConvertUTCFromGZT(date));

    /// <summary>Many records count their times in milliseconds.</summary>
    public static long ToMilliseconds(double seconds) => (long)(seconds * TimeSpan.MillisecondsPerSecond);

    /// <summary>When the current period began, in Unix seconds. Before the first season it is 0.</summary>
    public double StartOf(Period period) => period switch
    {
        Period.Day => ToSeconds(GetFirstTimeOfDay(Now)),
        Period.Week => ToSeconds(GetFirstTimeOfWeek(Now)),
        Period.Month => ToSeconds(GetFirstTimeOfMonth(Now)),
        _ => Season is { } season ? StartOf(season) : 0,
    };

    /// <summary>When the next period begins, in Unix seconds. In the last season it is infinite.</summary>
    public double EndOf(Period period) => period switch
    {
        Period.Day => ToSeconds(GetFirstTimeOfNextDay(Now)),
        Period.Week => ToSeconds(GetFirstTimeOfNextWeek(Now)),
        Period.Month => ToSeconds(GetFirstTimeOfNextMonth(Now)),
        _ => Seasons.Select(StartOf).Order().FirstOrDefault(start => start > server.Now, double.PositiveInfinity),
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
                if (((OnNewAttribute)hook.Mark).Period == period && hook.Takes<Player>() == (player != null))
                    hook.Run(server, player == null ? [] : [player]);
            }
        }
    }

    /// <summary>A season without a date never begins.</summary>
    static double StartOf(ResourceArenaSeason season) => DateTime.TryParseExact(
        $"{season.startLongDateTime}", "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        ? ToSeconds(date)
        : double.PositiveInfinity;

    sealed class WorldPeriods() : WorldState("calendar")
    {
        public Dictionary<Period, double> Starts { get; } = [];
    }

    sealed class PlayerPeriods() : CharacterState("calendar")
    {
        public Dictionary<Period, double> Starts { get; } = [];
    }
}
