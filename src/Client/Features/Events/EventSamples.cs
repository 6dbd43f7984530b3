/*
 * Supplies event popups, their cells and a banner with fixed sample data. Classes built on
 * EventPageSample pass an event number to the base and override Edit to set that event's counters,
 * taken keys and badge. Classes built on Sample<T> override Fill to hand values straight to the
 * view's own Show, Initialize or update method. Where a sample needs a player or a server reply,
 * Prepare logs a sample player in or registers the reply through Answer.
 */
using System.Text.Json.Nodes;

namespace Orvane;

sealed class Popup_EventsSample() : EventPageSample(1)
{
    protected override void Edit(TEvent e)
    {
        // Keys 1 and 2 count as taken, so the badge on key 3 sits on the first step after them.
        e.rewarded_keys.AddRange([1, 2]);
        e.badge_key = 3;
        e.show_badge = true;
    }
}

sealed class Popup_EventsPlayTimeSample() : EventPageSample(2)
{
    protected override void Edit(TEvent e)
    {
        // Counter and keys share one scale: 17 * 60,000 = 1,020,000 lies past the badge key of
        // 900,000, which is not among the rewarded keys, so that step is reached but not taken.
        e.play_counter = 17 * 60_000;
        e.rewarded_keys.Add(60_000);
        e.badge_key = 15 * 60_000;
        e.show_badge = true;
    }
}

sealed class Popup_EventsMonthlySample() : EventPageSample(910001)
{
    protected override void Edit(TEvent e)
    {
        e.play_counter = 9;
        // The second argument of Range is a count, so this adds keys 1 to 9. The monthly page
        // frames the day whose position equals play_counter, so the ninth is both current and
        // taken.
        e.rewarded_keys.AddRange(Enumerable.Range(1, 9));
    }
}

sealed class Popup_EventsGridSample() : EventPageSample(910002)
{
    protected override void Edit(TEvent e)
    {
        e.play_counter = 3;
        e.rewarded_keys.AddRange([1, 2, 3]);
    }
}

sealed class Popup_EventsTableSample() : EventPageSample(19)
{
    protected override void Edit(TEvent e)
    {
        e.play_counter = 27;
        e.rewarded_keys.Add(10);
        e.state = ResourceEvent.State.COMPLETED;
        e.show_badge = true;
    }
}

sealed class Popup_EventsBoardSample() : EventPageSample(11)
{
    protected override void Edit(TEvent e)
    {
        e.play_counter = 7;
        e.rewarded_keys.Add(5);
        // Collected items are not a field of their own: EventRule packs the counts, keyed by item
        // id, into the event's data.
        e.data = EventRule.WriteCollectedItems(new Dictionary<long, int> { [ItemIDs.GOLD] = 4, [800004] = 2, [30001] = 1 });
    }
}

sealed class Popup_EventsMileageSample() : EventPageSample(14)
{
    protected override void Edit(TEvent e)
    {
        e.play_counter = 65;
        e.rewarded_keys.Add(5);
        e.show_badge = true;
    }
}

sealed class EventBannerSample : Sample<EventBanner>
{
    protected override void Fill(EventBanner banner)
    {
        banner.Object.Box.Width = SuperLayoutElement.landscape ? 820 : 328;
        var e = SampleEvents.Running(1);
        // The period text comes from the sample event, but the picture comes from the resource
        // with the same number, so resource event 1 has to exist.
        banner.Show(e.name, e.desc, EventTexts.Period(e), ResourceEvent.Get(1)!.backGroundSprite);
    }
}

sealed class EventRewardCellSample : Sample<EventRewardCell>
{
    protected override void Fill(EventRewardCell cell) =>
        cell.Show(EventTexts.Day(3), new(ItemIDs.RUBY, count: 5), isTaken: false);
}

sealed class Popup_Events_Page_Linear_Dynamic_CellSample : Sample<Popup_Events_Page_Linear_Dynamic_Cell>
{
    protected override void Fill(Popup_Events_Page_Linear_Dynamic_Cell cell) =>
        cell.Show(EventTexts.Day(3), new(ItemIDs.RUBY, count: 5), isCurrent: true, isTaken: false, static () => { });
}

sealed class Popup_EventCanGetRewardSample : Sample<Popup_EventCanGetReward>
{
    protected override void Fill(Popup_EventCanGetReward screen) =>
        screen.Initialize([SampleEvents.Running(1), SampleEvents.Running(2)], []);
}

sealed class Popup_EventConnectedEventSample : Sample<Popup_EventConnectedEvent>
{
    protected override void Fill(Popup_EventConnectedEvent screen) =>
        screen.Initialize([SampleEvents.Running(2), SampleEvents.Running(10)]);
}

sealed class Popup_EventExchangeItemSample : Sample<Popup_EventExchangeItem>
{
    /// <summary>
    /// The callback edits the running event before the screen receives it, so progress and
    /// collected items are already in place when Initialize runs.
    /// </summary>
    protected override void Fill(Popup_EventExchangeItem screen) => screen.Initialize(SampleEvents.Running(14, static e =>
    {
        e.play_counter = 65;
        e.data = EventRule.WriteCollectedItems(new Dictionary<long, int> { [60001] = 1 });
    }));
}

sealed class Popup_EventPointHistorySample : Sample<Popup_EventPointHistory>
{
    /// <summary>
    /// Registers the reply that the history request gets: one entry of points used and two of
    /// points received, from different sources.
    /// </summary>
    public override void Prepare() => Answer((GetPlayerEventPointHistories _) => new GetPlayerEventPointHistories.Result
    {
        histories =
        {
            Entry(EventPointHistoryType.USE, EventPointHistorySource.Use.USE_WHEN_BUY, 111, 5),
            Entry(EventPointHistoryType.GET, EventPointHistorySource.Get.FROM_EVENT, 2, 10),
            Entry(EventPointHistoryType.GET, EventPointHistorySource.Get.FROM_MAILBOX, 0, 50),
        },
    });

    protected override void Fill(Popup_EventPointHistory screen) => screen.Initialize(490012);

    /// <summary>
    /// The record number goes into param1. The time is read from the game clock as each entry is
    /// built, and the cast drops the fraction of a second.
    /// </summary>
    static TPlayerEventPointHistory Entry(int type, int source, int record, int amount) =>
        new() { type = type, source = source, param1 = record, amount = amount, created_at = (long)GameTime.Get().NowSeconds };
}

sealed class Popup_EventPointHelpSample : Sample<Popup_EventPointHelp>
{
    protected override void Fill(Popup_EventPointHelp screen) =>
        screen.Initialize(ResourceEvent.Get<ResourceEventPointShop>(10)!.helpTable);
}

sealed class Popup_EventDayContinuedSample : Sample<Popup_EventDayContinued>
{
    /// <summary>
    /// The popup takes parsed JSON, so the property names are part of the contract: JsonNode looks
    /// them up with case by default, and "ID" is not "id".
    /// </summary>
    protected override void Fill(Popup_EventDayContinued screen) => screen.Initialize(JsonNode.Parse("""
        { "title": "Three days at the inn", "count": 3, "dayCheckins": 5,
          "rewards": [{ "ID": 1, "Count": 200 }, { "ID": 30001, "Count": 5 }, { "ID": 2, "Count": 10 }] }
        """));
}

sealed class Popup_DayContinuedSample : Sample<Popup_DayContinued>
{
    protected override void Fill(Popup_DayContinued screen) =>
        screen.Initialize(JsonNode.Parse("""{ "count": 3, "dayCheckins": 3 }"""));
}

sealed class Popup_InactiveRewardSample : Sample<Popup_InactiveReward>
{
    protected override void Fill(Popup_InactiveReward screen) => screen.Initialize("The inn kept your share for you.", ["12500"]);
}

sealed class Popup_ResultGetItemAllSample : Sample<Popup_ResultGetItemAll>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_ResultGetItemAll screen) => screen.Initialize(SampleEvents.Running(20), [1, 2, 3]);
}

sealed class Popup_TimeEventsSample : Sample<Popup_TimeEvents>
{
    /// <summary>
    /// Used as an end time on the same scale of seconds as the clock, large enough that these
    /// entries do not run out.
    /// </summary>
    const long Always = int.MaxValue;

    /// <summary>
    /// Builds a new object on each read, so the popup's reply and the cell sample do not share one.
    /// Its begin, 2200, is larger than its end, 200, which gives the views a window that runs past
    /// midnight.
    /// </summary>
    public static THotTime Night => new()
    {
        name = "HotTime_Night".L(),
        isEnabled = true,
        endAt = Always,
        condition_time_begin = 2200,
        condition_time_end = 200,
        exp_ratio = 0.5f,
        coin_ratio = 0.15f,
    };

    public override void Prepare()
    {
        SamplePlayer.LogIn();
        // Read once when Prepare runs and captured by the reply, so both ends of the smiths' hour
        // hang on one moment: 1200 seconds gone and 2400 left, out of 3600.
        long now = (long)GameTime.Get().NowSeconds;
        Answer((GetTimeEvents _) => new GetTimeEvents.Result
        {
            hottimes =
            {
                Night, new() { name = "HotTime_Harvest".L(), isEnabled = true, endAt = Always, exp_ratio = 0.1f },
                new()
                {
                    name = "SmithsHour_Name".L(), isEnabled = true, startAt = now - 1200, endAt = now + 2400,
                    item_upgrade_success_ratio = 0.1f,
                },
            },
            ontimes = { Gift("OnTime_Daily", ItemIDs.RUBY, isDaily: true), Gift("OnTime_Supper", 31004, isDaily: false) },
        });
    }

    /// <summary>
    /// The daily flag sets more than the reward type: a daily gift begins at 600 and is already
    /// taken, the other begins at 1800 and still waits. The list thus shows both states.
    /// </summary>
    static TOnTime Gift(string nameKey, long itemID, bool isDaily) => new()
    {
        name = nameKey.L(),
        isEnabled = true,
        endAt = Always,
        condition_time_begin = isDaily ? 600 : 1800,
        condition_time_end = 2100,
        reward_item_id = itemID,
        reward_item_count = 5,
        reward_type = (int)(isDaily ? Popup_TimeEvents.RewardType.WORLD : Popup_TimeEvents.RewardType.PLAYER),
        rewarded = isDaily,
    };
}

sealed class Popup_TimeEvents_CellSample : Sample<Popup_TimeEvents_Cell>
{
    protected override void Fill(Popup_TimeEvents_Cell cell) => cell.UpdateCell_Hot(Popup_TimeEventsSample.Night, isToday: true);
}
