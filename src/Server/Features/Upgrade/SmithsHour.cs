namespace Orvane.Practice;

/// <summary>The workshop's hot time: for an hour each evening, upgrades are cheaper, and they and promotions likelier.</summary>
sealed class SmithsHour
{
    const long ID = 902001;
    const int Hour = 20, Seconds = 3600;

    /// <summary>Set by a tester, in Unix seconds.</summary>
    double extraStart = double.NegativeInfinity;

    /// <summary>The terms as the player's client was told them, so that what it shows is what is rolled and charged.</summary>
    public static AdvanceTerms TermsOf(Player player)
    {
        var told = player.Transient<Told>();
        return new(told.HotTime is { } hot ? [hot] : [], told.Events, player.HasBuff);
    }

    // After the hooks that list the festivals. It is listed also while off: the client only updates what it knows.
    [OnLogin(Order = int.MaxValue)]
    static void List(Player player, LoginResult login)
    {
        player.Transient<Told>().Events = [.. login.events];
        login.hottimes.Add(Tell(player));
    }

    [Every(10)]
    static void Follow(PracticeServer server)
    {
        foreach (var player in server.World.Players)
        {
            var hour = Describe(player);
            if (player.Transient<Told>().HotTime is { } known
                && (known.isEnabled, known.startAt) != (hour.isEnabled, hour.startAt))
                player.Send(new HottimeUpdated { addedEvents = { Tell(player) } });
        }
    }

    [TesterCommand("smith", "Begins the smith's hour, a hot time for upgrades and promotions.")]
    static string Begin(Player player)
    {
        player.Server.Transient<SmithsHour>().extraStart = player.Server.Now;
        Follow(player.Server);
        return "The forge is hot for an hour.";
    }

    /// <summary>As it is now. The caller sends it to the client.</summary>
    internal static THotTime Tell(Player player) => player.Transient<Told>().HotTime = Describe(player);

    static THotTime Describe(Player player)
    {
        var server = player.Server;
        double extra = server.Transient<SmithsHour>().extraStart;
        double start = server.Now < extra + Seconds ? extra : server.Calendar.StartOf(Period.Day) + Hour * Seconds;
        return new()
        {
            id = ID,
            isEnabled = server.Now >= start && server.Now < start + Seconds,
            name = player.Translate("SmithsHour_Name"),
            desc = player.Translate("SmithsHour_Desc"),
            startAt = (long)start,
            endAt = (long)start + Seconds,
            untilAt = (long)start + Seconds,
            item_upgrade_success_ratio = 0.1f,
            item_upgrade_cost_ratio = 0.25f,
            item_promote_success_ratio = 0.1f,
        };
    }

    sealed class Told
    {
        public THotTime? HotTime { get; set; }

        public IReadOnlyList<TEvent> Events { get; set; } = [];
    }
}
