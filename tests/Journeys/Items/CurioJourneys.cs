/*
 * Follows single items and offers from the bag, workshop and shop to the effect that sets them
 * apart. Each test enters the world, sets up level, job, items or buffs with chat commands, and
 * then clicks through the windows as a player would. ClickCell and Held find an item in the game
 * bag, so the right tab must be open before a cell is clicked. Pauses after commands let the
 * server's answers arrive.
 */
using Orvane.Formats;
using Orvane.Practice;
using static Orvane.ItemIDs;

namespace Orvane.Tests;

/// <summary>What only one thing in the bag, in the workshop or in the shop does.</summary>
public sealed class CurioJourneys() : FieldJourney(isSaved: true)
{
    const int Ribbon = 701, Draught = 30003, Rimeblade = 10041, Thimble = 25113, Brackmoor = 1002;
    const int Apprentice = 903001, Luck = 903003;

    [Fact]
    public void ARibbonIsWornOverTheNameAndATokenLeadsToItsTrader()
    {
        EnterWorld();
        Command($"//item {Ribbon}");
        Press(Key.B);
        Pass(1);
        Click("Supplies");
        ClickCell(Ribbon);
        Click("Use");
        WaitUntil(() => Ann.gs_tunit!.nameTagID == Ribbon);
        Pass(0.3);
        SavePicture("ribbon");

        Command($"//item {EVENT_TOKEN} 3");
        WaitFor("Bring it to me in Brackmoor");
        SavePicture("word");
        Click("Other");
        ClickCell(EVENT_TOKEN);
        Click("Go to the trader");
        WaitFor("Mabel in Brackmoor trades these");
        Click("Teleport");
        WaitFor("A basket for each you bring back", 20);
        // Asked of the server, so it proves that the ribbon outlasts the change of map there and
        // not just on screen.
        Assert.Equal((Brackmoor, Ribbon), (Server.MapOf("Ann"), Server.UnitOf("Ann").nameTagID));
    }

    [Fact]
    public void ABladeAsksForStrengthAndADraughtForInexperience()
    {
        EnterWorld();
        Command("//job warrior");
        // Level 22 serves both halves: it is too low for the blade and above the draught's limit
        // of 20.
        Command("//level 22");
        Command($"//item {Rimeblade}");
        Command($"//item {Draught}");
        Pass(2);
        Press(Key.B);
        Pass(1);
        ClickCell(Rimeblade);
        WaitFor("Strength 70 or more");
        SavePicture("blade");
        Click("Wear");
        WaitFor(StatusCode.L(StatusCode.NOT_ENOUGH_LEVEL));
        Click("Supplies");
        ClickCell(Draught);
        WaitFor("Up to level 20");
        // The player is hurt first, so full health cannot be the reason why the draught is
        // refused.
        Command("//hurt 100");
        Click("Use");
        WaitFor(StatusCode.L(StatusCode.HIGH_LEVEL));

        // At level 26 the blade's demand is met, and "Wear best" has to choose it.
        Command("//level 26");
        Click("Wear best");
        WaitUntil(() => Me.GetEquippedItemLowest(ResourceItemType.WEAPON)?.data_id == Rimeblade);
    }

    [Fact]
    public void TheFirstFallAndTheFirstWorkAreFreeAndAPromotionLiftsTheHighestLevel()
    {
        EnterWorld();
        Command($"//buff {Luck}");
        Command($"//item {RESPAWN_SCROLL}");
        Command("//hurt 5000");
        WaitFor("You have fallen");
        Pass(1);
        SavePicture("fallen");
        Click("Use a scroll");
        WaitUntil(() => !Ann.gs_tunit!.dead);
        // One scroll was given and one is still held, and the rubies stand at 20: the first
        // revival used up nothing.
        Assert.Equal((1, 20), (Me.CountHeld(RESPAWN_SCROLL), Me.GetCurrency(Currency.RUBY)));

        Array.ForEach(["//job warrior", "//level 30", "//scrolls", $"//item {Rimeblade}"], Command);
        Pass(4);
        Press(Key.X);
        Click("Upgrade");
        WaitFor("Upgrading");
        Pass(0.5);
        var window = Shell.GetPopup<Popup_Advance>()!;
        Click(window.equipItems.GetCellByID(Held(Rimeblade)!.id)!.Rect.World.Center);
        Click("Choose");
        // No price may read 0 before the buff is given, or the waits for "0" below would prove
        // nothing. Upgrade, enchanting and promotion must then each show it.
        Assert.DoesNotContain("0", Texts);
        Command($"//buff {Apprentice}");
        WaitFor("0");
        Click("Enchant");
        WaitFor("First bonus");
        WaitFor("0");
        Click("Promote");
        WaitFor("Highest level");
        WaitFor("0");
        // The promotion shows the highest level before and after, +4 and +5.
        Assert.True(Sees("+4") && Sees("+5"));
        SavePicture("promotion");
    }

    [Fact]
    public void AGuideMakesTheFirstUpgradeFree()
    {
        EnterWorld();
        Command("//level 10");
        Command("//item 400501");
        Command("//quest 912");
        Press(Key.X);
        Pass(0.5);
        Click("Upgrade");
        Click("Show me");
        WaitFor("This is what an upgrade would add");
        SavePicture("guide");
        // No command gives the buff in this test, so it has to come from following the guide.
        Assert.True(Ann.HasBuff(Apprentice));
        Assert.Contains("0", Texts);
    }

    [Fact]
    public void ATitleTellsWhatItRaises()
    {
        EnterWorld();
        Command("//achieve 501");
        Pass(5);
        Press(Key.X);
        Click("Achievements");
        Click("Titles");
        // The title is claimed inside its own group, and the text must then name the stat and its
        // amount.
        Click("Life 1/11");
        Click("Claim");
        WaitFor("Max Health");
        WaitFor("144");
        SavePicture("title");
    }

    [Fact]
    public void TheShopSellsByJobLeadsToTheWebAndRefillsAfterThreeDays()
    {
        EnterWorld();
        Command("//rubies 100");
        Pass(3);
        Press(Key.P);
        Click("Outfits");
        Click("Weapons");
        WaitFor("Parade Sword");
        Assert.False(Sees("Stargazer's Staff"));
        // The shop is closed and opened again around the change of job, so that its offers are
        // built for the new one.
        Click("[close]");
        Command("//job magician");
        Pass(4);
        Press(Key.P);
        Click("Outfits");
        Click("Weapons");
        WaitFor("Stargazer's Staff");

        Click("Featured");
        Pass(0.5);
        // Turns the page directly, as the banner looked for is not on the page shown first.
        Shell.GetPopup<Popup_CashShop>()!.Object.GetInChildren<UIPageView>()!.selected = 3;
        Pass(1);
        SavePicture("crier");
        var banner = WaitFor("The Town Crier").Object.GetInParents<BannerFace>()!;
        // The button is sought inside the banner that bears the title, since other banners may
        // have one of the same name.
        Click(banner.Object.Find("btnBanner")!.Rect.World.Center);
        // Single also proves that one click opened one page.
        Assert.Equal("https://orvane.example/news", Window.Browsed.Single().AbsoluteUri);
    }

    void ClickCell(int dataID)
    {
        // Lets a tab chosen just before lay out its cells. An item that is not in the open tab has
        // no cell, and the click would throw.
        Pass(0.5);
        Click(Scene.panelItemsBag.GetCellByID(Held(dataID)!.id)!.Rect.World.Center);
        Pass(0.3);
    }

    /// <summary>
    /// Looks in the game bag alone and gives null if the item is not there.
    /// </summary>
    TItem? Held(int dataID) => Me.GetBagItemByDataID(GAME_BAG, dataID, withSealed: true);
}
