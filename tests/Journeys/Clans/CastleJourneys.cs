/*
 * Follows a clan from its bid for a territory to holding it, and checks the clan's money at each
 * stage. The `//` commands make the clan and end the siege, and the rest goes through the map and
 * the clan's window. OpenSieges and OpenClan start from the open world, so CloseAll or a restart
 * comes before them.
 */
namespace Orvane.Tests;

/// <summary>A clan's master bids for castles, and holds one.</summary>
public sealed class CastleJourneys : SocialJourney
{
    static TClan Clan => Me.gs_tClan!;

    [Fact]
    public void TheHighestBidBringsATerritoryThatTheClansWindowShowsAlsoAfterARestart()
    {
        Arrive();
        Command("//clan 3");
        long capital = Clan.game_money;
        OpenSieges();
        ClickPart<Popup_WorldMap>("btnPrevMap");
        WaitFor("Starfall Vale");
        Choose("Greywatch");
        Choose("Amber Lodge");
        WaitFor("Bidding ends in");
        Choose("Bid");
        Choose("Place bid");
        WaitFor("Enter an amount first");
        Offer("300");
        WaitFor("less than the lowest bid");
        Offer("5000");
        // A valid bid takes two clicks on the same words, the second to confirm.
        Choose("Place bid");
        Choose("Place bid");
        WaitFor("The bid is placed");
        Assert.Equal(capital - 5000, Clan.game_money);

        Choose("Amber Lodge");
        WaitFor("5,000");
        Choose("Bid");
        Choose("Withdraw");
        // The fee is 5% of 5000, thus 250. Cancel leaves the bid standing, so the clan's money
        // must still be down by the full 5000 at the end.
        WaitFor("A fee of 5% (250) is kept");
        Choose("Cancel");
        SavePicture("castle-bid");
        Command("//siege end");
        CloseAll();

        OpenClan();
        WaitFor("Weeks held: 1");
        ClickPart<Popup_Clan>("tabCastle");
        WaitFor("What is made here comes to the clan's storage");
        Restart();
        OpenClan();
        Choose("Details");
        WaitFor("(week 1)");
        Assert.Equal(capital - 5000, Clan.game_money);

        CloseAll();
        Command("//castle");
        Command("//clock 6m");
        OpenSieges();
        Choose("Amber Lodge");
        WaitFor("Bid");
    }

    [Fact]
    public void TheWayIntoTheSiegeGoesWithTheClan()
    {
        Arrive();
        Command("//clan 3");
        Panel_Menu_Buttons.Get()!.SetBtnCastleBattle(true);

        // The empty message takes the clan away, and the button switched on above has to go with
        // it at once.
        Push(new ClanUpdated());

        Assert.False(Panel_Menu_Buttons.Get()!.Object.Find("btnCastleBattle")!.ActiveSelf);
    }

    /// <summary>
    /// Finds the field by its hint, so the hint must be showing again after a refused offer.
    /// </summary>
    void Offer(string amount)
    {
        Choose("Enter an amount");
        Submit(amount);
    }

    void OpenSieges()
    {
        Press(Key.M);
        Choose("World");
        Choose("Greywatch");
        WaitFor("Amber Lodge");
    }

    void OpenClan()
    {
        Press(Key.X);
        Choose("Clan");
    }
}
