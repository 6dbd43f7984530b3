using System.Reflection;

namespace Orvane.Practice;

/// <summary>A player's events: lists them, turns their days, and hands each what is meant for it.</summary>
static class EventRoster
{
    static readonly Dictionary<PlayEventType, Type> Kinds = typeof(LiveEvent).Assembly.GetTypes()
        .Where(kind => kind.IsSubclassOf(typeof(LiveEvent)))
        .SelectMany(kind => kind.GetCustomAttribute<RunsEventsAttribute>()?.Types ?? [], (kind, type) => (type, kind))
        .ToDictionary();

    /// <summary>Those that run for the player now.</summary>
    public static IReadOnlyList<LiveEvent> Events(this Player player) => player.Transient<Roster>().Running ?? [];

    public static T? FindEvent<T>(this Player player, long id) where T : LiveEvent =>
        player.Events().FirstOrDefault(live => live.Data.id == id) as T;

    /// <summary>Looks again which events are offered, and tells the client of them all.</summary>
    public static void RenewEvents(this Player player)
    {
        Gather(player);
        var update = new EventUpdated();
        update.events.AddRange(Records(player));
        player.Send(update);
    }

    static IEnumerable<TEvent> Records(Player player) => player.Events().Select(live => live.ToRecord());

    static void Gather(Player player)
    {
        Presence.Of(player).Note(EventTerm.Today(player.Server));
        List<LiveEvent> running =
        [
            .. ResourceManager.Get().allEvents.Where(data => Kinds.ContainsKey(data.type))
                .Select(data => LiveEvent.Create(Kinds[data.type], player, data)).Where(live => live.IsOffered),
        ];
        player.Transient<Roster>().Running = running;
        running.ForEach(live => live.CatchUp());
    }

    // Early, since other features' login hooks ask which missions run.
    [OnLogin(Order = -100)]
    static void Join(Player player)
    {
        if (!player.Session.IsBot)
            Gather(player);
    }

    [OnLogin(Order = 100)]
    static void List(Player player, LoginResult login) => login.events.AddRange(Records(player));

    [OnNew(Period.Day)]
    static void TurnDay(Player player)
    {
        // A day that began while the player was away is the login's to turn.
        if (player.Transient<Roster>().Running != null)
            player.RenewEvents();
    }

    // The week's missions start again after the day has turned.
    [OnNew(Period.Week)]
    static void TurnWeek(Player player) => TurnDay(player);

    // It is an update of the attendance, not the login's list, that has the client open the day's window.
    [OnProgress]
    static void Greet(Player player, Entered _)
    {
        var roster = player.Transient<Roster>();
        if (roster.IsGreeted || !player.Events().Any(live => EventRule.IsAttendanceEventType(live.Data.type)))
            return;
        roster.IsGreeted = true;
        player.RenewEvents();
    }

    [OnProgress]
    static void PassOn(Player player, ProgressEvent progress)
    {
        var events = player.Events();
        for (int i = 0; i < events.Count; i++)
            events[i].Hear(progress);
    }

    [RunsMissions]
    static void NameMissions(Player player, Missions missions)
    {
        foreach (var live in player.Events())
            live.AddMissions(missions);
    }

    [Handles]
    static GetEvents.Result Send(Player player, GetEvents _)
    {
        var reply = new GetEvents.Result();
        reply.events.AddRange(Records(player));
        return reply;
    }

    [Handles]
    static GetEventReward.Result ClaimOne(Player player, GetEventReward request) =>
        new() { status = Claim(player, request.eventID, [request.key]) };

    [Handles]
    static GetEventRewardAll.Result ClaimSeveral(Player player, GetEventRewardAll request) =>
        new() { status = Claim(player, request.event_id, [.. request.reward_keys.Distinct()]) };

    static int Claim(Player player, long eventID, IReadOnlyList<int> keys)
    {
        if (player.FindEvent<LiveEvent>(eventID) is not { } live || keys.Count == 0)
            return StatusCode.BAD_REQUEST;
        int status = live.Claim(keys);
        if (StatusCode.IsSuccess(status))
            live.Publish();
        return status;
    }

    sealed class Roster
    {
        /// <summary>Null until the login has gathered them.</summary>
        public List<LiveEvent>? Running { get; set; }

        public bool IsGreeted { get; set; }
    }
}
