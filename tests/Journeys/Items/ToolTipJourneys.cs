/*
 * Opens the bag, taps an item and works through the buttons of its tooltip, checking what the
 * server made of it and what the tooltip does to the windows and keys around it. Tap builds on the
 * other helpers: Held finds the item, PlaceOf finds its cell in the bag panel, and the click is
 * followed by a wait for words of the tooltip. OpenBag therefore comes before Tap, and the tab
 * that holds the item has to be chosen.
 */
using Orvane.Formats;
using static Orvane.ItemIDs;

namespace Orvane.Tests;

public sealed class ToolTipJourneys() : FieldJourney(isSaved: true)
{
    const int Sword = 10000, Spear = 10021, Paper = 400301, Unreadable = 400610, Potion = 30001;

    /// <summary>
    /// Looked up in the scene at each use, so it stays right after Restart has built a new one.
    /// </summary>
    static Panel_ToolTip Tip => Scene.panel_ToolTip;

    /// <summary>
    /// Rounded, because it is compared with a sum that includes a number read off a label.
    /// </summary>
    static float Power => MathF.Round(Me.GetStat((int)Stat.TOTAL_ATTACK_POWER_ORIGIN));

    [Fact]
    public void AWeaponIsComparedWornSealedLockedAndDestroyed()
    {
        EnterWorld("Ann");
        Command($"//item {Spear}");
        Command($"//item {Paper}");
        Command("//level 9");
        OpenBag();
        Tap(Spear);
        WaitFor("Wooden Sword");
        SavePicture("compared");
        // Read before Wear, which changes both numbers. With a power of 40 and a row that says 12,
        // the spear has to bring exactly 52.
        float promised = Power + float.Parse(Tip.tooltip.Object.Find("rowAttackPower")!.Find("amount")!.Get<Label>()!.Text);
        Click("Wear");
        WaitUntil(() => Me.IsEquipped(Held(Spear)!.id));
        Assert.Equal(promised, Power);

        Tap(Sword);
        Click("Seal");
        WaitFor("Seals left: 3");
        Confirm();
        WaitFor("is sealed now");
        Confirm();
        // Sealing spent the paper. It also spent one of the three seals, so the tooltip has to say
        // 2 after the restart, which shows that the server kept the seal.
        Assert.Null(Held(Paper));

        Restart();
        OpenBag();
        Tap(Sword);
        WaitFor("2 (sealed)");
        Click("Unseal");
        Confirm();
        WaitFor("is broken");
        Confirm();

        Tap(Sword);
        Click("Lock");
        WaitFor("is locked");
        Click("[more]");
        SavePicture("folded-out");
        // Pressed while the sword is locked, this must destroy nothing, or there would be no sword
        // left to unlock.
        Click("Destroy");
        Click("[more]");
        Click("Unlock");
        WaitFor("is unlocked");
        Click("[more]");
        Click("Destroy");
        WaitFor("It cannot be brought back");
        // Enter must not answer this question: the sword is still there afterwards, and it takes a
        // click on Destroy to lose it.
        Confirm();
        Assert.NotNull(Held(Sword));
        Click("Destroy");
        WaitUntil(() => Held(Sword) == null);
    }

    [Fact]
    public void AScrollIsDecodedWithoutASecondQuestionUntilTheGoldRunsOut()
    {
        // Two decodings take 300 gold together. The 10 left over do not pay for a third.
        EnterWorld("Ann", character => character.currency!.gold = 310);
        Command($"//item {Unreadable} 3");
        OpenBag();
        Click("Other");
        Tap(Unreadable);
        Click("Decode");
        // The first decoding takes two presses of Decode, one in the tooltip and one in the
        // question. With this box ticked, the next ones take a single press.
        Click("Do not ask again today");
        Click("Decode");
        WaitUntil(() => Held(Unreadable)!.count == 2);
        Tap(Unreadable);
        Click("Decode");
        WaitUntil(() => Held(Unreadable)!.count == 1);
        Tap(Unreadable);
        Click("Decode");
        WaitFor(StatusCode.L(StatusCode.NOT_ENOUGH_GAME_MONEY));
        Assert.Equal(10, Gold);
        Assert.Equal(2, Me.GetCountBagItemsByTag(GAME_BAG, ResourceTag.ENCHANT_ZODIAC));
    }

    [Fact]
    public void TheBagStaysUsableUnderTheTooltipAndEveryThingOfAVeteranHasOne()
    {
        EnterWorld("Ann");
        Command("//veteran");
        OpenBag();
        Click("Armour");
        var bag = Scene.panelItemsBag;
        var (first, second) = (bag.GetItemBySlot(8)!, bag.GetItemBySlot(9)!);
        Click(PlaceOf(first));
        Click(PlaceOf(second));
        // One press on another cell has to change the tooltip over, not merely close the first.
        Assert.Equal(second.id, Tip.GetCurrentItemID());

        var list = bag.Object.GetInChildren<UIScrollList>()!;
        Drag(PlaceOf(second), PlaceOf(second) + new Vector2(0, 90));
        Assert.True(list.Position.Y != 0 && Tip.IsActive());
        // Escape closes the topmost thing, so the bag is still open underneath.
        Press(Key.Escape);
        Assert.True(bag.isOpen && !Tip.IsActive());

        Click("Pets");
        Click(bag.GetItemBySlot(0).GetData()!.name);
        WaitFor("Energy");
        SavePicture("pet");

        TurnWindow();
        Assert.False(Tip.IsActive());
        // One item of each kind is enough, since name and card are looked up by kind.
        foreach (var item in Me.GetBagItems(GAME_BAG).Concat(Me.GetBagItems(AVATAR_BAG)).DistinctBy(item => item.data_id))
        {
            Tip.Show(item, mine: true, toolTipType: ToolTipButton.TYPE.ITEM);
            Frames(1);
            Assert.True(Sees(item.GetData()!.name));
            // Y counts upwards from the lower edge: in a window 1280 high, a card from 100 to 1200
            // passes and one that begins at -5 fails. The item's name tells which card it was.
            Assert.True(Tip.tooltip.Rect.World is { Y: >= 0 } card && card.Top <= Stage.Window.Size.Y, item.GetData()!.name);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EnterBeginsALineInSightAndLeavesTheItemThatIsReadAbout(bool isUpright)
    {
        EnterWorld("Ann");
        if (isUpright)
            TurnWindow();
        OpenBag();
        Click("Supplies");
        int before = Held(Potion)!.count;
        Tap(Potion);
        Press(Key.Enter);
        // Upright, the bag has to give way so that the line being typed is in sight; otherwise it
        // stays open.
        Assert.Equal(!isUpright, Scene.panelItemsBag.isOpen);
        Type("What does it do?");
        Press(Key.Enter);
        WaitFor("Ann : What does it do?");
        // Enter went to the chat both times and did not use the potion whose tooltip was open.
        Assert.Equal(before, Held(Potion)!.count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APressThatClosesATooltipDoesNotAnswerWhatHasJustCome(bool isHeld)
    {
        EnterWorld("Ann");
        Ask();
        // Remembers where the button stands, so that the later press lands on that very spot when
        // the second request appears there.
        var accept = Notice("Accept").At;
        Click("Decline");
        Pass(0.5);
        OpenBag();
        Tap(Sword);
        // Held, the request arrives between pressing and letting go; otherwise it is there before
        // the press. In both cases the press may do no more than close the tooltip.
        if (isHeld)
            Click(accept, meanwhile: Ask);
        else
        {
            Ask();
            Click(accept);
        }
        Assert.False(Tip.IsActive());
        Assert.Empty(Received.OfType<AcceptJoinParty>());

        Click("Accept");
        Assert.Single(Received.OfType<AcceptJoinParty>());

        void Ask() => Push(new Alert { type = AlertType.REQUEST_JOIN_PARTY, text = "May Bea come?", args = { "77", "78" } });
    }

    [Fact]
    public void APromotedBladeIsFoundWhereTheBladeIs()
    {
        const int Rimeblade = 400_010_041;
        EnterWorld("Ann");
        Command($"//item {Rimeblade}");
        OpenBag();
        Tap(Rimeblade);
        Click("Find");
        Click("Show");
        WaitFor("An old road climbs through the snow.");
    }

    static TItem? Held(int dataID) => Me.GetBagItemByDataID(GAME_BAG, dataID, withSealed: true);

    /// <summary>
    /// The item needs a cell in the tab that is open; without one this throws.
    /// </summary>
    static Vector2 PlaceOf(TItem item) => Scene.panelItemsBag.GetCellByID(item.id)!.Rect.World.Center;

    void OpenBag()
    {
        Press(Key.B);
        Pass(0.5);
    }

    /// <summary>
    /// The pause lets windows that are still moving settle, so that the place read from the cell is
    /// the one clicked.
    /// </summary>
    void Tap(int dataID)
    {
        Pass(0.5);
        Click(PlaceOf(Held(dataID)!));
        WaitFor("Sells for");
    }

    /// <summary>
    /// Answers a question or closes a notice with Enter, after a pause that gives it time to open.
    /// </summary>
    void Confirm()
    {
        Pass(0.5);
        Press(Key.Enter);
    }
}
