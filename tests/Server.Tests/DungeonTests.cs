/*
 * Plays daily dungeons, tower floors and the premium area with the character Ada, from the request
 * to enter until she is outside again. The constructor makes monsters peaceful, raises her to
 * level 20 and moves the clock to a Monday, which the tests of the daily dungeon count on. Begin
 * enters and waits until the field is being played; commands such as //kill, //hurt and //win then
 * steer the run while Pass lets time go by. The outcome is read from the DungeonResult, the bags,
 * the mail or the map she ends on.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class DungeonTests : ItemHolderTest
{
    const int Daily = 14, Tower = 21, MondayEasy = 531, MondayHard = 533, TuesdayEasy = 541, FirstFloor = 8001, Grove = 2121;
    const int HardHall = 6202, OfflineHunt = 810002, Ashmaw = 62011, Clinker = 62021, Spear = 10021, Seed = 901002;

    public DungeonTests()
    {
        // Ada then falls when a test says //hurt and not by chance. The test of wounds turns this
        // off again, as it needs a monster that fights.
        Switches.AreMonstersPeaceful = true;
        // High enough for the easy dungeons and the first floor, yet too low for MondayHard, whose
        // refusal is one of the cases below.
        Command("//level 20");
        SkipTo(DayOfWeek.Monday);
    }

    [Theory]
    [InlineData("another day's", CANNOT_USE_HERE)]
    [InlineData("too hard", LOW_LEVEL_TO_ENTER)]
    [InlineData("a field", NOT_EXIST_ROOM)]
    [InlineData("a floor as a dungeon", NOT_EXIST_ROOM)]
    [InlineData("a locked floor", CANNOT_USE_HERE)]
    [InlineData("no ticket", NOT_ENOUGH_TICKET)]
    [InlineData("twice", CANNOT_USE_HERE)]
    [InlineData("dead", UNIT_DEAD)]
    [InlineData("in a party", CAN_PLAY_ONLY_ONE_DUNGEON)]
    [InlineData("premium, far from the keeper", CANNOT_USE_HERE)]
    public void ARefusedEntryCostsNothing(string trouble, int status)
    {
        // The troubles that are not named here fall through to an entry that would be granted, so
        // the refusal can come only from what is set up in the lines that follow.
        var request = trouble switch
        {
            "another day's" => Entry(Daily, TuesdayEasy),
            "too hard" => Entry(Daily, MondayHard),
            "a field" => Entry(Daily, Meadow),
            "a floor as a dungeon" => Entry(Daily, FirstFloor),
            "a locked floor" => Entry(Tower, FirstFloor + 1),
            "premium, far from the keeper" => new RequestJoinRoom { map_id = Grove, use_premium_ticket = true },
            _ => Entry(Daily, MondayEasy),
        };
        // Two free tickets are all that Ada starts with, so paying both leaves her with none of
        // either kind.
        if (trouble == "no ticket")
            Server.With("Ada", player => new Exchange(player).Pay(FREE_DAILYDUNGEON_TICKET, 2).Commit());
        if (trouble == "twice")
            Begin(Daily, MondayEasy);
        if (trouble == "dead")
            Command("//hurt");
        if (trouble == "in a party")
            JoinParty();

        AssertRefused(status, request);
    }

    [Fact]
    public void FreeTicketsGoFirstAndComeBackEachDayWithoutPilingUp()
    {
        Command($"//item {DAILYDUNGEON_TICKET} 1");
        // With two free tickets and one bought, the three runs must leave (1, 1), (0, 1) and (0,
        // 0): the bought one is touched only when no free one is left.
        List<(long, long)> left = [];
        for (int run = 0; run < 3; run++)
        {
            Begin(Daily, MondayEasy);
            Command("//lose");
            left.Add((CountOf(FREE_DAILYDUNGEON_TICKET), CountOf(DAILYDUNGEON_TICKET)));
        }
        // Monday to Wednesday crosses two midnights. Two tickets for each of them would make four,
        // but the count is only filled up to two.
        SkipTo(DayOfWeek.Wednesday);

        Assert.Equal([(1, 1), (0, 1), (0, 0)], left);
        Assert.Equal(2, CountOf(FREE_DAILYDUNGEON_TICKET));
    }

    /// <summary>
    /// In the last case Ada holds two tickets in all, but one of each kind, and the two kinds do
    /// not add up.
    /// </summary>
    [Theory]
    [InlineData(2, 0, SUCCESS)]
    [InlineData(0, 2, SUCCESS)]
    [InlineData(1, 1, NOT_ENOUGH_TICKET_MEMBERS)]
    public void ARaidOfTwoTicketsAsksForTwoOfAKind(int free, int paid, int status)
    {
        // Starts from no raid tickets in the bag, so that she has exactly the numbers of the case.
        Items(CABINET_BAG).RemoveAll(item => item.data_id is RAID_TICKET or FREE_RAID_TICKET);
        Server.With("Ada", player => new Exchange(player).Give(FREE_RAID_TICKET, free).Give(RAID_TICKET, paid).Commit());

        Assert.Equal(status, StatusOf(
            new CheckTicketMembers { mapID = HardHall, freeTicketID = FREE_RAID_TICKET, ticketID = RAID_TICKET }));
    }

    /// <summary>
    /// The Monday dungeon is open on Saturday as well, but pays 400 there; the other 200 on Monday
    /// are the bonus.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, 600)]
    [InlineData(DayOfWeek.Saturday, 400)]
    public void TheLastWaveWinsAndOnlyTheOwnDayPaysTheBonus(DayOfWeek day, int gold)
    {
        SkipTo(day);
        Begin(Daily, MondayEasy);
        for (int kills = 0; kills < 7; kills++)
        {
            // Looked at before every kill, so a result that came before the seventh would fail
            // here. The three seconds after each kill give the next wave time to appear.
            Assert.Empty(ada.Inbox.OfType<DungeonResult>());
            Command("//kill");
            Pass(3);
        }

        var result = ada.Take<DungeonResult>();
        Assert.True(result.is_success);
        Assert.Equal(gold, result.players[0].rewards.Single(item => item.data_id == GOLD).count);
        Assert.Equal(7, result.players[0].monster_kill_count);
    }

    [Theory]
    [InlineData("beside it for long enough", 3)]
    [InlineData("too soon", 0)]
    [InlineData("from afar", 0)]
    [InlineData("dead", 0)]
    [InlineData("twice", 3)]
    public void ACofferSpillsItsGoldOnceForWhoeverStandsBesideIt(string how, int heaps)
    {
        Begin(Daily, MondayEasy);
        // Everyone else is put right on the coffer's spot; "from afar" stays where the entry
        // placed her.
        if (how != "from afar")
            Server.With("Ada", player => player.Place(player.Field.Land.SpotAt("COFFER")!.Value));
        // Two seconds are too few for the capture to count and seven are enough.
        Pass(how == "too soon" ? 2 : 7);
        if (how == "dead")
            Command("//hurt");
        // The second request must add nothing: three heaps stay three, not six.
        int captures = how == "twice" ? 2 : 1;
        for (int i = 0; i < captures; i++)
            ada.Send(new MapObjectCaptured { object_id = 1 });
        Pass(0.2);

        Assert.Equal(heaps, Server.With("Ada", player => player.Field.Drops.All.Count()));
    }

    [Theory]
    [InlineData("waits for the result", 1, 0)]
    [InlineData("fights on for minutes", 1, 0)]
    [InlineData("has no room", 0, 1)]
    [InlineData("loses the connection", 1, 0)]
    public void WhatStillLiesThereAtTheEndGoesToItsOwnerOnce(string how, int inBag, int mailed)
    {
        Begin(Daily, MondayEasy);
        var character = Server.With("Ada", player =>
        {
            // The spear is dropped for Ada by name, the seed as a FIELD_ITEM for nobody. At the
            // end only the spear may come to her, which the last line of the test checks for the
            // seed.
            player.Field.Drops.Add(ItemMaker.Make(Server, Spear), player.Position, [player]);
            player.Field.Drops.Add(ItemMaker.Make(Server, Seed), player.Position, type: DropType.FIELD_ITEM);
            return player.Character;
        });
        // One second more than drops are kept for, and the spear must still reach its owner.
        if (how == "fights on for minutes")
            Pass(Drops.KeptFor + 1);
        // A capacity of 0 lets nothing more into the bag, so the spear has to go by mail.
        if (how == "has no room")
            character.Bag(GAME_BAG)!.capacity = 0;

        Command("//win");
        Pass(1);
        // Cut off one second after the win, before the remaining three seconds in which the others
        // wait for the result.
        if (how == "loses the connection")
            ada.Dispose();
        Pass(3);

        // Whoever leaves after the result gets nothing a second time.
        ada.Dispose();
        Pass(1);
        Assert.Equal((inBag, mailed), (
            character.Bag(GAME_BAG)!.items.Count(item => item.data_id == Spear),
            character.State<Mailbox>().Mails.Count(mail => mail.items.Exists(item => item.data_id == Spear))));
        Assert.DoesNotContain(character.Bag(GAME_BAG)!.items, item => item.data_id == Seed);
    }

    [Theory]
    [InlineData(Ashmaw, false)]
    [InlineData(Clinker, true)]
    public void OnlyABossKeepsItsWoundsWhenNobodyIsLeftStanding(int kind, bool heals)
    {
        Switches.AreMonstersPeaceful = false;
        Begin(Daily, MondayEasy);
        Command($"//spawn {kind}");
        var monster = Server.With("Ada", player => player.Field.Monsters.Single(monster => monster.Kind.id == kind));
        // Half of its health is a wound that it survives and that is plain to see afterwards: a
        // boss stays below MaxHP, while the other kind is back at it.
        Server.With("Ada", player => monster.Hurt(player, new((int)(monster.MaxHP / 2)), 0));
        Command("//hurt");
        // Long enough for the monster to lose its target and heal, but less than the 10.5 seconds
        // after which a fallen Ada is found on her feet in another test.
        Pass(8);

        Assert.Null(monster.Target);
        Assert.Equal(heals, monster.HP == monster.MaxHP);
    }

    [Fact]
    public void TheFirstClearPaysOnceOpensTheNextFloorAndTheBestTimeStays()
    {
        long rubies = CountOf(RUBY);
        // The slower run comes second, so a time that was simply overwritten would be near 30,000
        // milliseconds and outside the range below. The two wins together bring five rubies, as
        // only the first one pays.
        foreach (int seconds in new[] { 10, 30 })
        {
            // The second entry is made from inside the run just won. That is allowed once a run is
            // decided, while one still being played refuses it, as the case "twice" shows.
            Begin(Tower, FirstFloor);
            Pass(seconds, step: 1);
            Command("//win");
        }

        var tower = ada.Request<GetAbyssTowerData.Result>(new GetAbyssTowerData { select_floor = 1 });
        Assert.Equal(rubies + 5, CountOf(RUBY));
        Assert.Equal((2, "Ada"), (tower.current_floor, tower.tower!.rank1stClearName));
        Assert.InRange(tower.tower.myClearTime, 10_000, 13_000);
    }

    [Fact]
    public void TheTimeRunsOutAndAResultThatNobodyClosesEndsOutside()
    {
        Begin(Daily, MondayEasy);
        // Nobody fights or gives up, so by this second only the time limit can have ended the run.
        Pass(301, step: 1);
        Assert.False(ada.Take<DungeonResult>().is_success);

        Pass(55, step: 1);
        Assert.Equal(Town, Server.MapOf("Ada"));
        // Being back in town is not enough; the run itself must also be gone from the world.
        Assert.Empty(Server.World.Instances<DungeonRun>());
    }

    [Fact]
    public void TheComputersSleepTakesNothingOfTheTime()
    {
        Begin(Daily, MondayEasy);
        double before = Server.Now;
        // The hour is held back while the run lasts: five seconds later the world has moved by 5
        // and not by 3,605. It is made up for after Ada has left.
        Clock.Sleep(TimeSpan.SecondsPerHour);
        Pass(5);
        Assert.Equal(before + 5, Server.Now, 1.0);

        Command("//win");
        Pass(5);
        Assert.True(ada.Take<DungeonResult>().is_success);
        Assert.Equal(before + 10, Server.Now, 1.0);

        // Only now is the result read.
        ada.Send(new Respawn { type = RespawnType.INSTANT_OUTING });
        // Three stretches of five seconds were played, and the hour that was held back now comes
        // on top: 15 + 3,600.
        Pass(5);
        Assert.Equal(before + 15 + TimeSpan.SecondsPerHour, Server.Now, 1.0);
    }

    [Fact]
    public void OneGetsUpOnceForNothingTwiceForRubiesAndThenHasLost()
    {
        Command("//rubies 100");
        Begin(Daily, MondayEasy);
        Command("//hurt");
        // The first time she gets up by herself and without a request, simply by waiting.
        Pass(10.5);
        Assert.False(Server.UnitOf("Ada").dead);

        List<int> statuses = [];
        // Two of these falls are paid for with rubies; the third request is refused and the run is
        // lost. Ada is alive again after that, so she does not go back outside dead.
        for (int fall = 0; fall < 3; fall++)
        {
            Command("//hurt");
            statuses.Add(StatusOf(new Respawn { type = RespawnType.INSTANT_RESPAWN }));
        }
        Pass(2);

        Assert.Equal([SUCCESS, SUCCESS, CANNOT_USE_HERE], statuses);
        Assert.False(ada.Take<DungeonResult>().is_success);
        Assert.False(Server.UnitOf("Ada").dead);
    }

    [Fact]
    public void APremiumHourIsPaidOnceAndEndsOutside()
    {
        Command($"//item {PREMIUN_DUNGEON_TICKET} 2");
        // The premium area is entered from beside its keeper; from elsewhere the same request is
        // refused.
        Command($"//go {Village} 23 6");
        for (int visit = 0; visit < 2; visit++)
        {
            // In the first round there is no area to leave yet, so the status of this answer is
            // not checked.
            ada.Request<Respawn.Result>(new Respawn { type = RespawnType.INSTANT_OUTING });
            Assert.Equal(SUCCESS, StatusOf(new RequestJoinRoom { map_id = Grove, use_premium_ticket = true }));
        }
        // The paid hour ends here. One ticket of two is left, because the second visit fell within
        // the hour that the first had paid for.
        Command("//clock 1h");
        Pass(1);

        Assert.Equal((1, Village), (CountOf(PREMIUN_DUNGEON_TICKET), Server.MapOf("Ada")));
    }

    /// <summary>
    /// With null for the seconds, the comparison "seconds &gt; 0" is false, so the same assertions
    /// demand that there is no report at all.
    /// </summary>
    [Theory]
    [InlineData(false, 3600)]
    [InlineData(true, null)]
    public void AnOfflineHuntGoesOnInThePremiumAreaUntilItsHourIsOverAndNeverInADungeon(bool isDungeon, int? seconds)
    {
        Command($"//item {OfflineHunt}");
        Command($"//item {PREMIUN_DUNGEON_TICKET}");
        Command($"//go {Village} 23 6");
        Assert.Equal(SUCCESS, StatusOf(isDungeon
            ? Entry(Daily, MondayEasy)
            : new RequestJoinRoom { map_id = Grove, use_premium_ticket = true }));
        ada.Send(new ReserveNextOfflineBattle());
        // The server must have taken in the reservation before the connection is dropped.
        Server.Settle();
        ada.Dispose();

        // Two hours go by, yet the report may show only 3,600 seconds, since the hunt ends with
        // the premium hour.
        Pass(2 * TimeSpan.SecondsPerHour, step: TimeSpan.SecondsPerHour);
        using var returned = Connect("Ada");
        returned.LogIn();
        Pass(1);
        returned.Update();

        var report = returned.Inbox.OfType<ShowResultOfflineBattle>().SingleOrDefault();
        Assert.Equal((seconds, seconds > 0), (report?.duration, report?.gotExp > 0));
        var found = report?.gotItem.SingleOrDefault();
        // What the report lists must really be in the bag in the same number. Without a report
        // both counts are 0.
        Assert.Equal((seconds > 0, found?.count ?? 0), (found != null, CountOf(found?.data_id ?? 0)));
    }

    [Fact]
    public void ARewardThatFailsCostsNeitherTheOthersTheirsNorTheRunItsEnd()
    {
        Enter("Bea");
        var run = new Ordeal(unlucky: "Bea");
        Server.With("Ada", player => player.Server.World.OpenInstance(LandOf(MondayEasy), run));
        // The run was opened directly in the world, without an entry request, so both are moved
        // into its field by hand.
        foreach (string name in new[] { "Bea", "Ada" })
            Server.With(name, player => player.MoveTo(run.Field, run.Field.Land.Home));
        Pass(25);

        Command("//win");
        Pass(3);

        // Bea, whose reward threw, is missing from the result, but Ada gets hers and the exception
        // is recorded as one fault.
        Assert.Equal("Ada", Assert.Single(ada.Take<DungeonResult>().players).player!.@public!.name);
        Assert.Single(TakeFaults());
        Pass(5);
        Assert.True(run.Field.IsClosed);
    }

    static RequestJoinRoom Entry(int mode, int mapID) => new() { mode = mode, map_id = mapID };

    void Command(string line) => Server.Command("Ada", line);

    /// <summary>
    /// Does not move the clock if it is already that day. Otherwise each leap goes to the next
    /// midnight, so at most six are needed.
    /// </summary>
    void SkipTo(DayOfWeek day)
    {
        while (Server.With("Ada", player => player.Server.Calendar.ClientDay) != day)
            Command("//clock day");
        Pass(0.2);
    }

    void JoinParty()
    {
        Enter("Bea");
        var party = Server.With("Ada", player => player.Server.Parties.Form(player, new TParty { max_player_count = 4 }));
        Server.With("Bea", party.Add);
    }

    /// <summary>
    /// A granted entry does not mean that play has begun. The loop keeps the client up to date and
    /// moves time on by half a second until the field is PLAYING, so a test's own seconds are
    /// counted from there.
    /// </summary>
    void Begin(int mode, int mapID)
    {
        Assert.Equal(SUCCESS, StatusOf(Entry(mode, mapID)));
        while (Server.With("Ada", player => player.Field.State) != RoomState.PLAYING)
        {
            ada.Update();
            Pass(0.5);
        }
    }

    /// <summary>
    /// A run with nothing in it but the rules that a test of failing rewards needs. Its limit of 60
    /// seconds is well above the 25 that pass before the win, and its result stays for only one, so
    /// the field closes soon.
    /// </summary>
    sealed class Ordeal(string unlucky) : DungeonRun
    {
        protected override double TimeLimit => 60;

        protected override double? ResultTime => 1;

        protected override MailType RewardMail => MailType.EVENT_REWARD;

        /// <summary>
        /// Throws for the unlucky winner and gives the others an empty list, which counts as a
        /// reward that succeeded.
        /// </summary>
        protected override IEnumerable<long> Award(Player winner, double seconds) =>
            winner.Character.Name == unlucky ? throw new InvalidOperationException() : [];
    }
}
