/*
 * Claims the gifts of events as a client does and checks what they pay, when they are refused and
 * when they start again. The usual path is to let time pass or run a command, send a claim or a
 * draw through Once, and then look at Event, which shows the badge, the counter and the keys
 * already rewarded. Days turn with Leap during play, or with AdvanceClock while Ada is logged out.
 * The refusals share one table and one test.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>Attendance, play time, the world's tallies, mileage, the prize board and bonus periods.</summary>
public sealed class EventTests : EventTest
{
    const int Mornings = 1, PlayTime = 2, Board = 11, Welcome = 13, Mileage = 14, Rubies = 17, Market = 19, Monthly = 910001;
    const int Points = 490012, Minute = 60_000, Early = NOT_ENOUGH_REWARD_CONDITION, Twice = ALREADY_GOT_EVENT_REWARD;

    /// <summary>
    /// Each entry has the expected status and a function that makes the request to be refused. The
    /// function gets the running test, so it can prepare first: "a welcome twice" runs //comeback,
    /// sends the claim once, and returns the same claim to be sent again.
    /// </summary>
    static readonly Dictionary<string, (int, Func<EventTests, IExtensible>)> refusals = new()
    {
        ["an unknown event"] = (BAD_REQUEST, _ => Claim(-1, 1)),
        ["a step that there is not"] = (BAD_REQUEST, _ => Claim(Mornings, -1)),
        ["tomorrow's gift"] = (Early, _ => Claim(Mornings, 2)),
        ["today's gift twice"] = (Twice, test => test.Once(Claim(Mornings, 1))),
        ["a gift that was mailed"] = (Twice, _ => Claim(Monthly, 1)),
        ["a minute not yet played"] = (Early, _ => Claim(PlayTime, Minute)),
        ["a welcome without having left"] = (BAD_REQUEST, _ => Claim(Welcome, 1)),
        ["the welcome of days to come"] = (Early, test => test.After(Claim(Welcome, 5), "//comeback")),
        ["a welcome twice"] = (Twice, test => test.Once(test.After(Claim(Welcome, 1), "//comeback"))),
        ["a count that the world has not reached"] = (Early, _ => Claim(Market, 100)),
        ["several, of which one is early"] = (Early, _ => new GetEventRewardAll { event_id = Mornings, reward_keys = { 1, 2 } }),
        ["none of several"] = (BAD_REQUEST, _ => new GetEventRewardAll { event_id = Mileage }),
        ["a board's gift by claim"] = (BAD_REQUEST, _ => Claim(Board, 5)),
        ["a draw without points"] = (NOT_ENOUGH_POINT, _ => Draw(1)),
        ["a number of draws that is not offered"] = (BAD_REQUEST, test => test.After(Draw(-1), $"//item {Points} 9")),
        ["a draw in another event"] = (BAD_REQUEST, _ => new PlayEvent { event_id = Mornings, play_count = 1 }),
        ["a new board too soon"] = (Early, _ => new RestartPlayEvent { event_id = Board }),
    };

    /// <summary>
    /// Only the names go to the theory; the functions are looked up by name inside the test.
    /// </summary>
    public static TheoryData<string> Refusals => [.. refusals.Keys];

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // The argument is worked out before AssertRefused starts, so what the preparation changes
        // is not taken for a change made by the refusal.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void AKeyNamedTwicePaysOnce()
    {
        // The first morning is worth 10 points, and naming it twice must not make 20.
        Once(new GetEventRewardAll { event_id = Mornings, reward_keys = { 1, 1 } });

        Assert.Equal(10, Server.With("Ada", player => player.State<EventPoints>().Amounts[Points]));
        Assert.False(Event(Mornings).show_badge);
    }

    [Fact]
    public void DaysAndWeeksTurnDuringPlay()
    {
        // Keys of play time are milliseconds, so 61 seconds reach the step of 60,000.
        Pass(61, step: 1);
        Once(Claim(PlayTime, Minute));
        Once(Claim(Mornings, 1));

        Leap("day");
        Assert.Equal((2, 2), (Event(Mornings).badge_key, Event(Monthly).play_counter));
        // Play time is counted anew each day, so the minute played the day before no longer helps.
        Assert.Equal(Early, StatusOf(ada, Claim(PlayTime, Minute)));

        // Eight days bring the morning gifts back to the first, while the monthly count rises by
        // one, from 2 to 3: only days on which Ada was there count.
        Leap("8d");
        Assert.Equal((1, 3), (Event(Mornings).badge_key, Event(Monthly).play_counter));
    }

    [Fact]
    public void AMissedDayCostsNoGift()
    {
        // Skips one day. The first day, the one after this leap and the five of the loop make
        // seven attended days, which is what the seventh gift asks for.
        Leap("2d");
        for (int day = 3; day <= 7; day++)
            Leap("day");

        Assert.Equal(SUCCESS, StatusOf(ada, Claim(Mornings, 7)));
    }

    /// <summary>
    /// Coming back the same day adds nothing, and 3 or 9 days away add one. After 40 days another
    /// month has begun, so the count is at 1 again. A welcome needs the longer absences.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(3, 2, false)]
    [InlineData(9, 2, true)]
    [InlineData(40, 1, true)]
    public void DaysAwayCountAsOneAndAWeekOfThemEarnsAWelcome(int daysAway, int attended, bool isWelcomed)
    {
        ada.Request<Logout.Result>(new Logout());
        Server.AdvanceClock(daysAway * TimeSpan.SecondsPerDay);
        ada = Connect("Ada");
        ada.LogIn();

        Assert.Equal(Enumerable.Range(1, attended), Event(Monthly).rewarded_keys);
        Assert.Equal(isWelcomed, Events().Exists(e => e is { id: Welcome, show_badge: true }));
        Assert.All(Events(), e => Assert.InRange(Server.Now, e.start_at, e.display_end_at));
    }

    [Fact]
    public void WhatOneSpendsEarnsAGiftForAll()
    {
        Enter("Bea");
        Server.Command("Bea", "//rubies 50");
        // Bea spends and Ada claims: the tally belongs to the world, so Ada need not have paid
        // anything herself.
        Server.With("Bea", player => new Exchange(player).Pay(ItemIDs.RUBY, 20).Commit());

        Assert.Equal(100, Event(Rubies).badge_key);
        Once(Claim(Rubies, 100));
    }

    [Fact]
    public void ABoardGivesEachPrizeItsNumberOfTimesAndThenStartsAnew()
    {
        Server.Command("Ada", $"//item {Points} 99");
        var cells = Server.With("Ada", _ => ResourceEvent.Get<ResourceEventTicketGacha>(Board)!.cells);
        // One draw for each copy of each prize empties the board exactly. The next draw is then
        // refused for want of prizes, though points are left.
        for (int i = 0; i < cells.Sum(cell => cell.maxGacha); i++)
            Once(Draw(1));

        Assert.Equal(NOT_ENOUGH_GACHA_COUNT, StatusOf(ada, Draw(1)));
        Assert.Equal(cells.ToDictionary(cell => cell.item.id, cell => cell.maxGacha),
            EventRule.ReadCollectedItems(Event(Board).data));
        Assert.Equal([5, 15, 30], Event(Board).rewarded_keys);
        // Accepted now that the board is empty; on a board still in play the same request comes
        // too early.
        Once(new RestartPlayEvent { event_id = Board });
        Once(Draw(5));
        var history = new GetPlayerEventPointHistories { event_point_id = Points };
        // Five draws at once make a single entry in the history, and the newest entry stands
        // first.
        Assert.Equal(5, ada.Request<GetPlayerEventPointHistories.Result>(history).histories[0].amount);
    }

    [Fact]
    public void TheGiftForBeingThereComesOnceADay()
    {
        // Counts by the mail's text, so other mail in the box does not disturb the result.
        int Gifts() => Server.With("Ada", player => player.State<Mailbox>().Mails.Count(mail => mail.text == "OnTime_Daily"));

        Pass(31, step: 1);
        Assert.Equal(1, Gifts());
        Leap("day");
        Pass(11, step: 1);
        Assert.Equal(2, Gifts());
    }

    static PlayEvent Draw(int count) => new() { event_id = Board, play_count = count };

    void Leap(string to) => Commands($"//clock {to}");
}
