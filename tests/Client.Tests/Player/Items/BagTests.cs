/*
 * Checks what the player model makes of its bags: merging items the server sends, marking new
 * ones, counting and picking stacks, and reading currencies, potions and quick slots. A test logs
 * in with a prepared record, sends updates through the world client or calls the model directly,
 * and then compares the bag with the events published. `Expect` empties the diary, and so does
 * `LogIn`, so the preparation is not counted.
 */
namespace Orvane.Tests;

public class BagTests : PlayerTest
{
    [Theory]
    [InlineData(7, 5, "7x5 8x1", true, true)]
    [InlineData(7, 2, "7x2 8x1", false, true)]
    [InlineData(7, 0, "8x1", false, true)]
    [InlineData(9, 1, "7x3 8x1 9x1", true, true)]
    [InlineData(9, 0, "7x3 8x1", false, false)]
    [InlineData(0, 1, "7x3 8x1", false, false)]
    public void AnItemIsMergedMarkedWhenItGrowsAndAnnounced(long id, int count, string bag, bool isNew, bool isAnnounced)
    {
        LogIn(record => record.gameBag!.items.AddRange(Item(7, 100, 3), Item(8, 101)));

        // Item 7 starts at 3, so a count of 5 marks it as new while 2 only announces it, and 0
        // removes it. Removing the unknown 9, or sending an item with id 0, neither changes nor
        // announces anything.
        Receive(new UpdateBagItem { bag_id = Bag, item = Item(id, 100, count) });

        Assert.Equal(bag, string.Join(' ', Me.GetBagItems(Bag).Select(item => $"{item.id}x{item.count}")));
        Assert.Equal(isNew, Me.IsNewBagItemID(id));
        Expect(isAnnounced ? [$"MY_PLAYER_BAG_ITEM_UPDATED {Bag} {id} 100"] : []);
    }

    [Fact]
    public void WhatIsPutAwayIsNoNewsAndWhatIsTakenOutIs()
    {
        LogIn();

        Receive(new UpdateBagItem { bag_id = ItemIDs.STORAGE, item = Item(7, 100) });
        Assert.False(Me.IsNewBagItemID(7));

        Receive(new UpdateBagItem { bag_id = Bag, item = Item(7, 100) });
        // The item has moved from storage to the bag, so its removal from storage comes last and
        // must not take away the mark it has just gained.
        Receive(new UpdateBagItem { bag_id = ItemIDs.STORAGE, item = new TItem { id = 7 } });
        Assert.True(Me.IsNewBagItemID(7));
    }

    [Fact]
    public void ARemovalNamesTheStoredItemAndDropsItsMark()
    {
        LogIn(record => record.gameBag!.items.Add(Item(7, 100))).AddNewBagItemID(7);
        var gone = new TItem { id = 7 };

        // The removal carries only an id, so the data id 100 in the event has to come from the
        // stored item. The call also sets the id of the record it was given to 0, so a caller that
        // still needs it must keep a copy.
        Assert.True(Me.UpdateBagItem(Bag, gone));

        Expect($"MY_PLAYER_BAG_ITEM_UPDATED {Bag} 7 100");
        Assert.Equal((0, false), (gone.id, Me.IsNewBagItemID(7)));
    }

    [Theory]
    [InlineData(true, false, 31)]
    [InlineData(false, false, 30)]
    [InlineData(true, true, 15)]
    public void CountingLeavesOutWhatIsWornOrOutOfDate(bool withWorn, bool checkTime, int count)
    {
        // The counts are powers of two, so a sum names its stacks: 31 is all five of data id 100,
        // 30 lacks the worn one, and 15 lacks the 16 that ran out at 999. An item that lasts until
        // 1000 still counts at 1000, and one without a time does not run out.
        TItem[] stacks = [Item(1, 100, 1), Item(2, 100, 2), Item(3, 100, 4), Item(4, 100, 8), Item(5, 100, 16), Item(6, 101, 32)];
        stacks[2].until_at = 2000;
        stacks[3].until_at = 1000;
        stacks[4].until_at = 999;
        LogIn(record => record.gameBag!.items.AddRange(stacks)).gs_tplayer!.clothes!.equip_slot!.ring2 = stacks[0];
        SetTime(1000);

        Assert.Equal(count, Me.GetCountBagItemsByDataID(Bag, 100, withWorn, checkTime));
    }

    [Fact]
    public void TheStackThatCannotBeTradedGoesFirstAndASealedOneOnlyOnRequest()
    {
        TItem[] stacks = [Item(1, 100), Item(2, 100), Item(3, 100)];
        stacks[0].tradable = stacks[0].@sealed = stacks[1].tradable = true;
        LogIn(record => record.gameBag!.items.AddRange(stacks));

        // Stack 3 is the only one that cannot be traded and wins while it is there. Then 2 and the
        // sealed 1 are left, and at last only 1, which is not found unless sealed ones are
        // allowed.
        foreach (var (open, withSealed) in new (long?, long?)[] { (3, 3), (2, 1), (null, 1) })
        {
            Assert.Equal(
                (open, withSealed), (Me.GetBagItemByDataID(Bag, 100, false)?.id, Me.GetBagItemByDataID(Bag, 100, true)?.id));
            // `GetBagItems` hands out the model's own list, so this shortens the bag itself.
            Me.GetBagItems(Bag).RemoveAt(Me.GetBagItems(Bag).Count - 1);
        }
    }

    [Fact]
    public void CurrenciesComeFromTheRecordTheBagsAndTheClan()
    {
        LogIn(record =>
        {
            record.currency!.gold = 100;
            record.gameBag!.items.AddRange(Item(1, ItemIDs.TELEPORT_TICKET, 2), Item(2, ItemIDs.RAID_TICKET, 9));
            record.cabinetBag!.items.Add(Item(3, ItemIDs.RAID_TICKET, 4));
        }).gs_tClan = new() { game_money = 1L << 31 };

        Currency[] asked = [Currency.TELEPORT, Currency.RAID, Currency.CLANCAPITAL, Currency.CLANRANK];
        // Raid tickets are read from the cabinet, hence 4 and not the 9 in the game bag. The
        // clan's money is one more than an `int` can hold, so it must stay a `long` all the way.
        Assert.Equal([2, 4, 1L << 31, 0], asked.Select(Me.GetCurrency));
        Assert.Equal((true, false), (Me.CheckAffordGameMoneyPrice(100, false), Me.CheckAffordGameMoneyPrice(101, false)));
        Assert.True(Me.CheckAffordCashMoneyPrice(0, true));
    }

    [Fact]
    public void PotionsAreThoseHeldAndAllowedTheStrongestFirst()
    {
        string[] potions =
        [
            "<AddHP>50</AddHP>", "<AddHP>200</AddHP>", "<AddHPPercent>15</AddHPPercent>", "",
            "<AddHP>9</AddHP><MinLevel>11</MinLevel>",
            "<AddHP>9</AddHP><MaxLevel>9</MaxLevel>", "<AddHP>999</AddHP>",
        ];
        LoadTables(Table("Items", string.Concat(
            potions.Select((potion, i) => $"<Item ID='{i + 1}'><Type>HP_POTION</Type>{potion}</Item>"))));
        // Potion 7 is the strongest but is not held. Potion 4 heals nothing, and 5 and 6 have
        // level limits that shut out a player of level 10.
        LogIn(record => record.gameBag!.items.AddRange(Enumerable.Range(1, 6).Select(id => Item(id, id))));

        Assert.Equal([2, 1, 3], Me.GetPotionItems_HP().Select(potion => potion.id));
        Assert.Empty(Me.GetPotionItems_MP());

        // With a unit of 1000 HP the 15 percent are worth 150, which puts potion 3 between 200 and
        // 50. Without a unit it came last.
        SampleUnits.AddMe(new() { maxHP = 1000 });
        Assert.Equal([2, 3, 1], Me.GetPotionItems_HP().Select(potion => potion.id));
    }

    [Fact]
    public void SkippedPotionsAreRememberedAndDamagedOnesDropped()
    {
        Stage.Preferences.Set(Constants.Key.NO_USE_POTION_IDS, "5,x,,7,");
        LogIn().InitializeNoUsePotionIDs();

        // The call switches a potion over: 5 was on the list, leaves it and gives true, while 9
        // joins it and gives false. The entries `x` and the empty one were dropped on reading.
        Assert.Equal((true, false), (Me.SetNoUsePotionID(5), Me.SetNoUsePotionID(9)));
        Assert.Equal("7,9,", Stage.Preferences.GetText(Constants.Key.NO_USE_POTION_IDS));
    }

    [Fact]
    public void AQuickSlotOutsideTheListChangesNothingButIsAnnounced()
    {
        var slots = LogIn(record => record.quick_slot!.quick!.slots.Add(new())).gs_tplayer!.quick_slot!.quick!.slots;

        foreach (int index in new[] { 0, 1, -1 })
            Receive(new SetQuickSlot { index = index, quickSlot = new() { item_id = 40 + index } });
        // A direct call leaves the slot at 40 and announces nothing; the slot changed with the
        // server's record.
        Me.SetQuickSlot(0, new() { item_id = 99 });

        Assert.Equal(40, Assert.Single(slots).item_id);
        Expect("MY_QUICKSLOTS_UPDATED", "MY_QUICKSLOTS_UPDATED", "MY_QUICKSLOTS_UPDATED");
    }
}
