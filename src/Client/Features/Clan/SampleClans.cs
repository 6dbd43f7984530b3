/*
 * Builds made-up clans, members, missions and ranking replies with which screens can be filled
 * without a real server. LogIn is the one with effects beyond its result: it logs a player in,
 * ties them to the clan from Own and registers a reply with the fake server. The other methods
 * just build and return new objects, deriving many of their values from an index so that the rows
 * differ.
 */
namespace Orvane;

/// <summary>Clans for the samples of screens.</summary>
public static class SampleClans
{
    static readonly string[] Names = ["Lamplit", "Ironoak", "Wayfarer", "별빛마을", "Moonwell", "Redwyrm", "Saplings"];
    static readonly string[] Mottoes = ["We keep the lamps burning.", "From level 20. Slow and sure.", "Any road, any company."];

    /// <summary>Logs the sample player in as the master of <see cref="Own"/>, and answers <see cref="GetClan"/>.</summary>
    public static TClan LogIn(Action<TClan>? edit = null)
    {
        var clan = Own();
        // The edit runs before anything is copied, so a changed id or name also reaches the
        // player's public data below.
        edit?.Invoke(clan);
        var player = SamplePlayer.LogIn(login =>
        {
            login.player!.clan = new() { role = ClanRole.MASTER, score = 420, week_score = 35 };
            login.player.@public!.clanID = clan.id;
            login.player.@public.clanName = clan.name;
        });
        // The same clan object goes to the player, the reply and the caller, so a later change to
        // it is seen through all three.
        player.gs_tClan = clan;
        var reply = new GetClanResult { clan = clan };
        reply.joinRequests.AddRange(SamplePeople.Some(3, first: 7));
        // The reply is built once and captured, so repeated requests get the same object and not a
        // fresh clan.
        FakeServer.Get().Answer((GetClan _) => reply);
        return clan;
    }

    public static TClan Own() => new()
    {
        id = 7,
        name = Names[0],
        desc = Mottoes[0],
        notice = "Raid at eight. Bring potions!",
        rank = 2,
        level = 3,
        exp = 540,
        max_exp = 700,
        game_money = 12_450,
        player_count = 8,
        max_players = 20,
        today_attendance = 5,
        week_score = 310,
        join_type = ClanJoinType.REQUEST,
        master_id = SamplePlayer.ID,
        master_name = SamplePlayer.Name,
        emblem_id = 1,
        emblem_color = 0xFFF3C34F,
        flag_id = 3,
        flag_color = 0xFF4A6BA6,
        @private = new(),
    };

    /// <summary>
    /// The count must be at least 1, because the first member is turned into the sample player
    /// after the loop.
    /// </summary>
    public static GetClanTotalMembers.Result Members(int count = 8)
    {
        var reply = new GetClanTotalMembers.Result();
        foreach (var (index, member) in SamplePeople.Some(count).Index())
        {
            // Each member was last seen five hours before the one above, so index 3 gives 15 hours
            // ago. The first three get -1 in place of a time.
            long seen = GameTime.Get().NowMilliseconds - index * 5 * TimeSpan.MillisecondsPerHour;
            // The total score falls by 370 a row, from 4200 to 1610 at index 7, and would drop
            // below zero from index 12. The weekly score wraps at 120 so that its order differs:
            // 0, 37, 74, 111, then 28.
            member.clan = new()
            {
                role = ClanRole.All.GetClamp(index, ClanRole.NORMAL),
                last_connected_at = index < 3 ? -1 : seen,
                score = 4200 - index * 370,
                week_score = index * 37 % 120,
            };
            reply.members.Add(member);
        }
        reply.members[0].id = SamplePlayer.ID;
        reply.members[0].@public!.name = SamplePlayer.Name;
        return reply;
    }

    /// <summary>
    /// Index 3 gives id 10, rank 4, level 2, 725 experience, 6 of 15 players and the one clan
    /// already applied to. Index 0 has the same id and name as Own, but not the same rank or level.
    /// </summary>
    public static TClanStub Stub(int index) => new()
    {
        id = 7 + index,
        rank = index + 1,
        name = Names[index % Names.Length],
        desc = Mottoes[index % Mottoes.Length],
        master_player_name = SamplePeople.One(index).@public!.name,
        level = 5 - index % 5,
        exp = 2900 / (index + 1),
        players = 24 / (index + 1),
        maxPlayers = 30 - index % 5 * 5,
        joinType = (index + 1) % 3,
        alreadyApplied = index == 3,
        emblem_id = 1 + index % 6,
        emblem_color = ResourceManager.Get().GetClanEmblemColorByID(1 + index % 2)?.Argb ?? 0,
        flag_id = 1 + index % 3,
        flag_color = ResourceManager.Get().GetClanFlagColorByID(1 + index % 6)?.Argb ?? 0,
    };

    /// <summary>The weekly ones, in each state.</summary>
    public static List<TAchievement> Missions() =>
    [
        new() { id = 909011, param1 = 4, state = AchievementState.COMPLETED },
        new() { id = 909012, param1 = 185 },
        new() { id = 909013, param1 = 1, state = AchievementState.GOT_REWARD },
    ];

    /// <summary>
    /// Ranks run from 1 to 5 and the medals are divided by the rank in whole numbers: 40, 20, 13,
    /// 10, 8. The player's own entry sets neither a rank nor a count.
    /// </summary>
    public static GetGoldenMedalRank.Result Medals()
    {
        var reply = new GetGoldenMedalRank.Result
        {
            myInfo = new() { id = SamplePlayer.ID, name = SamplePlayer.Name, level = 32, job = Job.WARRIOR, clanName = Names[0] },
        };
        reply.players.AddRange(SamplePeople.Some(5).Select((player, index) => new TPlayerStub
        {
            id = player.id,
            name = player.@public!.name,
            level = player.@public.level,
            job = player.@public.job,
            clanName = Names[index],
            goldenMedalRank = index + 1,
            goldenMedalCount = 40 / (index + 1),
        }));
        return reply;
    }

    /// <summary>
    /// Makes one stub for each name, so no name repeats, and the player's own clan is also the
    /// first row. The nextIndex is not set here; Scene_Clan_Tab_Rankings takes 0 as the end of the
    /// list.
    /// </summary>
    public static SearchClans.Result Found()
    {
        var reply = new SearchClans.Result { myClan = Stub(0) };
        reply.clans.AddRange(Enumerable.Range(0, Names.Length).Select(Stub));
        return reply;
    }
}
