/*
 * Checks how the player model takes in achievements and collections, both from messages passed to
 * Receive and from progress counted on the client. xUnit makes a new instance for each case, so
 * the constructor gives every case the same small tables and a fresh login. The tables are loaded
 * before the login, and the tests then ask Me for badges and entries.
 */
using static Orvane.AchievementState;

namespace Orvane.Tests;

/// <summary>Achievements and collections in the player model.</summary>
public sealed class ProgressModelTests : PlayerTest
{
    public ProgressModelTests()
    {
        LoadTables(
            Table("Achievements", """
                <A ID='1'><Type>REPEAT</Type><Complete Param1='5' /></A>
                <A ID='2'><Type>EVENT</Type></A>
                <A ID='3'><Type>ONCE</Type><Visible>false</Visible></A>
                <A ID='4'><Type>ONCE</Type><Tag>CLAN_MISSION</Tag></A>
                """),
            Table("Collections", """
                <C ID='1'><Category /></C>
                <C ID='2'><Category /><Gender>male</Gender></C>
                <C ID='3'><Category /><Job>thief</Job></C>
                <C ID='4'><Category /><Visible>false</Visible></C>
                """));
        LogIn();
    }

    [Theory]
    [InlineData(1, true), InlineData(2, false), InlineData(3, false), InlineData(4, false), InlineData(99, false)]
    public void OnlyWhatThePlayerCanSeeAndClaimLightsABadge(int id, bool isLit)
    {
        // Both states go to the same ids in turn, so the badge for id 1 must light at COMPLETED
        // and go out at GOT_REWARD. Id 99 is in neither table, and its updates must pass without
        // lighting anything.
        foreach (int state in new[] { COMPLETED, GOT_REWARD })
        {
            Receive(new AchievementUpdated { achievements = { new() { id = id, state = state } } });
            Receive(new CollectionUpdated { collection = new() { id = id, state = state } });

            Assert.Equal(isLit && state == COMPLETED, Me.HasNewAchievement());
            Assert.Equal(isLit && state == COMPLETED, Me.HasNewCollection());
        }
    }

    [Fact]
    public void AnUpdateAnnouncesEachCompletionAndThenItself()
    {
        Receive(new AchievementUpdated { achievements = { new() { id = 1, state = 100 }, new() { id = 2, state = 101 } } });

        Expect("MY_ACHIEVEMENT_COMPLETED", "MY_ACHIEVEMENT_UPDATED", "MY_EVENT_ACHIEVEMENT_UPDATED");
    }

    [Fact]
    public void CountingAheadStopsAtTheTargetAndStartsNoEventsMission()
    {
        // Two steps of 3 would make 6, but Param1 caps the count at 5, and the state stays DOING.
        // The EVENT achievement 2 gets no entry, so Assert.Single finds achievement 1 alone.
        Me.IncreaseAchievement(1, 3, 0, 0, 0);
        Me.IncreaseAchievement(1, 3, 0, 0, 0);
        Me.IncreaseAchievement(2, 1, 0, 0, 0);

        Assert.Equivalent(new { state = DOING, param1 = 5L }, Assert.Single(Me.Achievements.Values));
    }
}
