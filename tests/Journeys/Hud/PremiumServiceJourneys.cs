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
        WaitUntil(() => Sees("59d 23h") || Sees("60d 0h"));

        Click("Merchant");
        WaitFor("needs the Travelling Merchant service");
        Click("Cancel");
        Assert.True(Sees("59d 23h"));
        Assert.Empty(Received.OfType<OpenPremiumShop>());
    }

    [Theory]
    [InlineData(OfflineHunt, Meadow, true)]
    [InlineData(OfflineHunt, Town, false)]
    [InlineData(Merchant, Meadow, false)]
    public void TheOfflineHuntQuitsAndPaysAtTheNextLoginForTheRightServiceAndMap(int service, int mapID, bool isPaid)
    {
        EnterWorld(mapID: mapID);
        Command($"//item {service}");
        long gold = Gold;
        Click("[crown]");
        Click("Offline hunt");
        WaitFor("goes on hunting");
        Click("Start and quit");
        WaitFor("closes in 5s");
        WaitUntil(() => Stage.WantsToQuit, 5.2);
        Command("//clock 2h");
        Restart();
        Pass(1);
        Assert.Equal(isPaid, Gold > gold);
        Assert.True(Sees("[crown]"));
    }
}
