/*
 * Plays through the collection screen: hunts, gathered items, groups with milestones, and
 * equipment picked from a grid. Server commands supply kills and items, the claim is made on the
 * screen, and the gain is read from the weapon power and from the texts shown. Two journeys
 * disturb a claim, one by losing its answer with the connection and one by closing the screen soon
 * after the click.
 */
using Orvane.Formats;
using Orvane.Practice;

namespace Orvane.Tests;

public sealed class CollectionJourneys : HuntingJourney
{
    const int BoarSpear = 10021, RedCape = 23000;

    /// <summary>
    /// Reads the current stat at each call, so a test must store it before the claim to have
    /// something to compare with.
    /// </summary>
    static float WeaponPower => Me.gs_tplayer!.stats!.stats[(int)Stat.ADD_WEAPON_POWER];

    [Fact]
    public void AHuntIsTrackedAndCompletedAndRaisesTheStatsForGood()
    {
        EnterWorld(mapID: Meadow);
        // The hunt's counts are watched in the side summary, which has to show its hunt tab first.
        Click(Panel_SideSummaryInfo.Get()!.tabs.buttons[(int)Panel_SideSummaryInfo.TabIndex.HUNT].Rect.World.Center);
        Slay(Duskcap, 5);
        Slay(Moth, 5);
        Slay(Bristler, 4);
        WaitFor("4/5");
        // Two beasts are done and the third stands at 4 of 5, so nothing can be claimed yet.
        Assert.False(HasDot("Collection"));
        Slay(Bristler, 1);
        Assert.True(HasDot("Collection"));
        float power = WeaponPower;

        Click("Lantern Moth");
        WaitFor("Beasts of the Field I");
        Pass(0.4);
        Click("Claim");
        WaitFor("Beasts of the Field II");
        WaitFor("Ardenvale (1/7)");
        Assert.Equal(power + 1, WeaponPower);
        Assert.False(HasDot("Collection"));
        ClickIn<Popup_Collection_Cell>("Beasts of the Field II", "btFollowLocation");
        Click("OK");
        Close<Popup_Collection>();
        WaitFor("5/20");

        Restart();
        // The bonus has to come from the saved state, not just from the answer to the claim.
        Assert.Equal(power + 1, WeaponPower);
    }

    [Fact]
    public void AGroupAndItsMilestoneFollowTheirMembers()
    {
        EnterWorld();
        Command("//item 40005 5");
        Command("//item 40012 3");
        OpenFromMenu("Collection", "Herbs and Hides");
        Click("Claim");
        WaitFor("Ardenvale (1/7)");
        // The group is itself a member of Ardenvale, so completing it raises the count from 1 to 2
        // of 7. That makes a further claim possible, whose reward arrives by mail.
        ClickIn<Popup_Collection_Cell_Exploration>("Ardenvale's Larder", "btComplete");
        WaitFor("Ardenvale (2/7)");

        Click("Claim");
        WaitFor("Claimed");
        WaitUntil(Me.HasNewMail);
        Assert.False(HasDot("Collection"));
    }

    [Fact]
    public void AClaimWhoseAnswerIsLostReadsAsClaimedAfterTheReturn()
    {
        EnterWorld();
        Command($"//item {BoarSpear}");
        OpenFromMenu("Collection", "All bonuses gained");
        ClickIn<Popup_Collection_Main_Cell>("Equipment", "btnCell");
        WaitFor("Claim");

        // Marks the due collection as claimed on the server without telling the client, as if the
        // answer had been lost on the way. The client can learn of it only from the state it gets
        // after reconnecting.
        Server.With("Ann", static player =>
        {
            var book = player.State<CollectionBook>();
            var due = ResourceManager.Get().allCollections.First(data => book.RecordOf(data).state == ResourceCollection.State.COMPLETED);
            book.Claimed[due.id] = 1;
        });
        LoseConnection();

        WaitUntil(static () => Me.Collections.Values.Any(CollectionRule.IsGained));
        Pass(0.1);
        Assert.DoesNotContain("Claim", Texts);
        Assert.Contains("Complete", Texts);
    }

    [Fact]
    public void AnItemIsCompletedFromTheGridAndClosingMeanwhileLeavesNothingBehind()
    {
        EnterWorld();
        Command($"//item {BoarSpear}");
        Command($"//item {RedCape}");
        OpenFromMenu("Collection", "All bonuses gained");
        ClickIn<Popup_Collection_Main_Cell>("Equipment", "btnCell");
        WaitFor("Boar Spear");
        Click("Hats");
        WaitFor("Straw Hat");
        // Keeps the place of the third entry, since the click and the long press must hit the same
        // spot.
        var hat = Shell.GetPopup<Popup_Collection>()!.Object.Get<UIScrollList>("scrollRect")!.GetObject(2)!.Rect.World.Center;
        Click(hat);
        WaitFor("Whitehorn Hood");
        Stage.Input.Post(InputEvent.Down(hat));
        // The name is already on screen once from the click, so a second one must be the tooltip.
        WaitUntil(() => Texts.Count(text => text.Contains("Whitehorn Hood")) > 1, 1.5, "No tooltip came of the long press");
        Stage.Input.Post(InputEvent.Up(hat));
        Pass(0.3);
        Press(Key.Escape);
        Pass(0.3);
        Click("Plain");
        WaitFor("Feather Cap");
        Click("Weapons");
        TurnWindow();
        Pass(1);

        float power = WeaponPower;
        Click("Claim");
        Pass(0.3);
        // Closes the screen 0.3 seconds after the claim, so its remaining effects meet a closed
        // popup; the bonus must still count, and the reopened list must read Complete.
        Close<Popup_Collection>();
        Assert.Equal(power + 1, WeaponPower);
        OpenFromMenu("Collection", "All bonuses gained");
        ClickIn<Popup_Collection_Main_Cell>("Equipment", "btnCell");
        WaitFor("Complete");

        // The filters narrow the grid to the cape given at the start, so this Claim belongs to it.
        Click("Capes");
        Click("Heirloom");
        Click("Fine");
        Click("Claim");
        WaitUntilGone("Claim");
        Click("All bonuses");
        WaitFor("Total");
    }
}
