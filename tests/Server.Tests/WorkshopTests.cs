/*
 * Checks crafting and taking items apart: refusals, price and time, the chance of success, a full
 * bag and rented slots. Small builders do the preparation: Stock, AtLevel and Busy change Ada's
 * state and return the test so that they can be chained, while Start, Potions, Blade, Apart and
 * Result make the requests. A craft is started, finished by moving the clock or by paying rubies,
 * and then fetched from its slot. Start only builds a request, so materials must be stocked
 * separately, which Potions and Blade do themselves.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class WorkshopTests : ItemHolderTest
{
    const int PotionRecipe = 1, SpearRecipe = 4, BladeRecipe = 903011, RingRecipe = 903031;
    const int Leaf = 40005, Cap = 40004, Tusk = 40001, Fang = 40003, Ore = 40006, Logs = 40007, Hide = 40012, Ingot = 40013;
    const int Potion = 30001, Sword = 10001, WoodenSword = 10000, Spear = 10021, Pelt = 40102, Pattern = 903002, Benches = 903001;

    /// <summary>
    /// Each entry gives the expected status and a function that prepares the world and returns the
    /// request to be refused. The table is static, so the function receives the running test as its
    /// argument. Chains work from left to right: "a fourth craft" first fills three slots through
    /// Busy(3), then builds the request that finds none free.
    /// </summary>
    static readonly Dictionary<string, (int, Func<WorkshopTests, IExtensible>)> refusals = new()
    {
        ["no such recipe"] = (NOT_FOUND_GAME_DATA, _ => new StartCraft { craft_id = 987654, count = 1 }),
        ["before crafting has opened"] = (LOW_LEVEL, test => test.AtLevel(1).Potions(1)),
        ["-1 crafts"] = (BAD_REQUEST, test => test.Potions(-1)),
        ["eleven crafts"] = (BAD_REQUEST, test => test.Potions(11)),
        ["two spears at once"] = (BAD_REQUEST, _ => Start(SpearRecipe, 2, Ingot, Tusk, Logs)),
        ["a slot left out"] = (BAD_REQUEST, _ => Start(PotionRecipe, 1, Leaf)),
        ["a material that the slot does not take"] = (BAD_REQUEST, _ => Start(PotionRecipe, 1, Leaf, Leaf)),
        ["no materials"] = (NOT_ENOUGH_MATERIAL, _ => Start(PotionRecipe, 1, Leaf, Cap)),
        ["a potion as catalyst"] = (BAD_REQUEST, test => test.Potions(1, Potion)),
        ["one catalyst for two"] = (NOT_ENOUGH_MATERIAL, test => test.Stock(210002).Potions(2, 210002)),
        ["too few rubies"] = (NOT_ENOUGH_CASH_MONEY, test => test.Stock(Ingot).Penniless(Start(RingRecipe, 1, Ingot))),
        ["a sword that was not picked"] = (NOT_ENOUGH_MATERIAL, test => test.Stock(Sword).Blade(0)),
        ["another thing as the sword"] = (NOT_ENOUGH_MATERIAL, test => test.Stock(Sword).Blade(test.IdOf(Potion))),
        ["a locked sword"] = (ITEM_LOCKED, test => test.Blade(test.Give(Sword, item => item.locked = true))),
        ["without the pattern"] = (NOT_ENOUGH_MATERIAL, test => test.Blade(test.Give(Sword), hasPattern: false)),
        ["a fourth craft"] = (CANNOT_USE_CRAFTTABLE, test => test.Busy(3).Potions(1)),
        ["an empty slot's result"] = (BAD_REQUEST, _ => new GetCraftReward { direct = true }),
        ["a result too early"] = (NOT_ENOUGH_REWARD_CONDITION, test => test.Busy(1).Result(direct: false)),
        ["finishing without rubies"] = (NOT_ENOUGH_CASH_MONEY, test => test.Penniless(test.Busy(1).Result(direct: true))),
        ["nothing to take apart"] = (BAD_REQUEST, _ => Apart(1)),
        ["another's sword"] = (NOT_FOUND_ITEM, _ => Apart(1, 987654)),
        ["one sword twice"] = (BAD_REQUEST, test => Apart(1, [.. Enumerable.Repeat(test.Give(Sword), 2)])),
        ["-1 pelts"] = (BAD_REQUEST, test => Apart(-1, test.Give(Pelt))),
        ["more pelts than are held"] = (NOT_ENOUGH_ITEM, test => Apart(2, test.Give(Pelt))),
        ["a sword and a potion"] = (ITEM_NOT_DECOMPOSABLE, test => Apart(1, test.Give(Sword), test.IdOf(Potion))),
        ["the sword in hand"] = (ITEM_EQUIPPED, test => Apart(1, test.IdOf(WoodenSword))),
        ["taking apart without gold"] = (NOT_ENOUGH_GAME_MONEY, test => test.Penniless(Apart(1, test.Give(Sword)))),
    };

    /// <summary>
    /// Crafting is closed at level 1, so the tests start at 2; the one refusal about level goes
    /// back down itself.
    /// </summary>
    public WorkshopTests() => AtLevel(2);

    /// <summary>
    /// The theory gets only the names, which tell the cases apart in the test results; the
    /// functions are looked up by name.
    /// </summary>
    public static TheoryData<string> Refusals => [.. refusals.Keys];

    /// <summary>
    /// Each use asks the server again, so the slots are as they stand at that moment.
    /// </summary>
    List<TCraftSlot> Slots => ada.Request<GetCrafts.Result>(new GetCrafts()).slots;

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // Must run before the slots are noted, because the preparation may itself start crafts
        // that would otherwise look like a change.
        var request = prepare(this);
        var work = Slots.ConvertAll(slot => slot.state);

        AssertRefused(status, request);
        Assert.Equal(work, Slots.ConvertAll(slot => slot.state));
    }

    /// <summary>
    /// Three potions cost 15 gold and take 15 seconds, 5 of each per potion. One catalyst brings
    /// the price to 8, the other the time to 7, and tea on top brings that 7 down to 3.
    /// </summary>
    [Theory]
    [InlineData(0, false, 15, 15)]
    [InlineData(CRAFT_CATALYIST_DECREASE_GOLD, false, 8, 15)]
    [InlineData(CRAFT_CATALYIST_DECREASE_TIME, false, 15, 7)]
    [InlineData(CRAFT_CATALYIST_DECREASE_TIME, true, 15, 3)]
    public void CatalystsAndTeaLowerThePriceAndTheTime(int catalyst, bool hasTea, int price, int seconds)
    {
        // One catalyst is used for each craft, so three crafts need three, and none may be left at
        // the end.
        if (catalyst > 0)
            Stock(catalyst, 3);
        if (hasTea)
            Server.With("Ada", player => player.AddBuff(903002));
        long gold = CountOf(GOLD);

        Assert.Equal(SUCCESS, StatusOf(Potions(3, catalyst)));
        // Potions adds only leaves and caps after the gold was counted, so the difference is the
        // price alone.
        Assert.Equal(price, gold - CountOf(GOLD));
        // The slot keeps its end in milliseconds, the server's clock runs in seconds.
        Assert.Equal(seconds, Slots[0].until_at / 1000.0 - Server.Now, tolerance: 0.01);
        Assert.Equal(0, CountOf(catalyst));
    }

    [Theory]
    [InlineData(0, 80)]
    [InlineData(CRAFT_CATALYIST_INCREASE_PERCENT, 100)]
    public void TheShareOfSuccessesIsTheChanceShown(int catalyst, int percent)
    {
        const int Tries = 1000;
        Server.Command("Ada", "//gold 1000000");
        int successes = 0;
        for (int i = 0; i < Tries; i++)
        {
            // Removes what earlier rounds left, a spear or an ingot, so that the bag does not fill
            // up over the thousand rounds.
            Server.With("Ada", player => player.Character.Bag(GAME_BAG)!.items.RemoveAll(item => item.data_id is Spear or Ingot));
            var request = Start(SpearRecipe, 1, Ingot, Tusk, Logs);
            request.catalyst_id = catalyst;
            // Without a catalyst a single gold piece is stocked in its place, just to keep the
            // chain in one form. The ruby pays for finishing at once.
            Stock(Ingot).Stock(Tusk, 3).Stock(Logs, 2).Stock(RUBY).Stock(catalyst > 0 ? catalyst : GOLD);
            Assert.Equal(SUCCESS, StatusOf(request));
            var result = Assert.Single(ada.Request<GetCraftReward.Result>(Result(direct: true)).results);
            // Type 2 is a success and yields the spear; otherwise an ingot comes back.
            Assert.Equal(result.type == 2 ? Spear : Ingot, result.item!.data_id);
            successes += result.type == 2 ? 1 : 0;
            ada.Inbox.Clear();
        }
        // With 1000 tries at 80 percent the standard deviation is about 1.3 points, so a tolerance
        // of 4 rarely fails by chance. At 100 percent not one failure is allowed.
        Assert.Equal(percent, successes * 100.0 / Tries, tolerance: percent == 100 ? 0 : 4);
    }

    [Fact]
    public void AFullBagIsRefusedBeforeTheOutcomeIsDrawnAndSoCannotChooseIt()
    {
        Stock(Ingot).Stock(Tusk, 3).Stock(Logs, 2);
        Assert.Equal(SUCCESS, StatusOf(Start(SpearRecipe, 1, Ingot, Tusk, Logs)));
        Server.Command("Ada", "//clock 1d");

        // What a failure leaves would fit.
        Stock(Ingot);
        var bag = Server.With("Ada", player => player.Character.Bag(GAME_BAG)!);
        // Leaves no free slot. The ingot stocked above gives a failure's ingot a stack to go onto,
        // while a spear would need a slot of its own.
        bag.capacity = bag.items.Count;
        // If the outcome were drawn before the bag was checked, a failure would fit and be handed
        // out. At 80 percent, thirty successes in a row have a chance of about 0.1 percent, so
        // that mistake would show.
        for (int i = 0; i < 30; i++)
            AssertRefused(BAG_FULL, Result(direct: false));

        bag.capacity++;
        Assert.Equal(SUCCESS, StatusOf(Result(direct: false)));
    }

    [Theory]
    [InlineData(1, SUCCESS)]
    [InlineData(90, BAG_FULL)]
    public void WhatFitsOntoAStackNeedsNoSlot(int held, int status)
    {
        Assert.Equal(SUCCESS, StatusOf(Potions(10)));
        Server.Command("Ada", "//clock 1d");
        var bag = Server.With("Ada", player => player.Character.Bag(GAME_BAG)!);
        // Ada holds a stack of potions from the start, and its size decides the case: the result
        // of ten crafts fits onto a stack of 1 but not onto one of 90.
        bag.items.Single(item => item.data_id == Potion).count = held;
        // Set after the materials are used up, so that the bag is exactly full when the result is
        // fetched.
        bag.capacity = bag.items.Count;

        Assert.Equal(status, StatusOf(Result(direct: false)));
    }

    [Fact]
    public void RentedSlotsTakeWorkUntilTheirTimeIsUp()
    {
        // The two items together open three further slots: 100, 1000 and 1001.
        Stock(CRAFT_SLOT).Stock(Benches);
        Pass(0.1);
        ada.Update();
        Assert.Equal([100, 1000, 1001], ada.Inbox.OfType<CraftsUpdated>().SelectMany(update => update.crafts)
            .Where(slot => slot.slot_until_at > Server.NowMilliseconds).Select(slot => slot.slot_id));

        // Six crafts fill the three slots Ada has anyway and then the three rented ones.
        Busy(6);
        Assert.Equal([0, 1, 2, 100, 1000, 1001], Slots.Where(slot => slot.craft_id > 0).Select(slot => slot.slot_id));

        Server.Command("Ada", "//clock 8d");
        // After eight days the rent is over, but finished work can still be fetched from slot 100.
        // After that the slot is gone, and since 0, 1 and 2 still hold their results, a new craft
        // finds no place.
        Assert.Equal(SUCCESS, StatusOf(new GetCraftReward { slot_id = 100 }));
        Assert.Equal(BAD_REQUEST, StatusOf(new GetCraftReward { slot_id = 100 }));
        Assert.Equal(CANNOT_USE_CRAFTTABLE, StatusOf(Potions(1)));
    }

    [Fact]
    public void PartOfAStackAndAnImprovedSwordGiveTheirSum()
    {
        long gold = CountOf(GOLD);
        var request = Apart(1, Give(Sword, item =>
        {
            item.level = 5;
            item.option1 = new() { data_id = 1, grade = 2 };
        }));
        // Added by hand because Apart uses one count for all its items, and here one sword goes
        // together with three of five pelts.
        request.items.Add(new() { bag_id = GAME_BAG, item_id = Give(Pelt, item => item.count = 5), count = 3 });

        Assert.Equal(SUCCESS, StatusOf(request));
        // The sword is gone and two pelts remain. The fee is 4 gold for the sword and 2 for each
        // of the three pelts, 10 in all.
        Assert.Equal([0, 2, 2, 6, gold - 4 - 3 * 2], new[] { Sword, Pelt, Ore, Hide, GOLD }.Select(CountOf));
    }

    static StartCraft Start(int recipe, int count, params int[] materials)
    {
        var request = new StartCraft { craft_id = recipe, count = count };
        // The position in the list becomes the slot index, so materials must be given in the
        // recipe's order.
        request.materials.AddRange(materials.Select((id, index) => new TCraftMaterial { index = index, item_data_id = id }));
        return request;
    }

    static DecomposeGameItem Apart(int count, params long[] itemIDs)
    {
        var request = new DecomposeGameItem();
        request.items.AddRange(itemIDs.Select(id => new TDecomposeItem { bag_id = GAME_BAG, item_id = id, count = count }));
        return request;
    }

    /// <summary>
    /// Aims at the first slot listed, so it suits tests whose craft was started with all slots
    /// free.
    /// </summary>
    GetCraftReward Result(bool direct) => new() { slot_id = Slots[0].slot_id, direct = direct };

    WorkshopTests AtLevel(int level)
    {
        Server.With("Ada", player => player.Character.Public.level = level);
        return this;
    }

    WorkshopTests Stock(int dataID, int count = 1)
    {
        // Fails at once if the goods do not fit, so that a test does not go on with missing
        // materials. A count of 0 is accepted and gives nothing, which Blade uses to leave out the
        // pattern.
        Assert.Equal(SUCCESS, Server.With("Ada", player => new Exchange(player).Give(dataID, count).Commit()));
        return this;
    }

    StartCraft Potions(int count, int catalyst = 0)
    {
        // Enough for the ten crafts that one request may hold, so a refusal is not due to leaves
        // or caps.
        Stock(Leaf, 30).Stock(Cap, 15);
        var request = Start(PotionRecipe, count, Leaf, Cap);
        request.catalyst_id = catalyst;
        return request;
    }

    StartCraft Blade(long swordID, bool hasPattern = true)
    {
        Stock(Ingot, 3).Stock(Fang, 2).Stock(GOLD, 250).Stock(Pattern, hasPattern ? 1 : 0);
        var request = Start(BladeRecipe, 1, Sword, Ingot, Fang);
        // The first material is a particular sword, named by its item ID; 0 means that none was
        // picked. The sword itself is not stocked here, so the caller has to give it.
        request.materials[0].item_id = swordID;
        return request;
    }

    /// <summary>
    /// Without rented slots this works for up to three; each craft stays in its slot until it is
    /// fetched.
    /// </summary>
    WorkshopTests Busy(int slots)
    {
        for (int i = 0; i < slots; i++)
            Assert.Equal(SUCCESS, StatusOf(Potions(1)));
        return this;
    }
}
