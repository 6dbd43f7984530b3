/*
 * Checks how QuestRule decides whether a player may start a quest and how it words an objective's
 * progress. Both tests put an XML fragment into a one-quest table through Load, which also fills
 * the item table the rules look things up in. The first then builds a player and asks for a met
 * condition; the second sets the text templates before loading and compares one line of text.
 */
namespace Orvane.Tests;

public sealed class QuestRuleTests : DataTest
{
    /// <summary>
    /// LEVEL holds at the player's own 30 and fails at 31. A list such as 'THIEF,WARRIOR' holds if
    /// one entry fits. The last two rows close and reopen tags inside the template: Params within
    /// one SubCondition must hold together, while a second SubCondition is an alternative to the
    /// first.
    /// </summary>
    [Theory]
    [InlineData("Type='LEVEL' Level='30'", true)]
    [InlineData("Type='LEVEL' Level='31'", false)]
    [InlineData("Type='LEVEL' Param1='-1' Level='29'", false)]
    [InlineData("Type='JOB' Job='THIEF,WARRIOR'", true)]
    [InlineData("Type='JOB' Job='THIEF'", false)]
    [InlineData("Type='ATTACK' Param1='-1' Param2='1'", true)]
    [InlineData("Type='ATTACK' Param1='1' Param2='0'", false)]
    [InlineData("Type='OWN_ITEM' Param1='5' Param2='3'", true)]
    [InlineData("Type='NOT_OWN_ITEM' Param1='5' Param2='3'", false)]
    [InlineData("Type='NOT_OWN_ITEM' Param1='5' Param2='4'", true)]
    [InlineData("Type='OWN_ITEM' Param1='404'", true)]
    [InlineData("Type='OWN_ITEM' Param1='6'", false)]
    [InlineData("Type='PURE_HP' Param1='80'", true)]
    [InlineData("Type='PURE_HP' Param1='81'", false)]
    [InlineData("Type='PURE_MP' Param1='41'", false)]
    [InlineData("Type='ZODIAC' Zodiac='RED_BIRD,BLUE_DRAGON'", true)]
    [InlineData("Type='ZODIAC' Zodiac='BLUE_DRAGON'", false)]
    [InlineData("Type='ZODIAC_LEVEL' Zodiac='RED_BIRD' Level='1'", false)]
    [InlineData("Type='ZODIAC_TOTAL_LEVEL' Level='7'", true)]
    [InlineData("Type='ZODIAC_TOTAL_LEVEL' Level='8'", false)]
    [InlineData("Type='HAS_PARTY' Param1='1'", true)]
    [InlineData("Type='JOIN_CLAN' Param1='1'", false)]
    [InlineData("Type='PROCEDING_QUEST_ID' Param1='2'", false)]
    [InlineData("Type='EXCLUDE_QUEST_ID' Param1='2'", true)]
    [InlineData("Type='WEATHER'", true)]
    [InlineData("Type='LEVEL' Level='31' /><Param Type='WEATHER'", false)]
    [InlineData("Type='LEVEL' Level='31' /></SubCondition><SubCondition><Param Type='WEATHER'", true)]
    public void StartConditionsOfAWarriorWithoutAUnit(string condition, bool holds)
    {
        var quest = Load($"<Condition><SubCondition><Param {condition} /></SubCondition></Condition>");
        // Item 7 names 5 as its OriginID, so the two stacks count together as 2 + 1 = 3 of item 5:
        // enough for Param2='3', too few for '4'.
        var player = new FakePlayer("5x2 7x1");
        player.Record.@public = new() { level = 30, job = Job.WARRIOR, total_zodiac_level = 7, zodiacSignID = (int)Zodiac.Type.RED_BIRD };
        player.Record.stats = new() { pure_hp = 80, pure_mp = 40 };

        Assert.Equal(holds, QuestRule.FindMetCondition(player, quest, default) != null);
    }

    /// <summary>
    /// Progress is capped at the goal, so 12 of 10 reads 10/10. The count 20000001 must stay a
    /// whole number, since a float would round it to 20000000. With item 404 unknown, or no
    /// template for BUY_ITEM, the line falls back to Quest_Desc_1.
    /// </summary>
    [Theory]
    [InlineData("Type='COLLECT_ITEM' ID='5' Count='10'", 12, "Tusk 10/10")]
    [InlineData("Type='PURE_HP' Param2='30000000'", 20_000_001, "20000001/30000000")]
    [InlineData("Type='ALIVE_TIME' Time='60'", 12, "60 s")]
    [InlineData("Type='QUESTOBJECT_AREA_USE_ITEM' ItemID='404'", 1, "General")]
    [InlineData("Type='BUY_ITEM' ID='5'", 0, "General")]
    public void AnObjectiveIsPutIntoOneLine(string objective, long count, string line)
    {
        Texts("Quest_Objective_COLLECT_ITEM={0} {1}/{2}", "Quest_Objective_PURE_HP={0}/{1}", "Quest_Objective_ALIVE_TIME={0} s",
            "Quest_Desc_1=General");
        var quest = Load($"<Objective {objective} />");

        Assert.Equal(line,
            QuestRule.GetObjectiveProgressText(null, quest, new() { param1 = count }, QuestRule.ObjectivesOf(quest)[0]));
    }

    ResourceQuest Load(string quest)
    {
        LoadTables(Table("Quests", $"<Quest ID='1'>{quest}</Quest>"),
            Table("Items", "<Item ID='5'><Name>Tusk</Name><Type>ITEM</Type><Tag>BAG_ITEM</Tag></Item><Item ID='6' />"
                + "<Item ID='7'><OriginID>5</OriginID><Tag>BAG_ITEM</Tag></Item>"));
        return Store.GetQuestByID(1)!;
    }
}
