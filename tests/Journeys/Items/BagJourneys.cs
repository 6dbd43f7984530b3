/*
 * Checks how items are worn, locked, stored and deleted, by working the bag and storage windows
 * and comparing the client's state with what was predicted or asked for. Carrying puts items into
 * a character before it enters, and Held finds them again by data id. OpenStorage has to come
 * before Store or TapIn, since these two work inside the topmost popup. The character is saved, so
 * Restart can show what lasts beyond a session.
 */
using Orvane.Formats;
using Orvane.Practice;
using static Orvane.ItemIDs;

namespace Orvane.Tests;

public sealed class BagJourneys() : FieldJourney(isSaved: true)
{
    const int Spear = 10021, StrawHat = 20010, Helmet = 20011, Buckler = 22000, Potion = 30001, Costume = 51002, Keeper = 212;

    static Panel_Items_Bag_2 Bag => Scene.panelItemsBag;

    /// <summary>
    /// The same stat that the calculator's prediction is read from, so the two can be compared
    /// directly.
    /// </summary>
    static float Power => Me.GetStat((int)Stat.TOTAL_ATTACK_POWER_ORIGIN);

    [Fact]
    public void TheBestIsWornShowsOnTheFigureAndGivesThePowerThatWasPredicted()
    {
        EnterWorld("Ann", Carrying(Buckler, Spear, Costume));
        Press(Key.B);
        Pass(0.5);
        Click("Wear best");
        WaitUntil(() => Me.GetEquippedItemLowest(ResourceItemType.SHIELD) != null);

        // The spear takes the shield off, which the prediction has to know.
        Command("//level 9");
        WaitUntil(() => Me.GetPlayerLevel() == 9);
        var spear = Held(Spear);
        float predicted = Shell.GetStatCalculatorCalcStat(spear)[(int)Stat.TOTAL_ATTACK_POWER_ORIGIN];
        // The prediction has to differ from the present power, or the equality after wearing would
        // prove nothing.
        Assert.NotEqual(predicted, Power);
        Click("Wear best");
        WaitUntil(() => Shows(UnitSkinSlot.Weapon, Spear));
        Assert.Equal(predicted, Power);
        Click("Wear best");
        WaitFor("already wear your best");

        // Counted before a second buckler arrives. It must not be put on by itself in place of the
        // spear, so the count stays and no change of power is offered for it.
        int asked = Received.OfType<EquipGameItem>().Count();
        Command($"//item {Buckler}");
        Pass(1);
        Assert.Equal(2, Me.GetBagItemsByDataID(GAME_BAG, Buckler).Count);
        Assert.Equal((asked, null), (Received.OfType<EquipGameItem>().Count(), Me.GetPowerChange(Held(Buckler))));

        Ann.EquipGameItems(AVATAR_BAG, [Held(Costume).id]);
        WaitUntil(() => Shows(UnitSkinSlot.Hat, Costume));
        SavePicture("worn");
        // Escape is meant for the bag, so other popups have to be gone before it is pressed.
        WaitUntil(() => !Shell.IsPopupOpening(), 10);
        Press(Key.Escape);
        WaitUntilGone("Wear best");

        Restart();
        WaitUntil(() => Shows(UnitSkinSlot.Weapon, Spear) && Shows(UnitSkinSlot.Hat, Costume));
    }

    [Fact]
    public void ADoubleTapInATooltipWearsNothingMore()
    {
        EnterWorld("Ann", Carrying(Buckler, StrawHat));
        TurnWindow();
        Press(Key.B);
        Pass(0.5);
        Click("Armour");
        // Gives the newly chosen tab time to build its cells before one is looked up by id.
        Frames(2);
        Click(Bag.GetCellByID(Held(Buckler).id)!.Rect.World.Center);
        Pass(0.5);
        // The place is kept, because after wearing "Wear best" appears and a second tap here would
        // put the straw hat on too.
        var wear = WaitFor("Wear").At;
        for (int tap = 0; tap < 2; tap++)
        {
            Click(wear);
            Pass(0.15);
        }
        Pass(1);
        Assert.True(Me.IsEquipped(Held(Buckler).id) && Sees("Wear best"));
        Assert.False(Me.IsEquipped(Held(StrawHat).id));

        // The same place does put the hat on once a second has passed, which shows that the double
        // tap really hit that button.
        Click(wear);
        WaitUntil(() => Me.IsEquipped(Held(StrawHat).id));
    }

    [Fact]
    public void AVeteransArrowsAreRightAndATapTakesALockOff()
    {
        EnterWorld("Ann");
        Command("//veteran");
        Press(Key.B);
        WaitFor("200");
        Pass(0.5);
        SavePicture("veteran");
        // ToList fixes the choice before the loop, since wearing pieces changes what the filter
        // would find. One piece of each data id is enough.
        foreach (var piece in Me.GetBagItems(GAME_BAG).Where(CanBePutOn).DistinctBy(item => item.data_id).ToList())
        {
            // Asked anew for each piece, because the answer can change with what the loop has
            // already put on.
            if (!Me.HasHandFor(piece))
                continue;
            // Has to be read before the piece is put on, and it starts from whatever the earlier
            // pieces left worn.
            float predicted = Shell.GetStatCalculatorCalcStat(piece)[(int)Stat.TOTAL_ATTACK_POWER_ORIGIN];
            Ann.EquipGameItems(GAME_BAG, [piece.id]);
            WaitUntil(() => Me.IsEquipped(piece.id));
            // The data id stands on both sides so that a failure names the piece.
            Assert.Equal((piece.data_id, predicted), (piece.data_id, Power));
        }

        Frames(2);
        long id = Bag.GetItemBySlot(3)!.id;
        Me.LockItemSend(GAME_BAG, Me.GetBagItem(GAME_BAG, id), locked: true);
        WaitFor("is locked");
        Click("[more]");
        Click("Unlock items");
        Click(Bag.GetCellByID(id)!.Rect.World.Center);
        WaitFor("is unlocked");
        TurnWindow();
        Pass(0.5);
        SavePicture("turned");
        Click("Done");
        WaitFor("Wear best");
    }

    [Fact]
    public void ALockThatIsRefusedWhileItIsTakenOffAgainIsAsBefore()
    {
        EnterWorld("Ann");
        Server.Switches.Refuse<LockItem>();
        var potion = Held(Potion);
        Me.LockItemSend(GAME_BAG, potion, locked: true);
        // Sent before the first refusal is back. The lock goes from off to on to off, so undoing
        // this second step by itself would leave it on, although the server never locked the item.
        Me.LockItemSend(GAME_BAG, potion, locked: false);
        WaitFor(StatusCode.L(StatusCode.FAILED));
        Assert.False(potion.locked);

        // With refusals lifted, the same item must still be lockable.
        Server.Switches.Refusals.Clear();
        Me.LockItemSend(GAME_BAG, potion, locked: true);
        WaitFor("is locked");
    }

    [Fact]
    public void TheKeeperKeepsAnItemAndSellsMoreSlots()
    {
        EnterWorld("Ann", Carrying(StrawHat), StarterMaps.Inn);
        var hat = Held(StrawHat);
        OpenStorage();
        // A single hat gets a plain question and the potions one about their number, so both ways
        // of storing are run through.
        Store(hat, "into storage?");
        Store(Held(Potion), "how many?");
        Assert.False(Me.HasBagItem(GAME_BAG, hat.id));

        Click(Shell.topPopup!.Object.GetInChildren<Panel_Items_Storage>()!.countPanel!.Object
            .GetInChildren<Button>()!.Rect.World.Center);
        Click("Extend");
        WaitUntilGone("Extend");
        WaitFor("45");
        Assert.Equal(10, Me.GetCurrency(Currency.RUBY));

        // Both the added slots and the stored hat must still be there after a restart.
        Restart();
        OpenStorage();
        WaitFor("45");
        TapIn<Panel_Items_Storage>(hat);
        SavePicture("stored");
        Click("Take out");
        // As in Store, the first click is on the item's own button and the second on the question
        // that follows.
        Click("Take out");
        WaitUntil(() => Me.HasBagItem(GAME_BAG, hat.id) && !Me.HasBagItem(STORAGE, hat.id));
    }

    [Fact]
    public void OfTwoHatsThatComeTogetherTheWorseDoesNotReplaceTheBetter()
    {
        EnterWorld("Ann");
        Command("//level 9");
        Command("//job warrior");
        // Both come in one exchange with the worse hat last, so a client that wore each as it came
        // would end with the straw hat.
        Server.With("Ann", ann => new Exchange(ann).Give(Helmet, 1).Give(StrawHat, 1).Commit());

        WaitUntil(() => Me.GetEquippedItemLowest(ResourceItemType.HAT) != null);
        // Leaves time for a wrong second change before the hat is looked at.
        Pass(1);
        Assert.Equal(Helmet, Me.GetEquippedItemLowest(ResourceItemType.HAT)!.data_id);
    }

    [Fact]
    public void AFullBagIsNoLongerSpokenOfOnceAnItemIsGone()
    {
        EnterWorld("Ann");
        var hat = new TItem { id = 700, data_id = StrawHat, count = 1 };
        // One slot and one item make the bag full at once, without filling a real one.
        Push(new PlayerUpdated { player = new() { gameBag = new() { capacity = 1, items = { hat } } } });
        string notice = StatusCode.L(StatusCode.BAG_FULL);
        WaitFor(notice);
        WaitUntilGone(notice);

        // The update bears just the id, with no count, and that takes the item out of the bag.
        Push(new UpdateBagItem { bag_id = GAME_BAG, item = new() { id = hat.id } });
        // Looks once a second, as a notice that came back and went again would escape a single
        // look at the end.
        for (int second = 0; second < 11; second++)
        {
            Pass(1);
            Assert.False(Sees(notice));
        }
    }

    [Fact]
    public void MoreSlotsForTheBagDoNotWakeTheStorageInItsPool()
    {
        EnterWorld("Ann");
        int capacity = Me.GetBagCapacity(GAME_BAG);
        Press(Key.B);
        Pass(0.5);
        Click("[plus]");
        Click("Extend");
        WaitUntil(() => Me.GetBagCapacity(GAME_BAG) > capacity);
        Pass(0.5);
        // Extending the bag must not set off a storage request as well, which would be refused
        // here away from the keeper.
        Assert.False(Sees(StatusCode.L(StatusCode.BAD_REQUEST)));
    }

    [Fact]
    public void WhatExpiresInTheStorageCanBeDeletedThere()
    {
        EnterWorld("Ann", Carrying(StrawHat), StarterMaps.Inn);
        var hat = Held(StrawHat);
        OpenStorage();
        Store(hat, "into storage?");
        // Changed on the server behind the client's back, so the open storage has to ask for an
        // update before it can show it.
        Server.With("Ann", ann => ann.Character.ItemOf(hat.id, STORAGE)!.until_at = 1);
        Shell.GetPopup<Popup_Storage>()!.RequestUpdate();
        WaitUntil(() => Me.GetBagItem(STORAGE, hat.id)!.until_at == 1);
        Pass(0.5);

        TapIn<Panel_Items_Storage>(hat);
        Click("Delete");
        WaitUntil(() => !Me.HasBagItem(STORAGE, hat.id));
    }

    /// <summary>
    /// Leaves out what cannot be worn now: items without data, couple rings, sealed or worn pieces,
    /// and those barred by gender, job or level.
    /// </summary>
    static bool CanBePutOn(TItem item) => item.GetData() is { } kind && ItemRule.IsEquipment(kind) && !ItemRule.IsCoupleRing(kind)
        && Me.CanEquipItemGenderJobLevel(item) && !Me.IsEquipped(item.id) && !item.@sealed;

    /// <summary>
    /// A missing figure or an empty slot gives null, which equals no data id, so this is false and
    /// can be waited on.
    /// </summary>
    static bool Shows(UnitSkinSlot slot, int dataID) => Ann.Object.GetInChildren<UnitSkin>()?.slots[(int)slot]?.dataID == dataID;

    /// <summary>
    /// Searches the game bag first, then the avatar bag. Worn items are found too, but an item in
    /// neither bag gives null, which callers do not expect.
    /// </summary>
    static TItem Held(int dataID) => Me.GetBagItemByDataID(GAME_BAG, dataID, withSealed: true)
        ?? Me.GetBagItemByDataID(AVATAR_BAG, dataID, withSealed: true)!;

    /// <summary>They lie in the bags from the start: what is gained, the client would put on by itself.</summary>
    static Action<TPlayer> Carrying(params int[] dataIDs) => character =>
    {
        foreach (int dataID in dataIDs)
        {
            var bag = dataID == Costume ? character.avatarBag : character.gameBag;
            // The id follows from the data id, 1010021 for the spear, so a data id may be listed
            // just once per character.
            bag!.items.Add(new() { id = 1_000_000 + dataID, data_id = dataID, count = 1 });
        }
    };

    void OpenStorage()
    {
        // Single below throws while the keeper is not yet in the scene.
        WaitUntil(() => Scene.unitList.Any(unit => unit.gs_resUnit?.id == Keeper));

        // From the door the keeper stands behind the quest tracker's row; now he is in the empty room below it.
        Hold(Key.Up, 0.4);
        Pass(1);
        Click(Scene.WorldCamera.WorldToScreen(Scene.unitList.Single(unit => unit.gs_resUnit?.id == Keeper).gs_bounds.Center));
        WaitFor("one sock");
        Click("Go on");
        WaitFor("In storage");
        Pass(0.5);
    }

    void TapIn<TGrid>(TItem item) where TGrid : ItemGrid
    {
        var grid = Shell.topPopup!.Object.GetInChildren<TGrid>()!;
        string tab = ItemRule.IsEquipment(item.GetData()!) ? "Armour" : "Supplies";
        // The storage window holds two grids, bag and storage, so the tab is looked for within the
        // wanted one and not by its text in the whole window.
        Click(grid.tabCategory!.buttons.Single(button => button.Text == tab).Rect.World.Center);
        Frames(2);
        Click(grid.GetCellByID(item.id)!.Rect.World.Center);
    }

    void Store(TItem item, string question)
    {
        TapIn<Panel_Items_Bag_Simple>(item);
        Click("Store");
        WaitFor(question);
        Click("Store");
        // Waits by data id, so it does not matter whether the stored item keeps its id.
        WaitUntil(() => Me.HasBagItemByDataID(STORAGE, item.data_id));
        Pass(0.5);
    }
}
