/*
 * Answers requests to look at clans, and changes none of them. Each handler takes the clan from
 * the player or finds it by ID among the server's clans, fills a reply, or gives a status where
 * there is no such clan or membership. Search and Applied both turn clans into list entries
 * through ToStub, which also says how the viewer's own application stands. Search and History give
 * pages, and tell the client where the next one begins.
 */
using static Orvane.Constants.ClanHistoryType;

namespace Orvane.Practice;

/// <summary>Reads clans: one's own and others, their members, the history, and the finder's and rankings' lists.</summary>
static class ClanLookupHandlers
{
    /// <summary>
    /// Page sizes from requests are clamped to 1 through this, so a count of 0 gives one entry and
    /// 500 gives 50. The medal ranking uses the same limit.
    /// </summary>
    public const int LongestPage = 50;

    [Handles]
    static GetClanResult Own(Player player, GetClan _)
    {
        if (player.Clan is not { } clan)
            return new() { status = StatusCode.NOT_JOINED_CLAN };
        var reply = new GetClanResult { clan = clan.Describe(player.Character) };
        // Roles compare by number, so this lets sub-masters and all above them see who has
        // applied; others get the list empty.
        if (player.Character.ClanRank >= ClanRole.SUB_MASTER)
            reply.joinRequests.AddRange(clan.Applicants.Select(applicant => applicant.ToListRecord()));
        return reply;
    }

    [Handles]
    static GetClanInfo.Result Other(Player player, GetClanInfo request) =>
        player.Server.Clans.Find(request.id) is { } clan
            ? new() { clan = clan.Describe() }
            : new() { status = ClanStatus.NoSuchClan };

    [Handles]
    static GetClanTotalMembers.Result Members(Player player, GetClanTotalMembers request)
    {
        if (player.Server.Clans.Find(request.clan_id) is not { } clan)
            return new() { status = ClanStatus.NoSuchClan };
        var reply = new GetClanTotalMembers.Result();
        reply.members.AddRange(clan.Members.Select(Clan.DescribeMember));
        return reply;
    }

    [Handles]
    static GetClanMembers.Result Invitable(Player player, GetClanMembers request)
    {
        if (player.Clan is not { } clan)
            return new() { status = StatusCode.NOT_JOINED_CLAN };
        var reply = new GetClanMembers.Result();
        // The asker is left out in any case. The two flags narrow the list further, and a member
        // without a Player counts as offline.
        reply.members.AddRange(clan.Members
            .Where(member => member != player.Character)
            .Where(member => !request.exclude_offline_member || member.Player != null)
            .Where(member => !request.exclude_party_member || member.Party == null)
            .Select(Clan.DescribeMember));
        return reply;
    }

    [Handles]
    static SearchClans.Result Search(Player player, SearchClans request)
    {
        var clans = player.Server.Clans;
        bool isWeekly = request.orderType == GameDataClan.WEEKLY_RANK_ORDERING;
        // Ranks are given here, over all clans and before any sorting or filtering. A clan that is
        // seventh keeps rank 7 even when it is the only one that the keyword finds.
        var ranked = (isWeekly ? clans.ByWeek : clans.ByExperience)
            .Select((clan, index) => ToStub(clan, player.Character, index + 1, isWeekly)).ToList();
        // False sorts before true, so clans that are closed or full come last, and within each
        // half those with somebody online come first. The sort is stable, so equals stay in the
        // order of rank. Ordering by creation takes the higher ID as the newer clan.
        IEnumerable<TClanStub> ordered = request.orderType switch
        {
            GameDataClan.CREATE_AT_ORDERING => ranked.OrderByDescending(clan => clan.id),
            GameDataClan.RECOMMEND_ORDERING => ranked
                .OrderBy(clan => clan.joinType == ClanJoinType.IMPOSSIBLE || clan.players >= clan.maxPlayers)
                .ThenByDescending(clan => clans.Find(clan.id)!.Players.Any()),
            _ => ranked,
        };
        string keyword = request.keyword.Trim();
        // An empty keyword is contained in every name, so it filters nothing.
        var found = ordered.Where(clan => clan.name.Contains(keyword, StringComparison.OrdinalIgnoreCase)
            && (!request.onlyAutoAllow || clan.joinType == ClanJoinType.IMMEDIATE)).ToList();

        // FindIndex gives -1 for a name that is not there, which makes 0 here and falls back to
        // the index asked for. If the last name is found at index 9, the page starts at 10, even
        // when clans have moved since the page before.
        int afterName = found.FindIndex(clan => clan.name == request.lastName) + 1;
        int start = afterName > 0 ? afterName : (int)Math.Clamp(request.startIndex, 0, found.Count);
        var reply = new SearchClans.Result();
        reply.clans.AddRange(found.Skip(start).Take(Math.Clamp(request.count, 1, LongestPage)));
        // Taken from the ranked list and not from the found ones, so the filters can't hide the
        // player's own clan. Without a clan no ID matches, and the result is null.
        reply.myClan = request.includeMyClan ? ranked.Find(clan => clan.id == player.Clan?.ID) : null;
        // With 120 found and a page of 50 from index 50, the next index is 100. The page from
        // there holds the last 20, and 120 is not below 120, so no next index is set.
        if (start + reply.clans.Count < found.Count)
        {
            reply.nextIndex = start + reply.clans.Count;
            // The page has at least one clan here, since the start lies before the end of the list
            // and the count is at least 1. Without a keyword the client goes on by index alone.
            reply.lastName = keyword == "" ? "" : reply.clans[^1].name;
        }
        return reply;
    }

    [Handles]
    static GetAppliedClanList.Result Applied(Player player, GetAppliedClanList _)
    {
        var clans = player.Server.Clans;
        var reply = new GetAppliedClanList.Result();
        // Refused applications are listed too, and ToStub marks them as disallowed.
        foreach (var clan in clans.All.Where(clan => clan.ApplicationOf(player.Character) != null))
        {
            // The list offers to withdraw only from clans that take applications, which this one did at the time.
            var stub = ToStub(clan, player.Character, clans.RankOf(clan), isWeekly: false);
            stub.joinType = ClanJoinType.REQUEST;
            reply.clans.Add(stub);
        }
        return reply;
    }

    [Handles]
    static GetClanHistories.Result History(Player player, GetClanHistories request)
    {
        // Only one's own history can be read, so the ID must be that of the player's clan.
        if (player.Clan is not { } clan || clan.ID != request.clanID)
            return new() { status = StatusCode.NOT_JOINED_CLAN };
        int count = Math.Clamp(request.count, 1, LongestPage);
        // One entry more than the page is fetched, after the filter by tab. It is not sent, but
        // its number becomes the next start. Ten asked for from number 300 downwards give 300 to
        // 291 and the next start 290. As numbers begin at 1, 0 can mean that nothing follows.
        var entries = clan.History.From(request.startIndex, request.sortASC)
            .Where(one => request.type == 0 || request.type == TabOf(one.Entry.type)).Take(count + 1).ToList();
        var reply = new GetClanHistories.Result { nextIndex = entries.Count > count ? entries[count].Number : 0 };
        reply.histories.AddRange(entries.Take(count).Select(one => one.Entry));
        return reply;
    }

    /// <summary>After the tab with everything come those of the clan, of its members and of attendance.</summary>
    static int TabOf(int type) => type switch
    {
        MEMBER_JOINED or MEMBER_LEAVED or MEMBER_ROLE_CHANGED => 2,
        MEMBER_CHECK_ATTENDANCE => 3,
        _ => 1,
    };

    /// <summary>
    /// The caller passes the rank because it depends on which ranking is shown; the weekly flag
    /// only picks which experience goes with it. Without an application both of its flags are false
    /// and the time is made from 0.
    /// </summary>
    static TClanStub ToStub(Clan clan, Character viewer, int rank, bool isWeekly)
    {
        var record = clan.Record;
        var application = clan.ApplicationOf(viewer);
        return new()
        {
            id = clan.ID,
            rank = rank,
            name = clan.Name,
            nameColor = record.name_color,
            level = clan.Level,
            players = clan.MemberIDs.Count,
            maxPlayers = clan.MemberIDs.Count + clan.FreePlaces,
            desc = record.desc,
            joinType = record.join_type,
            master_player_name = clan.Master?.Name ?? "",
            exp = isWeekly ? record.week_exp : record.exp,
            emblem_id = record.emblem_id,
            emblem_color = record.emblem_color,
            flag_id = record.flag_id,
            flag_color = record.flag_color,
            alreadyApplied = application is { IsOpen: true },
            disallowed = application is { IsOpen: false },
            untilAt = Calendar.ToMilliseconds(application?.RefusedUntil ?? 0),
        };
    }
}
