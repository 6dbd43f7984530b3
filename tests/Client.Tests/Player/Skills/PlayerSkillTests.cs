/*
 * Checks the skill side of the player model: which skills can be learned, when badges light, what
 * automatic combat reads from the quick slots, and how cool-downs run. Each test builds its tables
 * from XML snippets, logs in with a record adjusted in a callback, and then queries Me or single
 * skills. Tables must be loaded before LogIn, and times are worked out from the test clock, which
 * only SetTime moves here.
 */
namespace Orvane.Tests;

public class PlayerSkillTests : PlayerTest
{
    /// <summary>
    /// The logged-in player is expected not to own item 100, so this rule fails on material alone.
    /// </summary>
    const string Material = "<Material Level='0'><Item ID='100' Count='1' /></Material>";

    /// <summary>
    /// Status and badge are separate answers. Missing money still lights the badge, missing
    /// material does so only for ADVANCED, and a ZODIAC skill lights none although it can be
    /// learned. The case with both a level limit and a price shows that the level is checked first.
    /// </summary>
    [Theory]
    [InlineData(1, "", StatusCode.SUCCESS, true)]
    [InlineData(1, "<Price>5</Price>", StatusCode.NOT_ENOUGH_GAME_MONEY, true)]
    [InlineData(1, Material, StatusCode.NOT_ENOUGH_MATERIAL, false)]
    [InlineData(SkillCategory.ADVANCED, Material, StatusCode.NOT_ENOUGH_MATERIAL, true)]
    [InlineData(SkillCategory.ZODIAC, "", StatusCode.SUCCESS, false)]
    [InlineData(1, "<LevelLimit>11</LevelLimit><Price>5</Price>", StatusCode.NOT_ENOUGH_LEVEL, false)]
    [InlineData(1, "<UserType>PET</UserType>", StatusCode.NOT_FOUND_GAME_DATA, false)]
    public void TheBadgeShowsWhatCanBeLearnedOrSavedUpFor(int category, string rule, int status, bool hasBadge)
    {
        LoadTables(Table("Skills", Skill(1, rule, category)));
        LogIn(record => record.@private!.skill_point = 1);

        Assert.Equal((status, hasBadge), (SkillRule.GetLearnable(ResourceSkill.Get(1)), Me.HasNewSkill()));
    }

    [Fact]
    public void ANewPointLightsTheBadgeForTheChildOfAFinishedSkill()
    {
        LoadTables(Table("Skills", Skill(1, "") + Skill(2, "<ParentID>1</ParentID>")));
        LogIn(record => record.skills!.skills.Add(new() { data_id = 1, level = 1 }));
        Assert.Equal((false, false), (Me.CheckHasNewSkill(), Me.HasLearnableSkillsInCategory(1)));

        // Even with fireEvent off, the stored flag gs_HasNewSkill must be brought up to date; the
        // next line reads it without calling CheckHasNewSkill first.
        Me.UpdateTPlayer(new() { @private = new() { skill_point = 1 } }, fireEvent: false);
        Assert.Equal((true, true), (Me.gs_HasNewSkill, Me.HasLearnableSkillsInCategory(1)));

        Receive(new SkillUpdated { skill = new() { data_id = 2, level = 1 } });
        Assert.Equal((false, false), (Me.CheckHasNewSkill(), Me.HasLearnableSkillsInCategory(1)));
        // Both lookups must lead to the same TSkill object, so that a change made through one is
        // seen through the other.
        Assert.Same(Me.GetTSkillByDataID(2), Me.GetSkillByDataID(2)!.TData);
    }

    [Fact]
    public void ExtraExperienceCountsOnlyForALearnedSkill()
    {
        LoadTables(Table("Skills", Skill(1, "<ExtraMaxLevel>3</ExtraMaxLevel><ExtraExperience>10</ExtraExperience>")));
        LogIn(record => record.skills!.skills.Add(new() { data_id = 1, level = 1 }));

        // Skill 2 has not been learned, so this message must change nothing and raise no event;
        // only the two messages for skill 1 appear in Expect. The threshold is inclusive: 9 of 10
        // leaves the badge dark, 10 lights it, and the event comes both times.
        Receive(new UpdateExtraSkillExp { skill_data_id = 2, extra_exp = 99 });
        Receive(new UpdateExtraSkillExp { skill_data_id = 1, extra_exp = 9 });
        Assert.False(Me.gs_HasNewExtraSkill);
        Receive(new UpdateExtraSkillExp { skill_data_id = 1, extra_exp = 10 });

        Assert.True(Me.gs_HasNewExtraSkill);
        Expect("EXTRA_SKILL_EXP_UPDATED 1", "EXTRA_SKILL_EXP_UPDATED 1");
    }

    /// <summary>
    /// Range and cost are minima taken separately over the ATTACK skills. In the first case the
    /// range comes from skill 1 (100 squared is 10000, of which 0.8 is 8000) and the cost of 3 from
    /// skill 2. Skill 3 is lower in both but is no attack, and id 4 is in no table. In the second
    /// case the only attack sits in the eleventh slot, beyond the first page, so both values are
    /// -1.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3, 4 }, 8000, 3)]
    [InlineData(new[] { 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1 }, -1, -1)]
    public void AutomaticCombatGoesByTheAttacksOnTheFirstPage(int[] slots, float range, int cost)
    {
        LoadTables(Table("Skills", Aimed(1, "ATTACK", 100, 9) + Aimed(2, "ATTACK", 200, 3) + Aimed(3, "NONE", 10, 1)));
        LogIn(record => record.quick_slot!.quick!.slots.AddRange(slots.Select(id => new TQuickSlot { skill_data_id = id })));

        Assert.Equal((range, cost), (Me.minSkillRangeSqrt, Me.minConsumeMP));

        static string Aimed(int id, string type, int range, int cost) => Skill(
            id, $"<SkillType>{type}</SkillType><AimType>UNIT</AimType>"
                + $"<TargetRange>{range}</TargetRange><ConsumeMP>{cost}</ConsumeMP>");
    }

    [Fact]
    public void RecoveriesRunOneAfterTheOther()
    {
        LoadTables(Table("Skills", Skill(1, "<CoolTime>4</CoolTime>")));
        var skill = LogIn().GetSkillByDataID(1)!;
        Assert.Equal(1_004_200, skill.AddLastAndGetFirstTCoolTime()!.coolUntilAt);

        skill.UpdateTSkill(new() { level = 1 });

        // Each call queues a recovery at the end but returns the first one, hence the same object
        // twice. The second recovery starts when the first ends: 4 seconds of CoolTime put 4000 ms
        // between 1_004_200 and 1_008_200.
        Assert.Same(skill.AddLastAndGetFirstTCoolTime(), skill.AddLastAndGetFirstTCoolTime());
        Assert.Equal([1_004_200, 1_008_200], skill.TData!.cooltimes.Select(recovery => recovery.coolUntilAt));
        Assert.Null(Me.GetSkillByDataID(99)!.AddLastAndGetFirstTCoolTime());
    }

    [Theory]
    [InlineData("TRANSFORM", 7)]
    [InlineData("RIDE", 10)]
    public void OnlyATransformationLetsItsBuffsShortenARecovery(string petType, float seconds)
    {
        const string Tag = "<Tag>COOLTIME_BUFF_ONLY_TRANSFORM</Tag>";
        LoadTables(
            Table("Skills", Skill(1, $"<CoolTime>10</CoolTime>{Tag}")),
            Table("Items", $"<Item ID='5'><Type>PET</Type><PetType>{petType}</PetType></Item>"),
            Table("Buffs", $"<Buff ID='3'>{Tag}<DecreaseCoolTimeByTrasform>2</DecreaseCoolTimeByTrasform>"
                + "<DecreaseCoolTimePercentByTrasform>0.1</DecreaseCoolTimePercentByTrasform></Buff>"));
        LogIn(record =>
        {
            record.pets!.pets.Add(new() { pet_data_id = 5 });
            record.@private!.pet2_id = 5;
        });
        SampleUnits.AddMe(new() { buff = { new TBuff { id = 3, level = 1 } } });

        // Both reductions count from the full time: 10 - 2 - 10 × 0.1 = 7. Taking the percentage
        // after the subtraction would give 7.2. With a RIDE pet the same buff changes nothing.
        Assert.Equal(seconds, Me.GetSkillByDataID(1)!.AddLastAndGetFirstTCoolTime()!.coolTime, 0.001f);
    }

    [Theory]
    [InlineData(1005, true, 0.5f)]
    [InlineData(1010, true, 0)]
    [InlineData(1010.01, false, 0)]
    public void ACoolDownLastsThroughItsLastMoment(double now, bool isCooling, float ratio)
    {
        // Four ways to state one cool-down: a length in seconds, an end in milliseconds, a record
        // with both, and a group's end in seconds. They must be created before SetTime, because
        // the plain length counts from the moment of creation. At 1005 half of the 10 seconds is
        // left, giving 0.5.
        CoolTimeData[] alike =
        [
            CoolTimeData.GetInstance(10f),
            CoolTimeData.GetInstance(1_010_000L),
            CoolTimeData.GetInstance(new TCoolTime { coolTime = 10, coolUntilAt = 1_010_000 }),
            CoolTimeData.GetInstance(new TGroupCoolTime { until_at = 1010 }),
        ];
        SetTime(now);

        Assert.All(alike, coolTime => Assert.Equal((isCooling, ratio), (coolTime.IsCooling, coolTime.CurrentRatio)));
        // A length of zero means no cool-down at all, although an ordinary one still counts as
        // cooling at its very last moment.
        Assert.False(alike[0].Reset(0f).IsCooling);
    }

    [Fact]
    public void ItemsCoolWithTheirGroupOrElseWithTheirType()
    {
        LoadTables(Table("Items", "<Item ID='1'><Type>FOOD</Type></Item>"
            + "<Item ID='2'><Type>FOOD</Type><GroupCoolTimeID>5</GroupCoolTimeID></Item>"));
        // Both cool-downs are fetched before any cooling starts, so the later calls must change
        // these same objects. Item 2 is FOOD as well, but its group 5 takes precedence and it
        // shows 7, not 3.
        var plain = LogIn().GetItemCoolTime(Store.GetItemByID(1)!);
        var grouped = Me.GetItemCoolTime(Store.GetItemByID(2)!);

        Me.StartItemCooling(ResourceItemType.FOOD, 3);
        Me.StartItemCooling(5, 7);

        Assert.Equal((3, 7), (plain.TotalSec, grouped.TotalSec));
    }

    /// <summary>
    /// The rule is raw XML placed inside the skill, so a test writes only the elements that matter
    /// to it.
    /// </summary>
    static string Skill(int id, string rule, int category = 1) =>
        $"<Skill ID='{id}'><Job>WARRIOR</Job><Visible>true</Visible><Category>{category}</Category>{rule}</Skill>";
}
