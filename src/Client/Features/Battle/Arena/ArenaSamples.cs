/*
 * Fills the arena's widgets with made-up seasons, players and scores, so that they can be shown
 * without a real match. Samples hand their data over in Fill, and the abstract ones take the
 * numbers that vary as constructor parameters, so a variant is a single line. ArenaSampleShare
 * answers the request for the player's arena record; its Season and Row are used again by samples
 * further down, which ties their seasons and ratings to that record.
 */
using static Orvane.Constants;

namespace Orvane;

/// <summary>Two seasons in both sizes of match, the last of them not yet paid for.</summary>
sealed class ArenaSampleShare : SamplePlayerShare
{
    /// <summary>
    /// The earlier season is derived as Season - 1, and the new-season sample looks both up in the
    /// resources, so a change here needs both to exist there.
    /// </summary>
    public const int Season = 3;

    /// <summary>
    /// The rank improves as the tier rises, and count includes the one draw: tier 3 with 14 wins
    /// and 6 losses gives rank 11 and count 21.
    /// </summary>
    public static TPlayerRating Row(int season, ArenaSubType size, int tier, int rating, int wins, int loses) => new()
    {
        season_ID = season, type = (int)size, tier = tier, rating = rating, rank = 14 - tier,
        wins = wins, loses = loses, draws = 1, count = wins + loses + 1,
    };

    public override void AddToModel(MyPlayer player)
    {
        // The totals are the sums of the two seasons and should stay so when a row changes. For
        // single matches, wins are 14 + 41 = 55, losses 6 + 22 = 28 and draws 1 + 1 = 2, which
        // makes 85; for teams, 14, 12 and 2 make 28.
        var record = new TPlayerArenaInfoTotal
        {
            current_season_id = Season,
            ratings =
            {
                Row(Season, ArenaSubType.ONE_VS_ONE, 3, 1342, 14, 6), Row(Season, ArenaSubType.THREE_VS_THREE, 1, 1088, 5, 4),
                Row(Season - 1, ArenaSubType.ONE_VS_ONE, 5, 1633, 41, 22),
                Row(Season - 1, ArenaSubType.THREE_VS_THREE, 2, 1190, 9, 8),
            },
            total_records =
            {
                new() { type = 0, count = 85, wins = 55, loses = 28, draws = 2 },
                new() { type = 1, count = 28, wins = 14, loses = 12, draws = 2 },
            },
        };
        // The answer must be in place before the request at the end of this method asks for it.
        FakeServer.Get().Answer((RequestTPlayerArenaInfoTotal _) => new RequestTPlayerArenaInfoTotal.Result
        {
            arena_info_total = record,
        });
        player.RequestTPlayerArenaInfoTotal(null, withLoading: false);
    }
}

abstract class ArenaSample<T> : Sample<T> where T : Component
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        Stage.Current.Step(2);
    }
}

sealed class Popup_InfiniteArenaSample : ArenaSample<Popup_InfiniteArena>
{
    public override float Seconds => 4;

    protected override void Fill(Popup_InfiniteArena screen) => screen.Initialize((int)ARDENVALE_ARENA_NPC_ID, 850, 550);
}

sealed class Popup_InfiniteArenaNameSample : ArenaSample<Popup_InfiniteArena>
{
    public override float Seconds => 4;

    protected override void Fill(Popup_InfiniteArena screen)
    {
        screen.Initialize((int)BRACKMOOR_ARENA_NPC_ID, 0, 0);
        // Both presses fall within the sample's 4 seconds: the second button after 0.5, the first
        // after 1. The buttons are looked up at each press, after OnTouch, and not when the delays
        // are set.
        screen.After(0.5f, () => Choose(1));
        screen.After(1, () => Choose(0));

        void Choose(int index)
        {
            screen.OnTouch();
            screen.GetButtons()[index].Press();
        }
    }
}

sealed class Popup_InfiniteArenaTierInfoSample : ArenaSample<Popup_InfiniteArenaTierInfo>
{
    protected override void Fill(Popup_InfiniteArenaTierInfo screen) => screen.Initialize(ArenaSampleShare.Season, 3, 1);
}

sealed class Popup_InfiniteArenaMyTierSample : ArenaSample<Popup_InfiniteArenaMyTier>
{
    protected override void Fill(Popup_InfiniteArenaMyTier screen) => screen.Initialize(ArenaSampleShare.Season, 3, 1);
}

/// <summary>
/// The season itself must exist, but the one before it may be null. Season 1 tries that case, as it
/// looks up season 0.
/// </summary>
abstract class NewSeasonSample(int season) : SceneSample<Popup_InfiniteArenaNewSeason>
{
    public override float Seconds => 4;

    protected override void Fill(Popup_InfiniteArenaNewSeason screen) =>
        screen.Initialize(ResourceManager.Get().GetArenaSeason(season)!, ResourceManager.Get().GetArenaSeason(season - 1));
}

sealed class Popup_InfiniteArenaNewSeasonSample() : NewSeasonSample(ArenaSampleShare.Season);

sealed class Popup_InfiniteArenaNewSeasonFirstSample() : NewSeasonSample(1);

sealed class Popup_InfiniteArenaSeasonRewardInfoSample : ArenaSample<Popup_InfiniteArenaSeasonRewardInfo>
{
    protected override void Fill(Popup_InfiniteArenaSeasonRewardInfo screen) => screen.Initialize(ArenaSampleShare.Season);
}

sealed class Popup_InfiniteArenaSeasonRewardInfo_CellSample : ArenaSample<Popup_InfiniteArenaSeasonRewardInfo_Cell>
{
    /// <summary>
    /// The items come from a pack in the game data, so the cell's content follows that pack.
    /// </summary>
    protected override void Fill(Popup_InfiniteArenaSeasonRewardInfo_Cell cell) =>
        cell.Initialize(7, "LadderRank_7".L(), GameData.Get().GetPackItems(917007));
}

sealed class Popup_InfiniteArenaPrevSeasonTopRankerSample : ArenaSample<Popup_InfiniteArenaPrevSeasonTopRanker>
{
    protected override void Fill(Popup_InfiniteArenaPrevSeasonTopRanker screen) => screen.Initialize(
        "Arena_Statue_Popup_Title_1vs1".L(), "Arena_Get_Buff_Alert".L(ResourceBuff.Get(917001)!.name), ["Yara", "Tobin", "Isolde"]);
}

/// <summary>
/// Builds a finished match from the winning team, the season, the change in rating and the size of
/// the teams.
/// </summary>
abstract class ArenaResultSample(int winner, int season, int change, ArenaSubType size) : SceneSample<Popup_InfiniteArenaResult>
{
    public override float Seconds => 1.5f;

    protected override void Fill(Popup_InfiniteArenaResult screen)
    {
        var room = new TRoom { winTeam = winner };
        // The player's own unit is put on the red side, so a win for RED is the player's win, BLUE
        // a defeat, and -1 matches no team for the draw.
        MyPlayerUnit.Get()!.gs_tunit!.teamTag = TeamTag.RED;
        // Single matches get 2 players and team matches 6, which uses up all six names; a larger
        // size would need more. The first half is red, the second blue: with 3 each, places 0 to 2
        // and 3 to 5.
        int each = size == ArenaSubType.ONE_VS_ONE ? 1 : 3;
        string[] names = ["Tobin", "Yara", "Corwin", "Isolde", "Petra", "Hamish"];
        for (int i = 0; i < each * 2; i++)
        {
            // Job numbers run from 1 to 4 and then start again, so six players get 1, 2, 3, 4, 1,
            // 2.
            var outfit = Outfit.OfJobs[i % 4 + 1];
            room.players.Add(new()
            {
                id = i + 1,
                @public = new() { name = names[i], avatarUnitID = outfit.Body, level = 30 + i },
                clothes = outfit.Clothes(),
                game = new() { team_tag = i < each ? TeamTag.RED : TeamTag.BLUE },
            });
        }
        // Only a gain leads to tier 4, where a change of 28 gives a rating of 1478. A loss and a
        // draw both show tier 0 and 996, and gold is added only when red wins.
        screen.Initialize(new()
        {
            room = room, season_ID = season, arena_type = (int)ArenaType.RANK, arena_sub_type = (int)size,
            added_rating = change, added_gold = winner == TeamTag.RED ? 85 : 0,
            rating = ArenaSampleShare.Row(season, size, change > 0 ? 4 : 0, change > 0 ? 1450 + change : 996, 15, 6),
            totalRecord = new() { type = (int)size, count = 86 },
        });
        // Comes after Initialize and passes over the cells that are inactive by then, so only
        // visible players speak.
        foreach (var cell in screen.Object.GetAllInChildren<ArenaResultCell>().Where(static cell => cell.IsActive))
            cell.SetSayText("ArenaLoseSay_3_2".L());
    }
}

sealed class Popup_InfiniteArenaResultSample() :
    ArenaResultSample(TeamTag.RED, ArenaSampleShare.Season, 28, ArenaSubType.ONE_VS_ONE);

sealed class Popup_InfiniteArenaResultTeamsSample() :
    ArenaResultSample(TeamTag.BLUE, ArenaSampleShare.Season, -21, ArenaSubType.THREE_VS_THREE);

sealed class Popup_InfiniteArenaResultDrawSample() : ArenaResultSample(-1, 9, 0, ArenaSubType.ONE_VS_ONE);

sealed class ArenaResultCellSample : SceneSample<ArenaResultCell>
{
    public override float Seconds => 1.5f;

    protected override void Fill(ArenaResultCell cell)
    {
        cell.InitWithTplayer(MyPlayer.Get()!.gs_tplayer!, isWin: true);
        cell.SetSayText("ArenaWinSay_1_1".L());
    }
}

sealed class Popup_InfiniteArenaKillsSample : SceneSample<Popup_InfiniteArenaKills>
{
    protected override void Fill(Popup_InfiniteArenaKills screen) => screen.Initialize("Isolde");
}

sealed class Popup_InfiniteArenaStartedSample : SceneSample<Popup_InfiniteArenaStarted>;

sealed class Panel_ArenaSample : SceneSample<Panel_Arena>
{
    protected override void Fill(Panel_Arena panel)
    {
        panel.ShowKillEffect("Isolde", "Arena_Felled_F".L("Corwin"));
        panel.ShowRespawnTimer(9);
    }
}

sealed class Panel_ArenaRespawnTimerSample : SceneSample<Panel_ArenaRespawnTimer>
{
    /// <summary>
    /// The arena panel has to be present already, since the timer is handed a reference to it.
    /// </summary>
    protected override void Fill(Panel_ArenaRespawnTimer timer) => timer.Initialize(Panel_Arena.Get()!, 9);
}

sealed class Panel_RequestInfiniteArenaSample : Sample<Panel_RequestInfiniteArena>
{
    protected override void Fill(Panel_RequestInfiniteArena panel) =>
        panel.Initialize(1, 2, "Isolde", ArenaType.FIELD_ARENA, ArenaSubType.ONE_VS_ONE, 24);
}

sealed class Panel_InviteInfiniteArenaSample : Sample<Panel_InviteInfiniteArena>
{
    protected override void Fill(Panel_InviteInfiniteArena panel) =>
        panel.Initialize(new() { request_player_name = "Corwin", arena_sub_type = (int)ArenaSubType.THREE_VS_THREE });
}

sealed class Panel_WaitInfiniteArenaRankSample : Sample<Panel_WaitInfiniteArenaRank>, IHudSample
{
    /// <summary>
    /// The time lies 8 seconds back, so the panel opens with a wait already under way.
    /// </summary>
    protected override void Fill(Panel_WaitInfiniteArenaRank panel) =>
        panel.Initialize(ArenaSubType.ONE_VS_ONE, GameTime.Get().NowSeconds - 8);
}

sealed class Panel_FieldArenaWarningSample : Sample<Panel_FieldArenaWarning>
{
    protected override void Fill(Panel_FieldArenaWarning panel) => panel.Initialize(4);
}

/// <summary>
/// Puts one player on each team into a running match with the given mode and scores.
/// </summary>
abstract class ArenaBoardSample(int mode, int red, int blue) : SceneSample<Panel_InfiniteArenaBoard>
{
    protected override void Fill(Panel_InfiniteArenaBoard board)
    {
        // The target score follows from the mode: 3 for an odd one, 10 for an even one. Scores
        // passed to the constructor should fit the target of their mode.
        var room = new TRoom
        {
            mode = mode, state = RoomState.PLAYING, stateTimer = 96, mapID = 1001,
            arenaInfo = new() { scoreA = red, scoreB = blue, scoreTarget = mode % 2 == 1 ? 3 : 10 },
        };
        room.players.Add(new()
        {
            id = 1, @public = new() { name = "Tobin", level = 32, job = 1, jobLevel = 1 }, game = new() { team_tag = TeamTag.RED },
        });
        room.players.Add(new()
        {
            id = 2, @public = new() { name = "Isolde", level = 42, job = 3, jobLevel = 1 }, game = new() { team_tag = TeamTag.BLUE },
        });
        // The room must be set before the board is switched on again below.
        Shell.Room = new Room(new JoinRoom { room = room });
        // Switching off and on runs the board's activation once more, this time with the room in
        // place.
        board.SetActive(false);
        board.SetActive(true);
    }
}

sealed class Panel_InfiniteArenaBoardSample() : ArenaBoardSample(Room.Mode.ARENA_RANK_1VS1, 2, 1);

sealed class Panel_InfiniteArenaBoardTeamsSample() : ArenaBoardSample(Room.Mode.ARENA_RANK_3VS3, 7, 4);
