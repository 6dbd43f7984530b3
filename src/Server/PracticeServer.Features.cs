namespace Orvane.Practice;

// What every feature builds on: saved state, ids, the directory, time and hooks.
public sealed partial class PracticeServer
{
    /// <summary>So far the device's date may be corrected without the world's taking notice.</summary>
    const double LongestDrift = 60;

    readonly WorldStore store;
    readonly Transients transients = [];
    readonly HashSet<string> recentFaults = [];
    double forgetFaultsAt, slept;
    bool isWorldStarted;

    /// <summary>The world's time in Unix seconds. A tester's command makes it jump, and the computer's sleep; it never goes back.</summary>
    public double Now => RealNow + slept + State<ClockLead>().Seconds;

    internal long NowMilliseconds => Calendar.ToMilliseconds(Now);

    /// <summary>For connections and saving. It never jumps, whatever is done to the computer's calendar or the world's.</summary>
    internal double RealNow => startedAt + Options.Clock.GetElapsedTime(startTimestamp).TotalSeconds;

    double DeviceTime => (Options.Clock.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds;

    internal AccountStore Accounts { get; }

    internal CharacterDirectory Characters { get; }

    internal Timers Timers { get; }

    internal Calendar Calendar { get; }

    internal BotRoster Bots { get; } = [];

    internal T State<T>() where T : WorldState, new() => store.Sections.Get<T>(this);

    /// <summary>What a feature keeps for this run only. Static fields will not do: tests run many servers at once.</summary>
    internal T Transient<T>() where T : class, new() => transients.Get<T>();

    /// <summary>For characters, items, letters and all else. No number is given twice, not even after a deletion.</summary>
    internal long NextID() => ++store.LastID;

    internal void RunHooks<TMark>(params ReadOnlySpan<object> offered) where TMark : HookAttribute
    {
        foreach (var hook in Hook.MarkedWith<TMark>())
            hook.Run(this, offered);
    }

    /// <summary>Runs work whose fault is to be reported and to stop nothing else.</summary>
    internal void Guard(string what, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            ReportFault(what, error);
        }
    }

    /// <summary>The same fault is reported once a minute, since what fails in one tick tends to fail in every tick.</summary>
    internal void ReportFault(string what, Exception error)
    {
        if (RealNow >= forgetFaultsAt)
        {
            recentFaults.Clear();
            forgetFaultsAt = RealNow + TimeSpan.SecondsPerMinute;
        }
        string fault = $"{what} failed: {error}";
        if (recentFaults.Add(fault))
            ReportFault(fault);
    }

    internal void ReportFault(string fault) => (Options.LogFault ?? Options.Log)(fault);

    /// <summary>Moves the world's time forward for good, and tells the clients.</summary>
    internal void AdvanceClock(double seconds)
    {
        State<ClockLead>().Seconds += seconds;
        TellTime();
    }

    /// <summary>
    /// Where a sleeping computer stops <see cref="RealNow"/>, the world makes up for it. That is not saved: the next run starts from
    /// the date as it is then. It waits for whoever is in a fight against the clock, which would be over at once, and so would the
    /// time to read its result.
    /// </summary>
    void MakeUpForSleep()
    {
        double missing = DeviceTime - RealNow - slept;
        if (missing <= LongestDrift || World.Instances<TimedFight>().Any(static fight => fight.HasPeople))
            return;
        slept += missing;
        TellTime();
    }

    void TellTime()
    {
        foreach (var player in World.Players)
            player.Send(player.Session.Clock());
    }

    /// <summary>It needs the tables, so it waits for the first game connection: the lobby answers without them.</summary>
    internal void StartWorld()
    {
        if (isWorldStarted)
            return;
        isWorldStarted = true;
        RunHooks<OnWorldStartAttribute>();
    }

    sealed class ClockLead() : WorldState("clock")
    {
        public double Seconds { get; set; }
    }
}
