/*
 * Follows two paid services from the item that grants them to the crown button and what it opens,
 * including an offline hunt that quits the game and pays at the next login. The character is
 * saved, which lets the last test restart and compare its gold with the amount before the hunt.
 */
using static Orvane.Tests.StarterMaps;

namespace Orvane.Tests;

public class PremiumServiceJourneys() : FieldJourney(isSaved: true)
{
    const int Merchant = 810001, OfflineHunt = 810002;

    [Fact]
    public void AServiceBringsItsButtonAndASecondOneAddsItsTime()
    {
        EnterWorld();
        Assert.False(Sees("[crown]"));
        Command($"//item {OfflineHunt}");
        Command($"//item {OfflineHunt}");
        Click("[crown]");
        WaitFor("Offline Hunt");
        // Two items add up to sixty days; which text shows depends on whether some of that time
        // has already run.
        WaitUntil(() => Sees("59d 23h") || Sees("60d 0h"));

        Click("Merchant");
        WaitFor("needs the Travelling Merchant service");
        Click("Cancel");
        Assert.True(Sees("59d 23h"));
        Assert.Empty(Received.OfType<OpenPremiumShop>());
    }

    [Fact]
    public void WithoutItsServiceTheOfflineHuntIsOfferedAndNothingBegins()
    {
        EnterWorld(mapID: Meadow);
        Command($"//item {Merchant}");
        Click("[crown]");
        Click("Offline hunt");
        Click("Start and quit");
        WaitFor("needs the Offline Hunt service");
        Click("To the shop");
        // Longer than the five-second countdown to quitting, so a hunt begun by mistake would
        // show.
        Pass(6);

        Assert.True(Shell.GetPopup<Popup_CashShop>() != null && !Stage.WantsToQuit);
        Assert.Empty(Received.OfType<ReserveNextOfflineBattle>());
    }

    /// <summary>
    /// A connection cut during the countdown changes nothing: the game still quits and pays. In
    /// Town there is no prey, so the gold stays as it was.
    /// </summary>
    [Theory]
    [InlineData(Meadow, false, true)]
    [InlineData(Meadow, true, true)]
    [InlineData(Town, false, false)]
    public void TheOfflineHuntQuitsAndPaysAtTheNextLoginWhereThereIsPrey(int mapID, bool isCutOff, bool isPaid)
    {
        EnterWorld(mapID: mapID);
        Command($"//item {OfflineHunt}");
        long gold = Gold;
        Click("[crown]");
        Click("Offline hunt");
        WaitFor("goes on hunting");
        Click("Start and quit");
        WaitFor("closes in 5s");
        if (isCutOff)
            Server.DropConnections();
        WaitUntil(() => Stage.WantsToQuit, 5.2);
        // Two hours pass on the server while the client is away, before the restart logs in again.
        Server.Command("Ann", "//clock 2h");
        Restart();
        Pass(1);
        Assert.Equal(isPaid, Gold > gold);
        Assert.True(Sees("[crown]"));
    }
}
