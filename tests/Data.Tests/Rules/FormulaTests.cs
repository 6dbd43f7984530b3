/*
 * Checks the curves that turn raw stat values into effects, and the figures the profile shows for
 * them. The constructor loads one level value, one base stat and three curves. The first test
 * calls Formula directly; the others go through StatRule with a full stat list, at level 20 where
 * a level matters. Rows for the same stat in the two tables therefore support each other.
 */
using static Orvane.Formats.Stat;

namespace Orvane.Tests;

public sealed class FormulaTests : DataTest
{
    public FormulaTests() => LoadTables(Table("FormulaData", """
        <DoubleByLevel Key='DefPerLv' MinLv='0' MaxLv='99'>10</DoubleByLevel> <HpMpPerStat Stat='STR' Hp='3' Mp='0.5' />
        <FactorsByStat Stat='DEADLY' Target='80' VarA='50' VarB='0.5' />
        <FactorsByStat Stat='ADD_HP_PERCENT' Target='80' VarA='50' VarB='1' />
        <FactorsByStat Stat='DEADLY_PERCENT' Target='0' VarA='10' VarB='0.25' />
        """));

    /// <summary>
    /// DEFENSE is 200 / (200 + 10 x 20) = 0.5, and level 0 gives 0. DEADLY fits 80 x (1 - 0.5^(4 x
    /// 0.5)) = 60, and a negative value gives 0. With a Target of 0 the curve is linear: 200 / (10
    /// x 20) x 0.25, and 0 at level 0 must not become NaN. Stats without a curve give 0.
    /// </summary>
    [Theory]
    [InlineData(DEFENSE, 200, 20, 0.5)]
    [InlineData(DEFENSE, 200, 0, 0)]
    [InlineData(DEADLY, 4, 1, 60)]
    [InlineData(DEADLY, -4, 1, 0)]
    [InlineData(DEADLY_PERCENT, 200, 20, 0.25)]
    [InlineData(DEADLY_PERCENT, 0, 0, 0)]
    [InlineData(CRITICAL_RESIST, 50, 20, 0)]
    [InlineData(STR, 50, 20, 0)]
    public void CurvesReachTheirGoalsAndStayFinite(Stat stat, double value, int level, double expected) =>
        Assert.Equal(expected, Formula.CalcEtcStatValue(stat, value, level), 6);

    /// <summary>
    /// The scaling stat is applied before the curve: 100 defence doubled is 200, which shows as 50
    /// percent. MDEADLY_PERCENT is added after it, 25 + 3 = 28. ATTACK_PERCENT counts in tenths of
    /// a percent, so 50 adds 5. Speed never shows below 1 here.
    /// </summary>
    [Theory]
    [InlineData(ATTACK_POWER, 100, ATTACK_PERCENT, 50, 105)]
    [InlineData(DEFENSE, 100, ADD_DEFENSE_PERCENT, 100, 50)]
    [InlineData(ADD_WEAPON_POWER, 20, ADD_WEAPON_ATTACK_PERCENT, 50, 30)]
    [InlineData(ADD_MOVE_SPEED, 20, ADD_MOVE_SPEED_PERCENT, 10, 110)]
    [InlineData(ADD_MOVE_SPEED, -500, UNKNOWN, 0, 1)]
    [InlineData(DEADLY_PERCENT, 200, MDEADLY_PERCENT, 3, 28)]
    [InlineData(DEADLY, 4, MDEADLY_DAMAGE_PERCENT, 100, 211)]
    [InlineData(ADD_HP_PERCENT, 1, UNKNOWN, 0, 40)]
    [InlineData(BOSS_POWER, 200, UNKNOWN, 0, 35)]
    [InlineData(ABSORBE_ATTACK_DAMAGE, 35, UNKNOWN, 0, 3.5)]
    [InlineData(STR, 35, UNKNOWN, 0, 0)]
    public void TheProfileShowsAStatWithWhatScalesIt(Stat stat, float value, Stat other, float otherValue, float expected)
    {
        var stats = ListWith(stat, value);
        // The second stat is written after the list is filled; UNKNOWN needs a valid index too,
        // since rows without a second stat write 0 there.
        stats[(int)other] = otherValue;

        Assert.Equal(expected, StatRule.CalculateTooltipStat(new() { @public = new() { level = 20 } }, stats, (int)stat), 0.001f);
    }

    /// <summary>
    /// Ten STR give 10 x 3 HP and 10 x 0.5 MP.
    /// </summary>
    [Fact]
    public void ABaseStatShowsItsShareOfThePools() =>
        Assert.Equal((30, 5), StatRule.CalculateTooltipDefaultStat(ListWith(STR, 10), (int)STR));

    /// <summary>
    /// The rules index the list by the enum value, so it must have an entry for every stat up to
    /// COUNT.
    /// </summary>
    static List<float> ListWith(Stat stat, float value) =>
        [.. Enumerable.Range(0, (int)COUNT).Select(index => index == (int)stat ? value : 0)];
}
