/*
 * Plays missions, the season pass, packages and other games' scores as Ada on a test server.
 * Commands such as //achieve and //item set the scene, Claim, Mission, Open and Buy build
 * requests, and Once sends one that has to be accepted. Counters, states and mails are then read
 * back through Event, StateOf, PackageOf and MailsOf. The refusals table pairs a request and its
 * preparation with the status it must get, and Leap carries the tests over days and terms.
 */
using static Orvane.AchievementState;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>Events of missions, the season pass, packages and what the publisher's other games tell.</summary>
public sealed class MissionEventTests : EventTest
{
    const int Path = 7, Stall = 10, Steps = 12, HarvestPass = 20, Hunt = 910010, Well = 910012, Watch = 910013, Gate = 910014;
    /// <summary>
    /// Bonus is sent as a reward key in place of a position or mission id, in Claim as well as in
    /// Open.
    /// </summary>
    const int Package = 910201, Provisions = 910202, Ticket = 910203, Stars = 910101, Bonus = -1;
    const int Early = NOT_ENOUGH_REWARD_CONDITION, Twice = ALREADY_GOT_EVENT_REWARD, Mailed = SUCCESS_SEND_EVENT_REWARD_IN_MAIL;

    /// <summary>
    /// The table is static, so its functions take the running test and do their preparation when a
    /// case is run. Arguments are evaluated from the inside out: in "a mission twice" After runs
    /// //achieve 301, Once claims the reward, and the same request comes back to be sent again and
    /// refused.
    /// </summary>
    static readonly Dictionary<string, (int, Func<MissionEventTests, IExtensible>)> refusals = new()
    {
        ["a mission early"] = (Early, _ => Mission(301)),
        ["a mission twice"] = (ALREADY_GOT_REWARD, test => test.Once(test.After(Mission(301), "//achieve 301"))),
        ["a bonus early"] = (Early, _ => Claim(Hunt, Bonus)),
        ["a bonus that there is not"] = (BAD_REQUEST, _ => Claim(Well, Bonus)),
        ["a bonus twice"] = (Twice, test => test.Once(test.After(Claim(Hunt, Bonus), test.Achieve(Hunt)))),
        ["a mission as an event's key"] = (BAD_REQUEST, test => test.After(Claim(Hunt, 910311), "//achieve 910311")),
        ["a step before its turn"] = (Early, test => test.After(Claim(Steps, 1), "//achieve 910402")),
        ["a step that is not done"] = (Early, _ => Claim(Steps, 0)),
        ["a step twice"] = (Twice, test => test.Once(test.After(Claim(Steps, 0), "//achieve 910401"))),
        ["a step that there is not"] = (BAD_REQUEST, _ => Claim(Steps, 12)),
        ["a step without its event"] = (Early, test => test.After(Mission(910401), "//achieve 910401")),
        ["a level of the pass early"] = (Early, _ => Claim(HarvestPass, 1)),
        ["a level twice"] = (Twice, test => test.Once(Claim(HarvestPass, 0), Mailed)),
        ["a level without the ticket"] = (Early, test => test.After(Claim(HarvestPass, 1), $"//item {Stars} 100")),
        ["a level that there is not"] = (BAD_REQUEST, _ => Claim(HarvestPass, 12)),
        ["a mission of the next level"] = (Early, test => test.After(Mission(910521), "//achieve 910521")),
        ["a second ticket"] = (ALREADY_HAVING_ITEM, test => test.Once(test.After(Buy(Ticket), "//rubies 500"))),
        ["a product for points that are lacking"] = (NOT_ENOUGH_ITEM, _ => Buy(910213)),
        ["a package's reward without the package"] = (BAD_REQUEST, _ => Open(1)),
        ["a package twice"] = (ALREADY_OVER_BUY_MAX_COUNT, test => test.Once(test.After(Buy(Package), "//rubies 500"))),
        ["a package's mission early"] = (Early, test => test.After(Open(7), "//item 910111")),
        ["a package's mission twice"] =
            (ALREADY_GOT_REWARD, test => test.Once(test.After(Open(1), "//item 910111"), SUCCESS_SEND_PACKAGE_REWARD_IN_MAIL)),
        ["a package's bonus early"] = (Early, test => test.After(Open(Bonus), "//item 910111")),
        ["a mission that the package lacks"] = (BAD_REQUEST, test => test.After(Open(99), "//item 910111")),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // prepare has run before AssertRefused is entered, so what the preparation changes is not
        // taken for an effect of the refused request.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void SoManyMissionsEarnAGiftByMailAndTheListBeginsAnewWithItsDay()
    {
        // day_counter counts the missions done and play_counter those claimed: two done and none
        // claimed give (0, 2), and the first claim raises play_counter to 1 and sends the gift.
        Commands("//achieve 301", "//achieve 302");
        Assert.Equal((0, 2), (Event(Path).play_counter, Event(Path).day_counter));
        Once(Mission(301));
        Assert.Equal(1, Event(Path).play_counter);
        Assert.Equal(1, MailsOf(Path));

        // The new day sets 910341 back to DOING while 302 stays COMPLETED, as the two belong to
        // lists of different length. The event's own counter outlives the day: two missions on
        // each of two days make 4.
        Commands("//achieve 910341", "//achieve 910342", "//clock day");
        Assert.Equal([DOING, COMPLETED], [StateOf(910341), StateOf(302)]);
        Commands("//achieve 910341", "//achieve 910342");
        Assert.Equal((4, 1), (Event(Watch).day_counter, MailsOf(Watch)));

        Leap(28);
        Assert.Equal([DOING, DOING], [StateOf(301), StateOf(302)]);
        Assert.Equal((0, 0), (Event(Path).play_counter, Event(Path).day_counter));
    }

    [Fact]
    public void StepsCountOnlyWhenTheirTurnHasCome()
    {
        Server.With("Ada", player => player.Report(new SkillUsed(1)));
        Assert.Equal(0, Server.With("Ada", player => player.State<AchievementProgress>().Find(910405)?.param1 ?? 0));

        // Places count from 0, so place 4 is achievement 910405. The steps are done and claimed in
        // order, since a later one is refused while its forerunner is open.
        for (int place = 0; place < 12; place++)
        {
            Commands($"//achieve {910401 + place}");
            Once(Claim(Steps, place));
        }
        Assert.Equal((12, false), (Event(Steps).play_counter, Server.With("Ada", player =>
            EventRule.CheckShowBadgeEvent(player.FindEvent<SequenceEvent>(Steps)!.ToRecord(), _ => true))));
    }

    [Fact]
    public void MissionsRaiseThePassAndItsTicketOpensMore()
    {
        // In the pass, day_counter holds the level and play_counter the stars towards the next
        // one.
        Commands("//achieve 910511", "//achieve 910512", "//achieve 910513");
        Once(Mission(910511));
        Once(Mission(910512));
        Assert.Equal((1, 60), (Event(HarvestPass).day_counter, Event(HarvestPass).play_counter));

        // The level's last mission is paid out, since no screen would show it any more.
        Commands($"//item {Stars} 45");
        // The 45 stars and those of mission 910513 are added to the 60; the level's price comes
        // off and 35 remain.
        Assert.Equal((2, 35, GOT_REWARD), (Event(HarvestPass).day_counter, Event(HarvestPass).play_counter, StateOf(910513)));
        // Level 2 is reached, but keys count from 0 and key 1 is not due without the ticket.
        Assert.Equal([0], DueLevels());

        Commands("//rubies 100");
        Once(Buy(Ticket));
        Assert.Equal([0, 1], DueLevels());
        Commands($"//item {Stars} 10");
        // With the ticket 10 stars count as 12, so 35 becomes 47.
        Assert.Equal(47, Event(HarvestPass).play_counter);
        // Key 1 is asked for twice but paid once, hence two mails and not three.
        Once(new GetEventRewardAll { event_id = HarvestPass, reward_keys = { 0, 1, 1 } }, Mailed);
        Assert.Equal(2, MailsOf(HarvestPass));

        // Level 12 is the top, and stars beyond it are not kept as points.
        Commands($"//item {Stars} 5000");
        Assert.Equal((12, 0), (Event(HarvestPass).day_counter, Event(HarvestPass).play_counter));
    }

    /// <summary>
    /// The cases are a player online at the end of one term, one logged out over it, and one away
    /// for three. The last gets the same two mails, so terms spent wholly away add none.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 1)]
    [InlineData(true, 3)]
    public void WhatAPassHasToGiveWhenItsTermEndsComesByMailOnce(bool isAway, int terms)
    {
        Commands("//rubies 100", $"//item {Stars} 190", "//achieve 910521");
        Once(Buy(Ticket));
        Once(Claim(HarvestPass, 0), Mailed);
        Assert.Equal([1], DueLevels());
        // Claiming key 0 has already put a mail under the event's name in the box, which would
        // spoil the count below.
        Server.With("Ada", player => player.State<Mailbox>().Mails.Clear());

        if (isAway)
            ada.Request<Logout.Result>(new Logout());
        for (int term = 0; term < terms; term++)
            Leap(28);
        if (isAway)
        {
            ada = Connect("Ada");
            ada.LogIn();
        }

        // The stars of the mission that was done have raised the pass to one more gift.
        Assert.Equal(2, MailsOf(HarvestPass));
        Assert.Equal((1, 0, DOING), (Event(HarvestPass).day_counter, Event(HarvestPass).play_counter, StateOf(910521)));
        Assert.False(EventRule.HasSeasonPassTicket(Event(HarvestPass)));

        // Of a term without a star, there is still the first level's.
        Leap(28);
        Assert.Equal(3, MailsOf(HarvestPass));
    }

    [Fact]
    public void APackageIsFilledByWhatThePlayerDoes()
    {
        Commands("//item 910111");
        Assert.Equal([1], Done());
        Commands("//level 10", "//go 1103", "//achieve 910431");
        Pass(1);
        Assert.Equal([1, 2, 4, 6], Done());

        // The leap of two days skips a day. Mission 7 is still open after it and is done after two
        // further leaps of a single day.
        Leap(1);
        Leap(2);
        Assert.Equal([1, 2, 4, 6], Done());
        Leap(1);
        Leap(1);
        Assert.Equal([1, 2, 4, 6, 7], Done());

        int[] Done() => [.. PackageOf(Package).missions!.missions.Where(each => each.state == COMPLETED).Select(each => each.id)];
    }

    [Fact]
    public void APackageWithoutButtonsSendsItsRewardsByItself()
    {
        Commands("//gold 900");
        Once(Buy(Provisions));
        Assert.Equal([GOT_REWARD, DOING], PackageOf(Provisions).missions!.missions.Take(2).Select(each => each.state));

        // With the day of purchase, six single leaps make seven days, and the rewards arrive
        // without a claim being sent.
        for (int day = 0; day < 6; day++)
            Leap(1);
        Assert.Equal(GOT_REWARD, PackageOf(Provisions).state);
        Assert.Equal(8, MailsOf(Provisions));
    }

    [Fact]
    public void OtherGamesAreScoredByTheDay()
    {
        Assert.Equal([1, 0, 0, 0], Scores("Ada"));
        Assert.Equal([0, 0, 0, 0], Scores("Nobody"));
        Settle();
        Assert.Equal([COMPLETED, DOING], [StateOf(910361), StateOf(910362)]);

        Leap(1);
        Assert.Equal([1, 1, 0, 0], Scores("Ada"));
        Settle();
        Once(Mission(910362));

        // This mission needs no claim: once done it is paid at once, and its id enters the event's
        // rewarded_keys.
        Commands("//achieve 910352");
        Assert.Equal(GOT_REWARD, StateOf(910352));
        Assert.Contains(910352, Event(Gate).rewarded_keys);

        int[] Scores(string account) =>
        [
            .. Ask("api/vexel/events", new { varkelsn = account, eventID = "farshore" }).GetProperty("scores").EnumerateArray()
                .Select(score => score.GetProperty("score").GetInt32()),
        ];

        void Settle() => Once(new GetRequestCrossPromotionEvents());
    }

    [Fact]
    public void TheStallSellsForPointsUpToItsLimit()
    {
        Commands("//item 490012 200");
        Once(Buy(910214));
        Once(Buy(910214));

        // Two purchases took 120 of the 200 points, 60 apiece. The 80 left would pay for a third,
        // so it is the limit that refuses it.
        Assert.Equal(ALREADY_OVER_BUY_MAX_COUNT, StatusOf(ada, Buy(910214)));
        Assert.Equal(80, Server.With("Ada", player => player.State<EventPoints>().Amounts[490012]));
        Assert.InRange(Server.Now, Event(Stall).start_at, Event(Stall).display_end_at);
    }

    static GetAchievementReward Mission(long id) => new() { achievementID = id };

    static GetPackageReward Open(int key) => new() { packageID = Package, key = key };

    static BuyShopProduct Buy(long product) => new() { product_id = product, buy_count = 1 };

    /// <summary>The commands that complete all missions of an event.</summary>
    string[] Achieve(long eventID) =>
        Server.With("Ada", _ => ResourceEvent.Get(eventID)!.achievementIDs.Select(id => $"//achieve {id}").ToArray());

    int[] DueLevels() => Server.With("Ada", player =>
        EventRule.GetDueSeasonPassLevels(player.FindEvent<SeasonPassEvent>(HarvestPass)!.ToRecord()).ToArray());

    TPackage PackageOf(int id) => Server.With("Ada", player => player.State<OwnedPackages>().Find(id)!);

    int StateOf(long id) => Server.With("Ada", player => player.AchievementStateOf(id));

    /// <summary>Those of an event or a package.</summary>
    int MailsOf(long id) => Server.With("Ada", player => player.State<Mailbox>().Mails.Count(mail =>
        mail.text == (ResourceEvent.Get(id)?.name ?? ResourcePackage.Get(id)!.name)));

    /// <summary>
    /// The clock is moved first, then 1.2 seconds are played so that the server can act on the new
    /// date.
    /// </summary>
    void Leap(int days)
    {
        Server.AdvanceClock(days * TimeSpan.SecondsPerDay);
        Pass(1.2);
    }
}
