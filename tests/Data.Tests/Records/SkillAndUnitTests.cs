/*
 * Covers lookups that choose among several entries of a skill, buff, unit, stat table or map. Each
 * test builds the record from a short node and asks with a sign, level, position, progress or
 * nation. What matters is which entry wins and what comes back when none fits: null, -1, a default
 * or the nearest entry, depending on the lookup.
 */
using Sign = Orvane.Zodiac.Type;

namespace Orvane.Tests;

public sealed class SkillAndUnitTests : RecordTest
{
    /// <summary>
    /// An empty Zodiac list leaves the skill open to any sign, with the plain texts as fallback. A
    /// bound skill gives null for a sign outside its list, and also for a listed sign without texts
    /// of its own, as in the last row. The extra effect ignores the binding, so WHITE_TIGER gets
    /// its own even when only red_bird is listed.
    /// </summary>
    [Theory]
    [InlineData("", Sign.YELLOW_DRAGON, "plain", "plain")]
    [InlineData("red_bird, white_tiger", Sign.WHITE_TIGER, "tiger", "tiger")]
    [InlineData("red_bird", Sign.WHITE_TIGER, null, "tiger")]
    [InlineData("red_bird", Sign.NONE, null, "plain")]
    [InlineData("YELLOW_DRAGON", Sign.YELLOW_DRAGON, null, "plain")]
    public void ASkillBoundToSignsAnswersOnlyForThem(string signs, Sign sign, string? name, string extraEffect)
    {
        var skill = new ResourceSkill(Node($"""
            <Zodiac>{signs}</Zodiac> <Name>plain</Name> <Zodiac_WhiteTiger_Name>tiger</Zodiac_WhiteTiger_Name>
            <Desc Level='2'>plain</Desc> <Zodiac_WhiteTiger_Desc>tiger</Zodiac_WhiteTiger_Desc>
            <ExtraSkillEffectPath>plain</ExtraSkillEffectPath>
            <Extra_Zodiac_WhiteTiger_SkillEffectPath>tiger</Extra_Zodiac_WhiteTiger_SkillEffectPath>
            """));

        Assert.Equal((name, name), (skill.GetName(sign), skill.GetDesc(sign, 2)));
        Assert.Equal(extraEffect, skill.GetExtraSkillEffect(sign).GetName());
        Assert.Same(skill.extraHitEffect, skill.GetHitEffect(sign, skill.id));
    }

    [Fact]
    public void ADescriptionInThePlayersLanguageGoesFirst()
    {
        // The language is set before the buff is built and asked, and it makes Desc_Korean win
        // although Desc comes first.
        Language = "Korean";

        Assert.Equal("own", new ResourceBuff(Node("<Desc>common</Desc><Desc_Korean>own</Desc_Korean>")).GetDesc(1));
    }

    [Fact]
    public void ListsGoByLevelAndMaterialsByPosition()
    {
        var skill = new ResourceSkill(Node("""
            <DistanceFactor Level='1' Distance='5,1,9' Value='0.5,0.1' /> <DistanceFactor Level='1' Distance='3' Value='0.3' />
            <BuffIDList Level='3'>101, 102</BuffIDList> <ExtraChainSkill ID='7' /> <Material Level='5' />
            <TilePos>0000000000x</TilePos>
            """));

        // Pairs from both elements of a level are merged and sorted by distance. Distance 9 has no
        // matching Value and is left out.
        Assert.Equal("[1 3 5]", Show(skill.distanceFactors.GetValues(1), "distance"));
        // A level without a list yields a single -1, not an empty list.
        Assert.Equal(("[101 102]", "[-1]"), (Show(skill.buffID.GetValues(3)), Show(skill.buffID.GetValues(4))));
        Assert.Equal([(7, 100)], skill.extraChainSkills.GetValues(0));
        // Materials are found by their position in the XML, not by their Level, so 0 finds the one
        // with level 5 and 5 finds nothing.
        Assert.Equal((5, null), (skill.GetMaterial(Sign.NONE, 0)!.level, skill.GetMaterial(Sign.NONE, 5)));
        // The x is character 10 counted from 0, and 10 = 1 * 9 + 1 puts it at [1, 1] in a grid
        // nine cells wide. Cells past the end of the text stay false.
        Assert.Equal((true, 1), (skill.tilePos[1, 1], skill.tilePos.Cast<bool>().Count(cell => cell)));
    }

    /// <summary>
    /// A lone minimum does not count as healing. When both the HP and the MP pairs are complete, HP
    /// wins.
    /// </summary>
    [Theory]
    [InlineData("MinHealHP", ResourceSkill.HealType.NONE)]
    [InlineData("MinHealHP MinHealMPPercent MaxHealMPPercent", ResourceSkill.HealType.MP)]
    [InlineData("MinHealMP MaxHealMP MinHealProportionHP MaxHealProportionHP", ResourceSkill.HealType.HP)]
    public void HealingNeedsBothBounds(string keys, ResourceSkill.HealType expected) => Assert.Equal(
        expected, new ResourceSkill(Node(string.Concat(keys.Split().Select(key => $"<{key}>1</{key}>")))).GetHealType());

    /// <summary>
    /// The lowest threshold not below the progress is chosen, so 0.5 passes 0.3 and takes B.
    /// Progress 2 is above them all and leaves the choice to the level; level 7 matches nothing and
    /// falls back to the first state.
    /// </summary>
    [Theory]
    [InlineData(0.5, 0, "B")]
    [InlineData(-1, 0, "A")]
    [InlineData(2, 5, "C")]
    [InlineData(2, 7, "A")]
    public void AUnitsStateGoesByProgressOrLevel(float progress, int level, string action)
    {
        var unit = new ResourceUnit(Node(
            "<State Progress='0.3' Action='A' /><State Progress='0.7' Action='B' /><State Level='5' Action='C' />"));

        Assert.Equal(action, unit.GetProgressAction(progress, level));
    }

    /// <summary>
    /// Y grows upwards, so the first row starts at 100 - 48 = 52 and the second at 4. The 4 pixels
    /// left at the bottom and 6 at the right fit no cell and are ignored.
    /// </summary>
    [Fact]
    public void ASheetIsCutFromTheTop() => Assert.Equal(
        [new(0, 52), new(32, 52), new(0, 4), new(32, 4)],
        ResourceUnit.SliceSprites(new Texture(70, 100), 32, 48)!.Select(cell => cell.Area.Min));

    /// <summary>
    /// Level 0 reads the first row, and a level past the end of the table, such as 9, reads the
    /// last.
    /// </summary>
    [Theory]
    [InlineData(0, Stat.STR, 1)]
    [InlineData(9, Stat.STR, 2.5)]
    [InlineData(1, Stat.DEX, 0)]
    public void BaseStatsHoldBeyondTheirTable(int level, Stat stat, float expected) => Assert.Equal(
        expected, new ResourceDefaultStat(Node("<Stat STR='1' dex='4' /><Stat STR='2.5' />")).GetStatValue(level, stat));

    [Fact]
    public void TheWayToATavernDependsOnThePlayersNation()
    {
        var map = new ResourceMap(Node("""
            <AutoMoveMap Type='TAVERN' Nation='Ardenvale' MapID='1' /> <AutoMoveMap Type='SMITHY' Nation='Brackmoor' MapID='2' />
            <AutoMoveMap Type='TAVERN' Nation='Brackmoor' MapID='3' />
            """));

        // Without a nation no entry matches, even though two taverns are listed; type and nation
        // must both fit.
        Assert.Equal(-1, map.GetAutoMoveMapID(MoveMap.Type.TAVERN, null));
        Assert.Equal(3, map.GetAutoMoveMapID(MoveMap.Type.TAVERN, Constants.Nation.BRACKMOOR));
    }
}
