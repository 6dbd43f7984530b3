namespace Orvane.Practice;

/// <summary>Reads castles and their schedule, and sends their changes to those who follow them.</summary>
static class CastleLookups
{
    [Handles]
    static RequestCastle.Result One(Player player, RequestCastle request) =>
        player.Server.Castles.Find(request.castle_id) is { } castle
            ? new() { castle = castle.Describe(player.Clan) }
            : new() { status = StatusCode.NOT_FOUND_GAME_DATA };

    [Handles]
    static RequestAllCastles.Result All(Player player, RequestAllCastles _)
    {
        var reply = new RequestAllCastles.Result();
        reply.castles.AddRange(player.Server.Castles.All.Select(castle => castle.Describe(player.Clan)));
        return reply;
    }

    /// <summary>A clan that only bids has none yet: the client takes it for one that may not bid.</summary>
    [Handles]
    static RequestCastleOfClan.Result Own(Player player, RequestCastleOfClan _) =>
        new() { castle = player.Server.Castles.Of(player.Clan)?.Describe(player.Clan) };

    [Handles]
    static SendCastleBattleSchedule Schedule(Player player, RequestCastleBattleSchedule _) => player.Server.Castles.Describe();

    [Handles]
    static RequestCastleBattleState.Result State(Player player, RequestCastleBattleState _) =>
        new() { state = (int)player.Server.Castles.State, until_at = player.Server.Castles.UntilAt };

    /// <summary>It begins with how the castles are now, which may have changed since the client last heard of them.</summary>
    [Handles]
    static void Follow(Player player, ReserveUpdateCastle request)
    {
        var watch = player.Transient<CastleWatch>();
        var unknown = player.Server.Castles.All.FindAll(castle => !watch.Covers(castle));
        watch.Begin(player.Server, request.castle_id);
        unknown.FindAll(watch.Covers).ForEach(castle => castle.ShowTo(player));
    }

    [Handles]
    static void Unfollow(Player player, CancelReserveUpdateCastle _) => player.Transient<CastleWatch>().End();
}

/// <summary>Which castle a player's screens want to hear of. It lapses unless the client asks again every minute.</summary>
sealed class CastleWatch
{
    const double KeptFor = 75;

    PracticeServer? server;
    int castleID;
    double until;

    /// <param name="id">0 for all.</param>
    public void Begin(PracticeServer server, int id)
    {
        this.server = server;
        castleID = id;
        until = server.RealNow + KeptFor;
    }

    public void End() => server = null;

    public bool Covers(Castle castle) => server?.RealNow < until && (castleID == 0 || castleID == castle.ID);
}
