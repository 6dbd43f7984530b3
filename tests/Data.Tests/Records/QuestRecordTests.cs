/*
 * Checks how quest XML is turned into a ResourceQuest and into the QuestPattern steps of its
 * conversations. Most tests hand a fragment of child elements to the Quest helper, which wraps
 * them in one Quest element, and then compare the fields that come out. Objectives, conditions and
 * step lists are fetched through Get(), and that call is where a fault inside a list comes to
 * light. The step tests need no quest and feed one element straight to QuestPattern.Read or
 * ParsePatterns.
 */
namespace Orvane.Tests;

public sealed class QuestRecordTests
{
    /// <summary>
    /// In the third row the disabled MapID loses both its number and its At, so the map is -1 and
    /// the place null. The disabled CompleteNPC falls back to the giver, 5, rather than to 0; with
    /// no NPC at all, as in the first row, both are 0.
    /// </summary>
    [Theory]
    [InlineData("", -1, null, 0, 0)]
    [InlineData("<MapID At='Well'>7</MapID><NPC>5</NPC><CompleteNPC>6</CompleteNPC>", 7, "Well", 5, 6)]
    [InlineData(
        "<MapID At='Well' Enable='false'>7</MapID><NPC>5</NPC><CompleteNPC Enable='false'>6</CompleteNPC>", -1, null, 5, 5)]
    public void WhatIsSwitchedOffCountsAsMissing(string xml, long map, string? at, int giver, int taker)
    {
        var quest = Quest(xml);

        Assert.Equal((map, at, giver, taker), (quest.mapID, quest.moveAt, quest.npcID, quest.completeNpcID));
        Assert.Null(quest.startPattern);
        Assert.Empty(quest.conditionList.Get()!);
    }

    [Fact]
    public void ListsKeepWhatIsEnabledAndWellFormed()
    {
        var quest = Quest("""
            <Objective ID='1'/><Objective ID='2' Enable='false'/><Objective ID='3'/><Objective ID='4'/>
            <Objective ID='never read'/>
            <Reward ID='9' Gender='MALE' Job='thief' MinLevel='30'/><Reward Enable='false'/>
            <ShowQuestNPC Start='got_reward'>5, 0, 5, x, 7</ShowQuestNPC><SkipFunnelID Enable='false'>a</SkipFunnelID>
            <QuestObject Type='capture' ItemID='1,x,2' Prefab=''/>
            <Conversation><Start><Text/><text/></Start><Deny Enable='false'><Text/></Deny></Conversation>
            """);

        // The index counts only the objectives that are kept: with ID 2 disabled and the
        // unreadable ID dropped, IDs 1, 3 and 4 get indexes 0, 1 and 2.
        Assert.Equal([(0, 1L), (1, 3), (2, 4)], quest.objectives.Get()!.Select(objective => (objective.index, objective.id)));
        // Equivalent compares just the members named here. MinLevel='30' without a MaxLevel also
        // sets maxLevel to 30, and a missing Count reads as 1.
        Assert.Equivalent(
            new { itemID = 9L, count = 1, gender = true, job = Job.THIEF, maxLevel = 30 }, quest.rewards.Get()!.Single());
        // From "5, 0, 5, x, 7" the zero, the repeated 5 and the x are dropped, and the order of
        // the rest is kept.
        Assert.Equal([5, 7], quest.showQuestNPCIDs);
        Assert.Equal(QuestState.GOT_REWARD, quest.showQuestNPCStart);
        // Enable='false' has no effect on SkipFunnelID, unlike on the objectives and rewards
        // above.
        Assert.Equal(["a"], quest.skipFunnelIDs.Get());
        Assert.True(
            quest.questObjects.Get() is [{ type: QuestObjectType.CAPTURE, itemIDs: [1, 2], objectTemplate: null, perToSec: 1 }]);
        // Start counts one step because element names are case-sensitive, so the lower-case text
        // element is dropped. The disabled Deny and the absent Accept give a null list, not an
        // empty one.
        Assert.Equal([1, null, null],
            new[] { quest.startPattern, quest.denyPattern, quest.acceptPattern }.Select(steps => steps!.Get()?.Count));
    }

    /// <summary>
    /// The type picks the attributes that are read and ignores the others: LEVEL_UP takes Level 9
    /// and not Count 2, and HUNTING reports COUNT although the XML asks for PRECENT. The PURE_HP
    /// row holds a number beyond the 32-bit range, so param2 has to stay a 64-bit value.
    /// </summary>
    [Theory]
    [InlineData("Type='collect_item' ID='4'", "4 1 0 -1 PRECENT")]
    [InlineData("Type='MOVE_TO_MAP' ID='4' Count='9'", "4 1 1 0 TURE_OR_FALSE")]
    [InlineData("Type='HUNTING' ID='4' Count='9' MapID='2' ProgressType='PRECENT'", "4 9 0 2 COUNT")]
    [InlineData("Type='SELL_ITEM' Count='9' ProgressType='count'", "0 9 1 0 COUNT")]
    [InlineData("Type='LEVEL_UP' Level='9' Count='2'", "0 9 0 0 COUNT")]
    [InlineData("Type='UPGRADE_SKILL' ID='1, 2' Level='3'", "-1 1 0 0 TURE_OR_FALSE 1 2 3")]
    [InlineData("Type='PLAY_MAP_ID' MapID='5,6'", "-1 1 0 0 COUNT 5 6")]
    [InlineData("Type='START_MODE' Mode='21'", "21 1 0 0 COUNT")]
    [InlineData("Type='ZODIAC_LEVEL_UP' Zodiac='BLUE_DRAGON' Level='2'", "3 2 0 0 COUNT")]
    [InlineData("Type='PURE_HP' Param2='5000000000'", "0 5000000000 0 0 COUNT")]
    [InlineData("Type='GIVE_ITEM_TO_NPC' ItemID='8'", "8 1 -1 0 COUNT")]
    [InlineData("Type='juggling' ID='8' Count='3'", "8 3 0 0 TURE_OR_FALSE")]
    public void AnObjectivesTypeSaysWhichAttributesCount(string attributes, string expected)
    {
        var goal = Quest($"<Objective {attributes}/>").objectives.Get()!.Single();

        // Both lists are spread after the five fixed values, so "1 2 3" in the UPGRADE_SKILL row
        // is the two IDs followed by the level.
        object[] read =
            [goal.id, goal.param2, goal.param3, goal.param4, goal.progressType, .. goal.paramList1, .. goal.paramList2];
        Assert.Equal(expected, string.Join(' ', read));
    }

    /// <summary>
    /// One attribute can be encoded differently by type: BLUE_DRAGON is 4 under ZODIAC but 3 under
    /// ZODIAC_LEVEL. Two jobs fold into the single number 18. The lower-case level row takes its
    /// second value from Param2, 6, and not from Level.
    /// </summary>
    [Theory]
    [InlineData("Type='LEVEL' Level='5'", 1, 5, "")]
    [InlineData("Type='level' Level='5' Param2='6'", 0, 6, "")]
    [InlineData("Type='JOB' Job='WARRIOR,SHAMAN'", 18, 0, "")]
    [InlineData("Type='ZODIAC' Zodiac='BLUE_DRAGON'", 4, 0, "")]
    [InlineData("Type='ZODIAC_LEVEL' Zodiac='BLUE_DRAGON' Level='2'", 3, 2, "")]
    [InlineData("Type='NATION' Nation='BRACKMOOR'", 2, 0, "")]
    [InlineData("Type='OPEN_POPUP' Name='Popup_Skills'", -1, 0, "Popup_Skills")]
    public void AConditionsTypeSaysWhichAttributesCount(string attributes, long param1, long param2, string name)
    {
        string group = $"<SubCondition><Param {attributes} Tag='boss,,x'/></SubCondition>";
        // The disabled SubCondition stands first so that the Single calls below fail if it is ever
        // kept.
        var quest = Quest($"<Condition><SubCondition Enable='false'/>{group}</Condition>");
        var condition = quest.conditionList.Get()!.Single().subconditionList.Single();

        Assert.Equal((param1, param2, name), (condition.param1, condition.param2, condition.strParam1));
        // An empty tag between commas is dropped, while an unrecognised one stays in the list as
        // UNKNOWN.
        Assert.Equal([ResourceTag.BOSS, ResourceTag.UNKNOWN], condition.tags);
    }

    [Theory]
    [InlineData("<Objective Type='EQUIP_ITEM'/>", "ID")]
    [InlineData("<Objective Type='START_MAP_ID' MapID='1,,2'/>", "MapID")]
    [InlineData("<Condition><SubCondition><Param Type='JOB'/></SubCondition></Condition>", "Job")]
    [InlineData("<Conversation><Start><Emphasis UnitTag='boss'/></Start></Conversation>", "UnitTag")]
    [InlineData("<Conversation><Start><WaitTouchTravelTab/></Start></Conversation>", "WaitTouchTravelTab")]
    public void AFaultInAListShowsWhenTheListIsAskedFor(string xml, string key)
    {
        // Building the quest stays outside Assert.Throws, so a constructor that read the lists at
        // once would fail this test.
        var quest = Quest(xml);

        // The tuple asks for each list in turn, and the first faulty one throws. startPattern is
        // null in the rows without a Conversation, hence the conditional call.
        var error =
            Assert.Throws<DataException>(() => (quest.objectives.Get(), quest.conditionList.Get(), quest.startPattern?.Get()));
        Assert.StartsWith($"Quests.xml(1), ID 1, {key}:", error.Message);
    }

    /// <summary>The expected text lists every field that differs from an empty step.</summary>
    [Theory]
    [InlineData("<Text Speaker='120_3_9'> Hi </Text>", "type=TEXT speaker=120_3_9 text=Hi npcID=120 emotion=3")]
    [InlineData("<Text Speaker='120' Text_Elvish='Mae'>Hi</Text>", "type=TEXT speaker=120 text=Hi")]
    [InlineData("<SetItem Popup='P' ID='7'/>", "type=SET_ITEM param1=P level=7")]
    [InlineData("<SetPotion Slot='2' ID='7'/>", "type=SET_POTION_SLOT id=7 level=2")]
    [InlineData("<SetTab/>", "type=SET_TAB param2=MAIN")]
    [InlineData("<Emphasis Anchor='Top'/>", "type=EMPHASIS_TOUCH unitTag=UNKNOWN width=-1 height=-1 anchor=-1 useTouchLock=True")]
    [InlineData("<UntouchableArea PosX='4' Anchor='Bottom'/>", "type=UNTOUCHABLE_AREA posX=4 anchor=1")]
    [InlineData("<CheckEquipWeapon/>", "type=CHECK_EQUIP_WEAPON booleanParam=True level=-1 locked=-1")]
    [InlineData("<WaitItemPanel/>", "type=WAIT_ITEM_PANEL param1=true")]
    [InlineData("<WaitItemPanel_Tab3/>", "type=WAIT_ITEM_PANEL_TAB tabIndex=3")]
    [InlineData("<WaitTouchQuestTab_1/>", "type=WAIT_QUEST_TAB tabIndex=1")]
    [InlineData("<WaitSelectRegisterDefaultPet_x/>", "type=WAIT_SELECT_REGISTER_DEFAULT_PET")]
    [InlineData("<WaitTouchPickItem/>", "type=WAIT_GET_DROP_ITEM_CLICKED")]
    public void AStepTakesItsArguments(string xml, string expected)
    {
        // Speaker "120_3_9" is split, giving npcID 120 and emotion 3, while a plain "120" sets
        // only the speaker. Some steps carry their argument in the element name:
        // WaitItemPanel_Tab3 gives tabIndex 3, and a suffix that is no number, as in _x, leaves
        // tabIndex at its default.
        var step = QuestPattern.Read(TXMLElement.Parse(xml));
        var empty = new QuestPattern();

        // Read-only fields are skipped, because a list created separately for each step would
        // count as changed even when both are empty. The text follows the order in which
        // reflection returns the fields, so rearranging them in QuestPattern can alter the
        // expected strings.
        var changed = typeof(QuestPattern).GetFields()
            .Where(field => !field.IsInitOnly && !Equals(field.GetValue(step), field.GetValue(empty)))
            .Select(field => $"{field.Name}={field.GetValue(step)}");
        Assert.Equal(expected, string.Join(' ', changed));
    }

    [Fact]
    public void StepsNestAndUnknownOnesAreDropped()
    {
        var step = QuestPattern.Read(
            TXMLElement.Parse("<PopupTutorial><Dance/><CheckHasItem><StopAuto/></CheckHasItem></PopupTutorial>"));

        Assert.True(
            step.children is [{ type: QuestPatternType.CHECK_HAS_ITEM, children: [{ type: QuestPatternType.STOP_AUTO }] }]);
    }

    [Fact]
    public void OnlySpokenLinesOfASceneAreNumbered()
    {
        var step = new QuestPattern();
        step.ParsePatterns(TXMLElement.Parse("<S><Say/></S>"), "Start");
        // The second call replaces what the first one stored, so no Start line is left in the
        // result. PlayFX leaves no entry, and Move is kept without taking a number, which is why
        // the second Say ends in 1 and not in 2 or 3.
        step.ParsePatterns(TXMLElement.Parse("<S><Say/><PlayFX/><Move Position='Gate'/><Say TargetUnitID='4'/></S>"), "Deny");

        Assert.Equal(
            [
                new QuestDramaPattern.Say(-1, "Quest_Pattern_Say_0_Deny_0"),
                new QuestDramaPattern.Move(-1, "Gate", 130),
                new QuestDramaPattern.Say(4, "Quest_Pattern_Say_0_Deny_1"),
            ],
            step.patterns);
    }

    /// <summary>
    /// The ID 1 and the name Quests.xml reappear in the error text that
    /// AFaultInAListShowsWhenTheListIsAskedFor expects, so they must change together.
    /// </summary>
    static ResourceQuest Quest(string children) => new(SmartXmlNode.Parse($"<Quest ID='1'>{children}</Quest>", "Quests.xml"));
}
