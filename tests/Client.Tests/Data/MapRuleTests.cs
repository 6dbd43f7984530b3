/*
 * Runs each kind of map condition against one prepared player, once with a value that is met and
 * once with one that is not. The refusal must also put its reason on the screen, which
 * ScreenTest's WaitFor looks for.
 */
namespace Orvane.Tests;

public sealed class MapRuleTests : ScreenTest
{
    /// <summary>
    /// The limits are inclusive: level 12 satisfies "12". A value that is no number, such as
    /// "many", is refused and quoted as it stands.
    /// </summary>
    [Theory]
    [InlineData(MapConditionType.LEVEL, "12", "13", "level 13")]
    [InlineData(MapConditionType.LEVEL, "1", "many", "level many")]
    [InlineData(MapConditionType.PURE_HP, "80", "81", "81 HP without equipment")]
    [InlineData(MapConditionType.NATION, "BRACKMOOR", "ARDENVALE", "Ardenvale")]
    [InlineData(MapConditionType.DOING_QUEST, "7007", "7008", "during \"7008\"")]
    [InlineData(MapConditionType.NOT_STARTED_QUEST, "7009", "7007", "took up \"7007\"")]
    [InlineData(MapConditionType.COMPLETE_QUEST, "7008", "7007", "Finish \"7007\"")]
    [InlineData(MapConditionType.ZODIAC_LEVEL, "RED_BIRD,3", "TOTAL,1", "1 levels in total")]
    public void ARefusalSaysWhatIsMissing(MapConditionType type, string met, string unmet, string reason)
    {
        var record = new TPlayer
        {
            @public = new() { level = 12, hometownID = Constants.Nation.BRACKMOOR },
            stats = new() { pure_hp = 80 },
        };
        var player = Shell.MyPlayer = new MyPlayer(new LoginResult { player = record });
        // Quest 7009 is left out on purpose, since a quest without an entry counts as not started.
        player.SetQuestDic(
            [new() { data_id = 7007, state = QuestState.DOING }, new() { data_id = 7008, state = QuestState.GOT_REWARD }]);
        player.SetZodiacDic([new() { zodiac_id = (int)Zodiac.Type.RED_BIRD, level = 3 }]);

        Assert.True(MapRule.CheckMapObjectCondition(type, met, showCenterLabel: true));
        Assert.False(MapRule.CheckMapObjectCondition(type, unmet, showCenterLabel: true));
        WaitFor(reason);
    }
}
