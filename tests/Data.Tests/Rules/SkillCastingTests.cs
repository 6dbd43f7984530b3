/*
 * Checks the parts of SkillRule and SkillTiles that decide what a cast costs, how long it takes
 * and where it lands. Skills are built straight from XML fields, so no table is loaded. Reach is
 * tested twice: as boxes around a caster at the origin, and as the ordered cells from GetCells,
 * which Place then turns towards the facing.
 */
namespace Orvane.Tests;

public sealed class SkillCastingTests : RecordTest
{
    /// <summary>
    /// No cost field means 0, but a stated cost is at least 1, even when it is 0 or 0.4. The sum
    /// drops its fraction: 5 + 10% of the current 19 = 6.9, giving 6. In the last row level 3 adds
    /// two increments: 5 + 2 × 2 + 10% of 100 = 19.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("<ConsumeMP>0</ConsumeMP>", 1)]
    [InlineData("<ConsumeMPPercentMax>0.4</ConsumeMPPercentMax>", 1)]
    [InlineData("<ConsumeMP>5</ConsumeMP> <ConsumeMPPercentCurrent>10</ConsumeMPPercentCurrent>", 6)]
    [InlineData("<ConsumeMP Level='1' Increment='2'>5</ConsumeMP> <ConsumeMPPercentMax>10</ConsumeMPPercentMax>", 19)]
    public void ACostAddsItsPartsAndIsAtLeastOne(string fields, int cost) =>
        Assert.Equal(cost, SkillRule.GetConsumeMP(new ResourceSkill(Node(fields)), skillLevel: 3, maxMP: 100, mp: 19));

    /// <summary>
    /// Haste 100 takes a tenth off the two seconds. At that rate 1500 would pass below zero, so the
    /// time stops at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(100, 1.8f)]
    [InlineData(1500, 0)]
    public void HasteShortensTheBar(float haste, float seconds) =>
        Assert.Equal(seconds, SkillRule.GetCastTime(new ResourceSkill(Node("<CastTime>2</CastTime>")), 1, haste, []), 0.001);

    /// <summary>Each box as left, bottom, right, top.</summary>
    [Theory]
    [InlineData("LONG", "<TileAmount>2</TileAmount>", 0, -1, "-16 -80 16 -16")]
    [InlineData("PYRAMID", "<TileAmount>2</TileAmount>", 1, 0, "48 -16 48 16|80 -48 80 48")]
    [InlineData("FIELD", "<TileX>1</TileX> <TileY>2</TileY>", 1, 0, "-80 -48 80 48")]
    [InlineData("CUSTOM", "<TilePos>1</TilePos>", 0, 1, "-144 112 -112 144")]
    [InlineData("CUSTOM", "<TilePos>1</TilePos>", 1, 0, "112 -144 144 -112")]
    [InlineData("CROSS", "<TileAmount>2</TileAmount> <IncludeCasterPosition>false</IncludeCasterPosition>", 1, 0,
        "-16 16 16 80|-16 -80 16 -16|16 -16 80 16|-80 -16 -16 16")]
    [InlineData("RHOMBUS", "<TileAmount>1</TileAmount>", 0, 1,
        "-16 -16 16 16|-16 16 48 48|16 -48 48 16|-48 -48 16 -16|-48 -16 -16 48")]
    [InlineData("RANDOM", "<TileX>1</TileX>", 0, 1, "")]
    public void TheAreaOfReachFollowsTheFacing(string pattern, string fields, int dirX, int dirY, string boxes)
    {
        // A tile is 32 wide and centred on its cell, hence edges at 16, 48 and 80. Facing sideways
        // swaps the axes: FIELD with TileX 1 and TileY 2 reaches 80 along x and 48 along y. RANDOM
        // yields no box.
        var area = SkillRule.GetColliderBounds(Skill(pattern, fields), 0, 0, dirX, dirY);

        Assert.Equal(boxes, string.Join('|', area.Select(box => $"{(int)box.X} {(int)box.Y} {(int)box.Right} {(int)box.Top}")));
    }

    /// <summary>Each tile as x,y of a cast to the right.</summary>
    [Theory]
    [InlineData("LONG", "<TileAmount>2</TileAmount>", "1,0 2,0 0,0")]
    [InlineData("PYRAMID", "<TileAmount>2</TileAmount>", "1,0 2,-1 2,0 2,1")]
    [InlineData("RHOMBUS", "<TileAmount>1</TileAmount>", "0,0 1,0 -1,0 0,1 0,-1")]
    [InlineData("RANDOM", "<TileX>1</TileX> <TileY>1</TileY> <RandomCount>2</RandomCount>", "-1,-1 0,1")]
    public void TheTilesThatAreHitComeInTheirOrder(string pattern, string fields, string tiles)
    {
        var skill = Skill(pattern, fields);
        List<Vector2> cells = [];

        // RANDOM picks from the 3 × 3 field by index. RandomCount 2 takes 0 and 5 and leaves 8
        // unused. LONG puts the caster's own tile last, whereas RHOMBUS puts it first.
        SkillTiles.GetCells(skill, randomTiles: [0, 5, 8], cells);

        var places = cells.Select(cell => SkillTiles.Place(skill, cell, Vector2.UnitX) / MapFile.TileSize);
        Assert.Equal(tiles, string.Join(' ', places.Select(place => $"{(int)place.X},{(int)place.Y}")));
    }

    static ResourceSkill Skill(string pattern, string fields) => new(Node($"<TileType>{pattern}</TileType> {fields}"));
}
