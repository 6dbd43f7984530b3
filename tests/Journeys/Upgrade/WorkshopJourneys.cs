/*
 * Carries work on an item through to its end and interrupts the shows that present the results.
 * The server settles an upgrade as soon as it is asked, while the bag keeps the old item until the
 * show is over, so the tests compare InBag with OnServer and look for leftovers with AssertNoShow.
 * Outcomes that depend on chance are tried several times through Repeat. UpgradeToTheTop and
 * WatchUpgrade walk through the clicks of an upgrade in their fixed order: strike, outcome, close.
 */
namespace Orvane.Tests;

/// <summary>Work on the weapon that Ann wears, and the ways in which a show can be cut short.</summary>
public sealed class WorkshopJourneys : WorkshopJourney
{
    static List<TItem> Spares =>
        Me.GetBagItemsByDataID(ItemIDs.GAME_BAG, Sword).FindAll(item => !Me.IsEquipped(item.id));

    [Fact]
    public void ADroppedSwordIsWornUpgradedRestoredEnchantedPromotedAndTakenApart()
    {
        Command($"//drop {Sword}");
        Pass(1.1);
        Press(Key.LeftShift);
        WaitUntil(() => Spares.Count == 1);
        long id = Spares[0].id;
        Press(Key.B);
        Tap(id, "Wear");
        WaitUntil(() => Me.IsEquipped(id));
        Press(Key.B);

        // Keeps a reference and encodes it only after the upgrade, so the comparison needs the
        // upgrade to bring a new stats object instead of changing this one.
        var power = Me.gs_tplayer!.stats;
        OpenWorkshop();
        Apply(id);
        WaitFor("100%");
        long gold = Gold;
        Begin();
        WaitFor("Click to strike");
        // The server is already at level 1 while the bag still shows 0, so the show does not give
        // the outcome away.
        Assert.Equal((0, 1), (InBag(id)!.level, OnServer(id).level));
        WatchUpgrade();
        Assert.Equal((1, gold - 100), (InBag(id)!.level, Gold));
        Assert.NotEqual(WireCodec.Encode(power!), WireCodec.Encode(Me.gs_tplayer!.stats!));

        EditWeapon(weapon => weapon.up_durability = 0);
        WaitFor(StatusCode.L(StatusCode.ITEM_NO_DURABILITY));
        Click("Restore attempts");
        Apply(id, "Restore this");
        // Two materials give a chance of 70%. If the tries are independent, eight failures in a
        // row have a chance of 0.3 to the eighth, about 0.007%.
        Repeat(() => InBag(id)!.up_durability == 5, () =>
        {
            // Every try needs two new swords, because the materials of the last one are spent.
            Command($"//item {Sword} 2");
            foreach (var twin in Spares.Take(2))
                Apply(twin.id, "Use as material");
            WaitFor("70.0%");
            Begin();
            Click("Restore");
            WaitFor("upgrade durability");
            Pass(3);
        });

        Click("Enchant");
        Apply(id);
        Enchant();
        byte[] kept = WireCodec.Encode(InBag(id)!.option4!);
        Click("Keep");
        WaitFor("40 / 1");
        Enchant();
        WaitFor("39 / 1");
        // The option that was kept must come through the second roll byte for byte, while the
        // stock shown falls from 40 to 39.
        Assert.Equal(kept, WireCodec.Encode(InBag(id)!.option4!));

        Click("Promote");
        WaitFor("Upgrade the item to its highest level first.");
        EditWeapon(weapon => weapon.level = 5);
        Repeat(() => Sees("[Fine] Wooden Sword +5"), () =>
        {
            Begin();
            Click("Promote");
            WaitFor("Click to go on", seconds: 7);
            // Until the show is clicked away the bag must go on holding the item under its old
            // data_id.
            Assert.Equal(Sword, InBag(id)!.data_id);
            ClickAnywhere();
            Pass(0.5);
        });

        byte[] promoted = WireCodec.Encode(InBag(id)!);
        Restart();
        // After the restart the item is read back from what was saved, so equal bytes show that
        // the promotion and all earlier work were stored.
        Assert.Equal(promoted, WireCodec.Encode(InBag(id)!));

        Press(Key.B);
        Tap(id, "Take off");
        WaitUntil(() => !Me.IsEquipped(id));
        Click("[more]");
        Click("Take items apart");
        Tap(id, "Choose");
        Click("Take apart");
        Click("Take apart");
        WaitUntil(() => InBag(id) == null);

        void Enchant()
        {
            Begin();
            // The show starts only when the reply is in; waiting for it keeps the pause that
            // follows from running out too early.
            WaitUntil(() => Result.IsPlaying);
            Pass(1.5);
        }
    }

    [Theory]
    [InlineData(0.2, false, 1)]
    [InlineData(0.6, false, 1)]
    [InlineData(0.3, true, 1)]
    [InlineData(0.65, true, 3)]
    [InlineData(1.2, false, 3)]
    [InlineData(1.2, true, 3)]
    public void WhoeverPressesOnRollsAgainOnlyOnceTheBonusesCouldBeRead(double pause, bool isKey, int rolls)
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop("Enchant");
        Apply(id);
        Pass(1);
        if (isKey)
            TabTo(Workshop.btnEnchant);
        // With a pause of 0.65 the presses fall at 0, 0.65, 1.3, 1.95 and 2.6 seconds: five
        // presses, but three rolls. With 1.2 there are three presses and each one rolls; with 0.6
        // only the first of five does.
        for (double time = 0; time < 2.7; time += pause)
        {
            PressOn();
            Pass(pause);
        }
        Assert.Equal(rolls, Received.OfType<EnchantItem>().Count());

        // After a second of rest a single press must roll again, so impatient pressing may not
        // lock the button for good.
        Pass(1);
        PressOn();
        Assert.Equal(rolls + 1, Received.OfType<EnchantItem>().Count());

        void PressOn()
        {
            if (isKey)
                Press(Key.Enter);
            else
                Begin();
        }
    }

    /// <summary>An upgrade's outcome is closed by the first of the taps.</summary>
    [Theory]
    [InlineData("Enchant", 2, 0.8, 0.25)]
    [InlineData("Enchant", 1, 0.75, 0.07, 0.07, 0.07, 0.07)]
    [InlineData("Raise level", 2, 0.5, 0.4)]
    [InlineData("Raise level", 1, 0.5, 0.2, 0.2, 0.2)]
    public void WhoeverLookedCanGoOnAtOnceAfterAShow(string work, int expected, params double[] pauses)
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop(work);
        Apply(id);
        Pass(1);
        Begin();
        // An upgrade has to be struck before its outcome shows; an enchantment plays without a
        // click.
        if (work != "Enchant")
        {
            Click("Click to strike");
            WaitFor("Click to go on");
        }
        // In the third row the first Begin sends a request, the tap after 0.5 seconds closes the
        // outcome, and the one 0.4 seconds later sends the second request. In the fourth row the
        // taps follow at 0.2 seconds and send nothing, so one request remains.
        foreach (double pause in pauses)
        {
            Pass(pause);
            Begin();
        }
        Assert.Equal(expected, Received.Count(sent => sent is EnchantItem or UpgradeItem));
    }

    [Theory]
    [InlineData("keys")]
    [InlineData("turned")]
    [InlineData("closed")]
    [InlineData("lost")]
    [InlineData("left")]
    public void AShowLeavesNothingBehind(string how)
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        Apply(id);
        Begin();
        WaitFor("Click to strike");
        Shell.ShowAchievementToast("Smith", "Held back");
        // Toasts wait while a show runs, and this one serves below to prove that the waiting ends.
        Assert.False(Sees("Held back"));

        if (how == "keys")
        {
            Press(Key.Enter);
            Pass(1.1);
            Press(Key.Escape);
            WaitFor("Upgraded!", seconds: 0.2);
            // One Escape skips to the outcome and the next closes it; neither may reach the
            // workshop underneath.
            Press(Key.Escape);
            Assert.NotNull(Workshop);
        }
        else if (how is "turned" or "closed")
        {
            if (how == "turned")
                TurnWindow();
            else
                Shell.HideAllPopups(forced: true);
            // The show has to play to its end even when the window was turned or the workshop
            // closed under it.
            WatchUpgrade();
        }
        else if (how == "lost")
        {
            Server.DropConnections();
            WaitFor("Reconnecting");
        }
        else
        {
            Scene.GoScene(Scene_Base.GameScene, forced: true);
            Pass(1);
        }

        Pass(0.3);
        AssertNoShow();
        // However the show ended, the bag must have the level that the server granted before it
        // began.
        Assert.Equal(1, InBag(id)!.level);
        // A change of scene is the one case here in which the held toast is not expected to
        // appear.
        if (how != "left")
            WaitFor("Held back");
        Shell.ShowAchievementToast("Smith", "Not held");
        WaitFor("Not held");
    }

    [Theory]
    [InlineData("Enchant")]
    [InlineData("Promote")]
    [InlineData("Restore attempts")]
    public void TheOtherShowsEndWithTheConnection(string work)
    {
        long id = EditWeapon(weapon =>
        {
            // The highest level allows the promotion, and the single attempt left gives the repair
            // something to restore.
            weapon.level = 5;
            weapon.up_durability = 1;
        });
        bool isRepair = work == "Restore attempts";
        Command($"//item {Sword}");
        OpenWorkshop(work);
        Apply(id, isRepair ? "Restore this" : "Choose");
        if (isRepair)
            Apply(Spares[0].id, "Use as material");
        Begin();
        // An enchantment starts at once, while the other two ask a question first whose button has
        // to be clicked.
        if (work != "Enchant")
            Click(isRepair ? "Restore" : work);
        WaitUntil(() => Result.IsPlaying);
        TurnWindow();
        Shell.ShowAchievementToast("Smith", "Held back");
        // Chance decides the outcome, so it is read from the server during the show and compared
        // with the bag afterwards.
        byte[] outcome = WireCodec.Encode(OnServer(id));

        Server.DropConnections();
        WaitFor("Reconnecting");
        Pass(0.3);

        AssertNoShow();
        Assert.Equal(outcome, WireCodec.Encode(InBag(id)!));
        WaitFor("Held back");
    }

    [Fact]
    public void AFinishedUpgradeLightsTheMarkAlsoIfTheBagKnewOfItBefore()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        Repeat(() => InBag(id)!.level == 5, () => UpgradeToTheTop(id, attempts: 5, () =>
        {
            Server.With("Ann", player =>
            {
                // Sends the upgraded item while the show is still running, so the bag has level 5
                // before the show hands it over. The mark must light all the same.
                player.SendItem(player.Character.ItemOf(id)!);
                return 0;
            });
            Push();
        }));

        Assert.True(Popup_Advance.HasCanPromoteItem());
    }

    [Fact]
    public void AfterTheLastAttemptNothingIsFramedInTheList()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        Repeat(() => InBag(id)!.up_durability == 0, () => UpgradeToTheTop(id, attempts: 1));

        WaitFor("Choose a piece of equipment from the list");
        // An item without attempts leaves the list, and the selection has to go back to 0 with it.
        Assert.Equal(0, Workshop.equipItems.selectID);
    }

    [Fact]
    public void AReplyAfterItsTimeOutStillReachesTheBag()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        Apply(id);
        Server.Switches.Delay = Client.ReplySeconds + 1;
        Begin();
        Pass(0.5);
        // Only the one request is held up; without this reset all later replies would be late too.
        Server.Switches.Delay = 0;

        WaitUntil(() => InBag(id)!.level == 1, 20);
        WaitFor("+2");
        // The late reply changes the bag and the panel but must not start a show.
        AssertNoShow();
    }

    [Fact]
    public void AnItemThatWentDuringTheShowStaysGone()
    {
        Command($"//item {Sword}");
        long spare = Spares[0].id;
        OpenWorkshop();
        Apply(spare);
        Begin();
        WaitFor("Click to strike");

        // Takes the sword away while the client still holds back its outcome. The end of the show
        // must not put it into the bag again.
        Server.With("Ann", player => new Practice.Exchange(player).Take(spare, 1).Commit());
        WatchUpgrade();

        Assert.Null(InBag(spare));
        WaitFor("Choose a piece of equipment");
    }

    [Fact]
    public void ARefusalSaysWhyAndHoldsNothingBack()
    {
        long id = EditWeapon(_ => { });
        OpenWorkshop();
        Apply(id);
        // The lock is set on the server alone, so the client still sends the request and the
        // refusal comes as a reply.
        Server.With("Ann", player => player.Character.ItemOf(id)!.locked = true);

        Begin();

        WaitFor(StatusCode.L(StatusCode.ITEM_LOCKED));
        Shell.ShowAchievementToast("Smith", "Not held");
        WaitFor("Not held");
    }

    [Fact]
    public void TheTooltipOpensItsTabWithItsItemAndAHotTimeShowsAtOnce()
    {
        long id = EditWeapon(weapon => weapon.level = 5);
        Panel_ToolTip.Get()!.Show(InBag(id), mine: true, toolTipType: ToolTipButton.TYPE.ITEM);
        Panel_ToolTip.Get()!.tooltip.OnPromoteItem();
        WaitFor("Promoting");
        WaitFor("80%");

        Command("//smith");
        // The open panel must go from 80% to 90% without being opened again.
        WaitFor("90%");
    }

    [Fact]
    public void TheItemOnThePanelHasItsTooltipOverTheShow()
    {
        OpenWorkshop();
        Apply(EditWeapon(_ => { }));
        Begin();
        Click("Click to strike");
        WaitFor("Upgraded!");
        Pass(0.5);

        Click(Result.Get_ItemUpgrade()!.Object.GetInChildren<Thumb>()!.Rect.World.Center);
        Click("Enchants");
        // The tooltip lies over a show that goes on, so the Escape that follows must close the
        // tooltip alone, and the click after it the show.
        Assert.True(Result.IsPlaying && Panel_ToolTip.Get()!.IsActive());
        Press(Key.Escape);
        Click("Upgraded!");
        Pass(0.1);
        Assert.False(Result.IsPlaying);
    }

    /// <summary>Clicks the item in the grid that was opened last, and then a button of its tooltip.</summary>
    void Tap(long itemID, string button)
    {
        Pass(0.5);
        Click(Scene.Object.GetAllInChildren<ItemGrid>().Last(grid => grid.IsActive).GetCellByID(itemID)!.Rect.World.Center);
        Click(button);
    }

    void AssertNoShow()
    {
        // Result alone is not enough: a blocker or trigger left active on any effect layer could
        // still catch clicks after the show.
        Assert.False(Result.IsPlaying);
        Assert.DoesNotContain(Stage.FindAll<UIEffectLayer>(), layer =>
            layer.blocker.IsActive || layer.trigger.IsActive || layer.effects.Children.Length > 0);
    }

    void UpgradeToTheTop(long id, int attempts, Action? meanwhile = null)
    {
        // Every call starts again from level 4 with the given attempts, whatever the last try did
        // to the weapon.
        EditWeapon(weapon => (weapon.level, weapon.up_durability) = (4, attempts));
        Frames(2);
        // The item may still be chosen from the last round; it is applied only when the selection
        // was lost.
        if (Workshop.equipItems.selectID != id)
            Apply(id);
        Begin();
        Click("Upgrade");
        WaitFor("Click to strike");
        meanwhile?.Invoke();
        WatchUpgrade();
    }

    void WatchUpgrade()
    {
        ClickAnywhere();
        WaitFor("Click to go on");
        ClickAnywhere();
        Pass(0.3);
    }

    static void Repeat(Func<bool> isDone, Action attempt)
    {
        // Tests the condition before each of at most eight tries, so nothing is done if it already
        // holds, and a run without luck fails at the assertion.
        for (int left = 8; left > 0 && !isDone(); left--)
            attempt();
        Assert.True(isDone());
    }
}
