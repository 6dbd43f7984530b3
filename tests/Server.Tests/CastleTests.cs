/*
 * Plays the contest for a castle from the bids through the siege to ownership, with clients of
 * three clan masters and one plain member. The constructor starts a server that saves into a
 * temporary folder, so that Restart can replace it and show what outlives it. Requests go through
 * the clients, while chat commands such as "//siege ready" move the contest to the phase a test
 * needs. Capital, buffs and storage are then read from the server's own state, and castles mostly
 * as a client sees them.
 */
using Orvane.Practice;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class CastleTests : ServerTest
{
    const int Castle = 2101, Territory = 1102;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    /// <summary>
    /// Not readonly, because Restart puts new clients in their place.
    /// </summary>
    ScriptedClient ann, bob, cy, dan;

    /// <summary>Ann, Bob and Cyra are masters of clans with some capital, Dan is a member of Ann's.</summary>
    public CastleTests()
    {
        Replace(Options with { SaveFile = Path.Combine(folder.FullName, "world.json"), HasMonsters = false });
        ann = Enter("Ann");
        bob = Enter("Bob");
        cy = Enter("Cyra");
        dan = Enter("Dan");
        foreach (string master in new[] { "Ann", "Bob", "Cyra" })
            Server.Command(master, "//clan 3");
        Server.With("Ann", player => player.Clan!.Add(player.Server.Characters.Find("Dan")!));
    }

    public override void Dispose()
    {
        // The base goes first, since its server has its save file in the folder deleted next.
        base.Dispose();
        folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("as a member", ClanStatus.OnlyMaster)]
    [InlineData("as a stranger", NOT_JOINED_CLAN)]
    [InlineData("for a made-up castle", NOT_FOUND_GAME_DATA)]
    [InlineData("too little", CastleStatus.BidTooLow)]
    [InlineData("less than nothing", CastleStatus.BidTooLow)]
    [InlineData("too little over the leader", CastleStatus.BidTooLow)]
    [InlineData("more than the funds", NOT_ENOUGH_CLAN_CAPITAL)]
    [InlineData("more than an int", NOT_ENOUGH_CLAN_CAPITAL)]
    [InlineData("for a second castle", BID_ON_OTHER_CASTLE)]
    [InlineData("for another clan", NOT_JOINED_CLAN)]
    [InlineData("with a small clan", CastleStatus.ClanLevel)]
    [InlineData("as an owner", CastleStatus.HoldsCastle)]
    [InlineData("too late", CastleStatus.BiddingIsClosed)]
    [InlineData("nobody extends", CastleStatus.BiddingIsClosed)]
    [InlineData("withdraw as a member", ClanStatus.OnlyMaster)]
    [InlineData("withdraw nothing", CastleStatus.NoBid)]
    [InlineData("withdraw too late", CastleStatus.BiddingIsClosed)]
    [InlineData("announce without a castle", CastleStatus.NoCastle)]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt, int refusal)
    {
        // Bob's 2000 is the bid that the cases build on: it makes him the leader at the castle, so
        // 2099 is too little there, and it bars him from bidding on the territory. No case changes
        // that bid before its own request.
        Succeed(bob, new BidForCastle { castle_id = Castle, bid_money = 2000 });
        // The arms only prepare and return a request, which is sent further down. "More than an
        // int" uses 4294967296, which would be 0 if cut to 32 bits and so be refused as too low;
        // the expected refusal for lack of capital shows that the whole number is compared. The
        // cast in the last arm gives all arms one common type.
        var (who, request) = attempt switch
        {
            "as a member" => (dan, Bid(Castle, 3000)),
            "as a stranger" => (Enter("Eve"), Bid(Castle, 3000)),
            "for a made-up castle" => (ann, Bid(7, 3000)),
            "too little" => (ann, Bid(Territory, 499)),
            "less than nothing" => (ann, Bid(Territory, -1)),
            "too little over the leader" => (ann, Bid(Castle, 2099)),
            "more than the funds" => (ann, Bid(Castle, 1_000_000)),
            "more than an int" => (ann, new SetBidding { clanId = ClanOf("Ann"), castleId = Castle, biddingPrice = 1L << 32 }),
            "for a second castle" => (bob, Bid(Territory, 500)),
            "for another clan" => (ann, new SetBidding { clanId = ClanOf("Bob"), castleId = Castle, biddingPrice = 3000 }),
            "with a small clan" => (After(ann, "//demote"), Bid(Castle, 3000)),
            "as an owner" => (After(ann, "//castle"), Bid(Territory, 500)),
            "too late" => (After(ann, "//siege ready"), Bid(Castle, 3000)),
            "nobody extends" => (After(ann, "//siege extended"), Bid(Territory, 500)),
            "withdraw as a member" => (dan, new CancelBidCastle()),
            "withdraw nothing" => (ann, new CancelBidCastle()),
            "withdraw too late" => (After(bob, "//siege ready"), new CancelBidCastle()),
            _ => (ann, (IExtensible)new ChangeOccupiedCastleNotice { text = "Ours" }),
        };
        // Taken after the switch, so that a demotion, a siege phase or a newcomer set up by an arm
        // does not count as a change made by the refused request.
        string before = Everything();

        Assert.Equal(refusal, StatusOf(who, request));
        Assert.Equal(before, Everything());
    }

    [Fact]
    public void WhoIsOutbidGetsItBackOnceAndTheWinnerHasTheCastleAlsoAfterARestart()
    {
        long capital = CapitalOf("Ann");
        Succeed(ann, Bid(Castle, 1000));
        Succeed(bob, Bid(Castle, 1100));
        Succeed(cy, Bid(Castle, 1500));
        // Ann has been outbid twice by now, but her 1000 stays with the bid until the bidding is
        // over.
        Assert.Equal(capital - 1000, CapitalOf("Ann"));

        Clock.Advance(TimeSpan.SecondsPerDay);
        Restart();
        Assert.Equal(1500, Seen(ann).first_bid!.clan_capital);
        Server.Command("Ann", "//siege ready");
        Restart();
        Server.Command("Ann", "//clock 2m");
        Pass(2);
        // The two highest bidders go into the siege and both have paid: Cyra 1500 and Bob 1100.
        // Only Ann, the third, has her 1000 back. The restart between closing and settling must
        // neither lose nor repeat that, hence the exact sums and the single mail.
        Assert.Equal((capital, capital - 1100, capital - 1500), (CapitalOf("Ann"), CapitalOf("Bob"), CapitalOf("Cyra")));
        Assert.Single(Server.With("Ann", player => player.State<Mailbox>().Mails), mail => mail.text == "Mail_Castle_Outbid");
        Assert.Null(ann.Request<RequestCastleOfClan.Result>(new RequestCastleOfClan()).castle);
        Assert.Equal(Castle, bob.Request<RequestCastleOfClan.Result>(new RequestCastleOfClan()).castle?.castle_id);

        Server.Command("Ann", "//siege end");
        Restart();
        Assert.True(cy.Request<GetClanResult>(new GetClan()).clan is { own_castle: true, castle_id: Castle });
        Assert.Null(bob.Request<RequestCastleOfClan.Result>(new RequestCastleOfClan()).castle);
        // The end of the siege moves no capital: Bob, who lost, does not get his 1100 back.
        Assert.Equal((capital, capital - 1100, capital - 1500), (CapitalOf("Ann"), CapitalOf("Bob"), CapitalOf("Cyra")));
    }

    [Fact]
    public void ABidIsWithdrawnForAFeeAndRaisedOnlySoOftenInTheExtension()
    {
        long capital = CapitalOf("Ann");
        Succeed(ann, Bid(Castle, 1050));
        Succeed(ann, new CancelBidCastle());
        // The fee on 1050 is 50 and not 52.5, as a plain five percent would be, so the amount pins
        // the rounding too.
        Assert.Equal(capital - 50, CapitalOf("Ann"));

        Succeed(bob, Bid(Castle, 1000));
        Server.Command("Ann", "//siege extended");
        Succeed(ann, Bid(Castle, 1100));
        Succeed(ann, Bid(Castle, 1200));
        // Ann's two raises have brought the castle's count to 2, which stops Bob although he has
        // made none in the extension. Ann herself is refused below with another status, for the
        // raises her own bid has used.
        Assert.Equal(CastleStatus.ExtensionIsFull, StatusOf(bob, Bid(Castle, 1300)));
        Pass(125, step: 1);
        Assert.Equal(CastleStatus.NoMoreRaises, StatusOf(ann, Bid(Castle, 1300)));
        Assert.True(Seen(ann) is { bid: { clan_capital: 1200, extend_count: 2 }, bid_extend_count: 2 });
        Succeed(ann, new CancelBidCastle());
        // Withdrawing empties the bid but keeps its count of 2, so nobody gains new raises by
        // bidding afresh.
        Assert.True(Seen(ann).bid is { clan_capital: 0, extend_count: 2 });
        Assert.Equal(CastleStatus.NoMoreRaises, StatusOf(ann, Bid(Castle, 1300)));
        Pass(240, step: 1);
        Assert.Equal(CastleStatus.BiddingIsClosed, StatusOf(bob, Bid(Castle, 1300)));
    }

    [Fact]
    public void FollowersHearOfOneCastleUntilTheyStopAndEverybodyOfASiege()
    {
        ann.Send(new ReserveUpdateCastle { castle_id = Castle });
        bob.Send(new ReserveUpdateCastle());
        Server.Settle();
        // Following answers at once with the present state: of one castle if an id is given, of
        // both if none is.
        Assert.Equal([Castle], Heard<CastleUpdated>(ann).Select(update => update.castle!.castle_id));
        Assert.Equal([Territory, Castle], Heard<CastleUpdated>(bob).Select(update => update.castle!.castle_id).Order());
        ann.Send(new ReserveUpdateCastle { castle_id = Castle });
        Server.Settle();
        Succeed(cy, Bid(Territory, 500));
        // Empty for two reasons: following the same castle again sends nothing new, and a bid on
        // the territory is not Ann's concern.
        Assert.Empty(Heard<CastleUpdated>(ann));
        Assert.Equal(500, Heard<CastleUpdated>(bob).Single().castle!.first_bid!.clan_capital);

        bob.Send(new CancelReserveUpdateCastle());
        Server.Settle();
        Succeed(ann, Bid(Castle, 1000));
        Succeed(bob, Bid(Castle, 1100));
        Assert.Empty(Heard<CastleUpdated>(bob));
        Assert.Equal([1000, 1100], Heard<CastleUpdated>(ann).Select(update => update.castle!.first_bid!.clan_capital));

        Server.Command("Ann", "//siege battle");
        // Dan follows no castle and still hears both steps, in this order.
        Assert.Equal([4, 5], Heard<CastleBattleNotify>(dan).Select(notice => notice.total_state));
        Assert.Equal(CANNOT_CLAN_ACTIVITY_CASTLE_BATTLE, StatusOf(dan, new LeaveClan()));
    }

    [Fact]
    public void ATownsBidMovesAtAFee()
    {
        long capital = CapitalOf("Ann");
        var bid = new SetBidding { clanId = ClanOf("Ann"), castleId = Castle, biddingPrice = 2000 };
        Succeed(ann, bid);
        bid.castleId = Territory;
        // The first try only asks: it names both castles and leaves the bid where it is. The same
        // request with bidOnAnotherCastle set then moves it.
        Assert.True(ann.Request<SetBidding.Result>(bid) is
        { status: BID_ON_OTHER_CASTLE, castleName_BiddedBefore: "Greywatch", castleName_BiddedNow: "Amber Lodge" });
        bid.bidOnAnotherCastle = true;
        Succeed(ann, bid);

        // The 2000 stays in the bid and the move costs 100 on top.
        Assert.Equal(capital - 2100, CapitalOf("Ann"));
        var towns = bob.Request<GetCastleOccupiedInfo.Result>(new GetCastleOccupiedInfo())._castleInfos;
        // The castle is empty again and back at its minimum of 1000. The territory now has Ann's
        // 2000, so the next bid there must be at least 100 more, 2100.
        Assert.Equal([1000, 2100], towns.Select(town => town.minBiddingPrice));
        Assert.Equal([0, 1], towns.Select(town => town.participatingClansInfo.Count));
    }

    [Fact]
    public void AnOwnersMembersHaveTheBuffsAndItsStorageTheGoodsUntilTheCastleIsLost()
    {
        Server.Command("Ann", "//castle");
        Assert.Equal([920001, 920002], BuffsOf("Dan"));
        // As a save from before the castle made anything.
        Server.With("Ann", player => player.Server.Castles.Find(Castle)!.Production.Clear());
        Restart();
        double now = Server.With("Ann", player => player.Server.Now);
        // A castle loaded without production starts it now, not at some time in the past that
        // would yield goods at once.
        Assert.All(Seen(ann).products, product => Assert.InRange(product.started_at, now - 60, now));
        int before = Ingots();
        Server.Command("Ann", "//clock 2h");
        // Given a second time, the command takes the castle away again.
        Server.Command("Ann", "//castle");

        Assert.Empty(BuffsOf("Dan"));
        Assert.Equal(before + 12, Ingots());

        // The list is filled inside the call, so that the buffs are not read later, outside
        // Server.With.
        IEnumerable<int> BuffsOf(string name) =>
            Server.With(name, player => player.Buffs.Select(buff => buff.Kind.id).ToList());

        int Ingots() => Server.With("Ann", player => player.Clan!.Storage.Bags.SelectMany(bag => bag.items)
            .Where(item => item.data_id == 40013).Sum(item => item.count));
    }

    static BidForCastle Bid(int castle, int amount) => new() { castle_id = castle, bid_money = amount };

    /// <summary>
    /// Empties the whole inbox, not only the messages of type T, so each call tells what came since
    /// the last one and anything else must be read before it.
    /// </summary>
    List<T> Heard<T>(ScriptedClient client)
    {
        Server.Settle();
        client.Update();
        var heard = client.Inbox.OfType<T>().ToList();
        client.Inbox.Clear();
        return heard;
    }

    /// <summary>
    /// The bid in the answer is that of the asking client's clan, so it matters who asks.
    /// </summary>
    static TCastle Seen(ScriptedClient client) =>
        client.Request<RequestCastle.Result>(new RequestCastle { castle_id = Castle, with_detail = true }).castle!;

    /// <summary>
    /// Starts a new server on the same options and so the same save file. The old clients belong to
    /// the old server, so all four log in again; a client kept in a local variable would be stale.
    /// </summary>
    void Restart()
    {
        Replace(Server.Options);
        ann = Return("Ann");
        bob = Return("Bob");
        cy = Return("Cyra");
        dan = Return("Dan");
    }

    ScriptedClient Return(string name)
    {
        var client = Connect(name);
        client.LogIn();
        return client;
    }

    /// <summary>
    /// Runs the command as Ann whoever is passed, and returns that client so that a switch arm can
    /// prepare and pick the sender in one expression. "//demote" is handled here and never reaches
    /// the server as a command.
    /// </summary>
    ScriptedClient After(ScriptedClient who, string command)
    {
        if (command == "//demote")
            Server.With("Ann", player => player.Clan!.Record.level = 1);
        else
            Server.Command("Ann", command);
        return who;
    }

    void Succeed(ScriptedClient who, IExtensible request) => Assert.Equal(SUCCESS, StatusOf(who, request));

    long ClanOf(string name) => Server.With(name, player => player.Clan!.ID);

    long CapitalOf(string name) => Server.With(name, player => player.Clan!.Record.game_money);

    /// <summary>
    /// Two equal texts mean that nothing changed in what is saved of clans and castles. A tuple
    /// keeps its items in fields, which System.Text.Json skips by default, so the comparison relies
    /// on options that include them.
    /// </summary>
    string Everything() => Server.With("Ann", player =>
        System.Text.Json.JsonSerializer.Serialize((player.Server.Clans, player.Server.Castles), SaveFormat.Options));
}
