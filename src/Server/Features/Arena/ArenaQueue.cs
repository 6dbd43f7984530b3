using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>
/// Those who wait for a ranked match. People are put together at once, the nearest in rating first; after a while bots take the
/// free places. In the large arena one waits alone or with a party of three.
/// </summary>
sealed class ArenaQueue
{
    readonly List<Entry> entries = [];

    /// <summary>From the result of the last match it leads back to where the team came from first.</summary>
    /// <returns>The status.</returns>
    public static int Join(Player player, ArenaSubType size, bool isRetry)
    {
        var server = player.Server;
        var lastArena = isRetry && player.Field.Mode is ArenaMatch { IsOver: true } ? player.Field : null;
        int status = ArenaTeam.Check(player, size, ContentIDs.RankedArena, lastArena);
        if (ArenaTeam.CanWait(status))
            status = CheckSeason(server, ArenaTeam.Of(player, size), size) is var refusal and not SUCCESS ? refusal : status;
        if (!ArenaTeam.CanWait(status))
            return status;

        foreach (var member in ArenaTeam.Of(player, size).Where(member => member.Field == lastArena))
            server.World.SendBack(member);
        server.Transient<ArenaQueue>().entries.Add(new(player, size, server.Now));
        PartyMatching.Mark(player, new()
        {
            state = PartyState.MATCHING, mode = ArenaMatch.ModeOf(ArenaType.RANK, size), startedAt = (long)server.Now,
        });
        foreach (var member in ArenaTeam.Of(player, size).Where(member => member != player))
            member.ShowLabel("Arena_TeamWaits_F", player.Character.Name);
        return status;
    }

    /// <summary>Takes the player's team out. The others in it are told why.</summary>
    /// <returns>Whether it was in.</returns>
    public static bool Leave(Player player, int status = SUCCESS)
    {
        var entries = player.Server.Transient<ArenaQueue>().entries;
        if (entries.Find(waiting => waiting.Team.Contains(player)) is not { } entry)
            return false;

        entries.Remove(entry);
        PartyMatching.Mark(entry.Leader, new());
        Close(entry.Team.Where(member => member != player), status);
        return true;
    }

    [OnLogout(Order = -1)]
    static void LeaveWithLogout(Player player) => Leave(player, CANNOT_START_MATCHING_BY_NOT_ONLINE);

    /// <summary>The team is not the one that began to wait. Its leader's client still shows that it does, whoever has left.</summary>
    [OnPartyLeft]
    static void LeaveWithParty(Party party, Character member)
    {
        if (member.Player is { } leaver && Leave(leaver, CANNOT_START_BY_NOT_ENOUGH_PARTY_MEMBER_COUNT))
            Close([leaver], SUCCESS);
    }

    [Every(1)]
    static void Match(PracticeServer server)
    {
        var entries = server.Transient<ArenaQueue>().entries;
        foreach (var first in entries.ToList())
        {
            if (entries.Contains(first) && ArenaTeam.CheckReady(first.Leader, first.Size) == SUCCESS)
                FindOpponents(server, entries, first);
        }
    }

    static void FindOpponents(PracticeServer server, List<Entry> entries, Entry first)
    {
        int places = ArenaTeam.SizeOf(first.Size);
        List<Player> own = [.. first.Team], others = [];
        List<Entry> taken = [first];
        var candidates = entries
            .Where(entry => entry != first && entry.Size == first.Size
                && ArenaTeam.CheckReady(entry.Leader, entry.Size) == SUCCESS)
            .OrderBy(entry => Math.Abs(entry.Rating - first.Rating));
        foreach (var entry in candidates)
        {
            var side = others.Count + entry.Team.Count <= places ? others : own;
            if (side.Count + entry.Team.Count > places)
                continue;
            side.AddRange(entry.Team);
            taken.Add(entry);
        }

        int missing = 2 * places - own.Count - others.Count;
        bool mayFill = server.Now >= first.Since + GameData.ARENA!.RANK_MATCHING_TIMEOUT && server.FreeBots.Count() >= missing;
        if (missing > 0 && !mayFill)
            return;

        foreach (var entry in taken)
        {
            entries.Remove(entry);
            PartyMatching.Mark(entry.Leader, new());
            Close(entry.Team, SUCCESS);
        }
        ArenaMatch.Begin(ArenaType.RANK, first.Size, own, others);
    }

    static void Close(IEnumerable<Player> team, int status)
    {
        foreach (var member in team)
            member.Send(new CloseInviteArena { status = status, arena_type = (int)ArenaType.RANK });
    }

    static int CheckSeason(PracticeServer server, List<Player> team, ArenaSubType size)
    {
        if (server.Calendar.Season is not { } season || !season.IsOpenAt(server.Calendar.Now))
            return ARENA_NOT_OPEN;
        return team.Any(member => member.State<ArenaStanding>().Find(season.Key, size)?.daily_escapes
            >= GameData.ARENA!.RANK_MATCHING_LIMIT_ESCAPE_COUNT) ? ARENA_ESCAPE_COUNT : SUCCESS;
    }

    sealed record Entry(Player Leader, ArenaSubType Size, double Since)
    {
        public List<Player> Team { get; } = ArenaTeam.Of(Leader, Size);

        public double Rating => Leader.State<ArenaStanding>().Find(Leader.Server.ArenaSeason, Size)?.rating
            ?? ArenaStanding.FirstRating;
    }
}
