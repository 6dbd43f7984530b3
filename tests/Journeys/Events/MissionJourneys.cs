/*
 * Works through event pages whose rewards hang on missions, points or purchases. The constructor
 * waits for the day's calendar, and Open then turns to an event by its id. Commands fulfil
 * missions or hand out means, the tests claim and buy in the windows, and the outcome is read from
 * the badge, the server's points or the texts. Two tests restart the client to see that claims and
 * purchases last.
 */
namespace Orvane.Tests;

/// <summary>The events that are played by missions, and those that lead to the shop.</summary>
public sealed class MissionJourneys : FieldJourney
{
    const int Path = 7, Stall = 10, Steps = 12, HarvestPass = 20, Hunt = 910010, Gate = 910014, Offer = 910015;

    public MissionJourneys() : base(isSaved: true, hasEvents: true)
    {
        EnterWorld();
        WaitFor("Day 28");
    }

    [Fact]
    public void MissionsAreClaimedOneByOneAndTogetherAndTheirBonusOnce()
    {
        Open(Hunt);
        Assert.False(HasBadge(Hunt));
        foreach (int mission in (int[])[910311, 910312, 910313, 910314, 910315, 910316, 910317])
            Command($"//achieve {mission}");
        WaitUntil(() => HasBadge(Hunt));
        SavePicture("done");

        // Several missions offer the same button, so the first one read is taken. Alone it must
        // give five points.
        Click(ScreenReader.Read(Stage).First(static seen => seen.Text == "Claim").At);
        WaitUntil(() => Points == 5);
        Click("Claim all");
        WaitFor("Defeat 80 bristlers");
        // One round is not enough: the bristler mission is there to be claimed after it and takes
        // a second.
        Click("Claim all");
        WaitUntilGone("Defeat 80 bristlers");
        // All missions are claimed, yet the badge stays on for the bonus, whose button is now the
        // one left to click.
        Assert.True(HasBadge(Hunt));
        Click("Claim");
        WaitUntil(() => !HasBadge(Hunt));
        // The pause gives a wrongly returning button time to appear before its absence is checked.
        Pass(1);
        Assert.DoesNotContain("Claim", Texts);
        SavePicture("claimed");

        Restart();
        Open(Hunt);
        WaitFor("Claimed");
        Assert.False(HasBadge(Hunt));
    }

    [Fact]
    public void ThePathAndTheStepsLeadOn()
    {
        Command("//achieve 301");
        Open(Path);
        Click("Claim");
        WaitFor("Cap Collector (0/10)");
        // Turning the window must not lose the mission that followed the claimed one.
        TurnWindow();
        WaitFor("Cap Collector (0/10)");
        Pass(0.5);
        SavePicture("turned");

        Command("//achieve 910401");
        Open(Steps);
        Click("Claim");
        WaitFor("Something to Chew (0/1)");
        Click("[next]");
        WaitFor("A Good Bargain (0/5)");
        var cell = WaitFor("8").At;
        // A drag to the right goes back a step and so undoes the click on [next].
        Drag(cell, cell + new Vector2(120, 0));
        WaitFor("Something to Chew (0/1)");
    }

    [Fact]
    public void ThePassIsRaisedInTheQuestBookAndItsTicketOpensWhatIsLocked()
    {
        Command("//achieve 910511");
        Open(HarvestPass);
        Click("Quest book");
        Click("Claim");
        WaitFor("30/100");
        Click("Story");
        // The mission gave 30, and 75 more make 105. That passes the 100 shown, so the pass must
        // reach Lv.2.
        Command("//item 910101 75");
        Click("Season pass");
        WaitFor("Lv.2");
        Click("Rewards");
        Click("Claim all");
        WaitFor("You will find them in your mailbox");
        Click("OK");
        WaitUntil(() => !HasBadge(HarvestPass));

        Command("//rubies 60");
        Click("Get the ticket");
        WaitFor("Harvest Pass Ticket");
        PressPriceOf("Harvest Pass Ticket", "50");
        Click("Buy");
        Click("Buy");
        // The badge went out when the open rewards were claimed. The ticket lights it again at the
        // same level, because it unlocks further ones.
        WaitUntil(() => HasBadge(HarvestPass));
        Open(HarvestPass);
        WaitFor("Ticket owned");
        SavePicture("ticket");
        TurnWindow();
        Click("Claim all");
        WaitFor("You will find them in your mailbox");
    }

    [Fact]
    public void AnAdvertisedPackageIsBoughtAndPaysBack()
    {
        Command("//rubies 60");
        Open(Offer);
        Click("To the shop");
        PressPriceOf("The Outfitter's Package", "40");
        Click("Buy");
        Click("Buy");
        // OpenPackage takes the first package of the login result, so the purchase must have
        // arrived there.
        WaitUntil(() => Me.gs_loginResult.packages.Count == 1);
        OpenPackage();
        Click("Claim all");
        WaitFor("The package's reward was sent to your mailbox");
        WaitFor("Claimed");

        Restart();
        OpenPackage();
        WaitFor("Claimed");
        // Once bought, the offer is no longer advertised.
        Assert.DoesNotContain("The Outfitter's Offer", Texts);
    }

    [Fact]
    public void PointsBuyGoodsAtTheStall()
    {
        Command("//item 490012 15");
        Open(Stall);
        TurnWindow();
        Pass(0.5);
        SavePicture("stall");
        TurnWindow();
        PressPriceOf("Upgrade Scrolls", "12");
        Click("Buy");
        Click("Buy");
        WaitFor("1/3");
        // 15 points less the price of 12 leave 3, counted on the server.
        Assert.Equal(3, Points);
        Click("[clock]");
        WaitFor("Upgrade Scrolls bought");
    }

    [Fact]
    public void WhatWasDoneInAnotherGameIsClaimedHere()
    {
        // The badge is lit without any deed in this game.
        WaitUntil(() => HasBadge(Gate));
        Open(Gate);
        Click("In Farshore");
        Click("Claim");
        WaitUntil(() => !HasBadge(Gate));
        WaitFor("Claimed");
        Assert.Single(Received.OfType<GetRequestCrossPromotionEvents>());
    }

    static bool HasBadge(int eventID) =>
        Popup_Events.CanGetReward(Me.gs_loginResult.events.Find(e => e.id == eventID)!);

    /// <summary>
    /// These are the points that the hunt's missions give and the stall takes. Without an entry the
    /// count is 0.
    /// </summary>
    long Points => Server.With("Ann", player => player.State<EventPoints>().Amounts.GetValueOrDefault(490012));

    void Open(int eventID)
    {
        Popup_Events.Show(eventID: eventID);
        Pass(0.5);
    }

    void OpenPackage()
    {
        Popup_Events.Show().SelectPackage(Me.gs_loginResult.packages[0]);
        Pass(0.5);
    }

    /// <summary>Presses the price below the product's name.</summary>
    void PressPriceOf(string product, string price)
    {
        var name = WaitFor(product).At;
        Pass(0.5);
        // The name may still have been moving when it was first seen, so its place is read again
        // after the pause.
        name = WaitFor(product).At;
        // Other products can have the same price. The nearest one below the name belongs to this
        // product; Y grows upwards, so below means a smaller Y.
        Click(ScreenReader.Read(Stage).Where(seen => seen.Text == price && seen.At.Y < name.Y)
            .MinBy(seen => Vector2.Distance(seen.At, name))!.At);
    }
}
