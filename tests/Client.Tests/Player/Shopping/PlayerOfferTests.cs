/*
 * Checks how updates change data that the login delivered. The tests log in, send messages through
 * Receive or call the model directly, and then look at the lists from the login result or ask Me.
 * The kinds of data differ in their rule for an unknown id: a package is added, while a timed
 * event or a rating is ignored.
 */
namespace Orvane.Tests;

public class PlayerOfferTests : PlayerTest
{
    [Fact]
    public void PackagesAreReplacedOrAddedAndOnlyOnce()
    {
        var packages = LogIn(login: new() { packages = { new() { packageID = 1 } } }).gs_loginResult.packages;
        var update = new PackageUpdated
        {
            packages = { new() { packageID = 2 }, new() { packageID = 1, state = 5 }, new() { packageID = 1, state = 6 } },
        };

        Receive(update);
        Receive(update);

        // Package 1 keeps its place and takes state 6 from the later of its two entries, while
        // package 2 goes to the end. The second sending must not append either of them again.
        Assert.Equal([(1, 6), (2, 0)], packages.Select(package => (package.packageID, package.state)));
    }

    [Fact]
    public void TimedEventsEndButUnknownOnesAreNotTakenUp()
    {
        var running = LogIn(login: new() { hottimes = { new() { id = 1 }, new() { id = 2 }, new() { id = 3 } } })
            .gs_loginResult.hottimes;
        var before = running[2];

        Receive(new HottimeUpdated { addedEvents = { new() { id = 3 }, new() { id = 4 } }, removeEvents = { 1, 2 } });

        Assert.Equal(3, Assert.Single(running).id);
        // Event 3 moves from index 2 to 0 once 1 and 2 are gone, and it must be the object from
        // the message, not the old one left alone.
        Assert.NotSame(before, running[0]);
        Expect("MY_TIME_EVENT_UPDATED");
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1000, false)]
    [InlineData(1001, true)]
    public void APremiumServiceCountsUntilItsEnd(long until, bool counts)
    {
        LogIn();
        Receive(new PremiumServiceUpdated { services = new() { service_id = 1, until_at = 5000 } });
        // This has the same service_id, so it must replace the end at 5000, which would otherwise
        // still count. The end is exclusive: 1000 no longer counts, 1001 does.
        Receive(new PremiumServiceUpdated { services = new() { service_id = 1, until_at = until } });

        Assert.Equal(counts, Me.HasPremiumService());
    }

    [Fact]
    public void AMatchReplacesKnownRatingsAndAddsNone()
    {
        LogIn().UpdateTArenaInfoTotal(2, new() { season_ID = 1, count = 1 }, new());
        Assert.Equal((1, 0), (Me.GetPreviousSeasonID(), Me.GetTPlayerRatingsByType(ArenaSubType.ONE_VS_ONE).Count));

        // With a rating for the season in the list, the same kind of update now replaces it, and
        // its count of 1 brings the reward for ONE_VS_ONE only.
        Me.tArenaInfoTotal!.ratings.Add(new() { season_ID = 1 });
        Assert.False(Me.HasArenaReward(1, ArenaSubType.ONE_VS_ONE));
        Me.UpdateTPlayerRating(new() { season_ID = 1, count = 1 });
        Assert.Equal(
            (true, false), (Me.HasArenaReward(1, ArenaSubType.ONE_VS_ONE), Me.HasArenaReward(1, ArenaSubType.THREE_VS_THREE)));
    }
}
