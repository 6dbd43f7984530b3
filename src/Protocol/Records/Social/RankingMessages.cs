namespace Orvane.Wire;

/// <summary>A page of a ranking, with the place of whoever asks.</summary>
public interface IRankingPage<TRow>
{
    /// <summary>Where the next page starts; after the last one, where this one did.</summary>
    int next_index { get; set; }

    TRow? my_rank { get; set; }

    List<TRow> ranks { get; }
}

/// <summary>A row of a ranking of players.</summary>
public interface IPlayerPlace
{
    TPlayerRanking? rank { get; set; }
}

/// <summary>Who holds a place in a ranking.</summary>
[ProtoContract]
public sealed class TPlayerRanking : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public int job { get; set; }
    [ProtoMember(3, IsRequired = true)] public int job_level { get; set; }
    [ProtoMember(4, IsRequired = true)] public int level { get; set; }
    [ProtoMember(5, IsRequired = true)] public long player_id { get; set; }
    [ProtoMember(6)] public string? player_name { get; set; }
    [ProtoMember(7)] public string? clan_name { get; set; }
}

/// <summary>A place by experience.</summary>
[ProtoContract]
public sealed class TPlayerExpRanking : Extensible, IPlayerPlace
{
    [ProtoMember(1)] public TPlayerRanking? rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public int exp { get; set; }
}

/// <summary>A place by attack power.</summary>
[ProtoContract]
public sealed class TPlayerAttackRanking : Extensible, IPlayerPlace
{
    [ProtoMember(1)] public TPlayerRanking? rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public int total_attack_power { get; set; }
}

/// <summary>A place by hit and mana points.</summary>
[ProtoContract]
public sealed class TPlayerHpMpRanking : Extensible, IPlayerPlace
{
    [ProtoMember(1)] public TPlayerRanking? rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public long hp { get; set; }
    [ProtoMember(3, IsRequired = true)] public long mp { get; set; }
}

/// <summary>A place by arena points.</summary>
[ProtoContract]
public sealed class TPlayerArenaRanking : Extensible, IPlayerPlace
{
    [ProtoMember(1)] public TPlayerRanking? rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public int arena_point { get; set; }
}

/// <summary>A clan's place.</summary>
[ProtoContract]
public sealed class TClanRanking : Extensible
{
    [ProtoMember(1, IsRequired = true)] public int rank { get; set; }
    [ProtoMember(2, IsRequired = true)] public int emblem_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public uint emblem_color { get; set; } // 0xAARRGGBB
    [ProtoMember(4, IsRequired = true)] public int flag_id { get; set; }
    [ProtoMember(5, IsRequired = true)] public uint flag_color { get; set; } // 0xAARRGGBB
    [ProtoMember(6, IsRequired = true)] public int level { get; set; }
    [ProtoMember(7)] public string? name { get; set; }
    [ProtoMember(8, IsRequired = true)] public int exp { get; set; }
    [ProtoMember(9, IsRequired = true)] public int member_count { get; set; }
    [ProtoMember(10, IsRequired = true)] public int max_member_count { get; set; }
}

/// <summary>One group of players in the live ranking.</summary>
[ProtoContract]
public sealed class TLIveRanking : Extensible
{
    [ProtoMember(1)] public List<TPlayer> players { get; } = [];
}

/// <summary>Asks for a page of the ranking by experience.</summary>
[ProtoContract]
public sealed class GetExpRanking : Extensible, IRequest<GetExpRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int rank_filter { get; set; } // 1 current, 0 previous
    [ProtoMember(3, IsRequired = true)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TPlayerExpRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TPlayerExpRanking? my_exp_rank { get; set; }
        [ProtoMember(3)] public List<TPlayerExpRanking> ranks { get; } = [];

        TPlayerExpRanking? IRankingPage<TPlayerExpRanking>.my_rank { get => my_exp_rank; set => my_exp_rank = value; }
    }
}

/// <summary>Asks for a page of the ranking by hit and mana points.</summary>
[ProtoContract]
public sealed class GetHpMpRanking : Extensible, IRequest<GetHpMpRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int rank_filter { get; set; } // 1 current, 0 previous
    [ProtoMember(3, IsRequired = true)] public int job { get; set; }
    [ProtoMember(4, IsRequired = true)] public int hp_mp_filter { get; set; } // 0 both, 1 hit points, 2 mana points

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TPlayerHpMpRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TPlayerHpMpRanking? my_rank { get; set; }
        [ProtoMember(3)] public List<TPlayerHpMpRanking> ranks { get; } = [];
    }
}

/// <summary>Asks for a page of the ranking by attack power.</summary>
[ProtoContract]
public sealed class GetAttackRanking : Extensible, IRequest<GetAttackRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int rank_filter { get; set; } // 1 current, 0 previous
    [ProtoMember(3, IsRequired = true)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TPlayerAttackRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TPlayerAttackRanking? my_rank { get; set; }
        [ProtoMember(3)] public List<TPlayerAttackRanking> ranks { get; } = [];
    }
}

/// <summary>Asks for a page of the clan ranking.</summary>
[ProtoContract]
public sealed class GetClanRanking : Extensible, IRequest<GetClanRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int rank_filter { get; set; } // 1 current, 0 previous

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TClanRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TClanRanking? my_rank { get; set; }
        [ProtoMember(3)] public List<TClanRanking> ranks { get; } = [];
    }
}

/// <summary>Asks for a page of the one-on-one arena ranking.</summary>
[ProtoContract]
public sealed class GetArenaOneVsOneRanking : Extensible, IRequest<GetArenaOneVsOneRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int season_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TPlayerArenaRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TPlayerArenaRanking? my_rank { get; set; }
        [ProtoMember(3)] public List<TPlayerArenaRanking> ranks { get; } = [];
    }
}

/// <summary>Asks for a page of the three-on-three arena ranking.</summary>
[ProtoContract]
public sealed class GetArenaThreeVsThreeRanking : Extensible, IRequest<GetArenaThreeVsThreeRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int start_index { get; set; }
    [ProtoMember(2, IsRequired = true)] public int season_id { get; set; }
    [ProtoMember(3, IsRequired = true)] public int job { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IRankingPage<TPlayerArenaRanking>
    {
        [ProtoMember(1, IsRequired = true)] public int next_index { get; set; }
        [ProtoMember(2)] public TPlayerArenaRanking? my_rank { get; set; }
        [ProtoMember(3)] public List<TPlayerArenaRanking> ranks { get; } = [];
    }
}

/// <summary>Asks for the live ranking.</summary>
[ProtoContract]
public sealed class GetLiveRanking : Extensible, IRequest<GetLiveRanking.Result>, IRepeatable
{
    [ProtoMember(1, IsRequired = true)] public int stat_type { get; set; } // 1 attack power, 2 hit and mana points

    [ProtoContract]
    public sealed class Result : Extensible
    {
        [ProtoMember(1)] public List<TLIveRanking> liveRankings { get; } = [];
    }
}

/// <summary>Asks for a page of the ranking by golden medals.</summary>
[ProtoContract]
public sealed class GetGoldenMedalRank : Extensible, IRequest<GetGoldenMedalRank.Result>, IRepeatable
{
    [ProtoMember(1), DefaultValue("")] public string keyword { get; set; } = "";
    [ProtoMember(2)] public long startIndex { get; set; }
    [ProtoMember(3)] public int count { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible, IHasStatus
    {
        [ProtoMember(1)] public int status { get; set; }
        [ProtoMember(3)] public List<TPlayerStub> players { get; } = [];
        [ProtoMember(4)] public TPlayerStub? myInfo { get; set; }
    }
}

/// <summary>Asks for a page of the week's best houses.</summary>
[ProtoContract]
public sealed class GetHousingRanking : Extensible, IRequest<GetHousingRanking.Result>, IRepeatable
{
    [ProtoMember(1)] public int type_filter { get; set; } // 0 this week, 1 last week
    [ProtoMember(2), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(3)] public long start_index { get; set; }

    [ProtoContract]
    public sealed class Result : Extensible
    {
        [ProtoMember(1)] public List<string> data { get; } = []; // one JSON object for each house
        [ProtoMember(2)] public long next_index { get; set; }
    }
}
