using Orvane.Practice;
using ProtoBuf;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

/// <summary>Ann is the master of a clan with some capital, Bob a member, and Eve a stranger.</summary>
public sealed class ClanWealthTests : ServerTest
{
    const int Capital = 1000, Potion = 30001, Sword = 22001;

    readonly ScriptedClient ann, bob, eve;
    readonly TPlayer[] people;

    public ClanWealthTests()
    {
        (ann, bob, eve) = (Enter("Ann"), Enter("Bob"), Enter("Eve"));
        people = [.. new[] { "Ann", "Bob", "Eve" }.Select(name => new TPlayer { id = Server.With(name, one => one.Character.ID) })];
        Server.With("Ann", player =>
        {
            var clan = Server.Clans.Found(player.Character, new TClan { name = "Oaks" });
            clan.Add(Server.Characters.Find("Bob")!);
            clan.AddCapital(Capital);
            clan.Store(player.Character, ItemMaker.Make(Server, Potion, 5));
            return 0;
        });
    }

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
    public void WhatMayNotBeDoneIsRefusedAndChangesNothing(string attempt, int refusal)
    {
        long potions = Bag(ClanStorage.Kind.Potion).items.Single().uid;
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
            _ => (ann, Share(1, 1, 0)),
        };
        string before = Everything();

        Assert.Equal(refusal, StatusOf(who, request));
        Assert.Equal(before, Everything());
    }

    [Fact]
    public void TheMasterHandsOutWhatTheStorageHolds()
    {
        long potions = Bag(ClanStorage.Kind.Potion).items.Single().uid;

        Assert.Equal(SUCCESS, StatusOf(ann, Share(potions, 2, 0, 1)));

        Assert.Equal(1, Bag(ClanStorage.Kind.Potion).items.Single().item!.count);
        Assert.Equal(2, Server.With("Bob", player => player.State<Mailbox>().Mails[^1].items.Single().count));
        Assert.Equal([("Bob", 2), ("Ann", 2)], LogOf(1, 5).Select(entry => (entry.playerName, entry.item!.count)));
    }

    [Fact]
    public void WhatFindsNoRoomWaitsUntilTheMasterMakesSome()
    {
        Server.With("Ann", player =>
        {
            player.Clan!.Store(player.Character, Enumerable.Range(0, 8).Select(_ => ItemMaker.Make(Server, Sword)));
            return 0;
        });
        var waiting = Waiting();
        Assert.Equal((6, 2), (Bag(ClanStorage.Kind.Armor).items.Count, waiting.Count));
        var takeIn = new RetrieveClanStorage { itemID = waiting[0].uid };
        Assert.Equal(STORAGE_FULL, StatusOf(ann, takeIn));

        Assert.Equal(SUCCESS, StatusOf(ann, new ClanUnlockStorage { bag_id = (int)ClanStorage.Kind.Armor }));
        Assert.Equal(SUCCESS, StatusOf(ann, takeIn));
        Assert.Equal(NOT_FOUND_ITEM, StatusOf(ann, takeIn));

        Assert.Equal((7, 1, 2), (Bag(ClanStorage.Kind.Armor).items.Count, Waiting().Count, Bag(ClanStorage.Kind.Armor).unlockedRowCount));
        Assert.Equal(Capital - 500, bob.Request<GetClanResult>(new GetClan()).clan!.game_money);
    }

    [Fact]
    public void TheLogEndsAndNamesEachEntryOnce()
    {
        Server.With("Ann", player =>
        {
            player.Clan!.Store(player.Character, Enumerable.Range(10, 10).Select(count => ItemMaker.Make(Server, Potion, count)));
            return 0;
        });

        List<int> seen = [];
        long start = -1;
        while (LogOf(0, 5, start) is { Count: > 0 } page)
        {
            seen.AddRange(page.Select(entry => entry.item!.count));
            start = page[^1].id;
        }

        Assert.Equal([.. Enumerable.Range(10, 10).Reverse(), 5], seen);
    }

    ClanBagItemDistribute Share(long uid, int count, params int[] receivers)
    {
        var request = new ClanBagItemDistribute { uid = uid, count = count };
        request.players.AddRange(receivers.Select(index => people[index]));
        return request;
    }

    ClanBagItemList.Result Bag(ClanStorage.Kind kind) =>
        bob.Request<ClanBagItemList.Result>(new ClanBagItemList { bagID = (int)kind });

    List<TClanBagExcessBaggage> Waiting() =>
        bob.Request<ClanBagExcessBaggageList.Result>(new ClanBagExcessBaggageList { count = 10 }).baggages;

    List<TClanStorageHistory> LogOf(int bagID, int count, long start = -1) => bob.Request<ClanBagHistorieList.Result>(
        new ClanBagHistorieList { bagID = bagID, start = start, count = count }).histories;

    string Everything() => Server.With("Ann", player => System.Text.Json.JsonSerializer.Serialize(
        (player.Server.Clans, player.Server.Characters.All.Select(one => (one.Record, one.State<Mailbox>()))),
        SaveFormat.Options));
}
