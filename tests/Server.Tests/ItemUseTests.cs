/*
 * Tests of using items and reading mail, played by one client, Ada, against a running server.
 * Refusals come from a table of named cases, each pairing a status with a function that prepares
 * the server and builds the request; one theory runs them and expects nothing to have changed. The
 * other tests follow successful uses through cooldowns, full bags and expired mail. The helpers at
 * the end change the server first and then return a request, an id or the test itself, so that a
 * preparation can be written as one chain.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class ItemUseTests : ItemHolderTest
{
    const int Potion = 30001, Bread = 31001, Elixir = 32001, Tonic = 32002, Scroll = 32012, WorkSet = 33001, Egg = 40015;
    const int Hide = 40001, Sword = 10000;

    /// <summary>
    /// The key is the name the theory shows. The function receives the running test because ids
    /// exist only once its server does; cases that need no preparation ignore it. In a chain such
    /// as Hurt().IdOf(Potion) the left part takes effect first.
    /// </summary>
    static readonly Dictionary<string, (int, Func<ItemUseTests, IExtensible>)> refusals = new()
    {
        ["another's potion"] = (NOT_FOUND_ITEM, _ => Drink(987654)),
        ["at full health"] = (ALREADY_FULL_HP, test => Drink(test.IdOf(Potion))),
        ["-1 potions"] = (BAD_REQUEST, test => Drink(test.Hurt().IdOf(Potion), -1)),
        ["five potions in one gulp"] = (BAD_REQUEST, test => Drink(test.Hurt().IdOf(Potion), 5)),
        ["bread as a potion"] = (BAD_REQUEST, test => Drink(test.Hurt().Give(Bread))),
        ["while dead"] = (UNIT_DEAD, test => Drink(test.Hurt(1_000_000).IdOf(Potion))),
        ["a sealed potion"] = (CANNOT_USE_ITEM_BY_SEALED, test => Drink(test.Hurt().Give(Potion, item => item.@sealed = true))),
        ["an expired potion"] = (PASSED_ITEM_UNTIL_AT, test => Drink(test.Hurt().Give(Potion, item => item.until_at = 1))),
        ["a material"] = (BAD_REQUEST, test => new UseGameItem { itemID = test.Give(Hide) }),
        ["below the level"] = (LOW_LEVEL, test => new UsePermanentStatItem { item_id = test.Give(Elixir), use_count = 1 }),
        ["a scroll that is not held"] = (NOT_FOUND_ITEM, _ => new UseTeleportScrollItem { data_id = Scroll }),
        ["more eggs than are held"] = (NOT_ENOUGH_ITEM, test => new UseBundleItem { item_id = test.Give(Egg), count = 2 }),
        ["no eggs"] = (BAD_REQUEST, test => new UseBundleItem { item_id = test.Give(Egg), count = 0 }),
        ["a set into a full bag"] = (BAG_FULL, test => new UseSetItem { item_id = test.GiveLast(WorkSet), use_count = 1 }),
        ["another's mail"] = (NOT_FOUND_ITEM, _ => Read(987654)),
        ["one mail twice"] = (NOT_FOUND_ITEM, test => Read([.. Enumerable.Repeat(test.Mail(Sword), 2)])),
        ["a parcel into a full bag"] = (BAG_FULL, test => test.Fill(free: 0).ReadNew(Sword)),
        ["a letter to nobody"] = (NOT_FOUND_CHAT, _ => new SendMail { name = "Nobody" }),
        ["too long a letter"] = (BAD_REQUEST, _ => new SendMail { name = "Ada", content = new string('a', 201) }),
        ["one letter too many"] = (STORAGE_FULL, test => test.WithLetters(300, new SendMail { name = "Ada" })),
        ["a letter without postage"] = (NOT_ENOUGH_GAME_MONEY, test => test.Penniless(new SendMail { name = "Ada" })),
    };

    /// <summary>
    /// Hands out the names only, since a function is no readable test argument; the theory looks
    /// the rest up again by name.
    /// </summary>
    public static TheoryData<string> Refusals => [.. refusals.Keys];

    int MailCount => Server.With("Ada", player => player.State<Mailbox>().Mails.Count);

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // The argument prepare(this) is evaluated before AssertRefused starts, so wounds, gifts
        // and mails made by the preparation do not count as changes caused by the refused request.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void APotionCoolsWhicheverMessageDrankIt()
    {
        Server.Command("Ada", "//level 30");
        // Health is read after the wound, so it is the base to which the potion's 60 points are
        // added.
        long hp = Hurt(200).Server.UnitOf("Ada").hp;

        Assert.Equal(SUCCESS, StatusOf(Drink(IdOf(Potion))));
        Assert.Equal(hp + 60, Server.UnitOf("Ada").hp);
        // The first potion went through UsePotionItem, this one through GroupCoolTimeItemUse. The
        // refusal shows that both messages share one cooldown, which 2 seconds are enough to end.
        Assert.Equal(SKILL_IS_COOLING, StatusOf(OfGroup(Potion)));
        Assert.Equal(1, ada.Inbox.OfType<GroupCoolTimeItemUse.Result>().Single().cool_time!.cool_time_id);
        Pass(2);
        Assert.Equal(SUCCESS, StatusOf(OfGroup(Potion)));
        Assert.Empty(ada.Inbox.OfType<GroupCoolTimeItemUse.Result>().Last().result_items);
    }

    [Fact]
    public void APotionDoesMoreByWhatEquipmentAndFoodAdd()
    {
        Server.Command("Ada", "//level 30");
        long hp = Hurt(200).Server.UnitOf("Ada").hp;
        Server.With("Ada", player =>
        {
            var stats = player.Character.Record.stats!.stats;
            stats[(int)Stat.ITEM_RECOVER_INCREASE_HP] = 10_000;
            stats[(int)Stat.RECOVER_INCREASE_PERCENT] = 1_000;
        });

        Assert.Equal(SUCCESS, StatusOf(Drink(IdOf(Potion))));

        // The potion's plain 60 is doubled by the first stat, where 10,000 stands for 100 percent,
        // and the second adds 10 percent of the plain 60, which is 6. The bonuses add up to 126;
        // applied one after the other they would give 132.
        Assert.Equal(hp + 60 * 2 + 6, Server.UnitOf("Ada").hp);
    }

    [Fact]
    public void AFullBagOpensNoBoxAndWhatIsDrawnIsNeverTurnedAway()
    {
        long eggs = Give(Egg, item => item.count = 60);

        // Two of three eggs would fit.
        Give(Tonic);
        Fill(free: 0);
        // Repeated because a single try could pass by the luck of the draw: a full bag must refuse
        // whatever the egg would have held.
        for (int i = 0; i < 20; i++)
            AssertRefused(BAG_FULL, new UseBundleItem { item_id = eggs, count = 1 });

        // One free slot is enough to let 40 eggs be opened at once. What does not fit has to turn
        // up in the mailbox, and 60 - 40 leaves 20 eggs.
        Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.capacity++);
        Assert.Equal(SUCCESS, StatusOf(new UseBundleItem { item_id = eggs, count = 40 }));
        var mailed = Server.With("Ada", player => player.State<Mailbox>().Mails.SelectMany(mail => mail.items).ToList());
        Assert.Equal((20, true), (CountOf(Egg), mailed.Count > 0));
    }

    [Fact]
    public void OnlyRunningCoolDownsAreListed()
    {
        Give(Tonic);
        StatusOf(Drink(Hurt().IdOf(Potion)));
        StatusOf(OfGroup(Tonic));
        // Long enough for the potion's cooldown to run out but not for the tonic's, so the list
        // should hold the tonic's id, 3, alone.
        Pass(3);

        StatusOf(new GroupCoolTimeLoad());

        Assert.Equal(3, Assert.Single(ada.Inbox.OfType<GroupCoolTimeLoad.Result>().Last().cool_times).cool_time_id);
    }

    [Fact]
    public void MailThatExpiredWhileItWasListedGivesNothing()
    {
        // The request is built while both mails are valid. The sword was sent first and is
        // therefore Mails[0], which expires before the request goes out.
        var request = ReadNew(Sword, Hide);
        Server.With("Ada", player => player.State<Mailbox>().Mails[0].untilAt = 1);

        Assert.Equal(SUCCESS, StatusOf(request));
        Assert.Equal(Hide, Assert.Single(ada.Inbox.OfType<ReadMail.Result>().Single().received_items).data_id);
        // The expired mail is gone as well, although it gave nothing.
        Assert.Equal(0, MailCount);
    }

    [Fact]
    public void OfSeveralMailsThoseThatFitAreTaken()
    {
        // The first sword takes the only free slot and the second has to stay in the mailbox. The
        // gold behind it still arrives, so a mail that does not fit must not end the loop over the
        // others.
        Assert.Equal(SUCCESS, StatusOf(Fill(free: 1).ReadNew(Sword, Sword, GOLD)));

        Assert.Equal([Sword, GOLD], ada.Inbox.OfType<ReadMail.Result>().Single().received_items.Select(item => item.data_id));
        Assert.Equal((1, 1), (MailCount, ada.Inbox.OfType<Toast>().Count()));
    }

    static UsePotionItem Drink(long id, int count = 1) => new() { item_id = id, use_count = count };

    static ReadMail Read(params long[] ids)
    {
        var request = new ReadMail();
        request.read_mail.AddRange(ids.Select(id => new TReadMail { id = id, type = (int)MailBoxType.PLAYER }));
        return request;
    }

    /// <summary>
    /// The request names the stack both by its own id and by its data id, so the item must already
    /// be in Ada's possession.
    /// </summary>
    GroupCoolTimeItemUse OfGroup(int dataID) => new() { item_tid = IdOf(dataID), item_data_id = dataID };

    /// <summary>
    /// Sends one mail per data id, in the order given, before the request for them is built.
    /// </summary>
    ReadMail ReadNew(params int[] dataIDs) => Read([.. dataIDs.Select(Mail)]);

    /// <summary>
    /// The mails are bare, with nothing but an id, because only their number matters for the limit.
    /// They go straight into the list, which spares 300 real sendings.
    /// </summary>
    IExtensible WithLetters(int count, IExtensible request) => Server.With("Ada", player =>
    {
        player.State<Mailbox>().Mails.AddRange(Enumerable.Range(1, count).Select(id => new TMail { id = id }));
        return request;
    });

    long Mail(int dataID) => Server.With("Ada", player =>
    {
        Mailbox.Send(player.Character, MailType.NORMAL, "", [new PackItem(dataID)]);
        // New mails are appended, so the last one is the mail just sent.
        return player.State<Mailbox>().Mails[^1].id;
    });

    ItemUseTests Hurt(int damage = 10)
    {
        Server.Command("Ada", $"//hurt {damage}");
        return this;
    }

    /// <summary>
    /// Adds swords, each filling a slot of its own, until exactly the wanted number of slots is
    /// free. A bag that already has fewer free slots is left as it is.
    /// </summary>
    ItemUseTests Fill(int free)
    {
        while (Items(GAME_BAG).Count + free < Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.capacity))
            Give(Sword);
        return this;
    }

    /// <summary>
    /// Leaves one slot and puts the item into it, so the bag is full while the item can still be
    /// used.
    /// </summary>
    long GiveLast(int dataID) => Fill(free: 1).Give(dataID);
}
