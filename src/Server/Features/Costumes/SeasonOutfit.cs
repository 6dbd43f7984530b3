namespace Orvane.Practice;

/// <summary>
/// The outfit of the season. It is collected for three weeks, in which its pieces give a bonus, and the fourth is for taking the
/// last reward; then it all begins again.
/// </summary>
sealed class SeasonOutfit() : CharacterState("season-outfit")
{
    const int EventID = 16;
    const long Week = 7 * 24 * 3600, WeeksRunning = 3, WeeksShown = 4;

    /// <summary>When the season began in which <see cref="Claimed"/> was taken.</summary>
    public long StartAt { get; set; }

    public List<int> Claimed { get; } = [];

    static TEvent Describe(Character character)
    {
        var thisWeek = (long)character.Server.Calendar.StartOf(Period.Week);
        var start = thisWeek - thisWeek / Week % WeeksShown * Week;
        var season = new TEvent
        {
            id = EventID,
            type = (int)PlayEventType.SEASON_AVATAR_SET,
            param_1 = EventID,
            is_enabled = true,
            start_at = start,
            until_at = start + WeeksRunning * Week,
            display_end_at = start + WeeksShown * Week,
            data = """{"lastCollected":0}""",
        };
        if (character.State<SeasonOutfit>() is var state && state.StartAt == start)
            season.rewarded_keys.AddRange(state.Claimed);
        return season;
    }

    static ResourceEventAvatarSet.ItemSet? SetOf(Player player) =>
        ResourceEvent.Get<ResourceEventAvatarSet>(EventID)?.GetItemSet(player.Character.Public.gender);

    static IEnumerable<long> PiecesOf(Player player) =>
        ResourceItemSet.Get(SetOf(player)?.id ?? 0)?.items.Select(piece => (long)piece.id) ?? [];

    [OnLogin]
    static void List(Player player, LoginResult login) => login.events.Add(Describe(player.Character));

    [AddsStats]
    static void AddBonus(Character character, StatSources sources)
    {
        if (Describe(character) is var season && season.until_at > character.Server.Now)
            sources.RunningEvents = sources.RunningEvents.Append(season);
    }

    [OnNew(Period.Week)]
    static void Turn(Player player)
    {
        // A login brings the season itself.
        if (!player.HasLoaded)
            return;
        player.Send(new EventUpdated { events = { Describe(player.Character) } });
        player.RefreshStats();
    }

    [OnProgress]
    static void NoteGain(Player player, Gained gained) => Recount(player, gained.ItemID);

    [OnProgress]
    static void NoteLoss(Player player, Spent spent) => Recount(player, spent.ItemID);

    static void Recount(Player player, int itemID)
    {
        if (PiecesOf(player).Contains(itemID))
            player.RefreshStats();
    }

    // Not built yet: the rewards of all other events, which come with the same request.
    [Handles]
    static GetEventReward.Result Claim(Player player, GetEventReward request)
    {
        var isLast = request.key == ResourceEventAvatarSet.COMPLETE_KEY;
        if (request.eventID != EventID || SetOf(player) is not { id: > 0 } set
            || (!isLast && request.key != ResourceEventAvatarSet.COLLECT_KEY))
            return new() { status = StatusCode.BAD_REQUEST };
        var season = Describe(player.Character);
        if (season.rewarded_keys.Contains(request.key))
            return new() { status = StatusCode.ALREADY_GOT_EVENT_REWARD };
        if (PiecesOf(player).Any(piece => player.CountOf(piece) == 0) || (isLast && season.until_at > player.Server.Now))
            return new() { status = StatusCode.NOT_ENOUGH_REWARD_CONDITION };

        var exchange = new Exchange(player).MailOverflow()
            .Give(isLast ? set.completeRewardID : set.collectRewardID, isLast ? set.completeRewardCount : set.collectRewardCount);
        var status = exchange.Commit();
        if (!StatusCode.IsSuccess(status))
            return new() { status = status };

        var state = player.State<SeasonOutfit>();
        if (state.StartAt != season.start_at)
            state.Claimed.Clear();
        state.StartAt = season.start_at;
        state.Claimed.Add(request.key);
        return new() { status = exchange.HasMailed ? StatusCode.SUCCESS_SEND_EVENT_REWARD_IN_MAIL : status };
    }
}
