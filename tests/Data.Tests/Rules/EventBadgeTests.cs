/*
 * Checks when an event shows a badge for a reward that can be collected. The tables define a plain
 * mission event, one whose missions run in sequence, and a season pass. The tests hand
 * CheckShowBadgeEvent an event record and a predicate that calls one mission completed; ids start
 * at 1, so 0 means none. The pass test also looks at the levels due, which are checked before its
 * missions.
 */
namespace Orvane.Tests;

public sealed class EventBadgeTests : DataTest
{
    public EventBadgeTests() => LoadTables(
        Table("Achievements", """
            <Achievement ID="1"><Tag>CROSS_PROMOTION_REWARD</Tag></Achievement><Achievement ID="2" /><Achievement ID="3" />
            """),
        Table("Events", """
            <Event ID="6"><Type>EVENT_ACHIEVEMENT</Type><AchievementID>1</AchievementID><AchievementID>2</AchievementID></Event>
            <Event ID="19">
              <Type>SEQUENCE_ACHIEVEMENT</Type><AchievementID>1</AchievementID><AchievementID>2</AchievementID>
              <AchievementID>3</AchievementID>
            </Event>
            <Event ID="20">
              <Type>SEASONPASS_EVENT_0</Type>
              <SeasonPassReward Level="0" /><SeasonPassReward Level="1" /><SeasonPassReward Level="2" />
              <SeasonPassReward Level="3" OnlyPurchaser="true" /><SeasonPassReward Level="4" /><SeasonPassReward Level="5" />
              <SeasonPassAchieve Level="5"><AchieveID>2</AchieveID></SeasonPassAchieve>
              <SeasonPassAchieve Level="6"><AchieveID>3</AchieveID></SeasonPassAchieve>
            </Event>
            """));

    /// <summary>
    /// Mission 1 raises no badge in event 6 because of its tag. Event 19 looks only at the mission
    /// at the zero-based place: place 2 is mission 3, and place 3 is past the end. Event 1 has no
    /// data and no badge.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 0, false)]
    [InlineData(6, 1, 0, false)]
    [InlineData(6, 2, 0, true)]
    [InlineData(19, 3, 2, true)]
    [InlineData(19, 2, 2, false)]
    [InlineData(19, 1, 3, false)]
    [InlineData(1, 2, 0, false)]
    public void MissionsBadgeWhileARewardWaits(int id, int completed, int place, bool hasBadge)
    {
        // With 0 the event itself is marked completed, which also ends its badge.
        int state = completed == 0 ? ResourceEvent.State.COMPLETED : ResourceEvent.State.DOING;
        Assert.Equal(hasBadge, EventRule.CheckShowBadgeEvent(
            new() { type = id, param_1 = id, play_counter = place, state = state }, mission => mission == completed));
    }

    [Theory]
    [InlineData("0,1,2", false, 0, "4", true)]
    [InlineData("0,1,2,4", false, 0, "", false)]
    [InlineData("0,1,2,4", true, 0, "3", true)]
    [InlineData("0,1,2,4", false, 2, "", true)]
    [InlineData("0,1,2,4", false, 3, "", false)]
    public void APassBadgesForItsLevelsAndThenForTheMissionsUpToItsOwn(
        string claimed, bool hasTicket, int completed, string due, bool hasBadge)
    {
        // A counter of 5 makes levels 0 to 4 due, not 5, and level 3 only with a ticket. Missions
        // count up to level 5, so mission 2 raises the badge and mission 3, at level 6, does not.
        var pass = new TEvent { type = 1000, param_1 = 20, day_counter = 5, data = EventRule.WriteSeasonPassTicket(hasTicket) };
        pass.rewarded_keys.AddRange(claimed.Split(',').Select(int.Parse));

        Assert.Equal(due, string.Join(',', EventRule.GetDueSeasonPassLevels(pass)));
        Assert.Equal(hasBadge, EventRule.CheckShowBadgeEvent(pass, mission => mission == completed));
    }
}
