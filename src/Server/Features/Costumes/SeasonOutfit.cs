/*
 * Runs a costume set event in a four-week cycle that TermOf works out from the calendar alone, so
 * no start is stored. AddBonus feeds the event into the stats while the collecting weeks last, and
 * Claim grants the two rewards against the keys already in Standing. Hear and Turn refresh the
 * stats when the pieces held or the week change.
 */
namespace Orvane.Practice;

/// <summary>
/// The outfit of the season. It is collected for three weeks, in which its pieces give a bonus, and the fourth is for taking the
/// last reward; then it all begins again.
/// </summary>
[RunsEvents(PlayEventType.SEASON_AVATAR_SET)]
sealed class SeasonOutfit : LiveEvent<ResourceEventAvatarSet>
{
    const long Week = 7 * EventTerm.Day, WeeksRunning = 3, WeeksShown = 4;

    public override EventTerm Term => TermOf(Server);

    public override bool IsOffered => true;

    ResourceEventAvatarSet.ItemSet? Set => Data.GetItemSet(Player.Character.Public.gender);

    IEnumerable<long> Pieces => ResourceItemSet.Get(Set?.id ?? 0)?.items.Select(piece => (long)piece.id) ?? [];

    public override void Hear(ProgressEvent progress)
    {
        // Only gaining or spending a piece of this set can change its bonus, so other progress
        // costs no refresh.
        if (((progress as Gained)?.ItemID ?? (progress as Spent)?.ItemID) is { } itemID && Pieces.Contains(itemID))
            Player.RefreshStats();
    }

    public override int Claim(IReadOnlyList<int> keys)
    {
        if (keys is not [var key and (ResourceEventAvatarSet.COLLECT_KEY or ResourceEventAvatarSet.COMPLETE_KEY)]
            || Set is not { id: > 0 } set)
            return StatusCode.BAD_REQUEST;
        if (Standing.Claimed.Contains(key))
            return StatusCode.ALREADY_GOT_EVENT_REWARD;
        bool isLast = key == ResourceEventAvatarSet.COMPLETE_KEY;
        // Both rewards need every piece in hand at the time of the claim; the last one must also
        // wait until the collecting weeks are over.
        if (Pieces.Any(piece => Player.CountOf(piece) == 0) || (isLast && CollectedUntil(Server) > Server.Now))
            return StatusCode.NOT_ENOUGH_REWARD_CONDITION;

        var exchange = new Exchange(Player).MailOverflow()
            .Give(isLast ? set.completeRewardID : set.collectRewardID, isLast ? set.completeRewardCount : set.collectRewardCount);
        return Grant(exchange, key);
    }

    protected override void Describe(TEvent record)
    {
        record.until_at = CollectedUntil(Server);
        record.data = """{"lastCollected":0}""";
    }

    static EventTerm TermOf(PracticeServer server)
    {
        long thisWeek = (long)server.Calendar.StartOf(Period.Week);
        // Integer division numbers the week, and the remainder says how many weeks back the cycle
        // began. Week 10 gives 10 % 4 = 2, so the term runs from the start of week 8 to that of
        // week 12, and collecting ends with week 11's start.
        long start = thisWeek - thisWeek / Week % WeeksShown * Week;
        return new(start, start + WeeksShown * Week);
    }

    static long CollectedUntil(PracticeServer server) => TermOf(server).Start + WeeksRunning * Week;

    // Stats are also worked out for a character who is offline, and so has no events.
    [AddsStats]
    static void AddBonus(Character character, StatSources sources)
    {
        var server = character.Server;
        if (CollectedUntil(server) <= server.Now)
            return;
        var seasons = ResourceManager.Get().allEvents.OfType<ResourceEventAvatarSet>()
            .Select(data => new TEvent { type = (int)data.type, param_1 = data.id });
        sources.RunningEvents = sources.RunningEvents.Concat(seasons);
    }

    /// <summary>
    /// The bonus ends between the third and fourth week without any item changing hands, so the
    /// turn of the week must prompt the refresh.
    /// </summary>
    [OnNew(Period.Week)]
    static void Turn(Player player)
    {
        if (player.HasLoaded)
            player.RefreshStats();
    }
}
