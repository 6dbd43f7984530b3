/*
 * Checks the item tooltip from the outside: what texts, buttons and requests appear when it is
 * given an item. The constructor logs the sample player in and builds the panel that the tests
 * share through host. A test usually prepares an item or the player's slots and bag first, then
 * calls Show, which lets a frame pass, and reads the result by the names of the tooltip's parts
 * with Part and Read. Clicks go by visible text, and what they send is looked up in what
 * FakeServer has received.
 */
using Orvane.Formats;
using static Orvane.ToolTipButton;

namespace Orvane.Tests;

public sealed class ToolTipTests : ScreenTest
{
    const int Sword = 10000, Blade = 10011, StrawHat = 20010, Amulet = 25002, Loan = 25101, Signet = 25102;
    const int Potion = 30001, ManaPotion = 30011, Letter = 40010, Gift = 40014;
    const int Costume = 51001, Mount = 60002, Unreadable = 400610;

    /// <summary>
    /// The tests change this player's own slots and bag directly, so the tooltip compares with
    /// whatever they have put there.
    /// </summary>
    readonly MyPlayer player;
    readonly Panel_ToolTip host;

    public ToolTipTests()
    {
        player = SamplePlayer.LogIn();
        host = Build<Panel_ToolTip>("<Panel_ToolTip />");
    }

    /// <summary>
    /// The row is the text of all active labels joined by commas, so a button with two labels gives
    /// two entries, as in "Decode, 150". An empty list means that nothing in it can be pressed.
    /// </summary>
    [Theory]
    [InlineData(Blade, "Improve, Wear", "Drop, Destroy")]
    [InlineData(Loan, "Wear", "Destroy")]
    [InlineData(Costume, "Wear", "")]
    [InlineData(Potion, "Use", "Quick slot, Craft with it, Drop, Destroy")]
    [InlineData(Unreadable, "Decode, 150", "Drop, Destroy")]
    [InlineData(Letter, "More", "")]
    public void TheButtonsFollowTheKindOfItem(int dataID, string row, string list)
    {
        Show(SamplePlayer.NewItem(dataID));
        Assert.Equal(row, Read("panel_Buttons"));

        Click("[more]");
        // A button that is shown but cannot be pressed counts as not offered, hence both
        // conditions.
        var offered = Part("manageList").GetAllInChildren<Button>()
            .Where(button => button is { IsActive: true, Interactable: true });
        Assert.Equal(list, string.Join(", ", offered.Select(button => button.Text)));
    }

    [Fact]
    public void APreviewOfATimedItemIsNeitherExpiredNorUsable()
    {
        Show(ToNetwork.GetFakeTItem(Gift, 0, 0));
        Assert.True(Sees("Welcome Gift"));
        // No label at all in the button panel is what shows that the preview cannot be used.
        Assert.Equal("", Read("panel_Buttons"));

        Show(ToNetwork.GetFakeTItem(Blade, 0, 0));
        Assert.Equal("Durability, 100 / 100 (100%)", Read("panelEquipDurability"));
    }

    [Fact]
    public void AComparisonListsWhatOnlyTheWornPieceHas()
    {
        // One object goes into the slot and into the local variable, so showing worn later shows
        // the very piece that is equipped.
        var worn = player.gs_tplayer!.clothes!.equip_slot!.weapon = SamplePlayer.NewItem(Blade);
        var sword = SamplePlayer.NewItem(Sword);
        sword.level = 2;
        Show(sword);
        // Differences are taken against the worn Blade. Its weapon damage is 28, and 12 - 28 =
        // -16, so the number before the bracket is compared as it stands. Attack gives the same,
        // since the middles of 11 to 13 and 24 to 32 are 12 and 28. The sword has no Strength, yet
        // the row is listed as 0 with -4.
        Assert.Equal(
            "Base stats, Attack, 11(+4) ~ 13(+4), -16, Weapon Damage, 12(+4), -16, Strength, 0, -4", Read("poolEquipStatRow"));

        // The worn piece has nothing to be compared with: the differences drop out of the rows and
        // the second tooltip stays hidden.
        Show(worn);
        Assert.Equal("Base stats, Attack, 24 ~ 32, Weapon Damage, 28, Strength, 4", Read("poolEquipStatRow"));
        Assert.False(host.tooltipCompare.IsActive);
    }

    [Fact]
    public void TheWornPieceIsShownAsItNowLiesInTheBag()
    {
        // Only the clone is changed, and it reaches the bag under the same id while the equipped
        // object keeps its old values. The lock and the durability can therefore be seen only if
        // the tooltip looks the worn piece up in the bag.
        var current = WireCodec.Clone(player.GetEquippedItemLowest(ResourceItemType.WEAPON)!);
        current.locked = true;
        current.durability = 4_000;
        player.UpdateBagItem(ItemIDs.GAME_BAG, current);
        Show(SamplePlayer.NewItem(Blade));
        Click("Unlock");
        Assert.Equal((current.id, false), FakeServer.Received<LockItem>().Select(sent => (sent.itemID, sent.locked)).Single());
        // Durability is kept in hundredths, so 4,000 reads as 40.
        Assert.True(Sees("40 / 100 (40%)"));
    }

    [Fact]
    public void ASetCountsAPieceOnceAndListsEveryEffect()
    {
        // Two rings of one kind are worn and the necklace slot is empty. In the second check two
        // different pieces earn two effects, so counting both rings separately would already show
        // earned effects in the first. It also shows that the Amulet being looked at does not
        // count until it is worn.
        var slots = player.gs_tplayer!.clothes!.equip_slot!;
        slots.necklace = null;
        slots.ring1 = SamplePlayer.NewItem(Signet);
        slots.ring2 = SamplePlayer.NewItem(Signet);
        Show(SamplePlayer.NewItem(Amulet));
        Click("Set");
        Assert.Equal([false, false, false], EarnedEffects());

        slots.necklace = SamplePlayer.NewItem(Amulet);
        // A changed slot does not redraw the panel by itself here, so the refresh is asked for.
        // The set view has to stay open through it, as the effects are read without another click.
        host.RefreshBase();
        Assert.Equal([true, true, false], EarnedEffects());

        // Pressing the last piece of the set brings up its name, and pressing that name puts it
        // away again.
        Click(Part("poolEquipSetThumb").GetAllInChildren<Thumb>().Last(thumb => thumb.IsActive).Rect.World.Center);
        Click("Barrow Queen's Ribbon");
        Assert.False(Sees("Barrow Queen's Ribbon"));

        // An effect is recognised by the word "pieces" in its label and counts as earned when it
        // is drawn in the "good" ink. The sequence is evaluated anew on each call.
        IEnumerable<bool> EarnedEffects() => Part("poolEquipSetRow").GetAllInChildren<Label>()
            .Where(label => label.IsActive && label.Text.Contains("pieces")).Select(label => label.Ink == "good");
    }

    [Fact]
    public void NumbersFromTheServerAreBounded()
    {
        var hat = SamplePlayer.NewItem(StrawHat);
        hat.durability = 120;
        hat.up_durability_max = int.MaxValue;
        Show(hat);
        // 120 hundredths are 1.2 points: the points are rounded up to 2, while the share of 1.2%
        // is rounded down to 1%.
        Assert.Equal("Durability, 2 / 100 (1%)", Read("panelEquipDurability"));
        // The icons must not follow a maximum of int.MaxValue one for one, so their number is held
        // to a range.
        Assert.InRange(Part("iconEquipUpgradeDurability").Children.Length, 2, 20);
    }

    [Fact]
    public void TheCountdownRunsOutWithoutGoingBelowZero()
    {
        var loan = SamplePlayer.NewItem(Loan);
        // The end is a time in whole seconds. Passing six seconds on a term of three runs well
        // beyond it, where a plain subtraction would turn negative.
        loan.until_at = (long)GameTime.Get().NowSeconds + 3;
        Show(loan);
        Assert.Contains("1", Read("panelUntilAt"));
        Pass(6);
        Assert.Equal("Expired", Read("panelUntilAt"));
    }

    [Fact]
    public void LookingAtAMountLeavesTheServersSpeedAlone()
    {
        var pet = player.GetMyPet(Mount)!;
        // 77 differs from the 50 that the preview shows, so a preview that wrote into the pet's
        // own data would be noticed.
        pet.TPet.option_ride = new() { speed = 77 };
        Show(ToNetwork.GetFakeTItem(pet), TYPE.PET);
        Assert.Contains("Speed, 50", Read("poolSummonRow"));
        Assert.Equal(77, pet.TPet.option_ride.speed);
    }

    /// <summary>
    /// Replacing a tooltip drops its close action without running it, so "replaced" is not
    /// expected. The first HideAll runs an action that hides again and then opens the potion. The
    /// inner call must not run the action a second time, and the outer one must not close the new
    /// tooltip. The next HideAll adds "second", and the last finds nothing left to run.
    /// </summary>
    [Fact]
    public void ACloseActionRunsOnceAndMayOpenAnotherTooltip()
    {
        List<string> closed = [];
        var potion = SamplePlayer.NewItem(Potion);
        host.Show(potion, onClose: () => closed.Add("replaced"));
        host.Show(SamplePlayer.NewItem(Blade), onClose: () =>
        {
            closed.Add("first");
            host.HideAll();
            host.Show(potion, onClose: () => closed.Add("second"));
        });
        host.HideAll();
        Assert.Equal(potion.id, host.GetCurrentItemID());
        host.HideAll();
        host.HideAll();
        Assert.Equal(["first", "second"], closed);
    }

    [Fact]
    public void ALateAnswerActsOnTheItemThatWasAskedAbout()
    {
        FakeServer.Answer((TakeStorageItem _) => new TakeStorageItem.Result());
        var hat = SamplePlayer.NewItem(StrawHat);
        Show(hat, TYPE.STORAGE_TAKE);
        Click("Take out");
        Show(SamplePlayer.NewItem(Blade));
        host.HideAll();
        // The first click leaves a second "Take out" button that outlives the tooltip. By now
        // another item has been shown and hidden, so the request must use the id kept from the
        // first click.
        Click("Take out");
        Assert.Equal(hat.id, FakeServer.Received<TakeStorageItem>().Single().titem_id);
    }

    [Fact]
    public void APickerDecidesWhetherAnItemCanBeChosen()
    {
        // A check that returns false keeps the tooltip open after the click. Without a check the
        // choice is accepted and the tooltip closes.
        host.Show(SamplePlayer.NewItem(Potion), toolTipType: TYPE.APPLY, checkItem: _ => false);
        Click("Choose");
        Assert.True(host.IsActive());

        host.Show(SamplePlayer.NewItem(Potion), toolTipType: TYPE.APPLY);
        Click("Choose");
        Assert.False(host.IsActive());
    }

    [Fact]
    public void InPortraitAStripLeadsToTheWornPieceAndBack()
    {
        // The window is turned before the item is shown, so the worn piece is reached through a
        // strip. "Take off" belongs to the worn piece and "Wear" to the other, which tells the two
        // views apart.
        TurnWindow();
        Show(SamplePlayer.NewItem(Blade));
        Click("You wear Iron Sword");
        Assert.True(Sees("Take off"));
        Click("Back to Captain's Blade");
        Assert.True(Sees("Wear"));
    }

    [Fact]
    public void AnItemThatIsLackingLeadsToItsSourcesAndAllGuidesCloseTogether()
    {
        // With an empty bag the potion is lacking, and only the way to its sources is left to try.
        player.gs_tplayer!.gameBag!.items.Clear();
        host.ShowUse(ManaPotion);
        Click("Where to get it");
        Assert.False(host.tooltip_use.IsActive);
        WaitFor("The Greenreach");
        Assert.False(Sees("Raids"));
        Click("Crafting");
        WaitFor("0/2");

        // This opens one more guide on top of those already followed. A single close must take
        // them all away, so no popup of this type may remain.
        Popup_ItemAcquisition.Show(Blade);
        Click("[close]");
        Assert.Null(Shell.GetPopup<Popup_ItemAcquisition>());
    }

    [Fact]
    public void AnItemAsOneText()
    {
        var label = Build<Label>("<Label />");
        var signet = SamplePlayer.NewItem(Signet);
        signet.durability = 4_900;
        // The text form writes everything into one label and gives durability in raw units,
        // 4900/10000, where the panel would show points.
        Assert.True(Panel_BagItemToolTipUse.RefreshItemInfo(signet, null, label));
        Assert.Contains("<color=#B4C7E7FF>Level 10 Job rank 1</color>\n", label.Text);
        Assert.Contains("Durability: <color=#F4B183FF>4900/10000 (49%)</color>\n", label.Text);
        Assert.Contains("Seals left: <color=#FBDC81>2</color>", label.Text);
    }

    /// <summary>
    /// The frame gives the panel time to show its contents before they are read. Tests that need a
    /// close action or an item check call host.Show themselves.
    /// </summary>
    void Show(TItem item, TYPE buttons = TYPE.ITEM)
    {
        host.Show(item, mine: true, toolTipType: buttons);
        Frames(1);
    }

    /// <summary>
    /// Searches the main tooltip only, so texts of the compared piece are not mixed in. The name
    /// has to exist there, since callers use the result without a null check.
    /// </summary>
    SceneObject Part(string name) => host.tooltip.Object.Find(name)!;

    /// <summary>The texts of a part of the main tooltip; an arrow reads as the sign of its number.</summary>
    string Read(string name) => string.Join(", ", Part(name).GetAllInChildren<Label>().Where(label => label.IsActive)
        .Select(label => (label.Object.Name == "amount" && label.Ink == "bad" ? "-" : "") + RichText.Strip(label.Text)));
}
