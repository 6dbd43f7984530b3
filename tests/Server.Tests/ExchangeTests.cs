/*
 * Checks Exchange, which gathers payments, gains and moves for one player and then carries out all
 * of them or none at Commit, which returns a status. Changes are compared in the encoded record,
 * and what the client learns is read from Ada's inbox. The helper Commit runs an exchange that
 * must succeed and settles the server, so that the messages have arrived. The last test saves a
 * world and starts it again from the same file.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ExchangeTests : ServerTest
{
    const int Sword = 10000, Potion = 30001, Hide = 40001, FarmerSet = 33001;

    readonly ScriptedClient ada;

    public ExchangeTests()
    {
        ada = Enter("Ada");
        // Drops what came with entering, so that the tests see only what their exchange sends.
        ada.Inbox.Clear();
    }

    /// <summary>
    /// The last step of each exchange, which must spoil the steps before it. Several amounts fail
    /// only together with others: of 200 gold 10 are already paid, so 195 is too much for the 190
    /// left, and two takes of 3 ask for 6 from a stack of 5.
    /// </summary>
    static readonly Dictionary<string, (int Status, Action<Exchange, Player> Last)> refusals = new()
    {
        ["too poor"] = (NOT_ENOUGH_GAME_MONEY, (exchange, _) => exchange.Pay(GOLD, 195)),
        ["too few rubies"] = (NOT_ENOUGH_CASH_MONEY, (exchange, _) => exchange.Pay(RUBY, long.MaxValue)),
        ["a negative price"] = (BAD_REQUEST, (exchange, _) => exchange.Pay(GOLD, -1)),
        ["a negative gain"] = (BAD_REQUEST, (exchange, _) => exchange.Give(Hide, -1)),
        ["an unknown item"] = (NOT_FOUND_GAME_DATA, (exchange, _) => exchange.Give(123456789)),
        ["no room"] = (BAG_FULL, (exchange, _) => exchange.Give(Sword, 1000)),
        ["another's item"] = (NOT_FOUND_ITEM, (exchange, _) => exchange.Take(987654, 1)),
        ["a count of -1"] = (BAD_REQUEST, (exchange, player) => exchange.Take(Held(player, 30011).id, -1)),
        ["a stack twice"] = (NOT_ENOUGH_ITEM, (exchange, player) =>
            exchange.Take(Held(player, 30011).id, 3).Take(Held(player, 30011).id, 3)),
        ["what is worn"] = (ITEM_EQUIPPED, (exchange, player) => exchange.Take(Held(player, Sword).id, 1)),
        ["what is worn, by its kind"] = (NOT_ENOUGH_ITEM, (exchange, _) => exchange.Pay(Sword, 1)),
        ["a bag that is none"] = (BAD_REQUEST, (exchange, player) => exchange.Move(Held(player, 30011).id, 1, GAME_BAG, 5)),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    [Theory, MemberData(nameof(Refusals))]
    public void AnExchangeThatFailsHalfwayChangesAndSendsNothing(string name)
    {
        byte[] before = Server.With("Ada", player => WireCodec.Encode(player.Character.Record));

        int status = Server.With("Ada", player =>
        {
            // These steps would succeed on their own and touch the purse, the bag and the
            // experience, so any of them carried out too early would show in the record.
            var exchange = new Exchange(player).Pay(GOLD, 10).Pay(Potion, 10).Give(Hide, 3).Give(RUBY, 5).Give(EXP, 500);
            refusals[name].Last(exchange, player);
            return exchange.Commit();
        });
        Server.Settle();

        Assert.Equal(refusals[name].Status, status);
        Assert.Equal(before, Server.With("Ada", player => WireCodec.Encode(player.Character.Record)));
        // Pings come whether or not anything is exchanged, so they are left out.
        Assert.DoesNotContain(ada.Inbox, record => record is not Ping);
    }

    [Fact]
    public void TheClientIsToldOfEachStackThePurseAndTheLevel()
    {
        // From 200 gold, 10 potions and 5 of item 30011 this leaves 150, 0 and 7. An emptied stack
        // is reported with a count of 0. Swords do not stack, so two of them arrive as two items
        // with ids of their own. The 120 experience pays 100 for level 2 and leaves 20.
        Commit(player => new Exchange(player).Pay(GOLD, 50).Pay(Potion, 10).Give(30011, 2).Give(Sword, 2).Give(EXP, 120));

        var stacks = ada.Inbox.OfType<UpdateBagItem>().Select(update => update.item!).ToList();
        Assert.Equal([(Potion, 0), (30011, 7), (Sword, 1), (Sword, 1)], stacks.Select(stack => (stack.data_id, stack.count)));
        Assert.Distinct(stacks.Select(stack => stack.id));
        // One for each stack gained: item 30011 and the two swords. The potions were paid and are
        // not announced.
        Assert.Equal(3, ada.Inbox.OfType<GotBagItem>().Count());
        var records = ada.Inbox.OfType<PlayerUpdated>().Select(update => update.player!).ToList();
        // The purse is in the first of the records sent and the new level in the last.
        Assert.Equal((150, 20), (records[0].currency!.gold, records[0].currency!.ruby));
        Assert.Equal((2, 20, 1), (records[^1].@public!.level, records[^1].@private!.exp, records[^1].@private!.skill_point));
    }

    [Fact]
    public void WhatDoesNotFitIsMailedAndCanBeCollectedOnceThereIsRoom()
    {
        // The free places in the bag. As a sword needs one of its own, one more than this number
        // is sure to overflow.
        int room = Server.With("Ada", player => player.Record.gameBag!.capacity - player.Record.gameBag.items.Count);

        Commit(player => new Exchange(player).Give(Sword, room + 1).MailOverflow());

        var mail = Assert.Single(Server.With("Ada", player => player.State<Mailbox>().Mails));
        Assert.Single(ada.Inbox.OfType<GotMail>());
        // Check gives the status that the exchange would have without carrying it out, so the mail
        // is still there for the next line.
        Assert.Equal(BAG_FULL, Server.With("Ada", player => new Exchange(player).Give(mail).Check()));
        // Paying all ten potions frees a place for the sword from the mail. The gain is named
        // before the payment, so room is judged for the exchange as a whole.
        Commit(player => new Exchange(player).Give(mail).Pay(Potion, 10));
        // The sword that Ada wears is not part of this count.
        Assert.Equal(room + 1, Server.With("Ada", player => player.CountOf(Sword)));
    }

    [Fact]
    public void ExpiredStacksDoNotCountAndThoseAboutToExpireGoFirst()
    {
        // After seven seconds the four are expired, so 10 + 2 = 12 count. Paying 3 uses up the two
        // that last a day and takes one of the ten, leaving 9. The expired four still lie in the
        // bag but cannot be spent.
        Commit(player => new Exchange(player).Give([new PackItem(Potion, count: 4, seconds: 5), new(Potion, count: 2, days: 1)]));
        Pass(7, step: 1);

        Assert.Equal(12, Server.With("Ada", player => player.CountOf(Potion)));
        Commit(player => new Exchange(player).Pay(Potion, 3));
        Assert.Equal([9, 4], Server.With("Ada", player =>
            player.Character.Record.gameBag!.items.Where(item => item.data_id == Potion).Select(item => item.count).ToList()));
    }

    [Fact]
    public void ASetGivesAllThatItHolds()
    {
        var (received, listed) = Server.With("Ada", player =>
        {
            var box = ResourceItem.Get(FarmerSet)!;
            var exchange = new Exchange(player).GiveContents(box);
            Assert.Equal(SUCCESS, exchange.Commit());
            return (exchange.Received, box.AddItems);
        });

        Assert.NotEmpty(received);
        // The contents must arrive in the order in which the set lists them, since the two
        // sequences are compared entry by entry.
        Assert.Equal(listed.Select(entry => (entry.id, entry.count)), received.Select(item => ((long)item.data_id, item.count)));
    }

    [Fact]
    public void AfterARestartAWornItemIsStillOneItemAndStorageAndMailAreThere()
    {
        var folder = Directory.CreateTempSubdirectory();
        var options = Options with { SaveFile = Path.Combine(folder.FullName, "world.json") };
        // Starts a world on a new save file; the second Replace with the same options reads back
        // what this one has saved.
        Replace(options);
        Enter("Bea");
        Server.With("Bea", player =>
        {
            Mailbox.Send(player.Character, MailType.NORMAL, "Hello", [new PackItem(Hide, count: 2)]);
            return new Exchange(player).Move(Held(player, Potion).id, 4, GAME_BAG, STORAGE).Commit();
        });

        Replace(options);
        Connect("Bea").LogIn();

        var character = Server.With("Bea", player => player.Character);
        // Equal values are not enough: the worn weapon and the entry in the bag must be one object
        // after loading, or a change to one would not show in the other.
        Assert.Same(
            character.Record.gameBag!.items.Find(item => item.data_id == Sword), character.Record.clothes!.equip_slot!.weapon);
        Assert.Equal(4, Assert.Single(character.Bag(STORAGE)!.items).count);
        Assert.Equal(2, Assert.Single(Assert.Single(character.State<Mailbox>().Mails).items).count);
        // Stops the server before its save folder is deleted.
        Server.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Takes the first stack of that kind and throws if there is none, so a test must name
    /// something the player holds.
    /// </summary>
    static TItem Held(Player player, int dataID) => player.Character.Record.gameBag!.items.First(item => item.data_id == dataID);

    void Commit(Func<Player, Exchange> exchange)
    {
        Assert.Equal(SUCCESS, Server.With("Ada", player => exchange(player).Commit()));
        Server.Settle();
    }
}
