/*
 * Works Ann's controls by keyboard, mouse or direct calls, and compares the client's state in Me
 * and the quick slots with the messages that reached the server. Most tests begin with the private
 * EnterAs, which uses chat commands to make her a level 8 character of some job; those that need a
 * plain novice call EnterWorld themselves. Slots count from 0, so Digit1 means slot 0. Tests that
 * call Restart rely on the saved journey asked for in the constructor, because what they check has
 * to survive leaving the world.
 */
namespace Orvane.Tests;

/// <summary>The skill book, the quick slots and the potion buttons.</summary>
public sealed class ControlJourneys() : FieldJourney(isSaved: true)
{
    /// <summary>
    /// These are data ids, which name a kind of thing. An item in the bag also has an id of its
    /// own, and it is that one which a quick slot keeps.
    /// </summary>
    const int Cleave = 1001, IronWard = 1004, Frost = 3002, Mount = 60002;
    const int SmallPotion = 30001, LargePotion = 30002, LargeManaPotion = 30012;

    static PotionButton HealthButton => Scene.panelDpadButtons.potionHP;

    /// <summary>
    /// Read anew from Received at each use, so the same expression can be empty before a key press
    /// and hold a cast after it.
    /// </summary>
    IEnumerable<UseSkill> Casts => Received.OfType<UseSkill>();

    [Fact]
    public void AKeyEmptiesNoSlotBeforeTheBagHasCome()
    {
        EnterWorld(mapID: Meadow);
        long potion = Me.GetBagItems(ItemIDs.GAME_BAG).First(item => item.data_id == SmallPotion).id;
        Me.SetQuickSlot(2, new() { item_id = potion });
        // An empty bag stands in for one that has not arrived: the slot now names an item which
        // the client cannot find.
        Me.UpdateBag(ItemIDs.GAME_BAG, new());

        Press(Key.Digit3);

        // A missing item alone is no proof that it was used up, so the slot must keep its id.
        Assert.Equal(potion, Panel_Items_QuickSlots.GetByIndex(2)!.item_id);
    }

    [Fact]
    public void ASkillIsLearnedPlacedAndCastAndAPotionDrunkWithTheKeyboardAlone()
    {
        EnterAs("warrior");
        Press(Key.X);
        Choose(WaitFor("Skills").Object);
        var book = Shell.GetPopup<Popup_Skills>()!;
        Choose(book.dicSkillRects[Cleave].Object);
        Choose(book.btLevelUp.Object);
        WaitFor("Learn this skill?");
        Pass(0.5);
        Press(Key.Enter);
        WaitFor("Cleave Lv.1");
        Choose(book.btSetSlot.Object);
        Choose(book.rtSlots.Object.Get<Panel_Edit_QuickSlots>()!.slotObjects[6].Object);
        WaitUntil(() => Shell.GetPopup<Popup_CenterLabel>() == null);
        Press(Key.Escape);

        // R turns to the other page, where Digit7 means a different slot. Only after the second R
        // does the same key reach Cleave in slot 6.
        Press(Key.Digit5, Key.R, Key.Digit7);
        Assert.Empty(Casts);
        Press(Key.R, Key.Digit7);
        WaitFor("2s");
        // Single also fails on a second cast, not only on a missing one.
        Assert.Equal(Cleave, Assert.Single(Casts).skill_id);

        Command("//hurt 50");
        int held = CountOf(SmallPotion);
        // The second press comes during the potion's cool-down and must not cost another one.
        Press(Key.Q, Key.Q);
        Pass(0.5);
        Assert.Equal(held - 1, CountOf(SmallPotion));
    }

    [Fact]
    public void TheSameGoesWithTheMouseAloneAndIsThereAfterARestart()
    {
        EnterAs("warrior");
        Click("[menu]");
        Click("Skills");
        Pass(0.3);
        var book = Shell.GetPopup<Popup_Skills>()!;
        Click(book.dicSkillRects[Cleave].World.Center);
        Click("Learn");
        WaitFor("Learn this skill?");
        Click("Learn");
        // The button bears the present choice, and a click on it offers the others. "Use first" is
        // what comes back as priority 3 after the restart.
        Click("Use normally");
        Pass(0.3);
        Click("Use first");
        Click("Put in a slot");
        Click(book.rtSlots.Object.Get<Panel_Edit_QuickSlots>()!.slotObjects[6].Rect.World.Center);
        WaitFor("Put in a slot");
        Click(book.Object.Find("btClose")!.Rect.World.Center);

        Click(SlotAt(6));
        WaitUntil(() => Casts.Any(cast => cast.skill_id == Cleave));

        Command($"//item {LargePotion} 3");
        Command("//hurt 50");
        var button = HealthButton.btnPotion.Rect.World.Center;
        // Pulling the button 60 points down opens the list of potions, while a plain click on it,
        // as below, drinks the chosen one.
        Drag(button, button + new Vector2(0, 60));
        Pass(0.3);
        SavePicture("list");
        Click("Large Healing Potion");
        Click(button);
        // Two of the three are left, so the click drank the large potion and not the small one
        // that she also carries.
        WaitUntil(() => CountOf(LargePotion) == 2);

        Pass(2);
        Restart();
        var slots = Me.gs_tplayer!.quick_slot!.quick!.slots;
        // Index pairs each slot with its position, so this proves both that the skill is in slot 6
        // and that it is in no other.
        Assert.Equal([6], slots.Index().Where(slot => slot.Item.skill_data_id == Cleave).Select(slot => slot.Index));
        Assert.Equal((3, LargePotion), (Me.GetTSkillByDataID(Cleave)!.priority, Me.potion_1));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANoviceTakesPotionsOutOfTheirSlotsButNoSkill(bool isUpright)
    {
        EnterWorld(mapID: Meadow);
        // A new character already has a skill in slot 0, and the test depends on it.
        int skill = Panel_Items_QuickSlots.GetByIndex(0)!.skill_data_id;
        long potion = Me.GetBagItems(ItemIDs.GAME_BAG).First(item => item.data_id == SmallPotion).id;
        Me.SetQuickSlot(5, new() { item_id = potion });
        if (isUpright)
            TurnWindow();
        var slots = Shell.ShowPopup<Popup_Skills>().rtSlots.Object.Get<Panel_Edit_QuickSlots>()!.slotObjects;
        Pass(1);
        // The distance from a slot's middle to its cross is measured on the potion's slot and used
        // for both, so the click on the skill's slot lands where a cross would be.
        var cross = slots[5].Object.Find("cancel")!.Rect.World.Center - slots[5].Rect.World.Center;

        foreach (int index in (int[])[0, 5])
            Click(slots[index].Rect.World.Center + cross);

        // A novice must not lose the skill from its slot, while the potion goes at the first
        // click.
        Assert.Equal((true, false), (Me.IsSkillInQuickSlot(skill), Me.IsItemInQuickSlot(potion)));
    }

    [Fact]
    public void ANewRankTakesOverThePriorityOfTheOneBefore()
    {
        const int Fire = 3001, Fireball = 3005;
        EnterAs("magician");
        Command("//level 25");
        var first = ResourceSkill.Get(Fire)!;
        // Brings the lower rank to its highest level directly on the server, so that the next rank
        // can be learned in the book.
        Server.With("Ann", player => Practice.SkillLearning.Teach(player, first, first.maxLevel));
        Pass(5);
        var book = Shell.ShowPopup<Popup_Skills>();
        book.ShowSkill(Fire);
        book.SetSkillPriority(3);
        Pass(0.3);

        Click(book.dicSkillRects[Fireball].World.Center);
        Click("Learn");
        WaitFor("Learn this skill?");
        Click("Learn");
        WaitUntil(() => Me.IsSkillInQuickSlot(Fireball));
        // The priority of 3 moves to the new rank and the old one drops to 1, so that automatic
        // play does not go on preferring the weaker skill.
        Assert.Equal((1, 3), (Me.GetTSkillByDataID(Fire)!.priority, Me.GetTSkillByDataID(Fireball)!.priority));
    }

    [Fact]
    public void ANewSkillGetsItsSlotAlsoWhenItsRecordComesLater()
    {
        EnterAs("warrior");
        // The client gets its yes to the upgrade while the record of the skill is still to come,
        // so filling the slot must not depend on the record being there already.
        Server.Switches.Refusals[Packet.Type.UpgradeSkill] = StatusCode.SUCCESS;

        Shell.ShowPopup<Popup_Skills>().SendUpgradeSkill(Cleave);

        WaitUntil(() => Me.IsSkillInQuickSlot(Cleave));
    }

    [Fact]
    public void APotionIsDrunkByItselfOncePerCoolDownUnlessItIsSwitchedOff()
    {
        EnterAs("warrior");
        int held = CountOf(SmallPotion);
        Click(HealthButton.btnPotion.Rect.World.Center, meanwhile: static () => { });
        Pass(0.3);
        // This button in the potion's cell switches automatic drinking off, and the second click
        // on the same place switches it on again.
        var automatic = HealthButton.GetCellByItemID(SmallPotion)!.Get<PotionCell>()!.btnSet.Rect.World.Center;
        Click(automatic);
        // Leaves exactly one point of health: with 300 it would take 299. That is low enough for
        // the warning and for automatic drinking, but does not kill her.
        Command($"//hurt {Ann.gs_tunit!.hp - 1}");
        Pass(0.5);
        Assert.Equal(held, CountOf(SmallPotion));
        Assert.True(Sees("[block]") && Panel_WarningHP.Get()!.IsActive);

        Click(automatic);
        Pass(1);
        // Exactly one within the first second, although her health is still low: the cool-down
        // applies to automatic drinking too.
        Assert.Equal(held - 1, CountOf(SmallPotion));
        WaitUntil(() => !Ann.CanUseAutoItem_HP, 20, "She did not drink enough");
    }

    [Fact]
    public void AnAreaSkillIsAimedByClickOrKeyAndCanBeGivenUp()
    {
        EnterAs("magician");
        Command("//skills");
        WaitUntil(() => !Shell.IsPopupOpening(), 30);
        Me.SetQuickSlot(0, new() { skill_data_id = Frost });
        // Three ways to give up the aim, each tried from the start: Escape, the right mouse button
        // and a second click on the slot.
        foreach (var giveUp in (Action[])[() => Press(Key.Escape), () => Press(Key.RightMouse), () => Click(SlotAt(0))])
        {
            Click(SlotAt(0));
            WaitFor("Click where");
            // Another slot's key during the aim must not cast anything, which the check for an
            // empty Casts covers.
            Press(Key.Digit4);
            Pass(0.1);
            giveUp();
            Pass(0.1);
            // Escape must stop at the aim and not go on to the question about leaving the world.
            Assert.False(Sees("Click where") || Sees("Leave the world") || Casts.Any());
        }

        Press(Key.Digit1);
        Pass(0.1);
        SavePicture("aiming");
        var place = Ann.gs_position + new Vector2(64, 32);
        Click(Scene.WorldCamera.WorldToScreen(place));
        WaitUntil(() => Casts.Any());
        // The click goes from world to screen and back, so up to 24 points of difference are
        // allowed.
        Assert.InRange(Vector2.Distance(place, new(Casts.Single().pos_x, Casts.Single().pos_y)), 0, 24);

        // Lets the first cast cool down, as the second uses the same skill.
        Pass(15);
        // Digit1 begins the aim and Space confirms it where it stands, without the pointer.
        Press(Key.Digit1, Key.Space);
        WaitUntil(() => Casts.Count() == 2);
    }

    [Fact]
    public void AClearedPageIsSavedFromTheOtherPageAndNotByCancelling()
    {
        EnterAs("warrior");
        Me.SetQuickSlot(0, new() { skill_data_id = Cleave });
        var potion = Me.GetBagItemByDataID(ItemIDs.GAME_BAG, SmallPotion, withSealed: true)!;
        // The cancelled round has to come first: it must leave Cleave in its slot, which the saved
        // round then clears.
        foreach (bool isSaved in (bool[])[false, true])
        {
            var dialog = Shell.ShowPopup<Popup_QuickSlot>();
            dialog.SetItem(potion.id);
            Pass(0.3);
            Click("Clear page");
            // The page was cleared before turning to the other one, so saving from there has to
            // keep the changes of both.
            Click(dialog.Object.Find("btnSwitch")!.Rect.World.Center);
            Click(dialog.quickSlots.slotObjects[3].Rect.World.Center);
            Click(isSaved ? "Save" : "[close]");
            Pass(0.2);
            Assert.Equal((!isSaved, isSaved), (Me.IsSkillInQuickSlot(Cleave), Me.IsItemInQuickSlot(potion.id)));
        }

        Panel_DropArea.OnDropItem(potion);
        // Drops the whole stack, as a remainder would rightly keep the slot filled.
        Shell.GetPopup<Popup_ItemCount>()!.SetCount(potion.count);
        Press(Key.Enter, Key.R);
        // Position 3 on the second page is index 13, with ten slots to a page. The slot has to
        // empty itself although the potion was dropped by way of the bag.
        WaitUntil(() => Panel_Items_QuickSlots.GetByIndex(13)!.IsEmpty(), 2, "The slot of the dropped potions was not emptied");
    }

    [Fact]
    public void WhileTheBagIsOpenThingsAreCarriedOntoSlotsBetweenThemAndAway()
    {
        EnterAs("warrior");
        int held = CountOf(SmallPotion);
        int firstSkill = ContentOf(0).skill_data_id;
        // With the bag closed, dragging moves nothing, so slot 5 stays empty.
        Drag(SlotAt(0), SlotAt(5));
        Assert.True(ContentOf(5).IsEmpty());

        Panel_Items_Bag_2.Get()!.Show(true);
        Pass(0.5);
        Click("Bag_Tab_Consumable".L());
        Pass(0.3);
        var potion = Panel_Items_Bag_2.Get()!.Object.GetAllInChildren<Panel_Items_Cell_2>()
            .First(cell => cell.IsActive && cell.titem?.data_id == SmallPotion);
        Drag(potion.Rect.World.Center, SlotAt(5));
        // Dropping onto a filled slot swaps the two: the potion goes to slot 0 and the skill that
        // was there to slot 5.
        Drag(SlotAt(5), SlotAt(0));
        Assert.Equal((potion.titem!.id, firstSkill), (ContentOf(0).item_id, ContentOf(5).skill_data_id));

        // A slot dragged to the middle of the window is merely emptied. An item dragged there from
        // the bag, as further below, leads to a question and is then really dropped.
        Drag(SlotAt(5), Window.Size / 2);
        WaitUntil(() => ContentOf(5).IsEmpty());
        Drag(potion.Rect.World.Center, PlaceOfNothing());
        // A drag that ends over nothing has to clean up after itself, or the next one would begin
        // with an item still in hand.
        Assert.True(DragObject.draggingItem == null && !Panel_DropArea.Get()!.IsActive);

        Drag(potion.Rect.World.Center, Window.Size / 2);
        Pass(0.3);
        Press(Key.Enter);
        WaitUntil(() => CountOf(SmallPotion) < held);

        static TQuickSlot ContentOf(int index) => Panel_Items_QuickSlots.GetByIndex(index)!;

        Vector2 PlaceOfNothing() => Window.Size * new Vector2(0.25f, 0.5f);
    }

    [Theory]
    [InlineData("Healing", LargePotion)]
    [InlineData("Mana", LargeManaPotion)]
    public void AnOutgrownPotionIsPointedOutUntilAStrongerOneIsChosen(string kind, int strongerID)
    {
        EnterAs("thief");
        Command("//level 25");
        Command($"//item {strongerID} 1");
        var button = kind == "Mana" ? Scene.panelDpadButtons.potionMP : HealthButton;
        // At level 25 the small potion is outgrown and the large one is not, so the second round
        // shows that the hint goes away again.
        foreach (var (size, isTooWeak) in new[] { ("Small", true), ("Large", false) })
        {
            Pass(5);
            Click(button.btnOpenPotion.Rect.World.Center);
            Pass(0.3);
            Click($"{size} {kind} Potion");
            Pass(0.5);
            Assert.Equal(isTooWeak, Sees($"{kind} potion is too weak"));

            // Upright there is no room for words.
            TurnWindow();
            Assert.False(Sees("potion is too weak"));
            // The sign must belong to this very button, because the other kind of potion may show
            // an alert of its own.
            Assert.Equal(isTooWeak, ScreenReader.Read(Stage).Exists(seen => seen.Text == "[alert]" && seen.Object.IsWithin(button.Object)));
            // Turned back, as the next round looks for the words again.
            TurnWindow();
        }
    }

    [Fact]
    public void TheHintGoesWithTheLastOutgrownPotion()
    {
        EnterAs("thief");
        Command("//level 25");
        Command($"//item {LargePotion} 1");
        Server.With("Ann", ann =>
        {
            var potions = ann.Character.Bag(ItemIDs.GAME_BAG)!.items.Find(static item => item.data_id == SmallPotion)!;
            // Only one is left, so the next drink uses up the outgrown kind. SendItem is needed
            // for the client to learn of the new count.
            potions.count = 1;
            ann.SendItem(potions);
        });
        Command("//hurt 300");
        Scene.panelDpadButtons.RefreshHPPotion(true);
        WaitFor("Healing potion is too weak");
        Press(Key.Q);
        // The client itself moves on to the kind that is still in the bag, and the hint has to
        // follow that change without another click.
        WaitUntil(() => Me.potion_1 == LargePotion);
        WaitUntilGone("Healing potion is too weak");
    }

    [Fact]
    public void TheActionButtonRestsAndCountsWhileAMountsDashCoolsDown()
    {
        EnterAs("warrior");
        Command($"//item {Mount} 1");
        Me.gs_pet_2 = Me.GetMyPet(Mount);
        // Takes the place of the button's usual action, so that presses which get through can be
        // counted.
        var action = new CountingAction();
        var pad = Scene.panelDpadButtons;
        pad.OverrideDpadR = action;
        pad.PlayCountDown(12.4f, Panel_Dpad_Buttons.DpadRState.DISABLED_GRAY);
        pad.UpdateDashState(Panel_Dpad_Buttons.DashState.COOL);

        Press(Key.Space);
        // From ten seconds up only whole ones are shown, so 12.4 reads "12"; below ten a decimal
        // is added, as in "9.9".
        Assert.Contains("12", Texts);
        WaitFor("9.9");
        // Ten seconds are more than the 9.9 that are left, so the button is free again. Of the two
        // presses only this later one may count.
        Pass(10);
        Press(Key.Space);
        Assert.Equal(1, action.Clicks);
    }

    [Fact]
    public void AWornItemComesOffWhenItsTimeIsUp()
    {
        EnterAs("warrior");
        long worn = Me.GetEquippedItems()[0].id;
        Server.With("Ann", player =>
        {
            var item = player.Character.ItemOf(worn)!;
            // The time limit is kept in whole seconds, three from now, so the look after 1.5 still
            // falls well before it.
            item.until_at = (int)GameTime.Get().NowSeconds + 3;
            player.SendItem(item);
        });
        Pass(1.5);
        Assert.True(Me.IsEquipped(worn));
        // No message tells the client to take the item off; it has to notice by its own clock that
        // the time is up.
        WaitUntil(() => !Me.IsEquipped(worn));
    }

    [Fact]
    public void ALongCoolDownIsStillShownAfterARestart()
    {
        EnterAs("warrior");
        Command("//skills");
        Me.SetQuickSlot(0, new() { skill_data_id = IronWard });
        Pass(0.5);
        Press(Key.Digit1);
        WaitFor("24s");

        Pass(3);
        Restart();
        // About 24 - 3 = 21 seconds were left at the restart, so "10s" is due some 11 seconds
        // later, inside the limit of 15.
        WaitFor("10s", 15);
    }

    [Fact]
    public void RunningCoolDownsMakeNoGarbage()
    {
        EnterAs("warrior");
        Command("//skills");
        // Fills the first page, so that as many cool-downs as possible are drawn at once.
        foreach (var (index, skill) in Me.gs_tplayer!.skills!.skills.Take(QuickSlot.PerPage).Index())
            Me.SetQuickSlot(index, new() { skill_data_id = skill.data_id });
        Pass(8);
        Me.gs_tplayer.skills.skills.ForEach(skill => Ann.StartSkillCooling(skill.data_id, 30f));
        Me.GetItemCoolTime(ResourceItem.Get(SmallPotion)!).Reset(30f);

        // Each digit is rasterised when it is first shown.
        Pass(11.5);

        int framesWithGarbage = 0;
        for (int frame = 0; frame < 180; frame++)
        {
            // Measured for each frame around Step alone: the server is settled after the reading,
            // so that its own allocations do not count.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Stage.Step();
            framesWithGarbage += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
            Lockstep.Settle(Server);
        }
        // Of 30 seconds 18.5 were left before the measuring. Reading "15s" now proves that the
        // numbers really changed during the measured frames.
        Assert.True(Sees("15s"));
        Assert.Equal(0, framesWithGarbage);
    }

    static int CountOf(int dataID) => Me.CountHeld(dataID);

    /// <summary>
    /// Counts the cells in the order in which they lie in the panel and returns the middle of one
    /// in screen points, ready for Click and Drag.
    /// </summary>
    static Vector2 SlotAt(int position) =>
        Panel_Items_QuickSlots.Get()!.Object.GetAllInChildren<Panel_Items_Cell_2>().ElementAt(position).Rect.World.Center;

    /// <summary>
    /// The commands are carried out by the server, and the three seconds at the end let the client
    /// receive the new level, job and gold before a test reads them.
    /// </summary>
    void EnterAs(string job)
    {
        EnterWorld("Ann", mapID: Meadow);
        Command("//level 8");
        Command($"//job {job}");
        Command("//gold 5000");
        Command("//heal");
        Pass(3);
    }

    /// <summary>Tabs to the control that is in the object or around it, and presses it.</summary>
    void Choose(SceneObject target)
    {
        // The focus is checked before the first Tab, so a control that already has it is pressed
        // at once. The limit of 60 turns an unreachable control into a failure instead of an
        // endless loop.
        for (int tabs = 0; !HasKeyboard(); tabs++)
        {
            Assert.True(tabs < 60, $"Tab does not reach {target.Name}.");
            Press(Key.Tab);
        }
        Press(Key.Enter);
        Pass(0.3);

        // Without a focused control this is false. Otherwise it fits both ways round: the target
        // may be a part of the focused control, or may itself contain the focused button.
        bool HasKeyboard() => Focus.Current.Holder?.Object is { } held
            && (held.GetAllInChildren<Component>().Any(part => part.Object == target)
                || target.GetAllInChildren<Button>().Any(button => button.Object == held));
    }

    /// <summary>
    /// Does nothing but count, so that Clicks tells exactly how many presses the button let
    /// through.
    /// </summary>
    sealed class CountingAction : IDpadButton
    {
        public int Clicks { get; private set; }

        public override void OnClick() => Clicks++;
    }
}
