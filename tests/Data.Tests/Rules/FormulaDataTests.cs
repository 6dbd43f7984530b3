/*
 * Checks how the formula file is turned into the table that the rest of the game reads. The tests
 * write short entries and load them, then read the shared FormulaData.INSTANCE, which a successful
 * load replaces as a whole. A failed load must leave the earlier instance in place, so nothing may
 * be published before the file has been read completely.
 */
namespace Orvane.Tests;

public sealed class FormulaDataTests : DataTest
{
    /// <summary>
    /// Entries are lowest level, highest level, value. A gap takes the value of the entry after it,
    /// so levels 2 and 3 get 2 in the second row. A later entry overwrites only its own range, and
    /// levels past the end repeat the last value. The reversed range 1 to 0 changes nothing.
    /// </summary>
    [Theory]
    [InlineData("", "000000")]
    [InlineData("2,1,1 4,5,2", "112222")]
    [InlineData("0,4,1 1,2,2", "122111")]
    [InlineData("0,1,1 1,0,2", "111111")]
    public void LevelsAreFilledWithoutGaps(string entries, string levels)
    {
        var table = Load(string.Concat(entries.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(entry => entry.Split(','))
            .Select(e => $"<DoubleByLevel Key='DefPerLv' MinLv='{e[0]}' MaxLv='{e[1]}'>{e[2]}</DoubleByLevel>")));

        Assert.Equal(levels, string.Concat(Enumerable.Range(0, 6).Select(table.GetDefPerLv)));
        // A negative level is read as level 0.
        Assert.Equal(table.GetDefPerLv(0), table.GetDefPerLv(-3));
    }

    [Fact]
    public void EntriesOfSeveralKindsMakeOneRecord()
    {
        var table = Load("""
            <Double Key='modMax'> 1.5 </Double>
            <DestroyPower Job='warrior' Str='1' Dex='2' Int='3' /> <PvpCorrection Job='WARRIOR' Damage='4' Heal='5' />
            <CombatPowerByStat Stat='str' Atk='6' Def='7' /> <HpMpPerStat Stat='STR' Hp='8' Mp='9' />
            """);

        // Keys ignore case and values are trimmed. MOD_AMT is not in the file and keeps its
        // default of 16.
        Assert.Equal((1.5, 16), (table.MOD_MAX, table.MOD_AMT));
        // Two elements for the same job fill one record, whatever the case of the job name.
        Assert.Equal(new(Job.WARRIOR, 1, 2, 3, DAMAGE: 4, HEAL: 5), table.GetFactor(Job.WARRIOR));
        Assert.Equal(new(Stat.STR, ATTACK: 6, DEFENCE: 7, HP: 8, MP: 9), table.GetFactor(Stat.STR));
        Assert.Equal((7, 0), (table.GetCombatPowerDefense()[Stat.STR], table.GetCombatPowerAttack()[Stat.DEX]));
        // An unknown job gets the shared empty factor and not null, so callers need no check.
        Assert.Same(FormulaData.EMPTY_JOB_FACTOR, table.GetFactor(7));
    }

    /// <summary>
    /// A repeated key, a missing key, an empty value, a missing attribute and a level range too
    /// large to fill are all refused.
    /// </summary>
    [Theory]
    [InlineData("<Double Key='a'>1</Double><Double Key='a'>1</Double>")]
    [InlineData("<Double>1</Double>")]
    [InlineData("<Double Key='a' />")]
    [InlineData("<HpMpPerStat Stat='STR' Hp='1' />")]
    [InlineData("<DoubleByLevel Key='a' MaxLv='2000000000'>1</DoubleByLevel>")]
    public void AMalformedFileLeavesTheTableInUse(string entries)
    {
        // Taken before the load, so that Same can show the instance was not swapped.
        var before = FormulaData.INSTANCE;

        Assert.StartsWith("FormulaData.xml(1)", Assert.Throws<DataException>(() => Load(entries)).Message);
        Assert.Same(before, FormulaData.INSTANCE);
    }

    [Fact]
    public void WhatStandsBeforeTheRootIsPassedOver()
    {
        // Table returns the file name with its XML, which lets the test put a declaration and a
        // comment in front of the root.
        var (file, table) = Table("FormulaData", "<Double Key='modMax'>7</Double>");
        LoadTables((file, "<?xml version='1.0'?><!-- tuned -->" + table));

        Assert.Equal(7, FormulaData.INSTANCE.MOD_MAX);
    }

    FormulaData Load(string entries)
    {
        LoadTables(Table("FormulaData", entries));
        return FormulaData.INSTANCE;
    }
}
