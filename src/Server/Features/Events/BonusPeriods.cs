namespace Orvane.Practice;

/// <summary>
/// The hours of each day in which hunting pays more or pets combine better, and those in which being there earns a gift by mail.
/// </summary>
static class BonusPeriods
{
    const int SecondsBetweenChecks = 10, ForCharacter = 1, ForAccount = 2;

    static readonly HotTime[] HotTimes =
    [
        new(910001, "HotTime_Harvest", default, Experience: 0.1f, Gold: 0.15f),
        new(910002, "HotTime_Night", new(2200, 200), Experience: 0.5f, Gold: 0),
        new(910003, "HotTime_Nests", new(1200, 1500), Experience: 0, Gold: 0, PetCompose: 0.1f),
    ];

    static readonly OnTime[] OnTimes =
    [
        new(910011, "OnTime_Daily", default, new(ItemIDs.RUBY, count: 5), ForAccount),
        new(910012, "OnTime_Supper", new(1800, 2100), new(31004, count: 3), ForCharacter),
    ];

    /// <summary>What experience from monsters is multiplied by now.</summary>
    public static double ExperienceFactor(PracticeServer server) => 1 + Running(server).Sum(hot => hot.Experience);

    public static double GoldFactor(PracticeServer server) => 1 + Running(server).Sum(hot => hot.Gold);

    /// <summary>What is added to the chance that combined pets become one of a higher grade.</summary>
    public static double PetComposeBonus(PracticeServer server) => Running(server).Sum(hot => hot.PetCompose);

    static IEnumerable<HotTime> Running(PracticeServer server) =>
        server.Options.HasEvents ? HotTimes.Where(hot => IsOn(server, hot.Hours)) : [];

    static bool IsOn(PracticeServer server, DailyHours hours)
    {
        var now = LocalNow(server);
        var (start, end) = hours.Around(now, DateTime.MinValue, DateTime.MaxValue);
        return now >= start && now < end;
    }

    [OnLogin]
    static void Join(Player player, LoginResult login)
    {
        if (!player.Server.Options.HasEvents || player.Session.IsBot)
            return;
        login.hottimes.AddRange(HotTimes.Select(hot => Describe(player, hot)));
        login.ontimes.AddRange(OnTimes.Select(gift => Describe(player, gift)));
        player.Every(SecondsBetweenChecks, () => SendGifts(player));
    }

    [Handles]
    static GetTimeEvents.Result List(Player player, GetTimeEvents _)
    {
        var reply = new GetTimeEvents.Result { hottimes = { SmithsHour.Tell(player) } };
        if (player.Server.Options.HasEvents)
        {
            reply.hottimes.AddRange(HotTimes.Select(hot => Describe(player, hot)));
            reply.ontimes.AddRange(OnTimes.Select(gift => Describe(player, gift)));
        }
        return reply;
    }

    static void SendGifts(Player player)
    {
        foreach (var gift in OnTimes.Where(gift => IsOn(player.Server, gift.Hours) && !HasReceived(player, gift)))
        {
            ReceivedBy(player, gift)[gift.ID] = DayOf(player.Server, gift);
            Mailbox.Send(player.Character, MailType.EVENT_REWARD, gift.NameKey, [gift.Reward]);
            player.Send(new OntimeUpdated { addedEvents = { Describe(player, gift) } });
        }
    }

    static Dictionary<long, long> ReceivedBy(Player player, OnTime gift) => gift.RewardType == ForAccount
        ? player.Character.Account.State<AccountGifts>().Days
        : player.State<CharacterGifts>().Days;

    static bool HasReceived(Player player, OnTime gift) =>
        ReceivedBy(player, gift).GetValueOrDefault(gift.ID) >= DayOf(player.Server, gift);

    /// <summary>Hours go by the local clock, so the world's midnight may fall within them and must not repeat the gift.</summary>
    static long DayOf(PracticeServer server, OnTime gift) =>
        DateOnly.FromDateTime(gift.Hours.Around(LocalNow(server), server.Calendar.Now, server.Calendar.Now).Start).DayNumber;

    /// <summary>A client reads the hours on its own clock, and it runs on this machine.</summary>
    static DateTime LocalNow(PracticeServer server) =>
        TimeZoneInfo.ConvertTimeFromUtc(GameCalendar.FromSecondsAsUTC(server.Now), server.Options.Clock.LocalTimeZone);

    /// <summary>The last second, so that the hours of a whole day do not read as none.</summary>
    static long EndOfToday(PracticeServer server) => (long)server.Calendar.EndOf(Period.Day) - 1;

    static THotTime Describe(Player player, HotTime hot) => new()
    {
        id = hot.ID,
        isEnabled = true,
        name = player.Translate(hot.NameKey),
        startAt = EventTerm.Today(player.Server),
        endAt = EndOfToday(player.Server),
        condition_time_begin = hot.Hours.Begin,
        condition_time_end = hot.Hours.End,
        exp_ratio = hot.Experience,
        coin_ratio = hot.Gold,
        compose_pet_ratio = hot.PetCompose,
    };

    static TOnTime Describe(Player player, OnTime gift) => new()
    {
        id = gift.ID,
        isEnabled = true,
        name = player.Translate(gift.NameKey),
        startAt = EventTerm.Today(player.Server),
        endAt = EndOfToday(player.Server),
        condition_time_begin = gift.Hours.Begin,
        condition_time_end = gift.Hours.End,
        reward_item_id = gift.Reward.id,
        reward_item_count = gift.Reward.count,
        reward_type = gift.RewardType,
        rewarded = HasReceived(player, gift),
    };

    sealed record HotTime(long ID, string NameKey, DailyHours Hours, float Experience, float Gold, float PetCompose = 0);

    sealed record OnTime(long ID, string NameKey, DailyHours Hours, PackItem Reward, int RewardType);

    /// <summary>The day on which each gift was last sent.</summary>
    sealed class CharacterGifts() : CharacterState("on-times")
    {
        public Dictionary<long, long> Days { get; } = [];
    }

    /// <inheritdoc cref="CharacterGifts"/>
    sealed class AccountGifts() : AccountState("on-times")
    {
        public Dictionary<long, long> Days { get; } = [];
    }
}
