/*
 * Checks what a clan owns and what its members get from it: storage and its log, donations, the
 * clan shop, gifts and buffs. The constructor builds the clan directly on the server, with fixed
 * capital and five potions, so the amounts in the tests can be reckoned from there. Requests then
 * go out as Ann, Bob or Eve, and Bob's view is used to read the storage back. As refusals must
 * leave no trace, one theory compares a snapshot of clans, records and mailboxes around each
 * refused request.
 */
using Orvane.Practice;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>Ann is the master of a clan of level 2 with some capital, Bob a member for two days, and Eve a stranger.</summary>
public sealed class ClanWealthTests : ServerTest
{
    const int Capital = 1000, Potion = 30011, Shield = 22001;
    /// <summary>
    /// Supplies and goods are separate entries: the master activates a supply, such as
    /// CatalystSupply, and members then buy the goods, such as Catalyst. Using one in place of the
    /// other is refused. Treat is bought through BuyShopProduct instead.
    /// </summary>
    const int PotionSupply = 911, Potions = 901, ScrollSupply = 912, CatalystSupply = 913, Catalyst = 903, Treat = 909201;
    /// <summary>
    /// Both are buffs paid from the clan's capital. Horn is there to be too dear once Feast has
    /// been started and raised.
    /// </summary>
    const int Feast = 921, Horn = 922;

    readonly ScriptedClient ann, bob, eve;
    readonly TPlayer[] people;

    public ClanWealthTests()
    {
        ann = Enter("Ann");
        bob = Enter("Bob");
        eve = Enter("Eve");
        // Share picks receivers by their place in this list: 0 is Ann, 1 is Bob, 2 is Eve. The
        // entries carry an ID and nothing else.
        people = [.. new[] { "Ann", "Bob", "Eve" }.Select(name => new TPlayer { id = Server.With(name, one => one.Character.ID) })];
        // Built by direct calls, so that no founding price or application plays a part in the
        // amounts below.
        Server.With("Ann", player =>
        {
            var clan = Server.Clans.Found(player.Character, new TClan { name = "Oaks" });
            clan.Add(Server.Characters.Find("Bob")!);
            clan.RaiseTo(2);
            clan.AddCapital(Capital);
            foreach (var member in clan.Members)
                member.Record.clan!.joined_at -= 2 * TimeSpan.SecondsPerDay;
            clan.Store(player.Character, ItemMaker.Make(Server, Potion, 5));
        });
    }

    /// <summary>
    /// Each row names an attempt and the status it must get. A new row needs its own arm in the
    /// switch, because the last arm takes any text not listed, as it does for "raise a buff as a
    /// member".
    /// </summary>
    [Theory]
    [InlineData("look in as a stranger", NOT_JOINED_CLAN)]
    [InlineData("look into no bag", BAD_REQUEST)]
    [InlineData("read no log", BAD_REQUEST)]
    [InlineData("unlock as a member", ClanStatus.OnlyMaster)]
    [InlineData("unlock no bag", BAD_REQUEST)]
    [InlineData("take in as a member", ClanStatus.OnlyMaster)]
    [InlineData("take in what does not wait", NOT_FOUND_ITEM)]
    [InlineData("hand out as a member", ClanStatus.OnlyMaster)]
    [InlineData("hand out nothing", BAD_REQUEST)]
    [InlineData("hand out less than nothing", BAD_REQUEST)]
    [InlineData("hand out to nobody", BAD_REQUEST)]
    [InlineData("hand out to one twice", BAD_REQUEST)]
    [InlineData("hand out to a stranger", ClanStatus.NotAMember)]
    [InlineData("hand out too much", NOT_ENOUGH_ITEM)]
    [InlineData("hand out what is not there", NOT_FOUND_ITEM)]
    [InlineData("donate as a stranger", NOT_JOINED_CLAN)]
    [InlineData("donate without gold", NOT_ENOUGH_GAME_MONEY)]
    [InlineData("donate no step", BAD_REQUEST)]
    [InlineData("donate without a seal", NOT_ENOUGH_ITEM)]
    [InlineData("donate minus one seal", BAD_REQUEST)]
    [InlineData("pay for more before the free ones are used", BAD_REQUEST)]
    [InlineData("supply as a member", ClanStatus.OnlyMaster)]
    [InlineData("supply above the clan's level", ClanStatus.LevelTooLow)]
    [InlineData("supply what is no supply", NOT_FOUND_GAME_DATA)]
    [InlineData("buy what is not supplied", ClanStatus.NotSupplied)]
    [InlineData("buy a supply", NOT_FOUND_GAME_DATA)]
    [InlineData("buy as a stranger", NOT_JOINED_CLAN)]
    [InlineData("treat no clan", NOT_JOINED_CLAN)]
    [InlineData("start a buff as a member", ClanStatus.OnlyMaster)]
    [InlineData("start no buff", NOT_FOUND_GAME_DATA)]
    [InlineData("raise a buff as a member", ClanStatus.OnlyMaster)]
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt, int refusal)
    {
        // Several attempts need the real ID of the stored potions, so that they fail for the
        // sender, the count or the receivers and not for a missing item. Share(potions, 3, 0, 1)
        // asks for 3 each for two people, 6 in all, where 5 are stored.
        long potions = FindPotions().uid;
        (ScriptedClient who, IExtensible request) = attempt switch
        {
            "look in as a stranger" => (eve, (IExtensible)new ClanBagItemList()),
            "look into no bag" => (ann, new ClanBagItemList { bagID = -1 }),
            "read no log" => (ann, new ClanBagHistorieList { bagID = 2, start = -1, count = 5 }),
            "unlock as a member" => (bob, new ClanUnlockStorage()),
            "unlock no bag" => (ann, new ClanUnlockStorage { bag_id = 4 }),
            "take in as a member" => (bob, new RetrieveClanStorage { itemID = potions }),
            "take in what does not wait" => (ann, new RetrieveClanStorage { itemID = potions }),
            "hand out as a member" => (bob, Share(potions, 1, 1)),
            "hand out nothing" => (ann, Share(potions, 0, 0)),
            "hand out less than nothing" => (ann, Share(potions, -1, 0)),
            "hand out to nobody" => (ann, Share(potions, 1)),
            "hand out to one twice" => (ann, Share(potions, 1, 1, 1)),
            "hand out to a stranger" => (ann, Share(potions, 1, 0, 2)),
            "hand out too much" => (ann, Share(potions, 3, 0, 1)),
            "hand out what is not there" => (ann, Share(1, 1, 0)),
            "donate as a stranger" => (eve, new ClanDonate { type = 1, count = 1 }),
            "donate without gold" => (bob, new ClanDonate { type = 1, count = 5 }),
            "donate no step" => (bob, new ClanDonate { type = 1, count = 6 }),
            "donate without a seal" => (bob, new ClanDonate { count = 1 }),
            "donate minus one seal" => (bob, new ClanDonate { count = -1 }),
            "pay for more before the free ones are used" => (bob, new ClanDonationReset { type = 1 }),
            "supply as a member" => (bob, new ClanActivateShopItem { shop_data_id = PotionSupply }),
            "supply above the clan's level" => (ann, new ClanActivateShopItem { shop_data_id = ScrollSupply }),
            "supply what is no supply" => (ann, new ClanActivateShopItem { shop_data_id = Potions }),
            "buy what is not supplied" => (bob, new ClanBuyShopItem { shop_data_id = Potions, buy_count = 1 }),
            "buy a supply" => (bob, new ClanBuyShopItem { shop_data_id = PotionSupply, buy_count = 1 }),
            "buy as a stranger" => (eve, new ClanBuyShopItem { shop_data_id = Potions, buy_count = 1 }),
            "treat no clan" => (eve, new BuyShopProduct { product_id = Treat, buy_count = 1 }),
            "start a buff as a member" => (bob, new ClanBuyBuff { clan_product_id = Feast }),
            "start no buff" => (ann, new ClanBuyBuff { clan_product_id = PotionSupply }),
            _ => (bob, new ClanUpgradeBuff { clan_product_id = Feast }),
        };
        // Mailboxes are part of the snapshot, so a refused handing out that still sent mail would
        // be noticed.
        string before = Everything();

        Assert.Equal(refusal, StatusOf(who, request));
        Assert.Equal(before, Everything());
    }

    [Fact]
    public void TheMasterHandsOutWhatTheStorageHolds()
    {
        long potions = FindPotions().uid;

        // The count is per receiver: 2 for Ann and 2 for Bob leave 1 of the 5. Success has its own
        // status here, HandedOut, and not SUCCESS.
        Assert.Equal(ClanStatus.HandedOut, StatusOf(ann, Share(potions, 2, 0, 1)));

        Assert.Equal(1, FindPotions().item!.count);
        Assert.Equal(2, Server.With("Bob", player => player.State<Mailbox>().Mails[^1].items.Single().count));
        // Log 1 holds what was handed out, one entry per receiver with the latest first. The
        // potions stored at the start don't appear in it.
        Assert.Equal([("Bob", 2), ("Ann", 2)], LogOf(1, 5).Select(entry => (entry.playerName, entry.item!.count)));
    }

    [Fact]
    public void WhatFindsNoRoomWaitsUntilTheMasterMakesSome()
    {
        // An armour bag that has held nothing reports 0, which the storing below must change.
        Assert.Equal(0, Bag(ClanStorage.Kind.Armor).lastUpdatedID);
        // Of the 8 shields 6 find room and 2 wait. Storing more than fits is no failure.
        Server.With("Ann", player => player.Clan!.Store(
            player.Character, Enumerable.Range(0, 8).Select(_ => ItemMaker.Make(Server, Shield))));
        var waiting = Waiting();
        Assert.Equal((6, 2), (Bag(ClanStorage.Kind.Armor).items.Count, waiting.Count));
        Assert.NotEqual(0, Bag(ClanStorage.Kind.Armor).lastUpdatedID);
        var takeIn = new RetrieveClanStorage { itemID = waiting[0].uid };
        Assert.Equal(STORAGE_FULL, StatusOf(ann, takeIn));

        // Unlocking makes room but moves nothing by itself: the shield has to be asked for again.
        // Afterwards 7 are in the bag and 1 still waits.
        Assert.Equal(SUCCESS, StatusOf(ann, new ClanUnlockStorage { bag_id = (int)ClanStorage.Kind.Armor }));
        Assert.Equal(SUCCESS, StatusOf(ann, takeIn));
        // Once taken in, the shield no longer waits, so the same request finds nothing.
        Assert.Equal(NOT_FOUND_ITEM, StatusOf(ann, takeIn));

        Assert.Equal((7, 1, 2), (Bag(ClanStorage.Kind.Armor).items.Count, Waiting().Count, Bag(ClanStorage.Kind.Armor).unlockedRowCount));
        // The single unlocking cost 500 of the capital; the attempt that was refused for lack of
        // room cost nothing.
        Assert.Equal(Capital - 500, Own(bob).game_money);
    }

    [Fact]
    public void TheLogEndsAndNamesEachEntryOnce()
    {
        // Ten stacks with counts from 10 to 19. The differing counts serve as names, so an entry
        // read twice or left out shows up in the list.
        Server.With("Ann", player => player.Clan!.Store(
            player.Character, Enumerable.Range(10, 10).Select(count => ItemMaker.Make(Server, Potion, count))));

        List<int> seen = [];
        long start = -1;
        // A start of -1 begins at the latest entry. After that the last ID of a page is the next
        // start and is not repeated itself; an empty page ends the loop.
        while (LogOf(0, 5, start) is { Count: > 0 } page)
        {
            seen.AddRange(page.Where(entry => entry.item!.data_id == Potion).Select(entry => entry.item!.count));
            start = page[^1].id;
        }

        // The latest come first, 19 down to 10, and the 5 potions from the constructor come last.
        Assert.Equal([.. Enumerable.Range(10, 10).Reverse(), 5], seen);
    }

    [Fact]
    public void DonationsAreCountedADayAndRubiesAllowMoreOnce()
    {
        Grant("Bob", ItemIDs.GOLD, 7000);
        Grant("Bob", ItemIDs.RUBY, 10);
        // The count here is the number of steps in one donation, while donatedCoinCount counts
        // donations: three requests of 5 steps give 1, 2 and 3.
        var donate = new ClanDonate { type = 1, count = 5 };
        for (int time = 1; time <= 3; time++)
            Assert.Equal(time, bob.Request<ClanDonate.Result>(donate).donatedCoinCount);
        Assert.Equal(ClanStatus.HasGivenEnough, StatusOf(bob, donate));
        // The reset is possible once the three free donations are used up, and a second one on the
        // same day is refused even before the new ones are touched.
        Assert.Equal(SUCCESS, StatusOf(bob, new ClanDonationReset { type = 1 }));
        Assert.Equal(ALREADY_DONE, StatusOf(bob, new ClanDonationReset { type = 1 }));

        var last = bob.Request<ClanDonate.Result>(donate);
        Assert.Equal((10, 100, 20, 2), (last.resultClanCoin, last.resultClanCapital, last.resultWeekScore, last.resultOtherRewards.Count));
        // Capital doesn't grow evenly with the steps: 5 steps bring 100, but 3 bring 40.
        Assert.Equal(40, bob.Request<ClanDonate.Result>(new ClanDonate { type = 1, count = 3 }).resultClanCapital);
        var clan = Own(bob);
        // Four donations of 100 and one of 40 make 440. The count goes on from 3 to 5 after the
        // reset and doesn't start anew.
        Assert.Equal((Capital + 440, 5, 1), (clan.game_money, clan.@private!.donatedCoinCount, clan.@private.coinResetCount));

        // A new day clears both the donations and the reset.
        Server.Command("Ann", "//clock day");
        Pass(1);
        Assert.True(Own(bob).@private is { donatedCoinCount: 0, coinResetCount: 0 });
    }

    [Fact]
    public void MembersBuyWhatTheMasterSuppliesUntilItRunsOut()
    {
        // Exactly the price of the three catalysts bought below, which leaves 0 coins. The refused
        // requests in between must therefore cost nothing.
        Grant("Bob", ItemIDs.CLAN_COIN, 70);
        Assert.Equal(SUCCESS, StatusOf(ann, new ClanActivateShopItem { shop_data_id = CatalystSupply }));
        Assert.Equal(ALREADY_DONE, StatusOf(ann, new ClanActivateShopItem { shop_data_id = CatalystSupply }));
        Assert.Equal(Capital - 500, Own(bob).game_money);

        Assert.Equal(BAD_REQUEST, StatusOf(bob, Buy(-1)));
        Assert.Equal(SUCCESS, StatusOf(bob, Buy(1)));
        // One is bought already, so 3 more would make 4 against a limit of 3. A request that goes
        // past the limit and one made when the limit is reached get different statuses.
        Assert.Equal(OVER_BUY_LIMIT_COUNT, StatusOf(bob, Buy(3)));
        Assert.Equal(SUCCESS, StatusOf(bob, Buy(2)));
        Assert.Equal(ALREADY_OVER_BUY_MAX_COUNT, StatusOf(bob, Buy(1)));
        Assert.Equal(0, Server.With("Bob", player => player.CountOf(ItemIDs.CLAN_COIN)));
        Assert.Equal((3, 3), PurchasesOf(bob));

        Server.Command("Ann", "//clock 73h");
        // After 73 hours the count of purchases is back at 0 and the supply has ended. There is no
        // Pass in between, so this must show without one.
        Assert.Equal((0, 3), PurchasesOf(bob));
        Assert.Equal(ClanStatus.NotSupplied, StatusOf(bob, Buy(1)));

        static ClanBuyShopItem Buy(int count) => new() { shop_data_id = Catalyst, buy_count = count };
        static (int, int) PurchasesOf(ScriptedClient who) => who.Request<GetMyClanShopInfo.Result>(new GetMyClanShopInfo())
            .limit_products.Where(one => one.product_id == Catalyst).Select(one => (one.buy_count, one.buylimit_count)).Single();
    }

    [Fact]
    public void TheShopsTreatIsForEveryMember()
    {
        // Bob pays alone, but the capital rises by 300 and the gifts reach Ann as well as Bob.
        Grant("Bob", ItemIDs.RUBY, 30);
        Assert.Equal(SUCCESS, StatusOf(bob, new BuyShopProduct { product_id = Treat, buy_count = 1 }));

        Assert.Equal(Capital + 300, Own(ann).game_money);
        Assert.Equal([31004, 30002], Gifts("Ann"));
        Assert.Equal(Gifts("Ann"), Gifts("Bob"));

        // Reads the first item of each gift mail, in the order of the mailbox, so the two gifts
        // are expected as two mails.
        List<int> Gifts(string name) => Server.With(name, player => player.State<Mailbox>().Mails
            .Where(mail => mail.text == "Mail_Clan_Gift").Select(mail => mail.items[0].data_id).ToList());
    }

    [Fact]
    public void ABuffIsOnTheMembersAndGoesWithTheMembership()
    {
        var start = new ClanBuyBuff { clan_product_id = Feast };
        // Measured before the buff starts, as the value Bob and Eve must fall back to.
        long before = Server.With("Bob", player => player.MaxHP);

        Assert.Equal(SUCCESS, StatusOf(ann, start));
        Assert.Equal(ALREADY_DONE, StatusOf(ann, start));
        long level1 = Server.With("Bob", player => player.MaxHP);
        Assert.Equal(SUCCESS, StatusOf(ann, new ClanUpgradeBuff { clan_product_id = Feast }));
        long level2 = Server.With("Bob", player => player.MaxHP);
        Assert.True(before < level1 && level1 < level2);
        // Feast and its raise have used up so much of the 1000 that Horn can't be paid.
        Assert.Equal(NOT_ENOUGH_CLAN_CAPITAL, StatusOf(ann, new ClanBuyBuff { clan_product_id = Horn }));

        Server.With("Ann", player => player.Clan!.Add(Server.Characters.Find("Eve")!));
        // Eve gets the raised buff at once on joining. Comparing her with Bob works because both
        // have the same health without it.
        Assert.Equal(level2, Server.With("Eve", player => player.MaxHP));
        Assert.Equal(SUCCESS, StatusOf(ann, new BanClanMember { playerID = people[2].id }));
        Assert.Equal(before, Server.With("Eve", player => player.MaxHP));
        Server.Command("Ann", "//clock 2h");
        // The buff has run out after two hours, yet Ann still can't start it again: having ended
        // doesn't make it available anew.
        Pass(6);
        Assert.Equal(before, Server.With("Bob", player => player.MaxHP));
        Assert.Equal(ALREADY_DONE, StatusOf(ann, start));
    }

    static TClan Own(ScriptedClient member) => member.Request<GetClanResult>(new GetClan()).clan!;

    void Grant(string name, long itemID, int count) => Server.With(name, player => new Exchange(player).Give(itemID, count).Commit());

    /// <summary>
    /// Single fails if the potions are gone or lie in more than one stack, so this is for tests
    /// that keep the one stack from the constructor. It asks the server afresh each time.
    /// </summary>
    TClanBagItem FindPotions() => Bag(ClanStorage.Kind.Potion).items.Single(entry => entry.item!.data_id == Potion);

    /// <summary>
    /// Builds the request without sending it. Leaving out the receivers gives an empty list, and
    /// naming an index twice puts that person in twice.
    /// </summary>
    ClanBagItemDistribute Share(long uid, int count, params int[] receivers)
    {
        var request = new ClanBagItemDistribute { uid = uid, count = count };
        request.players.AddRange(receivers.Select(index => people[index]));
        return request;
    }

    ClanBagItemList.Result Bag(ClanStorage.Kind kind) =>
        bob.Request<ClanBagItemList.Result>(new ClanBagItemList { bagID = (int)kind });

    /// <summary>
    /// Shows at most 10 waiting items, more than the 2 that are left over here.
    /// </summary>
    List<TClanBagExcessBaggage> Waiting() =>
        bob.Request<ClanBagExcessBaggageList.Result>(new ClanBagExcessBaggageList { count = 10 }).baggages;

    List<TClanStorageHistory> LogOf(int bagID, int count, long start = -1) => bob.Request<ClanBagHistorieList.Result>(
        new ClanBagHistorieList { bagID = bagID, start = start, count = count }).histories;

    /// <summary>
    /// Takes in the whole record and the mailbox of each character, so goods, gold and mail are all
    /// compared. The options must include fields, since value tuples keep their items in them.
    /// </summary>
    string Everything() => Server.With("Ann", player => System.Text.Json.JsonSerializer.Serialize(
        (player.Server.Clans, player.Server.Characters.All.Select(one => (one.Record, one.State<Mailbox>()))),
        SaveFormat.Options));
}
