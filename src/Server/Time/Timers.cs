namespace Orvane.Practice;

/// <summary>
/// Work for later, by the server's clock and on its thread. Timers are not saved: keep the due time in saved state, and set the
/// timer again in an <see cref="OnWorldStartAttribute"/> or <see cref="OnLoginAttribute"/> hook.
/// </summary>
sealed class Timers(PracticeServer server)
{
    readonly PriorityQueue<ServerTimer, (double Due, long Number)> queue = new();
    readonly List<ServerTimer> due = [];
    long lastNumber;

    public ServerTimer After(double seconds, Action action) => At(server.Now + seconds, action);

    /// <param name="time">Unix seconds. One that has passed means the next tick.</param>
    public ServerTimer At(double time, Action action) => Schedule(new ServerTimer(action, interval: null), time);

    /// <summary>Beats that a leap of the clock skipped are not made up for.</summary>
    public ServerTimer Every(double seconds, Action action) => Schedule(new ServerTimer(action, seconds), server.Now + seconds);

    /// <summary>Runs what is due, earliest first. What that schedules waits for the next tick.</summary>
    public void Run(double now)
    {
        while (queue.TryPeek(out _, out var first) && first.Due <= now)
            due.Add(queue.Dequeue());

        foreach (var timer in due)
        {
            if (timer.IsPending && timer.Interval is { } interval)
                Schedule(timer, now + interval);
            timer.Fire(server);
        }
        due.Clear();
    }

    ServerTimer Schedule(ServerTimer timer, double time)
    {
        queue.Enqueue(timer, (time, ++lastNumber));
        return timer;
    }
}

/// <summary>One entry of <see cref="Timers"/>.</summary>
sealed class ServerTimer(Action work, double? interval)
{
    Action? action = work;

    public bool IsPending => action != null;

    public double? Interval => interval;

    public void Cancel() => action = null;

    public void Fire(PracticeServer server)
    {
        if (action is not { } due)
            return;
        if (interval == null)
            action = null;
        server.Guard("A timer", due);
    }
}

/// <summary>
/// Runs every so many seconds. If it takes a <see cref="Player"/> or a <see cref="Bot"/>, it runs for each one who is online.
/// </summary>
sealed class EveryAttribute(double seconds) : HookAttribute(typeof(Player), typeof(Bot))
{
    public double Seconds => seconds;

    [OnWorldStart]
    static void Schedule(PracticeServer server)
    {
        foreach (var hook in Hook.MarkedWith<EveryAttribute>())
            server.Timers.Every(((EveryAttribute)hook.Mark).Seconds, () => Run(server, hook));
    }

    static void Run(PracticeServer server, Hook hook)
    {
        if (hook.Takes<Bot>())
            server.Bots.ForEach(bot => hook.Run(server, bot, bot.Player));
        else if (hook.Takes<Player>())
            server.World.Players.ToList().ForEach(player => hook.Run(server, player));
        else
            hook.Run(server);
    }
}
