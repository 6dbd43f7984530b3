/*
 * Plays through the choices that come before a payment in the workshop: boosters, the marked item
 * or scroll, materials, the portrait layout and the marks on the tabs. Most tests put an item in
 * place with Apply or only open its tooltip with Mark, press the main button with Begin, and then
 * read what the server received. A first press on a marked item may only choose it, so many checks
 * compare the requests before and after a second press.
 */
namespace Orvane.Tests;

/// <summary>What Ann can choose before she pays.</summary>
public sealed class WorkshopChoiceJourneys : WorkshopJourney
{
    const int VeryLucky = 902002, RedBird = 400611, WeaponScroll = 400501;

    [Fact]
    public void BoostersAreRefusedWhereTheyDoNothingAndSentWhereTheyDo()
    {
        OpenWorkshop();
        Apply(EditWeapon(_ => { }));
        Switch(Workshop.toggle_AddScroll);
        WaitFor("This upgrade cannot fail.");
        Switch(Workshop.toggle_Stabilizer);
        WaitFor("At this level a failure does no harm.");
        // A refused booster must also fall back to off, not only show its message.
        Assert.False(Workshop.toggle_AddScroll.On || Workshop.toggle_Stabilizer.On);

        // Level 4 is one at which an upgrade can fail and do harm, and a single attempt left
        // brings up the warning about the last one.
        EditWeapon(weapon => (weapon.level, weapon.up_durability) = (4, 1));
        Click("Scrolls");
        Apply(StackOf(VeryLucky));
        Switch(Workshop.toggle_AddScroll);
        Switch(Workshop.toggle_Stabilizer);
        WaitFor("65%");
        Begin();
        WaitFor("This is the last attempt.");
        Click("Upgrade");
        WaitFor("Click to strike");

        var sent = Received.OfType<UpgradeItem>().Single();
        // The accelerator was not touched, so it has to be sent as false beside the two boosters
        // that were switched on.
        Assert.Equal((VeryLucky, true, false), (sent.use_add_percent_id, sent.use_stabilizer, sent.use_accelerator));

        Shell.HideAllPopups(forced: true);
        Result.Get_ItemUpgrade()!.CutOff();
        Pass(0.5);
        OpenWorkshop();
        WaitFor("Choose a piece of equipment");
        Apply(EditWeapon(weapon => weapon.level = 4));
        // Level 4 alone gives 40%, against 65% with the boosters, so the earlier choice must not
        // live on in the reopened workshop.
        WaitFor("40%");
    }

    [Fact]
    public void EnterNeitherChoosesNorPaysForWhatLiesUnderTheTooltip()
    {
        Command($"//item {Sword}");
        OpenWorkshop();
        Apply(EditWeapon(_ => { }));
        WaitFor("100%");
        long gold = Gold;

        Mark(Spare);
        Shell.ShowPopup<Popup_MiniAlert>().Initialize("May I?");
        Press(Key.Enter);
        Pass(1);

        // Enter belongs to the alert on top: the gold stays the same and the tooltip below still
        // offers its button.
        Assert.Equal((gold, true), (Gold, Sees("Choose")));
    }

    [Theory]
    [InlineData("Raise level", false)]
    [InlineData("Raise level", true)]
    [InlineData("Enchant", false)]
    [InlineData("Promote", false)]
    public void APressChoosesWhatTheListMarksAndOnlyTheNextOnePays(string work, bool isKey)
    {
        // For a promotion the worn sword is at its highest level and the spare is not, so the
        // refusal after the second press shows that the work has moved to the spare.
        long worn = EditWeapon(weapon => weapon.level = work == "Promote" ? 5 : 0);
        Command($"//item {Sword}");
        OpenWorkshop(work);
        Apply(worn);
        Mark(Spare);
        // Forgets the requests of the preparation, so that the empty list and Single below count
        // the presses alone.
        Received.Clear();
        if (isKey)
        {
            TabTo(Workshop.btnUpgrade);
            Press(Key.Enter);
        }
        else
        {
            Begin();
        }
        Pass(1);
        Assert.False(Sees("Choose"));
        Assert.Equal(Spare, Workshop.equipItems.selectID);
        Assert.Empty(Received);

        Begin();
        if (work == "Promote")
            WaitFor("Upgrade the item to its highest level first.");
        else
            Assert.Equal(Spare, Received.Single() is UpgradeItem upgrade ? upgrade.item_id : ((EnchantItem)Received[0]).titem_id);
    }

    [Fact]
    public void APressChoosesTheMarkedScrollToo()
    {
        OpenWorkshop("Enchant");
        Apply(EditWeapon(_ => { }));
        Click("Scrolls");
        Mark(StackOf(RedBird));
        Begin();
        WaitFor("Red Bird Scroll");
        Assert.Empty(Received.OfType<EnchantItem>());

        // The scroll is already the chosen one, so marking it again leaves nothing to choose and
        // this press pays at once.
        Mark(StackOf(RedBird));
        Begin();
        Assert.Equal(RedBird, Received.OfType<EnchantItem>().Single().scroll_data_id);
    }

    [Fact]
    public void APieceThatIsOnlyReadAboutIsNotUsedUp()
    {
        long worn = EditWeapon(weapon => weapon.up_durability = 1);
        Command($"//item {Sword} 2");
        OpenWorkshop("Restore attempts");
        Apply(worn, "Restore this");
        long material = Spare;
        Apply(material, "Use as material");
        // Spare takes the first unworn sword; marking the end of the list puts the tooltip on
        // another one than the material.
        Mark(Me.GetBagItemsByDataID(ItemIDs.GAME_BAG, Sword).Last().id);
        Begin();
        Pass(0.5);
        // The first press only shuts the tooltip. Neither its button nor a question above the
        // workshop may be showing.
        Assert.False(Sees("Use as material") || Shell.topPopup != Workshop);

        Begin();
        Click("Restore");
        Assert.Equal([material], Received.OfType<RepairUpDurability>().Single().repairMatIDs);
    }

    [Fact]
    public void InPortraitTheListAndTheWorkTakeTurns()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop("Enchant");
        TurnWindow();
        Apply(id);
        WaitFor("Enchanting Scroll");
        Assert.False(Sees("Scrolls"));

        // In portrait the choice of an item hides the list, and a click on the scroll's picture
        // brings it back.
        Click(Workshop.thumb_En_Scroll.Rect.World.Center);
        Apply(StackOf(RedBird));
        WaitFor("Red Bird Scroll");
        Begin();

        WaitFor("Guardian");
        Assert.Null(InBag(id)!.option2);
    }

    [Fact]
    public void AnUpgradeToTheTopMarksTheWayToThePromotionUntilItWasSeen()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        // Only the copy is raised, so the bag learns of level 5 through ReturnToBag.
        var top = WireCodec.Clone(InBag(id)!);
        top.level = 5;
        MyPlayer.Get()!.ReturnToBag(top);
        Frames(2);
        Assert.True(Workshop.tab.badges[Popup_Advance.TAB_PROMOTE]!.ActiveSelf);

        Click("Promote");
        Assert.True(Workshop.tabItems.badges[Popup_Advance.ITEM_WEAPON]!.ActiveSelf);
        Click("Armour");
        Frames(2);

        Assert.False(Popup_Advance.HasCanPromoteItem() || Workshop.tab.badges[Popup_Advance.TAB_PROMOTE]!.ActiveSelf);

        var enchanted = WireCodec.Clone(top);
        // The item was at level 5 before, so a change of its options must not light the mark a
        // second time.
        enchanted.option1 = null;
        MyPlayer.Get()!.ReturnToBag(enchanted);
        Assert.False(Popup_Advance.HasCanPromoteItem());
    }

    [Fact]
    public void TheSingleQuestionAsksAgainForTheNewLevelAndClosesWithoutItsItem()
    {
        long id = EditWeapon(_ => { });
        var dialog = Shell.ShowPopup<Popup_UpgradeItem>();
        int answers = 0;
        dialog.Initialize(ResourceItem.Get(WeaponScroll)!, InBag(id)!, _ => dialog.ShowFXUpgrade(++answers == 1));
        Click("Upgrade");
        Click("Upgrade");
        EditWeapon(weapon => weapon.level = 2);
        WaitFor("75%");
        // Two clicks gave one answer: the second fell into the effect of the first and must not
        // count.
        Assert.Equal(1, answers);

        Click("Upgrade");
        // A record with nothing but its id tells the client that the item is gone, and the dialog
        // must close with it.
        Push(new UpdateBagItem { bag_id = ItemIDs.GAME_BAG, item = new() { id = id } });
        WaitUntilGone("75%");
    }

    /// <summary>
    /// Looks the sword up anew at each use and throws if she has none but the worn one.
    /// </summary>
    static long Spare => Me.GetBagItemsByDataID(ItemIDs.GAME_BAG, Sword).Find(item => !Me.IsEquipped(item.id))!.id;

    static long StackOf(int dataID) => Me.GetBagItemsByDataID(ItemIDs.GAME_BAG, dataID)[0].id;

    void Switch(Toggle toggle) => Click(toggle.Rect.World.Center);

    /// <summary>Opens the item's tooltip and leaves it open.</summary>
    void Mark(long itemID)
    {
        Frames(2);
        Click(Workshop.equipItems.GetCellByID(itemID)!.Rect.World.Center);
    }
}
